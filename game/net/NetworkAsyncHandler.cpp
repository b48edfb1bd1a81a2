#include "game/net/NetworkAsyncHandler.h"

FIELDS(NetworkAsyncHandler, BASE(Component), TimeoutSeconds)
FIELDS(ServerWaitCtrl, BASE(Component), blocker)
OPERATIONS(ServerWaitCtrl, Show, Hide, EnableInput, BlockInput)

void NetworkAsyncHandler::StartRequest(const std::string& requestName, const Shared<DataPacket>& packet,
                                       ResponseCallback callback, bool showWaitSpinner, bool addClickBlockContainer) {
    UNBUILT;
}
void NetworkAsyncHandler::StartRequest(const std::string& requestName, const std::string& json,
                                       ResponseCallback callback, bool showWaitSpinner, bool addClickBlockContainer) {
    UNBUILT;
}
void NetworkAsyncHandler::StartAsyncRequest(const std::string& requestName, const Shared<DataPacket>& packet,
                                            ResponseCallback callback, const std::string& requestKey) {
    UNBUILT;
}
void NetworkAsyncHandler::HandleResponse(const std::string& eventName, const Json& answer) { UNBUILT; }

ServerWaitCtrl* ServerWaitCtrl::Show() { return UNBUILT; }
ServerWaitCtrl* ServerWaitCtrl::Hide() { return UNBUILT; }
ServerWaitCtrl* ServerWaitCtrl::EnableInput() { return UNBUILT; }
ServerWaitCtrl* ServerWaitCtrl::BlockInput() { return UNBUILT; }
