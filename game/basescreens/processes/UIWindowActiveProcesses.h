/*
 * Presents the builders as a view with rows, where a row pairs one builder with an optional
 * process and its target building. The window is prepared in one of two modes before it is opened:
 * SetResponseEvent for ordinary use, UseMarketConsumable for picking the process that a market
 * consumable goes to. Window, view and row each have an OnUseConsumable callback that takes a
 * process id, so a choice made in a row can be told in terms of that id.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIBuildingRender;
class UIGameBarFill;
class UIGameButton;
class UIListItemConstructinCompany;
class UIProgress;
struct EnvironmentProcessJson;
struct MarketPlaceItemData;

namespace Velmo {
class Building;
}

// What the builders are doing. It also lets the player choose the building for a market consumable.
class UIWindowActiveProcesses : public UIWindow {
public:
    std::function<void(bool)> responseEvent;
    // Marks the mode. SetResponseEvent leaves an older OnUseConsumable in place, so test this flag
    // and not whether the callback is set.
    bool IsUseConsumable = false;
    std::function<void(const std::string&)> OnUseConsumable;  // gets the process id
    Shared<MarketPlaceItemData> consumbaleItem;

    UIWindowActiveProcesses() { viewAssetPath = "ui/basescreens/UIActiveProcessesView"; }
    // Sets both flags again because the same window may have been prepared for a consumable
    // before. Returning the window lets the caller chain the next call.
    Ptr<UIWindowActiveProcesses> SetResponseEvent(std::function<void(bool)> callback) {
        responseEvent = std::move(callback);
        IsUseConsumable = false;
        _showResouceBar = true;
        return this;
    }
    Ptr<UIWindowActiveProcesses> UseMarketConsumable(std::function<void(const std::string&)> onUseConsumable) {
        IsUseConsumable = true;
        _showResouceBar = false;  // the market shows rubies there
        OnUseConsumable = std::move(onUseConsumable);
        return this;
    }
};

class UIActiveProcessesView : public UIView {
public:
    Ref<Label> txtTitle;
    Ref<UIListItemConstructinCompany> ConstructionWorkerTemplate;
    Ref<SceneObject> GetMoreWorkersObject, ConstructionWorkersParent;
    Ref<SceneObject> buyWorkerParent, ConstructionExtraWorkerTemplate, buttonVIP;
    Ref<SceneObject> empty;
    Ref<Velmo::Building> _initialBuilding;
    bool purchasingSomething = false;
    bool isUseConsumable = false;
    std::function<void(const std::string&)> OnUseConsumable;
    bool isCanUseConsummable = true;
    List<Ref<UIListItemConstructinCompany>> items;
    Ref<UIRect> workerRect;

    void RefreshView();
    void RefreshUIByConsumable(bool canUse);
    void OnPurchasePremium();

    void OnOpen() override;
    void OnClose() override;
    void OnCreated() override;
};

// One builder: at work or idle.
class UIListItemConstructinCompany : public Component {
public:
    enum class BuilderVis { none = 0, work = 2, chill = 3 };

    bool isGetMoreBuilders = false;  // the fixed entry that offers more
    Ref<SceneObject> holderActive, holderFree;
    Ref<Label> title, timeLeftText;
    Ref<UIGameBarFill> progressBar;
    Ref<UIProgress> newProgressBar;
    Ref<UIGameButton> buttonSpeedUp, buttonUseConsumable;
    Ref<UIBuildingRender> _uiBuildingRenderer;
    Shared<EnvironmentProcessJson> _process;
    Ref<Velmo::Building> target;
    int lastSecondsLeft = -1;
    std::function<void(const std::string&)> OnUseConsumable;

    void Initialize(const Shared<EnvironmentProcessJson>& process);
    void InitChill();
    void InitUIUseConsumable(bool isAvailable);
    void OnManageVisibility(BuilderVis value);
    // Hands out a reference to the row's own pointer. Copy it if the process must outlive a change
    // of the row.
    const Shared<EnvironmentProcessJson>& Process() const { return _process; }
    void OnFinishBuilderProcess();
    void OnUseInstantConsumables();
    void OnBuildMoreBuilders();
    void OnBuild();

    void OnFrame() override;
};

class UIListItemGenericUser : public Component {
public:
    void Init() {}
};
