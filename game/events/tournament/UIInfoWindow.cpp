#include "game/events/tournament/UIInfoWindow.h"

namespace SoloTournament {
FIELDS(UIInfoWindow, BASE(UIWindow))
FIELDS(SoloTournament::UIInfoView, BASE(UIView), tabs, rulesContent, rewardsContent, ruleImages, rewardPercentParent,
       cashLoot, energyLoot, rewardPercent, fromSize, toSize)
OPERATIONS(SoloTournament::UIInfoView, OnToggleSection)
FIELDS(UIRewardPercent, place, percent, progressBar, progressBarFill, placeRibbon, placeColor)
OPERATIONS(UIRewardPercent, Animate)

void UIInfoView::OnToggleSection(int section) { UNBUILT; }
void UIInfoView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

void UIRewardPercent::Initialize(int place, int percent) { UNBUILT; }
void UIRewardPercent::Animate() { UNBUILT; }
}  // namespace SoloTournament
