#pragma once
#include "game/render/renderers/BuildingRenderer.h"

class CsBuilding;

// The base's flag: broken or whole, with the pattern that the player chose.
class FlagRender : public BuildingRenderer {
public:
    Ref<SceneObject> stateBroken, steateFixed;
    Ref<SceneObject> holderFlag;
    Ref<Material> materilFlag;                   // its texture holds all patterns
    List<Ref<engine::SpriteRenderer>> patterns;  // on both sides of a cloth without one
    bool newFlagLogic = false;
    bool isRepaired = true;
    Ref<Sprite> lastSelected;
    std::string chosen;  // whose picture it is

    bool repaired() const { return newFlagLogic || isRepaired; }
    void OnSetFlagState(bool broken);
    void OnTutorialBreak(bool broken);
    void OnChangeFlag(const std::string& index);
    static Vector2 GetTextureOffset(Ptr<Sprite> sprite);
    static Vector2 GetTextureSize(Ptr<Sprite> sprite);

    void InitForCombat(Ptr<CsBuilding> data) override;
    void OnCreated() override;
};
