/*
 * Shows one row per league, the player's rank and a progress bar across the leagues. Init builds
 * the rows from the template, lets Refresh fill them and then scrolls to the player's own league.
 * Refresh can run again on the existing rows when the rank changes. Disabling the component
 * destroys the rows, so Init has to run again before they can be seen.
 */
#include "game/social/UILeagues.h"

#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/player/League.h"
#include "game/data/player/Player.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UILeagues, _progress, _rank, _scroll, _leagueTemplate)

// On a screen held upright there is more room than a league can fill.
static void FitHeight(ScrollView& leagues) {
    constexpr float Filled = 740;
    const Vector2 screen = leagues.Rect()->GetRootCanvas()->Rect()->Area().Size();
    const bool isUpright = screen.y > screen.x;
    auto wish = leagues.Object()->Need<engine::LayoutElement>();
    // Upright, the list gets a fixed height of 740 and doesn't stretch; otherwise it has no
    // preferred height and takes what is left.
    wish->SetPreferred({-1, isUpright ? Filled : -1});
    wish->SetFlexible({1, isUpright ? 0.f : 1.f});
}
void UILeagues::Init() {
    FitHeight(*_scroll);
    Clear();
    for (int league = 0; league < Database::LeagueDatabase()->Leagues().Count(); league++) {
        auto row = SceneObject::CopyOf(_leagueTemplate, _scroll->Content()->Object());
        row->Object()->SetActive(true);
        row->listIndex = league;
        _instantiatedLeagues.Add(row);
    }
    Refresh();
    OnScrollToPoints(Player::League().league, false);
}
void UILeagues::Refresh() {
    _rank->SetText(GameUtility::NumberToString(Player::Rank()));
    int own = Player::League().league;
    for (auto& row : _instantiatedLeagues) {
        // Read before the row is rebuilt, so that the chosen division stays chosen. A negative
        // index becomes division 0.
        int division = std::max(row->lastIndex, 0);
        row->ClearItems();
        row->Init(row->listIndex, this);
        row->OnClickedOnDivison(division);
        // With own league 2, rows 0 to 2 are open and those from 3 on are locked.
        row->OnManageLockState(row->listIndex > own);
    }
    ShowProgress(own);
}
void UILeagues::Clear() {
    for (auto& row : _instantiatedLeagues)
        if (row) row->Object()->Destroy();
    _instantiatedLeagues.Clear();
}
void UILeagues::OnDisabled() {
    Component::OnDisabled();
    Clear();
}

// Each league is an equal part of the bar.
void UILeagues::ShowProgress(int league) {
    auto leagues = Database::LeagueDatabase();
    int from = leagues->GetLeagueDataById(league)->MinRankRequired();
    int to = leagues->isLastLeague(league) ? leagues->GetMaxRank()
                                           : leagues->GetLeagueDataById(league + 1)->MinRankRequired();
    // In league 2, running from rank 400 to 600, rank 500 gives a part of 0.5 and the bar stands
    // at 2.5. An empty or reversed span gives 0, which also avoids dividing by zero.
    float part = to > from ? Clamp(float(Player::Rank() - from) / float(to - from), 0, 1) : 0;
    _progress->Set(float(league) + part, leagues->Leagues().Count(), "");
}

void UILeagues::OnScrollToPoints(int listIndex, bool doAnim) { StartRoutine(Focus(listIndex, doAnim)); }
Routine UILeagues::Focus(int listIndex, bool doAnimation) {
    co_await EndOfFrame();  // the rows have no place before
    // An earlier move still running would pull against the new position.
    Tweens::Cancel(_scroll->Content()->Object());
    float room = _scroll->Content()->Width() - _scroll->Viewport()->Width();
    if (room <= 0) co_return;
    float width = _scroll->Content()->Width() / float(_instantiatedLeagues.Count());
    // Puts the row's middle in the viewport's middle. With 10 rows in a content 2000 wide and a
    // viewport of 500, row 4 gives 4.5 * 200 - 250 = 650 of 1500 units of room, about 0.43. Rows
    // near the ends are clamped.
    float middle = (float(listIndex) + 0.5f) * width - _scroll->Viewport()->Width() / 2;
    float target = Clamp(middle / room, 0, 1);
    _scroll->Stop();
    auto content = _scroll->Content();
    float from = content->AnchoredPosition().x;
    // Jumping there first lets the scroll view work out the content's final place; an animated
    // call then returns to the start and moves over.
    _scroll->SetHorizontalPosition(target);
    if (!doAnimation) co_return;
    float to = content->AnchoredPosition().x;
    content->SetAnchoredX(from);
    Tweens::MoveAnchoredX(content, to, 0.5f);
}
