#pragma once
#include "game/combat/sim/field/CSimulationLogic.h"

// Shows a running battle as text: who lands, what falls, and now and then the whole field.
class BattleView {
public:
    explicit BattleView(int mapInterval);  // Seconds between two pictures of the field, 0 for none.
    ~BattleView();

    void OnStep(CSimulationLogic& logic);

private:
    void OnChanged(CsObject* object, bool isAdded);
    void PrintField(CSimulationLogic& logic) const;

    int mapInterval;
};
