#include "game/alliance/UIWindowBestFamilies.h"

FIELDS(SquadTop, entries)
FIELDS(UIWindowBestFamilies, BASE(UIWindow), itemParent, itemTemplate, familyInfoContainer)
OPERATIONS(UIWindowBestFamilies, OnButtonBestPlayers)

bool UIWindowBestFamilies::GoBack() { return UNBUILT; }
void UIWindowBestFamilies::LoadSquadTop(const std::string& json) { UNBUILT; }
void UIWindowBestFamilies::SetSquadTopData() { UNBUILT; }
void UIWindowBestFamilies::OnSquadDataReceived(HandledNetworkResponse& answer) { UNBUILT; }
void UIWindowBestFamilies::OnButtonBestPlayers() { UNBUILT; }
