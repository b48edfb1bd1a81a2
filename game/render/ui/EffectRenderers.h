#pragma once
#include "game/Game.h"

enum class EffectRendererType {
    rarityRare = 0,
    rarityEpic = 1,
    rarityLegendary = 2,
    FightVictory = 3,
    FightDefeat = 4,
    FamilyFlag = 5,
    CombatAbilityActivate = 6,
    GearUpgradeProcess = 7,
    GearUpgradeBlow = 8,
    FamilyIcon = 9,
    LootboxPrize = 10,
    capoassountfront = 11,
    capoassountback = 12,
    capotankfront = 13,
    caposupportfront = 14,
    rankeffect1 = 15,
    rankeffect2 = 16,
    rankeffect3 = 17,
    rankeffect4 = 18,
    rankeffect5 = 19,
    sparks = 20
};

// One effect that is filmed into a texture for as long as images show it.
class EffectRenderer {
public:
    Ref<engine::RenderTexture> renderTexture;
    bool _cleared = false;
    Ref<SceneObject> holder;
    EffectRendererType type = EffectRendererType::rarityRare;
    Vector2 renderTextureSize{256, 256};
    int renderTextureDepth = 16;  // bits
    bool isShownOnUI = false;     // stays when all are switched off
    int activeCount = 0;
    Ref<Camera> _renderCamera;

    Ptr<Camera> RenderCamera() const { return _renderCamera; }
};

class EffectRenderers : public Component {
public:
    using EffectRenderer = ::EffectRenderer;

    inline static Ref<EffectRenderers> instance;
    bool _anyRendererVisible = false;
    List<Shared<EffectRenderer>> effectRenderers;

    Shared<EffectRenderer> GetEffectByType(EffectRendererType type);                   // counts one more user
    bool RemoveEffectRendererDependecy(const Shared<EffectRenderer>& effectRenderer);  // whether its texture is gone
    void DisableByType(EffectRendererType type);
    void DisableAll();
    void SetHomeState(bool state) {}

    void OnCreated() override;
};
