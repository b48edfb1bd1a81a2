/*
 * Switches the flag's models between broken and whole, and puts the chosen pattern on its sprites
 * and its cloth material. In combat both come from the building's data; before that OnCreated
 * shows it whole.
 */
#include "game/render/renderers/FlagRender.h"

#include "game/combat/sim/objects/CsObject.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FlagDatabase.h"

FIELDS(FlagRender, BASE(BuildingRenderer), stateBroken, steateFixed, holderFlag, materilFlag, patterns, newFlagLogic)

void FlagRender::OnSetFlagState(bool broken) {
    // This changes only the looks; called by itself, it leaves isRepaired as it was.
    OnTutorialBreak(broken);
    isRepaired = !broken;
}
void FlagRender::OnTutorialBreak(bool broken) {
    if (stateBroken) stateBroken->SetActive(broken);
    if (steateFixed) steateFixed->SetActive(!broken);
    if (holderFlag) holderFlag->SetActive(!broken);
    for (auto& pattern : patterns) pattern->Object()->SetActive(!broken);
}

void FlagRender::OnChangeFlag(const std::string& index) {
    chosen = index;
    lastSelected = Database::Flags()->OnGetFlagSpriteByCollectionID(index);
    for (auto& pattern : patterns) pattern->sprite = lastSelected;
    if (materilFlag && lastSelected) materilFlag->SetTextureOffset("_MainTex", GetTextureOffset(lastSelected));
}
Vector2 FlagRender::GetTextureOffset(Ptr<Sprite> sprite) {
    Vector2 texture = sprite->texture->Size();
    // Measured from the texture's left and top edges. In a texture 1024 high, a sprite at y 768
    // with height 256 gives 0, and one at y 0 gives 256 / 1024 - 1 = -0.75.
    return {sprite->rect.x / texture.x, (sprite->rect.y + sprite->rect.height) / texture.y - 1};
}
Vector2 FlagRender::GetTextureSize(Ptr<Sprite> sprite) {
    Vector2 texture = sprite->texture->Size();
    return {sprite->rect.width / texture.x, sprite->rect.height / texture.y};
}

void FlagRender::InitForCombat(Ptr<CsBuilding> data) {
    BuildingRenderer::InitForCombat(data);
    OnSetFlagState(!data->json.isRepaired);
    OnChangeFlag(data->json.activeFlagPattern);
}
void FlagRender::OnCreated() {
    BuildingRenderer::OnCreated();
    OnTutorialBreak(false);
}
