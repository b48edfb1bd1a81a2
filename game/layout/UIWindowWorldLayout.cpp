#include "game/layout/UIWindowWorldLayout.h"

#include "game/combat/sim/records/VillageRecords.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowWorldLayout, BASE(UIWindow))
FIELDS(UIWorldLayoutView, BASE(UIView), buttonSetAsActive, buttonCopy, buttonEdit, buttonFightIt, buttonDownload,
       buttonCacelCopy, _priceFightIt, _groupBottomButton, _groupBottomTabs, _groupCancelCopy, _contentMainBase,
       _contentWarBase, _topTab, listOfWorlds)
OPERATIONS(UIWorldLayoutView, OnEdit, OnSetAsActive, OnCopyLayout, OnCancleCopyLayout, OnButtonFightItClick, OnShare,
           OnDownLoad, OnHelpClick, OnMainBaseClick, OnWarBaseClick, EnableBaseUI, OnSetWorldLayout)
FIELDS(ButtonMapLayout, layoutName, header, txtEmpty, hqLevel, button, holderHqLevel, holderBottom, holderGroupPreview,
       holderHeader, holderLocked, holderEmpty, holderPreview, holderNameLayout, holderEdit, textLocked,
       holderWorldRender, iconHome, preview, map, outline, grayscaleMaterial, buttonActive)
OPERATIONS(ButtonMapLayout, OnButtonClick, OnEditNameClick, OnHomeInfoClick)

void UIWindowWorldLayout::View() { UNBUILT; }
void UIWindowWorldLayout::OnServerResponseForGetLayouts(HandledNetworkResponse& response) { UNBUILT; }
void UIWindowWorldLayout::OnReceivedSetAsActive(HandledNetworkResponse& response) { UNBUILT; }
void UIWindowWorldLayout::CreateActiveWorld() { UNBUILT; }
void UIWindowWorldLayout::Open() {
    UIWindow::Open();
    UNBUILT;
}

Shared<ServerLayouts> UIWorldLayoutView::ServerLayoutData() const { return UNBUILT; }
Ptr<::World> UIWorldLayoutView::World() { return UNBUILT; }
void UIWorldLayoutView::Init() { UNBUILT; }
void UIWorldLayoutView::OpenFromEditor() { UNBUILT; }
void UIWorldLayoutView::OnEdit() { UNBUILT; }
void UIWorldLayoutView::OnSetAsActive() { UNBUILT; }
void UIWorldLayoutView::OnCopyLayout() { UNBUILT; }
void UIWorldLayoutView::OnCancleCopyLayout() { UNBUILT; }
void UIWorldLayoutView::CopyLayout(bool on) { UNBUILT; }
void UIWorldLayoutView::OnButtonFightItClick() { UNBUILT; }
void UIWorldLayoutView::OnShare() { UNBUILT; }
void UIWorldLayoutView::OnDownLoad() { UNBUILT; }
void UIWorldLayoutView::OnHelpClick() { UNBUILT; }
void UIWorldLayoutView::OnMainBaseClick() { UNBUILT; }
void UIWorldLayoutView::OnWarBaseClick() { UNBUILT; }
void UIWorldLayoutView::ShowDataTop(int tabId) { UNBUILT; }
void UIWorldLayoutView::EnableBaseUI() { UNBUILT; }
void UIWorldLayoutView::OnSetWorldLayout() { UNBUILT; }
bool UIWorldLayoutView::CanBattleLayout() const { return UNBUILT; }
int UIWorldLayoutView::GetFightPrice(ELandRarity landRarity) const { return UNBUILT; }
List<BuildingDataJson> UIWorldLayoutView::GetMapBuildings(const List<Shared<WorldBuilderData>>& entries,
                                                          bool& isAllWall) const {
    return UNBUILT;
}
std::optional<BuildingDataJson> UIWorldLayoutView::GetBuildingData(const Shared<WorldBuilderData>& entry,
                                                                   bool& isWall) const {
    return UNBUILT;
}
void UIWorldLayoutView::OnCreateWorldLayout(int slotId, const std::string& id,
                                            const List<Shared<WorldBuilderData>>& layout,
                                            std::function<void()> callbackSaved) {
    UNBUILT;
}
void UIWorldLayoutView::OnSaveWorldLayout(int slotId, const std::string& id,
                                          const List<Shared<WorldBuilderData>>& layout,
                                          std::function<void()> callbackSaved) {
    UNBUILT;
}
void UIWorldLayoutView::OnResetWorldLayout() { UNBUILT; }
void UIWorldLayoutView::ReloadMap(const List<Shared<WorldBuilderData>>& entries) { UNBUILT; }
Ptr<Velmo::Building> UIWorldLayoutView::GetBuilding(const std::string& uniqueId) { return UNBUILT; }
void UIWorldLayoutView::OnReceivedSetAsActiveLayout() { UNBUILT; }
void UIWorldLayoutView::OnFirstFrame() { UNBUILT; }
void UIWorldLayoutView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIWorldLayoutView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIWorldLayoutView::OnDestroyed() { isSettingActiveLayout = false; }

void ButtonMapLayout::OnInit(const Shared<ServerMapLayout>& layout) { UNBUILT; }
void ButtonMapLayout::OnRefreshLayout(const List<Shared<WorldBuilderData>>& positions) { UNBUILT; }
void ButtonMapLayout::SetPreview() { UNBUILT; }
void ButtonMapLayout::SetLock(bool locked) { UNBUILT; }
void ButtonMapLayout::SetHeader() { UNBUILT; }
void ButtonMapLayout::SetMaterial() { UNBUILT; }
Color ButtonMapLayout::GetOutlineColor() const { return UNBUILT; }
void ButtonMapLayout::OnManageSelection(bool selected) { UNBUILT; }
void ButtonMapLayout::ZoomLayout() { UNBUILT; }
void ButtonMapLayout::Copy(bool on) { UNBUILT; }
void ButtonMapLayout::BlinkHqLevel() { UNBUILT; }
void ButtonMapLayout::OnButtonClick() { UNBUILT; }
void ButtonMapLayout::OnEditNameClick() { UNBUILT; }
void ButtonMapLayout::OnHomeInfoClick() { UNBUILT; }
void ButtonMapLayout::OnCreated() { UNBUILT; }
void ButtonMapLayout::OnEnabled() { UNBUILT; }
void ButtonMapLayout::OnDisabled() { UNBUILT; }
