#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
class UIItemInfo;
class VipPerkListItem;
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
    Shared<ShopPacks_Pack> currentPackData;
    bool purchasingSomething = false;

    void Initialize(int level, const std::string& iAP);
    void OnPurchasePack();
    void OnPurchasePremium();

    void OnOpen() override;

private:
    void CreatePerks(int level);
    void ShowPack(const Shared<ShopPacks_Pack>& pack);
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
