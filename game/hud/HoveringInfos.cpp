#include "game/hud/HoveringInfos.h"

#include "game/core/util/GameUtility.h"
#include "game/gear/items/CollectionItem.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(HoveringBasicInfo, BASE(HoveringPopup), _title, _body, _actionButton, _layout, _objHyperlinkHolder,
       _txtHyperLink, _btntHyperLink)
FIELDS(HoveringDropChances, BASE(HoveringPopup), _itemPrefab, _parent, _listItems)
FIELDS(HoveringJobRewardsInfo, BASE(HoveringPopup), _itemPrefab, _parent, _listItems, pointsText)
FIELDS(HoveringGunsmithCoins, BASE(HoveringPopup), _name, _icon, _coins, _paidPrice, _buttonFree, _buttonPaid,
       recalibrationPrice, _substatId)
OPERATIONS(HoveringBasicInfo, RunAction)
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
FIELDS(HoveringBasicInfoAlt, BASE(HoveringBasicInfo))

Ptr<HoveringBasicInfo> HoveringBasicInfo::Init(const std::string& title, const std::string& info, int customPadding) {
    GameUtility::SafeActive(_title, !title.empty());
    GameUtility::SafeText(_title, title);
    GameUtility::SafeActive(_body, !info.empty() && !Contains(info, "<<"));  // words that nobody has written yet
    GameUtility::SafeText(_body, info);
    if (_layout) {
        float around = float(customPadding);
        _layout->SetPadding({around, around, around, around});
    }
    GameUtility::SafeActive(_actionButton, false);
    GameUtility::SafeActive(_objHyperlinkHolder, false);
    _action = {};
    return this;
}
Ptr<HoveringBasicInfo> HoveringBasicInfo::Init(const std::string& title, const Shared<CollectionItem>& item,
                                               int customPadding) {
    Init(title, item->GetDescription(), customPadding);
    GameUtility::SafeActive(_body, true);
    return this;
}
void HoveringBasicInfo::RunAction() {
    if (_action) _action();
}
Ptr<HoveringBasicInfo> HoveringBasicInfo::AddAction(const std::string& title, std::function<void()> action) {
    _action = std::move(action);
    GameUtility::SafeActive(_objHyperlinkHolder, false);
    GameUtility::SafeActive(_actionButton, true);
    GameUtility::SafeText(_actionButton->mainText, LocalizationManager::GetLocalizedValue(title));
    return this;
}
Ptr<HoveringBasicInfo> HoveringBasicInfo::InitWithHyperLink(const std::string& title, const std::string& info,
                                                            int customPadding, const std::string& strLink,
                                                            std::function<void()> onLinkClicked) {
    Init(title, info, customPadding);
    _action = std::move(onLinkClicked);
    GameUtility::SafeActive(_objHyperlinkHolder, true);
    GameUtility::SafeText(_txtHyperLink, strLink);
    return this;
}
Ptr<HoveringDropChances> HoveringDropChances::Init(const List<Shared<IconWithTextValues>>& data) { return UNBUILT; }
Ptr<HoveringJobRewardsInfo> HoveringJobRewardsInfo::Initialize(Ptr<Component> rwrd) { return UNBUILT; }
Ptr<HoveringJobRewardsInfo> HoveringJobRewardsInfo::Init(const List<Shared<IconWithTextValues>>& data) {
    return UNBUILT;
}
Ptr<HoveringGunsmithCoins> HoveringGunsmithCoins::Init(const std::string& substatId) { return UNBUILT; }
void HoveringGunsmithCoins::RecalibrateFree() { UNBUILT; }
void HoveringGunsmithCoins::RecalibreatePaid() { UNBUILT; }
void HoveringGunsmithCoins::Close() {
    HoveringPopup::Close();
    UNBUILT;
}
Ptr<HoveringUseAmount> HoveringUseAmount::Init(int maxAmount, CollectionItemType type) { return UNBUILT; }
void HoveringUseAmount::UseMax() { UNBUILT; }
Ptr<HoveringDefenseEventRefill> HoveringDefenseEventRefill::Initialize(Ptr<DefenseEventData> data,
                                                                       const std::string& eventId) {
    return UNBUILT;
}
void HoveringDefenseEventRefill::OnRefill1() { UNBUILT; }
void HoveringDefenseEventRefill::OnRefill2() { UNBUILT; }
void HoveringDefenseEventRefill::OnRefill3() { UNBUILT; }
Ptr<HoveringAttackCost> HoveringAttackCost::Init(const std::string& title, const std::string& info, bool isShowButton) {
    return UNBUILT;
}
void HoveringAttackCost::OnReadMore() { UNBUILT; }
Ptr<HoveringRequirementResources> HoveringRequirementResources::Init(const std::string& title,
                                                                     const std::string& info) {
    return UNBUILT;
}
Ptr<HoveringInventoryQuickView> HoveringInventoryQuickView::Initialize(const Shared<ChestItem>& item,
                                                                       const Shared<CollectionItem>& cItem) {
    return UNBUILT;
}
Ptr<HoveringAttachmentInfo> HoveringAttachmentInfo::Init(const std::string& id, bool canDismantle) { return UNBUILT; }
void HoveringAttachmentInfo::Dismantle() { UNBUILT; }
Ptr<HoveringBasicItemInfo> HoveringBasicItemInfo::Init(const std::string& id) { return UNBUILT; }
void HoveringBasicItemInfo::Use() { UNBUILT; }
void HoveringBasicItemInfo::OpenChest() { UNBUILT; }
int HoveringFamilyShopItem::AmountValue() const { return UNBUILT; }
Ptr<HoveringFamilyShopItem> HoveringFamilyShopItem::Init(const Shared<UIWindowNewShop_NewFamilyShopItem>& data,
                                                         UIFamilyShopInfo_FamilyButtonAction action,
                                                         std::function<void()> callback, bool canInteract,
                                                         const std::string& noInteractMessage, bool showMaxButton) {
    return UNBUILT;
}
Ptr<HoveringFamilyShopItem> HoveringFamilyShopItem::InitSecond(UIFamilyShopInfo_FamilyButtonAction action,
                                                               std::function<void()> callback) {
    return UNBUILT;
}
void HoveringFamilyShopItem::Use() { UNBUILT; }
Ptr<HoveringStats> HoveringStats::Init(const Any& data) { return UNBUILT; }
