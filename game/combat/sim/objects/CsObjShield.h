#pragma once
#include "game/combat/sim/behaviour/Actions.h"
#include "game/combat/sim/records/Teams.h"

// A shield dome: it takes the hits on its side's objects inside it, and decays with every pulse.
class CsObjShield : public std::enable_shared_from_this<CsObjShield> {
public:
    int heroId = 0;
    int2 position;
    int radius = 0;
    int currentHp = 0;
    int maximumHp = 0;
    TeamType team = TeamType::Friendly;
    int pulseInterval = 0;  // Steps.

    class Create : public CSAction::BaseAction {
    public:
        int2 position;
        CsHero* hero;

        Create(CsHero* hero, int2 position) : position(position), hero(hero) {}
        void Execute(ICombatField& field) override;
    };

    CsObjShield(const CsHero& hero, int2 position);
    void Pulse(ICombatField& field);
};

// A field that copies its side's units standing in it, until its capacity or its time is used up.
class CsObjCloneField : public std::enable_shared_from_this<CsObjCloneField> {
public:
    int2 position;
    int currentCapacity = 0;  // Housing space still to copy.
    TeamType team = TeamType::Friendly;
    int pulseInterval = 0;
    int iterationsLeft = 0;
    AbilityInfo abilityInfo;

    class Create : public CSAction::BaseAction {
    public:
        int2 position;
        CsHero* hero;

        Create(CsHero* hero, int2 position) : position(position), hero(hero) {}
        void Execute(ICombatField& field) override;
    };

    CsObjCloneField(const CsHero& hero, int2 position);
    void Pulse(ICombatField& field);
    void CopyUnit(const CsObject& unit, ICombatField& field);
    static int2 GetRandomPos(ICombatField& field, int radius);
};
