#pragma once
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/ui/hud/WorldBaseUI.h"

class AnotherFillbar;
class CombatInstance;
class CombatInventory;
class CombatInventoryItem;
class CombatNotification;
class CombatRating;
class CombatTimeCtrl;
class CsBaseVisuals;
class CsObject;
class DPSMeter;
class IntTextValue;
enum class ResourceType;
struct MissionVillageDataJson;
struct MultiplayerVillageDataJson_Rank;

// Who is fought, as the display names them.
struct BattleOpponent {
    std::string name, below;  // below: the family, or the district
    std::string avatar, frame;
    bool isMission = false;  // an attack on one
};

// The display during an attack or a defence. Panels with `IncludeInHomeScreen` belong to the battle at hand and come in
// once its world is seen.
class CombatUI : public WorldBaseUI {
public:
    static inline bool nextButtonFeatureEnabled = true;

    Ref<UIGameBase> _resourceContainer;          // the player's own gold and oil
    Ref<UIGameBase> _opponentResourceContainer;  // what can be won
    Ref<UIGameBase> _opponentContainer, _defeatInfo;
    Ref<Label> _defeatRankLoss, _defeatRankWin;
    Ref<UIGameBase> _coreContainer;  // the headquarters that the player defends
    Ref<Label> _coreName;
    Ref<AnotherFillbar> _coreFillbar;
    Ref<Label> _txtTutorial;  // what to do next
    Ref<UIGameButton> GetOut;
    Ref<UIGameBase> timerBase;
    Ref<CombatTimeCtrl> CombatTimeController;
    Ref<DPSMeter> dpsMeter;  // for developers
    Ref<CombatInventory> Inventory;
    Ref<UIGameButton> Next;
    Ref<Label> OnlineCostNext;
    Ref<UIGameBase> WavesSurvived, WavesSurvived2;  // until the next wave; survived waves
    Ref<Label> wavesSurvivedAmount, wavesSurvived2Amount;
    Ref<SceneObject> nextWaveParent, allwavesSurvivedParent;
    Ref<Label> textTotalDamage, _textTargetName, textFamilyName;
    Ref<Image> enemyAvatar, enemyAvatarFrame;
    Ref<CombatRating> combatRating;
    Ref<CombatNotification> notice;  // why the battle is over
    Ref<Image> winTrophiesImage;
    Ref<Label> winTrophies, cashLootText, flowersLootText, sapphireLootText;
    Ref<UIGameBase> CombatPointsParent;
    Ref<IntTextValue> CombatPointsText;
    Ref<SceneObject> DoublePointsParent;
    Ref<CanvasGroup> doubleGlow, abilityPointGlow;
    WorldSettingsData _data;  // of the battle that it is laid out for
    int _cachedWaveInSeconds = 0;
    bool nextIsEnabled = false;
    bool resultWasSeen = false;  // only the way home is left
    std::optional<int> nextWaveStep;

    static Ptr<CombatInstance> CurrentCombat();
    int CombatPoints() const;
    bool HasDoublePoints() const;
    void SetHasDoublePoints(bool value);
    bool TimerShouldBeSeen() const;

    // ---- What the battle's preparation says
    void SetWorldTempalte(const WorldSettingsData& settings);
    Ptr<CombatUI> SetBattleData(const BattleOpponent& opponent);
    Ptr<CombatUI> SetAvailableLoot(int64_t cash, int64_t flowers);
    void SetRankLoot(const Shared<MultiplayerVillageDataJson_Rank>& rank);
    void SetPowerLoot(int amount, int sapphires = 0);
    void SetMissionIcon(const Shared<MissionVillageDataJson>& missionData);

    // ---- Leaving
    void OnManualReturnHome();
    void ReturnHomeNow(bool leaveMatchmaking);
    void ImmidiateEnd();
    void OnButtonHome() { GoHome(); }
    void OnButtonNext();
    static void GoHome();  // from any battle, replay or visit, to where the player came from

    // ---- Its parts
    static void ShowScore(Ptr<CombatRating> stars, Ptr<Label> damage);
    void EnableCombatRating();
    void EnableAbilityPoints();
    void RefreshPoints() { OnPointsChanged(CombatPoints()); }
    void ShowHint(const std::string& text);                                          // none: hides it
    void ToggleAbilityOverlayIndicator(bool show, const std::string& ability = "");  // it waits for a target
    void EnableDoublePointsIcon();
    void DoGlowNormal();
    static void MeasureHit(float damage);  // of a building; for developers, like the two below
    void OnTestAbilityFly1();              // a point flies here from the headquarters
    void OnTestAbilityFly2();              // a double one
    void ToggleExitButton(bool flag);
    void ToggleNextButton(bool flag, bool doAnimation);
    void ToogleTimer(bool state);
    void SetIncludeTimerBase(bool isInclude, bool isActive);

    // ---- What it hears of the battle
    void OnBuildingDestroyed(Ptr<CsBaseVisuals> visual);
    void OnCombatObjectChanged(CsObject* object, bool state);
    void OnPointsChanged(int value);
    void OnStartMatch();
    void OnStartBattle();
    void OnCombatFinished();
    void OnRatingUpdated();
    void OnWaveAmountChanged(int waves);
    void OnAllWavesCompleted();
    void OnSelectedUnit(Ptr<CombatInventoryItem> item);
    void Leave();  // with the result so far

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    void FlyPoint(Ptr<CsBaseVisuals> from, ResourceType kind);
    void LayOut();
    void TellMission();
    void AskToLeave();
    void ShowPrize();
    void ShowSapphires(int amount);
    void LeaveEmptyField();

    float emptyFor_ = 0;  // seconds
    int prize_ = 0;
    std::optional<int> rankLoss_;  // only in battles for ranks
};

// Where hits land on an object.
struct HitPosition {
    Vector3 _offset{0, 0.3f, 0};
    float _radius = 0.2f;

    HitPosition MakeCopy() const { return *this; }
    Vector3 GetHitOffset() const;
};
