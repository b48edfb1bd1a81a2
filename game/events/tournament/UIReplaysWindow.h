/*
 * Declares the window that lists fought tournament battles. The window holds the shared replay
 * data, and its view keeps a list of rows next to the sample row. A row pairs two player panels,
 * left and right, and both rows and panels are filled from the alliance war's battle report type,
 * whose row classes they extend.
 */
#pragma once
#include "game/alliance/war/PopupAllianceWarReplays.h"

namespace SoloTournament {
class UIReplay;
class UIReplayPlayer;
struct Replays;
}  // namespace SoloTournament

namespace SoloTournament {
class UIReplaysWindow : public UIWindow {
public:
    Shared<Replays> data;
    bool isAwaited = false;  // the window opens with the server's answer

    UIReplaysWindow() { viewAssetPath = "ui/events/UIReplaysView"; }
    void Open() override;
    void Close() override;
};

class UIReplaysView : public UIView {
public:
    Ref<SceneObject> _noContent;
    Ref<UIReplay> _item;

    void OnOpen() override;

private:
    List<Ref<UIReplay>> rows_;
};

class UIReplay : public FoughtBattleRow {
public:
    Ref<UIReplayPlayer> left, right;

    void Initialize(const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& data);
    void OnReplay();
};

class UIReplayPlayer : public AllianceWarReplaysListItemUser {
public:
    // One class serves both sides of a battle, so the caller says which side this panel shows.
    void Initialize(const std::string& playerId, bool thisIsAttacker,
                    const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& data);
};
}  // namespace SoloTournament
