#pragma once
#include "game/Game.h"

class UIButton;

enum class AudioVolumeType { Off = 0, Low = 1, Medium = 2, High = 3 };

// A row of buttons of which one holds: button i stands for the value i.
class UISettingsToggle : public Component {
public:
    List<Ref<UIButton>> buttons;
    int currentActiveIndex = 0;

    void SetActiveState(int index, bool disableOther = false);
    void ToggleInteractable(bool shouldActive);
};

class UIAudioSettingsOverview : public Component {
public:
    Ref<Slider> musicSlider, soundEffectsSlider;
    Ref<Label> musicValue, soundEffectValue;

    void SetMusic(float value);
    void SetSoundEffects(float value);
    void SetMusicIncrementaly(float delta);
    void SetSoundEffectsIncrementaly(float delta);
    void OnEnabled() override;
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
    void OnEnabled() override;
};

class UIVisualSettingsOverview : public Component {
public:
    Ref<Component> graphicQuality;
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
    void OnEnabled() override;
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
    void ShowBaseAttacksInfo();
    void ShowTroopTrainingInfo();
    void ShowUpgradeSignalInfo();
    void ShowRenderScaleInfo(Ptr<UIRect> at);
    void ShowCreatorCodeInfo(Ptr<UIRect> at);
    void ShowWalletIdInfor(Ptr<UIRect> at);
    void OnEnabled() override;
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

// The compact settings panel.
class UISettings : public Component {
public:
    Ref<UIButton> moreMusic, lessMusic, moreSounds, lessSounds;
    Ref<Label> musicStatus, soundStatus;
    Ref<UIButton> _vibrationButton, _familyGiftButton, _autoInvitesButton;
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
    void OnEnabled() override;
};
