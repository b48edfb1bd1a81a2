/*
 * Builds the world for the battle, visit or replay that the current settings ask for. CreateWorld
 * picks one routine and keeps it in _worldRoutine; that routine takes its document, lets
 * OpenWorldView load the scene and change the world, then fills the world through LoadEnvironment.
 * Loot is split only after that, because it is spread over buildings that must already stand. Each
 * routine quits before touching the scene when its document is null, and each one that goes
 * through finishes with SetUniversalAfter and CloseDistricts.
 */
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/combat/flow/deploy/CombatScenario.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/flow/hud/ReplayUI.h"
#include "game/combat/flow/replay/ReplayDataStruct.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/data/player/Player.h"
#include "game/data/records/VillageDocuments.h"
#include "game/hud/VisitUI.h"
#include "game/layout/WorldBuilder.h"
#include "game/rules/Buildings.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/grid/WorldUtility.h"
#include "game/worldentry/worlds/LandNFT.h"
#include "game/worldentry/worlds/WorldManager.h"

// Worlds that stand on the scene itself: visited bases, layouts, and the battles between objects of the scene.

void CombatHelper::CreateWorld() {
    const WorldSettingsData& settings = commonJson->settings;
    Routine world;
    // The order of the tests decides when several apply: settings with isReplay and the combat
    // type Multiplayer open the replay, not a new attack. Build mode comes last and shares the
    // raid's world.
    if (settings.isDefense)
        world = CreateDefenseWorld();
    else if (settings.isVisit)
        world = CreateVisitWorldAsync();
    else if (settings.isReplay)
        world = CreateReplayWorldAsync();
    else if (settings.combatType == CombatType::Multiplayer)
        world = CreateMultiplayerWorldAsync();
    else if (settings.combatType == CombatType::Mission)
        world = CreateMissionWorldAsync();
    else if (settings.combatType == CombatType::Raid || settings.isBuildMode)
        world = CreateRaidWorldAsync();
    else
        return;
    // Settings that fit no case have returned by now, so they leave a running routine alone.
    // Without the stop, two routines could fill the same world in turns.
    _worldRoutine.Stop();  // the newest one counts
    _worldRoutine = StartRoutine(world);
}

void CombatHelper::PrepareDynamicWorld(const WorldSettingsData&) {
    // Either may be missing, for instance before a secondary world exists, and is then passed
    // over.
    if (auto world = Velmo::Game::Instance->SecondaryWorld()) world->ClearAll();
    if (auto bar = CombatInventory::Current()) bar->Disable();
}
void CombatHelper::SetUniversal(const WorldSettingsData& settings) { Velmo::Game::Instance->ChangeWorld(settings); }
void CombatHelper::LoadEnvironment(const Shared<VillageBaseJson>& village, const WorldSettingsData& settings) {
    auto world = Velmo::Game::Instance->SecondaryWorld();
    Ptr<WorldBuilder> builder = Managers::WorldBuilder();
    builder->CreateEnvironment(world, village, settings);
    // The barriers are checked against the finished environment, so this has to follow
    // CreateEnvironment.
    builder->CheckBarriers(world);
}

// The settings are taken by value because the routine sleeps between frames, and a reference could
// outlive what it points to.
Routine CombatHelper::OpenWorldView(WorldSettingsData settings) {
    // The flag is shared with the callback, which may still fire after CreateWorld has stopped
    // this routine; a plain local would be gone by then. The wait below also needs
    // WorldView::Instance, which is used right after it.
    auto loaded = New<bool>(false);
    SceneLoader::LoadScene(
        "WorldView", [loaded] { *loaded = true; }, true);
    while (!*loaded || !WorldView::Instance) co_await NextFrame();
    WorldView::Instance->Initialize(settings, commonJson);
    if (raidJson()) {
        // Both sides are compared with the grid's width, so a raid on a field of any other size,
        // or one that isn't square, goes to the dynamic world.
        bool isUsual = settings.sizeWidth == Rules::Grid::Width && settings.sizeHeight == Rules::Grid::Width;
        WorldManager::Instance->SetActiveWorldById(isUsual ? WorldId::primary : WorldId::dynamic);
    }
    // Clearing has to happen before the caller's LoadEnvironment, which builds into the same
    // secondary world; done later it would wipe the new base.
    PrepareDynamicWorld(settings);
    co_await NextFixedTick();
    SetUniversal(settings);
}

static void CloseDistricts() { SceneLoader::UnloadScene("Room"); }

Routine CombatHelper::CreateVisitWorldAsync() {
    auto visit = visitJson();
    if (!visit) co_return;
    co_await OpenWorldView(visit->settings);
    // The user may be absent from the document, so it is tested before its avatar frame is read.
    HudManager::Instance->Visit->Initialize(visit, landNFT->AvatarFrame(visit->user ? visit->user->avatarFrame : ""));
    LoadEnvironment(visit, visit->settings);
    SetUniversalAfter(commonJson);
    CloseDistricts();
}

Routine CombatHelper::CreateReplayWorldAsync() {
    auto replay = repeatJson();
    if (!replay) co_return;
    co_await OpenWorldView(replay->settings);
    HudManager::Instance->Replay->Initialize(replay);
    LoadEnvironment(replay, replay->settings);
    SetUniversalAfter(commonJson);
    CloseDistricts();
}

// What the base's own buildings hold is the loot.
static void CountLoot(int64_t cash, int64_t flowers) {
    Ptr<Combat> battle = Player::Combat();
    auto world = Velmo::Game::Instance->ActiveWorld();
    // Emptied first, so that buildings of an earlier battle don't stay in the list.
    battle->honeyBuildings.Clear();
    battle->NewSplitResourcesByBuildings(world, cash, ResourceType::Cash);
    battle->NewSplitResourcesByBuildings(world, flowers, ResourceType::Flowers);
}

Routine CombatHelper::CreateDefenseWorld() {
    auto mission = missionData();
    if (!mission) co_return;
    co_await OpenWorldView(mission->settings);
    PrepareDefense();
    LoadEnvironment(mission, mission->settings);
    // A defence splits zero of both resources, which still empties the list of the last battle.
    CountLoot(0, 0);
    SetUniversalAfter(commonJson);
    CloseDistricts();
}

Routine CombatHelper::CreateMultiplayerWorldAsync() {
    auto base = multiplayerJson();
    if (!base) co_return;
    co_await OpenWorldView(base->settings);
    // Attacking a member of one's own squad only brings a warning; the battle is prepared all the
    // same.
    if (base->user && base->user->squad && Player::HasThisSquad(base->user->squad->id))
        SystemMessages::AddWarningMessage(Words("warning_memberFriendly"));
    PreparePlayerAttack();
    // Each attack gets a fresh record, so nothing of the previous one remains in it.
    Manager()->ReplayData = New<ReplayDataStruct>();
    LoadEnvironment(base, base->settings);
    Player::Combat()->Scenario->Initialize(CombatScenario::State::Combat);
    // Without resources in the document the defaults of MultiplayerUserResources count. Honey is
    // handed on as Cash.
    auto loot = base->resources ? *base->resources : MultiplayerUserResources();
    CountLoot(loot.honey, loot.flowers);
    SetUniversalAfter(commonJson);
    CloseDistricts();
}

Routine CombatHelper::CreateMissionWorldAsync() {
    auto mission = missionData();
    if (!mission) co_return;
    co_await OpenWorldView(mission->settings);
    LoadEnvironment(mission, mission->settings);
    Ptr<Combat> battle = Player::Combat();
    // The same steps as in CountLoot, but on the secondary world and through
    // OnSplitResourcesByBuildings. The mission's honey becomes Cash and its elixir Flowers.
    battle->honeyBuildings.Clear();
    auto world = Velmo::Game::Instance->SecondaryWorld();
    battle->OnSplitResourcesByBuildings(world, mission->honey, ResourceType::Cash);
    battle->OnSplitResourcesByBuildings(world, mission->elixir, ResourceType::Flowers);
    CloseDistricts();
    PrepareMission();
    SetUniversalAfter(commonJson);
}

Routine CombatHelper::CreateRaidWorldAsync() {
    auto raid = raidJson();
    if (!raid) co_return;
    co_await OpenWorldView(raid->settings);
    Player::Combat()->attackedUserID = "test123";
    Player::Combat()->attackedUserSquad = "raid";
    Ptr<HudManager> hud = HudManager::Instance;
    // The names and amounts for the HUD are fixed in this routine; the raid document gives the
    // settings and the base.
    hud->SetBattleResources(123, 345);
    hud->Combat->SetBattleData({.name = "test123", .below = "raid"});
    hud->Combat->SetAvailableLoot(123, 345);
    hud->Combat->SetPowerLoot(123);
    Player::Combat()->SetData(100, 100);
    Manager()->ReplayData = New<ReplayDataStruct>();
    LoadEnvironment(raid, raid->settings);
    // The scenario enters its combat state only once the base has been loaded.
    Player::Combat()->Scenario->Initialize(CombatScenario::State::Combat);
    SetUniversalAfter(commonJson);
    CloseDistricts();
}
