#include "game/alliance/UIWindowFamilyPerk.h"

#include "game/core/hub/SystemMessages.h"
#include "game/ui/localization/LocalizationManager.h"

FIELDS(UIWindowFamilyPerk, BASE(UIWindow))
OPERATIONS(UIWindowFamilyPerk, OnButtonDonateCash, OnButtonDonateGold)

// Gifts for privileges go through `UIWindowFamilyDonations`.
void UIWindowFamilyPerk::OnButtonDonateCash() {
    SystemMessages::AddWarningMessage(LocalizationManager::GetLocalizedValue("w_coming_soon"));
}
void UIWindowFamilyPerk::OnButtonDonateGold() { OnButtonDonateCash(); }
