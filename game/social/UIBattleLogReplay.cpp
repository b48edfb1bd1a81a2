#include "game/social/UIBattleLogReplay.h"

FIELDS(UIBattleLogReplay, button, data, layout, layoutInstance, replayLayout, type, url)
OPERATIONS(UIBattleLogReplay, Refresh, OnButtonReplay, Share, Watch)
FIELDS(UIBattleLogReplayLayout, background, foreground)
void UIBattleLogReplay::Refresh() { UNBUILT; }
void UIBattleLogReplay::OnButtonReplay() { UNBUILT; }
void UIBattleLogReplay::Share() { UNBUILT; }
void UIBattleLogReplay::Watch() { UNBUILT; }
Shared<SquadReplayData> UIBattleLogReplay::From(const Shared<FamilyInfo>& family) { return UNBUILT; }
Shared<SquadReplayData> UIBattleLogReplay::From(const Shared<BasicFamilyInfo>& family) { return UNBUILT; }
Shared<SquadReplayData> UIBattleLogReplay::From(const Shared<BattleLogData_Squad>& family) { return UNBUILT; }
void UIBattleLogReplay::OnCreated() { UNBUILT; }
void UIBattleLogReplay::OnFrame() { UNBUILT; }
