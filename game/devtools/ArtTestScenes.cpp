#include "game/devtools/ArtTestScenes.h"

FIELDS(ArtTestCameraDrag, dragOb, isMouseDown, cameraStartPos, dragSpeed)
OPERATIONS(ArtTestCameraDrag, Drag)
FIELDS(ArtTestCameraDragLandDecor, BASE(ArtTestCameraDrag))
FIELDS(ArtTestCameraZoom, zoomCamera, zoomMin, zoomMax, zoomSpeed)
FIELDS(VATPlay, currentIndexVATAnimation, animationsList, isPlayAnimComplete, currentAnimFrame, meshRenderer)
FIELDS(AnimPlay, animName, _animator, animLength, _isPlayFromStart)
OPERATIONS(AnimPlay, Play, Stop)
FIELDS(ParticlePlay, _particleSystems, isLoop, isAutoPlay, isBreak)
OPERATIONS(ParticlePlay, Play, Stop)
FIELDS(TestSound)
OPERATIONS(TestSound, Play)
FIELDS(ArtTestItemLandUI, txModelName, txModelType)
FIELDS(ArtTestLandDecordRemoveSlotButton)
ENUM(LandRarityType, Common, Legendary)
FIELDS(ArtTestLandDecorSlot, obRemove, props, _landDecorationRarityType, _landPostion)
FIELDS(ArtTestLandDecorModel, _matLUnlit, _matRUnlit, _shadowL, _shadowR, _model)
FIELDS(ArtTestLandDecor, itemLandPref, scrollNormal, scrollLegendary, itemLandNormalParent, itemLandLegendaryParent,
       dropDownLv, dropDownRarity, currentRarity, currentLvl, currentLandSelected, mainCamera, offset, hitObName,
       layerMaskLandDecor, artTestLandDecorSlot)
FIELDS(TakePhotoCtrl, _camera, doIt, pathnew, currentLevel)
FIELDS(TimeController, difference)

void ArtTestCameraDrag::Drag() { UNBUILT; }
void ArtTestCameraDrag::OnFrame() { UNBUILT; }
void ArtTestCameraDragLandDecor::Drag() { UNBUILT; }
void ArtTestCameraZoom::OnFrame() { UNBUILT; }
void VATPlay::OnFrame() { UNBUILT; }
void AnimPlay::Play() { UNBUILT; }
void AnimPlay::Stop() { UNBUILT; }
void ParticlePlay::Play() { UNBUILT; }
void ParticlePlay::Stop() { UNBUILT; }
void TestSound::Play() { UNBUILT; }
void ArtTestItemLandUI::SetInfo(const std::string& modelName, const std::string& modelType) { UNBUILT; }
std::string ArtTestItemLandUI::modelName() const { return UNBUILT; }
std::string ArtTestItemLandUI::modelType() const { return UNBUILT; }
Ptr<SceneObject> ArtTestLandDecorSlot::currentLandChild() const { return UNBUILT; }
void ArtTestLandDecorModel::SetMat(Ptr<Material> left, Ptr<Material> right) { UNBUILT; }
void ArtTestLandDecorModel::SetShadow(Ptr<SceneObject> left, Ptr<SceneObject> right) { UNBUILT; }
void ArtTestLandDecorModel::SetModel(Ptr<SceneObject> model) { UNBUILT; }
void ArtTestLandDecor::OnFrame() { UNBUILT; }
void TakePhotoCtrl::OnFrame() { UNBUILT; }
void TimeController::OnFrame() { UNBUILT; }
