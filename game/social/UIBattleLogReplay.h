#pragma once
#include "game/data/records/BattleLogData.h"

class UIBattleLogReplayLayout;
class UIGameButton;
struct FamilyInfo;

// Watches a battle of the log again.
class UIBattleLogReplay : public Component {
public:
    Ref<UIGameButton> button;  // for more than watching
    Ref<UIGameButton> watch;   // at once
    Shared<BattleLogData> data;
    Ref<UIBattleLogReplayLayout> layout, layoutInstance;  // what to do with the replay
    Ref<UIRect> replayLayout;
    std::string type;

    void Refresh();
    void OnButtonReplay();
    void Share();
    void Watch();
    static Shared<SquadReplayData> From(const Shared<FamilyInfo>& family);
    static Shared<SquadReplayData> From(const Shared<BattleLogData_Squad>& family);
    static Shared<MultiplayerUserJson> From(const BattleLogData_UserData& user);
    // The display shows the attacker with its headquarters.
    static void Load(const BattleLogData& battle, const Shared<MultiplayerUserJson>& attacker, int headquarters);
    void OnFrame() override;
};

class UIBattleLogReplayLayout : public Component {
public:
    Ref<SceneObject> background, foreground;
};
