/*
 * Shows hero abilities as pooled effects: strikes that explode, and areas that appear, loop a
 * sound and fade out. For areas there are two ways in: Release takes the size from _effectRange,
 * RunSpecial from the ability's data. Timed areas end when their routine has waited long enough,
 * whereas CloneField and ShieldField watch their simulation object in OnFrame. The shared helpers
 * in AbilityArea hold the animation, the scale and the one looping sound, which has to be stopped
 * on the way out.
 */
#include "game/combat/presentation/abilities/AbilityFields.h"

#include "engine/platform/Haptics.h"
#include "game/account/Audio.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/hud/BattleMarkers.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/objects/CsObjShield.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/tutorial/Tutorial.h"

FIELDS(Nuke, BASE(ProjectileBase), hitPoints, bigEffect, smallEffect, rangeScaler, flyingParticle)
FIELDS(AbilityArea, BASE(ProjectileBase), animator, rangeScaler)
FIELDS(Rage, BASE(AbilityArea), Targetting)
FIELDS(HealField, BASE(AbilityArea))
FIELDS(JumpField, BASE(AbilityArea))
FIELDS(CloneField, BASE(AbilityArea), pulseFx)
FIELDS(ShieldField, BASE(AbilityArea), baseTarget, healthBar)
FIELDS(TeleportAOE, BASE(AbilityArea), _particles, _fog)

static void Show(const Ref<SceneObject>& object, bool shown) {
    if (object) object->SetActive(shown);
}
static void Place(const Ref<SceneObject>& object, const Vector3& position) {
    if (object) object->SetPosition(position);
}

// ---- Strikes from the sky

static void SayEverywhere(Ptr<AudioData> sound) {
    if (sound) sound->Play(nullptr);
}

Ptr<ProjectileBase> Nuke::Release() {
    if (rangeScaler) rangeScaler->SetLocalScale(2 * _effectRange);
    Show(rangeScaler, false);
    return this;
}
Routine Nuke::RunSpecial(Vector3 pos, AbilityInfo, int index) {
    // A strike that was used before may still show its last explosion, so everything is hidden
    // before the new one starts.
    for (auto& part : {bigEffect, smallEffect, flyingParticle, rangeScaler}) Show(part, false);
    // Index 0 is the big strike, which explodes after 0.1 seconds; any other index is a small one,
    // which explodes after 0.35.
    index == 0 ? ReleaseBig(pos, 0.1f) : ReleaseSmall(pos, 0.35f);
    co_return;
}
// The effect itself stands in the middle of the world, so that its parts lie where they are put.
void Nuke::ReleaseBig(const Vector3& pos, float travelTime) {
    SayEverywhere(Database::Audio()->UnknownHeroBigLaser);
    Object()->SetPosition({});
    Place(rangeScaler, pos);
    // With this as its owner, the delayed explosion is tied to the effect and needn't outlive it.
    Tweens::After(travelTime, this, [this, pos] { Explode(pos, true); });
}
void Nuke::ReleaseSmall(const Vector3& pos, float travelTime) {
    SayEverywhere(Database::Audio()->UnknownHeroSmallLaser);
    Object()->SetPosition({});
    Place(rangeScaler, pos);
    Place(flyingParticle, pos + Vector3{0, 35, 0});
    Show(flyingParticle, true);
    // CubicIn starts slowly and speeds up: halfway through the time the particle has fallen an
    // eighth of its 35 units, about 4.4. The explosion waits for the end of the fall.
    Tweens::Move(flyingParticle, pos, travelTime).Easing(engine::Ease::CubicIn).Owner(this).OnComplete([this, pos] {
        Explode(pos, false);
    });
}
// True during the tutorial and in missions. The check for the game's instance comes first because
// Explode uses that instance right after a true answer.
static bool ShakesScreen() {
    if (!Velmo::Game::Instance) return false;
    return !Tutorial::IsDone() || WorldSettingsData::Current().combatType == CombatType::Mission;
}
void Nuke::Explode(const Vector3& pos, bool big) {
    Place(rangeScaler, pos);
    Show(rangeScaler, true);
    Show(bigEffect, big);
    Show(smallEffect, !big);
    Show(flyingParticle, false);
    SayEverywhere(Database::Audio()->UnknownHeroSpecialExplode);
    if (ShakesScreen()) Velmo::Game::Instance->ShakeScreen(big ? 0.4f : 0.2f, 0.25f, ScreenShakeOrigin::CombatAttack);
    Tweens::After(0.1f, this, [] { engine::Haptics::Play(engine::Haptic::Heavy); });
    // Counted from the explosion, so a big strike is removed about 5.1 seconds after its cast and
    // a small one after 5.35.
    Tweens::After(5, this, [this] { DisableAndRemove(); });
}

// ---- Areas ---------------------------------------------------------------------------------------------------------

void AbilityArea::SetRadius(float radius) {
    // The scale is a diameter: a radius of 3 gives 6.
    if (rangeScaler) rangeScaler->SetLocalScale(2 * radius);
}
void AbilityArea::Appear() {
    if (!animator) return;
    // Rage switches this object off while it aims, so it has to be active again before the
    // animation can start.
    animator->Object()->SetActive(true);
    animator->Rebind();
    animator->Play("Default");
    if (auto particles = Object()->Get<ParticleGroup>()) particles->Play();  // it died out when it was hidden
}
void AbilityArea::Hide() {
    if (animator) animator->SetTrigger("Hide");
}
void AbilityArea::Say(Ptr<AudioData> sound) { SayEverywhere(sound); }
// The loop belongs to this object, unlike the sounds of Say, which are played without one. No
// sound leaves _loop empty, and StopLoop then does nothing.
void AbilityArea::StartLoop(Ptr<AudioData> sound) { _loop = sound ? sound->Play(Object()) : nullptr; }
void AbilityArea::StopLoop() {
    if (_loop) _loop->Stop();
    // Forgetting the loop makes a second call harmless, which matters because fading, removal and
    // ClearSounds can all come here for the same effect.
    _loop = nullptr;
}
void AbilityArea::ClearSounds() {
    ProjectileBase::ClearSounds();
    StopLoop();
}

static Ptr<ProjectileBase> ShowArea(AbilityArea& area) {
    area.SetRadius(area._effectRange);
    area.Appear();
    return &area;
}
static void EndArea(AbilityArea& area, Ptr<AudioData> sound) {
    area.Hide();
    area.Say(sound);
    area.StopLoop();
}

// The ability's own duration wins when it is above 0; otherwise the level decides. With 1 in the
// data and 2 in the level the result is 1, and with 0 in the data it is 2.
static float DurationOf(const AbilityInfo& info) {
    return info.data->duration > 0 ? info.data->duration : info.LevelData().duration;
}

Ptr<ProjectileBase> HealField::Release() { return ShowArea(*this); }
Routine HealField::RunSpecial(Vector3, AbilityInfo info, int) {
    SetRadius(info.data->radius);
    Appear();
    Say(Database::Audio()->DocSpecialInitialize);
    StartLoop(Database::Audio()->DocSpecialLoop);
    // The field is visible and audible during the delay as well, so a delay of 0.5 and a duration
    // of 1 make it fade after 1.5 seconds.
    co_await Seconds(info.data->delay);
    co_await Seconds(DurationOf(info));
    DisableAndRemoveSlowly();
}
// The closing sound and the end of the loop are here rather than in the routine, so a slow removal
// started elsewhere gets them too.
void HealField::DisableAndRemoveSlowly() {
    ProjectileBase::DisableAndRemoveSlowly();
    EndArea(*this, Database::Audio()->DocSpecialEnd);
}

Ptr<ProjectileBase> JumpField::Release() { return ShowArea(*this); }
// Runs like HealField's routine, with sounds of its own; the delay and the duration again add up.
Routine JumpField::RunSpecial(Vector3, AbilityInfo info, int) {
    SetRadius(info.data->radius);
    Appear();
    Say(Database::Audio()->KasumiSpecialInit);
    StartLoop(Database::Audio()->KasumiSpecialLoop);
    co_await Seconds(info.data->delay);
    co_await Seconds(DurationOf(info));
    DisableAndRemoveSlowly();
}
void JumpField::DisableAndRemoveSlowly() {
    ProjectileBase::DisableAndRemoveSlowly();
    EndArea(*this, Database::Audio()->KasumiSpecialEnd);
}

Ptr<ProjectileBase> Rage::Release() {
    SetRadius(_effectRange);
    // A rage that follows an object gets no aiming mark and isn't moved here; one cast on the
    // ground is put at its target and marked.
    if (!_followWorldObject) Object()->SetPosition(_targetPosition);
    Show(Targetting, !_followWorldObject);
    if (animator) animator->Object()->SetActive(false);
    return this;
}
// Has two phases: during the delay only the aiming mark is seen, then the mark gives way to the
// animated area and its loop.
Routine Rage::RunSpecial(Vector3, AbilityInfo info, int) {
    SetRadius(info.data->radius);
    Show(Targetting, true);
    if (animator) animator->Object()->SetActive(false);
    Say(Database::Audio()->VoltaSpecialEnable);
    co_await Seconds(info.data->delay);
    Show(Targetting, false);
    Say(Database::Audio()->VoltaSpecialInitialize);
    Appear();
    StartLoop(Database::Audio()->VoltaSpecialLoop);
    // Reads the data's duration directly, without DurationOf, so 0 ends the area as soon as the
    // delay is over, whatever the level says.
    co_await Seconds(info.data->duration);
    DisableAndRemoveSlowly();
}
void Rage::DisableAndRemoveSlowly() {
    ProjectileBase::DisableAndRemoveSlowly();
    EndArea(*this, Database::Audio()->VoltaSpecialEnd);
}

// ---- Copies

Routine CloneField::RunSpecial(Vector3, AbilityInfo info, int) {
    SetRadius(info.data->radius);
    isDead = false;
    Appear();
    Say(Database::Audio()->CopyCatSpecialInit);
    StartLoop(Database::Audio()->CopyCatSpecialLoop);
    // Nothing is timed here: OnFrame decides when the field ends.
    co_return;
}
void CloneField::OnFrame() {
    ProjectileBase::OnFrame();
    // The field stays while both numbers are at least 1, so 5 copies of capacity with 0 iterations
    // left end it. Until obj is set it just waits.
    if (isDead || !obj || (obj->currentCapacity >= 1 && obj->iterationsLeft >= 1)) return;
    // Set before the removal, so that later frames during the fade don't play the end sound again.
    isDead = true;
    Say(Database::Audio()->CopyCatSpecialEnd);
    DisableAndRemoveSlowly();
}
void CloneField::Clear() {
    ProjectileBase::Clear();
    isDead = true;
}
// Plays no end sound, since OnFrame has its own; a slow removal started elsewhere is therefore
// quiet.
void CloneField::DisableAndRemoveSlowly() {
    ProjectileBase::DisableAndRemoveSlowly();
    Hide();
    StopLoop();
}
void CloneField::DisableAndRemove() {
    ProjectileBase::DisableAndRemove();
    StopLoop();
}

// ---- The dome

Routine ShieldField::RunSpecial(Vector3, AbilityInfo info, int) {
    isDead = true;  // until it stands
    SetRadius(info.data ? info.data->radius : 1);
    Appear();
    if (healthBar) healthBar->Object()->SetActive(false);
    Say(Database::Audio()->ProphetSpecialInitialize);
    StartLoop(Database::Audio()->ProphetSpecialLoop);
    co_await Seconds(info.data ? info.data->delay : 1);
    // From here on OnFrame may show the bar and end the dome; before, it ignores the hit points.
    isDead = false;
}
static void ShowHitPoints(HPBarMesh& bar, const CsObjShield& dome) {
    // RunSpecial hides the bar, so the first frame that shows it also initialises it for the
    // dome's team. Later frames only set the amount, such as 0.5 for 60 of 120.
    if (!bar.Object()->IsSelfActive()) {
        bar.Object()->SetActive(true);
        bar.Init(HPBarType::Unit, dome.team);
    }
    bar.SetAmount(float(dome.currentHp) / float(dome.maximumHp));
}
void ShieldField::OnFrame() {
    ProjectileBase::OnFrame();
    // A maximum of 0 must not get past here: the bar divides by it, and a dome with no hit points
    // yet would count as broken.
    if (isDead || !obj || obj->maximumHp == 0) return;
    if (healthBar) ShowHitPoints(*healthBar, *obj);
    // Below 1 the dome goes at once, without the fade that a CloneField gets.
    if (obj->currentHp >= 1) return;
    isDead = true;
    Say(Database::Audio()->ProphetSpecialEnd);
    DisableAndRemove();
}
void ShieldField::Clear() {
    ProjectileBase::Clear();
    isDead = true;
}
void ShieldField::DisableAndRemove() {
    ProjectileBase::DisableAndRemove();
    StopLoop();
}

// ---- Where a hero jumps to

Routine TeleportAOE::RunSpecial(Vector3, AbilityInfo info, int) {
    float radius = info.data ? info.data->radius : 1, delay = info.data ? info.data->delay : 1;
    float duration = info.data ? info.LevelData().duration : 1;
    SetRadius(CSimulationHacks::IsTutorialAttack1() ? 4 : radius);
    Appear();
    if (_particles) _particles->Play();
    // Read once, before the wait: if the tutorial finished during the delay, asking twice could
    // start the sound a second time.
    bool early = !Tutorial::IsDone();
    if (early) StartLoop(Database::Audio()->SpectreSpecialStart);
    co_await Seconds(delay);
    if (!early) StartLoop(Database::Audio()->SpectreSpecialStart);
    // The level's duration counts here. With a delay of 0.5 and a duration of 2, the fog stops
    // after 1.7 seconds and the effect is removed after 3.2.
    co_await Seconds(duration - 0.8f);
    if (_fog) _fog->Stop();
    co_await Seconds(1.5);
    DisableAndRemove();
}

Ptr<ProjectileBase> TeleportAOE::Release() {
    ShowArea(*this);
    if (_particles) _particles->Play();
    StartRoutine(DelayedDamage());
    return this;
}
Routine TeleportAOE::DelayedDamage() {
    auto hero = As<Hero>(_initiatorWorldObject);
    if (!hero) co_return;
    // The level's radius replaces the range before the objects in it are gathered; each of them
    // then loses half of the hero's damage.
    _effectRange = hero->AbilityLogic()->abilityLevelData.radius;
    for (auto& object : GetWorldObjectsInRange())
        object->RemoveHitpoints(hero->GetDamage() / 2, false, _owner, true, true, false);
    Hide();
    DisableAndRemoveSlowly();
}
