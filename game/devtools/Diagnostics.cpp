/*
 * Provides separate measuring and testing aids: a damage meter, a text on device and frame rate, a
 * display of heat and power saving, a sound tester and ready answers for achievement requests. The
 * meter works on calls alone: Init resets it, OnHit adds to it and Refresh writes the labels. The
 * two statistics displays update themselves from their frame and tick callbacks. DummyServer reads
 * its achievement data from content files, and its request routines answer after one second.
 */
#include "game/devtools/Diagnostics.h"

#include "engine/content/Content.h"
#include "engine/draw/Graphics.h"
#include "engine/platform/Device.h"
#include "engine/platform/PowerSaving.h"
#include "game/core/hub/Game.h"
#include "game/data/config/DataStorageInterface.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(DPSMeter, containerValues, txtTotalDamage, txtTimePassed, txtDps, txtHits, txtLastHit)
OPERATIONS(DPSMeter, Init, OnHit, Enable, Refresh)
FIELDS(Stats, _overall, _fps, text)
FIELDS(AdvancedStatsHandler, advancedStatsObject, thermalStateDisplayLabel)
OPERATIONS(AdvancedStatsHandler, OnStatsButton)
FIELDS(AudioSandboxItem, visual, assignedAudio, letter)
OPERATIONS(AudioSandboxItem, Play, PlayFive, PlayTen)
FIELDS(DummyServer)
FIELDS(MemoryStatsScript)

// ---- Damage ---------------------------------------------------------------------------------------------------------

void DPSMeter::Init() {
    // Starting at -1 lets the first hit bring the count to 0, and a negative start time makes
    // Refresh show "DPS: TBD".
    hitCount = -1;
    totalDamage = 0;
    startTime = -1;
    containerValues->SetActive(false);
    Refresh();
}
// The first hit only starts the clock.
void DPSMeter::OnHit(float damage) {
    txtLastHit->SetText(Format("Last Hit: {0:0000.000}", damage));
    // The damage of the first hit is left out, as no time has passed for it yet. Hits of 50, 30
    // and 20 at seconds 0, 1 and 2 thus give 50 damage over 2 seconds, or 25 per second, and a
    // count of 2.
    if (++hitCount == 0) {
        startTime = Time::Now();
        return;
    }
    totalDamage += damage;
    Refresh();
}
void DPSMeter::Refresh() {
    float passed = Time::Now() - startTime;
    txtTotalDamage->SetText(Format("Damage: {0:0000000.00}", totalDamage));
    txtHits->SetText(Format("hits: {0:0000}", hitCount));
    txtTimePassed->SetText(Format("Time: {0:0000.00}", passed));
    // During the first second the divisor is so small that the rate would leap about, so none is
    // shown until more than a second has passed.
    txtDps->SetText(startTime >= 0 && passed > 1 ? Format("DPS: {0:0000.000}", totalDamage / passed) : "DPS: TBD");
}
// So that a long measurement destroys nothing. Simulated buildings fall as always: their battle is recorded.
void DPSMeter::Enable() {
    containerValues->SetActive(true);
    auto world = Velmo::Game::Instance->ActiveWorld();
    if (!world) return;
    // The maximum rises with the current value, so the buildings still count as undamaged. Without
    // an active world, only the display is switched on.
    for (auto* building : world->GetBuildings()) building->Stats.MaxHitpoints = building->Stats.Hitpoints = 100'000'000;
}

// ---- The device -----------------------------------------------------------------------------------------------------

static std::string DescribeDevice() {
    using engine::Device;
    Vector2 screen = Input::ScreenSize();
    return Format(
        "<b>Name:</b> {0}\n<b>Model:</b> {1} {2}\n<b>CPU:</b> {3} ({4} x {5} MHz)\n<b>Memory:</b> {6} MB\n"
        "<b>GPU:</b> {7}\n<b>Type:</b> {8}\n<b>Resolution:</b> {9}x{10}\n<b>OS:</b> {11}\n<b>DUI:</b> {12}\n",
        Device::Name(), Device::Maker(), Device::Model(), Device::Processor(), Device::Cores(), Device::Megahertz(),
        Device::Memory(), engine::Graphics::Card(), Device::isHandheld ? "Handheld" : "Desktop", screen.x, screen.y,
        Device::System(), Device::Id());
}
void Stats::OnFrame() {
    // Moves a tenth of the way towards the latest frame time, so a single slow frame shows only in
    // part: at 0.020 s, one frame of 0.120 s gives 0.030 s, and the rate drops from 50 to about
    // 33.
    _totalDeltaTIme += (Time::UnscaledDelta() - _totalDeltaTIme) * 0.1f;
    // The lower bound avoids a division by zero and caps the rate at 10000.
    float current = 1 / std::max(_totalDeltaTIme, 0.0001f);
    _fpsTotal += current;
    // This is the mean of the smoothed rates of all frames so far, not the number of frames
    // divided by the time.
    float average = _fpsTotal / float(++_frameCount);
    // The text is written on frames 1, 11, 21 and so on. The sums above must stay ahead of this
    // return, as they need every frame.
    if (_frameCount % 10 != 1) return;  // a text that changes each frame can't be read
    std::string rate = Format("<b>FPS(cur):</b> {0:0}\n<b>FPS(avg):</b> {1:0}", current, average);
    text->SetText((_overall ? DescribeDevice() : "") + (_fps ? rate : ""));
}

using engine::PowerSaving;

void AdvancedStatsHandler::OnFirstFrame() {
    // OnDestroyed clears this flag again, so the watching lasts no longer than this component.
    PowerSaving::isWatched = true;
    advancedStatsObject->SetActive(false);
}
void AdvancedStatsHandler::OnStatsButton() { advancedStatsObject->SetActive(!advancedStatsObject->IsSelfActive()); }
void AdvancedStatsHandler::OnFixedTick() {
    // The exchange stores the new value and returns the old one, so each change is logged once.
    // The first tick compares with the initial 0 and false.
    if (std::exchange(thermalState_, PowerSaving::thermalState) != PowerSaving::thermalState)
        Log::Info(Format("Android device thermal state changed: {0}", PowerSaving::thermalState));
    if (std::exchange(isSaving_, PowerSaving::isSaving) != PowerSaving::isSaving)
        Log::Info(Format("Android device power save mode: {0}", PowerSaving::isSaving));
    // Stands after the logging, so changes are logged even while the display is hidden; only the
    // work for the label is saved.
    if (!advancedStatsObject->IsSelfActive()) return;
    std::string battery = engine::Device::Power();
    thermalStateDisplayLabel->SetText(
        Format("Thermal State: {0}\nLocation Mode: {1}\nPower Save Mode: {2}\nIs Idling: {3}\nIs Interactive: {4}\n"
               "Ignoring Battery Optimizations: {5}\nBattery: {6}",
               PowerSaving::thermalState, PowerSaving::locationMode, PowerSaving::isSaving, PowerSaving::isIdle,
               PowerSaving::isInteractive, PowerSaving::isGameExempt, battery.empty() ? "unknown" : battery));
}
void AdvancedStatsHandler::OnDestroyed() { PowerSaving::isWatched = false; }

// ---- Sounds ---------------------------------------------------------------------------------------------------------

void AudioSandboxItem::OnFrame() {
    // An item without a letter must be ruled out first, or it would match whenever the typed text
    // is empty too. Upper and lower case count as the same.
    if (!letter.empty() && ToUpper(Input::TypedText()) == ToUpper(letter)) Play();
}
void AudioSandboxItem::Play() {
    // A tween still running from the previous play would go on changing the scale, so it is
    // cancelled before the jump to 1.2.
    Tweens::Cancel(visual);
    visual->SetLocalScale(1.2f);
    Tweens::Scale(visual, 1, 1).Easing(engine::Ease::SineOut);
    assignedAudio.Post(Object());
}
void AudioSandboxItem::PlayFive() {
    // All five are posted in one go, without a wait between them. Each call restarts the
    // animation, so only the last one is seen to the end.
    for (int i = 0; i < 5; i++) Play();
}
void AudioSandboxItem::PlayTen() {
    for (int i = 0; i < 10; i++) Play();
}

// ---- Achievements without a server ----------------------------------------------------------------------------------

Ref<DummyServer> DummyServer::Instance;

void DummyServer::OnCreated() { Instance = this; }
Json DummyServer::AchievementsGameData() {
    return engine::Content::ReadJson("data/DummyServer/achievements_game.json");
}
Json DummyServer::AchievementsUserData() {
    return engine::Content::ReadJson("data/DummyServer/achievements_user.json");
}
Json DummyServer::GetData(ServerDataSement segment) {
    if (segment == ServerDataSement::AchievementGame) return AchievementsGameData();
    // A segment other than the two for achievements gives an empty Json.
    return segment == ServerDataSement::AchievementUser ? AchievementsUserData() : Json();
}
// The data and the callback are taken by value because the routine goes on after its caller has
// returned, when references to the caller's arguments would dangle.
static Routine AnswerLater(Json data, ResponseCallback callback) {
    co_await Seconds(1);
    HandledNetworkResponse answer;
    answer.IsSuccessfull = true;
    answer.responseObject = data;
    callback(answer);
}
Routine DummyServer::RequestAchievementGameData(ResponseCallback callback) {
    return AnswerLater(AchievementsGameData(), callback);
}
Routine DummyServer::RequestAchievementUserData(ResponseCallback callback) {
    return AnswerLater(AchievementsUserData(), callback);
}
Routine DummyServer::RequestUsernameData(std::function<void(Json)> callback) {
    co_await Seconds(1);
    // This callback gets plain Json, not the HandledNetworkResponse that the achievement requests
    // deliver.
    callback(Json::Object("success", true));
}
