#pragma once
#include "engine/ui/PointerEvents.h"
#include "game/core/hub/GameUI.h"
#include "game/hud/HomeControls.h"
#include "game/hud/HomeUI.h"
#include "game/ui/widgets/UIGameButton.h"

// For tests: a finger reaches what the home screen's menu holds by opening that first. False where it needn't.
inline bool OpenHomeMenuFor(const std::string& button) {
    auto home = GameUI::Home();
    auto menu = home ? home->_extraButtons.Get() : nullptr;
    if (!menu || menu->IsVisible() || GameUI::IsAnyWindowOpen() || !menu->Object()->FindBelow(button)) return false;
    engine::Pointers::Tap(home->Object()->FindBelow("more")->Get<UIGameButton>());
    return true;
}
