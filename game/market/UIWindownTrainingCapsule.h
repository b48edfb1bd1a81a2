#pragma once
#include "game/Game.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
struct MarketPlaceItemData;

class UIWindownTrainingCapsule : public UIWindow {
public:
    Shared<MarketPlaceItemData> ItemData;
    std::function<void()> OnUseItemSuccess;

    UIWindownTrainingCapsule() { viewAssetPath = "ui/market/PopupTrainingCapsule"; }
    Ptr<UIWindownTrainingCapsule> TryOpen(const Shared<MarketPlaceItemData>& itemData,
                                          std::function<void()> onUseItemSuccess);
};

class PopupTrainingCapsule : public UIView {
public:
    Ref<Label> txtContent;
    Ref<UIGameButton> btnCancel, btnClose, btnUse, btnGoToArmy;
    Ref<SceneObject> askObj, goToArmyObj;
    Shared<MarketPlaceItemData> itemData;
    bool isUsed = false;

    void OnOpen() override;
    void OnUse();
    void OnGoToArmy();
};
