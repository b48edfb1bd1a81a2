/*
 * Holds the daily jobs and daily gifts, two kinds of record that share an id, a level, a key and a
 * list of rewards.
 */
#pragma once
#include "game/Game.h"

// The records stand outside the class and get their short names through aliases inside it.
struct DailyChallengeDatabase_ItemReward {
    int itemId = 0;
    int amount = 0;
};
struct DailyChallengeDatabase_DailyData {
    std::string id;
    int hqLevel = 0;
    std::string key;  // the kind, "_" and an ending
    List<DailyChallengeDatabase_ItemReward> rewards;
};
struct DailyChallengeDatabase_DailyJobData : DailyChallengeDatabase_DailyData {
    std::string difficulty;
    int goal = 0;
    int countDown = 0;
    std::string filterName;
    std::string filterValue;
};
struct DailyChallengeDatabase_DailyGiftData : DailyChallengeDatabase_DailyData {
    std::string image;
};

class DailyChallengeDatabase : public DataAsset {
public:
    using ItemReward = DailyChallengeDatabase_ItemReward;
    using DailyData = DailyChallengeDatabase_DailyData;
    using DailyJobData = DailyChallengeDatabase_DailyJobData;
    using DailyGiftData = DailyChallengeDatabase_DailyGiftData;
    // Jobs together with their texts as one object; its field names start in lower case, unlike
    // those of the database itself.
    struct ObjDailyJob {
        List<Shared<DailyJobData>> dailyJobs;
        Json localization;
    };
    // The same wrapper for gifts, without texts.
    struct ObjDailyGift {
        List<Shared<DailyGiftData>> dailyGifts;
    };

    List<Shared<DailyJobData>> DailyJobs;
    List<Shared<DailyGiftData>> DailyGifts;
    Json Localization;  // by kind: "title" and more
};
