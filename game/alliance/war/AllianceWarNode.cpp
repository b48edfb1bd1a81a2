/*
 * Ties a base on the board to a team member and offers what can be done there. SetIndex picks the
 * member from the side's list and redraws the base; it runs again whenever the board reuses the
 * object. ToggleSelection decides from the war's phase whether Attack or Donate is offered. An
 * attack leaves a note of the selected base so that the board can return to it.
 */
#include "game/alliance/war/AllianceWarNode.h"

#include "game/account/Audio.h"
#include "game/alliance/UnitDonations.h"
#include "game/alliance/war/AllianceWarBoard.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/hud/HoveringFamily.h"
#include "game/hud/HoveringPopup.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(AllianceWarNode, BASE(BoardBase), _state, _donateButton, _donateAssets, _attackAssets, index, DestructionLevel1,
       DestructionLevel2, DestructionLevel3)
OPERATIONS(AllianceWarNode, ToggleSelection, ToggleAttackIndicator, ShowInfo, Attack, Donate)
FIELDS(UIAllianceWarNodeInfo, BASE(BoardBaseInfo))

// ---- A base --------------------------------------------------------------------------------------------------------

static List<Shared<AllianceWarManager_TournamentTeamData>> SideOf(const AllianceWarNode& node) {
    auto war = AllianceWar::WarData();
    if (!war) return {};
    return node.Ally ? war->team : war->opponent->team;
}
// An index past the end of the team is stored, but the base goes on showing its former member.
void AllianceWarNode::SetIndex(int index) {
    this->index = index;
    auto side = SideOf(*this);
    if (index >= side.Count()) return;
    UserData = side[index];
    _nr->SetText(Format("{0}.", VisualIndex()));
    RefreshData();
}
// Counts from the far end: in a team of 10, index 9 is shown as 1 and index 0 as 10.
int AllianceWarNode::VisualIndex() const { return SideOf(*this).Count() - index; }
void AllianceWarNode::Init(int index, bool ally) {
    Ally = ally;
    SetIndex(index);
}

static void ShowState(AllianceWarNode& node, const List<Ref<Texture>>& pictures, int state) {
    // Clamping lets the last picture stand for all higher states: with three pictures, a state of
    // 5 shows the one at 2.
    if (node._state && !pictures.Empty())
        node._state->Own()->SetTexture("_BaseMap", pictures[Clamp(state, 0, pictures.Count() - 1)]);
}
// Needs UserData, which SetIndex assigns just before. Two stars switch on the first two
// destruction levels and leave the third off.
void AllianceWarNode::RefreshData() {
    auto& member = *UserData;
    Show(member);
    DestructionLevel1->SetActive(member.stars > 0);
    DestructionLevel2->SetActive(member.stars > 1);
    DestructionLevel3->SetActive(member.stars > 2);
    auto meta = AllianceWar::WarMeta();
    // Opponents show their attacks in every phase. Allies show attacks in battle and results, and
    // donations during preparation; in other cases their picture stays as it was.
    if (!Ally || (meta && (meta->IsBattle() || meta->IsResults())))
        ShowState(*this, _attackAssets, member.attacksMade);
    else if (meta && meta->IsPreparation())
        ShowState(*this, _donateAssets, member.donationFull);
}

// Besides the highlight this sets both buttons, so it must run again when the war's data or phase
// changes; RefreshNodes does so for the selected base. With state false both buttons go.
void AllianceWarNode::ToggleSelection(bool state) {
    auto war = AllianceWar::WarData();
    auto meta = AllianceWar::WarMeta();
    if (!war || !meta || !UserData) return;
    int made = war->AttacksMade(), limit = AllianceWar::LocalData()->attacksLimit;
    bool canAct = state && war->IsUserRegistered("");
    _selection->SetActive(state);
    // Only an opponent can be attacked, during battle, while attacks remain, and if the base has
    // neither been attacked nor is under attack now.
    _attackButton->SetActive(canAct && !Ally && meta->IsBattle() && !UserData->attacked && made < limit &&
                             !UserData->isUnderAttack);
    _donateButton->SetActive(canAct && Ally && meta->IsPreparation());
    // Shows attacks made out of the limit, such as 1/2, not the number that remain.
    _attacksLeft->SetText(Format("{0}/{1}", made, limit));
}
void AllianceWarNode::ToggleAttackIndicator(bool state) { _attackIndicator->SetActive(state); }
Ptr<DraggedBoard> AllianceWarNode::OwnBoard() const { return Board(); }
void AllianceWarNode::ShowInfo() {
    // Letting go of the board after a drag over a base must not select it.
    if (!Board()->IsDragging) Board()->SetNodeSelection(this);
}

// ---- What can be done there ----------------------------------------------------------------------------------------

static void FightWith(const Shared<AllianceWarManager_TournamentTeamData>& target) {
    auto war = AllianceWar::WarData();
    auto board = AllianceWar::Board();
    if (!war || !board || !board->SelectedNode) return;
    // The last value, false, asks the next board to select this base again and not just slide to
    // it.
    AllianceWarManager::SavedNodeSelection = New<AllianceWarManager_SavedSelectionData>(
        AllianceWarManager_SavedSelectionData{board->SelectedNode->index, board->SelectedNode->Ally, false});
    // Books the attack in the local data, so the count and the attack button are right before new
    // war data arrives.
    auto begun = [war, target] {
        if (auto own = war->team.Find([](auto& member) { return Player::HasThisId(member->id); }))
            (*own)->attacksMade++;
        target->attacked = true;
        GameUI::CloseAllWindows(false);  // leaves the board; the way home leads back to it
    };
    Managers::WorldLoader()->RequestAllianceWarAttack(war->squadWarId, war->matchId, target->id, begun);
}
// Counts once more at the press, since the button reflects the state when ToggleSelection last
// ran.
void AllianceWarNode::Attack() {
    constexpr int most = 2;
    if (AllianceWar::WarData()->AttacksMade() >= most)
        return SystemMessages::AddWarningMessage(Words("max_attacks_made"));
    // Keeps the member and not the base: the object may be given another member before the fight
    // is confirmed.
    Fight(ValidationType::RecruitUnitsForAW, [target = UserData] { FightWith(target); });
}

void AllianceWarNode::Donate() {
    auto war = AllianceWar::WarData();
    // Whether it is the player's own base is settled at the press, as UserData may have changed
    // when the answer comes. A failed answer shows its message and opens nothing.
    auto shown = [isOwn = Player::HasThisId(UserData->id)](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        HoveringPopups::TroopDonations()
            ->Init(New<UnitDonationStatus>(answer.GetData<UnitDonationStatus>()),
                   HoveringTroopDonations_Type::AllianceWar, isOwn)
            ->Open(HoveringPopups::Touch(), PivotPosition::center);
        if (auto sound = Database::Audio()->AllianceWarDonateData) sound->Play(-1);
    };
    if (auto sound = Database::Audio()->AllianceWarDonateButton) sound->Play(-1);
    Json fields = Json::Object("squadWarId", war->squadWarId, "warId", war->warId, "userId", UserData->id);
    Network::Ask("AllianceWar/DonateState", fields, Bound(this, shown), false);
}

// ---- What the window says about it ---------------------------------------------------------------------------------

void UIAllianceWarNodeInfo::Init() {
    auto board = AllianceWar::Board();
    auto& node = *board->SelectedNode;
    auto& member = *node.UserData;
    Show(member, Format("{0}. {1}", node.VisualIndex(), member.name), node.Ally);
    _attacksSpent->SetText(member.attacksMade);
    if (auto loot = AllianceWar::GetAllianceWarLootData(member.hqLevel)) ShowLoot(loot->cash, loot->energy);
    leftButton->Object()->SetActive(board->HasPreviousNode());
    rightButton->Object()->SetActive(board->HasNextNode());
}
