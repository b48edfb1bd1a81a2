#pragma once
#include "game/Game.h"

class Hero;
class Infantry;
class Machinery;
class Unit;

struct UIHeroItem {
    int id = 0;
    int level = 0;
    Ref<Hero> heroReference;
};

// An army at one moment.
struct CharacterSnapshot {
    int TotalCharacters = 0;  // heroes
    int TotalMachinery = 0;
    int TotalSoldiers = 0;
    int TotalMedics = 0;
    List<Shared<UIHeroItem>> Heroes;
    List<Ref<Unit>> MachineryList;
    List<Ref<Unit>> FollowerList;
    Map<int, int> units;  // how many of each kind

    CharacterSnapshot() = default;
    // Filled from the player's army, and from the troops that the family donated.
    CharacterSnapshot(bool getWorldData, bool ignoreParrentChange, bool ignoreFamilyHideoutUnits,
                      bool onlyHideoutUnits);

    void AddUnits(int id, int amount);
    void AddHideoutUnits();
    void Add(Ptr<Hero> hero);
    void Add(Ptr<Machinery> machinery);
    void Add(Ptr<Infantry> infantry);
    void Remove(Ptr<Hero> hero);
    void Remove(Ptr<Infantry> infantry);
    void Remove(Ptr<Machinery> machinery);
    void Clear();
    int TotalUnits() const { return TotalSoldiers + TotalCharacters + TotalMachinery; }
    int TotalHeroes() const { return Heroes.Count(); }
    bool onlyMedicsLeft() const { return TotalCharacters <= 0 && TotalSoldiers <= 0 && TotalMedics == TotalMachinery; }
};
