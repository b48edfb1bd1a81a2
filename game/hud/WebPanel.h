#pragma once
#include "game/Game.h"

namespace engine {
class WebView;
struct WebViewMessage;
}  // namespace engine

// Where a page of the game's site stands in a window: its address, and a button that opens it in the device's browser.
class WebPanel : public Component {
public:
    Ref<Label> address;
    Shared<engine::WebView> page;

    void Load(const std::string& url);
    std::string Host() const;
    bool GoBack();  // false: it is the first page
    void GoForward();
    void OpenOutside();

    void OnFrame() override;
    void OnDisabled() override { page = nullptr; }

private:
    void Hear(const engine::WebViewMessage& message);
};
