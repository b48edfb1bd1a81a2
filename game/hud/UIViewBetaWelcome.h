#pragma once
#include "game/Game.h"
#include "game/ui/windows/UIView.h"

class UIViewBetaWelcome : public UIView {
public:
    Ref<UIRect> background, character, button;

    void Continue();
    void OnOpen() override;
};
