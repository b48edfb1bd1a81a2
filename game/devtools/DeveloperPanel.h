#pragma once
#include "game/Game.h"

class DPSMeter;
class SanboxSoldierItem;
class SandboxCapoItem;
class TestScenarios;
class TestingOpts;

// The developers' own screen, over everything else. Only `./play --development` makes it.
class DeveloperPanel : public Component {
public:
    Ref<SceneObject> panel;
    Ref<TextInput> argument;  // a report's id, a map's name, a number
    Ref<TestingOpts> options;
    Ref<TestScenarios> scenarios;
    Ref<SanboxSoldierItem> unit;
    Ref<SandboxCapoItem> hero;
    Ref<SceneObject> stats, timeKeys;
    Ref<DPSMeter> meter;

    static void Open();  // makes it
    void Toggle();
    void RunTest(const std::string& operation);  // of the test options, with the argument
    void Fight(
        const std::string& operation);  // of the test scenarios; the argument says how often or up to which power
    void ShowUnit();                    // the argument's
    void MeasureDamage();               // in the running battle
    void ToggleStats();
    void ToggleTimeKeys();  // A, S and D change the speed
    void LoadScene(const std::string& name);
    void RestartGame();
    void OnCreated() override;
};
