#include "game/basescreens/stats/UIStat.h"

#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/ui/hud/UIImageLoader.h"

ENUM(OpenType, Info, Upgrade)
ENUM(DisplayStatType, Damage, Range, MovementSpeed, AbilityDamage, AbilityMovementSpeed, AbilityRange, AbilityTime,
     Health, WeaponDamage, WeaponFireRate, WeaponRange, WeaponHandling, AbilityDamageResistance, AttachmentOverall,
     SingleUnitCapacity, PowerPoints, FavouriteTarget, WeaponType, AbilitySpecialEffect, ArmorMobility, ArmorHitpoints,
     RecruitCost, RecruitTime, UnitSize, Targets, DmgType, PowerGen, HybridRange, HybridTargets, AbilityUnitDuration)
FIELDS(UIStat::StatDataContainer, amountType, currentAmount, maximumAmount, title)
FIELDS(UIStat, _textTitle, _textProgressAmount, _textUpgradeAmount, _textMaxAmount, _fillBar, _objUpgradeAmount,
       StatImage, _openType, preferredColor, _useColonsForTitle)
OPERATIONS(UIStat, ShowInfo)
FIELDS(UIStats, BASE(BaseBehaviour), _openType, _stats, setSizeAfterInit, minHeight, statHeight, valueToShowArrow,
       arrow)
FIELDS(UIStatsInfo, BASE(BaseBehaviour), _textTitle, _textInfo)
FIELDS(UIBonusInfo, nameText, descriptionText, iconLoader)
FIELDS(HalfCircleBar, progressCircle, startValue, endValue)

void UIStat::SetCurrentProgress(const std::string& title, float current, float upgrade, float maximum, bool fresh,
                                bool Producer, const std::string& appedToEnd, ValueFormatType valueType,
                                float comparison, bool showOnlyIncrease) {
    UNBUILT;
}
void UIStat::Open(const StatTarget& target, const StatTarget& comparisonTarget, int level,
                  Ptr<Velmo::Building> buildingInstance, const StatTarget& targetSub) {
    UNBUILT;
}
void UIStat::Open(const StatTarget& target, OpenType openType) { UNBUILT; }
void UIStat::SetCurrent(const std::string& title, float current, std::optional<double> maximum,
                        std::optional<float> upgrade, ValueFormatType valueType, bool canPlayFillbarAnimated,
                        const std::string& appedToEnd) {
    UNBUILT;
}
void UIStat::SetProgress(float current, float upgrade, float maximum, const std::string& appedToEnd,
                         ValueFormatType valueType, bool showOnlyIncrease) {
    UNBUILT;
}
void UIStat::SetProgress(const std::string& current, float upgrade, float maximum, const std::string& appedToEnd,
                         ValueFormatType valueType) {
    UNBUILT;
}
void UIStat::SetFillBar(float current, float upgrade, std::optional<double> maximum, float comparison) { UNBUILT; }
void UIStat::SetSimpleString(const std::string& title, const std::string& current, ValueFormatType valueType) {
    UNBUILT;
}
void UIStat::SetTitle(const std::string& title) { UNBUILT; }
void UIStat::SetValue(const std::string& text) { UNBUILT; }
void UIStat::SetProgressValueType(const std::string& text) { UNBUILT; }

void UIStats::Open(const StatTarget& target, const StatTarget& comparisonTarget, bool animate, int level,
                   Ptr<Velmo::Building> buildingInstance, const StatTarget& targetSub) {
    UNBUILT;
}
void UIStats::Close() { UNBUILT; }
void UIStats::SetOpenType(OpenType openType) { UNBUILT; }
void UIStats::OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void UIStats::SetColor(const Color& color) { UNBUILT; }
void UIStats::FixPosition() { UNBUILT; }
bool UIStats::AnyStatIsVisible() const { return UNBUILT; }

void UIStatsInfo::SetInfoText(const std::string& text) { UNBUILT; }

void UIBonusInfo::SetData(const std::string& name, const std::string& description, const std::string& iconUrl,
                          const std::string& iconDirectoryUrl) {
    UNBUILT;
}

void HalfCircleBar::OnSetProgress(float value) {
    if (totalProgresValue == -1) totalProgresValue = endValue - startValue;
    targetValue = value * totalProgresValue;
    progressCircle->SetFill(targetValue + startValue);
}

StatTarget::StatTarget(Ptr<BuildingData> data) : building(data) {}
StatTarget::StatTarget(Ptr<CharacterData> data) : character(data) {}
StatTarget::StatTarget(Ptr<CharacterAbilityData> data) : ability(data) {}

float StatsInfo::GetMaxHitpoints(Ptr<CharacterData> data, int level, bool includeVipBonus, int vipLevel,
                                 bool hasPremium) {
    return data->GetHitpoints(level, includeVipBonus, vipLevel, hasPremium);
}
float StatsInfo::GetDamagePerHit(Ptr<CharacterData> data, int level, bool includeVipBonus, int vipLevel,
                                 bool hasPremium) {
    return data->GetDamagePerHit(level, includeVipBonus, vipLevel, hasPremium);
}
float StatsInfo::GetDamagePerSecond(Ptr<CharacterData> data, int level, bool includeVipBonus, int vipLevel,
                                    bool hasPremium) {
    return data->GetDamagePerSecond(level, includeVipBonus, vipLevel, hasPremium);
}
float StatsInfo::GetWeaponDamage(const AttachmentServerInfo::LevelInfo& data, bool includeVipBonus, int vipLevel,
                                 bool hasPremium) {
    return data.GetDamagePerHit(includeVipBonus, vipLevel, hasPremium);
}
Ptr<CharacterAbilityData> StatsInfo::GetCapoAbility(Ptr<CharacterData> data) { return data->GetAbility(); }
