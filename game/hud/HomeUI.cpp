/*
 * Runs the home display of the player's own base: it turns presses into opened windows and keeps
 * the mini chat line, the offer icons and some buttons up to date. A press arrives in
 * OnButtonPressed as an element id and is looked up in one table of handlers, while the functions
 * listed in OPERATIONS open a feature directly. Many openers also report the feature to the
 * analytics through TellOpened. The offers live in offerPackList, from which the visibility of
 * their holder is derived. OnEnabled and OnDisabled belong together, as one adds the language
 * subscription that the other removes.
 */
#include "game/hud/HomeUI.h"

#include "game/account/Analytics.h"
#include "game/account/MiddlewareAudio.h"
#include "game/account/UIWindowFeedback.h"
#include "game/account/UIWindowLinkToSocial.h"
#include "game/account/UIWindowSocialSubscriptions.h"
#include "game/alliance/UIPopupNewAliance.h"
#include "game/alliance/UIWindowFamilyInfo.h"
#include "game/army/heroes/UIWindowCollection.h"
#include "game/army/training/UIWindowTrainUnits.h"
#include "game/army/upgrades/UIWindowCombatUpgrade.h"
#include "game/army/upgrades/UIWindowUpgrades.h"
#include "game/basescreens/buildings/UIWindowBuild.h"
#include "game/basescreens/processes/HoveringEngineersInfo.h"
#include "game/boot/VersionManager.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/events/daily/UIWindowDailyChallenge.h"
#include "game/events/jobs/UIWindowAchievements.h"
#include "game/events/kinds/UIWindowBigEvent.h"
#include "game/events/live/GameEvents.h"
#include "game/events/live/UIWindowEventCenter.h"
#include "game/gear/gunsmith/UIWindowGunsmith.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/UIBetterGearNotification.h"
#include "game/gear/ui/UIWindowInventory.h"
#include "game/hud/HomeControls.h"
#include "game/hud/HomePanels.h"
#include "game/hud/HoveringResources.h"
#include "game/hud/UIGameAchievements.h"
#include "game/hud/UIMiniPopupNewMessage.h"
#include "game/hud/UIShield.h"
#include "game/hud/UIWindowBulletinBoard.h"
#include "game/hud/UIWindowOverview.h"
#include "game/hud/UIWindowShieldsPopup.h"
#include "game/layout/UIWindowWorldLayout.h"
#include "game/market/UIWindowMarketPlace.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/shop/ShopSections.h"
#include "game/shop/UIPackIcon.h"
#include "game/shop/UIWindowArmory.h"
#include "game/shop/UIWindowChests.h"
#include "game/shop/UIWindowRubiesLink.h"
#include "game/shop/UIWindowShop.h"
#include "game/social/ChatManager.h"
#include "game/social/ChatMessage.h"
#include "game/social/UIWindowBattleLog.h"
#include "game/social/UIWindowLeaderboard.h"
#include "game/social/UIWindowMessages.h"
#include "game/social/UIWindowProfile.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/effects/ScreenEdge.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/objects/Environment.h"
#include "game/worldentry/selection/UIWindowBattleSelection.h"

// offerPackList isn't among these, since AddPack fills it while the game runs.
FIELDS(HomeUI, BASE(WorldBaseUI), _quickChat, _extraButtons, _offerHolder, _messageHolder, gameAchievementButton,
       newMessage, moneyText, energyText, goldText, rechargeEventIcon, boosterList, newPlayerEventButton,
       bigEventButton, newPlayerEventTimer, jobNotif, EventCenterButton, VipButton, GemShopButton, dockEdgeIndicator,
       newsEdgeIndicator, casinoEdgeIndicator, allianceWar, holidayEventEdgeIndicator, socialSubscriptions,
       offerPackPrefab, miniChatText, miniChatScroll, shieldIcon, engineersIcon, coinIcon, oilIcon, rubyIcon,
       upperPanels, didGoFastAttack)
OPERATIONS(HomeUI, OnButtonPressed, OpenRubyMarketPlace, OpenBattlePass, OpenBattleLog, OpenBulletinBoard, OpenNews,
           OpenUpgrades, ShowExtraButtons, OpenFamily, OpenFeedback, OnSocialSubscriptions, OpenInventory,
           OpenLeaderboard, OpenLeagues, OpenDailyChallenge, OpenLayoutEditor, OpenBigEvent, OpenTogetherWeRise,
           OpenEventCenter, OpenChat, OpenRodoVadavezuri, AddSaphire, AddEngineer, AddShield, ShowMoneyInfo,
           ShowEnergyInfo, ShowRubyInfo, OnRefreshForce, ManageButtonStates, OnManageSocialSubscriptions,
           OnManagerRechargePack, SetMiniChatText, AddPack, OnRefreshPacks, RemovePack)

bool HomeUI::ExtraButtonsVisible() const { return _extraButtons && _extraButtons->IsVisible(); }
// A second press on the button that they fold out of folds them back, but not the second half of a double tap.
void HomeUI::ShowExtraButtons(bool shown) {
    // The scale of the last button tells how far the unfolding has come: at 0.6 the press is
    // dropped, at 1 it goes on and folds the buttons back. _extraButtons can't be null in the
    // middle term, because ExtraButtonsVisible has just checked it.
    if (shown && ExtraButtonsVisible() && _extraButtons->_buttons.Last()->LocalScale().x < 1) return;
    // True works as a toggle and false only folds. With the buttons out, both arguments give false
    // here; only true with the buttons hidden unfolds them.
    const bool unfolds = shown && !ExtraButtonsVisible();
    if (unfolds) Velmo::Environment::Deselect(false);  // whose name would lie over them
    _extraButtons->ToggleVisibility(unfolds);
}

static void TellOpened(const std::string& feature) { GameplayAnalytics::LogUIOpen(feature); }
// Suits a window that opens without arguments. Openers that pass a tab or a record go through
// GetWindow and call TellOpened themselves where the opening is logged.
template <class Window>
static void OpenAndTell(const std::string& feature) {
    GameUI::OpenWindow<Window>();
    TellOpened(feature);
}

// ---- What its buttons open

static void OpenShieldDetails() {
    // The -1 stands for a missing shield object, so that this case and a shield that has run out
    // both lead to the inactive title.
    double left = UIShield::Instance ? UIShield::Instance->ShieldTimeLeft : -1;
    // The time is rounded half to even before it becomes a whole number: 2.5 gives 2 and 3.5 gives
    // 4.
    GameUI::GetWindow<UIWindowShieldsPopup>()->Initialize(
        Words(left > 0 ? "title_shield_active" : "title_shield_inactive"), Words("desc_detail_shield"),
        ::ToLong(RoundHalfEven(left)), "", {}, {}, UIWindowShieldsPopup_Type::DetailsActive);
}

// Who hasn't linked the account is asked to from time to time.
static bool WantsToRemindOfLinking() {
    // Where no link is needed, the stored reminder isn't even read.
    if (!UIWindowLinkToSocial::MustLink()) return false;
    std::string next = Player::Current()->GetDynamicVariableValue("LINK_FOR_RUBIES_REMINDER");
    // The variable holds the moment from which the player may be asked again. With 5000 stored, a
    // timestamp of 4000 keeps quiet and one of 5000 asks. Text that isn't a number counts as 0 and
    // so asks at once.
    return ParseLong(next).value_or(0) <= TimeHelper::GameTimestamp();
}
static void Attack() {
    if (!Tutorial::IsDone()) {  // the story goes on by itself
        if (auto audio = MiddlewareAudio::Instance) {
            // The sound is stopped before the music starts; the other way round, the stop could
            // silence the new track.
            audio->StopAllSound();
            audio->PlayMusic(MusicType::Prebattle);
        }
        return;
    }
    // One press opens either the reminder or the battle selection, so that the two don't lie on
    // top of each other.
    if (WantsToRemindOfLinking())
        GameUI::OpenWindow<UIWindowRubiesLink>();
    else
        GameUI::OpenWindow<UIWindowBattleSelection>();
}

// A missing conversation counts as silence. ShowHeroes and OpenRodoVadavezuri use this to let the
// player through during the tutorial only while a line is being spoken.
static bool IsSpeaking() { return GameUI::Conversation() && GameUI::Conversation()->IsSpeakingSomething(); }
void HomeUI::ShowHeroes(std::function<void()> open) {
    constexpr const char* Heroes = "RodoVadavezuri";
    // If the scene is loaded already, the function leaves without calling open, so a second press
    // can't load it twice.
    if ((!Tutorial::IsDone() && !IsSpeaking()) || SceneLoader::SceneIsLoaded(Heroes)) return;
    // Input stays blocked from here until the callback below, so that no further press gets
    // through while the scene loads. Whoever adds an early way out after this line has to enable
    // the input again.
    if (auto wait = GameUI::ServerWait()) wait->BlockInput();
    // The callback may run after this function has returned, so it takes over open by move; a
    // reference would dangle by then.
    SceneLoader::LoadScene(Heroes, [open = std::move(open)] {
        // The camera of the base goes off before the window is set up, and input comes back as the
        // last step, when there is something to press.
        Velmo::Game::ToggleMainGameCamera(false, false);
        open();
        TellOpened("Collection");
        if (auto wait = GameUI::ServerWait()) wait->EnableInput();
    });
}

static void ShowBuilders(HomeUI& home) {
    if (auto popup = HoveringPopups::EngineerInfo())
        popup->Open(HoveringPopups::MiddleOf(home.engineersIcon), PivotPosition::top, false, false);
}
static void OpenShop() {
    GameUI::OpenWindow<UIWindowArmory>();
    Velmo::Environment::Deselect(false);
}

// Built on the first call and kept for the rest of the program. The values are plain function
// pointers, so a lambda in here must not capture anything; it gets the home screen as its argument
// instead. Ids are matched exactly, including upper and lower case.
static const Map<std::string, void (*)(HomeUI&)>& Buttons() {
    static const Map<std::string, void (*)(HomeUI&)> buttons{
        {"Home/Workers", ShowBuilders},
        {"Home/Money", [](HomeUI& home) { home.ShowMoneyInfo(); }},
        {"Home/Flowers", [](HomeUI& home) { home.ShowEnergyInfo(); }},
        {"Home/Builders",
         [](HomeUI&) {
             GameUI::GetWindow<UIWindowBuild>()->Open(ShopSectionType::Resources, true);
             TellOpened("Builders");
         }},
        {"Home/Gunsmith", [](HomeUI&) { OpenAndTell<UIWindowGunsmith>("Gunsmith"); }},
        {"Home/Chest", [](HomeUI&) { GameUI::GetWindow<UIWindowChests>()->Open(); }},
        {"Home/Shield", [](HomeUI&) { OpenShieldDetails(); }},
        {"Home/Reports",
         [](HomeUI&) {
             // The tab is set before the window opens, so that the opening can take it into
             // account.
             GameUI::GetWindow<UIWindowMessages>()->openingTab = ReportTab::Defence;  // whatever he looked at before
             OpenAndTell<UIWindowMessages>("Reports");
         }},
        {"Home/Player", [](HomeUI&) { OpenAndTell<UIWindowOverview>("Overview"); }},
        {"Home/Attack", [](HomeUI&) { Attack(); }},
        {"Home/Upgrade", [](HomeUI& home) { home.OpenRodoVadavezuri(); }},
        {"Home/Recruit", [](HomeUI&) { OpenAndTell<UIWindowTrainUnits>("Recruit"); }},
        {"Home/Shop", [](HomeUI&) { OpenShop(); }},
        {"Home/Settings", [](HomeUI&) { OpenAndTell<UIWindowProfile>("Settings"); }},
        {"Home/Leaderboards", [](HomeUI& home) { home.OpenLeaderboard(); }},
        {"Home/WorldEditor", [](HomeUI&) { GameUI::OpenWindow<UIWindowWorldLayout>(); }},
        {"Home/Feedback", [](HomeUI& home) { home.OpenFeedback(); }},
        {"Home/Social", [](HomeUI& home) { home.OpenFamily(); }},
        {"Home/Jobs", [](HomeUI&) { OpenAndTell<UIWindowAchievements>("Jobs"); }},
        {"Home/RodoVadavezuri", [](HomeUI&) { GameUI::GetWindow<UIWindowCombatUpgrade>()->OpenCapo(); }},
    };
    return buttons;
}
void HomeUI::OnButtonPressed(const std::string& id) {
    // While a window is open the press is dropped, so two quick presses can't stack two windows.
    // Openers that are called directly, such as OpenFamily, don't pass through this check. An id
    // without an entry in the table does nothing.
    if (GameUI::IsAnyWindowOpen()) return;
    if (auto open = Buttons().Find(id)) (*open)(*this);
}

// ---- What its controls open

void HomeUI::OpenRubyMarketPlace() {
    auto unlocks = Player::Unlocks();
    // The order decides which message a player gets: maintenance comes before the level, so nobody
    // is told to reach a level for a market that is switched off. The request to link the account
    // comes last, when nothing else bars the way.
    if (!unlocks->ruby_market_enable) return SystemMessages::AddMessage(Words("ruby_market_maintenance"));
    // The unlock level itself is enough: with a level of 8 required, a headquarters of 7 gets the
    // message and one of 8 goes on.
    if (Player::HeadquarterLevel() < unlocks->ruby_market_unlock_level)
        return SystemMessages::AddMessage(Words("ruby_market_unlock_level", unlocks->ruby_market_unlock_level));
    // True means that the player has been asked to link the account, and then this press doesn't
    // open the market.
    if (UIWindowLinkToSocial::AsksFirst()) return;
    GameUI::GetWindow<UIWindowMarketPlace>()->TryOpenWithData(UIMarketPlaceView_TabType::Explore, 0);
}
void HomeUI::OpenBattlePass() { SystemMessages::AddMessage(Words("coming_soon")); }
void HomeUI::OpenBattleLog() { GameUI::OpenWindow<UIWindowBattleLog>(); }
void HomeUI::OpenBulletinBoard() { GameUI::OpenWindow<UIWindowBulletinBoard>(); }
void HomeUI::OpenNews() { GetElement<UIGamePlayer>()->OnClickNews(); }
void HomeUI::OpenUpgrades() { OpenAndTell<UIWindowUpgrades>("Upgrades"); }
void HomeUI::OpenFamily() {
    // A member sees the family, and anyone else gets the popup unless the request to link comes
    // first. In that last case the return also skips the log entry, as nothing of the family was
    // opened.
    if (Player::hasFamily())
        GameUI::GetWindow<UIWindowFamilyInfo>()->OpenWithData(Player::Family(), false);
    else if (UIWindowLinkToSocial::AsksFirst())
        return;
    else
        GameUI::OpenWindow<UIPopupNewAliance>();
    TellOpened("Family");
}
void HomeUI::OpenFeedback() { OpenAndTell<UIWindowFeedback>("Feedback"); }
void HomeUI::OnSocialSubscriptions() { GameUI::OpenWindow<UIWindowSocialSubscriptions>(); }
void HomeUI::OpenInventory() {
    // Only visible items count, so a player who owns nothing but hidden ones gets the message
    // instead of a bare window.
    if (!Player::Inventory()->HasAnyVisibleItem()) return SystemMessages::AddMessage(Words("info_inventoryEmpty"));
    GameUI::GetWindow<UIWindowInventory>()->Init(CollectionItemType(-1));
    TellOpened("Inventory");
}
void HomeUI::OpenLeaderboard() {
    GameUI::GetWindow<UIWindowLeaderboard>()->Open(2);
    TellOpened("Leaderboards");
}
void HomeUI::OpenLeagues() {
    // Opens the same window as OpenLeaderboard with another number; the analytics tell the two
    // apart by the feature name.
    GameUI::GetWindow<UIWindowLeaderboard>()->Open(0);
    TellOpened("Leagues");
}
void HomeUI::OpenDailyChallenge() { OpenAndTell<UIWindowDailyChallenge>("DailyChallenge"); }
void HomeUI::OpenLayoutEditor() { OpenAndTell<UIWindowWorldLayout>("LayoutEditor"); }
// The key does two jobs: it finds the event for the window and marks that same event as seen in
// the event center. Both have to get the same key, or the wrong one would lose its mark.
static void OpenBigEventWith(const char* key) {
    GameUI::GetWindow<UIWindowBigEvent>()->Init(GameEvents::FindEvent(key));
    UIWindowEventCenter::MarkSeen(key);
    TellOpened("BigEvent");
}
void HomeUI::OpenBigEvent() { OpenBigEventWith("new_player_event"); }
void HomeUI::OpenTogetherWeRise() { OpenBigEventWith("together_we_rise"); }
void HomeUI::OpenEventCenter() { OpenAndTell<UIWindowEventCenter>("Event center"); }
void HomeUI::OpenChat() {
    if (ChatManager::Instance) ChatManager::Instance->ShowChat();
}
void HomeUI::OpenRodoVadavezuri() {
    // ShowHeroes makes the same check, but it has to come here first, so that a refused press
    // leaves the notifications below untouched.
    if (!Tutorial::IsDone() && !IsSpeaking()) return;
    // They are cleared before the home state is updated; in the reverse order the update would
    // still count the old ones.
    UIBetterGearNotification::OnClearAttachmentNotifications();
    UIBetterGearNotification::UpdateHomeNotificationState();
    // Initialize runs only when the scene has been loaded, as the window belongs on that stage.
    ShowHeroes([] { GameUI::GetWindow<UIWindowCollection>()->Initialize(); });
}

// Opens the window first and then asks it for its view. The callers check the result, since the
// view can be null; the window is open then, but no tab is chosen.
static Ref<UIViewArmory> OpenArmory() { return GameUI::OpenWindow<UIWindowArmory>()->ViewInstance<UIViewArmory>(); }
void HomeUI::AddSaphire() {
    if (!VersionManager::Instance()->IsGlobalVersion) return SystemMessages::AddMessage(Words("unavailable_on_beta"));
    if (auto view = OpenArmory()) view->OpenResources(2);
}
void HomeUI::AddEngineer() {
    if (auto view = OpenArmory()) view->OpenTabs(0);
}
void HomeUI::AddShield() {
    if (auto view = OpenArmory()) view->OpenTabs(5);
}

static void ShowBeside(Ptr<HoveringPopup> popup, Ptr<UIRect> icon) {
    // Checks both at once for all resource popups: the popup handed back by Init or Refresh, and
    // the icon it is to stand beside. If either is missing, nothing is shown.
    if (popup && icon) popup->Open(HoveringPopups::MiddleOf(icon), PivotPosition::topRight, true, true);
}
static void ShowResourceInfo(ResourceType type, Ptr<UIRect> icon) {
    // One popup serves several resources, so Init has to switch it to the type before it is
    // opened.
    if (auto popup = HoveringPopups::MainResourceInfo()) ShowBeside(popup->Init(type), icon);
}
void HomeUI::ShowMoneyInfo() { ShowResourceInfo(ResourceType::Cash, coinIcon); }
void HomeUI::ShowEnergyInfo() { ShowResourceInfo(ResourceType::Flowers, oilIcon); }
void HomeUI::ShowRubyInfo() {
    if (auto popup = HoveringPopups::RubyResourceInfo()) ShowBeside(popup->Refresh(), rubyIcon);
}

// ---- What it shows

void HomeUI::OnRefreshForce() {
    GameUtility::SafeActive(_messageHolder, true);
    if (jobNotif) jobNotif->CheckForNotifsIfHas();
}
// Despite the name no condition is weighed: the buttons are hidden whatever their state, and
// calling it again changes nothing. The same goes for the two functions below.
void HomeUI::ManageButtonStates() {
    for (auto& button : {EventCenterButton, VipButton, GemShopButton}) GameUtility::SafeActive(button, false);
}
void HomeUI::OnManageSocialSubscriptions() { GameUtility::SafeActive(socialSubscriptions, false); }
void HomeUI::OnManagerRechargePack() { GameUtility::SafeActive(rechargeEventIcon, false); }

// The line runs through once and again, until another one comes.
void HomeUI::SetMiniChatText(const std::string& text) {
    // The text and the view that moves it are needed together, so without either one nothing is
    // started.
    if (!miniChatText || !miniChatScroll) return;
    miniChatText->SetText(text);
    auto line = miniChatScroll->Object();
    // Both tweens below are tied to this object, so one call stops them. Without it the former run
    // would pull the position about along with the new one, and its completion would bring the old
    // text back.
    Tweens::Cancel(line);
    // In a language written from right to left the whole text is searched for Arabic characters,
    // elsewhere just its first UTF-16 unit. A line with a Latin start and an Arabic end therefore
    // begins at the right in the first case and at the left in the second.
    std::string first = LocalizationManager::RequiresRTL() ? text : Cut16(text, 0, 1);
    float begin = LocalizationManager::HasArabicCharacters(first) ? 1.0f : 0.0f;
    // Puts the new line at its beginning before the run starts, since the view may still stand
    // where the former line was stopped.
    Tweens::After(1, line, [this, begin] { miniChatScroll->SetNormalizedPosition({begin, 0}); });
    // Runs from begin to the opposite edge, 0 to 1 or 1 to 0. The duration grows with the length,
    // 0.1 * 40 = 4 for 40 units and 1 for 10, so that the pace stays about the same. The delay
    // leaves time to read the beginning. On completion the function calls itself with its own copy
    // of the text, which makes the loop.
    Tweens::Value(begin, 1 - begin, 0.1f * float(Length16(text)),
                  [this](float place) {
                      miniChatScroll->SetNormalizedPosition({place, 0});
                  })
        .Delay(2)
        .Owner(line)
        .OnComplete([this, text] { SetMiniChatText(text); });
}
void HomeUI::InviteToChat() { SetMiniChatText(Words("tap_to_chat")); }

void HomeUI::OnEnabled() {
    WorldBaseUI::OnEnabled();
    // Before the player's data has arrived there is no rank to show, so the refresh is left out
    // then.
    if (auto player = GetElement<UIGamePlayer>(); player && Player::IsInitialized()) player->RefreshRank();
    OnRefreshForce();
    InviteToChat();
    // The invitation is translated text, so a change of language sets it anew. This also replaces
    // a chat line that is running at that moment.
    LocalizationManager::OnLanguageChanged.AddOnce(this, &HomeUI::InviteToChat);
}
void HomeUI::OnDisabled() {
    // Takes back what OnEnabled added, in reverse order: first its own subscription, then the base
    // class.
    LocalizationManager::OnLanguageChanged.Remove(this, &HomeUI::InviteToChat);
    WorldBaseUI::OnDisabled();
}

// ---- Offers

static Ptr<UIPackIcon> IconOf(const List<Ref<UIPackIcon>>& icons, const std::string& packId) {
    // Gives a bare pointer to an icon that the list owns, or null if no icon has this id.
    auto found = icons.Find([&](auto& icon) { return icon->packID() == packId; });
    return found ? found->Get() : nullptr;
}
void HomeUI::AddPack(const std::string& packId) {
    auto pack = Player::ShopPacksData->GetOfferPackByID(packId);
    // Unknown ids and packs that already have an icon are ignored, so repeated calls leave one
    // icon. The comparison uses the id of the pack, which is also the one given to the icon by
    // Init.
    if (!pack || IconOf(offerPackList, pack->PackageId())) return;
    // The prefab stays in the scene as the pattern. Its copy joins the same parent and is shown
    // explicitly, as it would otherwise take over the hidden state of a hidden pattern.
    auto icon = SceneObject::CopyOf(offerPackPrefab, offerPackPrefab->Object()->Parent());
    icon->ToggleVisibility(true);
    icon->Init(pack->PackageId(), pack->expire);
    offerPackList.Add(icon);
}
void HomeUI::OnRefreshPacks() {
    // The exchange empties the list before the new icons are added. If the old ones were still in
    // it, AddPack would find their ids and skip those packs.
    for (auto& icon : std::exchange(offerPackList, {})) icon->Object()->Destroy();
    for (auto& pack : Player::ShopPacksData->offerPacks) AddPack(pack->PackageId());
    // Set once after the loop, when the list is complete, instead of for each pack.
    SetOfferHolderState();
    OnRefreshForce();
}
void HomeUI::RemovePack(const std::string& packageId) {
    if (auto icon = IconOf(offerPackList, packageId)) {
        offerPackList.Remove(icon);
        icon->Object()->Destroy();
    }
    // These two steps run even if no icon had the id. The holder follows the list, so it
    // disappears together with the last offer.
    OnManagerRechargePack();
    SetOfferHolderState();
}
void HomeUI::SetOfferHolderState() { GameUtility::SafeActive(_offerHolder, !offerPackList.Empty()); }
