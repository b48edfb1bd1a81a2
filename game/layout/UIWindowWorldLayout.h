#pragma once
#include "game/layout/LayoutRecords.h"
#include "game/net/Packets.h"
#include "game/ui/windows/UIWindow.h"

class ButtonMapLayout;
class UIButton;
class UITabs;
class World;
enum class ELandRarity;
struct BuildingDataJson;
namespace Velmo {
class Building;
}

// The player's saved layouts.
class UIWindowWorldLayout : public UIWindow {
public:
    UIWindowWorldLayout() { viewAssetPath = "ui/layout/UIWorldLayoutView"; }
    Shared<ServerLayouts> serverLayoutData = New<ServerLayouts>();
    bool ServerDataLoaded = false;
    List<Shared<WorldBuilderData>> activeWorld;

    void View();  // without loading them
    void OnServerResponseForGetLayouts(HandledNetworkResponse& response);
    void OnReceivedSetAsActive(HandledNetworkResponse& response);
    void CreateActiveWorld();

    void Open() override;
};

class UIWorldLayoutView : public UIView {
public:
    Ref<UIButton> buttonSetAsActive, buttonCopy, buttonEdit, buttonFightIt, buttonDownload, buttonCacelCopy;
    Ref<Label> _priceFightIt;
    Ref<UIRect> _groupBottomButton, _groupBottomTabs, _groupCancelCopy;
    Ref<SceneObject> _contentMainBase, _contentWarBase;
    Ref<UITabs> _topTab;
    List<Ref<ButtonMapLayout>> listOfWorlds;  // by slot
    int currentSlot = -1;
    int setActiveSlot = -1;
    bool isCopying = false;
    float posXGroupBottomTabs = 0;
    inline static Session<bool> isSettingActiveLayout = false;

    Shared<ServerLayouts> ServerLayoutData() const;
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
    void OnMainBaseClick();
    void OnWarBaseClick();
    void ShowDataTop(int tabId);
    void EnableBaseUI();
    void OnSetWorldLayout();
    bool CanBattleLayout() const;
    int GetFightPrice(ELandRarity landRarity) const;
    List<BuildingDataJson> GetMapBuildings(const List<Shared<WorldBuilderData>>& entries, bool& isAllWall) const;
    std::optional<BuildingDataJson> GetBuildingData(const Shared<WorldBuilderData>& entry, bool& isWall) const;

    // ---- The saved layouts
    void OnCreateWorldLayout(int slotId, const std::string& id, const List<Shared<WorldBuilderData>>& layout,
                             std::function<void()> callbackSaved = {});
    void OnSaveWorldLayout(int slotId, const std::string& id, const List<Shared<WorldBuilderData>>& layout,
                           std::function<void()> callbackSaved = {});
    void OnResetWorldLayout();
    static void ReloadMap(const List<Shared<WorldBuilderData>>& entries);
    static Ptr<Velmo::Building> GetBuilding(const std::string& uniqueId);  // of the home world
    void OnReceivedSetAsActiveLayout();

    void OnFirstFrame() override;
    void OnOpen() override;
    void OnClose() override;
    void OnDestroyed() override;
};

// One slot, with a picture of its layout.
class ButtonMapLayout : public Component {
public:
    Ref<Label> layoutName, header, txtEmpty, hqLevel;
    Ref<UIButton> button;
    Ref<SceneObject> holderHqLevel, holderBottom, holderGroupPreview, holderHeader, holderLocked, holderEmpty;
    Ref<SceneObject> holderPreview, holderNameLayout, holderEdit;
    Ref<Label> textLocked;
    Ref<SceneObject> holderWorldRender;
    Ref<SceneObject> iconHome;
    Ref<RawImage> preview;
    Ref<Image> map;
    Ref<Graphic> outline;
    Ref<Material> grayscaleMaterial;
    Ref<UIButton> buttonActive;
    std::function<void(bool, const Shared<ServerMapLayout>&)> callbackSelected;
    std::function<void(int)> callbackCopyed;
    int requireHq = 0;
    bool isLocked = false, isCopying = false, isSelected = false;
    int index = 0;
    Shared<ServerMapLayout> _dataLayout;

    void OnInit(const Shared<ServerMapLayout>& layout);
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
    void EditNameLayout() {}

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
};
