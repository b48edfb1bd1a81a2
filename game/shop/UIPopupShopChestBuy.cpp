/*
 * Fills a popup with what a chest may give: its rarity chances, its guaranteed items, a strip of
 * the rarest prizes and a tile for each possible prize. Open runs the whole sequence. It filters
 * the chest's items once through PossiblePrizes and uses that list for both the strip and the
 * tiles, so the two agree.
 */
#include "game/shop/UIPopupShopChestBuy.h"

#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/shop/PreviewStrips.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/UIView.h"

FIELDS(UIChestInfoView, BASE(UIView), _name, _description, _itemAmount, _chances, _guaranteed, _chestImage, _item,
       _preview)
FIELDS(UIPopupShopChestBuy, BASE(UIWindow))

static std::string ChancesOf(const ChestData& chest) {
    auto chances = chest.GetDataByHeadquarterLevel();
    const std::pair<const char*, float> rarities[] = {
        {"common", chances.common}, {"rare", chances.rare}, {"epic", chances.epic}, {"legendary", chances.legendary}};
    List<std::string> shown;
    // A rarity with no chance is left out instead of being listed with 0%.
    for (auto& [name, chance] : rarities)
        if (chance > 0) shown.Add(Beside(Words(name), Format("{0:0}%", chance)));
    return Join("   ", shown);
}

static void ShowGuaranteed(Ptr<Label> text, const ChestData& chest) {
    List<std::string> sure;
    for (auto& each : chest.guarandeedItemsList) {
        // A guaranteed entry without a rarity is worded as "other_items".
        bool isAnything = each.rarity == CollectionItemRarity::none;
        sure.Add(Beside(ToText(each.amount), Words(isAnything ? "other_items" : ToText(each.rarity)), " × "));
    }
    // With nothing guaranteed the label is hidden, so the sentence with an empty list isn't seen.
    text->Object()->SetActive(!sure.Empty());
    text->SetText(Words("sure_in_case", Join(", ", sure)));
}

static List<ChestShopCell> BestOf(const List<std::string>& items) {
    constexpr int Most = 10;
    auto catalogue = Managers::Collection();
    List<Shared<CollectionItem>> prizes;
    // The ids must be known to the catalogue, because the sort reads each prize. PossiblePrizes
    // has already dropped unknown ones.
    for (auto& id : items) prizes.Add(catalogue->GetItemDataById(id));
    // Sorted before the cut, so of 14 prizes the four least rare are dropped.
    prizes.SortByDescending([](auto& prize) { return prize->rarity(); });
    List<ChestShopCell> best;
    for (int i = 0; i < std::min(prizes.Count(), Most); i++)
        best.Add({prizes[i]->GetIcon(), prizes[i]->GetNameWithValue()});
    return best;
}

List<std::string> UIPopupShopChestBuy::PossiblePrizes(const ChestData& chest) {
    auto catalogue = Managers::Collection();
    auto chances = chest.GetDataByHeadquarterLevel();
    // Indexed by the rarity's number, so the order matters. The clamp below gives a number above 3
    // the legendary chance and one below 0 the common chance.
    const float chanceOf[] = {chances.common, chances.rare, chances.epic, chances.legendary};
    return chest.Data()->items.Where([&](auto& id) {
        auto item = catalogue->GetItemDataById(id);
        // A rarity with chance 0 still counts if the chest guarantees it: with epic at 0% and one
        // sure epic, the epics stay in the list.
        return item && (chanceOf[Clamp(int(item->rarity()), 0, 3)] > 0 ||
                        chest.guarandeedItemsList.Any([&](auto& sure) { return sure.rarity == item->rarity(); }));
    });
}

void UIPopupShopChestBuy::Open(Ptr<ChestData> chest) {
    Open();
    auto shown = ViewInstance<UIChestInfoView>();
    shown->_name->SetText(chest->Name());
    shown->_description->SetText(chest->Description());
    shown->_chestImage->SetSprite(chest->ChestVisual()->icon);
    shown->_itemAmount->SetText(Format("x{0}", chest->Data()->totalItems));
    shown->_chances->SetText(ChancesOf(*chest));
    ShowGuaranteed(shown->_guaranteed, *chest);
    auto catalogue = Managers::Collection();
    auto items = PossiblePrizes(*chest);
    shown->_preview->OnInitChestPreviewItems(BestOf(items));
    shown->_preview->OnForceUpdate();
    List<Ref<UIItemInfo>> tiles;
    GameUtility::ShowCachedViews(shown->_item, items, tiles, [&](Ptr<UIItemInfo> tile, const std::string& id) {
        tile->Initialize(catalogue->GetItemDataById(id), 1, 0, false, true);
    });
}
