#include "game/army/UIUnit.h"

#include "game/combat/sim/records/UnitRecords.h"

FIELDS(UIUnit, _levelHolder, _level, imageLoader, _background, _abilityHolder, _abilityPointsCost, _maxLevelBadge,
       _bgGrayScaleColor, _isRecruitItem)
FIELDS(UIUnitColelction, _unit, _lockedContainer, _lockedText)
FIELDS(UIUnitInfoButton, _unitIcon, _txtAmount, _txtLevel, _textHousingSpace)
OPERATIONS(UIUnitInfoButton, OnClick)

Ptr<UIUnit> UIUnit::Init(Ptr<CharacterData> data, bool showLevel, int forceLevel) { return UNBUILT; }
void UIUnit::InitUser(Ptr<CharacterData> data, bool isAvailable, int levelID) { UNBUILT; }
void UIUnit::InitHero(Ptr<CharacterData> data, const Shared<HeroInstanceInfo>& info) { UNBUILT; }
void UIUnit::InitCryptoUnit(Ptr<CharacterData> data, int level, bool showLevel) { UNBUILT; }
void UIUnit::SetBackgroundDarken(bool isActive) { UNBUILT; }
void UIUnit::HandleUnitAvailabilityVisual() { UNBUILT; }
void UIUnit::SetActiveMaxLevelBadge(bool active) { UNBUILT; }
void UIUnit::OnSetAbilityCost(int value, Ptr<CharacterData> data, bool enoughTokkens) { UNBUILT; }

void UIUnitColelction::Init(Ptr<CharacterData> data) { UNBUILT; }
void UIUnitColelction::Init(Ptr<CharacterData> data, bool isAvailable, const Shared<UserProfileData_Hero>& userData,
                            bool isHomeUser) {
    UNBUILT;
}

void UIUnitInfoButton::Init(const CharacterInfo& data) { UNBUILT; }
void UIUnitInfoButton::Refresh() { UNBUILT; }
void UIUnitInfoButton::AddUnits(int amount) { UNBUILT; }

int UIUnitInfoButton::TotalCapacity() const { return capacityPerUnit * Data.amount; }
