/*
 * Decides whether a booster counts for a building, reads its multiplier and switches the effect
 * copy on the building. The caller holds that copy between calls.
 */
#include "game/world/buildings/BoosterEffect.h"

#include "game/core/hub/Game.h"
#include "game/core/runtime/Features.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

// A building that isn't in a world yet counts as one at home.
bool BoosterEffect::CountsFor(const Velmo::Building& building) {
    return !building.world() || building.world()->settings().isHomeWorld;
}
// Without a running game or its features this is 1, which leaves a product unchanged.
float BoosterEffect::MultiplierOf(CollectionItem_BoosterType type) {
    auto hub = Velmo::Game::Instance;
    return hub && hub->Features ? hub->Features->UserBoosters->GetBoostData(type) : 1;
}
void BoosterEffect::Show(Velmo::Building& building, Ref<SceneObject>& effect, bool shown) {
    auto sample = Database::Instance ? Database::PrefabsS()->BuildingBoostEffect : nullptr;
    // Copied at the first showing only; hiding an effect that was never made does nothing.
    if (shown && !effect && sample) effect = sample->Copy(building.EffectsContainer());
    if (effect) effect->SetActive(shown);
}
void BoosterEffect::FitToLevel(const Velmo::Building& building, const Ref<SceneObject>& effect) {
    if (!CountsFor(building) || !effect || !effect->IsSelfActive()) return;
    if (auto scaler = effect->Get<BoosterScaler>()) scaler->Refresh();
}
