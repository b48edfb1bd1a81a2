#include "game/render/renderers/FlagRender.h"

FIELDS(FlagRender, BASE(BuildingRenderer), stateBroken, steateFixed, holderFlag, materilFlag, newFlagLogic)

void FlagRender::OnSetFlagState(bool broken) { UNBUILT; }
void FlagRender::OnTutorialBreak(bool broken) { UNBUILT; }
void FlagRender::OnChangeFlag(const std::string& index) { UNBUILT; }
Vector2 FlagRender::GetTextureOffset(Ptr<Sprite> sprite) { return UNBUILT; }
Vector2 FlagRender::GetTextureSize(Ptr<Sprite> sprite) { return UNBUILT; }
void FlagRender::InitForCombat(Ptr<CsBuilding> data) { UNBUILT; }
