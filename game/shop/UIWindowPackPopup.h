#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class InAppPurchaseOfferData;
class SimpleUITimer;
struct ShopPacks_Pack;

// One pack outside the shop.
class UIOfferPackView : public UIView {
public:
    Ref<SceneObject> packHolder;
    Ref<UIRect> PopupContent;
    Ref<SceneObject> LimitedTimeOverlay;
    Ref<SimpleUITimer> LimitedTimeOverlayTimer;
    Ref<Label> LimitedTimeOverlayText;
    Ref<SceneObject> HolderOutline;

    Shared<ShopPacks_Pack> _data() const;
    Ptr<InAppPurchaseOfferData> _inAppData() const;
    void OnOpen() override;
    void TogggleLimitedTimeOverlay(bool state, int64_t expire);
};

class UIWindowPackPopup : public UIWindow {
public:
    Shared<ShopPacks_Pack> data;
    Ref<InAppPurchaseOfferData> inAppData;

    UIWindowPackPopup() { viewAssetPath = "ui/shop/UIOfferPackView"; }
    void OnOpenWithPackID(const std::string& offerID);
};
