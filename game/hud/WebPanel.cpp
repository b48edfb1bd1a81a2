/*
 * Shows a web page and keeps the address label in step with it. Load makes the page on first use
 * and subscribes Hear to its messages; since disabling drops the page, the next Load makes and
 * subscribes a new one.
 */
#include "game/hud/WebPanel.h"

#include "engine/platform/WebView.h"

FIELDS(WebPanel, address)
OPERATIONS(WebPanel, OpenOutside)

void WebPanel::Load(const std::string& url) {
    if (!page) {
        page = New<engine::WebView>();
        page->messageReceived.Add(this, &WebPanel::Hear);
    }
    page->Load(url);
    address->SetText(url);
}
std::string WebPanel::Host() const { return page ? ToLower(page->Host()) : ""; }
bool WebPanel::GoBack() {
    if (!page || !page->CanGoBack()) return false;
    page->GoBack();
    return true;
}
void WebPanel::GoForward() {
    if (page && page->CanGoForward()) page->GoForward();
}
void WebPanel::OpenOutside() {
    if (page) engine::Browser::Open(page->Address());
}
// Pages ask for links that belong into the browser.
void WebPanel::Hear(const engine::WebViewMessage& message) {
    if (ToLower(message.scheme) == "velmo" && ToLower(message.path) == "browser" && message.arguments.Contains("url"))
        engine::Browser::Open(message.arguments["url"]);
}
void WebPanel::OnFrame() {
    // Following a link inside the page changes its address without Load, so it is compared in each
    // frame.
    if (page && address->Text() != page->Address()) address->SetText(page->Address());
}
