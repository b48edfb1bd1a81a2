#include "game/worldentry/districts/DockItem.h"

// TODO fields: DockRewardItem item
FIELDS(DockRewardItem, holder, textAmount)
FIELDS(DockItem, BASE(Component), text_Status, text_Name, icon_Ship, listOfRewards)

void DockItem::OnInit(int index, int activeIndex) {
    UNBUILT;
}
void DockItem::OnRefresh(int activeIndex) {
    UNBUILT;
}
void DockItem::OnParseRewards() {
    UNBUILT;
}
