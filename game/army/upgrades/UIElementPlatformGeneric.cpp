/*
 * Fills the card of one unit and keeps its countdown current, and animates a pin that pops up,
 * turns and finally destroys its own object. Initialize stores the unit and draws the card; from
 * then on OnFrame compares the seconds left with those last drawn and calls Refresh only when they
 * differ. The seconds come from a running research or from a hero's recovery, and the same two
 * sources make the state text. A pin goes from OnSetIcon to OnShowPin, and OnHidePin leads to
 * OnRemove.
 */
#include "game/army/upgrades/UIElementPlatformGeneric.h"

#include "engine/draw/Renderers.h"
#include "game/army/CharacterManager.h"
#include "game/army/HeroesManager.h"
#include "game/army/UIUnit.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIElementPlatformGeneric, unit, textName, textCharacterState, textLocked, costs)
OPERATIONS(UIElementPlatformGeneric, OnButtonClick)
FIELDS(HeroPin, heroIcon, holderHero, holderTarget)
OPERATIONS(HeroPin, OnShowPin, OnHidePin, OnRemove)

// ---- What the unit does

static int RecoveryOf(const CharacterData& unit) {
    // Only heroes are asked for a server record, so for any other unit, or a hero whose record is
    // not available, the result is 0.
    auto record = unit.IsHero() ? unit.ServerItem() : nullptr;
    return record && record->IsAvailable() ? record->TimeTillRecover() : 0;
}
static int ResearchOf(const CharacterData& unit) {
    // Rounded up, so that 0.2 seconds left still count as 1 and the state does not vanish before
    // the time is over.
    auto running = UnitResearch::RunningFor(unit);
    return running ? ToInt(std::ceil(running->time)) : 0;
}
int UIElementPlatformGeneric::SecondsLeft() const {
    return std::max(ResearchOf(*assignedData), RecoveryOf(*assignedData));
}
static std::string StateOf(const CharacterData& unit) {
    auto lasting = [](const char* what, int seconds) {
        return Beside(Words(what), TimeUtility::SecondsToReadableTime(seconds, 2));
    };
    // Research goes before recovery if both run. With neither the text is empty, and Refresh takes
    // that as the sign to hide the label and offer the costs.
    if (int seconds = ResearchOf(unit)) return lasting("unit_researching", seconds);
    int seconds = RecoveryOf(unit);
    return seconds ? lasting("unit_recovering", seconds) : "";
}

// ---- The card

void UIElementPlatformGeneric::Initialize(Ptr<CharacterData> data) {
    // The unit must be stored before Refresh, which dereferences it, and the button needs its id
    // before the tutorial target registers under it. A unit with id 7 becomes
    // "UpgradeOverview/UnitSelect/7".
    assignedData = data;
    gameButton = Get<UIGameButton>();
    gameButton->elementId = Format("UpgradeOverview/UnitSelect/{0}", data->id());
    if (auto target = Get<TutorialTarget>()) target->RegisterWithId(gameButton->elementId);
    Refresh();
}
void UIElementPlatformGeneric::Refresh() {
    auto& data = *assignedData;
    bool isOwned = data.IsAvailableForUser();
    std::string state = isOwned ? StateOf(data) : "";
    // Kept for OnFrame to compare with. Without it the card would be redrawn on every frame of a
    // countdown.
    shownSeconds = SecondsLeft();
    unit->Init(&data, isOwned);
    unit->HandleUnitAvailabilityVisual();
    GameUtility::SafeText(textName, data.Name());
    GameUtility::SafeText(textCharacterState, state);
    GameUtility::SafeActive(textCharacterState, !state.empty());
    // Costs appear only for an owned unit that is idle and still has a level to gain.
    GameUtility::SafeActive(costs, isOwned && state.empty() && !data.HasMaximumLevel());
    UnitResearch::ShowCosts(*costs, data);
    GameUtility::SafeActive(textLocked, !isOwned);
    GameUtility::SafeText(textLocked,
                          data.UnlocksAtLevel() > 0
                              ? Words("unit_unlocks_at", UnitResearch::TeacherName(data), data.UnlocksAtLevel())
                              : Words("locked"));
}
void UIElementPlatformGeneric::OnFrame() {
    // Until Initialize has run there is no unit, and SecondsLeft would dereference nothing.
    if (assignedData && SecondsLeft() != shownSeconds) Refresh();
}

// ---- A pin in the world

void HeroPin::OnSetIcon(Ptr<Sprite> heroSprite) {
    // Both holders start at nothing, so that the pop in OnShowPin grows from zero.
    for (auto& holder : {holderHero, holderTarget}) holder->SetLocalScale(0);
    heroIcon->sprite = heroSprite;
    OnShowPin();
}
void HeroPin::OnShowPin() {
    Tweens::Scale(holderHero, 1, 0.3f).Easing(engine::Ease::BackOut);
    Tweens::Scale(holderTarget, 1, 0.3f).Easing(engine::Ease::BackOut).Delay(0.1f);
    Tweens::MoveLocal(holderHero, {0, 1.3f, 0}, 1).Easing(engine::Ease::SineInOut).ThereAndBack(-1);
}
void HeroPin::OnHidePin() {
    // Running tweens are cancelled first, or the pop and the bob would work against the shrinking.
    for (auto& holder : {holderHero, holderTarget}) Tweens::Cancel(holder);
    Tweens::Scale(holderHero, 0, 0.3f).Easing(engine::Ease::BackIn);
    // The removal hangs on the target's tween; the hero's has the same 0.3 seconds, so both have
    // the time to shrink.
    Tweens::Scale(holderTarget, 0, 0.3f).Easing(engine::Ease::BackIn).OnComplete(Bound(this, &HeroPin::OnRemove));
}
void HeroPin::OnFrame() {
    // Scaled by the frame time, the turn is 35 degrees a second at any frame rate, a full circle
    // in about 10.3 seconds.
    holderTarget->SetLocalEuler(holderTarget->LocalEuler() + Vector3{0, 0, -35 * Time::Delta()});
}
