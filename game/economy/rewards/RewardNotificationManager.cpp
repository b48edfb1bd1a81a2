/*
 * Collects short notices from the whole game and shows them one after the other. Texts go straight
 * into notifications; rewards and job progress wait in homeNotifications until the player is in
 * the home world; achievements have a queue of their own that is served last. OnFrame takes the
 * next one when the cooldown has run out, and Show either lets goods fly to their counter or makes
 * a card. A card stays in listOfNotifItems until OnRemoveNotification takes it out, which also
 * sets the queue going again. ProcessNotifications only adjusts times and never shows anything
 * itself.
 */
#include "game/economy/rewards/RewardNotificationManager.h"

#include "engine/input/Input.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/jobs/UIAchievementPanel.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/UIFloatingResources.h"
#include "game/shop/RewardItemUtility.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/localization/Words.h"

ENUM(MessageTime, Short, Long)
FIELDS(RewardConstruction, type, id, itemId, amountCurrent, amountMax, title, animationType, color, image,
       staticParrent, time)
FIELDS(RewardNotificationManager, BASE(BaseBehaviour), prefabNotifItem, achievementItem, holderParrentForNotifs)
OPERATIONS(RewardNotificationManager, ProcessNotifications)
FIELDS(RewardNotificationManager::VisualReward, type, id, amount)

static constexpr int MostOnScreen = 3;

// Without a tutorial object no tutorial runs, so IsDone is asked only when there is one.
static bool TutorialRuns() { return Tutorial::Instance() && !Tutorial::IsDone(); }

// ---- Waiting for a turn

void RewardNotificationManager::AddMessage(const std::string& message, GameMessageType messageType, bool force,
                                           bool dontIngoreDublicates, Ptr<SceneObject> staticParrent,
                                           std::function<void()> onHideNotif) {
    // Used only for a notice with its own place. It compares with the last accepted text and with
    // the front of the queue, not with the rest of it.
    bool repeated = message == lastMessage || (!notifications.empty() && notifications.front()->title == message);
    // One that fades away, or that the tutorial has swallowed, doesn't answer the player: it is said anew.
    if (staticParrent ? repeated && !dontIngoreDublicates : SaysAgain(message)) return;
    lastMessage = message;
    lastType = messageType;
    lastForce = force;
    this->onHideNotif = std::move(onHideNotif);
    // Text that isn't forced is dropped during the tutorial, not kept for later. The first
    // tutorial attack is the exception.
    if (!force && TutorialRuns() && !CSimulationHacks::IsTutorialAttack1()) return;

    // The f matters: 235 / 255 in whole numbers would be 0.
    static const Color yellow(1, 235 / 255.0f, 4 / 255.0f);
    auto notice = New<RewardConstruction>(message, messageType == GameMessageType::Yellow ? yellow : Color::White);
    notice->staticParrent = staticParrent;
    notice->animationType = messageType == GameMessageType::Yellow    ? RewardAnimationType::YellowText
                            : messageType == GameMessageType::Warning ? RewardAnimationType::ErrorText
                                                                      : RewardAnimationType::OnlyText;
    // Nothing appears yet: the next OnFrame takes it, at once if the screen is empty.
    notifications.push_back(notice);
    ProcessNotifications();
}

// What stands there or waits already isn't said twice: the notice nods, and stays a while longer.
bool RewardNotificationManager::SaysAgain(const std::string& message) {
    for (auto* shown : listOfNotifItems) {
        // An achievement card is in the list too but has no NotificationItem, hence the null
        // check. Notices with a place of their own are skipped, since the same words there don't
        // answer for the shared holder.
        auto notice = shown->sceneObject()->Get<NotificationItem>();
        if (!notice || notice->Object()->Parent() != holderParrentForNotifs || !notice->hasTheSameMessage(message))
            continue;
        notice->SayAgain();
        return true;
    }
    // Rewards in homeNotifications aren't searched. They become visible to this check once OnFrame
    // has moved them over.
    return std::any_of(notifications.begin(), notifications.end(),
                       [&](auto& waiting) { return !waiting->staticParrent && waiting->title == message; });
}

void RewardNotificationManager::RegisterImmidiateNotification(const std::string& rewardType,
                                                              const std::string& rewardID, int rewardAmount,
                                                              const std::string& itemID) {
    // A weapon is the one reward announced during the tutorial, and it stays longer.
    bool weapon = rewardType == "weapon";
    if (!weapon && TutorialRuns()) return;
    homeNotifications.push_back(New<RewardConstruction>(rewardType, rewardID, rewardAmount,
                                                        RewardAnimationType::RewardAmount,
                                                        weapon ? MessageTime::Long : MessageTime::Short, itemID));
}
void RewardNotificationManager::AddNewNotification(const Shared<DailyJobServerData>& job) {
    if (TutorialRuns()) return;
    // The reward may be unknown. The progress is still shown then, with an empty type and id.
    auto item = RewardItemUtility::GetRewardServerData(job->reward.itemId);
    homeNotifications.push_back(New<RewardConstruction>(item ? item->type : "", item ? item->id : "", job->progress,
                                                        job->goal, RewardAnimationType::RewardProgress,
                                                        Words(job->title), job->icon));
}
void RewardNotificationManager::AddNewNotification(const Shared<Job>& job, int progress) {
    if (TutorialRuns()) return;
    VisualReward shown{"", "", progress};
    std::string image = job->type;
    if (!job->rewards.Empty()) {
        auto& reward = *job->rewards[0];
        shown = FetchVisualReward(reward.id, reward.param, ToText(reward.item), job->reward_points);
        // Progress is taken as a percentage of the goal: with a goal of 50, a progress of 50 gives
        // 25. Dividing by 100.0f keeps the fraction, where whole numbers would turn 50 / 100 into
        // 0. This replaces the amount from FetchVisualReward, of which only type and id are kept.
        shown.amount = ToInt(job->goal / 100.0f * progress);
        image = "";
    }
    homeNotifications.push_back(New<RewardConstruction>(shown.type, shown.id, shown.amount, job->goal,
                                                        RewardAnimationType::RewardProgress, job->title, image));
}
// Translates the reward id of a job into a type name such as those GetAttributes knows. Honey with
// a param of 500 becomes cash with an amount of 500.
RewardNotificationManager::VisualReward RewardNotificationManager::FetchVisualReward(const std::string& id, int param,
                                                                                     const std::string& item,
                                                                                     int rewardPoints) {
    static const Map<std::string, std::string> types = {{"familyTokens", "familyTokens"},
                                                        {"gold_packs", "gold"},
                                                        {"gems", "gold"},
                                                        {"honey", "cash"},
                                                        {"time_boosters", "time_booster"},
                                                        {"vip_items", "vipPoints"},
                                                        {"boosters", "booster"},
                                                        {"cash_packs", "cashPack"}};
    auto type = types.Find(id);
    // A known id with a param of 0 counts as no reward and falls through to the points. Without
    // points the result is empty.
    if (type && param > 0) return {*type, item, param};
    if (rewardPoints > 0) return {"reward_points", "reward_points", rewardPoints};
    return {};
}

// ---- One after the other

// The first one comes at once, the next ones a second apart; a full screen lets its oldest go sooner.
void RewardNotificationManager::ProcessNotifications() {
    if (notifications.empty()) return;
    // The limit isn't a hard one. At three cards the cooldown is left alone, so OnFrame still
    // brings the next notice when it runs out.
    int shown = listOfNotifItems.Count(), waiting = int(notifications.size());
    // With one or two cards a pause that is running goes on, otherwise a new second begins. With a
    // full screen one waiting notice hurries card 0, two hurry card 1, three hurry card 2. More
    // than three waiting hurry none, which also keeps the index within the list.
    if (shown == 0)
        cooldownForNewNotification = 0;
    else if (shown < MostOnScreen)
        cooldownForNewNotification = cooldownForNewNotification > 0 ? cooldownForNewNotification : 1;
    else if (waiting <= MostOnScreen)
        listOfNotifItems[waiting - 1]->OnForceTimeReduce();
}

void RewardNotificationManager::OnFrame() {
    if (!Velmo::Game::Instance) return;  // it begins anew, and tells the rest afterwards
    // Whoever goes on has read what is there: it doesn't follow into the next window.
    if (engine::Input::PointerDown())
        for (auto* shown : listOfNotifItems) shown->OnForceTimeReduce();
    // All of them move at once and in their order, behind the texts that wait already.
    if (!homeNotifications.empty() && Velmo::Game::Instance->isHomeWorld) {
        notifications.insert(notifications.end(), homeNotifications.begin(), homeNotifications.end());
        homeNotifications.clear();
        ProcessNotifications();
    }
    // The cooldown runs only while something waits. What is left of it on an idle queue is still
    // there when the next achievement comes.
    if (notifications.empty() && achievementNotifications.empty()) return;
    if (cooldownForNewNotification > 0) {
        cooldownForNewNotification -= Time::Delta();
    } else if (!notifications.empty()) {
        auto notice = notifications.front();
        notifications.pop_front();
        // Set for goods that fly as well, although they leave no card.
        cooldownForNewNotification = 1;
        Show(notice);
    } else {
        auto id = achievementNotifications.front();
        achievementNotifications.pop_front();
        // An achievement gets two seconds before the next notice may follow.
        cooldownForNewNotification = 2;
        ShowAchievement(id);
    }
}

// Goods fly to where they are counted. Words are for what has no counter.
static bool LetFly(const RewardConstruction& notice, Ptr<SceneObject> from) {
    // True means the notice is dealt with and needs no card. Only plain amounts fly: weapons,
    // progress and texts get a card.
    auto flying = GameUI::FloatingResources();
    if (!flying || notice.animationType != RewardAnimationType::RewardAmount || notice.type == "weapon") return false;
    static const Map<std::string, ResourceType> counted = {{"gold", ResourceType::Gold},
                                                           {"cash", ResourceType::Cash},
                                                           {"honey", ResourceType::Cash},
                                                           {"flowers", ResourceType::Flowers}};
    // Found by type alone, so these need no item id. Honey and cash share a counter.
    if (auto type = counted.Find(notice.type)) {
        flying->RunFloatingResourceBunch(*type, notice.amountCurrent, from, JobTargetCamera::ui, nullptr, true);
        return true;
    }
    auto item = Managers::Collection()->GetItemDataById(notice.id);
    // An item flies only if the player has at least one of it. Otherwise the notice becomes a
    // card.
    if (!item || !Player::Inventory() || Player::Inventory()->GetItemCount(notice.id) < 1) return false;
    flying->RunFloatingInventoryItem(item, notice.amountCurrent, 0, from, JobTargetCamera::ui);
    return true;
}

// Above the middle. On a screen held upright it is below the jobs and counters, or over a window's title, since tabs
// and lists begin below that.
static void Place(UIRect& holder) {
    const Vector2 screen = holder.GetRootCanvas()->Rect()->Area().Size();
    // A share of the screen's height. An upright 1080 by 1920 screen gives 0.73, or 0.945 with a
    // window open; turned on its side it gives 0.885 either way.
    const float height = screen.y < screen.x ? 0.885f : GameUI::TotalOpenWindows() > 0 ? 0.945f : 0.73f;
    holder.SetAnchors({0.5f, height}, {0.5f, height});
}
void RewardNotificationManager::Show(const Shared<RewardConstruction>& notice) {
    if (LetFly(*notice, Object())) return;
    // Worked out for each card, since the screen may have turned or a window opened meanwhile.
    // Cards already in the holder move along with it.
    Place(*holderParrentForNotifs->Rect());
    auto object = prefabNotifItem->Copy(notice->staticParrent ? notice->staticParrent : holderParrentForNotifs);
    object->SetFirstSibling();
    object->SetActive(true);
    auto item = object->Get<NotificationItem>();
    item->onHideNotif = onHideNotif;
    // In the list before OnParseNotif starts it: OnRemoveNotification ignores a card that isn't
    // listed, and such a card would stay.
    listOfNotifItems.Add(item);
    item->OnParseNotif(notice);
}
void RewardNotificationManager::ShowAchievementCompleeted(const std::string& id) {
    // During the tutorial it is dropped, not put off.
    if (!TutorialRuns()) achievementNotifications.push_back(id);
}
void RewardNotificationManager::ShowAchievement(const std::string& id) {
    auto definition = Database::Achievements()->achievements.Find(id);
    // An unknown id leaves the cards on screen as they are.
    if (!definition || !achievementItem) return;
    // The list is emptied first, then the cards are destroyed. A card that reports its removal
    // meanwhile finds itself no longer listed, and the loop runs over a list that nobody changes.
    for (auto* item : std::exchange(listOfNotifItems, {})) item->sceneObject()->Destroy();
    auto card = SceneObject::CopyOf(achievementItem, holderParrentForNotifs);
    card->Object()->SetActive(true);
    card->Object()->SetFirstSibling();
    card->InitNotification(*definition);
    listOfNotifItems.Add(card);
}
void RewardNotificationManager::OnRemoveNotification(Ptr<INotificationItem> notifToRemove) {
    // A card that was removed already, or cleared away by an achievement, ends here, so reporting
    // twice does no harm.
    if (!listOfNotifItems.Remove(notifToRemove.Get())) return;
    // Lets a notice with its own place repeat the last text, now that a card has gone.
    lastMessage = "";
    notifToRemove->sceneObject()->Destroy();
    // After the list has shrunk: if this was the last card, the cooldown drops to 0 and the next
    // notice comes without a pause.
    ProcessNotifications();
}
