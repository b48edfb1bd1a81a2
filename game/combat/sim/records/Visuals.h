/*
 * Gives names to the looks, animations, sounds and effects that a battle can show, as scoped
 * enumerations without logic. Being scoped, they do not turn into an int or into each other
 * without a cast. All but ProjectileType spell out their numbers, so an entry added there with a
 * fresh number leaves the others as they are.
 */
#pragma once

// Enumerations carried by the draw commands. The classes that play them use these types.

enum class ColorType { Blue = 0, Orange = 1, LightPurple = 2, None = 3, Red = 4, Green = 5 };
// A value-initialised state is armed, since that is 0; hidden has to be set explicitly.
enum class TrapState { armed = 0, unarmed = 1, attack = 2, hidden = 3, triggered = 4 };
enum class VisualUnitEffectType { None = 0, Healing = 1, Rage = 2, Enemy = 3, Shocked = 4, Taunted = 5 };

// Animations of one character (`VisualizationLogic::Actions`).
enum class CharacterAction {
    Reset = 0,
    Attack = 1,
    Appear = 2,
    Death = 3,
    Special = 4,
    Idle = 5,
    PreBlink = 6,
    ResetScale = 7,
    Shock = 8,
    Ability_QuickDash = 9,
    Ability_MultiSlash = 10
};
// Shares names with CharacterAction under other numbers: Appear is 2 there and 6 here, Idle 5
// there and 2 here. Convert by name, because a cast would turn Appear into Idle.
enum class InstantCharacterAnimation {
    None = 0,
    Walk = 1,
    Idle = 2,
    Death_Idle = 3,
    Reload = 4,
    Attack_Blend = 5,
    Appear = 6,
    Special = 7,
    PostAbillity = 8,
    Jump = 9,
    Quick_Dash_01 = 10,
    Multi_Slash_01 = 11
};
enum class CharacterMaterialType { Reset = 0, Death = 1, Clone = 2, DeployBoost = 3, Opponent = 4 };
enum class CharacterEffectType { Spawn = 0 };
enum class SpeechId {
    _audioDeploy = 0,
    _audioReload = 1,
    _audioDie = 2,
    audioPhraseSelectBase = 3,
    audioPhraseAssignWindow = 4,
    audioPhraseUpgradeFinish = 5,
    audioPhraseSelectCombat = 6,
    audioPhraseDeploy = 7,
    audioPhraseAction = 8,
    audioPhraseAfterAbility = 9,
    audioPhraseLowHealth = 10,
    audioCapoSpecialAbility = 11,
    audioFollowerAttack = 12,
    audioArtillerySelect = 13,
    audioPhraseDeployUnit = 14
};

enum class HPBarType { Hidden = 0, Unit = 1, Hero = 2, Building = 3, Energy = 4 };
enum class BuildingMaterialType { Default = 0, Ghost = 1 };
enum class QuickParticleType {
    None = 0,
    HammerLightning = 1,
    CashDamaged = 2,
    FlowersDamaged = 3,
    ShockZap = 4,
    RedRocketLaunch = 5,
    AirExplosion = 6,
    GroundSmash = 7
};

// The names of these values are the pool ids of the projectile templates.
enum class ProjectileType {
    // Counts up from 0 in order of declaration. An entry put in the middle shifts the number of
    // each one after it, and renaming one changes the pool id of its template.
    Bullet,
    BulletBurst,
    BulletBurstSpread,
    BulletBurstSpreadSimultaneous,
    ExplosiveAirDefense,
    ExplosiveGranade,
    ExplosiveSmokeBomb,
    ExplosiveBigBomb,
    HitSmall,
    HitMedium,
    HitLarge,
    ExplosiveHiddenCannon,
    MiscFlamethrower,
    MiscMedpack,
    MiscBulletRain,
    MiscRageZone,
    MiscBulletHeavy,
    MiscMedpackThrow,
    MiscMedpackFall,
    AbilityRage,
    AbilityWallSmash,
    AbilityEMP,
    AbilityShield,
    AbilityTranscendence,
    Raid,
    Nuke,
    Explosives,
    BombBlue,
    MechaHit,
    BulletDroneAttack,
    BulletShip,
    BulletSpecial,
    BulletWizard,
    BulletBlueCanon,
    MortarBlueBom,
    LaserRed,
    HealShot,
    HealField,
    CloneField,
    ShieldField,
    TeleportAOE,
    JumpField
};
