/*
 * Plays three kinds of event games: a dice board with a card game inside, a few paid rolls per
 * period, and battles against waves that cost coins. DiceIn, GemRollsIn and WavesIn each return a
 * copy of the player's state, brought up to the present run or period. Requests check and change
 * that copy and must write it back, or the change is lost; the Meta functions read the stored
 * state, so writing comes before them. A wave battle goes from Begin to either Withdraw or End,
 * and GiveLeftRewards hands out what was reached but not claimed.
 */
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/subjects/Events.h"
#include "server/subjects/Gear.h"
#include "server/subjects/Items.h"

// Live events that are games of their own: the board with dice, and the waves that land on the player's shore.

static Json Given(const Json& item) { return Json::Object("item", item["itemId"], "amount", item["amount"]); }

// ---- The dice ------------------------------------------------------------------------------------------------------

struct DrawnCard {
    std::string itemId;
    int amount = 0;
    int picked = 0;  // the slot that was turned over
    // Together with itemId it tells which card of the deck this is, see Draw.
    bool notify = false;
};
struct DiceState {
    int64_t run = 0;  // when it began
    // The position counts from 1, so its field on the board is at position - 1.
    int position = 1, rolls = 0;
    bool isDouble = false;  // the next prize counts twice
    bool isBonusOpen = false;
    int64_t bonusStartedAt = 0;
    List<DrawnCard> cards;
};
FIELDS(DrawnCard, itemId, amount, picked, notify)
FIELDS(DiceState, run, position, rolls, isDouble, isBonusOpen, bonusStartedAt, cards)

static constexpr const char* diceEvent = "gem_dice_roll_event";

// Compares the stored run with the present one and notes the new one in the same step. A new run
// starts at the first field with no rolls made, but a double that wasn't used stays, like the
// cards. Nothing is stored here.
static DiceState DiceIn(ServerPlayer& player, const EventRun& run) {
    DiceState state = player.Get<DiceState>();
    if (std::exchange(state.run, run.start) == run.start) return state;
    state.position = 1;  // a game of cards that was won stays
    state.rolls = 0;
    return state;
}
Json DiceRolls::Meta(ServerPlayer& player, const EventRun& run) {
    DiceState state = DiceIn(player, run);
    return Json::Object("currentPosition", state.position, "rolls", state.rolls, "totalCards", state.cards.Count(),
                        "bonus",
                        Json::Object("active", state.isBonusOpen, "startedAt", ToText(state.bonusStartedAt), "cards",
                                     ToJson(state.cards)));
}

// Tickets and gold are never mixed: with 3 tickets where 5 are needed, the tickets stay and the
// full price is taken in gold. A golden roll costs gold even if there are tickets.
static void PayRoll(ServerPlayer& player, const Json& rules, bool isGolden) {
    int tickets = rules["ticketsNeeded"].Int();
    std::string ticket = rules["token"].Text();
    if (isGolden)
        Purse::Take(player, ResourceType::Gold, rules["doublePrice"].Int());
    else if (Purse::Items(player, ticket) >= tickets)
        Purse::TakeItems(player, ticket, tickets);
    else
        Purse::Take(player, ResourceType::Gold, rules["price"].Int());
}

static Json Roll(Request& request) {
    ServerPlayer& player = request.player;
    EventRun run = Events::Running(player, diceEvent);
    const Json& rules = run.rules;
    DiceState state = DiceIn(player, run);
    if (Home::HeadquartersLevel(player) < rules["minHq"].Int()) throw Refusal("REQUIREMENT_MISSING");
    // The cards have to be finished first, since landing on another bonus field would clear them.
    if (state.isBonusOpen) throw Refusal("NOT_ALLOWED");
    if (rules["limitActive"].Bool() && state.rolls >= rules["rollLimit"].Int()) throw Refusal("LIMIT_REACHED");
    bool isGolden = request["double"].Bool();
    PayRoll(player, rules, isGolden);

    // Both boards share one position; the golden roll only changes which prizes lie there.
    Json board = rules[isGolden ? "gold" : "basic"]["rewards"];
    int value = request.realm.dice.Range(1, 7);
    state.rolls++;
    // Goes round the board: on 20 fields, a 5 from position 18 gives (17 + 5) % 20 + 1 = 3.
    state.position = (state.position - 1 + value) % board.Count() + 1;
    Json prize = Given(board[state.position - 1]);
    std::string item = prize["item"].Text();
    if (item == "DOUBLE_PRIZE") {
        // Waits for the next real prize; further double or bonus fields in between don't use it
        // up.
        state.isDouble = true;
    } else if (item == "BONUS_GAME") {
        state.isBonusOpen = true;
        state.bonusStartedAt = player.Now();
        state.cards.Clear();
    } else {
        // The doubled amount is set in the prize itself, so it is both granted below and shown in
        // the answer.
        if (std::exchange(state.isDouble, false)) prize.Set("amount", 2 * prize["amount"].Int());
        // Two free spins at 5 tickets a roll become 10 tickets.
        if (item == "FREE_SPINS")  // told as rolls, given as tickets
            Events::Give(player, rules["token"].Text(), prize["amount"].Int() * rules["ticketsNeeded"].Int());
        else
            Purse::GrantItem(player, item, prize["amount"].Int());
    }
    // Has to come before Meta, which reads the stored state and would otherwise tell the old
    // position.
    player.Edit<DiceState>() = state;
    return Json::Object("value", value, "item", prize, "meta", DiceRolls::Meta(player, run));
}

// The cards that weren't drawn yet lie in an order that nobody knows. The first prize whose cards are together is won.
static Json Draw(Request& request) {
    ServerPlayer& player = request.player;
    EventRun run = Events::Running(player, diceEvent);
    DiceState state = DiceIn(player, run);
    // The slot says only which back was turned over. It has no influence on the card, but must be
    // new and within the deck.
    int slot = request["index"].Int();
    Json deck = run.rules["cards"];
    if (!state.isBonusOpen) throw Refusal("NOT_ALLOWED");
    if (slot < 0 || slot >= deck.Count()) throw Refusal("INVALID_REQUEST");
    if (state.cards.Any([&](auto& card) { return card.picked == slot; })) throw Refusal("ALREADY_DONE");

    // Takes one card off a copy of the deck for each that was drawn, so equal cards go one at a
    // time. As each drawn card holds its own slot and the chosen one is still free, at least one
    // card is left to draw from.
    List<DrawnCard> left = FromJson<List<DrawnCard>>(deck);
    for (auto& drawn : state.cards) {
        auto same = left.Find([&](auto& card) { return card.itemId == drawn.itemId && card.notify == drawn.notify; });
        if (same) left.RemoveAt(int(same - left.Data()));
    }
    DrawnCard card = left[request.realm.dice.Range(0, left.Count())];
    card.picked = slot;
    state.cards.Add(card);
    Json answer = Json::Object("item", ToJson(card));
    // Counts by item alone, including the card just drawn; cards that differ in notify still
    // belong together. The amount that is won is that of the last card.
    int together = state.cards.CountOf([&](auto& each) { return each.itemId == card.itemId; });
    if (together >= run.rules["cardsNeeded"].Int()) {
        state.isBonusOpen = false;
        state.cards.Clear();
        Json prize = Purse::GrantItem(player, card.itemId, card.amount);
        Gear::Raise(player, prize, 5);  // as the cards show it
        answer.Set("rewardItem", prize);
    }
    player.Edit<DiceState>() = state;
    return answer;
}

// ---- A few rolls a day ---------------------------------------------------------------------------------------------

struct GemRollState {
    // Also the index of the next roll in the rules, where its price and best prize stand.
    int rolls = 0;
    int64_t resetAt = 0;
};
// By event key, as several events share this code.
struct GemRollStates {
    Map<std::string, GemRollState> events;
};
FIELDS(GemRollState, rolls, resetAt)
FIELDS(GemRollStates, events)

static GemRollState GemRollsIn(ServerPlayer& player, const EventRun& run) {
    GemRollState state = player.Get<GemRollStates>().events.Get(run.key, {});
    // Periods are cut from 1970, not from the first roll: with a reset of 86400 seconds it comes
    // at midnight UTC, even if the first roll was at 23:00. A stored state whose time has passed
    // counts as zero rolls. The length must be above zero, as it divides.
    int64_t period = run.rules["rollReset"].Long() * 1000, now = player.Now();
    return state.resetAt > now ? state : GemRollState{0, now - now % period + period};
}
Json GemRolls::Meta(ServerPlayer& player, const EventRun& run) {
    GemRollState state = GemRollsIn(player, run);
    return Json::Object("currentRoll", state.rolls, "maxRolls", run.rules["maxRolls"], "resetAt", state.resetAt);
}

// An event that names a chest draws from it. The others give item 92 in half the cases and one of
// the other prizes, with equal chances, in the rest.
static Json DrawPrize(ServerPlayer& player, const Json& rules, int best) {
    if (std::string chest = rules["itemId"].Text(); !chest.empty()) return Items::DrawFrom(player, chest);
    Random& dice = player.realm.dice;
    if (dice.Value() < 0.5f) {
        float part = dice.Value();
        // Squaring makes big prizes rare, and a tenth of the best is the least. With a best of
        // 1000, a part of 0.5 gives 250, while 0.2 would give 40 and is raised to 100.
        return Purse::GrantItem(player, "92", std::max(best / 10, ToInt(std::ceil(float(best) * part * part))));
    }
    Json others = rules["others"], other = others[dice.Range(0, others.Count())];
    return Purse::GrantItem(player, other["itemId"].Text(), other["amount"].Int());
}
static Json RollGems(Request& request, const std::string& key) {
    ServerPlayer& player = request.player;
    EventRun run = Events::Running(player, key);
    GemRollState state = GemRollsIn(player, run);
    if (Home::HeadquartersLevel(player) < run.rules["minHq"].Int()) throw Refusal("REQUIREMENT_MISSING");
    // This also keeps the index below within the list, so the rules need a row for each of
    // maxRolls.
    if (state.rolls >= run.rules["maxRolls"].Int()) throw Refusal("LIMIT_REACHED");
    Json roll = run.rules["items"][state.rolls], items = Json::List();
    Purse::Take(player, ResourceType::Gold, roll["price"].Int());
    state.rolls++;
    player.Edit<GemRollStates>().events.Set(key, state);
    items.Add(DrawPrize(player, run.rules, roll["best"].Int()));
    return Json::Object("event", GemRolls::Meta(player, run), "items", items);
}

// ---- The waves -----------------------------------------------------------------------------------------------------

struct WaveState {
    int64_t run = 0;
    // May lie above the refill limit, as bought coins are added on top.
    int coins = 0;
    int64_t coinsAt = 0;  // a free coin grows since then, unless there are enough
    // Each is raised by itself, so the two may come from different battles.
    int bestWave = 0, bestTime = 0;
    int64_t fightsUntil = 0;  // at the latest; 0: nobody attacks
    List<int> claimed;        // waves
};
struct WaveStates {
    Map<std::string, WaveState> events;
};
FIELDS(WaveState, run, coins, coinsAt, bestWave, bestTime, fightsUntil, claimed)
FIELDS(WaveStates, events)

static void Keep(ServerPlayer& player, const EventRun& run, const WaveState& state) {
    player.Edit<WaveStates>().events.Set(run.key, state);
}
// Brings the coins up to now without storing anything. A run the player hasn't touched yet starts
// with full coins and nothing reached or claimed.
static WaveState WavesIn(ServerPlayer& player, const EventRun& run) {
    Json coins = run.rules["coins"];
    int most = coins["refillLimit"].Int();
    // At least a second, as it divides below.
    int64_t time = std::max<int64_t>(1, coins["refillTime"].Long()) * 1000, now = player.Now();
    WaveState state = player.Get<WaveStates>().events.Get(run.key, {});
    if (state.run != run.start) state = {run.start, most, now};
    // Only whole steps are counted and the clock moves on by just those. With a coin every 10
    // minutes, 1 coin of 5 and 25 minutes passed, there are 3 coins and the 5 minutes left over
    // count for the next.
    if (int64_t grown = (now - state.coinsAt) / time; state.coins < most) {
        state.coins = int(std::min<int64_t>(most, state.coins + grown));
        state.coinsAt += grown * time;
    }
    // While there are enough, the clock stays at now. Without this, the first coin spent would
    // come back at once from the time spent waiting with a full purse.
    if (state.coins >= most) state.coinsAt = now;
    return state;
}
Json WaveEvents::Meta(ServerPlayer& player, const EventRun& run) {
    WaveState state = WavesIn(player, run);
    Json coins = run.rules["coins"], rewards = Json::List();
    int missing = coins["refillLimit"].Int() - state.coins;
    int64_t time = coins["refillTime"].Long() * 1000;
    for (auto& reward : run.rules["waveRewards"].Items())
        rewards.Add(Json::Object("wave", reward["wave"], "claimed", state.claimed.Contains(reward["wave"].Int())));
    return Json::Object("points", 0, "challangePrice", 1, "bestTime", state.bestTime, "bestWave", state.bestWave,
                        "inGracePeriod", run.InGrace(player.Now()), "waveRewards", rewards, "coins",
                        Json::Object("current", state.coins, "max", coins["refillLimit"], "restoreAt",
                                     missing > 0 ? state.coinsAt + time : 0, "fullRestoreAt",
                                     missing > 0 ? state.coinsAt + missing * time : 0));
}

// Finds nothing for a mission that belongs to no such event. Begin, Withdraw and End then do
// nothing, so they can be called for other missions too.
static std::optional<EventRun> EventWith(ServerPlayer& player, const std::string& mission) {
    for (auto& run : Events::OfGroup(player, "defense"))
        if (run.rules["missionId"].Text() == mission) return run;
    return std::nullopt;
}
void WaveEvents::Begin(ServerPlayer& player, const std::string& mission) {
    auto run = EventWith(player, mission);
    if (!run) return;
    if (!run->Runs(player.Now())) throw Refusal("EVENT_HAS_ALREADY_ENDED");
    WaveState state = WavesIn(player, *run);
    if (state.coins < 1) throw Refusal("NOT_ENOUGH_RESOURCES");
    // The coin is paid at the start; Withdraw is the way to get it back.
    state.coins--;
    Json battle = player.realm.content.Read("missions/defense/" + mission + ".json");
    // The mission's time limit bounds the wait: if End never comes, IsFighting turns false at this
    // time and the run can be paid.
    state.fightsUntil = player.Now() + battle["timeLimit"].Long() * 1000;
    Keep(player, *run, state);
}
void WaveEvents::Withdraw(ServerPlayer& player, const std::string& mission) {
    auto run = EventWith(player, mission);
    if (!run) return;
    WaveState state = WavesIn(player, *run);
    // Zero means that no battle is open, so a second call can't return a second coin.
    if (!state.fightsUntil) return;
    state.coins++;
    state.fightsUntil = 0;
    Keep(player, *run, state);
}
bool WaveEvents::IsFighting(ServerPlayer& player, const EventRun& run) {
    WaveState state = player.Get<WaveStates>().events.Get(run.key, {});
    return state.run == run.start && state.fightsUntil > player.Now();
}
Json WaveEvents::End(ServerPlayer& player, const std::string& mission, int waves, int seconds) {
    auto run = EventWith(player, mission);
    // Tests what is stored, since WavesIn would quietly make a new state for a run in which no
    // battle was begun.
    if (!run || player.Get<WaveStates>().events.Get(run->key, {}).run != run->start) return {};
    WaveState state = WavesIn(player, *run);
    state.bestWave = std::max(state.bestWave, waves);
    state.bestTime = std::max(state.bestTime, seconds);
    state.fightsUntil = 0;
    Keep(player, *run, state);
    // Wave and time share one number so that the board sorts by wave first: wave 12 and 345
    // seconds give 1,200,345. The time is capped so that it can't spill over into the waves.
    Events::Score(player, *run, state.bestWave * int64_t(100'000) + std::min(state.bestTime, 99'999));
    // Settle goes through the runs that have a progress, and this makes one if there is none.
    Events::Join(player, *run);  // pays one that has ended meanwhile
    Json meta = Meta(player, *run);
    Events::Tell(player, run->key, meta);
    return meta;
}

static void BuyCoins(Request& request, const std::string& key) {
    ServerPlayer& player = request.player;
    EventRun run = Events::Running(player, key);
    int amount = request.Amount("amount", 1000);
    Json packs = run.rules["coins"]["prices"];
    for (auto& pack : packs.Items())
        if (pack["amount"].Int() == amount) {
            Purse::Take(player, ResourceType::Gold, pack["price"].Int());
            // Read before adding, so that coins grown until now are counted in. If the pack lifts
            // them over the limit, none grow until enough are spent.
            WaveState state = WavesIn(player, run);
            state.coins += amount;
            Keep(player, run, state);
            return;
        }
    throw Refusal("NOT_FOUND");
}
static Json ClaimWave(Request& request, const std::string& key) {
    ServerPlayer& player = request.player;
    // Claims are taken in the time of grace too, when battles no longer begin.
    EventRun run = Events::Paying(player, key);
    WaveState state = WavesIn(player, run);
    int wave = request["wave"].Int();
    Json rewards = run.rules["waveRewards"];
    for (auto& reward : rewards.Items()) {
        if (reward["wave"].Int() != wave) continue;
        if (state.bestWave < wave) throw Refusal("REQUIREMENT_MISSING");
        if (state.claimed.Contains(wave)) throw Refusal("ALREADY_DONE");
        state.claimed.Add(wave);
        Keep(player, run, state);
        Purse::GrantItem(player, reward["itemId"].Text(), reward["amount"].Int());
        return Json::Object("item", Given(reward));
    }
    throw Refusal("NOT_FOUND");
}

// Grants and returns what was reached but not claimed, and marks it as claimed, so a second call
// gives nothing. Telling the player is left to PayRun.
Json WaveEvents::GiveLeftRewards(ServerPlayer& player, const EventRun& run) {
    WaveState state = WavesIn(player, run);
    Json given = Json::List(), rewards = run.rules["waveRewards"];
    for (auto& reward : rewards.Items())
        if (int wave = reward["wave"].Int(); wave <= state.bestWave && !state.claimed.Contains(wave)) {
            state.claimed.Add(wave);
            given.Add(Purse::GrantItem(player, reward["itemId"].Text(), reward["amount"].Int()));
        }
    Keep(player, run, state);
    return given;
}

static void AddWaves(Subject& on, const std::string& name, const std::string& key) {
    on.Request(name + "/BuyCoins", [key](Request& request) { BuyCoins(request, key); });
    on.Request(name + "/ClaimReward", [key](Request& request) { return ClaimWave(request, key); });
    on.Request(name + "/GetLeaderboard", [key](Request& request) {
        // Takes apart the number that End puts together.
        auto told = [](int64_t value) { return Json::Object("wave", value / 100'000, "time", value % 100'000); };
        return Events::Leaders(request, Events::Find(request.player, key), told);
    });
}

static Subject eventGames("event games", [](Subject& on) {
    on.Request("GemDiceRollEvent/Roll", Roll);
    on.Request("GemDiceRollEvent/Draw", Draw);
    for (auto [name, key] : {std::pair("GemRollEvent", "gem_roll_event"),
                             {"HalloweenRollEvent", "halloween_roll_event"},
                             {"XmasRollEvent", "xmas_roll_event"}})
        on.Request(std::string(name) + "/Roll", [key = key](Request& request) { return RollGems(request, key); });
    AddWaves(on, "DefenseEvent", "defense_event");
    AddWaves(on, "ZombieDefenseEvent", "zombie_defense_event");
});
