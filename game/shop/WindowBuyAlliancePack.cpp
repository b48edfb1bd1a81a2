/*
 * Sells a family pack in a window that shows the family, the members who get a gift, the gifts and
 * the price. It opens either with a given pack or through OpenWithSapphires, which builds one from
 * a sapphire pack and hands it to the same Open. The view keeps the pack in packData before it
 * fills its lists, because the gift list and the purchase both read it from there. OK closes the
 * window and starts the store purchase.
 */
#include "game/shop/WindowBuyAlliancePack.h"

#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRows.h"
#include "game/core/events/EventsManager.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/ShopPackDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/gear/ui/Global_Item.h"
#include "game/gear/ui/ItemInfoPanels.h"
#include "game/shop/UIArmoryResources.h"
#include "game/ui/localization/Words.h"

FIELDS(UIFamilyPackPurchaseView, BASE(UIView), memberTemplate, familyFlag, familyName, giftTemplate, textPrice)
OPERATIONS(UIFamilyPackPurchaseView, OnButtonOk)
FIELDS(WindowBuyAlliancePack, BASE(UIWindow))

void WindowBuyAlliancePack::Open(const Shared<ShopPacks_Pack>& pack) {
    UIWindow::Open();
    EventsManager::TellGame("WindowBuyAlliancePack/Open");
    ViewInstance<UIFamilyPackPurchaseView>()->Open(pack);
}
void WindowBuyAlliancePack::OpenWithSapphires() {
    auto packs = Database::ShopPacks()->PacksData()->sapphirePacks;
    packs.SortBy([](auto& pack) { return pack->sapphires; });
    // The ascending order makes the first hit the smallest pack that reaches 200: of 100, 250 and
    // 500 it is 250. If none is large enough, no window opens.
    auto enough = packs.Find([](auto& pack) { return pack->sapphires >= 200; });
    if (!enough) return;
    auto item = [](const char* id, int amount) {
        auto made = New<ShopPacks_Item>();
        made->itemId = id;
        made->amount = amount;
        return made;
    };
    auto pack = New<ShopPacks_Pack>();
    pack->packageId = (*enough)->packageId;
    // The product bought is the sapphire pack itself, as its packageId is taken over. The second
    // item is counted once for each member besides the player, so a family of 30 gives 29.
    pack->items = {item("92", (*enough)->sapphires), item("4g2gjvs7i4cx", Player::Family()->members.Count() - 1)};
    Open(pack);
}

void UIFamilyPackPurchaseView::Open(const Shared<ShopPacks_Pack>& pack) {
    packData = pack;
    LIB::SetIAPPrice(pack->PackageId(), textPrice);
    OnInitAlliance();
    OnInitMembers();
    OnInitGift();
}
void UIFamilyPackPurchaseView::OnInitAlliance() {
    familyFlag->Show(Player::Family()->flag);
    familyName->SetText(Player::Family()->name);
}
// Nobody is left out.
void UIFamilyPackPurchaseView::OnInitMembers() {
    auto others = Player::Family()->members.Where([](auto& member) { return !Player::HasThisId(member->id); });
    GameUtility::ShowCachedViews(memberTemplate, others, listOfMembers,
                                 [](Ptr<ButtonMemeberSlot> tile, auto& member) { tile->OnInt(member, true); });
}
void UIFamilyPackPurchaseView::OnInitGift() {
    GameUtility::ShowCachedViews(
        giftTemplate, packData->items, listOfGifts, [](Ptr<UIBasicItem> tile, const Shared<ShopPacks_Item>& item) {
            tile->SetNewType()->Init(item->assignedItemID(), item->level);
            tile->global()->OnSetBottomText(Format("x{0}", item->amount));
            auto gift = SpriteDatabase::GetImageById(item->itemId, Database::Sprites()->familyGifts);
            // An item without a family picture keeps what Init gave it; only one that has such a
            // picture gets the shared gift name.
            if (!gift) return;
            tile->global()->OnSetIcon(gift);
            tile->SetName(Words("family_gift"));
        });
}
void UIFamilyPackPurchaseView::OnButtonOk() {
    // Copied before Back(), so that the purchase needs nothing from the view once it is closed.
    std::string product = packData->PackageId();
    controller->Back();
    LIB::PurchaseProduct(product, PurchaseType::SAPPHIRE, &UIArmoryResources::InAppCallback);
}
