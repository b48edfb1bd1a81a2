/*
 * Declares the window that holds the skin item to show and the view that draws it, with labels,
 * colour bars and a unit model.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIUnitModel;
struct MarketPlaceItemData;

// A unit or hero turns in the colours of a skin.
class UIWindowSkin3DView : public UIWindow {
public:
    UIWindowSkin3DView() {
        viewAssetPath = "ui/market/Skin3DView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    // Set through TryOpenWithData; while it is null the view leaves its labels and model
    // untouched.
    Shared<MarketPlaceItemData> ItemData;

    void TryOpenWithData(const Shared<MarketPlaceItemData>& itemData);
};

class Skin3DView : public UIView {
public:
    Ref<Label> txtNameColor, txtNameItem, txtTypeSkin, txtDescription, txtPrice;
    List<Ref<Image>> lineBg;
    Ref<UIUnitModel> model;

    void OnOpen() override;
};
