/*
 * Keeps the home screen's panels in step with the player's data: league rank, trophies, VIP state,
 * hero display, power and the money bar. Most setters skip widgets that a panel doesn't have, so
 * one class can serve differently equipped layouts. The player panel remembers the last trophy
 * amount and uses it to draw the texts again when the language changes. VIP has two separate
 * parts: the bar follows unlocking and premium, while the button's availability is applied in the
 * home world only.
 */
#include "game/hud/HomePanels.h"

#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/economy/vip/UIWindowNewVIP.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipPremium.h"
#include "game/hud/UIGameTopBar.h"
#include "game/hud/UIWindowNews.h"
#include "game/shop/UIWindowVIP.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/selection/UILeague.h"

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

// ---- The player

// Below the first league there is no way to the next one yet: it leads to the first.
void UIGamePlayer::RefreshRank() {
    int rank = Player::Rank();
    auto leagues = Database::LeagueDatabase();
    auto league = leagues->GetLeagueDataByRank(rank);
    int from = league ? league->MinRankRequired() : 0;
    int next = league ? leagues->GetRankForNextLeague(league->league) : leagues->Leagues().First()->MinRankRequired();
    if (_leagueBadge) _leagueBadge->InitByRank(rank);
    GameUtility::SafeText(_rank, TrophiesOnTheWay(rank, next, "#61B1AF"));
    GameUtility::SafeText(battleButtonRank, GameUtility::NumberToString(rank));
    // Progress counts from the current league's minimum: at rank 450 in a league from 400 to 600
    // it is 50 of 200. Below the first league it counts from 0.
    if (rankProgress) rankProgress->Set(rank - from, next - from);
}
void UIGamePlayer::RankUpdate(const std::string& id) {
    if (id == "rank_update") RefreshRank();
}

static void ShowAll(const List<Ref<SceneObject>>& objects, bool shown) {
    for (auto& object : objects) GameUtility::SafeActive(object, shown);
}
void UIGamePlayer::OnRefreshVipBar() {
    bool unlocked = Player::VIPUnlocked();
    auto vip = Player::Vip();
    // Without an unlocked VIP or a VIP record the player counts as not premium, so the Hobo
    // objects are shown then too.
    bool isRich = unlocked && vip && vip->hasPremium;
    GameUtility::SafeActive(_notifHolder, unlocked);
    GameUtility::SafeActive(_vipLevel, unlocked);
    GameUtility::SafeActive(_lockedIcon, !unlocked);
    GameUtility::SafeText(_lockedInfo, Words("error_hq_lvl_req", Player::Unlocks()->vip_unlock_level));
    ShowAll(listOfVIP_Hobo, !isRich);
    ShowAll(listOfVIP_Rich, isRich);
    // Unlocking doesn't show these two again here; they are left as they are.
    if (!unlocked) ShowAll({holderVipCurrentTasks, holderVipWaitNextTasks}, false);
}
void UIGamePlayer::SetVipLevel(int level) {
    OnRefreshVipBar();
    GameUtility::SafeText(_vipLevel, ToText(level));
}
void UIGamePlayer::RefreshLocalizedStrings() {
    auto vip = Player::Vip();
    SetVipLevel(vip ? vip->vipLevel : 0);
    if (lastAmount < 0) return;  // nothing is shown yet
    // Set instantly, so a change of language doesn't replay the counting and leaves
    // lastNonInstantAmount alone.
    SetTrophies(lastAmount, true);
    RefreshRank();
}
void UIGamePlayer::OnManageVipAvilibilty(bool value) {
    if (!Velmo::Game::Instance->isHomeWorld) return;
    // A null material gives the images their normal look back.
    Ptr<Material> look = value ? nullptr : Database::Materials()->UIGrayscale.Get();
    for (auto& image : listOfVipImages)
        if (image) image->SetMaterial(look);
    if (buttonForVip) buttonForVip->SetInteractionState(value, 1, Words("vip_unlocks_at"), false);
    GameUtility::SafeActive(vipNotificationHolder, value);
}
void UIGamePlayer::RefreshVipAvailability() {
    // Works on the panel that the game currently holds, if there is one.
    if (auto panel = Velmo::Game::Instance->PlayerUI()) panel->OnManageVipAvilibilty(Player::VIPUnlocked());
}
void UIGamePlayer::OnRefreshButtons(bool familyHideoutFixed) {
    GameUtility::SafeActive(_allianceButton, familyHideoutFixed);
}

void UIGamePlayer::SetTrophies(int64_t number, bool instant) {
    // The amount goes into the player's power first, which UIPowerCounter reads, so it is stored
    // even if this panel has no trophy label.
    if (auto player = Player::Current(); player && player->power) player->power->SetCurrent(number);
    lastAmount = number;
    if (!instant) lastNonInstantAmount = number;
    if (!reputation) return;
    if (instant)
        reputation->Initialize(number);
    else
        reputation->RunTo(number, 0.5f, false, false, false);
}
void UIGamePlayer::AddPowerUI() { SetTrophies(lastAmount + 100, false); }
void UIGamePlayer::SetUsername(const std::string& name) { GameUtility::SafeText(_username, name); }
void UIGamePlayer::SetHeroShow(bool isShow) {
    // Once the hero has been shown, this stays so: later calls, with false too, change nothing.
    // Before that, false shows the disabled object.
    if (IsHero) return;
    IsHero = isShow;
    GameUtility::SafeActive(_EnableHeroObj, IsHero);
    GameUtility::SafeActive(_DisableHeroObj, !IsHero);
}
void UIGamePlayer::OnVIPClickedFromUI() { GameUI::OpenWindow<UIWindowNewVIP>(); }
void UIGamePlayer::OnClickNews() { GameUI::GetWindow<UIWindowNews>()->OpenWithType(false); }
void UIGamePlayer::OnFrame() {
    // Both checks below run in each frame, but not before there is a VIP record.
    if (!Player::Vip()) return;
    VipPremium::Watch();
    UIWindowVIP::TellNewGifts();
}
void UIGamePlayer::OnFirstFrame() {
    // Registered before the early return, so the panel follows the language even if the player
    // isn't known yet.
    LocalizationManager::OnLanguageChanged.AddOnce(this, &UIGamePlayer::RefreshLocalizedStrings);
    if (!Player::IsInitialized()) return;  // the start refreshes it when the player is known
    // Called on its own because RefreshLocalizedStrings returns before the rank while no trophy
    // amount has been set.
    RefreshRank();
    RefreshLocalizedStrings();
}

// ---- The others

void UIPowerCounter::Refresh() {
    auto player = Player::Current();
    // Without a player or a power value the label keeps its text. The counter refreshes when
    // enabled or when told to, and doesn't follow changes by itself.
    if (player && player->power)
        Object()->Get<Label>()->SetText(GameUtility::PowerToString(player->power->current, true));
}
void UIPowerCounter::OnEnabled() { Refresh(); }
void UIGameMoney::SetMoneyPercentage(float current) {
    constexpr float FullWidth = 425;
    // A share of 0.4 makes the bar 170 wide; shares outside 0 to 1 are clamped, and the height is
    // kept.
    if (_ProgressBarImage) _ProgressBarImage->SetSize({Clamp01(current) * FullWidth, _ProgressBarImage->Size().y});
}
