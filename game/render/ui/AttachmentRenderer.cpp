/*
 * Loads the model of a gear piece by id and shows it on a small stage that a camera films into a
 * texture. RenderAttachmentByID starts the load, OnAssetLoaded places the model and turns the
 * preview on, and ToggleState tells listeners about the camera's target. Hiding the preview also
 * lets the model and its load go, so showing it again takes a new request. While a piece is held,
 * asking for the same id reuses it.
 */
#include "game/render/ui/AttachmentRenderer.h"

#include "engine/draw/Mesh.h"
#include "game/characters/models/ItemVisualPack.h"
#include "game/combat/sim/records/GearTypes.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/ui/effects/GraphicEffects.h"

FIELDS(AttachmentRenderer, BASE(ObjectRenderer), upgradeEffectMaterial)

// The template that the interface shows of it.
static engine::AssetRef<SceneObject> LookOf(const AttachmentData& gear, CapoAttachmentType type) {
    if (!gear.visualPack) return {};
    if (type == CapoAttachmentType::TORSO) return gear.visualPack->armorBodyPrefabHighPoly;
    if (type == CapoAttachmentType::LEGS) return gear.visualPack->armorLegsPrefabHighPoly;
    return gear.visualPack->weaponPrefabUI;
}

void AttachmentRenderer::RenderAttachmentByID(int id, CapoAttachmentType type) {
    renderCamera->clear = Camera::Clear::Color;
    FilmInto(renderCamera, {512, 512}, false);
    renderTexture = renderCamera->target;
    // Undoes what SetObjectOffset may have moved for the piece before.
    objectParentPivot->SetLocalPosition({});
    if (id == _currentAttachmentID) {
        if (!_visible) ToggleState(true, true);
        return SetPlacement();
    }
    // ReleaseModel sets the id back to 0, so the new id has to be stored after it.
    ReleaseModel();
    _currentAttachmentID = id;
    _inputVelocity = 1;
    renderCameraPivot->SetLocalEuler({0, 270, 0});
    _data = Database::Gear()->GetGearDataById(id, type);
    auto look = _data ? LookOf(*_data, type) : engine::AssetRef<SceneObject>();
    if (!look.IsSet()) return Log::Error(Format("the gear {0} has no model", id));
    auto load = engine::AssetStore::LoadCopy(look.key, objectParent);
    _asyncOpHandles.Set(look.key, load);
    load.OnDone(Bound(this, [this](engine::AssetHandle<SceneObject> done) { OnAssetLoaded(done.Result()); }));
}
void AttachmentRenderer::OnAssetLoaded(Ptr<SceneObject> model) {
    if (!model) return;
    OverrideLayer(model, engine::Layers::ModelPreview);
    _currentGear = model;
    SetPlacement();
    ToggleState(true, true);
}
void AttachmentRenderer::ReleaseModel() {
    // The map is emptied before its handles are released, so a later call can't release them
    // again.
    for (auto& [key, load] : std::exchange(_asyncOpHandles, {})) load.Release();
    if (_currentGear) _currentGear->Destroy();
    _currentGear = nullptr;
    _currentAttachmentID = 0;
}

void AttachmentRenderer::ToggleState(bool state, bool renderTexture) {
    ObjectRenderer::ToggleState(state, renderTexture);
    // The base call has already replaced or dropped the target, so listeners get the new texture,
    // or null when hiding.
    if (renderTexture) StateChanged.Raise(RenderImageType::CapoAttachment, state, renderCamera->target.Get());
    if (!state)
        ReleaseModel();
    else if (_currentGear)
        _currentGear->SetActive(true);
}

// In the middle of its stage, and small enough for it.
void AttachmentRenderer::SetPlacement() {
    if (!_currentGear) return;
    _currentGear->SetLocalPosition({});
    _currentGear->SetLocalEuler({0, 0, 180});
    float scale = 0.5f;
    if (_data && _data->AttachmentType() == CapoAttachmentType::WEAPON) {
        auto model = _currentGear->GetBelow<engine::MeshRenderer>(true);
        Vector3 half = model && model->mesh ? model->mesh->GetBounds().extents : Vector3();
        // The longest half side decides: 1.2 gives 0.6 / 1.2 = 0.5, while 0.5 would give 1.2 and
        // is capped at 0.75. The floor of 0.1 keeps a missing mesh from causing a division by
        // zero.
        scale = std::min(0.75f, 0.6f / std::max({half.x, half.y, half.z, 0.1f}));
    }
    _currentGear->SetLocalScale(scale);
    Centre();
}
void AttachmentRenderer::Centre() {
    // Moves the model by the gap between the stage and the middle of its bounds: with the stage at
    // x 10 and the middle at 10.4 it shifts by -0.4. The bounds depend on scale and rotation, so
    // set both first; the gear must exist.
    if (auto model = _currentGear->GetBelow<engine::Renderer>(true))
        _currentGear->SetPosition(_currentGear->Position() + objectParent->Position() - model->WorldBounds().center);
}
void AttachmentRenderer::SetCustomPlacement(std::optional<Vector3> scale, std::optional<Vector3> position,
                                            std::optional<Vector3> rotation) {
    StartRoutine(PlaceWhenLoaded(scale, position, rotation));
}
Routine AttachmentRenderer::PlaceWhenLoaded(std::optional<Vector3> scale, std::optional<Vector3> position,
                                            std::optional<Vector3> rotation) {
    // This lets callers adjust a piece whose load is still running. OnAssetLoaded stores the gear
    // and gives it the default placement in one call, so the values below replace that placement.
    co_await Until([this] { return _currentGear != nullptr; });
    if (scale) _currentGear->SetLocalScale(*scale);
    if (rotation) _currentGear->SetLocalEuler(*rotation);
    position ? _currentGear->SetLocalPosition(*position) : Centre();
}

void AttachmentRenderer::GearUpgradeEffect() {
    auto renderer = _currentGear ? _currentGear->GetBelow<engine::MeshRenderer>() : nullptr;
    if (!renderer || !upgradeEffectMaterial) return;
    auto materials = renderer->materials;
    if (materials.Empty()) materials.Add(renderer->Current());
    // The check goes by name, so a second upgrade reuses the glow already on the model instead of
    // stacking another.
    if (!materials.Last() || !Contains(materials.Last()->name, upgradeEffectMaterial->name)) {
        materials.Add(upgradeEffectMaterial);
        renderer->SetMaterials(materials);
    }
    Tweens::Cancel(this);
    auto glow = renderer->Own(materials.Count() - 1);
    glow->SetFloat("_Offset", 0);
    Tweens::MaterialFloat(glow, "_Offset", 1, 0.75f).Owner(this);
}

void AttachmentRenderer::RemoveObject() { ReleaseModel(); }
void AttachmentRenderer::RotateSideways() {
    Tweens::RotateLocal(objectParent, {270, 180, 0}, 1).Easing(engine::Ease::SineOut);
}
void AttachmentRenderer::SetObjectOffset(const Vector3& offset, float time, engine::Ease easeType) {
    Tweens::Cancel(objectParentPivot);
    Tweens::MoveLocal(objectParentPivot, offset, time).Easing(easeType);
}
void AttachmentRenderer::OnCreated() {
    _inputVelocity = 1;
    _interactable = true;
}
void AttachmentRenderer::OnFrame() {
    // A preview that can't be turned is held straight on each frame, whatever turn was left over.
    if (_interactable)
        ObjectRenderer::OnFrame();
    else
        objectParentPivot->SetLocalEuler({});
}
void AttachmentRenderer::OnDestroyed() {
    ReleaseModel();
    ObjectRenderer::OnDestroyed();
}
