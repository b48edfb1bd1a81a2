#include "game/market/MarketRowList.h"

FIELDS(MarketRowList)

void MarketRowList::Expect(Ptr<RecyclingList> list, int held, int total, std::function<void(int offset)> load) {
    auto more = list->Object()->Need<MarketRowList>();
    more->held_ = held;
    more->load_ = held > 0 && held < total ? std::move(load) : nullptr;
}
void MarketRowList::OnLateFrame() {
    auto list = Get<RecyclingList>();
    if (!load_ || list->FirstShown() + list->ShownCount() < list->Count()) return;
    auto load = std::exchange(load_, nullptr);  // once: a refused page is asked for again when the list is shown anew
    load(held_ - 1);
}
