/*
 * Registers by name the members of the battle report widgets declared in the header: FIELDS takes
 * the data members, OPERATIONS takes handlers without arguments.
 */
#include "game/social/ReportItems.h"

// The names must match the header's members letter for letter, so renaming one there means
// renaming it here. State such as `_d`, `_actionTime` and the two lists of faces is listed beside
// the labels and images.
FIELDS(UIBRItem, _d, capoItemTemplate, artilleryItemTemplate, combatItemsHolder, _vipMinIcon, imageAvatar, textUserName,
       textClanName, textTrophies, textCash, textReportValue, textTime, reportWon, reportLost, LeftSideWonBar,
       LeftSideLostBar, colorCashWon, colorCashLost, victoryStarList, lilButton, defenseWon, defenseLost, attackWon,
       attackLost, Revenge, Watch, _actionTime, _heroFaces, _otherFaces)
OPERATIONS(UIBRItem, OnRevenge, OnWatch, OnInfo)
FIELDS(ReportButtonNew, textTimeOfAction, textPercentage, headerText, headerWin, headerLose, listOfStars, _background,
       active, passive, _currentData)
FIELDS(ReportItemHero, textLevel, textCharName, textWeaponLevel, imageWeapon, holderEmpty, holderFull, heroData)
OPERATIONS(ReportItemHero, OnClearSpot)
FIELDS(ReportItemSoldierArtilery, textLevel, textAmount, holderContentFull, holderContentZero, imageLoader)
FIELDS(MultiRenderCharData, characterType, weaponID)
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
