/*
 * Fills two popups, one for a main resource of the player's primary world and one for the day's
 * rubies. The ruby numbers are static session data rather than part of the popup, so they outlast
 * its closing. RefreshData sends the request, OnGetBattleRubyMeta hands a good answer to SetData,
 * and SetData redraws the popup if it is open. OnFrame moves the countdown and asks again once it
 * has run out.
 */
#include "game/hud/HoveringResources.h"

#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/Producer.h"
#include "game/world/grid/World.h"

FIELDS(HoveringMainResourceInfo, BASE(HoveringPopup), titleIcon, icons, title, current, max, rate, oil, coin)
FIELDS(HoveringRubyResourceInfo_RubyResourceData, amount, dailyLimit, resetIn)
FIELDS(HoveringRubyResourceInfo, BASE(HoveringPopup), dailyRubyGainedText, dailyResetInText, refreshTimer)

static std::string Grouped(int64_t amount) { return GameUtility::NumberToString(amount); }

// ---- Gold and oil

Ptr<HoveringMainResourceInfo> HoveringMainResourceInfo::Init(ResourceType type) {
    // There are only two cases: a type other than Cash is shown as oil, read from
    // ResourceType::Flowers.
    bool isGold = type == ResourceType::Cash;
    auto resource = isGold ? ResourceType::Cash : ResourceType::Flowers;
    title->SetKey(isGold ? "gold_storage" : "oil_storage");
    title->SetColor(Color::Parse(isGold ? "#FFCF00" : "#9747FF"));
    auto home = Player::PrimaryWorld();
    auto held = home->GetResourceContainer(resource);
    current->SetText(Grouped(held->current()));
    max->SetText(Grouped(held->maximum()));
    int64_t perHour = 0;
    // Adds up the hourly yield of the producers of this resource; one with isCreate() set adds
    // nothing.
    for (auto* producer : home->GetBuildings<Velmo::Producer>())
        if (producer->resourceType() == resource && !producer->isCreate())
            perHour += producer->levelData()->productionRate;
    rate->SetText(Beside(Grouped(perHour), Words("per_hour")));
    titleIcon->SetSprite(Database::Sprites()->GetResourceSmall(resource));
    auto& pictures = isGold ? coin : oil;
    // The shorter list is the limit, so a surplus icon keeps the sprite it had.
    for (int i = 0; i < std::min(icons.Count(), pictures.Count()); i++) icons[i]->SetSprite(pictures[i]);
    return this;
}

// ---- Rubies

Ptr<HoveringRubyResourceInfo> HoveringRubyResourceInfo::Init() { return Refresh(); }
Ptr<HoveringRubyResourceInfo> HoveringRubyResourceInfo::Refresh() {
    dailyRubyGainedText->SetText(Format("{0}/{1}", data->amount, data->dailyLimit));
    ShowReset();
    return this;
}
static int64_t SecondsToReset() {
    // Rounds up, so 0 means the moment has come: 1 ms left gives 1000 / 1000 = 1, 1001 ms gives 2,
    // and 0 ms gives 999 / 1000 = 0. A past moment is held at 0.
    int64_t left = HoveringRubyResourceInfo::data->resetInTime.UnixMilliseconds() - TimeHelper::GameTimestamp();
    return std::max<int64_t>(0, (left + 999) / 1000);
}
void HoveringRubyResourceInfo::ShowReset() {
    dailyResetInText->SetText(TimeUtility::SecondsToReadableTime(SecondsToReset()));
}
void HoveringRubyResourceInfo::OnGetBattleRubyMeta(HandledNetworkResponse& response) {
    if (response.IsSuccessfull) SetData(New<RubyResourceData>(response.GetData<RubyResourceData>()));
}
void HoveringRubyResourceInfo::SetData(const Shared<HoveringRubyResourceInfo_RubyResourceData>& newData) {
    data = newData;
    // Turns the span into a fixed moment, before Refresh reads it. The span is counted from now,
    // so the data must have just arrived.
    data->resetInTime = DateTime::FromUnixMilliseconds(TimeHelper::GameTimestamp() + ::ToLong(data->resetIn));
    isRequesting = false;
    if (Instance && Instance->IsOpen) Instance->Refresh();
}
void HoveringRubyResourceInfo::RefreshData() {
    if (isRequesting) return;
    auto connector = Network::Connector();
    // Without a connector the flag stays false, so a later call can try again.
    isRequesting = bool(connector);
    if (connector) connector->Send("GetBattleRubyMeta");  // answered as a push, so nobody has to wait
}
void HoveringRubyResourceInfo::OnCreated() {
    HoveringPopup::OnCreated();
    // The first popup stays the Instance; a later one removes itself.
    if (Instance) return Object()->Destroy();
    Instance = this;
}
void HoveringRubyResourceInfo::OnFrame() {
    HoveringPopup::OnFrame();
    if (!IsOpen) return;
    refreshTimer += Time::Delta();
    if (refreshTimer < RefreshTime) return;
    // Subtracting keeps the remainder, so at 1.02 the next round starts from 0.02 and the
    // countdown doesn't drift.
    refreshTimer -= RefreshTime;
    ShowReset();
    if (SecondsToReset() == 0) RefreshData();
}
