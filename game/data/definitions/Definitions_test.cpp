/*
 * Checks the shipped building and character definitions against the classes, models and battle
 * tables they depend on. The first test loads each template and look and demands a silent log; the
 * second compares what the definitions say about targets and movement with the records the battle
 * uses.
 */
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/sim/objects/CombatTables.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/world/objects/Building.h"

// Content names these classes and templates by text; a wrong one would show only when somebody places the building.
TEST(Definitions, EverythingThatIsPlacedHasItsClassAndItsLooks) {
    // Starts before the databases are fetched, so that messages from loading them are caught as
    // well.
    Log::Capture log;
    auto buildings = engine::AssetStore::Get<BuildingDatabase>("Buildings");
    // Without this an empty database would pass, since the loops below would check nothing.
    ASSERT_GT(buildings->AllBuildings.Count(), 50);
    for (auto& data : buildings->AllBuildings) {
        EXPECT_TRUE(data->_prefab && data->_prefab->Get<Velmo::Building>()) << data->id();
        EXPECT_FALSE(data->LevelPrefabRefs.Empty()) << data->id();
        for (auto& look : data->LevelPrefabRefs)
            EXPECT_TRUE(look.LoadNow() && look.Asset()->Get<BuildingRenderer>()) << look.key;
    }
    auto characters = engine::AssetStore::Get<CharacterDatabase>("Characters");
    for (auto list : {&characters->HeroListData, &characters->FollowerListData, &characters->MachineryListData})
        for (auto& data : *list) {
            // Works both ways: a hero must have the Hero class, and anyone else must not.
            EXPECT_EQ(data->_prefab->Get<Hero>() != nullptr, data->IsHero()) << data->id();
            for (auto& look : data->LevelPrefabs) EXPECT_TRUE(look->Get<CharacterLevelRenderer>()) << data->id();
        }
    EXPECT_EQ(log.Text(), "");
}

// What the cards of units and defences promise, and what the battle has in its own tables.
TEST(Definitions, PromiseWhatTheBattleDoes) {
    for (auto& data : engine::AssetStore::Get<BuildingDatabase>("Buildings")->AllBuildings)
        if (data->IsDefenseData()) {
            auto battle = ExtraBuildingData::Of(data->id());
            EXPECT_EQ(data->defenseType(), battle.targetType) << data->id();
            // Compared inside EXPECT_TRUE, with ToText supplying a readable name when the types
            // differ.
            EXPECT_TRUE(data->buildingType == battle.type) << data->id() << " fights as " << ToText(battle.type);
        }
    for (auto& data : engine::AssetStore::Get<CharacterDatabase>("Characters")->GetAllCharacterDatas()) {
        // The record is dereferenced at once, so each character needs one in the battle's tables.
        auto& battle = *ExtraUnitData::Of(data->id());
        EXPECT_EQ(data->attackType(), battle.targetType) << data->id();
        EXPECT_EQ(data->movementType(), battle.movement) << data->id();
    }
}
