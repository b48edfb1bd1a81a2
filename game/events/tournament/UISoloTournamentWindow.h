/*
 * Declares the tournament window, the view that lies over the board and the panel for the selected
 * player. The view listens to the controller between OnOpen and OnClose, and shows or hides the
 * panel through ToggleNodeInfo.
 */
#pragma once
#include "game/alliance/war/Boards.h"
#include "game/events/live/LeaderboardRows.h"
#include "game/ui/windows/UIWindow.h"

class SimpleUITimer;
namespace SoloTournament {
class UIPlayerNode;
}  // namespace SoloTournament

namespace SoloTournament {
// Lies over the board: standings, loot, and the selected player.
class UISoloTournamentWindow : public UIWindow {
public:
    // Plays the start animation at each opening that finds a board, not just at the first for a
    // tournament.
    bool alwaysShowAnimation = false;

    UISoloTournamentWindow() {
        viewAssetPath = "ui/events/UISoloTournamentView";
        _useBackgroundTint = _showResouceBar = false;
    }
    void Open() override;
    void Close() override;
    void OnTournamentEnded();
};

class UISoloTournamentView : public UIView {
public:
    Ref<Label> _title, _cashLoot, _energyLoot, _timerLabel;
    Ref<UIPlayerNode> _nodeInfo;
    Ref<SceneObject> _lootContainer, _noResults;
    Ref<Image> _timerBackground;
    Ref<SimpleUITimer> _timer;
    Ref<UITopItem> _leaderboardItem;  // the sample
    Ref<Sprite> _timerBattle, _timerResults;
    Ref<CanvasGroup> controls;  // all of it

    // Called on opening and again when the battle phase ends. Does nothing without a tournament.
    void SetTimer();
    void SetData();
    // Showing also refills the panel from the board's selected node, so the selection has to be
    // made first.
    void ToggleNodeInfo(bool visible);
    void OpenResults();
    void OpenReplays();
    void NextNode();
    void PreviousNode();
    void OpenChat();

    void OnOpen() override;
    void OnClose() override;

private:
    // Handed to ShowCachedViews together with the sample at each update.
    List<Ref<UITopItem>> rows_;
};

// The chosen player.
class UIPlayerNode : public BoardBaseInfo {
public:
    Ref<Label> _lootLabel;
    Ref<SceneObject> _progressHolder;

    void Init();
    void Scout();
};
}  // namespace SoloTournament
