/*
 * Offers revenge for an attack told of in the chat. The window is given the chat line by
 * Initialize before it opens, the view shows the target and lets the button be pressed if a
 * revenge coin is held, and pressing it passes the attack on to the world loader by way of
 * UIWindowShieldEnd.
 */
#include "game/alliance/UIWindowFamilyRevenge.h"

#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/UIWindowShieldEnd.h"
#include "game/rules/Families.h"
#include "game/social/ChatRecords.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(UIWindowFamilyRevenge, BASE(UIWindow))
FIELDS(UIFamilyRevengeView, BASE(UIView), targetName, revengePrice, revengeButton)
OPERATIONS(UIFamilyRevengeView, OnButtonRevenge)

Ptr<UIWindowFamilyRevenge> UIWindowFamilyRevenge::Initialize(const Shared<ServerChatResponse>& data) {
    assignedData = data;
    return this;
}

void UIFamilyRevengeView::OnOpen() {
    UIView::OnOpen();
    if (auto line = As<UIWindowFamilyRevenge>(controller)->assignedData)
        targetName->SetText(line->metadata->targetPlayer->name);
    GameUtility::SafeText(revengePrice, "1");
    // One coin is enough, in line with the price shown above.
    bool canPay = Player::Inventory()->GetItemCount(Rules::RevengeCoin) > 0;
    revengeButton->SetInteractionState(canPay, canPay ? 1 : 0.5f, canPay ? "" : Words("no_revenge_coins"));
}
void UIFamilyRevengeView::OnButtonRevenge() {
    // Taken out before the window closes and captured by value, so the callback doesn't depend on
    // the window.
    auto attack = As<UIWindowFamilyRevenge>(controller)->assignedData->metadata;
    controller->Close();
    UIWindowShieldEnd::AskBefore(
        [attack] { Managers::WorldLoader()->OnFamilyRevenge(attack->replyId, attack->targetPlayer->id); });
}
