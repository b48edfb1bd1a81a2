#pragma once
#include "game/Game.h"

namespace Velmo {
class Building;
class Environment;
}  // namespace Velmo

enum class BuildingState { NotSet = 0, Normal = 1, Upgrading = 2, Removing = 3 };

// The countdown of one timed process of the server on a building: its construction, an upgrade, or the removal of an
// obstacle. It ends by itself, without asking the server.
class ConstructionProcess : public Component {
public:
    Ref<Velmo::Building> _environment;
    Event<bool> OnProcessFinishedCallback;  // called once, then forgotten
    Ref<SceneObject> _target;
    BuildingState UpgradeProcessState = BuildingState::NotSet;
    double _timeMax = 0;  // seconds, as the next
    double _time = 0;
    std::string _processID;
    std::string _type;  // "CREATE", "UPGRADE", or what the server calls the removal
    int lastSecond = -1;
    bool _doInstantClaim = false;

    const std::string& processType() const { return _type; }
    const std::string& processID() const { return _processID; }
    bool IsUpgrade() const;
    bool IsCreate() const;
    float percentage() const { return _timeMax == 0 ? 0 : float(_time / _timeMax); }  // what is left
    int secondsLeft() const { return _time > 0 ? ToInt(_time) : 0; }

    void Initialize(int64_t workTime, int64_t maxSeconds, Ptr<Velmo::Environment> environment,
                    const std::string& processID, const std::string& type);
    void InitializeRemovingProcess(int64_t workTime, int64_t maxSeconds, Ptr<Velmo::Environment> environment,
                                   const std::string& processID, const std::string& type);
    void SetTimeManual(int64_t boostedTime) { _time -= boostedTime; }
    void ToggleInstantClaim(bool state) { _doInstantClaim = state; }
    bool Finish(bool makeCostZero, Ptr<Velmo::Environment> env, bool doInstantClaim);
    void Cancel();
    void OnNaturalFinish();
    void OnRemoveFinish();
    void ArtilleryUnlock(Ptr<Velmo::Building> b);

    void OnFrame() override;
};
