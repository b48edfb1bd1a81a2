#pragma once
#include "game/Game.h"

class HomeUI;
class RewardNotificationManager;
class ServerWaitCtrl;
class UIFloatingResources;
class UIStory;
class UITutorialElements;
class UIWindow;

// The game's windows. They all live below the hub's popup parent and stay loaded; the last child there is in front.
//
//     GameUI::OpenWindow<UIWindowInventory>();
//     GameUI::GetWindow<UIWindowValidate>()->Initialize(…);
struct GameUI {
    // In the order of the hierarchy when the hub started; empty until then.
    static Session<List<Ref<UIWindow>>> AllWindows;

    static int TotalOpenWindows();  // hidden ones count
    // Every window tells when it opens and closes, so there is no count that could go astray.
    static void SetOpen(Ptr<UIWindow> window, bool open);
    static void RefreshTint();                   // behind the windows, while one can be seen
    static void SetTotalOpenWindows(int count);  // 0 hides the tint before the game starts anew
    static void ResetWindowsCount() {}
    static int GetCurrentActiveWindows();     // how many are open and not closing
    static bool IsAnyWindowOpened();          // popups don't count
    static bool IsAnyWindowOpen();            // hidden ones don't count
    static Ptr<UIWindow> LastWindowOpened();  // the first open one that isn't a popup
    static Ptr<UIWindow> GetCurrentOpenWindow();
    static Ptr<UIWindow> GetCurrentActiveWindow();  // the one in front, when it is open
    static Ptr<UIWindow> GetBackActiveWindow();     // the one behind it, when it is open
    static void RefreshCurrentWindow();
    static void RefreshForChanges();  // something that any open window may show has changed

    // The window of that type, or of a subclass. One that the scene doesn't hold is made; null only before the hub's
    // first frame.
    template <class T>
    static Ptr<T> GetWindow() {
        for (auto& window : AllWindows)
            if (T* found = As<T>(window)) return found;
        if (AllWindows.Empty()) return nullptr;
        Ptr<T> made = nullptr;
        if constexpr (std::is_default_constructible_v<T>)
            if (Ptr<SceneObject> object = MakeWindowObject(typeid(T))) AllWindows.Add(made = object->template Add<T>());
        return made;
    }
    template <class T>
    static Ptr<T> OpenWindow() {
        Ptr<T> window = GetWindow<T>();
        if (window) Open(window);
        return window;
    }
    // `softClose` only hides them, so that they can come back as they were.
    static void CloseAllWindows(bool softClose = false);
    static void ReEnableSoftClosedWindows();
    static void CloseAllPopups();
    static void CloseAllExceptThis(Ptr<UIWindow> ignoreWindow);

    // Null while their owner is missing.
    static Ptr<UIRect> PopupParent();
    static Ptr<HomeUI> Home();  // the display of the player's base
    static Ptr<UIStory> Conversation();
    static Ptr<ServerWaitCtrl> ServerWait();
    static Ptr<UITutorialElements> tutorialArrows();
    static Ptr<UIFloatingResources> FloatingResources();
    static Ptr<RewardNotificationManager> rewardNotificationManager();

private:
    static void Open(Ptr<UIWindow> window);
    static Ptr<SceneObject> MakeWindowObject(const std::type_info& type);

    static Session<List<Ref<UIWindow>>> _openWindows;
};
