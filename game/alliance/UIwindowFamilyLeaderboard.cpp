/*
 * Ranks the members of a family by their power or by what they did in a chosen period. Opening
 * draws the list at once and asks the server for its figures. The reply, a change of category and
 * a step through the periods all end in ShowMembers, which looks up a value for each member, sorts
 * and redraws. A figure that is not found counts as 0, so no member is left out.
 */
#include "game/alliance/UIwindowFamilyLeaderboard.h"

#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowBestFamilies.h"
#include "game/alliance/UIWindowFamilyInfo.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/widgets/UITabs.h"

// ValueOf compares the text of these names with the type of each list from the server, so renaming
// one breaks the match.
ENUM(LeaderboardTimeFilter, none, all_time, daily, weakly)
FIELDS(UIwindowFamilyLeaderboard_LeaderboardJsonDataUser, userId, value)
FIELDS(UIwindowFamilyLeaderboard_LeaderboardJsonData, type, family_experiance, donations, family_cash, help_requests)
FIELDS(UIwindowFamilyLeaderboard_LeaderboardJson, data)
FIELDS(UIwindowFamilyLeaderboard, BASE(UIWindow))
FIELDS(UIFamilyLeaderboardView, BASE(UIView), tabs, scroll, timeFilterTitle, timeFilterHolder, memberParent,
       memberTemplate)
OPERATIONS(UIFamilyLeaderboardView, OnClickTime, OnBestFamilies)

using Category = LeaderboardCategoryFilter;

void UIFamilyLeaderboardView::OnOpen() {
    UIView::OnOpen();
    tabs->OnTabChange = [this](int category) { OnClickCategory(category); };
    // A step of 0 keeps the period but writes its title and draws the members before the reply is
    // in.
    OnClickTime(0);
    Network::HandledRequest()->RequestLeaderboard(Bound(this, &UIFamilyLeaderboardView::OnLeaderboardRecieved));
}
// Without lists every member has done nothing.
void UIFamilyLeaderboardView::OnLeaderboardRecieved(HandledNetworkResponse& answer) {
    lastJsonData =
        New<UIwindowFamilyLeaderboard_LeaderboardJson>(answer.GetData<UIwindowFamilyLeaderboard_LeaderboardJson>());
    ShowMembers();
}
void UIFamilyLeaderboardView::OnClickCategory(int category) {
    actualCategory = Category(category);
    ShowMembers();
}
void UIFamilyLeaderboardView::OnClickTime(int value) {
    // Must stay in the same order as periods in ValueOf, since currentFilter indexes both.
    static constexpr const char* titles[] = {"time_ever", "time_week", "time_today"};
    // Adding 3 keeps a step back from going negative: from 0, a step of -1 gives 2, and from 2 a
    // step of 1 gives 0.
    currentFilter = (currentFilter + value + 3) % 3;
    timeFilterTitle->SetKey(titles[currentFilter]);
    ShowMembers();
}

// ---- Who did how much ----------------------------------------------------------------------------------------------

struct RankedMember {
    Shared<FamilyMember> member;
    int64_t value = 0;
};
static int64_t ValueOf(const FamilyMember& member, const UIFamilyLeaderboardView& view) {
    using Lists = UIwindowFamilyLeaderboard_LeaderboardJsonData;
    // Maps each category to the member list that holds its figures. Reputation has no entry, so it
    // has to be handled before the lookup.
    static const Map<Category, decltype(&Lists::donations)> lists{
        {Category::donations, &Lists::donations},
        {Category::family_cash, &Lists::family_cash},
        {Category::help_requests, &Lists::help_requests},
        {Category::family_experiance, &Lists::family_experiance}};
    // Translates the filter index, as the enum numbers differ: index 1 is the week, while 1 in the
    // enum is daily.
    static constexpr LeaderboardTimeFilter periods[] = {LeaderboardTimeFilter::all_time, LeaderboardTimeFilter::weakly,
                                                        LeaderboardTimeFilter::daily};
    // Comes from the member, so this ranking needs no reply and ignores the period.
    if (view.actualCategory == Category::reputation) return member.power;
    if (!view.lastJsonData) return 0;
    for (auto& period : view.lastJsonData->data)
        if (period->type == ToText(periods[view.currentFilter]))
            for (auto& each : (*period).*lists[view.actualCategory])
                if (each->userId == member.id) return each->value;
    return 0;
}
void UIFamilyLeaderboardView::ShowMembers() {
    // The family is taken from the info window, which must have one assigned by now.
    auto family = GameUI::GetWindow<UIWindowFamilyInfo>()->assignedData;
    List<RankedMember> ranked;
    for (auto& member : family->members) ranked.Add({member, ValueOf(*member, *this)});
    ranked.Sort([](auto& a, auto& b) { return a.value > b.value; });
    // Goes up as the rows are filled, so the member with the highest value gets 0.
    int place = 0;
    GameUtility::ShowCachedViews(memberTemplate, memberParent, ranked, memberList,
                                 [&](Ptr<FamilyLeaderboardItem> row, auto& each) {
                                     row->OnInit(each.member, place++, actualCategory, each.value);
                                 });
    // Power has no period, so the time choice is hidden for it.
    GameUtility::SafeActive(timeFilterHolder, actualCategory != Category::reputation);
    scroll->SetNormalizedPosition({0, 1});
}

void UIFamilyLeaderboardView::OnBestFamilies() {
    // Category and period are copied, so the way back does not depend on this view still being
    // there.
    auto comeBack = [window = controller, category = actualCategory, time = currentFilter] {
        window->Open();
        auto view = window->ViewInstance<UIFamilyLeaderboardView>();
        view->tabs->SetActiveTabByIndex(int(category));
        // The saved period is used as a number of steps: from the 0 of a new view, 2 steps lead to
        // 2.
        view->OnClickTime(time);
    };
    controller->GoTo(GameUI::GetWindow<UIWindowBestFamilies>(), controller, {}, comeBack);
}
