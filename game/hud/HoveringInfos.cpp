#include "game/hud/HoveringInfos.h"

#include "engine/sound/VideoPlayer.h"
#include "game/alliance/FamilyShop.h"
#include "game/combat/sim/objects/CombatTables.h"
#include "game/combat/sim/records/Kinds.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/ui/ItemInfoPanels.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/net/Packets.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(HoveringBasicInfo, BASE(HoveringPopup), _title, _body, _actionButton, _layout, _objHyperlinkHolder,
       _txtHyperLink, _btntHyperLink)
FIELDS(HoveringBonusInfo, BASE(HoveringPopup), lastBonus, title, descr, requirement, bonusParent, bonusIndexPlace,
       bonusPrefab, buttonParent, GetButton, bonuses)
OPERATIONS(HoveringBonusInfo, OnGetPremium)
FIELDS(HoveringVipInfo, BASE(HoveringPopup), _header, _parrentPremium, _parrentHobo, _perks, _prefabItem)
FIELDS(HoveringVipChestInfo, BASE(HoveringPopup), _priceForPremium, _holderBuyPremium, _itemPremium, _itemPremiumLock,
       _itemFree, _listOfArrows, _holderOfFakeArrows, _holderOfMidArrow, purchasingSomething, hackItemIndex)
OPERATIONS(HoveringVipChestInfo, OnPurchasePremium)
FIELDS(HoveringMainResourceInfo, BASE(HoveringPopup), titleIcon, icons, title, current, max, rate, oil, coin)
FIELDS(HoveringRubyResourceInfo_RubyResourceData, amount, dailyLimit, resetIn)
FIELDS(HoveringRubyResourceInfo, BASE(HoveringPopup), dailyRubyGainedText, dailyResetInText, refreshTimer)
FIELDS(HoveringHeroAbility, BASE(HoveringPopup), icon_Ability, text_Header, text_Desc, text_Ability1, text_Ability2,
       parentForData, prefab_Data, assignedData)
FIELDS(HoverHintAbilityData, BASE(Component), background, text_Level, text_Ability_1, text_Ability_2,
       color_TextCompleted, color_TextActive, color_TextFuture, color_BackActive, color_BackDefault)
FIELDS(HoveringHeroAbilityVideo, BASE(HoveringPopup), text_Header, text_Desc, loading, mainTexture, videoPlayer,
       assignedData)
FIELDS(HoveringPossibleRewards, BASE(HoveringPopup), _title, _scroll, _pageContent, _pageDot, _pageContentParent,
       _pageDotParent, _instantiatedObjects)
FIELDS(IconWithTextValues, icon, text, textSpecial)
FIELDS(HoveringDropChances, BASE(HoveringPopup), _itemPrefab, _parent, _listItems)
FIELDS(HoveringJobRewardsInfo, BASE(HoveringPopup), _itemPrefab, _parent, _listItems, pointsText)
FIELDS(HoveringBountyLoot, BASE(HoveringPopup), bountiesInfoRewards, BountyInfoHeaderText)
FIELDS(HoveringUpgradeLevelSlot, BASE(Component), textLeft, textRight)
FIELDS(HoveringUpgradeLevels, BASE(HoveringPopup), slotInfo, parrent, layout, listOfSlots)
FIELDS(HoveringGunsmithCoins, BASE(HoveringPopup), _name, _icon, _coins, _paidPrice, _buttonFree, _buttonPaid,
       recalibrationPrice, _substatId)
OPERATIONS(HoveringGunsmithCoins, RecalibrateFree, RecalibreatePaid)
FIELDS(HoveringUseAmount, BASE(HoveringPopup), _maxAmountLabel, _maxAmount, _type)
OPERATIONS(HoveringUseAmount, UseMax)
FIELDS(HoveringDefenseEventRefill, BASE(HoveringPopup), refillTitle, button1, button2, button3, sprite1, sprite2,
       sprite3, coins1, coins2, coins3, price1, price2, price3)
OPERATIONS(HoveringDefenseEventRefill, OnRefill1, OnRefill2, OnRefill3)
FIELDS(HoveringAttackCost, BASE(HoveringPopup), _title, _body, _actionButton)
OPERATIONS(HoveringAttackCost, OnReadMore)
FIELDS(HoveringRequirementResources, BASE(HoveringPopup), _title, _body)
FIELDS(HoveringInventoryQuickView, BASE(HoveringPopup), info)
FIELDS(HoveringAttachmentInfo, BASE(HoveringPopup), info, dismantleButton)
OPERATIONS(HoveringAttachmentInfo, Dismantle)
FIELDS(HoveringBasicItemInfo, BASE(HoveringPopup), info)
OPERATIONS(HoveringBasicItemInfo, Use, OpenChest)
FIELDS(HoveringFamilyShopItem, BASE(HoveringPopup), item)
OPERATIONS(HoveringFamilyShopItem, Use)
FIELDS(HoveringStats, BASE(HoveringPopup), _title, _body, progress)

HoveringBasicInfo* HoveringBasicInfo::Init(const std::string& title, const std::string& info, int customPadding) {
    return UNBUILT;
}
HoveringBasicInfo* HoveringBasicInfo::Init(const std::string& title, const Shared<CollectionItem>& item,
                                           int customPadding) {
    return UNBUILT;
}
HoveringBasicInfo* HoveringBasicInfo::AddAction(const std::string& title, std::function<void()> action) {
    return UNBUILT;
}
HoveringBasicInfo* HoveringBasicInfo::InitWithHyperLink(const std::string& title, const std::string& info,
                                                        int customPadding, const std::string& strLink,
                                                        std::function<void()> onLinkClicked) {
    return UNBUILT;
}
HoveringBonusInfo* HoveringBonusInfo::Init(UIBonus* bonus) { return UNBUILT; }
void HoveringBonusInfo::OnGetPremium() { UNBUILT; }
HoveringVipInfo* HoveringVipInfo::Init(const List<Shared<ProgressBarVip_ProgressInfoData>>& data, int vipLevel) {
    return UNBUILT;
}
HoveringVipChestInfo* HoveringVipChestInfo::Init(const Any& dataToShow, int index) { return UNBUILT; }
void HoveringVipChestInfo::OnPurchasePremium() { UNBUILT; }
HoveringMainResourceInfo* HoveringMainResourceInfo::Init(ResourceType type) { return UNBUILT; }
HoveringRubyResourceInfo* HoveringRubyResourceInfo::Init() { return UNBUILT; }
HoveringRubyResourceInfo* HoveringRubyResourceInfo::Refresh() { return UNBUILT; }
void HoveringRubyResourceInfo::OnGetBattleRubyMeta(HandledNetworkResponse& response) { UNBUILT; }
void HoveringRubyResourceInfo::SetData(const Shared<HoveringRubyResourceInfo_RubyResourceData>& newData) { UNBUILT; }
void HoveringRubyResourceInfo::RefreshData() { UNBUILT; }
void HoveringRubyResourceInfo::OnCreated() { UNBUILT; }
void HoveringRubyResourceInfo::OnFrame() { UNBUILT; }
HoveringHeroAbility* HoveringHeroAbility::Init(CharacterData* _data) { return UNBUILT; }
std::string HoveringHeroAbility::OnGetHeroAbility(CharacterType _charType, bool second) { return UNBUILT; }
void HoverHintAbilityData::OnInitData(CharacterType charType, const Shared<AbilityServerData::Level>& data, int index,
                                      int activeIndex, bool second) {
    UNBUILT;
}
float HoverHintAbilityData::GetAbilityAffectAmount(CharacterType charType,
                                                   const Shared<AbilityServerData::Level>& data) {
    return UNBUILT;
}
HoveringHeroAbilityVideo* HoveringHeroAbilityVideo::Init(CharacterData* _data) { return UNBUILT; }
void HoveringHeroAbilityVideo::Close() { UNBUILT; }
HoveringPossibleRewards* HoveringPossibleRewards::Init(ChestData* data) { return UNBUILT; }
void HoveringPossibleRewards::Close() { UNBUILT; }
HoveringDropChances* HoveringDropChances::Init(const List<Shared<IconWithTextValues>>& data) { return UNBUILT; }
HoveringJobRewardsInfo* HoveringJobRewardsInfo::Initialize(Component* rwrd) { return UNBUILT; }
HoveringJobRewardsInfo* HoveringJobRewardsInfo::Init(const List<Shared<IconWithTextValues>>& data) { return UNBUILT; }
HoveringBountyLoot* HoveringBountyLoot::Init(
    const std::string& header, const List<Shared<NetworkFiles_FamilyBountiesPackDataBountiesList>>& data) {
    return UNBUILT;
}
HoveringUpgradeLevels* HoveringUpgradeLevels::Init(const List<CharacterData*>& units, Velmo::Building* building) {
    return UNBUILT;
}
HoveringGunsmithCoins* HoveringGunsmithCoins::Init(const std::string& substatId) { return UNBUILT; }
void HoveringGunsmithCoins::RecalibrateFree() { UNBUILT; }
void HoveringGunsmithCoins::RecalibreatePaid() { UNBUILT; }
void HoveringGunsmithCoins::Close() { UNBUILT; }
HoveringUseAmount* HoveringUseAmount::Init(int maxAmount, CollectionItemType type) { return UNBUILT; }
void HoveringUseAmount::UseMax() { UNBUILT; }
HoveringDefenseEventRefill* HoveringDefenseEventRefill::Initialize(DefenseEventData* data, const std::string& eventId) {
    return UNBUILT;
}
void HoveringDefenseEventRefill::OnRefill1() { UNBUILT; }
void HoveringDefenseEventRefill::OnRefill2() { UNBUILT; }
void HoveringDefenseEventRefill::OnRefill3() { UNBUILT; }
HoveringAttackCost* HoveringAttackCost::Init(const std::string& title, const std::string& info, bool isShowButton) {
    return UNBUILT;
}
void HoveringAttackCost::OnReadMore() { UNBUILT; }
HoveringRequirementResources* HoveringRequirementResources::Init(const std::string& title, const std::string& info) {
    return UNBUILT;
}
HoveringInventoryQuickView* HoveringInventoryQuickView::Initialize(const Shared<ChestItem>& item,
                                                                   const Shared<CollectionItem>& cItem) {
    return UNBUILT;
}
HoveringAttachmentInfo* HoveringAttachmentInfo::Init(const std::string& id, bool canDismantle) { return UNBUILT; }
void HoveringAttachmentInfo::Dismantle() { UNBUILT; }
HoveringBasicItemInfo* HoveringBasicItemInfo::Init(const std::string& id) { return UNBUILT; }
void HoveringBasicItemInfo::Use() { UNBUILT; }
void HoveringBasicItemInfo::OpenChest() { UNBUILT; }
int HoveringFamilyShopItem::AmountValue() const { return UNBUILT; }
HoveringFamilyShopItem* HoveringFamilyShopItem::Init(const Shared<UIWindowNewShop_NewFamilyShopItem>& data,
                                                     UIFamilyShopInfo_FamilyButtonAction action,
                                                     std::function<void()> callback, bool canInteract,
                                                     const std::string& noInteractMessage, bool showMaxButton) {
    return UNBUILT;
}
HoveringFamilyShopItem* HoveringFamilyShopItem::InitSecond(UIFamilyShopInfo_FamilyButtonAction action,
                                                           std::function<void()> callback) {
    return UNBUILT;
}
void HoveringFamilyShopItem::Use() { UNBUILT; }
HoveringStats* HoveringStats::Init(const Any& data) { return UNBUILT; }
