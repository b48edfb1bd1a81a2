#pragma once
#include "game/Game.h"

class CombatInventory;

enum class AutoDeployState { Disabled = 0, Waiting = 1, Deploying = 2, Controling = 3 };

// The switch with which one touch sends the whole deploy bar.
class UIAutoDeploy : public Component {
public:
    Ref<CombatInventory> inventory;
    Ref<Label> _stateLabel;
    Ref<SceneObject> _on;  // its look while it is on
    bool _isEnabled = false;
    AutoDeployState _state = AutoDeployState::Waiting;
    float _deployRadius = 3;  // cells
    bool _usedInCurrentCombat = true;
    Routine _deployRoutine;

    bool IsEnabled() const { return _isEnabled; }
    void SetIsEnabled(bool value);
    void ToggleState() { SetIsEnabled(!_isEnabled); }
    AutoDeployState State() const { return _isEnabled ? _state : AutoDeployState::Disabled; }
    bool HasAnyToSend() const;  // it leaves the family's troops to the player
    void DeployTroops(const Vector3& position);
    void OnCombatEnded() { _deployRoutine.Stop(); }

    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Prepare();
    Routine Deploy(List<Vector3> cells);
};
