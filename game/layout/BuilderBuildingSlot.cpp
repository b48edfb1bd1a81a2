/*
 * A slot keeps a queue of building ids and puts the first one back on the base by a tap, by a drag
 * or at a given cell. Each way starts with TakeNext, which takes the id off the queue and raises
 * the building to the ground. A tap or a given cell that succeeds is recorded with BuilderManager,
 * and one that fails hands the building back to it. Tap and drag end by refreshing the count,
 * which also gives up a slot that has run empty.
 */
#include "game/layout/BuilderBuildingSlot.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/player/Player.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/MoveEffects.h"
#include "game/layout/UIWindowWorldLayout.h"
#include "game/layout/WorldBuilder.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/renderers/InfernalTowerRenderer.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/effects/TweenTools.h"
#include "game/ui/hud/OwnPictures.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIDragButton.h"
#include "game/world/defence/Barrier.h"
#include "game/world/grid/World.h"

FIELDS(CardSelectionSettings, background, outline, text)
FIELDS(BuilderBuildingSlot, rendererRect, textLevel, textAmount, imageLoader, tween, selectedState, deselectedState,
       background, outline, text, unitSelectedOutline)
OPERATIONS(BuilderBuildingSlot, OnClick, OnPlaceInMap, OnPlaceInMapByDrag)

using Velmo::Building, Velmo::Environment;

static Ptr<World> Home() { return Player::PrimaryWorld(); }

// Both getters give 0 when OnInit could not find its building.
int BuilderBuildingSlot::BuildingID() const { return initBuilding ? initBuilding->id() : 0; }
int BuilderBuildingSlot::BuildingLVL() const { return initBuilding ? initBuilding->level() : 0; }

// ---- What waits in it

void BuilderBuildingSlot::OnInit(const std::string& _hashID, std::function<void(bool)> callbackSelected) {
    this->callbackSelected = std::move(callbackSelected);
    listOfHashes.Add(_hashID);
    amountWantToPlace = 0;
    // The first building stands for the whole slot, with its level and its picture. If it is not
    // found, for example because it is broken, the level reads "!" and no picture is loaded.
    initBuilding = GetBuilding(_hashID, true, false);
    textLevel->SetText(initBuilding ? ToText(initBuilding->level()) : "!");
    if (initBuilding) {
        imageLoader->SetType("buildings");
        imageLoader->Load(OwnPictures::NameOf(initBuilding));
    }
    OnUpdateAmount();
}
void BuilderBuildingSlot::OnAddBuilding(const std::string& hashID) {
    listOfHashes.Add(hashID);
    OnUpdateAmount();
}
// Buildings of a wall that is still being drawn are taken off the label only: with 8 waiting and 3
// wanted it reads x5, while the list keeps all 8.
void BuilderBuildingSlot::OnUpdateAmount() { textAmount->SetText("x" + ToText(BuildingAmount() - amountWantToPlace)); }
// Callers do this last, as an empty slot is handed to the manager for removal.
void BuilderBuildingSlot::OnUpdateAmountState() {
    listOfHashes.Empty() ? BuilderManager::Instance()->OnRemoveSlot(this) : OnUpdateAmount();
}
// Obstacles and red blocks are left out whatever the flags say. With onlyBattle a building stays
// if it is marked for the battle's finish, even a trap or a wall, or if it is visible and neither
// of these. The list holds plain pointers and keeps no building alive.
List<Building*> BuilderBuildingSlot::GetBuildings(bool onlyBattle, bool includeDecor, bool forceBroken) const {
    List<Building*> found;
    for (auto& environment : Home()->environments()) {
        auto building = As<Building>(environment);
        if (!building || building->IsObstacle() || building->buildingData->buildingType == BuildingType::RedBlock ||
            (!includeDecor && (building->isDecor() || building->isFlag())) ||
            (!forceBroken && building->EnvironmentIsBroken()))
            continue;
        bool counts =
            building->shouldShowOnBattleFinish || (building->isVisible() && !building->isTrap() && !building->isWall());
        if (!onlyBattle || counts) found.Add(building);
    }
    return found;
}
// Searches the filtered list, so a building whose id matches is still not found if the flags leave
// it out.
Ptr<Building> BuilderBuildingSlot::GetBuilding(const std::string& uniqueId, bool includeDecor, bool forceBroken) const {
    auto buildings = GetBuildings(false, includeDecor, forceBroken);
    auto found = buildings.Find([&](auto* building) { return building->hashId() == uniqueId; });
    return found ? *found : nullptr;
}

// ---- Choosing it

void BuilderBuildingSlot::OnClick() {
    isClicked = !isClicked;
    // The callback hears the new value before the look changes. The flag is read again afterwards,
    // so a callback that calls Select or Deselect on this slot has the last word.
    if (callbackSelected) callbackSelected(isClicked);
    isClicked ? Select() : Deselect();
}
static void Dress(BuilderBuildingSlot& slot, const CardSelectionSettings& look) {
    if (slot.background) slot.background->SetColor(look.background);
    if (slot.outline) slot.outline->SetColor(look.outline);
    if (slot.text) slot.text->SetColor(look.text);
}
// Sets the flag itself and does not call back, so a selection can be shown from outside without
// OnClick.
void BuilderBuildingSlot::Select() {
    isClicked = true;
    if (unitSelectedOutline) unitSelectedOutline->SetActive(true);
    Dress(*this, selectedState);
    if (tween) tween->OnPlay();
}
void BuilderBuildingSlot::Deselect() {
    isClicked = false;
    if (unitSelectedOutline) unitSelectedOutline->SetActive(false);
    Dress(*this, deselectedState);
}

// ---- Putting its next building back

// It comes up from where it was parked.
static Ptr<Building> TakeNext(BuilderBuildingSlot& slot) {
    if (slot.listOfHashes.Empty()) return nullptr;
    auto building = slot.GetBuilding(slot.listOfHashes.First(), true, false);
    // The id leaves the queue before the building is checked, so an id without a building does not
    // block those behind it.
    slot.listOfHashes.RemoveAt(0);
    if (!building) return nullptr;
    Vector3 place = building->Object()->LocalPosition();
    // Only the height changes: BuilderManager::OnAddBuilding parked the building at another height
    // and kept x and z.
    building->SetLocalPosition({place.x, 0, place.z});
    building->Object()->SetActive(true);
    return building;
}
// The building must already stand on the grid, because its root cell is read. This adds one step
// to the history.
static void Record(Building& building) {
    BuilderManager::Instance()->OnChangedBuilding(building.hashId(), building.rootChunk()->id(), building.State(),
                                                  true);
    Managers::WorldBuilder()->CheckBarriersSoon(Home());
}
// It found no place and waits on.
static void PutBack(Building& building) { BuilderManager::Instance()->OnAddBuilding(&building, false); }

// Above the list.
static Rect FreeScreen() {
    auto list = BuilderManager::Instance()->bgrRightTab;
    // The margin is 6% of the shorter side. On 1920 x 1080 that is 64.8, so with the list's upper
    // edge at 300 the free part starts at y = 364.8 and ends at 1015.2.
    float width = float(engine::Graphics::Width()), height = float(engine::Graphics::Height());
    float margin = std::min(width, height) * 0.06f, below = list->LocalToScreen(list->Area().Max()).y;
    return Rect::MinMax({margin, below + margin}, {width - margin, height - margin});
}
static void BringIntoView(Building& building) {
    constexpr float Near = 60;
    auto camera = SimpleCamera::Instance;
    if (!camera || !building.renderer()) return;
    Vector2 place = Velmo::Game::Instance->MainCamera()->WorldToScreen(building.Object()->Position()).XY();
    // The camera stays where it is only if the building is in the free part and the zoom is at
    // least 60.
    if (FreeScreen().Contains(place) && camera->ZoomValue() >= Near) return;
    camera->advanced->Play(CameraMovementSettings::To(building.renderer()->Object()));
}
void BuilderBuildingSlot::OnPlaceInMap() {
    Ref<Building> building = TakeNext(*this);
    if (building && Home()->PlaceNearMiddle(building)) {
        Record(*building);
        building->Select(false);
        BringIntoView(*building);
    } else if (building) {
        // Handed back before the refresh below: TakeNext may have emptied the slot, and it must
        // not be given up while its building is on the way back.
        PutBack(*building);
        SystemMessages::AddWarningMessage(Words("warning_noFreeSpots"));
    }
    OnUpdateAmountState();
}
// Nothing is recorded here, because the building follows the finger and has no final cell yet.
// Whatever was selected is let go before the move buttons appear.
void BuilderBuildingSlot::OnPlaceInMapByDrag() {
    Ref<Building> building = TakeNext(*this);
    if (callbackSelected) callbackSelected(true);
    Environment::Deselect(false);
    if (building) {
        if (auto wall = As<Barrier>(building)) wall->ApplyBarrierRenderer(0);
        building->OnShowMoveButtonsFromDrag();
        if (auto tower = As<InfernalTowerRenderer>(building->renderer()))
            tower->ResetToNormalState(building->State() == 0);
    }
    OnUpdateAmountState();
}
// Places at exactly this cell and looks for no other. A success leaves the label and an empty slot
// as they are, unlike the two methods above.
void BuilderBuildingSlot::OnPlaceInMapWithChunkID(int chunkID) {
    Ref<Building> building = TakeNext(*this);
    if (!building) return;
    if (Home()->Place(building, chunkID, true)) return Record(*building);
    PutBack(*building);
    Log::Error("Something Went South <b>#WALL BUILDER ERROR 1</b>");
}

void BuilderBuildingSlot::OnCreated() {
    auto drag = Object()->Get<UIDragButton>();
    // Without a drag button on the same object the slot offers neither tap nor drag.
    if (!drag) return;
    drag->OnClickAction.Add(this, &BuilderBuildingSlot::OnPlaceInMap);
    drag->OnDragAction.Add(this, &BuilderBuildingSlot::OnPlaceInMapByDrag);
}
