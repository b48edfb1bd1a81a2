#include "game/worldentry/districts/DockItem.h"

#include "game/gear/ui/ItemButtons.h"
FIELDS(DockRewardItem, item, holder, textAmount)
FIELDS(DockItem, text_Status, text_Name, icon_Ship, listOfRewards)

void DockItem::OnInit(int index, int activeIndex) { UNBUILT; }
void DockItem::OnRefresh(int activeIndex) { UNBUILT; }
void DockItem::OnParseRewards() { UNBUILT; }
