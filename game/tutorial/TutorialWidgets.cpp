/*
 * Drives the tutorial's overlay: pointers, battle text, the hold-to-skip button, the progress bar
 * and the first rewards. The skip button and the rewards depend on each other, as the button hides
 * while the rewards panel is active, so the panel refreshes it after opening and after closing.
 * Which rewards are shown and claimed follows from the container's current tutorial id. Closing
 * the panel sends `TutorialRewardClaimed`.
 */
#include "game/tutorial/TutorialWidgets.h"

#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/UserWidgets.h"
#include "game/tutorial/Pointers.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UITutorialElements, Arrow, Finger, Glow, rewards, tutorialCombatTextOverlay)
OPERATIONS(UITutorialElements, OnTutorialArrowStop, ResetPositionInLerp, ShowRewards, ShowTutorialCombatText,
           HideTutorialCombatText)
FIELDS(TutorialSkipFiller, Filler, CornerOffset, alphaGroup, maxTime)
OPERATIONS(TutorialSkipFiller, RefreshOffset, ToggleFillerOn, OnWindowChanged, StartHoldProgress, StopHoldProgress,
           FadeInFiller, FadeOutFiller)
FIELDS(TutorialProgressBar, mainCanvasGroup, progressBar, Parent, Glow, maxSteps)
OPERATIONS(TutorialProgressBar, OnReportProgress, Hide)
FIELDS(UITutorialReward, inventoryItem, unitItem)
OPERATIONS(UITutorialReward, Show, Claim)

void UITutorialElements::OnTutorialArrowStart(const std::string& id, bool showCircle) {
    // The target may be null if nothing has that id; the arrow gets the id as well.
    Arrow->ShowArrowNow(TutorialRegistry::GetTargetObjectById(id), id, showCircle);
}
void UITutorialElements::OnTutorialArrowStop() { Arrow->HideArrow(); }
void UITutorialElements::ResetPositionInLerp() { Arrow->ResetPositionInLerp(); }
void UITutorialElements::ShowRewards() { rewards->Show(); }
void UITutorialElements::ShowTutorialCombatText() {
    tutorialCombatTextOverlay->Object()->SetActive(true);
    // Unscaled, so the text fades in at the same speed when the game's time is slowed or stopped.
    Tweens::Alpha(tutorialCombatTextOverlay, 1, 1).Unscaled();
}
void UITutorialElements::HideTutorialCombatText() {
    // A fade still under way would raise the alpha again after it was set to 0. Resetting it also
    // lets the next show start from invisible.
    Tweens::Cancel(tutorialCombatTextOverlay);
    tutorialCombatTextOverlay->SetAlpha(0);
    tutorialCombatTextOverlay->Object()->SetActive(false);
}
void UITutorialElements::OnCreated() {
    OnTutorialArrowStop();
    Glow->HideGlow();
}

// ---- Held to skip --------------------------------------------------------------------------------------------------

static constexpr float SeenAlpha = 0.05f;

// The first rewards lie over it: who saw it there would hold it in vain.
static bool ShowsRewards() {
    auto hints = GameUI::tutorialArrows();
    return hints && hints->rewards && hints->rewards->IsActive();
}
void TutorialSkipFiller::RefreshOffset() {
    SetOffset(Tutorial::Instance()->IsHomeWorldTutorial(), GameUI::TotalOpenWindows() > 0 || ShowsRewards());
}
void TutorialSkipFiller::SetOffset(bool isForHome, bool anyWindowOpen) {
    Tweens::Cancel(Object());
    // Transparent alone isn't enough: an invisible button would still catch touches, so touch is
    // switched along with the alpha. While hidden, the position is left as it is.
    alphaGroup->SetAlpha(anyWindowOpen ? 0 : 1);
    alphaGroup->SetTouchable(!anyWindowOpen);
    if (anyWindowOpen) return;
    // The corner that is free: at home the counters stand on the right, in battles somebody speaks on the left.
    const Vector2 corner{WorldSettingsData::Current().isHomeWorld ? 0.f : 1.f, 1};
    // Pivot and anchors share one corner, so the offset is measured from there whatever the
    // button's size. In a battle outside the home tutorial, corner (1, 1) with (0, -60) puts its
    // upper right corner 60 below that of its parent.
    CornerOffset->SetPivot(corner);
    CornerOffset->SetAnchors(corner, corner);
    CornerOffset->SetAnchoredPosition({0, isForHome ? -125.f : -60.f});
}
// Shows or hides the button directly, passing the opposite of `state` as "a window is open". Open
// windows aren't counted, so the next `RefreshOffset` may decide otherwise.
void TutorialSkipFiller::ToggleFillerOn(bool state) { SetOffset(Tutorial::Instance()->IsHomeWorldTutorial(), !state); }
void TutorialSkipFiller::OnEnabled() {
    auto button = Object()->Need<UIGameButton>();
    // Holding must be enabled on the button for the press and release actions that drive
    // `isHeldDown`.
    button->isSupportPressAndHold = true;
    button->ActionOnButtonDown = Bound(this, &TutorialSkipFiller::StartHoldProgress);
    button->ActionStopHold = Bound(this, &TutorialSkipFiller::StopHoldProgress);
    WorldSettingsData::OnChanged.Add(this, &TutorialSkipFiller::RefreshOffset);
}
void TutorialSkipFiller::OnDisabled() {
    auto button = Object()->Need<UIGameButton>();
    button->ActionOnButtonDown = button->ActionStopHold = {};
    // With the actions removed the release would go unnoticed, and the button would count as held
    // when enabled again.
    isHeldDown = false;
    WorldSettingsData::OnChanged.RemoveOwner(this);
}
void TutorialSkipFiller::OnFrame() {
    // While hidden the timer stands still, neither filling nor draining.
    if (isDone || alphaGroup->Alpha() <= SeenAlpha) return;
    // Letting go drains the timer as fast as holding fills it, and never below 0. With `maxTime`
    // 2, holding for 1.5 seconds and letting go for 0.5 leaves 1, a fill of one half, so one more
    // second of holding skips.
    timer = std::max(0.0f, timer + (isHeldDown ? Time::UnscaledDelta() : -Time::UnscaledDelta()));
    Filler->SetFill(timer / maxTime);
    if (timer < maxTime) return;
    // Set first, so that no later frame can skip a second time.
    isDone = true;
    Tutorial::Instance()->SkipTutorial();
}

// ---- How far it is -------------------------------------------------------------------------------------------------

static constexpr int Steps = 12;

void TutorialProgressBar::OnReportProgress(int progress) {
    Parent->SetActive(true);
    Glow->SetActive(progress > 1);
    // The bar starts one step back and then grows to the new value. For progress 4 it stands at 3
    // of 12 and runs to 4 in half a second; rounding up makes the text read "4/12" as soon as the
    // value passes 3.
    progressBar->Set(std::max(0, progress - 1), Steps);
    auto grow = [this, progress] {
        Glow->SetActive(progress > 0);
        Tweens::Value(
            float(progress - 1), float(progress), 0.5f,
            [this](float value) { progressBar->Set(value, Steps, Format("{0}/{1}", int(std::ceil(value)), Steps)); })
            .Owner(this)
            .Easing(engine::Ease::SineOut);
    };
    // Stops a `Hide` under way, whose end would switch `Parent` off under the new report.
    Tweens::Cancel(mainCanvasGroup);
    // Only the first report after being hidden starts from invisible. An opaque bar grows at once;
    // otherwise the fade comes first, so the player sees the growth.
    if (!std::exchange(_isShown, true)) mainCanvasGroup->SetAlpha(0);
    if (mainCanvasGroup->Alpha() == 1) return grow();
    Tweens::Alpha(mainCanvasGroup, 1, 1).Easing(engine::Ease::SineOut).OnComplete(grow);
}
void TutorialProgressBar::Hide(float delay) {
    // A second call while hiding would restart the fade and its delay.
    if (!_isShown) return;
    _isShown = false;
    Tweens::Cancel(mainCanvasGroup);
    // `Parent` goes off only when the fade is over, or the bar would vanish at once.
    Tweens::Alpha(mainCanvasGroup, 0, 1.5f).Delay(delay).Easing(engine::Ease::SineOut).OnComplete([this] {
        Parent->SetActive(false);
    });
}

// ---- The first rewards ---------------------------------------------------------------------------------------------

static bool IsStep(const char* id) { return Tutorial::Instance()->CurrentTutorialId == id; }

static Ptr<SceneObject> CopyOf(Ptr<Component> sample, Ptr<SceneObject> parent) {
    auto copy = sample->Object()->Copy(parent);
    // The sample can stay inactive as a mere template, so the copy is switched on explicitly.
    copy->SetActive(true);
    return copy;
}
static void RefreshSkip() {
    // The conversation or its skip button may not exist; then there is nothing to refresh.
    if (auto story = GameUI::Conversation(); story && story->skipFiller) story->skipFiller->RefreshOffset();
}
void UITutorialReward::Show() {
    Object()->SetActive(true);
    // Must follow the activation, because `ShowsRewards` asks whether this panel is active.
    RefreshSkip();
    Ptr<SceneObject> list = inventoryItem->Object()->Parent();
    auto add = [&](const char* item, int amount) {
        auto tile = CopyOf(inventoryItem, list);
        _rewards.Add(tile);
        tile->Get<ButtonItemBase>()->Initialize(Managers::Collection()->GetItemDataById(item), amount);
    };
    // In any other step the panel opens without tiles.
    if (IsStep("get_resources")) {
        add("90", Tutorial::CASH_REWARD);
        add("91", Tutorial::OIL_REWARD);
    } else if (IsStep("get_troops")) {
        auto slot = CopyOf(unitItem, list);
        _rewards.Add(slot);
        slot->Get<UIUnitSlot>()->Init(Database::Characters()->GetCharacterData(Tutorial::TROOP_ID_REWARD),
                                      Tutorial::TROOP_AMOUNT_REWARD, true);
    }
}
void UITutorialReward::Claim() {
    // The resources are asked from the server, and the panel closes in the callback of that
    // request. Units are handed over locally, so there the panel closes straight away.
    if (IsStep("get_resources"))
        return Network::Ask("TutorialReward", {}, Bound(this, [this](HandledNetworkResponse&) { Close(); }));
    if (IsStep("get_troops"))
        Tutorial::Instance()->Events->GetUnits(Tutorial::TROOP_ID_REWARD, Tutorial::TROOP_AMOUNT_REWARD);
    Close();
}
void UITutorialReward::Close() {
    // Comes first, so that the refreshed skip button no longer finds the rewards active, and
    // listeners to the event meet a closed panel.
    Object()->SetActive(false);
    RefreshSkip();
    EventsManager::TellSystem("TutorialRewardClaimed");
}
void UITutorialReward::OnDisabled() {
    // A tile may already be gone, hence the check. Emptying the list keeps the next `Show` from
    // mixing with old tiles.
    for (auto& tile : _rewards)
        if (tile) tile->Destroy();
    _rewards.Clear();
}
