#include "game/devtools/TestingOpts.h"

#include "game/combat/sim/records/Kinds.h"

FIELDS(DebugUnitInfo, id, level, amount)
FIELDS(TestingOpts, BASE(DataAsset), secret_user_id, bigArmy, bonusUnits, bonusDonatedUnits, freeAbility, extraDebug,
       debugReplayNow, addReplayToList, debugClickPosition, RequestType, SimulatedAnswer, otherStuff, testDatabase,
       spriticles, point1, point2, render, secretUserTestId, secretUsers, textFile, serverBattleFile, chunkID,
       debugColor, testValue, replayId, selectedMap, voduveAcademyRepeatable, everythingIsUnlocked)
OPERATIONS(TestingOpts, AddToHideout, TestPoints, AttackCurrentSecretUser, AddCurrentUser, ResetStuff, TestChunk,
           CheckReplayList, LoadReplayFromFile, RequestCustomReplay, RequestFakeReplay, CheckServerBattleFile,
           OtherTest, SpamChat, LaunchReplay, PlayEditorMap, TestRestorationEffect)
FIELDS(TestingOpts::SecretUserInfo, name, userId, deviceId, platform)
FIELDS(TestScenarios, BASE(DataAsset), neededPower, Repeat)
OPERATIONS(TestScenarios, GoFightFewTimes, GoFightUntilRank, LaunchOnlineBattle, ExitOnlineBattle)
FIELDS(TesterMode, _defaultColor)
OPERATIONS(TesterMode, Toggle)

std::string TestingOpts::temp_sercret_user_id;
bool TesterMode::_isActive = false;

void TestingOpts::AddToHideout() { UNBUILT; }
void TestingOpts::TestPoints() { UNBUILT; }
void TestingOpts::AttackCurrentSecretUser() { UNBUILT; }
void TestingOpts::AddCurrentUser() { UNBUILT; }
List<std::string> TestingOpts::SecretUsers() { return UNBUILT; }
void TestingOpts::ResetStuff() { UNBUILT; }
void TestingOpts::TestChunk() { UNBUILT; }
void TestingOpts::CheckReplayList() { UNBUILT; }
void TestingOpts::LoadReplayFromFile() { UNBUILT; }
void TestingOpts::RequestCustomReplay(const std::string& json) { UNBUILT; }
void TestingOpts::RequestFakeReplay(const std::string& json) { UNBUILT; }
void TestingOpts::CheckServerBattleFile() { UNBUILT; }
void TestingOpts::OtherTest() { UNBUILT; }
void TestingOpts::SpamChat() { UNBUILT; }
Routine TestingOpts::routine(int length) { return UNBUILT; }
void TestingOpts::LaunchReplay() { UNBUILT; }
void TestingOpts::PlayEditorMap() { UNBUILT; }
void TestingOpts::TestRestorationEffect() { UNBUILT; }
void TestScenarios::GoFightFewTimes() { UNBUILT; }
void TestScenarios::GoFightUntilRank() { UNBUILT; }
Routine TestScenarios::GoFightXTimes() { return UNBUILT; }
Routine TestScenarios::GoFightForXReputation() { return UNBUILT; }
Routine TestScenarios::WinFight() { return UNBUILT; }
Routine TestScenarios::WaitForEnterBattle() { return UNBUILT; }
Routine TestScenarios::WaitForReturnToHome() { return UNBUILT; }
void TestScenarios::LaunchOnlineBattle() { UNBUILT; }
void TestScenarios::ExitOnlineBattle() { UNBUILT; }
void TestScenarios::Log(const std::string& message, int group) { UNBUILT; }
void TesterMode::Toggle() { UNBUILT; }
