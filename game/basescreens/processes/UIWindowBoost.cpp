/*
 * Fills the three labels of the boost window through SafeText and closes the window when the OK
 * button is pressed. The setters are independent of one another, so their order doesn't matter.
 */
#include "game/basescreens/processes/UIWindowBoost.h"

#include "game/core/util/GameUtility.h"

FIELDS(UIWindowBoost, BASE(UIWindow), _textTitle, _textDescription, _textPrice)
OPERATIONS(UIWindowBoost, OnButtonOk)

void UIWindowBoost::SetTitle(const std::string& text) { GameUtility::SafeText(_textTitle, text); }
void UIWindowBoost::SetDescription(const std::string& text) { GameUtility::SafeText(_textDescription, text); }
void UIWindowBoost::SetPrice(const std::string& text) { GameUtility::SafeText(_textPrice, text); }
void UIWindowBoost::OnButtonOk() { Close(); }
