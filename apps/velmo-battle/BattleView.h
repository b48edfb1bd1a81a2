#pragma once
#include "game/combat/sim/field/CSimulationLogic.h"

// Shows the battles that run while it lives as text: who lands, what falls, and now and then the whole field.
class BattleView {
public:
    explicit BattleView(int mapInterval);  // Seconds between two pictures of the field, 0 for none.
    ~BattleView();

private:
    void OnFieldInit() { objects.clear(); }
    void OnChanged(Ptr<CsObject> object, bool isAdded);
    void OnStep(int step);
    void PrintField() const;

    int mapInterval;
    std::vector<CsObject*> objects;
};
