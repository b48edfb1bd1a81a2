#include "game/social/BattleReportViews.h"

#include "game/army/UIUnit.h"
#include "game/combat/flow/hud/CombatRating.h"
#include "game/combat/sim/records/Kinds.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/data/definitions/CharacterData.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/SmallButtons.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIUnitReport, BASE(Component), _unit, _amount, _infoIcon, _heroInfo)
OPERATIONS(UIUnitReport, OnClick)
FIELDS(BattleReportView, BASE(Component), lilButton, holderContent, buttonShareReplay, buttonRevenge,
       notificationUnread, textUserName, textUserFamily, textUserFamilyRole, imageUser, imageAvatarFrame, _vipMinIcon,
       _vipLevel, imageRankRing, textBattleStatus, textBattlePercentage, textWhenDidHappen, textRankPoints,
       textCashValue, textFlowerValue, colorTextCash, colorTextFlowers, colorTextRep, colorTextFail,
       imageHeaderBackground, _banner, colorWin, colorFail, listOfStars, holderHQ, holderFlag, unitParent, _unitIcon,
       currentData)
OPERATIONS(BattleReportView, OnSetInfoButton, OnSetHeader, OnSetUser, OnSetUnits, OnSetButtons, OnSetFlag, OnHideView,
           OnButtonRevange, OnButtonReplay, OnButtonScout, OnButtonShareReplay, OnShowReplayVersion, OnCool)
FIELDS(ReportsScrollContainer, BASE(Component), _itemTemplate, _scroll, _rows)
OPERATIONS(ReportsScrollContainer, Init, Refresh)
FIELDS(UIBRItem, BASE(Component), _d, capoItemTemplate, artilleryItemTemplate, combatItemsHolder, _vipMinIcon,
       imageAvatar, textUserName, textClanName, textTrophies, textCash, textReportValue, textTime, reportWon,
       reportLost, LeftSideWonBar, LeftSideLostBar, colorCashWon, colorCashLost, victoryStarList, lilButton, defenseWon,
       defenseLost, attackWon, attackLost, Revenge, Watch, _actionTime, _heroFaces, _otherFaces)
OPERATIONS(UIBRItem, OnRevenge, OnWatch, OnInfo)
FIELDS(ReportButtonNew, BASE(Component), textTimeOfAction, textPercentage, headerText, headerWin, headerLose,
       listOfStars, _background, active, passive, _currentData)
FIELDS(ReportItemHero, BASE(Component), textLevel, textCharName, textWeaponLevel, imageWeapon, holderEmpty, holderFull,
       heroData)
OPERATIONS(ReportItemHero, OnClearSpot)
FIELDS(ReportItemSoldierArtilery, BASE(Component), textLevel, textAmount, holderContentFull, holderContentZero,
       imageLoader)
FIELDS(MultiRenderCharData, characterType, weaponID)

void UIUnitReport::Init(CharacterData* definition, const Shared<UnitReportData>& entry) { UNBUILT; }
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
UIRect* ReportsScrollContainer::InitRow(int index) { return UNBUILT; }
void ReportsScrollContainer::ReturnRow(int index, UIRect* row) {
    row->Object()->SetActive(false);
    _pool->ReturnToPool(row);
}
void UIBRItem::OnSetData(const Shared<BattleReportData>& report) { UNBUILT; }
bool UIBRItem::CanRevenge() const { return UNBUILT; }
void UIBRItem::OnRevenge() { UNBUILT; }
void UIBRItem::OnWatch() { UNBUILT; }
void UIBRItem::OnInfo() { UNBUILT; }
void ReportButtonNew::OnSetData(const Shared<BattleReportData>& report) { UNBUILT; }
void ReportButtonNew::OnManageSelect(bool visible, bool instant) { UNBUILT; }
void ReportButtonNew::SetTextColor(const Color& color) { UNBUILT; }
int ReportItemHero::charType() const { return UNBUILT; }
void ReportItemHero::OnClearSpot() { UNBUILT; }
void ReportItemHero::OnSetData(const Shared<HeroReportData>& data) { UNBUILT; }
void ReportItemSoldierArtilery::OnSetData(const Shared<UnitReportData>& data, CharacterType group) { UNBUILT; }
