/*
 * Packs mesh corners into shared integer textures and draws a view from lists of small pieces that
 * point into them. Begin empties the lists, Add and AddShadow write a record, store the mesh if
 * its version changed and append pieces, Send uploads records and pieces together, and only then
 * may Draw and DrawShadows run. The pages of corners and the ring of data textures serve all
 * objects of the class, while records and pieces belong to one object. Entry i of pages_ goes with
 * entry i of pages.
 */
#include <array>
#include <cstring>

#include "engine/draw/GpuState.h"
#include "engine/draw/Mesh.h"

namespace engine {
namespace {

// Corners of all models lie in a few large textures, one texel each, in the order in which triangles take them.
constexpr int RowLength = 256, PageRows = 1024;

// Pages are only appended or all dropped at once, so an index kept in a mesh stays right until
// Stop.
struct Page {
    GLuint texture = 0;
    int rows = 0;
    struct Gap {
        int row, rows;
    };
    std::vector<Gap> gaps;  // by row, never two beside each other
};
std::vector<Page> pages;

// Joins the new gap with the one after it, then the one before it, since a mesh needs its rows in
// one run. With gaps at rows 0-1 and 5-7, giving back 2-4 first makes 2-7 and then 0-7.
void GiveBack(Page& page, int row, int rows) {
    auto at = std::find_if(page.gaps.begin(), page.gaps.end(), [&](const Page::Gap& gap) { return gap.row > row; });
    at = page.gaps.insert(at, {row, rows});
    if (at + 1 != page.gaps.end() && at->row + at->rows == (at + 1)->row) {
        at->rows += (at + 1)->rows;
        page.gaps.erase(at + 1);
    }
    if (at != page.gaps.begin() && (at - 1)->row + (at - 1)->rows == at->row) {
        (at - 1)->rows += at->rows;
        page.gaps.erase(at);
    }
}

// The first gap that is long enough gives its front rows. If none is, the loop leaves page at
// pages.size(), which is the index of the page appended next.
int TakeRows(int rows, int& page) {
    for (page = 0; page < int(pages.size()); page++)
        for (auto gap = pages[size_t(page)].gaps.begin(); gap != pages[size_t(page)].gaps.end(); ++gap) {
            if (gap->rows < rows) continue;
            int row = gap->row;
            gap->row += rows;
            gap->rows -= rows;
            if (gap->rows == 0) pages[size_t(page)].gaps.erase(gap);
            return row;
        }
    Page& fresh = pages.emplace_back();
    fresh.rows = std::max(PageRows, rows);
    if (fresh.rows > rows) fresh.gaps.push_back({rows, fresh.rows - rows});
    glGenTextures(1, &fresh.texture);
    glBindTexture(GL_TEXTURE_2D, fresh.texture);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA32UI, RowLength, fresh.rows);
    // Integer textures can't be filtered; with the default filters the texture would count as
    // incomplete.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
    return 0;
}

// Maps -1 to 0, 0 to 127 and 1 to 254, so that zero is exact.
uint32_t Byte(float v) { return uint32_t(int(std::lround(std::clamp(v, -1.f, 1.f) * 127)) + 127); }

// A direction as a point of an unfolded octahedron.
uint32_t Folded(const Vector3& n) {
    float sum = std::fabs(n.x) + std::fabs(n.y) + std::fabs(n.z);
    if (sum < 1e-6f) return Byte(0) | Byte(0) << 8;
    float x = n.x / sum, z = n.z / sum;
    if (n.y < 0) {
        // The lower half is folded outwards: straight down lands on (1, 1), bytes 254 and 254. The
        // new z still needs the old x, hence the temporary.
        float folded = (1 - std::fabs(z)) * (x < 0 ? -1.f : 1.f);
        z = (1 - std::fabs(x)) * (z < 0 ? -1.f : 1.f);
        x = folded;
    }
    return Byte(x) | Byte(z) << 8;
}

// What changes with every view goes to the card in one texture. A few take turns, so that nobody waits until the last
// view is drawn.
constexpr int DataLength = 512, Turns = 4;
struct {
    GLuint texture = 0;
    int rows = 0;
} data[Turns];
int turn = 0;

// The data texture holds integers, so the float's bits are copied; a cast would convert the value.
uint32_t Bits(float v) {
    uint32_t bits;
    std::memcpy(&bits, &v, 4);
    return bits;
}

constexpr uint32_t Triangles = 16;  // in a piece

}  // namespace

void GpuModels::Stop() {
    pages.clear();
    for (auto& each : data) each = {};
    // A place left in a mesh would point into the dropped pages, and Store would find its version
    // current and skip the upload.
    for (Ptr<Asset> asset : Asset::All())
        if (auto mesh = As<Mesh>(asset)) mesh->stored_ = {};
}

void GpuModels::Forget(Mesh& mesh) {
    Mesh::Stored& stored = mesh.stored_;
    if (stored.page >= 0 && size_t(stored.page) < pages.size())
        GiveBack(pages[size_t(stored.page)], stored.row, stored.rows);
    stored = {};
}

// Does nothing while the stored version is current. A changed mesh that needs as many rows as
// before is written over in place; otherwise it moves. Rows are rounded up: 300 indices take 2.
void GpuModels::Store(const Mesh& mesh) {
    Mesh::Stored& stored = mesh.stored_;
    if (stored.page >= 0 && stored.version == mesh.version_) return;
    int rows = (int(mesh.indices.size()) + RowLength - 1) / RowLength;
    // Chosen before TakeRows, which binds a new texture to the active unit and must leave the
    // other units alone.
    glActiveTexture(GL_TEXTURE0 + VerticesUnit);
    if (rows != stored.rows || stored.page < 0) {
        Forget(const_cast<Mesh&>(mesh));
        stored.row = TakeRows(rows, stored.page);
        stored.rows = rows;
    }
    stored.version = mesh.version_;

    float reach = 1e-6f;
    for (const Vertex& v : mesh.vertices)
        reach = std::max({reach, std::fabs(v.position.x), std::fabs(v.position.y), std::fabs(v.position.z)});
    // The power lies above reach, so the scaled values fit into 16 bits with their sign. A reach
    // of 3 gives exponent 2, grow is 32767 / 4, and 3 becomes 24575.
    std::frexp(reach, &stored.exponent);  // positions are parts of this power of two
    stored.exponent = std::clamp(stored.exponent, -40, 40);
    float grow = std::ldexp(32767.f, -stored.exponent);
    std::vector<uint32_t> packed(mesh.vertices.size() * 4), corners(size_t(rows) * RowLength * 4);
    for (size_t i = 0; i < mesh.vertices.size(); i++) {
        const Vertex& v = mesh.vertices[i];
        uint32_t* to = &packed[i * 4];
        // Passing through 16 bits keeps a negative x from setting the bits of y: -1 becomes
        // 0xFFFF, not 0xFFFFFFFF.
        auto whole = [&](float value) { return uint32_t(uint16_t(int16_t(std::lround(value * grow)))); };
        to[0] = whole(v.position.x) | whole(v.position.y) << 16;
        to[1] = whole(v.position.z) | Folded(v.normal) << 16;
        // The top byte stays free for the part number, which is added per corner because parts may
        // share a vertex. It has room for numbers below 256.
        to[2] = uint32_t(v.color.r) | uint32_t(v.color.g) << 8 | uint32_t(v.color.b) << 16;
        to[3] = uint32_t(v.mask.r) | uint32_t(v.mask.g) << 8 | uint32_t(v.mask.b) << 16 | uint32_t(v.mask.a) << 24;
    }
    for (size_t i = 0; i < mesh.indices.size(); i++)
        if (mesh.indices[i] < mesh.vertices.size()) std::memcpy(&corners[i * 4], &packed[mesh.indices[i] * 4], 16);
    for (size_t part = 0; part < mesh.parts.size(); part++) {
        Mesh::Part range = mesh.Range(int(part));
        for (size_t i = range.first; i < range.first + range.count; i++) corners[i * 4 + 2] |= uint32_t(part) << 24;
    }
    glBindTexture(GL_TEXTURE_2D, pages[size_t(stored.page)].texture);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, stored.row, RowLength, rows, GL_RGBA_INTEGER, GL_UNSIGNED_INT, corners.data());
}

void GpuModels::Begin() {
    // Index 0 therefore never names a real look: looks_ uses it for "not written yet", a record
    // for "none".
    data_.assign(4, 0);  // nothing's record
    for (auto& kinds : pages_)
        for (Pieces& pieces : kinds) pieces.words.clear(), pieces.triangles = 0;
    looks_.clear();
    last_ = nullptr;
}

// What a thing's corners read: its own values, then where it, or each of its parts, stands.
uint32_t GpuModels::Record(const DrawItem& item, Ptr<const DrawValues> values) {
    // Consecutive calls for one item share a record. Only the address is compared, so the values
    // of the first call count, and Begin must forget the item.
    if (last_ == &item) return lastRecord_;
    last_ = &item;
    uint32_t look = 0;
    if (values && values->HasLook()) {
        uint32_t& known = looks_[values->look];
        if (!known) {
            known = uint32_t(data_.size() / 4);
            for (Ptr<const Vector4> v :
                 {&values->schemeR, &values->schemeG, &values->schemeB, &values->rim, &values->rimMore})
                for (float each : {v->x, v->y, v->z, v->w}) data_.push_back(Bits(each));
        }
        look = known;
    }
    static const DrawValues none;
    const DrawValues& v = values ? *values : none;
    lastRecord_ = uint32_t(data_.size() / 4);
    uint32_t flags = (item.receivesShadow ? 0u : 1u) | (v.death.w > 0 ? 2u : 0u) | (item.places ? 4u : 0u);
    // 16 words of its own and 12 for each place keep the size a multiple of four, so the next
    // record starts at a texel. The pointer is taken after resize, which may move the data.
    size_t at = data_.size(), places = item.places ? item.places->size() : 1;
    data_.resize(at + 16 + places * 12);
    uint32_t* to = &data_[at];
    const float own[] = {item.tint.r * v.tint.r,
                         item.tint.g * v.tint.g,
                         item.tint.b * v.tint.b,
                         0,
                         v.blink.x,
                         v.blink.y,
                         v.blink.z,
                         v.blink.w,
                         v.bounce.x,
                         v.bounce.y,
                         v.bounce.z,
                         v.bounce.w,
                         v.death.x,
                         v.death.y};
    std::memcpy(to, own, sizeof own);
    to[14] = flags;
    to[15] = look;
    to += 16;
    for (size_t i = 0; i < places; i++) {
        const float* m = item.places ? (*item.places)[i].m : item.world.m;
        // The first three rows of a matrix stored by columns, with the translation as the fourth
        // value of each; the last row is left out.
        const float rows[12] = {m[0], m[4], m[8], m[12], m[1], m[5], m[9], m[13], m[2], m[6], m[10], m[14]};
        std::memcpy(to, rows, sizeof rows);
        to += 12;
    }
    return lastRecord_;
}

void GpuModels::AddPieces(const Mesh& mesh, int part, Kind kind, uint32_t record, bool mirrored) {
    Store(mesh);
    if (size_t(mesh.stored_.page) >= pages_.size()) pages_.resize(size_t(mesh.stored_.page) + 1);
    Pieces& pieces = pages_[size_t(mesh.stored_.page)][size_t(kind)];
    Mesh::Part range = mesh.Range(part);
    uint32_t first = uint32_t(mesh.stored_.row) * RowLength + range.first, triangles = range.count / 3;
    // The record's index has 24 bits, the exponent seven, where -40 to 40 become 24 to 104, and
    // the mirror flag the top one.
    uint32_t more = record | uint32_t(mesh.stored_.exponent + 64) << 24 | (mirrored ? 1u << 31 : 0);
    pieces.triangles += int(triangles);
    // 40 triangles become pieces of 16, 16 and 8, starting 48 corners apart. The first corner
    // takes the low 26 bits, the count the six above.
    for (uint32_t i = 0; i < triangles; i += Triangles) {
        pieces.words.push_back((first + i * 3) | std::min(Triangles, triangles - i) << 26);
        pieces.words.push_back(more);
    }
}

// The sign of the determinant of the three axes; below zero, triangles turn the other way round.
static bool IsMirrored(const Matrix4& world) {
    const float* m = world.m;
    return Dot(Cross({m[0], m[1], m[2]}, {m[4], m[5], m[6]}), {m[8], m[9], m[10]}) < 0;
}

static float ScaleOf(const Matrix4& world) { return Vector3{world.m[4], world.m[5], world.m[6]}.Length(); }

void GpuModels::Add(const DrawItem& item, const DrawValues& values, float pixel) {
    // Turns the pixel into the mesh's own units: 0.01 at scale 2 is 0.005. The lower limit avoids
    // dividing by zero.
    const Mesh& mesh = item.mesh->For(pixel / std::max(ScaleOf(item.world), 1e-6f));
    AddPieces(mesh, item.part, values.death.z > 0 ? Dying : Living, Record(item, &values), IsMirrored(item.world));
}

void GpuModels::AddShadow(const DrawItem& item, const DrawValues& values, float texel) {
    const Mesh& mesh = item.mesh->For(texel / std::max(ScaleOf(item.world), 1e-6f));
    AddPieces(mesh, item.part, Shadow, Record(item, &values), IsMirrored(item.world));
}

void GpuModels::Send() {
    for (auto& kinds : pages_)
        for (Pieces& pieces : kinds) {
            // The index of the texel where this list starts. An odd number of pieces ends in half
            // a texel, so zeros fill it up. The lists are appended to data_, so Send runs once
            // after each Begin.
            pieces.first = int(data_.size() / 4);
            data_.insert(data_.end(), pieces.words.begin(), pieces.words.end());
            data_.resize((data_.size() + 3) / 4 * 4);
        }
    int rows = int((data_.size() / 4 + DataLength - 1) / DataLength);
    data_.resize(size_t(rows) * DataLength * 4);
    turn = (turn + 1) % Turns;
    glActiveTexture(GL_TEXTURE0 + DataUnit);
    // Storage of this kind can't grow, so a larger texture replaces the old one, with room to
    // spare: 40 rows make 58. Deleting name 0, as at the first use, does nothing.
    if (data[turn].rows < rows) {
        glDeleteTextures(1, &data[turn].texture);
        glGenTextures(1, &data[turn].texture);
        glBindTexture(GL_TEXTURE_2D, data[turn].texture);
        data[turn].rows = rows + rows / 4 + 8;
        glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA32UI, DataLength, data[turn].rows);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
    }
    glBindTexture(GL_TEXTURE_2D, data[turn].texture);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, DataLength, rows, GL_RGBA_INTEGER, GL_UNSIGNED_INT, data_.data());
}

void GpuModels::DrawKind(Kind kind, const Program& program) const {
    glEnable(GL_CULL_FACE);
    glFrontFace(GL_CW);
    glBindVertexArray(gl.nothing);
    // Only the page texture is bound here; the data texture must still be on its unit from Send.
    glActiveTexture(GL_TEXTURE0 + VerticesUnit);
    for (size_t i = 0; i < pages_.size(); i++) {
        const Pieces& pieces = pages_[i][size_t(kind)];
        if (pieces.words.empty()) continue;
        glBindTexture(GL_TEXTURE_2D, pages[i].texture);
        program.Set(Uniform::First, pieces.first);
        // A piece is drawn as 48 corners even if it has fewer triangles; the count in its first
        // word tells how many are real.
        glDrawArrays(GL_TRIANGLES, 0, GLsizei(pieces.words.size() / 2 * Triangles * 3));
        counts.drawCalls++;
        counts.triangles += pieces.triangles;
    }
}

void GpuModels::Draw(const DrawView& view) const {
    for (Kind kind : {Living, Dying}) {
        if (std::all_of(pages_.begin(), pages_.end(), [&](auto& page) { return page[size_t(kind)].words.empty(); }))
            continue;
        const Program& program = kind == Living ? gl.models : gl.dyingModels;
        glUseProgram(program.id);
        SetLight(program, view);
        DrawKind(kind, program);
    }
}

void GpuModels::DrawShadows() const {
    // Uniforms go to the program in use, so it is chosen before Set.
    glUseProgram(gl.modelShadows.id);
    gl.modelShadows.Set(Uniform::ViewProjection, gl.toShadow);
    DrawKind(Shadow, gl.modelShadows);
}

}  // namespace engine
