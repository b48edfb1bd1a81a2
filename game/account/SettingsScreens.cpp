#include "game/account/SettingsScreens.h"

ENUM(AudioVolumeType, Off, Low, Medium, High)
FIELDS(UISettingsToggle, buttons, currentActiveIndex)
OPERATIONS(UISettingsToggle, ToggleInteractable)
FIELDS(UIAudioSettingsOverview, musicSlider, soundEffectsSlider, musicValue, soundEffectValue)
OPERATIONS(UIAudioSettingsOverview, SetMusic, SetSoundEffects, SetMusicIncrementaly, SetSoundEffectsIncrementaly)
FIELDS(UIGameplaySettingsOverview, screenShakeToggle, matchmakingZoomToggle, idleBaseTroopsToggle,
       idleBaseBuildingsToggle, vibrationToggle)
OPERATIONS(UIGameplaySettingsOverview, SetScreenShake, SetMatchmakingZoom, SetTroopBaseIdle, SetBuildingBaseIdle,
           SetVibration)
FIELDS(UIVisualSettingsOverview, graphicQuality, graphicsToggle, fpsToggle, shadowsToggle, antiAliasingToggle,
       renderScale, battleVFXToggle, bloomVFXToggle, unitDisplayLimitToggle, _isIgnoreTriggerCustomGraphic)
OPERATIONS(UIVisualSettingsOverview, SetGraphics, SetFps, SetShadows, SetRenderScale, SetAntiAliasing, SetBattleVFX,
           SetBloomFx, SetUnitDisplayLimit, ApplyRenderScale)
FIELDS(UINotificationSettingsOverview, baseAttacksToggle, troopTrainingToggle, allianceWarToggle,
       constructionFinishToggle, shieldEndToggle, resourcesReadyToggle, researchDoneToggle, idleBuildersToggle,
       upgradeSignalToggle)
OPERATIONS(UINotificationSettingsOverview, SetBaseAttacks, SetTroopTraining, SetAllianceWar, SetConstructionFinish,
           SetShieldEnd, SetResourcesReady, SetResearchDone, SetIdleBuilders, SetUpgradeSignal, ShowBaseAttacksInfo,
           ShowTroopTrainingInfo, ShowUpgradeSignalInfo)
FIELDS(UILegalSettingsOverview)
OPERATIONS(UILegalSettingsOverview, ViewUserAgreement, ViewPrivacy, ViewAnonDataCollection, Credits, ReportBug, Help,
           DeleteAccount)
FIELDS(UISettings, moreMusic, lessMusic, moreSounds, lessSounds, musicStatus, soundStatus, _vibrationButton,
       _familyGiftButton, _autoInvitesButton, _buttonAppleSignIn, _buttonGameCenter, _buttonFacebook, _buttonGooglePlay,
       _appleSignInLinked, _gameCenterLinked, _facebookLinked, _googlePlayLinked, _languageButton, _notifButton,
       _feedbackButton, _faqButton, _redeemButton, _volumeMusic, _volumeSoundEffects)
OPERATIONS(UISettings, ToggleMusic, ToggleSounds, OnSwitchVibration, OnSwitchAnonGifts, OnClickAutoInvites,
           ChangeLanguage, OnButtonSubmitFeedback, OpenSupport, InhouseFAQ, DeleteAccount)

void UISettingsToggle::SetActiveState(int index, bool disableOther) { UNBUILT; }
void UISettingsToggle::ToggleInteractable(bool shouldActive) { UNBUILT; }
void UIAudioSettingsOverview::SetMusic(float value) { UNBUILT; }
void UIAudioSettingsOverview::SetSoundEffects(float value) { UNBUILT; }
void UIAudioSettingsOverview::SetMusicIncrementaly(float delta) { UNBUILT; }
void UIAudioSettingsOverview::SetSoundEffectsIncrementaly(float delta) { UNBUILT; }
void UIAudioSettingsOverview::OnEnabled() { UNBUILT; }
void UIGameplaySettingsOverview::SetScreenShake(int value) { UNBUILT; }
void UIGameplaySettingsOverview::SetMatchmakingZoom(int value) { UNBUILT; }
void UIGameplaySettingsOverview::SetTroopBaseIdle(int value) { UNBUILT; }
void UIGameplaySettingsOverview::SetBuildingBaseIdle(int value) { UNBUILT; }
void UIGameplaySettingsOverview::SetVibration(int value) { UNBUILT; }
void UIGameplaySettingsOverview::OnEnabled() { UNBUILT; }
void UIVisualSettingsOverview::SetGraphics(int value) { UNBUILT; }
void UIVisualSettingsOverview::SetFps(int value) { UNBUILT; }
void UIVisualSettingsOverview::SetShadows(int value) { UNBUILT; }
void UIVisualSettingsOverview::SetRenderScale(int value) { UNBUILT; }
void UIVisualSettingsOverview::SetAntiAliasing(int value) { UNBUILT; }
void UIVisualSettingsOverview::SetBattleVFX(int value) { UNBUILT; }
void UIVisualSettingsOverview::SetBloomFx(int value) { UNBUILT; }
void UIVisualSettingsOverview::SetUnitDisplayLimit(int value) { UNBUILT; }
void UIVisualSettingsOverview::ApplyRenderScale(int value) { UNBUILT; }
void UIVisualSettingsOverview::OnEnabled() { UNBUILT; }
void UINotificationSettingsOverview::SetBaseAttacks(int value) { UNBUILT; }
void UINotificationSettingsOverview::SetTroopTraining(int value) { UNBUILT; }
void UINotificationSettingsOverview::SetAllianceWar(int value) { UNBUILT; }
void UINotificationSettingsOverview::SetConstructionFinish(int value) { UNBUILT; }
void UINotificationSettingsOverview::SetShieldEnd(int value) { UNBUILT; }
void UINotificationSettingsOverview::SetResourcesReady(int value) { UNBUILT; }
void UINotificationSettingsOverview::SetResearchDone(int value) { UNBUILT; }
void UINotificationSettingsOverview::SetIdleBuilders(int value) { UNBUILT; }
void UINotificationSettingsOverview::SetUpgradeSignal(int value) { UNBUILT; }
void UINotificationSettingsOverview::ShowBaseAttacksInfo() { UNBUILT; }
void UINotificationSettingsOverview::ShowTroopTrainingInfo() { UNBUILT; }
void UINotificationSettingsOverview::ShowUpgradeSignalInfo() { UNBUILT; }
void UINotificationSettingsOverview::ShowRenderScaleInfo(Ptr<UIRect> at) { UNBUILT; }
void UINotificationSettingsOverview::ShowCreatorCodeInfo(Ptr<UIRect> at) { UNBUILT; }
void UINotificationSettingsOverview::ShowWalletIdInfor(Ptr<UIRect> at) { UNBUILT; }
void UINotificationSettingsOverview::OnEnabled() { UNBUILT; }
void UILegalSettingsOverview::ViewUserAgreement() { UNBUILT; }
void UILegalSettingsOverview::ViewPrivacy() { UNBUILT; }
void UILegalSettingsOverview::ViewAnonDataCollection() { UNBUILT; }
void UILegalSettingsOverview::Credits() { UNBUILT; }
void UILegalSettingsOverview::ReportBug() { UNBUILT; }
void UILegalSettingsOverview::Help() { UNBUILT; }
void UILegalSettingsOverview::DeleteAccount() { UNBUILT; }
void UISettings::ToggleMusic(int delta) { UNBUILT; }
void UISettings::ToggleSounds(int delta) { UNBUILT; }
void UISettings::OnSwitchVibration() { UNBUILT; }
void UISettings::OnSwitchAnonGifts() { UNBUILT; }
void UISettings::OnClickAutoInvites() { UNBUILT; }
void UISettings::ChangeLanguage() { UNBUILT; }
void UISettings::OnButtonSubmitFeedback() { UNBUILT; }
void UISettings::OpenSupport() { UNBUILT; }
void UISettings::InhouseFAQ() { UNBUILT; }
void UISettings::DeleteAccount() { UNBUILT; }
void UISettings::OnEnabled() { UNBUILT; }
