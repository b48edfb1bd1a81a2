/*
 * Gives the content of a window its canvas parts and its way in and out. OnOpen fades it in and
 * subscribes OnClose to the restart event; OnClose unsubscribes, fades out and destroys the
 * object. The movement itself belongs to TransitionUI, which is fetched or added at the first
 * animation.
 */
#include "game/ui/windows/UIView.h"

#include "game/boot/MainSceneHandler.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(UIView, _content, _canvasGroup, _canvas, UNSTORED(_transitionUI))
OPERATIONS(UIView, Back)
FIELDS(TransitionUI, _content, _canvasGroup)

void UIView::OnCreated() {
    if (!_canvasGroup) _canvasGroup = Object()->Need<CanvasGroup>();
    if (!_content) _content = Object();
    // Canvases assigned beforehand are kept; only an empty list gets the object's own canvas,
    // which then sorts itself.
    if (!_canvas.Empty()) return;
    _canvas.Add(Object()->Need<Canvas>());
    _canvas[0]->SetSortsItself(true);
}

void UIView::OnLoaded(Ptr<UIWindow> window) { controller = window; }

void UIView::OnOpen() {
    Animate(true);
    MainSceneHandler::OnRestart.Add(this, &UIView::OnClose);
}

void UIView::OnClose() {
    // Removed first, so a restart during the fade doesn't close the view a second time.
    MainSceneHandler::OnRestart.Remove(this, &UIView::OnClose);
    if (_canvasGroup) _canvasGroup->SetInteractable(false);  // a second tap must not act again
    // The view may be gone before the fade ends, so the callback holds a Ref and tests it instead
    // of using this.
    Animate(false, [view = Ref(this)] {
        if (view) view->Object()->Destroy();
    });
}

void UIView::Back() { controller->Back(); }

bool UIView::IsCurrent() const { return controller && controller->view == this; }

void UIView::Animate(bool active, std::function<void()> onComplete) {
    if (!_transitionUI) _transitionUI = Get<TransitionUI>();
    if (!_transitionUI) {
        _transitionUI = Object()->Add<TransitionUI>();
        // Only a newly added transition is put into the hidden starting state; one already on the
        // object keeps its own setup.
        _transitionUI->InitDefault(_content, _canvasGroup);
    }
    active ? _transitionUI->Show(std::move(onComplete)) : _transitionUI->Hide(std::move(onComplete));
}

void TransitionUI::InitDefault(Ptr<SceneObject> content, Ptr<CanvasGroup> canvasGroup) {
    _content = content;
    _canvasGroup = canvasGroup;
    _canvasGroup->Object()->SetActive(true);
    // The same 0.9 and 0 that Hide ends at, so the first Show has a way to go.
    _content->SetLocalScale(0.9f);
    _canvasGroup->SetAlpha(0);
}

void TransitionUI::Show(std::function<void()> onComplete) { MoveTo(1, 1, std::move(onComplete)); }
void TransitionUI::Hide(std::function<void()> onComplete) { MoveTo(0.9f, 0, std::move(onComplete)); }

void TransitionUI::MoveTo(float scale, float alpha, std::function<void()> onComplete) {
    static constexpr float seconds = 0.125f;
    // Closing during the opening continues from the values reached so far, without two tweens
    // pulling at once.
    Tweens::Cancel(_content);
    Tweens::Cancel(_canvasGroup->Object());
    Tweens::Scale(_content, scale, seconds).Easing(engine::Ease::SineOut).Unscaled();
    // The callback hangs on the alpha tween alone; the scaling takes the same 0.125 seconds.
    Tweens::Alpha(_canvasGroup, alpha, seconds)
        .Easing(engine::Ease::SineOut)
        .Unscaled()
        .OnComplete(std::move(onComplete));
}
