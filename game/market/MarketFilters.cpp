#include "game/market/MarketFilters.h"

#include "game/ui/widgets/UITabs.h"

ENUM(FilterMarketPlace::DropDownFilterType, MarketFilter, ListedFilter, ConsumableTypeFilter, RarityFilter,
     ConsumableTabFilter, DecorationTabFilter)
FIELDS(FilterMarketPlace, inputSearch, categoryTabs, dropdowns, currentFilter)
OPERATIONS(FilterMarketPlace, OnSearch)
FIELDS(FilterMarketPlace::Data, category, rarity, marketFilter, search, listedFilter, consumableFilter)
FIELDS(DropDownFilterMarketplace, type, filter, CurrentValueNum)
FIELDS(SortMarketItemComparer, filter)
FIELDS(SortListedItemComparer, filter)

List<Shared<MarketPlaceItemData>> FilterMarketPlace::FilterMarketplace(
    const List<Shared<MarketPlaceItemData>>& rawData) {
    return UNBUILT;
}
bool FilterMarketPlace::MatchSearch(const std::string& keyword, const Shared<MarketPlaceItemData>& data) {
    return UNBUILT;
}
void FilterMarketPlace::OnSearch(const std::string& input) { UNBUILT; }
void DropDownFilterMarketplace::OnCreated() { UNBUILT; }
int SortMarketItemComparer::Compare(const Shared<MarketPlaceItemData>& data1,
                                    const Shared<MarketPlaceItemData>& data2) const {
    return UNBUILT;
}
int SortListedItemComparer::Compare(const Shared<MarketPlaceItemData>& data1,
                                    const Shared<MarketPlaceItemData>& data2) const {
    return UNBUILT;
}
