/*
 * Fills the popups that tell what can be won or unlocked: gear sets of a chest, drop chances,
 * rewards of a track step, family bounties and unit levels. Each Init turns game data into a plain
 * list and binds it to views, then returns the popup so that calls can be chained. Most lists go
 * through GameUtility::ShowCachedViews, with the popup's own list of views handed in for reuse.
 * Drop chances and track rewards share ShowEntries, since both have the same row type and member
 * names.
 */
#include "game/hud/HoveringRewards.h"

#include "game/alliance/FamilyBounties.h"
#include "game/characters/models/ItemVisualPack.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/RewardHelper.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/events/live/ProgressRewards.h"
#include "game/ui/lists/ScrollBehaviours.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Building.h"

FIELDS(GearSetPage, title, weapon, torso, legs, plates)
FIELDS(HoveringPossibleRewards, BASE(HoveringPopup), _title, _scroll, _pageContent, _pageDotParent,
       _instantiatedObjects)
FIELDS(IconWithTextValues, icon, text, textSpecial)
FIELDS(HoveringDropChances, BASE(HoveringPopup), _itemPrefab, _parent, _listItems)
FIELDS(HoveringJobRewardsInfo, BASE(HoveringPopup), _itemPrefab, _parent, _listItems, pointsText)
FIELDS(HoveringBountyLoot, BASE(HoveringPopup), bountiesInfoRewards, BountyInfoHeaderText)
FIELDS(HoveringUpgradeLevelSlot, textLeft, textRight)
FIELDS(HoveringUpgradeLevels, BASE(HoveringPopup), slotInfo, parrent, layout, listOfSlots)

using Entries = List<Shared<IconWithTextValues>>;

// ---- What a chest may hold

Ptr<HoveringPossibleRewards> HoveringPossibleRewards::Init(Ptr<ChestData> data) {
    struct GearSet {
        std::string name;
        Ref<ItemVisualPack> look;
    };
    // Flattens the two levels, visuals and their packs, into one list, because the pager needs one
    // page for each pack. Two visuals with 3 and 2 packs make 5 pages.
    List<GearSet> sets;
    for (auto& set : data->RewardVisuals())
        for (auto& pack : set->Sets()) sets.Add({Beside(pack->Name(), set->Name()), pack});
    _title->SetText(data->Name());
    GameUtility::ShowCachedViews(_pageContent, _scroll->content->Object(), sets, _instantiatedObjects,
                                 [](Ptr<GearSetPage> page, const GearSet& set) {
                                     page->title->SetText(set.name);
                                     page->weapon->SetSprite(set.look->iconWeapon);
                                     page->torso->SetSprite(set.look->iconBody);
                                     page->legs->SetSprite(set.look->iconLeg);
                                     // One colour for the whole set goes on each plate, so the
                                     // number of plates is free to differ between prefabs.
                                     for (auto& plate : page->plates) plate->SetColor(set.look->SetColor());
                                 });
    _scroll->dots = _pageDotParent;
    // The pages and the dots have to be in place before the pager reads its content again. It then
    // goes to the first page, as it may still stand where the previous chest left it.
    _scroll->Reread();
    _scroll->GoTo(0, true);
    return this;
}

// ---- Pictures with words

template <class Popup>
static void ShowEntries(Popup& popup, const Entries& data) {
    // A template, so a popup fits if it has _itemPrefab, _parent and _listItems under just these
    // names.
    GameUtility::ShowCachedViews(popup._itemPrefab, popup._parent, data, popup._listItems,
                                 [](Ptr<ListItemIconWithText> row, auto& entry) {
                                     row->Initialize(entry->icon, entry->text, entry->textSpecial);
                                 });
}
Ptr<HoveringDropChances> HoveringDropChances::Init(const Entries& data) {
    ShowEntries(*this, data);
    return this;
}
Ptr<HoveringJobRewardsInfo> HoveringJobRewardsInfo::Init(const Entries& data) {
    ShowEntries(*this, data);
    return this;
}
static bool IsListed(const std::string& id) {
    // Two fixed ids are kept out, and so is an id that the chest database knows. What remains is
    // shown as a row.
    return id != "4kbfjyecohnn" && id != "-15" && !Database::Chests()->GetChestDataByID(id);
}
Ptr<HoveringJobRewardsInfo> HoveringJobRewardsInfo::Initialize(const Shared<ProgressRewardItem>& step) {
    // The points come from the step itself, so they are shown even when no item passes the filter
    // and the list ends up empty.
    pointsText->SetText(Words("points_to_claim", step->points));
    Entries entries;
    for (auto& item : step->items) {
        if (!IsListed(item->id)) continue;
        auto shown = RewardHelper::ParseReward(item->id, item->amount, 1);
        entries.Add(New<IconWithTextValues>(IconWithTextValues{
            shown.GetIconThenInventoryVisual(), GameUtility::NumberToString(item->amount), shown.specialValue}));
    }
    return Init(entries);
}

// ---- A family's bounties

Ptr<HoveringBountyLoot> HoveringBountyLoot::Init(
    const std::string& header, const List<Shared<NetworkFiles_FamilyBountiesPackDataSettingsList>>& data) {
    BountyInfoHeaderText->SetText(header);
    // The panels are fixed in the popup, so the loop runs over them and not over the data. With 5
    // panels and 3 bounties, panels 3 and 4 are switched off; with 6 bounties the sixth has no
    // panel. The second check keeps data[i] within range.
    for (int i = 0; i < bountiesInfoRewards.Count(); i++) {
        auto& panel = bountiesInfoRewards[i];
        panel->Object()->SetActive(i < data.Count());
        if (i < data.Count())
            panel->Initialize(data[i]->creditReward, data[i]->goldCoinReward, 1, data[i]->expire, data[i]->rarity);
    }
    return this;
}

// ---- What an upgrade unlocks

static BuildingType TaughtBy(const CharacterData& unit) {
    // A unit the user already has belongs to the laboratory; otherwise it belongs to the factory
    // that makes it.
    return unit.IsAvailableForUser() ? BuildingType::VelmoLaboratory : unit.FactoryType();
}
Ptr<HoveringUpgradeLevels> HoveringUpgradeLevels::Init(const List<CharacterData*>& units,
                                                       Ptr<Velmo::Building> building) {
    auto taught = units.Where([&](auto* unit) { return TaughtBy(*unit) == building->buildingData->buildingType; });
    auto highest = [](CharacterData* unit, int level) { return unit->MaxUpgradeLevelByBuildingLevel(level); };
    // Keeps only units whose highest level really grows with the next building level. If a unit
    // goes from 3 to 5 it is listed with 5; if it stays at 5 it is left out.
    auto rising = taught.Where(
        [&](auto* unit) { return highest(unit, building->nextLevel()) > highest(unit, building->level()); });
    // The callback holds references to locals of Init, so it must run before Init returns.
    GameUtility::ShowCachedViews(
        slotInfo, parrent, rising, listOfSlots, [&](Ptr<HoveringUpgradeLevelSlot> slot, CharacterData* unit) {
            slot->textLeft->SetText(unit->Name());
            slot->textRight->SetText(Words("ability_level", highest(unit, building->nextLevel())));
        });
    layout->SetColumns(taught.Count() < 8 ? 1 : 2);
    return this;
}
