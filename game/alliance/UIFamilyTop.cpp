#include "game/alliance/UIFamilyTop.h"

FIELDS(FamilyTop, entries, currentPosition, currentScore)
FIELDS(UIFamilyTop, userItem, userItemHolder, textLocal, highlightGlobal, highlightLocal, seasonInfo, familyList)
OPERATIONS(UIFamilyTop, OnResetLeaderboard, OnShowGlobal, OnShowLocal)

void UIFamilyTop::OnShowGlobal() { UNBUILT; }
void UIFamilyTop::OnShowLocal() { UNBUILT; }
void UIFamilyTop::Init(const Shared<FamilyTop>& data) { UNBUILT; }
void UIFamilyTop::CheckForUserEntry(const Shared<FamilyTop>& board) { UNBUILT; }
void UIFamilyTop::Refresh() { UNBUILT; }
void UIFamilyTop::OnLateFrame() { UNBUILT; }
