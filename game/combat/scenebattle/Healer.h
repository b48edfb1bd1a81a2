#pragma once
#include "game/characters/scene/Character.h"

// What those who heal others share: whom, how much and how often.
class Healer {
public:
    Ref<Character> healTarget;
    float healRange = 1;
    float healAmount = 1;
    float healSpeed = 1;      // seconds between throws
    float delayForThrow = 0;  // seconds, as the next
    float delayForThrowAction = 0;

protected:
    void MeasureHealing(const Character& self);
    void ThrowWhenReady(Character& self);
    void StopThrowing() { delayForThrow = delayForThrowAction = -1; }
};
