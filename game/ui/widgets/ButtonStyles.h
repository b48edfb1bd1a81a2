#pragma once
#include "game/Game.h"

class UIButton;

// The colours of a button, as content and other rooms' records hold them.
struct UIButton_StyleBase {
    Color baseColor = Color::White, edgeColor = Color::White;
    void Assign(Ptr<UIButton> button) {}
};
struct UIButton_StyleWithGradient : UIButton_StyleBase {
    Color gradientColor = Color::White;
};
