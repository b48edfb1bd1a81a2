#pragma once
#include "base/Base.h"
#include "game/combat/sim/math/int2.h"
#include "game/combat/sim/objects/CsEnums.h"
#include "game/combat/sim/records/Teams.h"

class CsObject;

// What a unit asks of the path search. Equal requests of one step share one answer.
struct CsPathRequest {
    int2 gridPosition;
    float range = 0;  // Cells.
    CsObjectType priority = CsObjectType::None;
    TeamType sourceTeam = TeamType::Friendly;
    CsPathSearchType searchType = CsPathSearchType::Ground;
    AttackType attackType = AttackType::Ground;
    CsObject* source = nullptr;
    CsObject* target = nullptr;

    bool operator==(const CsPathRequest&) const = default;
    int RangeSqr() const { return ToInt(range * range) + 1; }
};

// The answer: a path of cells that starts at the unit and lists its turning points. An empty path means there is none.
struct CsTargetAndPath {
    CsObject* target = nullptr;
    List<int2> path;
    CsObject* endTarget = nullptr;  // What is finally wanted when `target` is a wall on the way.
    bool hadPriority = false;

    bool Found() const { return target != nullptr; }
};
