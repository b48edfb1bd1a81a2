#pragma once
#include "game/alliance/FamilyRecords.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class BountyLeaderboardItem;
class UIFamilyFlag;
class UILeagueBadge;
class UITabs;
struct UIWindowBountyLeaderboard_BountyLeaderboardFamilyData;
struct UIWindowBountyLeaderboard_BountyLeaderboardMemberData;
struct UIWindowBountyLeaderboard_LeaderboardFamilyJsonData;
struct UIWindowBountyLeaderboard_LeaderboardJsonData;

// Who finished how many bounties.
class UIFamilyBountiesLeadersView : public UIView {
public:
    Ref<ScrollView> scroll;
    Ref<SceneObject> weeklyParent, allTimeParent, familyParent;
    Ref<UITabs> tabs;
    Ref<SceneObject> memberTitle, familyTitle, weeklyLabel;
    Ref<BountyLeaderboardItem> itemTemplate;
    Ref<SceneObject> userScoreHolder;
    Ref<BountyLeaderboardItem> userScoreItem;
    Ref<SceneObject> emptyPanel, contentHolder;

    List<Ref<BountyLeaderboardItem>> memberList, memberListAllTime, familyList;
    bool didInitPlayerData = false, didInitPlayerDataAllTime = false, didInitFamilyData = false;
    int lastActiveTab = 0;  // 0 members this week, 1 members of all time, 2 families

    void OnOpen() override;
    void OnClose() override;
    void OnShowDataForCategory(int category);
    void ShowData();
    void UpdateData();
    void ActivateFamilyStuff(int index);
    Shared<UIWindowBountyLeaderboard_LeaderboardJsonData> GetLeaderBoardData(const std::string& type) const;
    Shared<UIWindowBountyLeaderboard_LeaderboardFamilyJsonData> GetLeaderBoardFamilyData(const std::string& type) const;
    void CheckIfHaveAnyRecord();
    void SetDataToItem(Ptr<BountyLeaderboardItem> row,
                       const Shared<UIWindowBountyLeaderboard_BountyLeaderboardMemberData>& entry, int index,
                       bool showStarted);
    void SetDataToItem(Ptr<BountyLeaderboardItem> row,
                       const Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData>& entry, int index,
                       bool usePlus);
};

struct UIWindowBountyLeaderboard_BountyLeaderboardMemberData {
    std::string userId;
    int seasy = 0, smedium = 0, shard = 0;  // started
    int feasy = 0, fmedium = 0, fhard = 0;  // finished
};
struct UIWindowBountyLeaderboard_BountyLeaderboardFamilyData {
    std::string squadId;
    std::string name;
    std::string flag;
    int seasy = 0, smedium = 0, shard = 0;
    int feasy = 0, fmedium = 0, fhard = 0;
};
struct UIWindowBountyLeaderboard_LeaderboardJsonData {
    std::string type;
    List<Shared<UIWindowBountyLeaderboard_BountyLeaderboardMemberData>> members;
};
struct UIWindowBountyLeaderboard_LeaderboardFamilyJsonData {
    std::string type;
    List<Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData>> squads;
};
struct UIWindowBountyLeaderboard_BountyLeaderboardJson {
    bool success = false;
    List<Shared<UIWindowBountyLeaderboard_LeaderboardJsonData>> data;
    List<Shared<UIWindowBountyLeaderboard_LeaderboardFamilyJsonData>> data_global;
};

// Who finished how many of the family's bounties. Its view is `UIFamilyBountiesLeadersView`.
class UIWindowBountyLeaderboard : public UIWindow {
public:
    using BountyLeaderboardJson = UIWindowBountyLeaderboard_BountyLeaderboardJson;
    using LeaderboardJsonData = UIWindowBountyLeaderboard_LeaderboardJsonData;
    using LeaderboardFamilyJsonData = UIWindowBountyLeaderboard_LeaderboardFamilyJsonData;
    using BountyLeaderboardMemberData = UIWindowBountyLeaderboard_BountyLeaderboardMemberData;
    using BountyLeaderboardFamilyData = UIWindowBountyLeaderboard_BountyLeaderboardFamilyData;

    Shared<UIWindowBountyLeaderboard_BountyLeaderboardJson> lastJsonData;
    bool isRequestingData = false;
    int lastActiveTab = 0;

    UIWindowBountyLeaderboard() { viewAssetPath = "ui/events/UIFamilyBountiesLeadersView"; }
    void Open() override;
    void GetDataAsync();
    void RefreshForChanges() override;
    void Close() override;
};

class BountyLeaderboardItem : public Component {
public:
    Ref<Label> textPosition, textUserName, textUserRankName;
    Ref<SceneObject> avatarContainer;
    Ref<Image> iconAvatar, iconAvatarFrame;
    Ref<UILeagueBadge> holderBadge;
    Ref<Image> rankBackground, rankBadge;
    Ref<UIFamilyFlag> familyFlag;
    Ref<Label> easyText, mediumText, hardText;
    int flagPosition_Family = 0;
    int flagPosition_User = 0;
    bool isFamily = false;
    Shared<UIWindowBountyLeaderboard_BountyLeaderboardMemberData> _d;
    Shared<FamilyMember> member;
    Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData> _f;

    void Initialize(const Shared<UIWindowBountyLeaderboard_BountyLeaderboardMemberData>& d, int position,
                    bool showStarted, bool usePlus);
    void InitializeTwo(const Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData>& f, int position,
                       bool usePlus);
    void OnUpdateRankStuff(int rank);
    void OnClickUser();
};
