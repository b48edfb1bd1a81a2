/*
 * Announces a promotion or demotion. The window watches Player::LeagueChanged each frame and opens
 * once the player is free; the view then clears that mark, fills in the league, adds prizes if
 * they are due and plays the reveal. It closes by itself when its timer runs out.
 */
#include "game/social/UIWindowLeagueChange.h"

#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/player/League.h"
#include "game/data/player/Player.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/hud/PendingPopups.h"
#include "game/ui/effects/WidgetEffects.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UIWindowLeagueChange, BASE(UIWindow))
FIELDS(UILeagueChangeView, BASE(UIView), _background, _badge, _leagueName, _rankPoints, _prizeHolder, _flares,
       _detailsCanvas, _prizeTemplate, _detailsDelay, _badgeDelay, autoCloseTimer)

UIWindowLeagueChange::UIWindowLeagueChange() {
    viewAssetPath = "ui/social/UILeagueChangeView";
    _showResouceBar = false;
}
void UIWindowLeagueChange::Open(std::function<void()> callback) {
    _callback = std::move(callback);
    Open();
}
void UIWindowLeagueChange::Close() {
    UIWindow::Close();
    // The callback is taken out before it runs, so it is called once and may itself open the
    // window with a new one.
    if (auto done = std::exchange(_callback, {})) done();
}
void UIWindowLeagueChange::OnFrame() {
    if (!Player::IsInitialized()) return;
    // While nothing has changed, the best rank is followed. Once a change is pending it stays at
    // its last value, which OnOpen needs to tell whether the league is new to the player.
    if (Player::LeagueChanged == 0)
        _bestRank = Player::BestRank();
    else if (PendingPopups::IsPlayerFree())
        Open();
}

void UILeagueChangeView::OnOpen() {
    UIView::OnOpen();
    int number = Player::League().league;
    auto league = Database::LeagueDatabase()->GetLeagueDataById(number);
    bool isPromoted = Player::LeagueChanged == 1;
    // Cleared after isPromoted has read it; left set, it would make OnFrame open the window again.
    Player::LeagueChanged = 0;
    _badge->InitByRank(Player::Rank());
    _leagueName->SetText(Words(isPromoted ? "league_promotion" : "league_demotion", league->Name()));
    _rankPoints->SetText("+" + GameUtility::NumberToString(league->MinRankRequired()));
    _background->SetColor(Database::Colors()->GetLeagueColor(number));
    // If the league needs 800 and the best rank before was 750, the prizes are shown. With 900 the
    // player has been here before and gets none.
    if (GameUI::GetWindow<UIWindowLeagueChange>()->_bestRank < league->MinRankRequired())
        for (auto& prize : league->Prizes()) MakeLeaguePrize(_prizeTemplate, _prizeHolder, *prize);
    RevealAnimation();
}

// The badge falls into its place, the rest follows.
void UILeagueChangeView::RevealAnimation() {
    constexpr float Seconds = 0.25f, Above = 500;
    using engine::Ease;
    auto badge = _badge->Object();
    // The final place has to be read before the badge is lifted above it.
    Vector2 place = badge->Rect()->AnchoredPosition();
    badge->Rect()->SetAnchoredPosition(place + Vector2{0, Above});
    badge->SetLocalScale(2);
    badge->Need<CanvasGroup>()->SetAlpha(0);
    _detailsCanvas->SetAlpha(0);
    Tweens::Scale(badge, 1, Seconds).Delay(_badgeDelay).Easing(Ease::SineOut);
    Tweens::Alpha(badge->Need<CanvasGroup>(), 1, Seconds).Delay(_badgeDelay);
    // With the default delay the badge lands after 0.3 + 0.25 = 0.55 seconds, and the flares start
    // then.
    Tweens::MoveAnchored(badge->Rect(), place, Seconds).Delay(_badgeDelay).Easing(Ease::SineOut).OnComplete([this] {
        RunFlares();
    });
    Tweens::Alpha(_detailsCanvas, 1, 1).Delay(_detailsDelay);
}
void UILeagueChangeView::RunFlares() {
    Color color = Database::Colors()->GetLeagueColor(Player::League().league);
    // Each flare starts 0.1 seconds after the one before: 0, 0.1, 0.2.
    for (int i = 0; i < _flares.Count(); i++) _flares[i]->Run(color, 0.1f * float(i));
}
void UILeagueChangeView::OnFrame() {
    // A timer set to 0 or less turns the automatic closing off. After it has run out, this also
    // keeps Back from being called again.
    if (autoCloseTimer <= 0) return;
    autoCloseTimer -= Time::Delta();
    if (autoCloseTimer <= 0) Back();
}
