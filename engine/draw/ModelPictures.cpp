/*
 * Draws models into sprites, not when they are asked for but when there is time. Get hands out a
 * sprite with its place in a texture and puts it in the waiting list; Show marks those that are
 * seen; TakeShown draws these first, within a time limit, and TakeAll draws whatever is left.
 * Until then the sprite is valid but its picture isn't there yet. The lists have no lock, so these
 * calls must not overlap.
 */
#include "engine/draw/ModelPictures.h"

#include <algorithm>
#include <chrono>
#include <unordered_map>

#include "engine/draw/Gpu.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Model.h"

namespace engine {
namespace {

constexpr int Side = 256, LargeSide = 640, Columns = 4;
constexpr int Pitch = Side + 8;  // drawn small, a picture would show the edge of its neighbour

// The folder in front of the key chooses the framing. A bust is cut only from a model with a part
// called "body"; others are shown whole.
struct Framing {
    const char* folder;
    bool large, bust;
};
constexpr Framing framings[] = {{"models/", false, false}, {"busts/", false, true}, {"stage/", true, false}};

// All that drawing needs later. The reference keeps the sprite alive, and with it the bare pointer
// that is its key in the list.
struct Waiting {
    Ref<Sprite> sprite;
    std::string model;
    Framing framing;
    PropertySet colors;
};
std::unordered_map<const Sprite*, Waiting> waiting;
std::vector<const Sprite*> shown;  // of these, in their order

// Only the card draws into it, so that its pixels need no memory here until somebody reads them.
Ref<Texture> Sheet(int side) {
    Bitmap empty;
    empty.width = empty.height = side;
    return Texture::Make(std::move(empty), "models");
}

// Room for one more small picture; sixteen share a texture.
Ref<Sprite> Place(int side) {
    static Ref<Texture> sheet;
    static int used = 0;
    if (side != Side) return Sprite::Make(Sheet(side));
    if (!sheet || used == Columns * Columns) {
        sheet = Sheet(Columns * Pitch);
        used = 0;
    }
    // Filled row by row: the seventh picture, used = 6, gets column 2 and row 1, at 528, 264.
    int x = used % Columns, y = used / Columns;
    used++;
    return Sprite::Make(sheet, {float(x * Pitch), float(y * Pitch), float(Side), float(Side)});
}

// Measures the model as seen from the chosen side, fits the view around it, draws it at twice the
// size and shrinks that into the sprite's place.
void Take(const Waiting& picture) {
    const Model& model = *Model::Get(picture.model);
    bool figure = model.FindPart("body") >= 0;
    // Buildings as the player sees them on the land, figures nearer to their eyes.
    Vector3 away = figure ? Vector3{0.42f, 0.34f, 0.84f} : Vector3{-0.5f, 0.66f, -0.75f};
    Quaternion look = Quaternion::Look(-away);
    // Only turned, not moved: x and y run along the picture and z into it, so the box below is the
    // model's extent as the eye sees it.
    Matrix4 toEye = Matrix4::Placement(Vector3::Zero, look).Inverse();

    std::vector<DrawItem> items;
    std::vector<Matrix4> places;
    Vector3 low{1e9f, 1e9f, 1e9f}, high = -low;
    for (const Model::Part& part : model.parts) {
        Matrix4 place = Matrix4::Placement(part.position, part.rotation);
        // Needs parents to come before their children. Parts without a mesh get a place too, or
        // the indices would no longer match.
        places.push_back(part.parent < 0 ? place : places[size_t(part.parent)] * place);
        if (!part.mesh) continue;
        DrawItem item;
        item.mesh = part.mesh;
        item.material = Material::Standard();
        if (!picture.colors.IsEmpty()) item.properties = &picture.colors;
        item.world = places.back();
        items.push_back(item);
        for (const Vertex& corner : part.mesh->vertices) {
            Vector3 point = toEye.Point(item.world.Point(corner.position));
            low = Min(low, point), high = Max(high, point);
        }
    }
    if (items.empty()) return;
    Vector3 center = (low + high) / 2;
    // Half the longer side plus seven percent as a margin: 2 wide and 3 high gives 1.605. The 0.1
    // keeps a tiny model from making an empty view.
    float half = std::max({high.x - low.x, high.y - low.y, 0.1f}) / 2 * 1.07f;
    if (picture.framing.bust && figure) {
        // Shows the upper half or so: a figure 2 high gives 0.54, a view of 1.08, with its top
        // edge 0.03 above the head. Sideways it is centred on the body, so that something held out
        // to one side doesn't push the figure away.
        half = (high.y - low.y) * 0.27f;
        center.y = high.y - half * 0.94f;
        center.x = toEye.Point(places[size_t(model.FindPart("body"))].Position()).x;
    }

    int side = int(picture.sprite->rect.width) * 2;
    static Ref<RenderTexture> target;
    if (!target) target = RenderTexture::Make(side, side);
    target->Resize(side, side);
    DrawView view;
    // The eye stands 20 before the nearest point, and the far plane lies 20 behind the farthest.
    // For a model 5 deep that is 20 to 25, within 1 to 45.
    view.position = look * Vector3{center.x, center.y, low.z - 20};
    view.forward = -away.Normalized();
    view.view = Matrix4::Placement(view.position, look).Inverse();
    view.projection = Matrix4::Orthographic(-half, half, -half, half, 1, high.z - low.z + 40);
    view.viewport = {0, 0, float(side), float(side)};
    view.clear = Color::Clear;
    view.target = target;
    view.sunDirection = figure ? Vector3{0.25f, -0.7f, -0.75f} : Vector3{0.75f, -0.85f, 0.35f};
    view.sun = Color(1, 0.95f, 0.86f, 1.75f);
    view.sky = Color(0.72f, 0.8f, 0.95f, 1.05f);
    view.ground = Color(0.66f, 0.56f, 0.5f, 1.05f);
    view.shadowDistance = 60;
    Gpu::Draw(view, items);

    // It stands on something: soft darkness around what is near the ground.
    Vector3 feetLow{1e9f, 1e9f, 1e9f}, feetHigh = -feetLow;
    // What lies in the lowest 12 percent of the height counts as touching the ground.
    float ground = model.bounds.Min().y, near = ground + model.bounds.Size().y * 0.12f;
    for (const DrawItem& item : items)
        for (const Vertex& corner : item.mesh->vertices)
            if (Vector3 point = item.world.Point(corner.position); point.y <= near)
                feetLow = Min(feetLow, point), feetHigh = Max(feetHigh, point);
    Vector3 forward = look * Vector3::Forward;
    Vector3 feet = (feetLow + feetHigh) / 2, reach = (feetHigh - feetLow) / 2;
    Gpu::Ground shadow;
    // Bottom left, bottom right and top left of the picture, each moved along the view until it
    // meets the ground. From a height of 3 with forward.y at -0.5 that takes 6 units. The three
    // tell where on the ground each pixel lies, measured from the middle of the feet.
    for (int i = 0; i < 3; i++) {
        Vector3 corner = look * Vector3{center.x + (i == 1 ? half : -half), center.y + (i == 2 ? half : -half), 0};
        corner = corner + forward * ((ground - corner.y) / forward.y) - feet;
        shadow.corners[i] = {corner.x, corner.z};
    }
    shadow.reach = {reach.x, reach.z};
    shadow.round = std::min(reach.x, reach.z) * 0.9f;
    shadow.soft = half * 0.2f;
    Gpu::Shrink(*target, *picture.sprite->texture, picture.sprite->rect, shadow);
}

}  // namespace

// "busts/guard" gives the model "guard" framed as a bust. An unknown folder or model gives an
// empty reference and uses up no place. Each call makes another sprite, even for the same key, so
// callers should keep theirs.
Ref<Sprite> ModelPictures::Get(const std::string& key, const PropertySet& colors) {
    for (const Framing& framing : framings) {
        if (!key.starts_with(framing.folder)) continue;
        std::string name = key.substr(std::string_view(framing.folder).size());
        if (!Model::Exists(name)) return {};
        Ref<Sprite> sprite = Place(framing.large ? LargeSide : Side);
        sprite->name = key;
        waiting[sprite.Get()] = {sprite, name, framing, colors};
        return sprite;
    }
    return {};
}

// Costs next to nothing once the picture is taken, so it can be called each time the sprite is
// drawn.
void ModelPictures::Show(const Sprite& sprite) {
    if (!waiting.empty() && waiting.contains(&sprite) && std::count(shown.begin(), shown.end(), &sprite) == 0)
        shown.push_back(&sprite);
}

// Takes at least one picture even when the time is zero, so the list always gets shorter. The
// clock is looked at between pictures, so the last may run over; the rest stay for the next call.
void ModelPictures::TakeShown(double seconds) {
    using Clock = std::chrono::steady_clock;
    auto start = Clock::now();
    size_t done = 0;
    // Nothing new is seen: time for a small one that may be seen soon.
    auto next = shown.empty() ? waiting.begin() : waiting.end();
    while (next != waiting.end() && next->second.framing.large) ++next;
    if (next != waiting.end()) shown.push_back(next->first);
    while (done < shown.size() &&
           (done == 0 || std::chrono::duration<double>(Clock::now() - start).count() < seconds)) {
        // Taken out before it is drawn, so one that fails isn't tried again. The extracted node
        // keeps the colors alive, which the draw items point to.
        auto picture = waiting.extract(shown[done++]);
        if (picture && picture.mapped().sprite) Guard("a model's picture", [&] { Take(picture.mapped()); });
    }
    shown.erase(shown.begin(), shown.begin() + long(done));
}

void ModelPictures::TakeAll() {
    shown.clear();
    // Gathered first, since TakeShown removes entries from the waiting list as it goes.
    for (auto& [sprite, picture] : waiting) shown.push_back(sprite);
    TakeShown(1e9);
}

}  // namespace engine
