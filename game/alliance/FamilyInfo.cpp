/*
 * Answers questions about one family from the lists it holds and applies changes to them: members
 * and roles, perks, revenges, experience and the gift badge. Lookups walk the lists and give null,
 * -1 or false when nothing matches, and the role and takeover checks build on them. Removal
 * reaches furthest: RemoveMember notes when a boss goes, drops the entry and raises
 * OnRemoveMember, and if the player was the one removed it runs LeaveSquad. LeaveSquad detaches
 * the family from the player first and then clears requests, badges, chat and windows, so that
 * whatever runs there finds no family.
 */
#include "game/alliance/FamilyInfo.h"

#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/UnitDonations.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/Features.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/VillageDocuments.h"
#include "game/events/jobs/JobManager.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringPopup.h"
#include "game/hud/UIWindowValidate.h"
#include "game/rules/Families.h"
#include "game/social/ChatContainer.h"
#include "game/social/ChatManager.h"
#include "game/social/ChatRecords.h"
#include "game/social/SimpleChatManager.h"
#include "game/social/UIQuickChat.h"
#include "game/social/UIWindowProfile.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/UIWindow.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(JoinRequestData, count, list)
FIELDS(FamilyInfo_CachedHR, id, pID, level)
FIELDS(FamilyInfo_ExchangeHistoryData, user, timestamp, type, key, claimed)
FIELDS(FamilyShopItemData, itemId, slotNumber, createdAt, addedBy, isBought, weaponLevel, familyCash)
FIELDS(FamilyShopHistoryItemData, userId, date, price, currency, itemId, itemType, amount)
FIELDS(FamilyShopRequestData, itemId, requestedBy)
FIELDS(FamilyInfo, id, name, tag, description, emblem, type, level, experiance, min_power, power, goldCoins,
       blackCredits, techPoints, godfatherLeaveDate, maxMembers, max_members, weekDealResetDate, completionScore,
       giftCount, joinRequestCount, flag, elo, members, perks, cachedHelpRequests, helpRequests, familyShopItems,
       shopHistory, requestedShopItems, revenges, exchanges, bounties)

Lasting<Event<>> FamilyInfo::OnRemoveMember;
Session<int> FamilyInfo::_helpRequestCount;

Shared<FamilyMember> FamilyInfo::GetMemberById(const std::string& id) const {
    // Find gives a pointer to the list's entry, or null, so it is tested before the shared pointer
    // behind it is copied out.
    auto found = members.Find([&](auto& entry) { return entry->id == id; });
    return found ? *found : nullptr;
}
Shared<FamilyMember> FamilyInfo::GetCurrentPlayerMemberInfo() const {
    // Null when the player is not in this family, as with another family shown on a screen;
    // isMember rests on that.
    auto found = members.Find([&](auto& entry) { return Player::HasThisId(entry->id); });
    return found ? *found : nullptr;
}
bool FamilyInfo::isMember() const { return bool(GetCurrentPlayerMemberInfo()); }
int FamilyInfo::GetStatusIdByPlayerId(const std::string& playerId) const {
    auto member = GetMemberById(playerId);
    // -1 stands for "not a member", so a newcomer compares as having a different role from the one
    // just pushed.
    return member ? member->status : -1;
}
Shared<FamilyMember> FamilyInfo::GetBoss() const {
    // The first entry with the boss role counts. Null means that the family has no boss at
    // present, which CanTakeOver treats as a case of its own.
    auto found = members.Find([&](auto& entry) { return entry->status == AllianceRoles::BOSS; });
    return found ? *found : nullptr;
}
int FamilyInfo::CommanderCount() const {
    return members.Where([](auto& member) { return member->status == AllianceRoles::COMMANDER; }).Count();
}
int FamilyInfo::OfficerCount() const {
    return members.Where([](auto& member) { return member->status == AllianceRoles::OFFICER; }).Count();
}
bool FamilyInfo::FamilyHasAdviser() const {
    return members.Any([](auto& member) { return member->status == AllianceRoles::ADVISER; });
}
bool FamilyInfo::HasRoomFor(int role) const {
    // Asked before one more member gets the role, hence the strict comparison: with a limit of 4,
    // three officers leave room and four do not. An adviser can be there once, and roles not named
    // here have no limit.
    return role == AllianceRoles::ADVISER     ? !FamilyHasAdviser()
           : role == AllianceRoles::COMMANDER ? CommanderCount() < Rules::MostCommanders
           : role == AllianceRoles::OFFICER   ? OfficerCount() < Rules::MostOfficers
                                              : true;
}
Shared<FamilyPerk> FamilyInfo::GetFamilyPerkById(const std::string& id) const {
    auto found = perks.Find([&](auto& entry) { return entry->id == id; });
    return found ? *found : nullptr;
}
Shared<HelpRequest> FamilyInfo::GetHelpRequestById(const std::string& id) const {
    auto found = helpRequests.Find([&](auto& entry) { return entry->id == id; });
    return found ? *found : nullptr;
}
// Finds the revenge entry of one defeat. The replay's id is the key, so there is at most one entry
// for each defeat as long as entries come in through MarkForRevenge.
static Shared<RevengesJson> RevengeFor(const FamilyInfo& family, const std::string& replayId) {
    auto found = family.revenges.Find([&](auto& entry) { return entry->replyId == replayId; });
    return found ? *found : nullptr;
}
bool FamilyInfo::DidCurrentPlayerAlreadyAttacked(const std::string& replayId) const {
    auto revenge = RevengeFor(*this, replayId);
    // A defeat that nobody has marked for revenge gives false, the same as one the player has not
    // avenged yet.
    return revenge && revenge->revengesMade.Any([](auto& id) { return Player::HasThisId(id); });
}
void FamilyInfo::MarkForRevenge(const ServerChatResponse& call) {
    // The call must carry metadata and a user, as both are dereferenced here without a test; only
    // the target player may be absent.
    auto& defeat = *call.metadata;
    // A second call for the same defeat is ignored. Adding it again would put an entry with an
    // empty revengesMade beside the one that already knows who attacked.
    if (!defeat.targetPlayer || RevengeFor(*this, defeat.replyId)) return;
    auto target = New<RevengesPlayer>(defeat.targetPlayer->id, defeat.targetPlayer->name);
    revenges.Add(New<RevengesJson>(defeat.replyId, ToText(call.time), call.user->id, target));
}
void FamilyInfo::AddAttackToRevengeList(const std::string& replayId, const std::string& playerId) {
    // An attack for a replay that is not in the list is dropped. The same player may be added
    // twice, which does not matter to the lookup, as it asks whether the id occurs at all.
    if (auto revenge = RevengeFor(*this, replayId)) revenge->revengesMade.Add(playerId);
}

bool FamilyInfo::CanTakeOver(int64_t& timeRemaining, bool& isOnlineNow) const {
    auto boss = GetBoss();
    // Both results are set before the first return, so the caller can read them whatever the
    // answer is. While the boss is online the answer is no, with 0 seconds left.
    timeRemaining = 0;
    isOnlineNow = boss && boss->isOnline;
    if (isOnlineNow) return false;
    auto limits = Player::Current()->familyOvertakeSettings();
    int64_t now = TimeHelper::GameTimestamp();
    // Two different clocks apply: with a boss it runs from the last login, without one from the
    // moment the boss left. Missing settings pass a timeout of 0 to the rule.
    auto way = boss ? Rules::FromAbsentBoss(now, boss->last_login, limits ? limits->inactiveGodfatherTimeout : 0)
                    : Rules::AfterBossLeft(now, godfatherLeaveDate, limits ? limits->godfatherLeaveTimeout : 0);
    timeRemaining = way.secondsLeft;
    return way.allowed;
}

// ---- Changes -------------------------------------------------------------------------------------------------------

bool FamilyInfo::UpdateOrAddMemberById(const Shared<FamilyMember>& data) {
    // Points at the list's own slot, so the assignment below swaps the whole member object in
    // place and keeps its position. Whoever still holds the former object does not see the new
    // data.
    auto known = members.Find([&](auto& entry) { return entry->id == data->id; });
    known ? void(*known = data) : void(members.Add(data));
    return !known;
}
void FamilyInfo::RemoveMember(const std::string& id, const std::string& reason) {
    std::string gone = id;  // may be a field of the member
    // Has to come before the removal, because the role is looked up in the list. The noted time is
    // what CanTakeOver counts from once there is no boss.
    if (GetStatusIdByPlayerId(gone) == AllianceRoles::BOSS) godfatherLeaveDate = TimeHelper::GameTimestamp();
    members.RemoveAll([&](auto& entry) { return entry->id == gone; });
    // Raised for any id, even one that was not in the list, and before the player's own departure
    // is handled, so listeners still find the family attached to the player.
    OnRemoveMember.Raise();
    if (!Player::HasThisId(gone)) return;
    // The message is left out when the player has no family any more, but the clean-up below runs
    // all the same.
    if (Player::Family()) SystemMessages::AddMessage(Words("info_familyKick", name));
    LeaveSquad(true);
}

static void ForgetFamilyChat() {
    // The mini chat on the home screen is cleared on its own, as it may exist while there is no
    // ChatManager, and the other way round.
    if (auto home = GameUI::Home()) {
        if (home->QuickChat()) home->QuickChat()->RemoveAllMessages();
        home->SetMiniChatText(Words("tap_to_chat"));
    }
    auto chat = ChatManager::Instance;
    if (!chat) return;
    chat->ClearFamilyChat();
    if (chat->isOpen()) chat->HideChat();
}
// What shows the family, or does something with it.
static void CloseFamilyWindows() {
    // Windows are told apart by these names through IsKindOf, so a new or renamed family window
    // needs its name here to be closed when the player is removed.
    static const List<const char*> names{"UIWindowFamilyInfo",
                                         "UIWindowFamilyMembers",
                                         "UIPopupFamilyOptions",
                                         "UIWindowFamilyMemberTree",
                                         "UIWindowFamilyDonations",
                                         "UIPopupFamilyHelp",
                                         "UIWindowCreateFamily",
                                         "UIWindowBenefitTree",
                                         "UIPopupFamilyBenefits",
                                         "UIPopupReroll",
                                         "UIWindowFamilyRevenge",
                                         "UIWindowFamilyFlag",
                                         "UIPopupFamilyGifts",
                                         "WindowBuyAlliancePack",
                                         "UIWindowFamilyShop",
                                         "UIPopupShopHistory",
                                         "UIWindowFamilyBounties",
                                         "UIWindowBountyLeaderboard",
                                         "UIwindowFamilyLeaderboard",
                                         "UIWindowPerkDonationCooldown",
                                         "UIPopupSendTroops",
                                         "UIWindowRequestTroopMessage",
                                         "PopupAllianceWarReplays",
                                         "UIWindowAllianceWar",
                                         "AllianceWarRegistration",
                                         "PopupAllianceWarRegistrationView",
                                         "UIWindowAllianceShowdownEvent",
                                         "UIWindowAllianceShowdownTop",
                                         "UIWindowAllianceChallengeEvent",
                                         "UIWindowXmasChallengeEvent"};
    auto question = GameUI::GetWindow<UIWindowValidate>();
    // The loop walks a copy of the list, so closing a window may change AllWindows without
    // disturbing it.
    for (auto& window : List<Ref<UIWindow>>(GameUI::AllWindows)) {
        if (!window || !window->isOpen() || !names.Any([&](auto* name) { return window->IsKindOf(name); })) continue;
        window->Close();
        if (question->isOpen()) question->Close();  // it was asked there
    }
    HoveringPopups::CloseAll();
}
Ptr<Velmo::Building> FamilyInfo::Hideout() {
    // Without a home world, or with no hideout built there, the result is null, and callers have
    // to test it.
    auto home = Player::PrimaryWorld();
    return home ? home->GetBuildingByType(BuildingType::FamilyHideout) : nullptr;
}

// The hub lets go of this very family.
void FamilyInfo::LeaveSquad(bool kicked) {
    // Keeps the family alive until the end of this method. SetFamily({}) below may release the
    // last other reference, and the members used afterwards would go with it.
    Shared<FamilyInfo> left = Player::Family();
    std::string leftName = name;
    auto hub = Velmo::Game::Instance;
    // Comes before the clean-up, so that chat, windows and events that ask for Player::Family() no
    // longer get this one.
    Player::SetFamily({});
    hub->RemoveFamilyName();
    if (auto features = hub->Features) {
        features->AllianceJoinAccept->RemoveAll();
        features->AllianceUnitDonations->RemoveAll();
    }
    if (auto badges = NotificationRegistry::Instance) badges->RemoveJoinRequestNotif();
    Guard("family chat", ForgetFamilyChat);
    // A removed player keeps windows that have nothing to do with the family, and RemoveMember has
    // already told them why. On leaving or disbanding, the message is shown here and every window
    // closes.
    if (kicked) {
        CloseFamilyWindows();
        GameUI::GetWindow<UIWindowProfile>()->RefreshForChanges();
    } else {
        SystemMessages::AddMessage(Words("info_familyLeft", leftName));
        GameUI::CloseAllWindows();
    }
    if (HudManager::Instance) HudManager::Instance->RefreshHud();
    // Last of all, so that listeners work out their bounty state with the family already gone.
    JobManager::BountyProgressEvent.Raise();
}

void FamilyInfo::SetNewBoss() {
    // Demotion comes first: if the player were promoted before this loop, it would take the new
    // role away again. When the player is not a member, the family ends up without a boss.
    for (auto& member : members)
        if (member->status == AllianceRoles::BOSS) member->status = AllianceRoles::GetBossDemotionRank();
    if (auto me = GetCurrentPlayerMemberInfo()) me->status = AllianceRoles::BOSS;
}

void FamilyInfo::UpdatePerk(const Shared<FamilyUpdateResponse>& responseData) {
    auto news = responseData->data;
    // A response without data leaves the perks as they are.
    if (!news) return;
    for (auto& perk : perks) {
        if (perk->id != responseData->perkId) continue;
        perk->level = news->level;
        perk->perk_points = news->perk_points;
        perk->upgradeStartDate = news->upgradeStartDate;
        perk->upgradeEndDate = news->upgradeEndDate;
        // The flag is only ever switched on here. A perk stops being the favourite when another
        // one takes its place, not when its own news says false.
        if (!perk->favorite && news->favorite) SetFavoritePerkById(perk->id);
    }
}
void FamilyInfo::SetFavoritePerkById(const std::string& id) {
    // Rewrites the flag on every perk, which leaves one favourite at a time; an id that matches no
    // perk leaves none.
    for (auto& perk : perks) perk->favorite = perk->id == id;
}
void FamilyInfo::UpdatePerkUpgradeById(const std::string& id, int64_t start, int64_t end) {
    for (auto& perk : perks) {
        if (perk->id != id) continue;
        // Sets just the two times; level and points stay until UpdatePerk brings them.
        perk->upgradeStartDate = start;
        perk->upgradeEndDate = end;
    }
}
void FamilyInfo::UpdateXp(const Shared<FamilyUpdateResponse>& responseData) {
    if (!responseData->data) return;
    // These are new totals, not amounts to add, so applying the same response twice does no harm.
    level = responseData->data->level;
    experiance = responseData->data->experiance;
}

void FamilyInfo::InitGiftNotifications() {
    // Adds the whole count to the badge, so calling it twice without a reset between would count
    // the gifts double.
    if (auto badges = NotificationRegistry::Instance) badges->AddToSequence("family_gifts", giftCount);
}
void FamilyInfo::ResetGiftNotifications() {
    // The badge gives back exactly what was added: 3 gifts at the start and 1 pushed later make 4
    // to remove. The count must be cleared after this, or there would be 0 to remove.
    if (auto badges = NotificationRegistry::Instance) badges->RemoveFromSequence("family_gifts", giftCount);
    giftCount = 0;
}
