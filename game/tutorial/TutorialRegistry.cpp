/*
 * Lets tutorial steps find things on screen or in the world by id, and turns battle happenings
 * into named events. Targets enter the shared `AllTargets` map on their first frame or through
 * `RegisterWithId`, and a lookup that misses falls back to the active buttons. The drag hint uses
 * the same map: two helper targets are placed in the world, the finger is shown at the first, and
 * a restart of its animation may move both. Deaths and used abilities are heard between
 * `OnEnabled` and `OnDisabled`. Other parts fill rally points, deploy fixed troops and hand out
 * Christmas rewards.
 */
#include "game/tutorial/TutorialRegistry.h"

#include "game/account/Audio.h"
#include "game/army/RecruitmentManager.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/behaviour/Actions.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/events/kinds/UIWindowXmasChallengeEvent.h"
#include "game/gear/items/CollectionItem.h"
#include "game/shop/RewardItemUtility.h"
#include "game/tutorial/Pointers.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialWidgets.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/grid/World.h"

ENUM(JobTargetCamera, ui, world, district)
FIELDS(TutorialTarget, DynamicRegister, Id, targetCamera, attentionFocus, rotationOffset)
OPERATIONS(TutorialTarget, RegisterWithId, ToggleFocusAttentionElements)
FIELDS(TutorialRegistry)
OPERATIONS(TutorialRegistry, SetDeadFollowers, StopTutorialGhostSpawn, OnChangePosition, DeployBunchOfTroops,
           DeployTroopsNewCombat, ResetTutorialCounters, ClaimSavedRewards)
FIELDS(TutorialFingerEvents)
OPERATIONS(TutorialFingerEvents, AnimationReset, FingerPressed)

void TutorialTarget::RegisterWithId(const std::string& id) {
    // Targets with a fixed id register themselves on their first frame, so a call on one of them
    // changes nothing.
    if (!DynamicRegister) return;
    Id = id;
    TutorialRegistry::RegisterElement(Id, this);
}
void TutorialTarget::ToggleFocusAttentionElements(bool state) {
    if (attentionFocus) attentionFocus->SetActive(state);
}
void TutorialTarget::OnFirstFrame() {
    if (!DynamicRegister) TutorialRegistry::RegisterElement(Id, this);
}
void TutorialTarget::OnDestroyed() {
    // Another target may have registered under the same id since. Its entry must stay, and
    // `UnregisterElement` removes by id without looking at the target, so the check has to happen
    // here.
    if (TutorialRegistry::GetTargetObjectById(Id) == this) TutorialRegistry::UnregisterElement(Id, this);
}

void TutorialRegistry::RegisterElement(const std::string& id, Ptr<TutorialTarget> target) {
    // A later target with the same id takes the place of the earlier one. Without a registry, or
    // with an empty id, the registration is dropped.
    if (Instance && !id.empty()) Instance->AllTargets.Set(id, target);
}
void TutorialRegistry::UnregisterElement(const std::string& id, Ptr<TutorialTarget>) {
    if (Instance) Instance->AllTargets.Remove(id);
}
// Every button can be pointed at by its element id.
static Ptr<TutorialTarget> MakeTargetOfButton(const std::string& id) {
    for (auto* button : SceneObject::FindAll<UIGameButton>()) {
        // Several buttons may share an element id, for example on different screens; the first
        // active one found is taken.
        if (button->elementId != id || !button->IsActive()) continue;
        auto target = button->Object()->Need<TutorialTarget>();
        // Must be set before `RegisterWithId`, which returns at once for a target that isn't
        // dynamic. It also keeps `OnFirstFrame` from registering the target a second time.
        target->DynamicRegister = true;
        target->RegisterWithId(id);
        return target;
    }
    return nullptr;
}
// Looks in the map first and scans all buttons only on a miss. A button found that way is
// registered, so the next lookup gets it from the map. The result is null if nothing matches, and
// callers must expect that.
Ptr<TutorialTarget> TutorialRegistry::GetTargetObjectById(const std::string& id) {
    if (!Instance || id.empty()) return nullptr;
    auto known = Instance->AllTargets.Get(id, {});
    return known ? known.Get() : MakeTargetOfButton(id);
}
void TutorialRegistry::SetDeadFollowers(int count) {
    deadFollowers = count;
    // Sent on each call with a count above zero, not just when the first follower dies.
    if (count > 0) EventsManager::TellGame("EnoughFollowersDead");
}
Ptr<TuturialStepContainer> TutorialRegistry::Step() {
    // Looked up on first use and then kept. A lookup that finds nothing leaves `_step` empty, so
    // the next call tries again; `Core` works the same way.
    if (!_step) _step = Tutorial::Instance()->GetAcademyItemById("SIMPLE_JOB_HINT");
    return _step;
}
Ptr<Velmo::Building> TutorialRegistry::Core() {
    if (!_core) _core = Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoHeadquarters);
    return _core;
}

// ---- Where the player shall drag -----------------------------------------------------------------------------------

static constexpr const char *DragStart = "SpawnDeployHelper", *DragEnd = "SpawnDeployHelperEndPos";
static constexpr float DragLength = 5;

// Gives a point `DragLength` from the start in the direction of the goal, however far the goal is.
// From (0, 0, 0) towards (20, 0, 0) it is (5, 0, 0); a goal only 3 away is overshot by 2.
static Vector3 Towards(const Vector3& from, const Vector3& to) {
    Vector3 way = to - from;
    return from + way.Normalized() * DragLength;
}
static void PlaceHelper(const char* id, const Vector3& place) {
    auto target = TutorialRegistry::GetTargetObjectById(id);
    // The helper is made once and afterwards only moved, so repeated hints reuse the same two
    // objects. It lies in the world, hence the world camera instead of the default `ui`.
    if (!target) {
        target = SceneObject::Make(id)->Add<TutorialTarget>();
        target->DynamicRegister = true;
        target->targetCamera = JobTargetCamera::world;
        target->RegisterWithId(id);
    }
    target->Object()->SetPosition(place);
}

void TutorialRegistry::StartTutorialGhostSpawn(const Vector3& target, const Vector3& targetEndPos, int unitId,
                                               int level, const std::string& specialSpawn) {
    specialFollowerSpawn = specialSpawn;
    _ghostSpawnLevel = level;
    _unitId = unitId;
    // The true goal is kept because the end helper stands only `DragLength` along the way;
    // `OnChangePosition` needs the goal to work out the direction from a new start.
    realEndPosition = targetEndPos;
    // Both helpers are placed before the finger is shown, so that their ids already lead to a
    // target.
    PlaceHelper(DragStart, target);
    PlaceHelper(DragEnd, Towards(target, targetEndPos));
    GameUI::tutorialArrows()->Finger->ShowArrowNow(DragStart, false);
}
void TutorialRegistry::StopTutorialGhostSpawn() { GameUI::tutorialArrows()->Finger->HideArrow(); }

// Each time the finger begins anew it may show another place of the line.
void TutorialRegistry::OnChangePosition() {
    // Without a special spawn the helpers stay where `StartTutorialGhostSpawn` put them. Otherwise
    // the start is asked anew from the tutorial's events, and the end follows from it, so the line
    // keeps its length and still leads to the real goal.
    if (specialFollowerSpawn.empty()) return;
    auto move = [](const char* id, const Vector3& place) {
        if (auto helper = GetTargetObjectById(id)) Tweens::Move(helper->Object(), place, 0.1f);
    };
    Vector3 origin;
    Ptr<TutorialEvents> events = Tutorial::Instance()->Events;
    if (specialFollowerSpawn == "SECOND_COMBAT")
        move(DragStart, origin = events->GetSecondMissionSpawnPosition());
    else if (specialFollowerSpawn == "THIRD_COMBAT")
        move(DragStart, origin = events->GetThirdMissionSpawnPosition());
    move(DragEnd, Towards(origin, realEndPosition));
}
void TutorialFingerEvents::AnimationReset() {
    // The line is moved in battles only; the registry may also be gone while the finger's
    // animation still runs.
    if (!WorldSettingsData::Current().isHomeWorld && TutorialRegistry::Instance)
        TutorialRegistry::Instance->OnChangePosition();
}

// ---- Units ---------------------------------------------------------------------------------------------------------

Routine TutorialRegistry::TutorialBoxersSpawn() {
    auto blaze = Database::Characters()->GetCharacterData(int(CharacterType::Blaze));
    if (!blaze) co_return;
    // The count is read once, so changes to the army during the waits don't alter how many are
    // placed.
    const int amount = Managers::Recruitment()->currentArmyData.units.Count();
    for (int i = 0; i < amount; i++) {
        co_await Seconds(0.15f / GameUtility::DeltaTimescale());
        auto world = Player::PrimaryWorld();
        // Asked anew for each follower, since the one placed before may have used up a camp's
        // room.
        auto free = world->GetListFreeArmyCamp(blaze->unitCapacity);
        Ptr<RallyPoint> camp = nullptr;
        if (free && !free->Empty()) {
            // The index lives in the registry and goes on from one run to the next, which spreads
            // followers over the camps. With three free camps it takes 0, 1, 2, and at 3 starts
            // again from 0. The check must come right before the access, as the list can be
            // shorter than last time.
            if (_idxRallyPoint >= free->Count()) _idxRallyPoint = 0;
            camp = (*free)[_idxRallyPoint];
        } else {
            camp = world->GetFreeArmyCamp(blaze->unitCapacity);
        }
        if (!camp) {
            Log::Error("Free rally points is null");
            co_return;
        }
        Managers::Recruitment()->PlaceOnCamp(int(CharacterType::Blaze), false, camp);
        _idxRallyPoint++;
        if (auto steps = Database::Audio()->spawnTutorialFollowers) steps->Play(Object());
    }
    // Reached only after the whole loop, at once if the army is empty. A missing Blaze definition
    // or a lack of camps ends the routine earlier, without the event.
    EventsManager::TellGame("LOCALS_RUNNING_DONE");
}

// Needs a running `CSimulationWorld`. The unit always joins the friendly side.
void TutorialRegistry::DeployOne(const Vector3& position, int level, int unitId) {
    auto unit = New<UnitRecruitmentCombatContainer>();
    unit->id = unitId;
    unit->level = level;
    unit->teamType = TeamType::Friendly;
    CSimulationWorld::Instance->AddDeploy(position, unit, TeamType::Friendly);
}
static void DeployAll(TutorialRegistry& registry, int unitId, std::initializer_list<Vector3> places) {
    for (auto& place : places) registry.DeployOne(place, 1, unitId);
}
void TutorialRegistry::DeployBunchOfTroops() { StartRoutine(DeployTwoWaves()); }
Routine TutorialRegistry::DeployTwoWaves() {
    // Ten reward troops come first, five on each side of the field, and four Blazes follow once
    // the frame has ended.
    DeployAll(*this, Tutorial::TROOP_ID_REWARD,
              {{11.11353f, 0, 0.7285919f},
               {12.23495f, 0, -2.043854f},
               {12.20842f, 0, -4.932373f},
               {9.318176f, 0, -6.479233f},
               {9.305283f, 0, -6.492134f},
               {-3.728714f, 0, 7.730568f},
               {-5.486931f, 0, 7.751183f},
               {-7.829110f, 0, 6.188049f},
               {-7.809158f, 0, 3.948769f},
               {-6.917534f, 0, 1.770096f}});
    co_await EndOfFrame();
    DeployAll(*this, int(CharacterType::Blaze),
              {{14.99358f, 0, -3.452904f},
               {12.62135f, 0, -8.586800f},
               {-6.561440f, 0, 8.235886f},
               {-8.310486f, 0, 6.486839f}});
}
void TutorialRegistry::DeployTroopsNewCombat() {
    DeployAll(*this, Tutorial::TROOP_ID_REWARD, {{-58.50001f, 0, -1}, {-58.50001f, 0, -3}, {-58.50001f, 0, -7}});
}

// ---- What the dialogues wait for in battle -------------------------------------------------------------------------

void TutorialRegistry::OnDied(Ptr<CsBaseVisuals> visuals) {
    // Unit ids and building ids are compared in separate branches, so the cast to `CsUnit` decides
    // which of these numbers can apply.
    static constexpr int core = 5000, shiftCannon = 5315, colossiOfTheScene = 4;
    auto object = visuals->GetData();
    if (!object) return;
    const int id = object->baseStats.id;
    const bool isScripted = CSimulationHacks::IsTutorialAttack1();
    if (As<CsUnit>(object)) {
        if (id == int(CharacterType::Brute)) EventsManager::TellGame("BouncerDestroyed");
        // The order of the conditions matters: the counter rises only for a Colossus in the
        // scripted attack. The first three deaths are silent, the fourth sends the event, and so
        // does any later one until `ResetTutorialCounters` is called.
        if (isScripted && id == int(CharacterType::Colossus) && ++deadColosus >= colossiOfTheScene)
            EventsManager::TellGame("DEFENDER_COLOSUSES_DEAD");
    } else if (isScripted) {
        // The general event goes out before the special one, so the fall of the core sends
        // `BuildingDestroyed` and then `CORE_DESTROYED`.
        EventsManager::TellGame("BuildingDestroyed");
        if (id == core) EventsManager::TellGame("CORE_DESTROYED");
        if (id == shiftCannon) EventsManager::TellGame("ShiftCannonDestroyed");
    }
}
void TutorialRegistry::OnEnabled() {
    // Both handlers are added with this component as owner, and `OnDisabled` removes them by that
    // owner. A handler added here needs its removal there, or it would still be called while the
    // registry is off.
    CsBaseVisuals::OnDied.Add(this, &TutorialRegistry::OnDied);
    CSAction::EventAbilityUsed::OnExecute.Add(this, [] {
        if (CSimulationHacks::IsTutorialAttack1()) EventsManager::TellGame("ACTIVATE_ABILITY");
    });
}
void TutorialRegistry::OnDisabled() {
    CsBaseVisuals::OnDied.RemoveOwner(this);
    CSAction::EventAbilityUsed::OnExecute.RemoveOwner(this);
}

// ---- The rewards of a Christmas picture, kept until they are asked for ---------------------------------------------

static void Give(ChestItem& reward, bool isTold) {
    // Buildings are told apart by `itemType` before the item's id is looked at. Of the rest,
    // weapons, torsos and legs carry level, rarity and substats of their own, while everything
    // else is just an amount in the inventory.
    if (reward.itemType == "building")
        return Player::Current()->AddSpecialBuilding(reward.item, reward.building ? reward.building->uniqId : "");
    switch (GameUtility::GetCollectionItemType(reward.item)) {
        case CollectionItemType::weapon:
        case CollectionItemType::torso:
        case CollectionItemType::legs:
            return RewardItemUtility::AddAttachment(reward.id, reward.level, reward.rarity(),
                                                    ParseInt(reward.item).value_or(0), reward.type(), isTold,
                                                    reward.subStats, reward.element, reward.needsRecalibration);
        default:
            RewardItemUtility::AddToInventory(reward.item, reward.amount, reward.itemType, isTold);
    }
}
void TutorialRegistry::ClaimSavedRewards() {
    if (_rewards) ClaimRewards(_rewards, true);
}
void TutorialRegistry::ClaimRewards(const Shared<XmasChallangeClue_ChristmasResponseData>& answer, bool fromWorld) {
    // `ClaimSavedRewards` passes `_rewards` itself by reference, so clearing that field would
    // empty `answer` too. The copy keeps the data alive. Clearing before giving means that saved
    // rewards can't be claimed twice.
    auto claimed = answer;
    _rewards = {};
    // A flag arrives as a bare id, with 0 for none. It is wrapped as an ordinary item and added to
    // the answer's own list, so that the loop below gives it like the others.
    if (claimed->flagId > 0) {
        auto flag = New<ChestItem>();
        flag->item = ToText(claimed->flagId);
        flag->amount = 1;
        flag->itemType = "flag";
        claimed->rewards.Add(flag);
    }
    for (auto& reward : claimed->rewards) Give(*reward, !fromWorld);
}

void TutorialRegistry::OnCreated() {
    // The newest registry wins: it destroys the object of the one before and starts with an empty
    // map of its own.
    if (Instance) Instance->Object()->Destroy();
    Instance = this;
}

Ref<TutorialRegistry> TutorialRegistry::Instance;
