#include "game/combat/flow/hud/ReplayUI.h"

#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/combat/flow/hud/CombatRating.h"

ENUM(ReplayUI::SpeedEnum, Half, One, Two, Three)
FIELDS(ReplayUI, BASE(WorldBaseUI), _textPlayerName, _textPlayerLevel, Inventory, textFamilyName, _vipMinIcon,
       _vipLevel, enemyAvatar, enemyAvatarFrame, againButton, Fader, StandardUI, CombatTimer, combatRating,
       textTotalDamage, recCircle, _TextResume, PauseButton, PauseIcon, ResumeIcon, SpeedText)
OPERATIONS(ReplayUI, OnPauseButton, OnSpeedButton, DoItAgainFromUI, OnManualReturnHome, OnButtonHome)
FIELDS(CombatTimeCtrl, _textHeader, _textTime)

void ReplayUI::Initialize(const Shared<ReplayVillageDataJson>& replay) { UNBUILT; }
void ReplayUI::TogglePause(bool paused, SpeedEnum speed) { UNBUILT; }
void ReplayUI::OnPauseButton() { UNBUILT; }
void ReplayUI::OnSpeedButton() { UNBUILT; }
void ReplayUI::OnResetPause() { UNBUILT; }
void ReplayUI::ShowFinishButton() { UNBUILT; }
void ReplayUI::DoItAgainFromUI() { UNBUILT; }
void ReplayUI::OnManualReturnHome() { UNBUILT; }
void ReplayUI::OnButtonHome() { UNBUILT; }
void ReplayUI::ImmidiateEnd() { UNBUILT; }
void ReplayUI::UpdateTimer(float time) { UNBUILT; }
void ReplayUI::SetEnemyInfo(const std::string& name, const std::string& avatar, const std::string& frame, int level,
                            int vipLevel, const Shared<SquadReplayData>& squad, bool isPremium) {
    UNBUILT;
}
void ReplayUI::OnRatingUpdated() { UNBUILT; }
Ptr<CombatInstance> ReplayUI::CurrentCombat() { return UNBUILT; }
void ReplayUI::OnEnabled() { UNBUILT; }
void ReplayUI::OnDisabled() { UNBUILT; }
void CombatTimeCtrl::ResetWorld() { UNBUILT; }
void CombatTimeCtrl::SetHeader() { UNBUILT; }
void CombatTimeCtrl::OnEnabled() { UNBUILT; }
void CombatTimeCtrl::OnDisabled() { UNBUILT; }
void CombatTimeCtrl::OnFrame() { UNBUILT; }
