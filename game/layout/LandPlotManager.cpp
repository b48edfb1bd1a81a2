/*
 * Keeps the decorations on the land plots in step with the server and with the world on show. The
 * same plot objects serve the home and visited worlds, so a change of world resets them and fills
 * them from records: the player's own from homeLandPlotsDatas, another player's from a request.
 * Placing a decoration goes in steps: a selection starts, a preview moves between free plots, and
 * confirming sends the request while the preview stays. decorationItemIdMap tells which plot holds
 * which item and is filled only from records and successful answers.
 */
#include "game/layout/LandPlotManager.h"

#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/player/Player.h"
#include "game/data/records/VillageDocuments.h"
#include "game/hud/HomeControls.h"
#include "game/hud/UIInventoryDecorations.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/LandPlot.h"
#include "game/world/grid/World.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/worlds/WorldManager.h"

FIELDS(UnlockCost, gold, ruby)
FIELDS(UnlockCostData, common, legendary)
FIELDS(GetLandDecorationsResponse, userId, landPlots)
FIELDS(UpgradeLandDecorationResponse, decorationId, decorationType, level)
FIELDS(SetLandDecorationResponse, decorationType, level)
FIELDS(LandPlotManager)

// ---- The plots of the world that is shown --------------------------------------------------------------------------

void LandPlotManager::CollectPlots() {
    // Keeps the plots it has unless the list is empty or one of them is gone. Ids count within a
    // rarity: common, legendary, common get 0, 0, 1, so a plot is known only by id and rarity
    // together.
    if (!landPlots.Empty() && !landPlots.Contains(nullptr)) return;
    for (auto* list : {&landPlots, &commonLandPlots, &legendaryLandPlots}) list->Clear();
    for (auto* plot : WorldManager::Instance->Object()->GetAllBelow<LandPlot>(true)) {
        auto& alike = plot->IsLegendary() ? legendaryLandPlots : commonLandPlots;
        plot->SetLevel(1, false);
        plot->SetLandPlotId(alike.Count());
        alike.Add(plot);
        landPlots.Add(plot);
    }
}
// Leaves the plots reset and the item map empty, so LoadLandPlotsData has to follow wherever
// decorations are to be seen.
void LandPlotManager::LoadLandPlots(Ptr<World> world) {
    if (!EnableLandPlots) {
        for (auto* list : {&landPlots, &commonLandPlots, &legendaryLandPlots}) list->Clear();
        return;
    }
    CollectPlots();
    WorldSettingsData settings = WorldSettingsData::Current();
    int usual = WorldSettingsData::DefaultMultiplayer().sizeWidth;  // a longer field lies where they would be
    bool isRoom = settings.sizeWidth <= usual && settings.sizeHeight <= usual;
    for (auto& plot : landPlots) {
        plot->Object()->SetActive(isRoom);
        if (world && plot->world() != world) {
            // Must use the old world, so it comes before SetWorld; otherwise the plot's events
            // would go on reaching the world it left.
            if (plot->world()) plot->onEvent.RemoveDispatcher(&plot->world()->onEvent);
            plot->onEvent.AddDispatcher(&world->onEvent);
            plot->SetWorld(world);
        }
        plot->ResetLandPlot();
    }
    decorationItemIdMap.Clear();
}
// Expects CollectPlots to have run, as ids are positions in the two lists. Records that point
// outside them are skipped, which is all of them once LoadLandPlots has found land plots switched
// off.
void LandPlotManager::LoadLandPlotsData(const List<LandPlotDataJson>& records) {
    decorationItemIdMap.Clear();
    for (auto& record : records) {
        int id = record.landPlotId;
        bool isLegendary = record.type == "legendary" && id < legendaryLandPlots.Count();
        auto& plots = isLegendary ? legendaryLandPlots : commonLandPlots;
        if (id < 0 || id >= plots.Count()) continue;
        auto plot = plots[id];
        plot->SetUnlocked(true);
        if (record.decorationId.empty()) continue;
        plot->SetLandDecoration(record.decorationType, record.level);
        plot->DecorationItemId = record.decorationId;
        decorationItemIdMap.Set(record.decorationId, plot);
    }
}
// Rebuilds the stored records from the plots on show, so it's right only while those are the
// player's own. Locked plots get no record, and a bare one has an empty decorationId.
void LandPlotManager::SaveLandPlotsData() {
    homeLandPlotsDatas.Clear();
    for (auto& plot : landPlots) {
        if (!plot || !plot->IsUnlocked()) continue;
        LandPlotDataJson record;
        record.landPlotId = plot->LandPlotId();
        record.type = plot->Rarity();
        if (plot->IsOccupied()) {
            record.decorationId = plot->DecorationItemId;
            record.decorationType = plot->LandDecoration()->Id();
            record.level = plot->LandDecorationLevel();
        }
        homeLandPlotsDatas.Add(record);
    }
}

static bool IsLandReady() {
    auto loader = Managers::WorldLoader();
    return (!loader || loader->LoadingFinishedForReal) && WorldManager::Instance && WorldManager::Instance->IsLoaded;
}
// Both arguments are taken by value, because the routine waits and may run on after the caller's
// own are gone.
Routine LandPlotManager::LoadLandDecorations(Ref<World> world, Shared<VillageBaseJson> villageData) {
    co_await Until(IsLandReady);
    auto home = As<HomeDataJson>(villageData);
    // Until it's set below, isHomeWorld still tells of the world before this one. On leaving home
    // the plots are recorded now, as LoadLandPlots resets them and the way back is drawn from
    // these records.
    if (home)
        homeLandPlotsDatas = home->landPlots;
    else if (isHomeWorld)
        SaveLandPlotsData();
    bool isLeft = Velmo::Game::Instance->isHomeWorld != (home != nullptr);  // while the land was loaded
    if (isLeft) co_return;
    LoadLandPlots(world);
    if (!EnableLandPlots) co_return;
    isHomeWorld = home != nullptr;
    if (home) {
        LoadLandPlotsData(homeLandPlotsDatas);
    } else if (auto visited = As<MultiplayerVillageDataJson>(villageData); visited && visited->user) {
        std::string owner = visited->user->id;
        auto take = [this, owner](HandledNetworkResponse& answer) {
            // By the time this arrives the player may be home, and a visited player's records must
            // not land on his own plots.
            if (!answer.IsSuccessfull || isHomeWorld) return;
            auto land = answer.GetData<GetLandDecorationsResponse>();
            if (land.userId == owner) LoadLandPlotsData(land.landPlots);
        };
        // An attacker doesn't wait for the decorations: his time runs.
        HandledNetworkAsyncRequests::SendAside("GetLandDecorations", New<DataPacket>(Json::Object("userId", owner)),
                                               Bound(this, take));
    }
}

// The player came home, where everything stands as it was left.
void LandPlotManager::OnWorldChanged(WorldSettingsData settings) {
    if (!settings.isHomeWorld || isHomeWorld) return;
    // Set at once, so a repeated event doesn't start a second routine and a visited player's late
    // answer is refused.
    isHomeWorld = true;
    StartRoutine(ShowHomeAgain());
}
Routine LandPlotManager::ShowHomeAgain() {
    co_await Until(IsLandReady);
    // LoadLandDecorations may have cleared the flag during the wait, when the player left again.
    if (!isHomeWorld) co_return;
    LoadLandPlots(Player::PrimaryWorld());
    LoadLandPlotsData(homeLandPlotsDatas);
}

// An answer may have been lost with the connection.
void LandPlotManager::CatchUp(const List<LandPlotDataJson>& records) {
    // At home the plots are newer than the stored records, so these are refreshed before the
    // comparison.
    if (isHomeWorld) SaveLandPlotsData();
    auto isShown = [&](const LandPlotDataJson& record) {
        return homeLandPlotsDatas.Any([&](auto& own) {
            return own.landPlotId == record.landPlotId && own.type == record.type &&
                   own.decorationId == record.decorationId && (own.decorationId.empty() || own.level == record.level);
        });
    };
    // Equal counts and no unknown record mean nothing was missed, and the plots aren't reset
    // needlessly. With 2 stored and 3 received, all are loaded anew.
    if (records.Count() == homeLandPlotsDatas.Count() && !records.Any([&](auto& record) { return !isShown(record); }))
        return;
    homeLandPlotsDatas = records;
    // Away from home the new records are only kept; ShowHomeAgain draws them later.
    if (!isHomeWorld) return;
    if (isSelecting) UIHomePlacementConfirm::ForceCancel();
    LoadLandPlots(Player::PrimaryWorld());
    LoadLandPlotsData(homeLandPlotsDatas);
}

// ---- Requests ------------------------------------------------------------------------------------------------------

// Each is answered by what happens to the plots, or by the reason why nothing does.
static void Ask(LandPlotManager& manager, const char* request, const Json& fields,
                std::function<void(HandledNetworkResponse&)> onSuccess, std::function<void()> onFailure = {}) {
    auto answered = [onSuccess, onFailure](HandledNetworkResponse& answer) {
        if (answer.IsSuccessfull) return onSuccess(answer);
        if (onFailure) onFailure();
        SystemMessages::AddMessage(answer.errorMessage());
    };
    Network::Ask(request, fields, Bound(&manager, answered));
}
static Json Address(const LandPlot& plot) {
    return Json::Object("landPlotId", plot.LandPlotId(), "type", plot.Rarity());
}

void LandPlotManager::LoadUnlockCostData(const std::string& json) {
    Json prices = Json::Parse(json);
    // Text that isn't a JSON object doesn't replace prices already loaded.
    if (prices.IsObject() || !unlockCostData) unlockCostData = New<UnlockCostData>(FromJson<UnlockCostData>(prices));
}
Shared<UnlockCost> LandPlotManager::GetUnlockCost(Ptr<LandPlot> plot) const {
    if (!unlockCostData) return nullptr;
    bool isLegendary = plot->IsLegendary();
    auto& prices = isLegendary ? unlockCostData->legendary : unlockCostData->common;
    int unlocked =
        (isLegendary ? legendaryLandPlots : commonLandPlots).CountOf([](auto& one) { return one->IsUnlocked(); });
    // The price depends on how many plots of that rarity are unlocked, and the last one goes on
    // applying: with 3 prices, 1 unlocked plot gives prices[1] and 5 give prices[2].
    return prices.Empty() ? nullptr : prices[std::min(unlocked, prices.Count() - 1)];
}
void LandPlotManager::UnlockLandPlot(Ptr<LandPlot> plot) {
    Ref<LandPlot> wanted = plot;
    Ask(*this, "UnlockLand", Address(*plot), [wanted](auto&) {
        if (!wanted) return;
        wanted->SetUnlocked(true);
        wanted->Select(true);
    });
}

void LandPlotManager::Forget(Ptr<LandPlot> plot) {
    // The id is the key, so the entry goes before the id is cleared.
    decorationItemIdMap.Remove(plot->DecorationItemId);
    plot->DecorationItemId.clear();
}
void LandPlotManager::RemoveLandDecoration(Ptr<LandPlot> plot, std::function<void(bool)> resultCallback) {
    // resultCallback isn't called for a bare plot, so a caller can't count on it.
    if (!plot->IsOccupied()) return;
    Ref<LandPlot> emptied = plot;
    auto tell = [resultCallback](bool success) {
        if (resultCallback) resultCallback(success);
    };
    auto onSuccess = [this, emptied, tell](auto&) {
        if (emptied) {
            emptied->SetLandDecoration(nullptr, 0);
            Forget(emptied);
            emptied->Select(true);
        }
        tell(true);
    };
    Ask(*this, "RemoveLandDecoration", Address(*plot), onSuccess, [tell] { tell(false); });
}
void LandPlotManager::RemoveDecorationItem(const std::string& itemId, std::function<void(bool)> resultCallback) {
    if (auto plot = GetLandPlotByDecorationItemId(itemId)) RemoveLandDecoration(plot, resultCallback);
}
void LandPlotManager::UpgradeLandDecoration(const Shared<DecorationItem>& decorationItem) {
    auto onSuccess = [this, decorationItem](HandledNetworkResponse& answer) {
        auto upgrade = answer.GetData<UpgradeLandDecorationResponse>();
        if (upgrade.decorationId.empty()) return;
        if (auto plot = GetLandPlotByDecorationItemId(upgrade.decorationId)) {
            plot->SetLandDecoration(upgrade.decorationType, upgrade.level);
            plot->Select(true);
        }
        // The item passed in may not be the inventory's object of that id, so the level is written
        // to both before listeners are told.
        decorationItem->level = upgrade.level;
        for (auto& owned : List(UIInventoryDecorations::decorationItems))
            if (owned->id == decorationItem->id) owned->level = upgrade.level;
        OnDecorationItemUpdated.Raise();
    };
    Ask(*this, "UpgradeLandDecoration", Json::Object("decorationId", decorationItem->id), onSuccess);
}

// ---- Choosing a plot for a decoration ------------------------------------------------------------------------------

bool LandPlotManager::StartLandPlotSelection(const std::string& itemId, Ptr<LandDecorationData> data, int level,
                                             std::function<void(bool)> resultCallback) {
    // Wherever this function returns false, nothing has been started and resultCallback is dropped
    // uncalled. After true it's called when the selection ends.
    if (!EnableLandPlots) return false;
    bool isLegendary = data->IsLegendary();
    // Rarity has to match exactly, so a common decoration finds no place even if legendary plots
    // are free; the message then says so.
    auto fits = [=](Ptr<LandPlot> plot) { return plot && plot->IsAvailable() && plot->IsLegendary() == isLegendary; };
    auto free = landPlots.Find(fits);
    if (!free) {
        bool hasOther = !isLegendary && legendaryLandPlots.Any([](auto& plot) { return plot->IsAvailable(); });
        SystemMessages::AddMessage(Words(hasOther ? "land_for_legendary" : "no_available_land"));
        return false;
    }
    Ref<LandPlot> first = *free;
    // OnEnvironmentSelected clears the selection fields, so whatever this sets off has to be over
    // before they are filled.
    Velmo::Environment::Deselect(false);
    selectingItemId = itemId;
    selectingData = data;
    selectingLevel = level;
    onSelectionResult = std::move(resultCallback);
    isSelectingLegendary = isLegendary;
    isSelecting = true;
    auto last = LandPlot::LastSelectedLandPlot();
    SelectLandPlot(fits(last) ? last : first.Get());
    return true;
}
void LandPlotManager::SelectLandPlot(Ptr<LandPlot> plot) {
    if (!isSelecting || !plot->IsAvailable() || plot->IsLegendary() != isSelectingLegendary) return;
    // Only one plot carries the preview: it leaves the old plot before it's set on the new one.
    if (selectingLandPlot) selectingLandPlot->SetLandDecoration(nullptr, 0);
    selectingLandPlot = plot;
    plot->SetLandDecoration(selectingData, selectingLevel);
    SimpleCamera::Instance->advanced->Play(CameraMovementSettings::To(plot->Object()));
    UIHomePlacementConfirm::Show(Bound(this, [this](bool yes) { OnConfirmed(yes); }));
}
void LandPlotManager::OnConfirmed(bool yes) {
    Ref<LandPlot> plot = selectingLandPlot;
    if (!plot) return;
    if (yes) {
        std::string item = selectingItemId;
        Json fields = Json::Object("landPlotId", plot->LandPlotId(), "decorationId", item, "type", plot->Rarity());
        // The request outlives the selection, whose fields EndLandPlotSelection clears at the end
        // of this function, so plot, item, data and level are copied for the answer.
        auto onSuccess = [this, plot, item, data = selectingData, level = selectingLevel](auto&) {
            if (!plot) return;
            if (!plot->LandDecoration()) plot->SetLandDecoration(data, level);  // the answer came late
            plot->DecorationItemId = item;
            decorationItemIdMap.Set(item, plot);
            OnDecorationItemUpdated.Raise();
        };
        // A refusal takes back the preview, which until then stood as if it were placed.
        Ask(*this, "SetLandDecoration", fields, onSuccess, [plot] {
            if (plot) plot->SetLandDecoration(nullptr, 0);
        });
    } else {
        plot->SetLandDecoration(nullptr, 0);
    }
    EndLandPlotSelection(yes);
}
// The player turned to something else: that stays selected, and the preview goes.
void LandPlotManager::OnEnvironmentSelected(Ptr<Velmo::Environment> environment) {
    if (!isSelecting) return;
    if (selectingLandPlot) selectingLandPlot->SetLandDecoration(nullptr, 0);
    // Emptied first, so that ending the selection doesn't select this plot over what the player
    // chose.
    selectingLandPlot = nullptr;
    UIHomePlacementConfirm::Hide();
    EndLandPlotSelection(true);
}
void LandPlotManager::EndLandPlotSelection(bool success) {
    selectingItemId.clear();
    selectingData = nullptr;
    selectingLevel = 0;
    isSelecting = isSelectingLegendary = false;
    // The selection is taken out and reset before the callback runs, so a callback that starts a
    // new one doesn't have it wiped.
    auto tell = std::exchange(onSelectionResult, {});
    if (Ref<LandPlot> plot = std::exchange(selectingLandPlot, {})) {
        LandPlot::SetLastSelected(plot);
        plot->Select(true);
    }
    if (tell) tell(success);
}

// ---- Questions -----------------------------------------------------------------------------------------------------

Ptr<LandPlot> LandPlotManager::GetLandPlotByDecorationItemId(const std::string& itemId) const {
    auto plot = itemId.empty() ? nullptr : decorationItemIdMap.Find(itemId);
    return plot ? *plot : Ref<LandPlot>();
}
bool LandPlotManager::IsDecorationItemPlaced(const std::string& itemId) const {
    return !itemId.empty() && decorationItemIdMap.Contains(itemId);
}
bool LandPlotManager::IsDecorationTypePlaced(int decorationType) const {
    auto data = As<LandDecorationData>(Database::Decorations()->GetDecoration(decorationType));
    if (!data) return false;
    // Looks at the plots themselves, so a decoration in preview counts here, while
    // IsDecorationItemPlaced waits for the server's answer.
    return (data->IsLegendary() ? legendaryLandPlots : commonLandPlots).Any([&](auto& plot) {
        return plot->LandDecoration() && plot->LandDecoration()->Id() == decorationType;
    });
}

// ---- Its life ------------------------------------------------------------------------------------------------------

void LandPlotManager::OnCreated() {
    // A second manager destroys itself before it takes the instance or listens to selections.
    if (Instance) return Object()->Destroy();
    Instance = this;
    Velmo::Environment::onSelected.AddListener(this, &LandPlotManager::OnEnvironmentSelected);
}
void LandPlotManager::OnFirstFrame() {
    Velmo::Game::Instance->OnWorldChanged.Add(this, &LandPlotManager::OnWorldChanged);
}
void LandPlotManager::OnDestroyed() {
    Velmo::Environment::onSelected.RemoveListener(this, &LandPlotManager::OnEnvironmentSelected);
}
