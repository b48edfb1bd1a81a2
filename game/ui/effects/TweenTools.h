/*
 * Declares one base component for timing, events and lifecycle, and subclasses that each animate
 * one property, such as alpha, place, rotation, scale or colour. The base calls OnBegin at
 * creation to record end values and asks Animate for a tween whenever it plays forward or back.
 * TweenGroup stands apart from that hierarchy and combines the tweens its listed components
 * return.
 */
#pragma once
#include "game/Game.h"

// Movements that content sets up: each plays forward, and back to where it began.
namespace Tweens::Plugins {
enum class E_TypeFloat { ActiveObject = 0 };
enum class T_TypePosPath { DoPositionPath = 0, DoLocalPositionPath = 1 };
enum class T_TypeScale { Normal = 0, Punch = 1, Shake = 2 };
enum class T_TypeSequences { Append = 0, Join = 1 };

class TweenToolUI : public Component {
public:
    bool isStart = false;   // plays when it starts
    bool isEnable = false;  // plays whenever it is enabled
    Ref<SceneObject> target;
    float duration = 1, delay = 0;
    int loop = 0;  // 0 and 1 play once, -1 for ever
    engine::CycleKind loopType = engine::CycleKind::BackAndForth;
    engine::Ease ease = engine::Ease::Linear;
    // OnPlay stores its latest tween in tween, to rewind and cancel it before the next one.
    engine::Tween tween, tweener;
    EventList OnStart, OnComplete;

    virtual void OnBegin();
    // Returns the finished tween so that TweenGroup can place it in a sequence.
    virtual engine::Tween OnPlay();
    virtual void OnStop();
    virtual void OnBack();

    void OnCreated() override;
    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnDestroyed() override;

protected:
    // Subclasses return a bare tween here: SetUp adds delay, cycles and easing afterwards. The
    // base version animates nothing.
    virtual engine::Tween Animate(bool forward) { return {}; }
    // Called after the OnComplete listeners, for forward and backward plays alike.
    virtual void OnEnd() {}
    engine::Tween SetUp(const engine::Tween& made);  // with the settings above
};

class TweenFade : public TweenToolUI {
public:
    Ref<CanvasGroup> targetCanvas;
    float value = 0;

    void OnBegin() override;
    void Play() { OnPlay(); }
    void PlayBack() { OnBack(); }

protected:
    engine::Tween Animate(bool forward) override;

private:
    float previous = 0;
};

class TweenFloat : public TweenToolUI {
public:
    float from = 0, to = 0;
    // The active state the target gets after playing forward; playing back gives the opposite.
    bool isShow = true;
    E_TypeFloat type = E_TypeFloat::ActiveObject;

    void Play() { OnPlay(); }
    void PlayBack() { OnBack(); }

protected:
    engine::Tween Animate(bool forward) override;
};

class TweenMove : public TweenToolUI {
public:
    T_TypePosPath typePath = T_TypePosPath::DoPositionPath;
    // Either may stay empty; the target's own place then stands in for it.
    Ref<SceneObject> from, to;

    void OnBegin() override;
    engine::Tween OnPlay() override;
    void OnPlayMove() { OnPlay(); }

protected:
    engine::Tween Animate(bool forward) override;

private:
    Vector3 next, previous;
};

class TweenPath : public TweenToolUI {
public:
    // Cast by number to engine::PathKind, so the values must stay in step with that enum.
    enum class PathType { Linear = 0, CatmullRom = 1, CubicBezier = 2 };

    T_TypePosPath typePath = T_TypePosPath::DoPositionPath;
    PathType pathType = PathType::CatmullRom;
    engine::PathFacing pathMode = engine::PathFacing::Keep;
    // The points in forward order, without the starting place, which Animate adds itself.
    List<Ref<SceneObject>> paths;

protected:
    engine::Tween Animate(bool forward) override;
};

class TweenRotation : public TweenToolUI {
public:
    T_TypePosPath typePath = T_TypePosPath::DoPositionPath;
    engine::TurnKind rotateMode = engine::TurnKind::Shortest;
    Vector3 rotate;

    void OnBegin() override;
    engine::Tween OnPlay() override;

protected:
    engine::Tween Animate(bool forward) override;

private:
    Vector3 next;
    // Empty until the first OnBegin, then never replaced, since OnBegin runs again on each play.
    std::optional<Vector3> previous;
};

class TweenScale : public TweenToolUI {
public:
    T_TypeScale typeScale = T_TypeScale::Normal;
    int vibrate = 10;
    Vector3 scaleTarget = Vector3::One;

    void OnBegin() override;
    void OnBack() override;
    void OnPlayScale() { OnPlay(); }

protected:
    engine::Tween Animate(bool forward) override;
    void OnEnd() override;

private:
    Vector3 next;
    // The scale found at creation, to which a Normal tween plays back.
    std::optional<Vector3> previous;
};

class TweenTransparent : public TweenToolUI {
public:
    Color color = Color::White;

    void OnBegin() override;
    void OnPlayTransparent() { OnPlay(); }

protected:
    engine::Tween Animate(bool forward) override;

private:
    Ptr<Image> Picture() const;
    Color next;
    // Stays empty if OnBegin finds no image.
    std::optional<Color> previous;
};

struct ListTweenItem {
    Ref<TweenToolUI> itemObj;
    // Relates this item to those before it in its group; groupType does the same between whole
    // groups.
    T_TypeSequences itemType = T_TypeSequences::Append;
};
struct GroupTweenItem {
    List<ListTweenItem> groupObj;
    T_TypeSequences groupType = T_TypeSequences::Append;
};

// Plays several, together or one after the other.
class TweenGroup : public Component {
public:
    bool isStart = false, isEnable = false;
    float delay = 0;
    int loop = 0;
    engine::CycleKind loopType = engine::CycleKind::BackAndForth;
    List<GroupTweenItem> listItem;
    EventList OnStart, OnComplete;
    engine::Tween mySequence;
    // True from OnPlay until the sequence completes; OnStop does not clear it.
    bool isAnimation = false;

    void OnPlay();
    void OnBack();
    void OnStop();
    void InitSequence();

    void OnEnabled() override;
    void OnFirstFrame() override;
};
}  // namespace Tweens::Plugins
