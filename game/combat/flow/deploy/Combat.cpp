/*
 * Decides what a touch on the battlefield does with the selected card and whether an online attack
 * may begin. A touch runs from OnWorldTouch to DeployOne, which hands heroes and squads to the
 * simulation and lets the family's card send its own troops. An attack request passes CanAttack
 * and then the price check before the world loader gets it. OnCreated finds the neighbours on the
 * same scene object, on which the state queries and the mission log depend.
 */
#include "game/combat/flow/deploy/Combat.h"

#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/SubStatsManager.h"
#include "game/boot/SystemController.h"
#include "game/characters/scene/CharacterEffects.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/CombatInventoryHero.h"
#include "game/combat/flow/deploy/CombatScenario.h"
#include "game/combat/presentation/motion/TransformScripts.h"
#include "game/combat/scenebattle/Infantry.h"
#include "game/core/events/DataObject.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/pools/Pooling.h"
#include "game/core/util/BattleHelper.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/records/VillageDocuments.h"
#include "game/economy/resources/CashManager.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/grid/ChunkZoning.h"
#include "game/world/grid/World.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(Combat, BASE(BaseBehaviour))

static void Warn(const std::string& key) { SystemMessages::AddWarningMessage(Words(key)); }

// ---- Touches -------------------------------------------------------------------------------------------------------

void Combat::OnWorldTouch(const Vector3& position) {
    auto bar = CombatInventory::Current();
    // justAutoSwitched blocks the rest of a press during which the bar changed cards by itself;
    // CombatInventory::OnFrame clears it at the next press. Without it, one long touch would run
    // on into the next card's units.
    if (bar && bar->IsSelected() && !bar->justAutoSwitched) DeployOne(position, bar->SelectedItem());
}

static void RemoveGhostSoldier() {
    // The ghost soldier belongs to the tutorial, so after its end there is nothing to remove.
    if (Tutorial::IsDone()) return;
    if (Ptr<TutorialEvents> events = Tutorial::Instance()->Events)
        events->RemoveCombatGhostSoldier(events->GhostSoldierPub);
}

static bool IsSoldierOrMachine(const CombatInventorySquad& squad) {
    return squad.unitData && (squad.unitData->IsInfantryUnit() || squad.unitData->IsMachineryUnit());
}

// Whether the card may have more to send, or holds an ability back.
bool Combat::DeployOne(const Vector3& position, Ptr<CombatInventoryItem> item) {
    Ptr<CSimulationWorld> battle = CSimulationWorld::Instance;
    if (!battle || !battle->combat()) return false;
    if (auto hero = As<CombatInventoryHero>(item)) {
        // A living hero with a pending ability isn't sent again; the ability goes through
        // OnWorldTouchWithAbilty.
        if (hero->pendingAbilityActivation && hero->IsAlive()) return true;
        if (hero->iData->UnitsReadyToCombat < 1) return false;
        RemoveGhostSoldier();
        battle->AddDeploy(position, item);
        return false;
    }
    if (auto squad = As<CombatInventorySquad>(item); squad && IsSoldierOrMachine(*squad)) {
        // The card's count isn't lowered here but in UpdateAfterUsage, when the simulation reports
        // the unit as used. That is why true is returned after the last unit, too.
        if (!squad->AnyLeft()) return false;
        battle->AddDeploy(position, item);
        return true;
    }
    if (auto group = As<CombatInventoryGroup>(item)) {
        // One touch sends the whole group, so there is no more to ask of this card.
        group->DeployTroops(position);
        return false;
    }
    // Reached with no item, or with a squad that is neither infantry nor machinery.
    Warn("warning_battleUnit");
    return false;
}

void Combat::SelectNextCombatInventoryItem() {
    auto bar = CombatInventory::Current();
    if (!bar) return;
    // Searches from the start of the bar, not from the selected card. The flag is set even if the
    // selection stays the same, so sending goes on only after a new press.
    for (Ptr<CombatInventoryItem> item : bar->Items) {
        if (!item->AnyLeft()) continue;
        if (!bar->IsSelected(item)) bar->OnSelectItem(item);
        bar->justAutoSwitched = true;
        return;
    }
}

void Combat::OnWorldTouchWithAbilty(const Vector3& position, Ptr<CombatInventoryHero> hero) {
    if (hero && hero->pendingAbilityActivation) hero->UseAbility(position);
}

// ---- Attacks on other players --------------------------------------------------------------------------------------

static bool HasFamilyFighters() {
    auto hideout = Player::PrimaryWorld()->GetBuilding<FamilyHideout>();
    // Healcopters alone don't make an army: a hideout with 3 of them and nothing else gives false.
    return hideout && hideout->troops.Any(
                          [](auto& troop) { return troop.id != int(CharacterType::Healcopter) && troop.amount > 0; });
}

bool Combat::ServersStay() {
    if (SystemController::MaintenanceIsPending) Warn("error_cant_attack_maintenance");
    return !SystemController::MaintenanceIsPending;
}
bool Combat::CanAttack() {
    if (!ServersStay()) return false;
    // One available hero is enough. Units, family fighters and an unfinished tutorial count only
    // after that; during the tutorial an attack is allowed even with an empty army.
    if (!Managers::Heroes()->GetAvailableHeroesForBattle().Empty()) return true;
    if (Managers::Recruitment()->CurrentAttackUnitCount() > 0 || HasFamilyFighters() || !Tutorial::IsDone())
        return true;
    // From here on the player has nobody to send, so open districts are closed before the
    // recruiting lesson is shown.
    if (Velmo::Game::Instance->IsDistrictsOpen) Velmo::Game::Instance->UISingleton->CloseDistricts(true);
    BattleHelper::TeachRecruiting();
    return false;
}

void Combat::RequestOnlineCombat(bool isFromNextButton) {
    // Stored before the checks, so that RequestAgain repeats the request with the same origin even
    // if this one is refused.
    lastBool = isFromNextButton;
    if (!CanAttack()) return;
    // A yes starts the whole request anew, with maintenance, army and price checked again, since
    // they may have changed while the player was deciding. A no ends it.
    std::function<void(bool)> again = Bound(this, [this](bool yes) { yes ? RequestAgain() : void(); });
    if (CashManager::Agrees({.price = Velmo::Game::Instance->BattleSearchCost(), .resource = ResourceType::Cash},
                            again))
        Managers::WorldLoader()->OnMultiplayerAccept(true, isFromNextButton);
}

// Without a manager, as before OnCreated, both this and the warm-up query answer false.
bool Combat::IsCombat() const { return Manager && Manager->State() == MatchState::Battle; }
bool Combat::IsCombatWarmUp() const { return Manager && Manager->State() == MatchState::Warmup; }

// ---- Small things --------------------------------------------------------------------------------------------------

bool Combat::CanUseToDeploy(Ptr<Chunk> chunk) {
    if (!chunk) return false;
    auto zone = chunk->world()->Object()->Get<ChunkZoning>();
    // Needs both a place outside the zone and a chunk that doesn't block units. Any other chunk is
    // refused, and the zone, if the world has one, is shown even when the chunk itself was the
    // obstacle.
    if (!(zone && zone->Contains(chunk)) && !chunk->IsBlockingUnits()) return true;
    if (zone) zone->Show();
    return false;
}

void Combat::LogUse(const char* what) {
    // Units in a replay were already used once in the real battle, so they aren't logged again.
    if (WorldSettingsData::Current().isReplay) return;
    const CombatType kind = WorldSettingsData::Current().combatType;
    if (kind == CombatType::Multiplayer) GameplayAnalytics::LogCustomAction("Combat", "Multiplayer", "Default", what);
    // A mission is logged only if the helper knows its data; kinds other than multiplayer and
    // mission leave no entry.
    if (auto mission = Helper ? Helper->missionData() : nullptr; mission && kind == CombatType::Mission)
        GameplayAnalytics::LogCustomAction("Combat", "Mission", mission->districtID, mission->ID, what);
}

Vector3 Combat::RandomCircle(float angle, const Vector3& centre, float radius) {
    // Converts degrees to radians. Nothing is random here: 0 degrees points along +z and 90 along
    // +x, so 90 degrees around (1, 0, 1) with radius 2 gives about (3, 0, 1). The height of the
    // centre is kept.
    const float a = angle * 0.017453292f;
    return {centre.x + std::sin(a) * radius, centre.y, centre.z + std::cos(a) * radius};
}

// ---- Its life ------------------------------------------------------------------------------------------------------

void Combat::OnCreated() {
    BaseBehaviour::OnCreated();
    Manager = Object()->Get<CombatManager>();
    Helper = Object()->Get<CombatHelper>();
    Scenario = Object()->Get<CombatScenario>();
}
void Combat::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    Velmo::Game::Instance->onEvent.AddListener(this, [this](const std::string& event, const Shared<DataObject>&) {
        if (event != "GAME_WORLD_CHANGED") return;
        // The old subscription ends before the new one begins, and the ratings are refreshed once
        // the new world is in place.
        UnsubscribeWorld();
        SubscribeWorld();
        RefreshRatings();
    });
}
void Combat::OnDestroyed() {
    BaseBehaviour::OnDestroyed();
    UnsubscribeWorld();
}
