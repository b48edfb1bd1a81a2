/*
 * Gathers the battle log page by page, toggles favourites and prepares a recorded battle to be
 * shown again. RequestBattleLogs asks for the page at a kind's offset in Indices; Sync merges a
 * page that has come into logs and then raises onLogChanged. Clear empties the lists and the
 * offsets together, so that the next request begins at the start. For a replay, OnReplay must fill
 * the combat helper before the simulation world is built, which is the order Replay follows.
 */
#include "game/social/BattleLogManager.h"

#include "engine/platform/Device.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/player/Player.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(BattleLogInfo, attack, defense, success, totalAttack, totalDefense)
FIELDS(BattleLogManager, json, logLimit, logs, replayData, replayJson, Indices)
OPERATIONS(BattleLogManager, Clear, SyncStored, Replay)

static bool IsAttack(const std::string& kind) {
    // Checked against both kinds, so that a mistyped one throws instead of being taken for
    // defence.
    if (kind != BattleLogManager::Attack && kind != BattleLogManager::Defense)
        throw Error("there is no battle log of the kind \"" + kind + "\"");
    return kind == BattleLogManager::Attack;
}

// ---- What is here --------------------------------------------------------------------------------------------------

int BattleLogInfo::Count(const std::string& kind) const { return IsAttack(kind) ? attack.Count() : defense.Count(); }
int BattleLogInfo::Total(const std::string& kind) const { return IsAttack(kind) ? totalAttack : totalDefense; }
List<Shared<BattleLogData>> BattleLogInfo::Get(const std::string& kind) const {
    // A new list on each call: a caller may filter it without touching the log, but the entries in
    // it are shared with the log.
    List<Shared<BattleLogData>> entries;
    for (int i = 0; i < Count(kind); i++) entries.Add(Get(i, kind));
    return entries;
}
Shared<BattleLogData> BattleLogInfo::Get(int index, const std::string& kind) const {
    if (IsAttack(kind)) return attack[index];
    return defense[index];
}

void BattleLogManager::Clear() {
    logs->attack.Clear();
    logs->defense.Clear();
    // If the offsets stayed, the next request would skip the pages just cleared. The totals are
    // left alone until the next Sync.
    Indices = {{Attack, 0}, {Defense, 0}};
}
void BattleLogManager::RequestBattleLogs(bool force, const std::string& kind) {
    int& next = Indices[kind];
    // With a total of 45 and a limit of 20, pages are asked for at 0, 20 and 40, and at 60 no
    // more. Until a first page has come the total is 0, so the first request has to be forced.
    if (force || next < logs->Total(kind))
        Network::Connector()->RequestBattleLogs(logLimit, next, kind, engine::Device::applicationVersion);
    next += logLimit;
}
// A page may come twice when the player goes back and forth between the tabs.
template <class T>
static void AddNew(List<Shared<T>>& known, const List<Shared<T>>& page) {
    // An entry whose id is known is dropped and the older object stays, so views that hold it keep
    // the right one. New entries go to the end.
    for (auto& entry : page)
        if (!known.Any([&](auto& one) { return one->id == entry->id; })) known.Add(entry);
}
void BattleLogManager::Sync(const Json& told) {
    auto page = FromJson<BattleLogInfo>(told);
    // Leaves before the totals are touched; a failed page could bring them back to 0 and so stop
    // further requests.
    if (!page.success) return;
    AddNew(logs->attack, page.attack);
    AddNew(logs->defense, page.defense);
    // Replaced, not added up, since the page tells the whole number on the server.
    logs->totalAttack = page.totalAttack;
    logs->totalDefense = page.totalDefense;
    onLogChanged.Raise();
}

// ---- Favourites ----------------------------------------------------------------------------------------------------

static int Favorites(const BattleLogInfo& logs, const std::string& kind) {
    int count = 0;
    // Adds 1 for a marked entry and 0 for another, among the loaded pages.
    for (auto& entry : logs.Get(kind)) count += entry->favorite;
    return count;
}

// Whoever waits for the result marks the entry, before the listeners hear of it.
Result<bool> BattleLogManager::FavoriteAsync(std::string id, std::string kind, bool value) {
    // Taking a mark away is not limited. With three marked, a fourth is refused here without
    // asking the server.
    if (value && Favorites(*logs, kind) >= MostFavorites) {
        SystemMessages::AddWarningMessage(Words(kind + "_favorites_list_is_full", MostFavorites, MostFavorites));
        return Result<bool>::Done(false);
    }
    Result<bool> result;
    auto onAnswer = [this, id, kind, value, result](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) {
            SystemMessages::AddWarningMessage(answer.errorMessage());
            return result.Complete(false);
        }
        int kept = answer.responseObject["favorites"].Int();  // others may stand on pages that aren't here
        result.Complete(true);
        if (value) SystemMessages::AddMessage(Words("added_to_" + kind + "_favorites_list", kept, MostFavorites));
        onFavoriteChanged.Raise(id, value);
    };
    Network::HandledRequest()->RequestToggleFavorite(id, kind, value, Bound(this, onAnswer));
    return result;
}

// ---- Replays -------------------------------------------------------------------------------------------------------

void BattleLogManager::OnReplay(const std::string& text, const Shared<MultiplayerUserJson>& attacker,
                                int attackerHqLevel, const Shared<MultiplayerUserResources>& loot) {
    Json file = Json::Parse(text, "replay");
    replayData = New<BattleReplayData>(FromJson<BattleReplayData>(file));
    auto& replay = *replayData->data;
    auto& village = *replay.village;
    village.attacker = attacker;
    village.attackerHqLevel = attackerHqLevel;
    village.lootResources = loot;
    // The helper is given just the village and the settings, so what else it needs from the replay
    // is copied into the village first.
    village.other = replay.other;
    replay.settings.isBattleReplay = true;
    village.reply = file["data"].Write();
    auto battle = Player::Combat()->Helper;
    battle->SetCommonJson<BattleReplayVillageDataJson>(ToJson(village));
    battle->commonJson->settings = replay.settings;
}

void BattleLogManager::Replay() {
    auto attacker = New<MultiplayerUserJson>();
    attacker->avatar = "21002";
    // Fills the helper now; the world is built from it later, when the loader calls build.
    OnReplay(replayJson, attacker, -1, New<MultiplayerUserResources>());
    auto build = [] { Player::Combat()->Helper->CreateCombatSimulationWorld(); };
    Managers::WorldLoader()->DoLoading({}, {}, build, {}, false, false, false);
}
