#pragma once
#include "game/net/Packets.h"

class AudioData;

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

class AdvancedStatsHandler : public Component {
public:
    enum class PlatformType { Unsupported = 0, Android = 1, IOS = 2 };
    Ref<Button> statsButton;
    Ref<SceneObject> advancedStatsObject;
    Ref<Label> thermalStateDisplayLabel;
    bool _isShowing = false;
    PlatformType _platformType = PlatformType::Unsupported;

    void OnStatsButton();
    void OnFirstFrame() override;
};

// Device and frame rate, drawn over the picture.
class Stats : public Component {
public:
    bool _overall = true;
    bool _fps = true;
    Rect _rect;
    std::string _gcOverall, _gcFPS;
    float _totalDeltaTIme = 0;
    float _fpsCurrent = 0, _fpsTotal = 0, _fpsAverage = 0;
    int _frameCount = 0;

    void OnScreenSizeChanged();
    void OnFrame() override;
};

class AudioSandboxItem : public Component {
public:
    Ref<SceneObject> visual;
    Ref<AudioData> assignedAudio;
    std::string letter;

    void Play();
    void PlayFive();
    void PlayTen();
    void Stop() {}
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
