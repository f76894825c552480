#include "social/chat/CChatInstantChatLayer.h"

#include <algorithm>
#include <ctime>

#include "Chat.pb.h"
#include "core/data/GameClock.h"
#include "core/feature/TextLines.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "engine/ui/Lists.h"
#include "social/chat/CChatModuleFacade.h"

namespace {

constexpr float Gap = 20;  // below each bubble

constexpr const char* SentTime = "%Y-%m-%d %H:%M:%S";
constexpr const char* WaitingTime = "%Y-%-m-%-d %-H:%-M:%-S";

std::string timeText(std::time_t seconds, const char* format) {
    std::tm local{};
    char text[100];
    if (!localtime_r(&seconds, &local)) return "";
    return {text, std::strftime(text, sizeof text, format, &local)};
}

}  // namespace

bool CChatInstantChatLayer::init() {
    if (!Screen::init() || !load("InstantChatUI.json")) return false;
    feature::fillText(this, "title_label", friend_.name());
    const auto input = feature::addInput(this, "input_label", "chat_input");
    if (!input) return false;
    input->maxLength = feature::LongestLine;
    input_ = input;
    onTap("btn_send", [this] { send(); });
    onTap("btn_back", [this] { notify(ChatNote::GetFriends); });
    bindHome(0);  // the module stays
    showLines();
    return true;
}

// The wait for the lines lasts until they are here, since the answer doesn't say whose they are.
void CChatInstantChatLayer::onEnter() {
    Screen::onEnter();
    notify(ChatNote::GetWaitingLines, &friend_.playerid());
}

void CChatInstantChatLayer::getChatMsgRes(const proto::GetChatMsgResponseData& waiting) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    for (const proto::ChatMsg& line : waiting.msg())
        player->addMsgInfo(
            {friend_.playerid(), player->id, line.msg(), timeText(line.time() / 1000, WaitingTime)});
    showLines();
}

void CChatInstantChatLayer::send() {
    const auto player = DataSource::getInstance().getPlayer();
    const auto input = input_.lock();
    if (!player || !input || input->text().empty()) return;
    const auto now = static_cast<std::time_t>(GameClock::getInstance().seconds());
    const ChatLine line{player->id, friend_.playerid(), input->text(), timeText(now, SentTime)};
    player->addMsgInfo(line);
    notify(ChatNote::SendLine, &line);
    input->setText("");
    showLines();
}

CChatInstantChatLayer::Bubble CChatInstantChatLayer::makeBubble(const ChatLine& line, const std::string& side,
                                                                const std::string& avatar) const {
    const auto iconPattern = find<engine::ImageView>(side + "_icon");
    const auto pattern = find<engine::Widget>(side + "msg_bg");
    if (!iconPattern || !pattern) return {};
    const auto icon = std::static_pointer_cast<engine::ImageView>(iconPattern->clone());
    icon->loadFrame(avatar);

    const auto background = pattern->clone();
    feature::setText(background.get(), side + "date_label", line.time);
    if (const auto text = background->find<engine::Label>(side + "msg_label")) {
        constexpr int WordsPerLine = 12;
        const int lines = feature::linesFor(line.text, WordsPerLine);
        const auto [width, height] = text->size();
        text->setText(line.text);
        text->setSize({width, height * lines});
        const engine::Size size = background->size();
        background->setSize({size.width, size.height + height * (lines - 1.5f)});
    }
    icon->visible = background->visible = true;
    return {icon, background};
}

void CChatInstantChatLayer::showLines() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    for (const Bubble& bubble : bubbles_) {
        bubble.icon->removeFromParent();
        bubble.background->removeFromParent();
    }
    bubbles_.clear();
    for (const ChatLine& line : player->messages) {
        const bool isOwn = line.from == player->id && line.to == friend_.playerid();
        const bool isFriends = line.from == friend_.playerid() && line.to == player->id;
        if (!isOwn && !isFriends) continue;
        const Bubble bubble =
            isOwn ? makeBubble(line, "my", player->avatar) : makeBubble(line, "friend", friend_.avatar());
        if (bubble.icon) bubbles_.push_back(bubble);
    }
    placeBubbles();
}

// One below the other, and the latest in view.
void CChatInstantChatLayer::placeBubbles() {
    const auto area = find<engine::ScrollView>("msg_scroll");
    const auto panel = find<engine::Widget>("item_panel");
    if (!area || !panel) return;
    float total = 0;
    for (const Bubble& bubble : bubbles_) total += bubble.background->size().height + Gap;

    float top = std::max(total, area->size().height);
    area->setInnerSize({area->size().width, top + Gap});
    panel->setSize({panel->size().width, top + Gap});
    for (const auto& [icon, background] : bubbles_) {
        for (const auto& part : {icon, background}) {
            part->setPosition({part->position().x, top});
            panel->addChild(part);
        }
        top -= background->size().height + Gap;
    }
    area->jumpTo(0, 100);
}
