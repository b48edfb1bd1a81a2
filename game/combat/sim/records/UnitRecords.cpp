/*
 * Describes army units as JSON and text, builds the fixed tutorial heroes and manages the three
 * gear slots of a hero. GetAttachment maps a slot type to its member, and the id lookup, the
 * filled-slot test and the type initialisation go through it. A slot counts as filled only when
 * its container exists and has a positive id. Containers are shared pointers, so a change made
 * through a returned one also changes the hero.
 */
#include "game/combat/sim/records/UnitRecords.h"

#include "game/combat/sim/records/UnitTypes.h"

FIELDS(CharacterInfo, level, amount, id, type)
FIELDS(UnitRecruitmentCombatContainer, UnitsReadyToCombat, uniqueId, isSynced, id, level, teamType, isDonated)
FIELDS(HeroInstanceInfo::SubStat, key, value)
FIELDS(HeroInstanceInfo::AttachmentContainer, id, level, modLevels, subStats, type)
FIELDS(HeroInstanceInfo, BASE(UnitRecruitmentCombatContainer), weapon, torso, legs, abilityId, altar)

Json MiniCharInfo::GetJObject(int amount) const {
    // The amount comes from the caller because this struct is only the key of a stack and holds no
    // count.
    return Json::Object("id", id, "level", level, "type", Type(), "amount", amount);
}

// A recruited level 3 Marine reads "<Marine (lvl 3)>"; a donated one has "[donated]" after the
// level.
std::string MiniCharInfo::ToString() const {
    return "<" + ToText(static_cast<CharacterType>(id)) + " (lvl " + std::to_string(level) + ")" +
           (donated ? " [donated]> " : ">");
}

// Torso and legs stay null, and the unit count stays 0 because the default constructor is used.
static Shared<HeroInstanceInfo> TutorialHero(CharacterType hero, int weapon) {
    auto info = New<HeroInstanceInfo>();
    info->id = static_cast<int>(hero);
    info->level = 15;
    info->abilityId = 2;
    // A new container already has the type WEAPON, so InitAttachments is not needed for it.
    info->weapon = New<HeroInstanceInfo::AttachmentContainer>();
    info->weapon->id = weapon;
    info->weapon->level = 1;
    return info;
}
Shared<HeroInstanceInfo> HeroInstanceInfo::TutorialHero1() { return TutorialHero(CharacterType::BigAxeKing, 50025); }
Shared<HeroInstanceInfo> HeroInstanceInfo::TutorialHero2() { return TutorialHero(CharacterType::Mira, 50000); }
Shared<HeroInstanceInfo> HeroInstanceInfo::TutorialHero3() { return TutorialHero(CharacterType::GorillaKing, 50025); }

Shared<HeroInstanceInfo::AttachmentContainer> HeroInstanceInfo::GetAttachment(CapoAttachmentType type) const {
    switch (type) {
        case CapoAttachmentType::WEAPON:
            return weapon;
        case CapoAttachmentType::TORSO:
            return torso;
        case CapoAttachmentType::LEGS:
            return legs;
        // Covers CapoAttachmentType::none, so callers get null both for that and for a slot
        // without a container.
        default:
            return nullptr;
    }
}

int HeroInstanceInfo::AttachmentId(CapoAttachmentType type) const {
    auto container = GetAttachment(type);
    // A missing container and a container with id 0 give the same answer.
    return container ? container->id : 0;
}

bool HeroInstanceInfo::Has(CapoAttachmentType type) const { return AttachmentId(type) > 0; }

void HeroInstanceInfo::SetAttachment(Shared<AttachmentContainer> container) {
    // The container's own type selects the slot, so it must be set beforehand, and the pointer
    // must not be null. The previous piece in that slot is replaced.
    switch (container->type) {
        case CapoAttachmentType::WEAPON:
            weapon = container;
            break;
        case CapoAttachmentType::TORSO:
            torso = container;
            break;
        case CapoAttachmentType::LEGS:
            legs = container;
            break;
        // A container of type none leaves the hero unchanged.
        default:
            break;
    }
}

// Copies the slot into each container's type. Without this, a torso piece that still has the
// default type would go into the weapon slot when passed to SetAttachment.
void HeroInstanceInfo::InitAttachments() {
    for (auto type : {CapoAttachmentType::WEAPON, CapoAttachmentType::TORSO, CapoAttachmentType::LEGS})
        if (auto container = GetAttachment(type)) container->type = type;
}

List<Shared<HeroInstanceInfo::AttachmentContainer>> HeroInstanceInfo::GetAttachments() const {
    List<Shared<AttachmentContainer>> filled;
    // The result can be shorter than three, so an index into it does not identify the slot; use
    // the container's type for that.
    for (auto& container : {weapon, torso, legs})
        if (container && container->id > 0) filled.Add(container);
    return filled;
}

List<HeroInstanceInfo::SubStat> HeroInstanceInfo::GetAllSubstats() const {
    List<SubStat> all;
    // Entries with the same key are not added up: two pieces with 0.1 on "ground_troop_hp" give
    // two entries, not one of 0.2.
    for (auto& container : GetAttachments()) all.AddRange(container->subStats);
    return all;
}
