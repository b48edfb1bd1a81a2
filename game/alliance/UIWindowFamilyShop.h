#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class Global_Item;
class UIExchange;
class UIGameButton;
class UIIntSlider;
class UITabs;
struct UIWindowNewShop_NewFamilyShopItem;

class UIWindowFamilyShop : public UIWindow {
public:
    using UIWindow::Open;
    UIWindowFamilyShop() { viewAssetPath = "ui/alliance/UIFamilyShopView"; }
    void Open(int index);
    void Close() override;
    void RefreshResources();
    Ptr<UIExchange> ExchangeContent();
};

class UIFamilyShopView : public UIView {
public:
    Ref<UITabs> tabButtons;
    Ref<UIExchange> exchangeContent;
    Ref<Label> familyCash, userCredits, allianceCash, allianceTechPoints, allianceCredits;
    Ref<Label> techPoints, bmCredits, userGems, refreshTime;

    int currentSection = -1;
    int timeLeft = 0;  // seconds until the deals of the week end

    Ptr<UIExchange> ExchangeContent() const { return exchangeContent; }
    void OnClose() override;
    void Open(int index);
    void OpenSection(int index);
    void RefreshResources();
    void ShowHistory();
    void SetRefreshTime();
    void OnShowInfoHint();
};

class FamilyShopItem : public Component {
public:
    Ref<SceneObject> requestedHolder, lockedHolder;
    Ref<Label> textItemDesc;
    Ref<SceneObject> containerFree, containerAssigned, containerLocked;
    Ref<Label> lockedInfo;
    Ref<Image> backgroundColor;
    Ref<SceneObject> info, holderExtraPrice;
    Ref<Label> textPriceValue;
    Ref<Image> iconPriceValue;
    Ref<Global_Item> itemVisual;

    bool hasAssignedData = false, isInventory = false;
    Shared<UIWindowNewShop_NewFamilyShopItem> _assignedData;

    Shared<UIWindowNewShop_NewFamilyShopItem> Data() const { return _assignedData; }
    void OnAssignData(const Shared<UIWindowNewShop_NewFamilyShopItem>& _data, bool inventoryItem = false,
                      bool unlimitedAmount = false);
    void Refresh() { OnAssignData(_assignedData); }
    void SetAsFree();
    void SetAsAssigned();
    void SetLocked(int unlockLevel);
    void SetLock();
    void OnManageRequested(bool visible);
    void OnManageLocked(bool visible);
    void OnSelect() { OnShowFrame(); }
    void OnShowFrame();
    void OnHideFrame();
};

class UIFamilyShopItem : public Component {
public:
    Ref<Label> title, price;
    Ref<Image> icon;
    Ref<Label> available;

    void Init() {}
    void Buy() {}
};

enum class UIFamilyShopInfo_FamilyButtonAction {
    None = 0,
    Request = 1,
    Purchase = 2,
    Stock = 3,
    Reserve = 4,
    UnReserve = 5,
    MarketPurchase = 6
};

// What can be done with one item.
class UIFamilyShopInfo : public Component {
public:
    using FamilyButtonAction = UIFamilyShopInfo_FamilyButtonAction;

    Ref<Image> icon, typeIcon;
    Ref<Label> textName, category, rarity, description;
    Ref<UIGameButton> button;
    Ref<Label> buttonText, valueText;
    Ref<Image> valueIcon;
    Ref<UIGameButton> buttonSecond;
    Ref<Label> buttonSecondText;
    Ref<UIIntSlider> amountPicker;
    Ref<SceneObject> buttonMaxAmount;

    Shared<UIWindowNewShop_NewFamilyShopItem> currentData;
    std::function<void()> callbackForAction, callbackForActionSecond;
    UIFamilyShopInfo_FamilyButtonAction currentAction = UIFamilyShopInfo_FamilyButtonAction::None;

    void Init(const Shared<UIWindowNewShop_NewFamilyShopItem>& data, UIFamilyShopInfo_FamilyButtonAction action,
              std::function<void()> callback, bool canInteract, const std::string& noInteractMessage,
              bool showMaxButton);
    void InitSecond(UIFamilyShopInfo_FamilyButtonAction action, std::function<void()> callback);
    void OnClick() {
        if (callbackForAction) callbackForAction();
    }
    void OnClickSecond() {
        if (callbackForActionSecond) callbackForActionSecond();
    }
    void OnAmountChanged();
    void OnMaxAmount();
    void OnSetButtonText(UIFamilyShopInfo_FamilyButtonAction action, Ptr<Label> text);
    void OnSetButtonValue(UIFamilyShopInfo_FamilyButtonAction action, Ptr<Label> text, Ptr<Image> icon, int amount);
};
