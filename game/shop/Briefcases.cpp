#include "game/shop/Briefcases.h"

#include "game/data/definitions/UIDatabase.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/rewards/UILootboxOpenView.h"
#include "game/gear/ui/GenericInventory.h"
#include "game/gear/ui/ItemInfoPanels.h"
#include "game/shop/Wheels.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIBriefcases_BriefcaseServerData, packageId, title, subtitle, bonusValue, quantity, category, availableAt, items)
FIELDS(UIBriefcases_BriefcaseServer, packs)
FIELDS(UIBriefcaseThemeReferences, _edge, _base, _gradient, _gradient2, _gradient3, _chestBg, _themeType)
FIELDS(UIBriefcaseItem, _themeRefs, _briefcaseImage, _name, _description, _price, _txtContains, _btnBuy, _btnGetFree,
       _effectRenderer, itemsAmount, itemsImages, itemsNames, wheel, infoPopup, _txtInfoCommon, _txtInfoRare,
       _txtInfoEpic, _txtInfoLegend, _containerFreeIn, _timerFreeIn, _xmasBorder)
OPERATIONS(UIBriefcaseItem, OpenInfo, Buy, GetFree, CloseOtherCrap)
FIELDS(UIBriefcases, _briefcaseItemParent, _briefcaseItem, _packExtraHolder, _packHeader, _packCooldown, _packAvailable,
       _packCooldownHolder, _packGems, _packChests, _packBuyButton, _packNotification, _limit)
OPERATIONS(UIBriefcases, OnWeeklyDealAvailable, OnPurchaseWeeklyDeal)
FIELDS(UIBriefcasExtra, textGemAmount, textChestAmount, buttonPurchase)
OPERATIONS(UIBriefcasExtra, Buy, CloseOtherCrap)
FIELDS(UIWindowWheelOfFortune, BASE(UIWindow))
FIELDS(UIBriefcaseRewardItem_ResourceColor, primary, secondary)
FIELDS(UIBriefcaseRewardItem, BASE(ButtonItemBase), _glowBackground, _glowForeground, _glowInner, _glareOutline,
       _glowSchema, _schemaMask, _resourceBackgroundPrimary, _resourceBackgroundSecondary, _overlayBorder,
       tutorialHelpingContainer, inputObj, _rareSchema, _epicSchema, _cash, _energy, _gems)
OPERATIONS(UIBriefcaseRewardItem, OnClick)
FIELDS(BriefcaseOpen, holderEffectCommon, holderEffectRare, holderEffectEpic, holderEffectLegendary, animController,
       cameraBriefcase, holderBriefcaseModel, holderBriefcaseMaterial, audioSourceSpecial, currentChestType,
       continueOpen, timeTension, tensionAllowed)
OPERATIONS(BriefcaseOpen, OnStopAudio, OnSetCameraZoom, OnActivateCardsInside, OnOpenBriefcase,
           OnCompletedBriefcaseOpen)
FIELDS(CardInfoBase)
FIELDS(CardInfoCards, BASE(CardInfoBase), Card, cardsAmountText)
FIELDS(CardInfoCashPack, BASE(CardInfoBase), cashPackAmount)
FIELDS(CardInfoDefault, BASE(CardInfoBase), defaultText, CashIcon, GemIcon)
FIELDS(CardInfoProgress, BASE(CardInfoBase), progressText, UpgradeCard, UpgradeAvailableText, UpgradeBackground)
FIELDS(CardsHelper, FingerPos, Position4to3, Position3to2, IphoneXPosition, TapToOpenFinger, AspectRatioPivotPoint)
OPERATIONS(CardsHelper, ShowFinger)
FIELDS(CaseHelper, ShouldShow, isHidingarrow, waitingTime, TapToOpenText, TapToOpenFinger, tutorialGroup)
OPERATIONS(CaseHelper, OnInitialize, OnClick, OnLastClick)
FIELDS(UIWindowChests, BASE(UIWindow), currentChestList, holderChest, smallChestHolder, delay)
OPERATIONS(UIWindowChests, OnInit)
FIELDS(UIWindowChestsQuick, BASE(UIWindow), chestPrefab, chestHolder)
OPERATIONS(UIWindowChestsQuick, OnUpdateChestExtraValues)
FIELDS(UIPopupShopChestBuy, BASE(UIWindow), _themeRefs, _chestImage, _name, _description, _itemParent, _itemAmount,
       _item)
OPERATIONS(UIPopupShopChestBuy, OpenChanceInfo)
FIELDS(UIPopupShopItemBuy, BASE(UIWindow), textPrice, holderType, textHeader, currency, inventoryVisual)
OPERATIONS(UIPopupShopItemBuy, OnButtonBuy)

void UIBriefcaseThemeReferences::SetTheme(ShopBriefcaseThemeType themeType) { UNBUILT; }

std::optional<int64_t> UIBriefcaseItem::FreeIn() const { return UNBUILT; }
void UIBriefcaseItem::OnEnabled() { UNBUILT; }
void UIBriefcaseItem::Init(ChestData* chest) { UNBUILT; }
void UIBriefcaseItem::Refresh() { UNBUILT; }
void UIBriefcaseItem::RefreshFreeChest() { UNBUILT; }
void UIBriefcaseItem::OpenInfo() { UNBUILT; }
void UIBriefcaseItem::Buy() { UNBUILT; }
void UIBriefcaseItem::GetFree() { UNBUILT; }
void UIBriefcaseItem::BuyResponse(HandledNetworkResponse& response) { UNBUILT; }
void UIBriefcaseItem::CloseOtherCrap() { UNBUILT; }

void UIBriefcases::OnEnabled() { UNBUILT; }
void UIBriefcases::OnFrame() { UNBUILT; }
void UIBriefcases::Init() { UNBUILT; }
void UIBriefcases::OnResponse(HandledNetworkResponse& response) { UNBUILT; }
bool UIBriefcases::HasPendingReceiptForWeeklyDeal() const { return UNBUILT; }
void UIBriefcases::OnWeeklyDealAvailable() { UNBUILT; }
void UIBriefcases::Refresh(bool closePopups) { UNBUILT; }
void UIBriefcases::OnPurchaseWeeklyDeal() { UNBUILT; }
void UIBriefcases::ProcessInapp(bool success, const Shared<engine::StoreProduct>& product) { UNBUILT; }
void UIBriefcases::OnProcessInappResponse(const Json& answer) { UNBUILT; }

void UIBriefcasExtra::BuyResponse(HandledNetworkResponse& response) { UNBUILT; }
void UIBriefcasExtra::CloseOtherCrap() { UNBUILT; }

void UIWindowWheelOfFortune::Open(const std::string& chestID, const List<Shared<ChestItem>>& prizeList,
                                  std::function<void()> repeatAction, std::function<void()> closeAction,
                                  const std::string& cameFrom) {
    UNBUILT;
}
void UIWindowWheelOfFortune::GivePrize() { UNBUILT; }
void UIWindowWheelOfFortune::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UIBriefcaseRewardItem::Init(const Shared<CollectionItem>& item, const Shared<ChestItem>& chestItem,
                                 bool showBorders) {
    UNBUILT;
}
void UIBriefcaseRewardItem::InitTutorialStuff(bool tutLeft, bool tutRight) { UNBUILT; }
void UIBriefcaseRewardItem::OnClick() { UNBUILT; }

void BriefcaseOpen::OnEnabled() { UNBUILT; }
void BriefcaseOpen::OnDisabled() { UNBUILT; }
void BriefcaseOpen::OnFrame() { UNBUILT; }
void BriefcaseOpen::OrientationChangeEventRaised() { UNBUILT; }
void BriefcaseOpen::OnSetCorrectBriefcase(const std::string& mesh, Texture* texture) { UNBUILT; }
void BriefcaseOpen::OnTapBriefcase(ChestType rareType, bool nextLevel) { UNBUILT; }
void BriefcaseOpen::OnOpenBriefcase() { UNBUILT; }
void BriefcaseOpen::OnChangeEffect(ChestType effect, bool changeSound) { UNBUILT; }
void BriefcaseOpen::OnCompletedBriefcaseOpen() { UNBUILT; }

void CardInfoCards::Initialize(bool shouldShow, int cardAmount, Sprite* cardVisual) { UNBUILT; }

void CardInfoCashPack::Initialize(bool shouldShow, int amount) { UNBUILT; }

void CardInfoDefault::Initialize(bool shouldShow, const std::string& text, bool showGem, bool showCash) { UNBUILT; }

void CardInfoProgress::Initialize(bool shouldShow, Color backColor, int current, int max) { UNBUILT; }

void CardsHelper::Initialize() { UNBUILT; }
void CardsHelper::ShowFinger() { UNBUILT; }
void CardsHelper::HideFinger() { UNBUILT; }

void CaseHelper::OnFrame() { UNBUILT; }
void CaseHelper::OnInitialize() { UNBUILT; }
void CaseHelper::OnClick() { UNBUILT; }
void CaseHelper::OnLastClick() { UNBUILT; }

void UIWindowChests::Open(ChestType forceShow) { UNBUILT; }
void UIWindowChests::OnInit() { UNBUILT; }
void UIWindowChests::Refresh() { UNBUILT; }
void UIWindowChests::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UIWindowChestsQuick::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowChestsQuick::OnInitChestBaseData() { UNBUILT; }
void UIWindowChestsQuick::OnUpdateChestExtraValues() { UNBUILT; }

void UIPopupShopChestBuy::Open(NewShopItem* item, std::function<void(bool)> callback) { UNBUILT; }
void UIPopupShopChestBuy::Open(ChestData* data, std::function<void(bool)> callback) { UNBUILT; }
void UIPopupShopChestBuy::OpenChanceInfo() { UNBUILT; }

void UIPopupShopItemBuy::Open(NewShopItem* item, std::function<void(bool)> callback) { UNBUILT; }
void UIPopupShopItemBuy::OnButtonBuy() { UNBUILT; }
void UIPopupShopItemBuy::Close() {
    UIWindow::Close();
    UNBUILT;
}
