#pragma once
#include "game/Game.h"

class Chunk;
class CombatInventoryHero;

enum class AutoDeployState { Disabled = 0, Waiting = 1, Deploying = 2, Controling = 3 };

// The switch that sends the whole deploy bar by itself.
class UIAutoDeploy : public Component {
public:
    Ref<Label> _stateLabel;
    Ref<Image> _bgImage;
    Ref<Sprite> _on, _off;
    bool _isEnabled = false;
    AutoDeployState _state = AutoDeployState::Waiting;
    float _deployRadius = 3;
    List<Ref<CombatInventoryHero>> _heroes;
    bool _usedInCurrentCombat = true;
    Routine _deployRoutine;

    bool IsEnabled() const { return _isEnabled; }
    void SetIsEnabled(bool value);
    void ToggleState() { SetIsEnabled(!_isEnabled); }
    AutoDeployState State() const { return _isEnabled ? _state : AutoDeployState::Disabled; }
    void DeployTroops(const Vector3& position);
    Routine Deploy(List<Ref<Chunk>> chunks);
    void OnCombatStarted();
    void OnCombatEnded();

    void OnEnabled() override;
};
