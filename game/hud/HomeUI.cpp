#include "game/hud/HomeUI.h"

#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/hud/HomeControls.h"
#include "game/hud/UIWindowBulletinBoard.h"
#include "game/social/ChatManager.h"
#include "game/social/ChatMessage.h"
#include "game/social/UIWindowBattleLog.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/effects/ScreenEdge.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(HomeUI, BASE(WorldBaseUI), _quickChat, _extraButtons, _offerHolder, _messageHolder, gameAchievementButton,
       newMessage, moneyText, energyText, goldText, rechargeEventIcon, boosterList, newPlayerEventButton,
       newPlayerEventTimer, jobNotif, EventCenterButton, VipButton, GemShopButton, dockEdgeIndicator, newsEdgeIndicator,
       casinoEdgeIndicator, allianceWar, holidayEventEdgeIndicator, socialSubscriptions, offerPacksParent,
       offerPackList, offerPackPrefab, miniChatText, miniChatScroll, shieldIcon, engineersIcon, coinIcon, oilIcon,
       rubyIcon, didGoFastAttack)
OPERATIONS(HomeUI, OnButtonPressed, OpenRubyMarketPlace, OpenBattlePass, OpenBattleLog, OpenBulletinBoard, OpenFamily,
           OpenFeedback, OnSocialSubscriptions, OpenInventory, OpenLeaderboard, OpenLeagues, OpenDailyChallenge,
           OpenLayoutEditor, OpenBigEvent, OpenEventCenter, OpenChat, OpenRodoVadavezuri, AddSaphire, AddEngineer,
           AddShield, ShowMoneyInfo, ShowEnergyInfo, ShowRubyInfo, OnRefreshForce, ManageButtonStates,
           OnManageSocialSubscriptions, OnManagerRechargePack, SetMiniChatText, AddPack, AddPackOnlyIfDoesNotHave,
           OnRefreshPacks, RemovePack)

bool HomeUI::ExtraButtonsVisible() const { return _extraButtons && _extraButtons->IsVisible(); }
void HomeUI::OnButtonPressed(const std::string& id) { UNBUILT; }
void HomeUI::OpenRubyMarketPlace() { UNBUILT; }
void HomeUI::OpenBattlePass() { SystemMessages::AddMessage(LocalizationManager::GetLocalizedValue("coming_soon")); }
void HomeUI::OpenBattleLog() { GameUI::OpenWindow<UIWindowBattleLog>(); }
void HomeUI::OpenBulletinBoard() { GameUI::OpenWindow<UIWindowBulletinBoard>(); }
void HomeUI::OpenFamily() { UNBUILT; }
void HomeUI::OpenFeedback() { UNBUILT; }
void HomeUI::OnSocialSubscriptions() { UNBUILT; }
void HomeUI::OpenInventory() { UNBUILT; }
void HomeUI::OpenLeaderboard() { UNBUILT; }
void HomeUI::OpenLeagues() { UNBUILT; }
void HomeUI::OpenDailyChallenge() { UNBUILT; }
void HomeUI::OpenLayoutEditor() { UNBUILT; }
void HomeUI::OpenBigEvent() { UNBUILT; }
void HomeUI::OpenEventCenter() { UNBUILT; }
void HomeUI::OpenChat() {
    if (ChatManager::Instance) ChatManager::Instance->ShowChat();
}
void HomeUI::OpenRodoVadavezuri() { UNBUILT; }
void HomeUI::AddSaphire() { UNBUILT; }
void HomeUI::AddEngineer() { UNBUILT; }
void HomeUI::AddShield() { UNBUILT; }
void HomeUI::ShowMoneyInfo() { UNBUILT; }
void HomeUI::ShowEnergyInfo() { UNBUILT; }
void HomeUI::ShowRubyInfo() { UNBUILT; }
void HomeUI::OnRefreshForce() { UNBUILT; }
void HomeUI::ManageButtonStates() {
    for (auto& button : {EventCenterButton, VipButton, GemShopButton})
        if (button) button->Object()->SetActive(false);
}
void HomeUI::OnManageSocialSubscriptions() {
    if (socialSubscriptions) socialSubscriptions->SetActive(false);
}
void HomeUI::OnManagerRechargePack() { UNBUILT; }
void HomeUI::SetMiniChatText(const std::string& text) { UNBUILT; }
void HomeUI::AddPack(const std::string& packId) { UNBUILT; }
void HomeUI::AddPackOnlyIfDoesNotHave(const std::string& packId) { UNBUILT; }
void HomeUI::OnRefreshPacks() { UNBUILT; }
void HomeUI::RemovePack(const std::string& packageId) { UNBUILT; }
void HomeUI::OnEnabled() { WorldBaseUI::OnEnabled(); }
