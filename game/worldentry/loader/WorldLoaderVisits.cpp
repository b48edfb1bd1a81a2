/*
 * Opens bases outside of matchmaking: visits to other players, sandbox battles on stored maps or
 * edited layouts, build mode and raids. A visit sets the origin flags, stores its parameters
 * through LoadVisit, loads the owner's skins and then the base, and OnVisitDataReady fills in the
 * settings and ends the request. The worlds kept on the device skip the network: a step handed to
 * BuildLater reads the map and puts it into the battle's commonJson. Fields such as visitMethod,
 * specialId and layoutEditorMap carry the parameters between the steps, so they must be set before
 * the load starts.
 */
#include "game/account/Analytics.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/war/AllianceWarBoard.h"
#include "game/alliance/war/UIWindowAllianceWar.h"
#include "game/boot/GameLogic.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/RaidContainer.h"
#include "game/data/player/Player.h"
#include "game/data/records/VillageDocuments.h"
#include "game/events/tournament/BoardScene.h"
#include "game/events/tournament/UISoloTournamentWindow.h"
#include "game/hud/VisitUI.h"
#include "game/market/SkinLogic.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/worlds/WorldManager.h"

using SoloTournament::BoardScene;

static constexpr const char* VisitOfAnybody = "GetUserMap";

// ---- Other players' bases ------------------------------------------------------------------------------------------

void WorldLoader::StayAtOrigin() {
    auto& visit = *Battle();
    // Depends on the origin flags still being those set for this load, as they decide below which
    // board is set up again. Each board is first checked for being there, since it may have been
    // unloaded.
    visit.Manager()->EndBattleWithoutCombat();
    AllianceWar::lastReplayClicked = "";
    if (visit.isAllianceWarAttack && SceneLoader::SceneIsLoaded(AllianceWarScene::SceneName))
        AllianceWarScene::SetThingsThatNeedToBeSet();
    if (visit.isSoloTournamentAttack && BoardScene::Instance) BoardScene::SetThingsThatNeedToBeSet();
}

void WorldLoader::LoadVisit(const std::string& method, const std::string& squadWarId, const std::string& playerId,
                            bool isScout, std::function<void()> show) {
    // RequestVisit takes no arguments and reads these fields later, so they are stored before
    // DoLoading. A method other than VisitOfAnybody also tells OnVisitDataReady that the visit
    // came from a board.
    visitMethod = method;
    visitId = playerId;
    _squadWarId = squadWarId;
    HudManager::Instance->Visit->isScout = isScout;
    DoLoading([this] { RequestVisit(); }, {}, std::move(show), StayAtOrigin, true, false, false);
}
static void SetOrigin(CombatHelper& visit, bool isAllianceWar, bool isSoloTournament) {
    // Both flags are written each time, so none is left over from the previous battle.
    visit.isAllianceWarAttack = isAllianceWar;
    visit.isSoloTournamentAttack = isSoloTournament;
}
void WorldLoader::OnVisit(const std::string& playerId, bool isScout, bool showTraps) {
    // A wish of the caller, not a permission: MaySeeTraps still has to agree once the base is
    // there. The two visits from a board pass true and leave the decision to that check.
    _showTraps = showTraps;
    SetOrigin(*Battle(), false, false);
    LoadVisit(VisitOfAnybody, "", playerId, isScout, [] { Battle()->CreateWorld(); });
}
void WorldLoader::OnVisitTournament(const std::string& squadWarId, const std::string& playerId, bool isScout) {
    _showTraps = true;
    SetOrigin(*Battle(), true, false);
    LoadVisit("AllianceWar/Scout", squadWarId, playerId, isScout, [this] { OnVisitTournamentDataRetrieved(); });
}
void WorldLoader::OnVisitTournamentDataRetrieved() {
    // The window and the board go in the step that shows the base, not when the visit is asked
    // for, so the player can still return to them until then.
    if (auto war = GameUI::GetWindow<UIWindowAllianceWar>()) war->Close();
    AllianceWarScene::UnloadScene();
    Battle()->CreateWorld();
}
void WorldLoader::VisitSoloTournament(const std::string& playerId, bool isScout) {
    _showTraps = true;
    SetOrigin(*Battle(), false, true);
    LoadVisit("SoloTournament/Scout", "", playerId, isScout, [] {
        // As with the alliance war, the window and the board are left just before the world is
        // created.
        if (auto tournament = GameUI::GetWindow<SoloTournament::UISoloTournamentWindow>()) tournament->Close();
        BoardScene::Unload();
        Battle()->CreateWorld();
    });
}

void WorldLoader::RequestVisit() {
    BeginRequest();
    // The base is requested from within this callback, so the skins are loaded by the time it is
    // built. The load number drops the callback if the player has started another load meanwhile.
    auto onSkins = [this, load = loadNumber_] {
        if (load == loadNumber_)
            Network::HandledRequest()->RequestVisit(visitMethod, _squadWarId, visitId,
                                                    ForThisLoad(&WorldLoader::OnVisitDataReady));
    };
    GameLogic::Instance()->SkinLogic->LoadOtherEquippedItems(visitId, Bound(this, onSkins));
}

// Traps are a secret of the family, and of those who fight the same war.
static bool MaySeeTraps(const CombatHelper& visit, const MultiplayerVillageDataJson& base) {
    // Without a family there are no traps to see, and in a solo tournament they stay hidden even
    // from family members.
    if (!Player::hasFamily() || !base.user || visit.isSoloTournamentAttack) return false;
    // An ordinary visit asks whether the owner is in the player's family. In a war it is
    // registration that counts, so a registered opponent's traps are shown though he belongs to
    // another family.
    if (!visit.isAllianceWarAttack) return bool(Player::Family()->GetMemberById(base.user->id));
    auto war = AllianceWar::WarData();
    return war && war->PlayerIsRegistered(base.user->id);
}
void WorldLoader::OnVisitDataReady(HandledNetworkResponse& response) {
    auto visit = Battle();
    if (response.IsSuccessfull && response.responseObject.IsObject()) {
        // Holds for the solo tournament too: its method also differs from VisitOfAnybody, so both
        // kinds of board visit use the alliance war world.
        if (visitMethod != VisitOfAnybody) WorldManager::Instance->SetActiveWorldById(WorldId::AllianceWar);
        visit->SetCommonJson<MultiplayerVillageDataJson>(response.responseObject);
        SaveLandNFTPlayer(response.responseObject);
        auto base = visit->visitJson();
        // With invalid positions the visit ends here, before the settings are made and without
        // EndRequest.
        if (!base->AllBuildingPositionsAreValid()) {
            SystemMessages::AddWarningMessage(Words("error_invalid_building_data"));
            return GoHome();
        }
        // Built from scratch and assigned as a whole below, so settings that came with the answer
        // don't survive. A visit gets a field of 46 by 46 and a combat time of 180.
        WorldSettingsData settings;
        settings.sizeWidth = settings.sizeHeight = 46;
        settings.isVisit = true;
        settings.combatTime = 180;
        settings.isAllianceWarAttack = visit->isAllianceWarAttack;
        settings.isSoloTournamentAttack = visit->isSoloTournamentAttack;
        // Needs both the wish and the right: a family member's base visited with showTraps false
        // gives false, and so does a stranger's with showTraps true.
        settings.isAllianceVisit = _showTraps && MaySeeTraps(*visit, *base);
        base->settings = settings;
        GameplayAnalytics::LogCustomAction("Player", "Visited");
    }
    // Without its window a board would go, too: it stays when its base can't be seen.
    if (response.IsSuccessfull || visitMethod == VisitOfAnybody) GameUI::CloseAllWindows(false);
    EndRequest(response.IsSuccessfull, response.errorMessage());
}

// ---- Worlds that this device keeps ---------------------------------------------------------------------------------

void WorldLoader::RequestSandbox(const std::string& id, bool fromDistrictView, bool completelyNewRaid) {
    // The map is looked up by these two fields in a later step, so they must be set before the
    // load starts.
    specialId = id;
    completelyNew = completelyNewRaid;
    if (fromDistrictView) Velmo::Game::Instance->UISingleton->CloseDistricts(false);
    LoadLocalBattle([this] { RequestCustomWorldFromServer(); });
}
void WorldLoader::RequestCustomWorldFromServer() {
    BuildLater(3, [this] { OnCustomMapDataReady(); });
}
void WorldLoader::OnCustomMapDataReady() {
    // LoadById yields the map as JSON text, the same form as an edited layout, so both share one
    // handler.
    OnBattleCheckMapDataReady(Database::Raids()->LoadById(specialId, completelyNew));
}

void WorldLoader::RequestBattleCheck(const std::string& map) {
    // The layout itself is kept as text. Unlike the sandbox, this path looks nothing up in the
    // database.
    layoutEditorMap = map;
    LoadLocalBattle([this] { RequestWorldLayoutBattleCheck(); });
}
void WorldLoader::RequestWorldLayoutBattleCheck() {
    BuildLater(3, [this] { OnBattleCheckMapDataReady(layoutEditorMap); });
}
void WorldLoader::OnBattleCheckMapDataReady(const std::string& json) {
    // The settings can be changed just after this call, because it creates the object that they
    // belong to.
    Battle()->SetCommonJson<MultiplayerVillageDataJson>(Json::Parse(json));
    Battle()->commonJson->settings.combatType = CombatType::Multiplayer;
    // Sandbox maps and layout checks both end up with this mark, whatever their JSON says.
    Battle()->commonJson->settings.isSandbox = true;
}

static Shared<RaidVillageDataJson> ReadMap(const std::string& id, bool completelyNew) {
    // An empty id means a new, blank map, so the database isn't asked. Callers get an object in
    // either case and can write to its settings at once.
    if (id.empty()) return New<RaidVillageDataJson>();
    return New<RaidVillageDataJson>(
        FromJson<RaidVillageDataJson>(Json::Parse(Database::Raids()->LoadById(id, completelyNew))));
}

void WorldLoader::RequestBuild(const std::string& id, bool layoutEditor) {
    specialId = id;
    _layoutEditor = layoutEditor;
    // Build mode belongs to neither board, so flags of an earlier war or tournament visit are
    // cleared.
    SetOrigin(*Battle(), false, false);
    DoLoading([this] { RequestLocalBuild(); }, {}, [] { Battle()->CreateWorld(); }, {}, true, false, false);
}
void WorldLoader::RequestLocalBuild() {
    BuildLater(1, [this] { OnRequestLocalBuildMode(); });
}
void WorldLoader::OnRequestLocalBuildMode() {
    // Passes true here instead of the completelyNew field, which RequestBuild doesn't set and
    // which may stem from an earlier sandbox.
    auto layout = ReadMap(specialId, true);
    if (specialId.empty()) {
        // A blank map has no stored settings, so it gets a field of 90 by 90, the standard win
        // condition and a combat time of 180. A stored map keeps its own values and is just marked
        // as a raid.
        layout->settings.sizeWidth = layout->settings.sizeHeight = 90;
        layout->settings.winCondition = CombatWinCondition::Standard;
        layout->settings.combatTime = 180;
    } else {
        layout->settings.combatType = CombatType::Raid;
    }
    layout->settings.isBuildMode = true;
    layout->settings.isBuildModeForLayout = _layoutEditor;
    // Assigned directly, since ReadMap has already made the typed object; SetCommonJson is for raw
    // JSON.
    Battle()->commonJson = layout;
}

void WorldLoader::RequestRaidFromServer() {
    // Despite the method's name, the map comes from the local raid database through ReadMap.
    BuildLater(1, [this] { OnRequestRaidReady(); });
}
void WorldLoader::OnRequestRaidReady() {
    // Reads specialId and completelyNew as they were last stored. With an empty id this yields a
    // blank raid.
    auto raid = ReadMap(specialId, completelyNew);
    raid->settings.combatType = CombatType::Raid;
    // Overrides what the stored map says, so a map saved in build mode is still played as a raid.
    raid->settings.isBuildMode = false;
    raid->settings.specialIdentifier = specialId;
    Battle()->commonJson = raid;
}
