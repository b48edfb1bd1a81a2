#include "game/alliance/UIWindowFamilyPerk.h"

FIELDS(UIWindowFamilyPerk, BASE(UIWindow), donationCashPrice, donationGoldPrice)
OPERATIONS(UIWindowFamilyPerk, OnButtonDonateCash, OnButtonDonateGold)

void UIWindowFamilyPerk::OnButtonDonateCash() { UNBUILT; }
void UIWindowFamilyPerk::OnButtonDonateGold() { UNBUILT; }
