/*
 * Registers the fields of the daily job and gift records, so that a derived record names its base
 * and adds only what it has on top.
 */
#include "game/data/definitions/DailyChallengeDatabase.h"

FIELDS(DailyChallengeDatabase::ItemReward, itemId, amount)
FIELDS(DailyChallengeDatabase::DailyData, id, hqLevel, key, rewards)
FIELDS(DailyChallengeDatabase::DailyJobData, BASE(DailyChallengeDatabase_DailyData), difficulty, goal, countDown,
       filterName, filterValue)
FIELDS(DailyChallengeDatabase::DailyGiftData, BASE(DailyChallengeDatabase_DailyData), image)
FIELDS(DailyChallengeDatabase, BASE(DataAsset), DailyJobs, DailyGifts, Localization)
FIELDS(DailyChallengeDatabase::ObjDailyJob, dailyJobs, localization)
FIELDS(DailyChallengeDatabase::ObjDailyGift, dailyGifts)
