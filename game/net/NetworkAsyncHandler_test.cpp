/*
 * Drives the request handling with no server: an outlet on the connector catches what is sent, and
 * Answer plays the server by calling HandleResponse. What is sent and who is answered goes in
 * order into one list, which Told returns joined by commas and empties, so an expectation covers
 * what happened since the last call. Blocking requests go out a frame later, so a test has to step
 * the app before it can see them sent.
 */
#include "game/net/NetworkAsyncHandler.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "game/boot/HelloServer.h"
#include "game/boot/SystemController.h"
#include "game/core/time/TimeHelper.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"

namespace {
class RequestTest : public testing::Test {
protected:
    void SetUp() override {
        auto object = SceneObject::Make("network");
        object->SetActive(false);
        object->Add<NetworkAsyncHandler>();
        object->Add<HandledNetworkAsyncRequests>();
        // With an outlet the connector reports itself as open. Only the last packet is kept in
        // sent, so a test that needs several copies each in time.
        object->Add<NetworkConnector>()->outlet = [this](auto& name, auto& json) {
            TestGround::Tell("sent " + name);
            sent = Json::Parse(json);
        };
        object->SetActive(true);
        auto login = SceneObject::Make("login");
        login->SetActive(false);  // only its input block is needed
        HelloServer::Instance = login->Add<HelloServer>();
        HelloServer::Instance->inputBlocker = login->Add<ServerWaitCtrl>();
    }
    // Says who was answered and how.
    static ResponseCallback As(const std::string& who) {
        return Free([who](HandledNetworkResponse& answer) {
            TestGround::Tell(who + (answer.IsSuccessfull ? " yes" : " " + answer.errorCode));
        });
    }
    // The default is an empty object, which counts as a success. Json {} would mean that no answer
    // came.
    static void Answer(const std::string& name, const Json& answer = Json::Object()) {
        Network::Handler()->HandleResponse(name, answer);
    }
    static std::string Told() { return TestGround::Told(); }

    TestGround ground;
    Json sent;
};
}  // namespace

TEST_F(RequestTest, OneIsPendingAndASecondIsRefused) {
    auto requests = Network::HandledRequest();
    requests->RequestLeaveSquad(As("first"));
    EXPECT_FALSE(SystemController::InputAllowed);
    // Refused inside the call, and so before "sent LeaveSquad", which waits for the next frame.
    requests->RequestFlagRepair(As("second"));
    EXPECT_EQ(Told(), "second GAME_IS_PROCESSING");
    App::Step();
    App::Step();
    EXPECT_EQ(Told(), "sent LeaveSquad");
    EXPECT_EQ(sent["latency"].Int(), 999);
    EXPECT_GT(sent["clientTimestamp"].Long(), 0);
    Answer("RepairFlag");  // nobody waits for it
    EXPECT_EQ(Told(), "");
    Answer("LeaveSquad", Json::Object("success", false, "error_code", "NOT_FOUND"));
    EXPECT_EQ(Told(), "first NOT_FOUND");
    EXPECT_TRUE(SystemController::InputAllowed);
}

// A leader lets the player into a family while he buys something, and again when nothing is asked.
TEST_F(RequestTest, OneAnswerHasOneEffect) {
    // No frame passes in this test, so no "sent" is expected. JoinSquad ends family requests, and
    // ShieldBuy isn't one.
    Network::HandledRequest()->RequestShield(1, As("shield"));
    Answer("JoinSquad");
    EXPECT_EQ(Told(), "");
    Answer("ShieldBuy");
    Answer("ShieldBuy");
    Answer("JoinSquad");
    EXPECT_EQ(Told(), "shield yes");
}

TEST_F(RequestTest, OrdersThatAreNeverConfirmedDontLockThePlayerOut) {
    Network::Connector()->RequestRecruitUnits(9000, 1, 0);
    // At 19 seconds the block holds, long after the 10 of a pending request; at 21 the timer from
    // BlockInput has lifted it.
    App::StepFor(ServerWaitCtrl::LongestBlock - 1);
    EXPECT_FALSE(SystemController::InputAllowed);
    App::StepFor(2);
    EXPECT_TRUE(SystemController::InputAllowed);
}

TEST_F(RequestTest, NobodyWaitsForEver) {
    // The next request may start inside the answer.
    Network::HandledRequest()->RequestLeaveSquad(Free([](HandledNetworkResponse& answer) {
        TestGround::Tell(answer.errorCode);
        Network::HandledRequest()->RequestFlagRepair(As("next"));
    }));
    App::StepFor(9.9f);
    EXPECT_EQ(Told(), "sent LeaveSquad");
    // 9.9 and 0.3 make 10.2 seconds, just over the timeout, with time left for the next request to
    // go out.
    App::StepFor(0.3f);
    EXPECT_EQ(Told(), "NO_RESPONSE_FROM_SERVERS, sent RepairFlag");
    // HandleResponse lifts the first block before the callback runs, so the block of the next
    // request stays.
    EXPECT_FALSE(SystemController::InputAllowed);
    Answer("LeaveSquad");  // too late
    Answer("RepairFlag");
    EXPECT_EQ(Told(), "next yes");
}

// The server has done it; who only hears of the failure would lack what he paid for.
TEST_F(RequestTest, WhatComesAfterTheFailureStillCounts) {
    // The clock gives the requests different stamps, and the different shields keep StartRequest
    // from taking one for a repetition of another.
    TimeHelper::Game = New<TimeHelper::Timestamp>(1'000'000);
    auto ask = [&](const std::string& who, int shield) {
        Network::HandledRequest()->RequestShield(shield, As(who));
        App::StepFor(10.5f);
        return sent["clientTimestamp"].Long();
    };
    int64_t first = ask("first", 1), second = ask("second", 2);
    EXPECT_EQ(Told(),
              "sent ShieldBuy, first NO_RESPONSE_FROM_SERVERS, sent ShieldBuy, second NO_RESPONSE_FROM_SERVERS");
    Network::HandledRequest()->RequestShield(3, As("third"));
    // All three requests have the same name; the stamp alone keeps this failure from ending the
    // third.
    Answer("ShieldBuy", Json::Object("success", false, "error_code", "NOT_FOUND", "clientTimestamp", second));
    EXPECT_EQ(Told(), "") << "he knows";
    // The first time the entry leaves givenUp; the second time the stamp fits neither an entry nor
    // the pending request.
    for (int times = 0; times < 2; times++) Answer("ShieldBuy", Json::Object("clientTimestamp", first));
    EXPECT_EQ(Told(), "first yes");
    Answer("ShieldBuy");
    EXPECT_EQ(Told(), "third yes");
}

TEST_F(RequestTest, WhoTriesAgainOnASlowLineBuysOnce) {
    TimeHelper::Game = New<TimeHelper::Timestamp>(1'000'000);
    Network::HandledRequest()->RequestShield(1, As("first"));
    App::StepFor(10.5f);
    int64_t stamp = sent["clientTimestamp"].Long();
    // Same name and fields, so nothing is sent and the first stamp is taken over. The timeout
    // files that stamp again, and "patient" inherits it in turn.
    Network::HandledRequest()->RequestShield(1, As("again"));
    App::StepFor(10.5f);
    Network::HandledRequest()->RequestShield(1, As("patient"));
    App::StepFor(0.5f);
    Answer("ShieldBuy", Json::Object("clientTimestamp", stamp));
    // The answer has used up the entry, so the same purchase goes out as a new request.
    Network::HandledRequest()->RequestShield(1, As("another"));
    App::StepFor(0.5f);
    EXPECT_EQ(Told(),
              "sent ShieldBuy, first NO_RESPONSE_FROM_SERVERS, again NO_RESPONSE_FROM_SERVERS, patient yes, sent "
              "ShieldBuy");
}

TEST_F(RequestTest, TheLateAnswerToAnEarlierRequestIsNoAnswer) {
    Network::HandledRequest()->RequestHealHero(8001, 5, As("second"));
    App::StepFor(0.1f);
    Told();
    int64_t now = sent["clientTimestamp"].Long();
    // Nothing with this older stamp was given up, so the answer is dropped and HealHero stays
    // pending.
    Answer("HealHero", Json::Object("success", true, "clientTimestamp", now - 11'000));
    EXPECT_EQ(Told(), "");
    Answer("HealHero", Json::Object("success", false, "error_code", "ALREADY_DONE", "clientTimestamp", now));
    EXPECT_EQ(Told(), "second ALREADY_DONE");
}

TEST_F(RequestTest, OthersRunSideBySide) {
    auto requests = Network::HandledRequest();
    requests->RequestLeaveSquad(As("blocking"));
    // These are sent inside the call, while LeaveSquad waits for its frame, so sent can be copied
    // without a step.
    requests->GetMarketStatistics("volume", 5, As("volume"));
    Json volume = sent;
    requests->GetMarketStatistics("price", 5, As("price"));
    Json price = sent;
    App::Step();
    App::Step();
    Told();
    Json old = price.Copy();
    old.Set("clientTimestamp", 1);
    // The packets serve as their own answers, since they hold the key and the stamp. The old one
    // fails on its stamp, and the second volume finds its key gone.
    for (auto& answer : {old, price, volume, volume}) Answer("GetMarketStatistics", answer);
    EXPECT_EQ(Told(), "price yes, volume yes");
    Answer("SquadData");  // the family's own answer to several requests
    EXPECT_EQ(Told(), "blocking yes");
}

TEST_F(RequestTest, PushesDontAnswerUnlessTheyShould) {
    Json plain = Json::Object(), avatar = Json::Object("avatar", "21002");
    // The flag says whether a message of that name ends the request. For SetAvatar the body
    // decides: with an avatar it doesn't.
    for (auto& [name, body, answers] :
         std::initializer_list<std::tuple<const char*, Json, bool>>{{"GetDailyJobs", plain, true},
                                                                    {"GetMessages", plain, false},
                                                                    {"LikeBase", plain, false},
                                                                    {"FillResourceStorages", plain, true},
                                                                    {"SoloTournament/GetState", plain, true},
                                                                    {"SoloTournament/Started", plain, false},
                                                                    {"SetAvatar", plain, true},
                                                                    {"SetAvatar", avatar, false}}) {
        Network::Ask(name, {}, As(name));
        Network::Connector()->ReceiveMessage(New<DataPacket>(name, body.Write()), body);
        EXPECT_EQ(Told(), answers ? std::string(name) + " yes" : "") << name;
        // Ends what a push left pending, or the next round would be refused.
        Answer(name);
        Told();
    }
}

TEST_F(RequestTest, WithoutAConnectionTheAnswerIsAFailure) {
    NetworkConnector::current->Object()->Destroy();
    App::Step();
    // Without a connector Network falls back to its static handler, which answers inside the call;
    // hence no step before the check.
    Network::HandledRequest()->RequestLeaveSquad(As("offline"));
    EXPECT_EQ(Told(), "offline NO_RESPONSE_FROM_SERVERS");
}
