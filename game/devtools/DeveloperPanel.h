#pragma once
#include "game/Game.h"

class DPSMeter;
class SanboxSoldierItem;
class SandboxArmorItem;
class SandboxCapoItem;
class SandboxWeaponItem;
class TakePhotoCtrl;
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
    Ref<SandboxWeaponItem> weapon;
    Ref<SandboxArmorItem> armour;
    Ref<SceneObject> stats, timeKeys;
    Ref<SceneObject> laserArea;  // what a laser would hit, over the base
    Ref<DPSMeter> meter;
    Ref<TakePhotoCtrl> photographer;

    static void Open();  // makes it
    void Toggle();
    void RunTest(const std::string& operation);  // of the test options, with the argument or the clipboard
    void Fight(
        const std::string& operation);  // of the test scenarios; the argument says how often or up to which power
    void ShowUnit();                    // or the piece of gear, of the argument's id
    void ShowScreen();                  // the window or popup of the argument's class, also one that nothing opens
    void InBattle(const std::string& operation);  // of its display
    void ToggleStats();
    void ToggleTimeKeys();  // A, S and D change the speed
    void TakePictures();    // of all buildings
    void LoadScene(const std::string& name);
    void RestartGame();
    void OnCreated() override;
    void OnFrame() override;  // N: ten notices of something earned

private:
    void LendMeter();
};
