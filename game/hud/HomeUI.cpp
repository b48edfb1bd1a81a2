#include "game/hud/HomeUI.h"

#include "game/shop/ValueBundles.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/effects/ScreenEdge.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

// TODO fields: HomeUI _quickChat (UIQuickChat), _extraButtons (UIHomeExtraButtons), gameAchievementButton (UIGameAchievements), newMessage (UIMiniPopupNewMessage), boosterList (UIBoosterList)
FIELDS(HomeUI, BASE(WorldBaseUI), _offerHolder, _messageHolder, newPlayerEventButton, newPlayerEventTimer, jobNotif,
       EventCenterButton, VipButton, GemShopButton, dockEdgeIndicator, newsEdgeIndicator, casinoEdgeIndicator,
       allianceWar, holidayEventEdgeIndicator, socialSubscriptions, offerPacksParent, offerPackList, offerPackPrefab,
       miniChatText, miniChatScroll, shieldIcon, engineersIcon, coinIcon, oilIcon, rubyIcon, moneyText, energyText,
       goldText, rechargeEventIcon)

bool HomeUI::socialSubNotifAdded = false;

void HomeUI::OnButtonPressed(const std::string& id) { UNBUILT; }
