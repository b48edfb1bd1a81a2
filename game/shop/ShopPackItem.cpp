/*
 * Shows the shop's special offers and sells them. Init ties an item to a store product and, where
 * there is one, a server pack; it then fills tiles, texts and countdowns, and the league and VIP
 * items add their own parts after it. A purchase goes from OnBuyPack through the store to
 * ProcessInapp, which sends the receipt to the server, and OnProcessInappResponse updates the item
 * afterwards. The worth shown in the texts is summed while the tiles are made, so the tiles have
 * to come first.
 */
#include "game/shop/ShopPackItem.h"

#include "engine/ui/Theme.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/offers/ServerPackManager.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipPremium.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/Global_Item.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/gear/ui/ItemWidgets.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Perks.h"
#include "game/shop/UIPackIcon.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/selection/UILeague.h"

ENUM(ShopPackBase_PackTypeVisual, HammerPack, CoreUpgradePack, GrowthPack, RechargePack, LeaguePack, VipPack,
     WelcomeBack, LifeTimeLimitPack)
FIELDS(ShopPackBase, packVisual)
FIELDS(ShopPackItem, BASE(ShopPackBase), title, textRealPrice, textPackDesc, _lifeTimeLimit, _packValuePercent,
       _buttonBuy, _containerPurchased, _ValueBadge, FirstPackBanner, LimitedTimeOverlay, picture, backdrop,
       _gearRender, _imageBackground, _timer, LimitedTimeOverlayTimer, itemTemplate, holderHeroSet)
OPERATIONS(ShopPackItem, OnBuyPack)
FIELDS(ShopPackItemLeague, BASE(ShopPackItem), badge, promotedTo)
FIELDS(ShopPackItemVIP, BASE(ShopPackItem), textDescLevel, textPremiumPrice, buttonVIP, perkTemplate)
OPERATIONS(ShopPackItemVIP, OnPurchasePremium)

using Kind = ShopPackBase_PackTypeVisual;

// A view is sent with 0 and a time of -1; a click is sent with 1 and the whole seconds seen, so
// 7.9 becomes 7.
void ShopVisits::View(const std::string& page) { Network::UnhandledRequest()->TrackSalesV2(page, 0, -1); }
void ShopVisits::Click(const std::string& product, float secondsSeen) {
    Network::UnhandledRequest()->TrackSalesV2(product, 1, int(secondsSeen));
}

std::string ShopPackBase::packID() const { return _inAppData ? _inAppData->UniversalProductID() : ""; }
// True for an id that ends in "_1" or in something other than a digit: "pack_1" and "pack" are
// first, "pack_2" and "pack_11" are not, nor is an empty id. The cast is needed because isdigit is
// undefined for negative char values.
bool ShopPackBase::IsFirst(const std::string& id) {
    return id.ends_with("_1") || (!id.empty() && !std::isdigit((unsigned char)id.back()));
}
// `data` may be null, and the items check for that; the offer itself is needed as soon as the view
// is logged.
void ShopPackBase::Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data,
                        bool logToAnalytics) {
    _inAppData = inAppData;
    _data = data;
    if (logToAnalytics) ShopVisits::View(inAppData->IdGoogle());
}
void ShopPackBase::OnBuyPack() {
    if (_inAppData) ShopVisits::Click(_inAppData->IdGoogle(), _timeElapsed);
}

// ---- What is seen

static std::string Description(const ShopPackItem& pack) {
    // Reads the sum that CreateItems has left in itemPriceValue, so it must run after it. For core
    // upgrades with a gear set the third part of the id goes into the text, "a_b_7" giving "7", so
    // such an id needs at least three parts.
    std::string worth = GameUtility::NumberToString(pack.itemPriceValue), id = pack.packID();
    if (pack.PackType() == Kind::HammerPack) return Words("shop_hammer_desc", worth);
    if (pack.PackType() == Kind::CoreUpgradePack)
        return UIPackIcon::HasGearSet(id) ? Words("hq_deal_desc_gear", Split(id, '_')[2], worth)
                                          : Words("hq_deal_desc_no_gear", worth);
    return Words("shop_league_descr", worth);
}
void ShopPackItem::Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data,
                        bool logToAnalytics) {
    // Has to come first: packID() is empty until the base has stored the offer, and the picture,
    // the banner and the title depend on it.
    ShopPackBase::Init(inAppData, data, logToAnalytics);
    GameUtility::SafeActive(_containerPurchased, false);
    GameUtility::SafeSprite(picture, UIPackIcon::PictureOf(packID()));
    GameUtility::SafeActive(FirstPackBanner, IsFirst(packID()));
    LIB::SetIAPPrice(inAppData->IdGoogle(), textRealPrice);
    // Before the description below, which quotes the worth summed here.
    CreateItems();
    ShowGear();
    GameUtility::SafeActive(_ValueBadge, data && data->bonusValue > 0);
    if (data) {
        bool isLevel = packVisual == Kind::CoreUpgradePack;
        GameUtility::SafeText(title, isLevel ? Words("core_level", Split(packID(), '_')[2]) : data->Title());
        GameUtility::SafeText(_packValuePercent, Format("+{0}%", data->bonusValue));
        ShowTimeLeft();
    }
    GameUtility::SafeText(textPackDesc, Description(*this));
    ShowAvailable();
    // After the general texts, because a custom pack overwrites title, description and percentage
    // with its own.
    if (inAppData->IsCustomPack) OnInitServerPack();
    // While an earlier payment for this product is still being confirmed, the button is locked and
    // given the words that explain why, so that the pack isn't paid for twice.
    bool isPaid = GameNetworkPurchasing::IsConfirming(packID());
    if (_buttonBuy) _buttonBuy->SetInteractionState(!isPaid, isPaid ? 0.5f : 1, Words("purchase_being_confirmed"));
}
// The first offer shows its best piece from all sides.
void ShopPackItem::ShowGear() {
    // Takes the first attachment in the order of the pack's items. Without one, or without a place
    // to render it, the flat picture stays.
    if (!_gearRender || packVisual != Kind::HammerPack || !_data) return;
    auto catalogue = Managers::Collection();
    for (auto& each : _data->items)
        if (auto item = catalogue->GetItemDataById(each->assignedItemID()); item && item->IsAttachment()) {
            GameUtility::SafeActive(picture, false);
            return _gearRender->SetId(item->itemId, item->attachmentType);
        }
}
// Those that come once and go say so.
void ShopPackItem::ShowTimeLeft() {
    // Only one of the two countdowns is seen: the overlay's for these kinds if the item has an
    // overlay, otherwise the plain one.
    bool isRare = LimitedTimeOverlay && (packVisual == Kind::WelcomeBack || packVisual == Kind::LeaguePack);
    GameUtility::SafeActive(LimitedTimeOverlay, isRare);
    if (isRare) LimitedTimeOverlayTimer->Initialize(_data->expire);
    if (!_timer) return;
    // Hides the parent, so that whatever surrounds the countdown goes with it.
    _timer->Object()->Parent()->SetActive(!isRare);
    _timer->Initialize(_data->expire);
}
void ShopPackItem::ShowAvailable() {
    bool isLimited = packVisual == Kind::LifeTimeLimitPack && _data;
    GameUtility::SafeActive(_lifeTimeLimit, isLimited);
    // The number never falls below 1, so an available count of 0 still reads x1.
    if (isLimited)
        GameUtility::SafeText(_lifeTimeLimit, Words("remaining_quantity", Format("<color=#ffe334>x{0}</color>",
                                                                                 std::max(1, _data->available))));
}
void ShopPackItem::OnInitServerPack() {
    auto& pack = _inAppData->dynamicData;
    // Empty texts from the server keep what Init has already written; the percentage is replaced
    // in any case.
    if (!pack->title.empty()) GameUtility::SafeText(title, Words(pack->title));
    if (!pack->subtitle.empty())
        GameUtility::SafeText(textPackDesc, Words(pack->subtitle, GameUtility::NumberToString(itemPriceValue)));
    GameUtility::SafeText(_packValuePercent, pack->percentage());
    if (_imageBackground && pack->HasBackgroundURL())
        ServerPackManager::OnSetTexture(pack->BackgroundName(), _imageBackground);
}

void ShopPackItem::CreateItems() {
    if (_data) CreateItemsFromData(_data->items);
}
void ShopPackItem::CreateItemsFromData(const List<Shared<ShopPacks_Item>>& items) {
    // Starts from zero, because the same item can be filled again and the sum would otherwise grow
    // with each Init.
    itemPriceValue = 0;
    auto catalogue = Managers::Collection();
    // Leaves out items the catalogue doesn't know, and chests while the player's lootboxes are
    // locked. What is left out adds nothing to the worth, and the code below relies on the filter
    // when it uses catalogue entries without a null check.
    auto shown = items.Where([&](auto& item) {
        auto known = catalogue->GetItemDataById(item->assignedItemID());
        return known && (known->category() != CollectionItemType::chest || !Player::Current()->LootboxLocked());
    });
    GameUtility::ShowCachedViews(
        itemTemplate, shown, _listOfItems, [&](Ptr<UIItemInfo> tile, const Shared<ShopPacks_Item>& item) {
            // The value is added once for each tile and not multiplied by the amount: items worth
            // 300 and 200 make 500, however many pieces they hold.
            itemPriceValue += item->premiumValue;
            tile->Initialize(catalogue->GetItemDataById(item->assignedItemID()), item->amount, item->level);
        });
    // Not every layout has a hero set. Where there is one it is emptied first, so pieces of an
    // earlier pack don't remain, and it is hidden when the pack has no attachments.
    if (!holderHeroSet) return;
    holderHeroSet->OnClearSet();
    for (auto& item : shown)
        if (auto known = catalogue->GetItemDataById(item->assignedItemID()); known->IsAttachment())
            holderHeroSet->OnAddItem(known, item->level);
    GameUtility::SafeActive(holderHeroSet, holderHeroSet->itemsAdded > 0);
}

// ---- Buying: the store takes the money, the server gives the pack

void ShopPackItem::OnBuyPack() {
    // The click is reported even when a purchase is already running and the next line ends the
    // call.
    ShopPackBase::OnBuyPack();
    if (waitForPackBuy) return;
    // Set before the store is called: if the store answered at once, setting it afterwards would
    // leave the button blocked.
    waitForPackBuy = true;
    LIB::PurchaseProduct(packID(), PurchaseType::STARTER_PACK, Bound(this, &ShopPackItem::ProcessInapp));
}
void ShopPackItem::ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product) {
    // Cleared before the result is looked at, so a cancelled or failed purchase can be tried
    // again.
    waitForPackBuy = false;
    if (!isSuccessfull || !product) return;
    Network::Connector()->NetworkPurchasing->SendPurchaseDataToServer(
        product->receipt, packID(), "STARTER_PACK", Bound(this, &ShopPackItem::OnProcessInappResponse));
}
void ShopPackItem::OnProcessInappResponse(const Json& answer) {
    ShowAvailable();
    // The pack counts as gone when the player's pack data no longer lists its id. Only if the
    // offer may also be removed does the purchased sign replace the button; a pack that can be
    // bought again keeps it.
    bool isGone = !Player::ShopPacksData->GetOfferPackByID(packID());
    if (!isGone || !_inAppData->canRemove()) return;
    GameUtility::SafeActive(_buttonBuy, false);
    GameUtility::SafeActive(_containerPurchased, true);
}

// ---- Packs of leagues and VIP levels

void ShopPackItemLeague::Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data,
                              bool logToAnalytics) {
    ShopPackItem::Init(inAppData, data, logToAnalytics);
    // Everything below needs the pack's rank, so without data only the general part is filled.
    if (!data) return;
    badge->InitByRank(data->Rank());
    GameUtility::SafeActive(badge->text, false);  // the words beside it name the league
    auto leagues = Database::LeagueDatabase();
    // A rank without a league leaves the promotion text as it was.
    if (auto league = leagues->GetLeagueDataByRank(data->Rank()))
        promotedTo->SetText(Words("league_offer_promoted_to", league->Name()));
    // The same index picks both the colour and the backdrop, which keeps the two in step.
    int number = leagues->GetLeagueIndexByRank(data->Rank());
    Object()->Need<Graphic>()->SetColor(Database::Colors()->GetLeagueColor(number));
    GameUtility::SafeSprite(backdrop, Database::Sprites()->GetLeagueDealPopupBackgroundAsset(ToText(number)));
}

void ShopPackItemVIP::Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data,
                           bool logToAnalytics) {
    ShopPackItem::Init(inAppData, data, logToAnalytics);
    textDescLevel->SetText(Words("another_new_perk_unlock", ToText(inAppData->packLevel)));
    // Builds the perk rows first, since OnRefreshVIP goes through them.
    OnInit(inAppData->packLevel);
    OnRefreshVIP();
}
// What grows with this level.
void ShopPackItemVIP::OnInit(int level) {
    auto database = Database::PlayerDatabase();
    auto now = database->GetVipDataByLevel(level);
    // Level 0 has nothing below it and is compared with default values.
    auto before = level > 0 ? database->GetVipDataByLevel(level - 1) : ServerVipDataLevels();
    List<VipPerkEnum> perks;
    // Lists a perk only if its value rises: 5 before and 8 now is shown, 8 and 8 is not. The loop
    // counts through the enum's numbers from 1 up to and including DefenseDamage, so a perk placed
    // after that one would be skipped.
    for (int i = 1; i <= int(VipPerkEnum::DefenseDamage); i++)
        if (Rules::PerkValue(VipPerkEnum(i), now) > Rules::PerkValue(VipPerkEnum(i), before)) perks.Add(VipPerkEnum(i));
    GameUtility::ShowCachedViews(perkTemplate, perks, listOfPerks,
                                 [&](Ptr<VipPerkListItem> row, const VipPerkEnum& perk) {
                                     row->perkType = perk;
                                     row->Initialize(now, level);
                                     row->NamePremium();
                                 });
}
// Reads the player's state anew each time, so it serves both the first display and the return from
// a purchase.
void ShopPackItemVIP::OnRefreshVIP() {
    bool hasPremium = Player::Vip()->hasPremium;
    engine::Theme::Dress(Object(), hasPremium ? "legendary" : "epic");
    buttonVIP->Object()->SetActive(!hasPremium);
    LIB::SetIAPPrice("vip_premium", textPremiumPrice);
    for (auto& perk : listOfPerks) perk->OnRefreshVisual();
}
void ShopPackItemVIP::OnPurchasePremium() {
    // Sets the flag and tests its old value in one step; a second press during a purchase ends
    // here.
    if (std::exchange(purchasingPremium, true)) return;
    // The result is ignored: the flag is cleared after success and failure alike, and OnRefreshVIP
    // takes the outcome from the player's VIP state.
    VipPremium::Buy(Bound(this, [this](bool) {
        purchasingPremium = false;
        OnRefreshVIP();
    }));
}
