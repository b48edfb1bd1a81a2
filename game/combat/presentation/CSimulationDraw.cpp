/*
 * Mirrors the simulated battle in the scene. The simulation's events arrive here while the
 * component is enabled: placed objects get visuals, which are appended to one list per group, and
 * a combat index is later resolved to a place in those lists. Draw commands wait in a dictionary
 * by step, move to a queue when their step is reached, and are executed on the next frame. The
 * same class draws the outline of the red zone, whose tiles fade through one shared material, and
 * picks wall pieces by their neighbours. Init must run before anything is positioned, since it
 * sets the field's pivot.
 */
#include "game/combat/presentation/CSimulationDraw.h"

#include "game/boot/GameLogic.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/presentation/defences/WallRenderer.h"
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/market/SkinLogic.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/worlds/LandNFT.h"

FIELDS(CSimulationDraw::TileBitInfo, cornerTopLeft, cornerTopRight, cornerBotLeft, cornerBotRight)
FIELDS(CSimulationDraw, _fieldPivotRef, _prefabUnit, _prefabBuilding, _outlMeshTemplates, _outlMeshColor, _outlParent)
FIELDS(OutlineMeshInfo, rotation, tile)

template struct ItemFunctions<CSDraw::Base>;

Ref<SceneObject> CSimulationDraw::_fieldPivot;

static constexpr float OutlineStays = 4;  // seconds after a refused deployment

Ptr<CombatInstance> CSimulationDraw::CurrentCombat() { return CSimulationWorld::CurrentCombat(); }

// ---- From one battle to the next

void CSimulationDraw::OnCreated() { _wallParent = _outlParent; }
void CSimulationDraw::OnEnabled() {
    CSimulationLogic::OnStepReached.Add(this, &CSimulationDraw::CalculateStep);
    CSimulationLogic::OnDrawActionAdded.Add(this, &CSimulationDraw::AddActionToDictionary);
    CSimulationLogic::OnObjectStateChanged.Add(this, &CSimulationDraw::ObjectStateChanged);
    CSimulationLogic::OnAllBuildingsPlaced.Add(this, &CSimulationDraw::InitBuildings);
    CSimulationEvents::OnWarning.Add(this, &CSimulationDraw::ShowWarning);
}
void CSimulationDraw::OnDisabled() {
    CSimulationLogic::OnStepReached.RemoveOwner(this);
    CSimulationLogic::OnDrawActionAdded.RemoveOwner(this);
    CSimulationLogic::OnObjectStateChanged.RemoveOwner(this);
    CSimulationLogic::OnAllBuildingsPlaced.RemoveOwner(this);
    CSimulationEvents::OnWarning.RemoveOwner(this);
}
void CSimulationDraw::Init(int2 mapSize) {
    Clear();
    auto tile = _outlMeshTemplates.Count() > 1 ? _outlMeshTemplates[1].Get() : nullptr;
    // The fades write to this one material instead of visiting each tile. Without a template it
    // isn't set here, and FadeOutline does nothing as long as it is null.
    if (tile) _outlSharedMaterial = tile->GetBelow<engine::Renderer>(true)->Current();
    _fieldPivot = _fieldPivotRef;
    // Integer halves: a map 45 cells wide puts the pivot at -22, not -22.5.
    _fieldPivot->SetPosition({float(-(mapSize.x / 2)), 0, float(-(mapSize.y / 2))});
    InitOutline();
}
template <class T>
static void DestroyAll(List<Ref<T>>& visuals) {
    for (auto& one : visuals)
        if (one) one->Object()->Destroy();
    visuals.Clear();
}
template <class Cell>
static void DestroyAll(Map<Cell, Ref<SceneObject>>& pieces) {
    for (auto& [cell, piece] : pieces)
        if (piece) piece->Destroy();
    pieces.Clear();
}
// Empties the visuals and the pending commands together, since a command left over would look up
// its combat index in the next battle's lists. Resetting _combatStarted lets the next first
// attacker hide the outline again.
void CSimulationDraw::Clear() {
    DestroyAll(_units);
    DestroyAll(_defenders);
    DestroyAll(_buildings);
    DestroyAll(_healers);
    _wallChunks.Clear();
    DestroyAll(_wallPillars);
    DestroyAll(_wallSides);
    _actionQueue.Clear();
    _ocupiedChunks.Clear();
    _actionDictionary.Clear();
    DestroyAll(_outlineMeshes);
    _combatStarted = false;
}

// ---- Where things are

static Vector3 ToScene(const Vector3& fieldPoint) { return CSimulationDraw::_fieldPivot->ToLocal(fieldPoint); }
// Field positions are in hundredths of a cell and run against the pivot's axes: {250, 100} becomes
// {-2.5, 0, -1} before the pivot converts it.
Vector3 CSimulationDraw::GetPos(int2 pos) { return ToScene({-float(pos.x) / 100, 0, -float(pos.y) / 100}); }
// The extra half leads to the middle of the cell: {3, 4} becomes {-3.5, 0, -4.5}.
Vector3 CSimulationDraw::GetBuildingPos(int2 cell) {
    return ToScene({-float(cell.x) - 0.5f, 0, -float(cell.y) - 0.5f});
}
Vector3 CSimulationDraw::GetPos(const Vector3& localPos) { return ToScene(-localPos); }

// A combat index is group * 100000 + place in the group, so 200003 is _defenders[3]. The lists
// must therefore keep the simulation's order, and nothing may be taken out of them during a
// battle.
Ptr<CsBaseVisuals> CSimulationDraw::GetObject(int idx) {
    int place = idx % 100000;
    switch (idx / 100000) {
        case 0:
            return _units[place];
        case 1:
            return _buildings[place];
        case 2:
            return _defenders[place];
        case 3:
            return _healers[place];
        default:
            throw Error(Format("no combat group {0}", idx / 100000));
    }
}
Ptr<CsBuildingVisuals> CSimulationDraw::FindBuilding(const std::function<bool(CsBuilding&)>& test) const {
    for (auto& building : _buildings)
        if (test(*building->Data())) return building;
    return nullptr;
}
Ptr<CsBuildingVisuals> CSimulationDraw::FindBuilding(BuildingType type) const {
    int id = BuildingDatabase::GetUniqueBuildingType(type);
    return FindBuilding([=](CsBuilding& building) { return building.baseStats.id == id; });
}
void CSimulationDraw::CreateEffect(int2 pos, const std::string& objectId) {
    auto effect = Pooling::GetObject(objectId);
    if (!effect) return;
    effect->SetPosition(GetPos(pos));
    effect->SetActive(true);
}

// ---- Draw commands: they wait for their step, then for the next frame

void CSimulationDraw::AddAction(const CSDraw::Base& action) { _actionQueue.Add(action); }
// A command for a step already reached joins the queue at once, because waiting under a step that
// has passed would hold it back for good. With the logic at step 10, one for step 10 is queued and
// one for step 12 waits for CalculateStep. Without a combat it waits too.
void CSimulationDraw::AddActionToDictionary(int step, const CSDraw::Base& action) {
    auto combat = CurrentCombat();
    bool isDue = combat && combat->Logic->Step() >= step;
    (isDue ? _actionQueue : _actionDictionary.Need(step)).Add(action);
}
void CSimulationDraw::CalculateStep(int step) {
    auto due = _actionDictionary.Find(step);
    if (!due) return;
    // Copied before the removal, because due points into the dictionary. If several steps are
    // computed between two frames, their commands queue up in the order of the steps.
    _actionQueue.AddRange(*due);
    _actionDictionary.Remove(step);
}
void CSimulationDraw::QueueUpdate() {
    // The count is read anew on each pass, so commands added by a running one are played in the
    // same frame. The action is moved out first because such an addition may reallocate the list
    // under a reference.
    for (int i = 0; i < _actionQueue.Count(); i++) {
        CSDraw::Base action = std::move(_actionQueue[i]);  // it may add further ones
        Guard("draw command", [&] { ApplyAction(action); });
    }
    _actionQueue.Clear();
}
void CSimulationDraw::OnFrame() {
    QueueUpdate();
    OutlineUpdate();
}

// ---- What the field announces

void CSimulationDraw::ObjectStateChanged(Ptr<CsObject> obj, bool state) {
    if (!obj) return;
    if (auto* building = obj->AsBuilding())
        OnBuildingChanged(building, state);
    else if (state)
        AddUnit(obj->AsUnit());  // its death it notices itself
}
void CSimulationDraw::AddUnit(Ptr<CsUnit> unit) {
    auto visuals = SceneObject::CopyOf(_prefabUnit, Object());
    bool isAttacking = unit->team == TeamType::Friendly;
    (!isAttacking ? _defenders : unit->IsHealer() ? _healers : _units).Add(visuals);
    if (isAttacking) lastSpawnedUnit = visuals;
    visuals->OnSpawn(unit);
    // The exchange sets the flag and returns its old value, so only the first attacker after a
    // Clear starts the combat.
    if (isAttacking && !std::exchange(_combatStarted, true)) OnCombatStarted();
}
void CSimulationDraw::OnBuildingChanged(Ptr<CsBuilding> building, bool added) {
    Ptr<CsBuildingVisuals> visuals;
    if (added) {
        visuals = SceneObject::CopyOf(_prefabBuilding, Object());
        _buildings.Add(visuals);
        visuals->OnSpawn(building);
    } else {
        // A lost building keeps its entry in _buildings, which leaves the indices of those behind
        // it valid.
        visuals = As<CsBuildingVisuals>(GetObject(building->combatIdx));
    }
    if (building->baseStats.objectType == CsObjectType::Wall) OnWallChanged(visuals, added);
}
void CSimulationDraw::InitBuildings(const Map<int2, CsBuilding*>& buildingChunks, const Set<int2>& red) {
    if (!CSimulationHacks::IsTutorialDefense()) {
        DrawOutline(buildingChunks, red);
        InitOutline();
    }
    // The set is filled completely before the first piece is chosen, because each wall looks at
    // its neighbours in it.
    _wallChunks.Clear();
    for (auto& [cell, building] : buildingChunks)
        if (building->baseStats.objectType == CsObjectType::Wall) _wallChunks.Add(cell);
    for (int2 cell : _wallChunks)
        RefreshWallChunksAt(As<CsBuildingVisuals>(GetObject(buildingChunks[cell]->combatIdx)), cell);
}
void CSimulationDraw::ShowWarning(CsWarningType type) {
    // Returns before the outline is shown: a corrupted replay has nothing to do with the red zone.
    if (type == CsWarningType::ReplayCorrupted) return AddWarning("Replay corrupted!");
    AddWarning("warning_battleRed");
    SetShowOutline(true);
}
void CSimulationDraw::AddWarning(const std::string& key) { SystemMessages::AddWarningMessage(Words(key)); }

// ---- The outline of the red zone

static int TileCode(int2 cell, const Map<int2, CsBuilding*>& buildings, const Set<int2>& red) {
    auto building = buildings.Find(cell);
    if (building && !(*building)->stats.isHidden) return 15;
    CSimulationDraw::TileBitInfo open;
    for (int x = -1; x <= 1; x++)
        for (int y = -1; y <= 1; y++) {
            if (red.Contains(cell + int2{x, y})) continue;
            open.cornerTopLeft |= x <= 0 && y <= 0;
            open.cornerTopRight |= x >= 0 && y <= 0;
            open.cornerBotLeft |= x <= 0 && y >= 0;
            open.cornerBotRight |= x >= 0 && y >= 0;
        }
    return open.ReverseIndex();
}
void CSimulationDraw::DrawOutline(const Map<int2, CsBuilding*>& buildingChunks, const Set<int2>& red) {
    for (int2 cell : red) DrawOutlineTile(cell, TileCode(cell, buildingChunks, red));
}
void CSimulationDraw::DrawOutlineTile(int2 cell, int code) {
    // Code 0 means that all four corners are open, and such a cell gets no tile.
    if (code == 0 || !_outlMeshTemplates[code]) return;
    auto tile = _outlMeshTemplates[code]->Copy(_outlParent);
    tile->SetPosition(GetBuildingPos(cell) + Vector3{0, 0.03f, 0});
    _outlineMeshes.Set(cell, tile);
}
void CSimulationDraw::InitOutline() {
    FadeOutline(true);
    _outlHideTime = -1;
}
void CSimulationDraw::OnCombatStarted() {
    FadeOutline(false);
    _outlHideTime = -1;
}
// Shows the outline for a limited time: called at 10 s, it is hidden by OutlineUpdate at 14 s.
// That hiding call sets the time to -1, so it happens once.
void CSimulationDraw::SetShowOutline(bool show) {
    FadeOutline(show);
    _outlHideTime = show ? Time::Now() + OutlineStays : -1;
}
void CSimulationDraw::OutlineUpdate() {
    if (_outlHideTime >= 0 && _outlHideTime <= Time::Now()) SetShowOutline(false);
}
void CSimulationDraw::SetOutlineAlpha(float alpha) {
    Color color = _outlMeshColor;
    color.a = alpha;
    _outlSharedMaterial->SetColor("_BaseColor", color);
}
void CSimulationDraw::FadeOutline(bool show) {
    if (!_outlSharedMaterial) return;
    // The previous fade and the endless pulse both belong to _outlParent; left running, they would
    // write the same alpha as the new fade.
    Tweens::Cancel(_outlParent);
    float from = _outlSharedMaterial->GetColor("_BaseColor").a, to = show ? _outlMeshColor.a : 0;
    // Starts from the present alpha, so a reversal midway doesn't jump. The time follows the
    // distance: from 0 to 1 takes 2 s, from 0.5 to 1 only 1 s.
    auto fade = Tweens::Value(from, to, std::abs(to - from) * 2, [this](float alpha) { SetOutlineAlpha(alpha); })
                    .Easing(engine::Ease::SineIn)
                    .Owner(_outlParent);
    if (show) fade.OnComplete([this] { LaunchOutlinePulse(); });
}
// Swings between full alpha and 40 % of it until FadeOutline cancels it. With a full alpha of 1,
// one way takes 0.6 * 5 = 3 s.
void CSimulationDraw::LaunchOutlinePulse() {
    float full = _outlMeshColor.a, low = 0.4f * full;
    Tweens::Value(full, low, (full - low) * 5, [this](float alpha) { SetOutlineAlpha(alpha); })
        .Easing(engine::Ease::SineIn)
        .Owner(_outlParent)
        .ThereAndBack(-1);
}

// ---- Walls

void CSimulationDraw::OnWallChanged(Ptr<CsBuildingVisuals> visual, bool added) {
    for (int2 cell : visual->Data()->BlockingChunks())
        added ? (void)_wallChunks.Add(cell) : (void)_wallChunks.Remove(cell);
}
void CSimulationDraw::RefreshWallChunksAt(Ptr<CsBuildingVisuals> container, int2 pos) {
    if (!container || !container->DataRef) return;
    int sides = 0, bit = 1;
    // The ways count 1, 2, 4 and 8 in this order, so neighbours at +y and -x give 1 + 8 = 9.
    for (int2 way : {int2{0, 1}, {1, 0}, {0, -1}, {-1, 0}}) {
        if (_wallChunks.Contains(pos + way)) sides += bit;
        bit *= 2;
    }
    auto looks = container->DataRef->GetLevelData(container->GetData()->baseStats.level);
    int level = looks ? looks->VisualLevel() : 1;
    auto sample = WallRenderer::GetProperWallPiece(level, sides);
    auto object = sample ? sample->Copy(container->Object()) : nullptr;
    auto piece = object ? object->Get<WallRenderer>() : nullptr;
    if (!piece) return Log::Error("WallRenderer not found");
    container->render = piece;
    piece->RefreshBaseMesh(WorldId::primary, 1);
    object->SetPosition(GetBuildingPos(pos));
    // 5 is 1 + 4 and 10 is 2 + 8: a wall running straight along one axis, which needs no
    // connections set.
    if (sides != 5 && sides != 10) piece->SetProperConnections(sides, level);
    container->WearSkin();
}
