/*
 * Shows one pack in a window of its own: OnOpenWithPackID sets data and inAppData and copies the
 * pack's prefab into packHolder, and OnFrame closes the window once the offer has ended, unless a
 * purchase is under way.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class InAppPurchaseOfferData;
struct ShopPacks_Pack;

// One pack outside the shop.
class UIOfferPackView : public UIView {
public:
    Ref<SceneObject> packHolder;

    void OnFrame() override;

private:
    void CloseWithOffer();
};

class UIWindowPackPopup : public UIWindow {
public:
    Shared<ShopPacks_Pack> data;
    Ref<InAppPurchaseOfferData> inAppData;

    UIWindowPackPopup() {
        viewAssetPath = "ui/shop/UIOfferPackView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    void OnOpenWithPackID(const std::string& offerID);
};
