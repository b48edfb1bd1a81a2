/*
 * Connects the settings screens to the player's stored choices and to the systems that act on
 * them. Tabs fill their controls from Kept() on their first frame, and Follow ties a row of
 * buttons to a setter: a click raises OnPicked, and the setter stores the value, redraws the row
 * and, where needed, tells sound, camera, graphics or haptics. Those choices stay in memory until
 * the page is hidden or the game pauses, when UISettingsOverview saves them. UISettings is a
 * separate panel with stepped volumes, account switches and logins, and it stores or sends each
 * change at once.
 */
#include "game/account/SettingsScreens.h"

#include "engine/files/Settings.h"
#include "engine/platform/Device.h"
#include "engine/platform/Haptics.h"
#include "engine/platform/SignIn.h"
#include "engine/platform/WebView.h"
#include "game/account/MiddlewareAudio.h"
#include "game/account/Notifications.h"
#include "game/account/UIWindowDeleteAccount.h"
#include "game/account/UIWindowFeedback.h"
#include "game/account/UIWindowLanguages.h"
#include "game/account/UIWindowLinkToSocial.h"
#include "game/account/UserDataSyncCtrl.h"
#include "game/boot/HelloServer.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/SettingWidgets.h"
#include "game/hud/UIWindowConfirmPopup.h"
#include "game/hud/UIWindowNews.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/quality/QualityLevelManager.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"

ENUM(AudioVolumeType, Off, Low, Medium, High)
FIELDS(UISettingsToggle, buttons, currentActiveIndex)
OPERATIONS(UISettingsToggle, ToggleInteractable)
FIELDS(UISettingsOverview, BASE(UITabScroll))
OPERATIONS(UISettingsOverview, ShowInfo, ShowCreatorCodeInfo)
FIELDS(UIAudioSettingsOverview, musicSlider, soundEffectsSlider, musicValue, soundEffectValue)
OPERATIONS(UIAudioSettingsOverview, SetMusic, SetSoundEffects, SetMusicIncrementaly, SetSoundEffectsIncrementaly)
FIELDS(UIGameplaySettingsOverview, screenShakeToggle, matchmakingZoomToggle, idleBaseTroopsToggle,
       idleBaseBuildingsToggle, vibrationToggle)
OPERATIONS(UIGameplaySettingsOverview, SetScreenShake, SetMatchmakingZoom, SetTroopBaseIdle, SetBuildingBaseIdle,
           SetVibration)
FIELDS(UIVisualSettingsOverview, graphicQuality, graphicsToggle, fpsToggle, shadowsToggle, antiAliasingToggle,
       renderScale, battleVFXToggle, bloomVFXToggle, unitDisplayLimitToggle)
OPERATIONS(UIVisualSettingsOverview, SetGraphics, SetFps, SetShadows, SetRenderScale, SetAntiAliasing, SetBattleVFX,
           SetBloomFx, SetUnitDisplayLimit, ApplyRenderScale)
FIELDS(UINotificationSettingsOverview, baseAttacksToggle, troopTrainingToggle, allianceWarToggle,
       constructionFinishToggle, shieldEndToggle, resourcesReadyToggle, researchDoneToggle, idleBuildersToggle,
       upgradeSignalToggle)
OPERATIONS(UINotificationSettingsOverview, SetBaseAttacks, SetTroopTraining, SetAllianceWar, SetConstructionFinish,
           SetShieldEnd, SetResourcesReady, SetResearchDone, SetIdleBuilders, SetUpgradeSignal)
FIELDS(UILegalSettingsOverview)
OPERATIONS(UILegalSettingsOverview, ViewUserAgreement, ViewPrivacy, ViewAnonDataCollection, Credits, ReportBug, Help,
           DeleteAccount)
FIELDS(UISettings, moreMusic, lessMusic, moreSounds, lessSounds, musicStatus, soundStatus, _vibrationButton,
       _familyGiftButton, _autoInvitesButton, namelessGiftsToggle, autoInvitesToggle, _buttonAppleSignIn,
       _buttonGameCenter, _buttonFacebook, _buttonGooglePlay, _appleSignInLinked, _gameCenterLinked, _facebookLinked,
       _googlePlayLinked, _languageButton, _notifButton, _feedbackButton, _faqButton, _redeemButton)
OPERATIONS(UISettings, ToggleMusic, ToggleSounds, OnSwitchVibration, OnSwitchAnonGifts, OnClickAutoInvites,
           ChangeLanguage, OnButtonSubmitFeedback, OpenSupport, InhouseFAQ, DeleteAccount, UseLogin)

using QLM = QualityLevelManager;

// Gives a reference, so setters write straight into the shared settings. The pointer isn't
// checked, so the settings must exist before any of these screens is used.
static SimpleUserSettingsClass& Kept() { return *SystemController::Settings; }

// ---- A row of buttons ----------------------------------------------------------------------------------------------

void UISettingsToggle::OnCreated() {
    // Each handler copies its own index but reads OnPicked only when clicked. A row can therefore
    // get its listener later, and until then clicks do nothing.
    for (int i = 0; i < buttons.Count(); i++)
        buttons[i]->OnClicked.Add(this, [this, i] {
            if (OnPicked) OnPicked(i);
        });
}
// Changes only the look: a row that is off is grey throughout, otherwise the chosen button is
// light and the rest are dark.
void UISettingsToggle::Show(bool isActive) {
    using Style = ButtonStyle_Type;
    for (int i = 0; i < buttons.Count(); i++)
        buttons[i]->SetStyle(isActive && i == currentActiveIndex ? Style::BlueLight
                             : isActive                          ? Style::BlueDark2
                                                                 : Style::Gray);
}
// Never raises OnPicked, so a setter can call it to redraw its row without being called again.
// Without disableOther it also makes the whole row usable again, which matters to callers that
// have just locked a row.
void UISettingsToggle::SetActiveState(int index, bool disableOther) {
    currentActiveIndex = index;
    if (!disableOther) return ToggleInteractable(true);
    Show(false);
    // An index that fits no button is allowed and leaves the row with nothing lit.
    if (index >= 0 && index < buttons.Count()) buttons[index]->SetStyle(ButtonStyle_Type::BlueLight);
}
void UISettingsToggle::ToggleInteractable(bool shouldActive) {
    for (auto& button : buttons) button->SetInteractionState(shouldActive, shouldActive ? 1 : 0.5f);
    Show(shouldActive);
}

// Shows a setting on its row, which changes it from now on.
template <class Tab>
static void Follow(Tab* tab, Ptr<UISettingsToggle> row, int shown, void (Tab::*set)(int)) {
    // The tab's type is a template parameter so that the setter can be an ordinary member function
    // of any tab.
    row->SetActiveState(shown);
    // The row keeps a bare pointer to the tab, so it must not be clicked after the tab is gone.
    row->OnPicked = [tab, set](int value) { (tab->*set)(value); };
}

// ---- The page ------------------------------------------------------------------------------------------------------

void UISettingsOverview::OnEnabled() {
    UITabScroll::OnEnabled();
    // Paired with the Remove in OnDisabled, so a hidden page no longer hears of pauses.
    App::OnPause.AddOnce(this, &UISettingsOverview::OnPause);
}
void UISettingsOverview::OnDisabled() {
    UITabScroll::OnDisabled();
    App::OnPause.Remove(this, &UISettingsOverview::OnPause);
    // The tabs' setters write to memory only, so a whole visit to the page costs one save here
    // rather than one for each click.
    Kept().Save();
}
// Players leave the game from here, too, and the phone may never bring it back.
void UISettingsOverview::OnPause(bool paused) {
    if (paused) Kept().Save();
}
static void OpenUnderFinger(Ptr<HoveringBasicInfo> popup) {
    popup->Open(HoveringPopups::Touch() - Vector3(0, 30, 0), PivotPosition::left, false, false);
}
void UISettingsOverview::ShowInfo(const std::string& key) {
    OpenUnderFinger(HoveringPopups::BasicInfo()->Init("", Words(key)));
}
void UISettingsOverview::ShowCreatorCodeInfo() {
    std::string page = ConfigurationContainer::Link("creators");
    // The lambda copies page because the link is clicked long after this method has returned.
    OpenUnderFinger(HoveringPopups::BasicInfo()->InitWithHyperLink("", Words("creator_code_info"), 20, page,
                                                                   [page] { engine::Browser::Open(page); }));
}

// ---- Sound ---------------------------------------------------------------------------------------------------------

static std::string Percent(float part) { return Format("{0:P0}", part); }

void UIAudioSettingsOverview::OnFirstFrame() {
    // The value is set silently and the listener added last, so filling in the slider doesn't run
    // the setter.
    auto show = [this](Slider& slider, Label& text, float value, void (UIAudioSettingsOverview::*set)(float)) {
        slider.SetValueSilently(value);
        text.SetText(Percent(value));
        slider.changed.Add(this, set);
    };
    show(*musicSlider, *musicValue, Kept().music, &UIAudioSettingsOverview::SetMusic);
    show(*soundEffectsSlider, *soundEffectValue, Kept().soundEffects, &UIAudioSettingsOverview::SetSoundEffects);
}
void UIAudioSettingsOverview::SetMusic(float value) {
    Kept().music = value;
    musicValue->SetText(Percent(value));
    // The volume goes to two places: the audio database, and the middleware when there is one.
    Database::Audio()->SetVolumeMusic(value);
    if (auto sound = MiddlewareAudio::Instance) sound->SetMusicVolumn(value);
}
void UIAudioSettingsOverview::SetSoundEffects(float value) {
    Kept().soundEffects = value;
    soundEffectValue->SetText(Percent(value));
    Database::Audio()->SetVolumeSfx(value);
    if (auto sound = MiddlewareAudio::Instance) sound->SetSfxVolumn(value);
}
void UIAudioSettingsOverview::SetMusicIncrementaly(float delta) {
    // Stores nothing itself but relies on the slider's changed event reaching SetMusic, which
    // OnFirstFrame subscribed. The sum is held between 0 and 1, so 0.95 with a step of 0.1 ends at
    // 1.
    musicSlider->SetValue(std::clamp(Kept().music + delta, 0.0f, 1.0f));
}
void UIAudioSettingsOverview::SetSoundEffectsIncrementaly(float delta) {
    soundEffectsSlider->SetValue(std::clamp(Kept().soundEffects + delta, 0.0f, 1.0f));
}

// ---- Play ----------------------------------------------------------------------------------------------------------

void UIGameplaySettingsOverview::OnFirstFrame() {
    using Tab = UIGameplaySettingsOverview;
    auto& settings = Kept();
    Follow(this, screenShakeToggle, settings.screenShake, &Tab::SetScreenShake);
    Follow(this, matchmakingZoomToggle, settings.matchmakingZoom, &Tab::SetMatchmakingZoom);
    Follow(this, idleBaseTroopsToggle, settings.idleBaseTroops, &Tab::SetTroopBaseIdle);
    Follow(this, idleBaseBuildingsToggle, settings.idleBaseBuildings, &Tab::SetBuildingBaseIdle);
    Follow(this, vibrationToggle, settings.vibration, &Tab::SetVibration);
}
void UIGameplaySettingsOverview::SetScreenShake(int value) {
    // The result of the assignment is passed on, so the row shows the value as it was stored. The
    // other setters of this kind work the same way.
    screenShakeToggle->SetActiveState(Kept().screenShake = value);
}
void UIGameplaySettingsOverview::SetMatchmakingZoom(int value) {
    matchmakingZoomToggle->SetActiveState(Kept().matchmakingZoom = value);
}
void UIGameplaySettingsOverview::SetTroopBaseIdle(int value) {
    idleBaseTroopsToggle->SetActiveState(Kept().idleBaseTroops = value);
}
void UIGameplaySettingsOverview::SetBuildingBaseIdle(int value) {
    idleBaseBuildingsToggle->SetActiveState(Kept().idleBaseBuildings = value);
}
void UIGameplaySettingsOverview::SetVibration(int value) {
    vibrationToggle->SetActiveState(Kept().vibration = value);
    // Takes effect at once; only button 1 means on.
    engine::Haptics::enabled = value == 1;
}

// ---- Pictures ------------------------------------------------------------------------------------------------------

static int UnitsRow(int limit) { return limit == -1 ? 2 : limit != 0; }

void UIVisualSettingsOverview::OnFirstFrame() {
    using Tab = UIVisualSettingsOverview;
    auto& settings = Kept();
    graphicQuality->SetValue(settings.graphics);
    Follow(this, fpsToggle, settings.fps, &Tab::SetFps);
    Follow(this, shadowsToggle, settings.shadows, &Tab::SetShadows);
    Follow(this, renderScale, settings.renderScale, &Tab::SetRenderScale);
    Follow(this, antiAliasingToggle, settings.antiAliasing, &Tab::SetAntiAliasing);
    Follow(this, battleVFXToggle, settings.battleVFXEnable, &Tab::SetBattleVFX);
    Follow(this, bloomVFXToggle, settings.bloomFXEnable, &Tab::SetBloomFx);
    unitDisplayLimitToggle->SetActiveState(UnitsRow(settings.unitsLimit));
    // The reverse of UnitsRow, and the reason this row doesn't use Follow: button 2 becomes -1,
    // while 0 and 1 stand for themselves.
    unitDisplayLimitToggle->OnPicked = [this](int row) { SetUnitDisplayLimit(row == 2 ? -1 : row); };
    // Set only after the selector has its value, so showing the stored level can't call
    // SetGraphics.
    graphicQuality->OnValueChangedInt = [this](int level) { SetGraphics(level); };
    // Has to come last, because showing a row's state makes it usable again and would undo the
    // lock.
    AllowDetails();
}

// Whoever changes a detail by hand leaves the ready-made levels.
void UIVisualSettingsOverview::Customise(bool differs) {
    // Setters call this before they store, as differs compares the new value with the old one.
    // Going to Custom doesn't overwrite the detail just picked, since ApplyPreset returns early on
    // that level.
    if (differs && !_isIgnoreTriggerCustomGraphic) SetGraphics(int(QLM::GraphicsQualityLevel::Custom));
}
void UIVisualSettingsOverview::AllowDetails() {
    // On the Low level shadows and bloom can't be changed one by one; on any other level, Custom
    // included, they can.
    bool allowed = Kept().graphics != int(QLM::GraphicsQualityLevel::Low);
    shadowsToggle->ToggleInteractable(allowed);
    bloomVFXToggle->ToggleInteractable(allowed);
}
void UIVisualSettingsOverview::SetGraphics(int value) {
    // Also ends a possible loop: the new level is stored before the selector is told below, so if
    // the selector reports it back, the call stops here.
    if (Kept().graphics == value) return;
    Kept().graphics = value;
    // Without the quality manager the choice is still stored, but nothing is applied or redrawn.
    if (!QLM::Instance) return;
    QLM::Instance->UpdateGraphicsQuality();
    graphicQuality->SetValue(value);
    ApplyPreset();
    // Follows ApplyPreset because the setters in there make their rows usable again, which on Low
    // would unlock shadows and bloom.
    AllowDetails();
}
void UIVisualSettingsOverview::ApplyPreset() {
    // The rows are picked by the number of the level, so they must stay in the order of the enum.
    // The last one, for example, has fps 2, which SetFps turns into 120 frames, and units -1,
    // which UnitsRow shows as button 2.
    static constexpr struct {
        int scale, shadows, fps, antiAliasing, effects, bloom, units;
    } presets[] = {{1, 0, 0, 0, 0, 0, 0}, {1, 1, 0, 0, 1, 0, 1}, {1, 2, 1, 1, 1, 0, 1}, {2, 3, 2, 1, 1, 1, -1}};
    auto level = QLM::QualityLevel();
    // Custom has no row in the table, so it must leave before the lookup; the player's own details
    // stay as they are.
    if (level == QLM::GraphicsQualityLevel::Custom) return;
    auto& preset = presets[int(level)];
    // Without this flag the first setter that changes something would call Customise and turn the
    // level just chosen into Custom.
    _isIgnoreTriggerCustomGraphic = true;
    // Goes round SetRenderScale, so a ready-made level never opens the confirmation window.
    ApplyRenderScale(preset.scale);
    SetShadows(preset.shadows);
    SetFps(preset.fps);
    SetAntiAliasing(preset.antiAliasing);
    SetBattleVFX(preset.effects);
    SetBloomFx(preset.bloom);
    SetUnitDisplayLimit(preset.units);
    _isIgnoreTriggerCustomGraphic = false;
}
void UIVisualSettingsOverview::SetFps(int value) {
    Customise(value != Kept().fps);
    fpsToggle->SetActiveState(Kept().fps = value);
    // Button 0 gives 30 frames a second, 2 gives 120, and anything else gives 60.
    Time::SetTargetFrameRate(value == 0 ? 30 : value == 2 ? 120 : 60);
}
void UIVisualSettingsOverview::SetShadows(int value) {
    // Without the manager the click is dropped whole: nothing is stored and the row stays as it
    // was.
    if (!QLM::Instance) return;
    Customise(value != Kept().shadows);
    shadowsToggle->SetActiveState(Kept().shadows = value);
    QLM::Instance->SetShadowLevel(QLM::ShadowLevel());
}
void UIVisualSettingsOverview::SetAntiAliasing(int value) {
    Customise(value != Kept().antiAliasing);
    antiAliasingToggle->SetActiveState(Kept().antiAliasing = value);
    // By now the choice is stored and shown, so a missing camera only keeps it from being applied
    // here.
    if (!SimpleCamera::Instance)
        return Log::Error("[UIVisualSettingsOverview] SetAntiAliasing SimpleCamera.Instance == null");
    SimpleCamera::Instance->SetAntiAliasing(value);
}
void UIVisualSettingsOverview::SetBattleVFX(int value) {
    if (!QLM::Instance) return;
    // The setting is compared as on or off, so the button index is reduced to that first: 1 is on,
    // any other is off.
    Customise((value == 1) != Kept().battleVFXEnable);
    Kept().battleVFXEnable = value == 1;
    QLM::Instance->ToggleVFX(value == 1);
    battleVFXToggle->SetActiveState(value);
}
void UIVisualSettingsOverview::SetBloomFx(int value) {
    if (!QLM::Instance) return;
    Customise((value == 1) != Kept().bloomFXEnable);
    Kept().bloomFXEnable = value == 1;
    bloomVFXToggle->SetActiveState(value);
    // This call is given no value, so the setting has to be stored before it.
    QLM::Instance->ToggleBloomPostProcessing();
}
void UIVisualSettingsOverview::SetUnitDisplayLimit(int value) {
    if (!QLM::Instance) return;
    // Value is the limit itself, not a button index: it may be -1, and UnitsRow translates it for
    // the row below.
    Customise(value != Kept().unitsLimit);
    Kept().unitsLimit = value;
    unitDisplayLimitToggle->SetActiveState(UnitsRow(value));
}

// Finer pictures than the screen's own cost so much that the player is asked first.
void UIVisualSettingsOverview::SetRenderScale(int value) {
    if (!QLM::Instance) return;
    // Worked out once up front, because the answer is needed again after Customise has run.
    bool isNew = value != Kept().renderScale;
    Customise(isNew);
    // Picking the same scale again, or one below High, needs no question and is applied directly.
    if (!isNew || value < int(QLM::RenderScaleLevel::High)) return ApplyRenderScale(value);
    Ref<Velmo::UIWindowConfirmPopup> question = GameUI::OpenWindow<Velmo::UIWindowConfirmPopup>();
    // The answer comes after this method has returned, so the lambda holds copies of the value and
    // the window. The scale and its row change only in here, which is why No has nothing more to
    // do than close the window.
    auto agree = [this, value, question] {
        question->Close();
        ApplyRenderScale(value);
    };
    question->SetTitle(Words("render_scale"))
        ->SetContent(Words("render_scale_confirm_change"))
        ->SetButtonText(Words("yes"), Words("no"))
        ->SetCallback(Bound(this, agree), [question] { question->Close(); });
}
void UIVisualSettingsOverview::ApplyRenderScale(int value) {
    // Stored and shown even without a quality manager; only the last step needs one.
    renderScale->SetActiveState(Kept().renderScale = value);
    if (QLM::Instance) QLM::Instance->SetRenderScaleLevel(QLM::RenderScale());
}

// ---- Notifications -------------------------------------------------------------------------------------------------

void UINotificationSettingsOverview::OnFirstFrame() {
    using Tab = UINotificationSettingsOverview;
    // A reference into the shared settings, not a copy, though it is only read here; the setters
    // below write to the same record.
    auto& wanted = Kept().notifications;
    Follow(this, baseAttacksToggle, wanted.baseAttacks, &Tab::SetBaseAttacks);
    Follow(this, troopTrainingToggle, wanted.troopTrainingDone, &Tab::SetTroopTraining);
    Follow(this, allianceWarToggle, wanted.allianceWarStarted, &Tab::SetAllianceWar);
    Follow(this, constructionFinishToggle, wanted.constructionFinished, &Tab::SetConstructionFinish);
    Follow(this, shieldEndToggle, wanted.shieldEnd, &Tab::SetShieldEnd);
    Follow(this, resourcesReadyToggle, wanted.resourcesReady, &Tab::SetResourcesReady);
    Follow(this, researchDoneToggle, wanted.researchDone, &Tab::SetResearchDone);
    Follow(this, idleBuildersToggle, wanted.idleBuilders, &Tab::SetIdleBuilders);
    Follow(this, upgradeSignalToggle, wanted.upgradeSignal, &Tab::SetUpgradeSignal);
}
void UINotificationSettingsOverview::SetBaseAttacks(int value) {
    baseAttacksToggle->SetActiveState(Kept().notifications.baseAttacks = value);
    // The choice is stored first because SetPushNotifications takes no argument. Where the system
    // object or its push controller is missing, storing is all that happens.
    if (auto system = SystemController::Instance)
        if (auto push = system->Object()->Get<AndroidSpecialController>()) push->SetPushNotifications();
}
void UINotificationSettingsOverview::SetTroopTraining(int value) {
    troopTrainingToggle->SetActiveState(Kept().notifications.troopTrainingDone = value);
}
void UINotificationSettingsOverview::SetAllianceWar(int value) {
    allianceWarToggle->SetActiveState(Kept().notifications.allianceWarStarted = value);
}
void UINotificationSettingsOverview::SetConstructionFinish(int value) {
    constructionFinishToggle->SetActiveState(Kept().notifications.constructionFinished = value);
}
void UINotificationSettingsOverview::SetShieldEnd(int value) {
    shieldEndToggle->SetActiveState(Kept().notifications.shieldEnd = value);
}
void UINotificationSettingsOverview::SetResourcesReady(int value) {
    resourcesReadyToggle->SetActiveState(Kept().notifications.resourcesReady = value);
}
void UINotificationSettingsOverview::SetResearchDone(int value) {
    researchDoneToggle->SetActiveState(Kept().notifications.researchDone = value);
}
void UINotificationSettingsOverview::SetIdleBuilders(int value) {
    idleBuildersToggle->SetActiveState(Kept().notifications.idleBuilders = value);
}
void UINotificationSettingsOverview::SetUpgradeSignal(int value) {
    upgradeSignalToggle->SetActiveState(Kept().notifications.upgradeSignal = value);
    auto game = Velmo::Game::Instance;
    // Both the game and its listener may be absent, so each is checked before the call. The
    // setting is already stored by then, so a listener can read the new value.
    if (game && game->OnChangeUpgradeSignal) game->OnChangeUpgradeSignal();
}

// ---- Help and law --------------------------------------------------------------------------------------------------

static void Visit(const std::string& link) { engine::Browser::Open(ConfigurationContainer::Link(link)); }

void UILegalSettingsOverview::ViewUserAgreement() { Visit("terms"); }
void UILegalSettingsOverview::ViewPrivacy() { Visit("policy"); }
void UILegalSettingsOverview::ViewAnonDataCollection() { SystemMessages::AddMessage(Words("coming_soon")); }
void UILegalSettingsOverview::Credits() { SystemMessages::AddMessage(Words("coming_soon")); }
void UILegalSettingsOverview::ReportBug() {
    if (HelloServer::Instance) HelloServer::Instance->ToggleReportBug(true);
}
void UILegalSettingsOverview::Help() { GameUI::GetWindow<UIWindowNews>()->OpenWithType(true); }
void UILegalSettingsOverview::DeleteAccount() { GameUI::OpenWindow<UIWindowDeleteAccount>(); }

// ---- Beside the page -----------------------------------------------------------------------------------------------

static constexpr const char* VibrationKey = "vibration_state";

static void PlayMusicAt(float volume) { Database::Audio()->SetVolumeMusic(volume); }
static void PlaySoundsAt(float volume) {
    Database::Audio()->SetVolumeSfx(volume);
    // The panel may open before there is a world, so the manager is checked first. The ambience of
    // the world follows the volume of the effects, not of the music.
    if (auto home = WorldManager::Instance ? WorldManager::PrimaryWorld() : nullptr)
        home->SetAmbianceAudioVolume(volume);
}

// One of the two volumes that go in steps.
struct SteppedVolume {
    // Members are named through pointers to members, so one constant record describes a volume for
    // whichever panel is passed in, and music and sounds share all the code below.
    AudioVolumeType UISettings::*level;
    int SimpleUserSettingsClass::*stored;
    Ref<UIButton> UISettings::*less, UISettings::*more;
    Ref<Label> UISettings::*status;
    void (*play)(float volume);

    void Show(UISettings& panel) const {
        auto now = panel.*level;
        // Divides the level by the highest one: Off gives 0, Low a third, Medium two thirds and
        // High 1.
        play(float(now) / float(AudioVolumeType::High));
        (panel.*status)->SetKey(ToLower(ToText(now)));
        // Pairs each button with the level at which it has nowhere left to go: less is blocked at
        // Off and more at High, while at Low and Medium both work.
        for (auto& [button, end] :
             {std::pair(panel.*less, AudioVolumeType::Off), {panel.*more, AudioVolumeType::High}}) {
            button->SetStyle(ButtonStyle_Type::BlueLight);
            button->SetIsInteractable(now != end);
        }
    }
    void Open(UISettings& panel) const {
        // A panel without this status label doesn't have the control, so its volume is left alone;
        // Show would need the label.
        if (!(panel.*status)) return;
        // A stored number outside the range is pulled to the nearest level, so 7 opens as High and
        // -2 as Off. The stored number itself changes only with the next step.
        panel.*level = AudioVolumeType(std::clamp(Kept().*stored, 0, int(AudioVolumeType::High)));
        Show(panel);
    }
    void Step(UISettings& panel, int delta) const {
        int next = int(panel.*level) + delta;
        // A step past either end changes and saves nothing: from High, a delta of 1 gives 4, which
        // is above 3.
        if (next < 0 || next > int(AudioVolumeType::High)) return;
        panel.*level = AudioVolumeType(next);
        Show(panel);
        Kept().*stored = next;
        // Saved with each step, as this panel doesn't save when it closes.
        Kept().Save();
    }
};
static constexpr SteppedVolume music{&UISettings::_volumeMusic, &SimpleUserSettingsClass::musicLevel,
                                     &UISettings::lessMusic,    &UISettings::moreMusic,
                                     &UISettings::musicStatus,  PlayMusicAt};
static constexpr SteppedVolume sounds{&UISettings::_volumeSoundEffects, &SimpleUserSettingsClass::soundLevel,
                                      &UISettings::lessSounds,          &UISettings::moreSounds,
                                      &UISettings::soundStatus,         PlaySoundsAt};

static void SetCaption(Ptr<UIButton> button, const std::string& name, bool on) {
    // Buttons are optional, so one a panel lacks is passed over.
    if (button) button->Title()->SetText(Beside(Words(name), Words(on ? "on" : "off"), "\n"));
}
static void ShowSwitches(UISettings& panel) {
    auto player = Player::Current();
    SetCaption(panel._vibrationButton, "vibro_str", player->vibrationState);
    // Turned round, because the switch stands for nameless gifts while the setting says that the
    // name is shown: with showNameInGifts true, the caption reads off.
    SetCaption(panel._familyGiftButton, "w_settingsGifts", !player->settings->showNameInGifts);
    SetCaption(panel._autoInvitesButton, "settings_auto_invite", player->auto_invites);
    if (panel.namelessGiftsToggle) panel.namelessGiftsToggle->SetActiveState(!player->settings->showNameInGifts);
    if (panel.autoInvitesToggle) panel.autoInvitesToggle->SetActiveState(player->auto_invites);
}

void UISettings::OnEnabled() {
    music.Open(*this);
    sounds.Open(*this);
    // Must come before ShowSwitches, which takes the vibration caption from the player. Any stored
    // number other than 1 counts as off.
    Player::Current()->vibrationState = engine::Settings::Int(VibrationKey) == 1;
    if (namelessGiftsToggle)
        namelessGiftsToggle->OnPicked = [this](int on) {
            // OnSwitchAnonGifts flips the setting rather than setting it, so it may run only when
            // the pick changes something. As on means nameless here, equal values are the ones
            // that disagree: on with the name still shown needs a flip, and so does off with the
            // name hidden.
            if (bool(on) == Player::Current()->settings->showNameInGifts) OnSwitchAnonGifts();
        };
    if (autoInvitesToggle)
        autoInvitesToggle->OnPicked = [this](int on) {
            // The same guard without the reversal: a click on the button already lit would
            // otherwise flip the invitations.
            if (bool(on) != Player::Current()->auto_invites) OnClickAutoInvites();
        };
    ShowSwitches(*this);
    SetSocialState();
}
void UISettings::ToggleMusic(int delta) { music.Step(*this, delta); }
void UISettings::ToggleSounds(int delta) { sounds.Step(*this, delta); }

void UISettings::OnSwitchVibration() {
    bool& on = Player::Current()->vibrationState;
    // A reference to the player's own flag, so this one line turns both the player's state and the
    // haptics.
    engine::Haptics::enabled = on = !on;
    engine::Settings::SetInt(VibrationKey, on);
    engine::Settings::Save();
    ShowSwitches(*this);
}
void UISettings::OnSwitchAnonGifts() {
    bool& named = Player::Current()->settings->showNameInGifts;
    named = !named;
    ShowSwitches(*this);
    // The player's copy and the captions change first, without waiting for the server. Offline
    // nothing is sent, and the change stays on this side.
    if (auto connector = Network::Connector())
        connector->Send("ChangeUserSetting", New<DataPacket>(Json::Object("key", "showNameInGifts", "value", named)));
}
void UISettings::OnClickAutoInvites() {
    bool& invites = Player::Current()->auto_invites;
    invites = !invites;
    // Asks for a switch without saying to which state, so exactly one request may go out for each
    // flip made here.
    if (auto connector = Network::Connector()) connector->RequestInviteSwitch();
    ShowSwitches(*this);
}

void UISettings::ChangeLanguage() { GameUI::OpenWindow<UIWindowLanguages>(); }
void UISettings::OnButtonSubmitFeedback() { GameUI::OpenWindow<UIWindowFeedback>(); }
void UISettings::OpenSupport() { Visit("terms"); }
void UISettings::InhouseFAQ() { GameUI::GetWindow<UIWindowNews>()->OpenWithType(true); }
void UISettings::DeleteAccount() { GameUI::OpenWindow<UIWindowDeleteAccount>(); }

static bool IsLinkedWith(const std::string& id) {
    // The id must match the provider's key exactly, as in "facebook" or "google"; a player with no
    // linked logins gives false.
    return Player::Current()->providers.Find([&](auto& provider) { return provider->key == id; });
}
// Only phones have these services.
void UISettings::SetSocialState() {
    // Everything is hidden first, so a refresh starts from the same state each time. Only the
    // Facebook and Google buttons can come back below.
    for (auto& button : {_buttonAppleSignIn, _buttonGameCenter, _buttonFacebook, _buttonGooglePlay})
        GameUtility::SafeActive(button, false);
    if (!engine::Device::isHandheld) return;
    // A login that can't be reached leads nowhere, but one that is linked can still be taken off.
    using engine::SignInProvider;
    GameUtility::SafeActive(_buttonFacebook,
                            IsLinkedWith("facebook") || engine::SignIn::Available(SignInProvider::Facebook));
    GameUtility::SafeActive(_buttonGooglePlay,
                            IsLinkedWith("google") || engine::SignIn::Available(SignInProvider::Google));
    GameUtility::SafeActive(_facebookLinked, IsLinkedWith("facebook"));
    GameUtility::SafeActive(_googlePlayLinked, IsLinkedWith("google"));
}
void UISettings::UseLogin(const std::string& id) {
    // One button does both jobs: a linked login is taken off, any other is offered for linking.
    if (IsLinkedWith(id)) return SystemController::UserDataSyncController->UnlinkProviderById(id);
    using Type = UserDataSyncCtrl::SignInProviderType;
    // Every id except "google" is treated as Facebook. SetSocialState is handed over as the
    // callback so that buttons and marks can be refreshed once linking is over.
    GameUI::GetWindow<UIWindowLinkToSocial>()->Link(id == "google" ? Type::Google : Type::Facebook,
                                                    Bound(this, &UISettings::SetSocialState));
}
