#pragma once
#include "game/render/renderers/BuildingRenderer.h"

enum class ResourceType;
namespace Velmo {
class Producer;
}

// Shows how much a producer holds, and its boost.
class ProducerRenderer : public BuildingRenderer {
public:
    Ref<SceneObject> _boostingParticle;
    Ref<SceneObject> _collectParticle;
    List<Ref<SceneObject>> listOfVisuals;  // from the emptiest to the fullest
    List<Ref<SceneObject>> _gosHideWhenFull;
    List<Ref<Animator>> _animStopWhenFull;
    int lastVisualIndex = -3;
    int64_t _cachedCurrentCapacity = -100;
    int64_t _cachedIndex = -2;

    virtual void OnBoostBegin();
    virtual void OnBoostEnd();

    Ptr<Velmo::Producer> _producer() const;
    void FixFlowGos();
    void FixFlowAnims();

    void OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
    void SetCapacityAmount(int64_t current, int64_t max, ResourceType resource) override;
    void OnCreated() override;

private:
    void ShowStock(int64_t amount, int room);
    void Run(bool works);  // it stands still when it is full
};
