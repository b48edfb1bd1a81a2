#include "game/render/ui/AttachmentRenderer.h"

FIELDS(AttachmentRenderer, BASE(ObjectRenderer), upgradeEffectMaterial)

void AttachmentRenderer::RenderAttachmentByID(int id, CapoAttachmentType type) { UNBUILT; }
void AttachmentRenderer::SetCustomPlacement(std::optional<Vector3> scale, std::optional<Vector3> position,
                                            std::optional<Vector3> rotation) {
    UNBUILT;
}
void AttachmentRenderer::SetPlacement() { UNBUILT; }
void AttachmentRenderer::GearUpgradeEffect() { UNBUILT; }
void AttachmentRenderer::ToggleState(bool state, bool renderTexture) { UNBUILT; }
void AttachmentRenderer::RemoveObject() { UNBUILT; }
void AttachmentRenderer::RotateSideways() { UNBUILT; }
void AttachmentRenderer::SetObjectOffset(const Vector3& offset, float time, engine::Ease easeType) { UNBUILT; }
void AttachmentRenderer::OnCreated() { UNBUILT; }
void AttachmentRenderer::OnFrame() {
    ObjectRenderer::OnFrame();
    UNBUILT;
}
