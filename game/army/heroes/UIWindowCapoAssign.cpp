#include "game/army/heroes/UIWindowCapoAssign.h"

#include "game/army/UIUnit.h"
#include "game/ui/hud/UIImageLoader.h"

FIELDS(UIWindowCapoAssign, BASE(UIWindow))
FIELDS(UIHeroAssignView, BASE(UIView), _altarButtons, _templateAssignItem, _buildingShowOffset, maskPivotsHack)
OPERATIONS(UIHeroAssignView, SelectAltarAt)
FIELDS(UIHeroAssignItem::Style, buttonText, background, gradient, shadow)
FIELDS(UIHeroAssignItem, _progressBar, _txtStatus, _txtHeroName, _txtHeroLevel, _innerLine, _innerLineSimple,
       _maxLevelBadge, _button, _txtButtonPrice, _buttonAssign, _buttonUnassign, _imgBase, _imgEdge, _imgGradient,
       _imgHackedEdge, _txtRequiredLevel, _containerLocked, _containerUnlocked, _containerResearch, _boostBadge,
       imageLoader)
OPERATIONS(UIHeroAssignItem, OnButton, OnButtonRecover, OnButtonAssign, OnButtonUnassign)
FIELDS(UIHeroDropdown, allowNone, dropdown)
FIELDS(UICapoSlot, _icon, _lockIcon, _freeIcon)
FIELDS(UICapoAssignButton, _unitIcon, _statusContainer, _statusText)
FIELDS(AltarFollowerAssignButton, FollowerBackgroundButton, FollowerContainerNormal, FollowerContainerRecover,
       FollowerNormalStatusText, FollowerRecoveringStatusText, FollowerRecoveringStatusPrice, currencyImage)

Ptr<HeroPedestal> UIWindowCapoAssign::SelectedAltar() const { return UNBUILT; }
void UIWindowCapoAssign::Init(const std::string& altarId) { UNBUILT; }
void UIWindowCapoAssign::SelectAltar(const std::string& altarId) { UNBUILT; }
void UIWindowCapoAssign::RefreshItemList() { UNBUILT; }
bool UIWindowCapoAssign::IsAltarLocked() const { return UNBUILT; }
void UIWindowCapoAssign::AssignCapo(int heroId) { UNBUILT; }
void UIWindowCapoAssign::UnassignCapo() { UNBUILT; }
void UIWindowCapoAssign::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UIHeroAssignView::CreateHeroes() { UNBUILT; }
void UIHeroAssignView::RefreshItemList() { UNBUILT; }
void UIHeroAssignView::SelectAltar(const std::string& altarId) { UNBUILT; }
void UIHeroAssignView::SelectAltarAt(int id) { UNBUILT; }
void UIHeroAssignView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}

std::string UIHeroAssignItem::AssignedAltar() const { return UNBUILT; }
Ptr<UIWindowCapoAssign> UIHeroAssignItem::AssignWindow() const { return UNBUILT; }
void UIHeroAssignItem::SetHero(Ptr<CharacterData> data) { UNBUILT; }
void UIHeroAssignItem::UpdateState(const std::string& selectedAltar) { UNBUILT; }
void UIHeroAssignItem::UpdateRecovery() { UNBUILT; }
void UIHeroAssignItem::OnButton() { UNBUILT; }
void UIHeroAssignItem::OnButtonRecover() { UNBUILT; }
void UIHeroAssignItem::OnButtonAssign() { UNBUILT; }
void UIHeroAssignItem::OnButtonUnassign() { UNBUILT; }
void UIHeroAssignItem::OnFrame() { UNBUILT; }

void UIHeroDropdown::SelectUsingId(int heroId) { UNBUILT; }
void UIHeroDropdown::OnSelected(int idx) { UNBUILT; }
void UIHeroDropdown::OnCreated() { UNBUILT; }

void UICapoSlot::Initialize(bool slotAvailable, Ptr<CharacterData> data, Ptr<::HeroPedestal> heroPedestal) { UNBUILT; }
void UICapoSlot::ChangeCapo(Ptr<CharacterData> data) { UNBUILT; }

void UICapoAssignButton::Init(Ptr<CharacterData> data, bool IsPlacedOnSelectedBase) { UNBUILT; }
void UICapoAssignButton::SetState(bool IsPlacedOnSelectedBase) { UNBUILT; }

void AltarFollowerAssignButton::Initialize(bool showNormal, const std::string& text, const std::string& priceText,
                                           bool hasGreenButton, bool doGrayscale, const Color& statusTextColor,
                                           ResourceType type) {
    UNBUILT;
}
