/*
 * Leads from the choice between founding and joining to the matching window. Founding first needs
 * the consent of Alliance::MayStart(); searching doesn't.
 */
#include "game/alliance/UIPopupNewAliance.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/UIWindowCreateFamily.h"
#include "game/alliance/UIWindowJoinFamily.h"
#include "game/core/hub/GameUI.h"

FIELDS(UIPopupNewAliance, BASE(UIWindow))
FIELDS(UIFamilyCreateOrJoinView, BASE(UIView))
OPERATIONS(UIFamilyCreateOrJoinView, OnCreateNew, OnFind)

void UIFamilyCreateOrJoinView::OnCreateNew() {
    if (!Alliance::MayStart()) return;
    auto editor = GameUI::GetWindow<UIWindowCreateFamily>();
    // The editor is opened by the callback, in its mode for creating.
    controller->GoTo(editor, controller, [editor] { editor->OpenToCreate(true); });
}
void UIFamilyCreateOrJoinView::OnFind() { controller->GoTo(GameUI::GetWindow<UIWindowJoinFamily>(), controller); }
