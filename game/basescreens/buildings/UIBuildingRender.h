#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/data/definitions/BuildingData.h"

class RenderWithLevel;
class UIBuildingRendererUtil;

// A live model of a building or decoration, shown as a picture. While it is enabled it holds one renderer of the shared
// pool.
class UIBuildingRender : public Component {
public:
    BuildingType _type{};  // None when the id says it
    int _level = 0;
    Color colorToShowRenderer = Color::White;
    std::string _buildingID;  // a definition's
    bool showOnLoad = true;   // the camera starts switched on
    Ref<UIBuildingRendererUtil> _buildingRenderer;
    bool _isCreated = false;
    bool isOthers = false;  // dressed in the skins of whom the player looks at
    Ref<RawImage> _image;   // on the same object

    bool IsCashProducer() const { return _type == BuildingType::VelmoGoldCollector; }
    Ptr<RawImage> Picture();
    void SetRenderType(BuildingType type, const std::string& id, int level);
    void SetOthers(bool others);
    void ClearTexture();
    void OnForceRecreate();
    void SetTexture();
    void ToggleCameraRenderer(bool active);
    void ShowInfo();

    void OnEnabled() override;
    void OnDisabled() override { ClearTexture(); }

private:
    void Refresh();
    Routine SetTextureLater();
};

// One small stage: a model, and a camera that films it for a picture.
class UIBuildingRendererUtil : public Component {
public:
    Ref<engine::RenderTexture> renderTexture;
    Ref<SceneObject> holder;
    Ref<RenderWithLevel> renderLevel;
    Vector2Int renderTextureSize{512, 512};
    Ref<Camera> RenderCamera;

    void OnSetLevel(int level);
    void OnSetSize(int size);  // in cells
    void SetAnimatorState();
    void Fit(float side = 5);  // so large is what stands on it; the camera sees 6.8
};
