/*
 * Keeps the player's progress in step with the server and turns it into a badge count for each
 * category. A full answer, asked for by GetUserDataFromServer or CatchUp, rebuilds userData
 * through Learn, while OnUpdatedFromServer replaces a single entry. Both ways end in
 * OnUserDataUpdated, which counts a category afresh and passes the difference on to the badges.
 * Goals and categories come from the achievement definitions, so an entry without a definition is
 * kept but not counted.
 */
#include "game/events/jobs/Achievements.h"

#include "engine/scene/Result.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/BuildPlatform.h"
#include "game/data/definitions/Database.h"
#include "game/economy/rewards/RewardNotificationManager.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/jobs/UIAchievementPanel.h"
#include "game/events/jobs/UIWindowAchievements.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/badges/NotificationRegistry.h"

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

Shared<AchievementServerItemData> AchievementUserItemData::ServerData() const {
    return Database::Achievements()->achievements.Get(id, {});
}
std::string AchievementUserItemData::NativeReportID() const {
    auto definition = ServerData();
    // Google Play knows the achievement under an id of its own; elsewhere, or without a
    // definition, the game's id is reported.
    return definition && BuildPlatform::IsGooglePlay() ? definition->googlePlayId : id;
}

static void Learn(Achievements& all, const HandledNetworkResponse& answer) {
    // Starts from an empty map, so entries that the new answer lacks disappear. It has to be full
    // before OnUserDataReceived counts.
    all.userData.emplace();
    for (auto& entry : answer.GetData<Achievements::ServerStructForUserData>().achievements)
        all.userData->Set(entry->id, entry);
    all.OnUserDataReceived();
}
Routine Achievements::GetUserDataFromServer() {
    engine::Result<> answered;
    auto take = [this, answered](HandledNetworkResponse& answer) {
        answer.IsSuccessfull ? Learn(*this, answer) : SystemMessages::AddWarningMessage(answer.errorMessage());
        // Completed after a refusal as well, or the routine below would go on waiting.
        answered.Complete();
    };
    Network::Ask("GetAchievements", {}, Bound(this, take));
    co_await answered;
}
void Achievements::CatchUp() {
    auto take = [this](HandledNetworkResponse& answer) {
        // Asked for in the background, so a failure shows no warning and the earlier data stays.
        if (answer.IsSuccessfull) Learn(*this, answer);
    };
    Network::AskAside("GetAchievements", Bound(this, take));
}
void Achievements::OnUserDataReceived() {
    // Made once and then kept: the counts say what the badges were last told, and starting again
    // from 0 would add the same achievements twice. For the same reason TryAdd leaves an existing
    // count alone.
    if (!_unclaimedAchievements) _unclaimedAchievements.emplace();
    for (auto& shown : categoryData) {
        _unclaimedAchievements->TryAdd(shown->category, 0);
        OnUserDataUpdated(shown->category);
    }
}
void Achievements::OnUserDataUpdated(AchievementCategory category) {
    int* counted = _unclaimedAchievements ? _unclaimedAchievements->Find(category) : nullptr;
    // Categories missing from categoryData have no count and so get no badge.
    if (!counted || !userData) return;
    int waiting = 0;
    for (auto& [id, entry] : *userData) {
        auto definition = entry->ServerData();
        waiting +=
            definition && definition->Category() == category && entry->progress >= definition->goal && !entry->claimed;
    }
    // Stores the new count and compares it with the old one. From 2 to 5 the badge gets 3 more;
    // from 5 to 4 it loses 1.
    int more = waiting - std::exchange(*counted, waiting);
    auto badges = NotificationRegistry::Instance;
    if (badges && more > 0) badges->AddToSequence(NOTIFICATION_ID, more, 2, ToText(category));
    if (badges && more < 0) badges->RemoveFromSequence(NOTIFICATION_ID, -more, 2, ToText(category));
}
void Achievements::OnUpdatedFromServer(const Json& json) {
    if (!userData) return;  // the answer that is awaited tells it, too
    auto entry = New<AchievementUserItemData>(FromJson<AchievementUserItemData>(json));
    // Has to be read before Set replaces the entry, as the notice below depends on the earlier
    // progress.
    auto before = userData->Get(entry->id, {});
    userData->Set(entry->id, entry);
    auto definition = entry->ServerData();
    if (!definition) return;
    OnUserDataUpdated(definition->Category());
    if (auto panel = GameUI::GetWindow<UIWindowAchievements>()->achievementReference()) panel->RefreshItems(entry);
    // Tells of an achievement once, when it crosses its goal. With a goal of 10, a step from 8 to
    // 12 is news and one from 12 to 13 is not; an entry not seen before counts as news if it is
    // already full.
    bool isNew =
        entry->progress >= definition->goal && !entry->claimed && (!before || before->progress < definition->goal);
    if (auto notices = GameUI::rewardNotificationManager(); notices && isNew)
        notices->ShowAchievementCompleeted(entry->id);
}
Shared<Achievements_CategoryData> Achievements::GetCategoryInfoPublic(AchievementCategory category) const {
    auto found = categoryData.Find([&](auto& shown) { return shown->category == category; });
    return found ? *found : nullptr;
}
