/*
 * Applies the server's pushes about the player's family and does what follows when the player
 * joins one. OnSquadUpdatedMessage looks up the push's type in the Kinds table and runs the
 * function found there, which changes the FamilyInfo or hands the push to those who keep benefits,
 * bounties, donations or join requests. Data is changed first and the windows that show it are
 * refreshed after. Then the hideout, the overview and the current window are renewed, except after
 * a disband. OnJoinedFamily stands outside the table and replaces an open joining window with the
 * family's own.
 */
#include "game/account/Analytics.h"
#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/GiftManager.h"
#include "game/alliance/UIPopupFamilyBenefits.h"
#include "game/alliance/UIPopupFamilyGifts.h"
#include "game/alliance/UIPopupFamilyHelp.h"
#include "game/alliance/UIPopupFamilyOptions.h"
#include "game/alliance/UIPopupNewAliance.h"
#include "game/alliance/UIWindowBenefitTree.h"
#include "game/alliance/UIWindowBestFamilies.h"
#include "game/alliance/UIWindowCreateFamily.h"
#include "game/alliance/UIWindowFamilyBasicInfo.h"
#include "game/alliance/UIWindowFamilyDonations.h"
#include "game/alliance/UIWindowFamilyInfo.h"
#include "game/alliance/UIWindowFamilyInvite.h"
#include "game/alliance/UIWindowFamilyMemberTree.h"
#include "game/alliance/UIWindowFamilyMembers.h"
#include "game/alliance/UIWindowFamilyShop.h"
#include "game/alliance/UIWindowJoinFamily.h"
#include "game/alliance/UnitDonations.h"
#include "game/alliance/war/PopupAllianceWarRegistrationView.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/Features.h"
#include "game/data/player/Player.h"
#include "game/events/jobs/JobManager.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringFamily.h"
#include "game/hud/HoveringPeople.h"
#include "game/hud/UIMiniPopupNewMessage.h"
#include "game/hud/UIWindowOverview.h"
#include "game/social/ChatContainer.h"
#include "game/social/ChatManager.h"
#include "game/social/SimpleChatManager.h"
#include "game/social/UIWindowMessages.h"
#include "game/social/UIWindowProfile.h"
#include "game/social/UIWindowSendMessage.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Building.h"

// What the server tells about the player's family, by its kind.
using Push = const Json&;
using Action = void (*)(FamilyInfo& family, Push push);

static Ptr<FamilyBenefits> Benefits() { return Managers::Benefits(); }
template <class T>
static Shared<T> Read(Push json) {
    // Gives a new shared object for each push, which can go straight into the family's lists.
    return New<T>(FromJson<T>(json));
}

template <class... Windows>
static void RefreshOpen() {
    // The pack becomes a list of base pointers, so windows of different types go through one loop.
    // Closed windows are left alone.
    for (Ptr<UIWindow> window : {Ptr<UIWindow>(GameUI::GetWindow<Windows>())...})
        if (window && window->isOpen()) window->RefreshForChanges();  // none is there while the game loads
}

// ---- Members -------------------------------------------------------------------------------------------------------

static void RefreshMembers() {
    RefreshOpen<UIWindowFamilyMembers, UIWindowFamilyMemberTree, UIWindowFamilyInfo, AllianceWarRegistration,
                PopupAllianceWarRegistrationView, UIWindowProfile>();
    // The windows above are refreshed even while there is no chat.
    auto chat = ChatManager::Instance;
    if (!chat) return;
    chat->ShowOnline();
    chat->simpleManager->GetContainer(RoomType::alliance)->RefreshVisible();  // it tells roles, and who may answer
}
static void CountTrophies(FamilyInfo& family) {
    // Summed anew from the members instead of corrected by differences, so it holds after adding,
    // replacing and removing alike. A family without members gets 0.
    family.elo->current = 0;
    for (auto& member : family.members) family.elo->current += int(member->rank);
}
// They offer what was possible in the role before.
static void CloseMenusOf(const std::string& member) {
    // The menu is closed only if it belongs to this member; one that is open for somebody else
    // stays.
    if (auto menu = HoveringPopups::FamilyAdministration(); menu->IsOpen && menu->_userId == member) menu->Close();
    if (auto menu = HoveringPopups::User(); menu->IsOpen && menu->_userId == member) menu->Close();
}
// What they have said stands under their new name.
static void RenameInChat(const FamilyMember& member) {
    if (!ChatManager::Instance) return;
    for (auto& line : ChatManager::Instance->simpleManager->GetContainer(RoomType::alliance)->_rows) {
        if (!line->user || line->user->id != member.id) continue;
        // Must come before the name is replaced: a system line whose text is just the name is
        // recognised by comparing it with the old one.
        if (line->systemMessage && line->msg == line->user->name) line->msg = member.name;
        line->user->name = member.name;
    }
}
static void TakeMember(FamilyInfo& family, Push push) {
    auto member = Read<FamilyMember>(push["data"]);
    RenameInChat(*member);
    // Read before the member is stored, since UpdateOrAddMemberById replaces the entry that holds
    // the old role. For a newcomer the old role is -1, so joining counts as a change too.
    bool hasOtherRole = family.GetStatusIdByPlayerId(member->id) != member->status;
    bool hasOtherRights = hasOtherRole && Player::HasThisId(member->id);
    family.UpdateOrAddMemberById(member);
    // Comes before the refresh, so that the windows show the new sum.
    CountTrophies(family);
    RefreshMembers();
    if (hasOtherRole) CloseMenusOf(member->id);
    // What follows depends on the player's own role, so changes to other members stop here.
    if (!hasOtherRights) return;
    RefreshOpen<UIWindowFamilyShop, UIWindowFamilyDonations, UIWindowBenefitTree, UIPopupFamilyOptions>();
    if (auto badges = NotificationRegistry::Instance) badges->CheckAllianceWarNotifications();  // who may register
}
static void RemoveMember(FamilyInfo& family, Push push) {
    // If the id is the player's, this detaches the family from the player; the steps after it
    // still work on the object, which OnSquadUpdatedMessage holds until the push is done.
    family.RemoveMember(push["data"]["id"].Text(), push["data"]["reason"].Text());
    CountTrophies(family);
    RefreshMembers();
}

// ---- The family itself ---------------------------------------------------------------------------------------------

static void TakeSettings(FamilyInfo& family, Push push) {
    auto edit = FromJson<FamilyDataEditResponse>(push["data"]);
    // "-" for texts and -1 for numbers mean "unchanged", so 0 and an empty text are real values: a
    // min_power of 0 is stored, while -1 keeps the old one.
    auto text = [](std::string& value, const std::string& given) {
        if (given != "-") value = given;
    };
    auto number = [](int& value, int given) {
        if (given != -1) value = given;
    };
    text(family.description, edit.description);
    number(family.min_power, edit.min_power);
    number(family.type, edit.type);
    text(family.emblem, edit.image_icon);
    if (edit.elo) family.elo->current = edit.elo->current;
    if (edit.power) family.power = edit.power->current;
    // This one is a difference and not a total: 500 with a familyCash of -200 becomes 300. Tech
    // points and black credits next to it are replaced.
    family.goldCoins += edit.familyCash;
    number(family.techPoints, edit.techPoints);
    number(family.blackCredits, edit.blackCredits);
    text(family.flag, edit.flag);
    text(family.name, edit.name);
    text(family.tag, edit.tag);
    // The emblem may come in two fields. This one is applied after image_icon, so it wins when
    // both are given.
    text(family.emblem, edit.emblem);
    // A list of members replaces the old one as a whole, so the former member objects are no
    // longer those of the family.
    if (Json members = push["data"]["members"]; members.Present()) {
        family.members = FromJson<List<Shared<FamilyMember>>>(members);
        RefreshMembers();
    }
    RefreshOpen<UIWindowFamilyInfo, UIWindowFamilyShop, UIWindowFamilyDonations, UIWindowBenefitTree>();
    // The mere presence of the key counts here, whatever its value.
    if (push["data"].Has("trade")) GameUI::GetWindow<UIWindowFamilyShop>()->OnOthersTraded();
}
static void TakeMemberLimit(FamilyInfo& family, Push push) {
    // The limit stands at the top of the push, not under "data". Both fields are set because
    // MemberLimit takes the larger: lowering only one from 50 to 40 would leave the limit at 50.
    if (push.Has("maxMembers")) family.maxMembers = family.max_members = push["maxMembers"].Int();
    RefreshMembers();
}
static void TakeTechPoints(FamilyInfo& family, Push push) {
    // An amount to add, unlike the tech points in the settings: 50 and a push of 10 make 60.
    family.techPoints += push["data"]["amount"].Int();
    if (auto tree = GameUI::GetWindow<UIWindowBenefitTree>(); tree->isOpen()) tree->UpdateTechPoints();
    RefreshOpen<UIWindowFamilyShop>();
}
static void TakeShopItem(FamilyInfo& family, Push push) {
    family.familyShopItems.Add(Read<FamilyShopItemData>(push["data"]));
    // The item brings the cash that is left, so it replaces the old value, and no price is
    // subtracted.
    family.goldCoins = family.familyShopItems.Last()->familyCash;
}
static void TakePerk(FamilyInfo& family, Push push) {
    // Reads the whole push, as UpdatePerk needs the perkId beside the data.
    family.UpdatePerk(Read<FamilyUpdateResponse>(push));
    // Here the price is taken off instead: 500 with a boostPrice of 120 leaves 380.
    family.goldCoins -= push["data"]["boostPrice"].Int();
    GameUI::GetWindow<UIWindowFamilyDonations>()->Refresh();
    RefreshOpen<UIWindowFamilyShop>();
}

// ---- Requests ------------------------------------------------------------------------------------------------------

static void TakeHelpRequest(FamilyInfo& family, Push push) {
    family.UpdateOrAddHelpRequest(Read<HelpRequest>(push["data"]));
    RefreshOpen<UIPopupFamilyHelp>();
}
static void TakeHelp(FamilyInfo& family, Push push) {
    // OnHelped ignores a request that is not in the list; the popup is refreshed either way.
    family.OnHelped(FromJson<FamilyUpdateResponse>(push["data"]));
    RefreshOpen<UIPopupFamilyHelp>();
}
static void DropHelpRequest(FamilyInfo& family, Push push) {
    // The request goes only when its process has finished; any other change just refreshes the
    // popup.
    if (push["data"]["processFinished"].Bool()) family.RemoveHelpRequestById(push["data"]["requestId"].Text());
    RefreshOpen<UIPopupFamilyHelp>();
}
static void DropJoinRequests(FamilyInfo&, Push push) {
    // The list of seen requests is needed twice, for the store of join requests and for their
    // lines in the chat.
    auto seen = FromJson<FamilySeenJoinRequest>(push).invites;
    Velmo::Game::Instance->Features->AllianceJoinAccept->Remove(seen);
    if (ChatManager::Instance) ChatManager::Instance->simpleManager->OnRemoveAllianceJoinRequest(seen);
    RefreshOpen<UIPopupFamilyOptions>();
}
// The method is a template argument, so each use in the table becomes a plain function that fits
// Action and needs no capture.
template <void (AllianceUnitDonations::*Take)(Push)>
static void TellDonations(FamilyInfo&, Push push) {
    (*Velmo::Game::Instance->Features->AllianceUnitDonations.*Take)(push);
}

// ---- Benefits, gifts, bounties -------------------------------------------------------------------------------------

static void TakeCooldown(Push push) {
    // The key is optional; without it a running cooldown stays as it is.
    if (push.Has("benefitCooldown"))
        Benefits()->UpdateCooldownFromBenefitId(push["id"].Text(), push["benefitCooldown"].Long());
}
static void TakeProject(FamilyInfo&, Push push) {
    Benefits()->AddBenefit(Read<BenefitUserItemData>(push));
    RefreshOpen<UIPopupFamilyBenefits>();
}
static void TakeBenefit(FamilyInfo&, Push push) {
    GameUI::GetWindow<UIWindowBenefitTree>()->OnBuySuccess(push["data"]["id"].Text(), push["data"]["level"].Int());
    GameUI::GetWindow<UIWindowFamilyShop>()->OnOthersTraded();  // it may offer more now
}
static void TakeContribution(FamilyInfo& family, Push push) {
    // Each part is applied only if the push has it. With level 0 and a contribution of 20, the
    // benefit itself stays and only the contribution changes.
    if (push["level"].Int() > 0) Benefits()->UpdateBenefit(Read<BenefitUserItemDataNew>(push));
    if (push.Has("contribution")) Benefits()->SetContribution(push["id"].Text(), push["contribution"].Int());
    TakeCooldown(push);
    if (push.Has("completionScore")) family.completionScore = push["completionScore"].Int();
    RefreshOpen<UIPopupFamilyBenefits, UIWindowBenefitTree>();
}
static void RevokeBenefit(FamilyInfo&, Push push) {
    Benefits()->RemoveBenefit(push["id"].Text());
    // Comes after the removal, as a revoked benefit can still bring a cooldown.
    TakeCooldown(push);
    RefreshOpen<UIPopupFamilyBenefits>();
}
static void TakeBenefitPool(FamilyInfo&, Push push) {
    // A category without a branch is ignored; otherwise the new pool replaces the old one
    // completely.
    if (auto branch = Benefits()->GetBranch(push["category"].Text()))
        branch->pool = FromJson<List<std::string>>(push["benefits"]);
    RefreshOpen<UIPopupFamilyBenefits>();
}
static void TakeGift(FamilyInfo& family, Push push) {
    // Count and badge rise together by 1, because ResetGiftNotifications later takes giftCount off
    // the badge.
    family.giftCount++;
    if (auto badges = NotificationRegistry::Instance) badges->AddToSequence("family_gifts", 1);
    GameUI::GetWindow<UIPopupFamilyGifts>()->OnNewGiftReceived(Read<GiftItemData>(push["data"]));
}
// A template flag instead of a parameter, so that new and updated packs can both stand in the
// table as plain functions.
template <bool isNew>
static void TakeBounties(FamilyInfo&, Push push) {
    Managers::Jobs()->OnBountyUpdate(push, isNew);
    JobManager::BountyProgressEvent.Raise();
}

// Connects each kind of push with its function; the entries must not capture anything, as Action
// is a plain function pointer. Kinds with an empty body change no data, but being listed they
// still lead to the general refresh, which an unlisted kind does not.
static const Map<std::string, Action> Kinds{
    {"AddMember", TakeMember},
    {"UpdateMember", TakeMember},
    {"RemoveMember", RemoveMember},
    {"kick-member", RemoveMember},
    {"MemberWentOffline", [](FamilyInfo&, Push) {}},
    {"Disband", [](FamilyInfo& family, Push) { family.LeaveSquad(false); }},
    {"SquadDataUpdated", TakeSettings},
    {"EditSquadData", [](FamilyInfo&, Push) {}},
    {"UpdateMaxMembers", TakeMemberLimit},
    {"UpdatePower", [](FamilyInfo& family, Push push) { family.power = push["data"]["currentPower"].Long(); }},
    {"SquadExperianceChange", [](FamilyInfo& family, Push push) { family.UpdateXp(Read<FamilyUpdateResponse>(push)); }},
    {"UpdateFamilyTechPoints", TakeTechPoints},
    {"UpdateShopItems", TakeShopItem},
    {"PerkUpdate", TakePerk},
    {"PerkBoost", TakePerk},
    {"HelpRequestCreated", TakeHelpRequest},
    {"HelpRequestUpdated", TakeHelp},
    {"HelpRequestModified", DropHelpRequest},
    {"NewJoinRequest",
     [](FamilyInfo&, Push push) { Velmo::Game::Instance->Features->AllianceJoinAccept->OnExtraDataReceived(push); }},
    {"SeenJoinRequests", DropJoinRequests},
    {"CreateUnitDonation", TellDonations<&AllianceUnitDonations::CreateDonation>},
    {"UpdateDonationRequest", TellDonations<&AllianceUnitDonations::UpdateDonation>},
    {"RemoveUnitDonation", TellDonations<&AllianceUnitDonations::RemoveDonation>},
    {"ChooseFamilyBenefit", TakeProject},
    {"BenefitUpdate", TakeBenefit},
    {"ContributeFamilyBenefit", TakeContribution},
    {"RevokeFamilyBenefit", RevokeBenefit},
    {"NewFamilyBenefitPool", TakeBenefitPool},
    {"NewGift", TakeGift},
    {"NewBountyPack", TakeBounties<true>},
    {"UpdateBountyPack", TakeBounties<false>},
    {"UpdateBountiesPack", [](FamilyInfo&, Push push) { Managers::Jobs()->OnFamilyBountiesUpdate(push); }}};

void FamilyInfo::OnSquadUpdatedMessage(const Json& serverData) {
    std::string kind = serverData["type"].Text();
    // A kind that is not in the table ends here, without a refresh.
    auto action = Kinds.Find(kind);
    if (!action) return;
    auto held = Player::Family();  // the push may end it
    (*action)(*this, serverData);
    // LeaveSquad has already closed the windows and refreshed the display. A player who was
    // removed from the family does go on, so the hideout is renewed without it.
    if (kind == "Disband") return;
    if (auto hideout = Hideout()) hideout->InitAmountIndicator();  // shows the flag, and who needs help
    RefreshOpen<UIWindowOverview>();
    GameUI::RefreshCurrentWindow();
}

// ---- The player has joined -----------------------------------------------------------------------------------------

static void ShowFamily() { GameUI::GetWindow<UIWindowFamilyInfo>()->OpenWithData(Player::Family(), false); }
void FamilyInfo::OnJoinedFamily() {
    auto family = GameUI::GetWindow<UIWindowFamilyInfo>();
    Ptr<UIWindow> left = nullptr;
    bool isWriting = GameUI::GetWindow<UIWindowSendMessage>()->isOpen();  // a letter, which would be lost
    // The first open window in this order is taken and no other is closed. While a letter is being
    // written none is taken, so left stays null.
    for (Ptr<UIWindow> window : {Ptr<UIWindow>(GameUI::GetWindow<UIWindowFamilyBasicInfo>()),
                                 Ptr<UIWindow>(GameUI::GetWindow<UIWindowJoinFamily>()),
                                 Ptr<UIWindow>(GameUI::GetWindow<UIWindowBestFamilies>()),
                                 Ptr<UIWindow>(GameUI::GetWindow<UIPopupNewAliance>()),
                                 Ptr<UIWindow>(GameUI::GetWindow<UIWindowCreateFamily>()),
                                 Ptr<UIWindow>(GameUI::GetWindow<UIWindowFamilyInvite>()), Ptr<UIWindow>(family),
                                 Ptr<UIWindow>(GameUI::GetWindow<UIWindowMessages>())})
        if (!left && !isWriting && window->isOpen()) left = window;
    if (left) left->Close();
    if (auto invitation = GameUI::Home() ? GameUI::Home()->newMessage : nullptr) invitation->Close();
    // Who is in the middle of a battle, or of moving something, reads of it only.
    bool isFree = Velmo::Game::Instance->PossibleToShowAnythingOnMainSceen();
    // Three cases: a joining window that was closed is followed by the family's window; if the
    // family's window itself was closed, it is not opened again; and if nothing was closed, it
    // opens only when the player is free.
    if (left ? left != Ptr<UIWindow>(family) : isFree) ShowFamily();

    GameUI::GetWindow<UIWindowProfile>()->RefreshForChanges();
    RefreshOpen<UIWindowOverview>();
    SystemMessages::AddMessage(Words("info_familyJoined", name));
    if (ChatManager::Instance) ChatManager::Instance->RefreshContent();
    // The counterpart of RemoveFamilyName in LeaveSquad.
    Velmo::Game::Instance->SetFamilyName(name);
    GameplayAnalytics::LogAfterTutorialEvent("TUTDONE_ALLIANCE_JOIN");
}
