#pragma once
#include <string>

#include "base/Base.h"

namespace engine {

// What a page says to the game: "scheme://path?name=value&…".
struct WebViewMessage {
    std::string scheme, path;
    Map<std::string, std::string> arguments;
};

// A web page inside the game. This system shows only its address, in a panel that the interface draws for every view
// in All(); pages are never loaded, so "finished" follows each address at once, on a later frame.
class WebView : public Referable {
public:
    inline static bool available = true;

    WebView();
    ~WebView();

    void Load(const std::string& address);
    void Show(float fadeSeconds = 0);
    void Hide(float fadeSeconds = 0);
    bool CanGoBack() const { return place_ > 0; }
    bool CanGoForward() const { return place_ + 1 < history_.Count(); }
    void GoBack();
    void GoForward();
    std::string Address() const;  // empty before the first page
    std::string Host() const;
    bool IsVisible() const { return visible_; }

    float x = 0, y = 0, width = 0, height = 0;  // pixels from the screen's lower left corner

    Event<const std::string&> pageFinished;  // with its address
    Event<const WebViewMessage&> messageReceived;
    Event<> closeRequested;  // by the page or its close button

    // What a page would do.
    void Say(const std::string& message);
    void AskToClose() { closeRequested.Raise(); }

    static const List<WebView*>& All();

private:
    void Finish();
    List<std::string> history_;
    int place_ = -1;
    bool visible_ = false;
};

// The device's own browser and settings.
class Browser {
public:
    static void Open(const std::string& address);   // http and https only
    static void OpenFile(const std::string& path);  // or a folder, with the desktop's program for it
    static void OpenSettings();                     // the page with the game's permissions
    inline static List<std::string> opened;
    inline static bool useDesktop = false;  // set when the game runs in a window
};

}  // namespace engine
