/*
 * Photographs the player's base in a table of named moments. Each picture gets a TestHome of its
 * own, which settles for 4 seconds, is changed by the moment's function, and runs for 2 more
 * before the screen is saved; so a moment can't count on what another did in its home. The
 * functions act much as a player would, by selecting buildings, tapping buttons and opening
 * windows. Some also use the home's own server, to find a neighbour or to have a raid fought.
 */
#include "apps/velmo-picture/Moments.h"

#include "engine/draw/Graphics.h"
#include "engine/ui/ScreenPicture.h"
#include "game/army/RecruitmentManager.h"
#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/basescreens/buildings/UIWindowInfo.h"
#include "game/combat/sim/field/CombatInstance.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/hud/BusyHome.h"
#include "game/layout/LandPlotManager.h"
#include "game/layout/WorldBuilder.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/shop/UIWindowWheelOfFortune.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/Factories.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/buildings/Producer.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/worldentry/loader/UltimateLoadingScreen.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "server/core/Realm.h"
#include "server/subjects/Battles.h"
#include "server/subjects/Neighbours.h"

using engine::Graphics;

// The name is both the word that chooses a moment and a part of its file's name. The function is a
// plain pointer, so the lambdas in the table can't capture anything and take all they need from
// home or from globals.
struct Moment {
    const char* name;
    void (*show)(TestHome& home);
};
// One of each building, and a wall with crossings.
static void BuildEverything(TestHome& home) {
    auto headquarters = home.Find(5000);
    auto wall = Database::Buildings()->GetBuildingDataById(5310);
    // Draws a square from 30,24 to 38,32 with a cross through 34 and 28. Corners and crossings
    // belong to two lines, as 30,24 does at i = 0, so a chunk that already holds something is
    // passed over.
    for (int i = 0; i < 9; i++)
        for (auto [h, v] :
             {std::pair{30, 24 + i}, {38, 24 + i}, {30 + i, 24}, {30 + i, 32}, {34, 24 + i}, {30 + i, 28}})
            if (!home.world->GetChunk(h, v)->environment())
                home.world->AddBuildingLocally(wall, 1 + i, home.world->GetChunk(h, v));
    // Called once, when the last piece of wall stands and before the other buildings arrive.
    Managers::WorldBuilder()->CheckBarriers(home.world);
    // The rest go near the headquarters, wherever there is room, so no places are given for them.
    // The wall is left out because it already stands, along with obstacles and whatever the
    // builder doesn't include.
    for (auto& data : Database::Buildings()->AllBuildings)
        if (data != wall && data->IncludeInBuilder && data->_buildingGroup != BuildingGroup::Obstacle)
            home.world->AddBuildingLocallyNear(data, data->levelCount(), headquarters);
}
// Pictures are taken in this order. A function that waits adds its own time to the 2 seconds that
// follow it.
static const Moment moments[] = {
    {"home", [](TestHome&) {}},
    {"busy", ShowAllIcons},
    {"menu", [](TestHome& home) { home.Tap(home.Find<UIGameButton>("more")); }},
    {"everything", BuildEverything},
    {"close",
     [](TestHome& home) {
         auto camera = SimpleCamera::Instance;
         camera->ApplyZoom(45);
         camera->GameCameraPivot->SetPosition(home.Find(5300)->Object()->Position());
         home.Find(5300)->Select(true);
     }},
    {"selected", [](TestHome& home) { home.Find(5500)->Select(true); }},
    {"collect",
     [](TestHome& home) {
         auto mill = As<Velmo::Producer>(home.Find(5201));
         // Half of the maximum, so that the mill has something to collect.
         mill->SetCapacity(mill->maxCapacity() / 2);
     }},
    {"power",
     [](TestHome& home) {
         home.world->AddBuildingLocally(Database::Buildings()->GetBuildingDataById(5325), 1,
                                        home.world->GetChunk(30, 30));
         home.Find(5500)->Select(true);
         As<Laboratory>(home.Find(5500))->OnResearchStarted();
         home.Wait(1.5f);
     }},
    {"works",
     [](TestHome& home) {
         // An UPGRADE and a CREATE on two buildings, so that one picture shows both kinds of work.
         home.Find(5000)->StartProcess(4000, 5000, home.Find(5000), "w1", "UPGRADE");
         home.Find(5500)->StartProcess(100, 5000, home.Find(5500), "w2", "CREATE");
     }},
    {"busy",
     [](TestHome& home) {
         home.Find(5200)->StartProcess(4000, 5000, home.Find(5200), "w1", "UPGRADE");
         home.Find(5200)->Select(true);
     }},
    {"ready",
     [](TestHome& home) {
         // Given 1 where the other moments give 4000 and 5000, so that the work can run out before
         // the picture.
         home.Find(5000)->StartProcess(1, 1, home.Find(5000), "w1", "UPGRADE");
         home.Wait(0.2f);
     }},
    {"chest",
     [](TestHome& home) {
         List<Shared<ChestItem>> prizes;
         // The prizes are made here and handed straight to the window, so the picture doesn't
         // depend on chance.
         for (auto& [item, amount] : {std::pair("90", 1500), {"92", 50}, {"91", 900}}) {
             auto prize = New<ChestItem>();
             prize->item = item;
             prize->amount = amount;
             prizes.Add(prize);
         }
         home.Window<UIWindowWheelOfFortune>()->Open("4g2gjvs6pmpw", prizes, {}, {}, "");
         home.Wait(0.7f);
     }},
    {"upgrade",
     [](TestHome& home) {
         auto headquarters = home.Find(5000);
         headquarters->Select(true);
         home.Window<UIWindowBuilding>()->Open(headquarters->buildingData, 1, headquarters, false);
     }},
    {"info",
     [](TestHome& home) { home.Window<UIWindowInfo>()->Open(home.Find(5200)->buildingData, 1, home.Find(5200)); }},
    {"speedup",
     [](TestHome& home) {
         auto laboratory = home.Find(5500);
         // The order matters: the work has to run and the laboratory be selected before there is a
         // speedUp button to find and tap. The half second gives the buttons time to appear.
         laboratory->StartProcess(4000, 5000, laboratory, "w1", "UPGRADE");
         laboratory->Select(true);
         home.Wait(0.5f);
         home.Tap(home.Find<UIGameButton>("speedUp"));
     }},
    {"altar",
     [](TestHome& home) {
         // Takes the first pedestal, so the home must have at least one.
         home.world->GetBuildings<HeroPedestal>()[0]->Select(true);
         home.Wait(0.5f);
         home.Tap(home.Find<UIGameButton>("assignHero"));
     }},
    {"builders",
     [](TestHome& home) {
         home.Find(5500)->StartProcess(4000, 5000, home.Find(5500), "w1", "UPGRADE");
         home.Tap(home.Find<UIGameButton>("engineersIcon"));
     }},
    {"bought", [](TestHome&) { Database::Buildings()->GetBuildingDataById(6001)->Build(false, -1, "", "", 1, false); }},
    {"army",
     [](TestHome& home) {
         for (int kind : {9000, 9002, 9006, 9001, 9010, 7010, 7012, 9103, 7004, 7006})
             Managers::Recruitment()->OnManageMapCamp(kind, 2, true, true);
         SimpleCamera::Instance->ApplyZoom(14);
         // Without a rally point the camera stays where it is, and only the zoom changes.
         if (!home.world->GetRallyPoints().Empty())
             SimpleCamera::Instance->GameCameraPivot->SetPosition(
                 home.world->GetRallyPoints()[0]->Object()->Position());
         home.Wait(3);
     }},
    {"away",
     [](TestHome& home) {
         auto camera = SimpleCamera::Instance;
         camera->ApplyZoom(40);
         // Far off to one side of the base, followed by a short drag of 10 pixels each way.
         camera->GameCameraPivot->SetLocalPosition({52, 0, 0});
         engine::Finger().Drag({300, 200}, {310, 210});
     }},
    {"land",
     [](TestHome&) {
         auto land = LandPlotManager::Instance;
         // Three plots, of which only the middle one names a decoration. The same decoration,
         // 20001, is then the one to be placed, under the id "b" instead of "a".
         land->LoadLandPlotsData({{0, "", 0, 0, "common"}, {1, "a", 20001, 1, "common"}, {0, "", 0, 0, "legendary"}});
         auto decoration = As<LandDecorationData>(Database::Decorations()->GetDecoration(20001));
         land->StartLandPlotSelection("b", decoration, 1);
     }},
    {"visit",
     [](TestHome& home) {
         std::string neighbour;
         home.Server().Run([&] {
             // Neighbours have to settle before the query, which then picks the player with the
             // highest headquarters level. The id is carried out of Run, and the visit starts only
             // when Run is over.
             Neighbours::Settle(home.Server());
             neighbour = home.Server().database.One("SELECT id FROM player ORDER BY hq_level DESC").Text(0);
         });
         Managers::WorldLoader()->OnVisit(neighbour, false, false);
         // More than the usual 2 seconds, as another world has to load.
         home.Wait(6);
     }},
    {"mission",
     [](TestHome& home) {
         home.Find(HeadquartersId)->SetLevel(2, true);
         Managers::WorldLoader()->OnDoDistrictAttack("District 1", 0, "1");
         home.Wait(6);
     }},
    {"replay",
     [](TestHome& home) {
         std::string report;
         CombatInstance::visualize = false;  // the raid is fought on this thread
         home.Server().Run([&] {
             ServerPlayer& me = home.Server().FindPlayer(home.hub->playerInfo->id);
             // The raid is fought inside Run, and its record is then found by its defender. The id
             // is all that the replay below needs, so it is kept in report, outside the lambda.
             ServerPlayer& raider = *Neighbours::Raider(me);
             Battles::Raid(raider, me, "ranked", Battles::VillageOf(me, raider.Face().rank));
             report = home.Server().database.One("SELECT id FROM battle WHERE defender = ?", me.id).Text(0);
         });
         Managers::WorldLoader()->RequestRepeat(report, true, false, false);
         home.Wait(20);
     }},
    {"search",
     [](TestHome& home) {
         auto cover = home.hub->UISingleton->LoadingScreen();
         cover->OnStart(LoadingColors::Default, true, false, 0.5f);
         cover->ActivateButton();
     }},
    {"return",
     [](TestHome& home) {
         // The same cover as in "search", but with the second and third arguments swapped and no
         // button activated.
         home.hub->UISingleton->LoadingScreen()->OnStart(LoadingColors::Default, false, true, 0.5f);
     }},
};

List<std::string> SaveMoments(List<std::string> sizes) {
    List<std::string> files, chosen;
    // Takes the names out of sizes, so that only sizes are left for ParseSize. The words "land
    // 1280x720" give one picture, "land" alone gives that moment in both default sizes, and no
    // name at all gives every moment.
    for (auto& moment : moments)
        if (sizes.Remove(moment.name)) chosen.Add(moment.name);
    if (sizes.Empty()) sizes = {"1920x1080", "1080x1920"};
    for (auto& size : sizes)
        for (auto& moment : moments) {
            if (!chosen.Empty() && !chosen.Contains(moment.name)) continue;
            auto [width, height] = engine::ScreenPicture::ParseSize(size);  // refuses the name of no moment
            if (Graphics::Start(engine::GraphicsMode::Offscreen, width, height) == engine::GraphicsMode::Headless)
                return files;
            TestHome home(width, height);
            // Lets the base finish appearing before the moment changes it.
            home.Wait(4);
            moment.show(home);
            home.Wait(2);
            files.Add(Format("out/base-{0}-{1}.png", moment.name, size));
            Graphics::SavePicture(files.Last());
        }
    Graphics::Stop();
    return files;
}
