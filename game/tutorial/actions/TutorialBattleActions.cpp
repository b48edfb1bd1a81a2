/*
 * Runs the tutorial's battles from outside: it starts and ends them, reports missions as won,
 * bends the rules of the simulation, and plays the player's part at the deploy bar. Cards are
 * picked by their index, and a deployment or ability is a selected card followed by a touch on the
 * world. The ghost soldiers that show where to drag are started through the registry, which also
 * holds the unit and level that each ghost is built from. Mission progress is saved locally
 * without waiting for the server, while rewards are taken from its answer.
 */
#include "game/army/PowerLevelManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatReplies.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatInventoryHero.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/flow/hud/UIWindowCombatResult.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/MissionDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/tutorial/TutorialWidgets.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/grid/Chunk.h"
#include "game/world/grid/World.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/districts/DistrictsWorld.h"
#include "game/worldentry/loader/WorldLoader.h"

static Ptr<Combat> Battle() { return Player::Combat(); }
static Ptr<CombatUI> Display() { return HudManager::Instance->Combat; }
Ptr<CombatInstance> TutorialEvents::CurrentCombat() const { return CSimulationWorld::CurrentCombat(); }

// ---- Into battles and out of them ----------------------------------------------------------------------------------

void TutorialEvents::StartCombat() {
    // An empty army gets 20 lent soldiers. Since they come through GetUnits they are marked as
    // lent, and RemoveAllCampUnits can take them back later.
    if (Managers::Recruitment()->currentArmyData.units.Empty()) GetUnits(9002, 20);
    Managers::WorldLoader()->StartTutorialBattle(tutorialMap);
}
static void TakeRewards(HandledNetworkResponse& answer) {
    auto won = answer.GetData<QuickCombatParseHelp>();
    // Items are received one by one; power is a separate number in the answer and is added only
    // when it isn't zero.
    for (auto& item : won.rewards) RewardItemUtility::Receive(item, true);
    if (won.power) Player::Power()->AddPlayerPower(won.power, nullptr);
}
void TutorialEvents::MarkMissionAsFinished() {
    Network::HandledRequest()->RequestCompleteMission(
        New<DataPacket>(Json::Parse(successfullRequest)),
        Free([](HandledNetworkResponse& answer) { TakeRewards(answer); }));
    // Saved right after the request is sent, not when the answer comes. The win is fixed at 3
    // stars and 100 damage. PowerWon stays 0 here, because power is added by TakeRewards from the
    // answer.
    Map<std::string, Any> won;
    won.Set("Stars", 3);
    won.Set("Damage", 100);
    won.Set("IsSinglePlayer", true);
    won.Set("PowerWon", 0);
    won.Set("MoneyRemoved", 0);
    won.Set("DistrictID", std::string("District 0"));
    won.Set("MissionID", std::string("55"));
    // Must be the same mission as the "MissionID" text above, since its honey and elixir are what
    // gets saved with that progress.
    auto mission = Database::Missions()->GetMissonById(55);
    Player::DistrictData()->OnSaveDistrictProgress(won, mission->honey, mission->elixir);
}
// Only reports to the server: unlike MarkMissionAsFinished it saves no progress here and handles
// no rewards. The mission's elixir travels under the name "flowers_stolen".
void TutorialEvents::MarkFirstDistrictMissionAsFinished(int missionId) {
    auto mission = Database::Missions()->GetMissonById(missionId);
    Network::HandledRequest()->RequestCompleteMission(New<DataPacket>(
        Json::Object("districtId", "District 0", "attackId", missionId, "stars", 3, "total_progress", 100,
                     "honey_stolen", mission->honey, "flowers_stolen", mission->elixir, "killedUnits", Json::List())));
}
void TutorialEvents::OnFirstCombatEnd() {
    Player::Inventory()->AddItem("21007", 1, CollectionItemType::avatars, true, "");
    ForceRunNextTutorial("COLLECT_FIRST_REWARD");
}
void TutorialEvents::CompleteDumboEarly() { Battle()->Helper->CompleteMissionEarly(); }
void TutorialEvents::LeaveCombatInstant() {
    // Does nothing when the player is already at home.
    if (!WorldSettingsData::Current().isHomeWorld) Display()->ReturnHomeNow(false);
}
void TutorialEvents::ReceiveItemsManually() { Battle()->Helper->ReceiveManualItems(); }
void TutorialEvents::ReactivateCombatFinish() { Battle()->Helper->TutorialResultWindowCaseShow(); }
void TutorialEvents::ContinueWithRewards() { GameUI::GetWindow<UIWindowCombatResult>()->CheckLootboxes(); }
void TutorialEvents::OnReturnHomeFromCombat() { GameUI::GetWindow<UIWindowCombatResult>()->OnGoHome(); }
void TutorialEvents::SpecialDistrictInit() { DistrictsWorld::Instance->CustomInitializeNodeAndSelect(); }
void TutorialEvents::SetForcedActiveNode() {
    // The district's nodes are set up first, so that there is an active one to select.
    SpecialDistrictInit();
    DistrictsWorld::Instance->SelectActiveNodeTutorial();
}
// Gives one object for each entry, in the same order and with duplicates kept; an empty input
// gives an empty list.
Json TutorialEvents::GetDestroyedBuildings(const List<TutorialEvents_testData>& data) const {
    Json list = Json::List();
    for (auto& entry : data) list.Add(Json::Object("id", entry.id, "destroyer", entry.destroyer));
    return list;
}

// ---- The rules of these battles ------------------------------------------------------------------------------------

void TutorialEvents::ToggleEpicHacksEnable() {
    CSimulationHacks::SetutorialOverride(TutorialCombatType::TutorialAttack1);
}
void TutorialEvents::ToggleEpicHacksDisable() { CSimulationHacks::RemoveTutorialOverrides(); }
// A static flag, so it isn't tied to one battle or unit. A step that sets it needs a later one
// that calls EpicCombatDamageEnable.
void TutorialEvents::EpicCombatDamageDisable() { CSimulationHacks::PreventAllDamage = true; }
void TutorialEvents::EpicCombatDamageEnable() { CSimulationHacks::PreventAllDamage = false; }
// Only 1 allows deploying; any other number forbids it.
void TutorialEvents::ToggleAllowDeploy(int state) { container->EpicCombatAllowDeploy = state == 1; }
// Puts the ordinary rules back in one call, so a step needn't undo the overrides and the deploy
// lock separately.
void TutorialEvents::OnEpicCombatDone() {
    ToggleEpicHacksDisable();
    ToggleAllowDeploy(1);
}

// ---- The deploy bar ------------------------------------------------------------------------------------------------

static Ptr<CombatInventoryItem> Card(int index) { return CombatInventory::Current()->Items[index]; }
static void Select(int index) { CombatInventory::Current()->OnSelectItem(Card(index)); }

void TutorialEvents::EpicCombatSelectNoneTroop() { CombatInventory::Current()->DeselectAll(); }
void TutorialEvents::PreselectFollowersInCombat() { Select(0); }
void TutorialEvents::EpicCombatSelectOtherTroop() { Select(1); }
void TutorialEvents::SelectSecondInventoryItem() {
    // Waits a quarter of a second before picking the card, with the bar itself as the owner of the
    // delay.
    Tweens::After(0.25f, CombatInventory::Current(), [] { Select(1); });
}
void TutorialEvents::EpicCombatPrepareToUseAbility() {
    // The repeat is intended. A single Select(0) is what PreselectFollowersInCombat does to pick
    // the card; choosing it again asks for its ability.
    Select(0);
    Select(0);
}
// Plays a whole deployment for the player. The hero's card is enabled before it is selected, the
// touch at (3, 0, 3) then applies to the selected card, and the second card is picked at the end
// so that the next touch no longer concerns the hero.
void TutorialEvents::DeployFakeCapo() {
    As<CombatInventoryHero>(Card(0))->EnableExistance();
    Select(0);
    Battle()->PublicTouch({3, 0, 3});
    Select(1);
}

// Searches what the current battle draws, not the home base, so it finds the turret under attack.
static Ptr<CsBuildingVisuals> FindTurret() {
    return CSimulationWorld::Instance->combatDraw->FindBuilding(BuildingType::VelmoTurret);
}
void TutorialEvents::LaunchCapoAbility() {
    const Vector3 turret = FindTurret()->Object()->Position();
    auto hero = As<CombatInventoryHero>(Card(0));
    Select(0);
    // Marked after the card is selected and before the touch is sent, so that the touch on the
    // turret's place is taken as an ability and not as a deployment.
    hero->pendingAbilityActivation = true;
    Battle()->OnWorldTouchWithAbilty(turret, hero);
    Select(1);
}
void TutorialEvents::DeployBunchOfTroops() { TutorialRegistry::Instance->DeployBunchOfTroops(); }
void TutorialEvents::LaunchAbility() {
    auto bomb = Pooling::GetObject(ProjectileType::Nuke);
    auto world = Velmo::Game::Instance->ActiveWorld();
    if (!bomb || !world) return;
    // The chain sets the target and the range before Release, which comes last because it lets the
    // bomb go. No initiator is given, so no unit counts as its thrower.
    bomb->Get<ProjectileBase>()
        ->Initialize(Vector3())
        ->SetInitiatorObj(nullptr)
        ->SetTargetChunk(world->GetChunk(Vector3(-4.54f, 0, -2.77f)))
        ->SetRange(3)
        ->Release();
}

// ---- The display ---------------------------------------------------------------------------------------------------

void TutorialEvents::EnableAbilityPoints() { Display()->EnableAbilityPoints(); }
void TutorialEvents::EnableCombatRating() { Display()->EnableCombatRating(); }
void TutorialEvents::EnableInventory() { CombatInventory::Current()->EnableInventory(); }
void TutorialEvents::DisableInventory() {
    CombatInventory::Current()->DisableInventoryVisually();
    Display()->ShowHint("");  // it tells what to do with the cards
}
void TutorialEvents::TutorialCombatTextShow() { GameUI::tutorialArrows()->ShowTutorialCombatText(); }
void TutorialEvents::TutorialCombatTextHide() { GameUI::tutorialArrows()->HideTutorialCombatText(); }
void TutorialEvents::FadeInCombat() { Display()->FadeInHomeAndHideStuffShouldBeHidden(); }

// ---- Where to deploy -----------------------------------------------------------------------------------------------

static void ShowWhere(const Vector3& from, const Vector3& to, int unit, const char* line = "") {
    TutorialRegistry::Instance->StartTutorialGhostSpawn(from, to, unit, 1, line);
}
// The way ends at 0.7 of the deploy position, so the ghost runs towards the middle of the map:
// from 10 away it stops at 7.
void TutorialEvents::StartSpawnGhostsTutorial1() { ShowWhere(capoDeployPos, capoDeployPos * 0.7f, tutorialHero1); }
void TutorialEvents::StartSpawnGhostsTutorial2() {
    auto turret = FindTurret();
    // If the turret isn't found, the ghost runs to the middle of the map instead.
    ShowWhere({-7, 0, -4}, turret ? turret->Object()->Position() : Vector3(), tutorialHero1);
}
void TutorialEvents::StartSpawnSecondCombatFollowers() {
    // Starts halfway along the line on which GetSecondMissionSpawnPosition picks random points, so
    // the hint lies in the middle of the real drop zone.
    ShowWhere(Lerp(followerDropStart, followerDropEnd, 0.5f), FindTurret()->Object()->Position(), 9002,
              "SECOND_COMBAT");
}
void TutorialEvents::StartSpawnThirdCombatFollowers() {
    ShowWhere(Lerp(followerDropStartThird, followerDropEndThird, 0.5f), FindTurret()->Object()->Position(), 9002,
              "THIRD_COMBAT");
}
void TutorialEvents::StopSpawnGhosts() { TutorialRegistry::Instance->StopTutorialGhostSpawn(); }
Vector3 TutorialEvents::GetSecondMissionSpawnPosition() const {
    // A share of 0 gives the start of the line, 1 its end and 0.5 its middle, so the result never
    // leaves the line.
    return Lerp(followerDropStart, followerDropEnd, Random::Shared().Range(0.0f, 1.0f));
}
Vector3 TutorialEvents::GetThirdMissionSpawnPosition() const {
    return Lerp(followerDropStartThird, followerDropEndThird, Random::Shared().Range(0.0f, 1.0f));
}

// A soldier that can be seen through runs along the way on which the player shall drag.
void TutorialEvents::CreateCombatGhostSoldier(int spawnFollower) {
    // With 0 the previous ghost goes before the new one comes. With any other value it runs on,
    // and GhostSoldierPub then refers only to the newest.
    if (spawnFollower == 0) RemoveCombatGhostSoldier(GhostSoldierPub);
    auto registry = TutorialRegistry::Instance;
    auto unit = Database::Characters()->GetCharacterData(registry->_unitId);
    Ref<SceneObject> soldier = unit->GetLevelPrefab(registry->_ghostSpawnLevel)->Copy(nullptr);
    GhostSoldierPub = soldier;
    // Both helpers must be registered as tutorial targets before this runs, as their places are
    // read straight away.
    auto place = [](const char* id) { return TutorialRegistry::GetTargetObjectById(id)->Object()->Position(); };
    Vector3 from = place("SpawnDeployHelper"), to = place("SpawnDeployHelperEndPos");
    // Flying units are drawn at three quarters of their size. Start and end are both raised by 5,
    // so the slope of the way stays the same.
    if (unit->IsAirUnit()) {
        soldier->SetLocalScale(0.75f);
        from.y += 5;
        to.y += 5;
    }
    soldier->SetPosition(from);
    soldier->SetActive(true);
    // Comes after SetPosition, since the direction depends on where the soldier stands.
    soldier->LookAt(to);
    // A model without an animator still glides along the way, only without running.
    if (auto moves = soldier->GetBelow<Animator>(true)) {
        moves->SetInt("State", 1);
        moves->SetTrigger("Run");
        moves->speed = 1;
    }
    // Works on a copy, because setting the colour on the shared material would make everything
    // else that uses it half transparent too.
    auto glass = Material::Copy(*Database::Materials()->WorldObjectsTransparentSecondary);
    glass->SetColor("_BaseColor", Color(1, 1, 1, 0.5f));
    for (auto* skin : soldier->GetAllBelow<engine::SkinnedRenderer>()) skin->SetMaterial(glass);
    // Unscaled time keeps the run at 2.5 seconds even if the game is slowed or paused. The
    // callback holds this very soldier, so it removes the right one even when a newer ghost has
    // taken over GhostSoldierPub.
    Tweens::Move(soldier, to, 2.5f).Unscaled().OnComplete([this, soldier] { RemoveCombatGhostSoldier(soldier); });
}
void TutorialEvents::RemoveCombatGhostSoldier(Ptr<SceneObject> ob) {
    // Null is expected: the first ghost has no predecessor to remove.
    if (!ob) return;
    // The field is cleared only for the newest ghost. An older one that reaches its goal must not
    // make the field lose the one still running.
    if (GhostSoldierPub == ob) GhostSoldierPub = nullptr;
    ob->Destroy();
}
