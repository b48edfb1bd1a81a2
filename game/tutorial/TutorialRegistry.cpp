#include "game/tutorial/TutorialRegistry.h"

ENUM(JobTargetCamera, ui, world, district)
FIELDS(TutorialTarget, DynamicRegister, Id, targetCamera, attentionFocus, rotationOffset)
OPERATIONS(TutorialTarget, RegisterWithId, ToggleFocusAttentionElements)
FIELDS(TutorialRegistry)
OPERATIONS(TutorialRegistry, SetDeadFollowers, StopTutorialGhostSpawn, OnChangePosition, DeployBunchOfTroops,
           DeployTroopsNewCombat, ResetTutorialCounters, ClaimSavedRewards)
FIELDS(TutorialFingerEvents)
OPERATIONS(TutorialFingerEvents, AnimationReset, FingerPressed)

void TutorialTarget::RegisterWithId(const std::string& id) {
    if (!DynamicRegister) return;
    Id = id;
    TutorialRegistry::RegisterElement(Id, this);
}
void TutorialTarget::ToggleFocusAttentionElements(bool state) { UNBUILT; }
void TutorialTarget::OnFirstFrame() {
    if (!DynamicRegister) TutorialRegistry::RegisterElement(Id, this);
}
void TutorialTarget::OnDestroyed() {
    if (TutorialRegistry::GetTargetObjectById(Id) == this) TutorialRegistry::UnregisterElement(Id, this);
}

void TutorialRegistry::RegisterElement(const std::string& id, Ptr<TutorialTarget> target) {
    if (Instance && !id.empty()) Instance->AllTargets.Set(id, target);
}
void TutorialRegistry::UnregisterElement(const std::string& id, Ptr<TutorialTarget>) {
    if (Instance) Instance->AllTargets.Remove(id);
}
Ptr<TutorialTarget> TutorialRegistry::GetTargetObjectById(const std::string& id) {
    return Instance ? Instance->AllTargets.Get(id, {}).Get() : nullptr;
}
void TutorialRegistry::SetDeadFollowers(int count) { UNBUILT; }
Ptr<TuturialStepContainer> TutorialRegistry::Step() { return UNBUILT; }
Ptr<Velmo::Building> TutorialRegistry::Core() { return UNBUILT; }
void TutorialRegistry::StartTutorialGhostSpawn(const Vector3& target, const Vector3& targetEndPos, int unitId,
                                               int level, const std::string& specialSpawn) {
    UNBUILT;
}
void TutorialRegistry::StopTutorialGhostSpawn() { UNBUILT; }
void TutorialRegistry::OnChangePosition() { UNBUILT; }
Routine TutorialRegistry::TutorialBoxersSpawn() {
    UNBUILT;
    co_return;
}
void TutorialRegistry::DeployBunchOfTroops() { UNBUILT; }
void TutorialRegistry::DeployTroopsNewCombat() { UNBUILT; }
void TutorialRegistry::DeployOne(const Vector3& position, int level, int unitId) { UNBUILT; }
void TutorialRegistry::ClaimSavedRewards() { UNBUILT; }
void TutorialRegistry::ClaimRewards(const Shared<XmasChallangeClue_ChristmasResponseData>& answer, bool fromWorld) {
    UNBUILT;
}
void TutorialRegistry::OnCreated() { Instance = this; }
void TutorialRegistry::OnEnabled() { UNBUILT; }
void TutorialRegistry::OnDisabled() { UNBUILT; }

void TutorialFingerEvents::AnimationReset() { UNBUILT; }

Ref<TutorialRegistry> TutorialRegistry::Instance;
