/*
 * Passes a few badge events straight to the registry's named sequences: a claimed login reward, an
 * arriving message and new join requests. The remaining methods have UNBUILT as their whole body.
 * The parameters and return types are those by which callers reach the registry.
 */
#include "game/ui/badges/NotificationRegistry.h"

// Offers, rewards, messages, reports, news, requests to join, and avatars.

void NotificationRegistry::InitStartupNotifs() { UNBUILT; }
void NotificationRegistry::OnInitWeekly() { UNBUILT; }
void NotificationRegistry::AddGrowthDeal() { UNBUILT; }
void NotificationRegistry::RemoveGrowthDeal() { UNBUILT; }
void NotificationRegistry::AddHammerDeal() { UNBUILT; }
void NotificationRegistry::RemoveHammerDeal() { UNBUILT; }
// UNBUILT also stands as a returned value here, so it has to be an expression that converts to
// bool.
bool NotificationRegistry::UpdateRechargeDeal() { return UNBUILT; }
void NotificationRegistry::CheckCheckValueBundleNotifications() { UNBUILT; }
void NotificationRegistry::OnValueBundlesStoreVisited() { UNBUILT; }
void NotificationRegistry::CheckDailyLoginReward() { UNBUILT; }
void NotificationRegistry::RemoveDailyLoginRewardNotif() { RemoveFromSequence("daily_login_reward", 1); }
void NotificationRegistry::CalculateMultiplayerRewards() { UNBUILT; }

// The one storage for this static member, starting at 0 and shared by whatever uses the registry.
Session<int> NotificationRegistry::addedDefenseReports = 0;
void NotificationRegistry::RefreshReportsAndMessages(const Shared<HomeDataJson>& homeJson) { UNBUILT; }
void NotificationRegistry::SeenAllReports() { UNBUILT; }
void NotificationRegistry::AddMessageNotification(bool system, int count) { UNBUILT; }
void NotificationRegistry::RemoveMessageNotification(bool system) { UNBUILT; }
void NotificationRegistry::RemoveAllMessageNotifications(bool system) { UNBUILT; }
void NotificationRegistry::AddToMessages() { AddToSequence("unread_messages", 1); }
void NotificationRegistry::RemoveNewsNotif() { UNBUILT; }
// Adds as many as the caller passes, unlike the message method above, which adds one per call.
void NotificationRegistry::AddJoinRequestNotif(int amount) { AddToSequence("family_join_requests", amount); }
void NotificationRegistry::RemoveJoinRequestNotif_Single() { UNBUILT; }
void NotificationRegistry::RemoveJoinRequestNotif() { UNBUILT; }
void NotificationRegistry::CheckAvatarNotifications(bool didOpenView) { UNBUILT; }
