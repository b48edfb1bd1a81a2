/*
 * Connects item cards to buttons: it stores which item a button stands for, keeps amount, new mark
 * and pressability up to date, and decides what a press does. ButtonItemBase holds the common
 * part, and its subclasses call it before adding their own behaviour for the inventory, the
 * avatars, or items shown elsewhere. Initialize stores the data and fills the card; Refresh then
 * compares it with what the player owns. UIItemCounter and ButtonAttachment are simpler views, for
 * an amount of crafting material and for a gear piece.
 */
#include "game/gear/ui/ItemButtons.h"

#include "game/account/Audio.h"
#include "game/army/upgrades/UIWindowArtilleryResearch.h"
#include "game/army/upgrades/UIWindowCombatUpgrade.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/AvatarDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/gunsmith/UIGunsmithCrafting.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/items/NewItemManager.h"
#include "game/gear/ui/GenericInventory.h"
#include "game/gear/ui/Global_Item.h"
#include "game/gear/ui/UIWindowAttachmentOverview.h"
#include "game/gear/ui/UIWindowInventory.h"
#include "game/hud/HoveringInfos.h"
#include "game/shop/UIWindowChests.h"
#include "game/social/AvatarManager.h"
#include "game/social/UIWindowAvatars.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ButtonItemBase, notifTarget, gameButton, _itemVisual)
OPERATIONS(ButtonItemBase, Refresh, OnButtonPress, OnRefreshAmount, AnimateSelection, DisableButton)
FIELDS(ButtonInventoryItem, BASE(ButtonItemBase), disableClick)
OPERATIONS(ButtonInventoryItem, UseAvatar, UseKeys, UseScrap, UseChest)
FIELDS(UIItemInfo, BASE(ButtonItemBase), _origin)
FIELDS(UIItemCounter, materialRarity, _imgIcon, _txtAmount)
OPERATIONS(UIItemCounter, Refresh)
FIELDS(ButtonAttachment, sideHolder, iconAssignedToCapo, weaponDataContainer, rarityEffect, inventoryVisual)

using Kind = CollectionItemType;

static Ptr<UIWindowInventory> Inventory() { return GameUI::GetWindow<UIWindowInventory>(); }
Ptr<ButtonItemBase> ButtonItemBase::Initialize(const Shared<CollectionItem>& data, int amountOfItems, int levelToShow,
                                               bool forceInventoryIcon, bool hide1Amount) {
    // Null data leaves the button with its former item. The button is returned all the same, so a
    // chained call still works.
    if (!data) return this;
    assignedData = data;
    amountWhenInitialized = amountOfItems;
    // Must be stored before OnParseItem, which reads the level from the member and not from an
    // argument.
    forcedLevelToShow = levelToShow;
    const bool isAvatar = data->category() == CollectionItemType::avatars;
    if (isAvatar && notifTarget) notifTarget->RegisterWithId("ChangeAvatar/" + data->itemId);
    OnParseItem(amountOfItems, forceInventoryIcon, hide1Amount);
    // Only avatars are refreshed here. For other items the caller decides, as
    // GenericInventory::ShowTile does by calling Refresh itself.
    if (isAvatar) Refresh();
    return this;
}
// Tells whether the amount on the card is the number held by the player. Gear, avatars, frames,
// flags and time boosters aren't in the set, so their bottom text is left alone.
static bool ShowsWhatIsHeld(CollectionItemType type) {
    static const Set<CollectionItemType> types{
        CollectionItemType::heroes,     CollectionItemType::boosters,     CollectionItemType::other,
        CollectionItemType::resources,  CollectionItemType::keys,         CollectionItemType::cash_packs,
        CollectionItemType::scrap,      CollectionItemType::token_packs,  CollectionItemType::chest,
        CollectionItemType::vip_items,  CollectionItemType::elixir_packs, CollectionItemType::power_packs,
        CollectionItemType::gear_packs, CollectionItemType::gold_packs,   CollectionItemType::gold_coin_packs};
    return types.Contains(type);
}

void ButtonItemBase::OnRefreshAmount() {
    // Replaces the amount given to Initialize with the current one. It also gives boosters an
    // amount, which the card itself leaves out. The item must be set; Refresh checks that before
    // it calls this.
    if (_itemVisual && ShowsWhatIsHeld(assignedData->category()))
        _itemVisual->OnSetBottomText(Format("x{0}", Player::Inventory()->GetItemCount(assignedData->itemId)));
}
void ButtonItemBase::Refresh() {
    if (!assignedData) return;
    OnRefreshAmount();
    const auto& item = *assignedData;
    bool isAvatar = item.category() == CollectionItemType::avatars;
    auto avatars = Database::Avatars();
    // An avatar counts as owned if it belongs to no unit, or if its unit is unlocked. Other items
    // know it themselves.
    bool isOwned = isAvatar ? !avatars->IsAvatarWithUnit(item.itemId) || avatars->IsAvatarUnitUnlocked(item.itemId)
                            : item.isOwned();
    // Gear is tracked by the id of the single piece, so two pieces of the same kind can be new
    // independently. Items without such an id use their item id.
    const std::string& id = item.attachmentUniqueServerID.empty() ? item.itemId : item.attachmentUniqueServerID;
    // Avatars never get the new mark here, nor do items that aren't owned.
    bool isNew = isOwned && !isAvatar && !id.empty() && Managers::NewItems()->isNewItem(id);
    if (_itemVisual) _itemVisual->OnManageNotification(isNew, "");
    if (!gameButton) return;
    // An avatar stays pressable even when its unit is still locked. Other items that aren't owned
    // are set to 0.5 and carry a message.
    if (isOwned || isAvatar)
        gameButton->SetInteractionState(true, 1);
    else
        gameButton->SetInteractionState(false, 0.5f, Words("error_avatar1"));
}
void ButtonItemBase::OnButtonPress() {
    if (auto sound = Database::Audio()->inventoryButtonSelect.Get()) sound->Play(Object());
}
void ButtonItemBase::OnParseItem(int amountOfItems, bool forceInventoryIcon, bool hide1Amount) {
    // The amount comes from the caller, while the level is the one stored by Initialize.
    if (_itemVisual && assignedData)
        _itemVisual->OnParseCollectionItem(assignedData, amountOfItems, forcedLevelToShow, forceInventoryIcon,
                                           hide1Amount);
}
void ButtonItemBase::AnimateSelection(bool state) {
    using State = UIGameButton::ButtonState;
    if (gameButton) gameButton->SetVisualState(state ? State::Selected : State::Deselected);
}
void ButtonItemBase::DisableButton() {
    if (gameButton) {
        gameButton->SetEnabled(false);
        // Passes the same values that Refresh uses for an owned item, so a disabled button doesn't
        // keep the state of one that isn't owned.
        gameButton->SetInteractionState(true, 1);
    }
    if (_itemVisual) _itemVisual->OnManageNotification(false, "");
}

// ---- In the inventory, and among the avatars

bool ButtonInventoryItem::_isSelected() const {
    // Only an avatar can be selected, and only the one the player wears now.
    return assignedData->category() == Kind::avatars && assignedData->itemId == Player::Current()->avatar;
}
void ButtonInventoryItem::Refresh() {
    // The base skips a button without an item, but the lines below read the item directly, so
    // Initialize must have stored one.
    ButtonItemBase::Refresh();
    AnimateSelection(_isSelected());
    auto piece = Managers::Attachments()->GetAttachmentServerDataByID(assignedData->attachmentUniqueServerID);
    // A hero is looked up only when the piece exists and is assigned; otherwise there is no
    // wearer.
    auto wearer =
        piece && piece->IsAssigned() ? Database::Characters()->GetHeroData(piece->assignedCapo).Get() : nullptr;
    // Set even without a wearer, because null removes the hero's head left from an earlier item on
    // a reused tile.
    _itemVisual->OnSetHeroIcon(wearer ? wearer->_iconHeadToCeiling.Get() : nullptr);
}
void ButtonInventoryItem::OnButtonPress() {
    // The sound plays even when disableClick stops the rest.
    ButtonItemBase::OnButtonPress();
    if (disableClick) return;
    // Outside the avatars a press only selects the item in the inventory window.
    if (assignedData->category() != Kind::avatars) return Inventory()->Choose(assignedData);
    // While the avatar window is open a press puts the avatar on; anywhere else it just shows the
    // description.
    if (GameUI::GetWindow<UIWindowAvatars>()->isOpen()) return UseAvatar();
    HoveringPopups::BasicInfo()
        ->Init(assignedData->GetName(), assignedData->GetDescription())
        ->Open(HoveringPopups::Touch());
}
void ButtonInventoryItem::UseAvatar() {
    const auto& item = *assignedData;
    if (_isSelected()) return;
    auto avatars = AvatarManager::Instance;
    // Built-in avatars are chosen directly and don't count against the upload limit below.
    if (!avatars->IsCustomAvatar(item.itemId))
        return avatars->OnSelectionAvatarDefault(item.itemId, item.visual, item.GetName());
    constexpr int MostUploads = 5;
    auto uploads = Player::Current()->avatarChanges;
    // The reset time is converted to a whole number only if it is finite, since converting
    // infinity or NaN would be undefined. Without a usable time nothing is left to wait.
    int64_t left =
        uploads && std::isfinite(uploads->resetsAt) ? TimeUtility::SecondsUntil(int64_t(uploads->resetsAt)) : 0;
    // Refuses only when both hold: with 5 uploads and 3600 seconds left the player gets a warning,
    // with 5 uploads and 0 seconds left the upload starts, and so it does with 4 uploads.
    if (uploads && uploads->count >= MostUploads && left >= 1)
        return SystemMessages::AddWarningMessage(Words("avatar_limit", TimeUtility::SecondsToReadableTime(int(left))));
    avatars->StartUploadAvatarToServer(item.visual);
}

// Leads to where the item is needed, and back.
void ButtonInventoryItem::UseKeys() {
    auto inventory = Inventory();
    // The item id decides the target: "1" leads to the chests, "2" to the combat upgrades, and any
    // other key to the artillery research. The inventory is passed along as the place to return
    // to.
    if (assignedData->itemId == "1")
        inventory->GoTo(GameUI::GetWindow<UIWindowChests>(), inventory);
    else if (assignedData->itemId == "2")
        inventory->GoTo(GameUI::GetWindow<UIWindowCombatUpgrade>(), inventory);
    else
        inventory->GoTo(GameUI::GetWindow<UIWindowArtilleryResearch>(), inventory);
}
// Scrap leads to the weapons within the inventory itself, so no other window is opened.
void ButtonInventoryItem::UseScrap() { Inventory()->Init(Kind::weapon); }
void ButtonInventoryItem::UseChest() { Inventory()->OpenChest(assignedData); }

// ---- Elsewhere

// What is given or sold: its card tells how long a booster lasts, but not how many there are.
Ptr<ButtonItemBase> UIItemInfo::Initialize(const Shared<CollectionItem>& data, int amountOfItems, int levelToShow,
                                           bool forceInventoryIcon, bool hide1Amount) {
    ButtonItemBase::Initialize(data, amountOfItems, levelToShow, forceInventoryIcon, hide1Amount);
    // Must follow the base call, because filling the card clears the bottom text and leaves it
    // empty for a booster. An amount of 3 then reads "x3".
    if (data && _itemVisual && data->category() == CollectionItemType::boosters)
        _itemVisual->OnSetBottomText(Format("x{0}", amountOfItems));
    return this;
}
void UIItemInfo::OnButtonPress() {
    if (!assignedData) return;
    ButtonItemBase::OnButtonPress();
    // Without a set origin the popup is placed at the button itself.
    if (!_origin) _origin = Object();
    // The item is looked up again by its id, so the overview and the popup show the collection's
    // entry and not the data given to this button. An unknown id ends the press after the sound.
    auto item = Managers::Collection()->GetItemDataById(assignedData->itemId);
    if (!item) return;
    const auto type = item->category();
    if (type == CollectionItemType::weapon || type == CollectionItemType::torso || type == CollectionItemType::legs) {
        auto overview = GameUI::GetWindow<UIWindowAttachmentOverview>();
        // Gear from a chest opens with the chest's data; any other gear opens at the level given
        // to Initialize.
        return chestData && !chestData->item.empty() ? overview->Initialize(chestData, item)
                                                     : overview->Initialize(item, forcedLevelToShow);
    }
    // The popup is tied to the origin's place on the screen, not to the finger as in the
    // inventory.
    Vector2 place = _origin->Rect()->ScreenPosition();
    HoveringPopups::BasicInfo()
        ->Init(item->GetNameWithValue(), item->GetDescription())
        ->Open({place.x, place.y, 0}, PivotPosition::bottom);
}
void UIItemCounter::Refresh() {
    // The amount and the icon both follow from materialRarity, so after changing it Refresh has to
    // run again.
    std::string material = CraftingItemData::GetItemId(materialRarity);
    _txtAmount->SetText(GameUtility::NumberToString(Player::Inventory()->GetItemCount(material)));
    _imgIcon->SetSprite(Database::Sprites()->GetScrapIconByRarity(materialRarity, true));
}
void ButtonAttachment::Initialize(const Shared<AttachmentServerData>& data) {
    // Comes first, so that a reused button doesn't stay selected for its new piece.
    Deselect();
    assignedData = data;
    // The data is read from here on without a check, so it must not be null.
    GameUtility::SafeActive(iconAssignedToCapo, data->IsAssigned());
    // The top is hidden and the bottom shows only the level, as this tile stands for a single
    // piece and needs no amount.
    inventoryVisual->SetRarity(data->Rarity())->DisableTop()->EnableBottomLevel(ToText(data->level));
    // A piece without a definition keeps the sprite that was there before.
    if (auto definition = data->attachmentData()) inventoryVisual->MainSprite->SetSprite(definition->Icon());
}
