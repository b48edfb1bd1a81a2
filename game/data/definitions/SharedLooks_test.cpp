/*
 * Checks the shared templates, materials and avatars against the content that the running game
 * loads. The fixture starts an interface scene and fetches the prefab database, and its Build
 * helper makes buildings with just the data that a lookup reads. Some tests rename templates or
 * replace lists to make a choice visible, then compare names or references. Expected values sit on
 * the edges of ranges, so a shifted limit shows up.
 */
#include "engine/content/Content.h"
#include "engine/draw/Renderers.h"
#include "game/basescreens/selection/ResourceCollector.h"
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/combat/presentation/widgets/RangeCircles.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/AvatarDatabase.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/ui/InterfaceScene.h"
#include "game/world/buildings/Headquarters.h"
#include "game/world/buildings/Producer.h"
#include "game/world/defence/Barrier.h"
#include "game/world/grid/World.h"

// The shared templates, materials and pictures, as the running game finds them.
struct SharedLooks : testing::Test {
    // Declared before prefabs because members are initialised in this order, so the scene exists
    // when the database is fetched.
    InterfaceScene scene;
    Ptr<PrefabDatabase> prefabs = Database::PrefabsS();

    // T selects the class, which matters where GetFoundation goes by class and not by
    // buildingType, as for Barrier.
    template <class T = Velmo::Building>
    Ptr<T> Build(BuildingType type, int size = 3) {
        auto building = SceneObject::MakeWith<T>(ToText(type));
        // Each building gets a data asset of its own, so setting its size cannot alter shared
        // content.
        building->buildingData = engine::Asset::Create<BuildingData>();
        building->buildingData->buildingType = type;
        building->buildingData->_size = size;
        return building;
    }
};

// Turns null into a readable word, so a missing object compares like any other name.
static std::string NameOf(Ptr<SceneObject> object) { return object ? object->name : "none"; }

TEST_F(SharedLooks, StandOnTheGroundOfTheirSize) {
    // GetFoundation returns copies, which cannot be compared with their templates by reference;
    // the names carried over to the copies tell them apart.
    prefabs->_foundation2->name = "two";
    prefabs->_foundationCore->name = "core";
    // Size 5 lies outside the table of sizes, so this passes only if the headquarters is
    // recognised first.
    EXPECT_EQ(NameOf(prefabs->GetFoundation(Build<Velmo::Headquarters>(BuildingType::VelmoHeadquarters, 5))), "core");
    EXPECT_EQ(NameOf(prefabs->GetFoundation(Build(BuildingType::VelmoLaboratory, 2))), "two");
    // One past the largest size that has a foundation.
    EXPECT_EQ(NameOf(prefabs->GetFoundation(Build(BuildingType::VelmoLaboratory, 4))), "none");
    // Size 1 would have a foundation, so the null comes from the barrier check.
    EXPECT_EQ(NameOf(prefabs->GetFoundation(Build<Barrier>(BuildingType::VelmoWall, 1))), "none");
}

TEST_F(SharedLooks, LeaveTheRubbleOfTheirKind) {
    const int storage = 5200, turret = 5300, wall = 5305;
    // The stats must be registered first, since GetRubblePrefab returns null for an id without
    // them, as 77 shows.
    for (int id : {storage, turret, wall})
        CombatTableManager::AddBuilding(engine::Content::ReadText(Format("config/buildings/{0}.json", id)));
    EXPECT_FALSE(prefabs->GetRubblePrefab(77));
    // The templates themselves come back here, so they can be compared directly.
    EXPECT_EQ(prefabs->GetRubblePrefab(storage), prefabs->Rubble_3);
    EXPECT_EQ(prefabs->GetRubblePrefab(turret), prefabs->Rubble_3_def);
    EXPECT_EQ(prefabs->GetRubblePrefab(wall), prefabs->_wallRubble1);
    auto special = SceneObject::Make("special");
    // The storage stands in both entries, the second without a prefab. Getting the first one's
    // object proves that the search stops at the first match.
    prefabs->listOfBuildingRubbles = {{{storage, wall}, special}, {{storage}, nullptr}};
    EXPECT_EQ(prefabs->GetRubblePrefab(storage), special);
}

TEST_F(SharedLooks, MakeEffectsOfTheirKind) {
    // Covers both ends of the hero range: 7999 and 9000 fall just outside, 8000 and 8999 just
    // inside. The last row shows that a hero of one's own gets no circle.
    for (auto& [unit, enemy, made] : {std::tuple(7999, true, false),
                                      {8000, true, true},
                                      {8999, true, true},
                                      {9000, true, false},
                                      {8500, false, false}})
        EXPECT_EQ(prefabs->CreateUnderCircle(unit, enemy) != nullptr, made) << unit;
    EXPECT_FALSE(prefabs->CreateQuickParticle(QuickParticleType::None));
    auto parent = SceneObject::Make("parent");
    auto zap = prefabs->CreateQuickParticle(QuickParticleType::ShockZap, parent);
    // Confirms that the dictionary key and the id in the content agree.
    EXPECT_EQ(zap->id, int(QuickParticleType::ShockZap));
    EXPECT_EQ(zap->Object()->Parent(), parent);
    auto range = prefabs->CreateRangeRenderer(Vector3{3, 0, 4});
    // Without a parent the local position given to Make is also the world position.
    EXPECT_EQ(range->Object()->Position(), (Vector3{3, 0, 4}));
    EXPECT_TRUE(range->_min && range->_max && range->rotatable120Angle);
}

TEST_F(SharedLooks, GreyOutLargeAvatarsByTheirOwnMaterial) {
    auto materials = Database::Materials();
    auto icon = SceneObject::MakeWith<Image>("icon");
    // The large material applies from a width of 512, so 511 is the last that must not get it.
    for (int width : {511, 512}) {
        icon->SetSprite(engine::Sprite::Make(engine::Texture::Make(width, 4)));
        // A new material for each width makes the comparison by reference unambiguous.
        materials->AnimatedAvatarGrayscale = Material::Make("Grayscale", "large");
        materials->SetItemGrayscale(icon, true);
        EXPECT_EQ(icon->GetMaterial() == materials->AnimatedAvatarGrayscale, width == 512);
    }
    EXPECT_TRUE(materials->GetRangeMaterialByName("red") &&
                materials->rimSettings.Contains(VisualUnitEffectType::Rage));
}

TEST_F(SharedLooks, UnlockAvatarsWithTheirUnit) {
    // Removes any laboratory that the scene may bring along, so the first check starts from a
    // locked state.
    scene.hub->PrimaryWorld()->ClearBuildings();
    auto avatars = Database::Avatars();
    // Both names have an entry with 1, but only mira also has one with 8000, and this separates
    // the results below.
    avatars->listOfAvatars = {{"mira", 1}, {"mira", 8000}, {"nobody", 1}};
    EXPECT_FALSE(avatars->IsAvatarUnitUnlocked("mira"));  // without a laboratory
    auto laboratory = Build(BuildingType::VelmoLaboratory);
    scene.hub->PrimaryWorld()->buildingsCache.Add(laboratory);
    // High enough that the laboratory's level does not hold back the unlock.
    laboratory->_level = 99;
    EXPECT_TRUE(avatars->IsAvatarUnitUnlocked("mira"));
    EXPECT_FALSE(avatars->IsAvatarUnitUnlocked("nobody"));
    EXPECT_EQ(avatars->OnGetUnlockStr("mira"), "Comes with Mira.");
    // An avatar without a unit to unlock it gives an empty text, not an error.
    EXPECT_EQ(avatars->OnGetUnlockStr("nobody"), "");
}
