#include "game/core/util/BattleHelper.h"

bool BattleHelper::ArmyBaseStateGood() { return UNBUILT; }
