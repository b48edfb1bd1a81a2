/*
 * Fills the tiles for avatar frames and flags, and adds up the gear of a set. The frame and flag
 * tiles store their data, draw it, and report a press to their window. The set holder works as a
 * running total: OnClearSet starts it, and then each OnAddItem call adds one piece and rewrites
 * the sums.
 */
#include "game/gear/ui/ItemWidgets.h"

#include "game/characters/models/ItemVisualPack.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FlagDatabase.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/social/UIWindowAvatars.h"
#include "game/social/UIWindowFlag.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ItemAvatarFrame, icon, textName, holder_Selected, button)
OPERATIONS(ItemAvatarFrame, OnRefresh, OnButtonClick)
FIELDS(AvatarItem, holderSelected, _avatarID)
FIELDS(FlagItem, holderIcon, outline)
OPERATIONS(FlagItem, OnClick)
FIELDS(ItemSetHolder, imageBackground, textSetName, textDamage, textHP, showItems, listOfItems)
OPERATIONS(ItemSetHolder, OnClearSet)

void ItemAvatarFrame::Initialize(const Shared<CollectionItem>& data) {
    assignedData = data;
    icon->SetSprite(data->visual);
    textName->SetText(data->GetName());
    OnRefresh();
    // Tiles start unselected, whatever an earlier use left behind.
    OnManageSelection(false);
}
// Frames not owned are shown half transparent.
void ItemAvatarFrame::OnRefresh() { button->SetAlpha(assignedData->isOwned() ? 1 : 0.5f); }
void ItemAvatarFrame::OnButtonClick() {
    GameUI::GetWindow<UIWindowAvatars>()->OnPreviewAvatarFrame(assignedData);
    OnManageSelection(true);
}

bool FlagItem::isBought() const { return Player::Inventory()->IsFlagPurchased(data->id); }
// A resource name other than the two tested here counts as Cash.
ResourceType FlagItem::resType() const {
    return data->resource == "rubies"    ? ResourceType::Gold
           : data->resource == "flowers" ? ResourceType::Flowers
                                         : ResourceType::Cash;
}
void FlagItem::OnInit(const Shared<ServerCollectionItem>& data) {
    // The parameter hides the field of the same name, so the field needs this->.
    this->data = data;
    holderIcon->SetSprite(Database::Flags()->OnGetFlagSpriteByCollectionID(data->id));
}
void FlagItem::OnClick() { GameUI::GetWindow<UIWindowFlag>()->OnSelectFlag(data->id); }
void FlagItem::ShowFrame(bool shown) { Tweens::Fade(outline, shown, 0.2f); }

void ItemSetHolder::OnClearSet() {
    itemsAdded = totalHP = 0;
    totalDamage = 0;
    for (auto& picture : listOfItems) picture->Object()->SetActive(false);
}
// A sum of 120 is written as a coloured "+120" beside the word; a sum of 0 hides the label.
static void ShowSum(Ptr<Label> label, const char* key, int sum) {
    GameUtility::SafeText(label, Beside(Words(key), Format("<color=#9BDB52>+{0}</color>", sum)));
    GameUtility::SafeActive(label, sum > 0);
}
void ItemSetHolder::OnAddItem(const Shared<CollectionItem>& setItem, int level) {
    auto gear = Database::Gear()->GetGearDataById(ParseInt(setItem->itemId).value_or(0), setItem->attachmentType);
    // A piece without a definition adds nothing and takes no picture slot.
    if (!gear) return;
    auto& numbers = gear->GetLevelData(level);
    // Damage is summed unrounded and hitpoints are rounded per piece. Two pieces of 10.4 each thus
    // show 21 damage, from 20.8, but 20 hitpoints.
    totalDamage += numbers.Damage();
    totalHP += ToInt(RoundHalfEven(numbers.hitpoints));
    // Pieces beyond the last picture still count in the sums.
    if (showItems && itemsAdded < listOfItems.Count()) {
        listOfItems[itemsAdded]->SetSprite(setItem->visual);
        listOfItems[itemsAdded]->Object()->SetActive(true);
    }
    // The first piece gives the set its name and colour, so the counter may only go up after this
    // test.
    if (auto look = itemsAdded == 0 && showItems ? gear->GetSetInfo() : nullptr) {
        GameUtility::SafeImgColor(imageBackground, look->itemSetColor);
        GameUtility::SafeText(textSetName, look->SetName());
    }
    itemsAdded++;
    ShowSum(textDamage, "dps", ToInt(RoundHalfEven(totalDamage)));
    ShowSum(textHP, "unit_hp", totalHP);
}
