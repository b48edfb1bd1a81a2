/*
 * Lets the player dress an object in a skin and shows what he holds of one collection. SetRawData
 * fills the tiles and selects the worn skin; a choice runs through SelectUnit to RefreshApply, and
 * a confirmed one goes to SkinLogic, whose answer runs RefreshApply again. Tiles and
 * listMarketItem are parallel lists with the usual look at index 0. The collection view reads the
 * player's items and listings anew on a tab change and on OnChanged.
 */
#include "game/market/ViewAll_ColorSchemeWindow.h"

#include "game/boot/GameLogic.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/market/MarketFilters.h"
#include "game/market/RemoteImages.h"
#include "game/market/SkinLogic.h"
#include "game/market/UIWindowConfirmMarketplace.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

ENUM(ColorSchemeUI::TypeColorScheme, Troop, Building, Heroes)
FIELDS(ColorSchemUnitItem, txtPrice, txtQuantity, iconUnit, equippedObj, button)
FIELDS(ColorSchemeUI, txtBtnApply, info, rarity, btnApply, unitTemplate, emptySlot)
OPERATIONS(ColorSchemeUI, OnApply, OnReturn)
FIELDS(ViewAll_ColorSchemeWindow, BASE(UIWindow), collectionId)
FIELDS(ViewAll_ColorSchemeUI, BASE(UIView), info, types, items, txtTotalSales)

using Item = Shared<MarketPlaceItemData>;

// ---- One skin ------------------------------------------------------------------------------------------------------

void ColorSchemUnitItem::Init(const Item& rawData) {
    itemData = rawData;
    // A rarity below COMMON is raised to it, so that the theme name is that of a real rarity.
    auto rarity = std::max(itemData->rarity, MarketItemRarity::COMMON);  // the usual look has none
    engine::Theme::Dress(button->Object(), ToLower(ToText(rarity)));
    auto [folder, name] = itemData->GetIconItem();
    iconUnit->SetFolder(folder);
    iconUnit->Load(name);
    // The usual look needs no stock; another skin needs at least one free copy.
    IsAvailable = itemData->IsDefaultSkin() || itemData->availableQuantity > 0;
    GameUtility::SafeText(txtPrice, GameUtility::NumberToString(itemData->floorPrice));
    GameUtility::SafeText(txtQuantity, Format("x{0}", itemData->availableQuantity));
    GameUtility::SafeActive(txtQuantity, itemData->availableQuantity > 0);
    button->SetInteractionState(IsAvailable, IsAvailable ? 1 : 0.5f);
    // A tile can be filled again with another skin, so an old mark goes here; RefreshApply sets
    // the right one.
    SetEquipped(false);
}
void ColorSchemUnitItem::SetEquipped(bool isEquipped) { GameUtility::SafeActive(equippedObj, isEquipped); }
// Goes over every tile, so that the one chosen before loses its highlight.
void ColorSchemUnitItem::Choose(const List<Ref<ColorSchemUnitItem>>& units, Ptr<const ColorSchemUnitItem> chosen) {
    using State = UIGameButton::ButtonState;
    for (auto& unit : units) unit->button->SetVisualState(unit == chosen ? State::Selected : State::Default);
}

// ---- What it wears -------------------------------------------------------------------------------------------------

static Ptr<SkinLogic> Skins() { return GameLogic::Instance()->SkinLogic; }

// Replaces the plain picture of a building, so it has to run after that one was loaded. Type 12 at
// visual level 3 in a colour whose text is Red loads "12-3-red".
void ColorSchemeUI::ShowGrown(UISpriteLoader& loader, const MarketPlaceItemData& look, const char* folder) const {
    if (!isBuilding) return;
    loader.SetFolder(folder);
    loader.Load(Format("{0}-{1}-{2}", look.type, visualLevel, ToLower(ToText(look.color))));
}
// Needs at least one entry, the usual look first. Set isBuilding, level and visualLevel before the
// call, since the pictures and the rarity read them.
void ColorSchemeUI::SetRawData(const List<Item>& entries) {
    listMarketItem = entries;
    GameUtility::ShowCachedViews(unitTemplate, entries, listCacheUnit,
                                 [this](Ptr<ColorSchemUnitItem> unit, const Item& entry) {
                                     unit->Init(entry);
                                     ShowGrown(*unit->iconUnit, *entry, "market/mintIcon/skin-building");
                                     unit->button->OnClicked.AddOnce(this, &ColorSchemeUI::SelectUnit);
                                 });
    // The member is emptied before the slots are destroyed, so it holds no dead ones; the number
    // needed may have changed.
    for (auto& slot : std::exchange(listEmptySlot, {})) slot->Destroy();
    constexpr int Places = 8;  // there is room for more
    // Three entries leave i at 3 to 7, so five empty places; eight or more entries leave none.
    for (int i = entries.Count(); i < Places; i++) {
        listEmptySlot.Add(emptySlot->Copy(emptySlot->Parent()));
        listEmptySlot.Last()->SetActive(true);
    }
    SelectUnit(Equipped()->button);
}
// The usual look when there is no other.
Ptr<ColorSchemUnitItem> ColorSchemeUI::Equipped() const {
    // Starts at 1 because index 0 is the answer when no other matches. Index i means the same skin
    // in both lists.
    for (int i = 1; i < listMarketItem.Count(); i++)
        if (Skins()->IsSkinEquipped(listMarketItem[i]->id)) return listCacheUnit[i];
    return listCacheUnit[0];
}
void ColorSchemeUI::SelectUnit(Ptr<UIGameButton> button) {
    for (auto& unit : listCacheUnit)
        if (unit->button == button) colectionSelected = unit;
    ColorSchemUnitItem::Choose(listCacheUnit, colectionSelected);
    auto& item = *colectionSelected->itemData;
    info->Show(item);
    MarketItemInfo::Load(*info->iconItem, item.GetBackgroundImageItem());
    ShowGrown(*info->iconItem, item, "market/big-images/skin-building");
    info->colorTheme->Init(item.color, item.theme, true);
    // The usual look is shown with level 0, another skin with the level of the dressed object.
    rarity->Init(item.rarity, item.IsDefaultSkin() ? 0 : level);
    RefreshApply();
}
// Asks SkinLogic anew instead of remembering, so it fits both a new choice and an answer: once the
// chosen skin is worn, the button turns itself off.
void ColorSchemeUI::RefreshApply() {
    auto equipped = Equipped();
    for (auto& unit : listCacheUnit) unit->SetEquipped(unit == equipped);
    bool canApply = colectionSelected != equipped && colectionSelected->IsAvailable;
    btnApply->SetInteractionState(canApply, canApply ? 1 : 0.5f);
    txtBtnApply->SetKey(canApply ? "customize_btn_apply" : "customize_btn_applied");
}

void ColorSchemeUI::OnApply() {
    auto text = [](const char* key) { return Words(key); };
    auto answer = Bound(this, [this](bool yes) { yes ? Apply() : void(); });
    GameUI::GetWindow<UIWindowConfirmMarketplace>()->OpenWithData(
        ConfirmMarketplaceType::Normal, text("title_market_equip_item"), {text("description_market_equip_item")},
        text("btn_equip"), text("cancel"), colectionSelected->itemData, answer, false);
}
// The usual look is not equipped itself: it comes back when the worn skin is taken off.
// RefreshApply enables the button just when choice and worn skin differ.
void ColorSchemeUI::Apply() {
    auto& item = *colectionSelected->itemData;
    auto done = Bound(this, [this](HandledNetworkResponse&) { RefreshApply(); });
    if (item.IsDefaultSkin())
        Skins()->UnEquipSkin(Equipped()->itemData->id, done);
    else
        Skins()->EquipSkin(item.id, item.type, done);
}
void ColorSchemeUI::OnReturn() { Object()->SetActive(false); }

// ---- All of one kind -----------------------------------------------------------------------------------------------

void ViewAll_ColorSchemeWindow::TryOpenWithData(const std::string& collection) {
    // Stored before the window opens, because the view compares the items with it in Show.
    collectionId = collection;
    auto from = GameUI::GetCurrentActiveWindow();
    from ? from->GoTo(this, from) : Open();
}
void ViewAll_ColorSchemeUI::OnOpen() {
    UIView::OnOpen();
    // Set before the first tab is activated, so that the activation can already reach Show.
    types->OnTabChange = [this](int type) { Show(TypeFilter(type)); };
    types->SetActiveTabByIndex(0);
    GameLogic::Instance()->UserMarketPlaceManager->OnChanged.AddOnce(this, &ViewAll_ColorSchemeUI::Follow);
}
// The tab index is cast to TypeFilter, so the tabs must stand in the order all, available, for
// sale.
void ViewAll_ColorSchemeUI::Follow() { Show(TypeFilter(types->CurrTabIndex())); }
void ViewAll_ColorSchemeUI::Show(TypeFilter type) {
    auto market = GameLogic::Instance()->UserMarketPlaceManager;
    auto shown = New<MarketPlaceViewData>();
    int sales = 0;
    // Hidden until a match turns up, so a collection of which nothing is left shows no details.
    info->Object()->SetActive(false);
    for (auto& held : {market->MyItems(), market->MyListingItems()})
        for (auto& item : held->results) {
            if (item->collectionId != controller->As<ViewAll_ColorSchemeWindow>()->collectionId) continue;
            info->Object()->SetActive(true);
            info->Show(*item);
            // Counted before the filter, so the total is the same on each tab.
            sales += item->IsSelling;
            // On SALE the right side is true and selling items pass; on AVAILABLE it is false and
            // those not selling pass.
            if (type == TypeFilter::All || item->IsSelling == (type == TypeFilter::SALE)) shown->results.Add(item);
        }
    txtTotalSales->SetText(Words("market_total_sales", sales));
    items->Init(shown);
}
