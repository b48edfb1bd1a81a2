#include "game/basescreens/processes/UIWindowFinishWorker.h"

FIELDS(UIWindowFinishWorker, BASE(UIWindow), _textPrice)
OPERATIONS(UIWindowFinishWorker, OnButtonOk)

void UIWindowFinishWorker::OnButtonOk() { UNBUILT; }
void UIWindowFinishWorker::Report(bool value) { UNBUILT; }
void UIWindowFinishWorker::OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void UIWindowFinishWorker::OnTargetEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void UIWindowFinishWorker::OnFinished(HandledNetworkResponse& response) { UNBUILT; }
void UIWindowFinishWorker::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowFinishWorker::Close() {
    UIWindow::Close();
    UNBUILT;
}
void UIWindowFinishWorker::OnCreated() {
    UIWindow::OnCreated();
    UNBUILT;
}
void UIWindowFinishWorker::OnDestroyed() {
    UIWindow::OnDestroyed();
    UNBUILT;
}
