#include "game/social/UIWindowAvatarManager.h"

FIELDS(UIWindowAvatarManager, BASE(UIWindow), content, settings, image, progress, closeButton, frame, title)
OPERATIONS(UIWindowAvatarManager, SelectContent, SetProgress)
FIELDS(UIWindowAvatarManager::Settings, content, avatarPosition, avatarScale)
void UIWindowAvatarManager::SelectContent(int index) { UNBUILT; }
void UIWindowAvatarManager::SetProgress(float value) { UNBUILT; }
void UIWindowAvatarManager::Open() {
    UIWindow::Open();
    UNBUILT;
    _isOpen = true;
}
void UIWindowAvatarManager::Close() {
    UIWindow::Close();
    UNBUILT;
    _isOpen = false;
}
