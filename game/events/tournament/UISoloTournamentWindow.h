#pragma once
#include "game/events/live/LeaderboardRows.h"
#include "game/ui/windows/UIWindow.h"

class SimpleUITimer;
class UIBuildingRender;
class UIGameButton;
namespace SoloTournament {
class UIPlayerNode;
}  // namespace SoloTournament

namespace SoloTournament {
// Lies over the board: standings, loot, and the selected player.
class UISoloTournamentWindow : public UIWindow {
public:
    bool alwaysShowAnimation = false;

    UISoloTournamentWindow() { viewAssetPath = "ui/events/UISoloTournamentView"; }
    void Open() override;
    void Close() override;
    void Back() override;
    void OnTournamentEnded();
};

class UISoloTournamentView : public UIView {
public:
    Ref<Label> _title, _cashLoot, _energyLoot, _timerLabel;
    Ref<UIPlayerNode> _nodeInfo;
    Ref<SceneObject> _lootContainer, _noResults;
    Ref<Image> _timerBackground;
    Ref<SimpleUITimer> _timer;
    Ref<UIGameButton> _watchReplay;
    Ref<SceneObject> _leaderboardParent;
    Ref<UITopItem> _leaderboardItem;
    Ref<Sprite> _timerBattle, _timerResults;
    List<Ref<SceneObject>> _leaderboardItems;

    void SetTimer();
    void SetData();
    void ToggleNodeInfo(bool visible);
    void OpenResults();
    void OpenReplays();
    void NextNode();
    void PreviousNode();
    void OpenChat();

    void OnOpen() override;
    void OnClose() override;
};

class UIPlayerNode : public Component {
public:
    Ref<Label> _username, _progress, _lootLabel, _cashLoot, _energyLoot, _attacksSpent;
    Ref<Image> _avatar, _avatarFrame, _baseImage, _base2Image, _accentImage;
    List<Ref<Image>> _arrows;
    List<Ref<SceneObject>> _stars;
    Ref<UIBuildingRender> _building;
    Ref<SceneObject> _lootContainer, _attacksContainer, _progressHolder;
    Color _allybase, _allyAccent, _opponentBase, _opponentAccent;
    Ref<Sprite> _allyArrow, _opponentArrow;
    Ref<UIGameButton> leftButton, rightButton;

    void Init();
    void Scout();
};
}  // namespace SoloTournament
