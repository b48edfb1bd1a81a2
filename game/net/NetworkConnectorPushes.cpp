/*
 * Carries out what the server pushes to the client. Six tables, one for each area of the game, map
 * a push name to a plain function that passes the JSON to the manager, window or player data
 * concerned. ReceiveMessage is the entry: it lets Act search the tables, and what Act does not
 * know goes to the request handler as an answer. Session pushes run at once, while the others may
 * be kept by the home downloader until the home data is taken. A few names do both, acting first
 * and answering a request afterwards.
 */
#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRecords.h"
#include "game/alliance/UIFamilyTop.h"
#include "game/alliance/UIWindowFamilyBounties.h"
#include "game/alliance/UnitDonations.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/training/UIWindowTrainUnits.h"
#include "game/boot/GameLogic.h"
#include "game/boot/HelloServer.h"
#include "game/boot/SystemController.h"
#include "game/core/events/EventManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/Features.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/VillageDocuments.h"
#include "game/economy/offers/SpecialDealManager.h"
#include "game/economy/offers/TriggerManager.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/events/daily/DailyChallengeManager.h"
#include "game/events/jobs/Achievements.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/kinds/UIWindowBigEvent.h"
#include "game/events/live/GameEvents.h"
#include "game/events/live/UIPopupEndOfSeason.h"
#include "game/events/tournament/TournamentController.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/UIWindowInventory.h"
#include "game/hud/HomePanels.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringResources.h"
#include "game/hud/UIMiniPopupNewMessage.h"
#include "game/hud/UIWindowSystem.h"
#include "game/layout/UIWindowWorldLayout.h"
#include "game/layout/WorldBuilder.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/Briefcases.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/UIWindowRubiesInfo.h"
#include "game/shop/UIWindowShop.h"
#include "game/social/AvatarManager.h"
#include "game/social/BattleLogManager.h"
#include "game/social/ChatManager.h"
#include "game/social/InboxRecords.h"
#include "game/social/UIWindowLeaderboard.h"
#include "game/social/UIWindowMessages.h"
#include "game/social/UIWindowProfile.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/ResourceBuilding.h"
#include "game/world/grid/World.h"
#include "game/worldentry/loader/WorldLoader.h"

// What the server tells, by its name, and whom it concerns. A push that comes before they exist fails, and only that.
using Action = void (*)(const Json& push);
using Actions = Map<std::string, Action>;

// Asked anew at each use instead of being kept in a static, so the tables below hold no pointer of
// their own to the connector.
static Ptr<NetworkConnector> Connector() { return Network::Connector(); }
template <class T>
static Shared<T> Read(const Json& push) {
    // Makes a shared object, so a window or manager can hold on to the data after the push itself
    // is gone. Where the data is used up on the spot, the actions call FromJson directly.
    return New<T>(FromJson<T>(push));
}

// ---- The session ---------------------------------------------------------------------------------------------------

static void SendToMaintenance(const Json&) {
    Connector()->OnSimpleDisconect();
    SystemController::Instance->DisableMaintenanceWarning();  // it has come true
    // A reply is built here by hand in the shape the hello server uses, so that its own error
    // screen can show the maintenance. Without a HelloServer instance no screen is shown, but the
    // steps above have still been done.
    auto reply = New<HelloServer::ServerJSON>();
    reply->status = "maintenance";
    reply->info = Words("server_maintenance_info");
    if (HelloServer::Instance) HelloServer::Instance->OnShowErrorMessage(reply);
}
static void ShowNotice(const Json& push) {
    if (!push.Has("text")) return;
    std::string text = push["text"].Text();
    // A text marked as translated is shown as it is; otherwise it is a key that Words turns into
    // the player's language.
    SystemMessages::AddMessage(push["translated"].Bool() ? text : Words(text));
}
// The text is a document of its own, whose first field says what is wrong.
static void ShowServerError(const Json& push) {
    // The push is a JSON string that holds JSON again, so it is parsed a second time. From
    // {"reason":"expired"} the text "expired" is passed on; the field's name plays no part, only
    // its first place. An empty document is dropped, as it has no first member to read.
    Json error = Json::Parse(push.Text(), "error_message");
    if (!error.Empty()) Connector()->OnParseServerError(error.Members()[0].value.Text());
}

// Act runs these at once, even before the home data is taken. The pushes that bring the home data
// must therefore stay in this table: in another one they would be put off until the very data they
// carry had arrived. An entry has to be a lambda without captures or a plain function, since
// Action is a function pointer.
static const Actions session{
    {"FORCE_CLOSE", [](const Json& push) { Connector()->HandleForceClose(New<DataPacket>(push)); }},
    {"forceClose", [](const Json&) { GameUI::OpenWindow<UIWindowSystem>(); }},
    {"MAINTENANCE", SendToMaintenance},
    {"MAINTENANCE_ENABLED",
     [](const Json& push) { SystemController::Instance->EnableMaintenanceWarning(push["startsAt"].Long()); }},
    {"MAINTENANCE_DISABLED", [](const Json&) { SystemController::Instance->DisableMaintenanceWarning(); }},
    {"MaintenanceData",
     [](const Json& push) { GameUI::GetWindow<UIWindowSystem>()->Open("INFO", push["message"].Text()); }},
    {"PERSONAL_BREAK",
     [](const Json& push) { SystemController::Instance->EnablePersonalBreakWarning(push["disconnectIn"].Long()); }},
    {"Loading", [](const Json& push) { Connector()->userDataLoading = push["percent"].Float() / 100; }},
    {"HomeDataInitDone", [](const Json&) { Velmo::Game::Instance->IsHomeDataInitDone = true; }},
    {"error_message", ShowServerError},
    {"Notification", ShowNotice},
    {"TutorialFinished", [](const Json&) { Tutorial::Instance()->DesyncCombat = false; }},
    {"DeepLinkRegister",
     [](const Json& push) {
         // The response object is needed only for its success flag. A refused registration clears
         // the stored referral, a successful one leaves it.
         if (!HandledNetworkResponse(push).IsSuccessfull) Player::Current()->referral.clear();
     }},
    {"GetHomeData", [](const Json& push) { Connector()->HomeDownloader->OnMainPartReceived(push); }},
    {"HomeDataPartSquad", [](const Json& push) { Connector()->HomeDownloader->OnSquadReceived(push); }},
    {"HomeDataPartJobs", [](const Json& push) { Connector()->HomeDownloader->OnJobsReceived(push); }},
    {"GetHomeLandDecorations", [](const Json& push) { Connector()->HomeDownloader->OnLandDecorationsReceived(push); }}};

// ---- Resources, rewards, purchases ---------------------------------------------------------------------------------

static void TakeVip(const Json& push) {
    auto vip = Player::Vip();
    // The state is written before anything is refreshed, so that the worker count, the hut, the
    // panel and the listeners of OnChanged find the new values.
    vip->hasPremium = push["active"].Bool();
    vip->inGracePeriod = push["inGracePeriod"].Bool();
    vip->premiumTimeLeft = push["expiresAt"].Long();
    vip->claimedFree = push["claimedFree"].Bool();
    vip->hadFreeTrial = push["hadFreeTrial"].Bool();
    Velmo::Game::Instance->RefreshWorkerCount();
    // The home world and the HUD panel may both be missing at this moment, so each is refreshed
    // only if it is there.
    if (auto home = Player::PrimaryWorld()) home->RefreshRenderers(BuildingType::VelmoEngineerHut);
    if (auto panel = HudManager::Instance->Home->GetElement<UIGamePlayer>()) panel->Refresh();
    VipInfo::OnChanged.Raise();
    // The push carries the total, while AddVipPoints takes the increase: with 100 points held and
    // 120 sent, 20 are added. An equal or lower total changes nothing. This comes after OnChanged,
    // so its listeners still see the old number of points.
    if (int more = push["points"].Int() - vip->vipPoints; more > 0) vip->AddVipPoints(more);
}
static void TakeRubies(const Json& push) {
    HandledNetworkResponse answer(push);
    // The resource display is given the answer in every case, even a refused one. Only the window
    // below needs both success and a main screen that is free.
    HoveringRubyResourceInfo::OnGetBattleRubyMeta(answer);
    bool isFree = Velmo::Game::Instance->PossibleToShowAnythingOnMainSceen();  // else it is asked for again
    if (answer.IsSuccessfull && isFree)
        GameUI::GetWindow<UIWindowRubiesInfo>()->Open(Read<UIWindowRubiesInfo_Data>(push));
}
// Adds a single flag and shows a message for it, so a push with three flags gives three messages.
static void TakeFlag(const std::string& id) {
    Player::Inventory()->AddItem(id, 1, CollectionItemType::flags);
    SystemMessages::AddMessage(Words("i_new_flag_received"));
}

// Unlike the session table, this one and those after it hold actions that Act keeps back until the
// home data is taken, as they change player data which that data would otherwise overwrite or not
// yet provide.
static const Actions economy{
    {"ResourcesUpdate", ResourceHandler::SetResources},
    {"GetResourceState", ResourceHandler::SetResources},
    {"FillResourceStorages",
     [](const Json& push) {
         // An answer without "rubiesLeft" leaves the balance alone. This name is also listed in
         // alsoAnswers, so whoever made the request gets the same JSON afterwards.
         if (push.Has("rubiesLeft")) CashManager::OnForceSetGOLD(push["rubiesLeft"].Long(), push["rubies"].Long());
     }},
    {"ReceiveItems", RewardItemUtility::ReceiveItemsFromServer},
    {"UPDATE_VIP", TakeVip},
    {"UPDATE_RECHARGE_DEAL", Player::OnReceivedRechargeData},
    {"OFFER_PACK",
     [](const Json& push) {
         if (auto deals = Managers::Deals()) deals->OnReceivedPackFromNetwork(push);  // else the home data brings it
     }},
    {"REMOVE_OFFER_PACK",
     [](const Json& push) {
         // Without a deals manager there is no pack list to take anything from, so the push can be
         // passed over.
         if (auto deals = Managers::Deals()) deals->OnRecievedPackRemoveFromNetwork(push);
     }},
    {"TriggerOffer",
     [](const Json& push) {
         HandledNetworkResponse answer(push);
         TriggerManager::Instance->OnServerResponseSpecialOffer(answer);
     }},
    {"UnlockedPack",
     [](const Json& push) {
         // The pack is only noted on the connector here and not shown; the id and its expiry
         // belong together and are replaced together.
         Connector()->showPackID = push["packId"].Text();
         Connector()->showPackTime = push["expires"].Double();
     }},
    {"BuyGemPack", [](const Json& push) { Connector()->NetworkPurchasing->BuyGemPackResponse(push); }},
    {"BuyPack", [](const Json& push) { Connector()->NetworkPurchasing->OnBuyPackResponse(push); }},
    {"BuyVipPremium", [](const Json& push) { Connector()->NetworkPurchasing->BuyVipPremiumResponse(push); }},
    {"PaidVipWheelSpin", [](const Json& push) { Connector()->NetworkPurchasing->OnBuyWheelSpinResponse(push); }},
    {"NewPlayerEvent/BuyPremium",
     [](const Json& push) { Connector()->NetworkPurchasing->OnNewPlayerPremiumResponse(push); }},
    {"TogetherWeRise/BuyPremium",
     [](const Json& push) { Connector()->NetworkPurchasing->OnNewPlayerPremiumResponse(push); }},
    {"GetRotationPacks",
     [](const Json& push) {
         HandledNetworkResponse answer(push);
         // The shop may not have its briefcases section at this time, and then the answer is
         // dropped.
         if (auto section = GameUI::GetWindow<UIWindowShop>()->BriefcasesContent()) section->OnResponse(answer);
     }},
    {"BoosterActivated",
     [](const Json& push) {
         HandledNetworkResponse answer(push);
         UIWindowInventory::OnUseTimeBoosterSuccessGlobal(answer, "");
     }},
    {"GetBattleRubyMeta", TakeRubies},
    {"AddFlag",
     [](const Json& push) {
         if (push.Has("patternId")) TakeFlag(push["patternId"].Text());
     }},
    {"UnlockedFlags", [](const Json& push) {
         // Here the push itself is an array of ids, whereas "AddFlag" brings an object with one
         // "patternId".
         for (auto& id : push.Items()) TakeFlag(id.Text());
     }}};

// ---- Base, army, gear, battles -------------------------------------------------------------------------------------

static void ShowObstacleReward(const Json& push) {
    // The server's names and the notification names do not run parallel: "Rubies" shows the
    // sapphire notice and only "MarketRuby" the ruby one. A type that is not in the map falls back
    // to the coin notice.
    static const Map<std::string, E_NotificationSystem> kinds{{"Flowers", E_NotificationSystem::Notify_EarnOil},
                                                              {"Rubies", E_NotificationSystem::Notify_EarnSapphire},
                                                              {"MarketRuby", E_NotificationSystem::Notify_EarnRuby}};
    int reward = ToInt(push["reward"].Double());
    HudManager::Instance->ShowNotification(kinds.Get(push["rewardType"].Text(), E_NotificationSystem::Notify_EarnCoin),
                                           Words("notify_desc_reward_remove_obstacle", reward), reward);
}
// The three removal pushes share this. The content of the push is not read: the waiting screen is
// taken away, and the training window is redrawn if the player has it open.
static void ShowArmyQueue(const Json&) {
    if (auto wait = GameUI::ServerWait()) wait->Hide();
    auto window = GameUI::GetWindow<UIWindowTrainUnits>();
    if (window->isOpen()) window->Refresh();
}
static void TakeHero(const Json& push) {
    auto hero = FromJson<NewHeroUnlock>(push);
    if (auto weapon = hero.attachedWeapon) {
        // The piece has to be added first, because its id exists only afterwards and the hero's
        // record needs it. The two are then tied in both directions: for hero 7 the piece gets
        // assignedCapo 7, and hero 7 gets the piece's id as AssignedWeaponId.
        auto piece = Managers::Attachments()->AddAttachment(weapon->id, weapon->level, weapon->item, "weapon",
                                                            weapon->subStats, weapon->element);
        piece->assignedCapo = hero.id;
        // A hero not yet in the local data is no obstacle: the piece keeps its assignedCapo, and
        // only the hero's side of the tie is left out.
        if (auto known = Managers::Heroes()->GetLocalHeroData(hero.id))
            known->ServerItem()->AssignedWeaponId = piece->id;
    }
    // Raised for a hero with or without a weapon, and last, so that whatever reacts to it finds
    // the weapon already in place.
    TriggerManager::OnTriggerEvent(TriggerEnum::HeroUnlock, hero.id);
}

static const Actions base{
    {"UpdateObstacles",
     [](const Json& push) {
         if (!Velmo::Game::Instance) return;  // they come again once the home stands
         Managers::WorldBuilder()->ReSpawnHomeObstacles(Player::PrimaryWorld(),
                                                        FromJson<List<BuildingDataJson>>(push["obstacles"]));
     }},
    {"RemoveObstacle", ShowObstacleReward},
    {"SetLayoutActive",
     [](const Json& push) {
         HandledNetworkResponse answer(push);
         GameUI::GetWindow<UIWindowWorldLayout>()->OnReceivedSetAsActive(answer);
     }},
    {"SyncArmy", [](const Json& push) { Managers::Recruitment()->OnSyncArmy(FromJson<ArmySyncData>(push), false); }},
    {"RecruitUnits",
     [](const Json& push) {
         // The waiting screen goes first, so that the player is not left behind it if reading the
         // answer fails.
         if (auto wait = GameUI::ServerWait()) wait->Hide();
         Managers::Recruitment()->OnServerResponse_TrainUnit(FromJson<ArmyUnitSyncData>(push));
     }},
    {"RemoveFinishedUnit", ShowArmyQueue},
    {"RemoveFromQueue", ShowArmyQueue},
    {"RemoveFromWaitingList", ShowArmyQueue},
    {"HeroUnlocked", TakeHero},
    {"OnWeaponUnlock", [](const Json& push) { Managers::Attachments()->AddWeaponFromServer(push); }},
    {"StartBattle",
     [](const Json& push) {
         // The event uses its own spelling of the key: {"battleTime":180} reaches the listeners as
         // {"BattleTime":180}. A push without a battle time raises no event.
         if (push.Has("battleTime"))
             EventManager::TriggerEvent(GameEvent::StartBattle, Json::Object("BattleTime", push["battleTime"].Int()));
     }},
    {"MatchmakingResponse",
     [](const Json& push) {
         HandledNetworkResponse answer(push);
         WorldLoader& loader = *Managers::WorldLoader();
         // The loader gets its own method as the callback and is bound by address, so it must
         // still exist when the callback is made.
         loader.LoadMatchmakingSkin(answer, Bound(&loader, &WorldLoader::OnMatchmakingDataReady));
     }},
    {"GetBattleLogs", [](const Json& push) { Managers::BattleLog()->Sync(push); }},
    {"SeasonEnd", [](const Json& push) {
         // New buildings and the rank are brought up to date before the popup opens, so it comes
         // up over a player who already has them. The rank is touched only if the push names a new
         // one.
         auto season = Read<SeasonRewardsData>(push);
         Player::Current()->OnCheckForNewBuildings(season->specialBuildings);
         if (push.Has("newRank")) Player::SetRank(push["newRank"].Int());
         if (auto panel = Velmo::Game::Instance->PlayerUI()) panel->RefreshRank();
         GameUI::GetWindow<UIPopupEndOfSeason>()->OnShow(season);
     }}};

// ---- Families ------------------------------------------------------------------------------------------------------

static void EnterFamily(const Json& push) {
    // Runs from ReceiveMessage, after the "JoinSquad" entry of the table and after the request
    // handler. A refused request ends here and leaves the player's family as it was.
    if (!push["success"].Bool()) return;
    // Must come before the next line, which already works on the family that is set here.
    Player::SetFamily(push["squadData"], push["cooldown"]);
    Player::Family()->OnJoinedFamily();
    Velmo::Game::Instance->Features->AllianceUnitDonations->LoadData();
    auto board = GameUI::GetWindow<UIWindowLeaderboard>();
    // The leaderboard has a view only once it has been made, and without one there is nothing to
    // reload. A currentLeaderType of 2 reloads the "local" list; any other value reloads "global".
    if (auto view = board->ViewInstance<UILeaderboardView>())
        board->RefreshFamilyContent(view->_familyContent->currentLeaderType == 2 ? "local" : "global");
}
static void UpdateFamily(const Json& push) {
    if (Player::hasFamily()) Player::Family()->OnSquadUpdatedMessage(push);  // who left may still hear of it
}
static void UpdateWar(const Json& push) {
    // An update can only change a war that is found by its id; otherwise it is logged and goes no
    // further.
    auto war = AllianceWar::GetAllianceWarData(push["warId"].Text());
    war ? war->DataUpdate(push) : Log::Error("missing warId key");
}

// "JoinSquad" appears here only for its gift. Entering the family is left to ReceiveMessage,
// because table actions run before the request handler and this step has to follow it.
static const Actions families{
    {"JoinSquad", Alliance::TakeGift},
    {"SquadUpdated", UpdateFamily},
    {"SquadBuffsUpdated", UpdateFamily},
    {"UpdateBountiesList",
     [](const Json& push) {
         HandledNetworkResponse answer(push);
         GameUI::GetWindow<UIWindowFamilyBounties>()->OnReceivedFullUpdate(answer);
     }},
    {"BountyProgressUpdate",
     [](const Json& push) { Managers::Jobs()->OnBountyUpdate(Read<FamilyBountyUpdates>(push)); }},
    {"SentJoinRequests",
     [](const Json& push) {
         // The list is replaced and not merged, so the push must name all families with an open
         // request. The windows are refreshed afterwards to show the new list.
         Player::Current()->sentJoinRequestSquads = FromJson<List<std::string>>(push["families"]);
         GameUI::RefreshForChanges();
     }},
    {"GetJoinRequests",
     [](const Json& push) {
         HandledNetworkResponse answer(push);
         Velmo::Game::Instance->Features->AllianceJoinAccept->OnInitialDataReceived(answer);
         // Set only after the requests have been handed over, so the flag never announces a
         // history whose delivery failed. The donation entry below keeps the same order.
         if (ChatManager::Instance) ChatManager::Instance->GotJoinHistory = true;
     }},
    {"GetDonationRequest",
     [](const Json& push) {
         HandledNetworkResponse answer(push);
         Velmo::Game::Instance->Features->AllianceUnitDonations->OnInitialDataReceived(answer);
         if (ChatManager::Instance) ChatManager::Instance->GotDonationHistory = true;
     }},
    {"ReceiveDonatedUnits",
     [](const Json& push) {
         // A player without this building has nowhere to put the units, so the push ends there
         // without a message.
         auto hideout = As<FamilyHideout>(Player::PrimaryWorld()->GetBuildingByType(BuildingType::FamilyHideout));
         if (!hideout) return;
         hideout->ReceiveTroopsFromServer(push);
         // The troops are taken in wherever the player is, but the message appears only in the
         // home world.
         if (Velmo::Game::Instance->isHomeWorld) SystemMessages::AddMessage(Words("reinforcements_arrived"));
     }},
    {"GetSquadInvites", [](const Json& push) { MessageHelper::OnReceivedOfflineInvites(Read<OfflineInvites>(push)); }},
    {"NewMessage",
     [](const Json& push) {
         auto message = Read<NewMessageData>(push);
         // Family invites are counted with the system messages here, even when isSystem is false.
         GameUI::GetWindow<UIWindowMessages>()->OnNewMessage(message->isSystem || message->IsFamilyInvite());
         auto home = GameUI::Home();
         // The small popup needs the home world, its HUD with the popup, and an invite. If one of
         // these is lacking, as for an invite during a battle, the message takes the usual way
         // through MessageHelper.
         if (Velmo::Game::Instance->isHomeWorld && home && home->newMessage && message->IsFamilyInvite())
             home->newMessage->AddMessage(message);  // a small popup, not in the way of what the player does
         else
             MessageHelper::ProcessMessage(message, false);
     }},
    {"AllianceWar/State", [](const Json& push) { Managers::AllianceWars()->OnWarDataReceived(push); }},
    {"AllianceWar/Update", UpdateWar}};

// ---- Events and jobs -----------------------------------------------------------------------------------------------

static void TakeTournament(const Json& push) {
    // Four pushes bring the tournament's state through here. A refused one is passed over, so the
    // data set before stays in force.
    if (!HandledNetworkResponse(push).IsSuccessfull) return;
    SoloTournament::TournamentController::SetData(Read<SoloTournament::TournamentModel>(push));
}
// The event is a template argument and not a parameter, so that each use gives a plain function
// that fits the table.
template <GameEvent event>
static void TellProgress(const Json& push) {
    Json progress = Json::Object("Id", push["id"].Text(), "Progress", push["progress"].Int());
    // Only main jobs carry a goal. {"id":"a","progress":3,"goal":10} becomes
    // {"Id":"a","Progress":3,"Goal":10} for them; for the other two kinds "Goal" is left out.
    if (event == GameEvent::MainJobProgress) progress.Add("Goal", push["goal"].Int());
    EventManager::TriggerEvent(event, progress);
}

static const Actions events{
    {"ADD_EVENT", [](const Json& push) { GameEvents::AddEvent(push["key"].Text(), push["data"]); }},
    {"UPDATE_EVENT", [](const Json& push) { GameEvents::UpdateEvent(push["key"].Text(), push["data"]); }},
    {"REMOVE_EVENT", [](const Json& push) { GameEvents::RemoveEvent(push["key"].Text(), push["data"]); }},
    {"UPDATE_BIG_EVENT",
     [](const Json& push) {
         // With no such window there is nothing to bring up to date, and the push is dropped.
         if (auto window = GameUI::GetWindow<UIWindowBigEvent>()) window->OnUpdateReceived(push);
     }},
    {"SoloTournament/GetState", TakeTournament},
    {"SoloTournament/Started", TakeTournament},
    {"SoloTournament/JoinMatchmaking", TakeTournament},
    {"SoloTournament/LeftMatchmaking", TakeTournament},
    {"JobUpdated", TellProgress<GameEvent::JobProgress>},
    {"ContractJobUpdated", TellProgress<GameEvent::ContractJobProgress>},
    {"MainJobUpdated", TellProgress<GameEvent::MainJobProgress>},
    {"MainJobsChanged", [](const Json& push) { Managers::Jobs()->LoadServerData(Read<JobContainer>(push)); }},
    {"DailyJobUpdated", [](const Json& push) { Managers::DailyChallengeManager()->UpdateJobProgress(push); }},
    {"GetAllDailyData", [](const Json& push) { Managers::DailyChallengeManager()->Sync(push); }},
    {"HasNewDailyGift",
     [](const Json& push) { Managers::DailyChallengeManager()->Notification("HasNewDailyGift", push); }},
    {"HasNewDailyJob",
     [](const Json& push) { Managers::DailyChallengeManager()->Notification("HasNewDailyJob", push); }},
    {"HasNewCompletedDailyItem",
     [](const Json& push) { Managers::DailyChallengeManager()->Notification("HasNewCompletedDailyItem", push); }},
    {"AchievementUpdated", [](const Json& push) { Managers::Achievements()->OnUpdatedFromServer(push); }}};

// ---- Messages, profiles, the market --------------------------------------------------------------------------------

static void CountMessagesAnew(const Json& push) {
    bool system = push["isSystem"].Bool();
    GameUI::GetWindow<UIWindowMessages>()->AskAnew(system);
    // The old notifications are removed before the server's number is put in, so that the two do
    // not add up: with 5 shown and 2 remaining, 2 are left. The flag limits this to one kind,
    // system or other messages.
    NotificationRegistry::Instance->RemoveAllMessageNotifications(system);
    NotificationRegistry::Instance->AddMessageNotification(system, push["notificationRemaining"].Int());
}
static void TakeAvatar(const Json& push) {
    std::string avatar = push["avatar"].Text();
    // "SetAvatar" is both a push and the answer to a request, and without an avatar it is taken as
    // the answer. It must be handed over here, because Act reports the name as handled and
    // ReceiveMessage then does not pass it on.
    if (avatar.empty()) return Network::Handler()->HandleResponse("SetAvatar", push);
    // The cached picture is cleared before the avatar is set, so that the old one is not shown
    // again under the same id.
    AvatarManager::OnClearCache(avatar);
    Velmo::Game::Instance->playerVisuals.SetAvatar(avatar);
}
// The member function is fixed at compile time, which gives each market push a plain function
// without captures, as the table requires.
template <void (UserMarketPlaceManager::*Take)(const Json&)>
static void TellMarket(const Json& push) {
    (*GameLogic::Instance()->UserMarketPlaceManager.*Take)(push);
}

static const Actions social{
    {"GetMessages", [](const Json& push) { GameUI::GetWindow<UIWindowMessages>()->OnMessagesReceived(push); }},
    {"BattleReports", [](const Json& push) { GameUI::GetWindow<UIWindowMessages>()->OnReportsReceived(push); }},
    {"DeleteAllMessages", CountMessagesAnew},
    {"ProfileUpdate",
     [](const Json& push) {
         // A profile update that says nothing about likes leaves the number in the window
         // unchanged.
         if (push.Has("baseLikes")) GameUI::GetWindow<UIWindowProfile>()->UpdateProfileLikes(push["baseLikes"].Int());
     }},
    {"SetAvatar", TakeAvatar},
    {"MarketplaceItemListingExpired", TellMarket<&UserMarketPlaceManager::MarketplaceItemListingExpired>},
    {"MarketplaceItemSold", TellMarket<&UserMarketPlaceManager::MarketplaceItemSold>},
    {"MarketplacePurchaseUpdate", TellMarket<&UserMarketPlaceManager::MarketplacePurchaseUpdate>},
    {"WebCronRunFinished", TellMarket<&UserMarketPlaceManager::WebCronRunFinished>}};

// ---- The switch ----------------------------------------------------------------------------------------------------

// Answers that nobody waits for.
static const List<std::string> ignored = Split(
    "AppleAppTrackingPopup AppleAppTrackingState CombatActions CreateEventParty DeleteMessage "
    "DeployHero DevCommands FcmRegister FinishQueue GetBigEventLeaderBoard GetUsers JoinEventParty "
    "LeaveBattleResults LeaveMatchmaking LikeBase MarkAllEventsAsSeen MarkAllMessagesAsRead "
    "MarkFirstSession MarkMessageAsRead MarkProcessAsSeen MoveBuilding MoveBuildings RemoveFcm "
    "SetDynamicVariable SetStat SquadPerkUpdate StartAttackMission StartDefenseBattle "
    "TrackBuilderMode TrackPageVisit TutorialStep UsedUnit",
    ' ');
// These answer a request too.
static const Set<std::string> alsoAnswers{"FillResourceStorages", "JoinSquad", "AllianceWar/State",
                                          "SoloTournament/GetState"};

// Returns true if the name needs no request handler: it stands in a table or among the ignored.
// The tables are searched in the order given and the first hit ends the search, so a name entered
// in two of them would act only from the earlier. The result says nothing about whether the action
// ran, was kept for later or failed.
static bool Act(const std::string& name, const Json& push) {
    for (auto* actions : {&session, &economy, &base, &families, &events, &social})
        if (auto action = actions->Find(name)) {
            // Captures by copy, because the closure may lie in laterPushes long after the caller's
            // name and JSON are gone. The inner lambda can use references, as it lives inside this
            // call.
            auto act = [=] { Guard(name, [&] { (*action)(push); }); };
            Ptr<HomeDataDownloader> home = Connector() ? Connector()->HomeDownloader : nullptr;
            // For "ResourcesUpdate" there are three ways: before the home data is taken it is
            // stored; once taken, with the hub standing, it runs; once taken but without a hub it
            // is dropped, and still counts as handled. A session push runs in all three
            // situations.
            if (actions != &session && home && !home->isTaken)
                home->laterPushes.Add(act);
            else if (actions == &session || !home || Velmo::Game::Instance)
                act();  // what comes before the hub is in the home data, too
            return true;
        }
    // An ignored name counts as handled although nothing is done. Any other unknown name gives
    // false and so reaches the request handler.
    return ignored.Contains(name);
}

void NetworkConnector::ReceiveMessage(const Shared<DataPacket>& packet, const Json& json) {
    std::string name = packet->message;
    // Act stands first in the condition so that it is called for every message and before the
    // handler. "SetStat" ends here, "FillResourceStorages" acts and then answers too, and a name
    // in no list goes straight to the handler. The handler does not wait for an action that Act
    // has put off.
    if (!Act(name, json) || alsoAnswers.Contains(name)) AsyncHandler->HandleResponse(name, json);
    if (name == "JoinSquad") Guard(name, [&] { EnterFamily(json); });  // after whoever asked for it
}
