/*
 * Fills a building with its resource frame by frame and handles the sound, text and badge when the
 * player collects it. OnFrame asks canProduce, adds rate times elapsed time to the fraction in
 * _production and passes whole units on to AddCapacity. The rate joins the level's base with VIP,
 * family, booster and consumable bonuses. Booster changes arrive as events between OnFirstFrame
 * and OnDestroyed. Collecting takes two calls: Collect checks and announces, and DoCollectVisuals
 * shows the amount with the sound choice that Collect stored.
 */
#include "game/world/buildings/Producer.h"

#include "game/account/MiddlewareAudio.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/basescreens/selection/ResourceCollector.h"
#include "game/combat/presentation/widgets/WorldMarkers.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/Features.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/items/CollectionItem.h"
#include "game/hud/UIFloatingResources.h"
#include "game/market/MarketPlaceDatabase.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/rules/Storages.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/world/buildings/BoosterEffect.h"
#include "game/world/grid/World.h"

FIELDS(Velmo::Producer, BASE(ResourceBuilding))

namespace Velmo {
// During the tutorial the limit is 0, so the badge doesn't have to wait for the building to fill.
float Producer::CollectThreshold() { return Tutorial::IsDone() ? 0.015f : 0; }
static bool MakesCash(const Producer& producer) { return producer.resourceType() == ResourceType::Cash; }

// ---- Production

static float VipBonus(const Producer& producer) {
    // Whatever isn't cash uses the elixir perk. Without VIP data the bonus is 0, not an error.
    auto vip = Player::Vip();
    return vip ? vip->GetMyModifierValue(MakesCash(producer) ? VipPerkEnum::CashProduction
                                                             : VipPerkEnum::ElixirProduction)
               : 0;
}
static float FamilyBonus() {
    auto benefits = Managers::Benefits();
    return benefits ? benefits->GetResourceProductionBonus() : 0;
}
int Producer::productionRate() const { return levelData()->productionRate; }
int Producer::productionRateVip() const { return ToInt(VipBonus(*this) * productionRate()); }
// Halves go to the even neighbour: a bonus of 0.25 on a rate of 10 makes 2.5 and gives 2, while
// 0.75 makes 7.5 and gives 8.
int Producer::productionRateBenefits() const { return ToInt(RoundHalfEven(FamilyBonus() * productionRate())); }
float Producer::consumableBoost() const {
    using Consumable = MarketPlaceDatabase::ConsumableType;
    auto manager = Managers::Consumables();
    auto kind = MakesCash(*this) ? Consumable::GoldCollector : Consumable::OilRig;
    // The effect is a percentage on top of 1: an effect of 100 gives a factor of 2, and no manager
    // gives 1.
    return 1 + (manager ? manager->EffectOf(kind) : 0) / 100;
}
float Producer::productionRatePerSecond() const {
    // The bonuses go in as fractions, not as the whole amounts of productionRateVip and
    // productionRateBenefits, so their rounding doesn't reach the real production.
    return Rules::Production{productionRate(), VipBonus(*this), FamilyBonus(), multiplier(), consumableBoost()}
        .PerSecond();
}
bool Producer::canProduce() const {
    // The world is asked last, after isPlaced(), because it is dereferenced without a check of its
    // own.
    return _produce && !builderProcessActive() && !isFull() && isPlaced() && _world->settings().isHomeWorld;
}
// Rounded down to whole seconds: 25 units of room at 10 per second give 2. The fraction waiting in
// _production isn't counted.
int Producer::OnGetTimeTillFull() const { return ToInt(std::floor(spaceLeft() / productionRatePerSecond())); }
void Producer::OnFrame() {
    ResourceBuilding::OnFrame();
    if (!canProduce()) return;
    _production += Time::UnscaledDelta() * productionRatePerSecond();
    // The rest carries over: 0.9 plus 0.3 makes 1.2, so one unit is stored and 0.2 stays. Exactly
    // 1 waits for the next frame.
    if (_production <= 1) return;
    int made = Truncate(_production);
    _production -= made;
    AddCapacity(made);
}

// ---- Collecting

void Producer::RefreshResourceCollector() {
    if (_resourceCollector) _resourceCollector->RefreshState();
}
void Producer::RefreshResourceCollectorColor() {
    if (_resourceCollector) _resourceCollector->RefreshColor();
}
// The collector is checked first, so a caller may use _resourceCollector without another check
// once this is true.
static bool HoldsEnough(const Producer& producer) {
    return producer.resourceCollector() && producer.capacityPercentage() >= Producer::CollectThreshold();
}
void Producer::OnForceResourceCollector() {
    if (!builderProcessActive() && !ClaimableUpgradePending && HoldsEnough(*this)) _resourceCollector->Activate();
}
bool Producer::CanCollectResource() {
    // The container asked here is the player's total for this resource, not this building: with no
    // room at home there is nothing to collect into.
    return HoldsEnough(*this) && !Player::PrimaryWorld()->GetResourceContainer(buildingData->resourceType())->isFull();
}
bool Producer::Collect(bool shouldPlaySound) {
    int64_t now = TimeHelper::GameTimestamp();
    // In the tutorial the step must allow it and two seconds must have passed since the last
    // accepted click. After one at 10000, a click at 11500 is refused and one at 12000 passes. A
    // refused click leaves _lastClick alone, so it doesn't prolong the wait.
    if (!Tutorial::IsDone() && (!Tutorial::CanInvoke("collect_resources") || now - _lastClick < 2000)) return false;
    _lastClick = now;
    _shouldPlaySound = shouldPlaySound;
    // An empty building announces nothing, yet the call still succeeds and plays its sound. The
    // stored amount isn't changed here.
    if (_capacity > 0) {
        onEvent.FireEvent("PRODUCER_COLLECTED");
        EventsManager::TellSystem("ResourcesCollected");
    }
    if (auto audio = MiddlewareAudio::Instance; audio && buildingData->resourceType() == ResourceType::Flowers)
        audio->PlayCollectOil();
    else if (audio)
        audio->PlayCollectGold();
    return true;
}
void Producer::DoCollectVisuals(int64_t amount) {
    if (amount < 1) return;
    Vector3 above = Object()->Position() + Vector3{0, 2.75f, 0};
    if (auto text = Database::PrefabFunctions::CreateFloatingText(Format("{0:N0}", amount), above))
        text->SetColor(Database::Colors()->GetColor(resourceType()));
    if (_resourceCollector) _resourceCollector->RunCollectTween(ToInt(amount));
    GameUI::FloatingResources()->RunFloatingResourceBunch(resourceType(), ToInt(amount), Object(),
                                                          JobTargetCamera::world, nullptr, false, _shouldPlaySound);
}

// ---- Boosters

static CollectionItem_BoosterType BoosterOf(const Producer& producer) {
    return MakesCash(producer) ? CollectionItem_BoosterType::Cash : CollectionItem_BoosterType::Energy;
}
void Producer::OnFirstFrame() {
    ResourceBuilding::OnFirstFrame();
    // BoostUpdate is shared by all buildings and keeps a handler to this one, so OnDestroyed must
    // remove it with the same pair of arguments.
    UserBoosters::BoostUpdate.Add(this, &Producer::OnBoosterChanged);
}
void Producer::OnDestroyed() {
    UserBoosters::BoostUpdate.Remove(this, &Producer::OnBoosterChanged);
    ResourceBuilding::OnDestroyed();
}
void Producer::OnBoosterChanged(CollectionItem_BoosterType type, float value) {
    if (!BoosterEffect::CountsFor(*this)) return;
    // A boost of the other type leaves the numbers as they are. A value of exactly 1 is stored but
    // counts as no boost.
    if (type == BoosterOf(*this)) {
        boostValue = value;
        _isBoosting = value > 1;
    }
    ToggleBooster();
}
void Producer::RecheckForBooster() {
    auto features = Game::Instance->Features;
    if (features) OnBoosterChanged(BoosterOf(*this), features->UserBoosters->GetBoostData(BoosterOf(*this)));
}
void Producer::ToggleBooster() { BoosterEffect::Show(*this, boosterInstance, _isBoosting); }
void Producer::OnLevelChanged() {
    ResourceBuilding::OnLevelChanged();
    BoosterEffect::FitToLevel(*this, boosterInstance);
}
void Producer::SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId, TeamType team) {
    ResourceBuilding::SetImportData(data, uniqueId, team);
    if (!_world || !_world->settings().isHomeWorld) return;
    // Made once: a second import keeps the collector it finds. Outside the home world the method
    // has already returned, so there is no badge there.
    if (!_resourceCollector) _resourceCollector = Database::PrefabsS()->CreateResourceCollector(this);
    if (!data->isBoosted) return;
    // Sets just the flag. boostValue keeps what it had until OnBoosterChanged brings a number.
    _isBoosting = true;
    ToggleBooster();
}
}  // namespace Velmo

List<Velmo::Producer*> Producers::GetAllProducers(ResourceType resourceType) {
    return Player::PrimaryWorld()->GetProducers(resourceType);
}
Json Producers::GetProducersJson(ResourceType resourceType, int64_t& amount) {
    // Reset first, so the caller gets 0 and an empty list when there is no producer of this
    // resource.
    amount = 0;
    Json list = Json::List();
    for (auto* producer : GetAllProducers(resourceType)) {
        amount = producer->capacity();
        list.Add(Json::Object("objectId", producer->hashId(), "amount", amount));
    }
    return list;
}
