#include "game/alliance/war/AllianceWarInfo.h"

FIELDS(AllianceWarInfo, BASE(UIWindow))
OPERATIONS(AllianceWarInfo, OnToggleSection)
FIELDS(UIFamilyWarInfo, BASE(UIView), tabs, ParentWar, ParentRewards, ruleImages, rewardImages, fromSize, toSize,
       toSize2)
OPERATIONS(UIFamilyWarInfo, OnToggleSection)

void AllianceWarInfo::Open() {
    UIWindow::Open();
    UNBUILT;
}
void AllianceWarInfo::OnToggleSection(int section) { UNBUILT; }

void UIFamilyWarInfo::OnToggleSection(int section) { UNBUILT; }
