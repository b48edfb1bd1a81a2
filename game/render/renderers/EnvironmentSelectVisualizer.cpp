#include "game/render/renderers/EnvironmentSelectVisualizer.h"

FIELDS(EnvironmentSelectVisualizer, BASE(BaseBehaviour), _positioning, _scaleSpeed, _scaleCurve, _positionSpeed,
       _positionCurve, _colorSpeed, _colorCurve, _colorMin, _colorMax)
FIELDS(EnvironmentSelectVisualizer::PosititonSettings, _motionCurve, _motionMultiplier, _motionSpeed)
FIELDS(EnvironmentSelectVisualizer::DataNode, meshRenderer, sharedMaterials)

void EnvironmentSelectVisualizer::Select(Ptr<EnvironmentRenderer> environmentRenderer) { UNBUILT; }
void EnvironmentSelectVisualizer::Select(Ptr<SceneObject> content, const List<Ref<engine::MeshRenderer>>& renderers) {
    UNBUILT;
}
void EnvironmentSelectVisualizer::AddSelection(Ptr<EnvironmentRenderer> environmentRenderer) { UNBUILT; }
void EnvironmentSelectVisualizer::Deselect() { UNBUILT; }
void EnvironmentSelectVisualizer::OnEnvironmentEvent(const std::string& eventType, const Shared<DataObject>& data) {
    UNBUILT;
}
void EnvironmentSelectVisualizer::OnCreated() {
    BaseBehaviour::OnCreated();
    UNBUILT;
}
void EnvironmentSelectVisualizer::OnDestroyed() {
    UNBUILT;
    BaseBehaviour::OnDestroyed();
}

EnvironmentSelectVisualizer::SelectionEvent::SelectionEvent(Ptr<SceneObject> content,
                                                            const List<Ref<engine::MeshRenderer>>& renderers) {
    this->content = content;
    UNBUILT;
}
void EnvironmentSelectVisualizer::SelectionEvent::ResetMaterials() { UNBUILT; }
void EnvironmentSelectVisualizer::SelectionEvent::ResetPosition() { UNBUILT; }
void EnvironmentSelectVisualizer::SelectionEvent::SetColor(const Color& color) { UNBUILT; }
