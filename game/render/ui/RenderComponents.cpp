/*
 * Implements small components that change a material, a mesh, an image or a rotation of the object
 * they sit on. Most of them fetch their renderer or material in OnCreated and then react to engine
 * callbacks or to a call from outside. The flip-book and the gyro control keep state between
 * frames: the first is busy until it is stopped or disabled, the second carries an orientation
 * that finger and sensor hand to each other.
 */
#include "game/render/ui/RenderComponents.h"

#include "engine/platform/Sensors.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/EventDatabase.h"
#include "game/render/camera/SimpleCamera.h"

FIELDS(MaterialAlphaFade, BASE(BasePercentage), _meshRenderer)
FIELDS(MaterialPropertyFade, BASE(BasePercentage), _property, _multiplier, _material)
FIELDS(MaterialPropertySetter, BASE(Component), _overrideColor, _color, _overrideOffset, _offsetSpeed)
FIELDS(MaterialTextureRunner, BASE(Component), _speed, _frames)
ENUM(LodQualityEnum, None, Low, High)
FIELDS(SceneObjectLod, BASE(Component), _lodType, _useDifferentMaterials, _disableHighRendererOnSet, High, highMaterial,
       _disableLowRendererOnSet, Low, lowMaterial)
ENUM(SceneObjectLod::LodType, SkinnedMesh, Mesh)
FIELDS(MeshSortingLayer, BASE(Component), layerName, layerOrder)
FIELDS(HackRender, BASE(Component), RenderReference)
FIELDS(EventAssetOverride, BASE(Component), type, id)
ENUM(EventAssetOverride::EventOverrideType, Sprite, Color)
FIELDS(GyroController, BASE(Component), minX, maxX)
FIELDS(CustomIdComponenet, BASE(Component), Id)

// ---- Materials

void MaterialAlphaFade::OnPercentageChanged(float percentage) {
    BasePercentage::OnPercentageChanged(percentage);
    if (!_meshRenderer) return;
    auto material = _meshRenderer->Own();
    Color color = material->GetColor();
    color.a = percentage;
    material->SetColor(color);
}
void MaterialPropertyFade::OnPercentageChanged(float percentage) {
    BasePercentage::OnPercentageChanged(percentage);
    // A material that lacks the property is left as it is.
    if (_material && _material->Has(_property)) _material->SetFloat(_property, _multiplier * percentage);
}

void MaterialPropertySetter::RefreshMat() { UpdateMaterial(Get<engine::Renderer>()->Own()); }
void MaterialPropertySetter::UpdateMaterial(Ptr<Material> material) {
    // Kept because OnFixedTick scrolls this material; one handed in from outside thereby replaces
    // the renderer's own as the one that moves.
    _material = material;
    if (_overrideColor) _material->SetColor("_BaseColor", _color);
}
void MaterialPropertySetter::OnCreated() { RefreshMat(); }
void MaterialPropertySetter::OnFixedTick() {
    if (!_overrideOffset || !_material) return;
    // An offset that reaches a whole turn starts again at 0, so it cannot grow without end. At
    // 0.25 per step it runs 0.25, 0.5, 0.75, 0; a negative speed works the same way.
    auto next = [](float value) { return std::abs(value) >= 1 ? 0 : value; };
    Vector2 offset = _material->GetTextureOffset("_BaseMap") + _offsetSpeed;
    _material->SetTextureOffset("_BaseMap", {next(offset.x), next(offset.y)});
}

void MaterialTextureRunner::Play(bool loop) {
    // A flip-book that is already running goes on undisturbed instead of starting over.
    if (IsBusy) return;
    Object()->SetActive(true);
    // While its building is hidden nothing plays, and nothing is left to stand there later.
    if (!Object()->IsActive()) return Object()->SetActive(false);
    IsBusy = true;
    _runRoutine = StartRoutine(RunFrames(loop));
}
Routine MaterialTextureRunner::RunFrames(bool loop) {
    // With four frames a loop shows 0, 1, 2, 3, 1, 2, 3 and so on, because the step of the loop
    // still follows the reset to 0.
    for (int i = 0; i < _frames.Count(); i++) {
        _material->SetTexture("_BaseMap", _frames[i]);
        co_await Seconds(_speed);
        // The first frame is shown once only.
        if (loop && i == _frames.Count() - 1) i = 0;
    }
    // Switching the object off also leads to OnDisabled, whose Stop clears IsBusy; without that
    // the next Play would return at once.
    Object()->SetActive(false);
}
void MaterialTextureRunner::Stop() {
    IsBusy = false;
    _runRoutine.Stop();
}
void MaterialTextureRunner::OnCreated() { _material = Get<engine::Renderer>()->Own(); }
void MaterialTextureRunner::OnDisabled() {
    Stop();
    Object()->SetActive(false);
}

// ---- Meshes

void SceneObjectLod::OnCreated() {
    _rend = Get<engine::SkinnedRenderer>();
    _meshRenderer = Get<engine::MeshRenderer>();
}
void SceneObjectLod::OnQualityLevelChanged(LodQualityEnum level) {
    bool isHigh = level == LodQualityEnum::High;
    if (level != LodQualityEnum::None) {
        // Clearing comes before the new mesh is set. The other renderer is handed its current mesh
        // below, so after clearing it stays empty, and without clearing it keeps what it had.
        if (isHigh ? _disableHighRendererOnSet : _disableLowRendererOnSet) SetMeshes(nullptr, nullptr);
        Ptr<engine::Mesh> mesh = isHigh ? High : Low;
        _lodType == LodType::Mesh ? SetMeshes(mesh, _rend ? _rend->mesh.Get() : nullptr)
                                  : SetMeshes(_meshRenderer ? _meshRenderer->mesh.Get() : nullptr, mesh);
    }
    // The materials are set for None too, which counts as not high and so takes the low one.
    if (!_useDifferentMaterials) return;
    if (_rend) _rend->SetMaterial(isHigh ? highMaterial : lowMaterial);
    if (_meshRenderer) _meshRenderer->SetMaterial(isHigh ? highMaterial : lowMaterial);
}
void SceneObjectLod::SetMeshes(Ptr<engine::Mesh> plain, Ptr<engine::Mesh> skinned) {
    if (_meshRenderer) _meshRenderer->mesh = plain;
    if (_rend) _rend->mesh = skinned;
}
void SceneObjectLod::RefreshLod() {
    // Does nothing until a SimpleCamera exists.
    if (SimpleCamera::Instance) OnQualityLevelChanged(LodQualityEnum::Low);
}
void SceneObjectLod::SetCustomLevel(LodQualityEnum level) {
    level == LodQualityEnum::None ? RefreshLod() : OnQualityLevelChanged(level);
}
void SceneObjectLod::SetVisuals(Ptr<engine::Mesh> highMesh, Ptr<Material> highMaterial) {
    // Only stores the assets; the renderers change when a level is next applied.
    High = Low = highMesh;
    this->highMaterial = lowMaterial = highMaterial;
}

void MeshSortingLayer::OnCreated() {
    auto renderer = Get<engine::Renderer>();
    static const List<std::string> layers{"Default", "World", "Effects", "UI"};
    // The place in the list is the number of the layer, so "Effects" gives 2. A name that is not
    // listed falls back to 0, the default layer.
    renderer->sortingLayer = std::max(layers.IndexOf(layerName), 0);
    renderer->sortingOrder = layerOrder;
}

// ---- Others

void HackRender::OnEnabled() {
    if (RenderReference) RenderReference->SetActive(true);
}
void HackRender::OnDisabled() {
    if (RenderReference) RenderReference->SetActive(false);
}

void EventAssetOverride::OnEnabled() {
    auto image = Get<Image>();
    if (type == EventOverrideType::Color) return image->SetColor(Database::Events()->GetColorOverrideAsset(id));
    // Without a sprite for this id the image keeps its own.
    if (auto sprite = Database::Events()->GetSpriteOverrideAsset(id)) image->SetSprite(sprite);
}

static Vector3 Tilted(const Vector3& angles, float min, float max) {
    // Angles are read as 0 to 360, so a slight upward tilt of -10 arrives as 350. Unfolded, it
    // would be clamped to the maximum of 60 instead of staying at -10.
    float x = angles.x > 180 ? angles.x - 360 : angles.x;
    return {Clamp(x, min, max), angles.y, angles.z};
}
void GyroController::OnFirstFrame() {
    featureEnabled = engine::Sensors::available;
    _currentOrientation = {};
}
void GyroController::OnFrame() {
    if (Input::PointerHeld()) {
        // Half a degree for each unit the finger moved; a pointer without touches turns nothing.
        Vector2 way = Input::TouchCount() > 0 ? Input::Touches().First().delta / 2 : Vector2();
        Object()->SetLocalRotation(Object()->LocalRotation() * Quaternion::Euler({-way.y, way.x, 0}));
        Vector3 angles = Tilted(Object()->LocalEuler(), minX, maxX);
        // Turning about two axes in a row builds up some roll, which is removed here to keep the
        // object upright.
        Object()->SetLocalEuler({angles.x, angles.y, 0});
    }
    if (!featureEnabled) return;
    // The sensor goes on from where the finger left the object. Otherwise the object would jump
    // back to the orientation from before the touch.
    if (Input::PointerUp()) _currentOrientation = Object()->Euler();
    if (Input::PointerHeld()) return;
    Vector3 rate = engine::Sensors::rotation;
    // Rates up to 0.05 are ignored, so that the noise of a resting device does not make the object
    // drift.
    if (std::abs(rate.x) > 0.05f) _currentOrientation.x -= rate.x;
    if (std::abs(rate.y) > 0.05f) _currentOrientation.y -= rate.y;
    _currentOrientation = Tilted(_currentOrientation, minX, maxX);
    Object()->SetEuler(_currentOrientation);
}
