#include "game/alliance/UIWindowFamilyRevenge.h"

FIELDS(UIWindowFamilyRevenge, BASE(UIWindow), targetName, revengePrice, revengeButton)
OPERATIONS(UIWindowFamilyRevenge, OnButtonRevenge)

Ptr<UIWindowFamilyRevenge> UIWindowFamilyRevenge::Initialize(const Shared<ServerChatResponse>& data) { return UNBUILT; }
void UIWindowFamilyRevenge::OnButtonRevenge() { UNBUILT; }
