#pragma once
#include "game/worldentry/worlds/ColliderInterest.h"

class BuilderBuildingSlot;
class Chunk;
class EnvironmentData;
class World;
namespace Velmo {
class Building;
class Environment;
}  // namespace Velmo
namespace engine {
class BoxCollider;
}

// What "MoveBuildings" carries.
struct MoveMultipleData {
    std::string object_id;
    int position = 0;
};
struct MoveMultipleBase {
    List<MoveMultipleData> objects;
};

// Carries a building across the grid: one that is moved, one that the shop sold, a line of walls, or one out of the
// layout editor's list. It also draws walls.
class WorldMoveHolder : public Component {
public:
    // A building of a group that moves together.
    struct MoveEnvData {
        Ref<Velmo::Environment> env;
        Vector3 offset;    // from the holder
        int nodeID = 0;    // its cell's index minus that of the group's anchor
        int sideIdx = -1;  // the wall section it shows meanwhile; -1: its own
    };

    inline static Ref<WorldMoveHolder> Instance;

    Ref<Velmo::Environment> moveTarget;
    List<Shared<MoveEnvData>> moveTargetList;                                   // empty for a single building
    Ref<SceneObject> BackgroundBlack, ButtonAccept, ButtonDecline, ButtonDrag;  // the last with the touch zone
    List<Ref<SceneObject>> Arrows;
    Ref<SceneObject> _selectionPlace;  // the plate below it
    Ref<Material> HolderMat;
    Ref<engine::BoxCollider> touchZone;
    Ref<SceneObject> holderBuilder;
    Ref<Material> wallDrawMat;
    Color colorValid{0, 1, 0, 1}, colorInvalid{1, 0, 0, 1};
    Ref<Material> moveMaterial;
    bool isBuildingFromShop = false;
    bool AcceptOnlyDrag = false;      // taps on the ground do nothing
    bool ignoreControlClick = false;  // the next tap on the ground does nothing
    Ref<Chunk> lastChunk;             // below its root
    Vector3 rootChunkOffset;
    Ref<EnvironmentData> _backupData;
    bool _actuallyDragging = false;
    bool didSetMoveFlag = false, _initialLocationChanged = false;
    bool dragFromDropActive = false;  // out of the editor's list, not yet on the grid
    bool searchingForChunk = false;
    Shared<MoveMultipleBase> multipleMoveDataForServer;
    Ref<Chunk> lastDrawChunk;
    bool wallDraw = false, didHideWallDrawOnHold = false;
    Vector3 drawStartVec;
    int drawStartChunkID = 0;
    List<int> drawPlaceWallsInChunks;
    Ref<BuilderBuildingSlot> drawBuilderSlot;
    List<Ref<Velmo::Building>> listOfFakeDrawBuildings, listOfPreviewBuildings;
    Vector2 lastSize;

    Ptr<::World> World() const;  // the home world, or the active one in build mode
    bool HasMoveTarget() const { return moveTarget != nullptr; }
    int GetLastChunkID() const;  // -1 without one
    static bool IsBuilding() { return Instance && Instance->isBuildingFromShop; }
    static bool IsDragFromUI() { return Instance && Instance->dragFromDropActive; }
    bool ActuallyDragging() const { return _actuallyDragging; }
    void SetActuallyDragging(bool dragging) { _actuallyDragging = dragging; }

    // ---- One building
    void OnSelected(Ptr<Velmo::Environment> environment);
    void OnDeselected(Ptr<Velmo::Environment> environment);
    void OnShow(Ptr<Velmo::Environment> target, bool fromShop, bool notFinalPosition);
    void OnShowByDrag(Ptr<Velmo::Environment> target);
    void OnHide();
    void OnAccept();
    void OnCompletedCheck();
    void OnCancel();
    void BuildingDataUpdated(Ptr<EnvironmentData> newData, bool rotate);
    void SoftSelect(Ptr<Velmo::Environment> environment);
    void OnServerAcceptedPurchase(const std::string& processID, const std::string& workerID, int workTime);
    void OnCheckPlacement(Ptr<Velmo::Environment> env);
    bool TryToSaveEnvironment(Ptr<Velmo::Environment> building, Ptr<Chunk> chunk, bool forceSave);
    void TryToSaveEnviromentMultiple(bool success, Ptr<Velmo::Building> building);
    void RevertBuilding();
    void CreateFoundation() {}
    void RemoveFoundation(Ptr<Velmo::Environment> environment, bool instant) {}
    Vector3 TargetSizeOffset2() const;
    bool UpdateBottomHolder(Ptr<Velmo::Environment> target);
    bool ValidPlaceCheck();
    void ShowArrows(Vector2 _size, const Vector3& _offset);
    void HideArrows();
    void NewMouseDown();
    void NewMouseDrag();
    void NewMouseUp();
    void StopForZoom();
    void NewMove(const Vector3& delta);
    Vector3 TouchPoint() const;  // on the world's ground, below the finger

    // ---- Several at once
    static bool IsMultipleSelection() { return Instance && !Instance->moveTargetList.Empty(); }
    static bool MultipleSelectionContains(Ptr<Velmo::Environment> test);
    static Vector3 MultipleSelectionVec();
    static int OnGetSideIdx(const std::string& hashID);  // -1 for others
    static bool CanSwitchCurrency();
    static void OnAddMultipleMoveData(const std::string& hashID, int pos);
    void OnUpdateSelection(bool _vertical, List<Ref<Velmo::Environment>>& _list);
    bool OnUpdateSelectionLayout();
    bool CanPlaceMultipleHere(int selectedID) const;
    void OnRotateMultiple();
    void QuickRotateApprove();
    void OnSendMultipleMoveToServer();

    // ---- Drawing walls
    static bool IsWallDrawActive() { return Instance && Instance->wallDraw; }
    void OnEnableWallDraw();
    void OnUpdateWallDraw();
    int GetWallDrawVisual(Ptr<Chunk> chunk) const;
    void OnFinishWallDraw();

    void OnCreated() override;
    void OnFrame() override;
    void OnDestroyed() override;

private:
    void StandOn(Ptr<Chunk> chunk);  // with its middle over the footprint
    void ShowAnswers(bool shown);
    void PlaceRenderer(const Vector3& point);
    bool SearchChunk(const Vector3& touch);
    void GiveBack(Ptr<Velmo::Environment> building);
    void HoldMember(MoveEnvData& member);
    void DropGroup();
    void PlaceGroup();
    void ForgetDrawnWalls();
    void LayGhostWall(Ptr<Chunk> cell);
};

// A control that floats beside the held building: accept, decline, drag, or draw walls.
class WorldMoveButton : public Component, public IWorldInteractable {
public:
    bool buttonAccept = false;
    bool dragHolder = false;
    int specialID = -1;  // any other: it begins a wall

    Vector3 GetScreenSpacePosition() const;

    void Interact(Vector2 screenPos, bool touchDown) override;
};
