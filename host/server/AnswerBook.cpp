#include "host/server/AnswerBook.h"

#include <google/protobuf/text_format.h>

#include <cctype>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <fstream>
#include <ranges>
#include <utility>

#include "host/server/Wire.h"

namespace host {
namespace {

std::optional<Json::Value> parseObject(std::istream& text, std::string& error) {
    Json::Value value;
    if (!Json::parseFromStream(Json::CharReaderBuilder(), text, &value, &error)) return {};
    if (!value.isObject()) {
        error = "not an object";
        return {};
    }
    return value;
}

std::string toText(const Json::Value& value) {
    Json::StreamWriterBuilder builder;
    builder["indentation"] = "";
    return Json::writeString(builder, value);
}

// "Name", or {"Name": {fields}}.
std::optional<Reply> parseReply(const Json::Value& entry) {
    if (entry.isString()) return Reply(entry.asString());
    if (!entry.isObject() || entry.size() != 1) return {};
    const std::string name = entry.getMemberNames().front();
    return Reply(name, toText(entry[name]));
}

Json::Value fieldOf(const Request& request, const std::string& name) {
    const auto* message = request.message.get();
    const auto* field = message ? message->GetDescriptor()->FindFieldByName(name) : nullptr;
    if (!field || field->is_repeated()) return {};
    if (field->cpp_type() == field->CPPTYPE_STRING)
        return message->GetReflection()->GetString(*message, field);
    std::string text;
    google::protobuf::TextFormat::PrintFieldValueToString(*message, field, -1, &text);
    return text;
}

bool expectsReply(const Request& request) {
    return request.name.ends_with("Request");
}

}  // namespace

void AnswerBook::read(const std::string& folder) {
    std::error_code error;
    for (const auto& file : std::filesystem::directory_iterator(folder, error)) {
        if (file.path().extension() != ".json") continue;
        std::ifstream text(file.path());
        std::string damage;
        const auto entries = parseObject(text, damage);
        if (!entries) {
            problems_.push_back(file.path().string() + ": " + damage);
            continue;
        }
        for (const auto& name : entries->getMemberNames()) add(name, (*entries)[name]);
    }
    if (error) problems_.push_back("Can't read the answers in \"" + folder + "\": " + error.message());
}

void AnswerBook::add(const std::string& name, const Json::Value& entry) {
    if (name == "Things") return belongings_.setThings(entry);
    const std::string message = name.substr(0, name.find(' '));
    if (!message.ends_with("Request") && !message.ends_with("CM")) {
        // Messages are written by their names, records by their types.
        maker_.setUsual(wire::make(name) ? name + "Data" : name, entry);
        if (name == "ArmorEntity") belongings_.setRobot(entry);
        return;
    }
    std::vector<Reply> replies;
    auto take = [&](const Json::Value& item) {
        if (auto reply = parseReply(item))
            replies.push_back(*reply);
        else
            problems_.push_back("The answer to " + name + " is neither a name nor {name: fields}");
    };
    if (entry.isArray())
        for (const auto& item : entry) take(item);
    else
        take(entry);
    answers_[name] = std::move(replies);
}

Answer AnswerBook::answerTo(const Request& request) {
    accounts_.see(request);
    taskBoard_.see(request);
    mailbox_.see(request);
    friends_.see(request);
    achievements_.see(request);
    belongings_.see(request);
    last_ = request;
    std::erase_if(remembered_, [&](const Request& other) { return other.name == request.name; });
    remembered_.push_front(request);
    ++times(request.name);
    const std::string fields = request.message ? request.message->ShortDebugString() + " " : "";
    for (const auto& [name, answer] : std::views::reverse(answers_))  // the longer of two alike comes first
        if (name.starts_with(request.name + " ") &&
            fields.find(name.substr(request.name.size() + 1) + " ") != std::string::npos)
            return answer;
    if (const auto known = answers_.find(request.name); known != answers_.end()) return known->second;
    if (!expectsReply(request)) return std::vector<Reply>();
    const std::string stem = request.name.substr(0, request.name.size() - std::string("Request").size());
    return Reply(wire::make(stem + "Response") ? stem + "Response" : "ServerResponse");
}

std::unique_ptr<google::protobuf::Message> AnswerBook::complete(const Reply& reply, int requestId) {
    if (reply.message()) {
        std::unique_ptr<google::protobuf::Message> copy(reply.message()->New());
        copy->CopyFrom(*reply.message());
        return copy;
    }
    std::istringstream text(reply.json());
    std::string damage;
    const auto given = parseObject(text, damage);
    if (!given) problems_.push_back("The JSON for " + reply.name() + ": " + damage);
    Json::Value fields = given.value_or(Json::objectValue);
    if (reply.name() == "ArmorEntityResponse")
        fields["armor"] = belongings_.robotWith(fields["armor"], fieldOf(last_, "equipid"));
    auto made = maker_.make(
        reply.name(), fields, [&](const std::string& name) { return variable(name, requestId); }, problems_);
    if (made) {
        belongings_.keep(*made);
        accounts_.keep(*made);
    }
    // An answer with fields of its own stays as somebody wrote it.
    if (made && given && given->empty()) {
        mailbox_.update(*made);
        friends_.update(*made);
        belongings_.update(*made);
        achievements_.update(*made);
    }
    return made;
}

Json::Value AnswerBook::variable(const std::string& name, int requestId) {
    if (name.find("Request.") != std::string::npos) return remembered(name);
    if (name.find(' ') != std::string::npos) return calculated(name, requestId);
    const std::size_t dot = name.find('.');
    const std::string field = dot == std::string::npos ? "" : name.substr(dot + 1);
    if (name == "token") return "T" + std::to_string(++tokens_);
    if (name == "request") return requestId;
    if (name == "time") return Json::Int64(std::time(nullptr));
    if (name == "milliseconds") return Json::Int64(std::time(nullptr)) * 1000;
    if (name == "user") return accounts_.user();
    if (name == "players") return accounts_.players();
    if (name == "player") return maker_.withUsual("Player", accounts_.player());
    if (name == "playerId") return accounts_.player()["id"];
    if (name == "playerName") return accounts_.player()["name"];
    if (name == "playerFunds") return accounts_.funds();
    if (name == "times") return times(last_.name);
    if (name == "taskBoard") return taskBoard_.state();
    if (name == "robot") return belongings_.robot();
    if (name == "weapon") return belongings_.weapon(fieldOf(last_, "equipid"));
    if (name == "crystals")
        return belongings_.crystals(fieldOf(last_, "equipid"), fieldOf(last_, "crystalid"),
                                    last_.name == "CrystalSetRequest");
    if (name == "bag" || name.starts_with("bag.")) return belongings_.bag(field);
    if (name == "furniture") return belongings_.furniture();
    if (name == "offers") return belongings_.offers();
    if (name == "givenMedals")
        return belongings_.givenMedals(std::atoi(fieldOf(last_, "itemid").asString().c_str()));
    if (name.starts_with("count.")) return variable(field, requestId).size();
    if (name.starts_with("times.")) return times(field);
    if (name.starts_with("sentWeapon.")) return belongings_.weapon(fieldOf(last_, field));
    if (name.starts_with("sent.")) return fieldOf(last_, field);
    if (!field.empty()) return variable(name.substr(0, dot), requestId)[field];
    if (const auto own = variables.find(name); own != variables.end()) return own->second;
    problems_.push_back("There is no value \"$" + name + "\"");
    return {};
}

// "FooRequest.field or BarRequest.field or value"
Json::Value AnswerBook::remembered(const std::string& name) const {
    for (const Request& request : remembered_) {
        const std::size_t at = (" " + name).find(" " + request.name + ".");
        if (at == std::string::npos) continue;
        const std::size_t field = at + request.name.size() + 1;
        return fieldOf(request, name.substr(field, name.find(' ', field) - field));
    }
    return name.substr(name.rfind(" or ") + std::string(" or ").size());
}

// "value + 5 * value", from left to right
Json::Value AnswerBook::calculated(const std::string& text, int requestId) {
    std::istringstream words(text);
    std::int64_t result = 0;
    char sign = '+';
    for (std::string word; words >> word; words >> sign) {
        const bool isNumber = std::isdigit(static_cast<unsigned char>(word[0]));
        const std::int64_t number =
            std::atoi((isNumber ? word : variable(word, requestId).asString()).c_str());
        if (sign == '+') result += number;
        if (sign == '-') result -= number;
        if (sign == '*') result *= number;
        if (sign == '/') result /= number;
        if (sign == '%') result %= number;
    }
    return Json::Int64(result);
}

// How often the player has sent it.
int& AnswerBook::times(const std::string& request) {
    return times_[{fieldOf(last_, "playerid").asString(), request}];
}

std::vector<std::string> AnswerBook::takeProblems() {
    return std::exchange(problems_, {});
}

}  // namespace host
