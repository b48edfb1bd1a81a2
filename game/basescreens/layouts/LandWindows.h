/*
 * Declares the windows for land decorations, land info, the flag and the delivery, plus a small
 * connection component. A window names its view asset in its constructor, and where a separate
 * view class exists, that class holds the widgets. Window and view of the decoration offer the
 * same two Open forms, one for an owned item and one for a market item.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// Forward declarations are enough because the header uses these types just through pointers and
// handles. Code that looks inside them needs their own headers.
class IDecorationData;
class RequirementsContainer;
class UIBuildingRender;
class UIGameButton;
class UIImageLoader;
struct DecorationItem;
struct MarketPlaceItemData;

namespace Velmo {
class Building;
}

// A decoration of the land around the base, with its upgrade for battle rubies.
class UILandDecorationInfoWindow : public UIWindow {
public:
    UILandDecorationInfoWindow() { viewAssetPath = "ui/basescreens/UILandDecorationInfoView"; }
    using UIWindow::Open;
    // Declaring Open here would hide the inherited overloads, which is why the using line above
    // brings them back.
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
    // A raw pointer that is null at first; nothing in this class deletes it.
    IDecorationData* decorationData = nullptr;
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
};

class UILandInfoWindow : public UIWindow {
public:
    UILandInfoWindow() { viewAssetPath = "ui/basescreens/UILandInfoView"; }
};
// Adds nothing to UIView, but gives the land info view a type of its own to register.
class UILandInfoView : public UIView {};

// The flag of the base.
class UIWindowFlag : public UIWindow {
public:
    Ref<Velmo::Building> currentBuilding;

    UIWindowFlag() { viewAssetPath = "ui/social/UIFlagView"; }
    void OnOpenWithBuilding(Velmo::Building* openBuilding);
    void OnSelectFlag(const std::string& id);

    void Close() override;
};

// The daily delivery of the harbour.
class UIWindowDeliveryInfo : public UIWindow {
public:
    Ref<Label> _timerCaption, _tierCaption, _expireCaption;

    UIWindowDeliveryInfo() { viewAssetPath = "ui/windows/UIView"; }
    using UIWindow::Open;
    void Open(int tier);
    // Open is overloaded, so this single-signature name is the one listed under OPERATIONS.
    void OpenTier(int tier) { Open(tier); }  // for content
    void OnTimeLeftChanged(float seconds);

    void Close() override;
};

// Derives from Component rather than UIWindow, so it has no view asset and isn't opened or closed.
class UITechTreeConnection : public Component {
public:
    void Flip();
};
