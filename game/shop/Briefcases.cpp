#include "game/shop/Briefcases.h"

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

void UIBriefcaseThemeReferences::SetTheme(ShopBriefcaseThemeType themeType) { UNBUILT; }

std::optional<int64_t> UIBriefcaseItem::FreeIn() const { return UNBUILT; }
void UIBriefcaseItem::OnEnabled() { UNBUILT; }
void UIBriefcaseItem::Init(Ptr<ChestData> chest) { UNBUILT; }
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
