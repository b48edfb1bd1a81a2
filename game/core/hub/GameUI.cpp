/*
 * Answers which windows are open, and closes, hides or refreshes them in bulk. Two lists carry the
 * state: AllWindows is searched for most questions, while _openWindows, kept by SetOpen, decides
 * on the tint and on what a change refreshes. Which window is in front is read from the child
 * order below PopupParent instead. The accessors at the end ask the owning singletons anew at each
 * call, so they follow a new scene.
 */
#include "game/core/hub/GameUI.h"

#include "game/boot/HelloServer.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/Game.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/social/AvatarManager.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/LayoutHelpers.h"
#include "game/ui/windows/UIWindow.h"

Session<List<Ref<UIWindow>>> GameUI::AllWindows;  // grows while it is walked: whoever calls windows walks a copy
// In the order of opening, each window once at most. An entry turns empty when its window is
// destroyed, so whoever reads the list checks for that.
Session<List<Ref<UIWindow>>> GameUI::_openWindows;

// Gives the first match in the order of AllWindows, which says nothing about which window is in
// front. The test must not make windows, since the list itself is walked here and not a copy.
template <class Test>
static Ptr<UIWindow> FindOpen(Test test) {
    for (auto& window : GameUI::AllWindows)
        if (window && window->isOpen() && test(*window)) return window;
    return nullptr;
}

template <class Test>
static int CountOpen(Test test) {
    return GameUI::AllWindows.CountOf([&](auto& window) { return window && window->isOpen() && test(*window); });
}

int GameUI::TotalOpenWindows() {
    return _openWindows.CountOf([](auto& window) { return bool(window); });
}

void GameUI::SetOpen(Ptr<UIWindow> window, bool open) {
    // Removing before adding keeps a window that reports twice from counting twice, and moves it
    // to the end: with A and B open, opening A again gives B, A. Entries of destroyed windows go
    // at the same time.
    _openWindows.RemoveAll([&](auto& known) { return !known || known == window; });
    if (open) _openWindows.Add(window);
    RefreshTint();
}

void GameUI::RefreshTint() { SetTotalOpenWindows(TotalOpenWindows()); }

void GameUI::SetTotalOpenWindows(int count) {
    // The count is only compared with 0 and isn't stored. Two open windows that are both hidden
    // give a count of 2 but no tint, because none of them can be seen.
    bool isAnySeen = _openWindows.Any([](auto& window) { return window && !window->IsSoftClosed; });
    if (HudManager::Instance) HudManager::Instance->SetTintAlpha(isAnySeen && count > 0);
}

int GameUI::GetCurrentActiveWindows() {
    return CountOpen([](UIWindow& window) { return !window.IsClosing; });
}
bool GameUI::IsAnyWindowOpened() { return LastWindowOpened() != nullptr; }
bool GameUI::IsAnyWindowOpen() {
    return FindOpen([](UIWindow& window) { return !window.IsSoftClosed; }) != nullptr;
}
Ptr<UIWindow> GameUI::LastWindowOpened() {
    return FindOpen([](UIWindow& window) { return !window.IsPopup(); });
}
Ptr<UIWindow> GameUI::GetCurrentOpenWindow() {
    return FindOpen([](UIWindow&) { return true; });
}

// The window that stands so many places behind the front one, when it is open.
static Ptr<UIWindow> OpenFromFront(int place) {
    Ptr<UIRect> parent = GameUI::PopupParent();
    // With four children, place 0 is index 3 and place 1 is index 2. A single child and place 1
    // give -1, hence null. A closed window at that place gives null too; the search doesn't go on
    // behind it.
    int index = parent ? parent->Object()->ChildCount() - 1 - place : -1;
    Ptr<UIWindow> window = index < 0 ? nullptr : parent->Object()->Child(index)->Get<UIWindow>();
    return window && window->isOpen() ? window : nullptr;
}
Ptr<UIWindow> GameUI::GetCurrentActiveWindow() { return OpenFromFront(0); }
Ptr<UIWindow> GameUI::GetBackActiveWindow() { return OpenFromFront(1); }

void GameUI::RefreshCurrentWindow() {
    if (Ptr<UIWindow> window = GetCurrentActiveWindow()) window->RefreshContainers();
}

// Whoever tells of a change may not be done with it yet. A window may ask the server for more, which would fail beside
// another request.
static Routine RefreshEach(List<Ref<UIWindow>> windows) {
    // The list is taken by value, because the routine runs on over several frames after its caller
    // has returned.
    for (auto& window : windows) {
        // Waits one frame at least before each window, and longer while a request runs, so that
        // one started by the window before is over first.
        do co_await NextFrame();
        while (Network::Handler() && Network::Handler()->isRequesting);
        // Asked only after the wait, as the window may have closed or gone meanwhile.
        if (window && window->isOpen())
            Guard("refreshing " + window->Object()->name, [&] { window->RefreshForChanges(); });
    }
}
void GameUI::RefreshForChanges() {
    // A copy, so that reversing it leaves the order of opening as it is.
    List<Ref<UIWindow>> open = _openWindows;
    open.Reverse();  // the front one first
    if (HudManager::Instance) HudManager::Instance->StartRoutine(RefreshEach(open));
}

void GameUI::Open(Ptr<UIWindow> window) { window->Open(); }

Ptr<SceneObject> GameUI::MakeWindowObject(const std::type_info& type) {
    Ptr<UIRect> parent = PopupParent();
    if (!parent) return nullptr;
    Ptr<SceneObject> object = SceneObject::Make(TypeName(type), parent->Object());
    object->SetFirstSibling();  // behind what is open
    return object;
}

void GameUI::CloseAllWindows(bool softClose) {
    if (AllWindows.Empty()) return;
    // Soft closing must leave isOpen true, since ReEnableSoftClosedWindows finds the hidden
    // windows by it.
    for (auto& window : List(AllWindows)) {
        if (!window || !window->isOpen()) continue;
        if (softClose)
            window->SoftStateToggle(false);
        else
            window->Close();
    }
    if (softClose && HudManager::Instance) HudManager::Instance->SetTintState(false);
    if (AvatarManager::Instance) AvatarManager::Instance->CloseWindow();
}

void GameUI::ReEnableSoftClosedWindows() {
    bool any = false;
    for (auto& window : List(AllWindows))
        if (window && window->isOpen()) {
            window->SoftStateToggle(true);
            any = true;
        }
    if (any && HudManager::Instance) HudManager::Instance->SetTintOrder();
}

void GameUI::CloseAllPopups() {
    for (auto& window : List(AllWindows))
        if (window && window->IsPopup() && window->isOpen()) window->Close();
}

// With null every open window closes. Unlike CloseAllWindows, this leaves the avatar window alone.
void GameUI::CloseAllExceptThis(Ptr<UIWindow> ignoreWindow) {
    for (auto& window : List(AllWindows))
        if (window && window != ignoreWindow && window->isOpen()) window->Close();
}

// ---- What lies over the windows -----------------------------------------------------------------------------------

static Ptr<UICanvasTopLayer> TopCanvas() {
    return Velmo::Game::Instance ? Velmo::Game::Instance->CanvasTop.Get() : nullptr;
}
Ptr<UIRect> GameUI::PopupParent() { return Velmo::Game::Instance ? Velmo::Game::Instance->PopupParent.Get() : nullptr; }
Ptr<HomeUI> GameUI::Home() { return HudManager::Instance ? HudManager::Instance->Home.Get() : nullptr; }
Ptr<UIStory> GameUI::Conversation() { return TopCanvas() ? TopCanvas()->Conversation.Get() : nullptr; }
// That of the main scene, which is a new one after each start; before there is one, the login's.
Ptr<ServerWaitCtrl> GameUI::ServerWait() {
    if (auto top = TopCanvas(); top && top->ServerWait) return top->ServerWait;
    return HelloServer::Instance ? HelloServer::Instance->inputBlocker.Get() : nullptr;
}
Ptr<UITutorialElements> GameUI::tutorialArrows() { return TopCanvas() ? TopCanvas()->tutorialArrows.Get() : nullptr; }
Ptr<UIFloatingResources> GameUI::FloatingResources() {
    return TopCanvas() ? TopCanvas()->floatingResources.Get() : nullptr;
}
Ptr<RewardNotificationManager> GameUI::rewardNotificationManager() {
    return SystemController::Instance ? SystemController::Instance->systemMessages.Get() : nullptr;
}
