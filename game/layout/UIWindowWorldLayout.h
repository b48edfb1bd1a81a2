/*
 * Declares the window that holds the saved layouts and the view that shows and changes them. The
 * window keeps the server's records and the slot of a pending switch; the view keeps just the
 * selection and the copy mode, and reads the records through the window. Each slot button reports
 * clicks through two callbacks that the view assigns in Init. The static methods of the view work
 * on the window's records and the home world, so they can be called without an open view.
 */
#pragma once
#include "game/layout/LayoutRecords.h"
#include "game/net/Packets.h"
#include "game/ui/windows/UIWindow.h"

class ButtonMapLayout;
class UIButton;
class World;
// A scoped enum declared without a base type is an int, so it can be passed by value here without
// its definition.
enum class ELandRarity;
// The forward declaration is enough for the return types below; code that calls those methods
// needs the full record.
struct BuildingDataJson;
namespace Velmo {
class Building;
}

// The player's saved layouts.
class UIWindowWorldLayout : public UIWindow {
public:
    UIWindowWorldLayout() { viewAssetPath = "ui/layout/UIWorldLayoutView"; }
    Shared<ServerLayouts> serverLayoutData = New<ServerLayouts>();
    // While false, Open asks the server and RefreshForChanges does nothing.
    bool ServerDataLoaded = false;
    // Holds -1 when no switch is awaited.
    int setActiveSlot = -1;  // until the server agrees
    // The home's placed buildings as last read by CreateActiveWorld; the pending lists are derived
    // from it.
    List<Shared<WorldBuilderData>> activeWorld;

    void View();  // without loading them
    void OnServerResponseForGetLayouts(HandledNetworkResponse& response);
    void OnReceivedSetAsActive(HandledNetworkResponse& response);
    void CreateActiveWorld();

    void Open() override;
    void RefreshForChanges() override;

private:
    void TakeOverHome();
    void ContinueOpen();
};

class UIWorldLayoutView : public UIView {
public:
    Ref<UIButton> buttonSetAsActive, buttonCopy, buttonEdit, buttonFightIt, buttonDownload, buttonCacelCopy;
    Ref<Label> _priceFightIt;
    Ref<UIRect> _groupBottomButton, _groupCancelCopy;
    List<Ref<ButtonMapLayout>> listOfWorlds;  // by slot
    // An index into both the records and listOfWorlds, or -1 while nothing is selected.
    int currentSlot = -1;
    bool isCopying = false;
    // Shared by all views, and true only while the home is being laid out for a newly active
    // layout.
    inline static Session<bool> isSettingActiveLayout = false;

    static Shared<ServerLayouts> ServerLayoutData();
    // The leading colons name the class, because within this view World means this method.
    static Ptr<::World> World();
    void Init();
    void OnContinueOpen() { Init(); }
    void OpenFromEditor();
    void OnEdit();
    void OnSetAsActive();
    void OnCopyLayout();
    void OnCancleCopyLayout();
    void CopyLayout(bool on);
    void OnButtonFightItClick();
    void OnShare();
    void OnDownLoad();
    void OnHelpClick();
    bool CanBattleLayout() const;
    int GetFightPrice(ELandRarity landRarity) const;
    List<BuildingDataJson> GetMapBuildings(const List<Shared<WorldBuilderData>>& entries, bool& isAllWall) const;
    // Empty if the building is gone or doesn't fit at its place; isWall is set in either case.
    std::optional<BuildingDataJson> GetBuildingData(const Shared<WorldBuilderData>& entry, bool& isWall) const;

    // ---- The saved layouts. They also work while the view is closed; the callback hears whether it was saved.
    static void OnCreateWorldLayout(int slotId, const List<Shared<WorldBuilderData>>& layout,
                                    std::function<void(bool)> callbackSaved = {});
    static void OnSaveWorldLayout(const std::string& id, const List<Shared<WorldBuilderData>>& layout,
                                  std::function<void(bool)> callbackSaved = {});
    static void OnResetWorldLayout();  // the home as the active layout has it; its cells are free
    static void ReloadMap(const List<Shared<WorldBuilderData>>& entries);
    static Ptr<Velmo::Building> GetBuilding(const std::string& uniqueId);  // of the home world, placed or not
    static void OnReceivedSetAsActiveLayout();

    void OnOpen() override;
    void OnClose() override;
    void OnDestroyed() override;

private:
    Shared<ServerMapLayout> Chosen() const;
    void OnSlotSelected(bool isSelected, const Shared<ServerMapLayout>& layout);
    void RefreshButtons();
    void AskToCopyInto(int slot);
    static void OnCopied(HandledNetworkResponse& response);  // also after the view was closed
    // Frees the home's cells for a while when another layout is fought, and lays the home out
    // again before the battle is requested.
    void OnBattleChecked(HandledNetworkResponse& response);
};

// One slot, with a picture of its layout.
class ButtonMapLayout : public Component {
public:
    Ref<Label> layoutName, header, txtEmpty, hqLevel;
    Ref<UIButton> button;
    Ref<SceneObject> holderBottom, holderGroupPreview, holderHeader, holderLocked, holderEmpty, holderPreview;
    Ref<SceneObject> holderNameLayout, holderEdit, holderWorldRender;
    Ref<Label> textLocked;
    Ref<SceneObject> iconHome;
    Ref<RawImage> preview;
    Ref<Graphic> outline;
    std::function<void(bool, const Shared<ServerMapLayout>&)> callbackSelected;
    // Receives the slot to copy into; the source is the slot selected in the view.
    std::function<void(int)> callbackCopyed;
    int requireHq = 0;
    bool isLocked = false, isCopying = false, isSelected = false;
    int index = 0;
    Shared<ServerMapLayout> _dataLayout;

    void OnInit(const Shared<ServerMapLayout>& layout);
    // OnInit therefore has to bear being called repeatedly on the same slot, with a new record
    // each time.
    void UpdateData(const Shared<ServerMapLayout>& layout) { OnInit(layout); }
    void OnRefreshLayout(const List<Shared<WorldBuilderData>>& positions);
    void SetPreview();
    void SetLock(bool locked);
    void SetHeader();
    void SetMaterial();
    Color GetOutlineColor() const;
    void OnManageSelection(bool selected);
    void ZoomLayout();
    void Copy(bool on);
    void BlinkHqLevel();
    void OnButtonClick();
    void OnEditNameClick();
    void OnHomeInfoClick();

    void OnFrame() override;
    void OnEnabled() override;
    void OnDisabled() override;
};
