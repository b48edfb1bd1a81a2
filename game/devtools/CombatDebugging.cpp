/*
 * Helpers for looking at and measuring a battle: coloured blocks on cells, mouse-driven calls,
 * batches of projectiles and effects, and figures put into a pose by name. The two figure
 * components gather their targets once, on creation, and then pass each request on to the whole
 * list. The spawn panel has no behaviour of its own but calls two static functions, which all
 * panels share.
 */
#include "game/devtools/CombatDebugging.h"

#include "engine/draw/Renderers.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/Character.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/combat/sim/math/int2.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/render/ui/RenderComponents.h"

ENUM(ProjectileBenchmark::BType, None, Pool, IProjectile, IParticle, Sprite)
FIELDS(DebugBlock, obj)
FIELDS(DebugUnitSpawnPanel)
FIELDS(ProjectileBenchmark, testType, perFrame, frames, projectile, impactEffect, tRunner)
OPERATIONS(ProjectileBenchmark, StartTest)
FIELDS(CombatClear)
OPERATIONS(CombatClear, Clear)
FIELDS(CharacterTestUtilty)
OPERATIONS(CharacterTestUtilty, Show)
FIELDS(CharacterTestScript, stuffToDisable)
OPERATIONS(CharacterTestScript, Show)
FIELDS(DebugUnitSelector)

// ---- Marked cells ---------------------------------------------------------------------------------------------------

Ptr<DebugBlock> DebugBlock::Create(const int2& pos, const Color& color, float duration, float delay) {
    // Without the prefab there is no block and the caller gets null. CreatePath ignores the
    // result, so a path is then simply not drawn.
    auto sample = Database::PrefabsS()->debugBlock;
    if (!sample) return nullptr;
    auto block = SceneObject::CopyOf(sample, nullptr);
    block->Object()->SetPosition(CSimulationDraw::GetBuildingPos(pos));
    block->Init(color, duration, delay);
    return block;
}
void DebugBlock::CreatePath(const List<int2>& path, const Color& color, float duration, float delay, float) {
    // The cells light up one after another, 0.05 seconds apart: with a delay of 0 the first shows
    // at once and the third after 0.1.
    for (auto& cell : path) {
        Create(cell, color, duration, delay);
        delay += 0.05f;
    }
}
void DebugBlock::Init(const Color& color, float length, float delay) {
    duration = length;
    obj->GetBelow<engine::MeshRenderer>(true)->tint = color;
    // Without a delay the block shows within this call, and showed then keeps OnFrame from showing
    // it again. Otherwise showTime holds a moment on the clock, not a span.
    if (delay == 0) return Show();
    showTime = Time::Now() + delay;
}
void DebugBlock::OnFrame() {
    if (!showed && Time::Now() >= showTime) Show();
}
void DebugBlock::Show() {
    showed = true;
    obj->SetActive(true);
    // The lifetime counts from here, not from Create: with a delay of 0.2 and a duration of 0.5
    // the block goes about 0.7 seconds after it was made.
    Tweens::After(duration, this, [this] { Object()->Destroy(); });
}

// ---- Spawning -------------------------------------------------------------------------------------------------------

std::function<void()> DebugUnitSpawnPanel::action, DebugUnitSpawnPanel::action2;

static void Call(const std::function<void()>& action) {
    // Both functions start out empty, and calling an empty std::function throws.
    if (action) action();
}
void DebugUnitSpawnPanel::OnPointerDown(PointerEvent& event) {
    // A press of another button sets this to false, so a left click while the right button is held
    // ends the repetition.
    _isPressingDown = event.button == engine::PointerButton::Right;
    if (event.button == engine::PointerButton::Left) Call(action);
    if (event.button == engine::PointerButton::Middle) Call(action2);
}
void DebugUnitSpawnPanel::OnPointerUp(PointerEvent&) { _isPressingDown = false; }
void DebugUnitSpawnPanel::OnFixedTick() {
    // A right press does not call at once. The first call comes with the next fixed tick, and a
    // release before it means no call at all.
    if (_isPressingDown) Call(action);
}

void ProjectileBenchmark::StartTest() { StartRoutine(Run()); }
Routine ProjectileBenchmark::Run() {
    for (int frame = 0; frame < frames; frame++) {
        // The wait comes first, so nothing spawns within StartTest itself. 3 frames of 20 give 60
        // in all, and a zero in either field gives none.
        co_await NextFrame();
        for (int i = 0; i < perFrame; i++) SpawnOne();
    }
}
// A copy that ends after a second.
template <class T>
static Ptr<T> Try(const Ref<T>& sample, const Vector3& place) {
    auto copy = SceneObject::CopyOf(sample, nullptr);
    copy->Object()->SetPosition(place);
    copy->Object()->SetActive(true);
    Tweens::After(1, copy, [copy] { copy->Object()->Destroy(); });
    return copy;
}
static void Shoot(Ptr<ProjectileBase> shot, const Vector3& place) {
    // Start and target are the same point, so the shot has no distance to cover.
    shot->Initialize(place)->SetTargetPosition(place)->Release();
}
void ProjectileBenchmark::SpawnOne() {
    auto& random = Random::Shared();
    Vector3 place = Object()->Position() + Vector3(float(random.Range(-10, 10)), 0, float(random.Range(-10, 10)));
    // Pool asks for a shot by name and leaves its end to the projectile. The other kinds copy the
    // sample in their own field, which must be set, and the copy is removed after a second.
    switch (testType) {
        case BType::Pool:
            return Shoot(Projectile::New("GOON_HIT"), place);
        case BType::IProjectile:
            return Shoot(Try(projectile, place), place);
        case BType::IParticle:
            return Try(impactEffect, place)->Play();
        case BType::Sprite:
            return Try(tRunner, place)->Play(false);
        case BType::None:
            return;
    }
}

// Clear is virtual, so this registration reaches the version of a derived class as well.
void CombatClear::OnFirstFrame() { CSimulationEvents::OnClear.Add(this, &CombatClear::Clear); }
// Has to name the same object and method as the Add above, or the event would go on calling a
// destroyed component.
void CombatClear::OnDestroyed() { CSimulationEvents::OnClear.Remove(this, &CombatClear::Clear); }
void CombatClear::Clear() { Object()->Destroy(); }

// ---- Figures --------------------------------------------------------------------------------------------------------

void CharacterTestUtilty::OnCreated() {
    // Models without an animator are left out, and a figure added after creation does not follow
    // Show.
    for (auto* model : Object()->GetAllBelow<CharacterLevelRenderer>(true))
        if (auto animator = model->Object()->GetBelow<Animator>(true)) _heroAnimators.Add(animator);
}
void CharacterTestUtilty::Show(const std::string& pose) {
    // How one name is carried out. An entry that names no trigger fires the text of its state
    // instead: HomeIdle rebinds, sets State to 3 and fires the name of HeroState 3, while Attack
    // leaves State alone and fires Shoot.
    struct Pose {
        bool rebind = false;
        int state = -1;
        const char* trigger = "";
    };
    // AbilityMove has only defaults, so the table does nothing for it and the last line of the
    // loop does the work. FullReset only rebinds.
    static const Map<std::string, Pose> poses{{"Appear", {false, 0, "Appear"}},
                                              {"HomeIdle", {true, 3}},
                                              {"AttackIdle", {false, 0}},
                                              {"Attack", {false, -1, "Shoot"}},
                                              {"Upgrade", {false, -1, "InstantUpgrade"}},
                                              {"Move", {false, 1}},
                                              {"AbilityMove", {}},
                                              {"Special", {false, -1, "Special"}},
                                              {"Sit", {true, 5}},
                                              {"WaponChangeIdle", {true, -1, "WeaponChangeIdle"}},
                                              {"WaponChanged", {false, -1, "Change_Weapon"}},
                                              {"Die", {false, 4}},
                                              {"FullReset", {true}}};
    const Pose& wanted = poses[pose];
    for (auto& animator : _heroAnimators) {
        // Comes before the parameters, so that they are set on the animator as rebound.
        if (wanted.rebind) animator->Rebind();
        if (wanted.state >= 0) animator->SetInt("State", wanted.state);
        if (*wanted.trigger)
            animator->SetTrigger(wanted.trigger);
        else if (wanted.state >= 0)
            animator->SetTrigger(ToText(HeroState(wanted.state)));
        if (pose == "AbilityMove") animator->SetBool("InSpecialRun", false);
    }
}

void CharacterTestScript::OnCreated() {
    if (stuffToDisable) stuffToDisable->SetActive(false);
    for (auto* character : Object()->GetAllBelow<Character>(true)) {
        h.Add(character);
        if (auto hero = As<Hero>(character)) hero->OnFirstTimeAppear();
    }
}
void CharacterTestScript::Show(const std::string& action) {
    static const Map<std::string, void (*)(VisualizationLogic&)> actions{
        {"Run", [](VisualizationLogic& figure) { figure.PlayMoveAnimation(); }},
        {"DoIdle", [](VisualizationLogic& figure) { figure.PlayIdleAnimation(); }},
        {"DoHomeIdle", [](VisualizationLogic& figure) { figure.PlayHomeIdle(); }},
        {"DoAttack", [](VisualizationLogic& figure) { figure.PlayAttackAnimation(0.2f); }},
        {"DoDeath", [](VisualizationLogic& figure) { figure.PlayDeathAnimation(); }},
        {"DoSpecial", [](VisualizationLogic& figure) { figure.PlaySpecialAnimation(-1); }}};
    // The figure is looked up below the character at every call instead of being kept, so a
    // replaced one is picked up.
    for (auto& character : h) actions[action](*character->Object()->GetBelow<VisualizationLogic>(true));
}
