#pragma once
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/ui/hud/WorldBaseUI.h"

class AbilityLogic;
class AnotherFillbar;
class CombatInstance;
class CombatInventory;
class CombatInventoryItem;
class CombatRating;
class CombatTimeCtrl;
class CsBaseVisuals;
class CsObject;
class DPSMeter;
class IntTextValue;
struct MissionVillageDataJson;
struct MultiplayerVillageDataJson_Rank;

// The display during an attack or a defence.
class CombatUI : public WorldBaseUI {
public:
    static inline bool nextButtonFeatureEnabled = true;

    Ref<UIGameBase> _resourceContainer;
    Ref<SceneObject> _contentResource;
    Ref<UIGameBase> _opponentResourceContainer, _opponentContainer;
    Ref<SceneObject> _opponentContainerDefEvent;
    Ref<UIGameBase> _defeatInfo;
    Ref<Label> _defeatRankLoss, _defeatRankWin, _winDefeatRankTitle;
    Ref<UIGameBase> _coreContainer;
    Ref<Label> _coreName;
    Ref<AnotherFillbar> _coreFillbar;
    Ref<Label> _txtTutorial;
    Ref<UIGameButton> GetOut;
    Ref<UIGameBase> timerBase;
    Ref<CombatTimeCtrl> CombatTimeController;
    Ref<DPSMeter> dpsMeter;
    Ref<CombatInventory> Inventory;
    Ref<UIGameButton> Next;
    Ref<UIGameBase> WavesSurvived, WavesSurvived2;
    Ref<Label> wavesSurvivedAmount, wavesSurvived2Amount;
    Ref<SceneObject> nextWaveParent, allwavesSurvivedParent;
    Ref<Label> OnlineCostNext, textTotalDamage, _textTargetName, textFamilyName;
    Ref<Image> _vipMinIcon;
    Ref<Label> _vipLevel;
    Ref<Image> enemyAvatar, enemyAvatarFrame;
    Ref<CombatRating> combatRating;
    Ref<Image> winTrophiesImage;
    Ref<Label> winTrophies;
    Ref<SceneObject> AvailableLoot;
    Ref<Label> cashRewardTitle, cashLootText, flowersLootText;
    Ref<UIGameBase> CombatPointsParent;
    Ref<IntTextValue> CombatPointsText;
    Ref<SceneObject> DoublePointsParent;
    Ref<Label> AbilityPointsText;
    Color abilityPointsColorowX2 = Color::White;
    WorldSettingsData _data;
    Ref<CanvasGroup> doubleGlow, abilityPointGlow;
    int _cachedWaveInSeconds = 0;
    bool nextIsEnabled = false;
    std::optional<int> nextWaveStep;

    int CombatPoints() const;
    static Ptr<CombatInstance> CurrentCombat();
    bool HasDoublePoints() const;
    void SetHasDoublePoints(bool value);
    bool TimerShouldBeSeen() const;

    // ---- What the battle's preparation says
    void SetWorldTempalte(const WorldSettingsData& settings);
    Ptr<CombatUI> SetBattleData(const std::string& primaryTitle, int division, int power, bool isMission,
                                const std::string& avatar, const std::string& frame, int vipLevel,
                                const std::string& secondaryTitle, bool isPremium, bool isDefense, bool isDefenseEvent);
    Ptr<CombatUI> SetAvailableLoot(int64_t cash, int64_t flowers);
    void SetRankLoot(const Shared<MultiplayerVillageDataJson_Rank>& rank);
    void SetPowerLoot(int amount);
    void SetMissionIcon(const Shared<MissionVillageDataJson>& missionData);

    // ---- Leaving
    void ReturnHomeNow(bool leaveMatchmaking);
    void OnManualReturnHome();
    void OnButtonNext();
    void OnButtonHome();
    void ImmidiateEnd();

    // ---- Its parts
    void EnableCombatRating();
    void EnableAbilityPoints();
    void RefreshPoints();
    void ToggleAbilityOverlayIndicator(bool show, Ptr<AbilityLogic> ability = nullptr);
    void EnableDoublePointsIcon();
    void DoGlowNormal();
    void OnTestAbilityFly1();
    void OnTestAbilityFly2();
    void ToggleExitButton(bool flag);
    void ToggleNextButton(bool flag, bool doAnimation);
    void ToggleCombatPoints(bool state);
    void ToogleTimer(bool state);
    void SetIncludeTimerBase(bool isInclude, bool isActive);

    // ---- What it hears of the battle
    void OnBuildingDestroyed(Ptr<CsBaseVisuals> visual);
    void OnCombatObjectChanged(Ptr<CsObject> object, bool state);
    void OnPointsChanged(int value);
    void OnStartMatch();
    void OnStartBattle();
    void OnCombatFinished();
    void OnRatingUpdated();
    void OnWaveAmountChanged(int waves);
    void OnAllWavesCompleted();
    void OnSelectedUnit(Ptr<CombatInventoryItem> item);

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};

// Where hits land on an object.
struct HitPosition {
    Vector3 _offset{0, 0.3f, 0};
    float _radius = 0.2f;

    HitPosition MakeCopy() const { return *this; }
    Vector3 GetHitOffset() const;
};

class CustomBattleOverlay : public Component {
public:
    Ref<SceneObject> holder, visualPointer;
    Ref<Label> actionText;
    Ref<SceneObject> visual;
};
class DamageArea : public Component {};
