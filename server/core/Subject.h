#pragma once
#include "server/core/Realm.h"
#include "server/core/ServerPlayer.h"

struct BuildingDataJson;
struct HomeProcess;

// How a request is refused: nothing has happened, and the client shows the text of this code.
struct Refusal : Error {
    using Error::Error;
};
// What a rule answered: the code, or nothing when it may be.
inline void Allow(const std::string& whyNot) {
    if (!whyNot.empty()) throw Refusal(whyNot);
}

// What a player asks. Nothing in the body is to be believed.
struct Request {
    ServerPlayer& player;
    Realm& realm;
    const Json& body;

    Json operator[](const char* key) const { return body[key]; }
    std::string Text(const char* key, int longest = 100) const;  // at most so many UTF-16 units, no control characters
    std::string Name(const char* key,
                     int longest) const;  // the same for what others call it: no markup, nothing unseen
    std::string Lines(const char* key, int longest) const;  // the same with line breaks: what somebody wrote
    static std::string WithoutMarkup(std::string text);
    int Amount(const char* key, int most = 1'000'000) const;  // a whole number from 1 on; refuses anything else
};

struct Deed {
    std::string name;
    int amount = 1;
    Json about;
    int64_t at = 0;  // when it was done: work may have ended long before anybody asks
};

// What somebody sends over the web.
struct WebForm {
    Realm& realm;
    std::string player;      // whose session it is; empty: nobody's
    std::string type, body;  // as they came

    std::string Part(const std::string& name) const;  // of a multipart form; empty when it isn't there
    Json Fields() const;                              // of a JSON document
};

// One part of the game's server, in one file: its documents, its requests, its keys of the home document.
//
//     static Subject layouts("layouts", [](Subject& on) {
//         on.Request("SaveLayout", [](Request& request) { … return Json::Object("id", id); });
//     });
//
// docs/server.md shows one from end to end.
class Subject {
public:
    Subject(const char* name, void (*describe)(Subject& on));

    // Answered requests return the answer's fields, or nothing.
    template <class Handler>
    void Request(const std::string& name, Handler handler) {
        if constexpr (std::is_void_v<std::invoke_result_t<Handler, ::Request&>>)
            AddRequest(name, true, [handler](::Request& request) {
                handler(request);
                return Json();
            });
        else
            AddRequest(name, true, handler);
    }
    // An answer that takes long to find. `start` returns the work, which runs beside the server and may hold nothing
    // but texts and numbers; `finish` makes the answer of its result, in a transaction of its own.
    void Slow(const std::string& name, std::function<std::function<std::string()>(::Request&)> start,
              std::function<Json(::Request&, const std::string& result)> finish);
    // Requests that the client never waits for.
    template <class Handler>
    void Silent(const std::string& name, Handler handler) {
        AddRequest(name, false, [handler](::Request& request) {
            handler(request);
            return Json();
        });
    }

    // These the client has carried out already when it asks. When one is refused, the pushes put the client right.
    void CarriedOutAhead(const List<std::string>& requests, const List<std::string>& pushes);

    // The first content of a player's document, also for players who were there before the subject.
    template <class T>
    void First(std::function<void(ServerPlayer&, T&)> fill) {
        firsts.Set(&typeid(T), [fill](ServerPlayer& player, void* record) { fill(player, *static_cast<T*>(record)); });
    }
    // Brings what runs by itself up to the present, before anybody reads the document.
    template <class T>
    void Settle(std::function<void(ServerPlayer&)> settle) {
        settles.Set(&typeid(T), std::move(settle));
    }

    void Home(std::function<void(ServerPlayer&, Json& home)> fill) { homes.Add(std::move(fill)); }  // its keys
    // Completes a building's record for everybody who is sent this base: an altar's heroes, a hideout's troops.
    void Building(int id, std::function<void(ServerPlayer&, BuildingDataJson&)> fill) {
        buildings.Set(id, std::move(fill));
    }
    void Joining(std::function<void(ServerPlayer&)> run) { joining.Add(std::move(run)); }  // before the home document
    // Plain downloads below this path, such as "/replays/": the rest of the path gives a JSON text, or nothing.
    void Web(const std::string& path, std::function<std::string(Realm&, const std::string& rest)> answer) {
        webs.Set(path, std::move(answer));
    }
    // A form that players send to this path over the web, also without the game's connection. A transaction, too.
    void Form(const std::string& path, std::function<Json(WebForm&)> answer, size_t longest = 1 << 16) {
        forms.Set(path, {std::move(answer), longest});
    }
    void Joined(std::function<void(ServerPlayer&)> run) {
        joined.Add(std::move(run));
    }  // the home document is on its way
    void Power(std::function<int64_t(ServerPlayer&)> part) {
        powers.Add(std::move(part));
    }  // what it adds to the player's
    void OnDeed(std::function<void(ServerPlayer&, const Deed&)> count) { deeds.Add(std::move(count)); }
    // What a process of this type does when its time is up: on.Finished("CRAFT", …).
    void Finished(const std::string& type, std::function<void(ServerPlayer&, const HomeProcess&)> run) {
        finished.Set(type, std::move(run));
    }
    // How an item of this type reaches the player, when it isn't simply kept in the inventory. The answer is laid over
    // the item as the client is told it.
    void Granted(const std::string& itemType,
                 std::function<Json(ServerPlayer&, const std::string& id, int amount)> give) {
        granted.Set(itemType, std::move(give));
    }
    // The body of a push that `Player::Refresh` asks for.
    void Refresh(const std::string& push, std::function<Json(ServerPlayer&)> body) {
        refreshes.Set(push, std::move(body));
    }

    const char* name;

private:
    friend struct Subjects;
    void AddRequest(const std::string& name, bool answered, std::function<Json(::Request&)> handler);

    void (*describe)(Subject& on);
    struct Handler {
        bool answered = true;
        std::function<Json(::Request&)> run;
        std::function<std::function<std::string()>(::Request&)> start;  // of slow ones, as the next
        std::function<Json(::Request&, const std::string&)> finish;
        List<std::string> corrections;  // pushes that follow a refusal
    };
    Map<std::string, Handler> requests;
    Map<const std::type_info*, std::function<void(ServerPlayer&, void*)>> firsts;
    Map<const std::type_info*, std::function<void(ServerPlayer&)>> settles;
    List<std::function<void(ServerPlayer&, Json&)>> homes;
    Map<int, std::function<void(ServerPlayer&, BuildingDataJson&)>> buildings;
    List<std::function<void(ServerPlayer&)>> joined, joining;
    Map<std::string, std::function<std::string(Realm&, const std::string&)>> webs;
    struct FormHandler {
        std::function<Json(WebForm&)> answer;
        size_t longest;  // bytes
    };
    Map<std::string, FormHandler> forms;
    List<std::function<void(ServerPlayer&, const Deed&)>> deeds;
    List<std::function<int64_t(ServerPlayer&)>> powers;
    Map<std::string, std::function<Json(ServerPlayer&)>> refreshes;
    Map<std::string, std::function<void(ServerPlayer&, const HomeProcess&)>> finished;
    Map<std::string, std::function<Json(ServerPlayer&, const std::string&, int)>> granted;
};
