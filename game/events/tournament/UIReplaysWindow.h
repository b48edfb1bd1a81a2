#pragma once
#include "game/ui/windows/UIWindow.h"

struct PopupAllianceWarReplays_AllianceWarBattleReportDataList;
namespace SoloTournament {
class UIReplay;
class UIReplayPlayer;
struct Replays;
}  // namespace SoloTournament

namespace SoloTournament {
class UIReplaysWindow : public UIWindow {
public:
    Shared<Replays> data;

    UIReplaysWindow() { viewAssetPath = "ui/events/UIReplaysView"; }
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
