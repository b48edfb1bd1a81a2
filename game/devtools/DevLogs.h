/*
 * Declares a captured entry, the row that shows one, and the component that stores, filters and
 * moves through them. A row copies the text it is given, so it does not depend on the entry
 * afterwards.
 */
#pragma once
#include "game/Game.h"

enum class LogType { Error = 0, Assert = 1, Warning = 2, Log = 3, Exception = 4 };

// One captured line.
struct LogHandlerData {
    LogType type = LogType::Log;
    std::string msg;
    bool isServer = false;
};

class LogHandlerItem : public Component {
public:
    Ref<Label> textComp;
    LogType LogKind = LogType::Log;
    std::string Msg;
    bool IsServer = false;

    void SetData(LogType kind, const std::string& text, bool server);
    void CopyToClipboard();
};

// The captured log, newest first, on the developer panel and in problem reports.
class DevLogs : public Component {
public:
    List<Shared<LogHandlerData>> _logMessagesDatas;
    List<Ref<SceneObject>> _instantiatedMsgObjs;
    Ref<SceneObject> newLogItem, newLogItemParent;
    // The wanted entry that fills the first row; 0 is the newest.
    int logIndex = 0;
    Ref<Button> oldButton, newButton;
    Ref<Toggle> showNormal, showErrors, showWarnings, showServer;

    void HandleLog(const std::string& condition, const std::string& stackTrace, LogType type);
    void OnNewServerMessage(const std::string& text);
    std::string GetAllLogString();
    // Gives a new list on each call, but the entries in it are shared with the stored one.
    List<Shared<LogHandlerData>> GetLogMessageList();
    void Old();
    void New();
    void RefreshFromToggle();
    void ShowEditorLog();
    void TurnOffLog(bool off);
};
