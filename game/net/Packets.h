#pragma once
#include "game/Game.h"

struct LandNFT;

// One request or push: an event name and one JSON text. Requests start empty and are filled field by field.
struct DataPacket {
    std::string message;  // the event's name; unset in a packet built empty
    std::string body;     // the text as it arrived or was given
    Json _jsonObject = Json::Object();

    DataPacket() = default;
    explicit DataPacket(const Json& fields) : _jsonObject(fields) {}
    explicit DataPacket(const engine::SocketMessage& message);  // a broken text gives an empty object and a log line
    DataPacket(const std::string& message, const std::string& body);

    const Json& jsonObject() const { return _jsonObject; }
    Json& jsonObject() { return _jsonObject; }
    std::string json() const { return _jsonObject.Write(); }  // with what was added since
};

// An answer as its caller sees it. Without "success" it counts as successful; error texts are read from failed ones
// only.
struct HandledNetworkResponse {
    Json responseObject;
    bool IsSuccessfull = false;
    std::string rawErrMessage;  // the server's own words
    std::string errorCode;      // a localisation key

    HandledNetworkResponse() = default;
    explicit HandledNetworkResponse(const Json& answer) { Read(answer); }
    static HandledNetworkResponse FakeResponse();
    static HandledNetworkResponse Failed(const std::string& errorCode);
    void Read(const Json& answer);  // a none: nobody answered

    std::string errorMessage() const;  // the localised error code
    void ShowErrorMessage() const;
    void ShowRawErrorMessage();
    // The answer as a record; without an answer its defaults.
    template <class T>
    T GetData() const {
        return FromJson<T>(responseObject);
    }
};

// Give it as `Bound(this, …)`: whoever asked may be gone when the answer comes. The response object may be used again
// after the call: take what you need out of it.
using ResponseCallback = LaterCall<HandledNetworkResponse&>;

// What a sign-in sends. It is stored whole, so its field names stay.
struct LoginInfo {
    std::string deviceId, inviteCode, registerTypeEnum, idToken, oAuthIdToken, email;
};

// The account that a login belongs to already.
struct ExistingUser {
    std::string name;
    int hqLevel = 0;
};

struct LoginResponse {
    bool linked = false;
    bool restartNeeded = false;
    Shared<ExistingUser> existingUser;
    std::string walletAddress, gameAccountId, provider, email;
    Shared<LandNFT> landNFT;
    List<std::string> userWallets;
};

enum class LoginType { Guest = 0, Web3Login = 1 };
