/*
 * Declares a yes-or-no question shown in the world, and the button that turns a touch into a run
 * of its click listeners. Show and Hide are static and act on the current instance.
 */
#pragma once
#include "game/worldentry/worlds/ColliderInterest.h"

class PlacementConfirmButton : public Component, public IWorldInteractable {
public:
    EventList onClicked;

    void OnClicked() { onClicked.Run(); }

    void Interact(Vector2 screenPos, bool touchDown) override;
};

// Yes or no, asked beside an object in the world.
class PlacementConfirm : public Component {
public:
    // Null until OnCreated has run.
    inline static Ref<PlacementConfirm> instance;
    Ref<SceneObject> BackgroundBlack;
    Ref<PlacementConfirmButton> ButtonConfirm, ButtonCancel;
    Ref<Material> HolderMat;
    Ref<SceneObject> target;
    // Hide leaves this set; the next Show replaces it.
    std::function<void(bool)> onResult;

    static void Show(Ptr<SceneObject> target, std::function<void(bool)> resultCallback, bool focusCamera);
    static void Hide();
    void Confirm();
    void Cancel();

    void OnCreated() override;
};
