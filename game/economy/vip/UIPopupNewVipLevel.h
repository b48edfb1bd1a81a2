#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class SimpleUITimer;
class UIBackgroundReferences;
class UIGameButton;
struct ProgressInfoData;
struct ShopPacks_Item;
struct ShopPacks_Pack;

class UIPopupNewVipLevel : public UIWindow {
public:
    UIPopupNewVipLevel() { viewAssetPath = "ui/economy/UIVipLevelupView"; }
    void Open() override { UIWindow::Open(); }
    void Close() override { UIWindow::Close(); }
    void OpenByID(const std::string& packId);
};

// A new VIP level: its perks, a pack for it, and premium.
class UIVipLevelupView : public UIView {
public:
    Ref<UIBackgroundReferences> background;
    Ref<Label> textHeaderLevel, textDescLevel;
    Ref<UIGameButton> buttonPack, buttonVIP;
    Ref<SceneObject> holderVIP, holderLooser, levelItemHolder, packRewardHolder;
    Ref<Label> textPackValue;
    Ref<SimpleUITimer> dealTimer;
    Ref<SceneObject> premiumActiveContainer;
    Ref<Label> textBonusValue;
    Ref<SceneObject> prefabItem, prefabPackItem, FirstPackBanner;
    std::string currentPackID;
    Shared<ShopPacks_Pack> currentPackData;
    int itemPriceValue = 0;
    float timeElapsed = 0;
    List<Shared<ProgressInfoData>> listOfPreksToShow;
    bool purchasingSomething = false;

    void OnClose() override;
    virtual void CreateItemsFromData(const List<Shared<ShopPacks_Item>>& items);
    void OpenByID(const std::string& id);
    void Initialize(int level, const std::string& iAP);
    void OnPurchasePack();
    void OnPurchasePremium();
    void OnAddAnimatedAvatar(Ptr<SceneObject> target) {}

    void OnFrame() override;
};
