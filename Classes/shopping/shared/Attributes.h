#pragma once

#include <array>

#include "Common.pb.h"
#include "core/model/CPlayer.h"
#include "engine/scene/Node.h"

// The player's six attributes, as the shopping places show them. Their order is that of their numbers,
// from 1.
struct Attribute {
    const char* name;  // in the table of businesses
    int CPlayer::*value;
    int CPlayer::*most;
    const char* tab;
    const char* headline;  // text of the language file, and so are the last two
    const char* gainLabel;
    const char* gainTitle;
    const char* raisedText;
    const char* unchangedText;
};

inline constexpr int AttributeCount = 6;
inline constexpr std::array<Attribute, AttributeCount> Attributes{{
    {"awareness", &CPlayer::awareness_attr, &CPlayer::awareness_attr_max, "bg_imagine",
     "PLAYER_NOW_AWARENESS", "Label_arrtr_awarensss", "lab_awarenss", "MALL_AWRENSS_ADD", "MALL_AWRENSS_IS"},
    {"logic", &CPlayer::logic_attr, &CPlayer::logic_attr_max, "bg_analyze", "PLAYER_NOW_LOGIC",
     "Label_arrtr_logic", "lab_logic_info", "MALL_LOGIC_ADD", "MALL_LOGIC_IS"},
    {"health", &CPlayer::health_attr, &CPlayer::health_attr_max, "bg_Health", "PLAYER_NOW_HEALTH",
     "label_arrt_health", "lab_heatlth_info", "MALL_HEALTH_ADD", "MALL_HEALTH_IS"},
    {"personality", &CPlayer::personality_attr, &CPlayer::personality_attr_max, "bg_Awareness",
     "PLAYER_NOW_PERSONALITY", "Label_arrtr_PERSONALITY", "lan_personall_info", "MALL_PERSONARY_ADD",
     "MALL_PERSONARY_IS"},
    {"glamour", &CPlayer::glamour_attr, &CPlayer::glamour_attr_max, "bg_comprehend", "PLAYER_NOW_GLAMOUR",
     "Label__arrt_glamour", "lab_glamour_info", "MALL_GALMOUR_ADD", "MALL_GALMOUR_IS"},
    {"communicate", &CPlayer::communicate_attr, &CPlayer::communicate_attr_max, "bg_Communicate",
     "PLAYER_NOW_COMMUNICATE", "Label_arrtr_COMMUNICATE", "lab_com_info", "MALL_COMMUNICATE_ADD",
     "MALL_COMMUNICATE_IS"},
}};

using Gains = std::array<int, AttributeCount>;

// From the server's list of attribute numbers and gains, both as decimal text.
Gains gainsOf(const google::protobuf::RepeatedPtrField<proto::Property>& effects);

// Tells how the player's attributes are now, and what was gained.
void showGains(const engine::Node* dialog, const CPlayer& player, const Gains& gains);
