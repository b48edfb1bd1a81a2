#include "game/core/util/WindowHelpers.h"

#include "engine/motion/Tween.h"
#include "engine/platform/Haptics.h"

FIELDS(CloseFunction)
OPERATIONS(CloseFunction, Back, Close, ClosePop)
FIELDS(CloseUtility, callback)
FIELDS(FloatingPopupHelper, content)
OPERATIONS(FloatingPopupHelper, OnOpen, OnClose)

void CloseFunction::Back() { UNBUILT; }
void CloseFunction::Close() { UNBUILT; }

void ClosePopupUtility::OnCreated() { UNBUILT; }
void ClosePopupUtility::OnPointerClick(PointerEvent& event) { UNBUILT; }

void CloseUtility::OnPointerClick(PointerEvent& event) {
    if (event.hit != Object() || !callback.Any()) return;
    engine::Haptics::Play(engine::Haptic::Light);
    callback.Run();
}

static constexpr float FadeSeconds = 0.25f;

CanvasGroup* FloatingPopupHelper::Group() const { return content->Get<CanvasGroup>(); }

static void Show(CanvasGroup* group, bool show) {
    SceneObject* content = group->Object();
    Tweens::Cancel(content);
    group->SetInteractable(show);
    group->SetCatchesTouches(show);
    Tweens::Value(group->Alpha(), show ? 1 : 0, FadeSeconds, [group](float alpha) {
        group->SetAlpha(alpha);
    }).Owner(group);
    Tweens::Scale(content, show ? 1.0f : 0.9f, FadeSeconds);
}

void FloatingPopupHelper::OnOpen() {
    isOpen = true;
    Tweens::Cancel(this);
    Show(Group(), true);
}

void FloatingPopupHelper::OnClose() {
    Show(Group(), false);
    Tweens::After(FadeSeconds, this, [this] { isOpen = false; });
}

// The panel closes with a press on anything that doesn't belong to it.
void FloatingPopupHelper::OnFrame() {
    if (!content || !Group()->IsInteractable() || !Input::PointerDown()) return;
    for (auto& hit : Pointers::HitsAt(Input::PointerPosition()))
        if (hit.object->tag == "FloatingInfo") return;
    OnClose();
}
