/*
 * Holds a profile as a tree of plain records, with UserProfileData at the top and the squad, the
 * heroes and the match counts below it. Single nested records are created together with their
 * owner, so a new profile can be read down to squad->power->amount, which is 0, without a null
 * check. Lists and the achievements start out empty.
 */
#pragma once
#include "game/Game.h"

// The declaration is enough for a list of shared pointers; whoever reads a substat needs the full
// type.
struct AttachmentServerData_SubStat;

// Another player, as the server shows him.

struct UserProfileData_Universal {  // every use fills what concerns it
    int id = 0, amount = 0, level = 0;
    bool hasPremium = false;
    std::string type;
    int current = 0, best = 0;
};
struct UserProfileData_MatchData {
    int win = 0, donated = 0, received = 0;
};
struct UserProfileData_Matchmaking {
    Shared<UserProfileData_MatchData> attack = New<UserProfileData_MatchData>();
    Shared<UserProfileData_MatchData> defense = New<UserProfileData_MatchData>();
};
struct UserProfileData_Clan {
    std::string _id, name, flag;
    Shared<UserProfileData_Universal> power = New<UserProfileData_Universal>();
    Shared<UserProfileData_Universal> elo = New<UserProfileData_Universal>();
    int role = 0, level = 0;
};
struct UserProfileData_Attachment {
    int item = 0, amount = 0;
    List<Shared<AttachmentServerData_SubStat>> subStats;
    int level = 0;
    std::string id, element;
};
struct UserProfileData_Hero {
    int id = 0, level = 0;
    std::string altar;
    // The three pieces exist from the start, so a hero without a weapon is one whose weapon still
    // has its default values, not a null pointer.
    Shared<UserProfileData_Attachment> weapon = New<UserProfileData_Attachment>();
    Shared<UserProfileData_Attachment> torso = New<UserProfileData_Attachment>();
    Shared<UserProfileData_Attachment> legs = New<UserProfileData_Attachment>();
};
struct UserProfileData {
    std::string _id, tag, avatar, avatarFrame, name;
    int headquarterLevel = 0, baseLikes = 0;
    Shared<UserProfileData_MatchData> unitDonations = New<UserProfileData_MatchData>();
    Shared<UserProfileData_Matchmaking> matchmaking = New<UserProfileData_Matchmaking>();
    List<Shared<UserProfileData_Universal>> unlockedFollowers, unlockedArtillery;
    Shared<UserProfileData_Universal> power = New<UserProfileData_Universal>();
    Shared<UserProfileData_Universal> vipSystem = New<UserProfileData_Universal>();
    bool VIP = false;
    int tournamentStars = 0;
    Shared<UserProfileData_Universal> rank = New<UserProfileData_Universal>();
    Shared<UserProfileData_Clan> squad = New<UserProfileData_Clan>();
    List<Shared<UserProfileData_Hero>> heroes;
    Map<std::string, int> achievements;
};
