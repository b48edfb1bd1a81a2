#pragma once
#include "game/data/records/BattleLogData.h"

class UIBattleLogReplayLayout;
class UIButton;
struct BasicFamilyInfo;
struct FamilyInfo;

// Watches a battle of the log again.
class UIBattleLogReplay : public Component {
public:
    Ref<UIButton> button;
    Shared<BattleLogData> data;
    Ref<UIBattleLogReplayLayout> layout, layoutInstance;
    Ref<UIRect> replayLayout;
    std::string type, url;

    void Refresh();
    void OnButtonReplay();
    void Share();
    void Watch();
    static Shared<SquadReplayData> From(const Shared<FamilyInfo>& family);
    static Shared<SquadReplayData> From(const Shared<BasicFamilyInfo>& family);
    static Shared<SquadReplayData> From(const Shared<BattleLogData_Squad>& family);
    void OnCreated() override;
    void OnFrame() override;
};

class UIBattleLogReplayLayout : public Component {
public:
    Ref<SceneObject> background, foreground;
};
