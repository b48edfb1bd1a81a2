#pragma once
#include "game/hud/HoveringPopup.h"

class DefenseEventData;
class UIAttachmentInfo;
class UIBasicItemInfo;
class UIFamilyShopInfo;
class UIGameButton;
class UIProgress;
enum class CollectionItemType;
enum class UIFamilyShopInfo_FamilyButtonAction;
struct ChestItem;
struct CollectionItem;
struct IconWithTextValues;
struct UIWindowNewShop_NewFamilyShopItem;

// A title and a text, perhaps with a button or a link.
class HoveringBasicInfo : public HoveringPopup {
public:
    Ref<Label> _title, _body;
    Ref<UIGameButton> _actionButton;
    Ref<LinearLayout> _layout;
    Ref<SceneObject> _objHyperlinkHolder;
    Ref<Label> _txtHyperLink;
    Ref<UIGameButton> _btntHyperLink;
    std::function<void()> _action;

    Ptr<HoveringBasicInfo> Init(const std::string& title, const std::string& info, int customPadding = 20);
    Ptr<HoveringBasicInfo> Init(const std::string& title, const Shared<CollectionItem>& item, int customPadding = 20);
    Ptr<HoveringBasicInfo> AddAction(const std::string& title, std::function<void()> action);
    Ptr<HoveringBasicInfo> InitWithHyperLink(const std::string& title, const std::string& info, int customPadding,
                                             const std::string& strLink, std::function<void()> onLinkClicked);
    void RunAction();  // of the button or the link
};
class HoveringBasicInfoAlt : public HoveringBasicInfo {};

class HoveringDropChances : public HoveringPopup {
public:
    Ref<SceneObject> _itemPrefab, _parent;
    List<Ref<SceneObject>> _listItems;

    Ptr<HoveringDropChances> Init(const List<Shared<IconWithTextValues>>& data);
};

class HoveringJobRewardsInfo : public HoveringPopup {
public:
    Ref<SceneObject> _itemPrefab, _parent;
    List<Ref<SceneObject>> _listItems;
    Ref<Label> pointsText;

    Ptr<HoveringJobRewardsInfo> Initialize(Ptr<Component> rwrd);
    Ptr<HoveringJobRewardsInfo> Init(const List<Shared<IconWithTextValues>>& data);
};

class HoveringGunsmithCoins : public HoveringPopup {
public:
    Ref<Label> _name;
    Ref<Image> _icon;
    List<Ref<Component>> _coins;
    Ref<Label> _paidPrice;
    Ref<UIGameButton> _buttonFree, _buttonPaid;
    int recalibrationPrice = 0;
    std::string _substatId;

    Ptr<HoveringGunsmithCoins> Init(const std::string& substatId);
    void RecalibrateFree();
    void RecalibreatePaid();
    void Close() override;
};

class HoveringUseAmount : public HoveringPopup {
public:
    Ref<Label> _maxAmountLabel;
    int _maxAmount = 0;
    CollectionItemType _type{};

    Ptr<HoveringUseAmount> Init(int maxAmount, CollectionItemType type);
    void UseMax();
};

class HoveringDefenseEventRefill : public HoveringPopup {
public:
    Ref<Label> refillTitle;
    Ref<UIGameButton> button1, button2, button3;
    Ref<Image> sprite1, sprite2, sprite3;
    Ref<Label> coins1, coins2, coins3, price1, price2, price3;

    Ptr<HoveringDefenseEventRefill> Initialize(Ptr<DefenseEventData> data, const std::string& eventId);
    void OnRefill1();
    void OnRefill2();
    void OnRefill3();
};

class HoveringAttackCost : public HoveringPopup {
public:
    Ref<Label> _title, _body;
    Ref<UIGameButton> _actionButton;

    Ptr<HoveringAttackCost> Init(const std::string& title, const std::string& info, bool isShowButton);
    void OnReadMore();
};

class HoveringRequirementResources : public HoveringPopup {
public:
    Ref<Label> _title, _body;

    Ptr<HoveringRequirementResources> Init(const std::string& title, const std::string& info);
};

class HoveringInventoryQuickView : public HoveringPopup {
public:
    Ref<UIAttachmentInfo> info;

    Ptr<HoveringInventoryQuickView> Initialize(const Shared<ChestItem>& item, const Shared<CollectionItem>& cItem);
};

class HoveringAttachmentInfo : public HoveringPopup {
public:
    Ref<UIAttachmentInfo> info;
    Ref<UIGameButton> dismantleButton;

    Ptr<HoveringAttachmentInfo> Init(const std::string& id, bool canDismantle);
    void Dismantle();
};

class HoveringBasicItemInfo : public HoveringPopup {
public:
    Ref<UIBasicItemInfo> info;

    Ptr<HoveringBasicItemInfo> Init(const std::string& id);
    void Use();
    void OpenChest();
};

class HoveringFamilyShopItem : public HoveringPopup {
public:
    Ref<UIFamilyShopInfo> item;

    int AmountValue() const;
    Ptr<HoveringFamilyShopItem> Init(const Shared<UIWindowNewShop_NewFamilyShopItem>& data,
                                     UIFamilyShopInfo_FamilyButtonAction action, std::function<void()> callback,
                                     bool canInteract, const std::string& noInteractMessage, bool showMaxButton);
    Ptr<HoveringFamilyShopItem> InitSecond(UIFamilyShopInfo_FamilyButtonAction action, std::function<void()> callback);
    void Use();
};

class HoveringStats : public HoveringPopup {
public:
    Ref<Label> _title, _body;
    Ref<UIProgress> progress;

    Ptr<HoveringStats> Init(const Any& data);
};
