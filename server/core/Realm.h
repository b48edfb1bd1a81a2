#pragma once
#include "server/core/ContentFiles.h"
#include "server/core/ServerClock.h"
#include "server/core/ServerPlayer.h"
#include "server/core/SqlDatabase.h"

struct RealmOptions {
    std::string database = ":memory:";
    std::string content = "content";
    bool development = false;  // allows the developers' commands
    bool testLogins = false;   // players link their accounts, to the logins of test users
    std::string storeKey;      // signs the receipts of the store
    bool firstSteps = true;    // new players begin with the tutorial
    bool anyCalendar = false;  // begins where the game has been, also when the calendar is far behind
};

// The game's state on a server: all players, the world, the clock. Everything happens in transactions, one after
// another on one thread; it knows nothing of connections.
class Realm {
public:
    explicit Realm(const RealmOptions& options = {});
    ~Realm();
    Realm(const Realm&) = delete;

    const RealmOptions options;
    SqlDatabase database;
    ServerClock clock;
    ContentFiles content;
    std::string address;  // where plain downloads are found; empty while nobody serves them
    Random dice;          // for everything that chance decides; tests seed it
    // Sends to a player who is connected. Called after the transaction, in order.
    std::function<void(const std::string& player, const std::string& name, const std::string& json)> send;
    // Runs work beside the realm's thread and `done` on it. Tests have none: they wait.
    std::function<void(std::function<std::string()> work, std::function<void(const std::string&)> done)> aside;
    // Runs something after so many seconds, unless the server has ended. None where nobody waits.
    std::function<void(double seconds, std::function<void()> run)> later;

    // Everything in it happens, or nothing does: then its failure reaches the caller.
    void Run(const std::function<void()>& run);
    // A player's request in a transaction of its own. Sends the answer and returns it; none when there is none yet.
    Json Handle(const std::string& player, const std::string& name, const Json& body);
    void Join(const std::string& player);  // sends the home document
    void Leave(const std::string& player);

    // Inside a transaction:
    ServerPlayer& FindPlayer(const std::string& id);  // refuses an unknown one with NOT_FOUND
    ServerPlayer& CreatePlayer();
    void NameAnew(ServerPlayer& player);  // a tag and a name that nobody has
    bool IsOnline(const std::string& player) const;
    List<ServerPlayer*> OnlinePlayers() const;
    Documents& World() { return *world_; }
    Documents& Family(const std::string& id);  // what is stored about "f3"
    // An answer that takes long to find and may be some seconds old.
    Json Recent(const std::string& what, const std::function<Json()>& find);
    void KeepForSure();  // what happens in this transaction is on the disk before anybody hears of it
    void Flush();        // writes what was changed so far, so that questions to the database see it
    std::string NewId(const std::string& kind);  // "p12": never given twice
    void Send(const std::string& player, const std::string& name, const Json& body, bool first = false);

private:
    friend class Documents;
    friend class ServerPlayer;
    struct Message {
        std::string player, name, json;
        bool first = false;
    };
    Json Answer(const std::string& player, const std::string& name, const Json& body, bool answered,
                const std::function<Json(ServerPlayer&)>& run);
    void Touch(Documents& owner);
    List<Documents*> TakeTouched();
    void MakeRefreshes();
    void Commit();
    void Rollback();
    void SendAll();
    void DropIdlePlayers();
    void StartClock();

    Map<std::string, std::unique_ptr<ServerPlayer>> players_;
    Map<std::string, int64_t> lastUse_;
    std::unique_ptr<Documents> world_;
    Map<std::string, std::unique_ptr<Documents>> families_;
    Set<std::string> unknown_;  // requests that nobody answers
    int64_t transaction_ = 0;
    bool running_ = false, forSure_ = false;
    struct Found {
        int64_t time = 0;
        Json answer;
    };
    Map<std::string, Found> recent_;
    List<Documents*> touched_, unwritten_;  // in this transaction, and since the last `Flush`
    List<ServerPlayer*> refreshing_;
    List<Message> outbox_;
};
