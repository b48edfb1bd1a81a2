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
    List<Ref<Canvas>> _canvas;        // the first carries the sorting order; none given: the view's own
    Ref<TransitionUI> _transitionUI;  // none given: the component beside the view, or the usual one

    virtual void OnLoaded(Ptr<UIWindow> controller);
    virtual void OnOpen();
    virtual void OnClose();
    virtual void Back();

    void Animate(bool active, std::function<void()> onComplete = {});
    // Whether this is what its window shows: not any more once it fades out.
    bool IsCurrent() const;
    void SetTheme(int theme) {}
    const List<Ref<Canvas>>& GetCanvases() const { return _canvas; }
    // The view as its exact type; another type fails.
    template <class T>
    Ptr<T> As() {
        if (auto view = ::As<T>(this)) return view;
        throw Error("the view isn't a " + TypeName(typeid(T)));
    }
    template <class T, class Other>
    static auto As(const Other& object) {  // as everywhere
        return ::As<T>(object);
    }

    void OnCreated() override;
};

// The show and hide transition of a view.
class TransitionUI : public Component {
public:
    Ref<SceneObject> _content;
    Ref<CanvasGroup> _canvasGroup;

    void InitDefault(Ptr<SceneObject> content, Ptr<CanvasGroup> canvasGroup);
    virtual void Show(std::function<void()> onComplete);
    virtual void Hide(std::function<void()> onComplete);

private:
    void MoveTo(float scale, float alpha, std::function<void()> onComplete);
};
