/*
 * Shows one popup in different forms, chosen by its type. The window opens itself and forwards its
 * arguments to the view, which fills in the texts, shows the container for the type and connects
 * only the buttons that type uses. Callbacks are kept by the button events they are added to, not
 * in fields of the view.
 */
#include "game/basescreens/layouts/UIWindowLayoutInfoPopup.h"

#include "game/core/util/GameUtility.h"
#include "game/ui/widgets/UIGameButton.h"

ENUM(UIWindowLayoutInfoPopup_Type, Share, Download, RemoveAll)
FIELDS(UIWindowLayoutInfoPopup, BASE(UIWindow))
FIELDS(UILayoutInfoView, BASE(UIView), _title, _info, _txtBtnCancle, _txtBtnAccept, _goContent, _buttonClose,
       _buttonShareAsLink, _buttonShareToAlliance, _buttonCancel, _buttonAccept, _containerRemove, _containerShare)

void UIWindowLayoutInfoPopup::Initialize(const std::string& title, const std::string& info, Type type,
                                         std::function<void()> cbShareAsLink, std::function<void()> cbShareToAlliance,
                                         std::function<void()> cbAction, const std::string& txtBtnCancle,
                                         const std::string& txtBtnAccept) {
    Open();
    if (auto view = ViewInstance<UILayoutInfoView>())
        view->Initialize(title, info, type, std::move(cbShareAsLink), std::move(cbShareToAlliance), std::move(cbAction),
                         txtBtnCancle, txtBtnAccept);
}

// Adds nothing for a missing button or an empty callback, so callers can leave out what they don't
// need.
static void OnPress(const Ref<UIGameButton>& button, std::function<void()> call) {
    if (button && call) button->customEvent.Add(std::move(call));
}
void UILayoutInfoView::Initialize(const std::string& title, const std::string& info, UIWindowLayoutInfoPopup_Type type,
                                  std::function<void()> cbShareAsLink, std::function<void()> cbShareToAlliance,
                                  std::function<void()> cbAction, const std::string& txtBtnCancle,
                                  const std::string& txtBtnAccept) {
    using Type = UIWindowLayoutInfoPopup_Type;
    Tweens::MoveLocalY(_goContent, 0, 0.5f).Easing(engine::Ease::BackInOut);
    GameUtility::SafeText(_title, title);
    GameUtility::SafeText(_info, info);
    // At most one container shows. Download shows neither of them, nor the close button.
    GameUtility::SafeActive(_containerRemove, type == Type::RemoveAll);
    GameUtility::SafeActive(_containerShare, type == Type::Share);
    GameUtility::SafeActive(_buttonClose, type == Type::Share);
    // Copied into each listener that needs it, as this local is gone when a button is pressed.
    std::function<void()> close = Bound(this, [this] { controller->Close(); });
    if (type == Type::RemoveAll) {
        OnPress(_buttonCancel, close);
        // Runs the action before closing, so the popup is still open while the action runs.
        // Without an action, accepting just closes.
        OnPress(_buttonAccept, [cbAction, close] {
            if (cbAction) cbAction();
            close();
        });
        // An empty text keeps the label that the asset came with.
        if (!txtBtnCancle.empty()) GameUtility::SafeText(_txtBtnCancle, txtBtnCancle);
        if (!txtBtnAccept.empty()) GameUtility::SafeText(_txtBtnAccept, txtBtnAccept);
    }
    if (type != Type::Share) return;
    OnPress(_buttonClose, close);
    // The share buttons run only what the caller gave; unlike cancel and accept, they don't close
    // the popup themselves.
    OnPress(_buttonShareAsLink, std::move(cbShareAsLink));
    OnPress(_buttonShareToAlliance, std::move(cbShareToAlliance));
}
