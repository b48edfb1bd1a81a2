#pragma once
#include "game/Game.h"

// How full something is, as one of several models: from the emptiest to the fullest.
struct FillLevels {
    static void ShowOnly(const List<Ref<SceneObject>>& models, int64_t index) {
        for (int i = 0; i < models.Count(); i++)
            if (models[i]) models[i]->SetActive(i == index);
    }
    // -1: none of them.
    static int IndexOf(int64_t amount, int64_t room, int models) {
        return room > 0 ? int(std::clamp<int64_t>(models * amount / room, 0, models)) - 1 : -1;
    }
    static bool FellByATwentieth(int64_t before, int64_t now, int64_t room) {
        return room > 0 && now < before && now * 20 / room < before * 20 / room;
    }
};
