#include "game/economy/rewards/UIItemWheel.h"

FIELDS(UIItemWheel, itemSlots, pauseTime, animationTime)
void UIItemWheel::Init(const List<std::string>& items) { UNBUILT; }
void UIItemWheel::InitItem(Ptr<UIRect> slot, const std::string& id) { UNBUILT; }
void UIItemWheel::OnEnabled() { UNBUILT; }
void UIItemWheel::OnDisabled() { UNBUILT; }
