#pragma once
#include "game/Game.h"

// Fades its object out once it is shown, and removes it.
class ObjectRemover : public Component {
public:
    struct Data {
        Ref<Material> material;
        Color color;
    };

    float _delay = 0.5f;  // seconds, as the next
    float _time = 1;
    bool _destroy = true;  // false: only this component goes
    float _alpha = 1;
    List<Data> _data;

    void OnEnabled() override;

private:
    Routine Remove();
};
