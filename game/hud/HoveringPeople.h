/*
 * Popups about people, their battles and their messages, all built on HoveringPopup. An Init or
 * Initialize fills one with data and returns a pointer to it, and Open then puts it on the screen.
 * HoveringUserInfo has the most to do: it holds the ids and records that its actions work with,
 * and overrides both Open and Close. The others hold little beside the widgets they show.
 * HoveringPopups finds each of them by its class.
 */
#pragma once
#include "game/hud/HoveringPopup.h"

// Names suffice, as only Ref and Shared of these appear below; code that uses their members
// includes their headers.
class BattleReportMessageView;
class UIBattleLogReplay;
class UIBattleLogUser;
class UIGameButton;
struct BattleReportData;
struct ServerChatResponse;
struct ServerMessageObject;

struct HoveringUserInfo_ButtonStruct {
    std::function<void()> action;
    std::string name;  // a key
    bool show = false;
};

// What to do about a player: visit, invite, report, mute …
class HoveringUserInfo : public HoveringPopup {
public:
    using ButtonStruct = HoveringUserInfo_ButtonStruct;

    Ref<UIGameButton> _buttonVisit, _buttonFamilyShow, _buttonInviteToFamily, _buttonSendMessage, _buttonProfile,
        _buttonDebug;
    Ref<UIGameButton> _templateButton;
    Ref<UIGameButton> _buttonPromote, _buttonDemote, _buttonGiveBossRole;
    List<Ref<SceneObject>> toClean;
    Shared<BattleReportData> _battleReportData;
    Shared<ServerChatResponse> _chatMessageData;
    std::string _familyId;
    bool _showTraps = false;
    std::string _userId, _userName;
    bool closeAll = false;

    // The third argument picks the overload: a bool here, a name below. A string literal turns
    // into bool before it turns into std::string, so Init(id, family, "Ann", true) would land
    // here; pass the name as a std::string.
    Ptr<HoveringUserInfo> Init(const std::string& userId, const std::string& userName, bool hasSquad,
                               bool disableInvite, bool showTraps = false, bool showAdmin = false);
    Ptr<HoveringUserInfo> Init(const std::string& userId, const std::string& familyId, const std::string& userName,
                               bool closeAllBeforeShowInfo = false, const Shared<BattleReportData>& reportData = {},
                               const Shared<ServerChatResponse>& messageData = {}, bool showTraps = false,
                               bool showAdmin = false);
    bool IsAnythingVisible() const;
    void Visit();
    void ShowFamilyInfo();
    void Invite();
    void Report();
    void Mute();
    void OnButtonPromote();
    void OnButtonDemote();
    void OnButtonGiveBossRole();
    void SendMessage();
    void ShowProfile();
    // Static, so a profile can be shown by id without filling this popup first.
    static void ShowProfileOf(const std::string& id);
    void OnDebugFight();
    // Default arguments follow the type of the pointer, not of the object, so they must stay equal
    // to those in HoveringPopup.
    void Open(const Vector3& position, PivotPosition pivotPosition = PivotPosition::center, bool forceToPivot = false,
              bool showArrows = true) override;
    // Reached through the base as well: by a touch outside and by HoveringPopups::CloseAll.
    void Close() override;

private:
    void AddRows();
    void RemoveRows();
    void Leave();
};

// Opens, closes and is placed just as the base does it; it adds only the widget.
class HoveringBattleLogUser : public HoveringPopup {
public:
    Ref<UIBattleLogUser> ui;
};

class HoveringBattleLogReplay : public HoveringPopup {
public:
    Ref<UIBattleLogReplay> replay;

    // Replaces only the opening; closing stays that of the base. The defaults repeat those of the
    // base for callers with either pointer.
    void Open(const Vector3& position, PivotPosition pivotPosition = PivotPosition::center, bool forceToPivot = false,
              bool showArrows = true) override;
};

// What to do with a battle that somebody has shared in a chat.
class HoveringReplayOptions : public HoveringPopup {
public:
    Shared<ServerChatResponse> assignedData;

    Ptr<HoveringReplayOptions> Initialize(const Shared<ServerChatResponse>& data);
    void OnReplay();
};

class HoveringMessage : public HoveringPopup {
public:
    Ref<Label> header;
    Ref<BattleReportMessageView> messageView;

    Ptr<HoveringMessage> Init(const Shared<ServerMessageObject>& data, const std::string& inviteId);
};
