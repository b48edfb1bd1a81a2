/*
 * Carries out what a player can do with a family, such as joining, leaving, writing to it,
 * changing its members and taking over its lead, and fills the head of its screens. Requests
 * follow one pattern: conditions are checked, the player confirms where needed, and the local
 * family changes in the answer's callback after success. Callbacks read the family anew through
 * Data() instead of holding on to it. WhyNotJoin gives an objection as text, and Allow turns such
 * a text into the state of a button.
 */
#include "game/alliance/Alliance.h"

#include "engine/text/TextLayout.h"
#include "game/account/Analytics.h"
#include "game/account/UIWindowLinkToSocial.h"
#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIPopupNewAliance.h"
#include "game/alliance/UIWindowCreateFamily.h"
#include "game/alliance/UIWindowFamilyInfo.h"
#include "game/alliance/UnitDonations.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/Features.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/HoveringFamily.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/UIWindowTextInput.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/UIWindowSendMessage.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(AllianceDetails, name, tag, members, rankPoints, minPower, description, privacy, status, avatar, roleIcon,
       isTagEnclosed)
OPERATIONS(AllianceDetails, TakeOver, Leave, ShowStatusInfo, ShowSettings)

Session<std::string> Alliance::LastSelectedMemberId;

Shared<FamilyInfo> Alliance::Data() { return Player::Family(); }

// ---- The family ----------------------------------------------------------------------------------------------------

void Alliance::Edit() {
    GameplayAnalytics::LogUIOpen("Family", "Edit family");
    auto editor = GameUI::GetWindow<UIWindowCreateFamily>();
    // The move starts from the open window, so nothing happens when none is open.
    if (auto open = GameUI::GetCurrentActiveWindow()) open->GoTo(editor, open, [editor] { editor->OpenToEdit(); });
}

static void Write(const std::string& id, const std::string& name, UIWindowSendMessage::MessageType type) {
    auto composer = GameUI::GetWindow<UIWindowSendMessage>();
    auto write = [=] { composer->Open(id, name, type); };
    // With no window to go from, the composer opens directly.
    auto open = GameUI::GetCurrentActiveWindow();
    open ? open->GoTo(composer, open, write) : write();
}
void Alliance::SendMessage() {
    // The player counts as a member too, so fewer than two means nobody else is there.
    if (Data()->members.Count() < 2) return SystemMessages::AddWarningMessage(Words("w_no_other_members"));
    Write("", "", UIWindowSendMessage::MessageType::Family);
}
void Alliance::OnButtonSendMessage(const std::string& id) {
    if (auto member = Data()->GetMemberById(id)) Write(id, member->name, UIWindowSendMessage::MessageType::Private);
}

// A family that lets the player in at once welcomes him itself.
static void TellAccepted(HandledNetworkResponse& answer, const std::string& family) {
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    auto invitation = GameUI::GetWindow<UIPopupNewAliance>();
    // squadData in the answer means that the family itself came along; then there is just an open
    // invitation to close.
    if (answer.responseObject["squadData"].IsNone())
        Player::OnJoinFamilyAcceptedMessage(answer, family);
    else if (invitation->isOpen())
        invitation->Close();
}
static void AskToJoin(const std::string& id, const std::string& name) {
    auto input = GameUI::GetWindow<UIWindowTextInput>();
    auto answered = [id, name](bool accepted, const std::string& text) {
        auto told = [id, name](HandledNetworkResponse& answer) {
            TellAccepted(answer, name);
            if (answer.IsSuccessfull) return;
            // Waits looks in this list. If the id stayed after a failure, WhyNotJoin would keep
            // refusing with error_family5.
            Player::Current()->sentJoinRequestSquads.Remove(id);
            GameUI::RefreshForChanges();  // the player may ask again
        };
        if (accepted) Network::HandledRequest()->RequestSquadJoinInviteAccept(id, text, Free(told));
    };
    auto ask = [input, answered] { input->Open("message_join_squad", "w_textInputJoinFamily", "ok", answered); };
    auto open = GameUI::GetCurrentActiveWindow();
    open ? open->GoTo(input, open, ask) : ask();
}
bool Alliance::HasName() {
    // Without a name change on record the prompt opens as a side effect, and the action that asked
    // is dropped, not resumed from here.
    if (Player::Current()->usernameChanges > 0) return true;
    Velmo::Game::Instance->OnShowEnterUsernamePopupPrompt();
    return false;
}
bool Alliance::HideoutStands() {
    auto hideout = As<FamilyHideout>(FamilyInfo::Hideout());
    return hideout && hideout->IsRepaired();
}
bool Alliance::MayStart() {
    // HasName comes second, so its prompt does not open when AsksFirst has already stopped the
    // player.
    if (HideoutStands()) return !UIWindowLinkToSocial::AsksFirst() && HasName();
    SystemMessages::AddWarningMessage(Words("alliance_hideout_broken"));
    if (auto ruin = FamilyInfo::Hideout()) WayTo::Object(ruin);
    return false;
}
// Who has asked waits for the answer, but needs none where the family is open by now.
static bool Waits(const std::string& id, int rule) {
    return rule == Alliance::OnRequest && Player::Current()->sentJoinRequestSquads.Contains(id);
}
// The first objection that fits wins: with 50 of 50 members and too low a rank the player reads
// error_family1. An empty text means that he may join, which is how Allow reads it.
std::string Alliance::WhyNotJoin(const std::string& id, int rule, int members, int limit, int neededRank) {
    const char* objection = members >= limit              ? "error_family1"
                            : Player::Rank() < neededRank ? "error_family2"
                            : rule == Closed              ? "error_family3"
                            : Waits(id, rule)             ? "error_family5"
                                                          : nullptr;
    return objection ? Words(objection) : "";
}
void Alliance::Join(const std::string& id, const std::string& name, int rule) {
    // The member limit and the rank are not looked at here, but in WhyNotJoin.
    if (!MayStart()) return;
    if (rule == Closed) return SystemMessages::AddMessage(Words("info_familyClosed", engine::WithoutTags(name)));
    if (rule == OnRequest) return AskToJoin(id, name);
    // The family itself comes with the answer, which leads into its window.
    auto joined = [name](HandledNetworkResponse& answer) {
        if (answer.IsSuccessfull) Managers::AllianceWars()->ResetTournamentDataToNull();
        TellAccepted(answer, name);
    };
    Network::HandledRequest()->RequestSquadJoin(id, Free(joined));
}
void Alliance::Leave() {
    std::string name = Capitals(engine::WithoutTags(GameUtility::TrimTextLengh(Data()->name, 25)));
    // The chosen key also names the longer text: "w_validateLeaveFamily" goes with
    // "w_validateLeaveFamilyInfo", so both must exist. A lone member is asked about disbanding
    // instead.
    std::string question = Data()->members.Count() < 2 ? "w_validateDisbandFamily" : "w_validateLeaveFamily";
    auto leave = [](bool yes) {
        if (!yes) return;
        Network::HandledRequest()->RequestLeaveSquad(Free([](HandledNetworkResponse& answer) {
            if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
            Data()->LeaveSquad(false);
        }));
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("yes", "cancle", Words(question), Words(question + "Info", name),
                                                   leave, ValidationType::ValidationRedButton, 0, false,
                                                   ValidationFontStyle::RajdhaniBold, true);
}

// ---- Its members ---------------------------------------------------------------------------------------------------

using RoleRequest = void (HandledNetworkAsyncRequests::*)(const std::string&, ResponseCallback);
// Promoting, demoting and giving away the boss role differ in the request alone, passed as a
// pointer to a member function. The new status is taken from the server's answer, not worked out
// here.
static void ChangeRole(RoleRequest request, const std::string& id) {
    Alliance::LastSelectedMemberId = id;
    auto changed = [id](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        // Looked up again, since the member may have gone while the request was under way.
        if (auto member = Alliance::Data()->GetMemberById(id))
            member->status = answer.GetData<FamilyStatusChangeResponse>().status;
        GameUI::RefreshForChanges();
    };
    ((*Network::HandledRequest()).*request)(id, Free(changed));
}
void Alliance::OnButtonPromote(const std::string& id) {
    ChangeRole(&HandledNetworkAsyncRequests::RequestPromoteUser, id);
}
void Alliance::OnButtonDemote(const std::string& id) {
    ChangeRole(&HandledNetworkAsyncRequests::RequestDemoteUser, id);
}
void Alliance::OnButtonGiveBossRole(const std::string& id) {
    ChangeRole(&HandledNetworkAsyncRequests::RequestBossRoleGift, id);
}

void Alliance::OnButtonKick(const std::string& id) {
    auto member = Data()->GetMemberById(id);
    // An id that is no longer in the family opens no question.
    if (!member) return;
    LastSelectedMemberId = id;
    auto kick = [id](bool yes) {
        if (!yes) return;
        Network::HandledRequest()->RequestKickSquadMember(
            id, Free([id](HandledNetworkResponse& answer) {
                if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
                // Removed after the server has agreed, so a refusal leaves the list as it was.
                Data()->RemoveMember(id);
                GameUI::RefreshForChanges();
            }));
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "yes", "no", Words("kick"), Words("w_validateKick", engine::WithoutTags(member->name)), kick,
        ValidationType::Default, 0, false, ValidationFontStyle::RajdhaniBold, true);
}
void Alliance::OnButtonVisit(const std::string& id) {
    LastSelectedMemberId = id;
    Managers::WorldLoader()->OnVisit(id, false, false);
}

// ---- Taking the lead -----------------------------------------------------------------------------------------------

void Alliance::TakeOver() {
    auto settings = Player::Current()->familyOvertakeSettings();
    int price = settings ? settings->godfatherLeavePrice : 0;
    // If Agrees returns false, this call ends; the callback given to it runs TakeOver again from
    // the start, reading the price anew.
    if (!CashManager::Agrees({.price = price, .title = Words("family_ownership_title")}, [] { TakeOver(); })) return;
    Network::HandledRequest()->RequestFamilyTakeOver(Free([price](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        // Paid after success and with the captured price, so new settings arriving during the
        // request do not alter the sum.
        CashManager::PayWithCash(price, ResourceType::Gold);
        Data()->SetNewBoss();
        GameUI::RefreshForChanges();
    }));
}

void Alliance::ShowTakeOver(const Shared<FamilyInfo>& family, Ptr<UIGameButton> button, Ptr<Label> price,
                            Ptr<Label> time) {
    // How near the right to take over must be before the disabled button appears: 432000 seconds.
    // With 259200 left (three days) it shows the time, with 518400 (six days) it stays hidden.
    constexpr int64_t soon = 5 * 24 * 3600;
    // Button, price and time are hidden first, so an early return below leaves nothing of an
    // earlier state showing.
    GameUtility::SafeActive(button, false);
    GameUtility::SafeActiveParent(price, false);
    GameUtility::SafeActive(time, false);
    // The offer is for members of this family who do not lead it already.
    if (!button || !family || !Player::HasThisSquad(family->id)) return;
    auto me = Data()->GetCurrentPlayerMemberInfo();
    if (!me || me->status == AllianceRoles::BOSS) return;

    int64_t secondsLeft = 0;
    bool isOnline = false;
    bool allowed = Data()->CanTakeOver(secondsLeft, isOnline);
    // isOnline hides the button even when little time is left.
    if (!allowed && (secondsLeft > soon || isOnline)) return;
    button->Object()->SetActive(true);
    if (allowed) {
        button->SetInteractionState(true, 1);
        auto settings = Player::Current()->familyOvertakeSettings();
        // The button stays usable; missing settings or a price below 1 just keep the price label
        // hidden.
        if (!settings || settings->inactiveGodfatherPrice < 1) return;
        GameUtility::SafeActiveParent(price, true);
        return GameUtility::SafeText(price, ToText(settings->inactiveGodfatherPrice));
    }
    std::string left = TimeUtility::SecondsToReadableTime(secondsLeft);
    button->SetInteractionState(false, 0.5f, Words("error_family6", left));
    GameUtility::SafeActive(time, true);
    GameUtility::SafeText(time, left);
}

// ---- Coming in -----------------------------------------------------------------------------------------------------

void Alliance::AcceptInvite(const std::string& invitationId, const std::string& familyName) {
    if (!HasName()) return;
    auto joined = [familyName](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        // The family has to be in place before its window opens below.
        Enter(answer.responseObject);
        SystemMessages::AddMessage(Words("info_familyJoined", engine::WithoutTags(familyName)));
        GameUI::CloseAllWindows();
        UIWindowFamilyInfo::OpenFamily();
    };
    Network::HandledRequest()->RequestAcceptInvite(invitationId, Free(joined));
}
void Alliance::TakeGift(const Json& answer) {
    // Without goldReward there is no gift, and familyRewardClaimed stays as it is.
    if (!answer.Has("goldReward")) return;
    SystemMessages::AddRewardMessage("gold", "", answer["goldReward"].Int(), "");
    Player::Current()->familyRewardClaimed = true;
}
void Alliance::Enter(const Json& answer) {
    // An answer without squadData leaves the player's current family in place.
    if (answer["squadData"].IsNone()) return;
    Player::SetFamily(answer["squadData"], answer["cooldown"]);
    TakeGift(answer);
    // Loaded last, once the new family is set.
    Velmo::Game::Instance->Features->AllianceUnitDonations->LoadData();
}
void Alliance::Teach(const std::string& lesson) {
    auto lessons = Tutorial::Instance();
    // A missing tutorial, an unknown lesson and one that can't run now all end quietly.
    auto found = lessons ? lessons->GetAcademyItemById(lesson) : nullptr;
    if (found && found->CouldRunAcademy()) found->RunAcademy();
}
void Alliance::Allow(Ptr<UIGameButton> button, const std::string& objection) {
    // An empty objection gives a working button at full strength; any other text disables it at
    // 0.5 and goes along as the reason.
    button->SetInteractionState(objection.empty(), objection.empty() ? 1 : 0.5f, objection);
}

void Alliance::SetUnseenJoinRequests(const List<Shared<AllianceJoinAcceptData>>& requests) {
    // Without a readable stored time nothing is counted. With 100 stored, requests created at 90,
    // 100 and 120 give one unseen, since the same moment counts as seen.
    auto seen = ParseLong(Player::Current()->GetDynamicVariableValue(LAST_JOIN_REQUEST));
    if (!seen || !NotificationRegistry::Instance) return;
    int unseen = requests.CountOf([&](auto& request) { return request->createdAt > *seen; });
    if (unseen > 0) NotificationRegistry::Instance->AddJoinRequestNotif(unseen);
}

// ---- The head of a family's screens --------------------------------------------------------------------------------

std::string AllianceDetails::Privacy() const { return _data->IsOpen() ? "famStatus_open" : "family_private"; }

void AllianceDetails::Initialize(const Shared<FamilyInfo>& family) {
    // Must be set before Privacy() is called below, which reads it.
    _data = family;
    // name, tag, members and rankPoints must be present; the fields filled through the Safe
    // functions may be missing from a layout.
    name->SetText(family->name);
    tag->SetText(isTagEnclosed ? "[" + family->tag + "]" : family->tag);
    int count = family->members.Count(), limit = family->MemberLimit();
    // Over the limit the count is coloured: 52 of 50 is marked, 50 of 50 is not.
    members->SetText(Format(count > limit ? "<color=#FF7A70>{0}</color>/{1}" : "{0}/{1}", count, limit));
    rankPoints->SetText(GameUtility::PowerToString(family->elo ? family->elo->current : 0));
    GameUtility::SafeText(minPower, ToText(family->min_power));
    GameUtility::SafeText(description, family->description);
    GameUtility::SafeText(privacy, Words(Privacy()));
    // Null for a family the player is not in; the role's text and icon are then hidden.
    auto me = family->GetCurrentPlayerMemberInfo();
    GameUtility::SafeActive(status, bool(me));
    GameUtility::SafeActive(roleIcon, bool(me));
    if (me) {
        auto& role = Database::Family()->GetRoleAttributes(me->status);
        GameUtility::SafeText(status, role.Name());
        GameUtility::SafeTextColor(status, role.color);
        GameUtility::SafeSprite(roleIcon, role.icon);
        GameUtility::SafeImgColor(roleIcon, role.color);
    }
    UIFamilyFlag::ShowFamily(avatar, family->flag);
}
void AllianceDetails::ShowStatusInfo() {
    HoveringPopups::BasicInfoAlt()
        ->Init("", FamilyDatabase::GetRoleContent(Player::getMyStatusInFamily()), 20)
        ->Open(HoveringPopups::Touch(), PivotPosition::bottom, false, false);  // above the role
}
void AllianceDetails::ShowSettings() {
    HoveringPopups::FamilyOptions()->Init()->Open(HoveringPopups::Touch(), PivotPosition::left);
}
