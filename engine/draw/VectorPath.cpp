/*
 * Turns the text of a path into closed outlines made of straight pieces, and those into a picture
 * of pixel coverage. The constructor reads command after command and cuts curves and arcs into
 * short lines, which gather in one list until closing moves it into `outlines_`. `Cover` only
 * reads `outlines_`, so one path can be drawn at several sizes, but the fineness of its curves is
 * settled at reading, in the path's own units.
 */
#include "engine/draw/VectorPath.h"

#include <algorithm>
#include <cctype>
#include <cmath>

#include "base/Fraction.h"

namespace engine {
namespace {

struct Reader {
    const char* at;
    const char* end;

    void Skip() {
        while (at < end && (std::isspace(uint8_t(*at)) || *at == ',')) at++;
    }
    // False on a missing, unreadable or infinite number, which ends the reading of the whole path.
    // `at` passes the number only on success.
    bool Number(float& value) {
        Skip();
        if (at < end && *at == '+') at++;
        auto [next, error] = ReadFraction(at, end, value);
        if (error != std::errc() || !std::isfinite(value)) return false;
        at = next;
        return true;
    }
    // The two flags of an arc may stand together without a blank: "a5 5 0 01 3 4".
    bool Flag(float& value) {
        Skip();
        if (at >= end || (*at != '0' && *at != '1')) return false;
        value = float(*at++ - '0');
        return true;
    }
};

// How many numbers one round of a command takes, by its capital letter; -1 for an unknown one,
// which stops the reading.
int CountOf(char command) {
    switch (command) {
        case 'M':
        case 'L':
        case 'T':
            return 2;
        case 'H':
        case 'V':
            return 1;
        case 'S':
        case 'Q':
            return 4;
        case 'C':
            return 6;
        case 'A':
            return 7;
        case 'Z':
            return 0;
    }
    return -1;
}

}  // namespace

VectorPath::VectorPath(std::string_view text) {
    Reader in{text.data(), text.data() + text.size()};
    std::vector<Point> line;
    Point at{0, 0}, start{0, 0}, handle{0, 0};
    char command = 0, before = 0;
    auto to = [&](Point p) {
        line.push_back(p);
        at = p;
    };
    // Fewer than three points enclose no area and are dropped, such as the lone point left behind
    // by a "z".
    auto close = [&] {
        if (line.size() > 2) outlines_.push_back(std::move(line));
        line.clear();
    };
    auto curve = [&](Point a, Point b, Point c) {
        Point p = at;
        float length =
            std::hypot(a.x - p.x, a.y - p.y) + std::hypot(b.x - a.x, b.y - a.y) + std::hypot(c.x - b.x, c.y - b.y);
        // The polygon of control points is never shorter than the curve, so its length sets the
        // steps: 100 units give 12 pieces, 4 units the least of 3, 1600 units the most of 48.
        int steps = int(std::clamp(std::sqrt(length) * 1.2f, 3.f, 48.f));
        for (int i = 1; i <= steps; i++) {
            float t = float(i) / float(steps), u = 1 - t;
            float k0 = u * u * u, k1 = 3 * u * u * t, k2 = 3 * u * t * t, k3 = t * t * t;
            line.push_back({k0 * p.x + k1 * a.x + k2 * b.x + k3 * c.x, k0 * p.y + k1 * a.y + k2 * b.y + k3 * c.y});
        }
        at = c;
    };
    // Finds the ellipse's centre from its two end points, in axes turned with the ellipse and with
    // the origin halfway between them. A radius near zero makes a straight line.
    auto arc = [&](float rx, float ry, float turn, bool large, bool sweep, Point end) {
        rx = std::abs(rx);
        ry = std::abs(ry);
        if (rx < 1e-6f || ry < 1e-6f) return to(end);
        float phi = turn * float(M_PI) / 180, cs = std::cos(phi), sn = std::sin(phi);
        float dx = (at.x - end.x) / 2, dy = (at.y - end.y) / 2;
        float x = cs * dx + sn * dy, y = -sn * dx + cs * dy;
        float grow = x * x / (rx * rx) + y * y / (ry * ry);
        // Radii too small to span both ends grow until they just do: radius 5 across a distance of
        // 20 gives `grow` 4, so the radius becomes 10.
        if (grow > 1) rx *= std::sqrt(grow), ry *= std::sqrt(grow);
        float below = rx * rx * y * y + ry * ry * x * x;
        // Start and end coincide, so no centre can be found, and `below` would be a divisor of
        // zero.
        if (below < 1e-12f) return to(end);
        float k = std::sqrt(std::max(0.f, (rx * rx * ry * ry - below) / below)) * (large == sweep ? -1.f : 1.f);
        float cx = k * rx * y / ry, cy = -k * ry * x / rx;
        float a0 = std::atan2((y - cy) / ry, (x - cx) / rx), a1 = std::atan2((-y - cy) / ry, (-x - cx) / rx);
        // `atan2` knows no direction of travel; a full turn is added or taken so that the angle
        // runs the way `sweep` asks.
        if (sweep && a1 < a0) a1 += 2 * float(M_PI);
        if (!sweep && a1 > a0) a1 -= 2 * float(M_PI);
        float mx = cs * cx - sn * cy + (at.x + end.x) / 2, my = sn * cx + cs * cy + (at.y + end.y) / 2;
        // About six pieces per radian: half a turn gives 2 + 18 = 20. The loop stops one short,
        // and `to` adds the exact end, free of rounding.
        int steps = 2 + int(std::abs(a1 - a0) * 6);
        for (int i = 1; i < steps; i++) {
            float a = a0 + (a1 - a0) * float(i) / float(steps), px = rx * std::cos(a), py = ry * std::sin(a);
            line.push_back({cs * px - sn * py + mx, sn * px + cs * py + my});
        }
        to(end);
    };

    while (true) {
        in.Skip();
        if (in.at >= in.end) break;
        // Numbers without a new letter repeat the last command, but after a move they draw lines.
        // After "z" they must end the loop: it takes no numbers, so the reader would never
        // advance.
        if (std::isalpha(uint8_t(*in.at)))
            command = *in.at++;
        else if (command == 'M')
            command = 'L';
        else if (command == 'm')
            command = 'l';
        else if (command == 'z' || command == 'Z')
            break;
        char kind = char(std::toupper(command));
        int count = CountOf(kind);
        if (count < 0) break;
        float v[7];
        bool good = true;
        for (int i = 0; i < count && good; i++)
            good = kind == 'A' && (i == 3 || i == 4) ? in.Flag(v[i]) : in.Number(v[i]);
        if (!good) break;
        // A copy, because `at` moves while the command is carried out. Small letters count from
        // the current point, capitals from the origin.
        Point base = std::islower(command) ? at : Point{0, 0};
        auto point = [&](int i) { return Point{base.x + v[i], base.y + v[i + 1]}; };
        // The last control point reflected through the current point: `at` (10, 10) and `handle`
        // (8, 6) give (12, 14). Used only when the command before was a curve of the same family.
        Point mirrored{2 * at.x - handle.x, 2 * at.y - handle.y};
        switch (kind) {
            case 'M':
                close();
                start = point(0);
                to(start);
                break;
            case 'L':
                to(point(0));
                break;
            case 'H':
                to({base.x + v[0], at.y});
                break;
            case 'V':
                to({at.x, base.y + v[0]});
                break;
            case 'C':
                handle = point(2);
                curve(point(0), handle, point(4));
                break;
            case 'S': {
                Point a = before == 'C' || before == 'S' ? mirrored : at;
                handle = point(0);
                curve(a, handle, point(2));
                break;
            }
            case 'Q':
            case 'T': {
                Point q = kind == 'Q' ? point(0) : before == 'Q' || before == 'T' ? mirrored : at;
                Point end = kind == 'Q' ? point(2) : point(0);
                // The same curve with two control points, each two thirds of the way towards the
                // single one: from (0, 0) over (3, 3) to (6, 0) they are (2, 2) and (4, 2).
                curve({at.x + (q.x - at.x) * 2 / 3, at.y + (q.y - at.y) * 2 / 3},
                      {end.x + (q.x - end.x) * 2 / 3, end.y + (q.y - end.y) * 2 / 3}, end);
                handle = q;
                break;
            }
            case 'A':
                arc(v[0], v[1], v[2], v[3] > 0, v[4] > 0, point(5));
                break;
            case 'Z':
                close();
                // Starts the next outline at the same point, for commands that follow "z" without
                // a move.
                to(start);
                break;
        }
        before = kind;
    }
    close();
}

// Every edge adds the signed area that it cuts off each pixel of its row; summing a row from
// the left gives the coverage.
std::vector<uint8_t> VectorPath::Cover(float box, int size, int margin) const {
    // Two columns more than pixels: an edge clamped to the right border falls into column `size`
    // and passes its rest on to `size` + 1.
    std::vector<float> area(size_t(size) * (size + 2));
    float scale = float(size - 2 * margin) / box, limit = float(size);
    auto edge = [&](Point a, Point b) {
        // A level edge crosses no row, and its slope would divide by zero.
        if (a.y == b.y) return;
        float sign = 1;
        // Edges running up count negative, so that the two sides of a shape cancel out to its
        // right.
        if (a.y > b.y) std::swap(a, b), sign = -1;
        float slope = (b.x - a.x) / (b.y - a.y);
        float top = std::clamp(a.y, 0.f, limit), bottom = std::clamp(b.y, 0.f, limit);
        for (int row = int(top); row < size && float(row) < bottom; row++) {
            float y0 = std::max(top, float(row)), y1 = std::min(bottom, float(row + 1));
            if (y1 <= y0) continue;
            float x0 = std::clamp(a.x + (y0 - a.y) * slope, 0.f, limit),
                  x1 = std::clamp(a.x + (y1 - a.y) * slope, 0.f, limit);
            if (x0 > x1) std::swap(x0, x1);
            float* line = &area[size_t(row) * (size + 2)];
            float height = (y1 - y0) * sign;
            int first = int(x0), last = int(x1);
            if (first == last) {
                // With a mean x of 2.25, pixel 2 gets 0.75 of the height and pixel 3 the other
                // 0.25, so the running sum is the full height from pixel 3 on.
                float covered = 1 - ((x0 + x1) / 2 - float(first));
                line[first] += height * covered;
                line[first + 1] += height * (1 - covered);
                continue;
            }
            float step = height / (x1 - x0);
            for (int x = first; x <= last; x++) {  // the area right of the edge grows pixel by pixel
                float l = std::max(x0, float(x)), r = std::min(x1, float(x + 1));
                float part = step * (r - l);
                float within = part * (float(x + 1) - (l + r) / 2);
                line[x] += within;
                line[x + 1] += part - within;
            }
        }
    };
    for (const auto& outline : outlines_)
        for (size_t i = 0; i < outline.size(); i++) {
            // The last point joins the first, so an outline is filled as closed even without a
            // "z".
            Point a = outline[i], b = outline[(i + 1) % outline.size()];
            edge({a.x * scale + float(margin), a.y * scale + float(margin)},
                 {b.x * scale + float(margin), b.y * scale + float(margin)});
        }
    std::vector<uint8_t> cover(size_t(size) * size);
    for (int y = 0; y < size; y++) {
        float sum = 0;
        for (int x = 0; x < size; x++) {
            sum += area[size_t(y) * (size + 2) + x];
            // The sign only tells the direction of an outline, so it is dropped. An inner outline
            // makes a hole only when it runs against the outer one; the same way round, the sum of
            // 2 is cut to 1. Rows are flipped because the path's y points down.
            cover[size_t(size - 1 - y) * size + x] = uint8_t(std::min(std::abs(sum), 1.f) * 255 + 0.5f);
        }
    }
    return cover;
}

}  // namespace engine
