/*
 * Shows one building of the running combat. Spawning looks up its BuildingData first, because the
 * model is made from that, and then adds scaffolding, a boost effect and a colour scheme. From
 * then on attacks, hits, stuns and death are handed to the model in `render`, while position and
 * energy bar are read back from the simulation object in `_data`. `render` may be null, for
 * instance while a wall waits for its pieces, so the methods that use it test it first.
 */
#include "game/account/Audio.h"
#include "game/boot/GameLogic.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/combat/sim/field/ICombatField.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/market/SkinLogic.h"
#include "game/render/renderers/AirSweeperRenderer.h"
#include "game/render/renderers/InfernalTowerRenderer.h"
#include "game/render/renderers/TrapRenderer.h"

FIELDS(CsBuildingVisuals, BASE(CsBaseVisuals), holderForAliveStuff, debugHolder, blinker)

static constexpr int AirBombId = 5401;
static constexpr int BombTowerId = 5316;

Ptr<CsBuilding> CsBuildingVisuals::Data() const { return _data ? _data->AsBuilding() : nullptr; }

// ---- It stands on the field

void CsBuildingVisuals::OnEnabled() {
    CSimulationEvents::OnCombatStarted.Add(this, &CsBuildingVisuals::HandleCombatStarted);
}
void CsBuildingVisuals::OnDisabled() { CSimulationEvents::OnCombatStarted.RemoveOwner(this); }

// DataRef is set before the base call because MakeLooks reads it. Everything after the base call
// relies on `_data`, and the skin also on `render`.
void CsBuildingVisuals::OnSpawn(Ptr<CsObject> data) {
    DataRef = Database::Buildings()->GetBuildingDataById(data->baseStats.id);
    if (IndicatorContainer) {
        float size = float(data->baseStats.size.x);
        // Bigger buildings carry the indicator higher and larger: size 1 gives height 1.5 and
        // scale 1, size 3 gives height 2.5 and scale 1.5.
        IndicatorContainer->SetLocalPosition({0, 1 + 0.5f * size, 0});
        IndicatorContainer->SetLocalScale(0.75f + 0.25f * size);
    }
    CsBaseVisuals::OnSpawn(data);
    // Traps and hidden buildings get no scaffolding even while they are being processed.
    if (Data()->isProcessing && !As<TrapRenderer>(render) && !data->stats.isHidden)
        Database::Buildings()->CreateConstructionScafolding(this, holderForAliveStuff);
    // Steps below 0 come before the fight, so only a building spawned in that phase plays idle
    // animations. Without a field it stays still.
    idleState = data->field && data->field->Step() < 0;
    QuickHacks();
    // The booster hangs on the building's own object and not on the model, so it comes before the
    // `render` check and works without a model.
    if (data->baseStats.isBoosted) CreateBooster();
    if (!render) return;
    render->InitializeBuildingData(DataRef);
    WearSkin();
}
Ptr<BuildingRenderer> CsBuildingVisuals::GetBuildingRenderer(Ptr<CsBuilding> building, Ptr<BuildingData> buildingData) {
    auto looks = buildingData ? buildingData->GetVisualForCombat(building) : nullptr;
    if (looks) looks->debugName = buildingData->_name;
    return looks;
}
// Reads `render` unchecked, so call it only after MakeLooks has returned true.
static std::string NameOf(const CsBuildingVisuals& building) {
    return Format("[Building] {0} (lvl {1})", building.render->debugName, building._data->baseStats.level);
}
// Returns false and leaves `render` null when there is no building data or no visual for it.
// Otherwise the model becomes a child of the building with its offset and rotation cleared, so it
// follows wherever RefreshOther puts the parent.
static bool MakeLooks(CsBuildingVisuals& building) {
    building.render = CsBuildingVisuals::GetBuildingRenderer(building.Data(), building.DataRef);
    if (!building.render) return false;
    auto looks = building.render->Object();
    looks->SetParent(building.Object(), false);
    looks->SetLocalPosition({});
    looks->SetLocalRotation({});
    building.render->InitForCombat(building.Data());
    return true;
}
void CsBuildingVisuals::CreateLevelRenderer() {
    // Keeps the last four digits of the index for the object's name: 20017 is shown as 17.
    int number = _data->combatIdx % 10000;
    if (_data->baseStats.objectType == CsObjectType::Wall)  // its pieces follow once all walls stand
        Object()->name = Format("[Building] Wall (lvl {0}) [{1}]", _data->baseStats.level, number);
    else if (MakeLooks(*this))
        Object()->name = Format("{0} [{1}]", NameOf(*this), number);
}
void CsBuildingVisuals::CreateCustomLevelRenderer(int level) {
    // The level is written into the simulation object's own stats before the model is made, so the
    // visual lookup, the name and later readers of these stats get the new level.
    _data->baseStats.level = level;
    if (MakeLooks(*this)) Object()->name = NameOf(*this);
}
void CsBuildingVisuals::WearSkin() {
    auto skins = GameLogic::Instance()->SkinLogic;
    if (!skins || !render) return;
    int kind = _data->baseStats.id;
    auto worn = _data->team == TeamType::Friendly ? skins->GetAttackerEquippedItemByType(kind)
                                                  : skins->GetOtherEquippedItemByType(kind);
    // Scheme 0 stands for no skin worn, and setting it also clears a scheme left from before.
    render->SetColorScheme(worn ? worn->color : 0);
}
void CsBuildingVisuals::QuickHacks() {
    if (!blinker) return;
    if (_data->baseStats.buildingType == BuildingType::CapoMine)
        blinker->Object()->SetLocalPosition({-0.206f, 1.026f, -0.878f});
    // Tested second, so this position wins if a building matches both conditions.
    if (_data->baseStats.id == AirBombId) blinker->Object()->SetLocalPosition({-0.206f, -1.026f, -0.878f});
}
void CsBuildingVisuals::CreateBooster() {
    if (auto effect = Database::PrefabsS()->BuildingBoostEffect) BoosterVisual = effect->Copy(Object());
    if (BoosterVisual) BoosterVisual->SetLocalPosition({});
}

// ---- Every frame

void CsBuildingVisuals::OnFrame() {
    CsBaseVisuals::OnFrame();
    // After each idle animation the next one is due 3 to 7 seconds later. The random gap keeps
    // buildings from moving in step.
    if (!idleState || !render || Time::Now() < nextIdleAnimation) return;
    render->Idle();
    nextIdleAnimation = Time::Now() + Random::Shared().Range(3.0f, 7.0f);
}
void CsBuildingVisuals::RefreshOther(bool forceUpdate) {
    CsBaseVisuals::RefreshOther(false);
    // The object is moved only when the simulated position has changed or a refresh is forced.
    if (forceUpdate || _data->Position() != _cachedPosition) {
        _cachedPosition = _data->Position();
        Object()->SetPosition(CSimulationDraw::GetPos(_data->MidPoint()));
    }
    // A rate of 0 would divide by zero below, so such buildings leave the bar alone.
    int rate = _data->AttackRate();
    // The bar fills towards the next shot: with rate 20, nextAttack 105 and step 100 it shows 1 -
    // 5/20 = 0.75. The cast to float keeps the division from being cut to whole numbers.
    if (rate > 0 && energyBar && energyBar->Object()->IsActive())
        energyBar->SetAmount(1 - float(_data->nextAttack - _data->field->Step()) / rate);
}

// ---- It is hit, and falls

Vector2 CsBuildingVisuals::RoundToNearestCardinal(const Vector2& v) {
    // The longer axis wins and keeps its sign: (-0.8, 0.3) becomes (-1, 0). Equal lengths fall
    // through to y, so a zero vector gives (0, 1) and the bounce always has a direction.
    if (std::abs(v.x) > std::abs(v.y)) return {v.x < 0 ? -1.0f : 1.0f, 0};
    return {0, v.y < 0 ? -1.0f : 1.0f};
}
void CsBuildingVisuals::OnDamage(float damagePercent, const Vector2& damageDirection) {
    if (!render) return;
    // Up to and including 0.25 the two middle colour components are 0. Above it all four are 1,
    // which is white.
    float white = damagePercent <= 0.25f ? 0 : 1;
    render->StartBlink({1, white, white, 1}, 0.3f);
    render->StartBounce(RoundToNearestCardinal(damageDirection), 0.3f, 0.001f);
}
void CsBuildingVisuals::OnDie() {
    CsBaseVisuals::OnDie();
    if (render) {
        render->CombatDie(Data());
        render->OnRemoveBuilding();
        render->SetAlive(false);
        render->PlayRbdDestruction();
        render->PlayDestructionSound();
    }
    // This holder was also given to the scaffolding in OnSpawn. It is hidden and the rubble made
    // even when there is no model.
    if (holderForAliveStuff) holderForAliveStuff->SetActive(false);
    Database::PrefabsS()->CreateBuildingRuble(this);
}
// The attack routine runs on over several frames, so it is stopped when the building goes.
void CsBuildingVisuals::OnDestroyed() { _playAttackAnimation.Stop(); }
void CsBuildingVisuals::Explosion() {
    auto& stats = _data->baseStats;
    // A building with this id gets neither the sound nor the effect from here.
    if (stats.id == BombTowerId) return;
    bool isCore = stats.buildingType == BuildingType::VelmoHeadquarters;
    bool isWall = stats.buildingType == BuildingType::VelmoWall;
    auto sounds = Database::Audio();
    auto sound = isCore   ? sounds->CoreSpecialExplode.Get()
                 : isWall ? sounds->explosionSmallFireless.Get()
                          : sounds->explosionSmall();
    if (sound) sound->Play(Object());
    auto effect = Pooling::GetObject(isCore   ? "BuildingExplosionCore"
                                     : isWall ? "FirelessExplosion"
                                              : "BuildingExplosionSmall");
    if (!effect) return;
    // The small explosion keeps the scale it comes with; the other two are set to 1.
    if (isCore || isWall) effect->SetLocalScale(1);
    // Placed before it is switched on, so a pooled effect is not seen at the spot where it was
    // last used.
    effect->SetPosition(Object()->Position() + Vector3{0, 0.25f, 0});
    effect->SetActive(true);
}

// ---- It shoots, and is shot at

template <class Target>
static void Attack(CsBuildingVisuals& building, const Target& target) {
    if (!building.render) return;
    auto& stats = building._data->baseStats;
    // The handle is kept so that OnDestroyed can stop the routine. Both times are converted from
    // the simulation's units to world seconds first.
    building._playAttackAnimation = building.StartRoutine(
        building.render->AttackTarget(building.Data(), target, CSConverter::WorldSeconds(stats.attackAnimationDelay),
                                      CSConverter::WorldSeconds(stats.projectileTravelTime)));
}
void CsBuildingVisuals::PlayAttackAnimation(Ptr<CsBaseVisuals> target) {
    Attack(*this, Ref<CsBaseVisuals>(target));
    // A flying trap plays its own animation on top of the common attack routine.
    auto flying = _data->baseStats.IsTrap() ? As<FlyingTrapRenderer>(render) : nullptr;
    if (flying) flying->PlayAttackAnimation(target);
}
void CsBuildingVisuals::PlayAttackAnimation(const List<Ref<CsBaseVisuals>>& targets) { Attack(*this, targets); }
void CsBuildingVisuals::RemoveAttackTargets() {
    if (render) render->RemoveAttackTargets();
}
void CsBuildingVisuals::SetRotation(int rotation) {
    // The rotation matters to air sweepers alone; for other buildings the call does nothing.
    auto sweeper = _data->baseStats.IsAirSweeper() ? As<AirSweeperRenderer>(render) : nullptr;
    if (sweeper) sweeper->SetAttackRotation(float(rotation));
}
void CsBuildingVisuals::SetStunnedState(bool isStunned) {
    if (auto tower = As<InfernalTowerRenderer>(render)) tower->SetStunnedState(isStunned);
}
static bool Scatters(const CsObject& shooter) {
    // The id is simply read as a CharacterType, so a shooter counts when its number equals one of
    // these two.
    auto kind = CharacterType(shooter.baseStats.id);
    return kind == CharacterType::Mira || kind == CharacterType::Spectre;
}
Vector3 CsBuildingVisuals::GetRandomBulletTargetPoint(const std::optional<Vector3>& source, Ptr<CsObject> data) {
    auto& random = Random::Shared();
    Vector3 place = Object()->Position();
    int2 size = _data->baseStats.size;
    // With no source the point lies anywhere over the building, in steps of 0.4: at size 3 a roll
    // of -2 gives x = -0.8.
    if (!source) {
        float x = float(random.Range(-size.x, size.x)) * 0.4f, y = random.Range(0.2f, 0.5f);
        return place + Vector3{x, y, float(random.Range(-size.y, size.y)) * 0.4f};
    }
    float spread = data && Scatters(*data) ? 0.5f : 0;
    // With a source the point moves from the building's position towards the shooter. At size 3
    // that is 1.05, or 0.55 for a scattering shooter, whose shots then shift by up to 0.5 along x
    // and z. Without spread the random shifts are 0.
    Vector3 point = MoveToward(place, *source, 0.35f * float(size.x) - spread);
    point.x += random.Range(-spread, spread);
    point.z += random.Range(-spread, spread);
    return point;
}

// ---- Looks

void CsBuildingVisuals::SetMaterial(MaterialType type) {
    if (!render) return;
    // Every type other than Ghost brings back the default materials.
    if (type == MaterialType::Ghost)
        render->SetCustomMaterials(Database::Materials()->WorldObjectsGhost);
    else
        render->SetDefaultMaterials();
}
void CsBuildingVisuals::Blink(ColorType color, float rate) {
    if (render) render->StartBlink(Database::Colors()->GetColorByType(color), rate);
}
void CsBuildingVisuals::DebugText(const std::string& text, float time, const Color& color) {
    if (!debugHolder) return;
    debugHolder->SetText(text);
    debugHolder->color = color;
    debugHolder->Object()->SetActive(true);
    // The lambda holds the label itself and not the visuals, so hiding it needs nothing else from
    // this object.
    Tweens::After(time, debugHolder, [label = debugHolder] { label->Object()->SetActive(false); });
}
