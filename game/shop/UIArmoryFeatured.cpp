/*
 * Sells engineer packs. The cards are made once on creation, and a press goes through
 * ArmoryPacks::Buy, whose successful answer reaches Hire to update the player's records.
 * RefeshStateItems then reads those records back to mask the cards of packs already bought.
 */
#include "game/shop/UIArmoryFeatured.h"

#include "game/core/events/EventsManager.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/net/Packets.h"
#include "game/shop/UIWindowArmory.h"
#include "game/shop/UIWindowConfirmPurchase.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"

FIELDS(EngineerDatasResp, itemId, amount)
FIELDS(UIArmoryFeatured, engineer)

void UIArmoryFeatured::OnCreated() {
    for (auto& pack : ArmoryPacks::OfType("engineer")) {
        auto card = engineer.Add();
        // The callback receives the pressed card, so one handler serves every pack.
        card->InitShopV2(pack, pack->price, Words("shop_pack_" + pack->id), Words("shop_pack_desc_" + pack->id),
                         [this](auto pressed) { SelectedPackV2(pressed); });
        resourceItems.Add(card);
    }
}

bool UIArmoryFeatured::IsEngineerPackPurchased(const Shared<BoughtShopPacks>& lstBought, int packID) {
    // A null list means nothing of this type was bought yet and gives false.
    return lstBought && lstBought->value.Any([&](auto& pack) { return pack->itemId == packID; });
}
void UIArmoryFeatured::RefeshStateItems() {
    auto bought = ArmoryPacks::Bought("engineer");
    // Cards are only ever masked here, never unmasked; they start unmasked from their setup.
    for (auto& card : resourceItems)
        if (IsEngineerPackPurchased(bought, card->Id())) card->SetMaskState(true, Words("engineer_pack_has_purchased"));
    if (auto view = Object()->GetAbove<UIViewArmory>()) view->RefeshStateNoticeTabs();
}

static void Hire(HandledNetworkResponse& answer) {
    auto bought = answer.GetData<EngineerDatasResp>();
    // The amount replaces the recorded one and is not added to it, so handling the same answer
    // twice leaves the same record.
    ArmoryPacks::Keep("engineer", bought.itemId)->amount = bought.amount;
    // Computed from the whole list, so the new pack must be recorded first; the event comes last
    // so that listeners find the new total.
    Player::Current()->SetTotalWorkerBoughByShopPack(Player::Current()->boughtShopPacks);
    Managers::Events()->UpdateBuilderValuesEvent->Raise();
}
void UIArmoryFeatured::SelectedPackV2(Ptr<UIArmoryResourcePack> card) {
    if (card->IsLocked()) return SystemMessages::AddWarningMessage(Words("engineer_pack_has_purchased"));
    // Buy calls Hire before RefeshStateItems, so the refresh already finds the new pack and masks
    // its card.
    ArmoryPacks::Buy(card, "confirm_buy_engineer_header", {ResourceType::Engineers, Capitals(card->title->Text())}, 1,
                     Hire, Bound(this, &UIArmoryFeatured::RefeshStateItems));
}
