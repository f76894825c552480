#include "social/mail/CMessageCenterLayer.h"

#include "core/data/StringUtil.h"
#include "core/feature/Handover.h"
#include "core/feature/Lists.h"
#include "core/feature/PlayerRules.h"
#include "core/feature/TextLines.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeManager.h"
#include "core/modules/ResponsePipe.h"
#include "core/ui/CChatPlayerInfoPanel.h"
#include "core/ui/FriendRequest.h"
#include "social/mail/CMailModuleFacade.h"
#include "social/mail/CMailRequestProxy.h"

namespace {
constexpr const char* Input = "message_input";
}

bool CMessageCenterLayer::init() {
    if (!Screen::init() || !load("NewsMessageUI.json")) return false;
    const auto list = find<engine::ListView>("message_list");
    const auto input = feature::addInput(this, "input_label_1", Input);
    if (!list || !input) return false;
    input->maxLength = feature::LongestLine;
    list->setItemModel(list->find<engine::Widget>("info_panel"));
    bindButtons();
    return true;
}

void CMessageCenterLayer::bindButtons() {
    for (int channel = City; channel < ChannelCount; ++channel)
        onTap("btn_news" + std::to_string(channel + 1), [this, channel] {
            if (isMember(channel)) openChannel(channel);
        });
    onTap("btn_send", [this] { send(); });
    onTap("btn_left", [this] { notify(MailNote::GetMails); });
    // The module stays, to hear what the player wrote.
    onTap("btn_right",
          [this] { feature::leaveFor(shared_from_this(), feature::StaysRunning, ModuleId::Social); });
    onTap("btn_back", [] { PipeManager::getInstance().removeModule(ModuleId::Mail); });
}

bool CMessageCenterLayer::isMember(int channel) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return false;
    if (channel == League) return player->assn != 0 && player->assn != -1;
    if (channel == Company) return player->hasEnterprise() || feature::isPrivateEnterprise(player->work);
    return true;
}

void CMessageCenterLayer::openChannel(int channel) {
    channel_ = channel;
    for (int tab = City; tab < ChannelCount; ++tab)
        if (const auto button = find<engine::Button>("btn_news" + std::to_string(tab + 1)))
            button->setImages(tab == channel ? "news_s_btn.png" : "news_n_btn.png");
    feature::setText(this, "message_type_label",
                     feature::languageText("NEWS_TITLE_" + std::to_string(channel + 1)));
    showMessageView();
}

void CMessageCenterLayer::showMessageView() {
    const auto list = find<engine::ListView>("message_list");
    if (!list) return;
    feature::fillRows(*list, lines_[channel_], [this](engine::Widget& row, const proto::SendMsgSMData& line) {
        feature::setText(&row, "title_label", line.title());
        feature::setText(&row, "info_label", line.message());
        feature::onTap(row.find<engine::Widget>("title_label"),
                       [this, writer = line.id()] { askForCard(writer); });
    });
    list->jumpTo(0, 100);
}

void CMessageCenterLayer::receiveMessage(const proto::SendMsgSMData& line) {
    constexpr std::size_t LinesKept = 20;
    const int channel = StringUtil::getIntValue(line.channel());
    if (channel < City || channel >= ChannelCount) return;
    auto& lines = lines_[channel];
    lines.push_back(line);
    if (lines.size() > LinesKept) lines.pop_front();
    if (channel == channel_) showMessageView();
}

void CMessageCenterLayer::send() {
    const auto input = find<engine::TextField>(Input);
    if (!input || input->text().empty()) return;
    const ChannelLine line{input->text(), std::to_string(channel_)};
    input->setText("");
    notify(MailNote::SendLine, &line);
}

void CMessageCenterLayer::askForCard(const std::string& writer) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || writer.empty() || writer == player->id) return;
    cardPlayer_ = writer;
    notify(MailNote::GetPlayerCard, &writer);
}

void CMessageCenterLayer::getPlayerInfoRes(const proto::GetPlayerInfoResponseData& card) {
    const auto panel = engine::create<CChatPlayerInfoPanel>(card);
    if (!panel) return;
    cardName_ = card.name();
    card_ = panel;
    panel->offerWeapons();
    panel->offerFriendship([this] {
        if (feature::mayAskForFriendship()) notify(MailNote::AddFriend, &cardPlayer_);
    });
    addChild(panel);
}

void CMessageCenterLayer::addFriendRes(const CoreMVC::Notification& answer) {
    const auto* result = answer.body<const ServerResponseInfo>();
    const auto card = card_.lock();
    if (card && result && result->code == 0) card->removeFromParent();
    feature::showFriendAnswer(answer, cardName_);
}
