/*
 * Declares the parts of the battle log's screens and of the windows for a battle shared by its id.
 * The list view refers to a scroll handler and a row template; a row, UIBattleLog, refers to
 * smaller parts for resources, result, units, opponent and replay. Several of these have a data
 * field of the common base BattleLogData, with a type text beside it that tells the kind. The
 * resource and unit parts serve both the rows and the view of a shared battle.
 */
#pragma once
#include "base/Dates.h"
#include "game/data/records/BattleLogData.h"
#include "game/ui/windows/UIWindow.h"

// The battle log types among these are defined further down, but classes above them already refer
// to them. The others are named without their headers, so code that uses their members has to
// include those itself.
class UIBattleLog;
class UIBattleLogReplay;
class UIBattleLogReplayLayout;
class UIButton;
class UIElementRecruitItem;
class UIGameButton;
class UITabs;
class UIUnit;
struct BasicFamilyInfo;
struct FamilyInfo;
struct HandledNetworkResponse;

// The list of the view below.
class BattleLogScrollViewHandler : public Component {
public:
    // Attacks and defences both fit in here through their common base, so the list itself doesn't
    // tell which they are; type does.
    List<Shared<BattleLogData>> logData;
    Ref<RecyclingList> loopListView;
    Ref<UIRect> replay;  // a row's replay popup opens below it
    std::string type;

    void Show(const List<Shared<BattleLogData>>& data, const std::string& kind);
    void Refresh();
};

// The battle log: attacks, defences, or what happened while the player was away.
class UIBattleLogsView : public UIView {
public:
    Ref<Label> amount;
    Color amountAttackColor, amountDefenseColor;
    float amountFadeDuration = 0;
    Routine _amountRoutine;
    Ref<SceneObject> attackTab;
    List<Ref<SceneObject>> blocks;
    Ref<UIButton> close;
    // Has to agree with logType, which names the kind as text, whenever one of the two is changed.
    int index = 0;  // 0 defence, 1 attack
    Ref<SceneObject> logLayout;
    Ref<UIBattleLog> logTemplate;
    Ref<UIBattleLogReplay> replay;
    std::string logType;
    // A state of its own, because index knows just the two tabs.
    bool offlineVisitors = false;
    Ref<Toggle> onlyShowFavorites;
    DateTime _requestTimestamp;
    Ref<BattleLogScrollViewHandler> scrollViewHandler;
    float switchTabDelay = 0;
    Ref<UITabs> tabs;
    Ref<Label> title;

    void ShowDefenseLog();
    void ShowAttackLog();
    void ShowOfflineVisitors();
    void ShowLog(const std::string& kind);
    void OnButtonInput();
    // This and Logs return a list by value, so that filtering it, for favourites say, leaves the
    // manager's log as it was.
    List<Shared<BattleLogData>> DefenseLogs() const;
    List<Shared<BattleLogData>> Logs() const;
    // Takes nothing, as BattleLogManager's onLogChanged does. OnFavoriteChanged below takes what
    // onFavoriteChanged raises: the entry's id and its new mark. If an event's arguments change,
    // these must follow.
    void OnLogChanged();
    void OnFavoriteChanged(const std::string& id, bool value);
    void OnOnlyShowFavoriteChanged(bool value);
    void OnClose() override;
    void OnCreated() override;
    void OnDestroyed() override;
};

// Held as Shared by the resource part and the result part, so that one pair of colours can serve
// both. Such a pointer may be empty until it is set.
struct UIBattleLogColorData {
    Color lose, win;
};
struct UIBattleLogFontData {
    Ref<engine::Font> lose, win;
};

// Part of a log row and also of the view of a shared battle, so a change here shows in both
// places.
class UIBattleLogResource : public Component {
public:
    Shared<UIBattleLogColorData> color;
    Shared<BattleLogData> data;
    List<Ref<Label>> texts;  // cash, flowers, rank points
    std::string type;

    // These three read by position without checking the count: texts must hold at least three
    // labels, in the order given above. Swapping two of them would put the right numbers under the
    // wrong pictures.
    Label* Gold() const { return texts[0]; }
    Label* Oil() const { return texts[1]; }
    Label* Rank() const { return texts[2]; }
    void Refresh();
};

class UIBattleLogResult : public Component {
public:
    Shared<UIBattleLogColorData> backgroundColor;
    Ref<Image> background;
    Shared<UIBattleLogFontData> font;
    Ref<Label> text;
    Ref<SceneObject> efficeObj;
    Tween efficeTween;
    bool win = false, isRevenge = false;

    void Refresh();
};

// One unit of an army. The log row and the view of a shared battle both keep one as unitTemplate.
class UIBattleLogUnit : public Component {
public:
    Ref<UIGameButton> info;
    Ref<Label> amount;
    Ref<UIElementRecruitItem> element;
    Ref<UIUnit> unit;

    void OnButtonInfo();
};

// What to do about an opponent of the battle log.
class UIBattleLogUser : public Component {
public:
    // Describes the other side alone, not the battle, so this part can be used without a log
    // entry.
    Shared<BattleLogData_UserData> data;
    Ref<SceneObject> profile, viewAlliance;
    std::string userId;

    void Refresh();
    void Profile();
    void VisitBase();
    void ViewAlliance();
};

// One battle in the list.
class UIBattleLog : public Component {
public:
    Ref<Image> avatar, avatarFrame;
    Ref<Label> clan;
    Ref<UIGameButton> revengeButton;
    // The row's parts have data fields of their own, so when a row is used for another battle they
    // must be given the new entry too.
    Shared<BattleLogData> data;
    Ref<Label> userName;
    Ref<SceneObject> cardLayout, favorite;
    Ref<Label> hqLevel, progress;
    Ref<UIBattleLogReplay> replay;
    Ref<UIBattleLogResource> resource;
    Ref<UIBattleLogResult> result;
    Ref<SceneObject> revenge;
    List<Ref<SceneObject>> stars;
    Ref<Label> time;
    std::string type;
    Ref<UIBattleLogUnit> unitTemplate;
    Ref<UIBattleLogUser> user;

    void Refresh();
    void ChangeFavorite();
    void OnButtonInfo();
    void OnButtonRevenge();
    void OnCreated() override;
    void OnFrame() override;
};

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
    // Three records of a family are brought to the one type a replay uses. The argument's type
    // picks the overload, so a bare nullptr can't be passed, and a further kind of record needs an
    // overload of its own.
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

// A battle that somebody shared by its id.
struct BattleReplayInfo : BattleLogData {
    // Both sides are named, since whoever opens a shared battle need not have fought in it.
    Shared<BattleLogData_UserData> attacker, defender;
};

// The window just names the asset of its view; the behaviour is in UIBattleReplayIdView. If the
// asset is moved, this path must change with it.
class UIWindowBattleReplayId : public UIWindow {
public:
    UIWindowBattleReplayId() { viewAssetPath = "ui/social/UIBattleReplayIdView"; }
};
class UIBattleReplayIdView : public UIView {
public:
    Ref<UIButton> confirmButton;
    Ref<TextInput> idInputField;

    void OnValueChanged(const std::string& text);
    void OnConfirmButton();
    void OnCreated() override;
};

class UIBattleReplayInfoResult : public Component {
public:
    Color colorLost, colorWin;
    Ref<Label> info, percentText, resultText;
    Ref<Image> shadow;
    List<Ref<SceneObject>> stars;
    Shared<BattleReplayInfo> data;

    void Refresh();
};

// Split like the window above: the path here, the behaviour in UIBattleReplayInfoView.
class UIWindowBattleReplayInfo : public UIWindow {
public:
    UIWindowBattleReplayInfo() { viewAssetPath = "ui/social/UIBattleReplayInfoView"; }
};
class UIBattleReplayInfoView : public UIView {
public:
    Ref<Image> avatar;
    std::string id;  // of who shared it
    // Being a BattleLogData as well, it fits the data field of the resource part, while the result
    // part takes the full type.
    Shared<BattleReplayInfo> info;
    Ref<SceneObject> cardLayout;
    Ref<Label> inviteText;
    Ref<UIBattleLogResource> resource;
    Ref<UIBattleReplayInfoResult> result;
    Ref<UIBattleLogUnit> unitTemplate;

    void Refresh();
    void OnWatch();
};
