#pragma once
#include "game/Game.h"

// One building's entry in a layout.
struct WorldBuilderData {
    int position = 0;      // the chunk index of its root cell; -1: not placed
    std::string uniqueId;  // the building's `hashId`
    int state = 0;
};

// One saved arrangement of the home base.
struct ServerMapLayout {
    std::string id;  // empty: the slot holds no layout yet
    int slot = 0;    // 0 to 2
    bool active = false;
    std::string name;
    int hq_level = 0;
    List<Shared<WorldBuilderData>> positions;
    List<Shared<WorldBuilderData>> pendingPositions;  // the player's buildings that the layout doesn't place
    bool isLayoutFinishedSettig = false;

    bool HasHashId(const std::string& uniqueId) const { return GetIdInMap(uniqueId) >= 0; }
    int GetIdInMap(const std::string& hashId) const {
        return positions.FindIndex([&](auto& entry) { return entry->uniqueId == hashId; });
    }
    Shared<ServerMapLayout> Clone() const { return New<ServerMapLayout>(*this); }
};

// The player's layouts as the server sends them.
struct ServerLayouts {
    List<Shared<ServerMapLayout>> main;  // one per slot, ordered by slot
    Shared<ServerMapLayout> layout;      // of a save or clone answer

    int ActiveSlot() const {
        return std::max(0, main.FindIndex([](auto& saved) { return saved->active; }));
    }
};

// Two older shapes of saved layouts.
struct WorldLayoutSave {
    int activeSlot = 0;
    List<Shared<WorldBuilderData>> slot_1, slot_2, slot_3;
};
struct WorldSaveLayoutData {
    std::string object_id;
    int position = 0;
    int state = 0;
};
struct WorldSaveLayoutBase {
    List<WorldSaveLayoutData> objects;
};
