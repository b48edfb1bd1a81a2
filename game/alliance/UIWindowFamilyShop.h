/*
 * Declares the window where a family trades, the view inside it, and the parts that show goods: a
 * stall, its rows and a panel for one item. The view holds the exchange and the stall together
 * with the tabs, and its section index says which part is current. The stall keeps a list of rows,
 * and each row passes itself to a callback when chosen. Rows and the info panel point to the same
 * kind of shared goods record, while the panel's buttons run callbacks that its user supplies.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

// Forward declarations are enough, since these types appear here only inside smart pointers or as
// references. Code that calls into them needs their full headers.
class FamilyShopItem;
class Global_Item;
class SimpleUITimer;
class UIExchange;
class UIFamilyStall;
class UIGameButton;
class UIIntSlider;
class UITabs;
struct HandledNetworkResponse;
struct UIWindowNewShop_NewFamilyShopItem;

// Where a family trades: the exchange, and the stall with goods for its members.
class UIWindowFamilyShop : public UIWindow {
public:
    int section = 0;

    UIWindowFamilyShop() { viewAssetPath = "ui/alliance/UIFamilyShopView"; }
    // Both forms of Open are declared in this class, so neither hides the other. With only this
    // one, the inherited Open() could not be called on the class without a using declaration.
    void Open(int index);
    // Lets code that holds a plain UIWindow tell that this one belongs to a family.
    bool ThisIsFamilyWindow() const override { return true; }
    void Open() override;
    void RefreshForChanges() override;
    void RefreshResources();
    void OnOthersTraded();
    Ptr<UIExchange> ExchangeContent();
};

class UIFamilyShopView : public UIView {
public:
    Ref<UITabs> tabButtons;
    Ref<UIExchange> exchangeContent;
    Ref<UIFamilyStall> stall;
    Ref<Label> userCredits, allianceCash, allianceTechPoints, allianceCredits;
    Ref<SimpleUITimer> refreshTime;  // until the deals of the week end

    // Starts at -1 while the window's section starts at 0, so a new view does not look as if it
    // already showed the first section.
    int currentSection = -1;

    Ptr<UIExchange> ExchangeContent() const { return exchangeContent; }
    void Open(int index);
    void OpenSection(int index);
    void RefreshResources();
    void ShowHistory();
    void ShowWeek();
    void OnWeekEnded();
    void OnShowInfoHint();
};

// Goods that the family orders for its cash, and members buy for chips.
class UIFamilyStall : public Component {
public:
    Ref<SceneObject> goodsParent;
    Ref<FamilyShopItem> goodsTemplate;

    List<Ref<FamilyShopItem>> goods;

    void ToggleContent(bool on);
    void Renew();

private:
    void Build(HandledNetworkResponse& answer);
    void Offer(Ptr<FamilyShopItem> chosen);
    void OfferToOrder(Ptr<FamilyShopItem> chosen);
    void Trade(Ptr<FamilyShopItem> chosen, bool order);
};

class FamilyShopItem : public Component {
public:
    // Gets the row itself, so one handler can serve many rows and read the goods through Data().
    std::function<void(Ptr<FamilyShopItem>)> OnSelected;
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
    // Empty until goods are assigned, so Data() can return null on a new row.
    Shared<UIWindowNewShop_NewFamilyShopItem> _assignedData;

    Shared<UIWindowNewShop_NewFamilyShopItem> Data() const { return _assignedData; }
    void OnAssignData(const Shared<UIWindowNewShop_NewFamilyShopItem>& _data, bool inventoryItem = false,
                      bool unlimitedAmount = false);
    // Draws the row again from the record it already holds. Both flags take their default of false
    // here, so a caller that needs one set must call OnAssignData itself.
    void Refresh() { OnAssignData(_assignedData); }
    void SetAsFree();
    void SetAsAssigned();
    void SetLocked(int unlockLevel);
    void SetLocked(const std::string& reason);
    void SetLock();
    void OnManageRequested(bool visible);
    void OnManageLocked(bool visible);
    void OnSelect();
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
    // Calling an empty std::function throws, so a press before an action is set does nothing.
    void OnClick() {
        if (callbackForAction) callbackForAction();
    }
    // Has a callback of its own, so a panel with a single action can leave this one empty.
    void OnClickSecond() {
        if (callbackForActionSecond) callbackForActionSecond();
    }
    void OnAmountChanged();
    void OnMaxAmount();
    void OnSetButtonText(UIFamilyShopInfo_FamilyButtonAction action, Ptr<Label> text);
    void OnSetButtonValue(UIFamilyShopInfo_FamilyButtonAction action, Ptr<Label> text, Ptr<Image> icon, int amount);
};
