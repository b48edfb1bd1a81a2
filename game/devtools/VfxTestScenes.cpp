/*
 * Drives the scenes in which building, projectile and collapse effects are tried out, and looks up
 * effects by tag for battles. BuildingController keeps a list of the buildings below its
 * container, renews it every half second and passes the keys on to the chosen one. The shooting
 * test lends bullets and bursts from two pools: a bullet comes back through onHit and a burst
 * through onDone, so both callbacks are set in the first frame, before a shot is taken. Bullets
 * and the car move in fixed ticks and count as arrived within 0.001 of their goal.
 */
#include "game/devtools/VfxTestScenes.h"

#include "engine/content/Content.h"
#include "engine/platform/WebView.h"
#include "game/combat/presentation/effects/ObjectAsVFX.h"
#include "game/combat/presentation/projectiles/ProjectileLauncher.h"
#include "game/render/renderers/RBDController.h"

using engine::Key;

FIELDS(ControllerCommon, listOfChildren)
FIELDS(BuildingController, rotateSpeed, BuildingSelectedVfx, BuildingsContainer, UnitsVfx, GroundImpactVfx)
OPERATIONS(BuildingController, SetSelectedBuilding, GetHelp)
FIELDS(BulletMovementTest)
FIELDS(BaseDefenderVfxTest, bulletPref, bulletHitPref, bulletSpawnTf, target, bulletSpeed, turnsBullet, targetPos,
       numberShootPerSecond, startShoot)
OPERATIONS(BaseDefenderVfxTest, Shoot)
FIELDS(RCSuicideCarVfxTest, target, hitEffect, animPlay, speed)
OPERATIONS(RCSuicideCarVfxTest, StartAnim)
FIELDS(RbdVfxDebug, particleSystem, prefabVfx, rbdController)
OPERATIONS(RbdVfxDebug, StartRbdVfxAnimationCollapse, StartRbdVfxAnimationExplode)
FIELDS(MaterialReplacer)
FIELDS(VFXVatDebug)
FIELDS(AttachWeapons)

// ---- What battles use, too ------------------------------------------------------------------------------------------

Ref<BuildingController> BuildingController::instance;

// Walks depth first and leaves out obj itself: for A with the children B and D, and C below B, the
// list becomes B, C, D. It is not cleared, so a second call appends.
void ControllerCommon::GetChildRecursive(Ptr<SceneObject> obj) {
    if (!obj) return;
    for (auto* child : obj->Children()) {
        listOfChildren.Add(child);
        GetChildRecursive(child);
    }
}
// Returns the first entry whose StateName equals the tag exactly, or null if there is none.
Shared<UnitsStateVfx> BuildingController::GetVfxFromTag(const std::string& tag) {
    auto state = UnitsVfx.Find([&](auto& one) { return one->StateName == tag; });
    return state ? *state : nullptr;
}

// ---- The demo scene -------------------------------------------------------------------------------------------------

void BuildingController::OnCreated() {
    // A second controller removes itself and leaves the first in charge.
    if (instance && instance != this) return Destroy();
    instance = this;
}
void BuildingController::GetHelp() { engine::Browser::OpenFile(engine::Content::Folder() + "/" + DocPath); }
void BuildingController::OnFirstFrame() { StartRoutine(ScanAgainAndAgain()); }
Routine BuildingController::ScanAgainAndAgain() {
    while (true) {
        // The wait comes first, so this routine scans for the first time half a second after it
        // starts.
        co_await Seconds(0.5f);
        Scan();
    }
}
void BuildingController::Scan() {
    // Entries whose building is gone leave first. That shifts the later ones, so selectedIndex may
    // then mean another building or lie past the end.
    buildingLists.RemoveAll([](auto& known) { return !known->building; });
    if (!BuildingsContainer) return;
    for (auto* child : BuildingsContainer->Children()) {
        // A known building keeps its entry and its canFire state; parts added below it later are
        // not collected.
        if (buildingLists.Any([&](auto& known) { return known->building == child; })) continue;
        auto building = New<ControlledObjects>();
        building->building = child;
        ControllerCommon below;
        below.GetChildRecursive(child);
        for (auto& part : below.listOfChildren) {
            // Lower case makes the prefixes match however the scene spells them. If several parts
            // match, the last one in the walk wins.
            std::string name = ToLower(part->name);
            if (StartsWith(name, "yrotation_")) building->buildingYRotationLists = part;
            if (StartsWith(name, "xrotation_")) building->buildingXRotationLists = part;
            if (auto effect = part->Get<ObjectAsVFX>()) building->ObjectAsVFXLists.Add(effect);
            if (auto launcher = part->Get<ProjectileLauncher>()) building->ProjectileLauncherList.Add(launcher);
        }
        // A new entry starts with canFire false, so its effects have to be silent as well.
        for (auto& effect : building->ObjectAsVFXLists) effect->Stop();
        // The impact is matched by the name of the launcher's bullet. A launcher without a bullet
        // or a match keeps the impact it has.
        for (auto& launcher : building->ProjectileLauncherList)
            if (auto impact = GroundImpactVfx.Find(
                    [&](auto& one) { return launcher->bullet && one->ImpactName == launcher->bullet->Object()->name; }))
                launcher->GroundImpactVfx_ = **impact;
        buildingLists.Add(building);
    }
}
void BuildingController::SetSelectedBuilding() {
    if (mark_) mark_->Destroy();
    // Scanning here lets Tab reach a building that was added since the last timed scan.
    Scan();
    if (buildingLists.Empty()) return;
    // Wraps around: with three buildings, index 3 becomes 0. The check for an empty list has to
    // come first, as a remainder by zero is undefined.
    selectedIndex %= buildingLists.Count();
    if (BuildingSelectedVfx) mark_ = BuildingSelectedVfx->Copy(buildingLists[selectedIndex]->building);
}
void BuildingController::OnFrame() {
    if (Input::KeyDown(Key::Tab)) {
        selectedIndex++;
        SetSelectedBuilding();
    }
    if (!mark_ && BuildingSelectedVfx && !buildingLists.Empty()) SetSelectedBuilding();
    // Covers an empty list and an index left past the end when a scan dropped buildings.
    if (selectedIndex >= buildingLists.Count()) return;
    Turn(*buildingLists[selectedIndex]);
    if (Input::KeyDown(Key::Space)) Fire(*buildingLists[selectedIndex]);
}
// Gives -1, 0 or 1; holding both keys cancels out.
static int Direction(Key less, Key more) { return int(Input::KeyHeld(more)) - int(Input::KeyHeld(less)); }
static void TurnBy(SceneObject& part, const Vector3& degrees) {
    part.SetLocalRotation(Quaternion::Euler(part.LocalRotation().EulerDegrees() + degrees));
}
void BuildingController::Turn(ControlledObjects& building) {
    // Degrees for this frame: at 60 a second, a frame of 0.02 seconds turns by 1.2.
    float step = rotateSpeed * Time::Delta();
    int turn = Direction(Key::Left, Key::Right), tilt = Direction(Key::Down, Key::Up);
    if (turn && building.buildingYRotationLists) TurnBy(*building.buildingYRotationLists, {0, step * float(turn), 0});
    if (tilt && building.buildingXRotationLists) TurnBy(*building.buildingXRotationLists, {step * float(tilt), 0, 0});
    // Told in every frame, also when turn is 0, so that both directions go off once the key is
    // released.
    for (auto& effect : building.ObjectAsVFXLists) {
        effect->ClockWise(turn > 0);
        effect->CounterClockWise(turn < 0);
    }
}
void BuildingController::Fire(ControlledObjects& building) {
    building.canFire = !building.canFire;
    for (auto& effect : building.ObjectAsVFXLists) building.canFire ? effect->Play() : effect->Stop();
    // When firing stops, a launcher that is already done is skipped, since another call would
    // start it again.
    for (auto& launcher : building.ProjectileLauncherList)
        if (building.canFire || launcher->firing) launcher->Fire();  // a second call ends it
}

// ---- Shooting tests -------------------------------------------------------------------------------------------------

static void Burst(Ptr<SceneObject> effect, Ptr<SceneObject> at) {
    // Without a place the effect plays where it already is; otherwise it moves to the origin of
    // its new parent before it is shown.
    if (at) {
        effect->SetParent(at, false);
        effect->SetLocalPosition({});
    }
    effect->SetActive(true);
    effect->Need<ParticlePlay>()->Play();
}
void BulletMovementTest::OnFixedTick() {
    // Speed 0 means at rest, which is how a bullet waits in its pool and how a flight ends.
    if (speed <= 0) return;
    Vector3 place = MoveToward(Object()->LocalPosition(), targetPos, speed * Time::FixedStep);
    Object()->SetLocalPosition(place);
    if (Distance(place, targetPos) >= 0.001f) return;
    speed = 0;
    // The burst has to come before onHit: in the defender test onHit moves the bullet back below
    // the shooter, and Parent() would no longer be the target.
    if (hitObject) Burst(hitObject, Object()->Parent());
    if (onHit) onHit();
}

// Makes three copies, or none without a sample. GiveBack hides them and puts them into the pool,
// so a new copy starts in the same state as a returned one.
void BaseDefenderVfxTest::Fill(Pool& pool, Ptr<SceneObject> sample, const char* name) {
    for (int i = 1; sample && i <= 3; i++) {
        auto copy = sample->Copy(Object());
        copy->name = name + ToText(i);
        GiveBack(pool, copy);
    }
}
Ptr<SceneObject> BaseDefenderVfxTest::Take(Pool& pool) {
    if (pool.Empty()) return nullptr;
    // Held in a Ref of its own, because RemoveAt takes the list's entry away.
    Ref<SceneObject> first = pool.First();
    pool.RemoveAt(0);
    return first;
}
// Moves the object back below the shooter, hides it and queues it last. Nothing checks for
// doubles, so an object may come back once for each Take.
void BaseDefenderVfxTest::GiveBack(Pool& pool, Ptr<SceneObject> object) {
    object->SetParent(Object(), false);
    object->SetLocalPosition({});
    object->SetActive(false);
    pool.Add(object);
}
void BaseDefenderVfxTest::OnFirstFrame() {
    Fill(poolBullets_, bulletPref, "bullet_");
    Fill(poolExplosion_, bulletHitPref, "bullet_hit_");
    for (auto& bullet : poolBullets_)
        bullet->Need<BulletMovementTest>()->onHit = [this, bullet] { GiveBack(poolBullets_, bullet); };
    for (auto& burst : poolExplosion_) {
        auto play = burst->Need<ParticlePlay>();
        // Burst starts the effect by hand, and it must not loop because its end is what returns it
        // to the pool.
        play->isLoop = play->isAutoPlay = false;
        play->onDone = [this, burst] { GiveBack(poolExplosion_, burst); };
    }
}
void BaseDefenderVfxTest::OnFixedTick() {
    // Time also counts while startShoot is off, so switching it on after a long pause shoots at
    // the next tick.
    countTime_ += Time::FixedStep;
    if (!startShoot || countTime_ <= numberShootPerSecond) return;
    countTime_ = 0;
    Shoot();
}
void BaseDefenderVfxTest::Shoot() {
    if (!bulletPref) {
        // A defence without a shot bursts at the shooter, where the pool keeps its objects.
        if (auto burst = Take(poolExplosion_)) Burst(burst, nullptr);
        return;
    }
    auto bullet = Take(poolBullets_);
    // With all three bullets in flight this shot is dropped, and the next try comes after a full
    // interval.
    if (!bullet) return;
    bullet->SetActive(true);
    bullet->SetPosition(bulletSpawnTf->Position());
    bullet->SetParent(target);
    bullet->SetLocalRotation(Quaternion::Euler({0, turnsBullet ? 180.0f : 0.0f, 0}));
    auto flight = bullet->Get<BulletMovementTest>();
    // Measured from the target, which is now the bullet's parent, because the flight moves the
    // local position.
    flight->targetPos = targetPos;
    // May be null when all bursts are playing; the bullet then lands without one.
    flight->hitObject = Take(poolExplosion_);
    // Setting the speed is what starts the flight.
    flight->speed = bulletSpeed;
}

void RCSuicideCarVfxTest::Play(const std::string& animation) {
    if (!animPlay) return;
    animPlay->animName = animation;
    animPlay->PlayTrigger();
}
void RCSuicideCarVfxTest::StartAnim() {
    Play("Driving_01");
    isDriving_ = true;
}
void RCSuicideCarVfxTest::OnFixedTick() {
    if (!isDriving_) return;
    // The target's place is read anew in each tick, so the car also follows a target that moves.
    Vector3 place = MoveToward(Object()->Position(), target->Position(), speed * Time::FixedStep);
    Object()->SetPosition(place);
    if (Distance(place, target->Position()) >= 0.001f) return;
    // Cleared on arrival, so the final animation and the hit effect come once per drive.
    isDriving_ = false;
    Play("Death_01");
    if (hitEffect) Burst(hitEffect->Copy(target), target);
}

// ---- Falling buildings ----------------------------------------------------------------------------------------------

void RbdVfxDebug::StartRbdVfxAnimationCollapse() {
    // A missing controller is logged, but the particles still play.
    if (rbdController)
        rbdController->PlayRBDAnimation(RBDAnimationType::Collapse);
    else
        Log::Error("This RBD does not have Rbd controller");
    // Made from the template on first use and kept, so later calls play the same one.
    if (!particleSystem && prefabVfx) particleSystem = prefabVfx->Copy(Object())->GetBelow<ParticleSystem>(true);
    if (!particleSystem) return Log::Error("there is neither a particle system nor a template with one");
    particleSystem->Play();
}
// Needs both parts and does nothing without them. It never builds the particle system from the
// template, but can use one that an earlier collapse made.
void RbdVfxDebug::StartRbdVfxAnimationExplode() {
    if (!particleSystem || !rbdController) return;
    particleSystem->Play();
    rbdController->PlayRBDAnimation(RBDAnimationType::Explode);
}
