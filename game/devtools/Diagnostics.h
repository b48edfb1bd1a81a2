#pragma once
#include "engine/sound/Sound.h"
#include "game/net/Packets.h"

// Damage per second of the running battle.
class DPSMeter : public Component {
public:
    Ref<SceneObject> containerValues;
    Ref<Label> txtTotalDamage, txtTimePassed, txtDps, txtHits, txtLastHit;
    float totalDamage = 0;
    float startTime = -1;  // below 0: nothing was hit yet
    int hitCount = -1;

    void Init();
    void OnHit(float damage);
    void Enable();
    void Refresh();
};

// Device and frame rate, over the picture.
class Stats : public Component {
public:
    bool _overall = true;
    bool _fps = true;
    Ref<Label> text;
    float _totalDeltaTIme = 0;  // seconds of a frame, smoothed
    float _fpsTotal = 0;
    int _frameCount = 0;

    void OnFrame() override;
};

// How warm the device is, and how it saves power.
class AdvancedStatsHandler : public Component {
public:
    Ref<SceneObject> advancedStatsObject;
    Ref<Label> thermalStateDisplayLabel;

    void OnStatsButton();
    void OnFirstFrame() override;
    void OnFixedTick() override;
    void OnDestroyed() override;

private:
    int thermalState_ = 0;
    bool isSaving_ = false;
};

class AudioSandboxItem : public Component {
public:
    Ref<SceneObject> visual;
    engine::SoundEvent assignedAudio;
    std::string letter;  // the key that plays it

    void Play();
    void PlayFive();
    void PlayTen();
    void Stop() {}
    void OnFrame() override;
};

class MemoryStatsScript : public Component {};

enum class ServerDataSement;

// Answers requests for achievements from content, without a server.
class DummyServer : public Component {
public:
    static Ref<DummyServer> Instance;

    static Json AchievementsGameData();
    static Json AchievementsUserData();
    static Json GetData(ServerDataSement segment);
    Routine RequestAchievementGameData(ResponseCallback callback);
    Routine RequestAchievementUserData(ResponseCallback callback);
    Routine RequestUsernameData(std::function<void(Json)> callback);
    void OnCreated() override;
};
