/*
 * Names the fields of the profile records, each nested record ahead of those that hold it. A
 * member added to a struct in the header has to be added to its list here as well to be known by
 * name.
 */
#include "game/hud/ProfileRecords.h"

#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"

FIELDS(UserProfileData_Universal, id, amount, level, hasPremium, type, current, best)
FIELDS(UserProfileData_MatchData, win, donated, received)
FIELDS(UserProfileData_Matchmaking, attack, defense)
FIELDS(UserProfileData_Clan, _id, name, flag, power, elo, role, level)
FIELDS(UserProfileData_Attachment, item, amount, subStats, level, id, element)
FIELDS(UserProfileData_Hero, id, level, altar, weapon, torso, legs)
FIELDS(UserProfileData, _id, tag, avatar, avatarFrame, name, headquarterLevel, baseLikes, unitDonations, matchmaking,
       unlockedFollowers, unlockedArtillery, power, vipSystem, VIP, tournamentStars, rank, squad, heroes, achievements)
