#pragma once
#include <gtest/gtest.h>

#include "server/core/Subjects.h"

// The form that subjects are tested in: an empty game in memory, with the real content and a clock that stands still.
//
//     TestRealm realm;
//     TestPlayer anna(realm);
//     realm.clock.Advance(60);
//     EXPECT_EQ(anna.Ask("GetLayouts")["main"].Count(), 1);
//     EXPECT_EQ(anna.Refused("SaveLayout", Json::Object("id", "5")), "NOT_FOUND");
struct TestRealm : Realm {
    struct Message {
        std::string player, name;
        Json body;
    };
    List<Message> sent;  // everything since the last `Clear`, answers included

    explicit TestRealm(const RealmOptions& options = {}) : Realm(options) {
        clock.Stop(1'700'000'000'000);
        dice.Seed(1);
        send = [this](auto& player, auto& name, auto& json) { sent.Add({player, name, Json::Parse(json)}); };
    }
};

struct TestPlayer {
    TestRealm& realm;
    std::string id;

    explicit TestPlayer(TestRealm& realm) : realm(realm) {
        realm.Run([&] { id = realm.CreatePlayer().id; });
        realm.Join(id);
    }

    // The answer's fields; a refusal fails the test.
    Json Ask(const std::string& name, const Json& body = Json::Object()) {
        Json answer = realm.Handle(id, name, body);
        EXPECT_TRUE(answer.IsNone() || answer["success"].Bool()) << name << ": " << answer.Write();
        return answer;
    }
    // The code of the refusal; empty when it was granted.
    std::string Refused(const std::string& name, const Json& body = Json::Object()) {
        return realm.Handle(id, name, body)["error_code"].Text();
    }
    // What the web answers; a refusal's code as "message".
    Json Send(const std::string& path, const std::string& body, const std::string& type = "application/json") {
        WebForm form{realm, id, type, body};
        Json answer;
        try {
            realm.Run([&] { answer = Subjects::FindForm(path)->answer(form); });
        } catch (const Refusal& refusal) {
            return Json::Object("success", false, "message", refusal.what());
        }
        return answer;
    }
    // The last push of that name; none when there was none.
    Json Pushed(const std::string& name) {
        for (int i = realm.sent.Count() - 1; i >= 0; i--)
            if (realm.sent[i].player == id && realm.sent[i].name == name) return realm.sent[i].body;
        return {};
    }
    // Looks into a document, or changes it for the test.
    template <class T>
    T Get() {
        T copy;
        realm.Run([&] { copy = realm.FindPlayer(id).Get<T>(); });
        return copy;
    }
    void Change(const std::function<void(ServerPlayer&)>& change) {
        realm.Run([&] { change(realm.FindPlayer(id)); });
    }
};
