/*
 * Plays flat animated pictures from a pool and builds shots out of them.
 * SpriticleBulletData::Spawn is the path of a shot: release picture and sound, a flying picture
 * moved by ParticleBullet, a wait of travelTime, then the impact. Each picture gets its asset
 * through Init, advances in OnFrame by writing frame and colour to its renderer's properties, and
 * goes back to the pool through CustomReturn. Since a picture can be returned and handed out again
 * during a wait, the counter use tells one life from the next.
 */
#include "game/combat/presentation/effects/Spriticle.h"

#include "engine/platform/Analytics.h"
#include "game/account/Audio.h"
#include "game/account/MiddlewareAudio.h"
#include "game/combat/flow/hud/SpriticlePool.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/renderers/BuildingRenderer.h"

FIELDS(Spriticle, holder, mainRenderer)
ENUM(SpriticleBulletData_BulletTrajectory, Line, Curve)
FIELDS(ParticleBullet)
FIELDS(SpriticleBulletData, BASE(DataAsset), alternateImpact, trajectory, stretchRelease, releaseIsForward, shoot,
       playShootAudioWithoutFx, hit, playHitAudioWithoutFx, bulletType, weaponType, release, bullet, impact)

using Trajectory = SpriticleBulletData::BulletTrajectory;

static constexpr float Peak = 4;  // of a curved flight
static constexpr float TowardCamera = -0.5f;

static void Say(const Ref<AudioData>& sound, Ptr<SceneObject> from = nullptr) {
    if (sound) sound->Play(from);
}

// ---- The flat picture

void SpriticleData::WriteSheet(engine::PropertySet& properties) const {
    properties.SetTexture("_MainTex", SpriteSheet());
    properties.SetFloat("_CurrentFrame", 0);
    properties.SetFloat("_SheetWidth", float(dimensions.x));
    properties.SetFloat("_SheetHeight", float(dimensions.y));
}
Ptr<Material> SpriticleData::SharedMaterial() const {
    auto materials = Database::Materials();
    return blendType == SpriticleBlendType::Additive ? materials->SpriticleAdditive : materials->SpriticleAlpha;
}
void SpriticleData::WriteMoment(engine::PropertySet& properties, float elapsed) const {
    // Keeps the division below from zero; such a picture stays on the frame that WriteSheet set.
    if (frameRate <= 0) return;
    // frameRate is the seconds that one frame lasts: 0.35 elapsed at 0.1 a frame gives frame 3.
    properties.SetFloat("_CurrentFrame", std::floor(elapsed / frameRate));
    properties.SetColor("_Color", colorOverTime.At(elapsed / Duration()));
}
bool SpriticleData::Play(engine::PropertySet& properties, float& start, float duration) const {
    float elapsed = Time::Now() - start;
    WriteMoment(properties, elapsed);
    if (elapsed < duration) return true;
    // Moved by a whole duration and not to the present, so a loop keeps its beat: start 10,
    // duration 2 and now 12.1 give a start of 12. A loop of zero length counts as ended.
    start += duration;
    return loop && duration > 0;
}

// The proportions of a frame, of length 1.
static Vector2 FrameShape(const SpriticleData& data, Ptr<const Texture> sheet) {
    if (!sheet || data.dimensions.x < 1 || data.dimensions.y < 1) return {};
    // A sheet of 512 by 256 in 4 by 4 frames has frames of 128 by 64, which become about 0.89 by
    // 0.45. A length near zero gives an empty shape, as it can't be divided by.
    Vector2 frame{float(sheet->Width() / data.dimensions.x), float(sheet->Height() / data.dimensions.y)};
    float length = std::hypot(frame.x, frame.y);
    return length < 0.00001f ? Vector2() : frame * (1 / length);
}
static void Start(Spriticle& particle, const SpriticleData& data) {
    particle._currentFrame = 0;
    particle._startTime = Time::Now();
    particle._duration = data.Duration();
    auto& renderer = *particle.mainRenderer;
    renderer.Object()->SetLocalScale({1, data.inverseDirection ? -1.0f : 1.0f, 1});
    // The material is shared between particles, so what differs from one to the next goes into the
    // renderer's properties.
    renderer.SetMaterial(data.SharedMaterial());
    data.WriteSheet(renderer.properties);
    // Sets the first colour now, so that a reused particle doesn't show the one from its earlier
    // life until OnFrame runs.
    data.WriteMoment(renderer.properties, 0);
    float scale = data.scale + Random::Shared().Range(0.0f, data.scaleRandomOffset);
    particle._baseSize = FrameShape(data, renderer.properties.GetTexture("_MainTex")) * scale;
    particle.holder->SetLocalScale({particle._baseSize.x, particle._baseSize.y, 1});
    particle.SetType(data.viewType);
    renderer.Object()->SetLocalPosition({data.anchor.x, data.anchor.y, 0});
    Say(data.sound, particle.Object());
    CSimulationEvents::OnClear.AddOnce(&particle, &Spriticle::OnClear);
}
void Spriticle::Init(Ptr<SpriticleData> data) {
    if (!Enabled() || !Object()) return;
    this->data = data;
    // Counted even when there is nothing to show, so whoever kept the older number can see that
    // the particle changed hands.
    ++use;
    if (!mainRenderer) mainRenderer = Object()->GetBelow<engine::Renderer>(true);
    if (!data || !mainRenderer || !holder) return;
    try {
        Start(*this, *data);
    } catch (const std::exception& error) {
        engine::CrashReports::Report(Format("Spriticle exception: {0}", error.what()));
    }
}
void Spriticle::SetType(Type type) {
    Object()->SetLocalEuler(type == Type::Ground ? Vector3{90, 0, 0} : Vector3{49, 45, 0});
}
void Spriticle::OnFrame() {
    if (!data || !mainRenderer) return;
    if (!data->Play(mainRenderer->properties, _startTime, _duration)) CustomReturn();
}
void Spriticle::CustomReturn() {
    // Taken off first, or a clear would destroy a particle that lies in the pool.
    CSimulationEvents::OnClear.RemoveOwner(this);
    Velmo::Game::Instance->SpriticlePool->Return(this);
}
void Spriticle::OnClear() {
    if (IsAlive()) Object()->Destroy();
}

// ---- Its flight

static Tween Fly(Ptr<SceneObject> object, const Vector3& target, float seconds, Trajectory trajectory) {
    if (trajectory == Trajectory::Line) return Tweens::Move(object, target, seconds);
    // x and z run the whole time, while y climbs to Peak in the first half and comes down in the
    // second. Peak is an absolute height: a shot from height 1 climbs 3. Only the sequence for y
    // is returned.
    Tweens::MoveX(object, target.x, seconds);
    Tweens::MoveZ(object, target.z, seconds);
    return Tweens::Sequence()
        .Append(Tweens::MoveY(object, Peak, seconds / 2).Easing(engine::Ease::SineOut))
        .Append(Tweens::MoveY(object, target.y, seconds / 2).Easing(engine::Ease::SineIn))
        .Owner(object);
}
void ParticleBullet::Init(const Vector3& target, float travelTime) {
    auto eye = SimpleCamera::Instance ? SimpleCamera::Instance->GameCamera : nullptr;
    auto particle = Get<Spriticle>();
    if (!eye || !particle || !particle->holder) return;
    Vector3 way = eye->WorldToScreen(target) - eye->WorldToScreen(Object()->Position());
    float angle = std::atan2(way.y, way.x) * 180 / float(M_PI);
    // An angle on the screen, for a picture that points up by itself: a target straight above is
    // at 90 and needs no turn, one to the right is at 0 and needs -90.
    particle->holder->SetLocalEuler({0, 0, angle - 90});
}
void ParticleBullet::StartTween(const Vector3& target, float travelTime, Trajectory trajectory) {
    _startTime = Time::Now();
    _endTime = _startTime + travelTime;
    _trajectory = trajectory;
    _targetPosition = target;
    tween = Fly(Object(), target, travelTime, trajectory);
}
void ParticleBullet::OnFrame() {
    float left = _endTime - Time::Now();
    // Nothing is resumed once the time is over, while a tween still runs or when the target is
    // reached. A flight of 1 second broken off at 0.4 goes on with 0.6 left.
    if (left < 0 || Tweens::IsTweening(Object()) || Distance(Object()->Position(), _targetPosition) < 0.00001f) return;
    Log::Warning(Format("Tween is interrupted {0}", Object()->Number()));
    StartTween(_targetPosition, left, _trajectory);
}

// ---- A whole shot

Ptr<Spriticle> SpriticleBulletData::GetInstance(Ptr<SpriticleData> data) {
    // Without data no particle leaves the pool, so an unset part of a shot yields null.
    auto particle = data ? Velmo::Game::Instance->SpriticlePool->Get() : nullptr;
    if (particle) particle->Init(data);
    return particle;
}
void SpriticleBulletData::TempTween(Ptr<Spriticle> projectile, const Vector3& target, float travelTime) {
    Fly(projectile->Object(), target, travelTime, trajectory);
}
static Ptr<Spriticle> TakeAt(const Ref<SpriticleData>& data, const Vector3& place) {
    auto particle = SpriticleBulletData::GetInstance(data);
    if (particle) particle->Object()->SetPosition(place);
    return particle;
}
static void Aim(Ptr<Spriticle> particle, const Vector3& target) {
    if (auto bullet = particle->Get<ParticleBullet>()) bullet->Init(target);
}
static void ShowRelease(SpriticleBulletData& shot, const Vector3& start, const Vector3& target,
                        const Vector3& customTarget) {
    if (shot.release || shot.playShootAudioWithoutFx) Say(shot.shoot);
    auto flash = TakeAt(shot.release, start);
    if (!flash) return;
    Aim(flash, shot.releaseIsForward ? customTarget : target);
    if (!shot.stretchRelease) return;
    Vector3 scale = flash->holder->LocalScale();
    // Only the length changes, to the distance covered: 7 units away gives a y of 7. This replaces
    // the y that Init had set.
    flash->holder->SetLocalScale({scale.x, Distance(start, target), scale.z});
    flash->holder->SetLocalPosition({0, 0, TowardCamera});
}
static void ShowImpact(SpriticleBulletData& shot, const Vector3& target) {
    bool isHeard = shot.impact || shot.playHitAudioWithoutFx;
    if (isHeard && MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayBulletHit(shot.bulletType);
    if (isHeard) Say(shot.hit);
    auto flash = TakeAt(shot.impact, target);
    // A flash exists only if shot.impact is set, so it can be read here.
    if (flash && shot.impact->viewType != Spriticle_Type::Ground) flash->holder->SetLocalPosition({0, 0, TowardCamera});
    if (!shot.alternateImpact) return;
    auto effect = SceneObject::CopyOf(shot.alternateImpact, nullptr);
    effect->Object()->SetPosition(target);
    effect->Play();
}
// The points come by value, as they are needed after the wait, when the caller's own may be gone.
Routine SpriticleBulletData::Spawn(Ref<CsObject> reference, Ref<CsBaseVisuals> csBaseVisuals, Vector3 start,
                                   Vector3 target, float travelTime, Vector3 customReleaseTarget) {
    // No reference is fine, but one that is given and no longer alive calls the shot off before a
    // sound is made.
    if (reference && !reference->IsAlive()) co_return;
    Ref<SpriticleBulletData> shot = this;
    if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayBulletShoot(bulletType);
    ShowRelease(*this, start, target, customReleaseTarget);
    Ref<Spriticle> flying = TakeAt(bullet, start);
    // If this is 7 and the particle is handed out again in flight, it reads 8 after the wait and
    // is left alone.
    int use = flying ? flying->use : 0;
    if (flying) Aim(flying, target);
    if (auto body = flying ? flying->Get<ParticleBullet>() : nullptr) body->StartTween(target, travelTime, trajectory);

    co_await Seconds(travelTime);
    if (flying && flying->use == use) flying->CustomReturn();  // else it ended by itself and flies for another
    if (!shot) co_return;
    // Looked up after the wait, because the building may have gone in the meantime.
    auto building = As<CsBuildingVisuals>(csBaseVisuals);
    if (building && building->render && MiddlewareAudio::Instance)
        MiddlewareAudio::Instance->PlayImpactSound(shot->weaponType, building->render->MiddlewareMaterialSwitch(),
                                                   false);
    ShowImpact(*shot, target);
}
