/*
 * Turns the village data in the static session fields into a running battle and passes the
 * player's input to it. Init builds a scenario for a replay, a defense or an attack, creates the
 * combat from it and prepares the drawing and the chunks. From then on OnFixedTick advances the
 * host and lets the reporter, `network`, send what was recorded. Touched points become hundredths
 * of a cell before they reach the host. Replays have no reporter, so its users test it first.
 */
#include "game/combat/flow/CSimulationWorld.h"

#include "engine/physics/Physics.h"
#include "game/combat/flow/CSimulationNetwork.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatInventoryHero.h"
#include "game/combat/flow/hud/SpriticlePool.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/core/events/EventManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/pools/GameElemetPool.h"
#include "game/core/runtime/Layer.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/config/DataStorageInterface.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/records/BattleLogData.h"
#include "game/economy/vip/VipInfo.h"
#include "game/layout/LandPlotManager.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/worldentry/districts/MissionHelper.h"

FIELDS(CSimulationWorld, combatDraw)
FIELDS(CSimulationObjectPool)

Ref<CSimulationWorld> CSimulationWorld::Instance;
Session<Shared<CombatVillageDataJson>> CSimulationWorld::villageData;
Session<Json> CSimulationWorld::villageJSON;

// Null when there is no game or no combat part around the battle, so callers need a fallback.
static Ptr<CombatHelper> Helper() {
    Ptr<Velmo::Game> game = Velmo::Game::Instance;
    return game && game->Combat() ? game->Combat()->Helper.Get() : nullptr;
}

void CSimulationWorld::Init() {
    if (!villageData) return;
    // Init can run again on the same component, and MakeScenario makes a reporter only for battles
    // that report. Without this reset a replay would keep the reporter of the attack before it.
    network = {};
    const WorldSettingsData settings = villageData->settings;
    if (Ptr<Velmo::Game> game = Velmo::Game::Instance) game->ChangeWorldToCombat(settings);
    // Has to come before MakeScenario: it fills the inventory bar from which MakeAttacker may read
    // the army.
    CombatHelper::SetUniversalAfter(villageData);
    CombatInstance::visualize = true;
    combatDraw->SetEnabled(true);

    Shared<CSimulationScenario> scenario = MakeScenario();
    if (!scenario) return;
    host.combat = std::make_unique<CombatInstance>(scenario);
    // Raised once the combat exists, so a listener can already reach it through CurrentCombat.
    CSimulationEvents::OnMatchStarted.Raise();
    combatDraw->Init(scenario->MapSize());
    combat()->Logic->SetToStepZero();
    if (Ptr<LandPlotManager> plots = LandPlotManager::Instance)
        StartRoutine(plots->LoadLandDecorations(Velmo::Game::Instance->SecondaryWorld(), villageData));
    GenerateChunks();
}

// None for a replay whose data hold no battle.
Shared<CSimulationScenario> CSimulationWorld::MakeScenario() {
    const WorldSettingsData& settings = villageData->settings;
    // Tested before isReplay, because CombatHelper sets that flag on shared battles too and they
    // would then be looked for under the reply key.
    if (auto replay = As<BattleReplayVillageDataJson>(villageData))
        return CSimulationScenario::FromReplay(replay->reply, settings);
    if (settings.isReplay) {
        const Json reply = villageJSON["reply"];
        if (!reply.Present()) return {};
        // The reply is either an object, which is written back to text, or text already.
        return CSimulationScenario::FromReplay(reply.IsObject() ? reply.Write() : reply.Text(), settings);
    }
    Shared<DefenseDeployStructure> defense;
    if (settings.isDefense)
        defense = DataStorageInterface::GetDefenseMissionFile(
            settings.IsDefenseTutorial() ? settings.specialIdentifier : Format("{0}", settings.missionIndex));
    auto scenario = New<CSimulationScenario>(villageJSON.Write(), settings, MakeAttacker(settings, defense));
    if (defense) scenario->SetDefense(defense);
    // Replays have returned by now, so they get no reporter. A sandbox gets one only in the
    // special tutorial.
    if (!settings.isSandbox || settings.IsSpecialTutorial()) MakeReporter();
    return scenario;
}

// Takes the army from the first source that applies: the defense mission's file, the state that
// the server sent, or the inventory bar. A defense without a file yields an attacker without
// units, not null.
Shared<CSimulationScenario::AttackerState> CSimulationWorld::MakeAttacker(
    const WorldSettingsData& settings, const Shared<DefenseDeployStructure>& defense) {
    auto attacker = New<CSimulationScenario::AttackerState>();
    if (settings.isDefense) {
        if (defense) attacker->units = defense->GetCharacterList();
        return attacker;
    }
    // The server computes the battle with the army that it sent.
    auto base = As<MultiplayerVillageDataJson>(villageData);
    if (base && base->state && !settings.isSandbox) return New<CSimulationScenario::AttackerState>(*base->state);
    Ptr<Velmo::Game> game = Velmo::Game::Instance;
    if (game && game->vipInfo) {
        attacker->vipLevel = game->vipInfo->vipLevel;
        attacker->hasPremium = game->vipInfo->hasPremium;
    }
    Ptr<CombatHelper> helper = Helper();
    attacker->abilityPoints = helper ? helper->GetStartingCombatPoints() : 100;

    if (Ptr<CombatInventory> bar = CombatInventory::Current())
        for (Ptr<CombatInventoryItem> item : bar->Items) {
            // A group adds one entry for each squad, a hero goes to its own list, and another item
            // with data adds one entry. An item without data adds nothing.
            if (auto group = As<CombatInventoryGroup>(item)) {
                for (const auto& squad : group->_units) attacker->units.Add(squad->ToCharInfo());
            } else if (auto hero = As<HeroInstanceInfo>(item->iData)) {
                attacker->heroes.Add(hero);
            } else if (item->iData) {
                attacker->units.Add(item->iData->ToCharInfo());
            }
        }

    Ptr<TutorialContainer> tutorial = game ? game->Tutorial.Get() : nullptr;
    // These units come on top of what the bar holds, 100 of each kind. A missing tutorial
    // container counts as not completed, so they are added then too.
    if (CSimulationHacks::IsTutorialAttack1() && !(tutorial && tutorial->IsDumboCompleted())) {
        auto add = [&](CharacterType type, int level) { attacker->units.Add({int(type), level, 100, false}); };
        add(CharacterType::Brute, CSimulationHacks::NewCombatBouncerLevel);
        add(CharacterType::Marine, CSimulationHacks::NewCombatGunnerLevel);
        add(CharacterType::FlyingWhale, CSimulationHacks::NewCombatBomberLevel);
        add(CharacterType::Colossus, CSimulationHacks::NewCombatColosusLevel);
        add(CharacterType::Helicopter, CSimulationHacks::NewCombatDestroyerLevel);
    }
    return attacker;
}

void CSimulationWorld::MakeReporter() {
    network = New<CSimulationNetwork>();
    auto opponent = As<MultiplayerVillageDataJson>(villageData);
    if (!opponent) return;
    if (opponent->user) network->defenderId = opponent->user->id;
    network->openedAt = opponent->openedAt;
    // With the server's opening time both sides count from the same moment; 0 means that it gave
    // none, and the game's own clock is used. Without multiplayer data begunAt stays 0.
    network->begunAt = opponent->openedAt ? opponent->openedAt : TimeHelper::GameTimestamp();
}

// Needs an existing combat and keeps its scenario. The drawing is enabled again because
// OnFixedTick turns it off when a battle ends.
void CSimulationWorld::ResetCombatField() {
    combatDraw->SetEnabled(true);
    combatDraw->Init(combat()->Scenario->MapSize());
    combat()->ResetField();
}

void CSimulationWorld::FinishCombat() {
    if (network)
        network->FinishCombat();
    else if (Ptr<CombatHelper> helper = Helper())
        helper->JustShowResultWindow();
}

void CSimulationWorld::Clear() {
    combatDraw->Clear();
    combatDraw->SetEnabled(false);
    host.combat = {};
    network = {};
    if (Ptr<Velmo::Game> game = Velmo::Game::Instance; game && game->SpriticlePool) game->SpriticlePool->Clear();
}

void CSimulationWorld::OnStartBattle(const Json& data) {
    if (!data["BattleTime"].IsNumber() || !villageData || !combat()) return;
    const int seconds = data["BattleTime"].Int();
    villageData->settings.combatTime = seconds;
    WorldSettingsData::SetCurrent(villageData->settings);
    // The settings above and the scenario must agree on the length. The scenario counts in steps,
    // 50 to a second: 7 seconds give a last step of 350.
    combat()->Scenario->other.lastStep = CSConverter::Seconds(float(seconds));
    Log::Info(Format("Has data battle time from server {0}", seconds));
}

bool CSimulationWorld::IsOnMap(const Vector3& position) const {
    const int2 cell = GetSorvikPos(position);
    // The signs are tested before the division, which rounds toward zero: a cell of -1 would
    // otherwise count as chunk 0 and pass.
    if (cell.x >= 0 && cell.y >= 0 &&
        host.PositionIsValid(cell.x / CSConverter::ChunkSize, cell.y / CSConverter::ChunkSize))
        return true;
    SystemMessages::AddWarningMessage(Words("warning_battleRed"));
    return false;
}

void CSimulationWorld::AddDeploy(const Vector3& position, Ptr<CombatInventoryItem> container) {
    AddDeploy(position, container->iData, TeamType::Friendly);
}
void CSimulationWorld::AddDeploy(const Vector3& position, const Shared<UnitRecruitmentCombatContainer>& data,
                                 TeamType team) {
    if (IsOnMap(position)) host.AddDeploy(GetSorvikPos(position), data, team);
}
void CSimulationWorld::AddFlag(const Vector3& position, const std::string& flag) {
    host.AddFlag(GetSorvikPos(position), flag);
}
void CSimulationWorld::AddAbility(const Vector3& position, Ptr<CombatInventoryHero> container) {
    host.AddAbility(GetSorvikPos(position), *container->commander, container->actability);
}

List<Vector3> CSimulationWorld::GetDeployableChunks(const Vector3& position, float radius) {
    List<Vector3> places;
    // The host takes hundredths but answers in whole cells, which is what GetSorvikVector3
    // expects.
    for (int2 cell : host.GetDeployableChunks(GetSorvikPos(position), radius))
        if (PositionIsValid(cell.x, cell.y)) places.Add(GetSorvikVector3(cell));
    return places;
}

// The origin moves from the map's center to its corner, field x runs against scene z, and field y
// runs along scene x. On a map of 46 by 46, (-22.5, 0, 21.75) gives x = (23 - 21.75) * 100 = 125
// and y = (-22.5 + 23) * 100 = 50.
int2 CSimulationWorld::GetSorvikPos(const Vector3& position) const {
    const int2 size = combat()->Scenario->MapSize();
    return {ToInt((float(size.x) * 0.5f - position.z) * 100), ToInt((position.x + float(size.y) * 0.5f) * 100)};
}
// Takes whole cells, so a result of GetSorvikPos must be divided by 100 first.
Vector3 CSimulationWorld::GetSorvikVector3(int2 cell) const {
    const int2 size = combat()->Scenario->MapSize();
    return {float(cell.y) - float(size.y) * 0.5f, 0, float(size.x) * 0.5f - float(cell.x)};
}
// Gives (0, 0), which is also the map's corner, when the ray hits nothing within 300 units.
int2 CSimulationWorld::CurrentMousePos() const {
    const Ray ray = Velmo::Game::Instance->MainCamera()->RayAt(Input::PointerPosition());
    const engine::RayHit hit = engine::Physics::Raycast(ray, 300, uint32_t(Layer::Bits::TouchMask));
    return hit ? GetSorvikPos(hit.point) : int2();
}

int CSimulationWorld::maxSizeWidth() const { return combat()->Settings().sizeWidth; }
int CSimulationWorld::maxSizeHeight() const { return combat()->Settings().sizeHeight; }

void CSimulationWorld::GenerateChunks() {
    // The host asks back for each footprint by building id. An unknown id or a missing database
    // gives none; the last value marks traps.
    host.GenerateChunks(*villageData, [](int id) -> std::optional<CombatHost::Footprint> {
        Ptr<BuildingData> type = Database::Instance ? Database::Buildings()->GetBuildingDataById(id) : nullptr;
        if (!type) return {};
        return CombatHost::Footprint{type->size(), type->length(), type->buildingGroup() == BuildingGroup::Traps};
    });
}

void CSimulationWorld::OnFirstFrame() {
    // Set before Init, since CurrentCombat finds the battle through it.
    Instance = this;
    Init();
}

void CSimulationWorld::OnEnabled() {
    CSimulationScenario::GetAvailableLoot = &MissionHelper::GetAvailableLoot;
    CSimulationEvents::OnClear.Add(this, &CSimulationWorld::Clear);
    // The reporter is looked up when the event fires, because each Init replaces it.
    CSimulationEvents::OnCombatStarted.Add(this, [this] {
        if (network) network->CombatStarted();
    });
    EventManager::StartListening(GameEvent::StartBattle, this, &CSimulationWorld::OnStartBattle);
}
void CSimulationWorld::OnDisabled() {
    CSimulationScenario::GetAvailableLoot = {};
    CSimulationEvents::OnClear.RemoveOwner(this);
    CSimulationEvents::OnCombatStarted.RemoveOwner(this);
    EventManager::StopListening(GameEvent::StartBattle, this, &CSimulationWorld::OnStartBattle);
}

void CSimulationWorld::OnFixedTick() {
    const CombatHost::Tick tick = host.RunTick();
    // Comes before the test for the end, so a report from the last step is still sent.
    if (tick.hasReport && network) network->SendActionsToServer();
    if (!tick.hasEnded) return;
    combatDraw->OnFrame();  // shows what the last step did
    combatDraw->SetEnabled(false);
}

void CSimulationObjectPool::OnFirstFrame() {
    if (Ptr<GameElemetPool> pool = GameElemetPool::Instance) pool->RegisterBattlePoolContainer(Object());
}
void CSimulationObjectPool::OnDestroyed() {
    if (Ptr<GameElemetPool> pool = GameElemetPool::Instance) pool->UnRegisterBattlePool();
}
