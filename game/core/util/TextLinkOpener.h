#pragma once
#include "game/Game.h"

class UIWindow;

// Opens the links in its label, web pages only.
class TextLinkOpener : public Component {
public:
    Ref<UIWindow> window;
    Ref<Label> text;

    void OnCreated() override;
    void OnEnabled() override;
    void OnFrame() override;
};
