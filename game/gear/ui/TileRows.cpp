/*
 * Turns a list of headings and tile counts into rows for a FastScroll, which takes row objects
 * from InitRow and hands them back to ReturnRow. Init empties the list, the Add methods fill
 * groups_, and Refresh cuts those groups into rows_ that fit the present width. Row indexes point
 * into rows_, so that list and what the scroll shows have to change together. OnLateFrame watches
 * the width and the finger, lays out anew when the width changes and reports the category reached.
 */
#include "game/gear/ui/TileRows.h"

#include "game/core/util/GameUtility.h"

FIELDS(UITextWithIcon, text, icon)
FIELDS(TileRows, categoryRow, labelRow, tileRow, spacing)

void UITextWithIcon::Set(const std::string& key, Ptr<Sprite> sprite) {
    text->SetKey(key);
    GameUtility::SafeActive(icon, sprite != nullptr);
    GameUtility::SafeSprite(icon, sprite);
}

// ---- What it holds

Ptr<FastScroll> TileRows::Scroll() { return Object()->Need<FastScroll>(); }
void TileRows::Init() {
    // Comes first: ReturnRow looks up the kind of a row in rows_, so the rows must be handed back
    // before that list is emptied.
    Scroll()->Clear();
    groups_.Clear();
    rows_.Clear();
    tiles_ = 0;
}
void TileRows::AddCategoryLabel(const std::string& label, Ptr<Sprite> icon) {
    groups_.Add({RowKind::Category, label, icon});
}
void TileRows::AddLabel(const std::string& label, Ptr<Sprite> icon) { groups_.Add({RowKind::Label, label, icon}); }
void TileRows::AddTiles(int count) {
    // Five tiles and then three give groups that start at 0 and 5, so a tile has one index across
    // all groups.
    groups_.Add({RowKind::Tiles, "", nullptr, tiles_, count});
    tiles_ += count;
}

// ---- Where it stands

Ptr<UIRect> TileRows::SampleOf(RowKind kind) const {
    return kind == RowKind::Category ? categoryRow : kind == RowKind::Label ? labelRow : tileRow;
}
float TileRows::HeightOf(const Row& row) const {
    return row.kind == RowKind::Tiles ? tileSize_ : SampleOf(row.kind)->Height();
}
float TileRows::Room() const { return Get<ScrollView>()->Content()->Width(); }
void TileRows::Refresh(bool clearPosition) {
    Scroll()->Clear();
    auto grid = tileRow->Get<GridLayout>();
    float gap = grid->Spacing().x;
    room_ = Room();
    constexpr float Badge = 12;  // sticks out of the last tile
    // The last column has no gap after it, so one gap is added before dividing. With a width of
    // 752, a gap of 10 and cells of 200, this is 750; three columns fit, and the tiles grow to 750
    // / 3 - 10 = 240.
    float each = room_ - Badge + gap;
    columns_ = std::max(1, int(each / (grid->CellSize().x + gap)));
    tileSize_ = each / float(columns_) - gap;
    rows_.Clear();
    for (auto& group : groups_) {
        if (group.kind != RowKind::Tiles) rows_.Add(group);
        // Headings have a count of 0 and skip this loop. Seven tiles from index 10 in three
        // columns become rows from 10, 13 and 16, the last with one tile.
        for (int tile = 0; tile < group.count; tile += columns_)
            rows_.Add({RowKind::Tiles, "", nullptr, group.first + tile, std::min(columns_, group.count - tile)});
    }
    List<FastRect> places;
    for (auto& row : rows_) places.Add({0, HeightOf(row)});
    Scroll()->Init(this, places, spacing);
    if (clearPosition) Scroll()->ClearPosition();
}
void TileRows::OnLateFrame() {
    if (rows_.Empty()) return;
    if (room_ != Room()) return Refresh(false);  // the device was turned
    isPulled_ |= Get<ScrollView>()->IsDragged();
    int category = CategoryOf(Scroll()->FirstRowIndex());
    // After ScrollToCategory or Reveal nothing is reported here until a finger drags, so headings
    // passed on the way don't change the choice.
    if (category == category_ || !isPulled_) return;
    category_ = category;
    if (OnCategoryReached) OnCategoryReached(category);
}

// ---- Its categories

int TileRows::CategoryOf(int row) const {
    // Starts at -1 so that the first heading makes it 0. Rows above the first heading count as
    // category 0 too.
    int category = -1;
    for (int i = 0; i <= row && i < rows_.Count(); i++) category += rows_[i].kind == RowKind::Category;
    return std::max(category, 0);
}
void TileRows::ScrollToCategory(int category) {
    category_ = category;
    isPulled_ = false;
    // The number drops at headings only; the heading that finds it at 0 is the one wanted.
    for (int i = 0; i < rows_.Count(); i++)
        if (rows_[i].kind == RowKind::Category && category-- == 0) return Scroll()->ScrollTo(i);
}
void TileRows::Reveal(int tile) {
    int row = rows_.FindIndex([&](auto& each) { return tile >= each.first && tile < each.first + each.count; });
    if (row < 0) return;
    Scroll()->RefreshContent();  // there may be less room than before
    if (auto shown = Scroll()->GetObjectIfVisible(row))
        Get<ScrollView>()->Reveal(shown);  // it may be in view only in part
    else
        Scroll()->ScrollTo(row);
    category_ = CategoryOf(row);
    isPulled_ = false;
    if (OnCategoryReached) OnCategoryReached(category_);
}

// ---- Rows come and go

Ptr<UIRect> TileRows::InitRow(int index) {
    auto& row = rows_[index];
    auto& pool = pools_[size_t(row.kind)];
    auto sample = SampleOf(row.kind);
    if (!pool)
        pool = New<SimpleComponentPool<UIRect>>(
            [sample] { return SceneObject::CopyOf(sample, sample->Object()->Parent()); });
    Ptr<UIRect> shown = pool->GetFromPool();
    shown->Object()->SetActive(true);
    if (row.kind != RowKind::Tiles) {
        shown->Get<UITextWithIcon>()->Set(row.text, row.icon);
        return shown;
    }
    auto grid = shown->Get<GridLayout>();
    grid->SetCellSize({tileSize_, tileSize_});
    grid->SetColumns(columns_);
    while (shown->Object()->ChildCount() < row.count) shown->Object()->FirstChild()->Copy(shown->Object());
    // Surplus children are switched off and kept, since a pooled row may next have to show more
    // tiles.
    for (int i = 0; i < shown->Object()->ChildCount(); i++) {
        auto tile = shown->Object()->Child(i);
        tile->SetActive(i < row.count);
        if (i < row.count) ShowTile(tile, row.first + i);
    }
    return shown;
}
// The index must still mean the row it meant in InitRow, or the object lands in the pool of
// another kind.
void TileRows::ReturnRow(int index, Ptr<UIRect> row) {
    row->Object()->SetActive(false);
    pools_[size_t(rows_[index].kind)]->ReturnToPool(row);
}
List<SceneObject*> TileRows::VisibleTiles() {
    List<SceneObject*> tiles;
    for (auto* row : Scroll()->GetVisibleItems()) {
        if (!row->Get<GridLayout>()) continue;
        for (int i = 0; i < row->Object()->ChildCount(); i++)
            if (row->Object()->Child(i)->IsSelfActive()) tiles.Add(row->Object()->Child(i));
    }
    return tiles;
}
