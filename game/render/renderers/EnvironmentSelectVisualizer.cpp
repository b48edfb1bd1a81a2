/*
 * Plays the selection effect on a model and undoes it afterwards. Select records the model's
 * resting scale and its materials, then OnFrame runs a scale curve and a height curve until both
 * are finished. Selections that are added are only recorded, not animated, and are put back
 * together with the current one. Deselecting comes from the caller, from the next Select, or from
 * the static event heard between OnCreated and OnDestroyed.
 */
#include "game/render/renderers/EnvironmentSelectVisualizer.h"

#include "game/render/renderers/EnvironmentRenderer.h"
#include "game/world/objects/Environment.h"

FIELDS(EnvironmentSelectVisualizer, BASE(BaseBehaviour), _scaleSpeed, _scaleCurve, _positionSpeed, _positionCurve)

// A new building may still jump for joy: what it does comes to its end first.
static Vector3 ScaleAtRest(Ptr<SceneObject> content) {
    if (!content) return Vector3::One;
    Tweens::Complete(content);
    return content->LocalScale();
}
EnvironmentSelectVisualizer::SelectionEvent::SelectionEvent(Ptr<SceneObject> content,
                                                            const List<Ref<engine::MeshRenderer>>& renderers)
    : content(content), scale(ScaleAtRest(content)) {
    // Only renderers whose current material has "_Color" are recorded, so Reset leaves the
    // materials of the others alone.
    for (auto& renderer : renderers)
        if (renderer && renderer->Current()->Has("_Color")) materials.Set(renderer, renderer->materials);
}
void EnvironmentSelectVisualizer::SelectionEvent::Reset() {
    for (auto& [renderer, shared] : materials)  // its own ones wear the skin, which may have changed meanwhile
        if (renderer && renderer->materials != shared) renderer->SetMaterials(shared);
    if (!content) return;
    // Only the scale was recorded: the model's resting place is taken to be its local origin.
    content->SetLocalPosition({});
    content->SetLocalScale(scale);
}

void EnvironmentSelectVisualizer::Select(Ptr<EnvironmentRenderer> environmentRenderer) {
    if (environmentRenderer) Select(environmentRenderer->content(), environmentRenderer->meshRenderers());
}
void EnvironmentSelectVisualizer::Select(Ptr<SceneObject> content, const List<Ref<engine::MeshRenderer>>& renderers) {
    // Must come before the new record: selecting the same object again in mid-animation would
    // otherwise keep a half-grown scale as its resting scale.
    Deselect();
    _selectionEvent = New<SelectionEvent>(content, renderers);
    scalePercentage = positionPercentage = 0;
}
void EnvironmentSelectVisualizer::AddSelection(Ptr<EnvironmentRenderer> environmentRenderer) {
    if (environmentRenderer)
        _selectionEventList.Add(
            New<SelectionEvent>(environmentRenderer->content(), environmentRenderer->meshRenderers()));
}
void EnvironmentSelectVisualizer::Deselect() {
    if (!_selectionEvent) return;
    // The member is emptied before Reset runs, so a second call finds nothing left to put back.
    std::exchange(_selectionEvent, nullptr)->Reset();
    for (auto& selection : std::exchange(_selectionEventList, {})) selection->Reset();
}

// The model pops up and settles.
void EnvironmentSelectVisualizer::OnFrame() {
    auto content = _selectionEvent ? _selectionEvent->content : nullptr;
    if (!content) return;
    if (scalePercentage < 1) {
        // At the default speed of 3 this takes a third of a second, and the move below at speed 1
        // a whole one. The cap makes the last step read the curve exactly at 1; after that the
        // scale is left alone.
        scalePercentage = std::min(1.f, scalePercentage + Time::SmoothDelta() * _scaleSpeed);
        content->SetLocalScale(_selectionEvent->scale * _scaleCurve.At(scalePercentage));
    }
    if (positionPercentage < 1) {
        positionPercentage = std::min(1.f, positionPercentage + Time::SmoothDelta() * _positionSpeed);
        content->SetLocalPosition({0, _positionCurve.At(positionPercentage), 0});
    }
}
void EnvironmentSelectVisualizer::OnCreated() {
    BaseBehaviour::OnCreated();
    Velmo::Environment::onDeselecting.AddListener(this, &EnvironmentSelectVisualizer::OnEnvironmentDeselect);
}
void EnvironmentSelectVisualizer::OnDestroyed() {
    Velmo::Environment::onDeselecting.RemoveListener(this, &EnvironmentSelectVisualizer::OnEnvironmentDeselect);
    BaseBehaviour::OnDestroyed();
}
