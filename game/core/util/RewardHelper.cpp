#include "game/core/util/RewardHelper.h"

ParsedRewardResult RewardHelper::ParseReward(const std::string& id, int amount, int level, Image* specialWorkaround) {
    return UNBUILT;
}
