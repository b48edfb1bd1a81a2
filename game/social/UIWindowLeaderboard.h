/*
 * Declares the board data as the server sends it, the leaderboard window with its view, and the
 * component for the players' board. The window outlives a single showing of the view by keeping
 * the section, while the view owns the requests and passes finished boards to its parts.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class BestPlayersListItem;
class LeaderFastScroll;
class UIFamilyTop;
class UILeagues;
class UILoadingUtility;
class UIPlayerTop;
class UISeasonInfoPanel;
class UITabs;
struct HandledNetworkResponse;

struct PlayerLeaderboardFamilyData {
    std::string id, name, flag;
    int level = 0;
};
struct PlayerLeaderboardData {
    std::string id;
    int level = 0, division_id = 0, league_id = 0;
    int position = 0;  // from 0 on
    std::string name;
    // Null for a player without a family.
    Shared<PlayerLeaderboardFamilyData> squad;
    std::string attacksWon, defenseWon;
    int64_t power = 0, stars = 0;
    int banner = 0;
    std::string avatar, avatarFrame;
    int vipLevel = 57;  // 57: not said
    bool hasPremium = false;
    int rank = 0;
};
struct PlayerLeaderboard {
    List<Shared<PlayerLeaderboardData>> data;
    // The player's own place, which may lie beyond the rows in data. It decides whether he gets a
    // separate line.
    int currentPosition = 0;
};

// The leagues, the best players and the best families. A board is "global" or "local".
class UIWindowLeaderboard : public UIWindow {
public:
    // The values from 0 on are also the tab indices, so their order must match the tabs. None
    // leaves the tabs as they are on opening.
    enum Section { None = -1, Leagues = 0, Players = 1, Families = 2 };

    // Starts as Families, so a first opening without a wanted section shows them.
    int section = Families;  // the last one that was shown

    UIWindowLeaderboard() {
        viewAssetPath = "ui/social/UILeaderboardView";
        _showResouceBar = false;
    }
    using UIWindow::Open;
    // Declaring this overload would hide the plain Open() of the base, hence the using line above.
    void Open(int wanted);
    void RefreshPlayerContent(const std::string& boardType);
    void RefreshFamilyContent(const std::string& boardType);
    void RefreshForChanges() override;
};

class UILeaderboardView : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<UILoadingUtility> _loadingScreen;
    Ref<UIFamilyTop> _familyContent;
    Ref<UIPlayerTop> _playerContent;
    Ref<UILeagues> _leagues;

    void LoadAndToggleContent(int index);  // 0 leagues, 1 players, 2 families
    void RefreshPlayerContent(const std::string& boardType);
    void OnButtonSocial();
    void OnOpen() override;

private:
    void OnPlayers(HandledNetworkResponse& answer);
};

class UIPlayerTop : public Component {
public:
    Ref<SceneObject> _userEntryHolder;
    Ref<BestPlayersListItem> _userEntry;
    Ref<Label> _textLocal;
    Ref<SceneObject> holderGlobalActive, holderLocalActive;
    Ref<BestPlayersListItem> _rank1, _rank2, _rank3;
    Ref<UISeasonInfoPanel> _seasonRewards;
    Ref<LeaderFastScroll> leaderFastScroll;
    std::string _valueToShow;   // "trophies" or "stars"
    // 0 means that no board has been asked for since the last reset, so the next Show sends a
    // request whichever type it gets.
    int currentLeaderType = 0;  // 1 global, 2 local

    void OnResetLeaderboard() { currentLeaderType = 0; }
    void OnShowGlobal();
    void OnShowLocal();
    // Takes the podium players out of the given board.
    void Init(const Shared<PlayerLeaderboard>& board, const std::string& valueToShow);
    void CheckForUserEntry(const Shared<PlayerLeaderboard>& board);

private:
    void Show(int type);
};

// What the switch between the world and the player's country says.
std::string LocalBoardName();
