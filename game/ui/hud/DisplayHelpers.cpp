#include "game/ui/hud/DisplayHelpers.h"

#include "game/gear/ui/GenericInventory.h"
FIELDS(InventoryItemDisplayComponent, inventoryVisual, rarityEffect)
FIELDS(UIInfoUtils, FloatingTextPrefab)
FIELDS(WarningMarker, warningAnimation, toggleParent)
FIELDS(UILocked, _info)
FIELDS(UIMessage, BASE(UIGameBase), messageText)
FIELDS(Panda, pandaObj, followPoint, shadow, pandaAnimator)
OPERATIONS(Panda, Wave, Appear, WalkOff, ChangeIdle)
FIELDS(UIUV2Create, customSize, x, y, uv1, xRandomOffset, yRandomOffset)
FIELDS(AvatarGridCenter, image, grid)
FIELDS(AvatarGridHorizontal, factor, image, grid)
FIELDS(AvatarGridVertical, factor, image, grid)
FIELDS(InvertedMask, BASE(Image))

Ptr<InventoryItemDisplayComponent> InventoryItemDisplayComponent::Initialize(const Shared<CollectionItem>& data,
                                                                             int amountOfItems,
                                                                             const std::string& serverID,
                                                                             bool doCountAnimation, int level) {
    UNBUILT;
    return this;
}

Ref<UIInfoUtils> UIInfoUtils::instance;
Ptr<UIInfoUtils> UIInfoUtils::Current() { return UNBUILT; }
void UIInfoUtils::ShowFloatingText(const std::string& text, const Vector3& position, const Color& color) { UNBUILT; }

void WarningMarker::SetState(bool show) { UNBUILT; }

void UILocked::Show(const std::string& info) {
    Object()->SetActive(true);
    _info->SetText(info);
}
void UILocked::Hide() { Object()->SetActive(false); }

void UIMessage::Initialize(const std::string& message, const Color& color, float delayTime) { UNBUILT; }

Ref<Panda> Panda::current;
void Panda::Wave() { Play("Wave"); }
void Panda::Appear() { Play("ShowsUp"); }
void Panda::WalkOff() { Play("WalkOut"); }
void Panda::ChangeIdle() { Play("IdleChange"); }
void Panda::OnCreated() { current = this; }
void Panda::OnFrame() { UNBUILT; }
void Panda::Play(const char* name) { UNBUILT; }

void UIUV2Create::ModifyMesh(CustomGraphic::Triangles& mesh) const { UNBUILT; }
void UIUV2Create::OnEnabled() { UIPart::OnEnabled(); }

void AvatarGridCenter::OnDragBegin(PointerEvent& event) { position = event.position; }
void AvatarGridCenter::OnDrag(PointerEvent& event) { UNBUILT; }
void AvatarGridHorizontal::OnDragBegin(PointerEvent& event) { UNBUILT; }
void AvatarGridHorizontal::OnDrag(PointerEvent& event) { UNBUILT; }
void AvatarGridVertical::OnDragBegin(PointerEvent& event) { UNBUILT; }
void AvatarGridVertical::OnDrag(PointerEvent& event) { UNBUILT; }
