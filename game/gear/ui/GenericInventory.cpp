#include "game/gear/ui/GenericInventory.h"

#include "engine/ui/Theme.h"
#include "game/core/hub/Game.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/widgets/NumberTexts.h"

FIELDS(UIInventoryRow, itemSlots)
OPERATIONS(UIInventoryRow, AssignSlots)
FIELDS(UIInventoryCategoryContainer, itemParent, imgIcon, txtLabel)
FIELDS(GenericInventory, _rowDataLabel, _rowDataItems, _rowDataCategory, spacing)
OPERATIONS(GenericInventory, Init, RemoveCategoryLabel, RemoveItems, Refresh, ScrollTo)
FIELDS(GenericInventory::RowData, KEY(template_, "template"))
FIELDS(InventoryItemVisual, MainSprite, GroupIcon, BottomContainer, BottomLevelContainer, BottomLevelText, TopContainer,
       topText, bottomtext, topIcon1, topIcon2, rarityEffect, useNewLogic)

void UIInventoryRow::AssignSlots() { UNBUILT; }
void GenericInventory::Init() { UNBUILT; }
void GenericInventory::AddCategoryLabel(const std::string& label, Ptr<Sprite> icon) { UNBUILT; }
void GenericInventory::AddItems(const std::string& label, Ptr<Sprite> icon,
                                const List<std::pair<Shared<CollectionItem>, int>>& items) {
    UNBUILT;
}
void GenericInventory::RemoveCategoryLabel(const std::string& label) { UNBUILT; }
void GenericInventory::RemoveItems(const std::string& label) { UNBUILT; }
void GenericInventory::Refresh(bool clearPosition) { UNBUILT; }
void GenericInventory::ScrollTo(int idx) { UNBUILT; }
Ptr<UIRect> GenericInventory::InitRow(int idx) { return UNBUILT; }
void GenericInventory::ReturnRow(int idx, Ptr<UIRect> obj) { UNBUILT; }
List<ButtonInventoryItem*> GenericInventory::GetVisibleSlotItems() const { return UNBUILT; }
int GenericInventory::RememberPosition(Ptr<ButtonInventoryItem> item) const { return UNBUILT; }
Ptr<ButtonInventoryItem> GenericInventory::GetAtPositionOrFirst(int idx) const { return UNBUILT; }
void GenericInventory::RowInfoLabel::Init(Ptr<UIRect> obj) { UNBUILT; }
void GenericInventory::RowInfoItems::Init(Ptr<UIRect> obj) { UNBUILT; }

// ---- The tile of an item -------------------------------------------------------------------------------------------

void InventoryItemVisual::CommonSetup(const Shared<CollectionItem>& data) {
    if (!GroupIcon) return;
    GroupIcon->Object()->SetActive(false);
    if (data->category() == CollectionItemType::boosters)
        Database::Sprites()->SetBoosterGroupIcon(data->boostGroup, GroupIcon, data->rarity());
}
void InventoryItemVisual::SetVisuals(const std::string& id, const std::string& amount, int level, bool newLogic) {
    using enum CollectionItemType;
    useNewLogic = newLogic;
    auto item = Velmo::Game::Instance->CollectionManager->GetItemDataById(id);
    if (!item) return;
    auto type = item->category();
    MainSprite->SetSprite(item->visual);
    SetRarity(item->rarity());
    DisableTop();
    if (type == weapon) {
        EnableBottomLevel(ToText(level));
    } else if (type == avatars || type == avatar_frames || type == flags) {
        DisableBottom();
        if (type == avatars) {
            GameUtility::SafeActive(rarityEffect, false);
            Database::Materials()->SetItemSprite(id, MainSprite, item->visual, true);
        }
    } else {
        static const Set<CollectionItemType> valued{resources,   cash_packs, vip_items,      elixir_packs,
                                                    power_packs, gold_packs, gold_coin_packs};
        EnableBottom(amount);
        if (type == boosters)
            EnableTop(TimeUtility::SecondsToReadableTime(item->seconds));
        else if (valued.Contains(type))
            EnableTop(CashManager::GetCashString(item->amount));
        else if (type != keys && type != scrap && type != chest) {
            EnableTop(item->GetName());
            if (amount.empty() || amount == "x0") DisableBottom();
        }
    }
    CommonSetup(item);
}

// The tile's colour tells it, and a glow where the template has one.
Ptr<InventoryItemVisual> InventoryItemVisual::SetRarity(CollectionItemRarity rarity) {
    static constexpr const char* looks[] = {"common", "rare", "epic", "legendary", "legendary"};
    if (Get<Panel>()) engine::Theme::Dress(Object(), looks[Clamp(int(rarity), 0, 4)]);
    if (!rarityEffect) return this;
    rarityEffect->Object()->SetActive(rarity != CollectionItemRarity::common);
    if (auto effect = rarityEffect->Get<UIEffectRenderImage>()) effect->SetRarityEffect(int(rarity));
    return this;
}

static void Hide(const List<Ref<Component>>& parts) {
    for (auto& part : parts) part->Object()->SetActive(false);
}
Ptr<InventoryItemVisual> InventoryItemVisual::EnableBottom(const std::string& text) {
    DisableBottom();
    BottomContainer->Object()->SetActive(true);
    bottomtext->Object()->SetActive(true);
    if (auto counter = bottomtext->Get<IntTextValue>()) counter->SetEnabled(false);  // of an item shown before
    bottomtext->SetText(text);
    return this;
}
Ptr<InventoryItemVisual> InventoryItemVisual::EnableBottom(int amount, bool doCountAnim) {
    EnableBottom(Format("x{0}", amount));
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
    topIcon2->Object()->SetActive(useDoubleIcon);
    return this;
}
Ptr<InventoryItemVisual> InventoryItemVisual::DisableTop() {
    Hide({TopContainer, topText, topIcon1, topIcon2});
    return this;
}
Ptr<InventoryItemVisual> InventoryItemVisual::ToggleTopSize(int neededSize) {
    if (!useNewLogic) TopContainer->SetWidth(float(neededSize));
    return this;
}
