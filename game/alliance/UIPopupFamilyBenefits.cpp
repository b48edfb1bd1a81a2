#include "game/alliance/UIPopupFamilyBenefits.h"

FIELDS(UIFamilyBenefitItem, _icon, _txtTitle, _txtEffect, _txtDescription, _progressBar, _txtBonusTitle,
       _txtBonusValues, _txtLevel, _txtShortValue, _txtTierRequired, _txtState)
OPERATIONS(UIFamilyBenefitItem, OnClickMain, OnClickSelect)
FIELDS(UIFamilyBenefitRow, _templateBenefitItem, _templateArrow, _scroll, _imgIcon, _txtCaption)
FIELDS(UIFamilyBenefitsMain, BASE(UIContainerBase), _templateBenefitRow, _rankProgress, _txtCurrentLevel, _txtNextLevel)
FIELDS(UIFamilyBenefitsSelect, BASE(UIContainerBase), _templateBenefitItem, _containerLoading)
OPERATIONS(UIFamilyBenefitsSelect, OnButtonConfirm, OnButtonCancel)
FIELDS(UIFamilyBenefitsInfo, BASE(UIContainerBase), _btnDonate)
OPERATIONS(UIFamilyBenefitsInfo, OnButtonDonate, OnButtonRevoke, OnButtonInfo)
FIELDS(UIFamilyBenefitsGroupInfo, BASE(UIContainerBase), _templateItem)
FIELDS(UIFamilyBenefitItemSummary, _imgIcon, _txtName, _txtEffect, _txtState, _wideRect, isActive)
FIELDS(UIFamilyBenefitsSummary, BASE(UIContainerBase), _templateItem)
FIELDS(UIPopupFamilyBenefits, BASE(UIWindow), _refrences)
OPERATIONS(UIPopupFamilyBenefits, OpenMain, OpenSelect, OpenSummary)

int64_t UIFamilyBenefitItem::UnlockSecondsLeft() const { return UNBUILT; }
void UIFamilyBenefitItem::Init(const Shared<BenefitUserItemData>& benefit) { UNBUILT; }
void UIFamilyBenefitItem::InitData(const Shared<BenefitItemData>& data) { UNBUILT; }
void UIFamilyBenefitItem::InitLocked(const std::string& category, int64_t unlockTime) { UNBUILT; }
void UIFamilyBenefitItem::InitSelect() { UNBUILT; }
void UIFamilyBenefitItem::OnClickSelect() { UNBUILT; }
void UIFamilyBenefitItem::OnFrame() { UNBUILT; }

void UIFamilyBenefitRow::OnEnabled() { UNBUILT; }
void UIFamilyBenefitRow::Init(BenefitType category) { UNBUILT; }

void UIFamilyBenefitsMain::Open() {
    UIContainerBase::Open();
    UNBUILT;
}
void UIFamilyBenefitsMain::Close() {
    UIContainerBase::Close();
    UNBUILT;
}
void UIFamilyBenefitsMain::Refresh() {
    UIContainerBase::Refresh();
    UNBUILT;
}

void UIFamilyBenefitsSelect::Open() {
    UIContainerBase::Open();
    UNBUILT;
}
void UIFamilyBenefitsSelect::Close() {
    UIContainerBase::Close();
    UNBUILT;
}
void UIFamilyBenefitsSelect::Init(const std::string& category) { UNBUILT; }
void UIFamilyBenefitsSelect::OnButtonConfirm() { UNBUILT; }
void UIFamilyBenefitsSelect::OnButtonCancel() { UNBUILT; }

void UIFamilyBenefitsInfo::SetDonationCharges(int charges) { UNBUILT; }
void UIFamilyBenefitsInfo::SetContributionLevel(const Shared<BenefitLevelData>& level) { UNBUILT; }
void UIFamilyBenefitsInfo::SetRewardChips(int chips) { UNBUILT; }
void UIFamilyBenefitsInfo::OnCreated() {
    UIContainerBase::OnCreated();
    UNBUILT;
}
void UIFamilyBenefitsInfo::OnFrame() { UNBUILT; }
void UIFamilyBenefitsInfo::Close() {
    UIContainerBase::Close();
    UNBUILT;
}
void UIFamilyBenefitsInfo::Init(const Shared<BenefitUserItemData>& benefit) { UNBUILT; }
void UIFamilyBenefitsInfo::RefreshAfterDonation() { UNBUILT; }
void UIFamilyBenefitsInfo::RefreshRecharges() { UNBUILT; }
void UIFamilyBenefitsInfo::OnButtonDonate() { UNBUILT; }
void UIFamilyBenefitsInfo::OnButtonRevoke() { UNBUILT; }
void UIFamilyBenefitsInfo::OnButtonInfo() { UNBUILT; }

void UIFamilyBenefitsGroupInfo::Close() {
    UIContainerBase::Close();
    UNBUILT;
}
void UIFamilyBenefitsGroupInfo::Init(const Shared<BenefitItemData>& data) { UNBUILT; }

int UIFamilyBenefitItemSummary::Init(const Shared<BenefitActionData>& data) { return UNBUILT; }
int UIFamilyBenefitItemSummary::InitUnlock(const Shared<BenefitItemData>& data, int currentTier) { return UNBUILT; }

void UIFamilyBenefitsSummary::Open() {
    UIContainerBase::Open();
    UNBUILT;
}
void UIFamilyBenefitsSummary::Close() {
    UIContainerBase::Close();
    UNBUILT;
}

void UIPopupFamilyBenefits::Open() {
    UIWindow::Open();
    UNBUILT;
}
bool UIPopupFamilyBenefits::GoBack() { return UNBUILT; }
void UIPopupFamilyBenefits::OpenMain() { UNBUILT; }
void UIPopupFamilyBenefits::OpenSelect(const std::string& category) { UNBUILT; }
void UIPopupFamilyBenefits::OpenInfo(const Shared<BenefitUserItemData>& benefit) { UNBUILT; }
void UIPopupFamilyBenefits::OpenGroup(const Shared<BenefitUserItemData>& benefit) { UNBUILT; }
void UIPopupFamilyBenefits::OpenSummary() { UNBUILT; }
