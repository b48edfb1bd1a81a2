/*
 * Declares the bounty leaderboard: the records the server's answer is read into, the window, its
 * view and the row. Member and family records share BountyCounts, which lets one row class print
 * either. The window itself just passes refreshes on; the view owns the last answer, the chosen
 * tab and the cached rows.
 */
#pragma once
#include "game/alliance/FamilyRecords.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class BountyLeaderboardItem;
class UILeagueBadge;
class UIFamilyFlag;
class UITabs;
struct HandledNetworkResponse;

// The zeros make a new record usable as the start of a sum, which is how ShowFamilies adds up a
// family that is not listed.
struct BountyCounts {
    int seasy = 0, smedium = 0, shard = 0;  // started
    int feasy = 0, fmedium = 0, fhard = 0;  // finished
};
struct UIWindowBountyLeaderboard_BountyLeaderboardMemberData : BountyCounts {
    std::string userId;
};
struct UIWindowBountyLeaderboard_BountyLeaderboardFamilyData : BountyCounts {
    std::string squadId, name, flag;
};
struct UIWindowBountyLeaderboard_LeaderboardJsonData {
    std::string type;  // "weekly", "all_time"
    List<Shared<UIWindowBountyLeaderboard_BountyLeaderboardMemberData>> members;
};
struct UIWindowBountyLeaderboard_LeaderboardFamilyJsonData {
    std::string type;
    List<Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData>> squads;
};
struct UIWindowBountyLeaderboard_BountyLeaderboardJson {
    // Boards of the family's members, looked up by type: "weekly" for the first tab and "all_time"
    // for the second.
    List<Shared<UIWindowBountyLeaderboard_LeaderboardJsonData>> data;
    // Boards that compare families; the view reads the one of type "all_time".
    List<Shared<UIWindowBountyLeaderboard_LeaderboardFamilyJsonData>> data_global;
};

class UIWindowBountyLeaderboard : public UIWindow {
public:
    using BountyLeaderboardJson = UIWindowBountyLeaderboard_BountyLeaderboardJson;
    using LeaderboardJsonData = UIWindowBountyLeaderboard_LeaderboardJsonData;
    using LeaderboardFamilyJsonData = UIWindowBountyLeaderboard_LeaderboardFamilyJsonData;
    using BountyLeaderboardMemberData = UIWindowBountyLeaderboard_BountyLeaderboardMemberData;
    using BountyLeaderboardFamilyData = UIWindowBountyLeaderboard_BountyLeaderboardFamilyData;

    UIWindowBountyLeaderboard() { viewAssetPath = "ui/events/UIFamilyBountiesLeadersView"; }
    void RefreshForChanges() override;
};

// Who finished how many bounties: members this week, members of all time, families.
class UIFamilyBountiesLeadersView : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<SceneObject> weeklyLabel, rowParent;
    Ref<BountyLeaderboardItem> itemTemplate;
    Ref<SceneObject> userScoreHolder;
    // The pinned row. It is not part of rows, and is filled through the same methods as the listed
    // ones.
    Ref<BountyLeaderboardItem> userScoreItem;
    Ref<SceneObject> emptyPanel, contentHolder;

    // Null until a request has succeeded. ShowData shows no list while it is null, and a change of
    // tab then asks again.
    Shared<UIWindowBountyLeaderboard_BountyLeaderboardJson> lastJsonData;
    // Handed to ShowCachedViews on each redraw and shared by the three tabs, so a row can hold a
    // member now and a family later.
    List<Ref<BountyLeaderboardItem>> rows;
    // 0 members this week, 1 members of all time, 2 families.
    int lastActiveTab = 0;

    void OnOpen() override;
    void OnShowDataForCategory(int category);
    void ShowData();

private:
    void Ask();
    void OnData(HandledNetworkResponse& answer);
    // The number of rows decides in ShowData whether the empty panel appears; 0 also stands for a
    // missing board.
    int ShowMembers(const std::string& type);  // how many
    int ShowFamilies();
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

    Shared<FamilyMember> member;  // none on a family's row
    // Set by InitializeTwo and read by OnClickUser when member is null, so one of the two
    // Initialize methods must run before a click.
    Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData> _f;

    void Initialize(const Shared<UIWindowBountyLeaderboard_BountyLeaderboardMemberData>& d, int position,
                    bool showStarted, bool usePlus);
    void InitializeTwo(const Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData>& f, int position,
                       bool usePlus);
    void OnClickUser();

private:
    void ShowCounts(const BountyCounts& counts, int position, bool showStarted, bool usePlus);
};
