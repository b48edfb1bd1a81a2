#pragma once
#include "game/Game.h"

// Lists that are filled with copies of a sample. The sample stays where it is, usually switched off.
struct UIUtils {
    static void CopyRectParams(Ptr<const UIRect> source, Ptr<UIRect> target);
    template <class T>
    static Ptr<T> CreateFromTemplate(Ptr<T> template_) {
        Ptr<SceneObject> copy = template_->Object()->Copy(template_->Object()->Parent());
        copy->SetActive(true);
        return copy->Get<T>();
    }
    // The copies made so far, in their order.
    template <class T>
    static List<T*> IterateFromTemplate(Ptr<T> template_) {
        List<T*> copies;
        for (Ptr<SceneObject> child : template_->Object()->Parent()->Children())
            if (T* item = child->IsSelfActive() ? child->Get<T>() : nullptr) copies.Add(item);
        return copies;
    }
};

// Pales a head while what is below it is scrolled up.
class UIUtilsFaderOnScroll : public Component {
public:
    Ref<UIRect> TargetContent;
    Ref<CanvasGroup> _canvasGroup;

    void OnFirstFrame() override;
    void OnFrame() override;
};

// Covers a screen while something takes its time, and shows what came out of it, one thing after the other.
class UIUtilsProgressOverlay : public Component {
public:
    struct TweenSequnce {
        Ref<Sprite> icon;
        std::string message;
        int rarity = 0;
    };
    struct RarityEffect {
        int rarity = 0;  // 0 common, 1 rare, 2 epic, 3 legendary
        Ref<SceneObject> holder;
    };

    bool tweenIsBusy = false;
    List<TweenSequnce> pendingTweens;
    Ref<Image> ItemImage, ProgressBar;
    Ref<Label> Title, Info;
    Ref<SceneObject> SeparatorLine, InfoResourceIcon;
    List<RarityEffect> rarityEffects;
    std::function<void()> _onFinishAction;
    float _step = 0;          // of the bar, a second
    float _closeDelay = -10;  // -1 and below: it stays
    Tween _animationSequence;

    void StartProgress(Ptr<Sprite> image, float time, std::function<void()> onFinish, const std::string& title,
                       const std::string& info);
    void StopProgress(bool deactivate);
    void ShowInfo(Ptr<Sprite> image, const std::string& title, int rarity);
    void ForceNextItem();
    void OnForceCompleted();

    void OnFrame() override;
    void OnDisabled() override;

private:
    void ShowText(const std::string& text);
    void ShowNext();
    void Celebrate(int rarity);
    void StopAnimation();
};
