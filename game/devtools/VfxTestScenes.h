#pragma once
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/devtools/ArtTestScenes.h"

class ObjectAsVFX;
class ProjectileLauncher;
class RBDController;

// Collects what stands below an object, each child before the next.
struct ControllerCommon {
    List<Ref<SceneObject>> listOfChildren;

    void GetChildRecursive(Ptr<SceneObject> obj);
};

// A building of the demo scene: what turns, what tilts, and what it shoots with.
struct ControlledObjects {
    Ref<SceneObject> building, buildingYRotationLists, buildingXRotationLists;
    List<Ref<ObjectAsVFX>> ObjectAsVFXLists;
    List<Ref<ProjectileLauncher>> ProjectileLauncherList;
    bool canFire = false;
};

// The demo scene of building effects: Tab chooses a building, the arrows turn and tilt it, Space lets it fire. Battles
// ask it for the effects of a tag.
class BuildingController : public Component {
public:
    static Ref<BuildingController> instance;
    static constexpr const char* DocPath = "devtools/Effects.html";  // what the scenes are for, and their keys

    float rotateSpeed = 60;                // degrees a second
    Ref<SceneObject> BuildingSelectedVfx;  // marks the chosen one
    Ref<SceneObject> BuildingsContainer;
    List<Shared<UnitsStateVfx>> UnitsVfx;
    List<Shared<::GroundImpactVfx>> GroundImpactVfx;
    List<Shared<ControlledObjects>> buildingLists;
    int selectedIndex = 0;

    Shared<UnitsStateVfx> GetVfxFromTag(const std::string& tag);
    void SetSelectedBuilding();
    void GetHelp();
    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    Routine ScanAgainAndAgain();
    void Scan();
    void Turn(ControlledObjects& building);
    void Fire(ControlledObjects& building);
    Ref<SceneObject> mark_;
};

// A shot of the tests: it flies to its target and bursts there.
class BulletMovementTest : public Component {
public:
    float speed = 0;
    std::function<void()> onHit;
    Ref<SceneObject> hitObject;
    Vector3 targetPos;  // where it stands, from its parent

    void OnFixedTick() override;
};

// Shoots at a target again and again, to look at a defence's effects. The kinds of defences are data: speed, turned
// shots, or a burst without any shot.
class BaseDefenderVfxTest : public Component {
public:
    Ref<SceneObject> bulletPref, bulletHitPref, bulletSpawnTf, target;
    float bulletSpeed = 100;
    bool turnsBullet = false;
    Vector3 targetPos;
    float numberShootPerSecond = 2;  // seconds between two shots
    bool startShoot = true;

    void Shoot();
    void OnFirstFrame() override;
    void OnFixedTick() override;

private:
    using Pool = List<Ref<SceneObject>>;
    void Fill(Pool& pool, Ptr<SceneObject> sample, const char* name);
    static Ptr<SceneObject> Take(Pool& pool);
    void GiveBack(Pool& pool, Ptr<SceneObject> object);

    Pool poolBullets_, poolExplosion_;
    float countTime_ = 0;
};

// A car that drives into its target.
class RCSuicideCarVfxTest : public Component {
public:
    Ref<SceneObject> target, hitEffect;
    Ref<AnimPlay> animPlay;
    float speed = 1;

    void StartAnim();
    void OnFixedTick() override;

private:
    void Play(const std::string& animation);
    bool isDriving_ = false;
};

class RbdVfxDebug : public Component {
public:
    Ref<ParticleSystem> particleSystem;
    Ref<SceneObject> prefabVfx;
    Ref<RBDController> rbdController;

    void StartRbdVfxAnimationCollapse();
    void StartRbdVfxAnimationExplode();
};

class VFXVatDebug : public Component {};
class AttachWeapons : public Component {};
class MaterialReplacer : public Component {};
