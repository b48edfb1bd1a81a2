/*
 * Fills and runs the popups around a family: one for a member, one for the family itself, one for
 * the rights of each role and one for giving units. Init or Initialize sets the contents and
 * returns the popup, so that the caller can go on with it in the same expression. Most buttons
 * close their popup first and then pass the work to Alliance or to another window. The donation
 * popup stays open between gifts instead: its rows are rebuilt from the army and the shared status
 * until the limit is reached.
 */
#include "game/hud/HoveringFamily.h"

#include "engine/text/TextLayout.h"
#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIPopupSendTroops.h"
#include "game/alliance/UnitDonations.h"
#include "game/army/RecruitmentManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/HoveringPeople.h"
#include "game/hud/UIWindowValidate.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

// Names the values in the order of the enum in the header, so keep the two in step.
ENUM(HoveringTroopDonations_Type, Default, AllianceWar)
FIELDS(HoveringFamilyAdministration, BASE(HoveringPopup), _buttonVisit, _buttonSendDM, _buttonPromote, _buttonDemote,
       _buttonKick, _buttonProfile, _buttonGiveBossRole, _userId)
OPERATIONS(HoveringFamilyAdministration, OnButtonKick, OnButtonPromote, OnButtonDemote, OnButtonGiveBossRole,
           OnButtonVisit, OnButtonSendMessage, ShowProfile)
FIELDS(HoveringFamilyOptions, BASE(HoveringPopup), _buttonMessage, _buttonEdit, _buttonLeave)
OPERATIONS(HoveringFamilyOptions, OnButtonGlobalMessage, OnButtonEditFamily, OnButtonLeaveFamily)
FIELDS(HoveringRankPrivalagies, BASE(HoveringPopup), RankPrivsPrefab, listItemParent, isInit, _objects)
FIELDS(HoveringTroopDonations, BASE(HoveringPopup), _availableUnitAmount, _availableUnitCapacity, _availableUnits,
       _donatedUnits, _unitPrefab, _buttonSeveral, _availableUnitList, _donatedUnitList, hoverType, DonationStatus)
OPERATIONS(HoveringTroopDonations, GiveSeveral)

// ---- A member ------------------------------------------------------------------------------------------------------

Ptr<HoveringFamilyAdministration> HoveringFamilyAdministration::Init(const Shared<FamilyMember>& member) {
    _userId = member->id;
    // True for anyone but the player. Kicking, visiting and handing over the boss role make no
    // sense towards oneself, so all three depend on it.
    bool other = !Player::HasThisId(member->id);
    GameUtility::SafeActive(_buttonKick, other && AllianceRoles::canKickMember(member->status));
    GameUtility::SafeActive(_buttonVisit, other);
    // Only the present boss can give the role away.
    GameUtility::SafeActive(_buttonGiveBossRole, other && Player::getMyStatusInFamily() == AllianceRoles::BOSS);
    auto family = Player::Family();
    int role = member->status;
    // Role numbers fall as rank rises. A member with role 3 needs room in role 2 to be promoted
    // and in role 4 to be demoted. The permission is tested first, so HasRoomFor is not asked
    // about a role next to one that may not be changed.
    GameUtility::SafeActive(_buttonPromote, AllianceRoles::CanPromote(role) && family->HasRoomFor(role - 1));
    GameUtility::SafeActive(_buttonDemote, AllianceRoles::CanDemote(role) && family->HasRoomFor(role + 1));
    // These two are hidden for every member, whatever the rights, although their handlers exist
    // below.
    GameUtility::SafeActive(_buttonSendDM, false);
    GameUtility::SafeActive(_buttonProfile, false);
    return this;
}
void HoveringFamilyAdministration::OnButtonKick() {
    Close();
    Alliance::OnButtonKick(_userId);
}
void HoveringFamilyAdministration::OnButtonPromote() {
    Close();
    Alliance::OnButtonPromote(_userId);
}
void HoveringFamilyAdministration::OnButtonDemote() {
    Close();
    Alliance::OnButtonDemote(_userId);
}
void HoveringFamilyAdministration::OnButtonGiveBossRole() {
    Close();
    // Only the id was kept, so the member is looked up afresh. Somebody who is no longer found
    // gets no question, and the popup is closed all the same.
    auto member = Alliance::Data()->GetMemberById(_userId);
    if (!member) return;
    auto me = Player::Current();
    // Names can contain markup of their own. It is stripped so that it cannot disturb the bold
    // tags placed around the player's name or the rest of the sentence.
    std::string question = Words("desc_transfer_ownership", "<b>" + engine::WithoutTags(me->name) + "</b>",
                                 engine::WithoutTags(member->name));
    auto faces = New<TransferContainer>(true, me->avatar, member->avatar, me->avatarFrame, member->avatarFrame);
    // The answer comes after this popup has closed, and by then Init may have set another member.
    // The lambda therefore copies the id instead of reading _userId later.
    auto give = [id = _userId](bool yes) {
        // A refusal needs no step of its own, since nothing has been changed before the answer.
        if (yes) Alliance::OnButtonGiveBossRole(id);
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "confirm", "cancel", Words("transfer_ownership"), question, give, ValidationType::GiftFamilyOwnership, 0, false,
        ValidationFontStyle::RajdhaniMedium, true, faces, Edges{90, 90, 0, 0});
}
void HoveringFamilyAdministration::OnButtonVisit() {
    Close();
    Alliance::OnButtonVisit(_userId);
}
void HoveringFamilyAdministration::OnButtonSendMessage() {
    Close();
    Alliance::OnButtonSendMessage(_userId);
}
void HoveringFamilyAdministration::ShowProfile() {
    Close();
    HoveringUserInfo::ShowProfileOf(_userId);
}

// ---- The family ----------------------------------------------------------------------------------------------------

static void Allow(Ptr<UIGameButton> button, bool allowed) {
    // Sets the interaction state and does not hide the button, unlike the member popup. A refused
    // button gets 0.5 instead of 1 and the words that explain the missing right; an allowed one
    // gets an empty text.
    button->SetInteractionState(allowed, allowed ? 1 : 0.5f, allowed ? "" : Words("error_rights1"));
}
// Only editing and messaging depend on rights. The leave button is left as it is.
Ptr<HoveringFamilyOptions> HoveringFamilyOptions::Init() {
    Allow(_buttonEdit, AllianceRoles::canEditFamilySettings());
    Allow(_buttonMessage, AllianceRoles::CanSendGlobalMessage());
    return this;
}
void HoveringFamilyOptions::OnButtonGlobalMessage() {
    Close();
    Alliance::SendMessage();
}
void HoveringFamilyOptions::OnButtonEditFamily() {
    Close();
    Alliance::Edit();
}
void HoveringFamilyOptions::OnButtonLeaveFamily() {
    Close();
    Alliance::Leave();
}

Ptr<HoveringRankPrivalagies> HoveringRankPrivalagies::Initialize() {
    // Sets the flag and reads its old value in one step, so the rows are built on the first call
    // only. Later calls keep those rows, even if the roles have changed since.
    if (std::exchange(isInit, true)) return this;
    auto& roles = Database::Family()->serverFamilyData->roles;
    // Drops the rights that are not meant for display. The row index below counts the remaining
    // ones, not the full settings of a role.
    auto shown = [](const Role& role) {
        return role.settings.Where(
            [](auto& right) { return AllianceRoles::IsAllianceRightVisibleOnUI(right->settingId); });
    };
    // The first role decides which rows exist, so there must be at least one role.
    auto rights = shown(*roles.First());
    for (int r = 0; r < rights.Count(); r++) {
        Ref<AllianceRankPrivs> row = SceneObject::CopyOf(RankPrivsPrefab, listItemParent);
        row->Object()->SetActive(true);
        row->Initialize(rights[r]->settingId);
        _objects.Add(row);
        for (int c = 0; c < row->RoleParents.Count(); c++) {
            // The tests run from left to right and guard each other: first that the column has a
            // role, then that this role has a right at the row, and only then whether it is
            // enabled. With three roles, a fourth column fails the first test and shows as not
            // granted. Rights are matched by position, so all roles have to list their visible
            // rights in the same order.
            bool granted = c < roles.Count() && r < shown(*roles[c]).Count() && shown(*roles[c])[r]->enabled;
            // The first child is the mark for a granted right and the second for a missing one, so
            // exactly one of them is active.
            row->RoleParents[c]->Child(0)->SetActive(granted);
            row->RoleParents[c]->Child(1)->SetActive(!granted);
        }
    }
    return this;
}
void HoveringRankPrivalagies::Open(const Vector3&, PivotPosition pivotPosition, bool forceToPivot, bool showArrows) {
    // The position passed in is ignored, because this popup belongs in the middle of the screen.
    // On a screen of 1920 by 1080 it opens at 960, 540.
    Vector2 middle = Input::ScreenSize() / 2;
    HoveringPopup::Open({middle.x, middle.y, 0}, pivotPosition, forceToPivot, showArrows);
}

// ---- Units for somebody --------------------------------------------------------------------------------------------

// One kind of unit after the other, as `show` has it.
static Ref<UIUnitDonate> AddRow(Ptr<UIUnitDonate> sample, Ptr<SceneObject> parent, List<Ref<UIUnitDonate>>& rows) {
    Ref<UIUnitDonate> row = SceneObject::CopyOf(sample, parent);
    // Switched on explicitly, so the sample itself may stay inactive.
    row->Object()->SetActive(true);
    rows.Add(row);
    return row;
}
// Destroys the objects and then empties the list, so no reference to a destroyed row is left
// behind. Entries that are already null are skipped.
static void RemoveRows(List<Ref<UIUnitDonate>>& rows) {
    for (auto& row : rows)
        if (row) row->Object()->Destroy();
    rows.Clear();
}
static void AddGiven(HoveringTroopDonations& popup, int unit, int amount, int level, HoveringTroopDonations_Type type) {
    auto row = AddRow(popup._unitPrefab, popup._donatedUnits, popup._donatedUnitList);
    row->Init(Database::Characters()->GetCharacterData(unit), amount, level, type);
    // Units already given are there to be seen, not tapped. The button is blocked but keeps the
    // value 1, not the 0.5 of a refused right.
    if (auto button = row->Object()->GetBelow<UIGameButton>(true)) button->SetInteractionState(false, 1);
}

Ptr<HoveringTroopDonations> HoveringTroopDonations::Init(const Shared<UnitDonationStatus>& status,
                                                         HoveringTroopDonations_Type type, bool viewOnly) {
    // The status and the type are stored first, because ShowAvailable and Refresh read them from
    // the popup.
    DonationStatus = status;
    hoverType = type;
    RemoveRows(_availableUnitList);
    RemoveRows(_donatedUnitList);
    // When only viewing, the army's rows are left out and the list stays empty after the removal
    // above.
    if (!viewOnly) ShowAvailable();
    // Giving several at once is offered for ordinary donations only, not for the war.
    GameUtility::SafeActive(_buttonSeveral, !viewOnly && type == HoveringTroopDonations_Type::Default);
    for (auto& unit : status->donatedUnits) AddGiven(*this, unit->_id, unit->_units, unit->_level, type);
    // The rows have just been built, so this call only has to write the two counters.
    Refresh(true);
    return this;
}
void HoveringTroopDonations::ShowAvailable() {
    // Clears first, so it can be called again after each gift without doubling the rows.
    RemoveRows(_availableUnitList);
    for (auto& unit : Managers::Recruitment()->currentArmyData.units)
        if (auto data = Database::Characters()->GetCharacterData(unit.id))
            AddRow(_unitPrefab, _availableUnits, _availableUnitList)->Init(data, unit.amount, hoverType);
}
void HoveringTroopDonations::Refresh(bool initRefresh) {
    auto& status = *DonationStatus;
    _availableUnitAmount->SetText(Format("{0}/{1}", status.donationsMade, status.maxDonations));
    // The total is not stored but added up from both parts: 12 used and 8 free give "12/20".
    _availableUnitCapacity->SetText(Format("{0}/{1}", status.usedCapacity, status.usedCapacity + status.freeCapacity));
    // Stops here on the first fill. A popup whose limit is already reached can therefore still be
    // opened and read; only a later refresh closes it.
    if (initRefresh) return;
    if (status.DonationLimitReached()) return Close();
    // Counted before the rebuild, to notice when a kind has run out. With four kinds before and
    // three after, the rows shift under the finger and taps are held off.
    int kinds = _availableUnitList.Count();
    ShowAvailable();
    if (_availableUnitList.Count() < kinds) RestAfterTaps(_availableUnits);  // the next kind moves up
}
// Updates the given list without rebuilding it. Rows are told apart by unit and level: another
// unit of level 3 raises its row from 2 to 3, while the same unit at level 4 starts a row of its
// own with amount 1.
void HoveringTroopDonations::AddToDonatedList(const CharacterInfo& item) {
    auto same = _donatedUnitList.Find(
        [&](auto& row) { return row && row->Data->id() == item.id && row->UnitLevel() == item.level; });
    same ? (*same)->SetAmount((*same)->Amount() + 1)
         : AddGiven(*this, item.id, 1, item.level, HoveringTroopDonations_Type::Default);
}
void HoveringTroopDonations::GiveSeveral() {
    Close();
    // Closing removes the rows but keeps DonationStatus, so it can still be handed on here.
    GameUI::GetWindow<UIPopupSendTroops>()->Open(DonationStatus);
}
// Both lists are emptied on closing, so a popup that is opened again needs Init to fill it.
void HoveringTroopDonations::Close() {
    HoveringPopup::Close();
    RemoveRows(_availableUnitList);
    RemoveRows(_donatedUnitList);
}
