/*
 * Declares the display over a visited base, which is filled by Initialize and left through
 * OnManualReturnHome.
 */
#pragma once
#include "game/ui/hud/WorldBaseUI.h"

class UIButton;
struct MultiplayerVillageDataJson;

// The display while the player visits somebody's base.
class VisitUI : public WorldBaseUI {
public:
    Ref<Label> _textPlayerName, _textPlayerLevel, textFamilyName;
    Ref<Image> _vipMinIcon, enemyAvatar, enemyAvatarFrame;
    Ref<UIButton> likeButton;
    Ref<SceneObject> LikeAnimatorParent, _lootContainer;
    Ref<Label> _txtLootCash, _txtLootFlowers, _txtLootPower;
    // Read by Initialize but not set there; while it is false, the loot stays hidden.
    bool isScout = false;
    // The owner from the latest Initialize, to whom a like goes.
    std::string lastUserId;

    void Initialize(const Shared<MultiplayerVillageDataJson>& data, const std::string& avatarFrame);
    void SetLoot(int64_t cash, int64_t flowers, int64_t power);
    void OnLikeBase();
    void OnManualReturnHome();
    void ImmidiateEnd();
    void OnButtonHome();
};
