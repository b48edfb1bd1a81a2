#pragma once
#include "game/core/generic/ObjectPool.h"
#include "game/ui/lists/FastScroll.h"

// The heading of a row.
class UITextWithIcon : public Component {
public:
    Ref<Label> text;
    Ref<Image> icon;

    void Set(const std::string& text, Ptr<Sprite> sprite);
};

// A long list of headings and tiles, such as the inventory. Only what is seen exists, and as many tiles stand side by
// side as fit.
class TileRows : public Component, public IFastScrollable {
public:
    enum class RowKind { Category, Label, Tiles };
    struct Row {
        RowKind kind{};
        std::string text;  // a key
        Ref<Sprite> icon;
        int first = 0, count = 0;  // tiles
    };

    Ref<UIRect> categoryRow, labelRow, tileRow;  // samples; the last one holds one tile
    float spacing = 14;
    std::function<void(int)> OnCategoryReached;  // a finger scrolled to this one, or a tile of it was revealed

    void Init();
    void AddCategoryLabel(const std::string& label, Ptr<Sprite> icon);
    void Refresh(bool clearPosition);
    void ScrollToCategory(int category);
    void Reveal(int tile);
    Ptr<FastScroll> Scroll();

    Ptr<UIRect> InitRow(int index) override;
    void ReturnRow(int index, Ptr<UIRect> row) override;
    void OnLateFrame() override;

protected:
    void AddLabel(const std::string& label, Ptr<Sprite> icon);
    void AddTiles(int count);
    virtual void ShowTile(Ptr<SceneObject> tile, int index) = 0;
    List<SceneObject*> VisibleTiles();

private:
    float Room() const;
    int CategoryOf(int row) const;
    float HeightOf(const Row& row) const;
    Ptr<UIRect> SampleOf(RowKind kind) const;

    List<Row> groups_, rows_;  // as they were added, and as they stand with this many columns
    std::array<Shared<SimpleComponentPool<UIRect>>, 3> pools_;  // by kind
    int tiles_ = 0, columns_ = 0, category_ = 0;
    float room_ = 0, tileSize_ = 0;  // the width, and what each tile gets of it
    bool isPulled_ = false;          // by a finger, since a category was chosen
};
