#include "game/gear/ui/ItemWidgets.h"

#include "game/combat/sim/records/Kinds.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ItemAvatarFrame, icon, textName, holder_Selected, button)
OPERATIONS(ItemAvatarFrame, OnRefresh, OnButtonClick)
FIELDS(AvatarItem, holderSelected, _avatarID)
FIELDS(FlagItem, flagCollectionID, isBought, flagName, resType, price, holderIcon, OutlineLeft, OutlineRight,
       OutlineTop, OutlineBottom)
OPERATIONS(FlagItem, OnClick, OnShowFrame, OnHideFrame)
FIELDS(ItemSetHolder, imageBackground, textSetName, textDamage, textHP, showItems, listOfItems)
OPERATIONS(ItemSetHolder, OnClearSet)

void ItemAvatarFrame::Initialize(const Shared<CollectionItem>& data) { UNBUILT; }
void ItemAvatarFrame::OnRefresh() { UNBUILT; }
void ItemAvatarFrame::OnButtonClick() { UNBUILT; }
void FlagItem::OnInit(const Shared<ServerCollectionItem>& data) { UNBUILT; }
void FlagItem::OnClick() { UNBUILT; }
void FlagItem::OnShowFrame() { UNBUILT; }
void FlagItem::OnHideFrame() { UNBUILT; }
void ItemSetHolder::OnClearSet() { UNBUILT; }
void ItemSetHolder::OnAddItem(const Shared<CollectionItem>& setItem, int level) { UNBUILT; }
