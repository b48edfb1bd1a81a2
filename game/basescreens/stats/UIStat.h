/*
 * Declares the stat rows, their panel and a few small widgets with which screens show the figures
 * of buildings, units, abilities and gear. A StatTarget carries what is to be shown, and a row's
 * virtual handlers answer for one kind of target each, ending in Toggle, which switches the row's
 * scene object on or off. Rows fill themselves either in the value form, through SetCurrent, or in
 * the progress form, through SetCurrentProgress, which compares a level with the next one.
 * StatsInfo stands apart from the widgets and offers static calculations on definitions.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/GearRecords.h"
#include "game/core/util/GameUtility.h"

class BuildingData;
class CharacterAbilityData;
class CharacterData;
class UIGameBarFill;
class UIImageLoader;
struct AttachmentServerData;

namespace Velmo {
class Building;
}

enum class OpenType { Info = 0, Upgrade = 1 };  // of information and upgrade screens

// The numbers are written out and leave gaps (0, then 4, 5, 7), so a new entry takes a free number
// and shifts none of the others. One enum serves units, weapons and armor; whether a value means
// anything for a given target is decided where it is looked up.
enum class DisplayStatType {
    Damage = 0,
    Range = 4,
    MovementSpeed = 5,
    AbilityDamage = 7,
    AbilityMovementSpeed = 9,
    AbilityRange = 10,
    AbilityTime = 11,
    Health = 13,
    WeaponDamage = 14,
    WeaponFireRate = 15,
    WeaponRange = 16,
    WeaponHandling = 19,
    AbilityDamageResistance = 20,
    AttachmentOverall = 23,
    SingleUnitCapacity = 24,
    PowerPoints = 25,
    FavouriteTarget = 26,
    WeaponType = 27,
    AbilitySpecialEffect = 28,
    ArmorMobility = 29,
    ArmorHitpoints = 30,
    RecruitCost = 31,
    RecruitTime = 32,
    UnitSize = 33,
    Targets = 34,
    DmgType = 35,
    PowerGen = 36,
    HybridRange = 37,
    HybridTargets = 38,
    AbilityUnitDuration = 39
};

// What a stat row can be opened for: a definition of a building, a unit or an ability, or a gear piece. At most one is
// set.
struct StatTarget {
    Ref<BuildingData> building;
    Ref<CharacterData> character;
    Ref<CharacterAbilityData> ability;
    // A gear piece carries its own level next to the definition it points to, so a target with
    // gear needs no separate level to find its figures.
    Shared<AttachmentServerData> attachment;

    StatTarget() = default;
    // A bare nullptr would fit several of the pointer constructors below equally well and be
    // ambiguous; this exact match settles it and gives an empty target.
    StatTarget(std::nullptr_t) {}
    // Not explicit, so a handler can write `item = data` with a plain pointer. That assignment
    // replaces the whole target: the members for the other kinds become empty, which keeps the
    // rule of one kind at a time.
    StatTarget(Ptr<BuildingData> data);
    StatTarget(Ptr<CharacterData> data);
    StatTarget(Ptr<CharacterAbilityData> data);
    StatTarget(const Ref<BuildingData>& data) : building(data) {}
    StatTarget(const Ref<CharacterData>& data) : character(data) {}
    StatTarget(const Shared<AttachmentServerData>& data) : attachment(data) {}
    // A target built from a null pointer also tests as false. Being explicit, the test works in
    // conditions but a target can't slip into arithmetic or an integer parameter.
    explicit operator bool() const { return building || character || ability || attachment; }
};

// One number of an information screen: a title, a value, what an upgrade adds, and a bar. The panel opens all its rows
// for one target; each decides for itself whether it applies.
class UIStat : public Component {
public:
    struct StatDataContainer {   // what was shown last
        std::string amountType;  // the unit behind the amount
        double currentAmount = 0;
        double maximumAmount = 0;
        std::string title;

        StatDataContainer() = default;
        // The unit is the last parameter but the first member. Members are initialized in the
        // order of their declaration, so the list follows that order and not the one of the
        // parameters.
        StatDataContainer(const std::string& title, double current, double maximum, const std::string& unit)
            : amountType(unit), currentAmount(current), maximumAmount(maximum), title(title) {}
    };

    bool animate = false;
    bool canPlayFillbarAnimated = false;
    Ref<Label> _textTitle, _textProgressAmount, _textUpgradeAmount, _textMaxAmount;
    Ref<UIGameBarFill> _fillBar;
    Ref<SceneObject> _objUpgradeAmount;
    Ref<Image> StatImage;
    OpenType _openType = OpenType::Info;
    Color preferredColor = Color::White;
    bool _useColonsForTitle = true;
    int _targetType = 0;  // of the last target: 1 weapon, 2 character, 3 building, 4 ability, 5 other gear
    StatDataContainer StatData;

    virtual void OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {}
    // By default a row turns itself on for a kind of target it doesn't handle, with whatever its
    // labels held before. A row that has nothing to say about a kind must override the handler and
    // hide.
    virtual void OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                            const StatTarget& targetSub) {
        Toggle(true);
    }
    virtual void OnWeapon(const Shared<AttachmentServerData>& weapon,
                          const Shared<AttachmentServerData>& comparisonWeapon) {
        Toggle(true);
    }
    // The exception among the defaults: a row appears for characters only if it overrides this.
    virtual void OnCharacterData(Ptr<CharacterData> data) { Toggle(false); }
    virtual void OnAbility(Ptr<CharacterAbilityData> data) { Toggle(true); }
    virtual void OnArmor(const Shared<AttachmentServerData>& armor,
                         const Shared<AttachmentServerData>& comparisonArmor) {
        Toggle(true);
    }
    virtual void OnArtillery(Ptr<CharacterData> data) { Toggle(true); }
    virtual void OnUniversalStringData(Ptr<CharacterData> data) { Toggle(true); }
    // The progress form: `upgrade` is the value at the next level.
    virtual void SetCurrentProgress(const std::string& title, float current, float upgrade, float maximum,
                                    bool fresh = false, bool Producer = false, const std::string& appedToEnd = "",
                                    ValueFormatType valueType = ValueFormatType::Int, float comparison = 0,
                                    bool showOnlyIncrease = false);
    virtual void Hide() { Toggle(false); }

    void Open(const StatTarget& target, const StatTarget& comparisonTarget = {}, int level = 1,
              Ptr<Velmo::Building> buildingInstance = nullptr, const StatTarget& targetSub = {});
    // OpenType is a scoped enum and doesn't convert to a StatTarget, so a call with one as second
    // argument can't be mistaken for the longer overload with its comparison target.
    void Open(const StatTarget& target, OpenType openType);
    void SetOpenType(OpenType openType) { _openType = openType; }
    OpenType openType() const { return _openType; }
    bool upgradeOpenType() const { return _openType == OpenType::Upgrade; }
    // The value form.
    void SetCurrent(const std::string& title, float current, std::optional<double> maximum = {},
                    std::optional<float> upgrade = {}, ValueFormatType valueType = ValueFormatType::Int,
                    bool canPlayFillbarAnimated = false, const std::string& appedToEnd = "");
    void SetProgress(float current, float upgrade, float maximum, const std::string& appedToEnd,
                     ValueFormatType valueType, bool showOnlyIncrease = false);
    // For a current value that is already text; the upgrade and the maximum stay numbers.
    void SetProgress(const std::string& current, float upgrade, float maximum, const std::string& appedToEnd,
                     ValueFormatType valueType);
    // An absent maximum is distinct from a maximum of zero, as in SetCurrent, so a caller without
    // an upper bound leaves it out instead of passing 0.
    void SetFillBar(float current, float upgrade, std::optional<double> maximum, float comparison = 0);
    void SetSimpleString(const std::string& title, const std::string& current, ValueFormatType valueType);
    void ShowWords(const std::string& title, const std::string& value);  // without a bar
    void SetTitle(const std::string& title);
    void SetValue(const std::string& text);
    void SetProgressValueType(const std::string& text);  // a unit word behind the value
    void Toggle(bool show) { Object()->SetActive(show); }
    void ShowInfo() {}

private:
    void ShowIncrease(const std::string& increase);  // empty: none
};

// A panel of stat rows.
class UIStats : public BaseBehaviour {
public:
    OpenType _openType = OpenType::Info;
    List<Ref<UIStat>> _stats;
    bool setSizeAfterInit = false;
    float minHeight = 0, statHeight = 0;
    int valueToShowArrow = 0;
    Ref<SceneObject> arrow;  // more rows follow
    std::function<void()> onOpen;

    // The third parameter is animate, where UIStat::Open has the level. Numbers convert to bool
    // without an error, so Open(target, {}, 5) would compile and mean animate = true at level 1;
    // the level has to come fourth.
    void Open(const StatTarget& target, const StatTarget& comparisonTarget = {}, bool animate = true, int level = 1,
              Ptr<Velmo::Building> buildingInstance = nullptr, const StatTarget& targetSub = {});
    void Close();
    void SetOpenType(OpenType openType);
    void OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void SetColor(const Color& color);
    void FixPosition();
    bool AnyStatIsVisible() const;

private:
    void ShowArrow(bool shown);
    engine::Tween arrowMoves;
};

class UIStatsInfo : public BaseBehaviour {
public:
    Ref<Label> _textTitle, _textInfo;

    void SetInfoText(const std::string& text);
};

// A bonus that acts on a building now.
class UIBonusInfo : public Component {
public:
    Ref<Label> nameText, descriptionText;
    Ref<UIImageLoader> iconLoader;

    void SetData(const std::string& name, const std::string& description, const std::string& iconUrl,
                 const std::string& iconDirectoryUrl);
};

// A gauge that fills part of a circle.
class HalfCircleBar : public Component {
public:
    Ref<Image> progressCircle;
    float targetValue = 0;
    float startValue = 0.2f, endValue = 0.85f;

    void OnSetProgress(float value);  // 0 to 1
};

// The combat figures of definitions, for screens and for characters on the scene.
struct StatsInfo {
    // The last three parameters default to no bonus, VIP level 0 and no premium. A short call thus
    // asks for the plain figure, and a screen that wants the player's own figure passes all three.
    static float GetMaxHitpoints(Ptr<CharacterData> data, int level, bool includeVipBonus = false, int vipLevel = 0,
                                 bool hasPremium = false);
    static float GetDamagePerHit(Ptr<CharacterData> data, int level, bool includeVipBonus = false, int vipLevel = 0,
                                 bool hasPremium = false);
    static float GetDamagePerSecond(Ptr<CharacterData> data, int level, bool includeVipBonus = false, int vipLevel = 0,
                                    bool hasPremium = false);
    // Takes the figures of one level, not a definition and a level number, so the caller looks the
    // level up first and can read other values from the same record.
    static float GetWeaponDamage(const AttachmentServerInfo::LevelInfo& data, bool includeVipBonus = false,
                                 int vipLevel = 0, bool hasPremium = false);
    static Ptr<CharacterAbilityData> GetCapoAbility(Ptr<CharacterData> data);
};
