#include "host/server/Accounts.h"

#include <algorithm>
#include <cstdlib>

#include "Common.pb.h"
#include "Finance.pb.h"
#include "Login.pb.h"

namespace host {

namespace {

constexpr int UsualGold = 3'000'000;

}  // namespace

Accounts::Accounts() {
    Json::Value fields;
    fields["id"] = "p0";
    fields["name"] = "Rosa";
    fields["guideId"] = 9;  // beyond the tutorial
    fields["level"] = 14;   // every place is open
    fields["area"] = 1;
    fields["houses"] = 4;  // with room for what can be bought
    fields["gold"] = UsualGold;
    fields["deposit"] = 30000;
    characters_["p0"] = {"resident", fields};
}

void Accounts::see(const Request& request) {
    if (request.name == "LoginRequest") account_ = request.as<proto::LoginRequestData>().name();
    if (request.name == "RegisterRequest") account_ = request.as<proto::RegisterRequestData>().name();
    if (request.name == "SelectPlayerRequest")
        player_ = request.as<proto::SelectPlayerRequestData>().playerid();
    if (request.name == "GuideCompleteCM") {
        const auto& progress = request.as<proto::GuideCompleteCMData>();
        if (const auto known = characters_.find(progress.playerid()); known != characters_.end())
            known->second.fields["guideId"] = progress.guideid();
    }
    if (request.name == "AddPlayerRequest") {
        const auto& wish = request.as<proto::AddPlayerRequestData>();
        const std::string id = "p" + std::to_string(characters_.size());
        Json::Value fields;
        fields["id"] = id;
        fields["name"] = wish.name();
        fields["avatar"] = wish.avatar();
        fields["talent"] = wish.talent();
        fields["gender"] = wish.gender();
        fields["gold"] = UsualGold;
        account_ = wish.userid();
        characters_[id] = {account_, fields};
    }
    if (request.name == "SaveMoneyRequest") save(request.as<proto::SaveMoneyRequestData>().gold());
    if (request.name == "DrawMoneyRequest")
        save(-std::max(std::atoi(request.as<proto::DrawMoneyRequestData>().gold().c_str()), 0));
}

void Accounts::keep(const google::protobuf::Message& reply) {
    const auto* update = dynamic_cast<const proto::UpdateAttrResponseData*>(&reply);
    const auto known = update ? characters_.find(update->id()) : characters_.end();
    if (known == characters_.end()) return;
    for (const auto& attribute : update->attr()) {
        const auto* field = proto::Player::descriptor()->FindFieldByName(attribute.name());
        if (!field) continue;
        Json::Value& value = known->second.fields[attribute.name()];
        if (field->cpp_type() == field->CPPTYPE_STRING)
            value = attribute.value();
        else
            value = std::atoi(attribute.value().c_str());
    }
}

void Accounts::save(int gold) {
    const auto known = characters_.find(player_);
    if (known == characters_.end()) return;
    Json::Value& fields = known->second.fields;
    const int cash = fields["gold"].asInt(), savings = fields["deposit"].asInt();
    const int moved = std::clamp(gold, -savings, cash);
    fields["gold"] = cash - moved;
    fields["deposit"] = savings + moved;
}

Json::Value Accounts::user() const {
    Json::Value user;
    user["id"] = user["name"] = account_;
    return user;
}

Json::Value Accounts::players() const {
    Json::Value players(Json::arrayValue);
    for (const auto& [id, character] : characters_) {
        if (character.account != account_) continue;
        Json::Value entry;
        entry["name"] = character.fields["name"];
        entry["value"] = id;
        players.append(entry);
    }
    return players;
}

Json::Value Accounts::funds() const {
    Json::Value funds(Json::arrayValue);
    const Json::Value fields = player();
    for (const char* kind : {"gold", "deposit"}) {
        if (!fields.isMember(kind)) continue;
        Json::Value entry;
        entry["name"] = kind;
        entry["value"] = fields[kind].asString();
        funds.append(entry);
    }
    return funds;
}

Json::Value Accounts::player() const {
    const auto known = characters_.find(player_);
    if (known != characters_.end()) return known->second.fields;
    Json::Value player;
    player["id"] = player_;
    return player;
}

}  // namespace host
