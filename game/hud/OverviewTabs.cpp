/*
 * Fills two pages of the overview each time they are enabled: one with the player's family or an
 * object that stands for having none, the other with the news panel.
 */
#include "game/hud/OverviewTabs.h"

#include "game/alliance/Alliance.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/player/Player.h"
#include "game/hud/HomeUI.h"
#include "game/hud/NewsPanel.h"

FIELDS(UIAllianceOverview, details, noFamily)
OPERATIONS(UIAllianceOverview, OpenFamily)
FIELDS(UIUpdatesOverview, page)

void UIAllianceOverview::Refresh() {
    bool hasFamily = Player::hasFamily();
    GameUtility::SafeActive(details, hasFamily);
    GameUtility::SafeActive(noFamily, !hasFamily);
    // Without a family there is nothing to hand over, and the details are already hidden.
    if (hasFamily) details->Initialize(Player::Family());
}
void UIAllianceOverview::OpenFamily() {
    GameUI::CloseAllWindows();
    GameUI::Home()->OpenFamily();
}

void UIUpdatesOverview::OnEnabled() { page->Show("news", ConfigurationContainer::Link("board")); }
