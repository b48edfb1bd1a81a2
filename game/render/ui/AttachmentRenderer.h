/*
 * Adds a gear piece to the preview stage of ObjectRenderer: one model at a time, loaded by id,
 * placed to fit and released when it is hidden or replaced. Callers ask through
 * RenderAttachmentByID and may adjust the placement while the load is running or afterwards.
 */
#pragma once
#include "game/render/ui/ObjectRenderer.h"

class AttachmentData;
enum class CapoAttachmentType;

// A hero's gear piece.
class AttachmentRenderer : public ObjectRenderer {
public:
    Ref<Material> upgradeEffectMaterial;
    Ref<engine::RenderTexture> renderTexture;
    // Null until the load is done and again after a release, so check it before use.
    Ref<SceneObject> _currentGear;
    int _currentAttachmentID = 0;
    Ref<AttachmentData> _data;
    Map<std::string, engine::AssetHandle<SceneObject>> _asyncOpHandles;  // by asset key

    Ptr<SceneObject> CurrentGear() const { return _currentGear; }
    void RenderAttachmentByID(int id, CapoAttachmentType type);
    // What isn't given stays as it is; without a position it stands in the middle.
    void SetCustomPlacement(std::optional<Vector3> scale, std::optional<Vector3> position,
                            std::optional<Vector3> rotation);
    void SetPlacement();
    void GearUpgradeEffect();

    void ToggleState(bool state, bool renderTexture) override;
    void RemoveObject() override;
    void RotateSideways() override;
    void SetObjectOffset(const Vector3& offset, float time, engine::Ease easeType) override;
    void OnCreated() override;
    void OnFrame() override;
    void OnDestroyed() override;

private:
    void OnAssetLoaded(Ptr<SceneObject> model);
    void ReleaseModel();
    void Centre();
    Routine PlaceWhenLoaded(std::optional<Vector3> scale, std::optional<Vector3> position,
                            std::optional<Vector3> rotation);
};
