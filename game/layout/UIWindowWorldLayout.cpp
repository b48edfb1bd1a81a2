/*
 * Loads the player's layouts, keeps them in step with the home, and lets the player switch, copy,
 * edit or fight them. The window owns the records and the view reaches them through it, so answers
 * from the server can be stored while no view is open. Once loaded, the active layout is
 * overwritten from the buildings as they stand, and the others are compared with it. Switching
 * goes the other way: the active mark moves first, then the home is laid out from the newly active
 * record. Much of the code uses a slot number as an index, so the records must stay sorted by
 * slot.
 */
#include "game/layout/UIWindowWorldLayout.h"

#include "game/army/HeroesManager.h"
#include "game/basescreens/layouts/UIWindowLayoutHelp.h"
#include "game/basescreens/layouts/UIWindowLayoutInfoPopup.h"
#include "game/boot/GameLogic.h"
#include "game/characters/home/PathfindingJPS.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/BattleHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/VillageDocuments.h"
#include "game/hud/UIWindowValidate.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/LayoutHome.h"
#include "game/layout/MoveEffects.h"
#include "game/layout/WorldBuilder.h"
#include "game/layout/WorldPreviewPack.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/renderers/InfernalTowerRenderer.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/defence/SpecialDefences.h"
#include "game/world/grid/TilemapTexture.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/worlds/LandNFT.h"

FIELDS(UIWindowWorldLayout, BASE(UIWindow))
FIELDS(UIWorldLayoutView, BASE(UIView), buttonSetAsActive, buttonCopy, buttonEdit, buttonFightIt, buttonDownload,
       buttonCacelCopy, _priceFightIt, _groupBottomButton, _groupCancelCopy, listOfWorlds)
OPERATIONS(UIWorldLayoutView, OnEdit, OnSetAsActive, OnCopyLayout, OnCancleCopyLayout, OnButtonFightItClick, OnShare,
           OnDownLoad, OnHelpClick)

using Velmo::Building, Velmo::Environment;
using Entries = List<Shared<WorldBuilderData>>;

static void Warn(const std::string& key) { SystemMessages::AddWarningMessage(Words(key)); }
static Ptr<UIWindowWorldLayout> Window() { return GameUI::GetWindow<UIWindowWorldLayout>(); }
// Callers test the result for null, since an answer can arrive while no view exists.
static Ptr<UIWorldLayoutView> OpenView() { return Window()->ViewInstance<UIWorldLayoutView>(); }

// ---- The list of layouts -------------------------------------------------------------------------------------------

static void DerivePending(ServerMapLayout& layout, const Entries& all) {
    // Rebuilt from nothing each time. If all holds A, B and C and the layout has A and C, pending
    // ends up with B alone. A layout marked as finished just gets an empty list.
    layout.pendingPositions.Clear();
    if (layout.isLayoutFinishedSettig) return;
    // The entry is copied, so that changing a pending entry leaves the one in the active layout
    // alone.
    for (auto& entry : all)
        if (!layout.HasHashId(entry->uniqueId)) layout.pendingPositions.Add(New<WorldBuilderData>(*entry));
}
static Shared<ServerMapLayout> ActiveLayout(ServerLayouts& layouts) {
    // Not null even when nothing is loaded: the caller then gets a fresh, empty layout that isn't
    // part of the list. If no layout is marked active, the first one is taken.
    return layouts.main.Empty() ? New<ServerMapLayout>() : layouts.main[layouts.ActiveSlot()];
}

void UIWindowWorldLayout::Open() {
    if (isOpen()) return;
    Environment::Deselect(false);
    UIWindow::Open();
    // Layouts loaded earlier are used again without a request; only the home is read anew, since
    // buildings may have changed in the meantime.
    if (ServerDataLoaded) {
        TakeOverHome();
        return ContinueOpen();
    }
    auto answered = [this](HandledNetworkResponse& answer) { OnServerResponseForGetLayouts(answer); };
    Network::HandledRequest()->RequestMapLayouts(Bound(this, answered));
}
void UIWindowWorldLayout::View() { UIWindow::Open(); }
void UIWindowWorldLayout::RefreshForChanges() {
    // Before the first answer there are no records to compare with the home, so there is nothing
    // to refresh.
    if (!ServerDataLoaded) return;
    TakeOverHome();
    ContinueOpen();
}
void UIWindowWorldLayout::ContinueOpen() {
    if (auto view = ViewInstance<UIWorldLayoutView>()) view->OnContinueOpen();
}
void UIWindowWorldLayout::OnServerResponseForGetLayouts(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) {
        response.ShowErrorMessage();
        return Close();
    }
    // Set only after a successful answer. After a failure the window closes with this still false,
    // so the next Open asks the server again.
    ServerDataLoaded = true;
    serverLayoutData = New<ServerLayouts>(response.GetData<ServerLayouts>());
    auto& main = serverLayoutData->main;
    // Null entries and slots outside 0 to 2 go first, because the slot number is used as an index
    // later.
    main.RemoveAll([](auto& layout) { return !layout || layout->slot < 0 || layout->slot > 2; });
    for (int slot = 0; slot < 3; slot++) {
        // Fills the gaps so that each slot has a record. An answer with slots 0 and 2 gets one new
        // layout, for slot 1, with an empty id.
        if (main.Any([=](auto& layout) { return layout->slot == slot; })) continue;
        main.Add(New<ServerMapLayout>())->slot = slot;
    }
    Entries all = ActiveLayout(*serverLayoutData)->positions;
    for (auto& layout : main) DerivePending(*layout, all);
    // Keep and the view look records up by slot number as an index, so the list has to follow the
    // slots, whatever order the layouts arrived or were added in.
    main.SortBy([](auto& layout) { return layout->slot; });
    TakeOverHome();
    ContinueOpen();
}

// The active layout is the home as it stands now; the others lack what was built since they were saved, and lose what
// was taken away.
void UIWindowWorldLayout::TakeOverHome() {
    // Has to come first: what follows compares the layouts with activeWorld.
    CreateActiveWorld();
    auto active = ActiveLayout(*serverLayoutData);
    active->positions = activeWorld;
    for (auto& layout : serverLayoutData->main) {
        // Cleared before DerivePending, which would otherwise return early with an empty list and
        // hide buildings added since. Afterwards the mark is set again from the result: a layout
        // is finished exactly when nothing is pending.
        layout->isLayoutFinishedSettig = false;
        layout->positions.RemoveAll([](auto& entry) { return !UIWorldLayoutView::GetBuilding(entry->uniqueId); });
        DerivePending(*layout, activeWorld);
        layout->isLayoutFinishedSettig = layout->pendingPositions.Empty();
    }
    // The old level is read before the loop, which also changes the active layout. With the active
    // layout at 5 and the headquarters now at 6, layouts at 5 become 6 while one at 3 stays at 3.
    // Level 0 means that no headquarters was found, and then nothing changes.
    int before = active->hq_level, level = LayoutHome::HeadquartersLevel();
    for (auto& layout : serverLayoutData->main)  // what was meant for the headquarters stays so
        if (level && layout->hq_level >= before) layout->hq_level = level;
}
// Buildings without a root chunk are skipped. As the pending lists are derived from this list,
// such buildings don't appear there either.
void UIWindowWorldLayout::CreateActiveWorld() {
    activeWorld.Clear();
    for (auto& building : LayoutHome::Buildings())
        if (auto root = building->rootChunk())
            activeWorld.Add(New<WorldBuilderData>(root->id(), building->hashId(), building->State()));
}

// Position -1 marks a building that isn't placed; such entries are left out of what is sent to the
// server.
static Entries Placed(const Entries& layout) {
    return layout.Where([](auto& entry) { return entry->position != -1; });
}
// Puts an answered layout into its slot and shows it there.
static void Keep(const Shared<ServerMapLayout>& layout) {
    auto& layouts = *UIWorldLayoutView::ServerLayoutData();
    if (layout->slot < 0 || layout->slot >= layouts.main.Count()) return;
    // Stored before the pending list is derived, so that if this is the active layout, its new
    // positions are the ones compared against.
    layouts.main[layout->slot] = layout;
    DerivePending(*layout, ActiveLayout(layouts)->positions);
    auto view = OpenView();
    // The record is already in place here; without a view or a matching slot only the redraw is
    // left out.
    if (!view || layout->slot >= view->listOfWorlds.Count()) return;
    view->listOfWorlds[layout->slot]->UpdateData(layout);
    view->listOfWorlds[layout->slot]->OnRefreshLayout(layout->positions);
}
void UIWorldLayoutView::OnCreateWorldLayout(int slotId, const Entries& layout,
                                            std::function<void(bool)> callbackSaved) {
    // Captured by value, because the answer comes after this method has returned.
    auto answered = [slotId, callbackSaved](HandledNetworkResponse& answer) {
        bool isSaved = answer.IsSuccessfull;
        if (isSaved) {
            auto created = New<ServerMapLayout>(answer.GetData<ServerMapLayout>());
            // The slot that was asked for overrides the one in the answer, since Keep uses it as
            // the index.
            created->slot = slotId;
            Keep(created);
        } else {
            answer.ShowErrorMessage();
        }
        if (callbackSaved) callbackSaved(isSaved);
    };
    Network::HandledRequest()->RequestCreateLayout("main", slotId, Placed(layout), Bound(&*Window(), answered));
}
void UIWorldLayoutView::OnSaveWorldLayout(const std::string& id, const Entries& layout,
                                          std::function<void(bool)> callbackSaved) {
    auto answered = [callbackSaved](HandledNetworkResponse& answer) {
        bool isSaved = answer.IsSuccessfull;
        auto saved = isSaved ? answer.GetData<ServerLayouts>().layout : nullptr;
        // Unlike a newly created layout, a saved one is kept only if its id is already in the
        // list. Otherwise the local records stay as they are, though the callback still hears
        // true.
        if (saved && ServerLayoutData()->main.Any([&](auto& each) { return each->id == saved->id; })) Keep(saved);
        if (!isSaved) answer.ShowErrorMessage();
        if (callbackSaved) callbackSaved(isSaved);
    };
    Network::HandledRequest()->RequestMapSaveLayot(id, Placed(layout), Bound(&*Window(), answered));
}

// ---- Laying out the home -------------------------------------------------------------------------------------------

Shared<ServerLayouts> UIWorldLayoutView::ServerLayoutData() { return Window()->serverLayoutData; }
Ptr<::World> UIWorldLayoutView::World() { return Player::PrimaryWorld(); }

Ptr<Building> UIWorldLayoutView::GetBuilding(const std::string& uniqueId) {
    // A linear search by hashId through the home world. Null entries are skipped, and a match that
    // isn't a Building doesn't end the search. The result is null for a building that is gone,
    // which callers use to drop stale entries.
    for (auto& environment : World()->environments())
        if (environment && environment->hashId() == uniqueId)
            if (auto building = As<Building>(environment)) return building;
    return nullptr;
}
void UIWorldLayoutView::ReloadMap(const Entries& entries) {
    for (auto& entry : entries) {
        // Entries at -1 and entries whose building is gone are passed over: such a building is
        // neither moved nor hidden here.
        Ref<Building> building = entry->position == -1 ? nullptr : GetBuilding(entry->uniqueId);
        if (!building) continue;
        Vector3 place = building->Object()->LocalPosition();
        // Brings the building down to height 0 and keeps x and z; the next call puts it on its
        // cell.
        building->SetLocalPosition({place.x, 0, place.z});
        World()->Place(building, entry->position, false);
        MoveEffects::ResetRenderer(*building);
        building->Object()->SetActive(true);
        building->ActivateState(entry->state, false);
        // State 0 passes true, any other state false.
        if (auto tower = As<InfernalTowerRenderer>(building->renderer())) tower->ResetToNormalState(entry->state == 0);
    }
}
// Works on a copy of the list, so the loop stays valid even if placing a building changes the
// active layout's list. The entries themselves are still shared.
void UIWorldLayoutView::OnResetWorldLayout() { ReloadMap(Entries(ActiveLayout(*ServerLayoutData())->positions)); }

// After buildings changed their places silently.
static void RefreshGround() {
    auto home = UIWorldLayoutView::World();
    // The steps below run once for the whole layout, after the last building has its place, so
    // they see the final arrangement and not one in between. The path grid and the tile map may
    // not exist, hence the checks.
    if (PathfindingJPS::instance) PathfindingJPS::instance->CreateHomeGrid();
    if (TilemapTexture::Instance) TilemapTexture::Instance->StartTileMapAnimate(0);
    Managers::WorldBuilder()->CheckBarriers(home);
    MoveEffects::RefreshZone(*home);
}
void LayoutHome::LayOut() {
    // The cells are freed first. Otherwise buildings would be put down while the old arrangement
    // still holds cells that the new one needs, for instance when two buildings trade places.
    UIWorldLayoutView::World()->ClearOnlyChunks();
    UIWorldLayoutView::OnResetWorldLayout();
    RefreshGround();
}
// Obstacles, broken buildings and those not synchronized are left out, so they never enter
// activeWorld or a pending list.
List<Ref<Building>> LayoutHome::Buildings() {
    List<Ref<Building>> found;
    for (auto& environment : UIWorldLayoutView::World()->environments())
        if (auto building = As<Building>(environment);
            building && !building->IsObstacle() && !building->EnvironmentIsBroken() && building->isSynchronized())
            found.Add(building);
    return found;
}
// Returns 0 when no headquarters is among the buildings; TakeOverHome then leaves the layouts'
// levels alone.
int LayoutHome::HeadquartersLevel() {
    for (auto& building : Buildings())
        if (building->isHQ()) return building->level();
    return 0;
}

// ---- The active layout ---------------------------------------------------------------------------------------------

void UIWorldLayoutView::OnSetAsActive() {
    auto chosen = Chosen();
    if (!chosen) return;
    // A layout meant for a lower headquarters is refused before anything is sent: one at level 4
    // can't replace an active one at level 5, while equal levels pass.
    if (chosen->hq_level < ActiveLayout(*ServerLayoutData())->hq_level) {
        listOfWorlds[currentSlot]->BlinkHqLevel();
        return Warn("your_hq_level_not_compatible_with_this_layout");
    }
    // Kept in the window, where the answer's handler looks up which slot was meant. The home and
    // the active marks stay unchanged until then.
    Window()->setActiveSlot = currentSlot;
    Network::Connector()->RequestMapActivateLayout(chosen->id);
    // Until then nobody moves a building, which the answer would put elsewhere.
    if (auto wait = GameUI::ServerWait()) wait->BlockInput();
}
void UIWindowWorldLayout::OnReceivedSetAsActive(HandledNetworkResponse& response) {
    // Input comes back before the result is looked at, so a refused switch doesn't leave the
    // player locked out.
    if (auto wait = GameUI::ServerWait()) wait->EnableInput();
    if (response.IsSuccessfull && setActiveSlot >= 0)
        UIWorldLayoutView::OnReceivedSetAsActiveLayout();
    else if (!response.IsSuccessfull)
        response.ShowErrorMessage();
    // Reset whatever the result was, so that a further successful answer with no switch pending
    // does nothing.
    setActiveSlot = -1;
}
void UIWorldLayoutView::OnReceivedSetAsActiveLayout() {
    auto& layouts = *ServerLayoutData();
    // True only while the home is being laid out, so other code can tell this rearrangement from a
    // move by the player.
    isSettingActiveLayout = true;
    // The marks change before LayOut, which places the buildings of whichever layout is marked
    // active.
    for (auto& layout : layouts.main) layout->active = layout->slot == Window()->setActiveSlot;
    LayoutHome::LayOut();
    isSettingActiveLayout = false;
    if (auto view = OpenView()) {
        // Records and view slots are paired by index, so main needs at least as many entries as
        // the view has slots.
        for (int i = 0; i < view->listOfWorlds.Count(); i++) view->listOfWorlds[i]->UpdateData(layouts.main[i]);
        view->RefreshButtons();
    }
    SystemMessages::AddMessage(
        Words("layout_has_been_set_to_active", engine::WithoutTags(LayoutHome::NameOf(*ActiveLayout(layouts)))));
}

// ---- The view ------------------------------------------------------------------------------------------------------

Shared<ServerMapLayout> UIWorldLayoutView::Chosen() const {
    auto& main = ServerLayoutData()->main;
    // Null when nothing is selected or the slot has no record. Callers check for this, also after
    // a wait, as the selection can change in between.
    return currentSlot >= 0 && currentSlot < main.Count() ? main[currentSlot] : nullptr;
}
void UIWorldLayoutView::OnOpen() {
    UIView::OnOpen();
    RefreshButtons();
}
// Runs again after each load or refresh. The callbacks are assigned, not added to a list, so
// repeating it doesn't make a slot report twice.
void UIWorldLayoutView::Init() {
    auto& main = ServerLayoutData()->main;
    for (int i = 0; i < std::min(main.Count(), listOfWorlds.Count()); i++) {
        auto& slot = *listOfWorlds[i];
        slot.OnInit(main[i]);
        slot.callbackCopyed = Bound(this, [this](int target) { AskToCopyInto(target); });
        slot.callbackSelected = Bound(this, [this](bool isSelected, const Shared<ServerMapLayout>& layout) {
            OnSlotSelected(isSelected, layout);
        });
        slot.OnRefreshLayout(main[i]->positions);
    }
    RefreshButtons();
}
void UIWorldLayoutView::OpenFromEditor() {
    if (controller->IsSoftClosed) controller->SoftStateToggle(true);
    Init();
}
void UIWorldLayoutView::OnClose() {
    UIView::OnClose();
    WorldPreviewPack::OnManageView(false);
}
// The flag is static and would otherwise outlive the view.
void UIWorldLayoutView::OnDestroyed() { isSettingActiveLayout = false; }

void UIWorldLayoutView::OnSlotSelected(bool isSelected, const Shared<ServerMapLayout>& layout) {
    // Set before the loop, which spares the newly selected slot. After a deselection it is -1,
    // which is no slot number, so any slot still selected gets ZoomLayout.
    currentSlot = isSelected ? layout->slot : -1;
    for (auto& slot : listOfWorlds)
        if (slot->isSelected && slot->index != currentSlot) slot->ZoomLayout();
    RefreshButtons();
}
static void Allow(const Ref<UIButton>& button, bool allowed) {
    if (button) button->SetInteractionState(allowed, allowed ? 1 : 0.5f);
}
static Shared<LandNFT> OwnLand() {
    auto account = GameLogic::Instance()->AuthenLogic;
    return account ? account->landNFT() : nullptr;
}
// Without an account or land the rarity is Unknow, which GetFightPrice charges at the price for
// having no land.
static ELandRarity OwnRarity() { return OwnLand() ? OwnLand()->LandRarity() : ELandRarity::Unknow; }
void UIWorldLayoutView::RefreshButtons() {
    auto chosen = Chosen();
    bool hasBuildings = chosen && !chosen->positions.Empty();
    Allow(buttonEdit, chosen != nullptr);
    Allow(buttonCopy, hasBuildings);
    // Needs a layout with buildings that isn't active yet and has nothing pending, so a switch
    // can't leave known buildings without a place.
    Allow(buttonSetAsActive, hasBuildings && !chosen->active && chosen->isLayoutFinishedSettig);
    GameUtility::SafeActive(buttonFightIt, hasBuildings);
    GameUtility::SafeActive(buttonDownload, hasBuildings);
    int price = GetFightPrice(OwnRarity());
    // A price of 0, also the result when the prices aren't loaded, is shown as the word for free.
    GameUtility::SafeText(_priceFightIt, price > 0 ? ToText(price) : Words("free"));
    GameUtility::SafeActive(_groupBottomButton, !isCopying);
    GameUtility::SafeActive(_groupCancelCopy, isCopying);
}

void UIWorldLayoutView::OnEdit() {
    // Held as a shared record, so it remains valid for the editor after the controller has been
    // closed below.
    auto chosen = Chosen();
    if (!chosen) return;
    SimpleCamera::Instance->advanced->AbortAll();
    SimpleCamera::Instance->ShowHome();
    controller->Close();
    HudManager::Instance->SetMapLayoutTemplate();
    World()->EnableObjectUI(false, true, true);
    HudManager::Instance->MapLayout->OnInit(chosen);
}

// ---- Copying

void UIWorldLayoutView::OnCopyLayout() { CopyLayout(true); }
void UIWorldLayoutView::OnCancleCopyLayout() { CopyLayout(false); }
void UIWorldLayoutView::CopyLayout(bool on) {
    // Set before RefreshButtons, which swaps the usual button group for the cancel group according
    // to it.
    isCopying = on;
    for (auto& slot : listOfWorlds) slot->Copy(on);
    RefreshButtons();
}
void UIWorldLayoutView::AskToCopyInto(int slot) {
    auto answered = [this, slot](bool yes) {
        // The source is looked up when the player answers, not when the question is asked; if
        // nothing is selected by then, nothing is sent.
        auto source = Chosen();
        if (!yes || !source) return;
        Network::HandledRequest()->RequestMapCloneLayout(source->id, slot, &UIWorldLayoutView::OnCopied);
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("yes", "no", Words("copy_layout"), Words("copy_layout_question"),
                                                   Bound(this, answered), ValidationType::ValidationBlueButton, 0,
                                                   false, ValidationFontStyle::RajdhaniBold, true);
}
void UIWorldLayoutView::OnCopied(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    auto copy = response.GetData<ServerLayouts>().layout;
    if (!copy) return;
    // Stored before the view is looked for, so the copy isn't lost when the view was closed in the
    // meantime.
    Keep(copy);
    auto view = OpenView();
    if (!view || copy->slot < 0 || copy->slot >= view->listOfWorlds.Count()) return;
    // Copying ends first, so that the click below selects the new copy instead of being taken as
    // another copy target. A slot that is already selected isn't clicked again.
    view->CopyLayout(false);
    if (!view->listOfWorlds[copy->slot]->isSelected) view->listOfWorlds[copy->slot]->OnButtonClick();
}

// ---- Fighting against it

int UIWorldLayoutView::GetFightPrice(ELandRarity landRarity) const {
    auto config = Database::PlayerDatabase()->worldLayoutConfig;
    auto prices = config ? config->layout_editor : nullptr;
    // Without a configuration the fight costs nothing.
    if (!prices) return 0;
    switch (landRarity) {
        case ELandRarity::COMMON:
            return prices->fight_it_ruby_cost_common_nft;
        case ELandRarity::RARE:
            return prices->fight_it_ruby_cost_rare_nft;
        case ELandRarity::LEGENDARY:
            return prices->fight_it_ruby_cost_legendary_nft;
        default:
            return prices->fight_it_ruby_cost_none_nft;
    }
}
bool UIWorldLayoutView::CanBattleLayout() const {
    auto chosen = Chosen();
    // Walls and traps don't count as something to fight. A layout of 20 walls and 3 traps gives
    // false, and so does an empty one.
    return chosen && chosen->positions.Any([](auto& entry) {
        auto building = GetBuilding(entry->uniqueId);
        return building && !building->isTrap() && !building->isWall();
    });
}
void UIWorldLayoutView::OnButtonFightItClick() {
    if (!Chosen()) return;
    // Having exactly the price is enough: 10 rubies pay for a fight that costs 10.
    if (World()->marketRubyContainer.current() < GetFightPrice(OwnRarity())) return Warn("message_not_enough_ruby");
    if (!BattleHelper::HasArmy()) return;
    if (!CanBattleLayout()) return Warn("error_no_building_in_layout");
    Network::HandledRequest()->RequestBattleCheckLayout(ActiveLayout(*ServerLayoutData())->id,
                                                        Bound(this, &UIWorldLayoutView::OnBattleChecked));
}
static List<Shared<HeroInstanceInfo>> HeroesOnAltars() {
    List<Shared<HeroInstanceInfo>> heroes;
    // Takes each hero in ServerData along with its assigned altar; there is no filter for heroes
    // without one.
    for (auto& hero : Managers::Heroes()->ServerData) {
        auto record = heroes.Add(New<HeroInstanceInfo>());
        record->id = hero->id;
        record->level = hero->Level;
        record->altar = hero->assignedAltar;
    }
    return heroes;
}
void UIWorldLayoutView::OnBattleChecked(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    // Looked up again, because the selection may have changed while the request was under way.
    auto chosen = Chosen();
    if (!chosen) return;
    bool isHome = currentSlot == ServerLayoutData()->ActiveSlot(), isAllWall = false;
    // GetBuildingData asks the world whether a building fits. For a layout other than the active
    // one, the home's cells are freed first, so that the present arrangement doesn't get in the
    // way.
    if (!isHome) World()->ClearOnlyChunks();
    MultiplayerVillageDataJson village;
    village.settings.sizeWidth = village.settings.sizeHeight = 46;
    village.settings.winCondition = CombatWinCondition::Standard;
    village.settings.combatType = CombatType::Multiplayer;
    village.settings.combatTime = 180;
    village.settings.layoutEditor = true;
    village.mapName = Object()->name;
    village.buildings = GetMapBuildings(chosen->positions, isAllWall);
    village.capos = HeroesOnAltars();
    std::string map = ToJson(village).Write();
    // Puts the home back as the active layout has it. The village is already text by now, so this
    // can't alter it. A return added between the clearing and this line would leave the home
    // without its cells.
    if (!isHome) LayoutHome::LayOut();
    controller->Close();
    Managers::WorldLoader()->RequestBattleCheck(map);
}
List<BuildingDataJson> UIWorldLayoutView::GetMapBuildings(const Entries& entries, bool& isAllWall) const {
    List<BuildingDataJson> records;
    // An empty list counts as all walls. One entry that isn't a wall, or whose building is gone,
    // makes it false.
    isAllWall = true;
    for (auto& entry : entries) {
        bool isWall = false;
        if (auto record = GetBuildingData(entry, isWall)) records.Add(*record);
        isAllWall = isAllWall && isWall;
    }
    return records;
}
std::optional<BuildingDataJson> UIWorldLayoutView::GetBuildingData(const Shared<WorldBuilderData>& entry,
                                                                   bool& isWall) const {
    auto building = GetBuilding(entry->uniqueId);
    // Set before the early return, so a wall that can't be placed still counts as a wall.
    isWall = building && building->isWall();
    List<Ref<Chunk>> cells;
    // CanPlace also fills in the cells, the first of which gives the record its position. An entry
    // that doesn't fit is left out of the battle.
    if (!building || !World()->CanPlace(building, entry->position, cells)) return {};
    BuildingDataJson record;
    record.id = building->id();
    record.uniqueId = building->hashId();
    record.position = cells.First()->id();
    record.horizontal = cells.First()->index.horizotal;
    record.vertical = cells.First()->index.vertical;
    record.useAxis = true;
    // The entry supplies only the id and the place; level, health and state are those the building
    // has now.
    record.level = building->level();
    // Sent as a whole number of lost points: with 500 at most and 420.5 left, 79.5 becomes 79.
    record.healthLost = Truncate(building->Stats.MaxHitpoints - building->Stats.Hitpoints);
    record.state = building->State();
    if (auto tower = As<ElectricityTower>(building); tower && tower->linkTarget)
        record.linked_building = tower->linkTarget->hashId();
    return record;
}

// ---- The rest

void UIWorldLayoutView::OnShare() {
    // Both choices in the popup lead to the same notice.
    auto soon = [] { SystemMessages::AddMessage(Words("coming_soon")); };
    GameUI::GetWindow<UIWindowLayoutInfoPopup>()->Initialize(Words("share_layout"), Words("share_layout_desc"),
                                                             UIWindowLayoutInfoPopup::Type::Share, soon, soon);
}
void UIWorldLayoutView::OnDownLoad() { SystemMessages::AddMessage(Words("coming_soon")); }
void UIWorldLayoutView::OnHelpClick() { GameUI::OpenWindow<UIWindowLayoutHelp>(); }
