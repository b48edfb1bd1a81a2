/*
 * Shows the scaffold around a building and picks its clip from how far the work has come.
 * StartConstruction switches it on and, given a building, subscribes to its events; progress
 * events then choose the growth clip, and the end of an upgrade runs the current clip backwards.
 * StopConstruction plays the removal and hides the object after two seconds. Without a building
 * StartConstruction plays one fixed clip.
 */
#include "game/render/renderers/WorldObjectScafolding.h"

#include "engine/motion/Animator.h"
#include "game/account/MiddlewareAudio.h"
#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/hub/GameUI.h"
#include "game/render/renderers/VatAnimator.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

FIELDS(WorldObjectScafolding, BASE(Component), vatAnimator, worker)

void WorldObjectScafolding::StartConstruction(Ptr<Velmo::Building> building) {
    Tweens::Cancel(Object());  // the work before may just have ended, and the poles sink
    currentAnimation.clear();
    Object()->SetActive(true);
    // The building is taken only once, so the listener isn't added a second time when work starts
    // again.
    bool isNew = !this->building;
    if (isNew) this->building = building;
    if (!this->building)
        vatAnimator->PlayAnimation("Grow10");
    else if (isNew)
        this->building->onEvent.AddListener(this, &WorldObjectScafolding::OnBuildingEvent);
}
void WorldObjectScafolding::StopConstruction() {
    vatAnimator->PlayAnimation("SimpleDeconstruct");
    Tweens::Cancel(Object());
    Tweens::After(2, this, [this] {
        Object()->SetActive(false);
        if (auto above = Object()->GetAbove<Velmo::Building>()) above->OnDestroyScafolding();
    });
    if (MiddlewareAudio::Instance && !As<UIWindowBuilding>(GameUI::GetCurrentActiveWindow()))
        MiddlewareAudio::Instance->PlayEndConstruction();
}
void WorldObjectScafolding::DoInstantIdle() {
    Tweens::Cancel(Object());
    Object()->SetActive(true);
}

std::string WorldObjectScafolding::GetAnimByPercentage(float percentage) {
    static constexpr const char* clips[] = {"Construct", "Grow10", "Grow20", "Grow30", "Grow40", "Grow50"};
    int reached = 0;
    // Counts the thresholds reached: 0.34 passes three of them and gives Grow30, below 0.1 it is
    // Construct, and from 0.5 on it stays Grow50.
    for (float next : {0.1f, 0.2f, 0.3f, 0.4f, 0.5f}) reached += percentage >= next;
    return clips[reached];
}
void WorldObjectScafolding::PlayConstructionAnim() {
    auto process = building ? building->builderProcess() : nullptr;
    if (!process)
        return vatAnimator->PlayAnimation(
            WorldSettingsData::Current().combatType == CombatType::None ? "SimpleConstruct" : "Grow10");
    // Around what stands already all of it is there at once.
    std::string clip = process->IsUpgrade() ? "SimpleConstruct" : GetAnimByPercentage(1 - process->percentage());
    // VatAnimator forgets a clip once it has ended, so without this check the next progress event
    // would start it from the beginning.
    if (clip == currentAnimation) return;
    currentAnimation = clip;
    vatAnimator->PlayAnimation(clip);
}
void WorldObjectScafolding::OnBuildingEvent(const std::string& name, const Shared<DataObject>& data) {
    if (building->removeProcessActive()) return;
    if (name == "PROGRESS_SECONDS_CHANGED") {
        PlayConstructionAnim();
        building->RaiseModel();
    }
    // The clip runs back from the frame now shown to 0 at half speed. The _revert suffix matters:
    // under the same name as a clip still running, VatAnimator would ignore the request.
    if (name == "BUILDING_UPGRADE_FINISHED")
        vatAnimator->PlayAnimation(New<VatAnimation>(
            VatAnimation{currentAnimation + "_revert", int(vatAnimator->GetCurrentAnimationFrame()), 0, 0.5f}));
}
void WorldObjectScafolding::OnFirstFrame() {
    if (!worker) return;
    worker->SetActive(WorldSettingsData::Current().combatType == CombatType::None);
    if (auto moves = worker->GetBelow<engine::Animator>(true)) moves->SetTrigger("Build");
}
void WorldObjectScafolding::OnDestroyed() {
    if (building) building->onEvent.RemoveListener(this, &WorldObjectScafolding::OnBuildingEvent);
}
