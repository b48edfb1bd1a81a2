/*
 * Keeps a tally of heroes, soldiers, machinery and medics, filled in one of two ways. The
 * constructor can count what the player owns, taking heroes, the current army and the hideout's
 * troops, or the hideout alone. Otherwise the snapshot starts empty and scene objects are put in
 * and taken out with Add and Remove, which adjust the totals along with the lists. TotalCharacters
 * counts heroes only.
 */
#include "game/characters/scene/CharacterSnapshot.h"

#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/scenebattle/Infantry.h"
#include "game/combat/scenebattle/Machinery.h"
#include "game/core/hub/Managers.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/grid/World.h"

FIELDS(UIHeroItem, id, level)
FIELDS(CharacterSnapshot, TotalCharacters, TotalMachinery, TotalSoldiers, TotalMedics)

// ---- Counted from what the player has

CharacterSnapshot::CharacterSnapshot(bool getWorldData, bool ignoreParrentChange, bool ignoreFamilyHideoutUnits,
                                     bool onlyHideoutUnits) {
    // Equal flags leave the snapshot empty: two false ones for filling it by Add, but two true
    // ones as well. Counting only the hideout therefore needs getWorldData to be false.
    if (getWorldData == onlyHideoutUnits) return;
    if (onlyHideoutUnits) {
        AddHideoutUnits();
        return;
    }
    for (auto& data : Managers::Heroes()->LocalHeroData()) {
        auto record = data->ServerItem();
        // Heroes without a server record, or not available for combat, are left out before an
        // object is fetched from the pool.
        if (!record || !record->IsAvailableForCombat()) continue;
        auto hero = Pooling::GetHero(data->id(), false, false, false, false, ignoreParrentChange);
        Heroes.Add(New<UIHeroItem>(UIHeroItem{data->id(), record->Level, hero}));
        TotalCharacters++;
    }
    for (auto& unit : Managers::Recruitment()->currentArmyData.units) AddUnits(unit.id, unit.amount);
    if (!ignoreFamilyHideoutUnits) AddHideoutUnits();
}
void CharacterSnapshot::AddUnits(int id, int amount) {
    auto data = Database::Characters()->GetCharacterData(id);
    // An id without a definition changes no total and gets no entry in units.
    if (!data) return;
    (data->IsMachineryUnit() ? TotalMachinery : TotalSoldiers) += amount;
    // Healers count on top of their main group: 5 healing soldiers add 5 to TotalSoldiers and 5 to
    // TotalMedics, so adding up the totals would count them twice.
    if (data->IsHealerUnit()) TotalMedics += amount;
    // Amounts add up by id: 3 from the army and 2 from the hideout give 5.
    units.Need(id) += amount;
}
void CharacterSnapshot::AddHideoutUnits() {
    auto home = Player::PrimaryWorld();
    // Without a primary world or a hideout nothing is added.
    if (auto hideout = home ? home->GetBuilding<FamilyHideout>() : nullptr)
        for (auto& troop : hideout->troops) AddUnits(troop.id, troop.amount);
}

// ---- Objects that come and go

void CharacterSnapshot::Add(Ptr<Hero> hero) {
    int id = hero->charData->id();
    // One entry for each id, so a second object of the same hero is ignored. Remove also goes by
    // id and accepts either object.
    if (Heroes.Any([&](auto& item) { return item->id == id; })) return;
    Heroes.Add(New<UIHeroItem>(UIHeroItem{id, hero->charData->ServerItemLevel(), hero}));
    TotalCharacters++;
}
void CharacterSnapshot::Remove(Ptr<Hero> hero) {
    int id = hero->charData->id();
    int index = Heroes.FindIndex([&](auto& item) { return item->id == id; });
    if (index < 0) return;
    Heroes.RemoveAt(index);
    TotalCharacters--;
}
static void AddUnit(List<Ref<Unit>>& list, Ptr<Unit> unit, int& total, int& medics) {
    // Units are told apart by object, not by id, so many of one kind can be listed, but adding the
    // same one again leaves the totals alone.
    if (list.Contains(unit)) return;
    list.Add(unit);
    total++;
    // The bool adds 0 or 1. RemoveUnit reads it again, so a unit added with isAttacker false and
    // removed with it true would leave TotalMedics one too high.
    medics += !unit->isAttacker;
}
static void RemoveUnit(List<Ref<Unit>>& list, Ptr<Unit> unit, int& total, int& medics) {
    // A unit that was not listed must not lower the totals.
    if (!list.Contains(unit)) return;
    list.Remove(unit);
    total--;
    medics -= !unit->isAttacker;
}
void CharacterSnapshot::Add(Ptr<Machinery> machinery) {
    // Machinery and infantry have separate lists and totals but share TotalMedics.
    AddUnit(MachineryList, machinery, TotalMachinery, TotalMedics);
}
void CharacterSnapshot::Add(Ptr<Infantry> infantry) { AddUnit(FollowerList, infantry, TotalSoldiers, TotalMedics); }
void CharacterSnapshot::Remove(Ptr<Infantry> infantry) {
    RemoveUnit(FollowerList, infantry, TotalSoldiers, TotalMedics);
}
void CharacterSnapshot::Remove(Ptr<Machinery> machinery) {
    RemoveUnit(MachineryList, machinery, TotalMachinery, TotalMedics);
}
void CharacterSnapshot::Clear() {
    Heroes.Clear();
    MachineryList.Clear();
    FollowerList.Clear();
    TotalCharacters = TotalMachinery = TotalSoldiers = TotalMedics = 0;
}
