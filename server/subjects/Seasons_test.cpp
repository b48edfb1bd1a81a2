/*
 * Plays whole seasons by moving the clock by a month and letting the players greet the server
 * again with HomeDataInitDone. The ranks at the end are compared with what each player is told and
 * given, for those who are online, away or in the lowest league.
 */
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Families.h"

TEST(Seasons, EndOnceWithPrizesForTheBestAndANewStart) {
    TestRealm realm;
    TestPlayer anna(realm), ben(realm), cleo(realm);
    // The first greeting only notes the running season. Without it there would be no ended season
    // to pay for later.
    for (auto player : {&anna, &ben, &cleo}) player->Ask("HomeDataInitDone");
    std::string family;
    anna.Change([&](ServerPlayer& player) {
        family = Families::Found(player, {.name = "Night Owls", .tag = "owl", .flag = "round#blue#owl#gold"});
        player.EditFace().rank = 100'000;
    });
    ben.Change([&](ServerPlayer& beginner) { Families::Enter(beginner, family); });
    cleo.Change([](ServerPlayer& player) { player.EditFace().rank = 90'000; });
    realm.clock.Advance(32 * 86'400);
    // Entering a family closes the season first, so Cleo's result is written down without a
    // family, and Anna, who is online, hears of the end.
    cleo.Change([&](ServerPlayer& late) { Families::Enter(late, family); });
    Json end = anna.Pushed("SeasonEnd");
    EXPECT_EQ(end["globalPlace"].Int(), 1);
    EXPECT_EQ(end["rank"].Int(), 100'000);
    EXPECT_TRUE(end["rankChanged"].Bool());
    // Only the new rank is cut to the start of the top league; the rank told above is still the
    // one at the end.
    EXPECT_EQ(end["newRank"].Int(), 2950);
    EXPECT_EQ(end["specialBuildings"][0]["id"].Text(), "6006");
    EXPECT_EQ(anna.Get<PurseState>().items.Get("70085", 0), 1);
    ben.Ask("HomeDataInitDone");
    EXPECT_EQ(ben.Get<PurseState>().items.Get("70085", 0), 1);  // the family's flag
    cleo.Ask("HomeDataInitDone");
    EXPECT_EQ(cleo.Pushed("SeasonEnd")["globalPlace"].Int(), 2);  // though Anna has begun lower again
    // She joined after the end and has no share in the flag.
    EXPECT_EQ(cleo.Get<PurseState>().items.Get("70085", 0), 0);

    // The statue can stand on the base, once.
    int place = 0;
    anna.Change([&](ServerPlayer& player) { place = Home::Cells(player).Nearest(0, 3); });
    Json statue = Json::Object("building_id", 6006, "position", place);
    std::string placed = anna.Ask("EnvironmentPurchase", statue)["uniqueId"].Text();
    EXPECT_EQ(anna.Refused("EnvironmentPurchase", statue), "warning_maxBuildings");
    // Removing the statue frees it, so that it can be placed again.
    anna.Ask("RemoveDecoration", Json::Object("object_id", placed));
    anna.Ask("EnvironmentPurchase", statue);

    // A second greeting in the same season must pay nothing.
    int64_t sapphires = anna.Get<PurseState>().sapphires;
    anna.Ask("HomeDataInitDone");
    EXPECT_EQ(anna.Get<PurseState>().sapphires, sapphires);

    // Who is away begins lower, too: nobody stays the first without fighting.
    cleo.Change([](ServerPlayer& player) { player.EditFace().rank = 90'000; });
    // Offline at the end, she is lowered without being greeted, so her prizes wait for her return.
    realm.Leave(cleo.id);
    realm.clock.Advance(31 * 86'400);
    anna.Ask("HomeDataInitDone");
    EXPECT_EQ(anna.Ask("TopRankGlobal")["data"][0]["rank"].Int(), 2950);
    realm.clock.Advance(31 * 86'400);
    anna.Ask("HomeDataInitDone");
    realm.Join(cleo.id);
    cleo.Ask("HomeDataInitDone");
    end = cleo.Pushed("SeasonEnd");
    // Two seasons have ended since. She is paid from the board kept for the season she last saw,
    // which says 90,000, although her own rank has long been 2950.
    EXPECT_EQ(end["rank"].Int(), 90'000) << "in the last season that she played";
    EXPECT_TRUE(end["rankChanged"].Bool());
}

TEST(Seasons, PayForAPlaceInTheLowestLeague) {
    TestRealm realm;
    TestPlayer anna(realm), idle(realm);
    for (auto player : {&anna, &idle}) player->Ask("HomeDataInitDone");
    // Rank 20 is still in the lowest league, but above 0, which is what a prize for the local
    // place needs.
    anna.Change([](ServerPlayer& player) { player.EditFace().rank = 20; });
    realm.clock.Advance(32 * 86'400);
    int64_t sapphires = anna.Get<PurseState>().sapphires;
    for (auto player : {&anna, &idle}) player->Ask("HomeDataInitDone");
    EXPECT_GT(anna.Get<PurseState>().sapphires, sapphires);
    EXPECT_EQ(anna.Pushed("SeasonEnd")["league"].Text(), "rookie");
    // With rank 0 and no family nothing is given, and then no end is announced either.
    EXPECT_TRUE(idle.Pushed("SeasonEnd").IsNone());
}
