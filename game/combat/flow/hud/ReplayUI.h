#pragma once
#include "game/ui/hud/WorldBaseUI.h"

class CombatInventory;
class CombatRating;
struct ReplayVillageDataJson;

// The display while a recorded battle is watched, with pause and speed.
class ReplayUI : public WorldBaseUI {
public:
    enum class SpeedEnum { Half = 0, One = 1, Two = 2, Three = 3 };

    Ref<Label> _textPlayerName, _textPlayerLevel, textFamilyName;
    Ref<Image> enemyAvatar, enemyAvatarFrame;
    Ref<CombatInventory> Inventory;
    Ref<CombatRating> combatRating;
    Ref<Label> textTotalDamage;
    Ref<CanvasGroup> Fader, StandardUI;  // what is shown at the end, and before
    Ref<SceneObject> PauseIcon, ResumeIcon;
    Ref<Label> _TextResume, SpeedText;
    Shared<ReplayVillageDataJson> replayData;
    float canReportAt = INFINITY;  // engine time
    bool pauseState = false;
    SpeedEnum speed = SpeedEnum::One;

    void Initialize(const Shared<ReplayVillageDataJson>& replay);
    void TogglePause(bool paused, SpeedEnum speed);
    void OnPauseButton();
    void OnSpeedButton();
    void OnResetPause();
    void ShowFinishButton();
    void DoItAgainFromUI();
    void OnManualReturnHome();
    void ImmidiateEnd();
    void OnButtonHome();
    void OnRatingUpdated();

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    void ShowOpponent();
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
