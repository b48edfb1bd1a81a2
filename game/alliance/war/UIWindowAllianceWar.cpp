#include "game/alliance/war/UIWindowAllianceWar.h"

#include "game/core/hub/GameUI.h"

FIELDS(UIAllianceWarScoreInfo, _allianceName, _attacksLeft, _progress, _flag, MainContent, Alternative)
FIELDS(UIAllianceWarInfo, _allyScore, _opponentScore, _stageLabel)
FIELDS(UIWindowAllianceWar, BASE(UIWindow))
FIELDS(UIAllianceWarView, BASE(UIView), _warInfo, _nodeInfo, _cashLoot, _energyLoot, _timer, lootInfo, _watchReplay,
       _portal, _portalGlow, SpectatorMode, chestAmount, _portalBlue2, _portalRed2)
OPERATIONS(UIAllianceWarView, WatchReplay, OpenInfo, Scout, NextNode, PreviousNode, ToggleNodeInfo)

void UIAllianceWarScoreInfo::InitAlly(const List<Shared<AllianceWarManager_TournamentTeamData>>& team) { UNBUILT; }
void UIAllianceWarScoreInfo::Init(const Shared<AllianceWarManager_TournamentOpponentData>& opponent) { UNBUILT; }
void UIAllianceWarScoreInfo::SetStats(const List<Shared<AllianceWarManager_TournamentTeamData>>& list,
                                      TournamentData_Score score) {
    UNBUILT;
}
Ptr<UIWindowAllianceWar> UIAllianceWarScoreInfo::WarUI() const { return GameUI::GetWindow<UIWindowAllianceWar>(); }

void UIAllianceWarInfo::Init(const Shared<AllianceWarManager_TournamentData>& data) { UNBUILT; }
Ptr<UIWindowAllianceWar> UIAllianceWarInfo::WarUI() const { return GameUI::GetWindow<UIWindowAllianceWar>(); }

void UIAllianceWarView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIAllianceWarView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIAllianceWarView::Refresh() { UNBUILT; }
void UIAllianceWarView::WatchReplay() { UNBUILT; }
void UIAllianceWarView::OpenInfo() { UNBUILT; }
void UIAllianceWarView::Scout() { UNBUILT; }
void UIAllianceWarView::NextNode() { UNBUILT; }
void UIAllianceWarView::PreviousNode() { UNBUILT; }
void UIAllianceWarView::ToggleNodeInfo(bool state) { UNBUILT; }
void UIAllianceWarView::InitWarInfo() { UNBUILT; }
