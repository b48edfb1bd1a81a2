#pragma once
#include "game/hud/HoveringPopup.h"

class UIShowDownReward;
struct ShowdownEventData_Rule;

// Explains one rule of the alliance showdown beside its icon.
class HoveringAllianceShowdown : public HoveringPopup {
public:
    float _battleWidth = 0, _dailyQuestsWidth = 0, _bountyWidth = 0;
    Ref<Label> _title, _body;
    Ref<UIRect> _container;
    Ref<SceneObject> _battleParent, _bountyParent, _questsParent;
    List<Ref<Label>> _bountyRewards, _questRewards;
    Ref<UIShowDownReward> _rewardTemplate;
    List<Ref<UIShowDownReward>> _rewards;

    Ptr<HoveringAllianceShowdown> Init(const Shared<ShowdownEventData_Rule>& rule);
    void Close() override;
};
