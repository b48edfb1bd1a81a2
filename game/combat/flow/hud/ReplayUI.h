#pragma once
#include "game/ui/hud/WorldBaseUI.h"

class CombatInstance;
class CombatInventory;
class CombatRating;
struct ReplayVillageDataJson;
struct SquadReplayData;

// The display while a recorded battle is watched, with pause and speed.
class ReplayUI : public WorldBaseUI {
public:
    enum class SpeedEnum { Half = 0, One = 1, Two = 2, Three = 3 };

    Ref<Label> _textPlayerName, _textPlayerLevel;
    Ref<CombatInventory> Inventory;
    Ref<Label> textFamilyName;
    Ref<Image> _vipMinIcon;
    Ref<Label> _vipLevel;
    Ref<Image> enemyAvatar, enemyAvatarFrame;
    Ref<Button> againButton;
    Ref<CanvasGroup> Fader, StandardUI;
    Ref<Component> CombatTimer;
    Ref<CombatRating> combatRating;
    Ref<Label> textTotalDamage;
    float canReportAt = 3.4028235e38f;  // engine time
    Ref<SceneObject> recCircle;
    Ref<Label> _TextResume;
    Shared<ReplayVillageDataJson> replayData;
    bool pauseState = false;
    SpeedEnum speed = SpeedEnum::One;
    Ref<SceneObject> PauseButton, PauseIcon, ResumeIcon;
    Ref<Label> SpeedText;

    void Initialize(const Shared<ReplayVillageDataJson>& replay);
    void TogglePause(bool paused, SpeedEnum speed);
    void OnPauseButton();
    void OnSpeedButton();
    void OnResetPause();
    void ShowFinishButton();
    void DoItAgainFromUI();
    void OnManualReturnHome();
    void OnButtonHome();
    void ImmidiateEnd();
    void UpdateTimer(float time);
    void SetEnemyInfo(const std::string& name, const std::string& avatar, const std::string& frame, int level,
                      int vipLevel, const Shared<SquadReplayData>& squad, bool isPremium);
    void OnRatingUpdated();
    static Ptr<CombatInstance> CurrentCombat();
    void OnUnitDeployed(int id, int level) {}

    void OnEnabled() override;
    void OnDisabled() override;
};

// The time until a battle starts, and then until it ends.
class CombatTimeCtrl : public Component {
public:
    Ref<Label> _textHeader, _textTime;
    int _cachedSeconds = -9999;  // nothing shown yet

    void ResetWorld();
    void FullReset() { Object()->SetActive(false); }
    void SetHeader();

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};
