/*
 * Keeps the figures on the army camps in step with the ready units of the army. OnCheckCampAmounts
 * compares the army with ArmyCampUnits and hands each difference to OnManageMapCamp, which adds or
 * removes figures one at a time. PlaceOnCamp takes a figure from the pool, enters it in
 * ArmyCampUnits and sends it to a camp; RemoveFromCamp undoes this. _idxRallyPoint is shared by
 * the immediate and the slow way of placing, so both go on with the same round of camps.
 */
#include "game/account/MiddlewareAudio.h"
#include "game/army/RecruitmentManager.h"
#include "game/boot/GameLogic.h"
#include "game/characters/scene/Character.h"
#include "game/characters/scene/CharacterEffects.h"
#include "game/combat/presentation/effects/HeroEffect.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/market/SkinLogic.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/grid/World.h"

// The figures that stand on the army camps, one for each ready unit.

static Ptr<CharacterData> DataOf(int id) { return Database::Characters()->GetCharacterData(id); }
static bool IsArmyGift(int amount) {
    // The amount alone marks the gift, and only while the army step of the tutorial is still open.
    return amount == Tutorial::TROOP_AMOUNT_REWARD && !Tutorial::IsDone() &&
           !Tutorial::Instance()->ArmyStepIsFinished();
}

// One camp after the other; when all are full, the one with the most room.
Ptr<RallyPoint> RecruitmentManager::NextCamp(int space) {
    // The list is asked for anew for each unit, because it holds only camps with enough room and
    // shrinks as they fill. The callers move the index on after placing, so with three free camps
    // an index of 3 starts again at 0.
    auto camps = Player::PrimaryWorld()->GetListFreeArmyCamp(space);
    if (!camps || camps->Empty()) return Player::PrimaryWorld()->GetFreeArmyCamp(space);
    if (_idxRallyPoint >= camps->Count()) _idxRallyPoint = 0;
    return (*camps)[_idxRallyPoint];
}

void RecruitmentManager::OnManageMapCamp(int id, int amount, bool addToCamp, bool instantPlace) {
    if (Player::PrimaryWorld()->GetRallyPointBuildings().Empty()) return;
    if (IsArmyGift(amount)) {
        // The routine runs on after this call returns, and it places with a walk whatever
        // instantPlace says.
        StartRoutine(ManageCampSlowly(id, amount, addToCamp));
        return;
    }
    auto data = DataOf(id);
    for (int i = 0; i < amount; i++) {
        if (!addToCamp) {
            RemoveFromCamp(id);
            continue;
        }
        auto camp = data ? NextCamp(data->unitCapacity) : nullptr;
        // Ends the whole call, not just this unit. The units left over are not in ArmyCampUnits,
        // so they still count as missing.
        if (!camp) return Log::Error("Free rally points is null");  // the next check of the camps tries again
        PlaceOnCamp(id, instantPlace, camp);
        _idxRallyPoint++;
        // Figures set down at once make no sound and raise no event; only those that walk in count
        // as newly trained here.
        if (instantPlace) continue;
        if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayTrainedUnit();
        UnitRecruitedEvent(data);
    }
}
Routine RecruitmentManager::ManageCampSlowly(int id, int amount, bool addToCamp) {
    co_await Seconds(1);
    for (int i = 0; i < amount; i++) {
        auto data = DataOf(id);
        if (addToCamp && !data) co_return;
        if (addToCamp) {
            PlaceOnCamp(id, false, NextCamp(data->unitCapacity));
            _idxRallyPoint++;
        } else {
            RemoveFromCamp(id);
        }
        co_await Seconds(0.05f);
    }
}

// Without a camp the figure is still entered in ArmyCampUnits, so the next check doesn't count it
// as missing.
void RecruitmentManager::PlaceOnCamp(int id, bool instantPlace, Ptr<RallyPoint> rallyPoint) {
    auto unit = Pooling::GetCharacter(id);
    if (!unit) return;
    auto effects = unit->characterEffects();
    if (effects && effects->effectRest) effects->effectRest->Stop();
    auto skins = GameLogic::Instance()->SkinLogic;
    skins->RegisterSkinEquippedChanged(id, unit, &Character::OnSkinChanged);
    auto skin = skins->GetMyEquippedItemByType(id);
    // The registration above is for changes of the skin; the one worn now is handed over directly.
    unit->OnSkinChanged(skin, skin != nullptr);
    // New figures go to the end, which is why RemoveFromCamp finds the oldest at index 0.
    ArmyCampUnits.Need(id).Add(unit);
    unit->placedArmyCamp = rallyPoint;
    if (rallyPoint) rallyPoint->WalkAndPlaceUnit(unit, instantPlace);
}
void RecruitmentManager::RemoveFromCamp(int id) {
    auto units = ArmyCampUnits.Find(id);
    if (!units) return;
    Ref<Character> oldest = units->First();
    units->RemoveAt(0);
    // No empty list stays in the map: DestroyCampUnits takes the last figure of a list without
    // asking whether there is one. The pointer must not be used after this.
    if (units->Empty()) ArmyCampUnits.Remove(id);
    if (!oldest) return;
    oldest->Object()->SetActive(false);
    if (auto camp = oldest->placedArmyCamp) {
        // Gives back the room of one unit, which is its capacity and not 1.
        camp->RemoveUnit(DataOf(id)->unitCapacity);
        camp->_placingCharacters.Remove(oldest);  // it may still be on its way
    }
    Pooling::ReturnObject(oldest->Object());
}

void RecruitmentManager::OnCheckCampAmounts(bool instantPlace) {
    // The differences are gathered first because OnManageMapCamp changes ArmyCampUnits, which
    // can't be done while walking through it. Five in the army and three standing give 2, so two
    // are added; none in the army and four standing give -4, so four are removed.
    Map<int, int> missing;
    for (auto& unit : currentArmyData.units) missing.Need(unit.id) += unit.amount;
    for (auto& [id, standing] : ArmyCampUnits) missing.Need(id) -= standing.Count();
    for (auto& [id, amount] : missing)
        if (amount != 0) OnManageMapCamp(id, std::abs(amount), amount > 0, instantPlace);
    ResetUnitsRenderer();
}
// Figures that already have a level renderer keep it, so this can be called after every check.
void RecruitmentManager::ResetUnitsRenderer() {
    for (auto& [id, units] : ArmyCampUnits)
        for (auto& unit : units)
            if (unit && !unit->LevelRenderer) unit->CreateLevelRenderer();
}
void RecruitmentManager::PrepareUnitsForBattle() {
    for (auto& [id, units] : ArmyCampUnits)
        for (auto& unit : units)
            if (unit) unit->ReturnLevelRendererToPool();
}

void RecruitmentManager::RemoveAllUnitsForTutorial() {
    currentArmyData.units.Clear();
    if (auto warriors = ArmyCampUnits.Find(Tutorial::TROOP_ID_REWARD)) {
        for (auto& warrior : *warriors)
            if (warrior) warrior->Object()->Destroy();
        auto camps = Player::PrimaryWorld()->GetRallyPoints();
        if (!camps.Empty()) camps[0]->RemoveUnit(warriors->Count());
    }
    // Comes last, since warriors points into this map and its count is needed above.
    ArmyCampUnits.Clear();
}
void RecruitmentManager::RemoveAllUnits() {
    // Stops an earlier run first, so that two routines don't empty the map side by side.
    removeAllUnitsRoutine.Stop();
    removeAllUnitsRoutine = StartRoutine(DestroyCampUnits());
}
// One a frame.
Routine RecruitmentManager::DestroyCampUnits() {
    while (!ArmyCampUnits.Empty()) {
        // The first entry is looked up again after each frame, because the map may have changed
        // during the wait.
        int id = (*ArmyCampUnits.begin()).key;
        auto& units = ArmyCampUnits[id];
        if (units.Last()) units.Last()->Object()->Destroy();
        units.RemoveAt(units.Count() - 1);
        if (units.Empty()) ArmyCampUnits.Remove(id);
        co_await NextFrame();
    }
    // The spots are given back in one go, once the last figure is gone.
    for (auto* camp : Player::PrimaryWorld()->GetRallyPoints()) camp->RemoveUnit(camp->takenSpots);
}
