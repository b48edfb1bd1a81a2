#pragma once
#include "game/hud/HoveringPopup.h"

class UIBonus;
class UIGameButton;
struct ProgressInfoData;

class HoveringBonusInfo : public HoveringPopup {
public:
    Ref<UIBonus> lastBonus;
    Ref<Label> title, descr, requirement;
    Ref<SceneObject> bonusParent, bonusIndexPlace, bonusPrefab, buttonParent;
    Ref<UIGameButton> GetButton;
    List<Ref<SceneObject>> bonuses;

    Ptr<HoveringBonusInfo> Init(Ptr<UIBonus> bonus);
    void OnGetPremium();
};

class HoveringVipInfo : public HoveringPopup {
public:
    Ref<Label> _header;
    Ref<SceneObject> _parrentPremium, _parrentHobo, _perks, _prefabItem;

    Ptr<HoveringVipInfo> Init(const List<Shared<ProgressInfoData>>& data, int vipLevel);
};

class HoveringVipChestInfo : public HoveringPopup {
public:
    Ref<Label> _priceForPremium;
    Ref<SceneObject> _holderBuyPremium;
    Ref<Component> _itemPremium, _itemPremiumLock, _itemFree;
    List<Ref<SceneObject>> _listOfArrows;
    Ref<SceneObject> _holderOfFakeArrows, _holderOfMidArrow;
    bool purchasingSomething = false;
    int hackItemIndex = -1;

    Ptr<HoveringVipChestInfo> Init(const Any& dataToShow, int index = -1);
    void OnPurchasePremium();
};
