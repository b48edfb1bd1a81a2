#include "game/army/heroes/UICapoAttachment.h"

#include "game/gear/ui/Global_Item.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(OverallComparisonLevel, item, showCondition)
FIELDS(UICapoAttachment, selection, checkMark, _itemVisual, _damagedIndicator, _gunsmith)
OPERATIONS(UICapoAttachment, OnClickItem, OnClickInGunsmith)
FIELDS(UIAbilityContainer, abillityImage, assignButton, abilityName, costText, errorLabel, selector)
FIELDS(UIAbilitySlot, _icon, _level, abilityName, abilityDescr)
ENUM(UIArchetypeBar::ArchtypeWeight, Normal, MakeBottomSmaller, Even)
FIELDS(UIArchetypeBar, leftSideTitle, rightSideTitle, LeftSideBars, RightSideBars)
FIELDS(UIArchetypeStats, ClassContainer, classText, classBackground, RarityContainer, rarityText, rarityBackground,
       useNewRarityBackground)

void UICapoAttachment::OnRefreshAssigned() { UNBUILT; }
void UICapoAttachment::RefreshData() { UNBUILT; }
void UICapoAttachment::OnInit(const Shared<AttachmentServerData>& data, int _index, bool ignoreCompare) { UNBUILT; }
void UICapoAttachment::RefreshComparisonLevel(int overallComparisonValue) { UNBUILT; }
void UICapoAttachment::OnManageSelect(bool visible) { UNBUILT; }
void UICapoAttachment::OnClickItem() { UNBUILT; }
void UICapoAttachment::OnClickInGunsmith() { UNBUILT; }

void UIAbilityContainer::Initialize(Ptr<CharacterData> d, int index, bool isSelected, bool isAssigned) { UNBUILT; }
void UIAbilityContainer::Refresh(bool isSelected, bool isAssigned) { UNBUILT; }

void UIAbilitySlot::Initialize(bool available, Ptr<CharacterData> charData, Ptr<CharacterAbilityData> abilityData,
                               int lvl, const Shared<HeroInstanceInfo>& heroInfo) {
    UNBUILT;
}

void UIArchetypeBar::Initialize(const Shared<AttachmentServerData>& serverData) { UNBUILT; }
void UIArchetypeBar::SetLeftBars(int bars) { UNBUILT; }
void UIArchetypeBar::SetRightBars(int bars) { UNBUILT; }
void UIArchetypeBar::SetTitles(const std::string& leftTitle, const std::string& rightTitle) { UNBUILT; }
int UIArchetypeBar::GetBarsByValueType(float current, float min, float max, ArchtypeWeight makeSmallerValuesBigger) {
    return UNBUILT;
}

void UIArchetypeStats::Initialize(bool showRarity, bool showClass, const Shared<AttachmentServerData>& serverData) {
    UNBUILT;
}
