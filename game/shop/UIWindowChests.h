#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIItemInfo;
struct CollectionItem;

// Cases of one kind that the player has.
class ChestWindowItem : public Component {
public:
    Ref<Image> icon;
    Ref<Label> chestName, amount;

    std::string chestId;

    void OnInit(const std::string& id, int count);
    void Open();
};

class UIChestsView : public UIView {
public:
    Ref<ChestWindowItem> chestTemplate;
    Ref<SceneObject> holderNone;

    List<Ref<ChestWindowItem>> currentChestList;

    void OnOpen() override;
    void OpenShop();

private:
    void ShowCases();
};

// The player's own cases, to be opened.
class UIWindowChests : public UIWindow {
public:
    UIWindowChests() { viewAssetPath = "ui/shop/UIChestsView"; }
    void Close() override;
};
