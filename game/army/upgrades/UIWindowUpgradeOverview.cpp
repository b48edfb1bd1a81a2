/*
 * Turns the background white and fades it in from nothing over half a second, each time the window
 * opens.
 */
#include "game/army/upgrades/UIWindowUpgradeOverview.h"

FIELDS(UIWindowUpgradeOverview, BASE(UITabbedWindow), backgroundImage)
void UIWindowUpgradeOverview::Open() {
    UITabbedWindow::Open();
    if (!backgroundImage) return;
    backgroundImage->SetColor(Color::White);
    auto background = backgroundImage->Object()->Need<CanvasGroup>();
    background->SetAlpha(0);
    Tweens::Fade(background, true, 0.5f);
}
