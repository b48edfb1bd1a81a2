/*
 * Declares the rows that show one stat of a unit, hero or gear piece, and a variant for the main
 * value of gear. The value methods take no target but read the one a handler has stored, so they
 * are of use only after a handler has run.
 */
#pragma once
#include "game/basescreens/stats/UIStat.h"

class BuildingData;
class CharacterAbilityData;
class CharacterData;
// A scoped enum may be declared without its values because its underlying type is int by default;
// that is enough for the parameters below.
enum class AttackType;
enum class BuildingRace;
enum class DamageType;
struct AttachmentServerData;
struct ItemStatsContainer_SingleStatContainer;

namespace Velmo {
class Building;
}

// The row of units, heroes and gear: the template says which stat it shows.
class UIStatsDynamic : public UIStat {
public:
    DisplayStatType statsType = DisplayStatType::Damage;
    // Emptied when gear is shown, just as attachmentData is emptied for a character.
    StatTarget item;  // the definition that is shown
    Shared<AttachmentServerData> attachmentData, comparisonAttachmentData;
    Ref<Label> comparisontText;

    // The result points into the shown definition and is no copy, so don't keep it longer than
    // that definition.
    Ptr<const ItemStatsContainer_SingleStatContainer> GetStatContainer() const;  // null: no such stat
    float GetStatCurrentValue();                                                 // of units, as the next two
    float GetStatCurrentMaxValue();
    float GetStatNextValue();
    // Needs attachmentData, where the three methods above need item.character.
    float GetStatMaxValue();  // of gear
    void SetArchetypeIcon(AttackType attackType, DamageType damageType, BuildingRace favoriteTarget, bool isHealer);
    std::string OnGetConstantCharacterValue();

    void OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                    const StatTarget& targetSub) override;
    void OnWeapon(const Shared<AttachmentServerData>& weapon,
                  const Shared<AttachmentServerData>& comparisonWeapon) override;
    void OnCharacterData(Ptr<CharacterData> data) override;
    void OnAbility(Ptr<CharacterAbilityData> data) override;
    void OnArmor(const Shared<AttachmentServerData>& armor,
                 const Shared<AttachmentServerData>& comparisonArmor) override;
    void OnUniversalStringData(Ptr<CharacterData> data) override;
};

// The main value of a gear piece.
class UIStatsWeaponOverall : public UIStatsDynamic {
public:
    Ref<Label> textPrimary, textSecondary;
    Ref<Image> imageIcon;
    Ref<Label> _info;

    void OnWeapon(const Shared<AttachmentServerData>& attachment,
                  const Shared<AttachmentServerData>& comparisonAttachment) override;
    void OnArmor(const Shared<AttachmentServerData>& attachment,
                 const Shared<AttachmentServerData>& comparisonAttachment) override;
};
