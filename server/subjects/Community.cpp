/*
 * Keeps which creator a player supports and until when, the code that brought the player, and the
 * channels already paid for. Requests change this state after checking codes and channels against
 * the realm's content, and the home data tells the client how it stands. A request that doesn't
 * fit is refused by a throw before the state's values are changed.
 */
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"

// Whom players support, and where they follow the game.
struct CommunityState {
    std::string creator;
    std::string referral;  // the code that brought the player here
    // In milliseconds of the server's clock, and both 0 when support has been ended.
    int64_t supportedFrom = 0, supportedUntil = 0;
    List<int> claimedChannels;
};
FIELDS(CommunityState, creator, referral, supportedFrom, supportedUntil, claimedChannels)

static Json CreatorOf(ServerPlayer& player) {
    auto& state = player.Get<CommunityState>();
    return Json::Object("code", state.creator, "startTime", state.supportedFrom, "expiredTime", state.supportedUntil);
}
static std::string KnownCode(Request& request) {
    Json creators = request.realm.content.Read("social/creators.json");
    // The player's text loses its outer blanks and is put in capitals, but the listed codes are
    // compared as they stand, so the content must hold them in capitals.
    std::string code = ToUpper(Trim(request.Text("code", 30)));
    for (auto& known : creators["codes"].Items())
        if (known.Text() == code) return code;
    throw Refusal("invite_code_wrong");
}
static Json SupportCreator(Request& request) {
    Json creators = request.realm.content.Read("social/creators.json");
    auto& state = request.player.Edit<CommunityState>();
    // An unknown code throws here, before the assignment, so the support that was there stays. A
    // known one starts the time anew from now; what was left of the old time is not added.
    state.creator = KnownCode(request);
    state.supportedFrom = request.player.Now();
    // The factor is a long long so that the product is reckoned in 64 bits: 30 days are
    // 2,592,000,000 ms, too many for a 32-bit int.
    state.supportedUntil = state.supportedFrom + creators["days"].Int() * 86'400'000ll;
    return CreatorOf(request.player);
}
static void EndSupport(Request& request) {
    auto& state = request.player.Edit<CommunityState>();
    if (state.creator.empty()) throw Refusal("NOT_FOUND");
    state.creator.clear();
    state.supportedFrom = state.supportedUntil = 0;
}
static void TakeReferral(Request& request) {
    auto& state = request.player.Edit<CommunityState>();
    // Unlike the creator, a referral is taken once; nothing here clears it again.
    if (!state.referral.empty()) throw Refusal("ALREADY_DONE");
    state.referral = KnownCode(request);
}

static Json Channels(ServerPlayer& player) {
    Json list = Json::List();
    for (auto& channel : player.realm.content.Read("social/list.json")["list"].Items())
        if (channel["enabled"].Bool())
            list.Add(Json::Object("id", channel["id"], "isClaimed",
                                  player.Get<CommunityState>().claimedChannels.Contains(channel["id"].Int())));
    return list;
}
// Whether somebody really follows is between them and the channel.
static void ClaimChannel(Request& request) {
    int id = request["id"].Int();
    Json channel = request.realm.content.Row("social/list.json", "list", ToText(id));
    // A channel that is switched off is refused like an unknown one, in keeping with Channels,
    // which doesn't list it.
    if (!channel["enabled"].Bool()) throw Refusal("NOT_FOUND");
    auto& claimed = request.player.Edit<CommunityState>().claimedChannels;
    if (claimed.Contains(id)) throw Refusal("ALREADY_DONE");
    // Ids are never taken out again here, so a channel that is switched off and later on again
    // doesn't pay twice.
    claimed.Add(id);
    Purse::Grant(request.player, ResourceType::Gold, channel["gemReward"].Int());
}

static Subject community("community", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        home["player"].Set("creatorCode", CreatorOf(player));
        home["player"].Set("referral", player.Get<CommunityState>().referral);
        Json channels = Channels(player);
        // The client is told of an active event only while at least one channel is enabled.
        home.Set("subEvent", Json::Object("isActive", channels.Count() > 0, "list", channels));
    });
    on.Request("AddCreatorCode", SupportCreator);
    on.Request("RemoveCreatorCode", EndSupport);
    on.Request("PromotionCode", TakeReferral);
    on.Request("ClaimSubscriptionItem", ClaimChannel);
});
