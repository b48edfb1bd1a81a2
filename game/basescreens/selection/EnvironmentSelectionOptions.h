#pragma once
#include "game/Game.h"

class GraphicFader;
class UIButtonEnvironment;
class UIButtonEnvironmentGeneric;

namespace Velmo {
class Environment;
}

// The bar of action buttons below the selected object. Its buttons decide for themselves whether they apply; the bar
// knows what each kind of world allows, in which order they stand, and when they come and go.
class EnvironmentSelectionOptions : public BaseBehaviour {
public:
    static Ref<EnvironmentSelectionOptions> current;  // the newest one

    Ref<SceneObject> tweenParent;  // carries the bar's tweens
    List<Ref<UIButtonEnvironment>> AllButtons;
    Ref<SceneObject> buttonParent;  // the order of its children is the order on the screen
    Ref<UIRect> _buttonBackground;
    List<Ref<UIButtonEnvironmentGeneric>> genericButtons;  // of this selection
    Ref<Label> _textTitle;
    Ref<GraphicFader> _textTitleFader;
    Ref<UIButtonEnvironment> currentBtnInLoop;
    Ref<Sprite> followerHealSprite, artilleryHealSprite;

    void Refresh();
    void HideAllInstantly(bool refresh);
    void HideAllSlowly(bool hideBottom);
    void OnWindowOpen();
    void OnWindowClosed();
    static void OnRefreshUnitRequest();
    void RefreshIfShown();
    void ShowButtons();
    void HideButtons();
    void SetTitleText(const std::string& name);
    void SetTitleText(const std::string& name, int level);
    void RefreshTitle();
    void SetTitleColor();

    void RunHomeLogic(Ptr<Velmo::Environment> environment, List<Ref<UIButtonEnvironment>>& sortingButtons);
    void RunMapEditorLogic(Ptr<Velmo::Environment> environment, List<Ref<UIButtonEnvironment>>& sortingButtons);
    void RunVisitLogic(Ptr<Velmo::Environment> environment, List<Ref<UIButtonEnvironment>>& sortingButtons);
    void RunBuildLogic(Ptr<Velmo::Environment> environment, List<Ref<UIButtonEnvironment>>& sortingButtons);
    void InitGeneric(Ptr<Velmo::Environment> environment, List<Ref<UIButtonEnvironment>>& sortingButtons);
    void ClearGeneric();
    static int SortByScore(Ptr<UIButtonEnvironment> button1, Ptr<UIButtonEnvironment> button2);
    void Show(List<Ref<UIButtonEnvironment>> sortingButtons);
    void OnSelected(Ptr<Velmo::Environment> environment);
    void OnDeselected(Ptr<Velmo::Environment> environment);
    void UnsubscribeSelection();

    // The first button of that kind, or null.
    template <class T>
    Ptr<T> GetButton() const {
        for (auto& button : AllButtons)
            if (auto found = As<T>(button.Get())) return found;
        return nullptr;
    }
    template <class T>
    List<Ref<T>> GetButtons() const {
        List<Ref<T>> found;
        for (auto& button : AllButtons)
            if (auto match = As<T>(button.Get())) found.Add(match);
        return found;
    }

    void OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
    void OnCreated() override;
    void OnFirstFrame() override;
    void OnDestroyed() override;
};
