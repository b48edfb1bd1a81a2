/*
 * Draws sheets of projectiles and abilities, with a row for each id and six ages of it from left
 * to right, all in one picture. Instead of photographing one shot six times, SaveSheet launches
 * six of a kind at staggered times, so that at the final instant each has the age of its column.
 * SaveEffects cuts the ids into groups of six, and takes those of all pooled projectiles when it
 * is given none.
 */
#include "apps/velmo-picture/Effects.h"

#include "engine/draw/Graphics.h"
#include "game/combat/presentation/abilities/AbilityFields.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/GamePoolingData.h"
#include "game/world/TestHome.h"

using engine::Graphics;

static constexpr int Columns = 6, Rows = 6, Width = 330, Height = 240;
static constexpr float PixelsOfCell = 41;  // as in a battle

static const Map<std::string, std::string> abilities = {
    {"Nuke", "ab_1002"},      {"AbilityRage", "ab_1005"}, {"JumpField", "ab_1007"}, {"TeleportAOE", "ab_1008"},
    {"HealField", "ab_1009"}, {"ShieldField", "ab_1010"}, {"CloneField", "ab_1011"}};

// Ages in seconds, one for each of the Columns. They must rise, since SaveSheet takes the last one
// as the longest.
static List<float> MomentsOf(const std::string& id) {
    if (id == "Nuke") return {0.08f, 0.14f, 0.25f, 0.5f, 1, 2};
    if (abilities.Contains(id)) return {0.1f, 0.3f, 1, 3, 8.4f, 9.6f};
    return {0.04f, 0.12f, 0.2f, 0.32f, 0.5f, 0.8f};
}

static void Launch(const std::string& id, const Vector3& place, const Vector3& right) {
    auto shot = Projectile::New(id);
    if (!shot) return;
    // Abilities go off on the spot, without a flight.
    if (auto ability = abilities.Find(id)) {
        shot->Initialize(place);
        shot->RunAbilityRoutine(place, {Database::Characters()->GetAbilityData(*ability)->realData, 1}, 0);
        return;
    }
    bool falls = id == "FLYING_WHALE_SHOOT" || id == "MiscMedpackFall";
    // Falling shots start 4 above the place and land on it. The others cross it from 3 on the left
    // to 3 on the right, along the picture's horizontal.
    Vector3 muzzle = place + (falls ? Vector3{0, 4, 0} : Vector3{0, 0.8f, 0} - right * 3);
    shot->Initialize(muzzle)->SetTargetPosition(place + (falls ? Vector3() : right * 3 + Vector3{0, 0.5f, 0}));
    shot->SetTravelTime(id == "MORTAR_SHOOT" ? 0.7f : 0.3f)->Release();
}

// A meadow far from the base, seen as a battle is.
static void LookAt(const Vector3& middle) {
    auto ground = SceneObject::MakeWith<engine::MeshRenderer>("ground");
    ground->mesh = engine::Mesh::Plane();
    ground->tint = Color::Parse("#8DB654");
    ground->Object()->SetPosition(middle);
    ground->Object()->SetLocalScale(200);
    auto camera = Camera::Main();
    // The angle that fits the picture's height at a distance of 100: 1440 pixels / 41 are about 35
    // cells, and half of that over 100 gives about 19.9 degrees. The 100 must match the one in the
    // camera's position below.
    camera->fieldOfView = 2 * std::atan(Rows * Height / PixelsOfCell / 2 / 100) * 180 / Pi;
    camera->Object()->SetParent(nullptr);
    camera->Object()->SetEuler({42, 45, 0});
    camera->Object()->SetPosition(middle - camera->Object()->Forward() * 100);
}

static std::string SaveSheet(const List<std::string>& ids, int number) {
    TestHome home(Columns * Width, Rows * Height);
    home.root->SetActive(false);
    struct Start {
        float at;
        std::string id;
        Vector3 place;
    };
    List<Start> starts;
    constexpr float sine = 0.67f;  // of the camera's tilt
    // Right and down are turned by the same 45 degrees as the camera, so they run along the
    // picture's edges.
    Vector3 right = Quaternion::Euler({0, 45, 0}) * Vector3::Right, middle{1000, 0, 0};
    Vector3 down = Quaternion::Euler({0, 45, 0}) * Vector3::Back;
    LookAt(middle);
    float end = 0;
    for (auto& id : ids) end = std::max(end, MomentsOf(id).Last());
    for (int row = 0; row < ids.Count(); row++)
        for (int column = 0; column < Columns; column++) {
            // Columns lie about 7.2 cells apart (0.9 * 330 / 41) and rows about 8.7 (240 / 41 /
            // 0.67), because the tilt shortens depth on the ground. Centring counts all six rows,
            // so a short sheet fills from the top.
            Vector3 place = middle + right * ((float(column) - (Columns - 1) / 2.0f) * 0.9f * Width / PixelsOfCell) +
                            down * ((float(row) - (Rows - 1) / 2.0f) * Height / PixelsOfCell / sine);
            // On a sheet that ends at 0.8, the shot of age 0.04 starts at 0.76 and that of age 0.8
            // at once.
            starts.Add({end - MomentsOf(ids[row])[column], ids[row], place});
        }
    for (float now = 0; now < end; now += 0.02f) {
        // One step's span ends where the next begins, so each start is launched once.
        for (auto& start : starts)
            if (start.at >= now && start.at < now + 0.02f)
                Guard(start.id, [&] { Launch(start.id, start.place, right); });
        home.Wait(0.02f);
    }
    std::string file = Format("out/effects-{0}.png", number);
    Graphics::SavePicture(file);
    return file;
}

static List<std::string> AllIds() {
    TestHome home;
    List<std::string> ids;
    for (auto& entry : Database::GamePoolingData()->Objects)
        if (entry.Prefab && entry.Prefab->Get<ProjectileBase>()) ids.Add(entry.Id());
    return ids;
}

List<std::string> SaveEffects(const List<std::string>& poolIds) {
    List<std::string> files, ids = poolIds;
    if (Graphics::Start(engine::GraphicsMode::Offscreen, Columns * Width, Rows * Height) ==
        engine::GraphicsMode::Headless)
        return files;
    if (ids.Empty()) ids = AllIds();
    for (int i = 0; i < ids.Count(); i += Rows) {
        List<std::string> sheet;
        // Fourteen ids give sheets of 6, 6 and 2, numbered 1 to 3.
        for (int k = i; k < std::min(i + Rows, ids.Count()); k++) sheet.Add(ids[k]);
        files.Add(SaveSheet(sheet, i / Rows + 1));
        std::printf("%s: %s\n", files.Last().c_str(), Join(", ", sheet).c_str());
    }
    Graphics::Stop();
    return files;
}
