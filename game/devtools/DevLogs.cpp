/*
 * Collects log lines and server messages, newest first, and shows a window of up to ten of them
 * that can be filtered and moved. Both sources go through Keep, which stores the entry, and then
 * Refresh, which filters the whole list anew and fills the rows. logIndex counts within the
 * filtered list, not the stored one, and Refresh brings it back into range, so the buttons may
 * change it freely.
 */
#include "game/devtools/DevLogs.h"

#include "base/Dates.h"
#include "engine/platform/Clipboard.h"

ENUM(LogType, Error, Assert, Warning, Log, Exception)
FIELDS(LogHandlerData, type, msg, isServer)
FIELDS(LogHandlerItem, textComp, LogKind, Msg, IsServer)
OPERATIONS(LogHandlerItem, CopyToClipboard)
FIELDS(DevLogs, _logMessagesDatas, _instantiatedMsgObjs, newLogItem, newLogItemParent, logIndex, oldButton, newButton,
       showNormal, showErrors, showWarnings, showServer)
OPERATIONS(DevLogs, OnNewServerMessage, Old, New, RefreshFromToggle, ShowEditorLog, TurnOffLog)

static constexpr int rowCount = 10;

void LogHandlerItem::SetData(LogType kind, const std::string& text, bool server) {
    LogKind = kind;
    Msg = text;
    IsServer = server;
    // Only the label is flattened; Msg keeps its line breaks, and the clipboard gets them.
    if (textComp) textComp->SetText(Trim(Replace(text, "\n", " ")));  // a row has no room for its lines
}
void LogHandlerItem::CopyToClipboard() { engine::Clipboard::SetText(Msg); }

// ---- The page ------------------------------------------------------------------------------------------------------

static void ShowRow(Ptr<SceneObject> row, const Shared<LogHandlerData>& entry) {
    row->SetActive(bool(entry));
    if (entry) row->Get<LogHandlerItem>()->SetData(entry->type, entry->msg, entry->isServer);
}

static void Refresh(DevLogs& logs) {
    auto entries = logs.GetLogMessageList();
    // With 25 wanted entries the index may reach 24, which leaves only the first row filled. With
    // none, the inner max keeps the upper bound at 0 instead of -1.
    logs.logIndex = std::clamp(logs.logIndex, 0, std::max(0, entries.Count() - 1));
    int index = logs.logIndex;
    for (auto& row : logs._instantiatedMsgObjs) {
        ShowRow(row, index < entries.Count() ? entries[index] : nullptr);
        index++;
    }
    if (logs.oldButton) logs.oldButton->SetInteractable(logs.logIndex < entries.Count() - 1);
    if (logs.newButton) logs.newButton->SetInteractable(logs.logIndex > 0);
}

// Rows are made one by one with the first lines.
static void Keep(DevLogs& logs, LogType type, const std::string& text, bool isServer) {
    // Inside a DevLogs method the name New would mean the button's handler, not the template used
    // here.
    logs._logMessagesDatas.Insert(0, New<LogHandlerData>(type, text, isServer));
    if (logs.newLogItem && logs._instantiatedMsgObjs.Count() < rowCount)
        logs._instantiatedMsgObjs.Add(logs.newLogItem->Copy(logs.newLogItemParent));
    Refresh(logs);
}

void DevLogs::HandleLog(const std::string& condition, const std::string& stackTrace, LogType type) {
    // The word alone turns a plain line into an error, red and behind showErrors; a warning that
    // contains it stays a warning.
    if (type != LogType::Warning && Contains(condition, "Exception")) type = LogType::Error;
    const char* form =
        type == LogType::Warning ? "\n <color=#ffa500ff>{0} {1}</color> \n {2}\n <color=#808080ff>{3}</color>"
        : type == LogType::Error ? "\n <color=#ff0000ff>{0} {1}</color> \n {2}\n <color=#808080ff>{3}</color>"
                                 : "\n {0} {1} \n {2}\n <color=#808080ff>{3}</color>";
    Keep(*this, type, Format(form, Clock::Now().Format(), ToText(type), condition, stackTrace), false);
}
void DevLogs::OnNewServerMessage(const std::string& text) { Keep(*this, LogType::Log, text, true); }

std::string DevLogs::GetAllLogString() {
    ::Log::Info("get all log string: " + ToText(_logMessagesDatas.Count()));
    std::string all;
    // Every stored entry goes in, whatever the toggles say.
    for (auto& entry : _logMessagesDatas) all += entry->msg + "\n";
    return all;
}

static bool IsWanted(const DevLogs& logs, const LogHandlerData& entry) {
    // Server messages follow this toggle alone, whatever their type.
    if (entry.isServer) return logs.showServer->IsOn();
    switch (entry.type) {
        case LogType::Log:
            return logs.showNormal->IsOn();
        case LogType::Warning:
            return logs.showWarnings->IsOn();
        case LogType::Error:
        case LogType::Exception:
            return logs.showErrors->IsOn();
        default:
            // Asserts end here: they are stored and part of GetAllLogString, but get no row.
            return false;
    }
}
List<Shared<LogHandlerData>> DevLogs::GetLogMessageList() {
    List<Shared<LogHandlerData>> wanted;
    for (auto& entry : _logMessagesDatas)
        if (IsWanted(*this, *entry)) wanted.Add(entry);
    return wanted;
}

void DevLogs::Old() {
    // Moves by a single entry, not by a page of ten.
    logIndex++;
    Refresh(*this);
}
void DevLogs::New() {
    logIndex--;
    Refresh(*this);
}
void DevLogs::RefreshFromToggle() {
    // The old position counted in a differently filtered list, so the view starts again at the
    // newest entry.
    logIndex = 0;
    Refresh(*this);
}
void DevLogs::ShowEditorLog() {}  // there is no viewer beside this one
// Turning it off still leaves the error level printed.
void DevLogs::TurnOffLog(bool off) { ::Log::SetPrinted(off ? ::Log::Level::Error : ::Log::Level::Info); }
