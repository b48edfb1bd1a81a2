/*
 * Declares the gift records as they are read from the server's answer, and the manager that holds
 * them. A GiftRoot carries the ordinary and the special gift progress next to the list of single
 * gifts, and GiftManager keeps one such root for others to read and update.
 */
#pragma once
#include "game/core/events/BaseBehaviour.h"

struct HandledNetworkResponse;

struct GiftItemRewardData {
    std::string item;
    int amount = 0;
};
struct GiftItemData {
    std::string _id, type;  // "bronze", "silver", "gold"
    std::string userId;
    int64_t createdAt = 0;
    int state = 0;          // 0 to claim, 1 collected, 2 expired
    int64_t expiresIn = 0;  // milliseconds, from when it was fetched
    std::string sentFrom;
    int timePassedInGame = 0;  // the running second when it was first shown
    int giftPoints = 0, specialGiftPoints = 0;
    List<Shared<GiftItemRewardData>> rewards;
};
struct GiftSimpleData {
    int level = 0, points = 0, pointsRequired = 0;
};
struct GiftSpecialData {
    int64_t startedAt = 0;
    int level = 0, points = 0, pointsRequired = 0;
    int64_t resetsAfter = 0;  // milliseconds
    std::string itemId;
};
struct GiftRoot {
    // Both progress records start as zeroed objects instead of null, so a new root can be read at
    // once.
    Shared<GiftSimpleData> gift = New<GiftSimpleData>();
    Shared<GiftSpecialData> specialGift = New<GiftSpecialData>();
    List<Shared<GiftItemData>> items;
};

class GiftManager : public BaseBehaviour {
public:
    // Null until the first answer has been parsed, so readers have to check it.
    Shared<GiftRoot> dataAboutGifts;
    // Holds a single callback: a second OnGetGifts before the answer replaces the first one's.
    std::function<void()> callbackToAction;

    Shared<GiftRoot> data() const { return dataAboutGifts; }
    void OnGetGifts(std::function<void()> callback);
    void OnParseGifts(HandledNetworkResponse& answer);
    Shared<GiftItemData> Find(const std::string& id) const;
    void OnUpdateGift(const std::string& id, int state);
    void OnUpdateGiftReward(const std::string& id, const std::string& rewardID, int amount);
    void OnRemoveGifts(const List<std::string>& ids);
    void OnUpdatePoints(int points, int level, int specialPoints, int specialLevel);
};
