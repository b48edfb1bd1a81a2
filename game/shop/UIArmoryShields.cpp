/*
 * Sells shields and keeps each card's state up to date while cooldowns and the running shield
 * count down. OnCreated makes the cards, and RefeshStateItems then runs on enabling, every second
 * after that, and once a purchase is answered. The bought packs hold the cooldown ends, while
 * UIShield, when it exists, supplies the time left and is told of new shields and cooldowns.
 */
#include "game/shop/UIArmoryShields.h"

#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerRecords.h"
#include "game/hud/UIShield.h"
#include "game/net/Packets.h"
#include "game/rules/Shop.h"
#include "game/shop/UIWindowConfirmPurchase.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"

FIELDS(ShieldDatasResp, shieldExpired, packageCooldown, type)
FIELDS(UIArmoryShields, shield)

void UIArmoryShields::OnCreated() {
    for (auto& pack : ArmoryPacks::OfType("shields")) {
        auto card = shield.Add();
        card->InitShopV2(pack, pack->price, TimeUtility::SecondsToReadableTime(pack->seconds, 1, true, true),
                         Named(Words("cooldown"), TimeUtility::SecondsToReadableTime(pack->cooldown, 1)),
                         [this](auto pressed) { SelectedPackV2(pressed); });
        resourceItems.Add(card);
    }
}
void UIArmoryShields::OnEnabled() {
    // The routine waits a second before its first refresh, so the cards are set here at once.
    RefeshStateItems();
    StartRoutine(RefreshEverySecond());
}

// The cooldowns run down, and so does the shield.
Routine UIArmoryShields::RefreshEverySecond() {
    while (true) {
        co_await RealSeconds(1);
        RefeshStateItems();
    }
}

// Only an end still to come is returned; a cooldown that has run out counts as none, the same as a
// pack never bought.
int64_t UIArmoryShields::CooldownEnd(int id) {
    if (auto bought = ArmoryPacks::Bought("shields"))
        for (auto& pack : bought->value)
            if (pack->itemId == id && !TimeUtility::TimestampReached(pack->packageCooldown))
                return pack->packageCooldown;
    return 0;
}
// Without a UIShield the time left counts as 0. An empty result means the purchase is allowed.
static std::string WhyNot(bool waits) {
    double left = UIShield::Instance ? UIShield::Instance->ShieldTimeLeft : 0;
    return Rules::WhyNoShield(waits, left, Player::Unlocks()->shield_time_limit);
}
// Passes false for the cooldown, so only the time limit can give a reason.
bool UIArmoryShields::IsReachedMaxShieldTime() { return !WhyNot(false).empty(); }

// A cooldown goes before the time limit, since its card shows the countdown. For the rest the
// limit is the same, so it is worked out once; when it isn't reached, this call also takes the
// mask off a card whose cooldown has ended.
void UIArmoryShields::RefeshStateItems() {
    bool isReached = IsReachedMaxShieldTime();
    for (auto& card : resourceItems)
        if (int64_t end = CooldownEnd(card->Id()))
            card->SetCooldownState(Beside(
                Words("cooldown"),
                "<color=yellow>" + TimeUtility::SecondsToReadableTime(TimeUtility::SecondsUntil(end)) + "</color>"));
        else
            card->SetMaskState(isReached, Words("reached_max_shield_time"), isReached, isReached);
}

// `until` is a point in time, but UIShield wants the seconds left, hence the conversion.
void UIArmoryShields::Rest(int id, int64_t until) {
    ArmoryPacks::Keep("shields", id)->packageCooldown = until;
    if (auto home = UIShield::Instance) home->OnSetShieldCooldown(id, TimeUtility::SecondsUntil(until));
}
static void Protect(int id, HandledNetworkResponse& answer) {
    auto bought = answer.GetData<ShieldDatasResp>();
    UIArmoryShields::Rest(id, bought.packageCooldown);
    if (auto home = UIShield::Instance)
        home->OnSetShieldData(float(TimeUtility::SecondsUntil(bought.shieldExpired)), bought.type);
}
// Asks the rule again instead of trusting the mask, which can be up to a second old. The card's id
// is captured by value, so handling the answer doesn't need the card.
void UIArmoryShields::SelectedPackV2(Ptr<UIArmoryResourcePack> card) {
    if (std::string why = WhyNot(CooldownEnd(card->Id()) != 0); !why.empty())
        return SystemMessages::AddWarningMessage(Words(why));
    std::string time = TimeUtility::SecondsToReadableTime(card->datas->seconds, 1, true);
    ArmoryPacks::Buy(
        card, "confirm_buy_shield_header", {ResourceType::Shields, Words("shield_for", time)}, card->datas->seconds,
        [id = card->Id()](HandledNetworkResponse& answer) { Protect(id, answer); },
        Bound(this, &UIArmoryShields::RefeshStateItems));
}
