#include "game/hud/HomeUI.h"

#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/effects/ScreenEdge.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

// TODO fields: HomeUI _quickChat, _extraButtons, gameAchievementButton, newMessage, rechargeEventIcon, boosterList,
// offerPackList, offerPackPrefab
FIELDS(HomeUI, BASE(WorldBaseUI), _offerHolder, _messageHolder, newPlayerEventButton, newPlayerEventTimer, jobNotif,
       EventCenterButton, VipButton, GemShopButton, dockEdgeIndicator, newsEdgeIndicator, casinoEdgeIndicator,
       allianceWar, holidayEventEdgeIndicator, socialSubscriptions, offerPacksParent, miniChatText, miniChatScroll,
       shieldIcon, engineersIcon, coinIcon, oilIcon, rubyIcon, moneyText, energyText, goldText)

bool HomeUI::socialSubNotifAdded = false;

void HomeUI::OnButtonPressed(const std::string& id) { UNBUILT; }
