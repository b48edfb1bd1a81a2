/*
 * Lists the ProjectileType names for the ENUM macro, in the order in which the header declares
 * them. The values come from position alone, so Bullet is 0, BulletBurst 1 and BulletBurstSpread
 * 2.
 */
#include "game/combat/sim/records/Visuals.h"

#include "base/Base.h"

ENUM(ProjectileType, Bullet, BulletBurst, BulletBurstSpread, BulletBurstSpreadSimultaneous, ExplosiveAirDefense,
     ExplosiveGranade, ExplosiveSmokeBomb, ExplosiveBigBomb, HitSmall, HitMedium, HitLarge, ExplosiveHiddenCannon,
     MiscFlamethrower, MiscMedpack, MiscBulletRain, MiscRageZone, MiscBulletHeavy, MiscMedpackThrow, MiscMedpackFall,
     AbilityRage, AbilityWallSmash, AbilityEMP, AbilityShield, AbilityTranscendence, Raid, Nuke, Explosives, BombBlue,
     MechaHit, BulletDroneAttack, BulletShip, BulletSpecial, BulletWizard, BulletBlueCanon, MortarBlueBom, LaserRed,
     HealShot, HealField, CloneField, ShieldField, TeleportAOE, JumpField)
