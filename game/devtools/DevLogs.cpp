#include "game/devtools/DevLogs.h"

ENUM(LogType, Error, Assert, Warning, Log, Exception)
FIELDS(LogHandlerData, type, msg, isServer)
FIELDS(LogHandlerItem, textComp, LogKind, Msg, IsServer)
OPERATIONS(LogHandlerItem, CopyToClipboard)
FIELDS(DevLogs, _logMessagesDatas, _instantiatedMsgObjs, newLogItem, newLogItemParent, logIndex, oldButton, newButton,
       showNormal, showErrors, showWarnings, showServer)
OPERATIONS(DevLogs, OnNewServerMessage, Old, New, RefreshFromToggle, ShowEditorLog, TurnOffLog)

void LogHandlerItem::SetData(LogType kind, const std::string& text, bool server) { UNBUILT; }
void LogHandlerItem::CopyToClipboard() { UNBUILT; }
void DevLogs::HandleLog(const std::string& condition, const std::string& stackTrace, LogType type) { UNBUILT; }
void DevLogs::OnNewServerMessage(const std::string& text) { UNBUILT; }
std::string DevLogs::GetAllLogString() { return UNBUILT; }
List<Shared<LogHandlerData>> DevLogs::GetLogMessageList() { return UNBUILT; }
void DevLogs::Old() { UNBUILT; }
void DevLogs::New() { UNBUILT; }
void DevLogs::RefreshFromToggle() { UNBUILT; }
void DevLogs::ShowEditorLog() { UNBUILT; }
void DevLogs::TurnOffLog(bool off) { UNBUILT; }
