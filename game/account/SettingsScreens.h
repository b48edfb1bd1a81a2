#pragma once
#include "game/hud/UIWindowOverview.h"

class UIButton;
class UISettingGraphicQuality;

enum class AudioVolumeType { Off = 0, Low = 1, Medium = 2, High = 3 };

// A row of buttons of which one holds: button i stands for the value i.
class UISettingsToggle : public Component {
public:
    List<Ref<UIButton>> buttons;
    int currentActiveIndex = 0;
    std::function<void(int)> OnPicked;  // by a press

    void SetActiveState(int index, bool disableOther = false);
    void ToggleInteractable(bool shouldActive);
    void OnCreated() override;

private:
    void Show(bool isActive);
};

// The page of all settings. What was set counts at once; it is written down when the page goes.
class UISettingsOverview : public UITabScroll {
public:
    void ShowInfo(const std::string& key);  // under the finger
    void ShowCreatorCodeInfo();
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void OnPause(bool paused);
};

class UIAudioSettingsOverview : public Component {
public:
    Ref<Slider> musicSlider, soundEffectsSlider;
    Ref<Label> musicValue, soundEffectValue;

    void SetMusic(float value);
    void SetSoundEffects(float value);
    void SetMusicIncrementaly(float delta);
    void SetSoundEffectsIncrementaly(float delta);
    void OnFirstFrame() override;
};

class UIGameplaySettingsOverview : public Component {
public:
    Ref<UISettingsToggle> screenShakeToggle, matchmakingZoomToggle, idleBaseTroopsToggle, idleBaseBuildingsToggle;
    Ref<UISettingsToggle> vibrationToggle;

    void SetScreenShake(int value);
    void SetMatchmakingZoom(int value);
    void SetTroopBaseIdle(int value);
    void SetBuildingBaseIdle(int value);
    void SetVibration(int value);
    void OnFirstFrame() override;
};

class UIVisualSettingsOverview : public Component {
public:
    Ref<UISettingGraphicQuality> graphicQuality;
    Ref<UISettingsToggle> graphicsToggle, fpsToggle, shadowsToggle, antiAliasingToggle, renderScale, battleVFXToggle;
    Ref<UISettingsToggle> bloomVFXToggle, unitDisplayLimitToggle;
    bool _isIgnoreTriggerCustomGraphic = false;

    void SetGraphics(int value);
    void SetFps(int value);
    void SetShadows(int value);
    void SetRenderScale(int value);
    void SetAntiAliasing(int value);
    void SetBattleVFX(int value);
    void SetBloomFx(int value);
    void SetUnitDisplayLimit(int value);
    void ApplyRenderScale(int value);
    void OnFirstFrame() override;

private:
    void Customise(bool differs);
    void ApplyPreset();
    void AllowDetails();
};

class UINotificationSettingsOverview : public Component {
public:
    Ref<UISettingsToggle> baseAttacksToggle, troopTrainingToggle, allianceWarToggle, constructionFinishToggle;
    Ref<UISettingsToggle> shieldEndToggle, resourcesReadyToggle, researchDoneToggle, idleBuildersToggle;
    Ref<UISettingsToggle> upgradeSignalToggle;

    void SetBaseAttacks(int value);
    void SetTroopTraining(int value);
    void SetAllianceWar(int value);
    void SetConstructionFinish(int value);
    void SetShieldEnd(int value);
    void SetResourcesReady(int value);
    void SetResearchDone(int value);
    void SetIdleBuilders(int value);
    void SetUpgradeSignal(int value);
    void OnFirstFrame() override;
};

class UILegalSettingsOverview : public Component {
public:
    void ViewUserAgreement();
    void ViewPrivacy();
    void ViewAnonDataCollection();
    void Credits();
    void ReportBug();
    void Help();
    void DeleteAccount();
};

// What the settings offer besides the page: two switches of the family and ways to other windows. The steps of the
// volumes and the vibration are for a panel without the page; each of its controls may be missing.
class UISettings : public Component {
public:
    Ref<UIButton> moreMusic, lessMusic, moreSounds, lessSounds;
    Ref<Label> musicStatus, soundStatus;
    Ref<UIButton> _vibrationButton, _familyGiftButton, _autoInvitesButton;
    Ref<UISettingsToggle> namelessGiftsToggle, autoInvitesToggle;  // the same switches as rows of the page
    Ref<UIButton> _buttonAppleSignIn, _buttonGameCenter, _buttonFacebook, _buttonGooglePlay;
    Ref<SceneObject> _appleSignInLinked, _gameCenterLinked, _facebookLinked, _googlePlayLinked;
    Ref<UIButton> _languageButton, _notifButton, _feedbackButton, _faqButton, _redeemButton;
    AudioVolumeType _volumeMusic = AudioVolumeType::High, _volumeSoundEffects = AudioVolumeType::High;

    void ToggleMusic(int delta);
    void ToggleSounds(int delta);
    void OnSwitchVibration();
    void OnSwitchAnonGifts();
    void OnClickAutoInvites();
    void ChangeLanguage();
    void OnButtonSubmitFeedback();
    void OpenSupport();
    void InhouseFAQ();
    void DeleteAccount();
    void SetSocialState();
    void UseLogin(const std::string& id);  // "facebook" or "google": links it, or unlinks it
    void OnEnabled() override;
};
