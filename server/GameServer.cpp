/*
 * Runs the game's server: it answers logins, files and web forms over HTTP, and carries two kinds
 * of socket connections, one for the game and one for chat, into a single realm. What a client
 * says goes through a check of its allowance and then to the realm, whose answers come back
 * through one sender that picks the game or chat connection by the name's beginning. Realm,
 * sockets and maps of who is connected belong to the loop's thread, so other threads reach them by
 * running something there. The ports must be open before the server can tell its own address.
 */
#include "server/GameServer.h"

#include <boost/asio/ip/address.hpp>
#include <chrono>

#include "base/Digest.h"
#include "server/core/Accounts.h"
#include "server/core/Pictures.h"
#include "server/core/Subject.h"
#include "server/core/Subjects.h"
#include "server/core/Version.h"
#include "server/subjects/Battles.h"
#include "server/subjects/Uploads.h"

// What the server keeps about a connection.
struct GameServer::Connection {
    std::string player;
};

// A finger sends a few requests a second, a reconnecting game some dozens at once.
struct GameServer::Allowance {
    // The fullest an allowance gets, and what a new one starts with. Whatever costs more than this
    // can't be allowed however long somebody waits.
    static constexpr double most = 300;
    double left = most;
    std::chrono::steady_clock::time_point last = std::chrono::steady_clock::now();
};

// Each name has a store that fills with time and is drawn on by cost. With cost 1 and 30 a second,
// 300 requests pass at once and then 30 a second; two quiet seconds give back 60. A refused
// request takes nothing away, and the time until it still counts. The rate comes from the caller,
// so uses with different rates need different names, hence beginnings like "chat " and "web ".
bool GameServer::Allows(const std::string& who, double cost, double perSecond) {
    // Keeps the table from growing without end. Clearing forgets what everybody has used, so all
    // start full again.
    if (allowances_.Count() > 50'000) allowances_.Clear();
    Allowance& allowance = allowances_.Need(who);
    auto now = std::chrono::steady_clock::now();
    // The exchange stores the new time and gives back the old one, so no stretch of time is
    // counted twice.
    double passed = std::chrono::duration<double>(now - std::exchange(allowance.last, now)).count();
    allowance.left = std::min(Allowance::most, allowance.left + passed * perSecond);
    if (allowance.left < cost) return false;
    allowance.left -= cost;
    return true;
}
// Long messages take longer to read, so they count more.
static double CostOf(const std::string& message) { return 1 + double(message.size() / 8192); }

// Decodes in one pass, so "%2541" becomes "%41" and not "A". A percent sign without two hex digits
// behind it stays as it is. The casts to uint8_t matter because isxdigit must not get a negative
// char.
static std::string PathText(std::string_view path) {  // "%20" and the like
    std::string text;
    for (size_t i = 0; i < path.size(); i++) {
        if (path[i] == '%' && i + 2 < path.size() && isxdigit(uint8_t(path[i + 1])) && isxdigit(uint8_t(path[i + 2]))) {
            text += FromHex(path.substr(i + 1, 2));
            i += 2;
        } else {
            text += path[i];
        }
    }
    return text;
}

// Works in three steps: realm and sockets are made on the loop, then the ports are opened, then
// the realm learns its address. The last can't come earlier, as port 0 becomes a real number only
// by listening.
GameServer::GameServer(const GameServerOptions& options) : options_(options) {
    loop_.RunNow([this] {
        realm_ = std::make_unique<Realm>(options_);
        // The realm knows nothing of sockets or threads; these three functions are its way out,
        // for messages, for work beside the loop and for things that happen later.
        realm_->send = [this](auto& player, auto& name, auto& json) { Send(player, name, json); };
        realm_->aside = [this](auto work, auto done) { loop_.Aside(std::move(work), std::move(done)); };
        realm_->later = [this](double seconds, auto run) { loop_.After(seconds, std::move(run)); };
        game_ = std::make_unique<SocketServer>(loop_);
        chat_ = std::make_unique<SocketServer>(loop_);
        game_->SetHeartbeat(25, options_.patience);
        chat_->SetHeartbeat(25, options_.patience);
        game_->SetLongestMessage(1 << 19);  // a battle's report
        chat_->SetLongestMessage(1 << 16);
        for (auto* server : {game_.get(), chat_.get()}) server->SetStrangers(4096, 30);
        // The limit is chosen from the request's head, so each path can have its own.
        game_->SetLongestBody([this](const HttpRequest& head) { return LongestBody(head); });
        chat_->SetLongestBody([](const HttpRequest&) { return 0; });
        game_->OnRequest([this](const HttpRequest& request) { return Answer(request); });
        game_->OnOther([this](auto& client, auto& name, auto& argument) { Receive(client, name, argument); });
        chat_->OnOther([this](auto& client, auto& name, auto& argument) { Chat(client, name, argument); });
        chat_->OnDisconnect([this](const Shared<SocketClient>& client) {
            auto connection = std::static_pointer_cast<Connection>(client->data);
            // Only the connection that is still the player's current one may remove the entry.
            // When a newer one has taken its place, the older one's end must not throw it out.
            if (connection && chatters_.Get(connection->player) == client) chatters_.Remove(connection->player);
        });
        game_->OnDisconnect([this](const Shared<SocketClient>& client) {
            auto connection = std::static_pointer_cast<Connection>(client->data);
            // A connection that never authenticated has no data, and one that was replaced is no
            // longer in the map. Neither may make the realm believe that the player left.
            if (!connection || players_.Get(connection->player) != client) return;
            players_.Remove(connection->player);
            realm_->Leave(connection->player);
        });
    });
    port_ = game_->Listen(options_.port, options_.host);
    chatPort_ = chat_->Listen(options_.chatPort, options_.host);
    // Runs after both ports are known, since the address is made from them.
    loop_.RunNow([this] {
        realm_->address = Address();
        Uploads::Follow(*realm_);
    });
    Log::Info("The game's server listens at " + Address());
}

GameServer::~GameServer() {
    // The sockets go first, while the loop still runs and can empty the maps of clients.
    game_.reset();
    chat_.reset();
    loop_.RunNow([this] {  // they live on the loop
        players_.Clear();
        chatters_.Clear();
    });
}

// A proxy's ports lie as far apart as the server's own.
std::string GameServer::AddressOf(int port) const {
    std::string address = options_.publicAddress.empty() ? "127.0.0.1" : TrimEnd(options_.publicAddress, "/");
    // With a scheme in front there is at least one colon, so the search below finds something even
    // when no port is given.
    if (!Contains(address, "://")) address = "http://" + address;
    size_t colon = address.rfind(':');
    if (auto outside = ParseInt(address.substr(colon + 1)))
        return address.substr(0, colon + 1) + ToText(*outside + port - port_);
    return address + ":" + ToText(port);
}
std::string GameServer::Address() const { return AddressOf(port_); }

void GameServer::With(const std::function<void(Realm&)>& run) {
    // The call waits until the loop has run it, which is why capturing by reference is fine here.
    loop_.RunNow([&] { run(*realm_); });
}

void GameServer::Close(const std::string& reason) {
    loop_.RunNow([&] {
        for (auto& [player, client] : players_) {
            client->Emit("FORCE_CLOSE", Json::Object("reason", reason).Write());
            client->Close();
        }
    });
}

// ---- Connections --------------------------------------------------------------------------------------------------

// What the chat's connection says and hears has names that begin with "chat:".
static constexpr std::string_view chatMark = "chat:";

// A connection without data may only authenticate; whatever else it says is ignored. Afterwards
// each message is paid for, at 5 a second beyond the first 300, apart from what the player spends
// in the game. The realm gets the names with the mark in front, so they can't be mixed up with the
// game's requests.
void GameServer::Chat(const Shared<SocketClient>& client, const std::string& name, const std::string& argument) {
    auto connection = std::static_pointer_cast<Connection>(client->data);
    if (connection) {
        if (!Allows("chat " + connection->player, CostOf(argument), 5)) return client->Close();
        // Messages of a connection that was replaced in the meantime are dropped.
        if (chatters_.Get(connection->player) == client)
            realm_->Handle(connection->player, std::string(chatMark) + name, Json::TryParse(argument));
        return;
    }
    if (name != "authenticate") return;
    Json body = Json::TryParse(argument);
    std::string player = Accounts::PlayerOf(*realm_, body["token"].Text());
    if (player.empty()) return client->Close();
    if (auto older = chatters_.Get(player)) older->Close();
    connection = std::make_shared<Connection>();
    connection->player = player;
    client->data = connection;
    client->Welcome();
    // The client has to be in the map before the realm handles the request, because Send looks
    // there for whom to answer.
    chatters_.Set(player, client);
    realm_->Handle(player, "chat:authenticate", body);
}

// The game's counterpart to Chat. A message of 8191 bytes costs 1, one of 8192 costs 2, and a full
// half megabyte costs 65, so big reports use up the allowance much faster than taps.
void GameServer::Receive(const Shared<SocketClient>& client, const std::string& name, const std::string& argument) {
    auto connection = std::static_pointer_cast<Connection>(client->data);
    if (!connection) {
        if (name == "authenticate") Authenticate(client, Json::TryParse(argument));
        return;
    }
    if (!Allows(connection->player, CostOf(argument), options_.development ? 1000 : 30)) {
        Log::Warning("A player sends more than anybody can tap: " + connection->player);
        return client->Close();
    }
    if (players_.Get(connection->player) == client) realm_->Handle(connection->player, name, Json::TryParse(argument));
}

// Turns a connection into a player's. A token without a player closes it at once. At cost 20
// somebody can come 15 times in a row, then three times in two seconds.
void GameServer::Authenticate(const Shared<SocketClient>& client, const Json& body) {
    std::string player = Accounts::PlayerOf(*realm_, body["token"].Text());
    // A home document is much work, so who comes again and again has to wait.
    if (player.empty() || !Allows("home " + player, 20, options_.development ? 1000 : 30)) return client->Close();
    // The older device is told the reason before its line is closed. If its disconnect is noticed
    // only after the map holds the new client, the handler there does nothing and the player stays
    // in the realm.
    if (auto older = players_.Get(player)) {
        older->Emit("FORCE_CLOSE", Json::Object("reason", "ANOTHER_DEVICE").Write());
        older->Close();
    }
    auto connection = std::make_shared<Connection>();
    connection->player = player;
    client->data = connection;
    client->Welcome();
    // Must come before joining: what the realm sends while the player joins finds its client
    // through this map.
    players_.Set(player, client);
    if (!Guard("joining", [&] { realm_->Join(player); }))
        client->Close();  // without a home the game would wait forever
}

// The realm's way to a player. A name like "chat:message" goes to the chat connection as
// "message", any other to the game's. What is meant for somebody who isn't connected is dropped,
// not kept for later.
void GameServer::Send(const std::string& player, const std::string& name, const std::string& json) {
    if (name.starts_with(chatMark)) {
        if (auto chatter = chatters_.Get(player)) chatter->Emit(name.substr(chatMark.size()), json);
        return;
    }
    auto client = players_.Get(player);
    if (!client || options_.lostAnswers.Contains(name)) return;
    if (options_.delay <= 0) return client->Emit(name, json);
    // The client is held by the copy, so a late answer goes to the connection it was meant for and
    // not to a newer one of the same player.
    loop_.After(options_.delay, [client, name, json] { client->Emit(name, json); });
}

// ---- Plain requests -----------------------------------------------------------------------------------------------

size_t GameServer::LongestBody(const HttpRequest& head) const {
    // A form's own limit wins, which lets a report with a picture be large while a login stays at
    // 4096 bytes and everything else at 65536.
    if (auto form = Subjects::FindForm(head.path)) return form->longest;
    return head.path == "/login" ? 4096 : 1 << 16;
}

// The first path that fits answers, so the order counts. A file that isn't found under "/files/"
// goes on to the subjects and ends at 404 if they have nothing either.
HttpAnswer GameServer::Answer(const HttpRequest& request) {
    if (request.path == "/login" && request.method == "POST") {
        auto refused = [](int status, const std::string& code) {
            return HttpAnswer{status, Json::Object("success", false, "error_code", code).Write()};
        };
        try {
            // A Refusal is the server's own decision and becomes 400 with its code; it has to be
            // caught before the catch-all, which answers 503 to all other failures.
            return {200, Login(request).Write()};
        } catch (const Refusal& refusal) {
            return refused(400, refusal.what());
        } catch (...) {  // a full disk, for example: the client isn't to blame and tries again
            LogFailure("a login");
            return refused(503, "SERVER_ERROR");
        }
    }
    // Exists only in development; otherwise the path falls through to the rest.
    if (request.path == "/user/delete" && options_.development) {
        std::string player = Accounts::PlayerOf(*realm_, request.Header("Authorization"));
        if (player.empty()) return {401, R"({"success":false,"error_code":"NOT_ALLOWED"})"};
        Accounts::Forget(*realm_, player);
        return {200, R"({"success":true})"};
    }
    if (auto form = Subjects::FindForm(request.path)) return Take(request, form->answer);
    if (request.path.starts_with("/files/"))
        if (auto file = realm_->content.Find(PathText(request.path.substr(7)))) return {200, *file};
    if (request.path.starts_with("/renders/"))
        return {200, Pictures::Find(options_.content, PathText(request.path.substr(9))), "image/png"};
    // An empty text means that no subject knows the path. The three bytes are how a JPEG begins;
    // whatever doesn't begin so is sent as JSON.
    if (std::string found = Subjects::Web(*realm_, PathText(request.path)); !found.empty())
        return {200, found, found.starts_with("\xFF\xD8\xFF") ? "image/jpeg" : "application/json"};
    // Accepted so that the client is content; nothing is kept.
    if (request.path.starts_with("/analytics/")) return {200, R"({"success":true})"};
    return {404, R"({"success":false,"error_code":"NOT_FOUND"})"};
}

// Runs a web form inside the realm and turns its result into an answer. A token that belongs to
// nobody leaves the player empty, and the form still runs, as for anonymous reports; all such
// senders draw on the one allowance "web ".
HttpAnswer GameServer::Take(const HttpRequest& request, const std::function<Json(WebForm&)>& form) {
    std::string token = Replace(request.Header("Authorization"), "Bearer ", "");
    WebForm sent{*realm_, Accounts::PlayerOf(*realm_, token), request.Header("Content-Type"), request.body};
    // Who has been quiet may send the longest one, a picture or film for example.
    if (!Allows("web " + sent.player, std::min(CostOf(request.body), Allowance::most * 0.8), 30))
        return {429, R"({"success":false,"message":"LIMIT_REACHED"})"};
    Json answer;
    try {
        // Run waits for the form, so the answer is filled in when the next lines read it.
        realm_->Run([&] { answer = form(sent); });
    } catch (const Refusal& refusal) {
        return {400, Json::Object("success", false, "message", refusal.what()).Write()};
    } catch (const Error&) {  // what was sent can't be read
        return {400, R"({"success":false,"message":"INVALID_REQUEST"})"};
    }
    // Forms may return nothing or leave out "success". One that sets it to false keeps its value.
    if (!answer.IsObject()) answer = Json::Object();
    if (!answer.Has("success")) answer.Set("success", true);
    return {200, answer.Write()};
}

// The line that somebody has, as far as it tells. A proxy on this machine says for whom it asks.
static std::string LineOf(const HttpRequest& request) {
    // The header is believed only when the request comes from this machine, since anybody else
    // could write what they like into it. Of several addresses the last one counts, which is the
    // one that the nearest proxy added.
    std::string address = request.address;
    if (address == "127.0.0.1" || address == "::1")
        if (std::string said = request.Header("X-Forwarded-For"); !said.empty())
            address = Trim(said.substr(said.rfind(',') + 1));
    boost::system::error_code fault;
    auto known = boost::asio::ip::make_address(address, fault);
    // IPv4 addresses, and texts that aren't addresses, serve as they are.
    if (fault || !known.is_v6()) return address;
    // The first 8 bytes are the network's half of an IPv6 address, so 2001:db8::1 and 2001:db8::2
    // share one allowance.
    auto bytes = known.to_v6().to_bytes();  // who has one of those has all that begin the same
    return ToHex(std::string(bytes.begin(), bytes.begin() + 8));
}

Json GameServer::Login(const HttpRequest& request) {
    Json device = Json::TryParse(request.body);
    // A device that is known skips the allowance altogether, as the conditions are checked in
    // order. New ones pay 1 each with 0.1 coming back a second: 300 at once on a line, then one
    // every ten seconds.
    std::string id = device["device_id"].Text();
    // Many players may share a line, but they don't all come on the same day for the first time.
    if (!options_.development && !Accounts::Knows(*realm_, id) && !Allows("new " + LineOf(request), 1, 0.1))
        throw Refusal("LIMIT_REACHED");
    std::string token = Accounts::Login(*realm_, id, device["country"].Text());
    std::string files = Address() + "/files/", assets = Address() + "/assets/";
    Json answer = Json::Object("version", GameVersion, "token", token, "expires", Accounts::SessionSeconds);
    answer.Set("servers", Json::Object("game", Address(), "chat", AddressOf(chatPort_), "files", files, "filesFallback",
                                       files, "assets", assets, "assetsFallback", assets));
    answer.Set("appUrls", Json::Object("android", "", "ios", ""));
    answer.Merge(Json::Object("status", "", "message", "", "login_delay", 0, "logic", Json::List(), "inReview", false,
                              "isGlobal", true));
    // The battles' state is read inside the realm. If the player is being attacked, those fields
    // join the answer.
    realm_->Run([&] {
        Json attack = Battles::AttackOn(realm_->FindPlayer(Accounts::PlayerOf(*realm_, token)));
        if (attack.Present()) answer.Merge(attack);
    });
    // Comes last so that the options' fields win over everything set above.
    if (options_.login.Present()) answer.Merge(options_.login);
    return answer;
}
