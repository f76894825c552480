/*
 * Subscribes five handlers to the server's pushes, each of which looks up its character or player
 * in DataSource and changes that record. A push for someone the store does not know is dropped.
 * Rewards go one step further: the new state is posted again for the screens once it is stored.
 */
#include "core/model/DataSync.h"

#include "Armor.pb.h"
#include "Common.pb.h"
#include "Reward.pb.h"
#include "core/constants/NetCode.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/net/MessageWrapper.h"
#include "engine/base/Log.h"
#include "engine/services/NotificationCenter.h"

namespace {

void updateCharacterAttr(const proto::UpdateAttrResponseData& push) {
    const auto character = DataSource::getInstance().getCharacter(push.id());
    if (!character) return;
    for (const auto& attr : push.attr()) character->updateAttr(attr.name(), attr.value());
}

void characterAddBuff(const proto::AddBuffResponseData& push) {
    if (const auto character = DataSource::getInstance().getCharacter(push.id()))
        character->addBuff(CBuff(push.buff()));
}

void characterDelBuff(const proto::DelBuffResponseData& push) {
    if (const auto character = DataSource::getInstance().getCharacter(push.id()))
        character->delBuff(push.buffid(), push.itemid());
}

// The push is taken to be about the selected player, and its armour replaces the old one as a
// whole.
void synArmor(const proto::ArmorEntityResponseData& push) {
    if (const auto player = DataSource::getInstance().getPlayer())
        player->armorInfo = CArmorEntity(push.armor());
}

void updateRewardInfo(const proto::RewardInfoSMData& push) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    CRewardInfo* known = player->getRewardInfo(push);
    if (known) {
        known->ok = push.ok();
        known->condition = push.condition();
    }
    // The observers get a copy, as they may delete the record.
    CRewardInfo info = known ? *known : player->addRewardInfo(push);
    engine::log("notify show layer update reward information: id(%d):ok(%d):type(%d)", info.id, info.ok,
                info.type);
    // The observers are handed the address of a local variable, so they must copy what they want
    // to keep beyond the call.
    engine::NotificationCenter::instance().post(NetCode::G_UPDATE_REWARD_INFO, &info);
}

// Message is deduced from the handler's parameter. A notification without a wrapper, or with a
// message of another type, is ignored rather than passed on as null.
template <class Message>
void observe(const std::weak_ptr<void>& owner, const char* name, void (*handler)(const Message&)) {
    engine::NotificationCenter::instance().add(owner, name, [handler](engine::AnyRef object) {
        const auto* wrapper = object.as<const MessageWrapper>();
        const auto* message = wrapper ? dynamic_cast<const Message*>(wrapper->message.get()) : nullptr;
        if (message) handler(*message);
    });
}

}  // namespace

// DataSource creates this object inside its own constructor, so nothing here may call
// DataSource::getInstance(): that would enter the initialisation of the static instance a second
// time. The handlers call it only when they run.
DataSync::DataSync() : owner_(std::make_shared<char>()) {
    observe(owner_, NetCode::S_CHARACTER_UPDATE_ATTR, updateCharacterAttr);
    observe(owner_, NetCode::S_CHARACTER_ADD_BUFF, characterAddBuff);
    observe(owner_, NetCode::S_CHARACTER_DEL_BUFF, characterDelBuff);
    observe(owner_, NetCode::S_ARMOR_ENTITY_RES, synArmor);
    observe(owner_, NetCode::S_REWARD_INFO_SM, updateRewardInfo);
}
