/*
 * Builds small models of base layouts and films them. For saved layouts, RefreshView wakes the
 * stage of a slot, Build fills it and its render texture, and Film takes one picture two frames
 * later, switches the stage off and raises OnPacksInit. WorldPreviewRenderer shows a stored map
 * instead, live through its own camera, and parses it from json. Both turn cell numbers into
 * positions centred on the stage, with rows running towards negative z.
 */
#include "game/layout/WorldPreviewPack.h"

#include "game/combat/presentation/defences/WallRenderer.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/RaidContainer.h"
#include "game/data/player/PlayerInfo.h"
#include "game/layout/UIWindowWorldLayout.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/worlds/LandNFT.h"

FIELDS(WorldPreviewView, _buildingParent, size, renderCamera)
FIELDS(WorldPreviewPack, listOfWorlds)
FIELDS(WorldPreviewRenderer, _buildingParent, _camera, size)

static constexpr int RowLength = 46;

// ---- One stage

static int VisualLevel(Ptr<BuildingData> data, int level) {
    // A level without data counts as visual level 1; either way the overrides have the last word.
    auto levelData = data->GetLevelData(level);
    return PlayerInfo::CheckBuildingLevelOverrides(data->buildingType, levelData ? levelData->visualLevel : 1, true, 0,
                                                   false);
}
// Places the model by the middle of its footprint, with the stage's centre at zero. On a stage of
// 46, a 2 by 2 building at cell 95 is in column 3 and row 2, so x = 3 + 1 - 23 = -19 and z = -2 -
// 1 + 23 = 20.
static void PutOnStage(WorldPreviewView& stage, Ptr<SceneObject> model, Ptr<BuildingData> data, int cell) {
    float half = float(stage.size / 2);
    float x = cell % RowLength + data->length() * 0.5f, z = -(cell / RowLength) - data->size() * 0.5f;
    model->SetParent(stage._buildingParent, false);
    model->SetLocalPosition({x - half, 0, z + half});
    if (auto renderer = model->Get<BuildingRenderer>()) renderer->RefreshBaseMesh(WorldId::primary, data->size());
    stage._buildings.Add(model);
}
void WorldPreviewView::Build(const List<Shared<WorldBuilderData>>& worldLayout, bool clear) {
    CreateRenderTexture();
    if (clear) {
        for (auto& building : _buildings)
            if (building) building->Destroy();
        _buildings.Clear();
    }
    // Emptied even when the models are kept, so walls of an earlier layout don't count as
    // neighbours.
    listOfWalls.Clear();
    for (auto& entry : worldLayout) {
        // -1 marks a building that has no place in this layout.
        if (entry->position == -1) continue;
        auto building = UIWorldLayoutView::GetBuilding(entry->uniqueId);
        if (!building) {
            if (Log::IsDevelopment()) Log::Warning("Can't find building from saved layout!");
            continue;
        }
        // The layout stores only the place; the level is the one the building has now.
        int level = VisualLevel(building->buildingData, building->level());
        if (building->isWall())
            listOfWalls.Add({entry->position, building->buildingData, level});
        else if (auto model = building->buildingData->GetPrefabInstance(level))
            PutOnStage(*this, model->Object(), building->buildingData, entry->position);
    }
    // Walls wait for a second pass because the shape of a piece depends on its neighbours, and
    // those are known only when the whole layout has been read.
    for (auto& wall : listOfWalls) {
        int sides = GetWallVisualIndex(wall.chunkID);
        auto piece = WallRenderer::GetProperWallPiece(wall.wLevel, sides);
        if (!piece) continue;
        auto model = piece->Copy();
        PutOnStage(*this, model, wall.buildingData, wall.chunkID);
        if (auto renderer = model->Get<WallRenderer>()) renderer->SetProperConnections(sides, wall.wLevel);
    }
}
void WorldPreviewView::CreateRenderTexture() {
    // Lets go of the former texture first, so repeated builds don't pile them up.
    ClearRenderTexture();
    renderTexture = engine::RenderTexture::Make(1024, 1024);
    renderCamera->target = renderTexture;
}
void WorldPreviewView::ClearRenderTexture() {
    // The camera drops its target before the texture is destroyed, so it is never left drawing
    // into a dead one.
    renderCamera->target = nullptr;
    if (renderTexture) engine::Asset::Destroy(renderTexture);
    renderTexture = nullptr;
}
// Sums a bit for each neighbouring wall: 1 for the next cell, 2 for the next row, 4 for the cell
// before, 8 for the row before. A wall at 100 with others at 101 and 54 gives 1 + 8 = 9, and one
// standing alone gives 0.
int WorldPreviewView::GetWallVisualIndex(int chunkID) const {
    auto isWall = [&](int cell) { return listOfWalls.Any([=](auto& wall) { return wall.chunkID == cell; }); };
    return isWall(chunkID + 1) * 1 + isWall(chunkID + RowLength) * 2 + isWall(chunkID - 1) * 4 +
           isWall(chunkID - RowLength) * 8;
}

// ---- All of them

void WorldPreviewPack::OnRefreshView(int index, const List<Shared<WorldBuilderData>>& layout) {
    if (Instance) Instance->RefreshView(index, layout);
}
void WorldPreviewPack::RefreshView(int index, const List<Shared<WorldBuilderData>>& layout) {
    if (index < 0 || index >= listOfWorlds.Count()) return;
    // Film left the stage switched off after its last picture, so it has to be woken before it is
    // built and filmed again.
    listOfWorlds[index]->Object()->SetActive(true);
    listOfWorlds[index]->Build(layout, true);
    StartRoutine(Film(listOfWorlds[index]));
}
// From the same side as the player sees the base.
static void LookAtAll(WorldPreviewView& stage) {
    // Starts inside out so that the first model sets both corners. With no models the reach stays
    // negative, Smallest wins and the camera looks at the middle of the stage.
    Vector3 low{1000, 0, 1000}, high = -low;
    for (auto& building : stage._buildings) {
        if (!building) continue;
        Vector3 place = building->LocalPosition();
        low = {std::min(low.x, place.x), 0, std::min(low.z, place.z)};
        high = {std::max(high.x, place.x), 0, std::max(high.z, place.z)};
    }
    constexpr float Margin = 3.5f, Smallest = 8;
    Vector3 reach = high - low;
    // Seen along the diagonal, the box is (x + z) / √2 wide, and 0.354 is half of that factor. A
    // reach of 20 by 20 gives 40 * 0.354 + 3.5 = 17.66.
    stage.renderCamera->size = std::max((reach.x + reach.z) * 0.354f + Margin, Smallest);
    stage.renderCamera->Object()->SetLocalPosition((low + high) * 0.5f + Vector3{-50, 70.7f, -50});
}
// Once the models are complete. Nothing moves on a stage, so one picture will do.
Routine WorldPreviewPack::Film(Ref<WorldPreviewView> stage) {
    co_await NextFrame();
    co_await NextFrame();
    // In those two frames the stage may have been destroyed or OnManageView may have released its
    // texture; then there is no picture and no event.
    if (!stage || !stage->renderTexture) co_return;
    LookAtAll(*stage);
    stage->renderCamera->Render();
    stage->Object()->SetActive(false);
    OnPacksInit.Raise();
}
void WorldPreviewPack::OnManageView(bool isVisible) {
    if (!Instance) return;
    for (auto& stage : Instance->listOfWorlds) {
        stage->Object()->SetActive(isVisible);
        // Hiding also frees the textures. Showing again doesn't bring them back; that takes a
        // RefreshView of the slot.
        if (!isVisible) stage->ClearRenderTexture();
    }
}
// Each call goes 20 deeper, so buildings parked one after another don't share a depth: -120, -140
// and so on to -10000, after which it starts again at -100.
int WorldPreviewPack::OnGetRenderPosY() {
    constexpr int Highest = -100, Lowest = -10000;
    if (!Instance) return Highest;
    int& depth = Instance->renderPosY;
    depth -= 20;
    if (depth < Lowest) depth = Highest;
    return depth;
}
void WorldPreviewPack::OnCreated() {
    // The first pack stays; a later one removes its own object and leaves Instance alone.
    if (Instance && Instance != this) return Object()->Destroy();
    Instance = this;
}

// ---- Any stored map

void WorldPreviewRenderer::ShowWorldById(const std::string& id, int type) {
    _camera->Object()->SetActive(true);
    _type = type;
    std::string map = type == 0 ? Database::Raids()->LoadById(id, false) : FileSaveManager::LoadWorldJson(id);
    auto world = New<VillageBaseJson>(FromJson<VillageBaseJson>(Json::Parse(map)));
    // Missions are always laid out on 46 by 46 cells, whatever size their json gives.
    if (type == 0) world->settings.sizeWidth = world->settings.sizeHeight = RowLength;
    Build(world);
}
void WorldPreviewRenderer::Build(const Shared<VillageBaseJson>& world) {
    // The old models go before the null check, so building without a world empties the stage.
    for (auto& building : _buildings)
        if (building) building->Destroy();
    _buildings.Clear();
    if (!world) return;
    int height = world->settings.sizeHeight, half = size / 2;
    for (auto& record : world->buildings) {
        auto data = Database::Buildings()->GetBuildingDataById(record.id);
        if (!data) continue;
        // Positions are divided by the height below, so a map without a size can't be placed and
        // the build ends here.
        if (height == 0 || world->settings.sizeWidth == 0) {
            if (Log::IsDevelopment()) Log::Error("World Size is <b>ZERO</b>");
            return;
        }
        auto model = data->GetPrefabInstance(VisualLevel(data, record.level));
        if (!model) continue;
        // A record gives its axes directly or packs them into one number: with height 46, position
        // 95 is horizontal 2 and vertical 3. Vertical becomes x, and horizontal runs towards
        // negative z.
        int horizontal = record.useAxis ? record.horizontal : record.position / height;
        int vertical = record.useAxis ? record.vertical : record.position % height;
        model->Object()->SetParent(_buildingParent, false);
        model->Object()->SetLocalPosition(
            {float(vertical + data->length() / 2 - half), 0, float(half - horizontal - data->size() / 2)});
        model->RefreshBaseMesh(WorldId::primary, data->size());
        _buildings.Add(model->Object());
    }
}
// A higher value moves closer: 0 shows the default size of 20, 1 shows 10. The default is set in
// OnFirstFrame, which has to run first.
void WorldPreviewRenderer::SetZoom(float value) { _camera->size = _defaultZoom - 10 * value; }
void WorldPreviewRenderer::TurnOffWorldPreviewCamera() {
    if (_camera) _camera->Object()->SetActive(false);
}
void WorldPreviewRenderer::OnFirstFrame() {
    instance = this;
    _defaultZoom = 20;
    TurnOffWorldPreviewCamera();
}
