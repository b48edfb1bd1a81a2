#include "game/hud/UIShield.h"

#include "game/data/records/HomeDataRecords.h"

FIELDS(UIShield, DefaultShield, CheapShield, MidShield, PimpShield, _textTime, cooldownShields, _specProgressBar,
       shieldTotalCooldownTime, _seconds, anyShieldActive, ShieldTimeLeft)
OPERATIONS(UIShield, OnBreakShield, OnUpdateShieldTime, OnManageShieldVisual)
FIELDS(UIUnderAttack, attackerText, sprites, underAttackUIImage, spriteIndex)

void UIShield::OnSetShieldData(float shieldTime, const std::string& shieldType) { UNBUILT; }
void UIShield::OnBreakShield() { UNBUILT; }
void UIShield::OnUpdateShieldTime(float value) { UNBUILT; }
void UIShield::OnSetShieldCooldown(int shieldID, int64_t shieldTime) { UNBUILT; }
bool UIShield::ShieldOnCooldown(int id) const {
    return cooldownShields.Find([&](auto& shield) { return shield.id == id; }) != nullptr;
}
std::string UIShield::OnGetShieldCooldownTime(int id) const { return UNBUILT; }
void UIShield::OnManageShieldVisual(const std::string& value) { UNBUILT; }
void UIShield::OnCreated() {
    if (Instance) Instance->Destroy();
    Instance = this;
}
void UIShield::OnFrame() { UNBUILT; }
void UIUnderAttack::OnEnabled() { UNBUILT; }
void UIUnderAttack::OnDisabled() { UNBUILT; }
void UIUnderAttack::OnDestroyed() { UNBUILT; }
