/*
 * Declares the developer panel with its stored record, and small components for developer objects
 * and commands. The panel's choices live mostly in its widgets, and the record gathers them for
 * storage. LoadFile and SaveFile are static, so the record can be read and written without a
 * panel.
 */
#pragma once
#include "game/core/runtime/BuildPlatform.h"

class DevLogs;
class UIGameButton;

// The developer panel in front of the login: server, device key, platform and user state.
class DebugProfilePanel : public Component {
public:
    // The stored file "ConnectionSettings".
    struct ConnectionDataContainer {
        // From 0 to 3 when written by Save; on loading, ReturnIndex turns other values into 0.
        int targetServer = 0;
        std::string deviceKey;
        bool tutorialEnabled = false;
        bool showPrompt = true;
        bool skipCodePrompt = false;
        std::string customServerIP;
        // A position in the list of platform names, which Load clamps to 0 to 5.
        int platformType = 0;
    };
    // The title ties a preset to its option in the picker, the key is what gets remembered, and
    // the description is only shown.
    struct UserStatePreset {
        std::string title, key, description;
    };
    struct UserStateRoot {
        List<Shared<UserStatePreset>> presets;
    };

    // The position in this list is the server's number.
    List<Ref<UIGameButton>> targetSeverButtons;
    // skipCodePrompt may be missing; the other two must be set.
    Ref<Toggle> tutorialToggle, showLoginPrompt, skipCodePrompt;
    Ref<TextInput> loginKey, customIP;
    // Stays within 0 to 3, as OnSwitchServer does not take over other numbers.
    int lastSelectedServer = 0;
    // The key that Save stores and a restart logs in with. It has to follow the text of loginKey.
    std::string deviceKeyMock;
    Ref<DropDown> _userStatePicker;
    Ref<Label> _userStateDescription;
    Ref<DropDown> _userPlatformSelected;
    List<Shared<UserStatePreset>> UserPresets;

    const std::string& DeviceKeyMock() const { return deviceKeyMock; }
    static Shared<ConnectionDataContainer> LoadFile();
    static void SaveFile(const Shared<ConnectionDataContainer>& container);
    void Load();
    void Save();
    void OnSwitchServer(int index);
    void RestartGameWithNewLogin();
    int ReturnIndex(int server);
    void ToggleTutorialEnabled(bool state);
    void ToggleLoginPrompt(bool state);
    void ToggleSkipCodePrompt(bool state);
    void OnClear();
    void OnLoginKeyTextChanged();
    void OnGenerateRandom();
    BuildPlatform::BuildPlatformType GetPlatformEnum();
    void AddNewUserStatePreset(const Shared<UserStatePreset>& preset);
    // Nothing to do at this moment, as Save reads the platform from the picker's caption.
    void PlatformSelected() {}
    void OptionSelect();
    void SetUserState(const std::string& presetKey, const std::string& presetDescription);
    void OnEnabled() override;
    void OnDisabled() override;
};

// The developer tools that survive scene loads; a second one ends itself.
class DevUtility : public Component {
public:
    static Ref<DevUtility> instance;
    Ref<DevLogs> devLogs;

    void OnCreated() override;
};

// Shows its objects in development builds only, unless told otherwise.
class DevObjStateToggle : public Component {
public:
    // While this is true the objects show in production builds too; the build is looked at only
    // once it is off.
    bool _showInProd = true;
    List<Ref<SceneObject>> _objects;

    bool Show() const;
    void OnEnabled() override;
};

class DevTools : public Component {
public:
    void ToggleUICamera(bool on);
    // This and the next take 0 to 3 and ignore other numbers.
    void SetShadowQuality(int level);
    void SetRenderScaleLevel(int level);
    void SetQualityLevelSetting(int q);
    void UpdateQualityLevelManager();
    void SetCharacterScheme();
    void SetBuildingScheme();
    void ToggleGCOnWorldChanged(Ptr<Label> label);
    void OnBtnRemoveEngineerClicked();
    void CheatGift();  // of the day
    void OpenLayoutSlots();
    void CheatJobs();
};

class DevQuickCheats : public Component {};
class DevSandbox : public Component {};
class DevSaveUserState : public Component {};
class ConsoleParser : public Component {};
class DummyEvent : public Component {
public:
    int temp = 0;
};
