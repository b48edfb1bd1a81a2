#include "game/basescreens/layouts/UIWindowLayoutEnterInfo.h"
#include "game/data/player/PlayerInfo.h"
#include "game/layout/BuilderBuildingSlot.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/LayoutHome.h"
#include "game/layout/TestMoving.h"
#include "game/layout/UIWindowWorldLayout.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/Chunk.h"
#include "server/core/Home.h"
#include "server/core/Realm.h"

// Arranging the base with a finger, against the game's own server.
namespace {
struct Planner : Moving {
    static constexpr int Row = 46, FirstWall = 34 * Row + 20;

    // An old hand, with a row of five walls.
    Planner() {
        ChangeMe([](ServerPlayer& me) {
            Home::EditBuilding(me, "s1").level = 8;
            me.EditFace().hqLevel = 8;
            for (int i = 0; i < 5; i++) {
                HomeBuilding wall;
                wall.id = 5310;
                wall.uniqueId = Wall(i);
                wall.position = FirstWall + i;
                me.Edit<HomeState>().buildings.Add(wall);
            }
        });
        ComeBack();
    }
    static std::string Wall(int i) { return "wall" + ToText(i); }
    void ChangeMe(const std::function<void(ServerPlayer&)>& change) {
        Server().Run([&] { change(Server().FindPlayer(PlayerId())); });
    }
    void ComeBack() {
        Restart();
        world = hub->PrimaryWorld();
        holder = WorldMoveHolder::Instance;
        Wait(3);
    }
    Ptr<Velmo::Building> Named(const std::string& id) { return UIWorldLayoutView::GetBuilding(id); }
    int CellOf(const std::string& id) {
        auto root = Named(id)->rootChunk();
        return root ? root->id() : -1;
    }
    int ServerCellOf(const std::string& id) {
        int cell = 0;
        ChangeMe([&](ServerPlayer& me) { cell = Home::Building(me, id).position; });
        return cell;
    }
    void Touch(const std::string& id) {
        Finger().Tap(Above(Named(id)));
        Wait(0.5f);
    }
    void Press(const std::string& button) {
        auto found = Find<UIGameButton>(button);
        ASSERT_TRUE(found) << button;
        Tap(found);
        Wait(1);
    }
    BuilderManager& Editor() { return *BuilderManager::Instance(); }
    void OpenEditor(int slot) {
        Press("layouts");
        Choose(slot);
        Press("buttonEdit");
        if (auto start = Find<UIGameButton>("start")) Tap(start);
        Wait(1);
        ASSERT_TRUE(BuilderManager::IsWorldEditActive());
    }
    Ptr<ButtonMapLayout> Slot(int slot) {
        return Window<UIWindowWorldLayout>()->ViewInstance<UIWorldLayoutView>()->listOfWorlds[slot];
    }
    void Choose(int slot) {
        Tap(Slot(slot)->button);
        Wait(1);
    }
};
}  // namespace

TEST(LayoutEditor, MovesAndTurnsARowOfWalls) {
    Planner base;
    base.Touch(base.Wall(1));
    base.Press("selectWalls");
    ASSERT_EQ(base.holder->moveTargetList.Count(), 5);
    base.Drag(base.Named(base.Wall(2)), {0, 0, -2});
    EXPECT_EQ(base.Asked("MoveBuildings")["objects"].Count(), 5);
    for (int i = 0; i < 5; i++) EXPECT_EQ(base.CellOf(base.Wall(i)), base.FirstWall + 2 * base.Row + i);

    base.Drag(base.Named(base.Wall(2)), {1, 0, 0});  // onto cells of its own
    EXPECT_EQ(base.CellOf(base.Wall(0)), base.FirstWall + 2 * base.Row + 1);

    base.Press("turnWalls");
    int middle = base.FirstWall + 2 * base.Row + 3;
    for (int i = 0; i < 5; i++) EXPECT_EQ(base.CellOf(base.Wall(i)), middle + (i - 2) * base.Row);
    base.Wait(1);
    base.ComeBack();
    for (int i = 0; i < 5; i++) EXPECT_EQ(base.CellOf(base.Wall(i)), middle + (i - 2) * base.Row) << "after a restart";
}

TEST(LayoutEditor, TakesBackWhatWasDone) {
    Planner base;
    base.OpenEditor(0);
    int start = base.CellOf("s3");
    base.Touch("s3");
    base.Drag(base.Named("s3"), {0, 0, 6});
    int moved = base.CellOf("s3");
    EXPECT_NE(moved, start);
    EXPECT_TRUE(base.Asked("MoveBuilding").IsNone()) << "nothing is final yet";
    base.Touch("s3");
    base.Press("takeAway");
    EXPECT_EQ(base.CellOf("s3"), -1);
    ASSERT_EQ(base.Editor().listOfBuildings.Count(), 1);
    base.Press("buttonUndo");
    EXPECT_EQ(base.CellOf("s3"), moved);
    EXPECT_TRUE(base.Editor().listOfBuildings.Empty());
    base.Press("buttonUndo");
    EXPECT_EQ(base.CellOf("s3"), start);
    base.Press("buttonRedo");
    EXPECT_EQ(base.CellOf("s3"), moved);

    base.Press("removeAll");
    base.Press("buttonAccept");
    EXPECT_TRUE(base.world->GetBuildings(false, true, false).Empty());
    base.Press("buttonSave");
    EXPECT_TRUE(BuilderManager::IsWorldEditActive()) << "the base in use needs all of them";
    base.Press("buttonUndo");
    EXPECT_EQ(base.CellOf("s3"), moved);
    base.Press("cancel");
    EXPECT_FALSE(BuilderManager::IsWorldEditActive());
    EXPECT_EQ(base.CellOf("s3"), start);
    EXPECT_EQ(base.ServerCellOf("s3"), start);
}

TEST(LayoutEditor, SavesWhatItShows) {
    Planner base;
    base.OpenEditor(0);
    base.Touch("s3");
    base.Press("takeAway");
    Finger().Tap(base.Editor().listOfBuildings[0]->Object()->Rect()->ScreenPosition());
    base.Wait(1);
    int placed = base.CellOf("s3");
    EXPECT_GE(placed, 0);
    base.Refuses("SaveLayout", "TRY_AGAIN_LATER");
    base.Press("buttonSave");
    EXPECT_TRUE(BuilderManager::IsWorldEditActive()) << "the work isn't lost";
    base.Answers("SaveLayout", {});
    base.Press("buttonSave");
    EXPECT_FALSE(BuilderManager::IsWorldEditActive());
    EXPECT_EQ(base.CellOf("s3"), placed);
    EXPECT_EQ(base.ServerCellOf("s3"), placed);
    base.ComeBack();
    EXPECT_EQ(base.CellOf("s3"), placed);
}

TEST(LayoutEditor, KeepsSeveralLayouts) {
    Planner base;
    int start = base.CellOf("s3");
    base.Press("layouts");
    base.Choose(0);
    base.Press("buttonCopy");
    base.Choose(1);
    base.Press("buttonBlue");
    EXPECT_TRUE(base.Slot(1)->isSelected);
    base.Press("rename");
    base.Find<TextInput>("inputCode")->SetText("War <b>");
    base.Press("btnEnterCode");
    EXPECT_EQ(base.Slot(1)->layoutName->Text(), "War <b>");

    base.Press("buttonEdit");
    if (auto welcome = base.Find<UIGameButton>("start")) base.Tap(welcome);
    base.Wait(1);
    base.Touch("s3");
    base.Drag(base.Named("s3"), {0, 0, 6});
    int moved = base.CellOf("s3");
    base.Press("buttonSave");
    EXPECT_EQ(base.CellOf("s3"), start) << "the base in use is another one";
    base.Choose(1);
    base.Press("buttonSetAsActive");
    EXPECT_EQ(base.CellOf("s3"), moved);
    EXPECT_EQ(base.ServerCellOf("s3"), moved);
    EXPECT_TRUE(base.Slot(1)->_dataLayout->active);
}
