/*
 * Checks what players see of each other: frames and best ranks, likes, the army on a visited base,
 * places on the boards, and uploaded pictures. Changes are made by one player and mostly read
 * through the requests of another. What no request offers is set up or read inside the realm,
 * through Change or Run.
 */
#include "base/Digest.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Families.h"
#include "server/subjects/Leagues.h"
#include "server/subjects/Neighbours.h"
#include "server/subjects/Uploads.h"

TEST(Profiles, ALeaguePaysOnceAndItsFrameIsSeenByOthers) {
    TestRealm realm;
    TestPlayer anna(realm), ben(realm);
    // Moves the rank by a difference, not to a value, and returns the sapphires that she has
    // afterwards.
    auto move = [&](int change) {
        anna.Change([&](ServerPlayer& player) { Leagues::ChangeRank(player, change); });
        return anna.Get<PurseState>().sapphires;
    };
    Json frame = Json::Object("avatarFrameId", "31001");
    EXPECT_EQ(anna.Refused("SetAvatarFrame", frame), "REQUIREMENT_MISSING");
    int64_t before = anna.Get<PurseState>().sapphires;
    // The prize lies at 200: 199 pays nothing and one more pays 20. Falling to 100 and climbing
    // back to 200 pays nothing again.
    EXPECT_EQ(move(199), before);
    EXPECT_EQ(move(1), before + 20);
    move(-100);
    EXPECT_EQ(move(100), before + 20);
    // The same request was refused at the start; the league has brought the frame since.
    anna.Ask("SetAvatarFrame", frame);

    ben.Ask("LikeBase", Json::Object("userId", anna.id));
    ben.Ask("LikeBase", Json::Object("userId", anna.id));
    Json seen = ben.Ask("ViewUser", Json::Object("userId", anna.id));
    EXPECT_EQ(seen["avatarFrame"].Text(), "31001");
    EXPECT_EQ(seen["rank"]["best"].Int(), 200);
    EXPECT_EQ(seen["baseLikes"].Int(), 1);
}

TEST(Profiles, GuestsSeeTheArmyAndLikeABaseOnce) {
    TestRealm realm;
    TestPlayer anna(realm), ben(realm);
    Json who = Json::Object("userId", anna.id), base = ben.Ask("GetUserMap", who);
    EXPECT_GT(base["unitsVisit"][0]["amount"].Int(), 0);
    EXPECT_FALSE(base["isBaseLiked"].Bool());
    ben.Ask("LikeBase", who);
    EXPECT_TRUE(ben.Ask("GetUserMap", who)["isBaseLiked"].Bool());

    // A neighbour whom the server moves in must have an army to show, just like a player who
    // joined.
    realm.Run([&] { who.Set("userId", Neighbours::MoveIn(realm, 5).id); });
    EXPECT_GT(ben.Ask("GetUserMap", who)["unitsVisit"][0]["amount"].Int(), 0);
}

TEST(Profiles, ThePlaceAmongTenThousandIsTrue) {
    TestRealm realm;
    TestPlayer anna(realm);
    // The outer loop has no step of its own, because the inner one moves rank on by 100 in each
    // Run.
    for (int rank = 0; rank < 10000;)  // few at a time: a new player's tag differs from those that are written
        realm.Run([&] {
            for (int last = rank + 100; rank < last; rank++) {
                auto& face = realm.CreatePlayer().EditFace();
                face.rank = rank;
                // Odd ranks are in DE and even ones in FR, so the local board is about half as
                // dense as the global one.
                face.country = rank % 2 ? "DE" : "FR";
            }
        });
    anna.Change([](ServerPlayer& player) {
        // Nine others, 9991 to 9999, stand above 9990, but only five of them are in DE. So the
        // global place must be the larger number. Places on these boards count from 0 and serve as
        // the index into data.
        Leagues::ChangeRank(player, 9990);
        player.EditFace().country = "DE";
    });
    int places[2], number = 0;
    for (const char* type : {"global", "local"}) {
        Json board = anna.Ask("TopRankGlobal", Json::Object("type", type));
        int place = places[number++] = board["currentPosition"].Int();
        EXPECT_EQ(board["data"].Count(), 100);
        EXPECT_EQ(board["data"][place]["id"].Text(), anna.id);
        EXPECT_EQ(board["data"][place]["position"].Int(), place);
    }
    EXPECT_GT(places[0], places[1]);
}

TEST(Profiles, KeepsPicturesOfPlayersAndNothingElse) {
    TestRealm realm;
    realm.address = "http://old:1";
    TestPlayer anna(realm);
    // The length is given because the bytes contain zeros, at which the text would end otherwise.
    std::string jpeg = std::string("\xFF\xD8\xFF\xC0\x00\x11\x08\x01\x00\x01\x00", 11) + "picture";
    auto send = [&](const std::string& file, const char* path = "/user/avatar") {
        std::string form =
            "--x\r\nContent-Disposition: form-data; name=\"width\"\r\n\r\n256\r\n--x\r\nContent-Disposition: "
            "form-data; name=\"file\"\r\n\r\n" +
            file + "\r\n--x--\r\n";
        return anna.Send(path, form, "multipart/form-data; boundary=x");
    };
    EXPECT_EQ(send("<script>")["message"].Text(), "INVALID_REQUEST");
    std::string link = send(jpeg)["url"].Text();
    EXPECT_EQ(anna.Pushed("SetAvatar")["avatar"].Text(), link);
    // With the first picture these make five; the sixth on the same day is turned away.
    for (int i = 0; i < 4; i++) send(jpeg);
    EXPECT_EQ(send(jpeg)["message"].Text(), "enough_for_today");

    // The family is refused in both cases, so only the reason tells whether the flag was accepted.
    auto found = [&](const std::string& flag) {
        return anna.Refused("CreateSquad", Json::Object("name", "Night Owls", "tag", "OWL", "flag", flag));
    };
    EXPECT_EQ(found("http://elsewhere/picture.jpeg"), "INVALID_REQUEST");
    EXPECT_NE(found(link), "INVALID_REQUEST");

    // A family keeps its flag, however many others somebody tries.
    std::string flag = send(jpeg, "/squad/flag")["url"].Text();
    realm.Run([&] { Families::Found(realm.FindPlayer(anna.id), {.name = "Night Owls", .tag = "OWL", .flag = flag}); });
    // A day passes before each upload, so that the daily limit does not stop them.
    for (int i = 0; i < 12; i++) {
        realm.clock.Advance(86'400);
        send(jpeg, "/squad/flag");
    }
    // A link contains the id of its picture, so instr finds the row that belongs to the family's
    // flag. Of the twelve later pictures ten are left, which makes 11 rows with exactly one match.
    auto kept = realm.database.Ask("SELECT instr(?, id) > 0 FROM picture WHERE owner LIKE '% family'", flag);
    EXPECT_EQ(kept.Count(), 11);
    EXPECT_EQ(kept.CountOf([](auto& row) { return row.Int(0) == 1; }), 1);

    // The server may be found elsewhere later.
    Uploads::Follow(realm);
    // Follow has run under the old address first, so the move to the new one happens between two
    // calls. The avatar that was stored before must be a valid link afterwards.
    realm.address = "http://new:2";
    Uploads::Follow(realm);
    TestPlayer ben(realm);
    std::string avatar;
    realm.Run([&] { avatar = realm.database.One("SELECT avatar FROM player WHERE id = ?", anna.id).Text(0); });
    EXPECT_TRUE(Uploads::IsLink(realm, avatar)) << avatar;
}
