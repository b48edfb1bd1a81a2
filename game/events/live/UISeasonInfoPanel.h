/*
 * Declares the panel of the running season, which refreshes itself while enabled, and the items in
 * the line of leagues, set up one by one through Init.
 */
#pragma once
#include "game/Game.h"

class UIGameButton;

struct LeagueHelp {
    static int OnGetLeagueByName(const std::string& name);  // from 1; 0: none of them
};

// Its name and the time left, above the leaderboards.
class UISeasonInfoPanel : public Component {
public:
    Ref<Label> _seasonName, _timeLeft;
    Ref<SceneObject> BgGlobal, BgLocal, localBadge;
    Ref<UIGameButton> _rewardsButton;
    bool _isPlayerView = false;  // else of families
    // Follows the last call of ToggleRewardType.
    bool _isLocalRewards = false;
    // Seconds gathered since the last Refresh, which sets it to 0.
    float _lastRefresh = 0;

    void ToggleRewardType(bool isGlobal);
    void ToggleRewardsButton(bool enabled);
    void OnButtonRewards();
    void Refresh();

    void OnEnabled() override;
    void OnFrame() override;
};

// Hidden switches the item off, Current shows its rank, and Next fades it with distance.
enum class UILeagueProgressItem_Type { Hidden = 0, Previous = 1, Current = 2, Next = 3 };

class UILeagueProgressItem : public Component {
public:
    using Type = UILeagueProgressItem_Type;

    Ref<Label> _rank;
    Ref<SceneObject> _glow;
    Ref<CanvasGroup> _group, _selection;

    void Init(UILeagueProgressItem_Type type, bool isLastOfPrevious, int theLeague, int playerLeague);
    void SetRequiredRank(int amount);
    void ToggleSelection(bool state);
};
