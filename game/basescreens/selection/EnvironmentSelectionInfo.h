/*
 * Declares two screen panels that describe the selected object and track its place in the world.
 * The first works on a placed environment, the second on shared import data and keeps an
 * environment reference beside it. Both take the same route: a selection handler receives the
 * object, the refresh methods fill the labels, OnFrame runs while the panel lives, and Deselect
 * puts it away. An opening window goes through Deselect with the instant flag set, in both panels.
 * The style type and the choice of style index exist once, in the first panel, and the second
 * borrows them.
 */
#pragma once
#include "game/Game.h"

// Forward declarations are enough here because the panels hold these types through Ref, Shared and
// Ptr. A member held by value would need the full header.
class UIImageLoader;
struct EnvironmentOutImportData;

namespace Velmo {
class Environment;
}

// The panel with the selected object's name, level and one more line. It follows the object over the screen.
class EnvironmentSelectionInfo : public Component {
public:
    struct Style {
        Color shield = Color::White;
        Color background = Color::White;
    };

    Ref<SceneObject> buttonParent;
    Ref<UIRect> _parentRect, _buttonRect, _appearScaler, _appearMsgScaler;
    Ref<Label> builderAmount;
    Ref<SceneObject> requiretParent;
    Ref<Label> requiredText;
    Ref<Image> requiredIcon;
    Ref<Label> _textName, _textLevel;
    Ref<SceneObject> _lineObj;
    Ref<UIImageLoader> _imageLoaderBuilding;
    List<Ref<UIRect>> rectRebuildLayouts;
    // At the nearest and the farthest zoom.
    float lerpFromScale1 = 1, lerpFromScale2 = 2;
    Vector2 lerpFrompositionOffset1, lerpFrompositionOffset2;
    // These limits belong to this panel alone. The other one returns a constant from
    // desiredOffsetPosition.
    float minOffset = 0, maxOffset = 0;
    Ref<Velmo::Environment> _environment;

    void OnEnvironmentSelected(Ptr<Velmo::Environment> environment);
    void OnEnvironmentDeselecting(Ptr<Velmo::Environment> environment);
    void OnWindowOpen() { Deselect(true); }
    void OnWindowClose();
    void OnRefreshForce();
    void Deselect(bool isInstant);
    void RefreshNameText();
    bool RefreshLevelText();  // whether there is a level
    void DeactiveAnyMsg();
    void SetPosition(const Vector3& position);
    void SetOffsetPosition(const Vector3& localPosition) {}
    Ptr<Label> TextObj();
    // Dereferences _appearMsgScaler without a check, so the field must be assigned before anyone
    // asks for the pivot.
    Ptr<SceneObject> ObjAppearMsgScalerPivot() const { return _appearMsgScaler->Object(); }
    Vector3 desiredOffsetPosition() const;
    static int GetStyleIndex(Ptr<Velmo::Environment> env);
    void OnEnvironmentEvent(const std::string& eventType, const Shared<DataObject>& eventData);

    void OnCreated() override;
    void OnEnabled() override;
    void OnFrame() override;
    void OnDestroyed() override;
};

// The same for the mission buildings that stand outside the plot.
class EnvironmentOutSelectionInfo : public Component {
public:
    using Style = EnvironmentSelectionInfo::Style;

    Ref<SceneObject> buttonParent;
    Ref<UIRect> _parentRect, _buttonRect, _appearScaler, _appearMsgScaler;
    Ref<Label> builderAmount;
    Ref<SceneObject> requiretParent;
    Ref<Label> requiredText;
    Ref<Image> requiredIcon;
    Ref<Label> _textName, _textLevel;
    Ref<Image> _imageLoaderBuilding;
    List<Ref<Sprite>> _imageLoaderBuildingList;  // by object type
    List<Ref<UIRect>> rectRebuildLayouts;
    float lerpFromScale1 = 1, lerpFromScale2 = 2;
    Vector2 lerpFrompositionOffset1, lerpFrompositionOffset2;
    Ref<Velmo::Environment> _environment;
    Shared<EnvironmentOutImportData> environment;

    void OnEnvironmentSelected(const Shared<EnvironmentOutImportData>& environment);
    void OnEnvironmentDeselecting(const Shared<EnvironmentOutImportData>& environment);
    void OnOtherSelected(Ptr<Velmo::Environment> environment);
    void OnWindowOpen() { Deselect(true); }
    void OnWindowClose();
    void OnRefreshForce();
    void Deselect(bool isInstant);
    bool RefreshLevelText();
    void DeactiveAnyMsg();
    void SetPosition(const Vector3& position);
    void SetOffsetPosition(const Vector3& localPosition) {}
    Ptr<Label> TextObj();
    Ptr<SceneObject> ObjAppearMsgScalerPivot() const { return _appearMsgScaler->Object(); }
    // A fixed lift of three units along y, the same for each building, so no object needs to be
    // selected when this is called.
    Vector3 desiredOffsetPosition() const { return {0, 3, 0}; }
    static int GetStyleIndex(Ptr<Velmo::Environment> env) { return EnvironmentSelectionInfo::GetStyleIndex(env); }

    void OnCreated() override;
    void OnEnabled() override;
    void OnFrame() override;
    void OnDestroyed() override;
};
