/*
 * Fills three views of an item: the inventory panel with its use button, a small chaining tile,
 * and the catalogue panel. An item arrives as an id or as shared data, is stored in the view, and
 * is then written out to labels, images and buttons. The inventory panel passes the item and the
 * picked amount on to the inventory window, which does the using. For gear, the catalogue panel
 * first builds a piece of server data from the catalogue entry and shows that.
 */
#include "game/gear/ui/ItemInfoPanels.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/Features.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/Global_Item.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/gear/ui/UIWindowAttachmentOverview.h"
#include "game/gear/ui/UIWindowInventory.h"
#include "game/hud/HoveringInfos.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Sliders.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIBasicItemInfo, _icon, _categoryIcon, _name, _category, _rarity, _description, _buttonUse, _buttonUseText,
       _amountPicker, _buttonMaxAmount, _buttonVisual)
OPERATIONS(UIBasicItemInfo, OnMaxAmount, Use)
FIELDS(UIBasicItem, _icon, _name, _amount, _global)
OPERATIONS(UIBasicItem, SetName)
FIELDS(UICollectionItemInfo, itemName, itemLevel, itemType, itemRarity, infoDescription, itemIcon, itemTypeIcon,
       itemNameBanner, levelContainer, weaponStats, weaponVisual, weaponBackground, _gearRender, weaponParent,
       defaultParent, WeaponSmallIconImage, ModNameText, WeaponTypeText, WeaponRarityText, WeaponTypeIcon,
       WeaponModImage, weaponModuleParent, _attachmentInfo)
OPERATIONS(UICollectionItemInfo, OnShowModInfo)

using Kind = CollectionItemType;

// Callers check the result for null, which stands for an id that has no item.
static Shared<CollectionItem> Find(const std::string& id) { return Managers::Collection()->GetItemDataById(id); }

// ---- The inventory's panel -----------------------------------------------------------------------------------------

static void ShowPicker(UIBasicItemInfo& panel, int held) {
    // These kinds can be used several at a time; for other kinds the picker is hidden and its
    // range is pinned to 1.
    static const Set<Kind> packs{Kind::cash_packs, Kind::elixir_packs, Kind::gold_packs, Kind::gold_coin_packs,
                                 Kind::vip_items,  Kind::power_packs,  Kind::gear_packs};
    bool isPack = packs.Contains(panel.assignedData->category());
    GameUtility::SafeActive(panel._amountPicker, isPack && held > 1);
    GameUtility::SafeActive(panel._buttonMaxAmount, isPack && held > 1);
    // The picker is optional, and Use falls back to an amount of 1 without it.
    if (!panel._amountPicker) return;
    panel._amountPicker->minValue = 1;
    // Five packs held give a range of 1 to 5, while five chests give 1 to 1. With none held, the
    // inner max keeps the upper limit from falling below the minimum of 1.
    panel._amountPicker->maxValue = isPack ? std::max(held, 1) : 1;
    // The panel is reused, so an amount picked for the item before must not carry over.
    panel._amountPicker->SetCurrentValue(1);
}
// What shortens work is used where the work is, what pays for something where that is.
static void ShowUse(UIBasicItemInfo& panel) {
    static const Set<Kind> usedElsewhere{Kind::boosters, Kind::scrap, Kind::keys, Kind::revengeCoin, Kind::token_packs};
    auto& item = *panel.assignedData;
    // Time boosters are not in this set: their button stays visible and is blocked below while one
    // is running.
    GameUtility::SafeActive(panel._buttonUse, !usedElsewhere.Contains(item.category()));
    GameUtility::SafeText(panel._buttonUseText, Words(item.category() == Kind::chest ? "open" : "use"));
    // The booster group is looked up only for time boosters, as the kind is tested first. Another
    // booster of the same group blocks this one too, since the question is asked per group and not
    // per item.
    bool runs = item.category() == Kind::time_boosters &&
                Velmo::Game::Instance->Features->UserBoosters->IsBoosterActive(item.boostGroup);
    // Both outcomes set the full state, because the item shown before may have left the button
    // blocked.
    if (panel._buttonUse)
        panel._buttonUse->SetInteractionState(!runs, runs ? 0.5f : 1, runs ? Words("BOOSTER_ACTIVE") : "");
}
void UIBasicItemInfo::OnCreated() {
    Component::OnCreated();
    // A booster can end before the panel has shown an item, hence the check. Only the use button
    // is redone, so an amount already picked stays.
    UserBoosters::BoosterEnded.Add(this, [this](auto&) {  // the next one can be used
        if (assignedData) ShowUse(*this);
    });
}
void UIBasicItemInfo::Init(const std::string& id) {
    // An unknown id leaves the panel as it was.
    if (auto item = Find(id)) Init(item);
}
void UIBasicItemInfo::Init(const Shared<CollectionItem>& item) {
    // Must come first: ShowPicker and ShowUse read the item from this field, not from a parameter.
    assignedData = item;
    int held = Player::Inventory()->GetItemCount(item->itemId);
    if (_buttonVisual) _buttonVisual->itemVisual()->OnParseCollectionItem(item, held);
    GameUtility::SafeSprite(_icon, item->visual);
    GameUtility::SafeSprite(_categoryIcon, item->GetCategoryIcon());
    GameUtility::SafeText(_name, item->GetNameWithValue());
    GameUtility::SafeText(_category, item->GetCategory());
    GameUtility::SafeText(_rarity, item->GetRarity());
    GameUtility::SafeTextColor(_rarity, Database::Colors()->GetTextRarityColor(item->rarity()));
    GameUtility::SafeText(_description, item->GetDescription());
    ShowPicker(*this, held);
    ShowUse(*this);
}
// ShowPicker has already put the held amount into maxValue, so nothing is counted again here.
void UIBasicItemInfo::OnMaxAmount() { _amountPicker->SetCurrentValue(_amountPicker->maxValue); }
void UIBasicItemInfo::Use() {
    auto inventory = GameUI::GetWindow<UIWindowInventory>();
    // UseItem receives only an amount, so the window has to be given the item beforehand.
    inventory->assignedData = assignedData;
    inventory->UseItem(_amountPicker ? _amountPicker->CurrentValue() : 1);
    HoveringPopups::CloseAll();
}

// ---- A small tile --------------------------------------------------------------------------------------------------

Ptr<UIBasicItem> UIBasicItem::Init(const std::string& id, int levelValue) {
    // An unknown id hides the tile and empties _data, yet the tile is still returned so that a
    // chain of setters can go on.
    _data = Find(id);
    Object()->SetActive(_data != nullptr);
    if (!_data) return this;
    GameUtility::SafeSprite(_icon, _data->visual);
    GameUtility::SafeText(_name, _data->GetName());
    // The visual is told an amount of 1; a real amount goes into the tile's own label through
    // SetValue.
    if (_global) _global->OnParseCollectionItem(_data, 1, levelValue);
    return this;
}
Ptr<UIBasicItem> UIBasicItem::SetValue(const std::string& value) {
    GameUtility::SafeText(_amount, value);
    return this;
}
// Swaps the plain icon for the full item visual.
Ptr<UIBasicItem> UIBasicItem::SetNewType() {
    GameUtility::SafeActive(_global, true);
    GameUtility::SafeActive(_icon, false);
    return this;
}
void UIBasicItem::SetName(const std::string& customName) { GameUtility::SafeText(_name, customName); }
void UIBasicItem::OnButtonPress(Ptr<SceneObject> origin) {
    if (!_data) return;
    // Gear opens its own overview window, at the level the visual shows or at 0 if the tile has no
    // visual. Other items get a text popup placed at the middle of the pressed object.
    if (_data->IsAttachment())
        return GameUI::GetWindow<UIWindowAttachmentOverview>()->Initialize(_data, _global ? _global->GearLevel() : 0);
    HoveringPopups::BasicInfo()
        ->Init(_data->GetNameWithValue(), _data->GetDescription())
        ->Open(HoveringPopups::MiddleOf(origin), PivotPosition::bottom);
}

// ---- The panel of the catalogue ------------------------------------------------------------------------------------

static void ShowGear(UICollectionItemInfo& panel, const CollectionItem& item) {
    // The catalogue entry is turned into a piece so that code written for server data can display
    // it. An attachmentLevel of 0 becomes level 1, and an id that is not a number becomes 0.
    auto piece = New<AttachmentServerData>("", std::max(item.attachmentLevel, 1), ParseInt(item.itemId).value_or(0), -1,
                                           List<int>(), ToText(item.attachmentType));
    piece->module = item.attachmentModule;
    // Kept for OnShowModInfo, which runs later from a button and gets no argument.
    panel.lastSelectedAttachment = piece;
    // The definition can be null, so the uses below either test for it or fall back to an empty
    // text or no icon.
    auto gear = piece->attachmentData();
    if (panel._gearRender) panel._gearRender->SetId(item.itemId, item.attachmentType);
    if (panel._attachmentInfo) panel._attachmentInfo->InitializeAttachment(piece, false);
    GameUtility::SafeText(panel.itemLevel, ToText(piece->level));
    GameUtility::SafeText(panel.itemType, gear ? gear->AttachmentTypeName() : "");
    GameUtility::SafeText(panel.WeaponTypeText, item.GetWeaponTypeName());
    GameUtility::SafeText(panel.WeaponRarityText, item.GetRarity());
    GameUtility::SafeSprite(panel.WeaponSmallIconImage, gear ? gear->Icon() : nullptr);
    // Stands before the read of modules[0], which needs a definition and a list with at least one
    // entry.
    bool hasPerk = gear && piece->HasPerk();
    auto module = hasPerk ? Database::Gear()->GetModule(gear->modules[0]) : nullptr;
    GameUtility::SafeActive(panel.WeaponModImage, module != nullptr);
    // A missing perk and a module that isn't found look the same: the image is hidden and the
    // label says "none".
    GameUtility::SafeText(panel.ModNameText, module ? module->Name() : Words("none"));
    if (module)
        GameUtility::SafeSprite(panel.WeaponModImage, Database::Sprites()->GetGearModuleIconById(ToText(module->id)));
}
void UICollectionItemInfo::SetInfo(const Shared<CollectionItem>& data) {
    _assignedCollectionItem = data;
    bool isGear = data->IsAttachment();
    Color color = Database::Colors()->GetRarityColor(data->rarity());
    GameUtility::SafeSprite(itemIcon, data->visual);
    GameUtility::SafeSprite(itemTypeIcon, data->GetCategoryIcon());
    GameUtility::SafeText(itemName, data->GetName());
    GameUtility::SafeText(itemRarity, data->GetRarity());
    GameUtility::SafeTextColor(itemRarity, color);
    GameUtility::SafeImgColor(itemNameBanner, color);
    // Both halves are switched every time, since the same panel shows gear and other items in
    // turn.
    GameUtility::SafeActive(weaponParent, isGear);
    GameUtility::SafeActive(levelContainer, isGear);
    GameUtility::SafeActive(defaultParent, !isGear);
    GameUtility::SafeActive(infoDescription, !isGear);
    // Gear writes its own type name into itemType, so it has to leave before the category is
    // written to that label.
    if (isGear) return ShowGear(*this, *data);
    GameUtility::SafeText(itemType, data->GetCategory());
    GameUtility::SafeText(infoDescription, data->GetDescription());
}
void UICollectionItemInfo::OnShowModInfo() {
    // Nothing happens until ShowGear has stored a piece.
    if (lastSelectedAttachment) lastSelectedAttachment->ShowModInfo();
}
