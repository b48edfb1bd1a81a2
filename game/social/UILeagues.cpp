#include "game/social/UILeagues.h"

FIELDS(LeagueImageData, background, fx, additive)
FIELDS(UILeagues, _leagues, _progress, _rank, _scroll, _leagueTemplate, _progressBarTarget, _progressBarFollower,
       _progressBarText, _instantiatedLeagues, progressBarValues, _listOfLeagueVisual, didLoadResources, ignoreElements,
       _targetScrollRect, _targetRectTransform)
OPERATIONS(UILeagues, Init, SetCustom, OnUpdateLeagueVisual, ClearRAM, OnValueChanged)

void UILeagues::Init() { UNBUILT; }
void UILeagues::SetCustom(int rank) { UNBUILT; }
void UILeagues::OnScrollToPoints(int listIndex, bool doAnim) { UNBUILT; }
void UILeagues::OnUpdateLeagueVisual(int leagID) { UNBUILT; }
void UILeagues::LoadBackgroundGraphic(const std::string& id, Ptr<Image> background) { UNBUILT; }
void UILeagues::ClearRAM() { UNBUILT; }
Routine UILeagues::Focus(int focusTo, int maxElements, bool doAnimation) { return UNBUILT; }
void UILeagues::FocusOn(int focusTo, int maxElements, bool doAnimation) { UNBUILT; }
void UILeagues::OnValueChanged(float val) { UNBUILT; }
void UILeagues::OnFrame() { UNBUILT; }
