#include "game/combat/presentation/widgets/ScreenHelpers.h"

#include "game/combat/presentation/widgets/PercentageWidgets.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/world/grid/World.h"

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

// ---- Amounts of the home world

Ptr<ValueContainer> UIResource::resource() const {
    auto home = Player::PrimaryWorld();
    return home ? home->GetResourceContainer(_resourceType) : nullptr;
}
void UIResource::OnCreated() {
    BaseBehaviour::OnCreated();
    auto amount = resource();
    if (!amount) return;
    OnResourceChanged(amount->current());
    amount->onValueChanged.AddListener(this, &UIResource::OnResourceChanged);
}
void UIResource::OnDestroyed() {
    if (auto amount = resource()) amount->onValueChanged.RemoveListener(this, &UIResource::OnResourceChanged);
    BaseBehaviour::OnDestroyed();
}
void UIResourceIcon::OnResourceChanged(int64_t amount) {
    if (_iconScaler) _iconScaler->FadePercentage(0, 1);
}
void UIResourceIcon::OnEnabled() {
    UIResource::OnEnabled();
    OnResourceChanged(0);
}

void UIResourceText::SetValue(int64_t value) {
    if (!_textResource) _textResource = Object()->Get<Label>();
    if (!_textResource) return;
    _textResource->SetText(isShortedNumber ? GameUtility::ToShortedNumber(value)
                                           : GameUtility::InsertSpaces(3, ToText(value)));
}
void UIResourceText::OnRestartBar() {
    completed = false;
    lerp = 0;
    previousLong = 0;
}
void UIResourceText::OnResourceChanged(int64_t amount) {
    previousLong = std::exchange(targetLong, amount);
    lerp = 0;
    completed = false;
}
void UIResourceText::OnFrame() {
    if (completed) return;
    if (isHomeResourceBar && delay > 0) {
        delay -= Time::Delta();
        return;
    }
    lerp = std::min(lerp + Time::Delta() * Multiplier, 1.0f);
    completed = lerp == 1;
    float way = float(targetLong - previousLong) * lerp;
    SetValue(completed ? targetLong : ::ToLong(RoundHalfEven(float(previousLong) + way)));
}

// ---- Pictures that move
Ptr<Image> SimpleImageAnimation::image() { return UNBUILT; }
void SimpleImageAnimation::SetSprite(int index) { UNBUILT; }
void SimpleImageAnimation::OnEnabled() { UNBUILT; }
void SimpleImageAnimation::OnFrame() { UNBUILT; }
void SpriteSheetRunner::Init(const List<Ref<Sprite>>& frames) { UNBUILT; }
void SpriteSheetRunner::OnSetParams(int fps, int pause) { UNBUILT; }
void SpriteSheetRunner::OnFrame() { UNBUILT; }
void SpriteSheetRunner::OnDestroyed() { UNBUILT; }

// ---- A text that scrolls

void TextSlider::SetText(const std::string& text) {
    _textMesh->SetText(text);
    StartMoveCoroutine();
}
void TextSlider::StartMoveCoroutine() {
    _scrollRect->SetHorizontalPosition(0);
    _moveCoroutine.Stop();
    if (Object()->IsActive()) _moveCoroutine = StartRoutine(Move());
}
Routine TextSlider::Move() {
    co_await EndOfFrame();
    _maxWidth = Object()->Rect()->Size().x;
    if (_textRect->Size().x <= _maxWidth) co_return;
    while (true) {
        co_await Seconds(scrollDelay);
        for (float place = 0; place < 1; place += Time::Delta() * scrollSpeed) {
            _scrollRect->SetHorizontalPosition(place);
            co_await NextFrame();
        }
        _scrollRect->SetHorizontalPosition(1);
        co_await Seconds(scrollDelay);
        _scrollRect->SetHorizontalPosition(0);
    }
}
void TextSlider::OnCreated() {
    if (auto text = Object()->GetAllBelow<Label>(true); !text.Empty()) _textMesh = text.First();
    if (_textMesh) _textRect = _textMesh->Rect();
    _scrollRect = Object()->Get<ScrollView>();
}

void UIUnitHero::OnCreated() { UNBUILT; }
void CapoRendererController::OnEnabled() { UNBUILT; }
void CapoRendererController::OnDisabled() { UNBUILT; }
void CapoRendererController::OnFrame() { UNBUILT; }
