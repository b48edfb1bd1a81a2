#pragma once
#include "game/Game.h"

class AWCountdownBanner;

// Over the tent that leads to the wars: when the next phase of the large ones begins.
class CommandCenterBanners : public Component {
public:
    static Ref<CommandCenterBanners> Instance;
    Ref<AWCountdownBanner> _sample;

    void Refresh();

    void OnCreated() override;

private:
    List<Ref<SceneObject>> banners_;
};
