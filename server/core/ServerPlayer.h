#pragma once
#include "server/core/Documents.h"

// What others see of a player and what players are searched by: a row of its own beside the documents.
struct PlayerFace {
    std::string name, tag;
    std::string avatar = "21002", frame;
    std::string country;  // "DE"; empty when nobody said it
    std::string family;   // empty: none
    int hqLevel = 1;
    int64_t power = 0;
    int rank = 0;
    int64_t shieldUntil = 0;
    int64_t lastSeen = 0;
    int64_t createdAt = 0;
    bool isNeighbour = false;  // one of the server's own players

    bool operator==(const PlayerFace&) const = default;
};

class ServerPlayer : public Documents {
public:
    using Documents::Documents;

    const PlayerFace& Face() const { return face_; }
    PlayerFace& EditFace();
    bool Online() const { return online_; }
    int64_t Now() const;

    // A push that leaves after the answer. `PushFirst` is for the few that must be there before it.
    void Push(const std::string& name, const Json& body);
    void PushFirst(const std::string& name, const Json& body);
    // Something changed that the client knows from a push; its subject makes the body once, at the end.
    void Refresh(const std::string& push);
    void PowerChanged();  // buildings, units or rewards did it
    // Tells the subjects what the player achieved: jobs, events and families count it.
    // player.Did("RECRUIT", 5, Json::Object("id", 9000));
    void Did(const std::string& deed, int amount = 1, const Json& about = {});
    // While one of these lives, all that the player does was done then: `ServerPlayer::Earlier then(player, endDate);`
    struct Earlier {
        Earlier(ServerPlayer& player, int64_t at) : player(player), before(std::exchange(player.doneAt_, at)) {}
        ~Earlier() { player.doneAt_ = before; }
        Earlier(const Earlier&) = delete;
        ServerPlayer& player;
        int64_t before;
    };
    int64_t DeedTime() const { return doneAt_ ? doneAt_ : Now(); }

private:
    friend class Realm;
    void Store() override;
    void Committed() override;
    void Forget() override;

    PlayerFace face_, stored_;
    bool faceChanged_ = false;  // in this transaction
    bool online_ = false;
    int64_t doneAt_ = 0;  // 0: now
    Set<std::string> refreshes_;
};
