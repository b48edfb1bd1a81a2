#include "game/social/BattleReportViews.h"

FIELDS(UIUnitReport, _unit, _amount, _infoIcon, _heroInfo)
OPERATIONS(UIUnitReport, OnClick)
FIELDS(BattleReportView, lilButton, holderContent, buttonShareReplay, buttonRevenge, notificationUnread, textUserName,
       textUserFamily, textUserFamilyRole, imageUser, imageAvatarFrame, _vipMinIcon, _vipLevel, imageRankRing,
       textBattleStatus, textBattlePercentage, textWhenDidHappen, textRankPoints, textCashValue, textFlowerValue,
       colorTextCash, colorTextFlowers, colorTextRep, colorTextFail, imageHeaderBackground, _banner, colorWin,
       colorFail, listOfStars, holderHQ, holderFlag, unitParent, _unitIcon, currentData)
OPERATIONS(BattleReportView, OnSetInfoButton, OnSetHeader, OnSetUser, OnSetUnits, OnSetButtons, OnSetFlag, OnHideView,
           OnButtonRevange, OnButtonReplay, OnButtonScout, OnButtonShareReplay, OnShowReplayVersion, OnCool)
FIELDS(ReportsScrollContainer, _itemTemplate, _scroll, _rows)
OPERATIONS(ReportsScrollContainer, Init, Refresh)

void UIUnitReport::Init(Ptr<CharacterData> definition, const Shared<UnitReportData>& entry) { UNBUILT; }
void UIUnitReport::InitHero(const Shared<HeroInstanceInfo>& hero) { UNBUILT; }
void UIUnitReport::OnClick() { UNBUILT; }
void BattleReportView::OnShowData(const Shared<BattleReportData>& report) { UNBUILT; }
void BattleReportView::OnSetInfoButton() { UNBUILT; }
void BattleReportView::OnSetHeader() { UNBUILT; }
void BattleReportView::OnSetUser() { UNBUILT; }
void BattleReportView::OnSetUnits() { UNBUILT; }
void BattleReportView::OnSetButtons() { UNBUILT; }
void BattleReportView::OnSetFlag() { UNBUILT; }
void BattleReportView::OnHideView() { holderContent->SetActive(false); }
std::string BattleReportView::SignedString(int64_t value, bool positive) const { return UNBUILT; }
std::string BattleReportView::SignedStringForResources(int64_t value, bool positive) const { return UNBUILT; }
void BattleReportView::OnButtonRevange() { UNBUILT; }
void BattleReportView::OnButtonReplay() { UNBUILT; }
void BattleReportView::OnButtonScout() { UNBUILT; }
void BattleReportView::OnButtonShareReplay() { UNBUILT; }
void BattleReportView::OnShowReplayVersion() { UNBUILT; }
void BattleReportView::OnCool() { UNBUILT; }
void ReportsScrollContainer::Init() { UNBUILT; }
void ReportsScrollContainer::Refresh(bool scrollToStart) { UNBUILT; }
Ptr<UIRect> ReportsScrollContainer::InitRow(int index) { return UNBUILT; }
void ReportsScrollContainer::ReturnRow(int index, Ptr<UIRect> row) {
    row->Object()->SetActive(false);
    _pool->ReturnToPool(row);
}
