/*
 * Declares the window and the view for one gear piece. Both offer the same three sources: a
 * record, a chest item with its item, or an item with a level. The window opens and passes them on
 * to the view, which holds the parts on screen.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIAttachmentInfo;
class UIGameButton;
class UIGearRender;
enum class CollectionItemRarity;
struct AttachmentServerData;
struct ChestItem;
struct CollectionItem;

// One gear piece, large.
class UIAttachmentOverviewView : public UIView {
public:
    Ref<UIAttachmentInfo> _info;
    Ref<Graphic> _primary, _secondary;
    List<Ref<Graphic>> _accents;
    Ref<SceneObject> _grid;  // only of legendary pieces
    Ref<UIGearRender> _gearRender;
    // Hidden as well when the piece has reached its highest level.
    Ref<UIGameButton> _nextLevel;  // of a piece that the player owns

    void Initialize(const Shared<AttachmentServerData>& data);
    void Initialize(const Shared<ChestItem>& serverData, const Shared<CollectionItem>& itemData);
    void Initialize(const Shared<CollectionItem>& data, int level);
    void SetBackgroundColors(CollectionItemRarity rarity);
    void ShowNextLevel();
};

// Shows one gear piece, from any screen.
class UIWindowAttachmentOverview : public UIWindow {
public:
    UIWindowAttachmentOverview();
    void Initialize(const Shared<AttachmentServerData>& record);
    void Initialize(const Shared<ChestItem>& chestItem, const Shared<CollectionItem>& item);
    void Initialize(const Shared<CollectionItem>& item, int level);
};
