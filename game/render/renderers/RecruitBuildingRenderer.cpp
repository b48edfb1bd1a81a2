#include "game/render/renderers/RecruitBuildingRenderer.h"

FIELDS(RecruitBuildingRenderer, BASE(BuildingRenderer), _OnRecruitVFX, _OnSpawnVFX)

void RecruitBuildingRenderer::OnUnitRecruited(Ptr<CharacterData> unit) { UNBUILT; }
void RecruitBuildingRenderer::OnRecruitmentStopped(Ptr<CharacterData> unit) { UNBUILT; }
void RecruitBuildingRenderer::OnRecruitmentStarted(Ptr<CharacterData> unit) { UNBUILT; }
void RecruitBuildingRenderer::OnVFXSettingChanged(bool val) { UNBUILT; }
void RecruitBuildingRenderer::OnFirstFrame() {
    BuildingRenderer::OnFirstFrame();
    UNBUILT;
}
void RecruitBuildingRenderer::ToggleRecruitVFX(bool value) { UNBUILT; }
