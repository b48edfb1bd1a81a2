/*
 * Fills the home screen with sample data so that its icons and counters show together: resources,
 * shield, offers, boosters and a chat line. It writes straight into the player's and the world's
 * data, so the home screen, the shield and the world must exist before the call.
 */
#pragma once
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/player/Player.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/hud/HomeUI.h"
#include "game/hud/UIShield.h"
#include "game/world/TestHome.h"

// All that the home screen can ever show at once.
inline void ShowAllIcons(TestHome& home) {
    // Milliseconds, so the offers end 50 hours from now and the boosters 5 hours from now.
    constexpr int64_t hour = 3'600'000;
    int64_t now = TimeHelper::GameTimestamp();
    for (auto resource : {ResourceType::Cash, ResourceType::Flowers, ResourceType::Gold, ResourceType::MarketRuby}) {
        auto amount = home.world->GetResourceContainer(resource);
        amount->SetMaximum(99'999'999);
        amount->SetCurrent(12'345'678);
    }
    UIShield::Instance->OnSetShieldData(28'000, "");
    auto& packs = Player::ShopPacksData->offerPacks;
    for (auto id : {"d_starter_spec_offer", "d_hq_5", "d_vip_2_deal", "d_growth_pack"}) {
        packs.Add(New<ShopPacks_Pack>());
        packs.Last()->packageId = id;
        packs.Last()->expire = now + 50 * hour;
    }
    // The offers above were only added to the player's data; this makes the home screen pick them
    // up.
    GameUI::Home()->OnRefreshPacks();
    Set<CollectionItem_BoosterType> groups;
    for (auto& item : Managers::Collection()->GetAllItemsByType(CollectionItemType::boosters))
        if (groups.Add(item->boostGroup)) UserBoosters::BoosterStarted.Raise(item->itemId, now + 5 * hour);
    GameUI::Home()->SetMiniChatText("Mira: who can spare some marines for tonight's war?");
}
