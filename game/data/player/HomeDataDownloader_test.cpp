/*
 * Checks the collecting of the home data, the clock correction, the test versions and the holding
 * back of early pushes. A fixture builds a network object whose outgoing requests are written down
 * by name, while the tests play the server by handing messages to the connector. Stepping the app
 * lets the routines run, and the recorded names then show what was asked and in which order.
 * Reading the record also empties it, so each check sees just what was added since the one before.
 */
#include "game/data/player/HomeDataDownloader.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/PlayerRecords.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"

// A connection whose requests enter the story, and which answers nothing by itself.
struct HomeDownload : testing::Test {
    TestGround ground;
    Ptr<NetworkConnector> connector = nullptr;
    Ptr<HomeDataDownloader> home = nullptr;

    HomeDownload() {
        auto object = SceneObject::Make("Network");
        home = object->Add<HomeDataDownloader>();
        object->Add<NetworkAsyncHandler>();
        object->Add<HandledNetworkAsyncRequests>();
        connector = object->Add<NetworkConnector>();
        // Just the name is recorded, so the expectations say nothing about the body of a request.
        connector->outlet = [](auto& name, auto&) { TestGround::Tell(name); };
    }
    void Arrives(const std::string& name, const std::string& json) {
        Json body = Json::Parse(json);
        connector->ReceiveMessage(New<DataPacket>(name, json), body);
    }
    // The main part has to come first, because it resets the flags of the others. Jobs come before
    // squad here on purpose of the case: the order among the remaining parts must not matter.
    void ArrivesWhole() {
        Arrives("GetHomeData", R"({"timestamp": 5000, "player": {"id": "p1"}})");
        Arrives("HomeDataPartJobs", R"({"jobs": {"mainJobs": []}})");
        Arrives("HomeDataPartSquad", R"({"squad": {"id": "s1"}})");
        Arrives("GetHomeLandDecorations", R"({"landPlots": [{"landPlotId": 3}]})");
    }
    // The components sit on one object, so destroying it removes the whole connection between
    // tests.
    ~HomeDownload() override { connector->Object()->Destroy(); }
};

TEST_F(HomeDownload, MergesPartsThatComeByThemselves) {
    ArrivesWhole();
    App::StepFor(0.5f);
    EXPECT_TRUE(home->allDone);
    EXPECT_EQ(home->homeData["squad"]["id"].Text() + home->homeData["landPlots"].Write(), "s1[{\"landPlotId\":3}]");
    EXPECT_TRUE(home->homeData["jobs"].Has("mainJobs"));
    EXPECT_EQ(ground.Told(), "GetServerTime");  // nothing had to be asked for
}

TEST_F(HomeDownload, AsksInTurnAndAgainForWhatStaysMissing) {
    Arrives("GetHomeData", "{}");
    App::StepFor(1);
    EXPECT_EQ(ground.Told(), "HomeDataPartSquad");
    // Nine seconds in total: past the seven of patience once but not twice, so one repeated
    // request is expected. Jobs isn't asked for, as squad is still awaited.
    App::StepFor(8);
    EXPECT_EQ(ground.Told(), "HomeDataPartSquad");
    Arrives("HomeDataPartSquad", "{}");  // in no family
    App::StepFor(1);
    EXPECT_EQ(ground.Told(), "HomeDataPartJobs");
    Arrives("HomeDataPartJobs", "{}");
    // Long enough for the recheck to run, yet it finds squad and jobs present and has nothing to
    // send.
    App::StepFor(20);
    EXPECT_EQ(ground.Told(), "");  // the land plots come by themselves
    EXPECT_FALSE(home->allDone);
    Arrives("GetHomeLandDecorations", "{}");
    App::StepFor(0.5f);
    EXPECT_TRUE(home->allDone);
    // The empty answer counted as an arrival but brought no key to merge.
    EXPECT_FALSE(home->homeData.Has("squad"));
}

TEST_F(HomeDownload, SetsTheClockByTheServer) {
    float start = Time::UnscaledNow();
    ArrivesWhole();
    App::StepFor(0.2f);
    // How far the game clock is, in milliseconds, from the 5000 of the home data plus the real
    // time passed since.
    auto inStep = [&] { return std::abs(TimeHelper::GameTimestamp() - 5000 - (Time::UnscaledNow() - start) * 1000); };
    ground.Told();
    Arrives("GetServerTime", R"({"success": false, "error_code": "BUSY"})");
    // Shorter than the pause of two seconds before the next try; the 1.5 s that follow go beyond
    // it.
    App::StepFor(1);
    EXPECT_LT(inStep(), 5) << "a refused measurement leaves no trace";
    App::StepFor(1.5f);
    EXPECT_EQ(ground.Told(), "GetServerTime");  // tried again

    App::StepFor(1);
    // The unanswered question has been on its way for about a second and a half, and the latency
    // grows with it.
    EXPECT_GT(TimeHelper::Game->latency, 900);
    int64_t now = 5300 + int64_t((Time::UnscaledNow() - start) * 1000);  // the home data was 0.3 s on its way
    Arrives("GetServerTime", Json::Object("success", true, "timestamp", now).Write());
    App::StepFor(1);
    EXPECT_NEAR(TimeHelper::Game->latency, 300, 5) << "however long the question took";
}

TEST_F(HomeDownload, KnowsWhichFormOfATestThePlayerSees) {
    EXPECT_TRUE(BucketTesting::IsVersionA("X"));
    home->ManageBucketTestingData(Json::Parse(
        R"({"player": {"bucketTesting": {"data": [{"id": "X", "version": "B"}, {"id": "Y", "version": ""}]}}})"));
    EXPECT_FALSE(BucketTesting::IsVersionA("X"));
    // An empty version text counts as A.
    EXPECT_TRUE(BucketTesting::IsVersionA("Y"));
    EXPECT_TRUE(BucketTesting::IsVersionA("unknown"));
    home->ManageBucketTestingData(Json::Parse(R"({"player": {}})"));
    // A player without test data doesn't wipe what was known before.
    EXPECT_FALSE(BucketTesting::IsVersionA("X"));
}

TEST_F(HomeDownload, WhatIsToldMeanwhileIsHeardOnceTheGameHasTakenThemIn) {
    Arrives("SetAvatar", "{}");
    EXPECT_EQ(home->laterPushes.Count(), 1) << "there is nobody yet whom it concerns";
    Arrives("GetHomeData", R"({"timestamp": 5000, "player": {"id": "p1"}})");
    EXPECT_EQ(home->laterPushes.Count(), 0) << "the data know of it";
    connector->HandledAsyncRequests->Request("SetAvatar", New<DataPacket>(),
                                             Free([](HandledNetworkResponse&) { TestGround::Tell("heard"); }));
    Arrives("SetAvatar", "{}");
    // No frame has passed since the main part came, so the request for the squad isn't in the
    // record either.
    EXPECT_EQ(ground.Told(), "");
    home->OnTaken();
    EXPECT_EQ(ground.Told(), "heard");
}
