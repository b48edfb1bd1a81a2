/*
 * Holds the ways out of windows and floating panels. The button and background handlers find the
 * UIWindow above their object and tell it to go back or close; the background handler first weighs
 * the time between presses, which OnFrame counts up in shownFor. The floating panel animates its
 * own content instead and lets isOpen follow once the fade is over.
 */
#include "game/core/util/WindowHelpers.h"

#include "engine/motion/Tween.h"
#include "engine/platform/Haptics.h"
#include "game/boot/SystemController.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(CloseFunction)
OPERATIONS(CloseFunction, Back, Close, ClosePop)
FIELDS(ClosePopupUtility)
FIELDS(CloseUtility, callback)
FIELDS(FloatingPopupHelper, content)
OPERATIONS(FloatingPopupHelper, OnOpen, OnClose)

void CloseFunction::Back() {
    auto window = Object()->GetAbove<UIWindow>();
    if (!window) return;
    window->GoBack();
    StoreInappPurchase::TellInteraction();
}

void CloseFunction::Close() {
    auto window = Object()->GetAbove<UIWindow>();
    if (!window) return;
    window->Close();
    StoreInappPurchase::TellInteraction();
}

void ClosePopupUtility::OnCreated() { _window = Object()->GetAbove<UIWindow>(); }

// A slow phone may need long for the first picture: nobody has seen the popup before.
void ClosePopupUtility::OnFrame() { shownFor += std::min(Time::UnscaledDelta(), 0.05f); }

void ClosePopupUtility::OnPointerClick(PointerEvent& event) {
    static const std::string element = "UIWindow/ClickFromBackground";
    if (!SystemController::InputAllowed || !Tutorial::CanInvoke(element)) return;
    EventsManager::TellGame(element);
    if (event.hit != Object() || !_window) return;
    // The second half of a double tap, however slow, doesn't close what the first one opened. Nor does a finger that
    // goes on, until the popup can be read.
    constexpr float DoubleTap = 0.5f, Readable = 1.5f;
    // std::exchange notes this press and hands back the one before, at first 0. Presses at 0.3 and
    // 0.7 seconds are both dropped, as each follows within half a second; one at 1.6 closes the
    // window.
    bool goesOn = shownFor - std::exchange(tappedAt, shownFor) < DoubleTap;
    if (goesOn && shownFor < Readable) return;
    engine::Haptics::Play(engine::Haptic::Light);
    _window->GoBack();
}

void RestRows(Ptr<SceneObject> rows) {
    Ref<CanvasGroup> list = rows->Need<CanvasGroup>();
    list->SetInteractable(false);
    auto free = [list] { list->SetInteractable(true); };
    Tweens::After(0.3f, list, free, true);
}
void RemoveRow(Ptr<SceneObject> row) {
    // Comes before Destroy, because the parent is reached through the row.
    RestAfterTaps(row->Parent());
    row->Destroy();
}

void CloseUtility::OnPointerClick(PointerEvent& event) {
    if (event.hit != Object() || !callback.Any()) return;
    engine::Haptics::Play(engine::Haptic::Light);
    callback.Run();
}

static constexpr float PanelFadeSeconds = 0.25f;

Ptr<CanvasGroup> FloatingPopupHelper::Group() const { return content->Get<CanvasGroup>(); }

static void Show(Ptr<CanvasGroup> group, bool show) {
    Ptr<SceneObject> content = group->Object();
    // Ends what still runs on the content, so that a quick change of mind doesn't leave two
    // animations pulling at one scale.
    Tweens::Cancel(content);
    Tweens::Fade(group, show, PanelFadeSeconds);
    Tweens::Scale(content, show ? 1.0f : 0.9f, PanelFadeSeconds);
}

void FloatingPopupHelper::OnOpen() {
    isOpen = true;
    // Drops the timer of a close under way, which would otherwise set isOpen to false on the
    // reopened panel.
    Tweens::Cancel(this);
    Show(Group(), true);
}

void FloatingPopupHelper::OnClose() {
    Show(Group(), false);
    Tweens::After(PanelFadeSeconds, this, [this] { isOpen = false; });
}

// The panel closes with a press on anything that doesn't belong to it.
void FloatingPopupHelper::OnFrame() {
    if (!content || !Group()->IsInteractable() || !Input::PointerDown()) return;
    // Goes through all hits, so the tagged object needn't be the topmost.
    for (auto& hit : Pointers::HitsAt(Input::PointerPosition()))
        if (hit.object->tag == "FloatingInfo") return;
    OnClose();
}
