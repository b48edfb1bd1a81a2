#pragma once
#include "game/net/Packets.h"

// Carries every request that expects an answer. On the blocking road one request is pending at a time and a second
// caller is refused at once; on the parallel road any number run, matched by key and timestamp.
class NetworkAsyncHandler : public Component {
public:
    int TimeoutSeconds = 10;
    std::string CurrentRequest;
    bool isRequesting = false;
    bool blockInput = false;
    bool showSpinner = false;
    ResponseCallback callback;
    HandledNetworkResponse handledResponse;  // refilled for every blocking answer
    Routine lastOnGoingCoroutine;
    Map<std::string, ResponseCallback> asyncCallbacks;
    Map<std::string, int64_t> timeStamps;
    int64_t pendingStamp = 0;  // "clientTimestamp" of the pending request; the server repeats it
    std::string pendingWish;   // its name and fields; empty when it was given as text
    // Requests that nobody answered in time. Their callers know of the failure; when the server has done it after all,
    // they hear of that, too, so that the player has what it gave and took. Who asks for the same again waits for that
    // answer, or he would pay twice.
    struct GivenUp {
        std::string name, wish;
        int64_t stamp = 0;
        ResponseCallback callback;
    };
    List<GivenUp> givenUp;

    void StartRequest(const std::string& requestName, const Shared<DataPacket>& packet, ResponseCallback callback = {},
                      bool showWaitSpinner = true, bool addClickBlockContainer = true);
    void StartRequest(const std::string& requestName, const std::string& json, ResponseCallback callback = {},
                      bool showWaitSpinner = true, bool addClickBlockContainer = true);
    void StartAsyncRequest(const std::string& requestName, const Shared<DataPacket>& packet,
                           ResponseCallback callback = {}, const std::string& requestKey = "");
    void RegisterCallback(ResponseCallback newCallback) { callback = std::move(newCallback); }
    // An answer that came, or none when nobody answered in time.
    void HandleResponse(const std::string& eventName, const Json& answer);

private:
    void Wait(const std::string& requestName, ResponseCallback callback, bool showWaitSpinner,
              bool addClickBlockContainer);
    Routine WatchTime();
    bool TakeLate(const std::string& eventName, const Json& answer);
};

// The spinner and the full-screen input blocker. Whoever blocks lifts it again; what never comes, such as an answer
// over a broken line, doesn't lock the player out.
class ServerWaitCtrl : public Component {
public:
    static constexpr float LongestBlock = 20;  // seconds; requests and purchases give up before

    Ref<SceneObject> blocker;  // swallows every touch while active

    Ptr<ServerWaitCtrl> Show();
    Ptr<ServerWaitCtrl> Hide();
    Ptr<ServerWaitCtrl> EnableInput();
    Ptr<ServerWaitCtrl> BlockInput();

    void OnDestroyed() override;
};
