#pragma once
#include "game/data/records/BattleLogData.h"
#include "game/ui/windows/UIWindow.h"

class CharacterData;
class UIBattleLog;
class UIBattleLogReplay;
class UIGameButton;
class UITabs;
class UIUnit;

class UIWindowBattleLog : public UIWindow {
public:
    bool hasOfflineVisitors = false;  // while it opens for them

    UIWindowBattleLog() {
        viewAssetPath = "ui/social/UIBattleLogsView";
        _showResouceBar = false;
    }
    void OpenOfflineVisitors();
    void InitView(Ptr<UIView> shown) override;
    void RefreshForChanges() override;
    void Back() override;
};

// The list of the view below.
class BattleLogScrollViewHandler : public Component {
public:
    List<Shared<BattleLogData>> logData;
    Ref<RecyclingList> loopListView;
    Ref<UIRect> replay;  // a row's replay popup opens below it
    std::string type;

    void Show(const List<Shared<BattleLogData>>& data, const std::string& kind);
    void OnCreated() override;

private:
    Ptr<SceneObject> MakeRow(int index);
};

// The battle log: attacks, defences, or what happened while the player was away.
class UIBattleLogsView : public UIView {
public:
    Ref<Label> amount;
    Color amountAttackColor = Color::White, amountDefenseColor = Color::White;
    float amountFadeDuration = 0.15f;  // seconds
    Ref<SceneObject> attackTab;
    Ref<SceneObject> waiting;  // for the server
    int index = -1;            // 0 defence, 1 attack
    std::string logType;
    bool offlineVisitors = false;
    Ref<Toggle> onlyShowFavorites;
    Ref<BattleLogScrollViewHandler> scrollViewHandler;
    Ref<SceneObject> nothing, noFavorites;
    Ref<UITabs> tabs;
    Ref<Label> title;

    void AskAgain();  // if it still waits
    void ShowDefenseLog();
    void ShowAttackLog();
    void ShowOfflineVisitors();
    List<Shared<BattleLogData>> DefenseLogs() const;
    List<Shared<BattleLogData>> Logs() const;
    void OnLogChanged();
    void OnFavoriteChanged(const std::string& id, bool value);
    void OnOnlyShowFavoriteChanged(bool value);
    void OpenShared();  // by the text that somebody shared
    void OnClose() override;
    void OnCreated() override;
    void OnDestroyed() override;

private:
    void ShowLog(int tab);
    int Total() const;
    void Refresh();

    bool isSeeking_ = false;  // for favourites, on the next page
};

struct UIBattleLogColorData {
    Color lose = Color::White, win = Color::White;
};

// What a battle moved.
class UIBattleLogResource : public Component {
public:
    UIBattleLogColorData color;
    Shared<BattleLogData> data;
    List<Ref<Label>> texts;  // cash, flowers, rank points
    std::string type;

    Ptr<Label> Gold() const { return texts[0]; }
    Ptr<Label> Oil() const { return texts[1]; }
    Ptr<Label> Rank() const { return texts[2]; }
    void Refresh();
};

// How a battle ended, for the player.
class UIBattleLogResult : public Component {
public:
    UIBattleLogColorData backgroundColor;
    Ref<Image> background;
    Ref<Label> text;
    Ref<SceneObject> efficeObj;  // draws the eye to the revenge
    Tween efficeTween;
    bool win = false, isRevenge = false;

    void Refresh();
};

class UIBattleLogUnit : public Component {
public:
    Ref<Label> amount;
    Ref<UIUnit> unit;
    Ref<CharacterData> data;

    void Show(const BattleLogData_UnitDataBase& used);
    // A card for each kind that the attacker used.
    static void ShowAll(Ptr<UIBattleLogUnit> sample, Ptr<SceneObject> parent, const BattleLogData& battle);
    void OnButtonInfo();
};

// What to do about an opponent of the battle log.
class UIBattleLogUser : public Component {
public:
    Shared<BattleLogData_UserData> data;
    Ref<SceneObject> viewAlliance;
    std::string userId;

    void Refresh();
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

    void Show(const Shared<BattleLogData>& battle, const std::string& kind, Ptr<UIRect> replayLayout);
    void ChangeFavorite();
    void OnButtonInfo();
    void OnButtonRevenge();
};
