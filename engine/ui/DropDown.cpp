/*
 * A field that shows the chosen option and, on a tap, unfolds all of them. The options and the
 * index are the lasting state; the unfolded list is built anew by each Open and destroyed by
 * Close, and `list_` tells whether there is one. A tap on a row closes the list and goes through
 * SetIndex, which raises `changed`; a tap beside it just closes. Changes to the options or the
 * index end in Show, which brings caption and picture up to date.
 */
#include "engine/ui/DropDown.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Theme.h"

namespace engine {
FIELDS(DropDown::Option, text, picture)
FIELDS(DropDown, BASE(PressArea), changed, caption, picture, KEY(options_, "options"), KEY(index_, "index"))

void DropDown::SetOptions(List<Option> options) {
    options_ = std::move(options);
    // Fits the old index to the new options: 4 becomes 2 when there are three. `changed` is not
    // raised for this.
    SetIndexSilently(index_);
}
void DropDown::SetOptions(const List<std::string>& texts) {
    List<Option> options;
    for (auto& text : texts) options.Add({text, nullptr});
    SetOptions(std::move(options));
}
void DropDown::AddOption(std::string_view text, Ptr<Sprite> picture) {
    options_.Add({std::string(text), picture});
    Show();
}

void DropDown::SetIndex(int index) {
    int before = index_;
    SetIndexSilently(index);
    // Compared after clamping: asking for 9 when the last of three is already chosen raises
    // nothing.
    if (index_ != before) changed.Raise(index_);
}
void DropDown::SetIndexSilently(int index) {
    // The inner maximum keeps the upper bound at 0 when there are no options, where it would be
    // -1.
    index_ = Clamp(index, 0, std::max(options_.Count() - 1, 0));
    Show();
}
std::string DropDown::Caption() const { return options_.Get(index_).text; }

void DropDown::Show() {
    if (caption) caption->SetText(Caption());
    if (!picture) return;
    picture->SetSprite(options_.Get(index_).picture);
    // An option without a picture hides the image, so that no empty one is left standing.
    picture->Object()->SetActive(picture->GetSprite());
}

void DropDown::OnEnabled() {
    PressArea::OnEnabled();
    shownAt_ = Time::UnscaledNow();
    Show();
}
void DropDown::OnDisabled() {
    PressArea::OnDisabled();
    // The list hangs on the root canvas and not below this object, so it wouldn't vanish along
    // with the field.
    Close();
}
void DropDown::OnPointerClick(PointerEvent& event) {
    PressArea::OnPointerClick(event);
    constexpr double DoubleTap = 0.4;  // its first half opened the screen
    // A tap within 0.4 seconds of the field's appearing is taken for the second half of a double
    // tap and ignored.
    if (!IsInteractable() || Time::UnscaledNow() - shownAt_ < DoubleTap) return;
    if (IsOpen())
        Close();
    else
        Open();
}

// A layer over the whole canvas that closes the list when it is touched, and the list below the field, or above it
// where there is more room.
void DropDown::Open() {
    Ptr<Canvas> root = Rect()->GetRootCanvas();
    if (IsOpen() || !root || options_.Empty()) return;
    auto cover = SceneObject::Make("Options", root->Object());
    list_ = cover;
    cover->Add<TouchPanel>();
    cover->Rect()->Stretch();
    auto canvas = cover->Add<Canvas>();
    // Sorting itself lifts the cover out of its place in the tree, over canvases with an order
    // below 30000.
    canvas->SetSortsItself(true);
    canvas->SetSortingOrder(30000);
    cover->Add<PressArea>()->press.Add(this, &DropDown::Close);

    Vector3 corners[4];
    // Opposite corners of the field, brought into the cover's coordinates, in which the list is
    // placed.
    Rect()->WorldCorners(corners);
    Vector2 lower = cover->ToLocal(corners[0]).XY(), upper = cover->ToLocal(corners[2]).XY();
    ::Rect whole = cover->Rect()->Area();
    // The 16 is the window's margin of 8 above and below. A field 60 high with five options wants
    // 52 * 5 + 16 = 276.
    float row = std::max(Rect()->Height(), 40.0f), wanted = (row - 8) * float(options_.Count()) + 16;
    // Below is chosen if the list fits there or has at least as much room as above. With 276
    // wanted, 200 below and 150 above, it opens below and is cut to 192; the rest is reached by
    // scrolling.
    bool below = lower.y - whole.y >= std::min(wanted, whole.Max().y - upper.y);
    float height = std::min(wanted, (below ? lower.y - whole.y : whole.Max().y - upper.y) - 8);

    auto plate = SceneObject::Make("Plate", cover);
    plate->Add<Panel>();
    Theme::Dress(plate, "list");
    auto rect = plate->Rect();
    rect->SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    // The pivot is on the edge next to the field, so the list extends away from it, whatever its
    // height.
    rect->SetPivot({0, below ? 1.0f : 0.0f});
    rect->SetSizeDelta({upper.x - lower.x, height});
    // The anchors are in the cover's middle, so the position is counted from there.
    rect->SetAnchoredPosition(Vector2{lower.x, below ? lower.y - 4 : upper.y + 4} - whole.Center());
    auto window = SceneObject::Make("Window", plate);
    window->Add<Mask>();
    window->Rect()->Stretch(8, 8, 8, 8);
    auto rows = SceneObject::Make("Rows", window);
    auto column = rows->Add<ColumnLayout>();
    column->SetExpands(true, false);
    // The rows take their full height while the window keeps its own; the difference is what can
    // be scrolled.
    rows->Add<ContentFitter>()->SetFit(Fit::None, Fit::Preferred);
    rows->Rect()->SetAnchors({0, 1}, {1, 1});
    rows->Rect()->SetPivot({0, 1});
    rows->Rect()->SetSizeDelta({0, 0});
    auto scroll = window->Add<ScrollView>();
    scroll->content = rows->Rect();
    scroll->SetHorizontal(false);
    for (int i = 0; i < options_.Count(); i++) {
        auto line = SceneObject::Make("Option", rows);
        auto chosen = line->Add<Panel>();
        Theme::Dress(line, i == index_ ? "listChosen" : "listRow");
        chosen->SetTouchTarget(true);
        line->Add<LayoutElement>()->SetPreferred({-1, row - 8});
        line->Add<PressArea>()->press.Add(this, [this, i] {
            // Closed first, so that whoever listens to `changed` finds IsOpen false already.
            Close();
            SetIndex(i);
        });
        auto text = SceneObject::MakeWith<Label>("Text", line);
        Theme::Dress(text->Object(), "body");
        text->SetText(options_[i].text);
        text->SetMargins({16, 16, 0, 0});
        text->Rect()->Stretch();
        if (!options_[i].picture) continue;
        auto image = SceneObject::MakeWith<Image>("Picture", line);
        image->SetSprite(options_[i].picture);
        image->SetKeepAspect(true);
        image->Rect()->SetAnchors({0, 0}, {0, 1});
        image->Rect()->SetPivot({0, 0.5f});
        image->Rect()->SetSizeDelta({row - 16, -8});
        image->Rect()->SetAnchoredPosition({8, 0});
        // The picture ends at 8 + (row - 16) = row - 8, so text that begins at `row` keeps a gap
        // of 8.
        text->SetMargins({row, 16, 0, 0});
    }
}

void DropDown::Close() {
    if (Ptr<SceneObject> open = list_) open->Destroy();
    // Cleared right here, so IsOpen is false at once, whenever the objects themselves go.
    list_ = nullptr;
}
}  // namespace engine
