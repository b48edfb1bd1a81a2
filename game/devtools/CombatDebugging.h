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
};

class DebugUnitSpawnPanel : public Component, public PointerDown, public PointerUp {
public:
    static std::function<void()> action, action2;
    bool _isPressingDown = false;

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
};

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
};

class CombatClear : public Component {
public:
    virtual void Clear();
};

class CharacterTestUtilty : public Component {
public:
    List<Ref<CharacterLevelRenderer>> _characters;
    List<Ref<Animator>> _heroAnimators;
};

class CharacterTestScript : public Component {
public:
    Ref<SceneObject> stuffToDisable;
    List<Ref<Character>> h;
};

class DebugUnitSelector : public Component {};
