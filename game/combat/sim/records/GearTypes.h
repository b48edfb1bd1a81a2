#pragma once

// What heroes wear and can do; the numbers travel in messages and configuration.

enum class CapoAttachmentType { none = -1, WEAPON = 0, TORSO = 1, LEGS = 2 };

// The skills that a hero ability may carry, spelled as the configuration spells them.
enum class HeroSkill {
    none = 0,
    quickdash = 1,
    multislash = 2,
    invisible = 3,
    healfield = 4,
    nuke = 5,
    groundsmash = 6,
    jumpfield = 7,
    blink = 8,
    shieldfield = 9,
    dublicate = 10
};
