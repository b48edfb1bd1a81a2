#pragma once
#include <variant>

#include "base/Base.h"
#include "game/combat/sim/math/int2.h"
#include "game/combat/sim/records/AbilityRecords.h"
#include "game/combat/sim/records/Visuals.h"

class CsObject;
class CsObjShield;
class CsObjCloneField;
class ICombatField;
enum class ResourceType;

// What the simulation tells whoever shows the battle: plain records, written with their field names,
// `field.FieldAddVisual(0, CSDraw::Attack{.sourceId = 3, .targetId = 100001})`. Objects are named by combat index,
// positions are hundredths of a cell. Nothing in a battle depends on whether a command is ever played.
namespace CSDraw {

// Attacks and targeting.
struct Attack {
    int sourceId, targetId;
};
struct MultiAttack {
    int sourceId;
    List<CsObject*> targets;
};  // Unused slots are empty.
struct AttackPoint {
    int sourceId;
    int2 target;
};
struct AirSweeperAnimation {
    int sourceId, targetId, _angle;
};  // Degrees.
struct SetNullTarget {
    int sourceIdx;
};
struct AttackTargetterVisual {
    int sourceIdx, targetIdx;
};
struct RogueSoloState {
    int sourceId;
    bool isActivated;
};
struct JumpFromPoint {
    int2 _sourcePoint;
    int unitId;
};

// Animation, state and looks of units.
struct PlayAnimation {
    int sourceId;
    CharacterAction action;
};
struct SetAnimationState {
    int sourceIdx;
    InstantCharacterAnimation state;
    float delay;
};
struct SetBusyWithAnimation {
    int sourceId;
    bool _state;
};
struct SetMultiSlashState {
    int sourceId;
    bool isMultiSlash;
};
struct PlayAbilitySkill {
    int sourceId;
    const char* stateAbility;
    float valAbility;
};
struct SetTriggerAbilityState {
    int sourceId;
    const char* state;
};
struct MoveSmoothlyState {
    int sourceId;
    int2 targetPos;
    float duration;
    bool isFacetoFront;
};
struct RotateUnitInTimeState {
    int sourceId;
    int2 destination;
    float duration;
};
struct PlayVfxState {
    const char* namePrefab;
    int sourceId;
    float duration;
};
struct SetInVisibleState {
    float tInVisible;
    CsObject* source;
    ICombatField* combatField;
};
struct SetRimColor {
    int sourceId;
    VisualUnitEffectType type;
    bool state;
};
struct SetMaterialState {
    int sourceId;
    CharacterMaterialType state;
};
struct SetSpecialEffectState {
    int sourceId;
    bool state;
};
struct Speak {
    int sourceIdx;
    SpeechId id;
};
struct CreateCharacterEffect {
    int sourceIdx;
    CharacterEffectType effectType;
    bool follow;
};
struct SetScale {
    int sourceId;
    int value;
};  // A change in hundredths; the reverse change undoes it.
struct SetVisible {
    int sourceId;
    bool state;
};

// Buildings.
struct SetTrapState {
    int sourceId;
    TrapState state;
};
struct SetBlinkerState {
    int sourceId;
    bool state;
};
struct SetStunState {
    int targetId;
    bool state;
};
struct SetEnergyBarState {
    int sourceId;
    HPBarType state;
};
struct SetBuildingMaterial {
    int targetIdx;
    BuildingMaterialType type;
};
struct SetBlinkColor {
    int sourceId;
    ColorType type;
    float rate;
};  // A rate of 0 ends the blinking.
struct SetCapacity {
    int targetIdx;
    ResourceType resource;
    int64_t amount;
};

// Effects at a position or on an object.
struct CreateEffect {
    int2 position;
    const char* objectId;
};
struct CreateCustomExplosion {
    int2 position;
    float radius;
    ColorType color;
    bool onlyRadius;
    float groundOffset;
};
struct QuickParticleArea {
    int2 position;
    QuickParticleType type;
    float radius;
};
struct CreateQuickParticle {
    int targetIdx;
    QuickParticleType type;
    bool matchBuildingSize;
};
struct SpawnSpriticle {
    int2 position;
    const char* id;
    float radius;
};
struct CreateBanner {
    int2 position;
    std::string bannerId;
    int time;
};
struct TargettingRadiusVisual {
    int2 _position;
    float _radius;
    float _delay;
    const char* _prefabId;
};
struct CreateSound {
    const char* audio;
    int sourceIdx = -1;
};  // The name of an audio entry.
struct ProjectileSpecial {
    int2 position;
    ProjectileType id;
    AbilityInfo data;
    int index = 0;
    Shared<CsObjShield> shield;  // The dome or clone field that the created visual shows.
    Shared<CsObjCloneField> cloneField;
};
struct Show3DText {
    CsObject* target;
    int2 position;
    std::string value;
    bool isDamage;
};

// Developer aids.
struct CreateTestEffect {
    int2 position;
    float _showTime;
    bool _hasLine, _hasDot;
    float _dotSize;
};
struct DrawBlock {
    int2 cell;
    float red, green, blue;
    float delay, duration;
};

using Base =
    std::variant<Attack, MultiAttack, AttackPoint, AirSweeperAnimation, SetNullTarget, AttackTargetterVisual,
                 RogueSoloState, JumpFromPoint, PlayAnimation, SetAnimationState, SetBusyWithAnimation,
                 SetMultiSlashState, PlayAbilitySkill, SetTriggerAbilityState, MoveSmoothlyState, RotateUnitInTimeState,
                 PlayVfxState, SetInVisibleState, SetRimColor, SetMaterialState, SetSpecialEffectState, Speak,
                 CreateCharacterEffect, SetScale, SetVisible, SetTrapState, SetBlinkerState, SetStunState,
                 SetEnergyBarState, SetBuildingMaterial, SetBlinkColor, SetCapacity, CreateEffect,
                 CreateCustomExplosion, QuickParticleArea, CreateQuickParticle, SpawnSpriticle, CreateBanner,
                 TargettingRadiusVisual, CreateSound, ProjectileSpecial, Show3DText, CreateTestEffect, DrawBlock>;

}  // namespace CSDraw
