#include "game/hud/HomePanels.h"

#include "game/core/hub/Game.h"
#include "game/data/player/Player.h"

FIELDS(UIGamePlayer, BASE(UIGameBase), _username, reputation, listOfVipImages, buttonForVip, vipNotificationHolder,
       holderVipCurrentTasks, holderVipWaitNextTasks, _vipLevel, listOfVIP_Hobo, listOfVIP_Rich, _lockedIcon,
       _lockedInfo, _notifHolder, _DisableHeroObj, _EnableHeroObj, _rank, rankProgress, _leagueBadge, battleButtonRank,
       _allianceButton, lastAmount, lastNonInstantAmount, IsHero)
OPERATIONS(UIGamePlayer, RefreshRank, RankUpdate, OnRefreshVipBar, SetVipLevel, RefreshLocalizedStrings,
           OnManageVipAvilibilty, OnRefreshButtons, AddPowerUI, SetUsername, SetHeroShow, OnVIPClickedFromUI,
           OnClickNews)
FIELDS(UIPowerCounter)
OPERATIONS(UIPowerCounter, Refresh)
FIELDS(UIGameBuilders, BASE(UIGameBase), workerBar)
FIELDS(UIGameMoney, BASE(UIGameBase), _ProgressBarImage)
FIELDS(UIGameAttack, BASE(UIGameBase))
FIELDS(UIGameGems, BASE(UIGameBase))
FIELDS(UIGameInventory, BASE(UIGameBase))
FIELDS(UIGameShop, BASE(UIGameBase))
FIELDS(UIGameMissionCompleted, BASE(UIGameBase))
FIELDS(UIGameChest, BASE(UIGameBase))
FIELDS(UIGameChat, BASE(UIGameBase))
FIELDS(UIGameShield, BASE(UIGameBase))
OPERATIONS(UIGameMoney, SetMoneyPercentage)

void UIGamePlayer::RefreshRank() { UNBUILT; }
void UIGamePlayer::RankUpdate(const std::string& id) { UNBUILT; }
void UIGamePlayer::OnRefreshVipBar() { UNBUILT; }
void UIGamePlayer::SetVipLevel(int level) { UNBUILT; }
void UIGamePlayer::RefreshLocalizedStrings() { UNBUILT; }
void UIGamePlayer::OnManageVipAvilibilty(bool value) { UNBUILT; }
void UIGamePlayer::RefreshVipAvailability() {
    if (auto panel = Velmo::Game::Instance->PlayerUI()) panel->OnManageVipAvilibilty(Player::VIPUnlocked());
}
void UIGamePlayer::OnRefreshButtons(bool familyHideoutFixed) { UNBUILT; }
void UIGamePlayer::SetTrophies(int64_t number, bool instant) { UNBUILT; }
void UIGamePlayer::AddPowerUI() { UNBUILT; }
void UIGamePlayer::SetUsername(const std::string& name) { _username->SetText(name); }
void UIGamePlayer::SetHeroShow(bool isShow) { UNBUILT; }
void UIGamePlayer::OnVIPClickedFromUI() { UNBUILT; }
void UIGamePlayer::OnClickNews() { UNBUILT; }
void UIGamePlayer::OnFirstFrame() { UNBUILT; }
void UIPowerCounter::Refresh() { UNBUILT; }
void UIPowerCounter::OnEnabled() { UNBUILT; }
void UIGameMoney::SetMoneyPercentage(float current) { UNBUILT; }
