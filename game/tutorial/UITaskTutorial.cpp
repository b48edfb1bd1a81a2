/*
 * Finds the window's button in its view and lets a click on it close the window through
 * OnButtonClaim.
 */
#include "game/tutorial/UITaskTutorial.h"

#include "game/ui/widgets/UIGameButton.h"

FIELDS(UITaskTutorial, BASE(UIWindow), _buttonDonate)
OPERATIONS(UITaskTutorial, OpenWithText, OnButtonClaim)

void UITaskTutorial::InitView(Ptr<UIView> view) {
    _buttonDonate = view->Object()->FindBelow("buttonDonate")->Get<UIGameButton>();
    _buttonDonate->OnClicked.Add(this, [this] { OnButtonClaim(); });
}
