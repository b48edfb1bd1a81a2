#include "game/ui/windows/SimplePopups.h"

ENUM(PopupLockType, Family, Gunsmith, Artillery)
ENUM(PopupEnum, None, Reconnecting)
FIELDS(ConfirmationPopup, BASE(Component), _title, _descr, _btnName, _objDescWithIcon, _descWithIcon)
OPERATIONS(ConfirmationPopup, OnButtonPress)
FIELDS(PopupLockedScreen, BASE(Component), holder_Family, holder_Gunsmith, holder_Artillery, canvasHolder, holder_Popup)
OPERATIONS(PopupLockedScreen, OnShowPopup, OnCloseButton)
FIELDS(UIGenereicPopup, BASE(Component), Id, cg)
FIELDS(UILoadingUtility, BASE(Component), _message)
OPERATIONS(UILoadingUtility, Show, Hide)
FIELDS(UILoadingScreenLoadingBar, BASE(Component))
// TODO fields: UIWindowHelpList Banner
FIELDS(UIWindowHelpList, BASE(Component), ItemParent, ItemPrefab)
OPERATIONS(UIWindowHelpList, Close)

Map<PopupEnum, Ref<UIGenereicPopup>> UIGenereicPopup::popups;

void ConfirmationPopup::Initialize(const std::string& title, const std::string& descr, const std::string& buttonText,
                                   ConfimationPopupCallback action, bool canClose, bool descWithIcon) {
    UNBUILT;
}
void ConfirmationPopup::OnButtonPress() {
    UNBUILT;
}

bool PopupLockedScreen::IsActionLocked(PopupLockType type) {
    return UNBUILT;
}
void PopupLockedScreen::OnShowPopup(PopupLockType type) {
    UNBUILT;
}
void PopupLockedScreen::OnCloseButton() {
    UNBUILT;
}

void UIGenereicPopup::SetPopupState(PopupEnum popup, bool enabled) {
    UNBUILT;
}
void UIGenereicPopup::OnCreated() {
    UNBUILT;
}
void UIGenereicPopup::SetState(bool enabled) {
    UNBUILT;
}

void UILoadingUtility::Show(const std::string& message) {
    Object()->SetActive(true);
    _message->SetText(message);
}
void UILoadingUtility::Hide() {
    Object()->SetActive(false);
}

void UIWindowHelpList::Close() {
    ItemParent->DestroyChildren();
    Object()->SetActive(false);
}
