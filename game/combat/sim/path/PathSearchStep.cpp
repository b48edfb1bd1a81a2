#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/math/CombatSimulationExtensions.h"

static CsBuilding* WallTarget(const CsTargetAndPath& answer) {
    CsBuilding* building = answer.Found() ? answer.target->AsBuilding() : nullptr;
    return building && building->baseStats.buildingType == BuildingType::VelmoWall ? building : nullptr;
}

// The request keeps the last wall that was tried: that is what the answer is remembered under.
static void AlignWithWallsUnderAttack(CSimulationLogic& field, const Map<CsUnit*, CsBuilding*>& underAttack,
                                      CsBuilding& wall, CsPathRequest& request, CsTargetAndPath& answer) {
    std::vector<CsBuilding*> others;
    for (auto& [unit, other] : underAttack) {
        int distance = MagnitudeSqr(other->MidGridPosition() - wall.MidGridPosition());
        if (unit->IsAlive() && other != &wall && other->CanBeTargeted() &&
            distance <= Sqr(CSimulationLogic::TargetWallSyncRange))
            others.push_back(other);
    }
    std::stable_sort(others.begin(), others.end(), [](CsBuilding* a, CsBuilding* b) { return a->hp < b->hp; });
    int length = PathUtils::GetTotalDistanceOfPath(answer.path);
    for (CsBuilding* other : others) {
        if (request.target == other) continue;  // Several units break it.
        request.target = other;
        CsTargetAndPath found = field.FindPathToSpecifficTarget(request);
        if (found.path.Empty() || length - PathUtils::GetTotalDistanceOfPath(found.path) > 5) continue;
        answer = std::move(found);
        return;
    }
}

// Where no path leads to a target, a unit takes what it can reach next to it, mostly a wall. Nobody strikes from afar.
static CsTargetAndPath FindWayIn(CSimulationLogic& field, CsPathRequest request, CsObject& to) {
    constexpr int everywhere = 30000;
    for (CsObject* object :
         field.GetClosestTargets(to.MidPoint(), CsGroupType::EnemyBuilding, true, everywhere, INT32_MAX)) {
        if (!object->CanBeTargeted() || object->PriorityType() == CsObjectType::Untargetable) continue;
        request.target = object;
        CsTargetAndPath found = field.FindPathToSpecifficTarget(request);
        if (!found.path.Empty()) return found;
    }
    return {};
}

// Units deployed together share one answer, and those that end up at walls are led to the walls that others already
// break nearby, so that a group breaks one wall instead of several.
void CSimulationLogic::CalculatePathSearchStep() {
    if (_pathRequests.empty()) return;

    auto isDead = [](auto& entry) { return entry.key->hp <= 0; };
    if (std::any_of(_targetingWallDictionary.begin(), _targetingWallDictionary.end(), isDead)) {
        Map<CsUnit*, CsBuilding*> living;
        for (auto& entry : _targetingWallDictionary)
            if (!isDead(entry)) living.Add(entry.key, entry.value);
        _targetingWallDictionary = std::move(living);
    }

    std::vector<std::pair<CsPathRequest, CsTargetAndPath>> answers;
    for (auto& [unit, queued] : _pathRequests) {
        CsPathRequest request = queued;
        auto known = std::find_if(answers.begin(), answers.end(), [&](auto& entry) { return entry.first == request; });
        if (known != answers.end()) {
            unit->SetTargetAndPath(known->second);
            continue;
        }
        CsTargetAndPath answer;
        if (request.target) answer = FindPathToSpecifficTarget(request);
        if (answer.path.Empty()) {  // Nothing was ordered, or nothing that can be reached.
            request.target = nullptr;
            answer = FindTargetAndPathForRequest(request);
            if (answer.Found() && answer.path.Empty()) answer = FindWayIn(*this, request, *answer.target);
            if (CsBuilding* wall = WallTarget(answer))
                AlignWithWallsUnderAttack(*this, _targetingWallDictionary, *wall, request, answer);
        }
        if (CsBuilding* wall = WallTarget(answer)) _targetingWallDictionary.Set(unit, wall);
        unit->SetTargetAndPath(answer);
        answers.push_back({request, std::move(answer)});
    }
    _pathRequests.clear();
}
