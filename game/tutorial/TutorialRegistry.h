/*
 * Declares the marker for things the tutorial can point at, the registry that finds them by id,
 * and the hook for the finger's animation. A `TutorialTarget` enters itself in the registry and
 * leaves it when destroyed. The registry is reached through the static `Instance`, and its static
 * methods do nothing or return null while there is none. It also holds the state of the current
 * drag hint, the battle counters and the rewards not yet claimed.
 */
#pragma once
#include "game/Game.h"

class CsBaseVisuals;
class TuturialStepContainer;
struct XmasChallangeClue_ChristmasResponseData;
namespace Velmo {
class Building;
}

enum class JobTargetCamera { ui = 0, world = 1, district = 2 };  // through which the target is seen

// Marks something that the tutorial can point at.
class TutorialTarget : public Component {
public:
    bool DynamicRegister = false;  // waits for `RegisterWithId`
    // The key in `AllTargets`. Targets that aren't dynamic need it set before their first frame,
    // since an empty id isn't registered.
    std::string Id;
    JobTargetCamera targetCamera = JobTargetCamera::ui;
    // Optional; toggling does nothing without it.
    Ref<SceneObject> attentionFocus;
    float rotationOffset = 0;  // degrees

    bool notDynamic() const { return !DynamicRegister; }
    void RegisterWithId(const std::string& id);
    void ToggleFocusAttentionElements(bool state);

    void OnFirstFrame() override;
    void OnDestroyed() override;
};

// Binds the ids of the tutorial's targets to what stands for them now, and helps the scripted battles.
class TutorialRegistry : public Component {
public:
    static constexpr float maxTime = 7;
    static Ref<TutorialRegistry> Instance;

    // Holds one target per id.
    Map<std::string, Ref<TutorialTarget>> AllTargets;
    int deadFollowers = 0;
    // The next free camp to try, kept between runs of `TutorialBoxersSpawn`.
    int _idxRallyPoint = 0;
    float timer = 0;
    bool featureEnabled = true;
    Ref<TuturialStepContainer> _step;
    Ref<Velmo::Building> _core;
    // Filled by `SaveXmasRewards` and emptied by `ClaimRewards`; saving again replaces what was
    // waiting.
    Shared<XmasChallangeClue_ChristmasResponseData> _rewards;
    int _ghostSpawnLevel = 1;
    int _unitId = 1;
    Vector3 realEndPosition;
    // Empty, or the name of the battle whose spawn position the drag line follows.
    std::string specialFollowerSpawn;
    int deadColosus = 0;

    static void RegisterElement(const std::string& id, Ptr<TutorialTarget> target);
    // Removes whatever is stored under the id, whichever target is passed; check the owner first,
    // as `TutorialTarget::OnDestroyed` does.
    static void UnregisterElement(const std::string& id, Ptr<TutorialTarget> target);
    static Ptr<TutorialTarget> GetTargetObjectById(const std::string& id);
    int DeadFollowers() const { return deadFollowers; }
    void SetDeadFollowers(int count);
    Ptr<TuturialStepContainer> Step();
    Ptr<Velmo::Building> Core();

    void StartTutorialGhostSpawn(const Vector3& target, const Vector3& targetEndPos, int unitId, int level,
                                 const std::string& specialSpawn);
    void StopTutorialGhostSpawn();
    void OnChangePosition();
    Routine TutorialBoxersSpawn();
    void DeployBunchOfTroops();
    void DeployTroopsNewCombat();
    void DeployOne(const Vector3& position, int level, int unitId);
    // Call before a scripted attack starts over, or earlier Colossus deaths count towards the
    // four.
    void ResetTutorialCounters() { deadColosus = 0; }

    void SaveXmasRewards(const Shared<XmasChallangeClue_ChristmasResponseData>& answer) { _rewards = answer; }
    void ClaimSavedRewards();
    // `fromWorld` suppresses telling the player about inventory items and attachments.
    void ClaimRewards(const Shared<XmasChallangeClue_ChristmasResponseData>& answer, bool fromWorld);

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void OnDied(Ptr<CsBaseVisuals> visuals);
    Routine DeployTwoWaves();
};

// What the finger's animation calls.
class TutorialFingerEvents : public Component {
public:
    void AnimationReset();
    void FingerPressed() {}
};
