#pragma once
#include "game/Game.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

struct MarketPlaceItemData;

class UIWindowSkin3DView : public UIWindow {
public:
    UIWindowSkin3DView() { viewAssetPath = "ui/market/Skin3DView"; }
    Shared<MarketPlaceItemData> ItemData = New<MarketPlaceItemData>();

    void TryOpenWithData(const Shared<MarketPlaceItemData>& itemData);
};

class Skin3DView : public UIView {
public:
    Ref<Label> txtNameColor, txtNameItem, txtTypeSkin, txtDescription, txtPrice;
    Ref<SceneObject> modelParent;
    List<Ref<Image>> lineBg;
    Shared<MarketPlaceItemData> itemData;

    void OnOpen() override;
};
