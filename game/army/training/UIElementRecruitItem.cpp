#include "game/army/training/UIElementRecruitItem.h"

#include "game/army/UIUnit.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIElementRecruitItem, CashPriceText, FlowersPriceText, buttonUse, cashParent1, _unitIcon, holderResearching,
       holderPrice, holderLevel, holderLock, tutorialGlow)
OPERATIONS(UIElementRecruitItem, OnInfo)
FIELDS(UIRecruitListItems, ItemEmptyTemplate, ItemTemplate, listParent)

void UIElementRecruitItem::Initialize(Ptr<CharacterData> charData) { UNBUILT; }
void UIElementRecruitItem::RefreshData() { UNBUILT; }
void UIElementRecruitItem::Refresh() { UNBUILT; }
void UIElementRecruitItem::ToggleGrayscale(bool state) { UNBUILT; }
bool UIElementRecruitItem::CanPurchaseAnotherUnit(bool& resourceIsMissing) { return UNBUILT; }
void UIElementRecruitItem::SetIsHolding(bool value) { UNBUILT; }
void UIElementRecruitItem::OnFinishRecruit() { UNBUILT; }
void UIElementRecruitItem::OnPayForUnit() { UNBUILT; }
void UIElementRecruitItem::OnOfferToGetResources() { UNBUILT; }
void UIElementRecruitItem::OnInfo() { UNBUILT; }
void UIElementRecruitItem::StartHold() { UNBUILT; }
void UIElementRecruitItem::StopHold() { UNBUILT; }
void UIElementRecruitItem::Click() { UNBUILT; }
int UIElementRecruitItem::GetId() const { return UNBUILT; }
void UIElementRecruitItem::OnCreated() { UNBUILT; }
void UIElementRecruitItem::OnFrame() { UNBUILT; }

void UIRecruitListItems::Refresh() { UNBUILT; }
void UIRecruitListItems::Clear() { UNBUILT; }
void UIRecruitListItems::OnEnabled() { UNBUILT; }
void UIRecruitListItems::OnDisabled() { UNBUILT; }
