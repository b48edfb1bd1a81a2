/*
 * Fills the cards of the fight menu and starts what they offer: the campaign, events and wars, or
 * an attack on another player. Init copies the player's present progress into a card, and the
 * selection view calls it on opening and again on changes. Campaign and multiplayer first go
 * through the shared army check, which may put a question before the fight, so their last step is
 * passed along as a callback. The lockable cards share one routine for the button, the lock and
 * the gray pictures.
 */
#include "game/worldentry/selection/UIFightCard.h"

#include "game/alliance/war/AllianceWar.h"
#include "game/army/RecruitmentManager.h"
#include "game/characters/scene/CharacterSnapshot.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/BattleHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/events/live/UIWindowEventCenter.h"
#include "game/hud/UIWindowValidate.h"
#include "game/social/UIWindowLeaderboard.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/worldentry/districts/DistrictCanvas.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UIFightCard, _title, _button)
FIELDS(UICampaignCard, BASE(UIFightCard), _starsGained)
OPERATIONS(UICampaignCard, OpenMissionMap)
FIELDS(UIEventCenterCard, BASE(UIFightCard), _locked, _lockedInfo, _grayscaleImages)
OPERATIONS(UIEventCenterCard, OpenEventCenter, OpenWars)
FIELDS(UIMultiplayerCard, BASE(UIFightCard), _multiplayerCost, _rank, _leagueBadge, _locked, _lockedInfo,
       _grayscaleImages, _masterLeaguePopupInfoButton, _masterLeagueBadge, _masterLeagueNotif, findMatch,
       ButtonContent1, ButtonContent2, masterLeagueAttacksLeft, MasterLeagueTimer, masterLeagueTimerTimer)
OPERATIONS(UIMultiplayerCard, StartMultiplayer, OpenLeagueInfo)

// The window that the card stands in.
static Ptr<UIWindow> WindowOf(Ptr<UIFightCard> card) { return card->Object()->GetAbove<UIView>()->controller; }

// Whoever has nobody to send is asked whether to recruit first.
static void FightWithArmy(std::function<void()> fight) {
    // The snapshot is taken only if the recruitment manager counts no army, since the second half
    // of the test is skipped otherwise. Units found by either of them are enough.
    bool hasArmy =
        Managers::Recruitment()->CurrentArmySize() != 0 || CharacterSnapshot(false, true, false, true).TotalUnits() > 0;
    if (hasArmy) return fight();
    EventsManager::TellSystem("ValidationWindowOpen");
    // Both answers lead on: yes goes to training, no starts the fight without an army. The
    // callback holds its own copy of fight because the answer may come after this function has
    // returned.
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "w_recruitTitle", "battle", Words("recruit_units_title"), Words("recruit_units_info"),
        [fight](bool recruits) { recruits ? BattleHelper::GoTraining() : fight(); }, ValidationType::RecruitUnits);
}

static void ShowLock(bool locked, int unlockLevel, Ptr<Component> button, Ptr<SceneObject> lock, Ptr<Label> info,
                     const List<Ref<Image>>& pictures) {
    // Button and lock exclude each other, so a locked card can't be started from its button.
    GameUtility::SafeActive(button, !locked);
    lock->SetActive(locked);
    // Unlock levels are stored one lower than they are shown, so 2 becomes 3 in the text.
    info->SetText(Words("error_hq_lvl_req", unlockLevel + 1));
    // An open card gets an empty material, which takes the gray one off again when the card is
    // refreshed after an unlock.
    for (auto& picture : pictures)
        picture->SetMaterial(locked ? Database::Materials()->UIGrayscale.Get() : Ptr<Material>());
}

// ---- The campaign --------------------------------------------------------------------------------------------------

void UICampaignCard::Init() {
    // The stars label is optional on this card.
    if (_starsGained) _starsGained->SetText(DistrictCanvas::StarsOfCampaign());
}
void UICampaignCard::OpenMissionMap() {
    // During the tutorial the map opens only while a conversation is speaking. Once the tutorial
    // is done, the conversation no longer matters.
    if (!Tutorial::IsDone() && !(GameUI::Conversation() && GameUI::Conversation()->IsSpeakingSomething())) return;
    // The window is captured now but tested when the callback runs, since the recruit question can
    // put any length of time between the two.
    FightWithArmy([window = Ref<UIWindow>(WindowOf(this))] {
        // Set before the districts open, so that the flag is already there should opening them
        // close this window.
        if (window) window->ignoreNextCloseEvent = true;
        Velmo::Game::Instance->UISingleton->OpenDistricts(false);
    });
}

// ---- Events --------------------------------------------------------------------------------------------------------

void UIEventCenterCard::Init() { SetLockedState(!Player::EventCenterUnlocked()); }
void UIEventCenterCard::SetLockedState(bool locked) {
    ShowLock(locked, Player::Unlocks()->events_unlock_level, _button, _locked, _lockedInfo, _grayscaleImages);
}
void UIEventCenterCard::OpenEventCenter() {
    auto window = WindowOf(this);
    window->GoTo(GameUI::GetWindow<UIWindowEventCenter>(), window);
}

void UIEventCenterCard::OpenWars() { AllianceWar::OpenWar(WindowOf(this)); }

// ---- Other players -------------------------------------------------------------------------------------------------

void UIMultiplayerCard::Init() {
    _rank->SetText(GameUtility::NumberToString(Player::Rank()));
    // Label and badge take the same rank, so trophies and league agree after each Init.
    _leagueBadge->InitByRank(Player::Rank());
    SetLockedState(!Player::MultiplayerUnlocked());
    SetFightData();
}
void UIMultiplayerCard::SetLockedState(bool locked) {
    ShowLock(locked, Player::Unlocks()->multiplayer_unlock_level, _button, _locked, _lockedInfo, _grayscaleImages);
}
void UIMultiplayerCard::SetFightData() {
    _multiplayerCost->SetText(GameUtility::NumberToString(Velmo::Game::Instance->BattleSearchCost()));
    // The card is set to its plain content on each Init: the master league's timer, second content
    // and info button are switched off, whatever state the scene left them in.
    GameUtility::SafeActive(ButtonContent1, true);
    for (auto& masterLeague : {MasterLeagueTimer, ButtonContent2, _masterLeaguePopupInfoButton})
        GameUtility::SafeActive(masterLeague, false);
    // This concerns interaction alone; whether the card's button is shown at all was settled by
    // ShowLock.
    findMatch->SetInteractionState(true);
}
void UIMultiplayerCard::StartMultiplayer() {
    // This is the last of three steps: the army check comes first, then the shield check, and only
    // then is the opponent requested. Until that point the window's close flag is untouched, so
    // backing out of a question leaves no trace on it.
    auto search = [window = Ref<UIWindow>(WindowOf(this))] {
        if (window) window->ignoreNextCloseEvent = true;
        Player::Combat()->RequestOnlineCombat(false);
    };
    FightWithArmy([search] { BattleHelper::SearchWithoutShield(search); });
}
void UIMultiplayerCard::OpenLeagueInfo() {
    auto window = WindowOf(this);
    auto leaderboard = GameUI::GetWindow<UIWindowLeaderboard>();
    window->Close();
    // Opening the leaderboard is left to the callback, so it is GoTo that decides when it happens.
    window->GoTo(leaderboard, window, [leaderboard] { leaderboard->Open(0); });
}
