#include "game/devtools/Sandbox.h"

#include "game/combat/sim/records/UnitRecords.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"

FIELDS(SimpleCameraSandbox, invertMovement, registerTouch, registerMultiTouch, GameCamera, GameCameraPivot,
       audioListenerPivot, minZoom, maxZoom, minX, maxX, minY, maxY, moveSmooth, dragSpeed, fingerHoldActivationTime,
       invertDrag, forceTouch, distPercent, allowInputControl, tweenLength, zoomVelocity)
OPERATIONS(SimpleCameraSandbox, ZoomIn, ZoomOut, OnZoomInFromDistance, OnHardReset, SetInstantZoom, OnCancelTouches)
FIELDS(SandboxItem, id, image, name, levelInput, useInBattleToggle)
FIELDS(SanboxSoldierItem, BASE(SandboxItem), capoHitpoints, capoDemage, capoRange, capoMovementSpeed, amount)
OPERATIONS(SanboxSoldierItem, OnButtonGetLevelData)
FIELDS(SanboxMachineryItem, BASE(SandboxItem), capoHitpoints, capoDemage, capoRange, capoMovementSpeed, amount)
OPERATIONS(SanboxMachineryItem, OnButtonGetLevelData)
FIELDS(SandboxArtileryItem, BASE(SandboxItem))
OPERATIONS(SandboxArtileryItem, OnButtonGetLevelData)
FIELDS(SandboxCapoItem, BASE(SandboxItem), capoHitpoints, capoDemage, capoRange, capoMovementSpeed, weaponDropdown,
       legsDropdown, torsoDropdown, weaponLevel, legsLevel, torsoLevel)
OPERATIONS(SandboxCapoItem, OnButtonGetLevelData)
FIELDS(SandboxWeaponItem, weaponAvatar, weaponName, weaponLevel, weaponDamage, weaponFireRate, weaponHandling,
       weaponRange)
OPERATIONS(SandboxWeaponItem, OnButtonGetLevelData)
FIELDS(SandboxArmorItem, weaponAvatar, weaponName, weaponLevel, weaponDamage, weaponFireRate)
OPERATIONS(SandboxArmorItem, OnButtonGetLevelData)
FIELDS(DebugButton, BASE(DataAsset))
FIELDS(DebugButtonBuild, BASE(DebugButton), BuildingData)
FIELDS(DebugButtonCallPopup, BASE(DebugButton))
FIELDS(SODebugButton, _data, DebugDataAddressKey)
OPERATIONS(SODebugButton, OnClick)
FIELDS(UIDebugTimeSlider)
OPERATIONS(UIDebugTimeSlider, OnValueChanged)
FIELDS(TextFieldHelper)
FIELDS(SandboxMissionButton)

Ref<SimpleCameraSandbox> SimpleCameraSandbox::Instance;

void SimpleCameraSandbox::ZoomIn() { UNBUILT; }
void SimpleCameraSandbox::ZoomOut() { UNBUILT; }
void SimpleCameraSandbox::OnZoomInFromDistance() { UNBUILT; }
void SimpleCameraSandbox::OnHardReset() { UNBUILT; }
void SimpleCameraSandbox::SetInstantZoom(float value) { UNBUILT; }
void SimpleCameraSandbox::StartDynamicFollow(Ptr<SceneObject> obj) { UNBUILT; }
void SimpleCameraSandbox::MoveToWorldPosition(const Vector3& target, bool instant) { UNBUILT; }
Vector3 SimpleCameraSandbox::GetWorldPositionFromScreen(const Vector3& screenPos) { return UNBUILT; }
bool SimpleCameraSandbox::IsOverUI(const Vector3& screenPosition) { return UNBUILT; }
void SimpleCameraSandbox::OnCancelTouches() { UNBUILT; }
void SimpleCameraSandbox::OnCreated() { UNBUILT; }
void SimpleCameraSandbox::OnFrame() { UNBUILT; }
void SanboxSoldierItem::Initialize(Ptr<CharacterData> data) { UNBUILT; }
void SanboxSoldierItem::OnButtonGetLevelData() { UNBUILT; }
void SanboxMachineryItem::Initialize(Ptr<CharacterData> data) { UNBUILT; }
void SanboxMachineryItem::OnButtonGetLevelData() { UNBUILT; }
void SandboxArtileryItem::Initialize(Ptr<CharacterData> data) { UNBUILT; }
void SandboxArtileryItem::OnButtonGetLevelData() { UNBUILT; }
void SandboxCapoItem::SetHeroInfo(const Shared<HeroInstanceInfo>& info) { UNBUILT; }
Shared<HeroInstanceInfo> SandboxCapoItem::GetHeroInfo() { return UNBUILT; }
void SandboxCapoItem::OnSelectedHero(Ptr<CharacterData> heroData) { UNBUILT; }
void SandboxCapoItem::Initialize(Ptr<CharacterData> data) { UNBUILT; }
void SandboxCapoItem::OnButtonGetLevelData() { UNBUILT; }
void SandboxWeaponItem::Initialize(Ptr<AttachmentData> data) { UNBUILT; }
void SandboxWeaponItem::OnButtonGetLevelData() { UNBUILT; }
void SandboxArmorItem::Initialize(Ptr<AttachmentData> data) { UNBUILT; }
void SandboxArmorItem::OnButtonGetLevelData() { UNBUILT; }
void DebugButtonBuild::Activate() { UNBUILT; }
void DebugButtonCallPopup::Activate() { UNBUILT; }
void SODebugButton::OnClick() { UNBUILT; }
void UIDebugTimeSlider::OnValueChanged(float value) { UNBUILT; }
int TextFieldHelper::GetInt(Ptr<TextInput> field) { return UNBUILT; }
int TextFieldHelper::GetInt(Ptr<DropDown> field) { return UNBUILT; }
