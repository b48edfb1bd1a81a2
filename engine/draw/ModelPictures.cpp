#include "engine/draw/ModelPictures.h"

#include "engine/draw/Gpu.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Material.h"
#include "engine/draw/Model.h"

namespace engine {
namespace {

constexpr int Side = 256, LargeSide = 640, SheetSide = 1024;
constexpr int AtOnce = 6;  // in a frame that the player waits for

struct Framing {
    const char* folder;
    bool large, bust;
};
constexpr Framing framings[] = {{"models/", false, false}, {"busts/", false, true}, {"stage/", true, false}};

struct Waiting {
    Ref<Sprite> sprite;
    std::string model;
    Framing framing;
};
std::vector<Waiting> waiting;

// Room for one more small picture; sixteen share a texture.
Ref<Sprite> Place(int side) {
    static Ref<Texture> sheet;
    static int used = 0;
    constexpr int Columns = SheetSide / Side;
    if (side != Side) return Sprite::Make(Texture::Make(side, side, "a model"));
    if (!sheet || used == Columns * Columns) {
        sheet = Texture::Make(SheetSide, SheetSide, "models");
        used = 0;
    }
    int x = used % Columns, y = used / Columns;
    used++;
    return Sprite::Make(sheet, {float(x * Side), float(y * Side), float(Side), float(Side)});
}

// Twice as large as it will be, with its colours darkened where it is half clear. `shadow` is what lies below it.
Bitmap Shrunk(const Bitmap& large, const std::function<float(float x, float y)>& shadow) {
    Bitmap small(large.width / 2, large.height / 2);
    for (int y = 0; y < small.height; y++)
        for (int x = 0; x < small.width; x++) {
            int sum[4] = {};
            for (int i = 0; i < 4; i++) {
                const uint8_t* p = large.At(x * 2 + i % 2, y * 2 + i / 2);
                for (int c = 0; c < 4; c++) sum[c] += p[c];
            }
            if (sum[3] == 0 && y > small.height * 2 / 3) continue;
            float cover = float(sum[3]) / 1020, below = 0;
            if (cover < 1)
                below = (1 - cover) *
                        shadow((float(x) + 0.5f) / float(small.width), (float(y) + 0.5f) / float(small.height));
            if (cover + below <= 0) continue;
            uint8_t* to = small.At(x, y);
            for (int c = 0; c < 3; c++) to[c] = uint8_t(std::min(255.f, float(sum[c]) / 4 / (cover + below)));
            to[3] = uint8_t((cover + below) * 255);
        }
    return small;
}

void Take(const Waiting& picture) {
    const Model& model = *Model::Get(picture.model);
    bool figure = model.FindPart("body") >= 0;
    // Buildings as the player sees them on the land, figures nearer to their eyes.
    Vector3 away = figure ? Vector3{0.42f, 0.34f, 0.84f} : Vector3{-0.5f, 0.66f, -0.75f};
    Quaternion look = Quaternion::Look(-away);
    Matrix4 toEye = Matrix4::Placement(Vector3::Zero, look).Inverse();

    std::vector<DrawItem> items;
    std::vector<Matrix4> places;
    Vector3 low{1e9f, 1e9f, 1e9f}, high = -low;
    for (const Model::Part& part : model.parts) {
        Matrix4 place = Matrix4::Placement(part.position, part.rotation);
        places.push_back(part.parent < 0 ? place : places[size_t(part.parent)] * place);
        if (!part.mesh) continue;
        DrawItem item;
        item.mesh = part.mesh;
        item.material = Material::Standard();
        item.world = places.back();
        items.push_back(item);
        for (const Vertex& corner : part.mesh->vertices) {
            Vector3 point = toEye.Point(item.world.Point(corner.position));
            low = Min(low, point), high = Max(high, point);
        }
    }
    if (items.empty()) return;
    Vector3 center = (low + high) / 2;
    float half = std::max({high.x - low.x, high.y - low.y, 0.1f}) / 2 * 1.07f;
    if (picture.framing.bust && figure) {
        half = (high.y - low.y) * 0.27f;
        center.y = high.y - half * 0.94f;
        center.x = toEye.Point(places[size_t(model.FindPart("body"))].Position()).x;
    }

    int side = int(picture.sprite->rect.width) * 2;
    static Ref<RenderTexture> target;
    if (!target) target = RenderTexture::Make(side, side);
    target->Resize(side, side);
    DrawView view;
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
    float ground = model.bounds.Min().y, near = ground + model.bounds.Size().y * 0.12f;
    for (const DrawItem& item : items)
        for (const Vertex& corner : item.mesh->vertices)
            if (Vector3 point = item.world.Point(corner.position); point.y <= near)
                feetLow = Min(feetLow, point), feetHigh = Max(feetHigh, point);
    Vector3 forward = look * Vector3::Forward;
    Vector3 feet = (feetLow + feetHigh) / 2, reach = (feetHigh - feetLow) / 2;
    float round = std::min(reach.x, reach.z) * 0.9f, soft = half * 0.2f;
    auto shadow = [&](float x, float y) {
        Vector3 point = look * Vector3{center.x + (x * 2 - 1) * half, center.y + (y * 2 - 1) * half, 0};
        point = point + forward * ((ground - point.y) / forward.y) - feet;
        Vector2 out = Max({std::fabs(point.x) - reach.x + round, std::fabs(point.z) - reach.z + round}, Vector2::Zero);
        float part = Clamp01(1 - (out.Length() - round) / soft), rim = std::min({x, 1 - x, y, 1 - y});
        return part * part * 0.42f * Clamp01(rim * 14);
    };
    picture.sprite->texture->Write(int(picture.sprite->rect.x), int(picture.sprite->rect.y),
                                   Shrunk(target->Read(), shadow));
}

}  // namespace

Ref<Sprite> ModelPictures::Get(const std::string& key) {
    for (const Framing& framing : framings) {
        if (!key.starts_with(framing.folder)) continue;
        std::string name = key.substr(std::string_view(framing.folder).size());
        if (!Model::Exists(name)) return {};
        Ref<Sprite> sprite = Place(framing.large ? LargeSide : Side);
        sprite->name = key;
        waiting.push_back({sprite, name, framing});
        return sprite;
    }
    return {};
}

void ModelPictures::TakeWaiting() {
    size_t count = Graphics::Mode() == GraphicsMode::Window ? std::min<size_t>(waiting.size(), AtOnce) : waiting.size();
    for (size_t i = 0; i < count; i++)
        if (waiting[i].sprite) Guard("a model's picture", [&] { Take(waiting[i]); });
    waiting.erase(waiting.begin(), waiting.begin() + long(count));
}

}  // namespace engine
