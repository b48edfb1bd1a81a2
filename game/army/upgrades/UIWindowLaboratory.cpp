/*
 * Puts a given title into the window's label, and does nothing when there is no label.
 */
#include "game/army/upgrades/UIWindowLaboratory.h"

FIELDS(UIWindowLaboratory, BASE(UIWindow), textTitle)
OPERATIONS(UIWindowLaboratory, SetTitle)
void UIWindowLaboratory::SetTitle(const std::string& title) {
    if (textTitle) textTitle->SetText(title);
}
