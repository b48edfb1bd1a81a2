/*
 * Declares the view that hands out the prizes of a chest, together with the scene manager,
 * animation events and item wheel that go with it. The view keeps both its widgets and the state
 * of the current opening. Two small inline methods act on that state: one raises a flag to show
 * the next item, the other runs the stored repeat action.
 */
#pragma once
#include <deque>

#include "engine/platform/Sensors.h"
#include "game/ui/windows/UIView.h"

class UIBriefcaseRewardItem;
class UIGameButton;
class UIWheel;
struct ChestItem;
// Declared without its values, a scoped enum still has int as its type, which lets the view hold
// one by value. The full definition must keep that type.
enum class CollectionItemRarity;

// Opens a chest: its model, then one prize after the other.
class UILootboxOpenView : public UIView {
public:
    Ref<Label> _title;
    Ref<CanvasGroup> _titleGlow;
    Ref<SceneObject> _lightningParticles, _buttonForceShowItem;
    Ref<UIWheel> _wheel;
    Ref<UIRect> _prizeHolder;
    Ref<SceneObject> _closeButton;
    Ref<CanvasGroup> _specBackground;
    Ref<Image> _foreground;
    Ref<ParticleSystem> _particleSmoke, _particleSparks;
    Ref<UIGameButton> _buttonCollect;
    Ref<CanvasGroup> _buttonCollectCG;
    Ref<UIGameButton> _buttonBuy, _buttonOpenAnother;
    Ref<Image> openAnotherImage;
    Ref<Label> openAnotherCount, openShopPrice;
    Ref<SceneObject> specialHeader;
    Ref<UIRect> pop_rarity_rect;
    Ref<Animator> pop_anim;
    Ref<Image> pop_vinette, pop_top_glow, pop_top_back_glow;
    Ref<CanvasGroup> pop_top_holder;
    Ref<Label> pop_text_header;
    // Rare, epic and legend each have the same set: two scene objects and a colour.
    Ref<SceneObject> pop_rare, pop_top_rare;
    Color pop_color_rare;
    Ref<SceneObject> pop_epic, pop_top_epic;
    Color pop_color_epic;
    Ref<SceneObject> pop_legend, pop_top_legend;
    Color pop_color_legend;
    Ref<UIBriefcaseRewardItem> _briefcaseRewardItem;
    int _maxItemsInRow = 1;
    Vector2 _spacing;
    // From here on the members are the state of an opening, not parts of the layout.
    std::string _prizeID;
    List<Shared<ChestItem>> _prizeList;
    List<Ref<UIBriefcaseRewardItem>> _instantiatedRewards;
    float _horizontalOffset = 0, _verticalOffset = 0;
    std::string _cameFrom, _lastChestId;
    Shared<ChestItem> _prize;
    bool _allItemsInstantiated = false;
    // The braces set it to the value 0, whatever rarity that stands for.
    CollectionItemRarity _highestRarity{};
    bool _forceShowItem = false;
    std::function<void()> _repeatAction;

    float Width() const;
    float Height() const;
    bool PrizeIsBriefcase() const;
    void OpenBriefcaseDrop(const std::string& chestID, const List<Shared<ChestItem>>& prizeList,
                           std::function<void()> repeatAction, std::function<void()> closeAction,
                           const std::string& cameFrom);
    // Only raises the flag; nothing is shown by this call itself.
    void ForceShowNextItem() { _forceShowItem = true; }
    void RepeatLastAction() {
        // Calling an empty std::function throws, so without a stored action this does nothing.
        if (_repeatAction) _repeatAction();
    }
    void OnConfirm();
    void GivePrize();
    void HideWheel(bool closeWindow);
    void ShowWheel();
    void PlaceItemsOnScreen(bool instant);
    void OnClose() override;
};

// The scene of the chest's model.
class BriefcaseOpenManager : public BaseBehaviour {
public:
    // Being inline, the static needs no definition in a source file. It is empty until something
    // assigns it.
    inline static Ref<BriefcaseOpenManager> instance;

    Ref<Camera> defaultCamera;
    float _landscapeFOV = 0, _portraitFOV = 0;
    Ref<Camera> _camera;
    Ref<SceneObject> _case;
    std::optional<engine::ScreenOrientation> _currentOrientation;  // none until it is known

    void OrientationChangeEventRaised();
    void InitBriefcase(const std::string& briefcaseID);

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
};

class ChestAnimEvents : public Component {
public:
    void AudioChestOpen();
    // This event and the next have empty bodies, so calling them has no effect.
    void AudioBriefcaseExpand() {}
    void AudioBriefcaseShine() {}

    void OnEnabled() override;
};
class ChestOpenView : public Component {};

// Turns through what a shop's briefcase may hold.
class UIItemWheel : public Component {
public:
    struct StateData {
        Vector2 anchoredPosition;
        Vector3 localScale;
        float alpha = 0;
    };

    List<Ref<UIRect>> itemSlots;
    float pauseTime = 1, animationTime = 0.5f;
    List<StateData> _states;
    List<std::string> _items;
    std::deque<Ref<UIRect>> _slots;
    int _nextIdx = 0, _midIdx = 0;

    void Init(const List<std::string>& items);
    void InitItem(UIRect* slot, const std::string& id);

    void OnEnabled() override;
    void OnDisabled() override;
};
