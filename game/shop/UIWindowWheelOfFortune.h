#pragma once
#include <deque>

#include "engine/platform/Sensors.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class CollectionItem;
class UIBriefcaseRewardItem;
class UIGameButton;
class UIWheel;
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
    Ref<SceneObject> pop_rare, pop_top_rare;
    Color pop_color_rare;
    Ref<SceneObject> pop_epic, pop_top_epic;
    Color pop_color_epic;
    Ref<SceneObject> pop_legend, pop_top_legend;
    Color pop_color_legend;
    Ref<UIBriefcaseRewardItem> _briefcaseRewardItem;
    int _maxItemsInRow = 1;
    Vector2 _spacing;
    std::string _prizeID;
    List<Shared<ChestItem>> _prizeList;
    List<Ref<UIBriefcaseRewardItem>> _instantiatedRewards;
    float _horizontalOffset = 0, _verticalOffset = 0;
    std::string _cameFrom, _lastChestId;
    Shared<ChestItem> _prize;
    bool _allItemsInstantiated = false;
    CollectionItemRarity _highestRarity{};
    bool _forceShowItem = false;
    std::function<void()> _repeatAction;

    float Width() const;
    float Height() const;
    bool PrizeIsBriefcase() const;
    void OpenBriefcaseDrop(const std::string& chestID, const List<Shared<ChestItem>>& prizeList,
                           std::function<void()> repeatAction, std::function<void()> closeAction,
                           const std::string& cameFrom);
    void ForceShowNextItem() { _forceShowItem = true; }
    void RepeatLastAction() {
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
    void AudioBriefcaseExpand() {}
    void AudioBriefcaseShine() {}

    void OnEnabled() override;
};
class ChestOpenView : public Component {};

class UIWindowWheelOfFortune : public UIWindow {
public:
    std::function<void()> _closeAction;

    using UIWindow::Open;
    UIWindowWheelOfFortune() { viewAssetPath = "ui/shop/UILootboxOpenView"; }
    void Open(const std::string& chestID, const List<Shared<ChestItem>>& prizeList, std::function<void()> repeatAction,
              std::function<void()> closeAction, const std::string& cameFrom);
    void GivePrize();
    void Close() override;
    bool IgnoreCloseEvent() const override { return bool(_closeAction); }
    bool CloseOnGemBuy() const override { return true; }
};

struct UIBriefcaseRewardItem_ResourceColor {
    Color primary = Color::White, secondary = Color::White;
};
class UIBriefcaseRewardItem : public ButtonItemBase {
public:
    using ResourceColor = UIBriefcaseRewardItem_ResourceColor;

    Ref<CanvasGroup> _glowBackground, _glowForeground, _glowInner;
    Ref<UIRect> _glareOutline, _glowSchema;
    Ref<Image> _schemaMask, _resourceBackgroundPrimary, _resourceBackgroundSecondary, _overlayBorder;
    Ref<SceneObject> tutorialHelpingContainer, inputObj;
    Ref<Sprite> _rareSchema, _epicSchema;
    UIBriefcaseRewardItem_ResourceColor _cash, _energy, _gems;

    bool inputEnabled = false;
    Shared<CollectionItem> _item;

    void Init(const Shared<CollectionItem>& item, const Shared<ChestItem>& chestItem, bool showBorders);
    void InitTutorialStuff(bool tutLeft, bool tutRight);
    void OnClick();
};
