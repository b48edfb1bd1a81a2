/*
 * Reads incoming texts into packets and server answers into one uniform result with a success
 * flag, an error code and a raw text. Read sorts an answer into missing, successful or failed, and
 * the Show methods turn a failure into a warning for the player.
 */
#include "game/net/Packets.h"

#include "game/core/hub/SystemMessages.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/worlds/LandNFT.h"

FIELDS(LoginInfo, deviceId, inviteCode, registerTypeEnum, idToken, oAuthIdToken, email)
FIELDS(ExistingUser, name, hqLevel)
FIELDS(LoginResponse, linked, restartNeeded, existingUser, walletAddress, gameAccountId, provider, email, landNFT,
       userWallets)
ENUM(LoginType, Guest, Web3Login)

DataPacket::DataPacket(const engine::SocketMessage& incoming) : message(incoming.name), body(incoming.arguments) {
    // Parsed here and not in the initialiser list, so that a failure can be caught and the packet
    // keeps its empty object.
    try {
        _jsonObject = Json::Parse(body, message);
    } catch (const Error& error) {
        Log::Warning(std::string("There was a problem opening packet. Reason: ") + error.what());
    }
}

// Unlike the constructor above, this one lets a parse error through to its caller.
DataPacket::DataPacket(const std::string& message, const std::string& body)
    : message(message), body(body), _jsonObject(Json::Parse(body, message)) {}

HandledNetworkResponse HandledNetworkResponse::FakeResponse() {
    HandledNetworkResponse response;
    response.IsSuccessfull = true;
    return response;
}

HandledNetworkResponse HandledNetworkResponse::Failed(const std::string& errorCode) {
    HandledNetworkResponse response;
    response.errorCode = errorCode;
    return response;
}

void HandledNetworkResponse::Read(const Json& answer) {
    responseObject = answer;
    rawErrMessage.clear();
    errorCode.clear();
    if (!answer.Present()) {
        IsSuccessfull = false;
        errorCode = "NO_RESPONSE_FROM_SERVERS";
        return;
    }
    // {"hash":"7"} counts as successful; only a "success" that reads as false makes it fail.
    IsSuccessfull = !answer.Has("success") || answer["success"].Bool();
    if (IsSuccessfull) return;
    rawErrMessage = answer.Has("error") ? answer["error"].Text() : answer["message"].Text();
    errorCode = answer["error_code"].Text();
}

std::string HandledNetworkResponse::errorMessage() const { return Words(errorCode); }

void HandledNetworkResponse::ShowErrorMessage() const { SystemMessages::AddWarningMessage(errorMessage()); }

void HandledNetworkResponse::ShowRawErrorMessage() {
    // "error" may be an object with its own "message", which is tried before the localised code.
    if (rawErrMessage.empty()) rawErrMessage = responseObject["error"]["message"].Text();
    if (rawErrMessage.empty()) return ShowErrorMessage();
    SystemMessages::AddWarningMessage(rawErrMessage);
}
