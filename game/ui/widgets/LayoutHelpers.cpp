#include "game/ui/widgets/LayoutHelpers.h"

#include "game/hud/UIFloatingResources.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/tutorial/dialogue/UIStory.h"

FIELDS(UIOrientationListener)
FIELDS(UIOrientationDependency)
ENUM(UIRectOffseter::OffsetSide, Left, Right)
ENUM(UIRectOffseter::OffsetType, AnchoredPosition, DistanceFromSide)
FIELDS(UIRectOffseter, BASE(UIOrientationDependency), _side, _type, _offset)
FIELDS(UIRectScaler, BASE(UIOrientationDependency), min, max)
FIELDS(LayoutGroupFix, group)
OPERATIONS(LayoutGroupFix, Refresh)
ENUM(RectTransformSpacer::SpaceDirection, Horizontal, Vertical)
FIELDS(RectTransformSpacer, _activeOnly, _space, _direction)
FIELDS(CustomContentFitter, _defaultSize)
FIELDS(CustomGridLayoutScaler, affectX, affectY, itemsInRow)
FIELDS(SpecialAttackWindowGridScaler)
FIELDS(UISizeFiller, Horizontal, target)
OPERATIONS(UISizeFiller, SetState)
FIELDS(SimpleOutside, callbackEvent, background)
FIELDS(UICanvasTopLayer, Conversation, ServerWait, tutorialArrows, floatingResources, tutorialProgress)

Ref<UIOrientationListener> UIOrientationListener::instance;
Lasting<engine::ScreenOrientation> UIOrientationListener::_currentOrientation =
    engine::ScreenOrientation::LandscapeLeft;
Lasting<Event<>> UIOrientationListener::OnOrientationChanged;
void UIOrientationListener::OnCreated() { UNBUILT; }
void UIOrientationListener::OnFrame() { UNBUILT; }

void UIOrientationDependency::OnEnabled() { UNBUILT; }
void UIOrientationDependency::OnDisabled() { UNBUILT; }
void UIOrientationDependency::Apply() { UNBUILT; }

void UIRectOffseter::OnLandscape() { UNBUILT; }
void UIRectOffseter::OnLandscapeRight() { UNBUILT; }
void UIRectOffseter::OnCreated() { UNBUILT; }

Vector3 UIRectScaler::GlobalIgnoreScaleMultiplier() {
    UNBUILT;
    return Vector3::One;
}
void UIRectScaler::OnLandscape() { UNBUILT; }
void UIRectScaler::OnLandscapeRight() { OnLandscape(); }

void LayoutGroupFix::Refresh() { UNBUILT; }
void LayoutGroupFix::OnEnabled() { UNBUILT; }
void LayoutGroupFix::OnDisabled() { UNBUILT; }

void RectTransformSpacer::SpaceChildren() { SpaceElements(GetChildren()); }
void RectTransformSpacer::SpaceElements(const List<UIRect*>& elements) { UNBUILT; }
List<UIRect*> RectTransformSpacer::GetChildren() const { return UNBUILT; }

void CustomContentFitter::RefreshSize() { UNBUILT; }

void CustomGridLayoutScaler::OnCreated() { Refresh(); }
void CustomGridLayoutScaler::OnFirstFrame() { Refresh(); }
void CustomGridLayoutScaler::OnFrame() { Refresh(); }
void CustomGridLayoutScaler::Refresh() { UNBUILT; }

void SpecialAttackWindowGridScaler::OnCreated() { Refresh(); }
void SpecialAttackWindowGridScaler::OnFirstFrame() { Refresh(); }
void SpecialAttackWindowGridScaler::OnFrame() { Refresh(); }
void SpecialAttackWindowGridScaler::Refresh() { UNBUILT; }

void UISizeFiller::SetState(bool active) { UNBUILT; }

void SimpleOutside::OnCreated() { UNBUILT; }

int UICanvasTopLayer::GetSortOrder() const {
    Ptr<Canvas> canvas = Get<Canvas>();
    return canvas ? canvas->SortingOrder() : -1;
}
void UICanvasTopLayer::OnCreated() { UNBUILT; }
