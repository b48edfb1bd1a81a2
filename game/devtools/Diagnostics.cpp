#include "game/devtools/Diagnostics.h"

#include "game/account/Audio.h"
#include "game/data/config/DataStorageInterface.h"
ENUM(AdvancedStatsHandler::PlatformType, Unsupported, Android, IOS)
FIELDS(DPSMeter, containerValues, txtTotalDamage, txtTimePassed, txtDps, txtHits, txtLastHit, totalDamage, startTime,
       hitCount)
OPERATIONS(DPSMeter, Init, OnHit, Enable, Refresh)
FIELDS(AdvancedStatsHandler, statsButton, advancedStatsObject, thermalStateDisplayLabel, _isShowing, _platformType)
OPERATIONS(AdvancedStatsHandler, OnStatsButton)
FIELDS(Stats, _overall, _fps, _rect, _gcOverall, _gcFPS, _totalDeltaTIme, _fpsCurrent, _fpsTotal, _fpsAverage,
       _frameCount)
OPERATIONS(Stats, OnScreenSizeChanged)
FIELDS(AudioSandboxItem, visual, assignedAudio, letter)
OPERATIONS(AudioSandboxItem, Play, PlayFive, PlayTen)
FIELDS(DummyServer)
FIELDS(MemoryStatsScript)

Ref<DummyServer> DummyServer::Instance;

void DPSMeter::Init() { UNBUILT; }
void DPSMeter::OnHit(float damage) { UNBUILT; }
void DPSMeter::Enable() { UNBUILT; }
void DPSMeter::Refresh() { UNBUILT; }
void AdvancedStatsHandler::OnStatsButton() { UNBUILT; }
void AdvancedStatsHandler::OnFirstFrame() { UNBUILT; }
void Stats::OnScreenSizeChanged() { UNBUILT; }
void Stats::OnFrame() { UNBUILT; }
void AudioSandboxItem::Play() { UNBUILT; }
void AudioSandboxItem::PlayFive() { UNBUILT; }
void AudioSandboxItem::PlayTen() { UNBUILT; }
Json DummyServer::AchievementsGameData() { return UNBUILT; }
Json DummyServer::AchievementsUserData() { return UNBUILT; }
Json DummyServer::GetData(ServerDataSement segment) { return UNBUILT; }
Routine DummyServer::RequestAchievementGameData(ResponseCallback callback) { return UNBUILT; }
Routine DummyServer::RequestAchievementUserData(ResponseCallback callback) { return UNBUILT; }
Routine DummyServer::RequestUsernameData(std::function<void(Json)> callback) { return UNBUILT; }
void DummyServer::OnCreated() { UNBUILT; }
