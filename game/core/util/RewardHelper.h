#pragma once
#include "game/Game.h"

enum class CollectionItemRarity;

// What a list of rewards shows of one of them.
struct ParsedRewardResult {
    std::string name;
    Ref<Sprite> visualIcon;       // of a token
    Ref<Sprite> visualInventory;  // the item's picture
    CollectionItemRarity rarity{};
    std::string specialValue;  // an amount or a duration
    bool isAvatar = false;

    Ptr<Sprite> GetIconThenInventoryVisual() const { return visualIcon ? visualIcon : visualInventory; }
};

struct RewardHelper {
    // An avatar is drawn into the image that is given.
    static ParsedRewardResult ParseReward(const std::string& id, int amount, int level,
                                          Ptr<Image> specialWorkaround = nullptr);
};
