#pragma once
#include "game/basescreens/buttons/UIButtonEnvironment.h"

// Leads from the black market's building to its goods.
class UIButtonBlackMarket : public UIButtonEnvironment {
public:
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};
