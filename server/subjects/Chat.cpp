/*
 * Keeps the chat rooms: one for everybody, one for each family and one for each solo tournament. A
 * line goes through Chat::Say, which stores it in the database, trims the room and pushes it to
 * the listeners who are online; History reads the stored lines back in pages. RoomOf turns the
 * client's name for a room into the stored one and NameOf turns it back, so requests have to pass
 * RoomOf before they read or write. The tournament room is remembered in the player's state and
 * must be joined again after each connection.
 */
#include "server/subjects/Chat.h"

#include "game/rules/Families.h"
#include "server/core/Perks.h"
#include "server/core/Subject.h"
#include "server/subjects/Families.h"
#include "server/subjects/Smalltalk.h"
#include "server/subjects/Support.h"
#include "server/subjects/Tournament.h"

struct ChatState {
    List<std::string> muted;
    std::string tournament;   // the room that was joined on this connection
    int64_t silentUntil = 0;  // grows with each line
};
FIELDS(ChatState, muted, tournament, silentUntil)

static constexpr int pageSize = 30, mostKept = 200, mostMuted = 50, longestLine = 500;
static constexpr const char *global = "global", *alliance = "alliance";

// ---- Lines --------------------------------------------------------------------------------------------------------

// What a client calls "alliance" is another room for each family.
static std::string RoomOf(ServerPlayer& player, const std::string& name) {
    std::string room = name == alliance ? player.Face().family : name;
    // A tournament room is known only while the player is in it. Without one, an empty name would
    // match the empty field, and a player without a family gets an empty room as well, so the
    // empty room is refused separately.
    bool known = name == global || name == alliance || room == player.Get<ChatState>().tournament;
    if (!known || room.empty()) throw Refusal("NOT_ALLOWED");
    return room;
}
// The way back from RoomOf: a family's id goes out as "alliance", the only name under which the
// client knows that room.
static std::string NameOf(const std::string& room) {
    return room == global || room.starts_with("solo-tournament:") ? room : alliance;
}

// Describes the player as he is at this moment. Say stores it with the line, and History replaces
// it with a fresh one.
static Json Speaker(ServerPlayer& player) {
    auto& face = player.Face();
    Json user = Json::Object("id", player.id, "name", face.name, "power", face.power, "avatar", face.avatar,
                             "avatarFrame", face.frame, "vipLevel", Perks::VipLevel(player), "hasPremium",
                             Perks::Premium(player), "league", Json::Object("power", face.rank));
    if (auto family = Families::Of(player)) {
        user.Set("family", Json::Object("id", face.family, "name", family->name));
        for (auto& member : family->members)
            if (member.id == player.id) user.Set("status", member.status);
    }
    return user;
}

// A family's room reaches its members by their present family, a tournament's those who have
// joined it, and the global one everybody online. Mutes play no part here; the client receives
// that list with its home data.
static List<ServerPlayer*> Listeners(Realm& realm, const std::string& room) {
    auto online = realm.OnlinePlayers();
    online.RemoveAll([&](ServerPlayer* player) {
        return room != global && player->Face().family != room && player->Get<ChatState>().tournament != room;
    });
    return online;
}

void Chat::Say(ServerPlayer& player, const std::string& room, const std::string& text, const std::string& action,
               const Json& metadata) {
    // Lines with any other action are marked as system messages.
    static const Set<std::string> spoken{"message", "share-battle-reply"};
    Realm& realm = player.realm;
    // The time is where the next page begins, so no two have the same.
    int64_t last = realm.database.One("SELECT max(time) FROM chat WHERE room = ?", room).Long(0);
    // If the last line has the time 1000 and the clock still says 1000, this one gets 1001. In an
    // empty room last is 0 and the clock decides.
    int64_t time = std::max(player.Now(), last + 1);
    Json line =
        Json::Object("id", realm.NewId("line"), "action", action, "systemMessage", !spoken.Contains(action), "msg",
                     text, "user_id", player.id, "time", time, "room", NameOf(room), "user", Speaker(player));
    if (metadata.Present()) line.Set("metadata", metadata);
    realm.database.Run("INSERT INTO chat (room, time, body) VALUES (?, ?, ?)", room, time, line.Write());
    // The offset skips the newest 200 lines and finds the one after them; it goes, together with
    // everything older. In a room with no more than 200 lines the inner query finds nothing, so
    // nothing is deleted.
    realm.database.Run(
        "DELETE FROM chat WHERE room = ? AND id <= (SELECT id FROM chat WHERE room = ? ORDER BY id DESC LIMIT 1 OFFSET "
        "?)",
        room, room, mostKept);
    // Rooms that nobody enters any more are forgotten, a line for each new one.
    realm.database.Run("DELETE FROM chat WHERE id = (SELECT min(id) FROM chat) AND time < ?",
                       player.Now() - 90 * 86'400'000ll);
    for (auto* listener : Listeners(realm, room)) listener->Push("chat:ReceivedMessage", line);
}

// Gives the newest 30 lines before a time, newest first; 0 means from the end. Since no two lines
// of a room share a time, the time of the oldest line received is enough to ask for the next page
// without gaps or repeats.
static Json History(Realm& realm, const std::string& room, int64_t before) {
    auto rows = realm.database.Ask("SELECT body FROM chat WHERE room = ? AND time < ? ORDER BY id DESC LIMIT ?", room,
                                   before > 0 ? before : INT64_MAX, pageSize);
    Json messages = Json::List();
    for (auto& row : rows) {
        Json line = Json::Parse(row.Text(0)), defeat = line["metadata"];
        ServerPlayer& speaker = realm.FindPlayer(line["user_id"].Text());  // who may have another name by now
        // Notice writes the player's name as the text. If the text still equals the name stored
        // with the line, it is replaced by the present name, so a renamed player isn't shown under
        // two names.
        if (line["systemMessage"].Bool() && line["msg"].Text() == line["user"]["name"].Text())
            line.Set("msg", speaker.Face().name);
        line.Set("user", Speaker(speaker));
        if (Json enemy = defeat["targetPlayer"]; enemy.Present()) {
            auto& face = realm.FindPlayer(enemy["id"].Text()).Face();
            enemy.Set("name", face.name);
            // No revenge is offered against somebody who has since joined this family, nor after
            // its time has run out. This changes only what is sent; the stored line stays as it
            // is.
            if (face.family == room || realm.clock.Now() - line["time"].Long() > Rules::RevengeTime)
                defeat.Set("attacksRemaining", 0);
        }
        messages.Add(line);
    }
    return Json::Object("room", NameOf(room), "limit", pageSize, "messages", messages);
}
// The text is just the name, and the action tells the client what happened. History relies on this
// form to keep the name up to date.
void Chat::Notice(ServerPlayer& player, const std::string& room, const std::string& action) {
    Say(player, room, player.Face().name, action);
}
// Changes a line that was already sent: first in the database, for those who load the history
// later, then for the members who are online.
void Chat::TellRevenge(Realm& realm, const std::string& family, const std::string& battle, int attacksRemaining) {
    auto row = realm.database.One(
        "SELECT id, body FROM chat WHERE room = ? AND json_extract(body, '$.metadata.replyId') = ? AND "
        "json_extract(body, '$.action') = 'mark-for-revenge'",
        family, battle);
    // The line may be gone, since a room keeps only its newest ones; then there is nothing to
    // update.
    if (row.Text(1).empty()) return;
    Json line = Json::Parse(row.Text(1));
    line["metadata"].Set("attacksRemaining", attacksRemaining);
    realm.database.Run("UPDATE chat SET body = ? WHERE id = ?", line.Write(), row.Long(0));
    for (auto* listener : Listeners(realm, family))
        listener->Push("chat:update-chat-message", Json::Object("id", line["id"], "metadata", line["metadata"]));
}
void Chat::ShowFamily(ServerPlayer& player) {
    if (std::string family = player.Face().family; !family.empty())
        player.Push("chat:chat-history", History(player.realm, family, 0));
}

// ---- Requests -----------------------------------------------------------------------------------------------------

static void Speak(Request& request) {
    static constexpr int64_t pause = 2000, patience = 10'000;
    ServerPlayer& player = request.player;
    std::string text = Trim(request.Lines("msg", longestLine)), room = RoomOf(player, request.Text("room"));
    // An empty line ends here without an error and before the pause is counted, so it doesn't
    // bring the player closer to the limit.
    if (text.empty()) return;
    auto& state = player.Edit<ChatState>();
    // Each line adds two seconds to the silence, starting from now if the old one is over. Five
    // lines at once come to 10,000 and pass, the sixth comes to 12,000 and is refused. Whoever
    // writes no faster than one line in two seconds never gets near the limit.
    state.silentUntil = std::max(state.silentUntil, player.Now()) + pause;
    if (state.silentUntil - player.Now() > patience) throw Refusal("TIMEOUT_IS_ACTIVE");
    Smalltalk::Answer(player, room, text);
    Chat::Say(player, room, text);
}

static Json Older(Request& request) {
    // A missing or unreadable time becomes 0, which gives the newest page.
    int64_t before = ParseLong(request.Text("time")).value_or(0);
    std::string name = request.Text("room");
    // "custom" is the client's word for the tournament room that was joined. If there is none, the
    // name is empty and RoomOf refuses it.
    if (name == "custom") name = request.player.Get<ChatState>().tournament;
    return History(request.realm, RoomOf(request.player, name), before);
}

static void EnterRoom(Request& request) {
    ServerPlayer& player = request.player;
    std::string room = request.Text("type");
    // Only the room of the player's own tournament can be entered. For another one the client is
    // told to leave, so that it closes a room it still shows.
    if (room != "solo-tournament:" + Tournament::IdOf(player))
        return player.Push("chat:LeaveRoom", Json::Object("type", room));  // it is over
    player.Edit<ChatState>().tournament = room;
    player.Push("chat:chat-history", History(request.realm, room, 0));
    player.Push("chat:JoinRoom", Json::Object("type", room));
}
// The state is cleared only if the room named is the one joined, but the client gets its
// confirmation in either case.
static void LeaveRoom(Request& request) {
    std::string& room = request.player.Edit<ChatState>().tournament;
    std::string left = request.Text("type");
    if (room == left) room.clear();
    request.player.Push("chat:LeaveRoom", Json::Object("type", left));
}

bool Chat::IsMuted(ServerPlayer& listener, const std::string& speaker) {
    return listener.Get<ChatState>().muted.Contains(speaker);
}
static void Mute(ServerPlayer& player, const std::string& id) {
    player.realm.FindPlayer(id);
    auto& muted = player.Edit<ChatState>().muted;
    // Muting oneself or somebody already muted does nothing. This is tested before the limit, so a
    // repeated request isn't refused when the list is full.
    if (id == player.id || muted.Contains(id)) return;
    if (muted.Count() >= mostMuted) throw Refusal("LIMIT_REACHED");
    muted.Add(id);
}

static void ShareBattle(Request& request) {
    ServerPlayer& player = request.player;
    std::string id = request.Text("replyId");
    if (player.Face().family.empty()) throw Refusal("NOT_ALLOWED");
    // Finds the battle only if the player took part in it, on either side, and it has a summary. A
    // stranger's battle looks the same as one that doesn't exist.
    auto row = request.realm.database.One(
        "SELECT attacker, summary FROM battle WHERE id = ? AND summary != '' AND (attacker = ? OR defender = ?)", id,
        player.id, player.id);
    if (row.Text(1).empty()) throw Refusal("NOT_FOUND");
    Json battle = Json::Parse(row.Text(1));
    // The type is seen from the one who shares: the same battle is an attack for one player and a
    // defence for the other.
    Chat::Say(player, player.Face().family, "replay", "share-battle-reply",
              Json::Object("replyId", id, "stars", battle["stars"], "percent", battle["percent"], "type",
                           row.Text(0) == player.id ? "attack" : "defense"));
}

static Subject chat("chat", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        home["player"].Set("mutedPlayers", ToJson(player.Get<ChatState>().muted));
    });
    on.Silent("chat:authenticate", [](Request& request) {
        // A new connection starts outside the tournament room, and the client has to join it
        // again. The state is edited only if there is something to clear.
        if (!request.player.Get<ChatState>().tournament.empty()) request.player.Edit<ChatState>().tournament.clear();
        Chat::ShowFamily(request.player);
        Smalltalk::Begin(request.realm);
    });
    on.Request("chat:SendMessage", Speak);
    on.Request("chat:GetChatMessages", Older);
    on.Silent("chat:JoinRoom", EnterRoom);
    on.Silent("chat:LeaveRoom", LeaveRoom);
    // Does the same as MutePlayer below; only the field that carries the id has another name.
    on.Silent("chat:chat-mute-user", [](Request& request) { Mute(request.player, request.Text("user")); });
    on.Silent("chat:chat-report-user", [](Request& request) {
        Support::Note(request.realm, request.player.id,
                      "Reported in chat: " + request.realm.FindPlayer(request.Text("user")).id);
    });
    on.Request("ShareBattleReply", ShareBattle);
    on.Request("MutePlayer", [](Request& request) { Mute(request.player, request.Text("id")); });
    on.Request("UnMutePlayer",
               [](Request& request) { request.player.Edit<ChatState>().muted.Remove(request.Text("id")); });
    on.Request("GetMutedPlayers", [](Request& request) {
        Json list = Json::List();
        for (auto& id : request.player.Get<ChatState>().muted) list.Add(Speaker(request.realm.FindPlayer(id)));
        return Json::Object("data", list);
    });
});
