/*
 * Passes the events of the recruitment manager on to the event lists and particles of a building.
 * OnFirstFrame subscribes and catches up with training already under way. The event lists run
 * whatever the VFX setting is, while effects are started only if it is on. A change of world or of
 * the setting works out anew whether the training effects should play.
 */
#include "game/render/renderers/RecruitBuildingRenderer.h"

#include "game/army/RecruitmentManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/CharacterData.h"

FIELDS(RecruitBuildingRenderer, BASE(BuildingRenderer), _OnStartRecruit, _OnStopRecruit, _OnUnitRecruited,
       _OnRecruitVFX, _OnSpawnVFX)

void RecruitBuildingRenderer::OnFirstFrame() {
    BuildingRenderer::OnFirstFrame();
    auto training = Managers::Recruitment();
    if (!training) return;
    training->OnStartRecruitment.Add(this, &RecruitBuildingRenderer::OnRecruitmentStarted);
    training->OnStopRecruitment.Add(this, &RecruitBuildingRenderer::OnRecruitmentStopped);
    training->OnUnitRecruited.Add(this, &RecruitBuildingRenderer::OnUnitRecruited);
    // While the player is away nobody tells what happens to the queue.
    Velmo::Game::Instance->OnWorldChanged.Add(this, [this] { ToggleRecruitVFX(VFXEnabled() && IsTraining()); });
    // The start event of a unit already in training came before the subscription, so it is
    // replayed here.
    if (IsTraining()) OnRecruitmentStarted(training->CurrentTrainingUnit());
}
bool RecruitBuildingRenderer::IsTraining() const {
    auto training = Managers::Recruitment();
    return training && Velmo::Game::Instance->isHomeWorld && training->CurrentTrainingUnit();
}

void RecruitBuildingRenderer::OnRecruitmentStarted(Ptr<CharacterData> unit) {
    _OnStartRecruit.Run();
    if (VFXEnabled()) ToggleRecruitVFX(true);
}
void RecruitBuildingRenderer::OnRecruitmentStopped(Ptr<CharacterData> unit) {
    _OnStopRecruit.Run();
    // Not tied to the VFX setting, so effects that still play are ended in any case.
    ToggleRecruitVFX(false);
}
void RecruitBuildingRenderer::OnUnitRecruited(Ptr<CharacterData> unit) {
    _OnUnitRecruited.Run();
    if (!VFXEnabled()) return;
    for (auto& effect : _OnSpawnVFX) effect->Play();
}
void RecruitBuildingRenderer::OnVFXSettingChanged(bool val) {
    BuildingRenderer::OnVFXSettingChanged(val);
    // Switching the setting on starts the effects only if something is being trained at home.
    ToggleRecruitVFX(val && IsTraining());
}
void RecruitBuildingRenderer::ToggleRecruitVFX(bool value) {
    for (auto& effect : _OnRecruitVFX) {
        // The object is made active before Play; stopping leaves it active.
        if (value) effect->Object()->SetActive(true);
        value ? effect->Play() : effect->Stop(true, true);
    }
}
