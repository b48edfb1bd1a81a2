/*
 * Shows one simulated object by comparing its health with the value seen last. OnSpawn binds the
 * data and forces a first refresh; after that OnFrame refreshes on each frame and turns
 * differences into damage, healing, bar changes or death. Bars come from a pool when first needed
 * and return to it in OnDie. Derived kinds add their own looks through the virtual methods called
 * on the way.
 */
#include "game/combat/presentation/visuals/CsBaseVisuals.h"

#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"
#include "game/combat/sim/behaviour/StateActions.h"
#include "game/combat/sim/behaviour/Traps.h"
#include "game/combat/sim/field/ICombatField.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/pools/Pooling.h"

FIELDS(CsBaseVisuals, IndicatorContainer)

Lasting<Event<Ptr<CsBaseVisuals>>> CsBaseVisuals::OnDied;

Vector3 CsBaseVisuals::GetRandomBulletTargetPoint(const std::optional<Vector3>& source, Ptr<CsObject> data) {
    return GetBulletTargetPoint(source, data);
}
Vector3 CsBaseVisuals::GetBulletTargetPoint(const std::optional<Vector3>& source, Ptr<CsObject> data) {
    // The base ignores both arguments and aims at the object's own position.
    return Object()->Position();
}
Ptr<CombatInstance> CsBaseVisuals::CurrentCombat() { return CSimulationWorld::CurrentCombat(); }
TeamType CsBaseVisuals::SideOf(const CsObject& object) {
    bool isAttacking = object.team == TeamType::Friendly;
    // In a defence a Friendly object comes out as Enemy and the others as Friendly; outside a
    // defence Friendly stays Friendly.
    return isAttacking == WorldSettingsData::Current().isDefense ? TeamType::Enemy : TeamType::Friendly;
}

// ---- From its spawn to its death

void CsBaseVisuals::OnSpawn(Ptr<CsObject> data) {
    _data = data;
    _isDead = false;
    // Set before the forced refresh, which would otherwise take the difference from an old value
    // for damage or healing.
    _cachedHealth = data->hp;
    if (_healthBar) _healthBar->Init(data, false);
    // Heroes show their bar from the start; others get theirs with the first change of health.
    SetBarState(data->AsHero() != nullptr);
    CreateLevelRenderer();
    OnRefresh(true);
    // An energy bar left from before is only switched off here. RefreshOther starts it again on a
    // later frame if the object has energy.
    if (energyBar) energyBar->Object()->SetActive(false);
    auto unit = As<CsCharacterVisuals>(this);
    if (unit && unit->LevelRenderer && data->baseStats.isClone) unit->LevelRenderer->SetHologramMaterial();
}
void CsBaseVisuals::OnFrame() {
    if (_hideBarAt > 0 && Time::Now() >= _hideBarAt) SetBarState(false);
    OnRefresh(false);
}
// Where the blow came from, turned by a quarter.
static Vector2 DamageDirection(CsBaseVisuals& hit) {
    auto middle = [](int2 point) { return Vector2{float(point.x), float(point.y)}; };
    auto* attacker = hit._data->lastAttacker;
    // With no attacker known, the direction is measured from the point (0, 0).
    hit.positionAttacker = attacker ? middle(attacker->MidPoint()) : Vector2();
    hit.positionSelf = middle(hit._data->MidPoint());
    Vector2 way = hit.positionSelf - hit.positionAttacker;
    float length = std::hypot(way.x, way.y);
    // From an attacker at (0, 0) to an object at (3, 4) the length is 5 and the result (-0.8,
    // 0.6). Two middles on the same spot give a zero vector instead of a division by zero.
    return hit.attackdirection = length > 0.00001f ? Vector2{-way.y / length, way.x / length} : Vector2();
}
void CsBaseVisuals::OnRefresh(bool forceUpdate) {
    if (_isDead || !_data) return;
    // The old value is swapped out at once, so each change is handled a single time.
    int before = std::exchange(_cachedHealth, _data->hp);
    if (forceUpdate || before != _cachedHealth) {
        float part = float(_cachedHealth) / std::max(1, _data->stats.maximumHealth);
        auto* healer = _data->lastAttacker;
        if (_cachedHealth < before) OnDamage(part, DamageDirection(*this));
        if (_cachedHealth < before && _data->AsBuilding()) CombatUI::MeasureHit(float(before - _cachedHealth));
        // The last attacker can also be a healer; of these only the Healcopter gets a healing
        // effect.
        if (_cachedHealth > before && healer && healer->baseStats.id == int(CharacterType::Healcopter)) OnHeal(healer);
        if (_healthBar) _healthBar->SetAmount(part);
        // The forced refresh at spawn is no blow, so it neither pops up the bar nor counts as
        // first damage.
        if (!forceUpdate) {
            SetBarState(true, part);
            _firstDamageTriggered = true;
        }
        if (_cachedHealth <= 0) return OnDie();
        // The flag is touched only below the limit, so the phrase waits for the first such change:
        // 50 of 100 leaves it alone, 39 of 100 speaks, and later hits stay silent.
        if (part < 0.4f && !std::exchange(_lowHealthTriggered, true))
            if (auto unit = As<CsCharacterVisuals>(this)) unit->Speak(SpeechId::audioPhraseLowHealth);
        _damageTriggered = true;
    }
    RefreshOther(forceUpdate);
}
void CsBaseVisuals::OnDie() {
    // Set first, so a refresh called by a listener of OnDied does nothing.
    _isDead = true;
    // Objects without any maximum health vanish without telling the listeners.
    if (_data->baseStats.maximumHealth > 0) OnDied.Raise(this);
    SetBarState(false);
    for (auto bar : {&_healthBar, &energyBar}) {
        if (*bar) Pooling::ReturnObject((*bar)->Object());
        *bar = nullptr;
    }
}

// ---- Its bars

static Ptr<HPBarMesh> TakeBar(CsBaseVisuals& owner, const char* poolId) {
    auto object = Pooling::GetObject(poolId);
    auto bar = object ? object->Get<HPBarMesh>() : nullptr;
    if (!bar) return nullptr;
    object->SetParent(owner.IndicatorContainer ? owner.IndicatorContainer.Get() : owner.Object(), false);
    // A pooled bar may still carry the placing of its last owner, so all of it is reset under the
    // new parent.
    object->SetLocalPosition({});
    object->SetLocalRotation({});
    object->SetLocalScale(1);
    return bar;
}
Ptr<HPBarMesh> CsBaseVisuals::GetHealthBar() {
    auto bar = TakeBar(*this, "HealthBar");
    if (bar) bar->Init(_data, false);
    return bar;
}
Ptr<HPBarMesh> CsBaseVisuals::GetEngeryBar() { return TakeBar(*this, "EnergyBar"); }
// A bar is taken only to be shown; hiding without one does nothing. A negative amount leaves the
// filling as it is.
void CsBaseVisuals::SetBarState(bool value, float amount) {
    if (value && !_healthBar) _healthBar = GetHealthBar();
    if (!_healthBar) return;
    if (value && amount >= 0) _healthBar->SetAmount(amount);
    _healthBar->SetVisible(value);
    if (!value)
        _hideBarAt = -1;
    else if (!_data->AsHero())
        _hideBarAt = Time::Now() + HideBarCooldown;
}
void CsBaseVisuals::RefreshOther(bool forceUpdate) {
    if (!_data->energy) return;
    bool isNew = !energyBar;
    // If the pool has no bar to give, the next frame tries again.
    if (isNew && !(energyBar = GetEngeryBar())) return;
    // Also taken after OnSpawn switched the bar off, so that it gets the team of the new object.
    if (isNew || !energyBar->Object()->IsSelfActive()) {
        energyBar->Object()->SetActive(true);
        energyBar->Init(HPBarType::Energy, _data->team);
    }
    energyBar->SetAmount(float(_data->energy->val) / std::max(1, int(_data->energy->max)));
}
void CsBaseVisuals::SetEnergyBarState(HPBarType state) {
    if (!energyBar) energyBar = GetEngeryBar();
    if (energyBar) energyBar->InitCustom(state, _data->team);
}

// ---- For developers

void CsBaseVisuals::DebugStun() {
    // The stun goes into the field as an action and is carried out by the simulation, not here.
    if (Log::IsDevelopment()) _data->field->FieldAddAction(0, CSAction::SetStun(_data.Get(), true, false));
}
void CsBaseVisuals::DebugUnStun() {
    if (Log::IsDevelopment()) _data->stunned.Remove();
}
void CsBaseVisuals::DebugKill() {
    if (Log::IsDevelopment()) _data->field->FieldAddAction(0, CSAction::SelfDestruct(_data.Get()));
}
void CsBaseVisuals::DebugEnemy() {
    // Only adds a picture at the target, so it needs no check for a development build.
    if (_data->target)
        _data->field->FieldAddVisual(0, CSDraw::SpawnSpriticle{_data->target->MidPoint(), "debug_red", 0});
}
void CsBaseVisuals::DebugSelect() { CSimulationWorld::Instance->selectedObject = _data; }
void CsBaseVisuals::DebugDraw() {
    auto text = [](Vector2 v) { return Format("({0:0.##}, {1:0.##})", v.x, v.y); };
    // Prints nothing until a blow has filled all three vectors.
    if (positionAttacker != Vector2() && positionSelf != Vector2() && attackdirection != Vector2())
        Log::Info(Format("Position attacker = {0}    Position self = {1}    Direction = {2}", text(positionAttacker),
                         text(positionSelf), text(attackdirection)));
}
