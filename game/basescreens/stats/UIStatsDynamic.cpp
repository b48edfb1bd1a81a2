#include "game/basescreens/stats/UIStatsDynamic.h"

FIELDS(UIStatsDynamic, BASE(UIStat), statsType, comparisontText)
FIELDS(UIStatsWeaponOverall, BASE(UIStatsDynamic), textPrimary, textSecondary, imageIcon, _info)

Ptr<const ItemStatsContainer_SingleStatContainer> UIStatsDynamic::GetStatContainer() const { return UNBUILT; }
float UIStatsDynamic::GetStatCurrentValue() { return UNBUILT; }
float UIStatsDynamic::GetStatCurrentMaxValue() { return UNBUILT; }
float UIStatsDynamic::GetStatMaxValue() { return UNBUILT; }
float UIStatsDynamic::GetStatNextValue() { return UNBUILT; }
float UIStatsDynamic::GetDamageValue(Ptr<CharacterData> charData, bool isNextLevel, bool isMaxLevel) { return UNBUILT; }
float UIStatsDynamic::GetHealthValue(Ptr<CharacterData> _c, bool isNextLevel, bool isMaxLevel) { return UNBUILT; }
void UIStatsDynamic::GetLevelToFetch(Ptr<CharacterData> _c, int& levelValue, bool isNextLevel, bool isMaxLevel) {
    UNBUILT;
}
void UIStatsDynamic::SetArchetypeIcon(AttackType attackType, DamageType damageType, BuildingRace favoriteTarget,
                                      bool isHealer) {
    UNBUILT;
}
std::string UIStatsDynamic::OnGetConstantCharacterValue() { return UNBUILT; }
void UIStatsDynamic::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                const StatTarget& targetSub) {
    UNBUILT;
}
void UIStatsDynamic::OnWeapon(const Shared<AttachmentServerData>& weapon,
                              const Shared<AttachmentServerData>& comparisonWeapon) {
    UNBUILT;
}
void UIStatsDynamic::OnCharacterData(Ptr<CharacterData> data) { UNBUILT; }
void UIStatsDynamic::OnAbility(Ptr<CharacterAbilityData> data) { UNBUILT; }
void UIStatsDynamic::OnArmor(const Shared<AttachmentServerData>& armor,
                             const Shared<AttachmentServerData>& comparisonArmor) {
    UNBUILT;
}
void UIStatsDynamic::OnUniversalStringData(Ptr<CharacterData> data) { UNBUILT; }

void UIStatsWeaponOverall::OnWeapon(const Shared<AttachmentServerData>& attachment,
                                    const Shared<AttachmentServerData>& comparisonAttachment) {
    UNBUILT;
}
void UIStatsWeaponOverall::OnArmor(const Shared<AttachmentServerData>& attachment,
                                   const Shared<AttachmentServerData>& comparisonAttachment) {
    UNBUILT;
}
