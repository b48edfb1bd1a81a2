#include "game/shop/UIWindowChests.h"

FIELDS(UIWindowChests, BASE(UIWindow), currentChestList, holderChest, smallChestHolder, delay)
OPERATIONS(UIWindowChests, OnInit)

void UIWindowChests::Open(ChestType forceShow) { UNBUILT; }
void UIWindowChests::OnInit() { UNBUILT; }
void UIWindowChests::Refresh() { UNBUILT; }
void UIWindowChests::Close() {
    UIWindow::Close();
    UNBUILT;
}
