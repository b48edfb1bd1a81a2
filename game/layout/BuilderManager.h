/*
 * Holds the whole state of the layout editor in one component, which the rest of the game reaches
 * through a static instance. Static functions can be called without an object in hand; the others
 * work on the flags and lists kept here. Two of the view flags decide which waiting buildings the
 * list shows, and that list groups buildings by id and level, so a slot stands for an amount and
 * not for one building.
 */
#pragma once
#include "game/layout/LayoutRecords.h"

class BuilderBuildingSlot;
class UIDragButton;
class UIGameButton;
class UndoRedoHandler;
class World;
struct UndoRedoData;
namespace Velmo {
class Environment;
}  // namespace Velmo

// The layout editor: one saved layout is rearranged on the home world. Its object is the display of that mode.
class BuilderManager : public Component {
public:
    // Static callers must allow for it being empty: the list's lookup returns nullptr then, and an
    // amount comes out as 0.
    inline static Ref<BuilderManager> _instance;

    Ref<UIGameButton> buttonSave, buttonViewWall, buttonScoutView, buttonUndo, buttonRedo, buttonErase;
    Ref<BuilderBuildingSlot> buildingSlot;  // the template of the list
    Ref<SceneObject> parentBuildingSlot;
    List<Ref<UIGameButton>> listOfMoveButtons;  // by direction
    Ref<SceneObject> anotherHolder, moveAllHolder;
    Ref<Label> txtTutorialDesc;
    Ref<UIRect> bgrRightTab;
    Ref<CanvasGroup> groupTabRight;
    Ref<UIGameButton> buttonClose, buttonShow;
    // A further building with the same id and level joins the slot that is there instead of
    // getting its own. Entries may be empty until the next building is added, which clears them
    // out.
    List<Ref<BuilderBuildingSlot>> listOfBuildings;  // buildings off the grid
    Ref<UIDragButton> selectedDragButton;
    // UpdateBuilderSlot reads both to hide slots, so it has to run after either changes, or the
    // list shows the old view.
    bool isViewWallClicked = false, isScoutViewClicked = false;
    bool isMoveAllMode = false, isPhotoMode = false, isEarseMode = false;
    bool isDoingUndoRedo = false;
    bool hasMove = false;
    bool worldEditActive = false;
    bool ignoreBuildingMove = false;
    bool isActiveLayout = false;
    bool isSaving = false;
    bool isOneStep = false, hasStepChanges = false;
    std::string layoutID;  // empty: nothing is saved in that slot
    int slotId = 0;
    List<Shared<WorldBuilderData>> layout, beforeLayout, pendingPositions;
    Shared<UndoRedoHandler> undoRedoHandler;

    static Ptr<BuilderManager> Instance() { return _instance; }
    // Tests the instance first, so it can be asked before the editor exists and answers false
    // then.
    static bool IsWorldEditActive() { return _instance && _instance->worldEditActive; }
    Ptr<::World> World() const;
    void OnInit(const Shared<ServerMapLayout>& map);
    void RenderMap(List<Shared<WorldBuilderData>> layout, List<Shared<WorldBuilderData>> pendingPositions);
    void OnAcceptEdit();
    void SaveChanges();
    void CallbackSavedLayout(bool isSaved);
    bool HasEdit() const;
    void OnCancelEdit();
    void OnExitEditor(bool hasEdit);
    static bool GoBack();  // the back key; false when nothing is edited
    void Undo();
    void Redo();
    void UndoRedo(const Shared<UndoRedoData>& state);
    void OnRemoveAllBuildings();
    void OnKickAcceptedRemoveAll();
    void OnManageWallsView();
    void OnScoutViewClick();
    void OnEraseClick();
    void Hide();
    void Show();
    void OnManageMoveAll();
    bool CheckMove(int direction) const;
    void OnMoveButtonClick(int index);
    void OnAcceptMoveAll();
    void ShowTabClick();
    void HideTabClick();
    void OnManageInteractButton(Ptr<UIDragButton> button);
    static bool CanInteract(Ptr<UIDragButton> button);
    static void AddBuilding(Ptr<Velmo::Environment> _env, bool backpack);
    void OnAddBuilding(Ptr<Velmo::Environment> environment, bool addUndoRedo);
    void OnChangedBuilding(const std::string& hashID, int nodeID, int state, bool addUndoRedo);
    static void OnBuildingMoved(const std::string& _hashID, int _rootID, int _bID);
    static void OnBuildingTurned(const std::string& _hashID, int state);
    void BuildingMoved(const std::string& hashID, int rootID);
    static bool LegitBuilding(const std::string& _hashID);
    static bool IsAllowBuildingRemove(Ptr<Velmo::Environment> environment);
    void CancelAllMode();
    // All that is moved meanwhile is undone together. Outside the editor it's only done.
    static void AsOneStep(const std::function<void()>& changes);
    static List<Shared<WorldBuilderData>> CloneData(const List<Shared<WorldBuilderData>>& data);
    void EditLayout(const std::string& id) {}

    // ---- The list
    void OnAddBuilding(const std::string& hashID);
    void OnClearBuildingSlots();
    void OnRemoveSlot(Ptr<BuilderBuildingSlot> slot);
    void DeSelectSlot();
    void UpdateBuilderSlot();
    void ShowUsualHint();
    static int GetPlaceBuildingAmount(int buildID, int lvl);
    static Ptr<BuilderBuildingSlot> OnGetSlotWithParams(int _buildID, int _lvl);
    // usedAmount is compared with the waiting amount strictly: with 3 waiting, 2 used allows one
    // more and 3 used doesn't.
    bool CanPlaceMoreBuildings(int buildID, int lvl, int usedAmount) const;

    void OnCreated() override;

private:
    void Remember();
    void ShowHistory();
    void ShowHint(const std::string& key, const Color& above, const Color& below);
    void ApplyViews();
    void MoveAll(int direction);
    void CheckMoveButtons();
};
