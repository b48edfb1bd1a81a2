#include "game/gear/ui/ItemWidgets.h"

#include "game/combat/sim/records/Kinds.h"
#include "game/core/hub/GameUI.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FlagDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/social/UIWindowFlag.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ItemAvatarFrame, icon, textName, holder_Selected, button)
OPERATIONS(ItemAvatarFrame, OnRefresh, OnButtonClick)
FIELDS(AvatarItem, holderSelected, _avatarID)
FIELDS(FlagItem, holderIcon, outline)
OPERATIONS(FlagItem, OnClick)
FIELDS(ItemSetHolder, imageBackground, textSetName, textDamage, textHP, showItems, listOfItems)
OPERATIONS(ItemSetHolder, OnClearSet)

void ItemAvatarFrame::Initialize(const Shared<CollectionItem>& data) { UNBUILT; }
void ItemAvatarFrame::OnRefresh() { UNBUILT; }
void ItemAvatarFrame::OnButtonClick() { UNBUILT; }

bool FlagItem::isBought() const { return Player::Inventory()->IsFlagPurchased(data->id); }
ResourceType FlagItem::resType() const {
    return data->resource == "rubies"    ? ResourceType::Gold
           : data->resource == "flowers" ? ResourceType::Flowers
                                         : ResourceType::Cash;
}
void FlagItem::OnInit(const Shared<ServerCollectionItem>& data) {
    this->data = data;
    holderIcon->SetSprite(Database::Flags()->OnGetFlagSpriteByCollectionID(data->id));
}
void FlagItem::OnClick() { GameUI::GetWindow<UIWindowFlag>()->OnSelectFlag(data->id); }
void FlagItem::ShowFrame(bool shown) { Tweens::Fade(outline, shown, 0.2f); }

void ItemSetHolder::OnClearSet() { UNBUILT; }
void ItemSetHolder::OnAddItem(const Shared<CollectionItem>& setItem, int level) { UNBUILT; }
