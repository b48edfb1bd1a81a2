#include "game/alliance/UIWindowCreateFamily.h"

FIELDS(UISwitch_Item, value, icon, color)
FIELDS(UISwitch, icon, knob, enabled, disabled, _label, _background, State)
FIELDS(UIWindowCreateFamily, BASE(UIWindow), costCreateSquad)
OPERATIONS(UIWindowCreateFamily, OpenToCreate, OpenToEdit)
FIELDS(UIFamilyCreateView, BASE(UIView), titleText, SquadName, SquadDescription, familyTag, TrophiesToJoin, privacy,
       buttonCreate, buttonCreateHeaderText, buttonCreateCostText, textCreateCost, buttonEdit, tagLimit,
       descriptionLimit, hintPrivacyRect, hintTrophiesToJoinRect, avatar)
OPERATIONS(UIFamilyCreateView, OnAllianceAvatarChanged, OpenToCreate, OpenToEdit, OnValueChange, OnButtonCreateFamily,
           OnButtonAcceptChanges, OnButtonEditCoatOfArms, ChangeAvatar, ShowRankPointsRequirementInfo,
           ShowJoinStatusInfo)

void UISwitch::OnCreated() { UNBUILT; }
void UISwitch::SetState(bool state) { UNBUILT; }
void UISwitch::OnPointerClick(PointerEvent& event) { UNBUILT; }

void UIWindowCreateFamily::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowCreateFamily::OpenToCreate(bool clear) { UNBUILT; }
void UIWindowCreateFamily::OpenToEdit() { UNBUILT; }
void UIWindowCreateFamily::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UIFamilyCreateView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilyCreateView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIFamilyCreateView::OnAllianceAvatarChanged(const std::string& id) { UNBUILT; }
void UIFamilyCreateView::OpenToCreate(bool clear) { UNBUILT; }
void UIFamilyCreateView::OpenToEdit() { UNBUILT; }
void UIFamilyCreateView::SetData() { UNBUILT; }
void UIFamilyCreateView::ClearFields() { UNBUILT; }
void UIFamilyCreateView::OnValueChange(const std::string& text) { UNBUILT; }
void UIFamilyCreateView::OnButtonCreateFamily() { UNBUILT; }
bool UIFamilyCreateView::IsValid() { return UNBUILT; }
void UIFamilyCreateView::RequestCreateAlliance() { UNBUILT; }
void UIFamilyCreateView::OnResponseFromServer(HandledNetworkResponse& answer) { UNBUILT; }
void UIFamilyCreateView::OnButtonAcceptChanges() { UNBUILT; }
void UIFamilyCreateView::OnEditResponseFromServer(HandledNetworkResponse& answer) { UNBUILT; }
void UIFamilyCreateView::OnButtonEditCoatOfArms() { UNBUILT; }
void UIFamilyCreateView::ChangeAvatar() { UNBUILT; }
void UIFamilyCreateView::ShowRankPointsRequirementInfo() { UNBUILT; }
void UIFamilyCreateView::ShowJoinStatusInfo() { UNBUILT; }
