#pragma once
#include "game/combat/sim/records/UnitRecords.h"
#include "server/core/ServerPlayer.h"

enum FamilyRole { Boss = 0, Adviser = 1, Commander = 2, Officer = 3, Soldier = 4, PlainMember = 5 };

struct FamilyMembership {
    std::string id;
    int status = PlainMember;
    int64_t joinDate = 0;
    int donated = 0, received = 0;  // units
    int earned = 0;                 // experience for the family
    Map<std::string, int> used;     // rights with a daily limit
    int64_t usedDay = 0;
};
struct FamilyApplicant {
    std::string id, user, message;
    int64_t createdAt = 0;
};
// Somebody's work at home that others can shorten.
struct FamilyHelpWish {
    std::string id, user, process, target, type, message;
    int building = 0, level = 0, seconds = 0, helpersLimit = 0;
    int64_t createdAt = 0;
    List<std::string> helpers;
};
struct FamilyUnitWish {
    std::string id, user, message;
    int used = 0, total = 0;  // housing space
    int64_t createdAt = 0;
    Map<std::string, int> givers;  // how many units each has sent
};

struct FamilyState {
    std::string name, tag, description, flag;
    bool open = true;
    int minRank = 0;
    int level = 1, experience = 0;
    int cash = 0, credits = 0, techPoints = 0, completionScore = 0;
    int64_t bossLeftAt = 0;
    List<FamilyMembership> members;
    List<FamilyApplicant> applicants;
    List<FamilyHelpWish> helpWishes;
    List<FamilyUnitWish> unitWishes;
    int64_t nextWish = 0;  // of the server's own players

    Ptr<FamilyMembership> Member(const std::string& id) {
        return members.Find([&](auto& member) { return member.id == id; });
    }
};

struct Families {
    static Ptr<const FamilyState> Of(ServerPlayer& player);  // none without one
    static FamilyState& Edit(ServerPlayer& player);          // refuses without one
    static int MemberLimit(Realm& realm, const std::string& family);

    static std::string Found(ServerPlayer& boss, const FamilyState& family);
    static void Enter(ServerPlayer& player, const std::string& family);
    static bool HasApplied(ServerPlayer& player);  // to a family that hasn't answered
    static void Apply(ServerPlayer& player, const std::string& family, const std::string& message);
    static void WithdrawApplications(ServerPlayer& player);
    static void Admit(ServerPlayer& applicant, const std::string& family);  // and tells the client
    static void Leave(ServerPlayer& player);
    static void Quit(ServerPlayer& player);       // and tells the others
    static Json ForMember(ServerPlayer& player);  // "squadData", as the home data carries it
    static Json Entrance(ServerPlayer& player);   // the answer of who has just joined

    static bool May(ServerPlayer& player, const std::string& right);
    static void Use(ServerPlayer& player, const std::string& right);  // refuses without it, or after too much of it
    // The push that members hear: "AddMember", "HelpRequestCreated" …
    static void Tell(Realm& realm, const std::string& family, const std::string& type, const Json& data,
                     const std::string& except = "");
    static void Tell(Realm& realm, const std::string& family, const Json& push, const std::string& except = "");
    static void TellMember(ServerPlayer& member);
    static void ShowMembers(ServerPlayer& viewer);  // as they are now: who is online, and how strong
    static void TellMemberLimit(Realm& realm, const std::string& family);
    // What members do for each other makes the family grow.
    static void Earn(ServerPlayer& member, int experience, int cash);
    // What a deed brings by families/game.json: cash for the family, chips for who did it.
    static int CashFor(Realm& realm, const std::string& deed);
    static int ChipsFor(Realm& realm, const std::string& deed);
    // Both at once, when no answer carries the chips.
    static void Reward(ServerPlayer& member, const std::string& cash, const std::string& chips);
};

struct FamilyHelp {
    static void Settle(Realm& realm, const std::string& family);  // drops what is done
    static Json HelpForClient(const std::string& family, const FamilyHelpWish& wish);
    static Json UnitsForClient(const FamilyUnitWish& wish);
    static int Help(ServerPlayer& helper, const std::string& wish);  // seconds; 0 when it's too late
    static void Send(ServerPlayer& giver, ServerPlayer& receiver, const List<CharacterInfo>& units);
    static void DropUnitWishes(ServerPlayer& player);
    static Json Donations(ServerPlayer& player);                     // units given and received
    static void Withdraw(ServerPlayer& player);                      // all wishes of who leaves
    static const List<CharacterInfo>& Troops(ServerPlayer& player);  // in the hideout
    // Takes as many as there are, and says how many.
    static int UseTroops(ServerPlayer& player, int unit, int level, int amount);
};

// What the members' gifts have raised.
struct FamilyPerks {
    static int Value(Realm& realm, const std::string& family, const std::string& privilege);
    static Json ForClient(Realm& realm, const std::string& family);
};

// Who has done how much for the family: today, in the last seven days, ever.
struct FamilyRecords {
    enum Kind { Experience, Donations, Cash, Helps };
    static void Count(ServerPlayer& member, Kind kind, int amount);
};

// Benefits that members work on together, one in each branch.
struct FamilyProjects {
    static Json ForClient(Realm& realm, const std::string& family);
    static Json Timeouts(ServerPlayer& player);  // when what the player gave may be given again
};

// Tasks that members take from the family's packs.
struct FamilyBounties {
    static Json ForClient(ServerPlayer& player);
};

// Crates that members send each other.
struct FamilyGifts {
    static int Unopened(ServerPlayer& player);
    static void Send(ServerPlayer& giver, int worth);  // to everybody else in the family; worth in sapphires
};

// What the family buys for its cash and credits, and its members for chips. It begins anew each week.
struct FamilyTrade {
    static int64_t WeekEnds(int64_t now);
    // The family's currencies after a deal, as everybody but `except` is told them; cash as what was added.
    static void TellMoney(ServerPlayer& member, int cash, const std::string& except);
};

// The server's own players have families too, and always time for others.
struct FamilyNeighbours {
    static void Settle(Realm& realm);  // once for each database
    static void Welcome(ServerPlayer& founder);
    static void Answer(Realm& realm, const std::string& family, const FamilyApplicant& applicant);
    static void Answer(ServerPlayer& asker, const FamilyHelpWish& wish);
    static void Answer(ServerPlayer& asker, const FamilyUnitWish& wish);
    static void Wish(Realm& realm, const std::string& family);
};
