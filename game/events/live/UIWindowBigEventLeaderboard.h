/*
 * Declares the records of a big event's leaderboard, the window with its two lists, and the row
 * that both lists use. Users and squads travel in parallel types that differ in their meta: a user
 * has an avatar, a VIP level and a premium flag, a squad has a flag. The window keeps the last
 * data, the request flags and the row list separately for the two sides, so one can be loaded or
 * shown without the other.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// Declared by name here, as the header just refers to these types; code that calls into them needs
// their headers, as the .cpp does with UITabs.
class BigEventLeaderboardItem;
class UIFamilyFlag;
class UITabs;
struct HandledNetworkResponse;

struct BigEventLeadersUserListItemMeta {
    std::string name;
    std::string avatarId;
    // The initial values matter: a plain int or bool member without one would hold an undefined
    // value in a new record.
    int vipLevel = 0;
    bool hasPremium = false;
};
struct BigEventLeadersUserListItem {
    std::string foreignId;
    int value = 0;
    // Shared, so it starts out null until something fills it; look before reading the name through
    // it.
    Shared<BigEventLeadersUserListItemMeta> meta;
};
struct BigEventLeadersUsersList {
    std::string type;
    List<Shared<BigEventLeadersUserListItem>> items;
};
struct BigEventLeadersSquadListItemMeta {
    std::string name;
    std::string flag;
};
struct BigEventLeadersSquadListItem {
    std::string foreignId;
    int value = 0;
    Shared<BigEventLeadersSquadListItemMeta> meta;
};
struct BigEventLeadersSquadList {
    std::string type;
    List<Shared<BigEventLeadersSquadListItem>> items;
};
struct BigEventLeaders {
    Shared<BigEventLeadersUsersList> users;
    Shared<BigEventLeadersSquadList> squads;
};

// The best players and families of a big event. Whoever opens it also fetches the lists.
class UIWindowBigEventLeaderboard : public UIWindow {
public:
    Ref<SceneObject> MemberListParent, FamilyListParent;
    Ref<UITabs> tabs;
    Ref<ScrollView> scrollRect;
    Ref<Label> Title1, Title2;
    Ref<BigEventLeaderboardItem> FamilyMemberListItem;  // a template
    // Rows are kept per list, since both kinds are made from the same template and could not be
    // told apart by type.
    List<Ref<BigEventLeaderboardItem>> memberList, familyList;
    Shared<BigEventLeadersUsersList> lastUsersData;
    Shared<BigEventLeadersSquadList> lastFamilyData;
    bool hasUsersData = false, hasFamilyData = false;
    bool isRequestingDataUsers = false, isRequestingDataAlliance = false;
    bool didInitFamilyData = false, didInitPlayerData = false;
    int lastActiveTab = 0;
    // An empty std::function throws when it is called, so test these before use if a caller may
    // have passed none.
    std::function<void()> actionToGetUsers, actionToGetAllianses;
    bool didInitialize = false;
    std::string _title1_1, _title1_2, _title2;
    int64_t lastUpdateTimestamp = -1;

    UIWindowBigEventLeaderboard() { viewAssetPath = "ui/events/UIWindowBigEventLeaderboard"; }
    Ptr<UIWindowBigEventLeaderboard> Initialize(std::function<void()> getUsersData,
                                                std::function<void()> getAlliansesData, bool getUsers,
                                                const std::string& title1_1, const std::string& title1_2,
                                                const std::string& title2);
    void Open() override;
    void OnGetLeaderboardData(const HandledNetworkResponse& response);
    void OnShowDataForCategory(int category);  // 0 players, 1 families
    void RefreshForChanges() override;
    void Close() override;
    void GetDataAsync(bool checkTimers) {}
    // The two overloads differ just in the record type; a bare nullptr as the item would not say
    // which is meant.
    void SetDataToItem(Ptr<BigEventLeaderboardItem> row, const Shared<BigEventLeadersUserListItem>& item, int position);
    void SetDataToItem(Ptr<BigEventLeaderboardItem> row, const Shared<BigEventLeadersSquadListItem>& item,
                       int position);
};

class BigEventLeaderboardItem : public Component {
public:
    Ref<Label> textPosition, textUserName, resultValue;
    Ref<SceneObject> avatarContainer;
    Ref<Image> iconAvatar, _rankGlow;
    Ref<UIFamilyFlag> familyFlag;
    Ref<Image> _vipMinIcon;
    Ref<Label> _vipValue;
    bool isFamily = false;
    Shared<BigEventLeadersUserListItem> _d;
    Shared<BigEventLeadersSquadListItem> _f;

    void Initialize(const Shared<BigEventLeadersUserListItem>& d, int position);
    void Initialize(const Shared<BigEventLeadersSquadListItem>& f, int position);
    void OnClickUser();
};
