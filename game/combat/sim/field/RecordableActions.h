#pragma once
#include "game/combat/sim/behaviour/Actions.h"
#include "game/combat/sim/records/Teams.h"

// The actions that come from the player's input. Each is written as one text line, "<step> <name> <arguments>"; a
// battle is fully determined by its scenario and these lines.
namespace CSAction {

class RecordableAction : public BaseAction {
public:
    virtual const char* Name() const { return "UnUsed"; }
    virtual std::string ToLine() const { return ""; }
    virtual RecordableAction& FromLine(const std::vector<std::string_view>& tokens) { return *this; }

    static std::string GetLine(const RecordableAction* action, int step);
    static std::string GetActionName(const RecordableAction* action) { return action ? action->Name() : "UnUsed"; }
    // Lines that say nothing known give no action.
    static std::pair<int, Shared<RecordableAction>> GetStepAndAction(std::string_view line);
    static Shared<RecordableAction> GetAction(const std::vector<std::string_view>& tokens);
};

class SpawnUnit : public RecordableAction {
public:
    int unitId = 0;
    int unitLevel = 0;
    int2 pos;
    TeamType team = TeamType::Friendly;
    bool isDonated = false;
    bool needChecks = false;  // The checks are done already: the unit is paid for and its cell is free.

    SpawnUnit(int unitId, int unitLevel, int2 pos, TeamType team, bool isDonated, bool needChecks)
        : unitId(unitId), unitLevel(unitLevel), pos(pos), team(team), isDonated(isDonated), needChecks(needChecks) {}
    const char* Name() const override { return "Deploy"; }
    std::string ToLine() const override;
    void Execute(ICombatField& field) override;
};

class SpawnHero : public RecordableAction {
public:
    int2 pos;
    TeamType team = TeamType::Friendly;
    Shared<HeroInstanceInfo> info;  // None when read from a line.
    int heroId = 0;
    bool hasAltar = true;

    SpawnHero(int heroId, int2 pos, TeamType team, Shared<HeroInstanceInfo> info)
        : pos(pos), team(team), info(std::move(info)), heroId(heroId) {}
    const char* Name() const override { return "DeployHero"; }
    std::string ToLine() const override;
    void Execute(ICombatField& field) override;
};

class SpawnGroup : public RecordableAction {  // The squad flag; its units are deployed one by one.
public:
    std::string bannerId;
    int2 pos;

    SpawnGroup(std::string bannerId, int2 pos) : bannerId(std::move(bannerId)), pos(pos) {}
    const char* Name() const override { return "DeployGroup"; }
    std::string ToLine() const override;
    void Execute(ICombatField& field) override;
};

class AreaDamageNeutral : public RecordableAction {
public:
    int2 position;
    int damage = 0;
    int range = 0;

    AreaDamageNeutral(int2 position, int damage, int range) : position(position), damage(damage), range(range) {}
    const char* Name() const override { return "AreaDamage"; }
    std::string ToLine() const override;
    void Execute(ICombatField& field) override;
};

class UseHeroAbility : public RecordableAction {
public:
    int2 pos;
    int heroIdx = 0;

    UseHeroAbility(int2 pos, int heroIdx) : pos(pos), heroIdx(heroIdx) {}
    const char* Name() const override { return "UseAbility"; }
    std::string ToLine() const override;
    void Execute(ICombatField& field) override;
};

class UsePassiveHeroAbility : public RecordableAction {
public:
    int2 pos;
    int heroIdx = 0;

    UsePassiveHeroAbility(int2 pos, int heroIdx) : pos(pos), heroIdx(heroIdx) {}
    std::string ToLine() const override;
    void Execute(ICombatField& field) override;
};

class EmptyAction : public RecordableAction {
public:
    void Execute(ICombatField& field) override {}
};

class EventWaveCleared : public RecordableAction {
public:
    const char* Name() const override { return "NextWave"; }
    void Execute(ICombatField& field) override;
};

}  // namespace CSAction
