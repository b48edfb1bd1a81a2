#pragma once
#include "game/gear/ui/TileRows.h"

class UICapoAttachment;
struct AttachmentServerData;

// The tiles of the gunsmith: every gear piece of the player.
class GenericGunsmith : public TileRows {
public:
    List<Shared<AttachmentServerData>> pieces;
    std::function<void(Ptr<UICapoAttachment>)> extraItemAction;  // for each tile that is shown

    void Init();
    void AddItems(const std::string& label, const List<Shared<AttachmentServerData>>& more);
    void RefreshTiles();

protected:
    void ShowTile(Ptr<SceneObject> tile, int index) override;
};
