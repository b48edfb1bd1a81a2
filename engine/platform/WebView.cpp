/*
 * Plays a web view without loading pages: it keeps a history of addresses and a place in it, and
 * posts a finished event after each move. Say takes a page's message apart and raises it at once,
 * within the call. Every view enters itself in a shared list for as long as it lives. Browser
 * writes down or logs what it is asked to open, and hands it to the desktop only when useDesktop
 * is set.
 */
#include "engine/platform/WebView.h"

#include <SDL2/SDL.h>

#include "base/MainThread.h"
#include "engine/net/Web.h"

namespace engine {
namespace {
List<WebView*> views;
}

const List<WebView*>& WebView::All() { return views; }

WebView::WebView() { views.Add(this); }
// The list holds plain pointers, so a view must leave it before it is gone.
WebView::~WebView() { views.Remove(this); }

void WebView::Load(const std::string& address) {
    // Cuts off the pages ahead: after a, b and a step back the place is 0, so only a stays and the
    // new page becomes 1. Before the first page the place is -1 and the size 0.
    history_.Resize(place_ + 1);
    history_.Add(address);
    place_++;
    Finish();
}

void WebView::Show(float) { visible_ = available; }
void WebView::Hide(float) { visible_ = false; }

void WebView::GoBack() {
    if (!CanGoBack()) return;
    place_--;
    Finish();
}

void WebView::GoForward() {
    if (!CanGoForward()) return;
    place_++;
    Finish();
}

std::string WebView::Address() const { return history_.Get(place_); }

std::string WebView::Host() const {
    std::string host;
    // Before the first page there is no address to take apart, and the host stays empty.
    if (place_ >= 0) Guard("web view", [&] { host = WebAddress(Address()).host; });
    return host;
}

void WebView::Finish() {
    if (!available) return;
    // The address is copied now, because the view may have moved on when the task runs. The
    // reference is checked then, because the view may be gone.
    MainThread::Post([view = Ref<WebView>(this), address = Address()] {
        if (view) view->pageFinished.Raise(address);
    });
}

void WebView::Say(const std::string& message) {
    size_t scheme = message.find("://");
    if (scheme == message.npos) return;
    // When nothing is found, npos is the largest size_t, so min turns it into the end of the
    // message. Without a question mark the path takes the whole rest and the loop below doesn't
    // run.
    size_t question = std::min(message.find('?', scheme), message.size());
    WebViewMessage result{message.substr(0, scheme), message.substr(scheme + 3, question - scheme - 3)};
    for (size_t start = question + 1; start < message.size();) {
        size_t end = std::min(message.find('&', start), message.size());
        std::string pair = message.substr(start, end - start);
        size_t equals = std::min(pair.find('='), pair.size());
        std::string value = equals < pair.size() ? pair.substr(equals + 1) : "";
        // Unescaped only after the splitting, so an escaped & or = inside a value separates
        // nothing. A name without = gets an empty value, and of a repeated name the last value
        // stays.
        result.arguments.Set(WebAddress::Unescape(pair.substr(0, equals)), WebAddress::Unescape(value));
        start = end + 1;
    }
    messageReceived.Raise(result);
}

void Browser::Open(const std::string& address) {
    // Any other scheme, such as javascript:, is neither noted in `opened` nor handed to the
    // desktop.
    if (!address.starts_with("https://") && !address.starts_with("http://")) {
        return Log::Warning("Browser: not a web address: " + address);
    }
    opened.Add(address);
    Log::Info("Browser: " + address);
    if (useDesktop) SDL_OpenURL(address.c_str());
}

void Browser::OpenFile(const std::string& path) {
    Log::Info("Browser: " + path);
    if (useDesktop) SDL_OpenURL(("file://" + path).c_str());
}

void Browser::OpenSettings() {
    opened.Add("settings");
    Log::Info("Browser: the game's page in the system settings");
}

}  // namespace engine
