#include "game/hud/HoveringVip.h"

FIELDS(HoveringBonusInfo, BASE(HoveringPopup), lastBonus, title, descr, requirement, bonusParent, bonusIndexPlace,
       bonusPrefab, buttonParent, GetButton, bonuses)
OPERATIONS(HoveringBonusInfo, OnGetPremium)
FIELDS(HoveringVipInfo, BASE(HoveringPopup), _header, _parrentPremium, _parrentHobo, _perks, _prefabItem)
FIELDS(HoveringVipChestInfo, BASE(HoveringPopup), _priceForPremium, _holderBuyPremium, _itemPremium, _itemPremiumLock,
       _itemFree, _listOfArrows, _holderOfFakeArrows, _holderOfMidArrow, purchasingSomething, hackItemIndex)
OPERATIONS(HoveringVipChestInfo, OnPurchasePremium)
Ptr<HoveringBonusInfo> HoveringBonusInfo::Init(Ptr<UIBonus> bonus) { return UNBUILT; }
void HoveringBonusInfo::OnGetPremium() { UNBUILT; }
Ptr<HoveringVipInfo> HoveringVipInfo::Init(const List<Shared<ProgressInfoData>>& data, int vipLevel) { return UNBUILT; }
Ptr<HoveringVipChestInfo> HoveringVipChestInfo::Init(const Any& dataToShow, int index) { return UNBUILT; }
void HoveringVipChestInfo::OnPurchasePremium() { UNBUILT; }
