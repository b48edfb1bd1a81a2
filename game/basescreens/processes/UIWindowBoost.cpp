#include "game/basescreens/processes/UIWindowBoost.h"

FIELDS(UIWindowBoost, BASE(UIWindow), _textTitle, _textDescription, _textPrice)
OPERATIONS(UIWindowBoost, OnButtonOk)

void UIWindowBoost::SetTitle(const std::string& text) { UNBUILT; }
void UIWindowBoost::SetDescription(const std::string& text) { UNBUILT; }
void UIWindowBoost::SetPrice(const std::string& text) { UNBUILT; }
void UIWindowBoost::OnButtonOk() { UNBUILT; }
