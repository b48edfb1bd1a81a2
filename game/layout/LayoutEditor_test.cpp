/*
 * Plays the base and its layout editor through touches and button presses, then compares what the
 * world shows, what was asked of the server and what the server has stored. Planner writes its
 * starting state to the server and restarts the game, so the client loads it as it would any base.
 * CellOf reads the client and ServerCellOf the server, and a difference between them marks work
 * that isn't saved. Cancelling or saving leads back to the window of layouts, which is why some
 * tests call Choose again without opening it.
 */
#include <future>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "game/basescreens/selection/WorldBuildingInfo.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/HomeMenu.h"
#include "game/layout/BuilderBuildingSlot.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/LandPlotManager.h"
#include "game/layout/LayoutHome.h"
#include "game/layout/TestMoving.h"
#include "game/layout/UIWindowWorldLayout.h"
#include "game/render/camera/AdvancedCamera.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/renderers/InfernalTowerRenderer.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/LandPlot.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/grid/Chunk.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"

// Arranging the base with a finger, against the game's own server.
namespace {
struct Planner : LayoutPictures, Moving {
    // A cell's id is its row times 46 plus its column. FirstWall is 34 * 46 + 20 = 1584, so the
    // five walls stand on 1584 to 1588.
    static constexpr int Row = 46, FirstWall = 34 * Row + 20;

    // An old hand, with a row of five walls.
    Planner() {
        ChangeMe([](ServerPlayer& me) {
            // Both records get level 8, so that the building and the player's own hqLevel agree
            // when the client loads them.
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
    // Shows the client what was changed on the server. The restart builds a new world, so world
    // and holder are fetched again, and pointers to buildings taken before this call must not be
    // used after it.
    void ComeBack() {
        Restart();
        world = hub->PrimaryWorld();
        holder = WorldMoveHolder::Instance;
        Wait(3);
    }
    Ptr<Velmo::Building> Named(const std::string& id) { return UIWorldLayoutView::GetBuilding(id); }
    // Gives -1 for a building that stands nowhere, as after takeAway. The building itself must
    // still exist, since Named isn't checked for null.
    int CellOf(const std::string& id) {
        auto root = Named(id)->rootChunk();
        return root ? root->id() : -1;
    }
    // The lambda writes to a local variable, so this relies on the server having run the change by
    // the time ChangeMe returns.
    int ServerCellOf(const std::string& id) {
        int cell = 0;
        ChangeMe([&](ServerPlayer& me) { cell = Home::Building(me, id).position; });
        return cell;
    }
    // Adds a building on the server and restarts, so it belongs before OpenEditor: an editor
    // already open wouldn't survive it.
    void Own(int id, const std::string& uniqueId, int position, int state = 0) {
        ChangeMe([&](ServerPlayer& me) {
            HomeBuilding building;
            building.id = id;
            building.uniqueId = uniqueId;
            building.position = position;
            building.state = state;
            me.Edit<HomeState>().buildings.Add(building);
        });
        ComeBack();
    }
    void Touch(const std::string& id) {
        Finger().Tap(Above(Named(id)));
        Wait(0.5f);
        Take(id);
    }
    // The button may lie in the home menu, which is then opened first and given time to unfold. A
    // failed ASSERT leaves only this function, so the test goes on after a missing button.
    void Press(const std::string& button) {
        if (OpenHomeMenuFor(button)) Wait(0.6f);
        auto found = Find<UIGameButton>(button);
        ASSERT_TRUE(found) << button;
        Tap(found);
        Wait(1);
        Take(button);
    }
    BuilderManager& Editor() { return *BuilderManager::Instance(); }
    void OpenEditor(int slot) {
        Press("layouts");
        Choose(slot);
        Press("buttonEdit");
        // The welcome isn't shown on each visit, so its button is pressed only when it is there.
        if (auto start = Find<UIGameButton>("start")) Tap(start);
        Wait(1);
        ASSERT_TRUE(BuilderManager::IsWorldEditActive());
    }
    // Looked up afresh on each call, and only valid while the window of layouts is open.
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
    // Rows are counted against z: going 2 down in z adds 2 * 46 = 92 to each id, so the walls end
    // on 1676 to 1680.
    base.Drag(base.Named(base.Wall(2)), {0, 0, -2});
    EXPECT_EQ(base.Asked("MoveBuildings")["objects"].Count(), 5);
    for (int i = 0; i < 5; i++) EXPECT_EQ(base.CellOf(base.Wall(i)), base.FirstWall + 2 * base.Row + i);

    // The walls go from 1676-1680 to 1677-1681, and four of those five cells are held by the row
    // itself. The check for free cells has to leave out the walls being moved.
    base.Drag(base.Named(base.Wall(2)), {1, 0, 0});  // onto cells of its own
    EXPECT_EQ(base.CellOf(base.Wall(0)), base.FirstWall + 2 * base.Row + 1);

    base.Press("turnWalls");
    // The row turns about its third wall, which keeps cell 1584 + 92 + 3 = 1679. The others take
    // the same column at steps of 46: 1587, 1633, 1725 and 1771.
    int middle = base.FirstWall + 2 * base.Row + 3;
    for (int i = 0; i < 5; i++) EXPECT_EQ(base.CellOf(base.Wall(i)), middle + (i - 2) * base.Row);
    base.Wait(1);
    base.ComeBack();
    for (int i = 0; i < 5; i++) EXPECT_EQ(base.CellOf(base.Wall(i)), middle + (i - 2) * base.Row) << "after a restart";
}

TEST(WallLine, CanBePaidForInOil) {
    Planner base;
    base.ChangeMe([](ServerPlayer& me) {
        for (int i = 0; i < 5; i++) Home::EditBuilding(me, Planner::Wall(i)).level = 3;
        Purse::Grant(me, ResourceType::Flowers, 1000);
    });
    base.ComeBack();
    // Read only after the restart, when the client knows of the 1000 granted. The upgrade of all
    // five walls must then take exactly 1000 from it.
    int64_t oil = CashManager::ResorceAmount(ResourceType::Flowers);
    base.Touch(base.Wall(1));
    base.Press("selectWalls");
    base.Press("upgradeWallsOther");
    base.Take("question");
    EXPECT_TRUE(base.root->FindBelow("serumCost")->IsActive());
    base.Press("upgradeButton");
    base.Wait(1);
    EXPECT_EQ(base.Asked("UpgradeWalls")["resource"].Text(), "Flowers");
    for (int i = 0; i < 5; i++) EXPECT_EQ(base.Named(base.Wall(i))->level(), 4);
    EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Flowers), oil - 1000);
}

TEST(LayoutEditor, HidesWhatHoversOverTheBase) {
    Planner base;
    // Lists the buildings whose amount sign is showing, in the world's own order. Buildings
    // without a sign are passed over, and equal lists before and after mean that the same signs
    // are back.
    auto signs = [&] {
        List<int> ids;
        for (auto* building : base.world->GetBuildings())
            if (auto sign = building->AmountIndicator(); sign && sign->Object()->IsActive()) ids.Add(building->id());
        return ids;
    };
    auto before = signs();
    EXPECT_TRUE(before.Contains(5112)) << "the camp is full";
    base.OpenEditor(0);
    // Selecting a camp and letting go of it are moments at which its sign could return, so both
    // are done before the signs are counted.
    for (auto* camp : base.world->GetRallyPoints()) camp->Select(true);
    Velmo::Environment::Deselect(true);
    EXPECT_TRUE(signs().Empty());
    base.Editor().OnCancelEdit();
    base.Wait(1);
    EXPECT_EQ(signs(), before) << "where nothing is told, nothing takes touches";
}

TEST(LayoutEditor, IsLeftByItsOwnButtonsOnly) {
    Planner base;
    auto place = SceneObject::FindByName("CommandCenter")->Position();
    // Brings the building under the camera first so that the tap can reach it. The result only
    // says whether some window is open, so windows must be closed before it is used again.
    auto tapWars = [&] {
        SimpleCamera::Instance->GameCameraPivot->SetPosition(place);
        base.Wait(0.5f);
        Finger().Tap(base.Above(place + Vector3{0, 1, 0}));
        base.Wait(1);
        return GameUI::IsAnyWindowOpen();
    };
    base.OpenEditor(0);
    EXPECT_FALSE(tapWars()) << "from there players go into battle";
    base.Editor().OnCancelEdit();
    // Leaving the editor opens the window of layouts, which would make the next tapWars true
    // without any tap working.
    GameUI::CloseAllWindows();
    base.Wait(1);
    EXPECT_TRUE(tapWars());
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
    // What was taken away waits in the list, and undo must both put the building back and empty
    // the list.
    ASSERT_EQ(base.Editor().listOfBuildings.Count(), 1);
    base.Press("buttonUndo");
    EXPECT_EQ(base.CellOf("s3"), moved);
    EXPECT_TRUE(base.Editor().listOfBuildings.Empty());
    base.Press("buttonUndo");
    EXPECT_EQ(base.CellOf("s3"), start);
    base.Press("buttonRedo");
    EXPECT_EQ(base.CellOf("s3"), moved);

    // Taking everything away asks for consent, hence the second button. It counts as a single
    // step, so one undo further down restores the whole base.
    base.Press("removeAll");
    base.Press("buttonAccept");
    EXPECT_TRUE(base.world->GetBuildings(false, true, false).Empty());
    base.Press("buttonSave");
    EXPECT_TRUE(BuilderManager::IsWorldEditActive()) << "the base in use needs all of them";
    base.Press("buttonUndo");
    EXPECT_EQ(base.CellOf("s3"), moved);
    // Cancelling drops the move as well, not just the last step, so client and server agree on the
    // first cell again.
    base.Press("cancel");
    EXPECT_FALSE(BuilderManager::IsWorldEditActive());
    EXPECT_EQ(base.CellOf("s3"), start);
    EXPECT_EQ(base.ServerCellOf("s3"), start);
}

TEST(LayoutEditor, ErasesWithATap) {
    Planner base;
    base.OpenEditor(0);
    base.Touch("s3");
    // From here on a touch takes a building away at once, with no button between. The mode stays
    // on through undo and redo, as the touch on s4 shows.
    base.Press("buttonErase");
    base.Touch("s3");
    ASSERT_EQ(base.CellOf("s3"), -1);
    // A function rather than a value, because the list changes with each step and its first entry
    // has to be found anew.
    auto waiting = [&] { return base.Editor().listOfBuildings[0]->Object()->Rect()->ScreenPosition(); };
    Finger().Tap(waiting());
    base.Wait(1);
    EXPECT_GE(base.CellOf("s3"), 0) << "it was wanted back";
    base.Press("buttonUndo");
    ASSERT_EQ(base.CellOf("s3"), -1);

    // A drop on an occupied cell changes nothing and must not count as a step. If it did, it would
    // wipe out what redo still has to offer.
    Finger().Drag(waiting(), base.Above(base.Find(5000)), 20);  // somebody stands there
    base.Wait(1);
    EXPECT_EQ(base.CellOf("s3"), -1);
    base.Press("buttonRedo");
    EXPECT_GE(base.CellOf("s3"), 0) << "nothing else was done meanwhile";
    base.Touch("s4");  // the other one stands behind the headquarters now
    EXPECT_EQ(base.CellOf("s4"), -1);
    base.Touch("s1");
    EXPECT_EQ(base.Editor().listOfBuildings[0]->imageLoader->_currentlyFileName, "5000-4-thumbnail") << "as it stood";

    BuilderManager::GoBack();
    base.Wait(1);
    EXPECT_TRUE(BuilderManager::IsWorldEditActive()) << "not without a question";
    base.Press("buttonBlue");
    // GoBack runs only if the editor is already closed, because || stops at the first true. It
    // then returns false, as there is nothing left for it to close.
    EXPECT_FALSE(BuilderManager::IsWorldEditActive() || BuilderManager::GoBack());
}

TEST(LayoutEditor, SavesWhatItShows) {
    Planner base;
    base.OpenEditor(0);
    // A pending upgrade must not catch the touch, which has to select s3 so that takeAway is
    // offered.
    base.Named("s3")->ClaimableUpgradePending = true;  // which can wait
    base.Touch("s3");
    base.Press("takeAway");
    Finger().Tap(base.Editor().listOfBuildings[0]->Object()->Rect()->ScreenPosition());
    base.Wait(1);
    int placed = base.CellOf("s3");
    EXPECT_GE(placed, 0);
    // With the save refused, the editor must stay open with the building still placed, so that the
    // same work can be sent again.
    base.Refuses("SaveLayout", "TRY_AGAIN_LATER");
    base.Press("buttonSave");
    EXPECT_TRUE(BuilderManager::IsWorldEditActive()) << "the work isn't lost";
    // Lifts the refusal. The next save reaches the server, which is why the stored cell can be
    // compared below.
    base.Answers("SaveLayout", {});
    base.Press("buttonSave");
    EXPECT_FALSE(BuilderManager::IsWorldEditActive());
    EXPECT_EQ(base.CellOf("s3"), placed);
    EXPECT_EQ(base.ServerCellOf("s3"), placed);
    base.ComeBack();
    EXPECT_EQ(base.CellOf("s3"), placed);
}

TEST(LayoutEditor, KeepsWhereDefencesLook) {
    Planner base;
    // The sweeper gets state 3 on cell 30 * 46 + 30 = 1410. One press of turn brings it to 2, and
    // the test follows this number on both sides.
    base.Own(5317, "sweeper", 30 * Planner::Row + 30, 3);
    base.Own(5318, "tower", 24 * Planner::Row + 30);
    auto onServer = [&] {
        int state = -1;
        base.ChangeMe([&](ServerPlayer& me) { state = Home::Building(me, "sweeper").state; });
        return state;
    };
    base.OpenEditor(0);
    base.Touch("sweeper");
    base.Press("turn");
    EXPECT_EQ(base.Named("sweeper")->State(), 2);
    base.Press("cancel");
    EXPECT_EQ(base.Named("sweeper")->State(), 3) << "nothing was saved";
    auto tower = As<InfernalTowerRenderer>(base.Named("tower")->renderer());
    EXPECT_EQ(tower->movablePart->LocalPosition().y, 0) << "it burns one target";

    base.Choose(0);
    base.Press("buttonEdit");
    base.Touch("sweeper");
    base.Press("turn");
    // Turned, taken away and put back before saving: the new direction has to survive the time in
    // the list, where the building stands on no cell.
    base.Touch("sweeper");
    base.Press("takeAway");
    Finger().Tap(base.Editor().listOfBuildings[0]->Object()->Rect()->ScreenPosition());
    base.Wait(1);
    base.Press("buttonSave");
    EXPECT_EQ(base.Named("sweeper")->State(), 2);
    EXPECT_EQ(onServer(), 2);
}

TEST(LayoutEditor, OffersNoDealsMeanwhile) {
    Planner base;
    base.Own(5502, "market", 30 * Planner::Row + 30);
    base.OpenEditor(0);
    base.Touch("market");
    // The first check proves that the touch selected the market, without which the missing deal
    // button would prove nothing.
    EXPECT_TRUE(base.Find<UIGameButton>("takeAway"));
    EXPECT_FALSE(base.Find<UIGameButton>("market"));
}

TEST(LayoutEditor, ShowsWhereABuildingGoes) {
    Planner base;
    // Seen means inside the part of the screen above the editor's list. Screen y grows upwards, so
    // the area starts at the list's upper edge and takes the rest of the height; a building hidden
    // behind the list doesn't count.
    auto isSeen = [&](const std::string& id) {
        auto list = base.Editor().bgrRightTab;
        float above = list->LocalToScreen(list->Area().Max()).y;
        auto place = base.hub->MainCamera()->WorldToScreen(base.Named(id)->Object()->Position()).XY();
        return Rect(0, above, float(engine::Graphics::Width()), float(engine::Graphics::Height()) - above)
            .Contains(place);
    };
    auto lookAt = [&](const Vector3& place) {
        CameraMovementSettings away;
        away.Mode = CameraMovementSettings::CameraOperationType::FocusToSpot;
        // Instant, so that the camera doesn't travel during the checks, and with input enabled at
        // the end, since the tests go on touching the screen.
        away.isInstant = away.controlZoom = away.enableInputOnFinish = true;
        away.finishZoom = 70;
        away.targetPosition = place;
        SimpleCamera::Instance->advanced->Play(away);
        base.Wait(1);
    };
    Vector3 aside = LandPlotManager::Instance->commonLandPlots[0]->Object()->Position();
    lookAt(aside);
    base.OpenEditor(0);
    EXPECT_TRUE(isSeen("s1")) << "it begins with the base";
    for (auto& place : {aside, Vector3{0, 0, 15}}) {  // far away; and where the list lies over the base's middle
        base.Touch("s3");
        base.Press("takeAway");
        // The camera turns away only after s3 is in the list, because the touches before need s3
        // in view. Placing it again must then bring the camera back by itself.
        lookAt(place);
        EXPECT_FALSE(isSeen("s1"));
        Finger().Tap(base.Editor().listOfBuildings[0]->Object()->Rect()->ScreenPosition());
        base.Wait(2);
        EXPECT_TRUE(isSeen("s3"));
    }
}

TEST(LayoutEditor, OutlivesALostConnection) {
    Planner base;
    base.Own(40011, "fountain", 30 * Planner::Row + 30);
    auto& line = Network::Connector()->outlet;
    // Keeps the old outlet in the lambda and passes on everything but MoveBuilding. The client
    // shows the move while the server doesn't know of it.
    line = [open = line](auto& name, auto& json) {
        if (name != "MoveBuilding") open(name, json);
    };
    base.Touch("s3");
    base.Drag(base.Named("s3"), {0, 0, 6});
    int moved = base.CellOf("s3");
    EXPECT_NE(base.ServerCellOf("s3"), moved);
    // Joins again as the same player from another thread and waits for that to end, then gives the
    // game 4 seconds to settle. Buildings found earlier stay valid here, unlike after ComeBack.
    auto reconnect = [&] {
        base.Server().clock.Advance(1);
        std::async(std::launch::async, [&] { base.Server().Join(base.PlayerId()); }).get();
        base.Wait(4);
    };
    auto hideout = As<FamilyHideout>(base.Find(5113));
    // The reverse of the dropped move: the server does the repair, and the client must learn of it
    // when it joins again.
    Network::Connector()->Send("RepairBuilding", New<DataPacket>(Json::Object("buildingId", hideout->hashId())));
    ASSERT_FALSE(hideout->IsRepaired()) << "nobody hears the answer";
    reconnect();
    ASSERT_TRUE(base.hub) << "it is the same base";
    EXPECT_EQ(base.ServerCellOf("s3"), moved);
    EXPECT_TRUE(hideout->IsRepaired());

    base.OpenEditor(0);
    base.Press("removeAll");
    base.Press("buttonAccept");
    // The connection is lost with the base empty and nothing saved. Catching up must neither close
    // the editor nor spoil the state that cancel returns to.
    reconnect();
    ASSERT_TRUE(base.hub && BuilderManager::IsWorldEditActive()) << "the work isn't lost";
    base.Press("cancel");
    base.Wait(1);
    EXPECT_EQ(base.CellOf("s3"), moved);
    EXPECT_GT(base.world->GetResourceContainer(ResourceType::Cash)->maximum(), 0) << "the storages stand again";
}

TEST(LayoutEditor, KeepsSeveralLayouts) {
    Planner base;
    // The flag is copied into the second layout and then removed from the base. That layout still
    // names a building the player no longer has, and must open and save all the same.
    base.Own(7014, "flag", Planner::FirstWall + 2 * Planner::Row);
    int start = base.CellOf("s3");
    base.Press("layouts");
    base.Choose(0);
    base.Press("buttonCopy");
    base.Choose(1);
    base.Press("buttonBlue");
    EXPECT_TRUE(base.Slot(1)->isSelected);
    base.Press("rename");
    // The name looks like markup and has to come back letter for letter, not as bold text.
    base.Find<TextInput>("inputCode")->SetText("War <b>");
    base.Press("btnEnterCode");
    EXPECT_EQ(base.Slot(1)->layoutName->Text(), "War <b>");

    base.Press("close");
    base.Touch("flag");
    base.Press("remove");
    base.Press("buttonBlue");
    base.Press("layouts");
    base.Choose(1);
    base.Press("buttonEdit");
    if (auto welcome = base.Find<UIGameButton>("start")) base.Tap(welcome);
    base.Wait(1);
    base.Touch("s3");
    base.Drag(base.Named("s3"), {0, 0, 6});
    int moved = base.CellOf("s3");
    // Saving a layout that isn't active stores it without touching the base. Only
    // buttonSetAsActive moves s3, on the client and the server alike.
    base.Press("buttonSave");
    EXPECT_EQ(base.CellOf("s3"), start) << "the base in use is another one";
    base.Choose(1);
    base.Press("buttonSetAsActive");
    EXPECT_EQ(base.CellOf("s3"), moved);
    EXPECT_EQ(base.ServerCellOf("s3"), moved);
    EXPECT_TRUE(base.Slot(1)->_dataLayout->active);
}

TEST(LayoutEditor, DrawsWallsAndCarriesBuildingsFromTheList) {
    Planner base;
    base.OpenEditor(0);
    base.Touch(base.Wall(4));
    base.Press("selectWalls");
    base.Press("takeAway");
    EXPECT_EQ(base.CellOf(base.Wall(2)), -1);
    base.Press("buttonUndo");
    for (int i = 0; i < 5; i++) EXPECT_EQ(base.CellOf(base.Wall(i)), base.FirstWall + i) << "all at once";
    base.Press("buttonRedo");

    // The first one is pulled out of the list, the others follow the finger.
    auto slot = base.Editor().listOfBuildings[0];
    // Equal walls share one entry with a count, so five walls taken away make one slot of 5.
    ASSERT_EQ(slot->BuildingAmount(), 5);
    // Row 21, column 35: 21 * 46 + 35 = 1001. The walls drawn from there upwards in z take 955,
    // 909 and 863.
    int start = 21 * base.Row + 35;
    Vector3 place = base.world->GetChunk(start)->worldPosition();
    Finger().Drag(slot->Object()->Rect()->ScreenPosition(), base.Above(place), 20);
    base.Wait(1);
    base.Take("pulled");
    EXPECT_EQ(slot->BuildingAmount(), 4);
    EXPECT_EQ(base.CellOf(base.Wall(0)), start);
    base.Touch(base.Wall(0));
    ASSERT_TRUE(base.holder->holderBuilder->IsActive());
    Finger finger;
    finger.Press(base.Above(base.holder->holderBuilder->Position()));
    // Moves one cell at a time, as a finger would, so that no cell on the way is skipped. Until
    // the finger lifts, the three walls are only fakes, yet the label already counts them: 4 - 3 =
    // 1.
    for (float way = 1; way <= 4; way++) {
        finger.MoveTo(base.Above(place + Vector3{0, 0, way}));
    }
    base.Take("drawn");
    EXPECT_EQ(slot->textAmount->Text(), "x1");
    EXPECT_EQ(base.holder->listOfFakeDrawBuildings.Count(), 3);
    finger.Lift();
    base.Wait(0.5f);
    EXPECT_EQ(slot->BuildingAmount(), 1);
    for (int i = 1; i < 4; i++) EXPECT_TRUE(base.world->GetChunk(start - i * base.Row)->environment()) << i;
    // The whole stroke is one step, so a single undo returns three walls and the count goes from 1
    // to 4.
    base.Press("buttonUndo");
    EXPECT_EQ(base.Editor().GetPlaceBuildingAmount(5310, 1), 4);

    Vector2 list = base.Editor().listOfBuildings[0]->Object()->Rect()->ScreenPosition();
    Finger undecided;
    undecided.Press(list);
    // Pulling a wall out lowers the count to 3 at once, before it has a place. Bringing it back to
    // the list must return it, and the list must not be left scrolling.
    undecided.MoveTo(list + Vector2{0, 300});
    EXPECT_EQ(base.Editor().GetPlaceBuildingAmount(5310, 1), 3);
    undecided.MoveTo(list);
    undecided.Lift();
    EXPECT_EQ(base.Editor().GetPlaceBuildingAmount(5310, 1), 4);
    EXPECT_FALSE(base.Editor().groupTabRight->Object()->GetBelow<ScrollView>()->IsDragged());
}

TEST(LayoutEditor, MovesTheWholeBaseAndFightsIt) {
    Planner base;
    base.OpenEditor(0);
    Map<std::string, int> before;
    for (auto& building : LayoutHome::Buildings()) before.Set(building->hashId(), building->rootChunk()->id());
    base.Press("moveAll");
    // One column to the right adds 1 to each id. The cells were noted before moveAll, so a
    // building left behind would show up by its id.
    base.Press("farRight");
    for (auto& [id, cell] : before) EXPECT_EQ(base.CellOf(id), cell + 1) << id;
    base.Press("moved");
    base.Press("buttonUndo");
    for (auto& [id, cell] : before) EXPECT_EQ(base.CellOf(id), cell) << id;
    base.Press("cancel");
    base.Choose(0);
    base.Press("buttonFightIt");
    // Waits for the loading to end, but for 100 * 0.2 = 20 seconds at most, so a load that hangs
    // fails the checks below and doesn't block the run.
    for (int i = 0; i < 100 && Managers::WorldLoader()->loadingSequence; i++) base.Wait(0.2f);
    base.Take("fight");
    EXPECT_TRUE(WorldSettingsData::Current().isSandbox);
    EXPECT_EQ(HudManager::Instance->Combat->_textTargetName->Text(), Player::Current()->name);
    Managers::WorldLoader()->ReturnToHomeNow();
    for (int i = 0; i < 100 && Managers::WorldLoader()->loadingSequence; i++) base.Wait(0.2f);
    EXPECT_TRUE(base.hub->isHomeWorld);
    // The fight takes place in a sandbox, so the base must stand on the same cells as before it.
    for (auto& [id, cell] : before) EXPECT_EQ(base.CellOf(id), cell) << id;
}
