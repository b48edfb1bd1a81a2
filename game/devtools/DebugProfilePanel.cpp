#include "game/devtools/DebugProfilePanel.h"

#include "game/devtools/DevLogs.h"
#include "game/ui/widgets/UIGameButton.h"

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
           UpdateQualityLevelManager, SetCharacterScheme, SetBuildingScheme, OnBtnRemoveEngineerClicked)
FIELDS(DummyEvent, temp)
FIELDS(DevSandbox)
FIELDS(ConsoleParser)
FIELDS(DevQuickCheats)
FIELDS(DevSaveUserState)

Ref<DevUtility> DevUtility::instance;

Shared<DebugProfilePanel::ConnectionDataContainer> DebugProfilePanel::LoadFile() { return UNBUILT; }
void DebugProfilePanel::SaveFile(const Shared<ConnectionDataContainer>& container) { UNBUILT; }
void DebugProfilePanel::Load() { UNBUILT; }
void DebugProfilePanel::Save() { UNBUILT; }
void DebugProfilePanel::OnSwitchServer(int index) { UNBUILT; }
void DebugProfilePanel::RestartGameWithNewLogin() { UNBUILT; }
int DebugProfilePanel::ReturnIndex(int server) { return UNBUILT; }
void DebugProfilePanel::ToggleTutorialEnabled(bool state) { UNBUILT; }
void DebugProfilePanel::ToggleLoginPrompt(bool state) { UNBUILT; }
void DebugProfilePanel::ToggleSkipCodePrompt(bool state) { UNBUILT; }
void DebugProfilePanel::OnClear() { UNBUILT; }
void DebugProfilePanel::OnLoginKeyTextChanged() { UNBUILT; }
void DebugProfilePanel::OnGenerateRandom() { UNBUILT; }
BuildPlatform::BuildPlatformType DebugProfilePanel::GetPlatformEnum() { return UNBUILT; }
void DebugProfilePanel::AddNewUserStatePreset(const Shared<UserStatePreset>& preset) { UNBUILT; }
void DebugProfilePanel::OptionSelect() { UNBUILT; }
void DebugProfilePanel::SetUserState(const std::string& presetKey, const std::string& presetDescription) { UNBUILT; }
void DevUtility::OnCreated() { UNBUILT; }
bool DevObjStateToggle::Show() const { return UNBUILT; }
void DevObjStateToggle::OnEnabled() { UNBUILT; }
void DevTools::ToggleUICamera(bool on) { UNBUILT; }
void DevTools::SetShadowQuality(int level) { UNBUILT; }
void DevTools::SetRenderScaleLevel(int level) { UNBUILT; }
void DevTools::SetQualityLevelSetting(int q) { UNBUILT; }
void DevTools::UpdateQualityLevelManager() { UNBUILT; }
void DevTools::SetCharacterScheme() { UNBUILT; }
void DevTools::SetBuildingScheme() { UNBUILT; }
void DevTools::ToggleGCOnWorldChanged(Ptr<Label> label) { UNBUILT; }
void DevTools::OnBtnRemoveEngineerClicked() { UNBUILT; }
