/*
 * Lists the enumerator names of the gear slots and hero skills.
 */
#include "game/combat/sim/records/GearTypes.h"

#include "base/Base.h"

ENUM(CapoAttachmentType, none, WEAPON, TORSO, LEGS)
ENUM(HeroSkill, none, quickdash, multislash, invisible, healfield, nuke, groundsmash, jumpfield, blink, shieldfield,
     dublicate)
