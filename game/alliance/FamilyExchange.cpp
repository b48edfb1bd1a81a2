#include "game/alliance/FamilyExchange.h"

#include "game/economy/rewards/SpinWheels.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ExchangePointsData, cost, value, limit)
FIELDS(ExchangeBundleData, key, name, techPoints, blackCredits, cost, limit, benefitId, locked)
FIELDS(ExchangeItemData, itemId, coolDown, stockPrice, buyPrice, limit, stockLimit, benefitId, benefitLimitKey,
       benefitStockLimitKey, inStock, activeTime, coolDownTime, locked, duration, state)
FIELDS(ExhangeData, success, serverTime, techPoints, blackCredits, bundles, items)
FIELDS(StockExchangeItemResponse, itemId, limit, inStock, stockLimit)
FIELDS(TakeExchangeItemResponse, expire, itemId, amount, itemsLeft, activeTime, expires, type)
FIELDS(FamilyDonationData, cost, techPoints, blackCredits, itemId, itemQty, userLimit)
FIELDS(DailyRewardItem, itemId, amount, level)
FIELDS(FamilyDailyRewardItem, item, amount, id, tiers, level, subStats, element)
FIELDS(FamilyDailyRewardData, item, nextClaim)
ENUM(ExchangeItemType, None, Shield, Booster)
ENUM(ExchangeBoostType, None, Cash, Energy, Army, Hero)
FIELDS(UIExchangeItem, content, contentLocked, textLocked, title, textLimit, textStockPrice, textStock, textBuyPrice,
       banner, buttonStock, buttonActivate, holderActive, holderCooldown, holderActivate, timerActive, timerCooldown,
       textCooldown)
OPERATIONS(UIExchangeItem, OnStock, OnActivate)
FIELDS(UIExchangeBooster, BASE(UIExchangeItem), glow, background)
OPERATIONS(UIExchangeBooster, OnExtraColors)
FIELDS(UIFamilyShieldBundle, BASE(UIExchangeItem), Shield1, Shield2, Shield3, grad1, grad2, grad3, gradientCenter)
FIELDS(UIExchangeBundle, content, contentLocked, title, price, techPoints, blackCredits, textLimit, textLocked, banner,
       buttonBuy)
OPERATIONS(UIExchangeBundle, Buy)
FIELDS(UIExchangePoints, price, reward, textLimit, button)
OPERATIONS(UIExchangePoints, ExchangeTechPoints, ExchangeBlackCredits)
FIELDS(UIExchangeFree, wheel, buttonSpin, textReset, itemSpawnTransform)
OPERATIONS(UIExchangeFree, Spin, OnGiveReward, OnManageSpinButton)
FIELDS(UIFamilyDonationBundle, itemInfo, textTechPoints, textCredits, textLimit, textQuantity, textPrice)
OPERATIONS(UIFamilyDonationBundle, Buy)
FIELDS(UIExchange, slotParent, scroll, bundleTemplate, shieldTemplate, boosterTemplate, emptyTemplate, techPoints,
       blackCredits, freeSpin, donationBundle)
OPERATIONS(UIExchange, ToggleContent)

void UIExchangeItem::Initialize(const Shared<ExchangeItemData>& data) { UNBUILT; }
void UIExchangeItem::OnStock() { UNBUILT; }
void UIExchangeItem::OnActivate() { UNBUILT; }
void UIExchangeItem::SetStateActive() { UNBUILT; }
void UIExchangeItem::SetStateOnCooldown() { UNBUILT; }
void UIExchangeItem::SetStateActivate() { UNBUILT; }
void UIExchangeItem::SetAvailabilityState(bool state) { UNBUILT; }
void UIExchangeItem::HandleStockButton() { UNBUILT; }

std::string UIExchangeBooster::BoostName() const { return UNBUILT; }
Ptr<Sprite> UIExchangeBooster::Icon() const { return UNBUILT; }
CollectionItem_BoosterType UIExchangeBooster::ItemCollectionBoosterType() const { return UNBUILT; }
void UIExchangeBooster::OnExtraColors() { UNBUILT; }
void UIExchangeBooster::Initialize(const Shared<ExchangeItemData>& data) {
    UIExchangeItem::Initialize(data);
    UNBUILT;
}
void UIExchangeBooster::HandleActivateButton() { UNBUILT; }
void UIExchangeBooster::OnInfoPressed() { UNBUILT; }

void UIFamilyShieldBundle::Initialize(const Shared<ExchangeItemData>& data) {
    UIExchangeItem::Initialize(data);
    UNBUILT;
}
void UIFamilyShieldBundle::HandleActivateButton() { UNBUILT; }
void UIFamilyShieldBundle::OnInfoPressed() { UNBUILT; }

void UIExchangeBundle::Init(const Shared<ExchangeBundleData>& data) { UNBUILT; }
void UIExchangeBundle::Buy() { UNBUILT; }
void UIExchangeBundle::SetAvailabilityState(bool state) { UNBUILT; }

void UIExchangePoints::Init(const Shared<ExchangePointsData>& data) { UNBUILT; }
void UIExchangePoints::ExchangeTechPoints() { UNBUILT; }
void UIExchangePoints::ExchangeBlackCredits() { UNBUILT; }

void UIExchangeFree::Init(const List<Shared<DailyRewardItem>>& listOfItems) { UNBUILT; }
void UIExchangeFree::OnFrame() { UNBUILT; }
void UIExchangeFree::Spin() { UNBUILT; }
void UIExchangeFree::OnGiveReward() { UNBUILT; }
void UIExchangeFree::OnManageSpinButton(bool canSpin) { UNBUILT; }

void UIFamilyDonationBundle::Init(const Shared<FamilyDonationData>& data) { UNBUILT; }
void UIFamilyDonationBundle::Buy() { UNBUILT; }
void UIFamilyDonationBundle::Response(HandledNetworkResponse& answer) { UNBUILT; }

void UIExchange::ToggleContent(bool on) { UNBUILT; }
void UIExchange::RefreshSlots() { UNBUILT; }
void UIExchange::RefreshShields(int64_t newExpiry) { UNBUILT; }
