/*
 * Registers the windows for finishing, cancelling and boosting a process, and defines their
 * methods. The lists name the labels that show text; the selected building, the process id and the
 * response callback are plain members outside them.
 */
#include "game/basescreens/processes/ProcessWindows.h"

FIELDS(UIWindowFinishUpgrade, BASE(UIWindow), _textTitle, _textDescription, _textPrice)
OPERATIONS(UIWindowFinishUpgrade, OnButtonOk)
FIELDS(UIWindowFinishWorker, BASE(UIWindow), _textPrice)
OPERATIONS(UIWindowFinishWorker, OnButtonOk)
FIELDS(UIWindowCancel, BASE(UIWindow))
FIELDS(UICancelProcessView, BASE(UIView), _textDescription)
OPERATIONS(UICancelProcessView, CancelProcess)
FIELDS(UIWindowBoost, BASE(UIWindow), _textTitle, _textDescription, _textPrice)
OPERATIONS(UIWindowBoost, OnButtonOk)

bool UIWindowFinishUpgrade::Open(Velmo::Environment* environment) { return UNBUILT; }
bool UIWindowFinishUpgrade::Open(Velmo::Building* building) { return UNBUILT; }
void UIWindowFinishUpgrade::OnButtonOk() { UNBUILT; }
void UIWindowFinishUpgrade::OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    UNBUILT;
}
void UIWindowFinishUpgrade::OnFinished(HandledNetworkResponse& response) { UNBUILT; }
// The base closes the window before anything of this class follows.
void UIWindowFinishUpgrade::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UIWindowFinishWorker::OnButtonOk() { UNBUILT; }
void UIWindowFinishWorker::Report(bool value) { UNBUILT; }
void UIWindowFinishWorker::OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void UIWindowFinishWorker::OnTargetEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void UIWindowFinishWorker::OnFinished(HandledNetworkResponse& response) { UNBUILT; }
// The base opens first, so whatever follows works on an open window.
void UIWindowFinishWorker::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowFinishWorker::Close() {
    UIWindow::Close();
    UNBUILT;
}
// The base's set-up comes first here, as its clean-up does in OnDestroyed.
void UIWindowFinishWorker::OnCreated() {
    UIWindow::OnCreated();
    UNBUILT;
}
void UIWindowFinishWorker::OnDestroyed() {
    UIWindow::OnDestroyed();
    UNBUILT;
}

// Takes the id of a process, next to the Open without arguments that the base provides.
void UIWindowCancel::Open(const std::string& processID) { UNBUILT; }
void UIWindowCancel::CancelProcess() { UNBUILT; }
void UIWindowCancel::OnCancelled(HandledNetworkResponse& response) { UNBUILT; }

void UICancelProcessView::CancelProcess() { UNBUILT; }

void UIWindowBoost::SetTitle(const std::string& text) { UNBUILT; }
void UIWindowBoost::SetDescription(const std::string& text) { UNBUILT; }
void UIWindowBoost::SetPrice(const std::string& text) { UNBUILT; }
void UIWindowBoost::OnButtonOk() { UNBUILT; }
