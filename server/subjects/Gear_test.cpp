/*
 * Tests what the gunsmith does to a piece of gear: upgrading, recalibrating and scrapping it, and
 * making material. Each test builds a realm of its own with one player, whose weapon is named by
 * the id in `blade`. Requests go in through `Ask` or `Refused`, and the results are read back from
 * the gear and purse states, so both the answer and what was stored are checked.
 */
#include "server/subjects/Gear.h"

#include "game/rules/Buildings.h"
#include "game/rules/Gear.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"

namespace {
struct Gunsmith : TestRealm {
    TestPlayer anna{*this};
    std::string blade;  // an epic weapon

    // The gunsmith's level 2 sets the limits that the tests run into: the blade gets to level 3
    // and no further, and legendary material is refused.
    Gunsmith() {
        anna.Change([&](ServerPlayer& player) {
            for (auto& building : player.Edit<HomeState>().buildings)
                if (building.id == Rules::Headquarters) building.level = 6;
            player.Edit<HomeState>().buildings.Add({.id = Rules::Gunsmith, .uniqueId = "gunsmith", .level = 2});
            Purse::GrantItem(player, "19", 100);
            blade = Gear::Add(player, 50014).id;
        });
    }
    // Looks the blade up anew and returns a copy, so a piece taken before a request keeps its old
    // values.
    GearPiece Piece() {
        return *anna.Get<GearState>().pieces.Find([&](auto& each) { return each.id == blade; });
    }
    int Held(const std::string& id) { return anna.Get<PurseState>().items.Get(id, 0); }
    Json Blade() { return Json::Object("attachmentId", blade); }
};
}  // namespace

TEST(Gunsmith, MakesGearBetterForItsPriceUpToItsOwnLevel) {
    Gunsmith gunsmith;
    for (int level : {2, 3}) {
        Json answer = gunsmith.anna.Ask("UpgradeAttachment", gunsmith.Blade());
        EXPECT_EQ(answer["result"].Text(), "upgrade");
        EXPECT_EQ(gunsmith.Piece().level, level);
    }
    EXPECT_EQ(gunsmith.Held("19"), 100 - 6 - 9);  // what the tables ask at levels 1 and 2
    // The refused third upgrade must cost nothing: 100 - 15 leaves 85 before and after it.
    EXPECT_EQ(gunsmith.anna.Refused("UpgradeAttachment", gunsmith.Blade()), Rules::GunsmithTooLow);
    EXPECT_EQ(gunsmith.Held("19"), 85);
}

TEST(Gunsmith, RecalibratesEachExtraForOneCoin) {
    Gunsmith gunsmith;
    auto extras = gunsmith.Piece().subStats;
    ASSERT_EQ(extras.Count(), 3);
    gunsmith.anna.Change([](ServerPlayer& player) { Purse::GrantItem(player, "104", 6); });
    auto wish = [&](const List<std::string>& keys) {
        Json subStats = Json::List();
        for (auto& key : keys) subStats.Add(Json::Object("key", key, "coin", 104));
        return Json::Object("attachmentId", gunsmith.blade, "subStats", subStats);
    };
    // Two extras for one coin each leave 4 of the 6 coins, and the third extra, not in the
    // request, keeps its 0.02.
    Json answer = gunsmith.anna.Ask("RecalibrateAttachment", wish({extras[0].key, extras[1].key}));
    EXPECT_GE(answer["subStats"][0]["newValue"].Float(), 0.04f);  // a star coin gives nothing common
    EXPECT_EQ(gunsmith.Piece().subStats[0].value, answer["subStats"][0]["newValue"].Float());
    EXPECT_EQ(gunsmith.Piece().subStats[2].value, 0.02f);
    EXPECT_EQ(gunsmith.Held("104"), 4);
    // The same extra twice in one request is refused.
    EXPECT_EQ(gunsmith.anna.Refused("RecalibrateAttachment", wish({extras[0].key, extras[0].key})), "NOT_ALLOWED");
    // These four use up the last 4 coins. One more is granted so that the next refusal comes from
    // the rolls and not from an empty purse, and that coin must still be there afterwards.
    for (int i = 0; i < 4; i++) gunsmith.anna.Ask("RecalibrateAttachment", wish({extras[2].key}));
    gunsmith.anna.Change([](ServerPlayer& player) { Purse::GrantItem(player, "104", 1); });
    EXPECT_EQ(gunsmith.anna.Refused("RecalibrateAttachment", wish({extras[2].key})), "NO_ROLLS_LEFT");
    EXPECT_EQ(gunsmith.Held("104"), 1);
}

TEST(Gunsmith, TakesGearApartOnceAndMakesBetterMaterial) {
    Gunsmith gunsmith;
    // Naming the piece twice must not pay twice, and the refusal leaves it in place, as the next
    // request still scraps it.
    EXPECT_EQ(
        gunsmith.anna.Refused("ScrapAttachment",
                              Json::Object("attachmentId", Json::Parse(Format(R"(["{0}", "{0}"])", gunsmith.blade)))),
        "NOT_FOUND");
    Json answer = gunsmith.anna.Ask("ScrapAttachment", gunsmith.Blade());
    // How the 3 are split between tokens and coins is left open; only the sum is fixed, so the
    // purse goes from 100 to 103 in all.
    EXPECT_EQ(answer["tokens"][0]["amount"].Int() + answer["coins"][0]["amount"].Int(), 3);
    EXPECT_EQ(gunsmith.Held("19") + gunsmith.Held("103"), 103);
    EXPECT_EQ(gunsmith.anna.Refused("ScrapAttachment", gunsmith.Blade()), "NOT_FOUND");

    gunsmith.anna.Change([](ServerPlayer& player) { Purse::GrantItem(player, "9", 9); });
    EXPECT_EQ(gunsmith.anna.Ask("CraftMaterial", Json::Object("rarity", "rare"))["itemId"].Text(), "18");
    EXPECT_EQ(gunsmith.anna.Refused("MergeMaterial", Json::Object("itemId", 9)), "NOT_ENOUGH_RESOURCES");
    EXPECT_EQ(gunsmith.anna.Refused("CraftMaterial", Json::Object("rarity", "legendary")), Rules::GunsmithTooLow);
    // Weighing item 9 tenfold checks both balances in one number: four of item 9 and one of item
    // 18 give 4 * 10 + 1 = 41. The two refusals before it must have taken nothing.
    EXPECT_EQ(gunsmith.Held("9") * 10 + gunsmith.Held("18"), 41);
}
