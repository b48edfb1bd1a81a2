#include "game/economy/vip/UIPopupNewVipLevel.h"

#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(UIPopupNewVipLevel, BASE(UIWindow))
OPERATIONS(UIPopupNewVipLevel, OpenByID)
void UIPopupNewVipLevel::OpenByID(const std::string& packId) { UNBUILT; }

FIELDS(UIVipLevelupView, BASE(UIView), background, textHeaderLevel, textDescLevel, buttonPack, buttonVIP, holderVIP,
       holderLooser, levelItemHolder, packRewardHolder, textPackValue, dealTimer, premiumActiveContainer,
       textBonusValue, prefabItem, prefabPackItem, FirstPackBanner)
OPERATIONS(UIVipLevelupView, OpenByID, OnPurchasePack, OnPurchasePremium)
void UIVipLevelupView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIVipLevelupView::CreateItemsFromData(const List<Shared<ShopPacks_Item>>& items) { UNBUILT; }
void UIVipLevelupView::OpenByID(const std::string& id) { UNBUILT; }
void UIVipLevelupView::Initialize(int level, const std::string& iAP) { UNBUILT; }
void UIVipLevelupView::OnPurchasePack() { UNBUILT; }
void UIVipLevelupView::OnPurchasePremium() { UNBUILT; }
void UIVipLevelupView::OnFrame() { UNBUILT; }
