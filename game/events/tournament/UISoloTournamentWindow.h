#pragma once
#include "game/events/live/LeaderboardRows.h"
#include "game/ui/windows/UIWindow.h"

class SimpleUITimer;
class UIBuildingRender;
class UIGameButton;
struct PopupAllianceWarReplays_AllianceWarBattleReportDataList;
namespace SoloTournament {
class UIPlayerNode;
class UIReplay;
class UIReplayPlayer;
class UIReplaysView;
class UIResultsPlayer;
class UIResultsView;
class UISoloTournamentView;
struct Replays;
struct Results;
struct Results_Item;
}

namespace SoloTournament {
// Lies over the board: standings, loot, and the selected player.
class UISoloTournamentWindow : public UIWindow {
public:
    bool alwaysShowAnimation = false;

    UISoloTournamentWindow() { viewAssetPath = "ui/windows/UISoloTournamentView"; }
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

// ---- Results

class UIResultsWindow : public UIWindow {
public:
    Shared<Results> data;

    UIResultsWindow() { viewAssetPath = "ui/windows/UIResultsView"; }
    void Open() override;
};

class UIResultsView : public UIView {
public:
    Ref<SceneObject> _noContent, _lootHeader;
    Ref<UIResultsPlayer> _item;

    void OnOpen() override;
};

class UIResultsPlayer : public UITopItem {
public:
    Ref<Image> _avatar, _avatarFrame;
    Ref<Label> _avgDestruction, _rewardCash, _rewardEnergy;
    Ref<SceneObject> _lootContainer;

    using UITopItem::Init;
    void Init(int place, const Shared<Results_Item>& data);
    void Info() {}
};

// ---- Replays

class UIReplaysWindow : public UIWindow {
public:
    Shared<Replays> data;

    UIReplaysWindow() { viewAssetPath = "ui/windows/UIReplaysView"; }
    void Open() override;
};

class UIReplaysView : public UIView {
public:
    Ref<SceneObject> _noContent;
    Ref<UIReplay> _item;

    void OnOpen() override;
};

class UIReplay : public Component {
public:
    Ref<Label> timeAgo, Percentage;
    List<Ref<SceneObject>> Stars;
    Ref<UIReplayPlayer> left, right;
    Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList> _data;

    void Initialize(const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& data);
    void OnReplay();
};

class UIReplayPlayer : public Component {
public:
    Ref<Label> PlayerName, WonText;
    Ref<Image> icoAvatar, icoAvatarFrame;
    Ref<SceneObject> AttackIcon, DefenseIcon;
    Ref<Image> _vipMinIcon;
    Ref<Label> _vipValue;
    Ref<Image> _background;
    Color _victoryColor, _defeatColor;
    Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList> _data;

    void Initialize(const std::string& playerId, bool thisIsAttacker,
                    const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& data);
};
}  // namespace SoloTournament
