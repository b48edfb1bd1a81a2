#include "game/alliance/UIWindowSocialPanel.h"

FIELDS(UIWindowSocialPanel, BASE(UIWindow), createFamilyButton)
OPERATIONS(UIWindowSocialPanel, OnOpenBattleReports, OnOpenClan, OnOpenTopFamilies, OnOpenTopPlayers, OnCreateClan)

void UIWindowSocialPanel::OnOpenClan() { UNBUILT; }
void UIWindowSocialPanel::OnOpenTopFamilies() { UNBUILT; }
void UIWindowSocialPanel::OnOpenTopPlayers() { UNBUILT; }
void UIWindowSocialPanel::OnCreateClan() { UNBUILT; }
