#include "game/layout/PlacementConfirm.h"

FIELDS(PlacementConfirmButton, BASE(Component))
FIELDS(PlacementConfirm, BASE(Component), BackgroundBlack, ButtonConfirm, ButtonCancel, HolderMat)
OPERATIONS(PlacementConfirm, Confirm, Cancel)

void PlacementConfirmButton::Interact(Vector2 screenPos, bool touchDown) { OnClicked(); }

void PlacementConfirm::Show(Ptr<SceneObject> target, std::function<void(bool)> resultCallback, bool focusCamera) {
    UNBUILT;
}
void PlacementConfirm::Hide() { UNBUILT; }
void PlacementConfirm::Confirm() { UNBUILT; }
void PlacementConfirm::Cancel() { UNBUILT; }
void PlacementConfirm::OnCreated() { UNBUILT; }
