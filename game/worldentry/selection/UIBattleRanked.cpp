/*
 * Runs the panel that searches for another player's base. A press on the find button passes the
 * base, army and shield checks before the request itself tests the right to attack and the price,
 * hides the button and starts the search background. The world loader's events then bring the
 * cancel button, or put the panel back as it was. Cost, trophies, shield and lock are read anew in
 * every frame, so changes elsewhere show up without an event.
 */
#include "game/worldentry/selection/UIBattleRanked.h"

#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/BattleHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/player/Player.h"
#include "game/economy/boosters/PopupMasterLeagueInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/HoveringInfos.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/selection/UIWindowBattleSelection.h"

FIELDS(UIBattleRanked, infoAttackCostIcon, attackCost, findButton, cancelButton, shieldCost, trophies, locked,
       lockedInfo, leagueNotice)
OPERATIONS(UIBattleRanked, FindMatch, CancelMatchmaking, ShowHolderAttackCost, ShowLeagueInfo)

void UIBattleRanked::FindMatch() {
    if (!ArmyBaseStateGood() || !BattleHelper::HasArmy()) return;
    // The request is handed over as a callback, so the checks in RequestMatchmaking belong to the
    // moment when it is called, not to the button press.
    BattleHelper::SearchWithoutShield(Bound(this, [this] { RequestMatchmaking(); }));
}
void UIBattleRanked::RequestMatchmaking() {
    if (!Player::Combat()->CanAttack()) return;
    // The price is asked for again instead of being taken from the label, so the check uses the
    // value of this moment.
    int64_t price = Velmo::Game::Instance->BattleSearchCost();
    if (!CashManager::EnoughResources(price, ResourceType::Cash))
        return SystemMessages::AddWarningMessage(Words("search_needs_gold", GameUtility::NumberToString(price)));
    // Both refusals above return before this line, which leaves the find button in place for
    // another try. Once it is hidden, the cancel button waits for MatchmakingLoopStarted.
    findButton->SetActive(false);
    Player::Combat()->RequestOnlineCombat(false);
    // SearchBackground is a static that the selection view sets in OnOpen, so that view must have
    // been opened before a search begins or ends here.
    UIViewBattleSelection::SearchBackground->BeginSearch(Words("searching_player"));
}
bool UIBattleRanked::ArmyBaseStateGood() { return BattleHelper::ArmyBaseStateGood(); }

void UIBattleRanked::OnMatchmakingLoopStarted() { cancelButton->SetActive(true); }
void UIBattleRanked::CancelMatchmaking() {
    // The panel goes back to its idle look only if the loader reports true; otherwise the search
    // display stays as it is.
    if (Managers::WorldLoader()->OnForceQuitMatchmakingLoop()) OnBackHome();
}
void UIBattleRanked::OnBackHome() {
    findButton->SetActive(true);
    cancelButton->SetActive(false);
    UIViewBattleSelection::SearchBackground->EndSearch();
}

void UIBattleRanked::ShowHolderAttackCost() {
    HoveringPopups::AttackCostInfo()
        ->Init(Words("attack_cost"), Words("attack_cost_info_descr"), true)
        ->Open(HoveringPopups::MiddleOf(infoAttackCostIcon), PivotPosition::bottomRight);
}

void UIBattleRanked::ShowLeagueInfo() {
    GameUI::GetWindow<PopupMasterLeagueInfo>()->Initialize(false)->Open();
    // The notice is worked out just once, in OnFirstFrame, so it has to be hidden by hand here.
    leagueNotice->SetActive(false);
}

void UIBattleRanked::ShowWhetherOpen() {
    const bool isOpen = Player::MultiplayerUnlocked();
    // The cancel button's own active flag tells that a search is running. Without this test,
    // enabling the panel or unlocking during a search would put the find button beside it.
    findButton->SetActive(isOpen && !cancelButton->IsSelfActive());
    locked->SetActive(!isOpen);
}
void UIBattleRanked::OnEnabled() {
    ShowWhetherOpen();
    // The stored level is one lower than the one told to the player: a stored 4 reads as 5.
    lockedInfo->SetText(Words("error_hq_lvl_req", Player::Unlocks()->multiplayer_unlock_level + 1));
    // Both handlers must be removed with the same method pointers in OnDisabled, or they would
    // pile up with each enabling.
    WorldLoader::MatchmakingLoopStarted.Add(this, &UIBattleRanked::OnMatchmakingLoopStarted);
    WorldLoader::OnBackHomeCallback.Add(this, &UIBattleRanked::OnBackHome);
}
void UIBattleRanked::OnDisabled() {
    WorldLoader::MatchmakingLoopStarted.Remove(this, &UIBattleRanked::OnMatchmakingLoopStarted);
    WorldLoader::OnBackHomeCallback.Remove(this, &UIBattleRanked::OnBackHome);
}
void UIBattleRanked::OnFirstFrame() { leagueNotice->SetActive(!PopupMasterLeagueInfo::WasSeen()); }
// The headquarters may grow and defences be lost meanwhile.
void UIBattleRanked::OnFrame() {
    // The lock should be active exactly when multiplayer is not unlocked, so equal values mean
    // that the display is out of date. Lock shown and multiplayer unlocked gives true == true and
    // a refresh; afterwards false == true leaves it alone.
    if (locked->IsSelfActive() == Player::MultiplayerUnlocked()) ShowWhetherOpen();
    attackCost->SetText(GameUtility::NumberToString(Velmo::Game::Instance->BattleSearchCost()));
    trophies->SetText(GameUtility::NumberToString(Player::Rank()));
    auto& home = Velmo::Game::HomeData;
    // Missing home data or a shield of 0 counts as 0 seconds, and anything below 1 is shown as no
    // shield.
    int64_t seconds = home && home->shield > 0 ? TimeUtility::SecondsUntil(home->shield) : 0;
    shieldCost->SetText(seconds < 1 ? Words("no_shield")
                                    : TimeUtility::SecondsToReadableTime(seconds, 2, false, false, true));
}
