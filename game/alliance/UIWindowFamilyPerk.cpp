/*
 * Answers both donation buttons with a warning that this is coming soon; nothing is sent or paid.
 */
#include "game/alliance/UIWindowFamilyPerk.h"

#include "game/core/hub/SystemMessages.h"
#include "game/ui/localization/Words.h"

FIELDS(UIWindowFamilyPerk, BASE(UIWindow))
FIELDS(UIFamilyPerkView, BASE(UIView))
OPERATIONS(UIFamilyPerkView, OnButtonDonateCash, OnButtonDonateGold)

void UIFamilyPerkView::OnButtonDonateCash() { SystemMessages::AddWarningMessage(Words("w_coming_soon")); }
