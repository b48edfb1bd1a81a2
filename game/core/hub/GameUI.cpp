#include "game/core/hub/GameUI.h"

List<Ref<UIWindow>> GameUI::AllWindows;
int GameUI::_totalOpenWindows = 0;

void GameUI::SetTotalOpenWindows(int count) { UNBUILT; }
int GameUI::GetCurrentActiveWindows() { return UNBUILT; }
bool GameUI::IsAnyWindowOpened() { return UNBUILT; }
bool GameUI::IsAnyWindowOpen() { return UNBUILT; }
UIWindow* GameUI::LastWindowOpened() { return UNBUILT; }
UIWindow* GameUI::GetCurrentOpenWindow() { return UNBUILT; }
UIWindow* GameUI::GetCurrentActiveWindow() { return UNBUILT; }
UIWindow* GameUI::GetBackActiveWindow() { return UNBUILT; }
void GameUI::RefreshCurrentWindow() { UNBUILT; }
void GameUI::CloseAllWindows(bool softClose) { UNBUILT; }
void GameUI::ReEnableSoftClosedWindows() { UNBUILT; }
void GameUI::CloseAllPopups() { UNBUILT; }
void GameUI::CloseAllExceptThis(UIWindow* ignoreWindow) { UNBUILT; }
void GameUI::Open(UIWindow* window) { UNBUILT; }

UIStory* GameUI::Conversation() { return UNBUILT; }
ServerWaitCtrl* GameUI::ServerWait() { return UNBUILT; }
UITutorialElements* GameUI::tutorialArrows() { return UNBUILT; }
UIFloatingResources* GameUI::FloatingResources() { return UNBUILT; }
RewardNotificationManager* GameUI::rewardNotificationManager() { return UNBUILT; }
