/*
 * Gives testers shortcuts into the running game: extra troops, a drawn laser area, battles,
 * replays from text, chat floods and fights that finish themselves. Much of it hands a request to
 * the world loader, which must therefore exist. The scenarios are nested coroutines that share no
 * state of their own: they watch the current world settings and the loader's finished flag to know
 * whether the player is at home or in battle. Each fight starts from home and ends there, which
 * lets them run in a loop.
 */
#include "game/devtools/TestingOpts.h"

#include "engine/draw/Bitmap.h"
#include "engine/draw/Renderers.h"
#include "game/army/PowerLevelManager.h"
#include "game/boot/SystemController.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/hud/UIWindowCombatResult.h"
#include "game/combat/sim/behaviour/Attacks.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/net/ChatConnector.h"
#include "game/net/Packets.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/grid/World.h"
#include "game/worldentry/loader/WorldLoader.h"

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

Session<std::string> TestingOpts::temp_sercret_user_id;
Session<bool> TesterMode::_isActive = false;

static Ptr<WorldLoader> Loader() { return Managers::WorldLoader(); }
static Ptr<CombatHelper> Fight() { return Player::Combat()->Helper; }
// Hides the default canvas, then asks the loader for a multiplayer battle. Both the test user
// attack and the automatic fights start here.
static void StartSearch() {
    Velmo::Game::Instance->UISingleton->SetDefaultCanvas(false);
    Loader()->OnMultiplayerAccept(true, false);
}

// ---- Single trials --------------------------------------------------------------------------------------------------

void TestingOpts::AddToHideout() {
    // The primary world needs a FamilyHideout as soon as bonusDonatedUnits has an entry.
    auto hideout = Player::PrimaryWorld()->GetBuilding<FamilyHideout>();
    for (auto& unit : bonusDonatedUnits) hideout->DebugAddTroops(int(unit.id), unit.level, unit.amount);
}
void TestingOpts::TestPoints() {
    // Pixels serve directly as coordinates of the area, so only the part between 0 and 127 on both
    // axes shows up in the picture.
    constexpr int side = 128;
    CSAction::LaserArea area({point1.x, point1.y}, {point2.x, point2.y});
    engine::Bitmap picture(side, side, 0x000000FF);
    for (int y = 0; y < side; y++)
        for (int x = 0; x < side; x++)
            if (area.Check({x, y}, 5)) std::fill_n(picture.At(x, y), 3, uint8_t(255));
    render->GetBelow<engine::MeshRenderer>()->Own()->SetTexture("_MainTex", Texture::Make(picture));
}
void TestingOpts::TestChunk() {
    // May give no block, hence the check before naming it.
    auto block = Velmo::Game::Instance->ActiveWorld()->DebugChunk(chunkID, debugColor, 4);
    if (block) block->name = "DebugChunk";
}
void TestingOpts::TestRestorationEffect() {
    for (auto* building : Velmo::Game::Instance->ActiveWorld()->GetBuildings()) building->DebugRestoration();
}
// Seeded numbers must come out the same everywhere.
void TestingOpts::OtherTest() {
    // The fixed seed makes the result depend on testValue alone, so two devices can be compared by
    // the logged number. The remainder taken at each step keeps the sum far from overflowing.
    Random random(1234567);
    int sum = 0;
    for (int i = 0; i < testValue; i++) sum = (sum + random.Range(0, 10000)) % 0xFFFFFF;
    Log::Info(Format("{0:x}", sum));
}

// ---- Test users -----------------------------------------------------------------------------------------------------

void TestingOpts::AttackCurrentSecretUser() {
    // Stored before the search starts, so that it is in place while the loader works.
    temp_sercret_user_id = secretUserTestId;
    StartSearch();
}
void TestingOpts::AddCurrentUser() {
    auto player = Player::Current();
    auto& configuration = *SystemController::Instance->configuration;
    // The values are given by position, in the order of the struct's fields. Duplicates are not
    // checked: adding the same user twice gives two entries.
    secretUsers.Add({player->name, player->id, configuration.LoginKey, configuration.EditorLoginPlatformType});
}
List<std::string> TestingOpts::SecretUsers() {
    List<std::string> names;
    for (auto& user : secretUsers) names.Add(user.name);
    return names;
}
void TestingOpts::ResetStuff() { secret_user_id.clear(); }

// ---- Battles and replays --------------------------------------------------------------------------------------------

void TestingOpts::CheckReplayList() {
    Velmo::Game::RunCoroutine(Loader()->TestMultipleReplays(Split(otherStuff, "\n")));
}
void TestingOpts::LoadReplayFromFile() { RequestCustomReplay(textFile); }
void TestingOpts::RequestCustomReplay(const std::string& json) {
    // json is captured by value, because the loader may run the callback after this method has
    // returned and its reference parameter is gone.
    Loader()->DoLoading([this, json] { RequestFakeReplay(json); }, {}, [] { Fight()->CreateCombatSimulationWorld(); },
                        [] { Managers::Combat()->EndBattleWithoutCombat(); }, true, false, false);
}
// As if the server had sent it.
void TestingOpts::RequestFakeReplay(const std::string& json) {
    auto answer = New<HandledNetworkResponse>(FromJson<HandledNetworkResponse>(Json::Parse(json, "a replay")));
    // The answer is shared and captured by value, so it outlives this method until the delayed
    // call uses it.
    Tweens::After(0.1f, Loader(), [answer] { Loader()->OnRepeatDataReady(*answer); });
}
void TestingOpts::CheckServerBattleFile() {
    std::string packet;
    // Fills packet through the reference; it is logged whether or not the battle succeeded.
    bool succeeded = CSimulationWorld::ServerProcessFullBattle(serverBattleFile, packet);
    Log::Info(packet);
    Log::Info(Format("combat simulation status: {0}", succeeded));
}
void TestingOpts::LaunchReplay() {
    // An empty id requests nothing.
    if (!replayId.empty()) Loader()->RequestRepeat(replayId, false, false, false);
}
void TestingOpts::PlayEditorMap() { Loader()->RequestSandbox(selectedMap, false, true); }

// ---- The chat -------------------------------------------------------------------------------------------------------

void TestingOpts::SpamChat() { Velmo::Game::RunCoroutine(routine(10)); }
Routine TestingOpts::routine(int length) {
    // The pause comes before each message, so the 10 messages of SpamChat take at least 2 seconds.
    for (int i = 0; i < length; i++) {
        co_await Seconds(0.2f);
        std::string word = Format("spam {0}", i), message = word;
        // The message holds the word as often as the number drawn: for i = 4 and a draw of 3 it is
        // "spam 4 spam 4 spam 4".
        for (int times = Random::Shared().Range(2, 8); times > 1; times--) message += " " + word;
        ChatConnector::instance->SendChatMessage(message, "global", 150);
    }
}

// ---- Fights that win themselves -------------------------------------------------------------------------------------

void TestScenarios::GoFightFewTimes() { Velmo::Game::RunCoroutine(GoFightXTimes()); }
void TestScenarios::GoFightUntilRank() { Velmo::Game::RunCoroutine(GoFightForXReputation()); }
Routine TestScenarios::GoFightXTimes() {
    co_await WaitForReturnToHome();
    for (int i = 0; i < Repeat; i++) {
        co_await WinFight();
        co_await Seconds(2);
    }
}
Routine TestScenarios::GoFightForXReputation() {
    co_await WaitForReturnToHome();
    // The power is read again before each fight. If it is already high enough, no fight starts; as
    // long as it stays below neededPower, the loop goes on.
    while (Player::Power()->TotalPower < neededPower) {
        co_await WinFight();
        co_await Seconds(2);
    }
}
// Plays one round from home to home. The order is strict: the battle must be loaded before it can
// be ended, and the result window must be open before OnGoHome is called on it, which the pause in
// between allows for. The pauses alone add up to 3.5 seconds, or 5.5 with the one in the loops.
Routine TestScenarios::WinFight() {
    LaunchOnlineBattle();
    co_await Seconds(1);
    co_await WaitForEnterBattle();
    co_await Seconds(1);
    ExitOnlineBattle();
    co_await Seconds(1);
    GameUI::GetWindow<UIWindowCombatResult>()->OnGoHome();
    co_await Seconds(0.5f);
    // Without this wait the next round could launch while the home world is still loading.
    co_await WaitForReturnToHome();
    Log("Won a fight", 0);
}
Routine TestScenarios::WaitForReturnToHome() {
    while (!WorldSettingsData::Current().isHomeWorld || !Loader()->LoadingFinishedForReal) co_await NextFrame();
}
static bool IsInBattle() {
    auto type = WorldSettingsData::Current().combatType;
    // Other combat types do not count, so WaitForEnterBattle keeps waiting through them. The type
    // alone is not enough either; loading must have finished.
    return (type == CombatType::Multiplayer || type == CombatType::Raid) && Loader()->LoadingFinishedForReal;
}
Routine TestScenarios::WaitForEnterBattle() {
    while (!IsInBattle()) co_await NextFrame();
}
void TestScenarios::LaunchOnlineBattle() { StartSearch(); }
void TestScenarios::ExitOnlineBattle() { Fight()->OnFinishedMission(true); }
// The leading :: is needed, since a plain Log would name this method here. Group 0 gives "#Test0#
// Won a fight".
void TestScenarios::Log(const std::string& message, int group) {
    ::Log::Info("#Test" + ToText(group) + "# " + message);
}

// The state is static and so shared by all instances, but only the button that was pressed changes
// its look and title.
void TesterMode::Toggle() {
    _isActive = !_isActive;
    engine::Theme::Dress(Object(), _isActive ? "primary" : "default");
    Object()->Get<UIGameButton>()->Title()->SetText(_isActive ? "Auto win: on" : "Auto win: off");
}
