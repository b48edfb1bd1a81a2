/*
 * Runs the developers' overlay, whose operations share one text field, `argument`, as their input.
 * RunTest and Fight copy that text into the fields of a test object and then call the operation on
 * it by name; InBattle passes a name on to the battle display in the same way. ShowUnit and
 * ShowScreen look up what the text names and show it. Apart from these calls, OnFrame keeps the
 * drawing order current and lends the damage meter to the battle display. The object is kept
 * across scenes, while its visible part, `panel`, is hidden after each load.
 */
#include "game/devtools/DeveloperPanel.h"

#include "base/MainThread.h"
#include "engine/platform/Clipboard.h"
#include "game/boot/Loading.h"
#include "game/boot/MainSceneHandler.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/core/hub/GameUI.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/devtools/ArtTestScenes.h"
#include "game/devtools/DevLogs.h"
#include "game/devtools/Diagnostics.h"
#include "game/devtools/Sandbox.h"
#include "game/devtools/TestingOpts.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/hud/HoveringPopup.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/hud/NotificationSystemUI.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(DeveloperPanel, panel, argument, options, scenarios, unit, hero, weapon, armour, stats, timeKeys, laserArea,
       meter, photographer)
OPERATIONS(DeveloperPanel, Toggle, RunTest, Fight, ShowUnit, ShowScreen, InBattle, ToggleStats, ToggleTimeKeys,
           TakePictures, LoadScene, RestartGame)

void DeveloperPanel::Open() { Templates::Make<DeveloperPanel>("ui/devtools/Panel"); }

static LogType KindOf(Log::Level level) {
    return level == Log::Level::Error ? LogType::Error : level == Log::Level::Warning ? LogType::Warning : LogType::Log;
}
void DeveloperPanel::OnCreated() {
    Scenes::Keep(Object());
    Scenes::OnLoaded.Add(this, [this] { panel->SetActive(false); });
    Ref<DevLogs> logs = Object()->GetBelow<DevLogs>(true);
    // The view doesn't own its characters, so the line is copied before it is posted to the main
    // thread. By the time the posted call runs, the log view may be gone, which is why `logs` is
    // tested there and not here.
    Log::AddHook([logs](Log::Level level, std::string_view line) {
        if (level == Log::Level::Debug) return;
        MainThread::Post([logs, level, text = std::string(line)] {
            if (logs) logs->HandleLog(text, "", KindOf(level));
        });
    });
}
void DeveloperPanel::OnFrame() {
    Object()->GetBelow<Canvas>()->SetSortingOrder(Loading::instance ? 230 : 185);  // the game's notices lie above it
    LendMeter();
    // While a text field has the focus, N is ordinary typing, so entering a name in `argument`
    // brings up no notices.
    if (!Input::KeyDown(engine::Key::N) || engine::TextInput::Focused()) return;
    auto& dice = Random::Shared();
    for (int i = 0; i < 10; i++) {
        auto kind = E_NotificationSystem(dice.Range(0, 3));
        int count = dice.Range(1, 9);
        HudManager::Instance->ShowNotification(kind, Format("<color=#5BB8F5>{0}</color> {1}", count, kind), count);
    }
}
void DeveloperPanel::Toggle() { panel->SetActive(!panel->IsSelfActive()); }

void DeveloperPanel::RunTest(const std::string& operation) {
    // Which of these fields an operation reads isn't known here, so the same text goes into all
    // that might need it, and its number into the numeric ones.
    options->replayId = options->selectedMap = options->otherStuff = argument->Text();
    options->textFile = options->serverBattleFile = engine::Clipboard::Text();
    options->secretUserTestId = argument->Text();
    options->chunkID = options->testValue = TextFieldHelper::GetInt(argument);
    options->bonusDonatedUnits = {{CharacterType(options->chunkID), 1, 5}};
    options->render = laserArea;
    laserArea->SetActive(operation == "TestPoints");
    // Exactly four parts separated by spaces set the points: "3 4 10 12" gives point1 {3, 4} and
    // point2 {10, 12}. A part that isn't a number counts as 0. With another number of parts, the
    // points of an earlier run stay.
    if (auto points = Split(argument->Text(), ' '); points.Count() == 4) {
        auto number = [&](int i) { return ParseInt(points[i]).value_or(0); };
        options->point1 = {number(0), number(1)};
        options->point2 = {number(2), number(3)};
    }
    CallOperation(options, operation);
}
void DeveloperPanel::Fight(const std::string& operation) {
    scenarios->Repeat = scenarios->neededPower = TextFieldHelper::GetInt(argument);
    CallOperation(scenarios, operation);
}
static void ShowGear(SandboxWeaponItem& sheet, const Map<std::string, Ref<AttachmentData>>& all,
                     const std::string& id) {
    // An unknown id hides the sheet, so the piece shown before doesn't stay under the new id.
    auto piece = all.Find(id);
    sheet.Object()->SetActive(piece);
    if (piece) sheet.Initialize(*piece);
}
void DeveloperPanel::ShowUnit() {
    auto data = Database::Characters()->GetCharacterData(TextFieldHelper::GetInt(argument));
    // A hero and an ordinary unit have separate sheets, so at most one of them gets the data. The
    // same text is then tried as a weapon and as armour, each in its own database.
    bool isHero = data && data->IsHero();
    hero->OnSelectedHero(isHero ? data : nullptr);
    unit->Object()->SetActive(data && !isHero);
    if (data && !isHero) unit->Initialize(data);
    ShowGear(*weapon, Database::Weapons()->Data(), argument->Text());
    ShowGear(*armour, Database::Armor()->Data(), argument->Text());
}

void DeveloperPanel::ShowScreen() {
    const TypeInfo* type = FindType(argument->Text());
    // Compares the exact run-time class, so an object of a class derived from the named one
    // doesn't match. The null test comes first because the entry is dereferenced for its type.
    auto isShown = [type](auto& one) { return one && FindType(typeid(*one)) == type; };
    // A name that belongs to no class leaves the panel open, with the text still there to correct.
    if (!type) return;
    panel->SetActive(false);
    for (auto& popup : HoveringPopups::instance->Object()->GetAllBelow<HoveringPopup>(true))
        if (isShown(popup)) return popup->Open(HoveringPopups::MiddleOf(panel));
    if (!type->IsBelow(typeid(UIWindow))) return;
    // A window of this class that is already listed is used again. Otherwise a new one is added to
    // the list first, because the lookup below is dereferenced without a check and must find it.
    if (!GameUI::AllWindows.Any(isShown)) {
        auto object = SceneObject::Make(argument->Text(), GameUI::PopupParent()->Object());
        GameUI::AllWindows.Add(As<UIWindow>(object->Add(*type)));
    }
    (*GameUI::AllWindows.Find(isShown))->Open();
}

// The battle's display shows the meter as each battle begins.
void DeveloperPanel::LendMeter() {
    // Runs each frame, so a battle display made later gets the meter as well. This method only
    // ever hides the meter, when there is no display or its object is inactive.
    auto battle = HudManager::Instance ? HudManager::Instance->Combat : nullptr;
    if (battle) battle->dpsMeter = meter;
    if (!battle || !battle->Object()->IsActive()) meter->Object()->SetActive(false);
}
void DeveloperPanel::InBattle(const std::string& operation) { CallOperation(HudManager::Instance->Combat, operation); }

static void Switch(Ptr<SceneObject> object) { object->SetActive(!object->IsSelfActive()); }
void DeveloperPanel::ToggleStats() { Switch(stats); }
void DeveloperPanel::ToggleTimeKeys() { Switch(timeKeys); }
void DeveloperPanel::TakePictures() {
    photographer->Object()->SetActive(true);
    photographer->GoTroughAllBuildings();
}
void DeveloperPanel::LoadScene(const std::string& name) { Scenes::Load(name); }
void DeveloperPanel::RestartGame() { MainSceneHandler::RestartGameStatic(); }
