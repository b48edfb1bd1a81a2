/*
 * Fills one row of the dock list with a ship, a name, a status and the prizes of the matching
 * delivery tier. OnInit comes first, since the other methods go by the index it stores; OnRefresh
 * can then run alone when the active dock changes.
 */
#include "game/worldentry/districts/DockItem.h"

#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/worldentry/districts/DistrictLogic.h"
FIELDS(DockRewardItem, item, holder, textAmount)
FIELDS(DockItem, text_Status, text_Name, icon_Ship, listOfRewards)

void DockItem::OnInit(int index, int activeIndex) {
    assignedIndex = index;
    icon_Ship->SetSprite(Database::Sprites()->listOfShips[index]);
    text_Name->SetKey("dock_district_title_" + ToText(index));
    OnParseRewards();
    OnRefresh(activeIndex);
}
void DockItem::OnRefresh(int activeIndex) {
    if (assignedIndex < activeIndex) return text_Status->SetText("");
    // Until mission 57 is completed, even the active dock shows its requirement, like the docks
    // after it.
    const bool isActive = assignedIndex == activeIndex && Player::DistrictData()->IsMissionCompleted("57");
    text_Status->SetKey(isActive ? "active" : "dock_district_req_" + ToText(assignedIndex));
    text_Status->SetColor(isActive ? Color(86 / 255.f, 249 / 255.f, 157 / 255.f) : Color(1, 171 / 255.f, 171 / 255.f));
}

static std::string AmountOf(const NetworkFiles_DeliveryData_TierPrize& prize) {
    // Bounds of 5 and 5 give a single number, 5 and 10 a range.
    std::string least = GameUtility::ShortNumber(prize.min);
    return prize.min == prize.max ? least : least + " - " + GameUtility::ShortNumber(prize.max);
}
void DockItem::OnParseRewards() {
    for (auto& tier : Database::DeliveryData()->tiers) {
        // Tiers count districts from 1, so dock 0 takes the tier of district 1.
        if (tier->district != assignedIndex + 1) continue;
        for (int i = 0; i < listOfRewards.Count(); i++) {
            auto& slot = listOfRewards[i];
            // Spare slots are hidden; prizes beyond the last slot are left out.
            if (i >= tier->prizes.Count()) {
                slot.holder->SetActive(false);
                continue;
            }
            slot.textAmount->SetText(AmountOf(*tier->prizes[i]));
            auto item = Managers::Collection()->GetItemDataById(tier->prizes[i]->itemId);
            // An unknown item hides its slot.
            slot.holder->SetActive(item != nullptr);
            if (item) slot.item->Initialize(item, 0);
        }
    }
}
