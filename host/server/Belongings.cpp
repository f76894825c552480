#include "host/server/Belongings.h"

#include <google/protobuf/util/json_util.h>

#include <algorithm>
#include <cstdlib>
#include <iterator>

#include "Armor.pb.h"
#include "Assn.pb.h"
#include "Casino.pb.h"
#include "Finance.pb.h"
#include "Government.pb.h"
#include "Houses.pb.h"
#include "Item.pb.h"

namespace host {
namespace {

constexpr const char* Modules[] = {"magnetic", "strength", "electric"};

// What the guild hall takes and gives, by the type of the exchange. Credit and houses are no items.
struct MedalExchange {
    int medals, itemId;
};
constexpr MedalExchange MedalExchanges[] = {{1, 0}, {10, 50003}, {30, 0}, {20, 61008}, {30, 0}};

void merge(Json::Value& record, const Json::Value& changes) {
    for (const auto& name : changes.getMemberNames()) {
        if (record[name].isObject() && changes[name].isObject())
            merge(record[name], changes[name]);
        else
            record[name] = changes[name];
    }
}

// What the bag and the home tell of a thing.
Json::Value goods(Json::Value thing) {
    thing.removeMember("price");
    return thing;
}

bool isFurniture(const Json::Value& thing) {
    return thing["itemid"].asString().starts_with('2');
}

}  // namespace

void Belongings::setRobot(const Json::Value& robot) {
    robot_ = robot;
    for (const char* module : Modules) weapons_[robot_[module]["equipid"].asString()] = robot_[module];
}

void Belongings::see(const Request& request) {
    if (request.name == "BuyItemRequest") add(request.as<proto::BuyItemRequestData>().itemid());
    if (request.name == "BuyConsignmentRequest") add(request.as<proto::BuyConsignmentRequestData>().itemid());
    if (request.name == "SellItemRequest") {
        const auto& sale = request.as<proto::SellItemRequestData>();
        take(sale.id(), sale.count());
    }
    if (request.name == "UseItemRequest") {
        const std::string id = request.as<proto::UseItemRequestData>().itemid();
        if (isFurniture(thing(id)))
            set(id, "slot", 1);
        else
            take(id, 1);
    }
    if (request.name == "SendToBagRequest")
        set(request.as<proto::SendToBagRequestData>().itemid(), "slot", 0);
    if (request.name == "SetConsignmentRequest") {
        const auto& offer = request.as<proto::SetConsignmentRequestData>();
        set(offer.id(), "price", offer.price());
    }
    if (request.name == "ChangeConsignmentRequest") {
        const auto& change = request.as<proto::ChangeConsignmentRequestData>();
        set(change.id1(), "price", 0);
        set(change.id2(), "price", change.price());
    }
    if (request.name == "CancelConsignmentRequest")
        set(request.as<proto::CancelConsignmentRequestData>().id(), "price", 0);
    if (request.name == "CompositeRequest") {
        const auto& synthesis = request.as<proto::CompositeRequestData>();
        // A crystal has the bonuses of the first.
        const Json::Value first = synthesis.ids().empty() ? Json::Value() : thing(synthesis.ids(0));
        for (const std::string& id : synthesis.ids()) take(id, 1);
        add(synthesis.itemid(), first);
    }
    if (request.name == "ItemExchangeRequest") {
        const auto& exchange = request.as<proto::ItemExchangeRequestData>();
        exchangeMedals(exchange.itemid(), exchange.type());
    }
    if (request.name == "BuyStockRequest") {
        const auto& purchase = request.as<proto::BuyStockRequestData>();
        shares_[purchase.enterpriseid()] += purchase.stocknum();
    }
    if (request.name == "SellStockRequest") {
        const auto& sale = request.as<proto::SellStockRequestData>();
        shares_[sale.enterpriseid()] -= std::atoi(sale.stocknum().c_str());
    }
}

void Belongings::update(google::protobuf::Message& reply) const {
    auto* list = dynamic_cast<proto::GetMyStockListResponseData*>(&reply);
    if (!list) return;
    for (proto::StockInfo& stock : *list->mutable_stocks())
        if (const auto traded = shares_.find(stock.enterpriseid()); traded != shares_.end())
            stock.set_stocknum(std::max(stock.stocknum() + traded->second, 0));
}

void Belongings::keep(const google::protobuf::Message& reply) {
    if (const auto* prize = dynamic_cast<const proto::PrizeExchangeResponseData*>(&reply))
        add(prize->item().itemid());
    const auto* message = dynamic_cast<const proto::ArmorEntityResponseData*>(&reply);
    if (!message || !message->IsInitialized()) return;
    google::protobuf::util::JsonPrintOptions options;
    options.preserve_proto_field_names = true;
    std::string text;
    Json::Value robot;
    if (google::protobuf::util::MessageToJsonString(message->armor(), &text, options).ok() &&
        Json::Reader().parse(text, robot))
        setRobot(robot);
}

Json::Value Belongings::robotWith(Json::Value changes, const Json::Value& weaponId) const {
    Json::Value robot = robot_, weapon;
    if (!changes.isObject()) return robot;
    if (changes.removeMember("weapon", &weapon)) {
        const auto* carrier = std::ranges::find_if(
            Modules, [&](const char* module) { return robot_[module]["equipid"] == weaponId; });
        changes[carrier == std::end(Modules) ? Modules[0] : *carrier] = weapon;
    }
    merge(robot, changes);
    return robot;
}

Json::Value Belongings::weapon(const Json::Value& id) const {
    if (weapons_.isMember(id.asString())) return weapons_[id.asString()];
    const Json::Value unused = thing(id);
    if (unused.isNull()) return robot_[Modules[0]];
    Json::Value weapon;
    weapon["equipid"] = unused["id"];
    weapon["equipItemid"] = unused["itemid"];
    weapon["intensifyCount"] = 0;
    return weapon;
}

Json::Value Belongings::crystals(const Json::Value& weaponId, const Json::Value& crystalId, bool with) const {
    Json::Value crystals(Json::arrayValue);
    const Json::Value before = weapon(weaponId)["item"];
    for (const Json::Value& crystal : before)
        if (crystal["id"] != crystalId) crystals.append(crystal);
    const Json::Value added = thing(crystalId);
    if (with && !added.isNull()) crystals.append(added);
    return crystals;
}

Json::Value Belongings::bag(const std::string& kinds) const {
    Json::Value bag(Json::arrayValue);
    for (const Json::Value& thing : things_) {
        const bool isWanted = kinds.empty() || kinds.find(thing["itemid"].asString()[0]) != std::string::npos;
        if (isWanted && !isInUse(thing)) bag.append(goods(thing));
    }
    return bag;
}

Json::Value Belongings::furniture() const {
    Json::Value furniture(Json::arrayValue);
    for (const Json::Value& thing : things_)
        if (thing["slot"].asInt() > 0) furniture.append(goods(thing));
    return furniture;
}

Json::Value Belongings::thing(const Json::Value& id) const {
    for (const Json::Value& thing : things_)
        if (thing["id"] == id) return thing;
    return {};
}

Json::Value Belongings::offers() const {
    Json::Value offers(Json::arrayValue);
    for (const Json::Value& thing : things_) {
        if (thing["price"].asInt() == 0) continue;
        Json::Value offer;
        for (const char* field : {"id", "itemid", "price"}) offer[field] = thing[field];
        offers.append(offer);
    }
    return offers;
}

int Belongings::givenMedals(int medal) const {
    const auto given = givenMedals_.find(medal);
    return given == givenMedals_.end() ? 0 : given->second;
}

bool Belongings::isInUse(const Json::Value& thing) const {
    if (thing["slot"].asInt() > 0 || thing["price"].asInt() > 0) return true;
    const Json::Value& id = thing["id"];
    for (const char* module : Modules)
        if (robot_[module]["equipid"] == id) return true;
    for (const Json::Value& weapon : weapons_)
        for (const Json::Value& crystal : weapon["item"])
            if (crystal["id"] == id) return true;
    return false;
}

void Belongings::add(int itemId, Json::Value thing) {
    thing["id"] = "b" + std::to_string(++bought_);
    thing["itemid"] = itemId;
    thing["count"] = 1;
    things_.append(thing);
}

void Belongings::exchangeMedals(int medal, int type) {
    if (type < 0 || type >= static_cast<int>(std::size(MedalExchanges))) return;
    const auto [medals, itemId] = MedalExchanges[type];
    givenMedals_[medal] += medals;
    for (const Json::Value& thing : Json::Value(things_))
        if (thing["itemid"] == medal) take(thing["id"].asString(), medals);
    if (itemId != 0) add(itemId);
}

void Belongings::set(const std::string& id, const char* field, int value) {
    for (Json::Value& thing : things_)
        if (thing["id"] == id) thing[field] = value;
}

void Belongings::take(const std::string& id, int count) {
    Json::Value left(Json::arrayValue);
    for (Json::Value thing : things_) {
        if (thing["id"] == id) thing["count"] = thing.get("count", 1).asInt() - count;
        if (thing.get("count", 1).asInt() > 0) left.append(thing);
    }
    things_ = left;
}

}  // namespace host
