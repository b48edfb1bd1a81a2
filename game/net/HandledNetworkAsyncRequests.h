/*
 * Declares the client's calls to the game server as one component: a caller names an operation and
 * passes its values, and the outcome comes back through a ResponseCallback. Two static roads lie
 * beneath the calls. Send is private and takes switches for a spinner and for blocking input,
 * while SendAside is public and takes a key instead. Because answers come later, results can't be
 * read from a return value: the operations return void, and follow-up work belongs in the
 * callback. The only state kept between calls is the last invitation answer and the table of
 * building purchases still waiting.
 */
#pragma once
#include "game/net/Packets.h"

// Forward declarations are enough here because these classes and structs appear only in
// references, pointers or template arguments. A source file that reads their fields must include
// the real definitions.
class GemRollEventData;
// An enum class declared without an underlying type has int as its base and counts as complete, so
// the casts from 0 further down compile without the enumerators. The full definition must keep int
// as its base, otherwise it conflicts with this declaration.
enum class MarketItemCategory;
enum class ResourceType;
enum class UIMarketPlaceView_MarketFilter;
enum class UIMarketPlaceView_RarityFilter;
struct CharacterInfo;
struct ServerMapLayout;
struct WorldBuilderData;
namespace Velmo {
// Ref and Ptr are used below on these two while they are incomplete, so code that reaches through
// such a handle has to include the class itself.
class Building;
class Environment;
}  // namespace Velmo

// A building purchase that was sent and not yet answered.
struct EnvironmentPurchaseData {
    Ref<Velmo::Environment> environment;
    // A fresh record also reads 0, so the number alone doesn't show that a position was stored.
    int requestPosition = 0;  // the cell below its root when it was sent
};

// One operation for each request that the game server answers. Answers arrive later, on the main thread.
class HandledNetworkAsyncRequests : public Component {
public:
    // A single slot: a later invitation answer replaces the earlier one, so read it before sending
    // the next such request. Parameters named packet hide this member inside their methods, where
    // it has to be written as this->packet.
    Shared<DataPacket> packet;                                                // of the last invitation answer
    // The key lets an answer find its own purchase when several are waiting. Records are held
    // through Shared, so code that has taken one can go on using it after its entry is removed.
    // The static methods have no instance and can't reach this table.
    Map<std::string, Shared<EnvironmentPurchaseData>> _environmentPurchases;  // by the purchase's "hash"

    // A packet that the caller has filled.
    void Request(const std::string& messageType, const Shared<DataPacket>& packet, ResponseCallback callback = {},
                 bool showSpinner = true);

    // Signing in needs a LoginType beside the login data, while linking takes the login data
    // alone. Both types reach this header through Packets.h.
    void RequestWeb3Signin(const LoginInfo& loginInfo, LoginType loginType, ResponseCallback callback = {});
    void RequestWeb3Link(const LoginInfo& loginInfo, ResponseCallback callback = {});
    void EnableTwoFactorAuthen(ResponseCallback callback = {});
    // Takes the secret together with the code, whereas ValidateTwoFactorAuth takes only a code, so
    // the caller has to hold on to the secret until this call. Both are strings, and the compiler
    // won't notice if they are swapped.
    void ConfirmTwoFactorAuth(const std::string& secret, const std::string& code, ResponseCallback callback = {});
    void ValidateTwoFactorAuth(const std::string& code, ResponseCallback callback = {});
    // The caller picks the endpoint, so one method serves several kinds of link. It comes before
    // the token.
    void RequestSocialLink(const std::string& endpoint, const std::string& token, ResponseCallback callback = {});

    // The callback stands before specID and decorationId, so a caller that sets either must fill
    // the callback's place first, with {} if it wants no answer. While the request is out, the
    // purchase is described by an EnvironmentPurchaseData in _environmentPurchases.
    void RequestEnvironmentPurchase(Ptr<Velmo::Building> building, ResponseCallback callback = {},
                                    const std::string& specID = "", const std::string& decorationId = "");
    // The instant form must be asked for explicitly, and the callback's place filled to get there:
    // RequestEnvironmentUpgrade(building, {}, true).
    void RequestEnvironmentUpgrade(Ptr<Velmo::Building> building, ResponseCallback callback = {},
                                   bool instantUpgrade = false);
    // Covers a whole list of walls in one request. Note the default: leaving out the last argument
    // means useCash is true, while the instantUpgrade switches in this class start as false.
    void RequestMultipleWallUpgrade(const List<std::string>& _walls, ResponseCallback callback = {},
                                    bool useCash = true);
    // Takes no callback, so the caller gets no word of the outcome here. The id is that of the
    // process, not of the building.
    void RequestClaimBuilding(const std::string& _processID);
    // Has the same tail as RequestEnvironmentPurchase, with the callback ahead of specID and
    // decorationId, but names the building by id instead of passing the object.
    void RequestRemoveBuildingDecor(const std::string& buildingId, ResponseCallback callback = {},
                                    const std::string& specID = "", const std::string& decorationId = "");
    // The amount is 64 bits wide because an int ends at 2,147,483,647. An amount such as
    // 3,000,000,000 fits here, but only if the caller has not squeezed it through an int on the
    // way.
    void RequestFillStorages(ResourceType type, int64_t amount, ResponseCallback callback = {});
    // Takes the layout object itself, not its id as RequestMapCloneLayout does, so the caller must
    // already have the layout loaded.
    void RequestEditNameMapLayout(const Shared<ServerMapLayout>& mapData, const std::string& name, int hqLevel,
                                  ResponseCallback callback = {});
    // The callback comes first and has no default, since a required parameter may not follow a
    // defaulted one. The caller works out secondsLeft, so it describes the moment of the call and
    // not that of the answer.
    void RequestFinishAllBatches(ResponseCallback callback, int secondsLeft);
    void RequestRecalibrateGear(const std::string& attachmentId, ResponseCallback callback = {});

    // Three strings in a row: the method, then the war, then the player. The compiler can't tell
    // them apart, so keep the order.
    void RequestVisit(const std::string& method, const std::string& squadWarId, const std::string& playerId,
                      ResponseCallback callback = {});
    // The data arrives by reference and the answer comes later, so a callback must not hold on to
    // that reference: an object on the caller's stack may be gone by then. Copy out what the
    // answer will need.
    void RequestGemRoll(ResponseCallback callback, const GemRollEventData& data);
    void ClaimGatherReward(const std::string& eventID, int levelID, ResponseCallback callback = {});
    // To run without the waiting spinner, pass the callback and then false. The amount has no
    // default and must be chosen for each call.
    void GetGatherLeaderboard(const std::string& eventID, int amount, ResponseCallback callback = {},
                              bool waitSpin = true);
    // The flag comes first and selects the kind of job. A string literal converts silently to
    // true, so passing an id in that place would still compile.
    void RequestClaimJobReward(bool isMainJob, const std::string& jobId, ResponseCallback callback = {});
    // Here too the callback leads because rewardID is required. Pass {} when no answer is wanted.
    void ClaimDailyJobMilestoneReward(ResponseCallback callback, int rewardID);

    void RequestSquadJoinInviteAccept(const std::string& squadId, const std::string& text,
                                      ResponseCallback callback = {});
    void RequestAcceptMember(const std::string& invitation_id, ResponseCallback callback = {});
    void RequestAcceptInvite(const std::string& invitation_id, ResponseCallback callback = {});
    void RequestDeclineInvite(const std::string& invitation_id, ResponseCallback callback = {});
    // The caller states the wanted result, true or false, so one method both mutes and unmutes,
    // and the caller doesn't need to know the present state to form the request.
    void SetMuteState(const std::string& userId, bool state, ResponseCallback callback = {});

    // The zero casts stand in for enumerators that this header can't see. Since the callback is
    // last, a caller that wants the answer has to write out all six values before it. There is an
    // offset but no limit, so the caller does not choose the page size. Rarity and sort are
    // distinct enum classes, so mixing them up does not compile.
    void RequestMarketExplore(int offset = 0, const std::string& tab = "NEW",
                              MarketItemCategory category = MarketItemCategory(0),
                              UIMarketPlaceView_RarityFilter rarity = UIMarketPlaceView_RarityFilter(0),
                              UIMarketPlaceView_MarketFilter sort = UIMarketPlaceView_MarketFilter(0),
                              const std::string& search = "", ResponseCallback callback = {});
    void UseConsumable(const std::string& itemmId, const std::string& objectId, ResponseCallback callback = {});
    // The callback is the second parameter, so a caller that is content with the default id must
    // still write it out to receive the answer.
    void GetCostumeByUserId(const std::string& userId = "", ResponseCallback callback = {});
    void GetMarketStatistics(const std::string& type, int limit, ResponseCallback callback = {});

    // Account and sign-in.
    void RequestUnlinkProvider(const std::string& key, ResponseCallback callback = {});
    void RequestLanguageChange(const std::string& languageIso, ResponseCallback callback = {});
    void RequestChangeName(const std::string& name, ResponseCallback callback = {});
    // This check and RequestChangeName are separate round trips. A name can be taken between the
    // two, so the answer to the change still has to be examined.
    void RequestCheckUsername(const std::string& name, ResponseCallback callback = {});
    void RequestPromoCode(const std::string& code, ResponseCallback callback = {});
    void RequestRedeemCode(const std::string& code, ResponseCallback callback = {});
    void RequestAddCreatorCode(const std::string& creatorCode, ResponseCallback callback = {});
    // Takes no code, unlike RequestAddCreatorCode: the request does not say which code to drop.
    void RequestRemoveCreatorCode(ResponseCallback callback = {});
    void SendFeedback(const std::string& message, ResponseCallback callback = {});
    // The amount comes before the callback, so asking for an answer means writing it even when the
    // default will do: RequestGetBugReport(50, callback).
    void RequestGetBugReport(int amount = 50, ResponseCallback callback = {});
    void RequestSaveUserState(const std::string& title, const std::string& desc, ResponseCallback callback = {});

    // Base, buildings and layouts.
    void RequestEnvironmentUpgradeFinish(const std::string& processID, ResponseCallback callback = {});
    // Like finishing and claiming, cancelling is addressed by the process id. Removing a building
    // or changing its state uses the building id instead; both are strings, so the compiler won't
    // catch the wrong one.
    void RequestEnvironmentCancel(const std::string& processID, ResponseCallback callback = {});
    void RequestRemoveBuilding(const std::string& buildingId, ResponseCallback callback = {});
    void RequestChangeBuildingState(const std::string& buildingId, int stateId, ResponseCallback callback = {});
    void RequestFlagRepair(ResponseCallback callback = {});
    void RequestFlagChange(const std::string& flagID, ResponseCallback callback = {});
    void RequestFlagBuy(const std::string& flagID, ResponseCallback callback = {});
    void RequestMapLayouts(ResponseCallback callback = {});
    // Creating names a type and a slot, while RequestMapSaveLayot names a layout that already has
    // an id. Both carry the positions as a list of shared records, so copying that list copies the
    // handles and not the records.
    void RequestCreateLayout(const std::string& type, int slotId, const List<Shared<WorldBuilderData>>& positions,
                             ResponseCallback callback = {});
    void RequestMapSaveLayot(const std::string& id, const List<Shared<WorldBuilderData>>& positions,
                             ResponseCallback callback = {});
    void RequestMapCloneLayout(const std::string& id, int slot, ResponseCallback callback = {});
    void RequestBattleCheckLayout(const std::string& id, ResponseCallback callback = {});

    // Heroes, followers, artillery and training.
    void RequestAssignHero(int heroId, const std::string& altarId, ResponseCallback callback = {});
    // The altar alone identifies whom to remove, so the caller need not know which hero stands
    // there.
    void RequestUnassignHero(const std::string& altarId, ResponseCallback callback = {});
    // Both arguments are plain ints, hero side first and ability second; swapped values compile
    // without a warning.
    void RequestAssignAbility(int capoId, int ability, ResponseCallback callback = {});
    void RequestUpgradeHero(int heroId, ResponseCallback callback = {}, bool instantUpgrade = false);
    void RequestHealHero(int heroId, int seconds, ResponseCallback callback = {});
    void RequestAssignFollower(int follower, const std::string& altarId, ResponseCallback callback = {});
    void RequestRefillFollowers(const std::string& altarId, ResponseCallback callback = {});
    void RequestInstantFinishFollowers(const std::string& altarId, ResponseCallback callback = {});
    void RequestUpgradeFollower(int followerId, ResponseCallback callback = {}, bool instantUpgrade = false);
    void RequestUpgradeFollowerItem(int id, ResponseCallback callback = {});
    // The altar comes first here, while heroes and followers are assigned with their own id first.
    // The types differ, so a swapped call is rejected: a string doesn't convert to int.
    void RequestAssignArtilleryToAltar(const std::string& altarId, int artilleryId, ResponseCallback callback = {});
    void RequestRepairArtillery(const std::string& uniqueId, ResponseCallback callback = {});
    void RequestArtilleryInstantFinishHire(const std::string& altarId, ResponseCallback callback = {});
    void RequestUpgradeArtilleryItem(int id, ResponseCallback callback = {}, bool instantUpgrade = false);
    void RequestTroopUpgrade(int troopID, ResponseCallback callback = {});
    void RequestRemoveAllBatches(ResponseCallback callback = {});

    // Gear and items.
    void RequestAssignAttachment(const std::string& attachmentId, int heroId, ResponseCallback callback = {});
    // The gear is addressed by hero and type, not by attachment id. The hero id is a string here
    // but an int in RequestAssignAttachment, so an int id has to be converted first.
    void RequestRemoveAttachment(const std::string& heroId, const std::string& type, ResponseCallback callback = {});
    // useGold has no default, so each caller must decide how the upgrade is paid for.
    void RequestUpgradeAttachment(const std::string& attachmentId, bool useGold, ResponseCallback callback = {});
    void RequestRepairAttachment(const std::string& attachmentId, ResponseCallback callback = {});
    void RequestSkipRecalibrateGear(const std::string& attachmentId, ResponseCallback callback = {});
    void RequestScrapAttachment(const std::string& attachmentId, ResponseCallback callback = {});
    // Sends many ids as one request, which spares the caller a round trip and a separate callback
    // for each piece that RequestScrapAttachment would need.
    void RequestScrapAttachments(const List<std::string>& attachmentIds, ResponseCallback callback = {});
    void RequestMergeMaterial(int id, ResponseCallback callback = {});
    // The second argument selects the overload. With an int, as in RequestUseInventoryItem(id, 5),
    // it is the amount and no process is named.
    void RequestUseInventoryItem(const std::string& id, int amount, ResponseCallback callback = {});
    // With a string in second place this form is chosen and the item is tied to a process:
    // RequestUseInventoryItem(id, processID, 5).
    void RequestUseInventoryItem(const std::string& id, const std::string& processID, int amount,
                                 ResponseCallback callback = {});
    // The item is an int here but a string in RequestUseInventoryItem, so the two ids are not
    // interchangeable in code.
    void RequestBuyAndUseItem(int itemId, const std::string& processId, ResponseCallback callback = {});

    // Battles, visits and the campaign.
    void RequestCompleteMission(const Shared<DataPacket>& packet, ResponseCallback callback = {});
    // The caller fills the packet beforehand, as for RequestCompleteMission; the signature has no
    // other place for battle results.
    void RequestCompleteDefenseMission(const Shared<DataPacket>& packet, ResponseCallback callback = {});
    void RequestClaimDistrictMilestone(const std::string& distID, int index, ResponseCallback callback = {});
    void RequestBuyBusiness(const std::string& districtID, const std::string& businessID,
                            ResponseCallback callback = {});

    // Tournaments.
    void RequestGetTournament(ResponseCallback callback = {});
    void RequestJoinTournament(const std::string& id, ResponseCallback callback = {});
    void RequestLeaveTournament(ResponseCallback callback = {});
    // Leaving the queue is a request of its own, apart from RequestLeaveTournament. Neither takes
    // an id, although joining does.
    void RequestLeaveTournamentQueue(ResponseCallback callback = {});
    void RequestTournamentBattle(ResponseCallback callback = {});
    void RequestTournamentTop(ResponseCallback callback = {});
    void RequestGetTournamentInvites(ResponseCallback callback = {});
    void RequestAcceptTournamentInvitation(const std::string& invitationId, ResponseCallback callback = {});
    void RequestAttackTournamentOpponent(const std::string& userId, ResponseCallback callback = {});
    void RequestPowerTournamentRegister(ResponseCallback callback = {});
    void RequestPowerTournament(ResponseCallback callback = {});
    void RequestPowerTournamentVote(const std::string& userId, ResponseCallback callback = {});

    // Live events.
    void RequestEventList(ResponseCallback callback = {});
    void RequestEventLeaderboard(const std::string& eventID, ResponseCallback callback = {});
    void RequestEventMemberLeaderboard(const std::string& eventID, ResponseCallback callback = {});
    // Takes the same event and spot as RequestRandomBuffs, plus the id of one buff. The int
    // between the two strings keeps them from being swapped unnoticed.
    void RequestAcquireBuff(const std::string& eventID, int spotID, const std::string& buffID,
                            ResponseCallback callback = {});
    void RequestRandomBuffs(const std::string& eventID, int spotID, ResponseCallback callback = {});
    void RequestFamilyMods(const std::string& eventID, ResponseCallback callback = {});
    // The contract's id comes first and the event second, the reverse of the other event calls,
    // which lead with eventID. Both are strings, so a wrong order still compiles.
    void RequestStartContract(const std::string& id, const std::string& eventID, ResponseCallback callback = {});
    void RequestResetCooldownContract(const std::string& id, const std::string& eventID,
                                      ResponseCallback callback = {});
    void RequestClaimContractReward(const std::string& jobId, ResponseCallback callback = {});

    // Jobs and achievements.
    void GetDailyJobs(ResponseCallback callback = {});
    void RequestDailyJobReward(const std::string& jobId, ResponseCallback callback = {});
    void RequestClaimMainReward(const std::string& id, ResponseCallback callback = {});
    void RequestClaimDailyMultiplayerMilestone(int tier, ResponseCallback callback = {});
    void RequestClaimAchievement(const std::string& achievementId, ResponseCallback callback = {});

    // Shop and rewards.
    void RequestGetShopPacks(ResponseCallback callback = {});
    void RequestGetShopBundles(ResponseCallback callback = {});
    void RequestShopItemBuy(const std::string& itemID, ResponseCallback callback = {});
    void RequestShopChest(const std::string& chestID, ResponseCallback callback = {});
    void RequestFreeShopChest(const std::string& chestID, ResponseCallback callback = {});
    void RequestOpenTutorialChest(const std::string& chestID, ResponseCallback callback = {});
    void RequestBingoWheel(ResponseCallback callback = {});
    // All picks travel in one list, so a choice of several cards needs only one call.
    void RequestPickChestItems(const List<int>& cardIDs, ResponseCallback callback = {});
    void RequestGetTrader(ResponseCallback callback = {});
    void RequestBuyTraderItem(int id, ResponseCallback callback = {});
    // Both switches are on unless turned off. A quiet refresh passes them after the callback:
    // RequestBlackMarketData(callback, false, false). They come in the same order as at the end of
    // Send, spinner before block.
    void RequestBlackMarketData(ResponseCallback callback = {}, bool spinner = true, bool block = true);
    void RequestBlackMarketVipData(ResponseCallback callback = {}, bool spinner = true, bool block = true);
    void RequestBlackMarketRefresh(ResponseCallback callback = {});
    void RequestBlackMarketItem(const std::string& itemID, int amount, ResponseCallback callback = {});
    // The slot follows the amount and is required, unlike in RequestBlackMarketItem.
    void RequestBlackMarketVipItem(const std::string& itemID, int amount, const std::string& slotID,
                                   ResponseCallback callback = {});
    void RequestBuyResource(int itemId, int amount, ResponseCallback callback = {});
    void RequestShield(int shieldID, ResponseCallback callback = {});
    void RequestRecharge(ResponseCallback callback = {});
    void RequestClaimRechargeDeal(int index, ResponseCallback callback = {});
    void RequestClaimGrowthFund(int level, ResponseCallback callback = {});
    void RequestClaimDailyReward(ResponseCallback callback = {});

    // Families: membership, roles and data.
    void RequestCreateSquad(const Shared<DataPacket>& packet, ResponseCallback callback = {});
    void RequestEditFamilyData(const Shared<DataPacket>& packet, ResponseCallback callback = {});
    void RequestFamilyData(const std::string& squadId, ResponseCallback callback = {});
    // Finds a family through one of its players, for callers that have no squadId to give to
    // RequestFamilyData.
    void RequestSquadInfoByPlayerId(const std::string& playerId, ResponseCallback callback = {});
    // The limit comes before the offset, opposite to the market lists below.
    // RequestSquadSearch(20, 0, query) asks for 20 entries from the start; swapped, the same
    // numbers would ask for none.
    void RequestSquadSearch(int limit, int offset, const std::string& query, ResponseCallback callback = {});
    void RequestSquadJoin(const std::string& squadId, ResponseCallback callback = {});
    void RequestInviteToSquad(const std::string& user_id, const std::string& message, ResponseCallback callback = {});
    void RequestKickSquadMember(const std::string& user_id, ResponseCallback callback = {});
    void RequestPromoteUser(const std::string& user_id, ResponseCallback callback = {});
    void RequestDemoteUser(const std::string& user_id, ResponseCallback callback = {});
    void RequestBossRoleGift(const std::string& user_id, ResponseCallback callback = {});
    void RequestFamilyTakeOver(ResponseCallback callback = {});
    void RequestLeaveSquad(ResponseCallback callback = {});
    void RequestCloseSquad(ResponseCallback callback = {});
    void RequestSendSquadMessage(const std::string& message, ResponseCallback callback = {});
    // To choose another leaderType the callback must be passed first. RequestGlobalTop is built
    // the same way.
    void RequestSquadTop(ResponseCallback callback = {}, const std::string& leaderType = "global");
    void RequestLeaderboard(ResponseCallback callback = {});

    // Families: help, donations, perks, benefits and gifts.
    void RequestHelpRequest(const std::string& objectId, const std::string& objectType, const std::string& message,
                            ResponseCallback callback = {});
    void RequestBuildingUpgradeDonate(const std::string& requestId, ResponseCallback callback = {});
    // The list form of RequestBuildingUpgradeDonate: one request and one callback for all the ids
    // given.
    void RequestBuildingUpgradeDonates(const List<std::string>& requestIds, ResponseCallback callback = {});
    // Static, so it can be called without the component at hand. It can't use the instance's
    // packet or purchase table, but both roads are static as well and remain within reach.
    static void RequestUnitDonation(const std::string& message, bool instant, ResponseCallback callback = {});
    static void GetUnitDonationStatus(const std::string& userId, ResponseCallback callback = {});
    // The list holds CharacterInfo objects by value, so a caller that builds it needs the full
    // definition, not just the forward declaration above.
    static void DonateUnits(const std::string& userId, const List<CharacterInfo>& units,
                            ResponseCallback callback = {});
    void RequestGoldDonation(const std::string& id, ResponseCallback callback = {});
    void RequestCashDonation(const std::string& id, ResponseCallback callback = {});
    void RequestPerkUpgrade(const std::string& id, ResponseCallback callback = {});
    void RequestFavoritePerk(const std::string& id, ResponseCallback callback = {});
    // The boost time is a string and not a number, so the caller formats it. It follows the perk
    // id, which is a string too.
    void RequestBoostSquadPerkUpgrade(const std::string& perkId, const std::string& boostTime,
                                      ResponseCallback callback = {});
    void RequestResetDonationTimeout(ResponseCallback callback = {});
    static void RequestGetRandomBenefits(const std::string& category, ResponseCallback callback = {});
    static void RequestChooseBenefit(const std::string& benefitId, ResponseCallback callback = {});
    static void RequestContributeBenefit(const std::string& benefitId, ResponseCallback callback = {});
    // The benefit calls share one argument, the benefitId; only RequestGetRandomBenefits works
    // from a category, when no id is known yet.
    static void RequestRevokeBenefit(const std::string& benefitId, ResponseCallback callback = {});
    static void RequestBuyBenefit(const std::string& benefitId, ResponseCallback callback = {});
    void RequestDonateToFamily(ResponseCallback callback = {});
    void RequestFamilyDailyFreeSpin(ResponseCallback callback = {});
    void RequestUserGifts(ResponseCallback callback = {});
    void RequestClaimGift(const std::string& name, ResponseCallback callback = {});
    void RequestUserRemoveGifts(ResponseCallback callback = {});

    // Families: shop and exchange.
    void RequestFamilyShopData(ResponseCallback callback = {}, bool spinner = true, bool block = true);
    void RequestGetAvailableItems(ResponseCallback callback = {});
    void RequestFamilyStockData(ResponseCallback callback = {}, bool spinner = true, bool block = true);
    void RequestGetShopItems(ResponseCallback callback = {});
    void RequestFamilyShopHistory_Storage(ResponseCallback callback = {}, bool spinner = true, bool block = true);
    void RequestFamilyShopHistory_Stock(ResponseCallback callback = {}, bool spinner = true, bool block = true);
    void RequestFamilyExchangeHistory(ResponseCallback callback = {}, bool spinner = true, bool block = true);
    void RequestFamilyShopItemBuy(const std::string& itemID, int amount, ResponseCallback callback = {});
    // The item id is an int here and in RequestFamilyShopItemStock, but a string when buying,
    // reserving or releasing. Check the type before passing an id from one call to another.
    void RequestFamilyShopItemReq(int itemID, ResponseCallback callback = {});
    void RequestFamilyShopItemStock(int itemID, int amount, ResponseCallback callback = {});
    void RequestFamilyShopItemReserve(const std::string& itemID, ResponseCallback callback = {});
    // Needs the same kind of id as RequestFamilyShopItemReserve, so the caller should keep the one
    // it reserved with.
    void RequestFamilyShopItemUnReserve(const std::string& itemID, ResponseCallback callback = {});
    void RequestSelectShopItem(const std::string& itemId, int slotNumber, ResponseCallback callback = {});
    void RequestBuyFamilyShopItem(const std::string& itemId, ResponseCallback callback = {});
    void RequestGetExhangeBundles(ResponseCallback callback = {});
    void RequestExchangeBundle(const std::string& id, ResponseCallback callback = {});
    void RequestExchangeBoost(const std::string& id, ResponseCallback callback = {});
    void RequestExchangeTechPoints(ResponseCallback callback = {});
    void RequestExchangeBlackCredits(ResponseCallback callback = {});

    // Messages, profiles and leaderboards.
    void RequestPlayerProfile(const std::string& playerID, ResponseCallback callback = {});
    void RequestUserDataByTag(const std::string& tag, ResponseCallback callback = {});
    void RequestUserDataByPlayerId(const std::string& playerId, ResponseCallback callback = {});
    // The recipient, the text and the source are all strings, so only their order tells them
    // apart.
    void RequestSendMessage(const std::string& toUserId, const std::string& message, const std::string& source,
                            ResponseCallback callback = {});
    void RequestClaimMessageReward(const std::string& messageId, ResponseCallback callback = {});
    void GetMutedPlayers(ResponseCallback callback = {});
    // Despite its name this sends the wanted state, not a flip: favorite is the value to end up
    // with, so the caller must work out the new value itself.
    void RequestToggleFavorite(const std::string& id, const std::string& kind, bool favorite,
                               ResponseCallback callback = {});
    void RequestReplayUrl(const std::string& id, ResponseCallback callback = {});
    void RequestReportReplay(const std::string& userId, const std::string& replayId, ResponseCallback callback = {});
    void RequestReportTrigger(const std::string& replayId, ResponseCallback callback = {});
    void RequestAvatarChange(const std::string& avatarID, ResponseCallback callback = {});
    void RequestAvatarFrameChange(const std::string& frameID, ResponseCallback callback = {});
    void RequestGlobalTop(ResponseCallback callback = {}, const std::string& leaderType = "global");
    void RequestPlayerLeague(ResponseCallback callback = {});

    // The market place.
    void RequestMarketSkin(int offset = 0, int limit = 20, ResponseCallback callback = {});
    // The default limit is 100 here and for consumables, but 20 for skins and the player's own
    // items. Code that pages through with the defaults must advance by the matching step.
    void RequestMarketDecor(int offset = 0, int limit = 100, ResponseCallback callback = {});
    void RequestMarketConsumable(int offset = 0, int limit = 100, ResponseCallback callback = {});
    // The two switches are in the opposite order to the shop calls: blockTouch first, then
    // spinner. Passing false, true after the callback leaves input free and shows the spinner.
    // Both are bools, so a mix-up compiles.
    void RequestMarketMyItems(int offset = 0, int limit = 20, ResponseCallback callback = {}, bool blockTouch = true,
                              bool spinner = true);
    void RequestMarketMyItems_ListedItem(int offset = 0, int limit = 20, ResponseCallback callback = {},
                                         bool blockTouch = true, bool spinner = true);
    // Has no switches for spinner or touch, unlike the two lists above it.
    void RequestMarketMyItems_Activity(int offset = 0, int limit = 20, ResponseCallback callback = {});
    // The same of somebody else: "Items", "ListedItems" or "ItemActivity".
    void GetMarketOwner(const char* list, const std::string& owner, ResponseCallback callback);
    void RequestCollectionById(const std::string& collectionId, ResponseCallback callback = {});
    // The price is 64 bits wide and the duration an int, in that order. Both are integers, so
    // swapped values convert silently, and a large price would be cut short.
    void ListingMarketItem(const std::string& gameCollectionItemId, int64_t price, int duration,
                           ResponseCallback callback = {});
    void CancelListingMarketItem(const std::string& id, ResponseCallback callback = {});
    void RequestBuyItemNft(const std::string& id, int quantity, ResponseCallback callback = {});
    // One method for both directions: equip is the state wanted, true to put the item on and false
    // to take it off.
    void UpdateCostume(const std::string& itemId, bool equip, ResponseCallback callback = {});
    void GetMarketTopHolder(const std::string& collectionId, int offset = 0, ResponseCallback callback = {});
    void GetMarketItemActivity(const std::string& collectionId, int offset = 0, ResponseCallback callback = {});
    void GetCollectionRelation(const std::string& collectionId, int offset = 0, int limit = 20,
                               ResponseCallback callback = {});
    void GetAllListingByCollection(const std::string& collectionId, int offset = 0, ResponseCallback callback = {});
    void GetMarketCollectionBestPrice(const std::string& collectionId, ResponseCallback callback = {});
    // The limit comes before the offset, as in RequestSquadSearch and unlike
    // GetCollectionRelation. Neither has a default, so both must be given.
    void GetMarketCollectionHistory(const std::string& id, const std::string& type, int limit, int offset,
                                    ResponseCallback callback = {});
    void GetMarketStatisticsOverall(int forDays, ResponseCallback callback = {});
    void GetMarketStatisticsOwnerDistribution(ResponseCallback callback = {});
    void GetMarketStatisticsTopOwner(int top, ResponseCallback callback = {});

    // The road on which any number run side by side.
    static void SendAside(const std::string& name, const Shared<DataPacket>& packet, const ResponseCallback& callback,
                          const std::string& key = "");

private:
    // The road that lets one request pass at a time.
    static void Send(const char* name, const Shared<DataPacket>& packet, const ResponseCallback& callback,
                     bool spinner = true, bool blockInput = true);
};
