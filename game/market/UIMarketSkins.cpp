/*
 * Fills the skin market with a card for each colour and lets the player look through, view or buy
 * the skins of one. OnSkins sorts the server's collections into colours and hands each group to a
 * card's Init, which orders the skins, takes its looks from the colour's configuration and selects
 * the first. SelectUnit sets selectedUnitData, on which buying, viewing and price requests work,
 * so a card has to be filled before they are used.
 */
#include "game/market/UIMarketSkins.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/market/MarketBadges.h"
#include "game/market/UIWindowBuyNFTItem.h"
#include "game/market/UIWindowViewItemDetail.h"
#include "game/market/ViewAll_ColorSchemeWindow.h"
#include "game/market/WindowSkinViewCollection.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UISkinItem, solidBg, gradinentBg, lineBg, glowBg, banner, iconColor, bgTotalSkin, txttotalSkin,
       txtCollectionName, selectedPrice, selected, rarity, unitTemplate)
OPERATIONS(UISkinItem, OpenViewCollection, BuyNow, ViewItem)
FIELDS(UIMarketSkins, skinItemTemplate, waiting)

using Item = Shared<MarketPlaceItemData>;

// ---- One colour ----------------------------------------------------------------------------------------------------

// Who walks comes before what stands.
void UISkinItem::Init(const List<Item>& listData) {
    auto sorted = listData;
    sorted.SortBy([](auto& skin) { return skin->type; });
    // Split after sorting, so each part stays in order of type; a skin that is neither is dropped.
    // A building of type 10, a character of type 20 and a building of type 5 come out as 20, 5,
    // 10.
    listItemData = sorted.Where([](auto& skin) { return skin->IsSkinCharacter(); });
    listItemData.AddRange(sorted.Where([](auto& skin) { return !skin->IsSkinCharacter() && skin->IsSkinBuilding(); }));
    // The first skin's colour speaks for the whole list, as OnSkins only groups skins of one
    // colour.
    auto look =
        listItemData.Empty() ? nullptr : Database::MarketPlaceDatabase()->GetColorConfig(listItemData[0]->color);
    Object()->SetActive(bool(look));
    if (!look && !listItemData.Empty())
        Log::Info(Format("{0} config in database not found", ToText(listItemData[0]->color)));
    if (!look) return;
    txttotalSkin->SetText(Words("collection_total_skins", listItemData.Count()));
    txtCollectionName->SetText(Words("color_collection_title", look->LocalizeName()));
    txtCollectionName->SetColor(look->GlowColor);
    txtCollectionName->SetMaterial(look->MaterialFont);
    GameUtility::SafeSprite(banner, look->Banner);
    if (bgTotalSkin) bgTotalSkin->SetColor(look->BackgroundTotalItem);
    GameUtility::SafeImgColor(solidBg, look->SolidColor);
    GameUtility::SafeImgColor(gradinentBg, look->GradientColor);
    if (glowBg) glowBg->SetColor(look->GlowColor);
    // Stops at the shorter list: with four lines and three colours the fourth line keeps the
    // colour it had.
    for (int i = 0; i < lineBg.Count() && i < look->LineColors.Count(); i++) lineBg[i]->SetColor(look->LineColors[i]);
    GameUtility::SafeSprite(iconColor, look->Icon);
    GameUtility::SafeImgColor(iconColor, look->NameColor);
    GameUtility::ShowCachedViews(unitTemplate, listItemData, listCacheUnit,
                                 [this](Ptr<ColorSchemUnitItem> unit, const Item& skin) {
                                     unit->Init(skin);
                                     unit->button->SetInteractionState(true, 1);  // it is only looked at
                                     // Units are reused by a later Init; AddOnce keeps a click
                                     // from being handled twice.
                                     unit->button->OnClicked.AddOnce(this, &UISkinItem::SelectUnit);
                                 });
    // There is a first unit, because an empty list has already returned above.
    SelectUnit(listCacheUnit[0]->button);
}
void UISkinItem::SelectUnit(Ptr<UIGameButton> button) {
    // The clicked button tells which skin is meant. Should none match, the former choice stays and
    // is shown again.
    for (auto& unit : listCacheUnit) {
        if (unit->button != button) continue;
        ColorSchemUnitItem::Choose(listCacheUnit, unit);
        selectedUnitData = unit->itemData;
    }
    selected->Show(*selectedUnitData);
    MarketItemInfo::Load(*selected->iconItem, selectedUnitData->GetBackgroundImageItem());
    rarity->Init(selectedUnitData->rarity);
    selectedPrice->SetText(GameUtility::NumberToString(selectedUnitData->floorPrice));
}

void UISkinItem::OpenViewCollection() {
    auto window = GameUI::GetCurrentActiveWindow();
    auto collection = GameUI::GetWindow<WindowSkinViewCollection>();
    collection->ListData = listItemData;
    window->GoTo(collection, window);
}
void UISkinItem::BuyNow() {
    auto take = [this](HandledNetworkResponse& answer) {
        // A successful answer can still carry an error field; either way there is nothing to
        // offer.
        if (!answer.IsSuccessfull || answer.responseObject["error"].Present())
            return SystemMessages::AddWarningMessage(Words("message_no_item_listing"));
        auto offer = MarketPlaceItemData::From(answer.GetData<Shared<ListingItemGame>>());
        // AskForPrice runs after a refused purchase too, since the popup's Finish calls it on both
        // paths.
        GameUI::GetWindow<UIWindowBuyNFTItem>()->TryOpenWithData(offer, Bound(this, &UISkinItem::AskForPrice));
    };
    Network::HandledRequest()->GetMarketCollectionBestPrice(selectedUnitData->id, Bound(this, take));
}
// The cheapest one is gone.
void UISkinItem::AskForPrice() {
    // The skin is captured because another may be chosen before the answer comes. On success its
    // shared data is updated in any case, the label only when it is still the chosen one.
    auto take = [this, skin = selectedUnitData](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return;
        skin->UpdateCollection(answer.GetData<Shared<MarketCollectionGame>>());
        if (skin == selectedUnitData) selectedPrice->SetText(GameUtility::NumberToString(skin->floorPrice));
    };
    Network::HandledRequest()->RequestCollectionById(selectedUnitData->id, Bound(this, take));
}
void UISkinItem::ViewItem() { GameUI::GetWindow<UIWindowViewItemDetail>()->TryOpenWithData(selectedUnitData, true); }

// ---- All of them ---------------------------------------------------------------------------------------------------

void UIMarketSkins::Init() {
    waiting->SetActive(listCacheSkinItem.Empty());  // else those of before stay until the answer
    Network::HandledRequest()->RequestMarketSkin(0, 200, Bound(this, &UIMarketSkins::OnSkins));
}
void UIMarketSkins::OnSkins(HandledNetworkResponse& answer) {
    waiting->SetActive(false);
    // Comes before the check, so that a failed answer clears the former cards as well.
    GameUtility::ClearCacheViews(listCacheSkinItem);
    if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
    List<List<Item>> colors;  // as they come first; of each kind one
    auto page = answer.GetData<MarketCollectionGameResponses>();
    for (auto& collection : page.results) {
        auto skin = MarketPlaceItemData::From(collection);
        // A group starts with one skin, so skins[0] exists. Colour and type pairs 3/10, 5/10,
        // 3/20, 3/10 give colour 3 with 10 and 20, then colour 5 with 10; the repeated pair is
        // dropped.
        auto color = colors.Find([&](auto& skins) { return skins[0]->color == skin->color; });
        if (!color)
            colors.Add({skin});
        else if (!color->Any([&](auto& other) { return other->type == skin->type; }))
            color->Add(skin);
    }
    GameUtility::ShowCachedViews(skinItemTemplate, colors, listCacheSkinItem,
                                 [](Ptr<UISkinItem> card, const List<Item>& skins) { card->Init(skins); });
}
