/*
 * Keeps the height and scale of a character's picture in step with the screen. Both are set again
 * on enabling, on a new default size and on orientation changes while enabled.
 */
#include "game/characters/models/SmallCharacterComponents.h"

#include "game/boot/SystemController.h"
#include "game/ui/widgets/LayoutHelpers.h"

FIELDS(CharacterRendererAspectScaler, defaultSize)
FIELDS(CapoAssignItem)
FIELDS(CharacterVillagerMode)

void CharacterRendererAspectScaler::OnChangedSize() {
    float aspect = SystemController::Aspect();
    auto rect = Object()->Rect();
    rect->SetSizeDelta({rect->SizeDelta().x, defaultSize});
    // The bounds are strict: 0.75 gives 1.35, 0.6 gives 1.2, and exactly 0.5 stays at 1.
    Object()->SetLocalScale(aspect > 0.7f ? 1.35f : aspect > 0.5f ? 1.2f : 1);
}
void CharacterRendererAspectScaler::SetDefaultSize(float defaultSizeNew, bool doOffset) {
    defaultSize = defaultSizeNew;
    _doOffset = doOffset;
    OnChangedSize();
}
void CharacterRendererAspectScaler::FixPosition(float yOffset) { Object()->Rect()->SetAnchoredPosition({0, yOffset}); }
void CharacterRendererAspectScaler::OnEnabled() {
    Component::OnEnabled();
    OnChangedSize();
    UIOrientationListener::OnOrientationChanged.Add(this, &CharacterRendererAspectScaler::OnChangedSize);
}
void CharacterRendererAspectScaler::OnDisabled() {
    // Pairs with the Add in OnEnabled; otherwise the shared event would go on calling a disabled
    // component.
    UIOrientationListener::OnOrientationChanged.Remove(this, &CharacterRendererAspectScaler::OnChangedSize);
    Component::OnDisabled();
}
