/*
 * Plain data for rewards along a progress track and for the perks of a VIP level.
 */
#pragma once
#include "game/Game.h"

// Declared without its values: an enum class has int beneath it by default, which is enough to
// hold one below.
enum class VipPerkEnum;

struct JobRewardsDataItem {
    std::string id;
    int amount = 0;
    bool isPremium = false;
};
struct ProgressRewardItem {
    int points = 0;
    bool claimed = false;
    List<Shared<JobRewardsDataItem>> items;
};

struct ProgressInfoData {  // one perk of a VIP level
    Ref<Sprite> spritons;
    std::string stringons;
    VipPerkEnum vipostipos{};

    ProgressInfoData() = default;
    ProgressInfoData(Ptr<Sprite> picture, const std::string& text, VipPerkEnum perk)
        : spritons(picture), stringons(text), vipostipos(perk) {}
    bool isHoboPerk() const;  // also without premium
};
