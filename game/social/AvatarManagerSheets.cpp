/*
 * Plays animated avatars from sheets that are loaded once and shared. listOfAnims says which
 * element shows which id, and listOfResources holds one sheet per id with the number of its users.
 * An element that comes while the sheet is loading is served by OnApplyAnimatedAvatarToAllPlaces,
 * a later one at once. The last element to leave releases the sheet.
 */
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/social/AvatarManager.h"
#include "game/social/SpriteAnimData.h"

// A sheet holds rows of square frames, the first at its upper left.
static List<Ref<Sprite>> FramesOf(const Ref<Texture>& sheet) {
    constexpr int Columns = 4;
    // Rectangles are measured from the bottom, so the rows are turned round. A sheet of 256 by 192
    // has frames of 64 in 3 rows: frame 0 lies at (0, 128) and frame 5 at (64, 64). The width must
    // be at least 4, as size divides the height.
    const int size = sheet->Width() / Columns, rows = sheet->Height() / size;
    List<Ref<Sprite>> frames;
    for (int i = 0; i < rows * Columns; i++) {
        int x = i % Columns * size, y = (rows - 1 - i / Columns) * size;
        frames.Add(Sprite::Make(sheet, Rect{float(x), float(y), float(size), float(size)}));
        frames.Last()->name = Format("{0}_{1}", sheet->name, i);
    }
    return frames;
}

void AvatarManager::OnSetAnimatedAvatar(Ptr<SpriteSheetRunner> target, const std::string& id) {
    auto entry = Database::Sprites()->GetAnimatedAvatarById(id);
    target->OnSetParams(entry->fps, entry->pause);
    auto known = listOfAnims.Find([&](auto& each) { return each->target == target; });
    // Setting the same id again must not count the element twice, or its sheet would outlive it.
    if (known && (*known)->id == id) return;
    OnRemoveAnimatedAvatar(target);  // the element showed another one
    target->SetItemID(id);
    target->runFrames = false;
    listOfAnims.Add(New<SpriteAnimData>(target, id));
    if (auto sheet = listOfResources.Find([&](auto& each) { return each->id == id; })) {
        (*sheet)->useAmount++;
        if ((*sheet)->didCompleteLoad) target->Init((*sheet)->frames);
        return;
    }
    auto sheet = New<SpriteAsyncOperation>();
    sheet->id = id;
    sheet->useAmount = 1;
    sheet->loadOp = engine::AssetStore::Load<Texture>(entry->asset.key);
    listOfResources.Add(sheet);
    // The element is already in listOfAnims, where the finished load looks for those to serve. The
    // callback holds the sheet itself, so it doesn't depend on the list of resources.
    sheet->loadOp.OnDone([avatars = Ref<AvatarManager>(this), sheet](auto) {
        if (avatars) avatars->OnApplyAnimatedAvatarToAllPlaces(sheet);
    });
}
void AvatarManager::OnApplyAnimatedAvatarToAllPlaces(const Shared<SpriteAsyncOperation>& sheet) {
    Ref<Texture> texture = sheet->loadOp.Result();
    if (!texture) return;
    sheet->didCompleteLoad = true;
    sheet->frames = FramesOf(texture);
    for (auto& each : listOfAnims)
        if (each->id == sheet->id && each->target) each->target->Init(sheet->frames);
}
void AvatarManager::OnRemoveAnimatedAvatar(Ptr<SpriteSheetRunner> target) {
    auto known = listOfAnims.Find([&](auto& each) { return each->target == target; });
    if (!known) return;
    // Copied because the entry it belongs to is removed on the next line.
    std::string id = (*known)->id;
    listOfAnims.RemoveAll([&](auto& each) { return each->target == target; });
    target->runFrames = false;
    auto sheet = listOfResources.Find([&](auto& each) { return each->id == id; });
    // With two users the first to leave brings the count to 1 and stops here; the second brings it
    // to 0, and the sheet is released and dropped.
    if (!sheet || --(*sheet)->useAmount > 0) return;
    (*sheet)->loadOp.Release();
    listOfResources.RemoveAll([&](auto& each) { return each->useAmount < 1; });
}
