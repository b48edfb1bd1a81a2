#pragma once
#include "base/Dates.h"
#include "engine/ui/Graphic.h"

namespace engine {
// Lines over a grid: prices over days. Points belong to named categories; x may be a time in Unix seconds.
class Chart : public Graphic {
public:
    Chart() { touchTarget_ = false; }
    struct Point {
        double x = 0, y = 0;
    };
    void BeginChanges() { batches_++; }  // nothing is drawn anew until the end of the batch
    void EndChanges();
    void AddPoint(const std::string& category, double x, double y);
    void ClearCategory(const std::string& category);

    // What part of the plane it shows. Without one: all points.
    void SetView(double x, double y, double width, double height);
    // A line and a label every so many units; 0: none.
    void SetDivision(Axis axis, double units);
    void SetFormat(Axis axis, std::function<std::string(double)> format);
    double Division(Axis axis) const { return division_[int(axis)]; }

    void Draw(UIBatch& batch) override;

    Color grid_{1, 1, 1, 0.15f}, labels_{1, 1, 1, 0.7f};
    float lineWidth_ = 4, textSize_ = 20, labelWidth_ = 70;

private:
    struct Category {
        List<Point> points;
        Color color = Color::White;
    };
    void Changed();
    Map<std::string, Category> categories_;
    double x_ = 0, y_ = 0, width_ = 0, height_ = 0, division_[2] = {};
    std::function<std::string(double)> format_[2];
    int batches_ = 0;
};
}  // namespace engine
