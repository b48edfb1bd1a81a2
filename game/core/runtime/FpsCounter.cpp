/*
 * Samples the frame rate on a per-frame event and reports the session's mean to the server.
 * `DestroyThis` has to undo `Initialize`, as the static event would go on calling the object.
 */
#include "game/core/runtime/FpsCounter.h"

#include "game/core/hub/Game.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"

Lasting<Event<float>> FpsCounter::TimeUpdate;

void FpsCounter::Initialize() {
    TimeUpdate.Add(this, &FpsCounter::OnUpdateTime);
    timeCounter = maxServerRefreshTime - 10;  // the first report comes soon
}

void FpsCounter::DestroyThis() { TimeUpdate.Remove(this, &FpsCounter::OnUpdateTime); }

void FpsCounter::OnUpdateTime(float delta) {
    if (!Velmo::Game::Instance) return;
    if (Time::UnscaledNow() > _timer && Time::UnscaledDelta() > 0) {
        secondsPassed++;
        // A frame of 1/32 s adds 32; the check for a length above 0 keeps this from dividing by
        // zero.
        totalFrames += ToInt(1 / Time::UnscaledDelta());
        _timer = Time::UnscaledNow() + _hudRefreshRate;
    }
    timeCounter += delta;
    if (timeCounter < maxServerRefreshTime) return;
    if (NetworkConnector::CanSendAnythingToGameServer())
        Network::UnhandledRequest()->UpdateServerFPS(GetSessionFrameRate());
    // This restarts even if nothing could be sent, so the next attempt comes a full period later.
    timeCounter = 0;
}
