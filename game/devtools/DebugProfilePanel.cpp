/*
 * Keeps the developers' connection choice in step between widgets and a stored record, and carries
 * out their commands on the running game. The panel loads the record when enabled and writes it
 * back after edits and when disabled; a new login key takes effect through a restart. Every save
 * also sets FORCE_SERVER, and from then on the record's server counts instead of the configured
 * one. The commands pass their values on to shared managers, the player or the server, and those
 * for quality skip the manager while there is none.
 */
#include "game/devtools/DebugProfilePanel.h"

#include "base/Dates.h"
#include "engine/files/Settings.h"
#include "engine/platform/Device.h"
#include "game/basescreens/layouts/UIWindowLayoutEditor.h"
#include "game/boot/Loading.h"
#include "game/boot/MainSceneHandler.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/devtools/DevLogs.h"
#include "game/events/daily/DailyChallengeManager.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/render/quality/QualityLevelManager.h"
#include "game/ui/widgets/UIGameButton.h"

using engine::Settings;

FIELDS(DebugProfilePanel, targetSeverButtons, tutorialToggle, showLoginPrompt, skipCodePrompt, loginKey, customIP,
       lastSelectedServer, deviceKeyMock, _userStatePicker, _userStateDescription, _userPlatformSelected, UserPresets)
OPERATIONS(DebugProfilePanel, Load, Save, OnSwitchServer, RestartGameWithNewLogin, ToggleTutorialEnabled,
           ToggleLoginPrompt, ToggleSkipCodePrompt, OnClear, OnLoginKeyTextChanged, OnGenerateRandom, OptionSelect)
FIELDS(DebugProfilePanel::ConnectionDataContainer, targetServer, deviceKey, tutorialEnabled, showPrompt, skipCodePrompt,
       customServerIP, platformType)
FIELDS(DebugProfilePanel::UserStatePreset, title, key, description)
FIELDS(DebugProfilePanel::UserStateRoot, presets)
FIELDS(DevUtility, devLogs)
FIELDS(DevObjStateToggle, _showInProd, _objects)
FIELDS(DevTools)
OPERATIONS(DevTools, ToggleUICamera, SetShadowQuality, SetRenderScaleLevel, SetQualityLevelSetting,
           UpdateQualityLevelManager, SetCharacterScheme, SetBuildingScheme, ToggleGCOnWorldChanged,
           OnBtnRemoveEngineerClicked, CheatGift, CheatJobs, OpenLayoutSlots)
FIELDS(DummyEvent, temp)
FIELDS(DevSandbox)
FIELDS(ConsoleParser)
FIELDS(DevQuickCheats)
FIELDS(DevSaveUserState)

Ref<DevUtility> DevUtility::instance;

// ---- The stored choice ---------------------------------------------------------------------------------------------

Shared<DebugProfilePanel::ConnectionDataContainer> DebugProfilePanel::LoadFile() {
    // The caller gets a record of its own; changes to it last only if they are passed to SaveFile.
    return New<ConnectionDataContainer>(FileSaveManager::LoadSettings<ConnectionDataContainer>("ConnectionSettings"));
}
void DebugProfilePanel::SaveFile(const Shared<ConnectionDataContainer>& container) {
    FileSaveManager::SaveRecord(*container, "ConnectionSettings");
    Settings::SetInt("FORCE_SERVER", 1);
    Settings::Save();
}

void DebugProfilePanel::OnEnabled() {
    Component::OnEnabled();
    Load();
}
void DebugProfilePanel::OnDisabled() {
    // Also picks up the custom address and the platform, which have no handler here that saves
    // them.
    Save();
    Component::OnDisabled();
}

// The position is the number stored as platformType, so 2 finds GooglePlay. The clamp in Load ends
// at 5, the last position, and has to grow with this list.
static const char* platforms[] = {"Default",         "AppStore",          "GooglePlay",
                                  "StandaloneMacOS", "StandaloneWindows", "StandaloneLinux"};

void DebugProfilePanel::Load() {
    auto stored = LoadFile();
    if (auto system = SystemController::Instance; system && system->configuration && Settings::Int("FORCE_SERVER") != 1)
        stored->targetServer = int(system->configuration->TargetServer);  // until one is chosen: the game's own
    deviceKeyMock = stored->deviceKey;
    tutorialToggle->SetOn(stored->tutorialEnabled);
    loginKey->SetText(stored->deviceKey);
    customIP->SetText(stored->customServerIP);
    showLoginPrompt->SetOn(stored->showPrompt);
    if (skipCodePrompt) skipCodePrompt->SetOn(stored->skipCodePrompt);
    // The first option stays chosen if the picker offers none with the stored name.
    _userPlatformSelected->SetIndex(0);
    for (int i = 0; i < _userPlatformSelected->Options().Count(); i++)
        if (_userPlatformSelected->Options()[i].text == platforms[std::clamp(stored->platformType, 0, 5)])
            _userPlatformSelected->SetIndex(i);
    // Has to stay last: OnSwitchServer saves, and the save reads the widgets and deviceKeyMock.
    // Called earlier, it would write their old contents over the record just loaded. It also means
    // that a load by itself already stores a record and sets FORCE_SERVER.
    OnSwitchServer(ReturnIndex(stored->targetServer));
}

void DebugProfilePanel::Save() {
    // A fresh record, not the stored one changed: a field added to the container must be filled
    // here, or each save sets it back to its default.
    auto chosen = New<ConnectionDataContainer>();
    chosen->targetServer = lastSelectedServer;
    chosen->deviceKey = deviceKeyMock;
    chosen->tutorialEnabled = tutorialToggle->IsOn();
    chosen->showPrompt = showLoginPrompt->IsOn();
    // This toggle is optional; without it the record says false.
    chosen->skipCodePrompt = skipCodePrompt && skipCodePrompt->IsOn();
    chosen->customServerIP = customIP->Text();
    chosen->platformType = int(GetPlatformEnum());
    SaveFile(chosen);
}

// 1 to 3 stay as they are and the rest becomes 0, so a configured target of 5 lights the first
// button.
int DebugProfilePanel::ReturnIndex(int server) { return server >= 1 && server <= 3 ? server : 0; }

void DebugProfilePanel::OnSwitchServer(int index) {
    for (int i = 0; i < targetSeverButtons.Count(); i++)
        if (auto plate = targetSeverButtons[i]->Object()->Get<Graphic>())
            plate->SetColor(i == index ? Color{0.6792453f, 0.6792453f, 0.6792453f, 1} : Color{1, 1, 1, 0.1019608f});
    // An index outside 0 to 3 keeps the former server, and the save below stores that one again.
    if (index >= 0 && index <= 3) lastSelectedServer = index;
    Save();
}

// The passed state is not used, here or in the two below. Save asks the toggles themselves, so
// they must already show the new state when this is called.
void DebugProfilePanel::ToggleTutorialEnabled(bool) { Save(); }
void DebugProfilePanel::ToggleLoginPrompt(bool) { Save(); }
void DebugProfilePanel::ToggleSkipCodePrompt(bool) { Save(); }
BuildPlatform::BuildPlatformType DebugProfilePanel::GetPlatformEnum() {
    // Goes by the caption, not the index, so the options may stand in any order. A caption other
    // than these two gives 0.
    std::string chosen = _userPlatformSelected->Caption();
    return BuildPlatform::BuildPlatformType(chosen == "AppStore" ? 1 : chosen == "GooglePlay" ? 2 : 0);
}

// ---- Who logs in ---------------------------------------------------------------------------------------------------

void DebugProfilePanel::OnClear() {
    loginKey->SetText("");
    // Save takes the key from this copy, not from the text field, so both have to be reset
    // together.
    deviceKeyMock.clear();
    Save();
}
void DebugProfilePanel::OnLoginKeyTextChanged() {
    deviceKeyMock = loginKey->Text();
    Save();
}
// The game then starts as freshly installed.
void DebugProfilePanel::OnGenerateRandom() {
    // Nothing random goes in: the key is made of the device's id and the present UTC time.
    deviceKeyMock = engine::Device::Id() + " " + Clock::UtcNow().Format();
    loginKey->SetText(deviceKeyMock);
    // Takes FORCE_SERVER and LAST_USED_USER_PRESET with it. The panel's own Save has to come after
    // this, as it sets FORCE_SERVER again and so keeps the chosen server in force.
    Settings::DeleteAll();
    Settings::Save();
    Save();
}
void DebugProfilePanel::RestartGameWithNewLogin() {
    // The key must be in the configuration before the restart begins. This needs a
    // SystemController with a configuration, which Load can do without.
    SystemController::Instance->configuration->LoginKey = deviceKeyMock;
    MainSceneHandler::RestartGameStatic();
    if (Loading::instance) Loading::instance->Object()->Destroy();
}

void DebugProfilePanel::AddNewUserStatePreset(const Shared<UserStatePreset>& preset) {
    // List and picker grow together, and the title is their only link: OptionSelect searches by
    // it, so two presets of one title cannot be told apart.
    UserPresets.Add(preset);
    _userStatePicker->AddOption(preset->title);
}
void DebugProfilePanel::OptionSelect() {
    std::string title = _userStatePicker->Caption();
    // Checked before the presets, so a preset with this title would never be reached. A title
    // found in neither place changes nothing.
    if (title == "New user") return SetUserState("", "Default new user state.");
    if (auto preset = UserPresets.Find([&](auto& one) { return one->title == title; }))
        SetUserState((*preset)->key, (*preset)->description);
}
void DebugProfilePanel::SetUserState(const std::string& presetKey, const std::string& presetDescription) {
    Settings::SetText("LAST_USED_USER_PRESET", presetKey);
    _userStateDescription->SetText(presetDescription);
}

// ---- What stays over scenes ----------------------------------------------------------------------------------------

void DevUtility::OnCreated() {
    Component::OnCreated();
    // Returns before Scenes::Keep, so a duplicate goes without touching instance.
    if (instance && instance != this) return Object()->Destroy();
    instance = this;
    Scenes::Keep(Object());
}

bool DevObjStateToggle::Show() const {
    auto system = SystemController::Instance;
    // False only if _showInProd is off, a configuration exists and it is a production build. As
    // long as there is no configuration, the objects show.
    return _showInProd || !system || !system->configuration || !system->configuration->ProductionBuild();
}
void DevObjStateToggle::OnEnabled() {
    Component::OnEnabled();
    // Decided on enabling only; a configuration that arrives later counts from the next time on.
    for (auto& object : _objects) object->SetActive(Show());
}

// ---- Commands ------------------------------------------------------------------------------------------------------

void DevTools::ToggleUICamera(bool on) {
    auto game = Velmo::Game::Instance;
    if (game && game->_uiCamera) game->_uiCamera->Object()->SetActive(on);
}
static Ptr<QualityLevelManager> Quality() { return QualityLevelManager::Instance; }
void DevTools::SetShadowQuality(int level) {
    // The range is checked first because the cast by itself would accept numbers that are no
    // level.
    if (Quality() && level >= 0 && level <= 3)
        Quality()->SetShadowLevel(QualityLevelManager::ShadowQualityLevel(level));
}
void DevTools::SetRenderScaleLevel(int level) {
    if (Quality() && level >= 0 && level <= 3)
        Quality()->SetRenderScaleLevel(QualityLevelManager::RenderScaleLevel(level));
}
void DevTools::SetQualityLevelSetting(int q) {
    // The setting is kept even while there is no manager to apply it.
    SystemController::Settings->graphics = q;
    UpdateQualityLevelManager();
    if (Quality()) Quality()->UpdateGraphicsQuality();
}
void DevTools::UpdateQualityLevelManager() {
    if (Quality()) Quality()->UpdateMaterialTypeManager();
}
static constexpr int schemeCount = 7;
void DevTools::SetCharacterScheme() {
    // Steps through 0 to 6 and starts over: after 6 comes (6 + 1) % 7 = 0.
    Player::Current()->SetCharacterColorScheme((Player::Current()->currentCharacterScheme + 1) % schemeCount);
}
void DevTools::SetBuildingScheme() {
    Player::Current()->SetBuildingColorScheme((Player::Current()->currentBuildingScheme + 1) % schemeCount);
}
void DevTools::ToggleGCOnWorldChanged(Ptr<Label> label) {
    // Flipped before the text is chosen, so the label shows the new state.
    SystemController::GCOnLoadWorld = !SystemController::GCOnLoadWorld;
    label->SetText(SystemController::GCOnLoadWorld ? "GC On World Changed: On" : "GC On World Changed: Off");
}
void DevTools::OnBtnRemoveEngineerClicked() {
    // Only sends the request; nothing is changed on this side.
    Network::Connector()->Send("DevCommands", std::string("remove_engineer"));
}
void DevTools::OpenLayoutSlots() { GameUI::OpenWindow<UIWindowLayoutEditor>(); }
void DevTools::CheatGift() { Managers::DailyChallengeManager()->RequestDailyChallenge("CompleteNextGift"); }
void DevTools::CheatJobs() { Managers::DailyChallengeManager()->RequestDailyChallenge("CompleteNextJob"); }
