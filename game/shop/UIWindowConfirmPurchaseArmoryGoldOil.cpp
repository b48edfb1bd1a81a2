/*
 * Shows the gold or oil that came as an extra reward. TryOpen stores the resource and the amount
 * in the window and opens it; the view then reads both from its controller and fills in a large
 * picture and a shortened number.
 */
#include "game/shop/UIWindowConfirmPurchaseArmoryGoldOil.h"

#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"

namespace Velmo {
FIELDS(UIConfirmPurchaseArmoryGoldOilPopupView, BASE(UIView), txtReward, iconReward)

void UIConfirmPurchaseArmoryGoldOilPopupView::OnOpen() {
    UIView::OnOpen();
    auto& bonus = *controller->As<UIWindowConfirmPurchaseArmoryGoldOil>();
    GameUtility::SafeSprite(iconReward, Database::Sprites()->GetResourceLarge(bonus.resourceType));
    txtReward->SetText(GameUtility::ShortNumber(bonus.reward));
}
}  // namespace Velmo

FIELDS(UIWindowConfirmPurchaseArmoryGoldOil, BASE(UIWindow))

UIWindowConfirmPurchaseArmoryGoldOil::UIWindowConfirmPurchaseArmoryGoldOil() {
    viewAssetPath = "ui/shop/UIConfirmPurchaseArmoryGoldOilPopupView";
    _hierarchyPriority = 1;
}
Ptr<UIWindowConfirmPurchaseArmoryGoldOil> UIWindowConfirmPurchaseArmoryGoldOil::TryOpen(::ResourceType resourceType,
                                                                                        int reward) {
    // The parameters hide the members of the same name, so this-> is needed. Both are set before
    // Open because the view reads them as it opens.
    this->resourceType = resourceType;
    this->reward = reward;
    Open();
    return this;
}
