/*
 * Declares the kinds of buffs and the actions that put them on objects or take them off. The base
 * class fixes the life cycle, and the subclasses differ in what keeps them going: a time, a count
 * or a single flag. Effects on the carrier belong in OnAdded and OnRemoved, which must mirror each
 * other. Actions carry a factory where a buff may have to be made and a key where one is merely
 * looked up; the boosts work without a buff and undo themselves through a second, delayed action
 * or visual.
 */
#pragma once
#include "game/combat/sim/behaviour/Actions.h"
#include "game/combat/sim/behaviour/Modifiers.h"

// A buff is a lasting effect of one kind on one object. The object keeps it (see `CsObject::ApplyBuff`); the classes
// here decide how a second application stacks and when the buff ends.
namespace CSBuff {

// By itself it has no end: RunStep keeps returning true. A subclass that should run out overrides
// RunStep, and one that changes the carrier overrides the two hooks.
class BuffBase {
public:
    CsObject* obj = nullptr;  // The carrier.

    explicit BuffBase(CsBuffId key) : key(key) {}
    // Buffs are held as Shared<BuffBase>, while PhageGroup owns a handle of its own that has to be
    // released with it.
    virtual ~BuffBase() = default;
    CsBuffId Key() const { return key; }

    // An override must call this version, since it sets obj and runs OnAdded.
    virtual void Create(ICombatField& field, CsObject& obj);
    // `other` is the newly applied buff of the same kind; this one stays and takes from it what it
    // needs. By default a second application changes nothing.
    virtual void Stack(ICombatField& field, BuffBase& other) {}
    // Returns whether the buff goes on after one removal; by default a single one ends it.
    virtual bool UnStack(ICombatField& field) { return false; }
    virtual bool RunStep(ICombatField& field) { return true; }  // Whether it stays.
    virtual void OnAdded(ICombatField& field) {}
    virtual void OnRemoved(ICombatField& field) {}

private:
    CsBuffId key;
};

class TimedBuff : public BuffBase {  // Only ever extended, never shortened.
public:
    int duration = 0;
    // Lies before step 0, so the first UpdateTime replaces it for any duration that isn't
    // negative.
    int expireTime = -1;

    TimedBuff(CsBuffId key, int duration) : BuffBase(key), duration(duration) {}
    // Reads nothing but the duration of `data`, so Create can pass the buff itself and Stack the
    // new one.
    void UpdateTime(ICombatField& field, const TimedBuff& data);
    void Create(ICombatField& field, CsObject& obj) override;
    void Stack(ICombatField& field, BuffBase& other) override;
    bool RunStep(ICombatField& field) override;
};

// Stays until it was removed as often as it was applied, which suits effects with several sources
// at once.
class CountBuff : public BuffBase {
public:
    int count = 0;

    using BuffBase::BuffBase;
    void Create(ICombatField& field, CsObject& obj) override;
    void Stack(ICombatField& field, BuffBase& other) override;
    bool UnStack(ICombatField& field) override;
    bool RunStep(ICombatField& field) override;
};

// On or off, however many sources apply it: the first removal ends it.
class SimpleBuff : public BuffBase {
public:
    using BuffBase::BuffBase;
    void Create(ICombatField& field, CsObject& obj) override;
    void Stack(ICombatField& field, BuffBase& other) override;
    bool UnStack(ICombatField& field) override;
    bool RunStep(ICombatField& field) override;

private:
    // False until Create has run, so RunStep would report an end for a buff that was never bound
    // to a carrier.
    bool _isAlive = false;
};

class PhageGroup : public SimpleBuff {  // Halves every hit on a member of a pack.
public:
    PhageGroup() : SimpleBuff(CsBuffId::PhageGroup) {}
    void OnAdded(ICombatField& field) override;
    void OnRemoved(ICombatField& field) override;

private:
    // Set between OnAdded and OnRemoved, and empty otherwise.
    Shared<CSModifier::Base> _modifier;
};

// Speeds up the attacks and the movement of its carrier and enlarges it for a time. The bonuses
// are worked out once, when the buff is added, and a further application just extends them.
class Rage : public TimedBuff {
public:
    // Its ability level gives the strength of the boosts, so it must not be null when OnAdded
    // runs.
    CsHero* hero = nullptr;
    // The bonuses are differences, kept so that OnRemoved can subtract exactly what was added.
    // This one is negative when attacks get faster.
    int bonusRate = 0;
    int bonusSpeed = 0;
    int bonusSize = 0;

    Rage(CsHero* hero, int duration, CsBuffId key = CsBuffId::Rage) : TimedBuff(key, duration), hero(hero) {}
    void OnAdded(ICombatField& field) override;
    void OnRemoved(ICombatField& field) override;
};

// The same effect as Rage under another key, so removing one by its key doesn't name the other.
class QuickDash : public Rage {
public:
    QuickDash(CsHero* hero, int duration) : Rage(hero, duration, CsBuffId::QuickDash) {}
};

// Functions without arguments that make a new buff per call, so carriers don't share counts or
// modifiers.
struct Factories {
    static Shared<BuffBase> HealerBuff();
    static Shared<BuffBase> PhageGroupBuff();
};

}  // namespace CSBuff

// Actions that apply buffs and timed changes of stats and looks.
namespace CSAction {

class AddBuff : public SourceTargetAction {
public:
    // Makes the buff when it is needed, so one action can serve many targets without sharing a
    // buff between them.
    BuffFactory factory;

    AddBuff(CsObject* source, CsObject* target, BuffFactory factory)
        : SourceTargetAction(source, target), factory(std::move(factory)) {}
    // Leaves source and target open. Execute goes through target, so one must be set before the
    // action runs.
    explicit AddBuff(BuffFactory factory) : factory(std::move(factory)) {}
    void Execute(ICombatField& field) override;
};

class RemoveBuff : public SourceTargetAction {  // The buff decides whether it ends.
public:
    CsBuffId key;

    RemoveBuff(CsObject* source, CsObject* target, CsBuffId key) : SourceTargetAction(source, target), key(key) {}
    explicit RemoveBuff(CsBuffId key) : key(key) {}
    void Execute(ICombatField& field) override;
};

class ResetBuff : public SourceTargetAction {  // Drops the buff without asking it.
public:
    CsBuffId key;

    ResetBuff(CsObject* source, CsObject* target, CsBuffId key) : SourceTargetAction(source, target), key(key) {}
    explicit ResetBuff(CsBuffId key) : key(key) {}
    void Execute(ICombatField& field) override;
};

// Puts a buff on or takes it off by a flag, for callers that hold a condition. Taking off goes
// through RemoveBuff, so a counted buff loses one application and not all.
class SetBuff : public SourceTargetAction {
public:
    BuffFactory factory;
    bool value = false;

    SetBuff(CsObject* target, BuffFactory factory, bool value)
        : SourceTargetAction(nullptr, target), factory(std::move(factory)), value(value) {}
    void Execute(ICombatField& field) override;
};

class ChangeStats : public SourceAction {
public:
    enum class Type { AttackRate = 0, AttackDamage = 1, MovementSpeed = 2, MaxHealth = 3 };

    // Added to the stat as it is, so a negative value lowers it.
    int value = 0;
    Type type = Type::AttackRate;

    ChangeStats(CsObject* source, Type type, int value) : SourceAction(source), value(value), type(type) {}
    static int GetStat(const CsObject& obj, Type type);
    static void AddStat(CsObject& obj, Type type, int value);
    void Execute(ICombatField& field) override;
};

// Raises a stat for a while, by a share of its present value or by a fixed amount. It queues two
// ChangeStats with opposite signs.
class BoostValue : public SourceTargetAction {
public:
    // A fraction, not a number out of 100: 0.25 adds a quarter of the stat. Used when isPercent is
    // set; otherwise value counts.
    float percent = 0;
    int value = 0;
    ChangeStats::Type type;
    int duration = 0;
    bool isPercent = false;

    // The exact type of the argument picks the meaning: 0.5f is a share and 5 an amount. A double
    // such as 0.5 fits neither constructor and doesn't compile, so no silent conversion can choose
    // the wrong one.
    BoostValue(CsObject* source, CsObject* target, ChangeStats::Type type, std::same_as<float> auto percent,
               int duration)
        : SourceTargetAction(source, target), percent(percent), type(type), duration(duration), isPercent(true) {}
    BoostValue(CsObject* source, CsObject* target, ChangeStats::Type type, std::same_as<int> auto value, int duration)
        : SourceTargetAction(source, target), value(value), type(type), duration(duration) {}
    void Execute(ICombatField& field) override;
};

class BoostScale : public SourceTargetAction {
public:
    // A difference in scale, taken back with the opposite sign after `duration`.
    int value = 0;
    int duration = 0;

    BoostScale(CsObject* source, CsObject* target, int value, int duration)
        : SourceTargetAction(source, target), value(value), duration(duration) {}
    void Execute(ICombatField& field) override;
};

class BoostBase : public SourceAction {
public:
    static constexpr int precision = 100;
    int value = 30;
    int duration = 100;
};

class AddRimTimed : public SourceTargetAction {
public:
    VisualUnitEffectType type = VisualUnitEffectType::None;
    int time = 0;

    AddRimTimed(CsObject* target, VisualUnitEffectType type, int time)
        : SourceTargetAction(nullptr, target), type(type), time(time) {}
    void Execute(ICombatField& field) override;
};

// Blinks the target for `time` steps at `rate`; a second record with a rate of 0 closes it.
class AddBlinkTimed : public SourceTargetAction {
public:
    ColorType color = ColorType::Blue;
    float rate = 0;
    int time = 0;

    AddBlinkTimed(CsObject* target, ColorType color, float rate, int time)
        : SourceTargetAction(nullptr, target), color(color), rate(rate), time(time) {}
    void Execute(ICombatField& field) override;
};

}  // namespace CSAction
