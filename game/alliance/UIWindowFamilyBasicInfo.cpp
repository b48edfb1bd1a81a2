#include "game/alliance/UIWindowFamilyBasicInfo.h"

#include "game/alliance/FamilyInfo.h"

FIELDS(UIWindowFamilyBasicInfo, BASE(UIWindow))
FIELDS(UIFamilyInfoView, BASE(UIView), details, _templateMemberListItem, owner)

Session<Shared<FamilyInfo>> UIWindowFamilyBasicInfo::assignedData;

void UIWindowFamilyBasicInfo::OpenWithData(const Shared<FamilyInfo>& family) { UNBUILT; }

void UIFamilyInfoView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
