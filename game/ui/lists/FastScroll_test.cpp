#include "game/ui/lists/FastScroll.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"

namespace {
// A list in a view 500 high, whose rows tell when they come and go.
class FastScrollTest : public testing::Test, public IFastScrollable {
protected:
    void SetUp() override {
        auto canvas = SceneObject::MakeWith<Canvas>("Canvas")->Object();
        auto view = engine::Templates::Build(Json::Parse(R"({ "name": "list", "wanted": "FastScroll", "scroll": "list",
            "at": "center", "size": [300, 500], "inside": "stack", "stack": [] })"),
                                             "test");
        view->SetParent(canvas, false);
        list = view->Get<FastScroll>();
    }
    Ptr<UIRect> InitRow(int index) override {
        told += "+" + ToText(index) + " ";
        return SceneObject::MakeWith<UIRect>(ToText(index), list->ParentForContent());
    }
    void ReturnRow(int index, Ptr<UIRect> row) override {
        EXPECT_EQ(row->Object()->name, ToText(index));
        told += "-" + ToText(index) + " ";
        row->Object()->Destroy();
    }
    static List<FastRect> Rows(int count, float height) {
        List<FastRect> rows;
        for (int i = 0; i < count; i++) rows.Add({0, height});
        return rows;
    }
    std::string Told() { return std::exchange(told, {}); }

    TestGround here;
    Ptr<FastScroll> list = nullptr;
    std::string told;
};
}  // namespace

TEST_F(FastScrollTest, OnlyRowsInViewExist) {
    list->Init(this, Rows(10'000, 190), 10);
    App::Step();
    EXPECT_EQ(Told(), "+0 +1 +2 ");
    list->SetCurrentContentOffset(250);
    App::Step();
    EXPECT_EQ(Told(), "-0 +3 ");
    list->ScrollTo(9'000);
    EXPECT_EQ(Told(), "-1 -2 -3 +9000 +9001 +9002 ");
    EXPECT_EQ(list->GetObjectIfVisible(9'001)->AnchoredPosition().y, -9'001 * 200);
    EXPECT_FALSE(list->GetObjectIfVisible(1));
    list->Clear();
    EXPECT_EQ(Told(), "-9000 -9001 -9002 ");
    list->UpdateRows();
    EXPECT_EQ(Told(), "");
}

TEST_F(FastScrollTest, WhatIsLookedAtStaysWhenRowsComeAndGo) {
    list->Init(this, Rows(100, 90), 10);
    list->SetCurrentContentOffset(500);
    list->InsertRow(1, 40);
    EXPECT_EQ(list->CurrentContentOffset(), 550);
    EXPECT_EQ(list->_rects[2].yMin, 150);
    list->InsertRow(6, 40);  // its top is 550, not 30 above
    EXPECT_EQ(list->CurrentContentOffset(), 550);
    list->RemoveRow(1);
    EXPECT_EQ(list->CurrentContentOffset(), 500);
    list->RemoveRow(50);
    EXPECT_EQ(list->CurrentContentOffset(), 500);
    EXPECT_EQ(list->RemoveAllRows(), 100);
    list->InsertRow(0, 70);
    EXPECT_EQ(list->_rects[0].yMin, 0);
}

TEST_F(FastScrollTest, FewRowsMayStandAtTheFarEnd) {
    list->_addPadding = true;
    list->Init(this, {{0, 95}, {0, 95}}, 10);
    App::Step();
    EXPECT_EQ(list->GetRowPosition(0), -300);
    EXPECT_EQ(list->GetVisibleItems()[1]->AnchoredPosition().y, -405);
}

TEST_F(FastScrollTest, RowsThatFitAllStayWhenOneIsLookedFor) {
    list->Init(this, Rows(2, 190), 10);
    App::Step();
    list->ScrollTo(1);
    App::Step();
    EXPECT_EQ(list->GetVisibleItems().Count(), 2);
}
