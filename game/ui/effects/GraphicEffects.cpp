/*
 * Fades, greys and recolours interface graphics, shows rendered textures in images and draws two
 * simple shapes. A fade sets a target and then moves on each scene update until it arrives. The
 * images attach to a renderer when enabled and let go when disabled, so these two calls must stay
 * in pairs. The grey looks keep or find their parts on creation and switch them on request.
 */
#include "game/ui/effects/GraphicEffects.h"

#include "game/core/events/SceneEvents.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/render/ui/EffectRenderers.h"
#include "game/render/ui/VoduveRenderer.h"
#include "game/ui/hud/UIImageLoader.h"

FIELDS(GraphicFader, BASE(BaseBehaviour), _fadeBackgroundDifferent, _alpha, _maxAlpha, _disableOnZero, _speed,
       _graphics)
FIELDS(UIGrayScale, _graphics, _objGrayScales, _customImageColorCharGrayScale, _imageLoader)
OPERATIONS(UIGrayScale, SetGrayscale)
FIELDS(UIGrayScaleHandler, _objGrayScales)
ENUM(UIEffectRenderImage::ResultType, texture, material)
ENUM(UIEffectRenderImage::Type, Dynamic, Static)
FIELDS(UIEffectRenderImage, resultType, resultMaterialId, _type, type)
ENUM(RenderImageType, CapoAttachment, building, voduve)
FIELDS(UIRenderImage, renderType)
FIELDS(UIRendererEventTrigger, rendImage)
FIELDS(SimpleGraphic, BASE(Graphic))
FIELDS(EdgeFade, BASE(Graphic), atRight)
FIELDS(UIconColorTemplate)
OPERATIONS(UIconColorTemplate, OnClick)
FIELDS(CustomColors::ColorToIndex, id, listOfColors)
FIELDS(CustomColors, listOfImages, listOfChanges)
OPERATIONS(CustomColors, OnSetColors)

using Constant::Scene::Events::SceneEvents;

void GraphicFader::FadeAlpha(float target) {
    _targetAlpha = Clamp(target, 0, _maxAlpha);
    SceneEvents::onUpdate.AddListener(this, &GraphicFader::Advance);
    // An earlier fade to 0 may have switched the object off.
    Object()->SetActive(true);
}
void GraphicFader::FadeAlpha(float current, float target) {
    // The start value comes first: if it equals the old target, Apply stops the updates and may
    // switch the object off, and the FadeAlpha after it sets both right.
    Apply(current);
    FadeAlpha(target);
}
void GraphicFader::SetAlpha(float alpha, bool forced) {
    if (forced) {
        // Forcing moves the target as well, so a running fade ends here. Without it the fade goes
        // on from the given alpha.
        _alpha = _targetAlpha = Clamp(alpha, 0, _maxAlpha);
        Rest();
    }
    Apply(alpha);
    // Comes last, because Apply may just have switched the object off at 0.
    Object()->SetActive(true);
}
void GraphicFader::Rest() { SceneEvents::onUpdate.RemoveListener(this, &GraphicFader::Advance); }
void GraphicFader::OnDestroyed() {
    BaseBehaviour::OnDestroyed();
    Rest();
}
void GraphicFader::Advance() {
    float step = Time::Delta() * _speed, way = _targetAlpha - _alpha;
    // The last step lands exactly on the target, which Apply needs for its comparison. With a step
    // of 0.2 from 0.5 to 1, alpha goes to 0.7, to 0.9 and then to 1.
    Apply(std::abs(way) <= step ? _targetAlpha : _alpha + std::copysign(step, way));
}
void GraphicFader::Apply(float alpha) {
    _alpha = Clamp(alpha, 0, _maxAlpha);
    for (auto& graphic : _graphics) {
        if (!graphic) continue;
        bool isBackground = _fadeBackgroundDifferent && graphic->Object()->name == "[image]background";
        // The background is held at 0.8 at most, while _alpha itself goes on to the target, so the
        // fade can still end.
        graphic->SetAlpha(isBackground ? std::min(_alpha, 0.8f) : _alpha);
    }
    // Reaching the target ends the updates, and just then is an object at 0 switched off. On the
    // way there it stays on.
    if (_alpha != _targetAlpha) return;
    Rest();
    if (_disableOnZero) Object()->SetActive(_alpha > 0);
}

void UIGrayScale::SetGrayscale(bool gray) {
    // An object that was never active has not collected its graphics, so it is done here.
    // OnCreated fills the list just when it is empty, so a later call adds nothing twice.
    if (_graphics.Empty()) OnCreated();  // nobody has seen it yet
    Ptr<Material> look = gray ? Database::Materials()->UIGrayscale.Get() : nullptr;
    for (auto& graphic : _graphics)
        if (graphic) graphic->SetMaterial(look);
    for (auto& object : _objGrayScales)
        if (object) object->SetActive(gray);
    if (_customImageColorCharGrayScale) _customImageColorCharGrayScale->Object()->SetActive(gray);
}

void UIGrayScale::TakePicture(Ptr<Texture> picture) {
    // The grey copy is a separate image, so it needs each new picture from the loader as well.
    if (picture && _customImageColorCharGrayScale) _customImageColorCharGrayScale->SetTexture(picture);
}

void UIGrayScale::OnCreated() {
    if (_graphics.Empty())
        for (auto* graphic : Object()->GetAllBelow<Graphic>(true)) _graphics.Add(graphic);
}
void UIGrayScale::OnEnabled() {
    if (_imageLoader) _imageLoader->OnTextureChanged.Add(this, &UIGrayScale::TakePicture);
}
void UIGrayScale::OnDisabled() {
    if (_imageLoader) _imageLoader->OnTextureChanged.Remove(this, &UIGrayScale::TakePicture);
}

static Ptr<Graphic> ColoredPart(Ptr<SceneObject> object) {
    // A label is preferred when the object has both a label and an image.
    Ptr<Graphic> text = object->Get<Label>();
    return text ? text : Ptr<Graphic>(object->Get<Image>());
}
void UIGrayScaleHandler::SetGraySacle(bool gray) {
    int next = 0;
    // The index moves on just for objects with a coloured part, in the order in which OnCreated
    // stored the colours. With a label, an empty object and an image, the image reads colour 1,
    // not 2. Parts must therefore not be added or removed in between, and OnCreated must have run
    // before the normal colours are asked for.
    for (auto& object : _objGrayScales)
        if (auto part = ColoredPart(object)) part->SetColor(gray ? Color(1, 1, 1, 150 / 255.0f) : colorNormal[next++]);
}
void UIGrayScaleHandler::OnCreated() {
    for (auto& object : _objGrayScales)
        if (auto part = ColoredPart(object)) colorNormal.Add(part->GetColor());
}

void UIEffectRenderImage::SetRarityEffect(int rarity) {
    // Rarities 1 to 3 become types 0 to 2; any other value leaves the type as it was. Attach reads
    // the type at the end of the frame in which the image is enabled, so a later change waits for
    // the next enabling.
    if (rarity >= 1 && rarity <= 3) type = rarity - 1;
}
Ptr<CanvasGroup> UIEffectRenderImage::Group() {
    auto group = Object()->Need<CanvasGroup>();
    group->SetTouchable(false);
    return group;
}
void UIEffectRenderImage::Show(Ptr<Texture> texture, bool wasReleased) {
    auto image = Get<RawImage>();
    // A plain texture is hidden by a clear colour, a material by the alpha of its group. The
    // material loses its texture just when the caller says it was released, so enabling an image
    // does not empty it.
    if (resultType == ResultType::texture) {
        image->SetColor(texture ? Color::White : Color::Clear);
        image->SetTexture(texture);
    } else if (auto material = image->GetMaterial()) {
        Group()->SetAlpha(texture ? 1 : 0);
        if (texture || wasReleased)
            material->SetTexture(resultMaterialId.empty() ? "_BaseMap" : resultMaterialId, texture);
    }
}
Routine UIEffectRenderImage::Attach() {
    co_await EndOfFrame();
    if (!EffectRenderers::instance) co_return;
    _effectRenderer = EffectRenderers::instance->GetEffectByType(EffectRendererType(type));
    if (!_effectRenderer) co_return;
    _effectRenderer->_cleared = false;
    Show(_effectRenderer->renderTexture, false);
}
void UIEffectRenderImage::OnEnabled() {
    Show(nullptr, false);  // an image without a texture is white
    StartRoutine(Attach());
}
void UIEffectRenderImage::OnDisabled() {
    // The exchange makes sure that an effect is given back once. If Attach has not found one yet,
    // there is nothing to release.
    auto effect = std::exchange(_effectRenderer, nullptr);
    if (effect && EffectRenderers::instance)
        Show(nullptr, EffectRenderers::instance->RemoveEffectRendererDependecy(effect));
}

// Just the voduve type has a renderer here. For the other types the image starts clear and gets
// its picture through OnStateChanged.
static Ptr<VoduveRenderer> GuideOf(const UIRenderImage& image) {
    return image.renderType == RenderImageType::voduve ? VoduveRenderer::Instance.Get() : nullptr;
}
Ptr<ObjectRenderer> UIRenderImage::objectRenderer() const { return GuideOf(*this); }
Ptr<engine::Camera> UIRenderImage::renderCamera() const {
    auto guide = GuideOf(*this);
    return guide ? guide->renderCamera.Get() : nullptr;
}
void UIRenderImage::Show(Ptr<Texture> texture) {
    // Looked up on first use and then kept.
    if (!_rawImage) _rawImage = Object()->GetBelow<::RawImage>(true);
    _rawImage->SetColor(texture ? Color::White : Color::Clear);
    _rawImage->SetTexture(texture);
}
void UIRenderImage::ClearTargetTexture() {
    if (auto guide = GuideOf(*this)) {
        // Counts the images that use the renderer and switches it off with the last one: from 2 to
        // 1 it keeps running, from 1 to 0 it stops. The count does not fall below 0.
        guide->SetActiveCalls(std::max(guide->ActiveCalls() - 1, 0));
        if (guide->ActiveCalls() == 0) guide->ToggleState(false);
    }
    Show(nullptr);
}
void UIRenderImage::OnStateChanged(RenderImageType type, bool on, Ptr<Texture> texture) {
    // The event reaches images of every type, so each one picks out its own.
    if (type == renderType) Show(on ? texture : nullptr);
}
void UIRenderImage::OnEnabled() {
    ObjectRenderer::StateChanged.Add(this, &UIRenderImage::OnStateChanged);
    auto camera = renderCamera();
    Show(camera ? camera->target.Get() : nullptr);
    if (auto guide = GuideOf(*this)) guide->SetActiveCalls(guide->ActiveCalls() + 1);
}
void UIRenderImage::OnDisabled() {
    ObjectRenderer::StateChanged.Remove(this, &UIRenderImage::OnStateChanged);
    ClearTargetTexture();
}

Ptr<UIRenderImage> UIRendererEventTrigger::RendImage() const {
    // A renderer image set in the fields wins; otherwise the parent is asked, and the result may
    // be null.
    if (rendImage) return rendImage;
    Ptr<SceneObject> parent = Object()->Parent();
    return parent ? parent->Get<UIRenderImage>() : nullptr;
}

void SimpleGraphic::Fill(Triangles& triangles) {
    ::Rect area = Rect()->Area();
    Vector2 low = area.Min(), high = area.Max();
    // The corners run round the rectangle from the lower one, so the two triangles share the
    // diagonal from 0 to 2. The fixed indices expect an empty triangle list.
    for (Vector2 corner : {low, Vector2(low.x, high.y), high, Vector2(high.x, low.y)})
        triangles.Add(corner, GetColor());
    triangles.AddTriangle(0, 1, 2);
    triangles.AddTriangle(2, 3, 0);
}
// Its upper and lower end are soft, too: what it lies on may have round corners.
void EdgeFade::Fill(Triangles& triangles) {
    ::Rect area = Rect()->Area();
    Vector2 low = area.Min(), high = area.Max();
    // Half the height is the limit, so the soft ends cannot overlap. At 40 wide and 200 high the
    // rows lie at 0, 40, 160 and 200; at 60 high they lie at 0, 30, 30 and 60.
    float soft = std::min(area.width, area.height / 2);
    Color full = Color::White, none = full.WithAlpha(0);
    for (float y : {low.y, low.y + soft, high.y - soft, high.y}) {
        Color edge = y == low.y || y == high.y ? none : full;
        int first = triangles.Add({low.x, y}, atRight ? none : edge);
        triangles.Add({high.x, y}, atRight ? edge : none);
        // Each row adds two points, left then right, and is joined to the row before it; the first
        // has none. The second row starts at point 2 and gives the triangles 0, 2, 3 and 3, 1, 0.
        if (first == 0) continue;
        triangles.AddTriangle(first - 2, first, first + 1);
        triangles.AddTriangle(first + 1, first - 1, first - 2);
    }
}

Ptr<UIconColorTemplate> UIconColorTemplate::Initialize(const Color& color, int index) {
    Get<Image>()->SetColor(color);
    this->index = index;
    return this;
}

void CustomColors::OnSetColors(const std::string& id) {
    for (auto& change : listOfChanges) {
        if (change.id != id) continue;
        // The shorter list sets the limit: with three images and two colours the third image keeps
        // its own. The first change with the id wins, and an unknown id alters nothing.
        for (int i = 0; i < std::min(listOfImages.Count(), change.listOfColors.Count()); i++)
            listOfImages[i]->SetColor(change.listOfColors[i]);
        return;
    }
}
