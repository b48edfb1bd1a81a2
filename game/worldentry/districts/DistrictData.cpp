/*
 * Builds districts and their missions from JSON, lays the player's progress over them and works
 * out what is open. The constructors read the fixed definitions, and ApplyProgress then fills in
 * stars, loot and claimed milestones by matching ids. RefreshAttackState comes last, since it
 * derives the locks and the district's state from the stars. It looks at one district alone;
 * opening the next one is left to DistrictLogic.
 */
#include "game/worldentry/districts/DistrictData.h"

#include "game/core/events/EventManager.h"
#include "game/ui/localization/Words.h"

ENUM(DistrictState, Locked, Unlocked, Minimal, Full)
FIELDS(DistrictAttackData, districtID, id, progress, stars, wavesCleared, totalWaves, honeyStolen, flowersStolen,
       isDefensiveMission, showLine, lockType, levelReq, nodesReq, isLocked, claimed)
FIELDS(DistrictData, state, id, name, desc, buildID, buildTime, avatarid, index, income, attackData, defenseData,
       collectedMilfIDs)
FIELDS(DistrictsResponse, districts)

// ---- From the campaign's definitions and the player's progress -----------------------------------------------------

static void Require(const Json& json, const char* key) {
    // The message carries the whole object, so the entry at fault can be told from the text.
    if (!json.Has(key)) throw Error(Format("The campaign's data lack \"{0}\": {1}", key, json.Write()));
}

DistrictAttackData::DistrictAttackData(const Json& json) {
    Require(json, "id");
    id = json["id"].Text();
    showLine = json["showLine"].Int();
    lockType = json["lockType"].Text();
    Json required = json["nodeReq"];
    // A single requirement may come as a bare number: 56 becomes the list {"56"}, so IsOpen has to
    // deal with lists alone.
    if (required.IsNumber()) nodesReq.Add(ToText(required.Int()));
    for (auto& node : required.Items()) nodesReq.Add(node.Text());
}

static int StarsOf(float progress) { return progress >= 100 ? 3 : progress >= 75 ? 2 : progress >= 50 ? 1 : 0; }

// The required keys are checked before the first field is written, so an object that lacks one
// leaves the node as it was.
void DistrictAttackData::ApplyProgress(const Json& json) {
    for (const char* key : {"isLocked", "progress", "claimedRewards"}) Require(json, key);
    isLocked = json["isLocked"].Bool();
    progress = json["progress"].Float();
    claimed = json["claimedRewards"].Bool();
    // The present value is passed as the default, so an absent key keeps what is there.
    wavesCleared = json["wavesCleared"].Int(wavesCleared);
    totalWaves = json["totalWaves"].Int(totalWaves);
    stars = json["stars"].Int(StarsOf(progress));
    honeyStolen = json["honeyStolen"].Long(honeyStolen);
    flowersStolen = json["flowersStolen"].Long(flowersStolen);
}

static List<Shared<DistrictAttackData>> ReadNodes(const Json& list, bool isDefense) {
    List<Shared<DistrictAttackData>> nodes;
    for (auto& each : list.Items())
        Guard("a mission of the campaign", [&] {
            // If the constructor throws, Add is not reached and no half-read node enters the list.
            nodes.Add(New<DistrictAttackData>(each));
            nodes.Last()->isDefensiveMission = isDefense;
        });
    return nodes;
}

DistrictData::DistrictData(const Json& json) {
    for (const char* key : {"id", "name", "avatarid"}) Require(json, key);
    id = json["id"].Text();
    name = json["name"].Text();
    avatarid = json["avatarid"].Int();
    index = json["index"].Int();
    attackData = ReadNodes(json["attackData"], false);
    defenseData = ReadNodes(json["defenseData"], true);
}

std::string DistrictData::Name() const { return Words(name); }
std::string DistrictData::Description() const { return Words(desc); }

static void ApplyStates(const List<Shared<DistrictAttackData>>& nodes, const Json& states) {
    // States whose id fits no node are passed over, and nodes without a state keep their defaults.
    for (auto& [id, state] : states.Members())
        for (auto& node : nodes)
            if (node->id == id) Guard("a mission's progress", [&, &state = state] { node->ApplyProgress(state); });
}

void DistrictData::ApplyProgress(const Json& json) {
    ApplyStates(attackData, json["attackData"]);
    ApplyStates(defenseData, json["defenseData"]);
    Json milestones = json["claimedMilestones"];
    // The data count milestones from 1 and the list from 0: number 3 is stored as 2.
    for (auto& number : milestones.Items()) OnAddCollectedMilestone(number.Int() - 1);
}
void DistrictData::OnAddCollectedMilestone(int index) {
    if (!collectedMilfIDs.Contains(index)) collectedMilfIDs.Add(index);
}

// ---- What is open --------------------------------------------------------------------------------------------------

// Whether the attacks that a node asks for were won: all of them, or one.
static bool IsOpen(const DistrictAttackData& node, const Set<std::string>& won) {
    if (node.nodesReq.Empty()) return true;
    int satisfied = 0;
    for (auto& id : node.nodesReq) satisfied += won.Contains(id);
    // With nodesReq {"56", "57"} and only 56 won, satisfied is 1: "hard" asks for 2 and stays
    // shut, any other lockType opens.
    return satisfied >= (node.lockType == "hard" ? node.nodesReq.Count() : 1);
}

void DistrictData::RefreshAttackState() {
    // A district without attacks counts as passed, so it does not block the one after it; no event
    // is sent for it.
    if (attackData.Empty()) {
        state = DistrictState::Minimal;
        return;
    }
    // Both sets must be complete before the locks are set, as a node may ask for one that stands
    // later in the list. Only attacks enter `won`, so a defence cannot open anything.
    Set<std::string> won, required;
    for (auto& node : attackData) {
        if (node->stars > 0) won.Add(node->id);
        for (auto& id : node->nodesReq) required.Add(id);
    }
    int perfect = 0, total = attackData.Count() + defenseData.Count();
    for (auto* nodes : {&attackData, &defenseData})
        for (auto& node : *nodes) {
            perfect += node->stars == 3;
            node->isLocked = !IsOpen(*node, won);
        }
    // The first attack is open whatever it requires, otherwise the district could have no way in.
    attackData.First()->isLocked = false;
    // Passed means that an attack was won which no other attack requires, the end of a path. If 57
    // requires 56, winning 56 is not enough, but winning 57 is.
    bool passed = attackData.Find([&](auto& node) { return node->stars > 0 && !required.Contains(node->id); });
    // Full needs three stars on every attack and defence. If neither case holds, the state keeps
    // its former value.
    if (perfect == total)
        state = DistrictState::Full;
    else if (passed)
        state = DistrictState::Minimal;
    EventManager::TriggerEvent(
        GameEvent::DistrictAttackUpdate,
        Json::Object("District", id, "Perfect", perfect, "Total", total, "Unlocked", state >= DistrictState::Minimal));
}
