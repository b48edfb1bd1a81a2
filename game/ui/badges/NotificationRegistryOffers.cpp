/*
 * Turns game events into badge counts by adding to and taking from the registry's named sequences.
 * InitStartupNotifs runs the checks that need no outside event and starts a timer that watches for
 * a new day; the other methods are entry points for offers, messages, reports and opened views. A
 * removal has to match what was added before, so counters and flags in the registry remember it.
 * Settings and saved records carry over what the player has already seen, so those are read before
 * a badge is added.
 */
#include "engine/files/Settings.h"
#include "engine/net/Web.h"
#include "game/alliance/AllianceJoinAccept.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/Features.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/definitions/ShopPackDatabase.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/events/daily/UIWindowLoginRewards.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/hud/HomeUI.h"
#include "game/hud/NewsPanel.h"
#include "game/hud/PendingPopups.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/effects/ScreenEdge.h"
#include "game/ui/hud/HudManager.h"

// Offers, rewards, messages, reports, news, requests to join, and avatars.

using engine::Settings;

// The game may stay open overnight. The server counts its days the same way.
static int64_t Today() { return TimeHelper::GameTimestamp() / 86'400'000; }
// A reward that still waits to be claimed ends this at once, so a missed day neither moves the
// streak nor adds a second badge.
static void BeginDay() {
    auto& reward = *Player::Current()->dailyReward;
    if (reward.canClaim) return;
    // The streak starts over when the table has no reward after the claimable day. If
    // ClaimableDay() is 7 and there is no entry for 8, streakDays becomes 0; with an entry for 8
    // it becomes 7.
    bool isLast = !Database::PlayerDatabase()->GetDailyRewardForDay(reward.ClaimableDay() + 1);
    reward.streakDays = isLast ? 0 : reward.ClaimableDay();
    reward.canClaim = true;
    NotificationRegistry::Instance->CheckDailyLoginReward();
    if (auto calendar = GameUI::GetWindow<UIWindowLoginRewards>(); calendar && calendar->isOpen())
        calendar->RefreshForChanges();
}
// Each timer starts the next one and hands it the day number it has just read, so one change of
// day leads to one BeginDay. With day 100 captured and 101 read, the reward begins and the next
// timer waits with 101. A jump over several days also begins a single reward.
static void WaitForNextDay(int64_t day) {
    Tweens::After(10, NotificationRegistry::Instance, [day] {
        if (Today() > day) BeginDay();
        WaitForNextDay(Today());
    });
}

// Meant to run once per start: each call begins another chain of day timers that nothing here
// ends.
void NotificationRegistry::InitStartupNotifs() {
    WaitForNextDay(Today());
    Instance->CheckEventNotifs();
    Instance->CheckAvatarNotifications(false);
    Instance->CalculateMultiplayerRewards();
    Instance->CheckCheckValueBundleNotifications();
    Instance->CheckDailyLoginReward();
    Instance->CheckForNews();
}

// ---- The shop ------------------------------------------------------------------------------------------------------

void NotificationRegistry::OnInitWeekly() {
    // The setting holds the badge back across sessions, the flag within this one. The level is
    // tested before the flag is set, so a player below the required level can still get the badge
    // from a later call.
    if (Settings::Int("DidNotifAboutWeeklyDeal") != 0 || didInitWeeklyNotif) return;
    if (Player::HeadquarterLevel() < Player::Unlocks()->lootbox_hq_requirement) return;
    didInitWeeklyNotif = true;
    AddToSequence("weekly_deal", 1);
}

void NotificationRegistry::AddGrowthDeal() {
    // The counter follows how many were added, because RemoveGrowthDeal takes them off in one go.
    // After three deals it removes 3 and leaves 0, so calling it again removes nothing.
    howManyGrowthDealsAvailable++;
    AddToSequence("growth_deal_claim", 1);
}
void NotificationRegistry::RemoveGrowthDeal() {
    RemoveFromSequence("growth_deal_claim", std::exchange(howManyGrowthDealsAvailable, 0));
}

void NotificationRegistry::AddHammerDeal() {
    if (Settings::Int("Starter_Spec_Offer") == 0) AddToSequence("hammer_deal_claim", 1);
}
void NotificationRegistry::RemoveHammerDeal() {
    RemoveFromSequence("hammer_deal_claim", 1);
    // Stored so that AddHammerDeal stays quiet from now on, in later sessions too.
    Settings::SetInt("Starter_Spec_Offer", 1);
}

// None for a level or card beyond the table.
static Shared<RechargeDealFingerprintDataLevelCard> CardOf(const RechargeDeal& deal) {
    // Levels and cards count from 1, the lists from 0: level 1 with card 2 reads data entry 0 and
    // its card entry 1.
    auto table = Database::ShopPacks()->RechargeData();
    auto level = table ? table->data.Get(deal.level - 1) : nullptr;
    return level ? level->cards.Get(deal.card - 1) : nullptr;
}
// An item is reached once progress covers its gems, and the claimed list has one slot per item
// plus a last one for the bonus. With items at 100, 300 and 500 gems and a progress of 300, slots
// 0 and 1 decide. At 500 with those three claimed, slot 3 decides, provided that the card has a
// bonus item.
static bool HasRechargeReward(const RechargeDeal& deal) {
    auto card = CardOf(deal);
    if (!card) return false;
    int reached = 0, items = card->items.Count();
    bool waits = false;
    for (int i = 0; i < items; i++) {
        if (card->items[i]->gems > deal.progress) continue;
        reached++;
        waits |= deal.claimed.Get(i) == 0;
    }
    return waits || (reached == items && card->HasBonusItem() && deal.claimed.Get(items) == 0);
}
bool NotificationRegistry::UpdateRechargeDeal() {
    auto deal = Player::RechargePackData();
    bool shows = deal && HasRechargeReward(*deal);
    // The badge changes just when the answer does, so this may be called after any update without
    // piling up counts. A missing deal counts as nothing to show and takes the badge off.
    if (std::exchange(_rechargeDealNotifShowing, shows) != shows)
        shows ? AddToSequence("recharge_pack_ready", 1) : RemoveFromSequence("recharge_pack_ready", 1);
    return shows;
}

static constexpr const char* BundleFile = "ValueBundleNotifications";

static ValueBundleNotificationStorage LoadBundles() {
    auto stored = FileSaveManager::LoadSettings<ValueBundleNotificationStorage>(BundleFile);
    // The record belongs to one player. For another account it starts again at level 0, so packs
    // that this account has already unlocked count as new.
    if (stored.user != Player::Current()->id) stored = {0, false, Player::Current()->id};
    return stored;
}
static bool UnlocksPacks(int before, int now) {
    auto unlocks = Player::Unlocks();
    for (int level : {unlocks->daily_deals_pack, unlocks->building_pack, unlocks->research_pack, unlocks->gunsmith_pack,
                      unlocks->combat_pack})
        if (before < level && level <= now) return true;
    return false;
}
void NotificationRegistry::CheckCheckValueBundleNotifications() {
    auto stored = LoadBundles();
    int level = Player::HeadquarterLevel();
    if (UnlocksPacks(stored.core, level)) {
        if (!std::exchange(isAddedToSequence, true)) AddToSequence("default_value_bundle", 1);
        stored.storeVisit = false;
    }
    // Raised after the comparison above, which needs the old level. Taking the larger value keeps
    // a lower level from making an old unlock count again.
    stored.core = std::max(stored.core, level);
    FileSaveManager::SaveRecord(stored, BundleFile);
}
void NotificationRegistry::OnValueBundlesStoreVisited() {
    auto stored = LoadBundles();
    stored.storeVisit = true;
    // Packs up to the present level now count as seen. The badge is taken off below just when the
    // flag says that it was added.
    stored.core = Player::HeadquarterLevel();
    if (std::exchange(isAddedToSequence, false)) RemoveFromSequence("default_value_bundle", 1);
    FileSaveManager::SaveRecord(stored, BundleFile);
}

// ---- Rewards -------------------------------------------------------------------------------------------------------

void NotificationRegistry::CheckDailyLoginReward() {
    if (Player::HasUnclaimedDailyLoginReward()) AddToSequence("daily_login_reward", 1);
}
void NotificationRegistry::RemoveDailyLoginRewardNotif() { RemoveFromSequence("daily_login_reward", 1); }

void NotificationRegistry::CalculateMultiplayerRewards() {
    constexpr int starsForReward = 10;
    int most = 0;
    // The fullest wheel decides, so several full ones still give one badge: stars of 4, 10 and 7
    // give 10, which is enough. Nothing is added while FightMenu/reward already has a count.
    for (auto& wheel : Player::Current()->briefcaseWheel) most = std::max(most, wheel->stars);
    if (most >= starsForReward && NotificationLibrary.Get("FightMenu/reward", 0) == 0)
        AddToSequence("multiplayer_reward", 1);
}

// ---- Messages and reports ------------------------------------------------------------------------------------------

Session<int> NotificationRegistry::addedDefenseReports = 0;

// The number of reports is kept so that SeenAllReports can take off the same amount. Reports are
// counted even when the home data brings no messages.
void NotificationRegistry::RefreshReportsAndMessages(const Shared<HomeDataJson>& homeJson) {
    addedDefenseReports = Player::Current()->attacksSinceLastLogin.Count();
    AddToSequence("unseen_reports", addedDefenseReports);
    if (!homeJson->messages) return;
    AddMessageNotification(true, homeJson->messages->unreadSystemMessages);
    AddMessageNotification(false, homeJson->messages->unreadMessages);
}
void NotificationRegistry::SeenAllReports() {
    if (addedDefenseReports > 0) RemoveFromSequence("unseen_reports", addedDefenseReports);
    addedDefenseReports = 0;
}

static const char* MessagesOf(bool system) { return system ? "unread_system_messages" : "unread_messages"; }

void NotificationRegistry::AddMessageNotification(bool system, int count) {
    AddToSequence(MessagesOf(system), count);
    (system ? SystemMessageNotifications : DirectMessageNotifications) += count;
}
void NotificationRegistry::RemoveMessageNotification(bool system) {
    // A reference, so that the counter of the chosen kind is changed in place. It stops at 0.
    int& unread = system ? SystemMessageNotifications : DirectMessageNotifications;
    unread = std::max(unread - 1, 0);
    RemoveFromSequence(MessagesOf(system), 1);
}
// The exchange hands over the old count and leaves 0 behind, so a second call has nothing to take
// off.
void NotificationRegistry::RemoveAllMessageNotifications(bool system) {
    RemoveFromSequence(MessagesOf(system),
                       std::exchange(system ? SystemMessageNotifications : DirectMessageNotifications, 0));
}
void NotificationRegistry::AddToMessages() { AddToSequence("unread_messages", 1); }

// ---- News ----------------------------------------------------------------------------------------------------------

static void GlowForNews(bool glows) {
    // The home screen or its indicator may not exist yet; then nothing glows and the badge is the
    // only sign.
    Ref<HomeUI> home = HudManager::Instance ? HudManager::Instance->Home : nullptr;
    if (home && home->newsEdgeIndicator) home->newsEdgeIndicator->OnManageIndicator(glows);
}

void NotificationRegistry::CheckForNews() {
    LatestNews::Ask([registry = Ref(this)](const Shared<LatestNews>& news) {
        // The answer may come late, so the registry is tested again before it is used.
        if (!registry || !news) return;
        // Any date other than the stored one counts as news, not just a later one. The badge is
        // added during the tutorial as well, but the glow waits until the tutorial is done.
        if (std::string date = ToText(news->date); date != Settings::Text("news_date")) {
            registry->lastDate = date;
            registry->AddToSequence("news", 1);
            if (Tutorial::IsDone()) GlowForNews(true);
        }
        // Judged apart from the date, so a popup can be passed on even when the news itself is
        // known.
        if (!news->popup.empty() && news->popup != Settings::Text("patch_value"))
            PendingPopups::NewPatchUpdateURL = news->popup;
    });
}
void NotificationRegistry::RemoveNewsNotif() {
    RemoveFromSequence("news", NotificationLibrary.Get("Home/News", 0));
    GlowForNews(false);
}

// ---- Who wants to join the family ----------------------------------------------------------------------------------

static constexpr const char* JoinRequests = "family_join_requests";

void NotificationRegistry::AddJoinRequestNotif(int amount) { AddToSequence(JoinRequests, amount); }
void NotificationRegistry::RemoveJoinRequestNotif_Single() { RemoveFromSequence(JoinRequests, 1); }
// Clears the whole count, then stores the time of the newest request. Requests created at 100, 250
// and 180 store 250. With no requests, newest stays 0 and the stored time is left as it was.
void NotificationRegistry::RemoveJoinRequestNotif() {
    RemoveFromSequence(JoinRequests, NotificationLibrary.Get("Family/JoinRequests", 0));
    auto features = Velmo::Game::Instance->Features;
    if (!features || !features->AllianceJoinAccept) return;
    int64_t newest = 0;
    for (auto& request : features->AllianceJoinAccept->AllData) newest = std::max(newest, request->createdAt);
    if (newest > 0) Player::Current()->SetDynamicVariableValue("last_join_request", ToText(newest));
}

// ---- Avatars -------------------------------------------------------------------------------------------------------

void NotificationRegistry::CheckAvatarNotifications(bool didOpenView) {
    constexpr const char *file = "AvatarNotifications", *badge = "new_avatar";
    auto saved = FileSaveManager::LoadSettings<SavedNotificationDataContainer>(file);
    if (didOpenView) {
        // Opening the view settles each waiting entry: its mark goes to 0 and its own badge is
        // removed by id. Entries already at 0 are passed over, and the avatars stay in the record
        // as known.
        for (auto& entry : saved.Notifications)
            if (std::exchange(entry.notifs, 0) > 0) RemoveFromSequence(badge, 1, 1, entry.id);
        return FileSaveManager::SaveRecord(saved, file);
    }
    for (auto& avatar : Managers::Collection()->GetAllItemsByType(CollectionItemType::avatars)) {
        // Avatars not yet owned are left out of the record, so they still count as new on the day
        // they are gained.
        if (!avatar->isOwned() || Contains(defaultAvatars, avatar->itemId)) continue;
        // Must be asked before the next line, which creates the entry and would make every avatar
        // look known.
        bool isNew = !saved.Contains(avatar->itemId);
        SavedNotificationData& entry = saved.GetFirstOrAddDefault(avatar->itemId);
        entry.max = 1;
        if (isNew) entry.notifs = 1;
        // A known avatar whose mark is still 1 gets its badge again, so it lasts over a restart
        // until the view is opened.
        if (entry.notifs > 0) AddToSequence(badge, 1, 1, entry.id, true);
    }
    FileSaveManager::SaveRecord(saved, file);
}
