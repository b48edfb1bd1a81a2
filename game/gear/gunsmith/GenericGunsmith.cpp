/*
 * Fills a tile list with gear pieces under labels; a tile's index is also the index of its piece,
 * so pieces and tiles must grow by the same count.
 */
#include "game/gear/gunsmith/GenericGunsmith.h"

#include "game/army/heroes/UICapoAttachment.h"

FIELDS(GenericGunsmith, BASE(TileRows))

void GenericGunsmith::Init() {
    TileRows::Init();
    pieces.Clear();
}
void GenericGunsmith::AddItems(const std::string& label, const List<Shared<AttachmentServerData>>& more) {
    if (more.Empty()) return;
    AddLabel(label, nullptr);
    // The pieces go in before their tiles, because ShowTile reads pieces[index] without a check.
    pieces.AddRange(more);
    AddTiles(more.Count());
}
void GenericGunsmith::ShowTile(Ptr<SceneObject> tile, int index) {
    auto button = tile->Get<UICapoAttachment>();
    button->OnInit(pieces[index], index, false);
    if (extraItemAction) extraItemAction(button);
}
void GenericGunsmith::RefreshTiles() {
    for (auto* tile : VisibleTiles()) {
        auto button = tile->Get<UICapoAttachment>();
        button->RefreshData();
        if (extraItemAction) extraItemAction(button);
    }
}
