#pragma once
#include "game/combat/sim/objects/CsObject.h"

// A passive ability of one hero in one battle: it cools down, waits for its condition, acts and cools down again.
class PassiveSkill {
public:
    Shared<AbilityServerData> data;
    float remainingCooldown = 0;  // Seconds.
    Event<PassiveSkill*> OnCooldownComplete;
    Event<PassiveSkill*> OnCooldownUpdate;
    CsHero* hero = nullptr;

    PassiveSkill(Shared<AbilityServerData> abilityData, CsHero& hero);
    virtual ~PassiveSkill() = default;

    void OnUpdate();  // One step.
    void ResetCooldown();
    bool IsActive() const { return _isActive; }

protected:
    virtual void OnActivate() {}
    virtual void OnDeactivate() {}
    virtual bool CheckCondition() { return hero->IsAlive(); }
    virtual bool CheckSkillFinish() { return true; }

private:
    bool _isActive = false;
};

class MultiSlashPassive : public PassiveSkill {  // After five attacks on one target.
public:
    using PassiveSkill::PassiveSkill;

protected:
    void OnActivate() override;
    bool CheckCondition() override;
};

class InvisiblePassive : public PassiveSkill {  // After a hit, until the hero attacks or the time is over.
public:
    using PassiveSkill::PassiveSkill;

protected:
    void OnActivate() override;
    void OnDeactivate() override;
    bool CheckCondition() override;
    bool CheckSkillFinish() override;

private:
    int _endSkillStep = INT32_MAX;
};
