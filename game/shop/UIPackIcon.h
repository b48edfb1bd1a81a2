#pragma once
#include "game/Game.h"

class InAppPurchaseOfferData;
struct SpriteDatabase_ImageIdPair;

class UIPackIcon : public Component {
public:
    Ref<Image> icon, iconCoreItems, iconCoreGear;
    Ref<Label> textTime;
    Ref<SceneObject> timeHolder;
    Ref<Label> textSale;
    Ref<RawImage> rawImage;
    Ref<SceneObject> rawContent;
    List<Shared<SpriteDatabase_ImageIdPair>> packImages;

    std::string _packID;
    int64_t _expireTime = 0;  // Unix milliseconds
    Ref<InAppPurchaseOfferData> _data;
    bool isCorePack = false, ignoreActivSet = false;
    int prevTime = -1;
    bool _isVisible = false;

    std::string packID() const { return _packID; }
    bool IsVisible() const { return _isVisible; }
    bool IsHammerPack() const;
    bool IsVipPack() const;
    bool IsLeaguePack() const;
    bool containsGear() const { return IsGearPack(_packID); }
    void OnFrame() override;
    void Init(const std::string& packId, int64_t expireTime);
    void OnRefresh();
    void ToggleVisibility(bool state);
    void ShowPack();
    static bool IsGearPack(const std::string& id);
    static bool HasGearSet(const std::string& id);
};
