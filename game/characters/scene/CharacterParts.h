#pragma once
#include "game/Game.h"

class AudioData;
class Character;
class CombatManager;
class CombatScenario;
enum class TeamType;

// What the kinds of characters share.
struct CharacterParts {
    // Puts the character's model below an object, dresses it and wakes its animations.
    static void Dress(Character& character, Ptr<SceneObject> parent);
    static void AnimateModel(Character& character);
    static void MakeByLevel(Character& character, int level, Ptr<SceneObject> parent);
    static void DestroyModel(Character& character);
    static void Say(Character& character, Ptr<AudioData> sound);
    static void ShowEffect(const char* poolId, const Vector3& position);

    // The battle between objects of the scene; null without one.
    static Ptr<CombatManager> Battle();
    static Ptr<CombatScenario> Scenario();
    struct Vip {
        int level = 0;
        bool premium = false;
    };
    static Vip VipOf(TeamType team);
    static void BecomeTarget(Character& character);
    static void LeaveBattle(Character& character);
};
