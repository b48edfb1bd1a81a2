/*
 * Shares one filmed texture per effect among the images that show it, by counting users.
 * GetEffectByType counts one more, makes the texture if there is none and switches the effect on;
 * RemoveEffectRendererDependecy counts one less and frees the texture with the last. Each
 * successful get therefore needs one matching removal. The disable methods only hide holders and
 * leave counts and textures as they are.
 */
#include "game/render/ui/EffectRenderers.h"

ENUM(EffectRendererType, rarityRare, rarityEpic, rarityLegendary, FightVictory, FightDefeat, FamilyFlag,
     CombatAbilityActivate, GearUpgradeProcess, GearUpgradeBlow, FamilyIcon, LootboxPrize, capoassountfront,
     capoassountback, capotankfront, caposupportfront, rankeffect1, rankeffect2, rankeffect3, rankeffect4, rankeffect5,
     sparks)
FIELDS(EffectRenderer, holder, type, renderTextureSize, renderTextureDepth, isShownOnUI)
FIELDS(EffectRenderers, effectRenderers)

static Shared<EffectRenderer> Find(const List<Shared<EffectRenderer>>& effects, EffectRendererType type) {
    auto found = effects.Find([&](auto& effect) { return effect->type == type; });
    return found ? *found : nullptr;
}

Shared<EffectRenderers::EffectRenderer> EffectRenderers::GetEffectByType(EffectRendererType type) {
    auto effect = Find(effectRenderers, type);
    if (!effect) return nullptr;
    effect->activeCount++;
    if (!effect->renderTexture) {
        using Depth = engine::RenderTexture::Depth;
        // Any depth above 0 gives the same format, the default of 16 included.
        effect->renderTexture = engine::RenderTexture::Make(
            int(effect->renderTextureSize.x), int(effect->renderTextureSize.y),
            effect->renderTextureDepth > 0 ? Depth::Depth24Stencil8 : Depth::None, ToText(type));
        if (effect->_renderCamera) effect->_renderCamera->target = effect->renderTexture;
    }
    _anyRendererVisible = true;
    effect->holder->SetActive(true);
    return effect;
}
bool EffectRenderers::RemoveEffectRendererDependecy(const Shared<EffectRenderer>& effectRenderer) {
    if (!effectRenderer || effectRenderer->_cleared) return true;
    // With two users the first call leaves 1 and answers false; the second reaches 0 and goes on
    // to free the texture.
    if (--effectRenderer->activeCount > 0) return false;
    effectRenderer->_cleared = true;
    if (effectRenderer->renderTexture) effectRenderer->renderTexture->Release();
    effectRenderer->renderTexture = nullptr;
    if (effectRenderer->_renderCamera) {
        effectRenderer->_renderCamera->target = nullptr;
        effectRenderer->holder->SetActive(false);
    }
    return true;
}
void EffectRenderers::DisableByType(EffectRendererType type) {
    if (auto effect = Find(effectRenderers, type)) effect->holder->SetActive(false);
}
void EffectRenderers::DisableAll() {
    _anyRendererVisible = false;
    for (auto& effect : effectRenderers)
        if (!effect->isShownOnUI) effect->holder->SetActive(false);
}
void EffectRenderers::OnCreated() {
    if (instance) return Destroy();
    instance = this;
    // The cameras have to be found before an effect is asked for: they are given their target only
    // when the texture is made.
    for (auto& effect : effectRenderers) effect->_renderCamera = effect->holder->GetBelow<Camera>(true);
}
