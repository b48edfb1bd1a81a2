#include "game/devtools/VfxTestScenes.h"

#include "game/render/renderers/RBDController.h"

FIELDS(ControllerCommon, listOfChildren)
FIELDS(ControlledObjects, name, buildingYRotationLists, buildingXRotationLists, buildingVFXLists, canFire, building)
FIELDS(BuildingController, rotateSpeed, rotateLeft, rotateRight, targetFlying, targetGrounded, fireButton,
       changeBuilding, BuildingSelectedVfx, UnitsVfx, GroundImpactVfx, buildingLists, rotateTime, rotateY, rotateX,
       dirY, dirX, isWorking, SelectedBuilding, selectedIndex, buildingNumber)
OPERATIONS(BuildingController, GetHelp, SetSelectedBuilding)
FIELDS(BulletMovementTest, target, speed, isStartMove, hitObject, targetPos)
FIELDS(BaseDefenderVfxTest, releaseEffect, bulletPref, bulletHitPref, bulletSpawnTf, poolBullets, poolExplosion,
       startShoot, numberShootPerSecond, countTime, target)
OPERATIONS(BaseDefenderVfxTest, Shoot)
FIELDS(RCSuicideCarVfxTest, BASE(BaseDefenderVfxTest), isStartMove, targetPos, hitObject, animPlay)
OPERATIONS(RCSuicideCarVfxTest, StartAnim)
FIELDS(RbdVfxDebug, particleSystem, prefabVfx, rbdController)
FIELDS(MaterialReplacer)
FIELDS(VFXVatDebug)
FIELDS(AttachWeapons)
OPERATIONS(RbdVfxDebug, StartRbdVfxAnimationCollapse, StartRbdVfxAnimationExplode)

Ref<BuildingController> BuildingController::instance;
std::string BuildingController::DocPath;

void ControllerCommon::GetChildRecursive(Ptr<SceneObject> obj) { UNBUILT; }
Shared<UnitsStateVfx> BuildingController::GetVfxFromTag(const std::string& tag) { return UNBUILT; }
void BuildingController::GetHelp() { UNBUILT; }
void BuildingController::SetSelectedBuilding() { UNBUILT; }
void BuildingController::OnCreated() { UNBUILT; }
void BulletMovementTest::OnFrame() { UNBUILT; }
void BaseDefenderVfxTest::Shoot() { UNBUILT; }
void BaseDefenderVfxTest::OnFrame() { UNBUILT; }
void RCSuicideCarVfxTest::StartAnim() { UNBUILT; }
void RbdVfxDebug::StartRbdVfxAnimationCollapse() { UNBUILT; }
void RbdVfxDebug::StartRbdVfxAnimationExplode() { UNBUILT; }
