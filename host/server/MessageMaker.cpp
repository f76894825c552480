#include "host/server/MessageMaker.h"

#include <charconv>
#include <limits>
#include <optional>

#include "host/server/Wire.h"

namespace host {
namespace {

using google::protobuf::FieldDescriptor;
using google::protobuf::Message;

constexpr int ListElements = 2;
constexpr int ListDepth = 2;  // lists further down stay empty

std::optional<std::int64_t> wholeNumber(const Json::Value& value) {
    if (value.isInt64()) return value.asInt64();
    if (!value.isString()) return {};
    const std::string text = value.asString();
    if (text.empty()) return 0;  // a field that the request left out
    std::int64_t number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size()) return {};
    return number;
}

bool endsWithId(const std::string& name) {
    return name.size() >= 2 && (name.ends_with("id") || name.ends_with("Id"));
}

}  // namespace

// One message in the making, with all that it contains.
class MessageMaker::Filling {
  public:
    Filling(const MessageMaker& maker, const Variables& variables, std::vector<std::string>& problems)
        : maker_(maker), variables_(variables), problems_(problems) {}

    // `index` tells the elements of a list apart.
    void fill(Message& message, const Json::Value& given, int index, int depth) {
        const auto* type = message.GetDescriptor();
        const Json::Value fields = maker_.withUsual(type->name(), given);
        for (const auto& name : fields.getMemberNames())
            if (!type->FindFieldByName(name))
                problems_.push_back(type->name() + " has no field \"" + name + "\"");
        for (int i = 0; i < type->field_count(); i++) {
            const auto& field = *type->field(i);
            const bool isGiven = fields.isMember(field.name());
            const Json::Value value = isGiven ? resolve(fields[field.name()]) : Json::Value();
            if (field.is_repeated())
                fillList(message, field, isGiven, value, depth);
            else if (isGiven || field.is_required())
                set(message, field, isGiven ? value : plausible(field, index), index, depth);
        }
    }

  private:
    Json::Value resolve(const Json::Value& value) const {
        if (value.isString() && value.asString().starts_with('$'))
            return variables_(value.asString().substr(1));
        if (!value.isObject() || value.size() != 1) return value;
        const std::string name = value.getMemberNames().front();
        if (!name.starts_with('$')) return value;
        const std::string choice = variables_(name.substr(1)).asString();
        return resolve(value[name][value[name].isMember(choice) ? choice : ""]);
    }

    Json::Value plausible(const FieldDescriptor& field, int index) const {
        if (field.name() == "token") return variables_("token");
        switch (field.cpp_type()) {
            case FieldDescriptor::CPPTYPE_MESSAGE:
                return Json::objectValue;
            case FieldDescriptor::CPPTYPE_BOOL:
                return false;
            case FieldDescriptor::CPPTYPE_ENUM:
                return field.enum_type()->value(0)->name();
            case FieldDescriptor::CPPTYPE_STRING:
                return endsWithId(field.name()) ? std::to_string(index + 1)
                                                : field.name() + " " + std::to_string(index + 1);
            default:
                return index + 1;
        }
    }

    void fillList(Message& message, const FieldDescriptor& field, bool isGiven, const Json::Value& value,
                  int depth) {
        if (isGiven && !value.isArray()) return complain(field, "a list");
        const int count = isGiven ? static_cast<int>(value.size()) : depth < ListDepth ? ListElements : 0;
        for (int i = 0; i < count; i++)
            set(message, field, isGiven ? resolve(value[i]) : plausible(field, i), i, depth);
    }

    void complain(const FieldDescriptor& field, const std::string& wanted) {
        problems_.push_back(field.full_name() + " must be " + wanted);
    }

    // Sets a single field, or adds an element to a list.
    void set(Message& message, const FieldDescriptor& field, const Json::Value& value, int index, int depth) {
        const auto& access = *message.GetReflection();
        const bool list = field.is_repeated();
        const auto number = wholeNumber(value);
        switch (field.cpp_type()) {
            case FieldDescriptor::CPPTYPE_MESSAGE: {
                if (!value.isObject()) return complain(field, "an object");
                Message* part =
                    list ? access.AddMessage(&message, &field) : access.MutableMessage(&message, &field);
                return fill(*part, value, index, depth + 1);
            }
            case FieldDescriptor::CPPTYPE_STRING: {
                if (!value.isConvertibleTo(Json::stringValue)) return complain(field, "a text");
                const std::string text = value.asString();
                return list ? access.AddString(&message, &field, text)
                            : access.SetString(&message, &field, text);
            }
            case FieldDescriptor::CPPTYPE_BOOL:
                if (!value.isBool()) return complain(field, "true or false");
                return list ? access.AddBool(&message, &field, value.asBool())
                            : access.SetBool(&message, &field, value.asBool());
            case FieldDescriptor::CPPTYPE_ENUM: {
                const auto* chosen =
                    number ? field.enum_type()->FindValueByNumber(static_cast<int>(*number))
                           : field.enum_type()->FindValueByName(value.isString() ? value.asString() : "");
                if (!chosen) return complain(field, "one of " + field.enum_type()->name());
                return list ? access.AddEnum(&message, &field, chosen)
                            : access.SetEnum(&message, &field, chosen);
            }
            case FieldDescriptor::CPPTYPE_UINT64:
                if (!number || *number < 0) return complain(field, "a whole number from 0");
                return list ? access.AddUInt64(&message, &field, *number)
                            : access.SetUInt64(&message, &field, *number);
            default: {
                using Limits = std::numeric_limits<std::int32_t>;
                if (!number || *number < Limits::min() || *number > Limits::max())
                    return complain(field, "a whole number of 32 bits");
                const auto small = static_cast<std::int32_t>(*number);
                return list ? access.AddInt32(&message, &field, small)
                            : access.SetInt32(&message, &field, small);
            }
        }
    }

    const MessageMaker& maker_;
    const Variables& variables_;
    std::vector<std::string>& problems_;
};

Json::Value MessageMaker::withUsual(const std::string& type, const Json::Value& given) const {
    const auto usual = usual_.find(type);
    Json::Value fields = usual == usual_.end() ? Json::Value(Json::objectValue) : usual->second;
    if (given.isObject())
        for (const auto& name : given.getMemberNames()) fields[name] = given[name];
    return fields;
}

std::unique_ptr<Message> MessageMaker::make(const std::string& name, const Json::Value& fields,
                                            const Variables& variables,
                                            std::vector<std::string>& problems) const {
    auto message = wire::make(name);
    if (message)
        Filling(*this, variables, problems).fill(*message, fields, 0, 0);
    else
        problems.push_back("There is no message \"" + name + "\"");
    return message;
}

}  // namespace host
