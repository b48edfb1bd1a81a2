#include "game/alliance/UIPopupNewAliance.h"

#include "game/alliance/UIWindowCreateFamily.h"
#include "game/alliance/UIWindowJoinFamily.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"

FIELDS(UIPopupNewAliance, BASE(UIWindow))
FIELDS(UIFamilyCreateOrJoinView, BASE(UIView))
OPERATIONS(UIFamilyCreateOrJoinView, OnCreateNew, OnFind)

void UIFamilyCreateOrJoinView::OnCreateNew() {
    if (Player::Current()->usernameChanges < 1) return Velmo::Game::Instance->OnShowEnterUsernamePopupPrompt();
    auto editor = GameUI::GetWindow<UIWindowCreateFamily>();
    controller->GoTo(editor, controller, [editor] { editor->OpenToCreate(true); });
}
void UIFamilyCreateOrJoinView::OnFind() { controller->GoTo(GameUI::GetWindow<UIWindowJoinFamily>(), controller); }
