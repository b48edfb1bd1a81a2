/*
 * Asks a yes-or-no question at an object in the world through one shared instance. Show stores the
 * target and the callback and turns the parts on; Confirm and Cancel both end in Answer, which
 * hides the question and then passes on the result. With no instance, Show and Hide return at
 * once, and the callback given to Show is dropped.
 */
#include "game/layout/PlacementConfirm.h"

#include "game/render/camera/SimpleCamera.h"

FIELDS(PlacementConfirmButton)
FIELDS(PlacementConfirm, BackgroundBlack, ButtonConfirm, ButtonCancel, HolderMat)
OPERATIONS(PlacementConfirm, Confirm, Cancel)

void PlacementConfirmButton::Interact(Vector2 screenPos, bool touchDown) { OnClicked(); }

static void ShowParts(PlacementConfirm& question, bool shown) {
    question.BackgroundBlack->SetActive(shown);
    question.ButtonConfirm->Object()->SetActive(shown);
    question.ButtonCancel->Object()->SetActive(shown);
}
void PlacementConfirm::Show(Ptr<SceneObject> target, std::function<void(bool)> resultCallback, bool focusCamera) {
    if (!instance) return;
    instance->target = target;
    instance->onResult = std::move(resultCallback);
    ShowParts(*instance, true);
    instance->Object()->SetPosition(target->Position());
    if (focusCamera) SimpleCamera::Instance->advanced->Play(CameraMovementSettings::To(target));
}
void PlacementConfirm::Hide() {
    if (!instance) return;
    instance->target = nullptr;
    ShowParts(*instance, false);
}
// Hidden first: the answer may ask the next question.
static void Answer(PlacementConfirm& question, bool yes) {
    // Copied to a local, because the callback may call Show, which replaces onResult while the old
    // function is still running.
    auto answered = question.onResult;
    PlacementConfirm::Hide();
    if (answered) answered(yes);
}
void PlacementConfirm::Confirm() { Answer(*this, true); }
void PlacementConfirm::Cancel() { Answer(*this, false); }
void PlacementConfirm::OnCreated() {
    // The newest instance wins. Hide then acts on it, so its parts start out hidden.
    if (instance) instance->Object()->Destroy();
    instance = this;
    Hide();
}
