#pragma once
#include <cstdint>
#include <string_view>
#include <vector>

namespace engine {

// A filled outline, written as in SVG ("M10 10h20v20z"), all commands and arcs included.
// Reading stops quietly at the first thing that makes no sense: what came before is drawn.
class VectorPath {
public:
    explicit VectorPath(std::string_view text);

    // How much of each pixel the outline covers, 0..255, row 0 lowest. The square `box` of the
    // path's own units (y down) fills the picture, except for `margin` pixels on every side.
    std::vector<uint8_t> Cover(float box, int size, int margin = 0) const;

private:
    struct Point {
        float x, y;
    };
    std::vector<std::vector<Point>> outlines_;
};

}  // namespace engine
