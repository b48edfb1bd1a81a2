/*
 * Keeps labels with running times up to date, in two ways. Some components hold a number of
 * seconds and take one off per elapsed second through an ActionRepeatTimer; the others keep a
 * moment in time and work out the distance anew, so late frames don't add up to an error. An end
 * is told by a callback, which may set the next time.
 */
#include "game/ui/widgets/Countdowns.h"

#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/LayoutHelpers.h"

FIELDS(ScheduleAction)
FIELDS(TextCooldown, _textTime, infix, posInfix)
FIELDS(SimpleUITimer, refreshTime, maxCount, compactTimeFormat, useFuturisticTimer, EventToCall, FixLayoutGroup)
FIELDS(CountdownText, txtCountdown, localizeKey)
FIELDS(AgeText)
FIELDS(UIExpireCountDown, Prefix, ExpirationRealTime)

// The phone may have been put away meanwhile. The rest counts for the next time.
void ActionRepeatTimer::UpdateTimer(float deltaTime) {
    // Runs the job once per interval passed: 3.5 seconds at an interval of 1 give three runs and
    // leave 0.5. mDone is tested before each run, so a job can stop the rest. The interval must be
    // above zero, or the loop wouldn't end.
    for (mCountTime += deltaTime; !mDone && mCountTime > mInterval; mCountTime -= mInterval) mActionJob();
}

// One second less; at zero the callback runs, which may set a new time.
template <class Counter>
static void CountDown(Counter& counter) {
    // Times below 1 are at rest, so the callback can't run again until a new time is set.
    if (counter.setPause || counter.timeCooldown < 1) return;
    if (--counter.timeCooldown == 0)
        if (auto ended = counter.countDownToZeroCb) ended();
}

void ScheduleAction::OnFirstFrame() {
    timer = New<ActionRepeatTimer>(1.0f, [this] { CountDown(*this); });
}
void ScheduleAction::OnFrame() { timer->UpdateTimer(Time::UnscaledDelta()); }

// The label is fetched on first use, because a time may be set before the first frame. The object
// must have one.
static Label& TextOf(TextCooldown& countdown) {
    if (!countdown._textTime) countdown._textTime = countdown.Get<Label>();
    return *countdown._textTime;
}
static std::string TimeWithin(const TextCooldown& countdown) {
    std::string time = TimeUtility::SecondsToReadableTime(countdown.timeCooldown);
    return Beside(Beside(countdown.infix, time, ""), countdown.posInfix, "");
}
void TextCooldown::SetCountdownTime(int64_t seconds, const std::string& infix, const std::string& posInfix) {
    timeCooldown = seconds;
    this->infix = infix;
    this->posInfix = posInfix;
    TextOf(*this).SetText(seconds < 1 ? TimeUtility::SecondsToReadableTime(seconds) : TimeWithin(*this));
}
// With -1 CountDown leaves the time alone, so later ticks don't write over this text.
void TextCooldown::SetText(const std::string& text) {
    timeCooldown = -1;
    TextOf(*this).SetText(text);
}
void TextCooldown::OnFirstFrame() {
    timer = New<ActionRepeatTimer>(1.0f, [this] { CountDown(*this); });
}
void TextCooldown::OnFrame() {
    int64_t before = timeCooldown;
    timer->UpdateTimer(Time::UnscaledDelta());
    if (timeCooldown != before) TextOf(*this).SetText(TimeWithin(*this));
}

void SimpleUITimer::Initialize(int64_t timestamp) {
    // A new timestamp sets lastSeconds to -1, for nothing shown yet; the same one again leaves the
    // state as it is.
    if (std::exchange(timestamp_saved, timestamp) != timestamp) lastSeconds = -1;
    Refresh();
}
bool SimpleUITimer::IsCompleted() const { return TimeUtility::SecondsUntil(timestamp_saved) < 1; }
void SimpleUITimer::OnFrame() { Refresh(); }

// Hours aren't wrapped into days: 90061 seconds give 25:01:01.
static std::string AsClock(int64_t seconds) {
    return Format("{0:00}:{1:00}:{2:00}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}
void SimpleUITimer::Refresh() {
    int64_t seconds = TimeUtility::SecondsUntil(timestamp_saved);
    // A timer that was running shows 0 even if the end was skipped. One that was over from the
    // start stays negative, so it is neither shown nor runs EventToCall.
    if (lastSeconds > 0) seconds = std::max<int64_t>(0, seconds);  // it ended while the device slept
    if (seconds >= 0 && seconds != lastSeconds) Show(seconds);
    // Who asks the server too early hears that it still runs, and after hours the game's clock may be a little ahead.
    constexpr int64_t drift = 500;
    if (lastSeconds != 0 || hasEnded || !TimeUtility::TimestampReached(timestamp_saved + drift)) return;
    hasEnded = true;
    int64_t now = TimeHelper::GameTimestamp();
    // An end less than 4 seconds after the last event is dropped, not delayed, since hasEnded is
    // already set: 3999 / 1000 is 3.
    if (_lastUpdateTimestamp >= 0 && (now - _lastUpdateTimestamp) / 1000 <= 3) return;
    _lastUpdateTimestamp = now;
    EventToCall.Run();
}
void SimpleUITimer::Show(int64_t seconds) {
    lastSeconds = seconds;
    hasEnded = false;
    if (!refreshTime) refreshTime = Get<Label>();
    refreshTime->SetText(useFuturisticTimer  ? AsClock(seconds)
                         : compactTimeFormat ? TimeUtility::SecondsToReadableTimeCompact(int(seconds))
                                             : TimeUtility::SecondsToReadableTime(seconds, maxCount));
    if (FixLayoutGroup && !_layoutFix) _layoutFix = Object()->GetAbove<LayoutGroupFix>();
    if (_layoutFix) _layoutFix->Refresh();
}

// The server says when it ends; the device's clock, which may be wrong, only measures how long that is.
void CountdownText::SetCooldown(const DateTime& end) {
    countdown.Stop();
    if (!txtCountdown) txtCountdown = Get<Label>();
    DateTime serverNow = DateTime::FromUnixMilliseconds(TimeHelper::GameTimestamp());
    // Only the difference of the server times counts: an end 60 seconds after serverNow becomes 60
    // seconds from now on the device's clock.
    endTime.ticks = Clock::UtcNow().ticks + end.ticks - serverNow.ticks;
    Object()->SetActive(endTime > Clock::UtcNow());
    if (Object()->IsSelfActive()) countdown = StartRoutine(Count());
}
Routine CountdownText::Count() {
    for (;;) {
        int64_t left = (endTime.ticks - Clock::UtcNow().ticks) / DateTime::TicksPerSecond;
        if (endTime <= Clock::UtcNow()) break;
        std::string time = TimeUtility::SecondsToReadableTime(left, 5);
        txtCountdown->SetText(localizeKey.empty() ? time : Words(localizeKey, time));
        co_await RealSeconds(1);
    }
    // Called before the object is hidden, because hiding it stops this routine through OnDisabled,
    // and so that a new end is seen by the test below.
    if (auto ended = OnEndCooldown) ended();
    if (endTime <= Clock::UtcNow()) Object()->SetActive(false);  // otherwise it began the next one
}
void CountdownText::OnDisabled() { countdown.Stop(); }

void AgeText::Show(Ptr<Label> label, Words words) {
    label->SetText(words());
    // Need keeps one AgeText per label, so a label that is used again just gets new words.
    label->Object()->Need<AgeText>()->words_ = std::move(words);
}
void AgeText::Show(Ptr<Label> label, int64_t timestamp) {
    Show(label, [timestamp] { return TimeUtility::Ago(TimeUtility::SecondsAfter(timestamp)); });
}
void AgeText::OnFrame() {
    if (!words_ || (seen_ += Time::UnscaledDelta()) < 1) return;
    // At 12.3 seconds the count restarts at 0.3, so the next change falls on 13.0.
    seen_ = float(std::fmod(Time::RealNow(), 1));  // all change together, or an older row would look younger
    Get<Label>()->SetText(words_());
}

void UIExpireCountDown::OnCreated() { _txtTimer = Get<Label>(); }
void UIExpireCountDown::OnFrame() {
    // Held at zero, so an expired countdown goes on showing zero and not a negative time.
    float left = std::max(0.0f, ExpirationRealTime - float(Time::RealNow()));
    _txtTimer->SetText(Prefix + TimeUtility::SecondsToReadableTime(::ToLong(left), 3));
}
