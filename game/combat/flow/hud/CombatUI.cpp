#include "game/combat/flow/hud/CombatUI.h"

#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/combat/flow/hud/CombatRating.h"
#include "game/combat/flow/hud/ReplayUI.h"
#include "game/devtools/Diagnostics.h"
#include "game/ui/hud/UIGameBase.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(CombatUI, BASE(WorldBaseUI), _resourceContainer, _contentResource, _opponentResourceContainer,
       _opponentContainer, _opponentContainerDefEvent, _defeatInfo, _defeatRankLoss, _defeatRankWin,
       _winDefeatRankTitle, _coreContainer, _coreName, _coreFillbar, _txtTutorial, GetOut, timerBase,
       CombatTimeController, dpsMeter, Inventory, Next, WavesSurvived, WavesSurvived2, wavesSurvivedAmount,
       wavesSurvived2Amount, nextWaveParent, allwavesSurvivedParent, OnlineCostNext, textTotalDamage, _textTargetName,
       textFamilyName, _vipMinIcon, _vipLevel, enemyAvatar, enemyAvatarFrame, combatRating, winTrophiesImage,
       winTrophies, AvailableLoot, cashRewardTitle, cashLootText, flowersLootText, CombatPointsParent, CombatPointsText,
       DoublePointsParent, AbilityPointsText, abilityPointsColorowX2, doubleGlow, abilityPointGlow)
OPERATIONS(CombatUI, OnManualReturnHome, OnButtonNext, OnButtonHome, EnableDoublePointsIcon, OnTestAbilityFly1,
           OnTestAbilityFly2)
FIELDS(HitPosition, _offset, _radius)
FIELDS(CustomBattleOverlay, holder, visualPointer, actionText, visual)
FIELDS(DamageArea)

int CombatUI::CombatPoints() const { return UNBUILT; }
Ptr<CombatInstance> CombatUI::CurrentCombat() { return UNBUILT; }
bool CombatUI::HasDoublePoints() const { return UNBUILT; }
void CombatUI::SetHasDoublePoints(bool value) { UNBUILT; }
bool CombatUI::TimerShouldBeSeen() const { return UNBUILT; }
void CombatUI::SetWorldTempalte(const WorldSettingsData& settings) { UNBUILT; }
Ptr<CombatUI> CombatUI::SetBattleData(const std::string& primaryTitle, int division, int power, bool isMission,
                                      const std::string& avatar, const std::string& frame, int vipLevel,
                                      const std::string& secondaryTitle, bool isPremium, bool isDefense,
                                      bool isDefenseEvent) {
    return UNBUILT;
}
Ptr<CombatUI> CombatUI::SetAvailableLoot(int64_t cash, int64_t flowers) { return UNBUILT; }
void CombatUI::SetRankLoot(const Shared<MultiplayerVillageDataJson_Rank>& rank) { UNBUILT; }
void CombatUI::SetPowerLoot(int amount) { UNBUILT; }
void CombatUI::SetMissionIcon(const Shared<MissionVillageDataJson>& missionData) { UNBUILT; }
void CombatUI::ReturnHomeNow(bool leaveMatchmaking) { UNBUILT; }
void CombatUI::OnManualReturnHome() { UNBUILT; }
void CombatUI::OnButtonNext() { UNBUILT; }
void CombatUI::OnButtonHome() { UNBUILT; }
void CombatUI::ImmidiateEnd() { UNBUILT; }
void CombatUI::EnableCombatRating() { UNBUILT; }
void CombatUI::EnableAbilityPoints() { UNBUILT; }
void CombatUI::RefreshPoints() { UNBUILT; }
void CombatUI::ToggleAbilityOverlayIndicator(bool show, Ptr<AbilityLogic> ability) { UNBUILT; }
void CombatUI::EnableDoublePointsIcon() { UNBUILT; }
void CombatUI::DoGlowNormal() { UNBUILT; }
void CombatUI::OnTestAbilityFly1() { UNBUILT; }
void CombatUI::OnTestAbilityFly2() { UNBUILT; }
void CombatUI::ToggleExitButton(bool flag) { UNBUILT; }
void CombatUI::ToggleNextButton(bool flag, bool doAnimation) { UNBUILT; }
void CombatUI::ToggleCombatPoints(bool state) { UNBUILT; }
void CombatUI::ToogleTimer(bool state) { UNBUILT; }
void CombatUI::SetIncludeTimerBase(bool isInclude, bool isActive) { UNBUILT; }
void CombatUI::OnBuildingDestroyed(Ptr<CsBaseVisuals> visual) { UNBUILT; }
void CombatUI::OnCombatObjectChanged(Ptr<CsObject> object, bool state) { UNBUILT; }
void CombatUI::OnPointsChanged(int value) { UNBUILT; }
void CombatUI::OnStartMatch() { UNBUILT; }
void CombatUI::OnStartBattle() { UNBUILT; }
void CombatUI::OnCombatFinished() { UNBUILT; }
void CombatUI::OnRatingUpdated() { UNBUILT; }
void CombatUI::OnWaveAmountChanged(int waves) { UNBUILT; }
void CombatUI::OnAllWavesCompleted() { UNBUILT; }
void CombatUI::OnSelectedUnit(Ptr<CombatInventoryItem> item) { UNBUILT; }
void CombatUI::OnEnabled() { UNBUILT; }
void CombatUI::OnDisabled() { UNBUILT; }
void CombatUI::OnFrame() { UNBUILT; }
Vector3 HitPosition::GetHitOffset() const { return UNBUILT; }
