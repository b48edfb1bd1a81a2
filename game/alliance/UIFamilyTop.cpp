/*
 * Shows the family ranking, global or local, with a row for the player's own family. Choosing a
 * board marks its tab, moves the list to the top and calls Refresh, whose answer reaches Init
 * through OnAnswer. Init fills the list and then builds the player's row from local family data
 * and the position and score in the answer. OnLateFrame keeps that row in line with the list.
 */
#include "game/alliance/UIFamilyTop.h"

#include "game/alliance/FamilyInfo.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/live/LeaderboardLists.h"
#include "game/events/live/UISeasonInfoPanel.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/UIWindowLeaderboard.h"

FIELDS(FamilyTop, entries, currentPosition, currentScore)
FIELDS(UIFamilyTop, userItem, userItemHolder, textLocal, highlightGlobal, highlightLocal, seasonInfo, familyList)
OPERATIONS(UIFamilyTop, OnShowGlobal, OnShowLocal)

enum Scope { Global = 1, Local = 2 };

void UIFamilyTop::OnShowGlobal() { Show(Global); }
void UIFamilyTop::OnShowLocal() { Show(Local); }
void UIFamilyTop::Show(int type) {
    // std::exchange stores the new type and hands back the old one, so choosing the board already
    // shown loads nothing. After OnResetLeaderboard the type is 0, and either board loads again.
    if (std::exchange(currentLeaderType, type) == type) return;
    GameUtility::SafeActive(highlightGlobal, type == Global);
    GameUtility::SafeActive(highlightLocal, type == Local);
    if (auto& rows = familyList->_scroll) rows->ClearPosition();  // another board begins at its top
    if (seasonInfo) {
        seasonInfo->ToggleRewardType(type == Global);
        seasonInfo->ToggleRewardsButton(type == Global);
    }
    Refresh();
}
void UIFamilyTop::Refresh() {
    // The type is read when the request is made; whatever isn't Global, 0 included, asks for the
    // local board.
    Network::HandledRequest()->RequestSquadTop(Bound(this, &UIFamilyTop::OnAnswer),
                                               currentLeaderType == Global ? "global" : "local");
}
void UIFamilyTop::OnAnswer(HandledNetworkResponse& answer) {
    answer.IsSuccessfull ? Init(New<FamilyTop>(answer.GetData<FamilyTop>())) : answer.ShowErrorMessage();
}

void UIFamilyTop::Init(const Shared<FamilyTop>& data) {
    GameUtility::SafeText(textLocal, LocalBoardName());
    familyList->Init();
    familyList->AddData(data->entries);
    familyList->Refresh(false);
    CheckForUserEntry(data);
}
void UIFamilyTop::OnLateFrame() {
    if (userItemHolder && userItemHolder->IsActive())
        userItemHolder->Rect()->SetAnchoredY(-familyList->HomeFamilyPosition());
}
void UIFamilyTop::CheckForUserEntry(const Shared<FamilyTop>& board) {
    // Without a family the holder is hidden, which also stops OnLateFrame from moving it.
    GameUtility::SafeActive(userItemHolder, Player::hasFamily());
    if (!Player::hasFamily()) return;
    auto& family = *Player::Family();
    auto own = New<FamilyDataResponseData>();
    own->id = family.id;
    own->name = family.name;
    own->flag = family.flag;
    own->type = own->status = family.type;
    own->members = family.members.Count();
    own->members_max = family.MemberLimit();
    own->min_power = family.min_power;
    // The score comes from the board, since the rest of the row is taken from the local family.
    own->power = board->currentScore;
    // The position in the list wins if the family is among the entries, so the row and the list
    // agree; otherwise currentPosition is used.
    auto entry = board->entries.Find([&](auto& each) { return each->id == family.id; });
    own->position = entry ? (*entry)->position : board->currentPosition;
    userItem->Init(own, true, own->position);
}
