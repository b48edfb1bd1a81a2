#include "game/social/UILeagues.h"

#include "game/core/util/WindowHelpers.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/effects/WidgetEffects.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(LeagueImageData, background, fx, additive)
FIELDS(UILeagues, BASE(Component), _leagues, _progress, _rank, _scroll, _leagueTemplate, _progressBarTarget,
       _progressBarFollower, _progressBarText, _instantiatedLeagues, progressBarValues, _listOfLeagueVisual,
       didLoadResources, ignoreElements, _targetScrollRect, _targetRectTransform)
OPERATIONS(UILeagues, Init, SetCustom, OnUpdateLeagueVisual, ClearRAM, OnValueChanged)
FIELDS(UIWindowLeagues, BASE(UIWindow), _leagues)
FIELDS(UILeagueChangeView, BASE(UIView), _background, _backgroundEffect, _badge, _leagueName, _rankPoints, _prizeHolder,
       _flares, _detailsCanvas, _close, _prizeTemplate, _detailsDelay, _badgeDelay, _instatiatedItems, autoCloseTimer)
OPERATIONS(UILeagueChangeView, RevealAnimation, RunFlares, LoadBackgroundGraphic)

void UILeagues::Init() { UNBUILT; }
void UILeagues::SetCustom(int rank) { UNBUILT; }
void UILeagues::OnScrollToPoints(int listIndex, bool doAnim) { UNBUILT; }
void UILeagues::OnUpdateLeagueVisual(int leagID) { UNBUILT; }
void UILeagues::LoadBackgroundGraphic(const std::string& id, Image* background) { UNBUILT; }
void UILeagues::ClearRAM() { UNBUILT; }
Routine UILeagues::Focus(int focusTo, int maxElements, bool doAnimation) { return UNBUILT; }
void UILeagues::FocusOn(int focusTo, int maxElements, bool doAnimation) { UNBUILT; }
void UILeagues::OnValueChanged(float val) { UNBUILT; }
void UILeagues::OnFrame() { UNBUILT; }
void UIWindowLeagues::Open() {
    UIWindow::Open();
    if (_leagues) _leagues->Init();
}
void UILeagueChangeView::RevealAnimation() { UNBUILT; }
void UILeagueChangeView::RunFlares(int league) { UNBUILT; }
void UILeagueChangeView::LoadBackgroundGraphic(const std::string& id) { UNBUILT; }
void UILeagueChangeView::OnOpen() { UNBUILT; }
void UILeagueChangeView::OnClose() { UNBUILT; }
void UILeagueChangeView::OnFrame() { UNBUILT; }
