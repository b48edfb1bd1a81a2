#include "game/shop/UIWindowPackPopup.h"

#include "game/boot/SystemController.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/player/Player.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/shop/ShopPackItem.h"

FIELDS(UIOfferPackView, BASE(UIView), packHolder)
FIELDS(UIWindowPackPopup, BASE(UIWindow))
OPERATIONS(UIWindowPackPopup, OnOpenWithPackID)

// An offer may end while it is looked at; who pays for it is let finish.
void UIOfferPackView::CloseWithOffer() {
    auto& offer = controller->As<UIWindowPackPopup>()->data;
    if (!offer || Player::ShopPacksData->GetOfferPackByID(offer->PackageId())) return;
    auto shown = packHolder->GetBelow<ShopPackItem>();
    if (!shown || !shown->waitForPackBuy) controller->Close();
}
// Held upright, a phone has room for the whole picture and a second row of contents.
void UIOfferPackView::OnFrame() {
    UIView::OnFrame();
    CloseWithOffer();
    Vector2 screen = Input::ScreenSize();
    float height = screen.x < screen.y ? 1100 : 760;
    auto room = packHolder->Need<engine::LayoutElement>();
    if (room->PreferredSize(Axis::Y) != height) room->SetPreferred({-1, height});
}

void UIWindowPackPopup::OnOpenWithPackID(const std::string& offerID) {
    auto offer = LIB::System()->Purchasing->GetInstantOfferByPackageId(offerID);
    if (!Velmo::Game::Instance->isHomeWorld || !offer) return;
    data = Player::ShopPacksData->GetOfferPackByID(offerID);
    inAppData = As<InAppPurchaseOfferData>(offer->data);
    Open();
    auto pack = inAppData->prefab->Copy(ViewInstance<UIOfferPackView>()->packHolder);
    pack->SetActive(true);
    pack->Get<ShopPackItem>()->Init(inAppData, data, true);
}
