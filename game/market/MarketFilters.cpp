/*
 * Narrows and sorts lists of market items by a search text and a set of dropdowns. Each change of
 * a control is first written into currentFilter and then announced through OnValueChange; the
 * owner answers by running its list through FilterMarketplace, which drops what doesn't pass and
 * sorts the rest with two comparers. Wish and Restore carry the state of the controls over to
 * another bar without announcing anything.
 */
#include "game/market/MarketFilters.h"

#include "game/ui/localization/Words.h"

ENUM(FilterMarketPlace::DropDownFilterType, MarketFilter, ListedFilter, ConsumableTypeFilter, RarityFilter,
     ConsumableTabFilter, DecorationTabFilter, CategoryFilter)
FIELDS(FilterMarketPlace, inputSearch, dropdowns)
OPERATIONS(FilterMarketPlace, OnSearch)
FIELDS(DropDownFilterMarketplace, type, filter)

using View = UIMarketPlaceView;
using Item = MarketPlaceItemData;

// ---- The bar -------------------------------------------------------------------------------------------------------

// The words of a choice in the order of what they stand for.
static List<std::string> Options(FilterMarketPlace::DropDownFilterType type) {
    using enum FilterMarketPlace::DropDownFilterType;
    // Take casts the chosen index straight to an enum value, so moving or inserting a word here
    // changes what a choice means.
    switch (type) {
        case MarketFilter:
            return {"none", "lastest", "lowest_price", "highest_price"};
        case ListedFilter:
            return {"lastest", "oldest", "name"};
        case ConsumableTypeFilter:
            return {"all",      "goldstorage",   "rallypoint", "shield",       "oilstorage",
                    "building", "goldcollector", "oilrig",     "recruitunits", "airdrop"};
        case RarityFilter:
            return {"rarity_all", "rarity_common", "rarity_rare", "rarity_epic", "rarity_legendary"};
        case CategoryFilter:
            return {"category_all", "category_skin", "category_decoration", "category_consumable"};
        default:
            return {"lastest", "lowest_price", "highest_price"};
    }
}

void FilterMarketPlace::OnCreated() {
    if (inputSearch) inputSearch->ended.AddOnce(this, &FilterMarketPlace::OnSearch);
    for (auto& choice : dropdowns) {
        List<std::string> words;
        for (auto& option : Options(choice->type)) words.Add(Words("filter_" + option));
        choice->filter->SetOptions(words);
        // Added after SetOptions, so filling the dropdown for the first time can't reach this
        // handler.
        choice->filter->changed.Add(this, [this, choice](int) {
            Take(*choice);
            Changed();
        });
        // Brings currentFilter in line with the index the dropdown starts with, without telling
        // the owner.
        Take(*choice);
    }
}
void FilterMarketPlace::Changed() const {
    if (OnValueChange) OnValueChange();
}
void FilterMarketPlace::Take(const DropDownFilterMarketplace& choice) {
    int index = choice.filter->Index();
    using enum DropDownFilterType;
    switch (choice.type) {
        case MarketFilter:
            currentFilter.marketFilter = View::MarketFilter(index);
            break;
        case ListedFilter:
            currentFilter.listedFilter = View::ListedFilter(index);
            break;
        case ConsumableTypeFilter:
            currentFilter.consumableFilter = View::ConsumableTypeFilter(index);
            break;
        case RarityFilter:
            currentFilter.rarity = View::RarityFilter(index);
            break;
        case CategoryFilter:
            currentFilter.category = MarketItemCategory(index);
            break;
        default:  // these always sort
            // The tab filters have no "none" in front, so their index is one lower: "lowest_price"
            // is 1 here but 2 in MarketFilter.
            currentFilter.marketFilter = View::MarketFilter(index + 1);
    }
}
void FilterMarketPlace::OnSearch(const std::string& input) {
    std::string search = ToLower(Trim(input));
    // The exchange stores the new text and yields the old one. After " Gold " has become "gold",
    // typing "GOLD" announces nothing.
    if (std::exchange(currentFilter.search, search) != search) Changed();
}
UIWindowMarketPlace::Wish FilterMarketPlace::Wish() const {
    UIWindowMarketPlace::Wish wish{inputSearch->Text(), {}};
    // Choices are stored by position, so Restore needs a bar with the same dropdowns in the same
    // order.
    for (auto& choice : dropdowns) wish.choices.Add(choice->filter->Index());
    return wish;
}
void FilterMarketPlace::Restore(const UIWindowMarketPlace::Wish& wish) {
    // A wish without choices leaves the bar as it is.
    if (wish.choices.Empty()) return;
    inputSearch->SetTextSilently(wish.search);
    currentFilter.search = ToLower(Trim(wish.search));
    for (int i = 0; i < dropdowns.Count(); i++) {
        // The silent setters don't run the handler from OnCreated, so Take has to be called by
        // hand.
        dropdowns[i]->filter->SetIndexSilently(wish.choices[i]);
        Take(*dropdowns[i]);
    }
}

// ---- What passes ---------------------------------------------------------------------------------------------------

bool FilterMarketPlace::MatchSearch(const std::string& keyword, const Item& data) {
    // An item without a name never matches, but it still shows while the search is empty.
    return !data.name.empty() && Contains(data.WrittenName(), keyword);
}
static bool Passes(const FilterMarketPlace::Data& wanted, const Item& item) {
    // The thousands of the type name its kind: 3002 / 1000 = 3, the place of "shield" in the
    // options. With a kind chosen, whatever isn't a consumable drops out.
    bool isKind = wanted.consumableFilter == View::ConsumableTypeFilter::All ||
                  (item.category == MarketItemCategory::CONSUMABLE && item.type / 1000 == int(wanted.consumableFilter));
    return isKind && (wanted.category == MarketItemCategory::NONE || item.category == wanted.category) &&
           (wanted.rarity == View::RarityFilter::All || int(item.rarity) == int(wanted.rarity)) &&
           (wanted.search.empty() || FilterMarketPlace::MatchSearch(wanted.search, item));
}
List<Shared<Item>> FilterMarketPlace::FilterMarketplace(const List<Shared<Item>>& rawData) const {
    auto items = rawData.Where([&](auto& item) { return Passes(currentFilter, *item); });
    SortMarketItemComparer market{currentFilter.marketFilter};
    SortListedItemComparer listed{currentFilter.listedFilter};
    // The second sort has the last word. With its filter at NONE it finds everything equal, and
    // the market order lasts only if Sort leaves equal items in place.
    items.Sort([&](auto& a, auto& b) { return market.Compare(*a, *b) < 0; });
    items.Sort([&](auto& a, auto& b) { return listed.Compare(*a, *b) < 0; });
    return items;
}

// ---- In which order ------------------------------------------------------------------------------------------------

template <class T>
static int Order(const T& a, const T& b) {
    return a < b ? -1 : b < a ? 1 : 0;
}
// Swapping the arguments puts the later time first. The times are compared as they are stored,
// without parsing.
static int Newest(const Item& a, const Item& b) { return Order(b.updatedAt, a.updatedAt); }
static int Name(const Item& a, const Item& b) { return Order(a.WrittenName(), b.WrittenName()); }
static int Cheapest(const Item& a, const Item& b) {  // what isn't for sale costs what others ask
    // The floor price counts only when neither has a price. Next to an item for 50, one with price
    // 0 is the cheaper and comes first.
    return a.price || b.price ? Order(a.price, b.price) : Order(a.floorPrice, b.floorPrice);
}
// The first step that decides.
static int First(std::initializer_list<int> steps) {
    // The steps are all worked out before the call; {0, -1, 1} gives -1.
    for (int step : steps)
        if (step) return step;
    return 0;
}

int SortMarketItemComparer::Compare(const Item& a, const Item& b) const {
    using enum UIMarketPlaceView_MarketFilter;
    switch (filter) {
        case LASTEST:
            return First({Newest(a, b), Cheapest(a, b), Name(a, b)});
        case LOWEST_PRICE:
            return First({Cheapest(a, b), Newest(a, b), Name(a, b)});
        case HIGHEST_PRICE:
            // Only the price is turned round; among equal prices the newest still comes first.
            return First({Cheapest(b, a), Newest(a, b), Name(a, b)});
        default:
            // Without an order everything is equal, so the sort has nothing to decide.
            return 0;
    }
}
int SortListedItemComparer::Compare(const Item& a, const Item& b) const {
    using enum UIMarketPlaceView_ListedFilter;
    switch (filter) {
        case LASTEST:
            // Among items of the same time the dearest comes first, unlike in the market order.
            return First({Newest(a, b), Cheapest(b, a), Name(a, b)});
        case OLDEST:
            return First({Newest(b, a), Cheapest(a, b), Name(a, b)});
        case NAME:
            return First({Name(a, b), Newest(a, b), Cheapest(a, b)});
        default:
            return 0;
    }
}
