#pragma once
#include "game/ui/windows/UIWindow.h"

class LoadingMM;
class UITabs;

// Where the player chooses a battle: missions, or a ranked search.
class UIWindowBattleSelection : public UIWindow {
public:
    UIWindowBattleSelection() { viewAssetPath = "ui/worldentry/UIViewBattleSelection"; }
    void Back() override;  // also ends a search
    void Close() override;
    void RefreshOnBack() override;
    void RefreshForChanges() override;

private:
    int leftTab = 0;  // who comes back finds it again
};

// Says what is searched, and hides the rest meanwhile.
class UISearchProcessBackground : public Component {
public:
    Ref<UIRect> rect;
    Ref<UIRect> target;  // shown and pulsing while it is on
    float defaultOffset = 0, activeOffset = 0;
    Ref<SceneObject> background;
    Ref<SceneObject> objTip;
    Ref<Label> txtSearchProcess;
    Ref<LoadingMM> loadingCounter;  // how long it has taken
    List<Ref<SceneObject>> _objectsToHide;

    void Init(const List<Ref<SceneObject>>& objects) { _objectsToHide = objects; }
    // The overlay with its music, and back to what the player chooses from.
    void BeginSearch(const std::string& searchText);
    void EndSearch();
    bool IsSearching() const { return target->Object()->IsSelfActive(); }
    void SetState(bool state, const std::string& searchText);
    void BackgroundAnimation();
};

class UIViewBattleSelection : public UIView {
public:
    Ref<UISearchProcessBackground> searchBackground;
    List<Ref<SceneObject>> objectsToHideDuringMatchmaking;
    inline static Ref<UISearchProcessBackground> SearchBackground;  // that of the view opened last
    Ref<UITabs> tabs;
    Ref<UIRect> rectTabs, rectContents;
    Ref<CanvasGroup> fadeGroup;
    Vector3 rectTabsOriginalPos, rectContentsOriginalPos;

    void OpenTabContent(int index);
    void OnBtnCloseClicked();
    void OnShowComingSoon();
    void ShowArmy();  // who would go
    void AddCoins();
    void AddShield();
    void OnGoHome() { GoHome(); }
    static void GoHome();
    static void OnLoadingDoneGoHome();
    void DoShow(float duration);
    void DoHide(float duration, std::function<void()> onComplete);

    void OnCreated() override;
    void OnOpen() override;
    void Back() override { OnBtnCloseClicked(); }
};
