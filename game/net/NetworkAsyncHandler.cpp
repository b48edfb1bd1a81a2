/*
 * Matches what the server answers to the callers who wait for it. A blocking request goes through
 * StartRequest and Wait, which store its callback and start WatchTime; HandleResponse then ends
 * it, called with a real answer or by WatchTime with an empty one. Parallel requests wait in two
 * maps instead and have no timer. The timestamp that Stamp puts into a packet tells answers apart:
 * HandleResponse compares it with the parallel requests first, then with those given up, and last
 * with the pending one.
 */
#include "game/net/NetworkAsyncHandler.h"

#include "game/boot/LoginScreens.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"

FIELDS(NetworkAsyncHandler, TimeoutSeconds)
FIELDS(ServerWaitCtrl, blocker)
OPERATIONS(ServerWaitCtrl, Show, Hide, EnableInput, BlockInput)

// Lets the server tell how old the request is, and match a parallel one.
static void Stamp(DataPacket& packet) {
    packet.jsonObject().Add("clientTimestamp", TimeHelper::GameTimestamp());
    packet.jsonObject().Add("latency", TimeHelper::Game ? int64_t(RoundHalfEven(TimeHelper::Game->latency)) : 999);
}

static void LiftWait() {
    if (auto wait = GameUI::ServerWait()) wait->Hide();
}

// ---- One at a time -------------------------------------------------------------------------------------------------

void NetworkAsyncHandler::StartRequest(const std::string& requestName, const Shared<DataPacket>& packet,
                                       ResponseCallback callback, bool showWaitSpinner, bool addClickBlockContainer) {
    // Taken before Stamp, because the timestamp would make two equal requests differ.
    std::string wish = requestName + packet->json();
    Stamp(*packet);
    bool begins = !isRequesting && callback;
    int earlier = begins ? givenUp.FindIndex([&](auto& one) { return one.wish == wish; }) : -1;
    if (earlier >= 0) {
        // Nothing is sent here. The new request takes over the stamp of the one already sent: if
        // that went out with stamp 1000 and timed out, an answer stamped 1000 now ends this one.
        pendingStamp = givenUp[earlier].stamp;
        givenUp.RemoveAt(earlier);
        Wait(requestName, std::move(callback), showWaitSpinner, addClickBlockContainer);
    } else {
        // A refused caller must leave the stamp of the request that is still pending, or its
        // answer would count as late.
        if (!isRequesting) pendingStamp = packet->jsonObject()["clientTimestamp"].Long();
        StartRequest(requestName, packet->json(), std::move(callback), showWaitSpinner, addClickBlockContainer);
    }
    // Last, because Wait clears pendingWish.
    if (begins) pendingWish = wish;
}

void NetworkAsyncHandler::StartRequest(const std::string& requestName, const std::string& json,
                                       ResponseCallback callback, bool showWaitSpinner, bool addClickBlockContainer) {
    if (isRequesting) {
        Log::Debug("Game is procesing: " + CurrentRequest);
        if (callback) {
            auto refusal = HandledNetworkResponse::Failed("GAME_IS_PROCESSING");
            callback(refusal);
        } else {
            Log::Error("Can't request " + requestName + "!");
            SystemMessages::AddWarningMessage("GAME_IS_PROCESSING:" + requestName);
        }
        return;
    }
    // Before the sending, so that the answer finds its callback. Without a callback nothing
    // becomes pending, and the next request isn't refused.
    if (callback) Wait(requestName, std::move(callback), showWaitSpinner, addClickBlockContainer);
    auto connector = Network::Connector();
    connector->StartRoutine(connector->DelayedSend(requestName, json));
}

void NetworkAsyncHandler::Wait(const std::string& requestName, ResponseCallback callback, bool showWaitSpinner,
                               bool addClickBlockContainer) {
    RegisterCallback(std::move(callback));
    CurrentRequest = requestName;
    pendingWish.clear();
    isRequesting = true;
    blockInput = addClickBlockContainer;
    showSpinner = showWaitSpinner;
    // The timer of the request before must not run on, or it would end this one early.
    lastOnGoingCoroutine.Stop();
    lastOnGoingCoroutine = StartRoutine(WatchTime());
    if (auto wait = blockInput ? GameUI::ServerWait() : nullptr) wait->BlockInput();
}

// Somebody's profile or family isn't opened in front of a player who has gone on by then.
static bool OnlyOpensWindow(const std::string& request) { return request == "ViewUser" || request == "SquadData"; }

Routine NetworkAsyncHandler::WatchTime() {
    constexpr float Patience = 2;  // seconds without a spinner
    co_await Seconds(Patience);
    bool isWaiting = isRequesting && !Network::Connector()->isDisconnected();  // else the player is told to reload
    if (isWaiting && showSpinner)
        if (auto wait = GameUI::ServerWait()) wait->Show();
    // TimeoutSeconds counts from the start of the request: with 10, two seconds have passed and
    // eight are left.
    co_await Seconds(float(TimeoutSeconds) - Patience);
    if (!isRequesting) co_return;
    LiftWait();
    constexpr int Most = 20;
    if (givenUp.Count() >= Most) givenUp.RemoveAt(0);
    // The callback is copied, not moved, since HandleResponse below still has to call it with the
    // failure.
    if (!OnlyOpensWindow(CurrentRequest)) givenUp.Add({CurrentRequest, pendingWish, pendingStamp, callback});
    // An empty answer has no timestamp, so it passes the check for late answers and ends the
    // pending request as a failure.
    HandleResponse(CurrentRequest, {});
}

// ---- Side by side --------------------------------------------------------------------------------------------------

void NetworkAsyncHandler::StartAsyncRequest(const std::string& requestName, const Shared<DataPacket>& packet,
                                            ResponseCallback callback, const std::string& requestKey) {
    Stamp(*packet);
    if (!requestKey.empty()) packet->jsonObject().Add("requestKey", requestKey);
    const std::string& key = requestKey.empty() ? requestName : requestKey;
    // Registered before Send, so that an answer finds them. A second request under the same key
    // replaces the first, whose older stamp then no longer fits.
    asyncCallbacks.Set(key, std::move(callback));
    timeStamps.Set(key, packet->jsonObject()["clientTimestamp"].Long());
    std::string json = packet->json();
    Log::Debug("#async# <-out(start)-- " + requestName + " |\n" + json);
    Network::Connector()->Send(requestName, json);
}

// ---- Answers -------------------------------------------------------------------------------------------------------

// The server answers any of a family's requests with these. Unasked they are news, which end no other request.
static bool Completes(const std::string& eventName, const std::string& request) {
    static const Set<std::string> names{"SquadData", "CreateSquad", "JoinSquad", "JoinRequest", "OpenExternal"};
    // "LeaveSquad" is ended by "SquadData", for example, but "ShieldBuy" isn't; and "LeaveSquad"
    // doesn't end "JoinSquad", since it isn't one of the names.
    bool isFamilys = names.Contains(request) || Contains(request, "Squad") || Contains(request, "Invit");
    return eventName == request || (isFamilys && names.Contains(eventName));
}

void NetworkAsyncHandler::HandleResponse(const std::string& eventName, const Json& answer) {
    std::string key = answer["requestKey"].IsText() ? answer["requestKey"].Text() : eventName;
    const int64_t* sent = timeStamps.Find(key);
    if (sent && answer.Has("clientTimestamp") && answer["clientTimestamp"].Long() == *sent) {
        ResponseCallback waiting = asyncCallbacks.Get(key);
        asyncCallbacks.Remove(key);  // first: the answer may lead to the same request again
        timeStamps.Remove(key);
        HandledNetworkResponse response(answer);
        if (waiting) waiting(response);
        return;
    }
    if (TakeLate(eventName, answer)) return;
    // A late answer to an earlier request says nothing about this one.
    bool isLate = answer.Has("clientTimestamp") && answer["clientTimestamp"].Long() != pendingStamp;
    if (!isRequesting || isLate || !Completes(eventName, CurrentRequest)) return;
    isRequesting = false;
    // WatchTime passes CurrentRequest itself as eventName, so from here on eventName may be empty,
    // too.
    CurrentRequest.clear();
    if (showSpinner || blockInput) LiftWait();
    lastOnGoingCoroutine.Stop();
    handledResponse.Read(answer);
    // The state is reset and the timer stopped before the call, because the callback may start the
    // next request with a callback and a timer of its own.
    if (auto answered = std::exchange(callback, {})) answered(handledResponse);
}

bool NetworkAsyncHandler::TakeLate(const std::string& eventName, const Json& answer) {
    if (!answer.Has("clientTimestamp")) return false;
    int64_t stamp = answer["clientTimestamp"].Long();
    int place = givenUp.FindIndex([&](auto& one) { return one.stamp == stamp && Completes(eventName, one.name); });
    if (place < 0) return false;
    ResponseCallback late = givenUp[place].callback;
    // Removed before the call: the callback may ask for the same again, and StartRequest would
    // take this entry for a request still on its way.
    givenUp.RemoveAt(place);
    HandledNetworkResponse response(answer);
    // The caller was told of a failure already, so another failure is swallowed. It still counts
    // as taken and doesn't reach the pending request.
    if (response.IsSuccessfull && late) late(response);
    return true;
}

// ---- What the player sees of it ------------------------------------------------------------------------------------

Ptr<ServerWaitCtrl> ServerWaitCtrl::Show() {
    UILoadingIndicator::Show();
    return this;
}
Ptr<ServerWaitCtrl> ServerWaitCtrl::Hide() {
    EnableInput();
    UILoadingIndicator::Hide();
    return this;
}
Ptr<ServerWaitCtrl> ServerWaitCtrl::EnableInput() {
    // Blocks aren't counted, so one call lifts the block however often it was set.
    Tweens::Cancel(this);
    SystemController::InputAllowed = true;
    if (blocker) blocker->SetActive(false);
    return this;
}
Ptr<ServerWaitCtrl> ServerWaitCtrl::BlockInput() {
    // A repeated block starts its 20 seconds anew instead of being lifted by the older timer.
    Tweens::Cancel(this);
    SystemController::InputAllowed = false;
    if (blocker) blocker->SetActive(true);
    Tweens::After(
        LongestBlock, this, [this] { Hide(); }, true);
    return this;
}
// The next scene begins without a block.
void ServerWaitCtrl::OnDestroyed() { SystemController::InputAllowed = true; }
