/*
 * Declares the bar that filters and sorts market items, the dropdowns it is made of and the
 * comparers behind its two orders. The bar collects the state of its controls in one Data, and its
 * owner listens to OnValueChange and then asks for the filtered list.
 */
#pragma once
#include "game/market/UIWindowMarketPlace.h"

// Named ahead because the bar holds references to it, while its own type field needs the enum
// nested in the bar.
class DropDownFilterMarketplace;

// The bar that filters and sorts a list of items.
class FilterMarketPlace : public Component {
public:
    enum class DropDownFilterType {
        MarketFilter = 0,
        ListedFilter = 1,
        ConsumableTypeFilter = 2,
        RarityFilter = 3,
        ConsumableTabFilter = 4,
        DecorationTabFilter = 5,
        CategoryFilter = 6
    };
    // With these defaults each item passes and neither comparer puts one before another.
    struct Data {
        MarketItemCategory category = MarketItemCategory::NONE;
        UIMarketPlaceView::RarityFilter rarity = UIMarketPlaceView::RarityFilter::All;
        UIMarketPlaceView::MarketFilter marketFilter = UIMarketPlaceView::MarketFilter::NONE;
        // Trimmed and in lower case, unlike the raw text kept in a Wish.
        std::string search;
        UIMarketPlaceView::ListedFilter listedFilter = UIMarketPlaceView::ListedFilter::NONE;
        UIMarketPlaceView::ConsumableTypeFilter consumableFilter = UIMarketPlaceView::ConsumableTypeFilter::All;
    };

    Ref<TextInput> inputSearch;
    List<Ref<DropDownFilterMarketplace>> dropdowns;
    // Written by Take, OnSearch and Restore, before the owner hears of a change.
    Data currentFilter;
    // May stay empty. It isn't called for the first values in OnCreated nor by Restore.
    std::function<void()> OnValueChange;

    List<Shared<MarketPlaceItemData>> FilterMarketplace(const List<Shared<MarketPlaceItemData>>& rawData) const;
    static bool MatchSearch(const std::string& keyword, const MarketPlaceItemData& data);
    void OnSearch(const std::string& input);
    UIWindowMarketPlace::Wish Wish() const;
    void Restore(const UIWindowMarketPlace::Wish& wish);  // before the list is asked for

    void OnCreated() override;

private:
    void Take(const DropDownFilterMarketplace& choice);
    void Changed() const;
};

class DropDownFilterMarketplace : public Component {
public:
    // Decides both which words the dropdown offers and which field of Data its index fills.
    FilterMarketPlace::DropDownFilterType type = FilterMarketPlace::DropDownFilterType::MarketFilter;
    Ref<DropDown> filter;
};

// Negative puts the first one first.
struct SortMarketItemComparer {
    UIMarketPlaceView::MarketFilter filter = UIMarketPlaceView::MarketFilter::NONE;
    int Compare(const MarketPlaceItemData& data1, const MarketPlaceItemData& data2) const;
};
struct SortListedItemComparer {
    UIMarketPlaceView::ListedFilter filter = UIMarketPlaceView::ListedFilter::NONE;
    // Returns 0 only when time, price and name are equal or no order is set.
    int Compare(const MarketPlaceItemData& data1, const MarketPlaceItemData& data2) const;
};
