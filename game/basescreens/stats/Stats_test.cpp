/*
 * Checks what the rows show, at two depths. Shown opens a single row by itself with a definition
 * and no placed building, which suits tests of titles, numbers and of which building has which
 * row. RowsOf and the consumable test open the whole info window in a test home, so the choice of
 * rows and the live bonus take part too. A last test reads the bonuses of a replay from text and
 * applies them to troops and heroes. The expected words are those of the English texts, so a
 * changed translation can break a test.
 */
#include <gtest/gtest.h>

#include "game/army/StatsManager.h"
#include "game/army/SubStatsManager.h"
#include "game/basescreens/buildings/UIWindowInfo.h"
#include "game/basescreens/stats/GeneralStats.h"
#include "game/combat/presentation/ActiveCombatStats.h"
#include "game/combat/sim/records/UnitTypes.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/world/TestHome.h"

// What a row shows of a building at a level: "title: value increase", or nothing.
template <class Row>
static std::string Shown(int building, int level, OpenType openType = OpenType::Info) {
    auto row = SceneObject::MakeWith<Row>("row");
    // A row made in code has no layout to give it labels, so the three that are read below are
    // made by hand. No fill bar is made, and the row must cope without one.
    for (auto* label : {&row->_textTitle, &row->_textProgressAmount, &row->_textUpgradeAmount})
        *label = SceneObject::Make("label", row->Object())->template Need<Label>();
    // Must come before Open, because the row asks for the open type while it writes its values.
    row->SetOpenType(openType);
    row->Open(Database::Buildings()->GetBuildingDataById(building), {}, level);
    if (!row->Object()->IsActive()) return "";
    std::string increase = row->_textUpgradeAmount->Text();
    // Keeps the increase just up to the end of its opening colour tag, so a test sees that there
    // is one but not how much. Without an increase find gives npos, and npos + 1 wraps to 0, which
    // leaves an empty string.
    return row->_textTitle->Text() + ": " + row->_textProgressAmount->Text() +
           increase.substr(0, increase.find('>') + 1);
}

TEST(BuildingStats, EachRowKnowsItsBuildings) {
    TestHome home;
    constexpr int Headquarters = 5000, Altar = 5600, Camp = 5112, Turret = 5300, Rig = 5210, HeavyMine = 5209;
    constexpr int AirSweeper = 5317, DroneTrap = 5405, Mine = 5400;
    auto text = [](const BuildingData& data, int level) { return ToText(data.GetLevelData(level)->hitpoints); };
    auto headquarters = Database::Buildings()->GetBuildingDataById(Headquarters);
    // The separators of thousands are taken out, since ToText writes the plain number.
    EXPECT_EQ(Replace(Shown<UIStatsHitpoints>(Headquarters, 2), ",", ""), "Hit points: " + text(*headquarters, 2));
    EXPECT_EQ(Shown<UIStatsHitpoints>(Altar, 1), "");
    EXPECT_TRUE(Shown<UIStatsPedestal>(Altar, 1).starts_with("Hit points of the altar: "));
    EXPECT_EQ(Shown<UIStatsPedestal>(Headquarters, 1), "");
    // The one case here opened as an upgrade: the colour tag is the sign of an increase.
    EXPECT_TRUE(Contains(Shown<UIStatsHitpoints>(Turret, 1, OpenType::Upgrade), "<color"));
    EXPECT_EQ(Shown<UIStatUnitCapacity>(Camp, 2), "Room for troops: 25") << "what a new one brings";
    EXPECT_EQ(Shown<UIStatUnitCapacity>(Turret, 1), "");
    EXPECT_TRUE(Contains(Shown<UIStatsProducerRate>(Rig, 1), " an hour"));
    EXPECT_TRUE(Shown<UIStatsDamage>(Turret, 1).starts_with("Damage a second: "));
    EXPECT_EQ(Shown<UIStatsDamage>(HeavyMine, 1), "Damage: 120") << "it goes off once";
    EXPECT_EQ(Shown<UIStatsDamage>(AirSweeper, 1), "") << "it only pushes";
    EXPECT_EQ(Shown<UIStatDefenseTriggerRadius>(DroneTrap, 1), "Notices enemies at: 4");
    EXPECT_EQ(Shown<UIStatDamageRadius>(Mine, 1), "Radius of the blast: 2.5");

    auto most = Managers::Stats();
    EXPECT_GT(most->GetMaximumStatBytype(AbsoluteMaximumStatsType::Weapon, DisplayStatType::WeaponDamage), 0);
    // Asking for a range among armour is an error and must not pass quietly as a maximum of 0.
    EXPECT_THROW(most->GetMaximumStatBytype(AbsoluteMaximumStatsType::Armor, DisplayStatType::Range), Error);
}

// The titles that a building's window shows.
static List<std::string> RowsOf(TestHome& home, int building) {
    home.Window<UIWindowInfo>()->Open(Database::Buildings()->GetBuildingDataById(building), 1, nullptr);
    // Gives the window time to build its rows before they are read.
    home.Wait(0.1f);
    List<std::string> titles;
    for (auto& row : home.Window<UIWindowInfo>()->ViewInstance<UIBuildingInfoView>()->_stats->_stats)
        if (row && row->Object()->IsSelfActive()) titles.Add(row->_textTitle->Text());
    return titles;
}
TEST(BuildingStats, TellWhoComesOutOfABarracksAndWhatASecondModeDoes) {
    TestHome home;
    constexpr int Barracks = 5309, ShiftCannon = 5315, InfernalTower = 5318, Hideout = 5113, Turret = 5300, Mine = 5400;
    // The rows hold translated titles, so the key is translated as well before comparing.
    auto isTold = [&](int building, const char* title) { return RowsOf(home, building).Contains(Words(title)); };
    for (auto title : {"unitAmount", "unitLevel", "spawn_interval"}) {
        EXPECT_TRUE(isTold(Barracks, title)) << title;
        EXPECT_FALSE(isTold(Hideout, title)) << title;
    }
    EXPECT_TRUE(isTold(ShiftCannon, "hybrid_range") && isTold(ShiftCannon, "hybrid_targets"));
    EXPECT_TRUE(isTold(InfernalTower, "hybrid_maxTargets"));
    // Searches the shown titles for the phrase instead of listing keys, so a row of any second
    // mode on a plain building fails the test.
    for (int plain : {Turret, Mine})
        EXPECT_FALSE(RowsOf(home, plain).Any([](auto& title) { return Contains(title, "second mode"); })) << plain;
}

TEST(BuildingStats, ShowWhatAConsumableAddsToACollector) {
    TestHome home;
    auto used = New<UserConsumableData>();
    used->type = int(MarketPlaceDatabase::ConsumableType::GoldCollector);
    used->configId = 6001;
    // In percent: ProductionBonus divides it by 100, and the row writes 0.25 as +25%. The test
    // thus also expects no gold bonus from the world itself.
    used->valueEffect = 25;
    // The end must lie ahead of the game's clock for the consumable to be still at work.
    used->durationEndAt = TimeHelper::GameTimestamp() + 60'000;
    // Added before the window opens, because the row works out its bonus when it is opened.
    Managers::Consumables()->UserConsumableDatas.Add(used);
    auto mill = home.Find(5201);
    home.Window<UIWindowInfo>()->Open(mill->buildingData, 1, mill);
    home.Wait(0.1f);
    auto rate = home.root->GetBelow<UIStatsProducerRate>();
    EXPECT_EQ(rate->bonusText->Text(), "+25%");
    EXPECT_TRUE(rate->_fillBar->Boost && rate->_fillBar->Boost->Object()->IsActive());
    auto info = home.Window<UIWindowInfo>()->ViewInstance<UIBuildingInfoView>()->consumableBonusInfo;
    // This text does not follow the 25 and the end time set above: it tells 50% and 4h.
    EXPECT_EQ(info->descriptionText->Text(), "Gold collectors make 50% more for 4h.");
}

TEST(SubStats, ServeWhomTheirNamesSay) {
    TestGround ground;
    // The spaces around names and numbers are there on purpose. "broken" has no value and "much"
    // is no number; both entries must be dropped without harm to the others.
    SubStatsManager::InitCombatSubStatsForReplay(
        " tank_hero_hp , 0.5; all_troop_hp,0.1;air_troop_dps, 0.2; broken; ground_troop_dps, much;");
    // Starts from 100 for both values, so a result reads as a percentage: "110 100" is a tenth
    // more hit points and the same damage.
    auto raised = [](MovementType movement, CharacterGroup group, CapoClassType type = CapoClassType::None) {
        ActiveCombatStats stats;
        stats.MaxHitpoints = stats.Damage = 100;
        SubStatsManager::ModifyStats(stats, movement, group, false, type);
        return Format("{0:0} {1:0}", stats.Hitpoints, stats.Damage);
    };
    EXPECT_EQ(raised(MovementType::Ground, CharacterGroup::Infantry), "110 100");
    // Two bonuses meet here: 0.1 for all troops on hit points and 0.2 for air troops on damage.
    EXPECT_EQ(raised(MovementType::Air, CharacterGroup::AircraftAndVehicles), "110 120");
    // A hero is no troop: it gets the 0.5 of its class, but neither the 0.1 for all troops nor the
    // 0.2 for those in the air.
    EXPECT_EQ(raised(MovementType::Air, CharacterGroup::Hero, CapoClassType::Tank), "150 100");
    EXPECT_EQ(raised(MovementType::Ground, CharacterGroup::Hero, CapoClassType::Assault), "100 100");
    std::string written = SubStatsManager::GetReplayJSON();
    // What is written back holds the three entries that could be read, in their order and with
    // even spacing.
    EXPECT_EQ(written, "tank_hero_hp, 0.5; all_troop_hp, 0.1; air_troop_dps, 0.2");
}
