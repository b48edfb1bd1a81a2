#pragma once
#include "game/Game.h"

class InAppPurchaseOfferData;

// An offer on the home screen, until its time is over.
class UIPackIcon : public Component {
public:
    Ref<Image> icon;
    Ref<Label> textTime;
    Ref<RawImage> rawImage;  // of packs that the server describes

    std::string _packID;
    int64_t _expireTime = 0;  // Unix milliseconds
    Ref<InAppPurchaseOfferData> _data;
    int prevTime = -1;

    std::string packID() const { return _packID; }
    bool IsVisible() const { return Object()->IsSelfActive(); }
    bool IsHammerPack() const;
    void OnFrame() override;
    void Init(const std::string& packId, int64_t expireTime);
    void OnRefresh();
    void ToggleVisibility(bool state) { Object()->SetActive(state); }
    void ShowPack();

    static bool IsInShop(const std::string& id);          // the others have a window of their own
    static Ptr<Sprite> PictureOf(const std::string& id);  // of a pack, or of a section of the shop
    static bool HasGearSet(const std::string& id);
};
