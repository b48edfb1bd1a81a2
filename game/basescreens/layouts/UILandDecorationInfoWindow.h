/*
 * Declares the window for a land decoration and the view that fills it. The window passes an item
 * or a market item on to the view, which keeps both the widgets and the state they are drawn from.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class IDecorationData;
class RequirementsContainer;
class UIBuildingRender;
class UIGameButton;
class UIImageLoader;
struct DecorationItem;
struct MarketPlaceItemData;

// A decoration of the land around the base, with its upgrade for battle rubies.
class UILandDecorationInfoWindow : public UIWindow {
public:
    UILandDecorationInfoWindow() {
        viewAssetPath = "ui/basescreens/UILandDecorationInfoView";
        _showResouceBar = false;  // rubies count here, and they are shown below
    }
    using UIWindow::Open;
    // The using line above keeps the base Open visible next to these two overloads.
    void Open(const Shared<DecorationItem>& item);
    void Open(const Shared<MarketPlaceItemData>& marketItem);
};

class UILandDecorationInfoView : public UIView {
public:
    Ref<Label> titleText, _textDescription;
    Ref<SceneObject> maxLevelBanner, maxLevelGradient, maxLevelLight;
    Ref<Label> maxLevelText;
    Ref<UIGameButton> upgradeButton;
    Ref<RequirementsContainer> requirementsContainer;
    Ref<UIBuildingRender> _buildingRender;
    Ref<UIImageLoader> imageLoader, imageLoaderTitle;
    Ref<CanvasGroup> preRenderVisual, inGameVisual;
    Shared<DecorationItem> decorationItem;
    Ptr<IDecorationData> decorationData = nullptr;
    // Level and cost are copies taken in Open; a change in decorationItem shows up after it is
    // opened again.
    int level = 0;
    int rubyCost = 0;

    void Open(const Shared<DecorationItem>& item);
    void Open(const Shared<MarketPlaceItemData>& marketItem);
    void Refresh();
    void Upgrade();
    void ActiveInGameRender();
    void ActivePreRender();

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    // Handler for the manager's update event, added in OnEnabled and removed in OnDisabled.
    void Reopen();
};
