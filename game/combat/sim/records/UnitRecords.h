#pragma once
#include "base/Base.h"
#include "game/combat/sim/records/GearTypes.h"
#include "game/combat/sim/records/Teams.h"

// Units and heroes as they travel between the server, the army screens and the battle.

// A unit stack of an army or of a building's garrison.
struct CharacterInfo {
    static constexpr const char* donated = "donated";
    static constexpr const char* recruited = "recruited";

    int level = 0;
    int amount = 0;
    int id = 0;
    std::string type;

    CharacterInfo() = default;
    CharacterInfo(int id, int level, int amount, bool isDonated)
        : level(level), amount(amount), id(id), type(GetIsDonated(isDonated)) {}

    static std::string GetIsDonated(bool flag) { return flag ? donated : recruited; }
    bool IsDonated() const { return type == donated; }
    bool CanStack(const CharacterInfo& other) const { return level == other.level && id == other.id; }
};

// A unit kind of the attacker's army: the key under which its stack is counted.
struct MiniCharInfo {
    int id = 0;
    int level = 0;
    bool donated = false;

    MiniCharInfo() = default;
    MiniCharInfo(int id, int level, bool donated) : id(id), level(level), donated(donated) {}
    explicit MiniCharInfo(const CharacterInfo& info) : MiniCharInfo(info.id, info.level, info.IsDonated()) {}

    bool operator==(const MiniCharInfo&) const = default;
    std::string Type() const { return CharacterInfo::GetIsDonated(donated); }
    Json GetJObject(int amount) const;
    std::string ToString() const;
};
template <>
struct std::hash<MiniCharInfo> {
    size_t operator()(const MiniCharInfo& info) const {
        return static_cast<size_t>(info.id) * 2654435761u + static_cast<size_t>(info.level) * 2 + info.donated;
    }
};

// A stack on the battle's deploy bar.
struct UnitRecruitmentCombatContainer {
    int UnitsReadyToCombat = 0;
    std::string uniqueId;
    bool isSynced = false;  // The stack comes from the server's army.
    int id = 0;
    int level = 0;
    TeamType teamType = TeamType::Friendly;
    bool isDonated = false;

    UnitRecruitmentCombatContainer() = default;
    UnitRecruitmentCombatContainer(int id, int level, int amount, bool donated)
        : UnitsReadyToCombat(amount), isSynced(true), id(id), level(level), isDonated(donated) {}
    explicit UnitRecruitmentCombatContainer(const CharacterInfo& info)
        : UnitRecruitmentCombatContainer(info.id, info.level, info.amount, info.IsDonated()) {}
    virtual ~UnitRecruitmentCombatContainer() = default;

    CharacterInfo ToCharInfo() const { return {id, level, UnitsReadyToCombat, isDonated}; }
};

// A hero with the three gear pieces it carries.
struct HeroInstanceInfo : UnitRecruitmentCombatContainer {
    struct SubStat {
        std::string key;  // The group of units and the stat, such as "ground_troop_hp".
        float value = 0;  // 0.1 is +10 %.
    };
    struct AttachmentContainer {
        int id = 0;  // 0 or less means an empty slot.
        int level = 0;
        List<int> modLevels;
        List<SubStat> subStats;
        CapoAttachmentType type = CapoAttachmentType::WEAPON;
    };

    Shared<AttachmentContainer> weapon;
    Shared<AttachmentContainer> torso;
    Shared<AttachmentContainer> legs;
    int abilityId = 0;
    std::string altar;  // Unique id of the altar building it stands on.

    static Shared<HeroInstanceInfo> TutorialHero1();
    static Shared<HeroInstanceInfo> TutorialHero2();
    static Shared<HeroInstanceInfo> TutorialHero3();

    Shared<AttachmentContainer> GetAttachment(CapoAttachmentType type) const;
    int AttachmentId(CapoAttachmentType type) const;
    bool Has(CapoAttachmentType type) const;
    void SetAttachment(Shared<AttachmentContainer> container);
    void InitAttachments();
    List<Shared<AttachmentContainer>> GetAttachments() const;  // The filled slots: weapon, torso, legs.
    List<SubStat> GetAllSubstats() const;
};
