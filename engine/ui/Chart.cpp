/*
 * Turns named categories of points into filled curves over a labelled grid. The setters only store
 * what they are given and end in Changed, which asks for a new drawing unless a batch is open.
 * Draw keeps nothing between calls: it settles which part of the plane is shown, cuts the room for
 * labels off the area, and maps points into the rest. The grid comes first, one axis after the
 * other, so that the categories lie over it.
 */
#include "engine/ui/Chart.h"

#include <cmath>

#include "engine/text/TextLayout.h"

namespace engine {
FIELDS(Chart, BASE(Graphic), KEY(grid_, "grid"), KEY(labels_, "labels"), KEY(lineWidth_, "lineWidth"),
       KEY(textSize_, "textSize"), KEY(labelWidth_, "labelWidth"))

void Chart::Changed() {
    // Inside a batch the request is dropped, not remembered; EndChanges makes it once the last
    // batch is closed.
    if (batches_ == 0) Redraw();
}
void Chart::EndChanges() {
    // Batches nest, and only the outermost end draws. An end without a beginning leaves the count
    // at 0, so later changes still draw.
    if (batches_ > 0) batches_--;
    Changed();
}

void Chart::AddPoint(const std::string& category, double x, double y) {
    if (!categories_.Contains(category)) categories_.Add(category, {});
    categories_[category].points.Add({x, y});
    Changed();
}
void Chart::ClearCategory(const std::string& category) {
    // Only the points go: the entry and its color stay, and an unknown name adds no entry.
    if (auto known = categories_.Find(category)) known->points.Clear();
    Changed();
}

void Chart::SetView(double x, double y, double width, double height) {
    x_ = x;
    y_ = y;
    width_ = width;
    height_ = height;
    Changed();
}
void Chart::SetDivision(Axis axis, double units) {
    division_[int(axis)] = units;
    Changed();
}
void Chart::SetFormat(Axis axis, std::function<std::string(double)> format) {
    format_[int(axis)] = std::move(format);
    Changed();
}

void Chart::Draw(UIBatch& batch) {
    double x = x_, y = y_, width = width_, height = height_;
    // If either size isn't positive, the whole view is taken from the points, including the side
    // that was set.
    if (width <= 0 || height <= 0) {
        double lowX = INFINITY, lowY = INFINITY, highX = -INFINITY, highY = -INFINITY;
        for (auto& [name, category] : categories_)
            for (auto& point : category.points) {
                lowX = std::min(lowX, point.x), highX = std::max(highX, point.x);
                lowY = std::min(lowY, point.y), highY = std::max(highY, point.y);
            }
        // Without a point the bounds are still infinite, and nothing is drawn, not even the grid.
        if (!(lowX <= highX)) return;
        // One point or a flat line has no extent; the minimum keeps `place` from dividing by zero.
        x = lowX, width = std::max(highX - lowX, 1e-6);
        y = lowY, height = std::max(highY - lowY, 1e-6);
    }
    ::Rect area = Rect()->Area();
    // Room for labels is taken only on an axis that has a format: below for x, on the left for y.
    float below = format_[0] ? textSize_ * 1.6f : 0, left = format_[1] ? labelWidth_ : 0;
    ::Rect plot{area.x + left, area.y + below, area.width - left, area.height - below - textSize_ / 2};
    if (!(plot.width > 0 && plot.height > 0)) return;
    // The start is subtracted in double. Unix seconds of today as floats would be 128 seconds
    // apart.
    auto place = [&](double px, double py) {
        return Vector2{plot.x + float((px - x) / width) * plot.width, plot.y + float((py - y) / height) * plot.height};
    };
    for (int axis = 0; axis < 2; axis++) {
        double start = axis ? y : x, length = axis ? height : width, division = division_[axis];
        if (division <= 0 || length / division > 200) continue;
        float taken = INFINITY;  // from there on; the newest date is always shown
        // Goes down over the multiples of the division. From 0 over a length of 10 with division 4
        // the lines are at 8, 4 and 0; the small tolerances keep a line that falls on either
        // border in spite of rounding.
        for (double at = std::floor((start + length * 1.0001) / division) * division; at > start - division / 1000;
             at -= division) {
            Vector2 from = axis ? place(x, at) : place(at, y), to = axis ? place(x + width, at) : place(at, y + height);
            batch.Line({from, to}, 2, grid_, grid_);
            if (!format_[axis]) continue;
            TextStyle style;
            style.size = textSize_;
            style.color = labels_;
            style.align = axis ? TextAlign::Right : TextAlign::Center;
            style.vertical = TextVertical::Middle;
            style.overflow = TextOverflow::Free;
            float boxWidth = axis ? labelWidth_ - 10 : 160;
            TextLayout text(format_[axis](at), style, boxWidth, textSize_ * 1.4f);
            if (axis) {
                batch.Text(text, {area.x, from.y - textSize_ * 0.7f});
                continue;
            }
            float half = TextLayout::PreferredWidth(format_[axis](at), style) / 2;
            // A label near a side is pushed inward so that it stays inside the area, and is then
            // no longer centered on its line.
            float middle = Clamp(from.x, area.x + half, area.Max().x - half);
            // Labels are set from right to left, so one that would run into its right neighbor is
            // left out, though its line stays.
            if (middle + half > taken) continue;
            taken = middle - half - textSize_ / 4;
            // The box is 160 wide and centers its text, hence half of it to the left.
            batch.Text(text, {middle - 80, area.y});
        }
    }
    for (auto& [name, category] : categories_) {
        List<Vector2> line;
        for (auto& point : category.points) line.Add(place(point.x, point.y));
        Color color = category.color * color_;
        if (line.Count() > 1) {
            // The field below the line, fading out toward the ground.
            std::vector<UIBatch::Corner> corners;
            std::vector<uint32_t> indices;
            for (int i = 0; i < line.Count(); i++) {
                corners.push_back({line[i], {}, color.WithAlpha(color.a * 0.3f)});
                corners.push_back({{line[i].x, plot.y}, {}, color.WithAlpha(0)});
                uint32_t k = uint32_t(i) * 2;
                // Each point has two corners, the even one on the line and the odd one on the
                // ground. The second point (k = 2) adds the triangles 0, 1, 2 and 1, 3, 2.
                if (i) indices.insert(indices.end(), {k - 2, k - 1, k, k - 1, k + 1, k});
            }
            batch.Triangles(corners, indices);
            batch.Line(line, lineWidth_, color, color);
        }
        if (line.Empty()) continue;
        PanelStyle dot;
        dot.fill = color;
        dot.radius = lineWidth_ * 1.5f;
        // The dot marks the point added last, which need not be the one farthest right. A lone
        // point gets just this dot.
        Vector2 last = line.Last();
        batch.Panel({last.x - dot.radius, last.y - dot.radius, dot.radius * 2, dot.radius * 2}, dot);
    }
}
}  // namespace engine
