#pragma once
#include "game/Game.h"

class TransitionUI;
class UIWindow;

// The content panel of a window. The window makes it from a template when it opens; after its close transition it ends
// itself.
class UIView : public Component {
public:
    Ref<UIWindow> controller;
    Ref<SceneObject> _content;  // scales during transitions
    Ref<CanvasGroup> _canvasGroup;
    List<Ref<Canvas>> _canvas;  // the first carries the sorting order
    Ref<TransitionUI> _transitionUI;

    virtual void OnLoaded(UIWindow* controller);
    virtual void OnOpen();
    virtual void OnClose();
    virtual void Back();

    void Animate(bool active, std::function<void()> onComplete = {});
    void SetTheme(int theme) {}
    const List<Ref<Canvas>>& GetCanvases() const { return _canvas; }
    // The view as its exact type; another type fails.
    template <class T>
    T* As() {
        if (auto* view = dynamic_cast<T*>(this)) return view;
        throw Error("the view isn't a " + TypeName(typeid(T)));
    }
};

// The show and hide transition of a view.
class TransitionUI : public Component {
public:
    Ref<SceneObject> _content;
    Ref<CanvasGroup> _canvasGroup;

    void InitDefault(SceneObject* content, CanvasGroup* canvasGroup);
    virtual void Show(std::function<void()> onComplete);
    virtual void Hide(std::function<void()> onComplete);
};
