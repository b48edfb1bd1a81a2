#pragma once
#include "game/render/renderers/BuildingRenderer.h"

class CharacterData;

// A building that shows when units are trained and when one is ready.
class RecruitBuildingRenderer : public BuildingRenderer {
public:
    EventList _OnStartRecruit, _OnStopRecruit, _OnUnitRecruited;
    List<Ref<ParticleSystem>> _OnRecruitVFX, _OnSpawnVFX;

    virtual void OnUnitRecruited(Ptr<CharacterData> unit);
    virtual void OnRecruitmentStopped(Ptr<CharacterData> unit);
    virtual void OnRecruitmentStarted(Ptr<CharacterData> unit);

    void OnVFXSettingChanged(bool val) override;
    void OnFirstFrame() override;

private:
    bool IsTraining() const;  // here, at home
    void ToggleRecruitVFX(bool value);
};
