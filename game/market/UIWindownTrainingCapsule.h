/*
 * Declares the window that holds a capsule and what to run after its use, and the popup view that
 * goes from the question to the training.
 */
#pragma once
#include "game/Game.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

struct MarketPlaceItemData;

class UIWindownTrainingCapsule : public UIWindow {
public:
    Shared<MarketPlaceItemData> ItemData;
    // May be empty. It runs after the popup has changed to its second stage.
    std::function<void()> OnUseItemSuccess;

    UIWindownTrainingCapsule() {
        viewAssetPath = "ui/market/PopupTrainingCapsule";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    Ptr<UIWindownTrainingCapsule> TryOpen(const Shared<MarketPlaceItemData>& itemData,
                                          std::function<void()> onUseItemSuccess);
};

// Asks before a capsule is used, then leads to the training.
class PopupTrainingCapsule : public UIView {
public:
    Ref<Label> txtContent;
    Ref<SceneObject> askObj, goToArmyObj;

    void OnOpen() override;
    void OnUse();
    void OnGoToArmy();

private:
    UIWindownTrainingCapsule& Capsule() const;
    // isUsed chooses the stage: false asks, true offers the way to the army.
    void Show(const std::string& key, bool isUsed);
};
