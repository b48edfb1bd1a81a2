#include "game/social/UIWindowAvatars.h"

#include "game/gear/items/CollectionItem.h"

ENUM(AvatarGroup, Default, District, Misc, Tournament, Special, HQ)
FIELDS(AvatarCategory, itemParent, itemHeader, listOfGroups)
FIELDS(UIWindowAvatars, BASE(UIWindow))
OPERATIONS(UIWindowAvatars, Refresh, SetSelectionButtonItems)
FIELDS(UIAvatarsView, BASE(UIView), instantiatedItems, instantiatedFrames, isInitialized, frameParent, listOfCategories,
       holderAvatars, holderFrames, uploadAvatar, itemTemplate, frameTemplate, icon_Avatar, icon_AvatarFrame,
       text_ItemName, text_ItemDesc, button_applyAvatar, button_FramesTab, activeAvatarFrame, selectedAvatarFrame)
OPERATIONS(UIAvatarsView, Refresh, OnTab_Avatars, OnTab_Frames, OnUploadAvatar, OnApplyAvatarFrame)

void UIWindowAvatars::Refresh() {
    if (auto shown = ViewInstance<UIAvatarsView>()) shown->Refresh();
}
void UIWindowAvatars::OnPreviewAvatarFrame(const Shared<CollectionItem>& item) {
    if (auto shown = ViewInstance<UIAvatarsView>()) shown->OnPreviewAvatarFrame(item);
}
void UIWindowAvatars::SetSelectionButtonItems(bool selected) { UNBUILT; }
AvatarGroup UIWindowAvatars::GetAvatarType(const Shared<CollectionItem>& item) { return UNBUILT; }
void UIAvatarsView::Refresh() { UNBUILT; }
void UIAvatarsView::OnPreviewAvatarFrame(const Shared<CollectionItem>& item) { UNBUILT; }
void UIAvatarsView::OnTab_Avatars() { UNBUILT; }
void UIAvatarsView::OnTab_Frames() { UNBUILT; }
void UIAvatarsView::OnUploadAvatar() { UNBUILT; }
void UIAvatarsView::OnApplyAvatarFrame() { UNBUILT; }
void UIAvatarsView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIAvatarsView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
