/*
 * Declares a popup that announces a bonus, and its view. The window holds the resource and the
 * amount, the view only the label and the picture, and TryOpen is the way to set both and open.
 */
#pragma once
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

enum class ResourceType;

namespace Velmo {
class UIConfirmPurchaseArmoryGoldOilPopupView : public UIView {
public:
    Ref<Label> txtReward;
    Ref<Image> iconReward;

    void OnOpen() override;
};
}  // namespace Velmo

// Announces what a reached purchase limit gave on top.
class UIWindowConfirmPurchaseArmoryGoldOil : public UIWindow {
public:
    ::ResourceType resourceType = ::ResourceType::Cash;
    int reward = 0;

    UIWindowConfirmPurchaseArmoryGoldOil();
    Ptr<UIWindowConfirmPurchaseArmoryGoldOil> TryOpen(::ResourceType resourceType, int reward);
};
