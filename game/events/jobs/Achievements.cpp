#include "game/events/jobs/Achievements.h"

#include "game/events/jobs/AchievementDatabase.h"

FIELDS(AchievementUserItemData, id, progress, claimed)
FIELDS(Achievements_ServerStructForUserData, achievements)
FIELDS(Achievements_CategoryData, category, icon, color)
FIELDS(Achievements, BASE(BaseBehaviour), categoryData)
OPERATIONS(Achievements, OnUserDataReceived)
FIELDS(RewardLevelBase, Required, Experiance, Rubies)
FIELDS(AchievementBase, BASE(DataAsset), Id, _name, _description, Levels, _value, level)
OPERATIONS(AchievementBase, Add, Set, CheckConditions)
FIELDS(AchievementHoneyStorage, BASE(AchievementBase))
FIELDS(AchievementMainBase, BASE(AchievementBase))
FIELDS(AchievementMissionStars, BASE(AchievementBase))

Shared<AchievementServerItemData> AchievementUserItemData::ServerData() const { return UNBUILT; }
std::string AchievementUserItemData::NativeReportID() const { return UNBUILT; }

Routine Achievements::GetUserDataFromServer() {
    UNBUILT;
    co_return;
}
void Achievements::OnUpdatedFromServer(const Json& json) { UNBUILT; }
void Achievements::OnUserDataReceived() { UNBUILT; }
void Achievements::OnUserDataUpdated(AchievementCategory category) { UNBUILT; }
Shared<Achievements_CategoryData> Achievements::GetCategoryInfoPublic(AchievementCategory category) const {
    return UNBUILT;
}
