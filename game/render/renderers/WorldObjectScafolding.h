#pragma once
#include "game/Game.h"

class VatAnimator;
namespace Velmo {
class Building;
}

// The scaffold around a building while it is built; it grows with the construction.
class WorldObjectScafolding : public Component {
public:
    Ref<VatAnimator> vatAnimator;
    Ref<SceneObject> worker;  // hammers at home
    Ref<Velmo::Building> building;
    std::string currentAnimation;

    void StartConstruction(Ptr<Velmo::Building> building);  // null in a battle
    void StopConstruction();
    void DoInstantIdle();
    static std::string GetAnimByPercentage(float percentage);
    void PlayConstructionAnim();
    void OnBuildingEvent(const std::string& name, const Shared<DataObject>& data);

    void OnFirstFrame() override;
    void OnDestroyed() override;
};
