#include "game/social/AvatarManager.h"

#include "game/social/UIWindowAvatarManager.h"

FIELDS(waitingImages, id, img, isLoaded)
FIELDS(AvatarManager, BASE(BaseBehaviour), cachedImages, imagesInLoad, loadingImageAmount, currentAvatarId,
       windowManager, pickedAvatarImage, camHolder, camViewSprite, camViewRenderTexture, customAvatarTexture,
       hasCustomAvatarToUpload, imageCentring, imageOffsetVec, imagePositionStartVec, mouseStartVec,
       initialFingersDistance, initialScale, listOfAnims, listOfResources)
OPERATIONS(AvatarManager, CloseWindow, OnAcceptImageCentring)
std::string AvatarManager::CachedAvatarName() {
    return IsAllianceAvatar ? "customUploadedAllianceAvatar" : CUSTOM_AVATAR;
}
std::string AvatarManager::AvatarPath() { return UNBUILT; }
void AvatarManager::OnSetAvatar(Ptr<Image> target, const std::string& imageStr, bool isAllianceAvatar) { UNBUILT; }
void AvatarManager::SetAvatarByID(Ptr<Image> target, const std::string& imageStr, bool isAllianceAvatar) { UNBUILT; }
void AvatarManager::OnSetAvatarFrame(Ptr<Image> target, const std::string& itemID, bool isLandRarityFrame) {
    if (target && Instance) Instance->SetAvatarFrame(target, itemID, isLandRarityFrame);
}
void AvatarManager::SetAvatarFrame(Ptr<Image> target, const std::string& itemID, bool isLandRarityFrame) { UNBUILT; }
bool AvatarManager::IsCustomAvatar(const std::string& strAvatar) const {
    return strAvatar.find(HTTP_LINK) != std::string::npos || strAvatar == CUSTOM_AVATAR;
}
void AvatarManager::OnSelectionAvatarDefault(const std::string& id, Ptr<Sprite> sAvatarDefault,
                                             const std::string& avatarName) {
    UNBUILT;
}
void AvatarManager::OnClearCache(const std::string& imageStr) {
    if (Instance) Instance->cachedImages.Remove(imageStr);
}
void AvatarManager::CloseWindow() {
    if (windowManager && windowManager->isOpen()) windowManager->Close();
}
void AvatarManager::OnUploadAvatar() { UNBUILT; }
void AvatarManager::UploadAllianceAvatar() { UNBUILT; }
void AvatarManager::OnAcceptImageCentring() { UNBUILT; }
void AvatarManager::StartUploadAvatarToServer(Ptr<Sprite> picture) { UNBUILT; }
void AvatarManager::OnSetAnimatedAvatar(Ptr<SpriteSheetRunner> target, const std::string& id) { UNBUILT; }
void AvatarManager::OnRemoveAnimatedAvatar(Ptr<SpriteSheetRunner> anim, const std::string& id) { UNBUILT; }
void AvatarManager::OnRemoveAnimatedResource(const Shared<SpriteAsyncOperation>& operation) { UNBUILT; }
void AvatarManager::OnApplyAnimatedAvatarToAllPlaces(const Shared<SpriteAsyncOperation>& operation,
                                                     const std::string& id) {
    UNBUILT;
}
void AvatarManager::OnCreated() {
    BaseBehaviour::OnCreated();
    Instance = this;
}
void AvatarManager::OnFrame() { UNBUILT; }
