/*
 * Registers the names of the enumerations' values with the ENUM macro, so that they can be written
 * and read as text.
 */
#include "game/data/definitions/DefinitionKinds.h"

#include "game/Game.h"

// Each name must be spelled exactly like its enumerator. Only names stand here, and the numbers
// stay with the declarations: All is sixth in BuildingGroup, yet its number is 6 and not 5.
ENUM(MovementType, Ground, Air)
ENUM(VisualUnitEffectType, None, Healing, Rage, Enemy, Shocked, Taunted)
ENUM(ColorType, Blue, Orange, LightPurple, None, Red, Green)
ENUM(QuickParticleType, None, HammerLightning, CashDamaged, FlowersDamaged, ShockZap, RedRocketLaunch, AirExplosion,
     GroundSmash)
ENUM(BuildingGroup, Resource, Defence, Walls, Army, Manager, All, Obstacle, Standard, Decoration, Traps)
ENUM(DamageType, Single, Area, NoDamage)
ENUM(CapoClassType, None, Assault, Support, Tank)
ENUM(TargetType, Ground, Air, Both, None)
ENUM(UnitFactoryGroup, None, Infantry, Vehicles, Aircraft, Heroes)
ENUM(BuildingRace, None, Defense, Resource, Wall)
ENUM(AbilityExpireType, Instant, Timer, WaitForCondition)
ENUM(AbilityActionTarget, None, InsideChunkzoning, OutsideChunkzoning, OnBuilding, OffBuilding, Anywhere)
ENUM(AbilityVisualType, Blue, Green, Kasumi, Purple, Red, Yellow)
ENUM(DebuffEnum, None, Stun, DamageAmp)
ENUM(MeleeAnimationType, none, swing, smash, stab)
