#pragma once
#include "game/Game.h"

struct DailyJobServerData;
struct JobProgress;

struct JobRunner_JobRunnerItemData {
    std::string Id;
    std::string hook;
    std::string filterName;
    std::string filterValue;
    std::string filter2Name;
    std::string filter2Value;

    std::string GetJobType() const { return hook; }
    std::string Val1() const { return filterValue; }
    std::string Val() const;
    std::string ToString() const;
    std::string GetJobTarget() const;
};

// Takes the player to where a job can be done, or says why not now.
struct JobRunner {
    using JobRunnerItemData = JobRunner_JobRunnerItemData;

    static bool IsOnTheWayToBattle();  // the tutorial leads there, so nothing else may
    static void RunNormalJob(const Shared<JobProgress>& job);
    static void RunDailyJob(const Shared<DailyJobServerData>& job);
    static void RunNormalizedJob(const JobRunner_JobRunnerItemData& job);
    static void FinalRun(const std::string& lessonId, const std::string& buildingId, const std::string& unitId,
                         const std::string& buildingHash);
};
