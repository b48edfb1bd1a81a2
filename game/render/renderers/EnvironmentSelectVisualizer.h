#pragma once
#include "game/Game.h"

class EnvironmentRenderer;
namespace Velmo {
class Environment;
}

// Lets a selected object pop in, and puts it back when the selection ends.
class EnvironmentSelectVisualizer : public BaseBehaviour {
public:
    // One highlighted object, as it was before.
    struct SelectionEvent {
        Ref<SceneObject> content;
        Vector3 scale;
        Map<Ref<engine::MeshRenderer>, List<Ref<Material>>> materials;

        SelectionEvent(Ptr<SceneObject> content, const List<Ref<engine::MeshRenderer>>& renderers);
        void Reset();
    };

    float _scaleSpeed = 3;
    Curve _scaleCurve;
    float _positionSpeed = 1;
    Curve _positionCurve;
    List<Shared<SelectionEvent>> _selectionEventList;
    Shared<SelectionEvent> _selectionEvent;
    float scalePercentage = 0, positionPercentage = 0;

    void Select(Ptr<EnvironmentRenderer> environmentRenderer);
    void Select(Ptr<SceneObject> content, const List<Ref<engine::MeshRenderer>>& renderers);
    void AddSelection(Ptr<EnvironmentRenderer> environmentRenderer);  // it ends with the current one
    void Deselect();
    void OnEnvironmentDeselect(Ptr<Velmo::Environment> environment) { Deselect(); }

    void OnCreated() override;
    void OnFrame() override;
    void OnDestroyed() override;
};
