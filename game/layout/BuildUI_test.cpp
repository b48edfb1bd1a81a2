/*
 * Drives the map builder from the outside, with finger gestures, button presses and typed text,
 * and checks the edited world and the saved JSON. Constructing a Designer opens the developer
 * panel, copies the base into a map, enters it and waits for the display, so each test starts
 * inside the builder. Press taps, waits and takes a picture, and the checks after it count on the
 * interface having settled by then.
 */
#include "game/layout/BuildUI.h"

#include "engine/ui/Slider.h"
#include "engine/ui/TextInput.h"
#include "game/army/heroes/UIWindowCapoAssign.h"
#include "game/core/hub/Managers.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/devtools/DeveloperPanel.h"
#include "game/devtools/MapBuilderWindow.h"
#include "game/devtools/Sandbox.h"
#include "game/hud/UIWindowValidate.h"
#include "game/layout/TestMoving.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/loader/WorldLoader.h"

// A designer with a copy of the own base.
namespace {
struct Designer : LayoutPictures, Moving {
    Ref<BuildUI> display;
    std::string map;

    // The map's id is read before OnEdit starts the loading, and the display is fetched only after
    // Arrive, when the world has been entered.
    Designer() {
        DeveloperPanel::Open();
        Wait();
        auto tools = SceneObject::FindAll<DeveloperPanel>().First();
        tools->Toggle();
        auto maps = tools->Object()->GetBelow<MapBuilderWindow>(true);
        maps->Object()->SetActive(true);
        maps->OnCopyBase();
        map = maps->selectedMap;
        maps->OnEdit();
        Arrive();
        display = HudManager::Instance->Build;
    }
    void Arrive() {
        // Polls at most 100 times 0.2, so 20 in all, and then goes on even if the loading has not
        // ended: a stuck loader fails the later checks instead of hanging the test.
        for (int i = 0; i < 100 && Managers::WorldLoader()->loadingSequence; i++) Wait(0.2f);
        Wait(3);
    }
    void Press(const std::string& button) {
        Tap(InterfaceScene::Find<UIGameButton>(button));
        Wait(0.5f);
        Take(button);
    }
    Ptr<BuildItemElement> Item(int id) {
        // The result of Find is dereferenced at once, so the id must be in the palette; a hidden
        // entry is found too.
        return *display->elements.Find([&](auto& element) { return element->id == id; });
    }
    std::string Shown() {
        List<std::string> ids;
        for (auto& element : display->elements)
            if (element->Object()->IsActive()) ids.Add(ToText(element->id));
        return Join(" ", ids);
    }
    std::string Search(const std::string& text) {
        display->searchInput->SetText(text);
        // Shown reads the active flags of the entries, so the search needs this moment to update
        // them first.
        Wait();
        return Shown();
    }
};
}  // namespace

TEST(MapBuilder, BuildsAMapWithAFinger) {
    Designer designer;
    auto& display = *designer.display;
    ASSERT_TRUE(display.Object()->IsActive());
    designer.Take("open");
    designer.Tap(display.searchInput);
    designer.Wait();
    designer.Take("search");
    EXPECT_EQ(display.bigPivot->AnchorMin().y, 1) << "the keyboard is below";
    EXPECT_EQ(designer.Search("5300"), "5300");
    EXPECT_EQ(designer.Search("walls"), "5310");
    EXPECT_EQ(designer.Search("5"), "5310") << "too short";
    designer.Search("5300");
    display.searchInput->Unfocus();
    designer.Wait();
    auto edited = designer.hub->SecondaryWorld();
    // The copied base may hold turrets of this id already, so the checks compare with this count
    // and not with 0.
    int before = edited->GetBuildingsById(5300).Count();

    // Measured after the search field lost its focus, because the palette stands elsewhere while
    // the keyboard is open.
    Vector2 from = designer.Item(5300)->Object()->Rect()->ScreenPosition();
    Finger().Drag(from, from + Vector2{0, 40}, 10);
    EXPECT_EQ(edited->GetBuildingsById(5300).Count(), before) << "dropped over the palette";
    auto free = edited->GetChunk(13, 14);
    // The finger aims 4.5 and 6.5 short of the cell to make up for the building floating above it.
    Finger().Drag(from, designer.Above(free->worldPosition() - Vector3{4.5f, 0, 6.5f}), 10);
    designer.Wait(1);
    designer.Take("placed");
    ASSERT_EQ(edited->GetBuildingsById(5300).Count(), before + 1);
    auto turret = As<Velmo::Building>(free->environment());
    ASSERT_TRUE(turret) << "the building floats above the finger";

    Finger().Tap(designer.Above(turret));
    designer.Wait(1);
    designer.Press("levelUp");
    EXPECT_EQ(turret->level(), 2);
    EXPECT_EQ(display.textMeshForSlider->Text(), "2");
    // The slider changes the building itself: its level goes from 1 to 2 by the button and to 3
    // here.
    display.slider->SetValue(3);
    EXPECT_EQ(turret->level(), 3);
    designer.Press("copyBuilding");
    EXPECT_EQ(edited->GetBuildingsById(5300).Count(), before + 2);
    designer.Press("deleteBuilding");
    EXPECT_EQ(edited->GetBuildingsById(5300).Count(), before + 1);

    designer.Press("exit");
    ASSERT_TRUE(designer.Window<UIWindowValidate>()->isOpen()) << "there is something to save";
    // This answer saves and leaves, as the two checks below show.
    designer.Press("buttonBlue");
    designer.Arrive();
    EXPECT_TRUE(designer.hub->isHomeWorld);
    EXPECT_TRUE(Contains(FileSaveManager::LoadWorldJson(designer.map), "\"id\":5300")) << "saved";
}

TEST(MapBuilder, KeepsHeroesOnTheirAltarsAndShowsAllLevels) {
    Designer designer;
    auto& display = *designer.display;
    auto edited = designer.hub->SecondaryWorld();
    auto altars = [&] { return edited->GetBuildingsById(5110).Count(); };
    int before = altars();
    auto data = Database::Buildings()->GetBuildingDataById(5110);
    // Placed straight into the world without the palette, so this test depends on selecting alone.
    Ref<Velmo::Environment> altar = edited->AddBuildingLocally(data, 1, edited->GetChunk(13, 14));
    altar->Select(true);
    designer.Wait(1);
    EXPECT_TRUE(display.heroSelection->Object()->IsActive());
    display.heroSelection->SelectUsingId(8000);
    designer.Press("options");
    designer.Press("towers");
    designer.Press("gridPlaceBtn");
    // One altar per level is added beside the first: with 5 levels the count is before + 6.
    EXPECT_EQ(altars(), before + 1 + data->MaximumLevel());
    designer.Press("removeLevels");
    EXPECT_EQ(altars(), before + 1);
    designer.Press("look");
    designer.Press("save");
    std::string saved = FileSaveManager::LoadWorldJson(designer.map);
    EXPECT_TRUE(Contains(saved, Format("\"altar\":\"{0}\"", altar->hashId()))) << saved;
    altar->Select(true);
    designer.Wait(1);
    designer.Take("again");
    EXPECT_TRUE(display.heroInfo->Object()->IsActive()) << "its hero is shown again";
    designer.Press("exit");
    designer.Arrive();
    EXPECT_TRUE(designer.hub->isHomeWorld) << "nothing to save, so nothing is asked";
}

TEST(MapBuilder, StretchesWalls) {
    Designer designer;
    auto edited = designer.hub->SecondaryWorld();
    auto data = Database::Buildings()->GetBuildingDataById(5310);
    Ref<Velmo::Environment> wall = edited->AddBuildingLocally(data, 1, edited->GetChunk(13, 14));
    wall->Select(true);
    designer.Wait(1);
    // Counts the cells that point to this wall, which is how many it covers.
    auto cells = [&] {
        int count = 0;
        for (int i = 0; i < edited->totalChunks; i++) count += edited->GetChunk(i)->environment() == wall;
        return count;
    };
    // Two full rounds show that a wall taken back to one cell can be stretched again.
    for (int expected : {5, 1, 5, 1}) {
        designer.Press("wallSize");
        EXPECT_EQ(cells(), expected);
    }
}
