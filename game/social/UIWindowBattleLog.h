#pragma once
#include "base/Dates.h"
#include "game/data/records/BattleLogData.h"
#include "game/ui/windows/UIWindow.h"

class UIBattleLog;
class UIBattleLogReplay;
class UIButton;
class UIElementRecruitItem;
class UIGameButton;
class UITabs;
class UIUnit;

class UIWindowBattleLog : public UIWindow {
public:
    bool hasOfflineVisitors = false;  // while it opens for them

    UIWindowBattleLog() { viewAssetPath = "ui/social/UIBattleLogsView"; }
    void OpenOfflineVisitors();
    void InitView(Ptr<UIView> shown) override;
};

// The list of the view below.
class BattleLogScrollViewHandler : public Component {
public:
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
    int index = 0;  // 0 defence, 1 attack
    Ref<SceneObject> logLayout;
    Ref<UIBattleLog> logTemplate;
    Ref<UIBattleLogReplay> replay;
    std::string logType;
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
    List<Shared<BattleLogData>> DefenseLogs() const;
    List<Shared<BattleLogData>> Logs() const;
    void OnLogChanged();
    void OnFavoriteChanged(const std::string& id, bool value);
    void OnOnlyShowFavoriteChanged(bool value);
    void OnClose() override;
    void OnCreated() override;
    void OnDestroyed() override;
};

struct UIBattleLogColorData {
    Color lose, win;
};
struct UIBattleLogFontData {
    Ref<engine::Font> lose, win;
};

class UIBattleLogResource : public Component {
public:
    Shared<UIBattleLogColorData> color;
    Shared<BattleLogData> data;
    List<Ref<Label>> texts;  // cash, flowers, rank points
    std::string type;

    Ptr<Label> Gold() const { return texts[0]; }
    Ptr<Label> Oil() const { return texts[1]; }
    Ptr<Label> Rank() const { return texts[2]; }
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
