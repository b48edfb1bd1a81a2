#pragma once
#include "game/alliance/FamilyRows.h"
#include "game/ui/windows/UIWindow.h"

class UITabs;
struct FamilyMember;
struct HandledNetworkResponse;

enum class LeaderboardTimeFilter { none = -1, all_time = 0, daily = 1, weakly = 2 };

struct UIwindowFamilyLeaderboard_LeaderboardJsonDataUser {
    std::string userId;
    int value = 0;
};
struct UIwindowFamilyLeaderboard_LeaderboardJsonData {
    std::string type;  // a `LeaderboardTimeFilter`
    List<Shared<UIwindowFamilyLeaderboard_LeaderboardJsonDataUser>> family_experiance, donations, family_cash,
        help_requests;
};
struct UIwindowFamilyLeaderboard_LeaderboardJson {
    bool success = false;
    List<Shared<UIwindowFamilyLeaderboard_LeaderboardJsonData>> data;
};

// The members of a family, ranked by what they do.
class UIwindowFamilyLeaderboard : public UIWindow {
public:
    using LeaderboardJsonDataUser = UIwindowFamilyLeaderboard_LeaderboardJsonDataUser;
    using LeaderboardJsonData = UIwindowFamilyLeaderboard_LeaderboardJsonData;
    using LeaderboardJson = UIwindowFamilyLeaderboard_LeaderboardJson;

    Ref<SceneObject> memberParent;
    Ref<UITabs> tabs;
    Ref<ScrollView> scroll;
    Ref<Label> timeFilterTitle;
    Ref<SceneObject> timeFilterHolder;
    Ref<FamilyLeaderboardItem> memberTemplate;

    List<Ref<FamilyLeaderboardItem>> memberList;
    List<Shared<FamilyMember>> familyMembers;
    int memberIndex = 0;
    Shared<UIwindowFamilyLeaderboard_LeaderboardJson> lastJsonData;
    LeaderboardTimeFilter actualTimeFilter = LeaderboardTimeFilter::all_time;
    LeaderboardCategoryFilter actualCategory = LeaderboardCategoryFilter::none;
    int currentFilter = 0;

    UIwindowFamilyLeaderboard() { viewAssetPath = "ui/alliance/UIwindowFamilyLeaderboard"; }
    void Open() override;
    void Close() override;
    void OnLeaderboardRecieved(HandledNetworkResponse& answer);
    void OnShowDataByCategory(LeaderboardCategoryFilter categoryFilter, bool forceUpdate);
    void OnShowDataByTime(LeaderboardTimeFilter timeFilter, bool forceUpdate);
    void SetFilterTitle(int value);
    void CleanMemory();
    void OnAddReputationMembers();
    void OnAddMember(LeaderboardCategoryFilter filter,
                     const Shared<UIwindowFamilyLeaderboard_LeaderboardJsonDataUser>& user);
    void OnAddRemainingMembers();
    void OnClickTime(int value);
    void OnClickCategory(int value) { OnShowDataByCategory(LeaderboardCategoryFilter(value), false); }
};
