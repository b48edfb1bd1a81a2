#pragma once
#include "game/Game.h"

// A long list that keeps its place while it grows, and asks for more once its end comes into view:
//
//     MarketRowList::Show<OfferRow>(offers, held.Count(), isNew, [this](OfferRow& row, int index) { … });
//     MarketRowList::Expect(offers, held.Count(), total, [this](int offset) { … });
class MarketRowList : public Component {
public:
    template <class Row>
    static void Show(Ptr<RecyclingList> list, int count, bool toStart, std::function<void(Row&, int)> fill) {
        if (!list->IsSetUp())
            list->SetUp(0, [fill](RecyclingList& view, int index) -> Ptr<SceneObject> {
                auto row = view.NewRow<Row>();
                fill(*row, index);
                return row->Object();
            });
        list->SetCount(count, toStart);
        list->RedrawShown();
    }
    // `load` gets the place of the last row that is held, as the server wants it.
    static void Expect(Ptr<RecyclingList> list, int held, int total, std::function<void(int offset)> load);

    void OnLateFrame() override;

private:
    int held_ = 0;
    std::function<void(int)> load_;
};
