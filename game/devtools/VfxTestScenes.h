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

struct ControlledObjects {
    std::string name;
    Ref<SceneObject> buildingYRotationLists, buildingXRotationLists;
    List<Ref<ParticleSystem>> buildingVFXLists;
    bool canFire = false;
    Ref<SceneObject> building;
};

// The demo scene of building effects; battles ask it for the effects of a tag.
class BuildingController : public Component {
public:
    static Ref<BuildingController> instance;
    static std::string DocPath;

    Shared<ControllerCommon> common = New<ControllerCommon>();
    float rotateSpeed = 0;
    int rotateLeft = 0, rotateRight = 0, targetFlying = 0, targetGrounded = 0, fireButton = 0, changeBuilding = 0;
    Ref<SceneObject> BuildingSelectedVfx;
    List<Shared<UnitsStateVfx>> UnitsVfx;
    List<Shared<::GroundImpactVfx>> GroundImpactVfx;
    List<Shared<ControlledObjects>> buildingLists;
    float rotateTime = 0;
    bool rotateY = false, rotateX = false;
    float dirY = 0, dirX = 0;
    bool isWorking = false;
    Shared<ControlledObjects> SelectedBuilding;
    int selectedIndex = 0, buildingNumber = 0;

    Shared<UnitsStateVfx> GetVfxFromTag(const std::string& tag);
    void GetHelp();
    void SetSelectedBuilding();
    void OnCreated() override;
};

class BulletMovementTest : public Component {
public:
    Ref<SceneObject> target;
    float speed = 0;
    bool isStartMove = false;
    std::function<void()> onHit;
    Ref<SceneObject> hitObject;
    Vector3 targetPos;

    void OnFrame() override;
};

class BaseDefenderVfxTest : public Component {
public:
    Ref<SceneObject> releaseEffect, bulletPref, bulletHitPref, bulletSpawnTf;
    List<Ref<SceneObject>> poolBullets, poolExplosion;
    bool startShoot = false;
    float numberShootPerSecond = 2;  // seconds between two shots
    float countTime = 0;
    Ref<SceneObject> target;

    virtual std::string _projectilePrefabName() const { return ""; }
    virtual float bulletSpeed() const { return 100; }
    virtual void Shoot();
    std::string projectilePrefabName() const { return _projectilePrefabName(); }
    void OnFrame() override;
};

class RCSuicideCarVfxTest : public BaseDefenderVfxTest {
public:
    bool isStartMove = false;
    Vector3 targetPos;
    Ref<SceneObject> hitObject;
    Ref<AnimPlay> animPlay;

    void StartAnim();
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
