#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
class UIItemInfo;
class VipPerkListItem;
struct ShopPacks_Item;
struct ShopPacks_Pack;

// A new VIP level: its perks, a pack for it, and premium.
class UIVipLevelupView : public UIView {
public:
    Ref<Label> textHeaderLevel, textDescLevel;
    Ref<SceneObject> levelItemHolder;
    Ref<VipPerkListItem> prefabItem;
    Ref<UIGameButton> buttonPack, buttonVIP;
    Ref<SceneObject> holderPack, packRewardHolder;
    Ref<UIItemInfo> prefabPackItem;
    Ref<Label> textPackValue, textBonusValue;
    Ref<SceneObject> holderLooser, holderVIP;  // without premium, and with it
    Ref<SceneObject> background, FirstPackBanner;
    Ref<Label> premiumPrice;
    int shownLevel = 0, playerLevel = 0;
    std::string currentPackID;
    Shared<ShopPacks_Pack> currentPackData;
    bool purchasingSomething = false;
    float timeElapsed = 0;

    void Initialize(int level, const std::string& iAP);
    void RefreshPack();  // it may arrive after the level
    void OnPurchasePack();
    void OnPurchasePremium();

    void OnOpen() override;
    void OnFrame() override { timeElapsed += Time::UnscaledDelta(); }

private:
    void OnVipChanged();  // also when the next level comes at once
    void CreatePerks();
    void RefreshVIP();
    void CreateItemsFromData(const List<Shared<ShopPacks_Item>>& items);
    void OnPackBought(const Json& answer);
};

class UIPopupNewVipLevel : public UIWindow {
public:
    UIPopupNewVipLevel() {
        viewAssetPath = "ui/economy/UIVipLevelupView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    void OpenByID(const std::string& packId);
};
