/*
 * Runs a character's model: its animators, colours, look in death, and shots. Initialize or
 * InitializeCustom supplies _data and the colour schemes, and InitOnSpawn chooses the projectile
 * and attack visual, which must be done before a shot because ShootAt only reads them. The delayed
 * ways to shoot end in one ShootAt that works out where the shot starts and lands. Dyes are tweens
 * owned by their renderer, so that ResetMaterial can cancel them before another look begins.
 * Routines that wait test their references again afterwards, as model or target may be gone.
 */
#include "game/characters/models/CharacterLevelRenderer.h"

#include "game/account/Audio.h"
#include "game/account/MiddlewareAudio.h"
#include "game/army/HelperForCharacterInstance.h"
#include "game/combat/presentation/effects/Spriticle.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/runtime/RoutineHosts.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/render/quality/ColorScheme.h"
#include "game/render/quality/MaterialTypeSelection.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/render/ui/RenderComponents.h"

FIELDS(CullingAnimatorEntity, boundingSphereSize)
FIELDS(CharacterLevelRenderer, BASE(CullingAnimatorEntity), TargetPoint, ProjectileSpawnPos, ProjectileSpawnPosExtra,
       unitShadow, ObjectsToDisableWhenDeath, ObjectDisableWhenDeathDelay, characterGroup, releaseIsGround,
       TargetIsGround, TargetIsProjectileStartPoint, bodyPoint, weaponPoint)
FIELDS(BillyLevel, BASE(CharacterLevelRenderer))
FIELDS(FrankieLevel, BASE(CharacterLevelRenderer))
FIELDS(HeroTestLevel, BASE(CharacterLevelRenderer))
FIELDS(JackLevel, BASE(CharacterLevelRenderer))
FIELDS(JonnyLevel, BASE(CharacterLevelRenderer))
FIELDS(MarcoLevel, BASE(CharacterLevelRenderer))
FIELDS(MedicLevel, BASE(CharacterLevelRenderer))
FIELDS(SplitterLevel, BASE(CharacterLevelRenderer))
FIELDS(StrongmanLevel, BASE(CharacterLevelRenderer))
FIELDS(TankLevel, BASE(CharacterLevelRenderer))
FIELDS(UnitLevelRenderer, BASE(CharacterLevelRenderer))

Ref<CharacterLevelRenderer> CharacterLevelRenderer::Instance;

// ---- Figures that nobody sees rest

void CullingAnimatorEntity::OnFirstFrame() {
    cullingGroup = New<engine::CullingGroup>();
    // The group watches one sphere around the model, and its visibility switches the animators on
    // and off, so figures out of sight are not animated.
    cullingGroup->OnVisibilityChanged.Add(this, [this](int, bool visible) { OnCullGroupStateChanged(visible); });
    // OnFrame writes to spheres[0], so this entry has to exist before it runs.
    cullingGroup->spheres.resize(1);
}
void CullingAnimatorEntity::OnFrame() {
    if (cullingGroup) cullingGroup->spheres[0] = {Object()->Position(), boundingSphereSize};
}
void CullingAnimatorEntity::OnCullGroupStateChanged(bool visible) {
    for (auto& animator : GetCullableAnimators())
        if (animator) animator->SetEnabled(visible);
}
// The group's callback holds a bare pointer to this model, so the group must not outlive it.
void CullingAnimatorEntity::OnDestroyed() { cullingGroup = nullptr; }

// ---- Life

void CharacterLevelRenderer::OnCreated() {
    // Each new model replaces the one before, so Instance is the model created last.
    Instance = this;
    // Gathered at creation, before armour is copied onto the model, so dyes and rim light reach
    // the figure itself and not the pieces hung on it later.
    for (auto* renderer : Object()->GetAllBelow<engine::SkinnedRenderer>()) charMainRenders.Add(renderer);
    RefreshColorScheme();
}
void CharacterLevelRenderer::OnFirstFrame() {
    CullingAnimatorEntity::OnFirstFrame();
    InitMaterialTypeSelection();
}
void CharacterLevelRenderer::OnDisabled() { StopAudioLoops(); }

const List<Ref<Animator>>& CharacterLevelRenderer::animators() {
    // The search runs on first use and its result is kept, so an animator added afterwards is not
    // found. As long as there is none, each call searches again.
    if (_animators.Empty())
        for (auto* animator : Object()->GetAllBelow<Animator>()) _animators.Add(animator);
    return _animators;
}
void CharacterLevelRenderer::Initialize(Ptr<CharacterData> data, LodQualityEnum quality,
                                        const Shared<HeroInstanceInfo>& info) {
    // data must not be null, as its schemes and scale are read at once. CurrentColorScheme is not
    // touched, so a scheme chosen earlier stays.
    _data = data;
    _characterColorSchemes = data->characterColorSchemes;
    Object()->SetLocalScale(data->_rendererScale);
}
void CharacterLevelRenderer::InitializeCustom(const Shared<HeroInstanceInfo>& info, LodQualityEnum quality, bool forUI,
                                              Ptr<CsUnit> unit) {
    _csunit = unit;
    _data = HelperForCharacterInstance::DataRef(info);
    // If the record leads to no character data, the colour schemes from before are kept.
    if (_data) _characterColorSchemes = _data->characterColorSchemes;
}
void CharacterLevelRenderer::InitializeFromExistence(Ptr<CharacterLevelRenderer> instance) {
    if (!instance || !instance->_data) return;
    // Initialize is virtual, so a hero's model dresses itself here as well. The scheme is copied
    // separately because Initialize does not set it.
    Initialize(instance->_data, LodQualityEnum::Low);
    CurrentColorScheme = instance->CurrentColorScheme;
    RefreshColorScheme();
}
void CharacterLevelRenderer::InitMaterialTypeSelection() {
    for (auto* part : Object()->GetAllBelow<MaterialTypeSelection>()) part->InitializeCharacterLevelRenderer(this);
}

// ---- What it shoots

void CharacterLevelRenderer::InitOnSpawn(Ptr<CsUnit> unit) {
    DefaultProjectileId = GetDefaultProjecile(unit);
    DefaultAttackVisual = GetAttackVisual(unit);
    RefreshColorScheme();
}
void CharacterLevelRenderer::SetRogueSoloState(Ptr<CsUnit> unit, bool activated) {
    // Chosen again because GetAttackVisual depends on stats.isSolo, which can differ from what it
    // was at spawning. The stats must already hold the new state when this is called.
    DefaultProjectileId = GetDefaultProjecile(unit);
    DefaultAttackVisual = GetAttackVisual(unit);
    if (unit->IsCharacterType(CharacterType::RogueSolo)) isRogueSolo = true;
}
static int WeaponOf(const CsHero& hero) {
    // Zero stands for no weapon, and both callers test for it with <= 0.
    return hero.heroInfo ? hero.heroInfo->AttachmentId(CapoAttachmentType::WEAPON) : 0;
}
static constexpr int QuantumSniper = 50103;

std::string CharacterLevelRenderer::GetDefaultProjecile(Ptr<CsUnit> unit) {
    using enum CharacterType;
    // Serves units and also heroes whose weapon has no projectile of its own. Unarmed, Mira gets
    // HERO_DEFAULT_HIT; with weapon 50103 QUANTUM_SNIPER; with 50000 the table's VOLTA_SHOOT. A
    // type that is not listed gets GUNNER_SHOOT.
    static const Map<CharacterType, std::string> shots = {{FlyingWhale, "FLYING_WHALE_SHOOT"},
                                                          {CritterDrone, "CRITTER_DRONE_SHOOT"},
                                                          {Splitter, "SPLITTER_HIT"},
                                                          {SplitterMini, "SPLITTER_MINI_HIT"},
                                                          {Mira, "VOLTA_SHOOT"},
                                                          {TheDoctor, "DOCTOR_SHOOT"},
                                                          {BigAxeKing, "BJORN_HIT"},
                                                          {DogeKing, "BJORN_HIT"},
                                                          {Kasumi, "KASUMI_SHOOT"},
                                                          {Spectre, "SPECTRE_SHOOT"},
                                                          {GorillaKing, "PROPHET_HIT"},
                                                          {Markswoman, "MARKSWOMAN_SHOOT"},
                                                          {Warrior, "GOON_HIT"},
                                                          {Viking, "THIEF_HIT"},
                                                          {Blaze, "CANONNER_SHOOT"},
                                                          {Brute, "BOUNCER_HIT"}};
    if (auto hero = unit->AsHero()) {
        int weapon = WeaponOf(*hero);
        if (weapon <= 0) return "HERO_DEFAULT_HIT";
        if (weapon == QuantumSniper) return "QUANTUM_SNIPER";
    }
    return shots.Get(unit->GetCharacterType(), "GUNNER_SHOOT");
}
Ptr<SpriticleBulletData> CharacterLevelRenderer::GetAttackVisual(Ptr<CsUnit> unit) {
    if (auto hero = unit->AsHero()) {
        int weapon = WeaponOf(*hero);
        // Null is a real answer: ShootAt then fires the projectile named by DefaultProjectileId. A
        // hero whose weapon has no entry goes on to the choice by character type.
        if (weapon <= 0) return nullptr;
        if (auto shot = Database::Weapons()->AttackVisuals.Find(weapon)) return *shot;
    }
    auto characters = Database::Characters();
    if (unit->IsCharacterType(CharacterType::RogueSolo) && unit->stats.isSolo)
        return characters->RogueSoloAlternateEffect;
    auto shot = characters->AttackVisuals.Find(unit->GetCharacterType());
    return shot ? shot->Get() : nullptr;
}

// ---- Colours and materials

void CharacterLevelRenderer::SetColorScheme(int colorSchemeId) {
    if (!_characterColorSchemes) return;  // its kind has no skins
    auto& schemes = _characterColorSchemes->colorSchemes;
    // An index out of range keeps the present scheme. With three schemes, 0 to 2 are taken, while
    // -1 and 3 choose nothing new but still refresh the old one.
    if (colorSchemeId >= 0 && colorSchemeId < schemes.Count()) CurrentColorScheme = schemes[colorSchemeId];
    if (CurrentColorScheme && ColorScheme::IsColorSchemeSupported()) RefreshColorScheme();
}
static Routine WriteColors(Ref<CharacterLevelRenderer> model) {
    // The scheme is read only after the wait, so several refreshes in one frame end with the
    // latest scheme.
    co_await EndOfFrame();
    if (!model || !model->Object()->IsActive() || !model->Enabled()) co_return;
    for (auto& renderer : model->charMainRenders)
        if (renderer) model->CurrentColorScheme->SetColorScheme(renderer);
}
void CharacterLevelRenderer::RefreshColorScheme() {
    // The routine runs on the global manager and not on the model, which is why WriteColors has to
    // check for itself that the model still exists and is active.
    if (CurrentColorScheme && GlobalCoroutineManager::Instance)
        GlobalCoroutineManager::Instance->StartRoutine(WriteColors(this));
}

void CharacterLevelRenderer::SetMaterial(MaterialType type) {
    switch (type) {
        case MaterialType::Reset:
            return ResetMaterial();
        case MaterialType::Death:
            return SetDeathMaterial();
        case MaterialType::Clone:
            return SetCloneMaterial();
        case MaterialType::DeployBoost:
            return SetDeployBoost();
        case MaterialType::Opponent:
            return SetOpponentMaterial();
    }
}
void CharacterLevelRenderer::ResetMaterial() {
    for (auto& renderer : charMainRenders) {
        if (!renderer) continue;
        // A dye still under way would paint over the white at its next step, so it is cancelled
        // first. This works because Dye names the renderer as the owner of its tween.
        Tweens::Cancel(renderer);
        renderer->Own()->SetColor(Color::White);
    }
    for (auto& part : ObjectsToDisableWhenDeath)
        if (part) part->SetActive(true);
    RefreshColorScheme();
}
static Tween Dye(Ptr<engine::SkinnedRenderer> renderer, const Color& color, float time) {
    Ref<Material> material = renderer->Own();
    // Starts from the colour the material has now. The material is tested at each step, since it
    // may be gone before the tween ends.
    return Tweens::Value(material->GetColor(), color, time,
                         [material](const Color& value) {
                             if (material) material->SetColor("_BaseColor", value);
                         })
        .Owner(renderer);
}
void CharacterLevelRenderer::LerpColor(Ptr<engine::SkinnedRenderer> renderer, const Color& color, float time) {
    if (renderer) Dye(renderer, color, time);
}
static void DyeAll(CharacterLevelRenderer& model, const Color& color, float time) {
    // Resetting first means that looks do not mix: death fades from white to a fully transparent
    // red in one second, whatever the model wore before. The clone and opponent looks pass a time
    // of 0 and so have no fade.
    model.ResetMaterial();
    for (auto& renderer : model.charMainRenders) model.LerpColor(renderer, color, time);
}
void CharacterLevelRenderer::SetDeathMaterial() { DyeAll(*this, {1, 0, 0, 0}, 1); }
void CharacterLevelRenderer::SetCloneMaterial() { DyeAll(*this, {1, 0.92f, 0.016f, 0.75f}, 0); }
void CharacterLevelRenderer::SetOpponentMaterial() { DyeAll(*this, {1, 0.75f, 0.75f, 1}, 0); }
void CharacterLevelRenderer::SetDeployBoost() {
    // Does not go through DyeAll, because it needs the tween itself to send it back again. Green
    // is reached in half a second, and ResetMaterial ends the pulse through the renderer that owns
    // it.
    ResetMaterial();
    for (auto& renderer : charMainRenders)
        if (renderer) Dye(renderer, {0, 1, 0, 1}, 0.5f).ThereAndBack(-1);
}
void CharacterLevelRenderer::SetHologramMaterial() {
    auto sample = Database::Materials()->ResearchHologram;
    if (!sample) return;
    // A copy is used so that later colour changes on this model do not reach the material in the
    // database.
    auto hologram = Material::Copy(*sample);
    // The else belongs to the test for a skinned renderer, not to the loop over slots. A skinned
    // renderer gets the hologram in all its slots; another kind has its whole object switched off,
    // together with whatever hangs below it.
    for (auto* renderer : Object()->GetAllBelow<engine::Renderer>(true))
        if (As<engine::SkinnedRenderer>(renderer))
            for (int slot = 0; slot < renderer->MaterialCount(); slot++) renderer->SetMaterial(hologram, slot);
        else
            renderer->Object()->SetActive(false);
    RefreshColorScheme();
}
void CharacterLevelRenderer::SetRimSettings(const Shared<RimSettings>& settings) {
    // The old pulse has to end before new values go in, or it would keep writing its own power
    // over them.
    rimAnimation.Cancel();
    // Null settings give an empty property set, which takes the rim values off the renderers
    // again.
    auto rim = settings ? settings->GetPropertyBlock() : engine::PropertySet();
    for (auto& renderer : charMainRenders)
        if (renderer) renderer->properties = rim;
    // Without a positive blinkRate the rim stays steady at the values just set.
    if (!settings || settings->blinkRate <= 0) return;
    auto pulse = [this](float power) {
        for (auto& renderer : charMainRenders)
            if (renderer) renderer->properties.SetFloat(RimSettings::ParamPower, power);
    };
    // blinkRate is used as the time for one way: 0.5 takes half a second from 0 up to rimPower, so
    // a larger value blinks more slowly. Only the power changes; the other rim properties stay as
    // set above.
    rimAnimation = Tweens::Value(0, settings->rimPower, settings->blinkRate, pulse)
                       .Owner(this)
                       .Easing(engine::Ease::SineInOut)
                       .ThereAndBack(-1);
}

// ---- Death, shadow, sounds

void CharacterLevelRenderer::OnDead() {
    // The parts stay on until the delay is over, and ResetMaterial switches the same parts on
    // again.
    Tweens::After(ObjectDisableWhenDeathDelay, this, [this] {
        for (auto& part : ObjectsToDisableWhenDeath)
            if (part) part->SetActive(false);
    });
}
void CharacterLevelRenderer::OnManageShadow(bool visible) {
    if (unitShadow) unitShadow->SetActive(visible);
}
void CharacterLevelRenderer::StopAudioLoops() {
    for (auto& sound : _audioLoops)
        if (sound) sound->Stop();
    // Without this, a later stop would go through the same sounds again.
    _audioLoops.Clear();
}
void CharacterLevelRenderer::FixLights() {
    for (auto* renderer : Object()->GetAllBelow<engine::MeshRenderer>(true)) {
        Ref<SceneObject> part = renderer->Object();
        // Matches any part of the name, so "headlight" counts as well. Asking the list first keeps
        // repeated calls from adding a part twice. OnDead then puts these lights out with the
        // other parts.
        if (Contains(part->name, "light") && !ObjectsToDisableWhenDeath.Contains(part))
            ObjectsToDisableWhenDeath.Add(part);
    }
}

// ---- Shots

Vector3 CharacterLevelRenderer::GetTargetPoint(Ptr<CsObject> source, Ptr<CsBaseVisuals> target) {
    return target->GetRandomBulletTargetPoint(Object()->Position(), source);
}
static Routine ShootLater(Ref<CharacterLevelRenderer> model, Ref<CsBaseVisuals> target, float attackDelay,
                          float projectileTime, Ref<CsObject> source, Ref<CsBaseVisuals> sourceVisuals) {
    // Preparation runs at once and the attack begins after the delay. If the model is gone by
    // then, nothing more happens; if only the target is gone, the attack still begins but no shot
    // leaves.
    model->OnPrepareForAttack();
    co_await Seconds(attackDelay);
    if (!model) co_return;
    model->OnAttackBegin();
    if (!target) co_return;
    bool isSplash = source && source->baseStats.splashRadius != 0;
    // A splash shot goes for the target's own position, another for a random point on it. Both are
    // taken after the delay, so a target that has moved is aimed at where it is now.
    Vector3 aim = isSplash ? target->Object()->Position() : model->GetTargetPoint(source, target);
    model->ShootAt(aim, projectileTime, source, target->GetData(), target, sourceVisuals);
}
void CharacterLevelRenderer::ShootAt(Ptr<CsBaseVisuals> target, float attackDelay, float projectileTime,
                                     Ptr<CsObject> source, Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    StartRoutine(ShootLater(this, target, attackDelay, projectileTime, source, csSourcetBaseVisuals));
}
void CharacterLevelRenderer::ShootAt(const Vector3& target, float attackDelay, float projectileTime,
                                     Ptr<CsObject> source) {
    // The aim is fixed at the moment of the call, unlike a shot at a target. With no target passed
    // on, ShootAt adds no height for a building and PlayAttackSound stays silent.
    Tweens::After(attackDelay, this, [this, target, projectileTime, shooter = Ref<CsObject>(source)] {
        ShootAt(target, projectileTime, shooter, nullptr, nullptr, nullptr);
    });
}
// Where on a building a shot lands.
static float HeightOn(Ptr<CsObject> target) {
    // A null target or one that is not a building adds nothing to the aim.
    if (!target || !target->IsBuilding()) return 0;
    return target->baseStats.buildingType == BuildingType::VelmoWall ? 0.1f : 0.5f;
}
void CharacterLevelRenderer::ShootAt(const Vector3& position, float travelTime, Ptr<CsObject> source,
                                     Ptr<CsObject> target, Ptr<CsBaseVisuals> csTargetBaseVisuals,
                                     Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    // The shooter may have died during the delay, and then its shot is dropped. A null source is
    // let through.
    if (source && !source->IsAlive()) return;
    Vector3 muzzle = (ProjectileSpawnPos ? ProjectileSpawnPos.Get() : Object())->Position();
    Vector3 start{muzzle.x, releaseIsGround ? 0 : muzzle.y, muzzle.z};
    // An aim at height 2 on a building ends at 2.5, or at 0.5 when TargetIsGround is set. For a
    // VelmoWall the results are 2.1 and 0.1.
    Vector3 end{position.x, (TargetIsGround ? 0 : position.y) + HeightOn(target), position.z};
    if (TargetIsProjectileStartPoint) end = start;
    // An attack visual takes the place of the projectile: this branch returns before
    // Projectile::New, and so before PlayAttackSound as well.
    if (DefaultAttackVisual) {
        StartRoutine(DefaultAttackVisual->Spawn(target, csTargetBaseVisuals, start, end, travelTime));
        // A SplitterLevel shoots a second time from its other muzzle, at that point's real height
        // even when releaseIsGround puts the first start at 0. The target object is passed along
        // only when isRogueSolo is set.
        if (As<SplitterLevel>(this) && ProjectileSpawnPosExtra)
            StartRoutine(DefaultAttackVisual->Spawn(isRogueSolo ? target : nullptr, csTargetBaseVisuals,
                                                    ProjectileSpawnPosExtra->Position(), end, travelTime));
        return;
    }
    auto shot = Projectile::New(DefaultProjectileId);
    // Without a projectile there is no attack sound either.
    if (!shot) return;
    // With a combat target it would fly to the middle of a building, not to the side that is shot at.
    shot->Initialize(muzzle)->SetCombatTarget(nullptr)->SetTargetBaseVisuals(csTargetBaseVisuals);
    // Release comes last, when start, end and travel time are all set.
    shot->SetTargetPosition(end)->SetTravelTime(travelTime)->Release();
    StartRoutine(PlayAttackSound(csTargetBaseVisuals, csSourcetBaseVisuals, travelTime));
}
Routine CharacterLevelRenderer::PlayAttackSound(Ref<CsBaseVisuals> target, Ref<CsBaseVisuals> source,
                                                float travelTime) {
    Ref<CsCharacterVisuals> shooter = As<CsCharacterVisuals>(source);
    // Needs a target and a character as the shooter, so shots at a bare position and shots from
    // buildings make no sound here.
    if (!target || !shooter || !shooter->DatabaseRef || !MiddlewareAudio::Instance) co_return;
    // Kept in its own reference so that the impact can still tell the weapon if the shooter is
    // gone when the shot lands.
    Ref<CharacterData> data = shooter->DatabaseRef;
    MiddlewareAudio::Instance->PlayBulletShoot(data->CharacterSwitch());
    co_await Seconds(travelTime);
    auto building = As<CsBuildingVisuals>(target);
    // Only buildings have an impact sound here. Target and audio are tested again because either
    // may have gone during the flight.
    if (!building || !building->render || !MiddlewareAudio::Instance) co_return;
    MiddlewareAudio::Instance->PlayImpactSound(data->CharacterWeaponSwitch(), building->render->materialSwitch, false);
}
