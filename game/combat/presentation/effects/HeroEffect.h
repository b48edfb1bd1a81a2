#pragma once
#include "game/data/definitions/AvatarDatabase.h"

// An effect that a character carries and switches on and off.
class HeroEffect : public Component {
public:
    bool _isActive = false;
    Ref<SceneObject> _mainParent;

    virtual void RunBattle() { _isActive = true; }
    virtual void Run() { _isActive = true; }
    virtual void RunHome() { _isActive = true; }
    virtual void Stop() { _isActive = false; }

    bool EffectIsActive() const { return _isActive; }
    Ptr<SceneObject> MainParent();  // the first child
};

// Rest at home, and the knocked-out hero in a battle.
class Resting : public HeroEffect {
public:
    Ref<SceneObject> RestingObj, DeadObj;
    Ref<Animator> Blood;

    void RunBattle() override;
    void RunHome() override;
    void Stop() override;
};

// The circle below an active hero.
class ActiveCircle : public HeroEffect {
public:
    List<ActiveCircleToCharacter> allEffects;

    void ToggleByHero(int currentType);
    void RunBattle() override;
    void RunHome() override;
    void Stop() override;
};

class HealBoost : public HeroEffect {
public:
    void Run() override;
    void Stop() override;
};

class Apear : public HeroEffect {};

class StatsBoost : public HeroEffect {
public:
    void Run() override;
    void Stop() override;
};
