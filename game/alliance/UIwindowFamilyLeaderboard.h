/*
 * Declares the window that ranks family members, its view, and the records of the server's reply.
 * A reply is a list of periods, each with one list of user values per category. The view keeps the
 * last reply, so another category or period is drawn without a new request.
 */
#pragma once
#include "game/alliance/FamilyRows.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UITabs;
struct HandledNetworkResponse;

// These numbers are not the view's currentFilter, where 1 is the week and 2 is today.
enum class LeaderboardTimeFilter { none = -1, all_time = 0, daily = 1, weakly = 2 };

struct UIwindowFamilyLeaderboard_LeaderboardJsonDataUser {
    // Compared with the member's id to find the value.
    std::string userId;
    int value = 0;
};
struct UIwindowFamilyLeaderboard_LeaderboardJsonData {
    std::string type;  // a `LeaderboardTimeFilter`
    List<Shared<UIwindowFamilyLeaderboard_LeaderboardJsonDataUser>> family_experiance, donations, family_cash,
        help_requests;
};
struct UIwindowFamilyLeaderboard_LeaderboardJson {
    List<Shared<UIwindowFamilyLeaderboard_LeaderboardJsonData>> data;
};

// The members of a family, ranked by what they do.
class UIwindowFamilyLeaderboard : public UIWindow {
public:
    using LeaderboardJsonDataUser = UIwindowFamilyLeaderboard_LeaderboardJsonDataUser;
    using LeaderboardJsonData = UIwindowFamilyLeaderboard_LeaderboardJsonData;
    using LeaderboardJson = UIwindowFamilyLeaderboard_LeaderboardJson;

    UIwindowFamilyLeaderboard() { viewAssetPath = "ui/alliance/UIFamilyLeaderboardView"; }
    bool ThisIsFamilyWindow() const override { return true; }
};

class UIFamilyLeaderboardView : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<ScrollView> scroll;
    Ref<Label> timeFilterTitle;
    Ref<SceneObject> timeFilterHolder;
    Ref<SceneObject> memberParent;
    Ref<FamilyLeaderboardItem> memberTemplate;

    List<Ref<FamilyLeaderboardItem>> memberList;
    // Null until the first reply; until then each category but reputation shows 0.
    Shared<UIwindowFamilyLeaderboard_LeaderboardJson> lastJsonData;
    LeaderboardCategoryFilter actualCategory = LeaderboardCategoryFilter::reputation;
    int currentFilter = 0;  // ever, in the last seven days, today

    void OnOpen() override;
    void OnLeaderboardRecieved(HandledNetworkResponse& answer);
    // The tab index is cast straight to the category, so tabs must follow the order of that enum.
    void OnClickCategory(int category);
    // Takes a step forward or back, not the index of a period.
    void OnClickTime(int value);
    void OnBestFamilies();

private:
    void ShowMembers();
};
