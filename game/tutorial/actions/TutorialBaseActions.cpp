/*
 * Carries out the tutorial's steps at the home base: lending soldiers, staging a small fight at
 * the turret, and leading the first hero from his altar to the laboratory and to his weapon.
 * Buildings are looked up in the primary world at each call, so no step depends on an earlier one
 * having kept a pointer. Two things do carry over between calls: hasLentUnits links GetUnits to
 * RemoveAllCampUnits, and tempWeaponId links the weapon request to its answer. Steps that take
 * time report back by an event or a callback.
 */
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/hud/HomeUI.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/tutorial/actions/TutorialFlight.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/defence/DefenseBuilding.h"
#include "game/world/grid/Chunk.h"
#include "game/world/grid/World.h"
#include "game/world/people/EngineerHut.h"

static Ptr<World> Home() { return Player::PrimaryWorld(); }
static Ptr<DefenseBuilding> Turret() { return As<DefenseBuilding>(Home()->GetBuilding(BuildingType::VelmoTurret)); }

// ---- Buildings, builders, soldiers ---------------------------------------------------------------------------------

void TutorialEvents::BuildBuilding(int id) {
    Database::Buildings()->GetBuildingDataById(id)->Build();
    // Accepts the placement right after the build call, so the step doesn't wait for the player to
    // confirm the spot.
    WorldMoveHolder::Instance->OnAccept();
}
void TutorialEvents::ForceSpawnBuilder() {
    if (auto hut = As<EngineerHut>(Home()->GetBuilding(BuildingType::VelmoEngineerHut))) hut->ForceSpawnBuilder();
}
void TutorialEvents::GunnerRendererSetActive(int state) { Turret()->renderer()->Object()->SetActive(state == 1); }

// Set by GetUnits and cleared by RemoveAllCampUnits; it is the only sign that the army holds
// soldiers the tutorial has lent.
Session<bool> TutorialEvents::hasLentUnits;

// The loan is booked twice: as one entry with the whole amount in the army data, and as single
// soldiers in the camp. GetUnits(9002, 20) adds one entry of 20 and then calls PlaceOnCamp 20
// times. The camp is chosen once before the loop, so all of them go to the same one.
void TutorialEvents::GetUnits(int id, int amount) {
    hasLentUnits = true;
    auto army = Managers::Recruitment();
    UnitData units;
    units.id = id;
    units.amount = amount;
    army->currentArmyData.units.Add(units);
    auto camp = Home()->GetFreeArmyCamp(1);
    for (int i = 0; i < amount; i++) army->PlaceOnCamp(id, false, camp);
}
// Whom the player trained stays.
void TutorialEvents::RemoveAllCampUnits() {
    if (hasLentUnits) Managers::Recruitment()->RemoveAllUnitsForTutorial();
    // Cleared after the removal, so a second call does nothing until GetUnits lends again.
    hasLentUnits = false;
}
void TutorialEvents::KillSomeUnitsOnPurpose() {
    // An army with room left is not touched. In a full one, two recruited soldiers of the reward
    // kind are entered as dead.
    if (!container->RecruitmentIsFull()) return;
    CharacterInfo dead;
    dead.id = Tutorial::TROOP_ID_REWARD;
    dead.type = CharacterInfo::recruited;
    dead.amount = 2;
    Player::Combat()->Helper->AddToNetworkDeathStack(dead, false, false);
}
void TutorialEvents::MakeBoxersRunHomeBase() {
    TutorialRegistry::Instance->StartRoutine(TutorialRegistry::Instance->TutorialBoxersSpawn());
    GameUI::Home()->FadeOutHome(false);
}

// Wherever the player has put it.
void TutorialEvents::FocusOnTurret() {
    if (auto turret = Turret()) TutorialFlight(turret->Object()->Position(), 0, 0.5f).KeepZoom().ThenFree().Fly();
}

// A short fight at home. The turret tells when all attackers are gone.
void TutorialEvents::AttackTurret() {
    auto turret = Turret();
    turret->fakeCombatLoop = true;
    // Starts the count afresh before the first attacker appears, so kills from an earlier run
    // don't count in this fight.
    KilledUnits = 0;
    auto cells = Home()->GetChunksInRadius(turret->Object()->LocalPosition(), 5);
    CharacterInfo attacker;
    attacker.id = FAKE_COMBAT_UNIT_ID;
    attacker.level = attacker.amount = 1;
    attacker.type = "spawned";
    // Takes every second cell so that the attackers don't stand side by side in the list's order:
    // 0, 2, 4 and so on. The loop also ends when the cells run out; 9 cells hold at most 5
    // attackers, on cells 0 to 8.
    for (int i = 0; i < FAKE_COMBAT_UNIT_AMOUNT && 2 * i < cells.Count(); i++) {
        auto unit = Velmo::Game::Instance->ActiveWorld()->SpawnCharacter(attacker, cells[2 * i]->worldPosition(),
                                                                         TeamType::Enemy);
        // A spawn that yields no unit is skipped. Each attacker asks for its own random front
        // chunk, so they needn't all run to one point.
        if (unit) unit->FindPrimaryWorldPathAndGo(turret->RandomFrontChunk()->worldPosition());
    }
}

// ---- The first hero ------------------------------------------------------------------------------------------------

static Ptr<HeroPedestal> FirstAltar() {
    auto altars = Home()->GetAllHeroesAltars();
    return altars.Empty() ? nullptr : Ptr<HeroPedestal>(altars[0]);
}

// Sends the hero from the first altar to the laboratory's nearest chunk and lets OnWalkFinished do
// the rest on arrival. If the hero or the laboratory is missing, nothing is changed and no
// callback follows.
void TutorialEvents::WalkCapoToCapoBase() {
    auto altar = FirstAltar();
    Ref<Hero> hero = altar ? altar->placedHero : nullptr;
    auto laboratory = Home()->GetBuilding(BuildingType::VelmoLaboratory);
    if (!hero || !laboratory) return;
    // The altar gives up the hero before he sets off; the local copy taken above keeps him at hand
    // for the walk.
    altar->placedHero = nullptr;
    float distance = 0;
    // The call needs a variable for the distance, but only the chunk matters here.
    auto door = laboratory->GetClosestChunk(hero->Object()->Position(), distance);
    hero->FindPrimaryWorldPathAndGo(door->worldPosition(),
                                    [this](Ptr<Character> arrived) { OnWalkFinished(Ptr<WorldObject>(arrived)); });
}
void TutorialEvents::OnWalkFinished(Ptr<WorldObject> ob) {
    // The hero's record goes back to its beginning: no altar, not available, level 1. The altar is
    // emptied after that.
    auto state = Managers::Heroes()->GetLocalHeroData(tutorialHero1)->ServerItem();
    state->SetAssignedAltar("");
    state->SetIsAvailable(false);
    state->isLocalData = false;
    state->Level = 1;
    if (auto altar = FirstAltar()) altar->RemoveOld();
    // Last, because an object given back to the pool may be handed out again.
    if (As<Character>(ob)) Pooling::ReturnObject(ob->Object());
}
void TutorialEvents::ResetBjronMat() {
    if (auto look = Pooling::GetHero(tutorialHero1)->LevelRenderer) look->ResetMaterial();
}
void TutorialEvents::ShowFakeGunAndSoldiers() {
    Tweens::After(2, this, [] { EventsManager::TellGame("ShowFakeGunAndSoldiersDone"); });
}

void TutorialEvents::AssignWeaponHack() {
    auto hero = Managers::Heroes()->GetLocalHeroData(tutorialHero1);
    auto weapons = Managers::Attachments()->GetAviableAttachments(hero->ClassType(), CapoAttachmentType::WEAPON);
    // Kept in a field because OnResponse takes the weapon's id from here and not from the server's
    // answer.
    tempWeaponId = weapons.Empty() ? "" : weapons[0]->id;
    // With no weapon to assign there is nothing to ask the server, so the event is told at once
    // and a step waiting for it can go on.
    if (weapons.Empty()) return EventsManager::TellGame("ServerAcceptedAssign");
    auto fields = Json::Object("heroId", tutorialHero1, "attachmentId", tempWeaponId);
    Network::Ask("AssignAttachment", fields,
                 Bound(this, [this](HandledNetworkResponse& answer) { OnResponse(answer); }), false);
}
void TutorialEvents::OnResponse(const HandledNetworkResponse& response) {
    // Local data follows the server: hero and weapon change only after an accepted request.
    if (!response.IsSuccessfull) return;
    Managers::Heroes()->GetLocalHeroData(tutorialHero1)->ServerItem()->AssignedWeaponId = tempWeaponId;
    EventsManager::TellGame("ServerAcceptedAssign");
    // The link is kept on both sides, the hero naming the weapon and the weapon naming the hero,
    // so both must change together.
    if (auto weapon = Managers::Attachments()->GetAttachmentServerDataByID(tempWeaponId))
        weapon->assignedCapo = tutorialHero1;
    // Only a hero who stands on the altar has a model here that needs to show the new weapon.
    if (auto altar = FirstAltar(); altar && altar->placedHero) altar->placedHero->RefreshLevelRenderer();
}
void TutorialEvents::RequestFreePremium() {
    Network::Ask("ClaimFreePremium", {},
                 Bound(this, [this](HandledNetworkResponse& answer) { OnReceivedFreePoints(answer); }));
}
