#pragma once
#include "game/hud/HoveringPopup.h"

class UIShowDownReward;
struct ShowdownEventData_Rule;

// Explains one rule of the alliance showdown beside its icon.
class HoveringAllianceShowdown : public HoveringPopup {
public:
    Ref<Label> _title, _body;
    Ref<SceneObject> _battleParent, _stepParent;
    List<Ref<Label>> _stepRewards;  // easy, medium, hard
    Ref<UIShowDownReward> _rewardTemplate;

    Ptr<HoveringAllianceShowdown> Init(const Shared<ShowdownEventData_Rule>& rule);

private:
    List<Ref<UIShowDownReward>> rows_;
};
