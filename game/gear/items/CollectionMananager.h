/*
 * Declares a behaviour that holds the item definitions in a single shared list, with look-ups by
 * id, kind and booster type and a map of text overrides under string keys. The look-ups are const,
 * so asking doesn't alter the catalogue's own members. A small component that ties a reward's id
 * to its icon and label stands beside it.
 */
#pragma once
#include "game/Game.h"
#include "game/data/definitions/CollectionDatabase.h"

struct CollectionItem;
enum class CollectionItemType;
enum class CollectionItem_BoosterType;
enum class SpeedUpTypeEnum;

// The catalogue of everything that the player may hold, made anew with the home data.
class CollectionMananager : public BaseBehaviour {
public:
    bool allDataParsed = false;
    // Ownership is shared: an item that a caller still holds stays alive even after this list is
    // filled anew.
    List<Shared<CollectionItem>> allCollectionItems;
    Map<std::string, ItemDescriptionOverrides> descriptionOverrides;

    void HomeDataReady();
    void Init();
    void InitOverrides();
    Shared<CollectionItem> GetItemDataById(const std::string& id) const;
    List<Shared<CollectionItem>> GetAllItemsByType(CollectionItemType category) const;
    List<Shared<CollectionItem>> GetAllItemsByCategory(CollectionItemType category, bool includeUnowned) const;
    List<Shared<CollectionItem>> GetAllItems(bool includeUnowned) const;
    List<Shared<CollectionItem>> GetBoostersByType(SpeedUpTypeEnum type, CollectionItem_BoosterType onlyType) const;
    List<std::string> GetCollectionItemsForCraf(CollectionItemType collectionItemType) const;
    bool HasDescriptionOverride(const std::string& id, ItemDescriptionOverrides& data) const;
};

// One reward in the row of a job.
class CreatedRewardsItem : public Component {
public:
    std::string rewardId;
    Ref<SceneObject> TransformPlace;
    Ref<Image> icon;
    Ref<Label> rewardValue;
};
