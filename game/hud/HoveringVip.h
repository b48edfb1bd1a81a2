#pragma once
#include "game/hud/HoveringPopup.h"

class BonusInfoListElement;
class Global_Item;
class UIBonus;
class UIGameButton;
class VendorChestState;
class VipPerkListItem;
struct ProgressInfoData;
struct ProgressRewardItem;

// Where a bonus comes from: VIP or the family's tree.
class HoveringBonusInfo : public HoveringPopup {
public:
    Ref<UIBonus> lastBonus;
    Ref<Label> title, descr, requirement;
    Ref<SceneObject> bonusParent, bonusIndexPlace;
    Ref<BonusInfoListElement> bonusPrefab;
    Ref<SceneObject> buttonParent;
    Ref<UIGameButton> GetButton;
    List<Ref<SceneObject>> bonuses;

    Ptr<HoveringBonusInfo> Init(Ptr<UIBonus> bonus);
    void OnGetPremium();

private:
    void ShowVip(const UIBonus& bonus);
    void ShowFamily(const UIBonus& bonus);
    void AddRow(Ptr<Sprite> icon, const std::string& name, bool active, bool isVip, const std::string& description);
};

// The perks that a VIP level adds.
class HoveringVipInfo : public HoveringPopup {
public:
    Ref<Label> _header;
    Ref<SceneObject> _parrentPremium, _parrentHobo, _perks;
    Ref<VipPerkListItem> _prefabItem;

    Ptr<HoveringVipInfo> Init(const List<Shared<ProgressInfoData>>& data, int vipLevel);
};

// A daily prize: what everybody gets, and what comes with premium.
class HoveringVipChestInfo : public HoveringPopup {
public:
    Ref<Label> _priceForPremium;
    Ref<SceneObject> _holderBuyPremium;
    Ref<Global_Item> _itemPremium, _itemFree;
    Ref<SceneObject> _itemPremiumLock;
    Ref<VendorChestState> _case;  // the free prize, when more is in it
    List<Ref<SceneObject>> _listOfArrows;
    Ref<SceneObject> _holderOfFakeArrows, _holderOfMidArrow;
    bool purchasingSomething = false;
    int hackItemIndex = -1;

    Ptr<HoveringVipChestInfo> Init(const Shared<ProgressRewardItem>& dataToShow, int index = -1);
    void OnPurchasePremium();

private:
    void ShowPremium();
};
