/*
 * Offers static functions that give rewards to the player, announce them and look up their
 * pictures and types. Receive takes a whole ChestItem and chooses the way, AddToInventory and
 * AddAttachment are the two ways for goods and gear, and Tell announces without adding.
 */
#pragma once
#include "game/Game.h"

struct AttachmentServerData_SubStat;
struct ChestItem;
struct ServerCollectionItem;
// Declared without its enumerators, which is why the default argument below is written as
// JobTargetCamera(0).
enum class JobTargetCamera;

// Gives rewards to the player, and finds their pictures.
struct RewardItemUtility {
    static void ReceiveItemsFromServer(const Json& json);
    static void Give(const Shared<ChestItem>& item) { Receive(item, true); }  // with a notice
    static void Receive(const Shared<ChestItem>& item, bool showNotice, bool addToNewItems = false);
    // With only an id and an amount the goods are added silently; notice, flight and the mark for
    // new items each have to be asked for.
    static void AddToInventory(const std::string& itemId, int itemsAmount, const std::string& forceType = "",
                               bool showRewardNotification = false, bool showFlyingContainer = false,
                               Ptr<SceneObject> startingPoint = nullptr,
                               JobTargetCamera startingPointCamera = JobTargetCamera(0), bool addToNewItems = false);
    static void AddToInventory(const List<std::string>& items, int itemsAmount, const std::string& forceType = "");
    static void Tell(const std::string& itemId, int amount);  // only the notice, for what the player has already
    static void AddAttachment(const std::string& serverId, int level, const std::string& rarity, int attachmentId,
                              const std::string& type, bool showRewardNotification,
                              const List<Shared<AttachmentServerData_SubStat>>& subStats, const std::string& element,
                              bool needRecalib = false);
    // Returns null when no picture is known, so callers have to test the result.
    static Ptr<Sprite> GetItemVisual(const std::string& itemType, const std::string& itemId);
    static Ptr<Sprite> GetItemVisual(const std::string& id);
    static std::string GetRewardType(const std::string& id);
    static Shared<ServerCollectionItem> GetRewardServerData(int id);
};
