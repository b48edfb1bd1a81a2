/*
 * Small helpers for screens: a grid that packs its children, displays of the home world's
 * resources, picture animations, a scrolling text and models drawn into textures. Most find their
 * parts when created and then work from OnFrame. The resource displays are driven by events
 * instead: they listen to the amount's change event from OnCreated to OnDestroyed, and the text
 * then counts towards the new amount frame by frame. The scrolling text runs as a routine that is
 * stopped and restarted with each new text.
 */
#include "game/combat/presentation/widgets/ScreenHelpers.h"

#include "engine/draw/Camera.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/presentation/widgets/PercentageWidgets.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/social/AvatarManager.h"
#include "game/ui/localization/LocalizationManager.h"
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

// ---- A fixed grid

void UIGridLayout::Repack() {
    if (_height < 1) return;
    List<UIRect*> cells;
    // Children without a UIRect take no cell, so the grid has no gaps for them.
    for (Ptr<SceneObject> child : Object()->RawChildren())
        if (auto rect = child->Get<UIRect>()) cells.Add(rect);
    Vector2 area = Object()->Rect()->Size(), size{area.x / float(_width), area.y / float(_height)};
    for (int i = 0; i < std::min(cells.Count(), _width * _height); i++) {
        // Fills row by row, and y runs downwards as negative values. With a width of 4, the sixth
        // child (i = 5) lands in column 1 of row 1. Children beyond width times height stay where
        // they are.
        cells[i]->SetAnchoredPosition(size * Vector2{float(i % _width), -float(i / _width)});
        cells[i]->SetSize(size);
    }
}
void UIGridLayout::SetWidth(int width, bool autoRepack) {
    // At least 1, because Repack divides by it.
    _width = std::max(width, 1);
    if (autoRepack) Repack();
}
void UIGridLayout::SetHeight(int height, bool autoRepack) {
    _height = std::max(height, 1);
    if (autoRepack) Repack();
}
void UIGridLayout::OnFirstFrame() {
    if (_onStart) Repack();
}

// ---- Amounts of the home world

Ptr<ValueContainer> UIResource::resource() const {
    auto home = Player::PrimaryWorld();
    // There may be no home world, so callers must be ready for null.
    return home ? home->GetResourceContainer(_resourceType) : nullptr;
}
void UIResource::OnCreated() {
    BaseBehaviour::OnCreated();
    auto amount = resource();
    if (!amount) return;
    // Shows the present amount first; the event tells only of later changes.
    OnResourceChanged(amount->current());
    amount->onValueChanged.AddListener(this, &UIResource::OnResourceChanged);
}
void UIResource::OnDestroyed() {
    // The container is looked up again, not remembered, so a home that has gone needs no clean-up.
    if (auto amount = resource()) amount->onValueChanged.RemoveListener(this, &UIResource::OnResourceChanged);
    BaseBehaviour::OnDestroyed();
}
void UIResourceIcon::OnResourceChanged(int64_t amount) {
    // The amount doesn't matter to an icon: it just grows from 0 again to draw the eye.
    if (_iconScaler) _iconScaler->FadePercentage(0, 1);
}
void UIResourceIcon::OnEnabled() {
    UIResource::OnEnabled();
    // Any number would do; the call is made for the growth alone.
    OnResourceChanged(0);
}

void UIResourceText::SetValue(int64_t value) {
    // Looked up on first use, so the text may be set before anything else has found the label.
    if (!_textResource) _textResource = Object()->Get<Label>();
    if (!_textResource) return;
    _textResource->SetText(isShortedNumber ? GameUtility::ShortNumber(value) : GameUtility::NumberToString(value));
}
// The next frames count up from 0 to the target already known.
void UIResourceText::OnRestartBar() {
    completed = false;
    lerp = 0;
    previousLong = 0;
}
void UIResourceText::OnResourceChanged(int64_t amount) {
    // The old target becomes the start, even in the middle of a count: going from 100 to 200 and
    // then told 50, it counts down from 200, not from the number on show.
    previousLong = std::exchange(targetLong, amount);
    lerp = 0;
    completed = false;
}
void UIResourceText::OnFrame() {
    if (completed) return;
    // Only the bar of the home screen waits, and the wait is used up once; later changes count at
    // once.
    if (isHomeResourceBar && delay > 0) {
        delay -= Time::Delta();
        return;
    }
    lerp = std::min(lerp + Time::Delta() * Multiplier, 1.0f);
    // The comparison is exact because min returns 1 itself at the end.
    completed = lerp == 1;
    float way = float(targetLong - previousLong) * lerp;
    // From 100 to 200 at a lerp of 0.25 it shows 125. The last step takes the target itself, as a
    // float can't hold every large whole number and would leave a wrong amount standing.
    SetValue(completed ? targetLong : ::ToLong(RoundHalfEven(float(previousLong) + way)));
}

// ---- Pictures that move

Ptr<Image> SimpleImageAnimation::image() {
    if (!_image) _image = Object()->Get<Image>();
    return _image;
}
void SimpleImageAnimation::SetSprite(int index) {
    // The range check also covers an empty list, so callers needn't ask first.
    if (index >= 0 && index < Length() && image()) image()->SetSprite(_sprites[index]);
}
void SimpleImageAnimation::OnEnabled() {
    Component::OnEnabled();
    // With no pictures there is nothing to draw a random index from.
    if (!_randomize || Length() == 0) return;
    _index = Random::Shared().Range(0, Length());
    SetSprite(_index);
}
void SimpleImageAnimation::OnFrame() {
    _timer -= Time::Delta();
    if (_timer > 0) return;
    ResetRenderTime();
    // Wraps to the first picture after the last one.
    _index = _index + 1 < Length() ? _index + 1 : 0;
    SetSprite(_index);
}

// "dancer_12" is the thirteenth; below 0 when there is no number.
static int NumberOf(const Ref<Sprite>& frame) {
    if (!frame) return -1;
    // The last underscore counts, so "big_dancer_3" gives 3.
    size_t line = frame->name.rfind('_');
    return line == std::string::npos ? -1 : ParseInt(frame->name.substr(line + 1)).value_or(-1);
}
void SpriteSheetRunner::Init(const List<Ref<Sprite>>& frames) {
    _frames = frames;
    if (!_itemID.empty()) {
        // Compares with the list passed in, whose count doesn't shrink during the removal. Of four
        // frames numbered 0, 1, 2 and 7, the last is dropped. Without an item id the frames keep
        // the order they came in.
        _frames.RemoveAll([&](auto& frame) { return NumberOf(frame) < 0 || NumberOf(frame) >= frames.Count(); });
        _frames.SortBy(NumberOf);
    }
    runFrames = true;
    _image = Object()->Get<Image>();
}
void SpriteSheetRunner::OnSetParams(int fps, int pause) {
    // The parameter hides the field of the same name, so this-> is required.
    this->fps = fps;
    pauseLoop = pause;
}
void SpriteSheetRunner::OnFrame() {
    if (!runFrames || !_image || _frames.Empty()) return;
    // Counts in pictures, not seconds; one call moves on by one picture at most.
    _time += Time::Delta() * float(fps);
    if (_time >= 1) {
        _time = 0;
        _frame++;
    }
    // The index runs past the end to make the pause, while the line below holds the last picture.
    // Ten frames at 5 fps with a pause of 2 show picture 9 for the indexes 10 to 19, two more
    // seconds, and start over at 20.
    if (_frame >= _frames.Count() + fps * pauseLoop) _frame = 0;
    _image->SetSprite(_frames[std::min(_frame, _frames.Count() - 1)]);
}
void SpriteSheetRunner::OnDestroyed() {
    // The manager may be gone already when a scene closes, but while it lives it must not keep a
    // destroyed runner.
    if (auto avatars = AvatarManager::Instance) avatars->OnRemoveAnimatedAvatar(this);
    Component::OnDestroyed();
}

// ---- A text that scrolls

void TextSlider::SetText(const std::string& text) {
    _textMesh->SetText(text);
    StartMoveCoroutine();
}
void TextSlider::StartMoveCoroutine() {
    Show(0);
    // Two running routines would both move the same text.
    _moveCoroutine.Stop();
    if (Object()->IsActive()) _moveCoroutine = StartRoutine(Move());
}
// What is read from the right begins there.
void TextSlider::Show(float place) {
    // Places are shares of the way in reading order: 0.25 becomes 0.75 for a language read from
    // the right.
    _scrollRect->SetHorizontalPosition(LocalizationManager::RequiresRTL() ? 1 - place : place);
}
Routine TextSlider::Move() {
    // The widths are read only after the frame in which the text was set.
    co_await EndOfFrame();
    _maxWidth = Object()->Rect()->Size().x;
    // A text that fits stays still and the routine ends.
    if (_textRect->Size().x <= _maxWidth) co_return;
    Show(0);
    while (true) {
        co_await Seconds(scrollDelay);
        // The speed is a share of the whole way per second, so 0.5 takes two seconds however long
        // the text is. The loop stops short of 1, which is why the end is shown separately.
        for (float place = 0; place < 1; place += Time::Delta() * scrollSpeed) {
            Show(place);
            co_await NextFrame();
        }
        Show(1);
        co_await Seconds(scrollDelay);
        Show(0);
    }
}
void TextSlider::OnCreated() {
    if (auto text = Object()->GetAllBelow<Label>(true); !text.Empty()) _textMesh = text.First();
    if (_textMesh) _textRect = _textMesh->Rect();
    _scrollRect = Object()->Get<ScrollView>();
}

// ---- Models on screens

void UIUnitHero::OnCreated() {
    _heroReference = Object()->GetBelow<Hero>(true);
    _camera = Object()->GetBelow<engine::Camera>(true);
    // Each hero screen gets a texture of its own, so several can be shown without drawing over
    // each other.
    _renderTextureNew = engine::RenderTexture::Make(360, 360);
    if (_camera) _camera->target = _renderTextureNew;
}
void CapoRendererController::OnEnabled() {
    Component::OnEnabled();
    // Invisible until there is a picture, or an empty white area would show first.
    renderer->SetColor({0, 0, 0, 0});
}
void CapoRendererController::OnDisabled() {
    renderer->SetColor({0, 0, 0, 0});
    // Dropped so that OnFrame fetches the camera's present target when this is shown again.
    renderer->SetTexture(nullptr);
    Component::OnDisabled();
}
void CapoRendererController::OnFrame() {
    auto stage = RodoVadavezuriManager::instance;
    // Tries each frame until the stage, its camera and the target exist. Once the texture is set,
    // the first test ends the work.
    if (renderer->GetTexture() || !stage || !stage->CameraUI() || !stage->CameraUI()->target) return;
    renderer->SetColor(Color::White);
    renderer->SetTexture(stage->CameraUI()->target);
}
