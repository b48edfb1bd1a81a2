/*
 * Declares the inventory list and the older item tile that goes with it. GenericInventory builds
 * on TileRows, which works with tile indexes, and supplies the item behind each index.
 * InventoryItemVisual can be filled whole from an item id, or piece by piece through setters that
 * return the tile itself and so can be chained.
 */
#pragma once
#include "game/gear/ui/TileRows.h"

class ButtonInventoryItem;
enum class CollectionItemRarity;
struct CollectionItem;

// The tiles of the inventory.
class GenericInventory : public TileRows {
public:
    // The position in this list is the tile's index, so changing the order or removing an entry
    // changes what existing tiles stand for.
    List<Shared<CollectionItem>> items;
    std::function<void(Ptr<ButtonInventoryItem>)> extraItemAction;  // for each tile that is shown

    void Init();
    void AddItems(const List<Shared<CollectionItem>>& more);
    void RefreshTiles();

protected:
    void ShowTile(Ptr<SceneObject> tile, int index) override;
};

// The older look of an item's tile.
class InventoryItemVisual : public Component {
public:
    Ref<Image> MainSprite, GroupIcon;
    Ref<UIRect> BottomContainer, BottomLevelContainer;
    Ref<Label> BottomLevelText;
    Ref<UIRect> TopContainer;
    Ref<Label> topText, bottomtext;
    Ref<Image> topIcon1, topIcon2;
    Ref<RawImage> rarityEffect;
    // Set by SetVisuals; while true, ToggleTopSize leaves the width alone.
    bool useNewLogic = false;

    void CommonSetup(const Shared<CollectionItem>& data);
    void SetVisuals(const std::string& id, const std::string& amount, int level, bool newLogic);
    Ptr<InventoryItemVisual> SetRarity(CollectionItemRarity rarity);
    Ptr<InventoryItemVisual> EnableBottom(const std::string& text);
    Ptr<InventoryItemVisual> EnableBottom(int amount, bool doCountAnim);
    Ptr<InventoryItemVisual> EnableBottomLevel(const std::string& level);
    Ptr<InventoryItemVisual> DisableBottom();
    Ptr<InventoryItemVisual> EnableTop(const std::string& text);
    Ptr<InventoryItemVisual> EnableTop(bool useDoubleIcon, Ptr<Sprite> first, Ptr<Sprite> second);
    Ptr<InventoryItemVisual> DisableTop();
    Ptr<InventoryItemVisual> ToggleTopSize(int neededSize);
};
