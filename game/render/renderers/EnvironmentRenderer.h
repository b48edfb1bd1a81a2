#pragma once
#include "game/render/quality/QualityListener.h"

class BuildingDynamicBase;
class World;
enum class WorldId;
namespace Velmo {
class Building;
class Environment;
}  // namespace Velmo

// What a placed object looks like; it stands on a copy of the object's level template. The model is below the child
// "Content". In a base it is bound to its object and hears its events; in a battle the presentation drives it.
class EnvironmentRenderer : public QualityListener {
public:
    List<Ref<SceneObject>> objectsToDisableWrenRendering;  // hidden in pictures of the object
    Ref<SceneObject> _content;
    Ref<SceneObject> _rubble;  // shown when it is destroyed
    Ref<Velmo::Environment> _environment;
    List<Ref<engine::MeshRenderer>> _meshRenderers;
    Map<int, List<Ref<Material>>> _defaultState;
    std::string debugName;
    Ref<BuildingDynamicBase> baseVisual;  // the ground below it, with the upgrade arrow

    Ptr<SceneObject> content() const { return _content; }
    Ptr<SceneObject> rubble() const { return _rubble; }
    void SetRubble(Ptr<SceneObject> rubble) { _rubble = rubble; }
    Ptr<Velmo::Environment> environment() const { return _environment; }
    Ptr<Velmo::Building> building() const;                   // null when it is no building
    const List<Ref<engine::MeshRenderer>>& meshRenderers();  // of the model
    List<Ref<engine::MeshRenderer>> hackedMeshRenderers();   // of the whole object

    virtual void DisableForRenderer();
    virtual void OnInitialized(Ptr<Velmo::Environment> environment) {}
    virtual void InitializeWhenRendering() {}
    virtual void OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    virtual void OnBuildingDestroyed() {}

    void SetHandler(Ptr<Velmo::Environment> environment);
    void Subscribe();
    void Unsubscribe();
    // The ground for a footprint of so many cells.
    void RefreshBaseMesh(Ptr<World> world, int size);
    void RefreshBaseMesh(WorldId worldId, int size);
    void RefreshBaseMesh(int size);
    void ForceSetBaseMesh(WorldId id, int size);
    void SetAlive(bool isAlive);
    void ToggleContent(bool flag);
    void ToggleRubble(bool flag);
    void OnCheckUpgradeArrow();
    bool OnSpecialUpgradeArrowManage(bool visible);  // whether it was visible before

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnDestroyed() override;

private:
    void ShowHitpoints(float hitpoints);
};
