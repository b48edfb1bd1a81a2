/*
 * Declares the widgets that show the player's amounts and costs: one bar with a counter for each
 * kind of resource, and smaller components for a single resource, the builders, gold and a token.
 * The bar is reached through a static instance, while a UIResource keeps its own resource type,
 * container and progress image. Visibility and amounts on the bar are changed through its methods,
 * and three of them return a bar so that calls can be chained.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/ResourceTypes.h"

// Names alone are enough here because the classes are held only through Ref, Ptr and List; code
// that uses their members must include their headers itself.
class HalfCircleBar;
class ItemShopGoldNew;
class TransformScaler;
class UIProgress;
class UIResourceText;
class ValueContainer;

// The bar of resources above the windows.
class UIGameTopBar : public Component {
public:
    static inline Ref<UIGameTopBar> instance;

    bool isVisible = false;
    Ref<UIRect> holder;
    Ref<CanvasGroup> canvasGroup;
    Ref<SceneObject> _cash, _energy, _gems;
    Ref<Label> _diceRollTickets, textValueChips, textValueFamilyTokens, textValueFamilyRevengeTokens;
    Ref<UIRect> iconSwipe, mainResourceBar;
    bool moreResourcesVisible = false;

    Ptr<UIGameTopBar> OnManageVisibility(bool visible, bool includeFamilyRes = false);
    void OnShowMoreResources();
    void OnHideMoreResources();
    void OnMoreResourceButton() {}
    Ptr<UIGameTopBar> HideResource(ResourceType type);
    // ShowResource(type) is the same as passing an amount of 0 and no key id.
    Ptr<UIGameTopBar> ShowResource(ResourceType type, int amount = 0, const std::string& keyId = "");
    void ShowKey(int amount, const std::string& keyId);
    // The amount has 64 bits here but ShowKey takes an int, so a value handed on from one to the
    // other must fit the smaller type.
    void OnUpdateKeyAmount(const std::string& keyType, int64_t amount);
    Ptr<SceneObject> CounterOf(ResourceType type) const;  // none while the bar isn't seen
    void OnCreated() override;
    void OnFirstFrame() override;
};

namespace Velmo {
// An amount of a resource with a bar that shows how full the storages are, and a button to get more.
class UIResource : public BaseBehaviour {
public:
    int _worldType = 0;  // 0: the home world
    ResourceType resourceType = ResourceType::Cash;
    Ref<Label> _textMaximum;
    Ref<UIResourceText> _textActive;
    Ref<Image> _progress;
    Ref<UIProgress> _newProgress;
    Ptr<ValueContainer> _resource = nullptr;

    Ptr<ValueContainer> Resource();
    void Refresh();
    void OnRestartBar();
    void OnRefresh(float percentage);
    void OnMaximumChanged(int64_t maximum);
    void OnCurrentPercentageChanged(float percentage);
    void OnBtnAddGoldClicked();
    void OnBtnAddOilClicked();
    void OnBtnAddSapphiresClicked();
    void OnBtnAddEngineersClicked();
    void OnBtnAddShieldClicked();
    void OnBtnAddRubyClicked();
    void OnFirstFrame() override;

private:
    void ShowMaximum();
    void ShowInNewLanguage();  // which may write numbers otherwise
};
}  // namespace Velmo

// How many builders are free.
class UIWorker : public Component {
public:
    // Static, so there is one list for all the widgets; RefreshAll is static too and has no widget
    // of its own to start from.
    static inline Session<List<Ref<UIWorker>>> _allWorkerUIs;

    Ref<Label> _textActiveCount;
    Ref<TransformScaler> _iconScale;
    Ref<HalfCircleBar> _specProgressBar;

    static void RefreshAll();
    void RefreshEngineerArray();
    void OnEnabled() override;
    void OnDisabled() override;
};

class UIGold : public Component {
public:
    List<Ref<ItemShopGoldNew>> _goldPurchaseItems;

    void Refresh();
    void OnEnabled() override;
};

class UIToken : public Component {
public:
    Ref<Label> value, name;
    Ref<SceneObject> valueObj;

    void SetType(bool isHeroUnlock);
};

// Adds nothing to Component; only its type tells it apart.
class UIResourceCost : public Component {};
