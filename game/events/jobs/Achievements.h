/*
 * Declares the player's side of the achievements: the progress entries that the server sends, the
 * look of each category and the behaviour that holds them and counts what can be claimed. An entry
 * carries just the id and the progress; goal, rarity and reward are looked up through
 * ServerData(). Further down are data assets for achievements in levels, which hold their own
 * value and don't use the server's entries.
 */
#pragma once
#include "game/Game.h"

struct AchievementServerItemData;
// Declared without its values, which keeps AchievementDatabase.h out of this header; code that
// names a category has to include that one.
enum class AchievementCategory;

struct AchievementUserItemData {  // the player's progress
    std::string id;
    int progress = 0;
    bool claimed = false;

    Shared<AchievementServerItemData> ServerData() const;
    std::string NativeReportID() const;
};
struct Achievements_ServerStructForUserData {
    List<Shared<AchievementUserItemData>> achievements;
};
struct Achievements_CategoryData {
    AchievementCategory category{};
    Ref<Sprite> icon;
    Color color = Color::White;
};

// How far the player is with each achievement, and the badge of those that wait to be claimed.
class Achievements : public BaseBehaviour {
public:
    using ServerStructForUserData = Achievements_ServerStructForUserData;
    using CategoryData = Achievements_CategoryData;
    static constexpr const char* NOTIFICATION_ID = "achievements_ready";

    // Decides which categories are counted and get a badge, besides giving their icon and color.
    List<Shared<Achievements_CategoryData>> categoryData;
    std::optional<Map<std::string, Shared<AchievementUserItemData>>> userData;  // none until the server answered
    // What the badges were last told for each category. Change it just together with the badges,
    // or later differences come out wrong.
    std::optional<Map<AchievementCategory, int>> _unclaimedAchievements;

    Routine GetUserDataFromServer();
    void CatchUp();  // after a lost connection
    void OnUpdatedFromServer(const Json& json);
    void OnUserDataReceived();
    void OnUserDataUpdated(AchievementCategory category);
    Shared<Achievements_CategoryData> GetCategoryInfoPublic(AchievementCategory category) const;
};

// ---- Achievements in levels

struct RewardLevelBase {
    int Required = 0;
    int Experiance = 0;
    int Rubies = 0;
};
class AchievementBase : public DataAsset {
public:
    int Id = 0;
    std::string _name;
    std::string _description;
    List<RewardLevelBase> Levels;
    int _value = 0;
    int level = 0;

    int Value() const { return _value; }
    virtual void Add(int gain) { _value += gain; }
    virtual void Set(int newValue) { _value = newValue; }
    virtual void CheckConditions() {}
};
class AchievementHoneyStorage : public AchievementBase {};
class AchievementMainBase : public AchievementBase {};
class AchievementMissionStars : public AchievementBase {};
