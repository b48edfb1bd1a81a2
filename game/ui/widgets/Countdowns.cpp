#include "game/ui/widgets/Countdowns.h"

#include "game/core/time/TimeUtility.h"
#include "game/ui/widgets/LayoutHelpers.h"

FIELDS(ScheduleAction, BASE(Component))
FIELDS(TextCooldown, BASE(Component), _textTime, infix, posInfix)
FIELDS(SimpleUITimer, BASE(Component), refreshTime, maxCount, compactTimeFormat, useFuturisticTimer, EventToCall,
       FixLayoutGroup)
FIELDS(CountdownText, BASE(Component), txtCountdown, localizeKey)
FIELDS(UIExpireCountDown, BASE(Component), Prefix, ExpirationRealTime)

void ActionRepeatTimer::UpdateTimer(float deltaTime) { UNBUILT; }

void ScheduleAction::OnFirstFrame() { UNBUILT; }
void ScheduleAction::OnFrame() { UNBUILT; }

void TextCooldown::SetCountdownTime(int64_t seconds, const std::string& infix, const std::string& posInfix) { UNBUILT; }
void TextCooldown::SetText(const std::string& text) {
    timeCooldown = -1;
    _textTime->SetText(text);
}
void TextCooldown::OnFirstFrame() { UNBUILT; }
void TextCooldown::OnFrame() { UNBUILT; }

void SimpleUITimer::Initialize(int64_t timestamp) {
    timestamp_saved = timestamp;
    Refresh();
}
bool SimpleUITimer::IsCompleted() const { return TimeUtility::SecondsUntil(timestamp_saved) < 1; }
void SimpleUITimer::OnFrame() { Refresh(); }
void SimpleUITimer::Refresh() { UNBUILT; }

void CountdownText::SetCooldown(const DateTime& endTime) { UNBUILT; }
void CountdownText::OnDisabled() { countdown.Stop(); }

void UIExpireCountDown::OnCreated() { _txtTimer = Get<Label>(); }
void UIExpireCountDown::OnFrame() { UNBUILT; }
