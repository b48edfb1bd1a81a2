/*
 * Holds the switches, sample inputs and entry points for trying the game out by hand. TestingOpts
 * and TestScenarios are data assets, so each asset carries its own settings, while TesterMode is a
 * component whose on/off state is static and shared.
 */
#pragma once
#include "game/core/runtime/BuildPlatform.h"

// Declaring the enum without its values is enough to store one; code that names a particular value
// needs the full definition.
enum class CharacterType;

struct DebugUnitInfo {
    // The braces give the value zero, so a fresh entry has a defined id.
    CharacterType id{};
    int level = 0;
    int amount = 0;
};

// Flags and scenarios for developers. In the game every flag is off.
class TestingOpts : public DataAsset {
public:
    struct SecretUserInfo {
        std::string name, userId, deviceId;
        BuildPlatform::BuildPlatformType platform{};
    };

    std::string secret_user_id;
    // Static, so one value serves every TestingOpts asset, unlike secret_user_id, which belongs to
    // a single asset.
    static Session<std::string> temp_sercret_user_id;
    bool bigArmy = false;
    List<DebugUnitInfo> bonusUnits, bonusDonatedUnits;
    bool freeAbility = false, extraDebug = false, debugReplayNow = false, addReplayToList = false;
    bool debugClickPosition = false;
    std::string RequestType, SimulatedAnswer, otherStuff, testDatabase;
    bool spriticles = false;
    Vector2Int point1, point2;
    Ref<SceneObject> render;
    std::string secretUserTestId;
    List<SecretUserInfo> secretUsers;
    std::string textFile, serverBattleFile;
    int chunkID = 0;
    Color debugColor = Color::Red;
    int testValue = 1000;
    std::string replayId, selectedMap;
    bool voduveAcademyRepeatable = false;
    bool everythingIsUnlocked = false;

    // Answers false whatever the field holds, so code that asks here behaves as in the normal
    // game.
    bool EverythingIsUnlocked() const { return false; }
    bool VoduveAcademyRepeatable() const { return false; }
    void SetVoduveAcademyRepeatable(bool repeatable) { voduveAcademyRepeatable = repeatable; }

    void AddToHideout();
    void TestPoints();
    void AttackCurrentSecretUser();
    void AddCurrentUser();
    List<std::string> SecretUsers();
    void ResetStuff();
    void TestChunk();
    void CheckReplayList();
    void LoadReplayFromFile();
    void RequestCustomReplay(const std::string& json);
    void RequestFakeReplay(const std::string& json);
    void CheckServerBattleFile();
    void OtherTest();
    void SpamChat();
    Routine routine(int length);
    void LaunchReplay();
    void PlayEditorMap();
    void TestRestorationEffect();
};

class TestScenarios : public DataAsset {
public:
    int neededPower = 1;
    int Repeat = 1;

    void GoFightFewTimes();
    void GoFightUntilRank();
    Routine GoFightXTimes();
    Routine GoFightForXReputation();
    Routine WinFight();
    Routine WaitForEnterBattle();
    Routine WaitForReturnToHome();
    void LaunchOnlineBattle();
    void ExitOnlineBattle();
    void Log(const std::string& message, int group);
};

// Lets a tester win battles and skip requirements; off until its button is pressed.
class TesterMode : public Component {
public:
    Color _defaultColor;
    static Session<bool> _isActive;

    // Reads the static state, so a caller needs no TesterMode object.
    static bool IsActive() { return _isActive; }
    void Toggle();
    void RunSomeLogic() {}
};
