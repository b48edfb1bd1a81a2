#pragma once
#include "game/Game.h"

class EnvironmentRenderer;
namespace Velmo {
class Environment;
}

// Lets a selected object pop in, and puts it back when the selection ends.
class EnvironmentSelectVisualizer : public BaseBehaviour {
public:
    struct PosititonSettings {
        Curve _motionCurve;
        float _motionMultiplier = 0.125f;
        float _motionSpeed = 4;

        float motionSpeed() const { return _motionSpeed; }
        float GetValue(float percentage) const { return _motionCurve.At(percentage) * _motionMultiplier; }
    };
    struct DataNode {
        Ref<engine::MeshRenderer> meshRenderer;
        List<Ref<Material>> sharedMaterials;
    };
    // One highlighted object.
    struct SelectionEvent {
        Ref<SceneObject> content;
        float movementPercentage = 0;
        bool firstIteration = true;
        float pulsePercentage = 0;
        bool movingForward = true;
        List<DataNode> _array;

        SelectionEvent() = default;
        SelectionEvent(Ptr<SceneObject> content, const List<Ref<engine::MeshRenderer>>& renderers);
        void ResetMaterials();
        void ResetPosition();
        void SetColor(const Color& color);
    };

    PosititonSettings _positioning;
    float _scaleSpeed = 3;
    Curve _scaleCurve;
    float _positionSpeed = 1;
    Curve _positionCurve;
    float _colorSpeed = 2.25f;
    Curve _colorCurve;
    Color _colorMin{240 / 255.0f, 240 / 255.0f, 240 / 255.0f, 1};
    Color _colorMax{215 / 255.0f, 215 / 255.0f, 215 / 255.0f, 1};
    List<Shared<SelectionEvent>> _selectionEventList;
    Shared<SelectionEvent> _selectionEvent;
    float scalePercentage = 0, positionPercentage = 0, colorPercentage = 0;

    void Select(Ptr<EnvironmentRenderer> environmentRenderer);
    void Select(Ptr<SceneObject> content, const List<Ref<engine::MeshRenderer>>& renderers);
    void AddSelection(Ptr<EnvironmentRenderer> environmentRenderer);
    void Deselect();
    void OnEnvironmentDeselect(Ptr<Velmo::Environment> environment) { Deselect(); }
    void OnEnvironmentEvent(const std::string& eventType, const Shared<DataObject>& data);

    void OnCreated() override;
    void OnDestroyed() override;
};
