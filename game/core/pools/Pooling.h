#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/Visuals.h"

class Character;
class GameElemetPool;
class Hero;
enum class CharacterType;

// Objects that come and go all the time are taken here and given back here, never made or destroyed by their users.
//
//     SceneObject* blast = Pooling::GetObject(ProjectileType::Rocket);
//     Pooling::ReturnObject(blast, 2);
struct Pooling {
    static Ptr<GameElemetPool> Universal();
    static Ptr<SceneObject> GetObject(const std::string& id);  // null for an unknown id
    static Ptr<SceneObject> GetObject(ProjectileType type);
    static Ptr<SceneObject> GetTargetSpotObj();  // one every 0.1 s at most, else null
    static Ptr<Character> GetCharacter(int id);
    static Ptr<Character> GetCharacter(CharacterType type) { return GetCharacter(int(type)); }
    // One figure for each hero and side.
    static Ptr<Hero> GetHero(int id, bool doModifications = false, bool isForCombat = false, bool enabled = false,
                             bool isGuardian = false, bool ignoreParrentChange = false);
    static bool HasInstanceOfHero(int id, bool isGuardian = false);
    static void ReturnObject(Ptr<SceneObject> object, float time = 0);  // after so many seconds of game time
};
