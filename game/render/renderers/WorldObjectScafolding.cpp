#include "game/render/renderers/WorldObjectScafolding.h"

#include "game/render/renderers/VatAnimator.h"

FIELDS(WorldObjectScafolding, BASE(Component), vatAnimator)

void WorldObjectScafolding::StartConstruction(Ptr<Velmo::Building> building) { UNBUILT; }
void WorldObjectScafolding::StopConstruction() { UNBUILT; }
void WorldObjectScafolding::DoInstantIdle() { UNBUILT; }
std::string WorldObjectScafolding::GetAnimByPercentage(float percentage) { return UNBUILT; }
void WorldObjectScafolding::PlayConstructionAnim() { UNBUILT; }
void WorldObjectScafolding::OnBuildingEvent(const std::string& name, const Shared<DataObject>& data) { UNBUILT; }
void WorldObjectScafolding::OnDestroyed() { UNBUILT; }
