#include "game/hud/PendingPopups.h"

void PendingPopups::CheckForPendingPopups() { UNBUILT; }
void PendingPopups::OnParseOfflineDonations() { UNBUILT; }
