#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Label;
class WebView;

// What the platform's services would show on a phone, in plain panels over everything else: the box of the store, and
// the page of each visible web view. They come by themselves wherever something is drawn.
class ServicePanels {
public:
    static void Update();  // makes the panels that are missing; they go by themselves
};

// Asks what should become of a purchase.
class StoreBox : public Component {
public:
    Ref<Label> titleText, priceText;

    void OnCreated() override;
    void OnFrame() override;
    void OnPay();
    void OnCancel();
    void OnFail();
    void OnDefer();
    void OnLose();
};

class WebPage : public Component {
public:
    Ref<Label> addressText;
    Ref<Button> backButton, forwardButton;
    Ref<WebView> view;

    void OnFrame() override;
    void OnBack();
    void OnForward();
    void OnClose();
};
}  // namespace engine
