/*
 * Shows the leagues, the best players and the best families under three tabs. A tab change goes to
 * LoadAndToggleContent, which shows one section and starts its loading. For players, the path runs
 * from UIPlayerTop::Show up to the view, which asks the server, and back down through OnPlayers to
 * Init. The window keeps the number of the section, so a later opening returns to it.
 */
#include "game/social/UIWindowLeaderboard.h"

#include "game/account/UIWindowCountryPicker.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIFamilyTop.h"
#include "game/alliance/UIWindowSocialPanel.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/live/LeaderboardLists.h"
#include "game/events/live/LeaderboardRows.h"
#include "game/events/live/UISeasonInfoPanel.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/UILeagues.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UITabs.h"
#include "game/ui/windows/SimplePopups.h"

FIELDS(PlayerLeaderboardFamilyData, id, name, flag, level)
FIELDS(PlayerLeaderboardData, id, level, division_id, league_id, position, name, squad, attacksWon, defenseWon, power,
       stars, banner, avatar, avatarFrame, vipLevel, hasPremium, rank)
FIELDS(PlayerLeaderboard, data, currentPosition)
FIELDS(UIWindowLeaderboard, BASE(UIWindow))
OPERATIONS(UIWindowLeaderboard, RefreshPlayerContent, RefreshFamilyContent)
FIELDS(UILeaderboardView, BASE(UIView), tabs, _loadingScreen, _familyContent, _playerContent, _leagues)
OPERATIONS(UILeaderboardView, OnButtonSocial)
FIELDS(UIPlayerTop, _userEntryHolder, _userEntry, _textLocal, holderGlobalActive, holderLocalActive, _rank1, _rank2,
       _rank3, _seasonRewards, leaderFastScroll)
OPERATIONS(UIPlayerTop, OnShowGlobal, OnShowLocal)

enum Scope { Global = 1, Local = 2 };

void UIWindowLeaderboard::Open(int wanted) {
    // Out of range values go to the nearest section: -1 becomes Leagues and 5 becomes Families, so
    // None can't be set this way.
    section = Clamp<int>(wanted, Leagues, Families);
    Open();
}
void UIWindowLeaderboard::RefreshPlayerContent(const std::string& boardType) {
    if (auto shown = ViewInstance<UILeaderboardView>()) shown->RefreshPlayerContent(boardType);
}
// The board type is ignored; the family content refreshes whatever it shows.
void UIWindowLeaderboard::RefreshFamilyContent(const std::string&) {
    if (auto shown = ViewInstance<UILeaderboardView>()) shown->_familyContent->Refresh();
}

void UIWindowLeaderboard::RefreshForChanges() {
    if (auto shown = ViewInstance<UILeaderboardView>(); shown && section == Leagues) shown->_leagues->Refresh();
}

// ---- Sections

void UILeaderboardView::OnOpen() {
    UIView::OnOpen();
    // Attached before a tab is activated below, so that the first activation can already load its
    // section.
    tabs->OnTabChange = [this](int index) { LoadAndToggleContent(index); };
    _loadingScreen->Hide();
    int section = controller->As<UIWindowLeaderboard>()->section;
    if (section != UIWindowLeaderboard::None) tabs->SetActiveTabByIndex(section);
}
void UILeaderboardView::OnButtonSocial() { controller->GoTo(GameUI::GetWindow<UIWindowSocialPanel>(), controller); }
void UILeaderboardView::LoadAndToggleContent(int index) {
    using enum UIWindowLeaderboard::Section;
    controller->As<UIWindowLeaderboard>()->section = index;
    _leagues->Object()->SetActive(index == Leagues);
    // OnPlayers switches it on, so the rows of an earlier board aren't seen while the request
    // runs.
    _playerContent->Object()->SetActive(false);  // until its board is there
    _familyContent->Object()->SetActive(index == Families);
    if (index == Leagues) {
        _leagues->Init();
    } else if (index == Players) {
        // Clears the remembered board type. Without it, coming back to this tab with the global
        // board still remembered would make Show return early, and with no request the content
        // would stay hidden.
        _playerContent->OnResetLeaderboard();
        _playerContent->OnShowGlobal();
    } else {
        _familyContent->OnResetLeaderboard();
        _familyContent->OnShowGlobal();
    }
}
void UILeaderboardView::RefreshPlayerContent(const std::string& boardType) {
    _loadingScreen->Show(Words("refreshingData") + "...");
    Network::HandledRequest()->RequestGlobalTop(Bound(this, &UILeaderboardView::OnPlayers), boardType);
}
void UILeaderboardView::OnPlayers(HandledNetworkResponse& answer) {
    // Hidden before the checks, so neither an error nor a changed tab leaves the loading screen
    // up.
    _loadingScreen->Hide();
    if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
    // The player may have gone to another tab while the request ran; a late board must not appear
    // over it.
    if (tabs->CurrTabIndex() != UIWindowLeaderboard::Players) return;
    _playerContent->Object()->SetActive(true);
    _playerContent->Init(New<PlayerLeaderboard>(answer.GetData<PlayerLeaderboard>()), "trophies");
}

// ---- Players

void UIPlayerTop::OnShowGlobal() { Show(Global); }
void UIPlayerTop::OnShowLocal() { Show(Local); }
void UIPlayerTop::Show(int type) {
    // Stores the new type and compares the old one in one step: 0 to 1 goes on, 1 to 1 stops, so
    // tapping the active switch again sends no request.
    if (std::exchange(currentLeaderType, type) == type) return;
    holderGlobalActive->SetActive(type == Global);
    holderLocalActive->SetActive(type == Local);
    if (auto& rows = leaderFastScroll->_scroll) rows->ClearPosition();  // another board begins at its top
    Object()->GetAbove<UILeaderboardView>()->RefreshPlayerContent(type == Global ? "global" : "local");
    // The rewards panel is optional, and a layout without it ends here.
    if (!_seasonRewards) return;
    _seasonRewards->ToggleRewardType(type == Global);
    _seasonRewards->ToggleRewardsButton(true);
}

std::string LocalBoardName() {
    // A country "T_FR" is looked up as "FR". If no name is found, the general word for local is
    // shown.
    std::string country = CountryArrays::ShownName(Replace(Player::Current()->country, "T_", ""));
    return country.empty() ? Words("local") : country;
}

// Spreads a board over the podium and the list. Up to three leading players go to their own
// places, and unfilled places are hidden: with 2 players the third is off and the list stays
// empty. The scroll list gets the rest.
void UIPlayerTop::Init(const Shared<PlayerLeaderboard>& board, const std::string& valueToShow) {
    _textLocal->SetText(LocalBoardName());
    _valueToShow = valueToShow;
    int onPodium = 0;
    for (auto& place : {_rank1, _rank2, _rank3}) {
        bool isTaken = onPodium < board->data.Count();
        place->Object()->SetActive(isTaken);
        if (isTaken) place->Initialize(board->data[onPodium++], 0, valueToShow, -1);
    }
    // Changes the shared board itself, so the same board can't be passed to Init twice: the second
    // call would put the fourth player first.
    board->data.RemoveRange(0, onPodium);
    leaderFastScroll->Init();
    leaderFastScroll->AddData(board->data);
    leaderFastScroll->Refresh(false);
    CheckForUserEntry(board);
}
// The player's own line stands below the others when he isn't among them.
void UIPlayerTop::CheckForUserEntry(const Shared<PlayerLeaderboard>& board) {
    bool isListed = board->data.Any([](auto& each) { return Player::HasThisId(each->id); });
    // The podium has already been taken out of the list, so a player standing there isn't found in
    // it. The position test covers him: 3 or less gives no extra line, and neither does the
    // default 0.
    bool isBelow = !isListed && board->currentPosition > 3;
    _userEntryHolder->SetActive(isBelow);
    if (!isBelow) return;
    auto& player = *Player::Current();
    // The board has no row for him, so one is made from local data. Fields that aren't set here,
    // such as level, power and stars, keep their defaults, and squad stays null without a family.
    auto own = New<PlayerLeaderboardData>();
    own->id = player.id;
    own->name = player.name;
    own->rank = Player::Rank();
    own->position = board->currentPosition;
    own->avatar = player.avatar;
    own->avatarFrame = player.avatarFrame;
    if (Player::hasFamily()) {
        auto& family = *Player::Family();
        own->squad = New<PlayerLeaderboardFamilyData>(family.id, family.name, family.flag, family.level);
    }
    _userEntry->Initialize(own, 0, _valueToShow, 1000);
}
