#include "game/combat/sim/field/CSimulationLogic.h"

void CSimulationLogic::ResetField() {
    UNBUILT;
}

bool CSimulationLogic::RunNextStep() {
    UNBUILT;
    return {};
}

bool CSimulationLogic::RunUntilStep(int step) {
    UNBUILT;
    return {};
}

void CSimulationLogic::RunAllSteps() {
    UNBUILT;
}

void CSimulationLogic::EnsureCombatStarted() {
    UNBUILT;
}

bool CSimulationLogic::CanEndByTime() const {
    UNBUILT;
    return {};
}

bool CSimulationLogic::AddDeploy(int2 pos, const Shared<UnitRecruitmentCombatContainer>& container, TeamType team,
                                 int delay) {
    UNBUILT;
    return {};
}

bool CSimulationLogic::AddAbility(int2 pos, CsHero& hero) {
    UNBUILT;
    return {};
}

bool CSimulationLogic::AddPassiveAbility(int2 pos, CsHero& hero) {
    UNBUILT;
    return {};
}

bool CSimulationLogic::UseAttackerUnit(int id, int level, bool isDonated) {
    UNBUILT;
    return {};
}

bool CSimulationLogic::UseAttackerHero(int id, Shared<HeroInstanceInfo>& info) {
    UNBUILT;
    return {};
}

bool CSimulationLogic::IsRedZone(int2 pos) {
    UNBUILT;
    return {};
}

bool CSimulationLogic::IsWalkableChunk(int2 cell) {
    UNBUILT;
    return {};
}

List<int2> CSimulationLogic::GetDeployableChunks(int2 pos, int radius) const {
    UNBUILT;
    return {};
}

int2 CSimulationLogic::GetSorvikPos(float x, float z) const {
    UNBUILT;
    return {};
}

CsObject* CSimulationLogic::GetObject(int idx) {
    UNBUILT;
    return {};
}

List<CsUnit*> CSimulationLogic::Units() const {
    UNBUILT;
    return {};
}

List<CsUnit*> CSimulationLogic::GetUnits(TeamType team) const {
    UNBUILT;
    return {};
}

CsBuilding* CSimulationLogic::GetBuilding(const std::function<bool(CsBuilding&)>& test) const {
    UNBUILT;
    return {};
}

void CSimulationLogic::FieldAddVisual(int delay, const CSDraw::Base& data) {
    UNBUILT;
}

bool CSimulationLogic::FieldRemoveAbilityPoints(int amount) {
    UNBUILT;
    return {};
}

CSimulationResults* CSimulationLogic::Results() {
    UNBUILT;
    return {};
}

std::array<int, 5> CSimulationLogic::ResultHash() const {
    UNBUILT;
    return {};
}
