/*
 * Fills the tiles of a scrolling inventory and draws the older look of a single item tile.
 * GenericInventory keeps a list of items whose positions match the tile indexes, and turns an
 * index into a filled button when a tile is to be shown. InventoryItemVisual looks an item up by
 * its id and chooses by category what stands at the top and bottom of the tile. Its Enable methods
 * first hide their whole area, because a tile may still carry the parts of the item it showed
 * before.
 */
#include "game/gear/ui/GenericInventory.h"

#include "engine/ui/Theme.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/widgets/NumberTexts.h"

FIELDS(GenericInventory, BASE(TileRows))
FIELDS(InventoryItemVisual, MainSprite, GroupIcon, BottomContainer, BottomLevelContainer, BottomLevelText, TopContainer,
       topText, bottomtext, topIcon1, topIcon2, rarityEffect, useNewLogic)

void GenericInventory::Init() {
    TileRows::Init();
    // ShowTile uses a tile's index directly in this list, so old items must not stay in front of
    // the ones added next.
    items.Clear();
}
void GenericInventory::AddItems(const List<Shared<CollectionItem>>& more) {
    // The items go in before the tiles are announced, so that a ShowTile call for a new index
    // already finds its item.
    items.AddRange(more);
    // Passes the number of new items, not the total: adding 5 to a list of 20 passes 5.
    AddTiles(more.Count());
}
void GenericInventory::ShowTile(Ptr<SceneObject> tile, int index) {
    auto button = tile->Get<ButtonInventoryItem>();
    // The amount is what the player holds of this item id, read anew each time the tile is shown.
    // Refresh needs the data that Initialize stores.
    button->Initialize(items[index], Player::Inventory()->GetItemCount(items[index]->itemId))->Refresh();
    // The extra action comes last, so it works on a finished button and its changes aren't
    // overwritten by the setup.
    if (extraItemAction) extraItemAction(button);
}
void GenericInventory::RefreshTiles() {
    // Repeats only the extra action for the visible tiles. Amounts and icons aren't read again;
    // tiles out of view get the action when ShowTile fills them.
    for (auto* tile : VisibleTiles())
        if (extraItemAction) extraItemAction(tile->Get<ButtonInventoryItem>());
}

// ---- The tile of an item -------------------------------------------------------------------------------------------

void InventoryItemVisual::CommonSetup(const Shared<CollectionItem>& data) {
    if (!GroupIcon) return;
    // Switched off first for all categories, as a reused tile may still show the group of an
    // earlier booster.
    GroupIcon->Object()->SetActive(false);
    if (data->category() == CollectionItemType::boosters)
        Database::Sprites()->SetBoosterGroupIcon(data->boostGroup, GroupIcon, data->rarity());
}
void InventoryItemVisual::SetVisuals(const std::string& id, const std::string& amount, int level, bool newLogic) {
    using enum CollectionItemType;
    // Stored before the lookup, so ToggleTopSize follows the new value even when the id is unknown
    // and the rest of the tile stays as it was.
    useNewLogic = newLogic;
    auto item = Managers::Collection()->GetItemDataById(id);
    if (!item) return;
    auto type = item->category();
    MainSprite->SetSprite(item->visual);
    SetRarity(item->rarity());
    // The top starts hidden for each category; the branches below bring back only what they need.
    // A weapon shows just its level at the bottom.
    DisableTop();
    if (type == weapon) {
        EnableBottomLevel(ToText(level));
    } else if (type == avatars || type == avatar_frames || type == flags) {
        DisableBottom();
        if (type == avatars) {
            // SetRarity above turns the glow on for anything but common, so an avatar has to turn
            // it off afterwards.
            GameUtility::SafeActive(rarityEffect, false);
            Database::Materials()->SetItemSprite(id, MainSprite, item->visual, true);
        }
    } else {
        // Categories whose top text is the value of one item, while the bottom tells how many
        // there are. The set is static, so it is built only once.
        static const Set<CollectionItemType> valued{resources,   cash_packs, vip_items,      elixir_packs,
                                                    power_packs, gold_packs, gold_coin_packs};
        EnableBottom(amount);
        if (type == boosters)
            EnableTop(TimeUtility::SecondsToReadableTime(item->seconds));
        else if (valued.Contains(type))
            EnableTop(CashManager::GetCashString(item->amount));
        else if (type != keys && type != scrap && type != chest) {
            // The remaining categories show their name. Only here does an empty amount or "x0"
            // hide the bottom again; a booster with "x0" keeps its text.
            EnableTop(item->GetName());
            if (amount.empty() || amount == "x0") DisableBottom();
        }
    }
    CommonSetup(item);
}

// The tile's colour tells it, and a glow where the template has one.
Ptr<InventoryItemVisual> InventoryItemVisual::SetRarity(CollectionItemRarity rarity) {
    // Indexed by rarity. The last two entries are the same, so 3 and 4 look alike, and the clamp
    // keeps other values inside the table: 7 becomes 4.
    static constexpr const char* looks[] = {"common", "rare", "epic", "legendary", "legendary"};
    if (Get<Panel>()) engine::Theme::Dress(Object(), looks[Clamp(int(rarity), 0, 4)]);
    if (!rarityEffect) return this;
    rarityEffect->Object()->SetActive(rarity != CollectionItemRarity::common);
    // The effect component is optional, so a glow without it is merely switched on or off.
    if (auto effect = rarityEffect->Get<UIEffectRenderImage>()) effect->SetRarityEffect(int(rarity));
    return this;
}

// Unlike GameUtility::SafeActive, used above for the glow, this has no check for a missing part:
// the top and bottom parts must all be set in the template.
static void Hide(const List<Ref<Component>>& parts) {
    for (auto& part : parts) part->Object()->SetActive(false);
}
Ptr<InventoryItemVisual> InventoryItemVisual::EnableBottom(const std::string& text) {
    // Hides the level as well, so the amount and the level never stand at the bottom together.
    DisableBottom();
    BottomContainer->Object()->SetActive(true);
    bottomtext->Object()->SetActive(true);
    if (auto counter = bottomtext->Get<IntTextValue>()) counter->SetEnabled(false);  // of an item shown before
    bottomtext->SetText(text);
    return this;
}
Ptr<InventoryItemVisual> InventoryItemVisual::EnableBottom(int amount, bool doCountAnim) {
    EnableBottom(Format("x{0}", amount));
    // Runs after the text is set, since the text overload switches the counter off. For 12 the
    // label first reads "x12", then the counter is started from 0 to 12.
    if (auto counter = doCountAnim ? bottomtext->Get<IntTextValue>() : nullptr) counter->Run(0, amount, 1);
    return this;
}
Ptr<InventoryItemVisual> InventoryItemVisual::EnableBottomLevel(const std::string& level) {
    DisableBottom();
    BottomLevelContainer->Object()->SetActive(true);
    BottomLevelText->SetText(level);
    return this;
}
Ptr<InventoryItemVisual> InventoryItemVisual::DisableBottom() {
    Hide({BottomContainer, BottomLevelContainer, bottomtext});
    return this;
}

Ptr<InventoryItemVisual> InventoryItemVisual::EnableTop(const std::string& text) {
    // Also hides the two icons, so text and icons don't share the top.
    DisableTop();
    TopContainer->Object()->SetActive(true);
    topText->Object()->SetActive(true);
    topText->SetText(text);
    return this;
}
Ptr<InventoryItemVisual> InventoryItemVisual::EnableTop(bool useDoubleIcon, Ptr<Sprite> first, Ptr<Sprite> second) {
    DisableTop();
    TopContainer->Object()->SetActive(true);
    topIcon1->SetSprite(first);
    topIcon2->SetSprite(second);
    topIcon1->Object()->SetActive(true);
    // The second sprite is set in either case; useDoubleIcon decides only whether it is seen.
    topIcon2->Object()->SetActive(useDoubleIcon);
    return this;
}
Ptr<InventoryItemVisual> InventoryItemVisual::DisableTop() {
    Hide({TopContainer, topText, topIcon1, topIcon2});
    return this;
}
Ptr<InventoryItemVisual> InventoryItemVisual::ToggleTopSize(int neededSize) {
    // Does nothing under the new logic. The flag comes from SetVisuals, so that call has to come
    // first.
    if (!useNewLogic) TopContainer->SetWidth(float(neededSize));
    return this;
}
