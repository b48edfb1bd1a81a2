#include "game/combat/presentation/widgets/ScreenHelpers.h"

#include "game/combat/presentation/widgets/PercentageWidgets.h"

FIELDS(UIGridLayout, _onStart, _width, _height)
FIELDS(UIResource, BASE(BaseBehaviour), _resourceType)
FIELDS(UIResourceIcon, BASE(UIResource), _iconScaler)
FIELDS(UIResourceText, BASE(UIResource), _textResource, isShortedNumber, isHomeResourceBar)
FIELDS(SimpleImageAnimation, _randomize, _renderTime, _sprites)
FIELDS(SpriteSheetRunner, fps, pauseLoop, _itemID)
FIELDS(TextSlider, scrollSpeed, scrollDelay)
FIELDS(UIUnitHero, HeroType)
FIELDS(CapoRendererController, renderer)

void UIGridLayout::Repack() { UNBUILT; }
void UIGridLayout::SetWidth(int width, bool autoRepack) { UNBUILT; }
void UIGridLayout::SetHeight(int height, bool autoRepack) { UNBUILT; }
void UIGridLayout::OnFirstFrame() { UNBUILT; }
Ptr<ValueContainer> UIResource::resource() const { return UNBUILT; }
void UIResource::OnCreated() {
    BaseBehaviour::OnCreated();
    UNBUILT;
}
void UIResource::OnDestroyed() {
    BaseBehaviour::OnDestroyed();
    UNBUILT;
}
void UIResourceIcon::OnResourceChanged(int64_t amount) { UNBUILT; }
void UIResourceIcon::OnEnabled() {
    UIResource::OnEnabled();
    UNBUILT;
}
void UIResourceText::SetValue(int64_t value) { UNBUILT; }
void UIResourceText::OnRestartBar() { UNBUILT; }
void UIResourceText::OnResourceChanged(int64_t amount) { UNBUILT; }
void UIResourceText::OnFrame() { UNBUILT; }
Ptr<Image> SimpleImageAnimation::image() { return UNBUILT; }
void SimpleImageAnimation::SetSprite(int index) { UNBUILT; }
void SimpleImageAnimation::OnEnabled() { UNBUILT; }
void SimpleImageAnimation::OnFrame() { UNBUILT; }
void SpriteSheetRunner::Init(const List<Ref<Sprite>>& frames) { UNBUILT; }
void SpriteSheetRunner::OnSetParams(int fps, int pause) { UNBUILT; }
void SpriteSheetRunner::OnFrame() { UNBUILT; }
void SpriteSheetRunner::OnDestroyed() { UNBUILT; }
void TextSlider::SetText(const std::string& text) { UNBUILT; }
void TextSlider::StartMoveCoroutine() { UNBUILT; }
Routine TextSlider::Move() { return UNBUILT; }
void TextSlider::OnCreated() { UNBUILT; }
void UIUnitHero::OnCreated() { UNBUILT; }
void CapoRendererController::OnEnabled() { UNBUILT; }
void CapoRendererController::OnDisabled() { UNBUILT; }
void CapoRendererController::OnFrame() { UNBUILT; }
