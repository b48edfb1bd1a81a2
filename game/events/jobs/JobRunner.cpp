#include "game/events/jobs/JobRunner.h"

FIELDS(JobRunner_JobRunnerItemData, Id, hook, filterName, filterValue, filter2Name, filter2Value)

std::string JobRunner_JobRunnerItemData::Val() const { return UNBUILT; }
std::string JobRunner_JobRunnerItemData::ToString() const { return UNBUILT; }
std::string JobRunner_JobRunnerItemData::GetJobTarget() const { return UNBUILT; }

void JobRunner::RunNormalJob(const Shared<JobProgress>& job) { UNBUILT; }
void JobRunner::RunDailyJob(const Shared<DailyJobServerData>& job) { UNBUILT; }
void JobRunner::RunNormalizedJob(const JobRunner_JobRunnerItemData& job) { UNBUILT; }
void JobRunner::FinalRun(const std::string& lessonId, const std::string& buildingId, const std::string& unitId,
                         const std::string& buildingHash) {
    UNBUILT;
}
