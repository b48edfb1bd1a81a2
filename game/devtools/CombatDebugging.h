#pragma once
#include "game/Game.h"
#include "game/combat/sim/math/int2.h"

class Character;
class CharacterLevelRenderer;
class MaterialTextureRunner;
class ProjectileBase;

// A coloured block on a cell of the battle, shown for a while.
class DebugBlock : public Component {
public:
    Ref<SceneObject> obj;
    float showTime = 0;
    float duration = 0;
    bool showed = false;

    static Ptr<DebugBlock> Create(const int2& pos, const Color& color, float duration, float delay);
    static void CreatePath(const List<int2>& path, const Color& color, float duration, float delay, float delaystep);
    void Init(const Color& color, float duration, float delay);
    void OnFrame() override;

private:
    void Show();
};

// Calls what a test scene puts there.
class DebugUnitSpawnPanel : public Component, public PointerDown, public PointerUp {
public:
    static std::function<void()> action, action2;
    bool _isPressingDown = false;  // the right button: again and again

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
    void OnFixedTick() override;
};

// Spawns many shots or effects at once, to measure them.
class ProjectileBenchmark : public Component {
public:
    enum class BType { None = 0, Pool = 1, IProjectile = 2, IParticle = 3, Sprite = 4 };
    BType testType = BType::None;
    int perFrame = 0;
    int frames = 0;
    Ref<ProjectileBase> projectile;
    Ref<ParticleSystem> impactEffect;
    Ref<MaterialTextureRunner> tRunner;

    void StartTest();

private:
    Routine Run();
    void SpawnOne();
};

// Goes when the battle field is cleared.
class CombatClear : public Component {
public:
    virtual void Clear();
    void OnFirstFrame() override;
    void OnDestroyed() override;
};

// Moves all figures below it alike: "Appear", "HomeIdle", "Attack" …
class CharacterTestUtilty : public Component {
public:
    List<Ref<Animator>> _heroAnimators;

    void Show(const std::string& pose);
    void OnCreated() override;
};

// The same with whole characters: "Run", "DoIdle", "DoAttack" …
class CharacterTestScript : public Component {
public:
    Ref<SceneObject> stuffToDisable;
    List<Ref<Character>> h;

    void Show(const std::string& action);
    void OnCreated() override;
};

class DebugUnitSelector : public Component {};
