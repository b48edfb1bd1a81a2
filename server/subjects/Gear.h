#pragma once
#include "server/core/ServerPlayer.h"

struct GearSubStat {
    std::string key, rarity;
    float value = 0;
};
// A piece as the client knows it (`AttachmentServerData`).
struct GearPiece {
    std::string id;  // its own; `attachmentId` is its kind
    int attachmentId = 0;
    int level = 1;
    List<int> tiers;
    std::string type;  // "WEAPON", "TORSO" or "LEGS"
    int assignedCapo = 0;
    int module = 0;
    bool needsRecalibration = false;
    int rolls = 0;
    List<GearSubStat> subStats;
};
struct GearState {
    List<GearPiece> pieces;
};

struct Gear {
    static GearPiece& Add(ServerPlayer& player, int kind, int level = 1);
    // A gift of `Purse::GrantItem`, when it is gear, comes at this level.
    static void Raise(ServerPlayer& player, Json& gift, int level);
    // What a hero wears in a place; none when it is empty.
    static Ptr<const GearPiece> Worn(ServerPlayer& player, int hero, const std::string& type);
};
