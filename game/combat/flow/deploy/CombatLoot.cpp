#include "game/combat/flow/deploy/Combat.h"

void Combat::OnSplitResourcesByBuildings(Ptr<World> world, int64_t total, ResourceType resource) { UNBUILT; }
void Combat::NewSplitResourcesByBuildings(Ptr<World> world, int64_t total, ResourceType resource) { UNBUILT; }
void Combat::OnAttackBuilding(int battleID, float hitValue, float totalDamage, Ptr<SceneObject> transform) { UNBUILT; }
void Combat::StealResource(int64_t amount, ResourceType type) { UNBUILT; }
void Combat::OnStealResFromBuilding(const std::string& uid, int64_t cash, int64_t flowers, float damage) { UNBUILT; }
void Combat::OnDestroyedBuilding(Ptr<Velmo::Building> building) { UNBUILT; }
void Combat::RefreshRatings() { UNBUILT; }
int Combat::GetStarCount(int damage) { return UNBUILT; }
void Combat::SetTotalDamage(int damage) { UNBUILT; }
void Combat::SetStarRating(int rating) { UNBUILT; }
