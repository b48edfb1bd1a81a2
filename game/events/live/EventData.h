/*
 * Describes the kinds of live events as data assets. The base class has what they share, such as
 * text keys, graphics and sort order, and a kind with rules of its own adds a _data struct that
 * Parse fills from text. Getters read straight from _data, which starts as an empty object, so
 * they can be called before Parse and then give empty lists and default numbers. Several kinds use
 * the same prize structs, and the holiday and Christmas kinds use the same data struct.
 */
#pragma once
#include "game/Game.h"

// Declared without a base type, these enums are int underneath, and their definitions have to
// agree with that. It allows members of these types here without including the definitions.
enum class BackgroundThemeType;
enum class PopupThemeType;
enum class ProgressStyleType;

// A kind of live events: its name, its looks in the event center and, parsed from its own configuration, its rules.
class EventData : public DataAsset {
public:
    std::string id;  // the whole key of its event
    // A key for the word list and not the text itself; Name() gives the text.
    std::string name;
    std::string description;
    std::string group;
    // The dice and gem rolls overwrite this with minHq when they are parsed, so for them a value
    // set in the asset holds only until then.
    int requiredCoreLevel = 0;
    int sortingPriority = 0;  // higher ones come first
    bool notify = true;
    BackgroundThemeType themeType{};
    Ref<Sprite> largeGraphic, smallGraphic, backgroundGraphics, backgroundGraphicsWidthStretch;
    bool useDynamicMetaGraphics = false;
    Ref<SceneObject> specialEffect;
    bool showInfoButtons = false;
    bool useCustomInfoFunction = false;
    Vector2 iconOffset{0, 131};
    Vector2 smallIconOffset{0, 169};
    bool disableBadge = false;
    bool disableTimer = false;

    std::string Name() const;
    std::string Description() const;
    // Does nothing by default, so a kind without a configuration can be given any text. A kind
    // with a _data of its own has to override it, or that data keeps its defaults.
    virtual void Parse(const std::string& text) {}
};

// ---- Shared pieces

struct ShowdownEventData_Item {
    std::string itemId;
    int amount = 0;
    std::string itemType;  // "building": the id is a building's
    bool isPremium = false;
    int gemValue = 0;
};
struct ShowdownEventData_Reward {  // the prizes of a range of places
    int min = 0;
    int max = 0;
    List<Shared<ShowdownEventData_Item>> items;
};
struct ShowdownEventData_RuleData {
    List<int> bonus;   // its days, from 1
    List<int> points;  // by league or step
};
struct ShowdownEventData_Rule {
    std::string id;
    Ref<Sprite> icon;
    // Null until ShowdownEventData::Parse links it. It then points to the same object as bounty,
    // battle or dailyQuest in _data, so a change through one is seen through the other.
    Shared<ShowdownEventData_RuleData> data;

    std::string Name() const;
    std::string Description() const;
    std::string PointsName() const;
};
struct ShowdownEventData_Data {
    // These start as null, unlike the list below, which starts empty. The names match the rule ids
    // that Parse compares with.
    Shared<ShowdownEventData_RuleData> bounty, battle, dailyQuest;
    List<Shared<ShowdownEventData_Reward>> rewards;
};

// ---- The kinds

class ShowdownEventData : public EventData {
public:
    using Item = ShowdownEventData_Item;
    using Reward = ShowdownEventData_Reward;
    using RuleData = ShowdownEventData_RuleData;
    using Rule = ShowdownEventData_Rule;

    // Made at once so that Rewards() has an object to read before the first parse. The other kinds
    // with a _data do the same, and setting one to null would break their getters.
    Shared<ShowdownEventData_Data> _data = New<ShowdownEventData_Data>();
    List<Shared<ShowdownEventData_Rule>> rules;

    // Returns a reference into _data. It is good only as long as that object lives, and Parse puts
    // another in its place, so don't keep it across a parse.
    const List<Shared<ShowdownEventData_Reward>>& Rewards() const { return _data->rewards; }
    Shared<ShowdownEventData_Rule> GetRuleById(const std::string& id) const;
    void Parse(const std::string& text) override;
};

struct AllianceChallengeBonusesItem {
    int tasks = 0;
    int amount = 0;
    std::string currency;

    // The comparison is exact, including case. A currency that is neither of the two answers false
    // to both questions, so callers need a branch for it.
    bool IsBlackCredit() const { return currency == "BLACK_CREDITS"; }
    bool IsTechPoint() const { return currency == "TECH_POINTS"; }
};
struct AllianceChallengeEventData_Data {
    int duration = 0;
    List<Shared<AllianceChallengeBonusesItem>> bonuses;
};
// Of the alliance's challenge and of the one at Christmas.
class AllianceChallengeEventData : public EventData {
public:
    static constexpr const char* alliance_challenge_event = "alliance_challenge_event";
    // EventData::Description compares the id with this key to add the second part of the text, so
    // the asset's id has to be exactly this.
    static constexpr const char* xmas_challenge_event = "xmas_challenge_event";

    Shared<AllianceChallengeEventData_Data> _data = New<AllianceChallengeEventData_Data>();

    void Parse(const std::string& text) override;
};

struct DefenseEventRewards {
    int wave = 0;
    std::string itemId;
    int amount = 0;
    int gemValue = 0;
};
struct DefenseCoinsPriceData {
    int amount = 0;
    int price = 0;
};
struct DefenseEventData_DefenseCoinsData {
    int64_t refillTime = 0;
    int64_t refillLimit = 0;
    List<Shared<DefenseCoinsPriceData>> prices;
};
struct DefenseEventData_Data {
    List<Shared<ShowdownEventData_Reward>> rewards;
    List<Shared<DefenseEventRewards>> waveRewards;
    int missionId = 0;
    // Null until a parse brings it, while the lists beside it are merely empty.
    Shared<DefenseEventData_DefenseCoinsData> coins;
};
class DefenseEventData : public EventData {
public:
    using DefenseCoinsData = DefenseEventData_DefenseCoinsData;

    Shared<DefenseEventData_Data> _data = New<DefenseEventData_Data>();

    const List<Shared<ShowdownEventData_Reward>>& Rewards() const { return _data->rewards; }
    const List<Shared<DefenseEventRewards>>& WaveRewards() const { return _data->waveRewards; }
    // Can be null, so test it before reading prices or the refill values.
    Shared<DefenseEventData_DefenseCoinsData> Coins() const { return _data->coins; }
    int MissionId() const { return _data->missionId; }
    void Parse(const std::string& text) override;
};

struct DiceRollEventData_BonusCard {
    std::string itemId;
    int amount = 0;
    int picked = 0;       // the slot it was drawn from
    bool notify = false;  // the prize that the screen shows off
};
struct DiceRollEventData_RewardContainerItem {  // one place of the board
    int slot = 0;
    // Holds either an item's id or one of the special words tested below. Test for those before
    // looking it up as an item.
    std::string itemId;
    int amount = 0;
    int gemValue = 0;
    int discount = 0;

    bool IsDoublePrize() const { return itemId == "DOUBLE_PRIZE"; }
    bool IsFreeSpins() const { return itemId == "FREE_SPINS"; }
    bool IsBonusGame() const { return itemId == "BONUS_GAME"; }
};
struct DiceRollEventData_RewardContainer {
    List<Shared<DiceRollEventData_RewardContainerItem>> rewards;
};
// The prize of a roll, with the same special words as a place on the board. The field is called
// item here and itemId there, so the two structs can't stand in for each other in shared code.
struct DiceRollEventData_DiceRollItemReward {
    std::string item;
    int amount = 0;

    bool IsDoublePrize() const { return item == "DOUBLE_PRIZE"; }
    bool IsFreeSpins() const { return item == "FREE_SPINS"; }
    bool IsBonusGame() const { return item == "BONUS_GAME"; }
};
struct DiceRollEventData_DiceRollBonusesItem {
    int spins = 0;
    std::string itemId;
    int amount = 0;
};
struct DiceRollEventData_Data {
    int minHq = 0;
    // This and doublePrice are the numbers here that don't start at 0. Until the first parse,
    // Data() shows them as 3 and 500.
    int duration = 3;
    int price = 0;
    int ticketsNeeded = 0;
    int doublePrice = 500;
    int cardsNeeded = 0;
    std::string visualIndex;
    int rollLimit = 0;
    bool limitActive = false;
    List<Shared<DiceRollEventData_BonusCard>> cards;
    // Both are null at first, so a board has to be tested before its rewards are read.
    Shared<DiceRollEventData_RewardContainer> basic, gold;
};
class DiceRollEventData : public EventData {
public:
    using BonusCard = DiceRollEventData_BonusCard;
    using RewardContainer = DiceRollEventData_RewardContainer;
    using RewardContainerItem = DiceRollEventData_RewardContainerItem;
    using DiceRollItemReward = DiceRollEventData_DiceRollItemReward;
    using DiceRollBonusesItem = DiceRollEventData_DiceRollBonusesItem;
    static constexpr const char* dice_roll_event = "gem_dice_roll_event";

    Shared<DiceRollEventData_Data> _data = New<DiceRollEventData_Data>();

    // Hands out the shared object and not a copy: a change made through it is seen by everyone who
    // holds the same data. After a new parse, an earlier result still shows the old configuration.
    Shared<DiceRollEventData_Data> Data() const { return _data; }
    void Parse(const std::string& text) override;
};

struct GatheringEventData_Item {
    std::string itemId;
    int amount = 0;
};
struct GatheringEventData_GatherData {
    List<Shared<GatheringEventData_Item>> items;
    int level = 0;
    int requirement = 0;
    int value = 0;
    bool claimed = false;
};
struct GatheringEventData_Data {
    List<Shared<GatheringEventData_GatherData>> levels;
    // Prizes by place, in the same form as the showdown's and separate from the items that belong
    // to each level.
    List<Shared<ShowdownEventData_Reward>> prizes;
};
class GatheringEventData : public EventData {
public:
    using Item = GatheringEventData_Item;
    using GatherData = GatheringEventData_GatherData;

    Shared<GatheringEventData_Data> _data = New<GatheringEventData_Data>();
    bool unknownHeroEvent = false;
    PopupThemeType PopupTheme{};
    ProgressStyleType ProgressBarTheme{};
    Ref<Sprite> gatherIcon;

    const List<Shared<GatheringEventData_GatherData>>& listOfData() const { return _data->levels; }
    const List<Shared<ShowdownEventData_Reward>>& Prizes() const { return _data->prizes; }
    Ptr<Sprite> Icon() const { return gatherIcon; }
    // Changes the definition itself, so all who use this asset see the new icon. Parse doesn't
    // touch it, as the icon lies outside _data.
    void SetIcon(Ptr<Sprite> icon) { gatherIcon = icon; }
    void Parse(const std::string& text) override;
};
// Keys of the gathering events. "speed_up_event" is also the end of the research and building
// keys, so compare whole keys; a search for that part would match all three.
struct GatherEventTag {
    static constexpr const char* cash = "steal_cash_event";
    static constexpr const char* gems = "spend_gems_event";
    static constexpr const char* speedup = "speed_up_event";
    static constexpr const char* power = "power_event";
    static constexpr const char* energy = "steal_energy_event";
    static constexpr const char* research = "research_speed_up_event";
    static constexpr const char* building = "building_speed_up_event";
};

struct GemRollItem {
    // GetGemRollItemByRoll searches for this number and not for the position in the list. The
    // numbers should run from 1 to the count without a gap, because a missing one gives null for
    // that roll.
    int roll = 0;  // from 1
    int price = 0;
    int best = 0;
};
struct GemRollEventData_Data {
    int minHq = 0;
    int maxRolls = 0;
    int rollReset = 0;
    std::string itemId;  // the chest whose odds are shown
    List<Shared<GemRollItem>> items;
};
class GemRollEventData : public EventData {
public:
    Shared<GemRollEventData_Data> _data = New<GemRollEventData_Data>();
    Ref<Sprite> WorldIcon;
    std::string EventAPI = "GemRollEvent";

    Shared<GemRollItem> GetGemRollItemByRoll(int roll) const;
    std::string DropChances() const;
    void Parse(const std::string& text) override;
};

struct RiseEventData_Data {
    // PremiumPrice() returns this. The holiday's field for the same purpose is called
    // premiumPrice, so the two configurations use different names.
    int premiumPassPrice = 0;
    std::string product;  // the pass in the store
    List<Shared<ShowdownEventData_Reward>> prizes;
};
class RiseEventData : public EventData {  // for new players
public:
    Shared<RiseEventData_Data> _data = New<RiseEventData_Data>();

    int PremiumPrice() const { return _data->premiumPassPrice; }
    const List<Shared<ShowdownEventData_Reward>>& Rewards() const { return _data->prizes; }
    void Parse(const std::string& text) override;
};

struct HolidayEventData_Chance {
    // UIMultiplierEffect in the holiday window shows what a redeem was multiplied by.
    int modifier = 0;  // a multiplier that a redeem may bring
    float chance = 0;
    int audioFx = 0;
};
// Used by both HolidayEventData and ChristmasEventData, so a field added here appears in both
// configurations.
struct HolidayEventData_Data {
    int premiumPrice = 0;
    List<Shared<ShowdownEventData_Reward>> prizes;
    List<Shared<HolidayEventData_Chance>> chances;
};
class HolidayEventData : public EventData {
public:
    using Chance = HolidayEventData_Chance;

    // Lies outside _data, so Parse leaves it alone and it has to come from the asset.
    std::string tokenId;  // the item that a redeem spends
    Shared<HolidayEventData_Data> _data = New<HolidayEventData_Data>();

    int PremiumPrice() const { return _data->premiumPrice; }
    const List<Shared<ShowdownEventData_Reward>>& Rewards() const { return _data->prizes; }
    const List<Shared<HolidayEventData_Chance>>& Chances() const { return _data->chances; }
    void Parse(const std::string& text) override;
};
// Has the same data and getters as HolidayEventData but does not derive from it, so code that
// expects a HolidayEventData can't take this one. It also has no tokenId. A change to the getters
// has to be made in both classes.
class ChristmasEventData : public EventData {
public:
    using Chance = HolidayEventData_Chance;

    Shared<HolidayEventData_Data> _data = New<HolidayEventData_Data>();

    int PremiumPrice() const { return _data->premiumPrice; }
    const List<Shared<ShowdownEventData_Reward>>& Rewards() const { return _data->prizes; }
    const List<Shared<HolidayEventData_Chance>>& Chances() const { return _data->chances; }
    void Parse(const std::string& text) override;
};

// Adds nothing to the base and inherits the empty Parse, so a configuration text has no effect on
// it. The separate type lets code tell this kind from the others.
class AllianceWarData : public EventData {};
