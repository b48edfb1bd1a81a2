/*
 * Keeps stored resources in step between the buildings, the overflow at headquarters and the
 * totals of the player. SetCapacity is where a building's amount is limited and its change
 * announced. Storages::Add and Storages::Remove copy the amounts into plain lists, let the shared
 * rules work on them and write back what changed. ResourceHandler::SetResources applies a server
 * message in the order overflow, buildings, totals, other currencies, rank. HomeStorages decides
 * which storages count in all sums and payments.
 */
#include "game/world/buildings/ResourceBuilding.h"

#include "engine/motion/Animator.h"
#include "game/army/PowerLevelManager.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/hud/HomePanels.h"
#include "game/rules/Buildings.h"
#include "game/rules/Storages.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/Headquarters.h"
#include "game/world/grid/World.h"

FIELDS(ResourceBuilding, BASE(Velmo::Building))
FIELDS(Velmo::Storage, BASE(ResourceBuilding))
FIELDS(ResourceUpdateJson::Headquarters, honey, flowers)
FIELDS(ResourceUpdateJson::Building, uniqueId, capacity, maxCapacity)
FIELDS(WorldReward, anim, rend)
OPERATIONS(WorldReward, OnAnimationFinished)

int ResourceBuilding::maxCapacity() const {
    int capacity = levelData()->capacity;
    // Outside the home world a building offers just a share of its capacity: a coefficient of 0.25
    // on 1000 gives 250. A building without a world is treated like one at home.
    return !_world || _world->settings().isHomeWorld ? capacity : Truncate(stealCoeficent * capacity);
}
ResourceType ResourceBuilding::resourceType() const {
    switch (buildingData->buildingType) {
        case BuildingType::VelmoGoldStorage:
        case BuildingType::VelmoGoldCollector:
            return ResourceType::Cash;
        case BuildingType::VelmoOilStorage:
        case BuildingType::VelmoOilRig:
            return ResourceType::Flowers;
        default:
            // Other building types are logged and treated as cash, so callers get a usable type in
            // every case.
            Log::Debug("This building does not have resource type!!!");
            return ResourceType::Cash;
    }
}
void ResourceBuilding::SetCapacity(int64_t capacity) {
    // In single precision: the server counts like that, too.
    _capacity = ToLong(Clamp(float(capacity), 0.0f, float(maxCapacity())));
    OnCapacityChanged();
    onEvent.FireEvent("RESOURCE_BUILDING_AMOUNT_CHANGED",
                      New<DataObject>("resourceBuilding", this, "amount", _capacity));
}
// The reverse of resourceType for storages, as GetProducerType is for producers. Other resources
// give None, which callers must expect.
BuildingType ResourceBuilding::GetWarehouseType(ResourceType resource) {
    if (resource == ResourceType::Cash) return BuildingType::VelmoGoldStorage;
    if (resource == ResourceType::Flowers) return BuildingType::VelmoOilStorage;
    Log::Debug("No such resource building");
    return BuildingType::None;
}
BuildingType ResourceBuilding::GetProducerType(ResourceType resource) {
    if (resource == ResourceType::Cash) return BuildingType::VelmoGoldCollector;
    if (resource == ResourceType::Flowers) return BuildingType::VelmoOilRig;
    Log::Debug("No such resource building");
    return BuildingType::None;
}

void Velmo::Storage::EnableMarker() {
    // A storage that still has room shows no marker.
    if (isFull()) ResourceBuilding::EnableMarker();
}
void Velmo::Storage::OnCapacityChanged() {
    ResourceBuilding::OnCapacityChanged();
    InitAmountIndicator();
}
void Velmo::Storage::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    ResourceBuilding::OnEvent(eventType, eventData);
    if (eventType == "RESOURCE_BUILDING_AMOUNT_CHANGED") InitAmountIndicator();
}

// Those that stand. What is still being built holds nothing yet.
static List<Velmo::Storage*> HomeStorages(ResourceType resourceType) {
    return Player::PrimaryWorld()->GetStorages(resourceType).Where([](auto* storage) {
        // IsBuilt is false while the player is still choosing a place. After that, a first
        // construction is left out until the builders finish, but an upgrade keeps counting, as
        // isCreate() is false for it.
        return storage->IsBuilt && (!storage->builderProcessActive() || !storage->isCreate());
    });
}
int64_t Storages::TotalCapacity(ResourceType resourceType) {
    int64_t total = 0;
    for (auto* storage : HomeStorages(resourceType)) total += storage->capacity();
    return total;
}
int64_t Storages::TotalSpaceLeft(ResourceType resourceType) {
    int64_t total = 0;
    for (auto* storage : HomeStorages(resourceType)) total += storage->spaceLeft();
    return total;
}
int Storages::TotalMaximumCapacity(ResourceType resourceType) {
    int total = 0;
    for (auto* storage : HomeStorages(resourceType)) total += storage->levelData()->capacity;
    return total;
}
bool Storages::CanRemove(ResourceType resourceType, int64_t amount, int64_t& missing) {
    // Tells the caller how much is lacking: a price of 100 with 70 stored gives 30 and false. When
    // there is enough, missing is 0, never negative.
    missing = std::max<int64_t>(0, amount - TotalCapacity(resourceType));
    return missing == 0;
}

ResourceUpdateJson::ResourceUpdateJson(const Json& json) {
    if (json.Has("headquarters")) headquarters = FromJson<Headquarters>(json["headquarters"]);
    ReadInto(buildings, json["buildings"]);
    auto read = [&](std::optional<int64_t>& value, const char* key) {
        // A key that isn't sent leaves the value empty, which differs from a sent 0: SetResources
        // skips the first and applies the second.
        if (json.Has(key)) value = FromJson<int64_t>(json[key]);
    };
    read(totalHoney, "totalHoney");
    read(totalElixir, "totalElixir");
    read(gold, "gold");
    read(power, "power");
    read(marketRuby, "market_ruby");
    read(rank, "rank");
}

// ---- Paying and filling, by the rules of the server

static List<int> Amounts(const List<Velmo::Storage*>& storages) {
    List<int> amounts;
    for (auto* storage : storages) amounts.Add(ToInt(storage->capacity()));
    return amounts;
}
// The two lists go together by index, so both must come from the same HomeStorages result.
// Unchanged storages are skipped, which spares them a needless change event.
static void SetAmounts(const List<Velmo::Storage*>& storages, const List<int>& amounts) {
    for (int i = 0; i < storages.Count(); i++)
        if (storages[i]->capacity() != amounts[i]) storages[i]->SetCapacity(amounts[i]);
}
bool Storages::Add(ResourceType resourceType, int64_t& amount) {
    auto storages = HomeStorages(resourceType);
    List<int> amounts = Amounts(storages), capacities;
    for (auto* storage : storages) capacities.Add(storage->maxCapacity());
    // What finds no room is left in amount. With room for 350, adding 1000 stores 350, leaves 650
    // and returns false, and the stored part stays. An amount of 0 or less changes nothing and
    // returns true.
    if (amount > 0) amount = Rules::StoreResources(amount, amounts, capacities);
    SetAmounts(storages, amounts);
    return amount < 1;
}
bool Storages::Remove(ResourceType resourceType, int64_t amount) {
    auto home = Player::PrimaryWorld();
    auto headquarters = As<Velmo::Headquarters>(home->GetBuilding(BuildingType::VelmoHeadquarters));
    int64_t overflow = headquarters ? headquarters->GetOverflow(resourceType) : 0;
    auto storages = HomeStorages(resourceType);
    List<int> amounts = Amounts(storages);
    // All or nothing: the rule works on copies, so a refused payment leaves headquarters and
    // storages untouched. With an overflow of 50, a price of 110 takes 50 there and 60 from the
    // storages.
    if (!Rules::TakeResources(amount, overflow, amounts)) return false;
    if (headquarters) headquarters->SetOverflow(resourceType, overflow);
    SetAmounts(storages, amounts);
    // The player's total is kept apart from the buildings, so it has to be brought up to date
    // after they change.
    home->RefreshContainer(resourceType);
    return true;
}

// ---- What the server says

static void SetOverflow(World& home, const ResourceUpdateJson::Headquarters& overflow) {
    auto headquarters = As<Velmo::Headquarters>(home.GetBuildingById(Rules::Headquarters));
    if (!headquarters) return;
    headquarters->overflowCash = overflow.honey;
    headquarters->overflowFlowers = overflow.flowers;
}
static void SetAmount(World& home, const ResourceUpdateJson::Building& update) {
    // An unknown id is logged and passed over, so one bad entry doesn't stop the rest of the
    // message.
    if (auto holder = As<ResourceBuilding>(home.GetEnvironment(update.uniqueId)))
        return holder->SetCapacity(update.capacity);
    Log::Debug("Server Gives Wrong building ID!!! [" + update.uniqueId + "] Client does not have such building!");
}
// The server counts the loot of a battle at its end, the player sees it before.
static int64_t LootSoFar(ResourceType resource) {
    auto battle = CSimulationWorld::CurrentCombat();
    bool isOwn = battle && battle->Logic->IsActive() && WorldSettingsData::Current().IsDefaultCombat();
    // Loot counts just while a default combat is active, and otherwise adds 0. A server total of
    // 1000 with 200 gathered shows as 1200, so an update in mid-battle doesn't make the loot
    // vanish from the display.
    return isOwn ? HudManager::Instance->gathered.Get(resource, 0) : 0;
}
static void SetTotal(World& home, ResourceType resource, int64_t total) {
    auto container = home.GetResourceContainer(resource);
    container->SetCurrent(total + LootSoFar(resource));
    container->SetMaximum(Storages::TotalMaximumCapacity(resource));
}
void ResourceHandler::SetResources(const Json& jsonObject) {
    if (!Velmo::Game::Instance) return;
    ResourceUpdateJson update(jsonObject);
    auto& home = *Player::PrimaryWorld();
    // The totals follow the buildings, so the containers end on the number the server sent,
    // whatever the building changes set off.
    if (update.headquarters) SetOverflow(home, *update.headquarters);
    for (auto& building : update.buildings) SetAmount(home, building);
    if (update.totalHoney) SetTotal(home, ResourceType::Cash, *update.totalHoney);
    if (update.totalElixir) SetTotal(home, ResourceType::Flowers, *update.totalElixir);
    if (update.gold) home.rubyContainer.SetCurrent(*update.gold);
    if (update.marketRuby) home.marketRubyContainer.SetCurrent(*update.marketRuby);
    if (update.power && Player::Power()) Player::Power()->OnHardSetByServer(*update.power);
    // Who is in a battle hears of the rank with its result.
    if (!update.rank || *update.rank == Player::Rank() || !Velmo::Game::Instance->isHomeWorld) return;
    Player::SetRank(int(*update.rank));
    // Reads Player::Rank(), so it must follow SetRank. With a best of 40, a new rank of 45 raises
    // it to 45 and one of 30 leaves it.
    Player::SetBestRank(std::max(Player::BestRank(), Player::Rank()));
    if (auto panel = Velmo::Game::Instance->PlayerUI()) panel->RefreshRank();
}

// ---- An item that rises from the building where it was collected

void WorldReward::Initialize(Ptr<Velmo::Building> b, const Shared<CollectionItem>& data, int amountOfItems) {
    origin = b;
    // Kept until the animation ends, since OnAnimationFinished takes the name from it. Initialize
    // must therefore run first, and with a real item.
    item = data;
    amount = amountOfItems;
    anim->Play("Default");
    // The old material is cleared before the sprite of the new item is set, so nothing from before
    // remains on the renderer.
    rend->SetMaterial(nullptr);
    Database::Materials()->SetItemSprite(data->itemId, rend, data->visual, data->itemType == "avatars");
}
void WorldReward::OnAnimationFinished() {
    SystemMessages::AddMessage(Words("item_collected", "<color=\"green\">" + item->GetName() + "</color>"));
}
