/*
 * Turns hits and destroyed buildings into stolen resources, a damage percentage and stars. One of
 * the two split methods first writes a record for each building with loot; OnAttackBuilding later
 * finds it by its battle id and books what the hit took through StealResource. Once SubscribeWorld
 * has run, events of the world pass through OnWorldEvent to OnDestroyedBuilding and
 * RefreshRatings. The world, the damage and the stars live in Manager, and RefreshRatings does
 * nothing while no world is set there.
 */
#include "game/account/Audio.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/hud/CombatRating.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/scenebattle/Machinery.h"
#include "game/combat/sim/field/CSimulationResults.h"
#include "game/core/events/DataObject.h"
#include "game/core/events/EventManager.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/player/Player.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/buildings/Producer.h"
#include "game/world/defence/SpecialDefences.h"
#include "game/world/grid/World.h"

// The books of battles between objects of the scene: what each building holds and loses, and what that is worth.

void Combat::SetData(int winRankChange, int defeatRankChange) {
    Manager->victoryRankChange = winRankChange;
    Manager->defeatRankChange = defeatRankChange;
}

// ---- Loot ---------------------------------------------------------------------------------------------------------

// Storages first.
static List<ResourceBuilding*> Holders(World& world, ResourceType resource) {
    // The order matters to OnSplitResourcesByBuildings, which hands out the remainder from the
    // front, so storages get the odd units before producers do.
    List<ResourceBuilding*> holders;
    for (auto* storage : world.GetStorages(resource)) holders.Add(storage);
    for (auto* producer : world.GetProducers(resource)) holders.Add(producer);
    return holders;
}

// Stores the id on both sides, in the record and in the building, because OnAttackBuilding gets
// only the id. The hash id is kept for the list of stolen amounts.
static Shared<BuildingResourceFill> RecordOf(Velmo::Building& building, ResourceType resource, int64_t loot, int id) {
    auto record = New<BuildingResourceFill>();
    record->type = resource;
    record->maxAmount = record->currentAmount = loot;
    record->buildID = id;
    record->maxHP = record->currentHP = building.Stats.MaxHitpoints;
    record->buildHashID = building.hashId();
    building.SetBattleID(id);
    return record;
}

// Divides total among the holders in proportion to their capacity, and the shares add up to
// exactly total. For 1000 over three capacities of 300, each first gets 333, and the 1 left over
// goes to the first holder.
void Combat::OnSplitResourcesByBuildings(Ptr<World> world, int64_t total, ResourceType resource) {
    auto holders = Holders(*world, resource);
    int64_t capacity = 0;
    for (auto* holder : holders) capacity += holder->maxCapacity();
    List<int64_t> shares;
    int64_t left = total;
    for (auto* holder : holders) {
        // Without any capacity the shares are equal: 10 among three holders gives 3 each, and the
        // first gets 1 more. An empty list never reaches the division by its count.
        int64_t share = capacity ? ToLong(std::floor(float(total) / float(capacity) * float(holder->maxCapacity())))
                                 : total / holders.Count();
        // Float arithmetic can come out slightly too high for large totals; the limit keeps the
        // shares from exceeding what is left.
        shares.Add(std::min(share, left));
        left -= shares.Last();
    }
    for (int i = 0; !holders.Empty() && left > 0; i = (i + 1) % holders.Count(), left--) shares[i]++;
    for (int i = 0; i < holders.Count(); i++) {
        honeyBuildings.Add(RecordOf(*holders[i], resource, shares[i], honeyBuildings.Count()));
        holders[i]->SetCapacity(shares[i]);
    }
    // With at least one holder nothing is left here. Without holders the whole total falls to the
    // main base, and OnDestroyedBuilding pays it out in one go.
    if (resource == ResourceType::Cash) mainBaseHoney = left;
    if (resource == ResourceType::Flowers) mainBaseFlowers = left;

    // The remaining buildings get records with no loot, so a hit on them finds an entry but takes
    // nothing. The main base is left out, since its loot doesn't depend on single hits.
    for (auto* building : world->GetBuildings(true))
        if (!building->isProducer() && !building->isStorage() && !building->isMainBase())
            otherBuildings.Add(
                RecordOf(*building, ResourceType::Cash, 0, honeyBuildings.Count() + otherBuildings.Count()));
}

// Unlike the method above it divides nothing: each holder's record starts with what the building
// contains now, and the total is ignored.
void Combat::NewSplitResourcesByBuildings(Ptr<World> world, int64_t, ResourceType resource) {
    for (auto* holder : Holders(*world, resource))
        honeyBuildings.Add(RecordOf(*holder, resource, holder->capacity(), honeyBuildings.Count()));
}

// Loot falls in step with hitpoints, and the return value is the difference to before. With 100
// loot and 300 hitpoints, three hits of 100 leave 67, 34 and 0, so they yield 33, 33 and 34.
// Rounding up keeps the last unit in the building until its hitpoints are gone, and hits beyond
// that yield nothing.
int64_t BuildingResourceFill::DamageAndGetResource(float hit) {
    currentHP = std::max(0.0f, currentHP - hit);
    int64_t left = ToLong(std::ceil(currentHP * float(maxAmount) / maxHP));
    return std::exchange(currentAmount, left) - left;
}

void Combat::OnAttackBuilding(int battleID, float hitValue, float totalDamage, Ptr<SceneObject>) {
    for (auto* records : {&honeyBuildings, &otherBuildings})
        if (auto found = records->Find([&](auto& one) { return one->buildID == battleID; })) {
            BuildingResourceFill& record = **found;
            // Hitpoints of the record go down with every hit, even when rounding yields no loot
            // yet; the next hits build on them.
            int64_t taken = record.DamageAndGetResource(hitValue);
            StealResource(taken, record.type);
            if (taken > 0)
                OnStealResFromBuilding(record.buildHashID, record.type == ResourceType::Cash ? taken : 0,
                                       record.type == ResourceType::Flowers ? taken : 0, totalDamage);
            return;
        }
}

// The display brings it home as well.
void Combat::StealResource(int64_t amount, ResourceType type) {
    // Resources other than these two have no counter here and are dropped silently.
    if (!amount || (type != ResourceType::Cash && type != ResourceType::Flowers)) return;
    (type == ResourceType::Cash ? honeyStole : flowersStole) += amount;
    if (HudManager::Instance) HudManager::Instance->OnGatherBattleResource(amount, type);
}

void Combat::OnStealResFromBuilding(const std::string& uid, int64_t cash, int64_t flowers, float damage) {
    // Entries are kept by uid, so a building without one can't be listed.
    if (uid.empty()) return;
    auto known = stolenResBuildings.Find([&](auto& one) { return one.uid == uid; });
    if (!known) {
        stolenResBuildings.Add({uid, cash, flowers, damage});
        return;
    }
    // The amounts add up over the hits, while damage is replaced, as the caller passes the total
    // so far and not the single hit.
    known->honey += cash;
    known->crystals += flowers;
    known->damage = damage;
}

void Combat::OnDestroyedBuilding(Ptr<Velmo::Building> building) {
    EventManager::TriggerEvent(
        GameEvent::DestroyBuilding,
        Json::Object("Type", ToText(building->buildingData->buildingType), "Level", building->level(), "IsSinglePlayer",
                     Manager->Settings().combatType == CombatType::Mission));
    Ptr<WorldObject> by = building->lastAttacker;
    // Whoever is neither a Hero nor a Machinery is entered as a soldier.
    buildingsDestroyed.Add({building->buildingData->id(), As<Hero>(by)        ? "hero"
                                                          : As<Machinery>(by) ? "artillery"
                                                                              : "soldier"});
    // Only the main base pays on destruction. Other buildings have given up their loot hit by hit
    // in OnAttackBuilding.
    if (!building->isMainBase()) return;
    StealResource(mainBaseHoney, ResourceType::Cash);
    StealResource(mainBaseFlowers, ResourceType::Flowers);
    OnStealResFromBuilding(building->hashId(), mainBaseHoney, mainBaseFlowers, 100);
}

// ---- Stars --------------------------------------------------------------------------------------------------------

int Combat::GetStarCount(int damage) {
    // One star each for the fallen headquarters, for 50 percent and for 100 percent. 60 percent
    // with the headquarters standing gives 1; 60 percent with it destroyed gives 2. Without a
    // world the first star can't be won.
    auto core = Manager->_world ? Manager->_world->GetBuilding(BuildingType::VelmoHeadquarters) : nullptr;
    int stars = core && !core->isAlive() ? 1 : 0;
    return stars + (damage >= 50) + (damage >= 100);
}

static bool Counts(const Velmo::Building& one) {
    // The flag shouldShowOnBattleFinish outranks the other tests, so a building that is still
    // invisible counts if it is set.
    return one.shouldShowOnBattleFinish ||
           (one.isVisible() && !one.isWall() && !one.isTrap() && !one.isFlag() && !one.IsObstacle() && !one.isDecor());
}

void Combat::RefreshRatings() {
    Ptr<World> world = Manager->_world;
    if (!world) return;
    auto buildings = world->GetBuildings(true);
    int destroyed = 0;
    // A standing building with shouldShowOnBattleFinish doesn't clear this. It therefore holds
    // when nothing but such buildings is left, and OnForceTraps can bring out the lasers among
    // them.
    bool isAllGone = true;
    for (auto* building : buildings) {
        if (!Counts(*building)) continue;
        if (!building->isAlive())
            destroyed++;
        else if (!building->shouldShowOnBattleFinish)
            isAllGone = false;
    }
    int damage = buildings.Empty() ? 0 : ToInt(RoundHalfEven(float(destroyed) / float(buildings.Count()) * 100));
    // Needs the share of what was destroyed, so it has to run before the values are turned round
    // for a defender. There, 60 percent and 1 star become 40 percent and 2 stars.
    int stars = GetStarCount(damage);
    if (world == Player::PrimaryWorld()) {  // the player defends
        damage = 100 - damage;
        stars = 3 - stars;
    }
    bool isBattle = Manager->Settings().combatType != CombatType::None;
    if (isBattle && !buildings.Empty() && (damage >= 75 || isAllGone)) OnForceTraps();
    SetTotalDamage(damage);
    SetStarRating(stars);
}

void Combat::OnForceTraps() {
    // RefreshRatings gets here again with later losses; the exchange lets only the first call
    // through.
    if (std::exchange(trapsForced, true)) return;
    for (auto* building : Manager->_world->GetBuildings(true))
        if (auto laser = As<HiddenLaser>(building); laser && laser->isAlive() && laser->shouldShowOnBattleFinish)
            laser->OnForceShow();
}

void Combat::SetTotalDamage(int damage) {
    // Stores first and compares with the old value, so an unchanged number causes neither event
    // nor redraw, and listeners that read Manager already find the new one.
    if (std::exchange(Manager->_totalDamage, damage) == damage) return;
    onEvent.FireEvent("COMBAT_RATING_DAMAGE_CHANGED", New<DataObject>("rating", damage));
    Ptr<CombatUI> display = HudManager::Instance ? HudManager::Instance->Combat.Get() : nullptr;
    if (display && display->textTotalDamage) display->textTotalDamage->SetText(ToText(damage) + "%");
}
void Combat::SetStarRating(int rating) {
    if (std::exchange(Manager->_stars, rating) == rating) return;
    onEvent.FireEvent("COMBAT_RATING_STARS_CHANGED", New<DataObject>("rating", rating));
    // The display is optional: the rating is stored and announced without it too.
    Ptr<CombatUI> display = HudManager::Instance ? HudManager::Instance->Combat.Get() : nullptr;
    if (display && display->combatRating) display->combatRating->SetRating(rating);
}

// ---- What happens on the battle's world ---------------------------------------------------------------------------

void Combat::SubscribeWorld() {
    // The world is remembered, so that UnsubscribeWorld leaves the same one even if another has
    // become active since.
    Manager->_world = Velmo::Game::Instance->ActiveWorld();
    if (Manager->_world) Manager->_world->onEvent.AddListener(this, &Combat::OnWorldEvent);
}
void Combat::UnsubscribeWorld() {
    if (Manager && Manager->_world) Manager->_world->onEvent.RemoveListener(this, &Combat::OnWorldEvent);
}

void Combat::OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    // Outside these two states nothing is counted, so objects that are inserted or destroyed then
    // change neither loot nor rating.
    if (Manager->State() != MatchState::Warmup && Manager->State() != MatchState::Battle) return;
    if (eventType == "ENVIRONMENT_INSERTED") {
        // A new building changes the number that the percentage is measured against, hence the
        // recount.
        if (As<Velmo::Building>(eventData->Get<Velmo::Environment*>("environment"))) RefreshRatings();
        return;
    }
    bool isNew = eventType == "WORLD_OBJECT_INSERTED";
    if (!isNew && eventType != "HITPOINTS_EMPTY") return;
    Ptr<WorldObject> object = eventData->Get<WorldObject*>("worldObject");
    // Characters are left to Manager, both on arrival and on death, and don't touch the rating
    // here.
    if (auto character = As<Character>(object))
        return isNew ? Manager->RegisterCharacterForBattle(character) : Manager->RegisterTroopDeath(character);
    auto building = As<Velmo::Building>(object);
    // New buildings are dealt with under ENVIRONMENT_INSERTED; from here on only destroyed ones
    // matter.
    if (isNew || !building) return;
    // Books the loot before the rating, so listeners to the rating events find the main base's
    // share already counted.
    OnDestroyedBuilding(building);
    RefreshRatings();
}
