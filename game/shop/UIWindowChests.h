#pragma once
#include "game/economy/rewards/ChestItem.h"
#include "game/ui/windows/UIWindow.h"

class ChestWindowItem;

class UIWindowChests : public UIWindow {
public:
    List<Ref<ChestWindowItem>> currentChestList;
    Ref<UIRect> holderChest;
    Ref<SceneObject> smallChestHolder;
    float delay = 0;

    using UIWindow::Open;
    UIWindowChests() { viewAssetPath = "ui/shop/UIWindowChests"; }
    void Open(ChestType forceShow);
    void OnInit();
    void Refresh();
    void Close() override;
};
