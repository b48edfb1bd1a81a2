#pragma once
#include "base/Dates.h"
#include "game/Game.h"

class LayoutGroupFix;

// Something that its owner steps every frame until it is done.
class ActionTimer {
public:
    virtual ~ActionTimer() = default;
    bool IsDone() const { return mDone; }
    virtual void UpdateTimer(float deltaTime) = 0;

    bool mDone = false;
};

// Calls its job again and again.
class ActionRepeatTimer : public ActionTimer {
public:
    ActionRepeatTimer(float interval, std::function<void()> job) : mInterval(interval), mActionJob(std::move(job)) {}
    void UpdateTimer(float deltaTime) override;

    float mInterval, mCountTime = 0;  // seconds
    std::function<void()> mActionJob;
};

// Counts seconds down and calls back at zero.
class ScheduleAction : public Component {
public:
    int64_t timeCooldown = 0;
    Shared<ActionRepeatTimer> timer;
    std::function<void()> countDownToZeroCb;
    bool setPause = false;

    void SetCountdownTime(int64_t seconds) { timeCooldown = seconds; }
    int64_t GetTimeLeft() const { return timeCooldown; }
    void SetCountDownToZeroCallback(std::function<void()> callback) { countDownToZeroCb = std::move(callback); }
    void Pause(bool paused) { setPause = paused; }

    void OnFirstFrame() override;
    void OnFrame() override;
};

// The same with a text.
class TextCooldown : public Component {
public:
    Ref<Label> _textTime;
    std::string infix, posInfix;  // before and after the time
    int64_t timeCooldown = 0;
    Shared<ActionRepeatTimer> timer;
    std::function<void()> countDownToZeroCb;
    bool setPause = false;

    void SetCountdownTime(int64_t seconds, const std::string& infix = "", const std::string& posInfix = "");
    void SetText(const std::string& text);
    int64_t GetTimeLeft() const { return timeCooldown; }
    void SetCountDownToZeroCallback(std::function<void()> callback) { countDownToZeroCb = std::move(callback); }
    void Pause(bool paused) { setPause = paused; }

    void OnFirstFrame() override;
    void OnFrame() override;
};

// The game's usual countdown: to a moment of server time, in Unix milliseconds.
class SimpleUITimer : public Component {
public:
    Ref<Label> refreshTime;
    int64_t timestamp_saved = 0;
    int64_t lastSeconds = -1;
    int maxCount = 2;  // units shown
    bool compactTimeFormat = false;
    bool useFuturisticTimer = false;  // 25:01:01
    EventList EventToCall;            // once the end is reached
    int64_t _lastUpdateTimestamp = -1;
    bool FixLayoutGroup = false;
    Ref<LayoutGroupFix> _layoutFix;

    void Initialize(int64_t timestamp);
    bool IsCompleted() const;

    void OnFrame() override;

private:
    void Refresh();
    void Show(int64_t seconds);

    bool hasEnded = false;
};

// Counts down by the device's clock and hides itself at the end.
class CountdownText : public Component {
public:
    Ref<Label> txtCountdown;
    std::string localizeKey;
    std::function<void()> OnEndCooldown;
    DateTime endTime;
    Routine countdown;

    void SetCooldown(const DateTime& end);  // in the server's time

    void OnDisabled() override;

private:
    Routine Count();
};

// How long ago something was. It goes on counting while it is seen.
class AgeText : public Component {
public:
    using Words = std::function<std::string()>;
    static void Show(Ptr<Label> label, Words words);
    static void Show(Ptr<Label> label, int64_t timestamp);  // "25s ago"

    void OnFrame() override;

private:
    Words words_;
    float seen_ = 0;  // seconds since it was written
};

class UIExpireCountDown : public Component {
public:
    std::string Prefix;
    float ExpirationRealTime = 0;
    Ref<Label> _txtTimer;

    void OnCreated() override;
    void OnFrame() override;
};
