#pragma once
#include "game/Game.h"

enum class ChestType;

// A case before it opens: it trembles, the longer the better its best prize is, and then shines in that one's colour.
class BriefcaseOpen : public Component {
public:
    Ref<SceneObject> holderEffectCommon, holderEffectRare, holderEffectEpic, holderEffectLegendary;

    ChestType currentChestType{};
    float timeTension = 0;  // seconds left

    void OnTapBriefcase(ChestType rareType);
    void OnOpenBriefcase();
    void OnChangeEffect(ChestType effect);
    void OnCompletedBriefcaseOpen();

    void OnFrame() override;
};
