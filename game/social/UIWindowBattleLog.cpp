#include "game/social/UIWindowBattleLog.h"

#include "game/social/BattleLogManager.h"

FIELDS(UIWindowBattleLog, BASE(UIWindow), hasOfflineVisitors)
OPERATIONS(UIWindowBattleLog, OpenOfflineVisitors)

void UIWindowBattleLog::OpenOfflineVisitors() {
    hasOfflineVisitors = true;
    Open();
    hasOfflineVisitors = false;
}
void UIWindowBattleLog::InitView(Ptr<UIView> shown) {
    auto logs = shown->As<UIBattleLogsView>();
    if (hasOfflineVisitors)
        logs->ShowOfflineVisitors();
    else
        logs->ShowDefenseLog();
}

FIELDS(BattleLogScrollViewHandler, logData, loopListView, replay, type)
OPERATIONS(BattleLogScrollViewHandler, Refresh)
FIELDS(UIBattleLogsView, BASE(UIView), amount, amountAttackColor, amountDefenseColor, amountFadeDuration, attackTab,
       blocks, close, index, logLayout, logTemplate, replay, logType, offlineVisitors, onlyShowFavorites,
       scrollViewHandler, switchTabDelay, tabs, title)
OPERATIONS(UIBattleLogsView, ShowDefenseLog, ShowAttackLog, ShowOfflineVisitors, ShowLog, OnButtonInput, OnLogChanged,
           OnOnlyShowFavoriteChanged)
FIELDS(UIBattleLogColorData, lose, win)
FIELDS(UIBattleLogFontData, lose, win)
FIELDS(UIBattleLogResource, color, data, texts, type)
OPERATIONS(UIBattleLogResource, Refresh)
FIELDS(UIBattleLogResult, backgroundColor, background, font, text, efficeObj, win, isRevenge)
OPERATIONS(UIBattleLogResult, Refresh)
FIELDS(UIBattleLogUnit, info, amount, element, unit)
OPERATIONS(UIBattleLogUnit, OnButtonInfo)
FIELDS(UIBattleLogUser, data, profile, viewAlliance, userId)
OPERATIONS(UIBattleLogUser, Refresh, Profile, VisitBase, ViewAlliance)
FIELDS(UIBattleLog, avatar, avatarFrame, clan, revengeButton, data, userName, cardLayout, favorite, hqLevel, progress,
       replay, resource, result, revenge, stars, time, type, unitTemplate, user)
OPERATIONS(UIBattleLog, Refresh, ChangeFavorite, OnButtonInfo, OnButtonRevenge)

void BattleLogScrollViewHandler::Show(const List<Shared<BattleLogData>>& data, const std::string& kind) { UNBUILT; }
void BattleLogScrollViewHandler::Refresh() { UNBUILT; }
void UIBattleLogsView::ShowDefenseLog() {
    index = 0;
    ShowLog(BattleLogManager::Defense);
}
void UIBattleLogsView::ShowAttackLog() {
    index = 1;
    ShowLog(BattleLogManager::Attack);
}
void UIBattleLogsView::ShowOfflineVisitors() {
    index = 0;
    offlineVisitors = true;
    ShowLog(BattleLogManager::Defense);
    attackTab->SetActive(false);
}
void UIBattleLogsView::ShowLog(const std::string& kind) { UNBUILT; }
void UIBattleLogsView::OnButtonInput() { UNBUILT; }
List<Shared<BattleLogData>> UIBattleLogsView::DefenseLogs() const { return UNBUILT; }
List<Shared<BattleLogData>> UIBattleLogsView::Logs() const { return UNBUILT; }
void UIBattleLogsView::OnLogChanged() { UNBUILT; }
void UIBattleLogsView::OnFavoriteChanged(const std::string& id, bool value) { UNBUILT; }
void UIBattleLogsView::OnOnlyShowFavoriteChanged(bool value) { UNBUILT; }
void UIBattleLogsView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIBattleLogsView::OnCreated() {
    UIView::OnCreated();
    UNBUILT;
}
void UIBattleLogsView::OnDestroyed() { UNBUILT; }
void UIBattleLogResource::Refresh() { UNBUILT; }
void UIBattleLogResult::Refresh() { UNBUILT; }
void UIBattleLogUnit::OnButtonInfo() { UNBUILT; }
void UIBattleLogUser::Refresh() { UNBUILT; }
void UIBattleLogUser::Profile() { UNBUILT; }
void UIBattleLogUser::VisitBase() { UNBUILT; }
void UIBattleLogUser::ViewAlliance() { UNBUILT; }
void UIBattleLog::Refresh() { UNBUILT; }
void UIBattleLog::ChangeFavorite() { UNBUILT; }
void UIBattleLog::OnButtonInfo() { UNBUILT; }
void UIBattleLog::OnButtonRevenge() { UNBUILT; }
void UIBattleLog::OnCreated() { UNBUILT; }
void UIBattleLog::OnFrame() { UNBUILT; }
