#include "game/basescreens/layouts/UIWindowLayoutWelcomeEdit.h"

FIELDS(UIWindowLayoutWelcomeEdit, BASE(UIWindow))
FIELDS(UILayoutWelcomeEdit, BASE(UIView), _goContent)
OPERATIONS(UILayoutWelcomeEdit, Close)

void UIWindowLayoutWelcomeEdit::Init(std::function<void()> cbClose) { UNBUILT; }

void UILayoutWelcomeEdit::Init(std::function<void()> cbClose) { UNBUILT; }
void UILayoutWelcomeEdit::Close() { UNBUILT; }
