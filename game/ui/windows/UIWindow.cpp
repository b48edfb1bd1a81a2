/*
 * Runs a window from opening to closing and keeps the way between windows. Open marks the window
 * as open, copies a sample into a new view, gives it its order and fills it; Close takes this
 * back, even if the view fails or opens the window again meanwhile. GoTo and GoBack both pass
 * through Lead, which closes the old window where needed, opens the next one and sets its way back
 * last, because Open clears it. The windows share the set of those on the way and the kept places
 * of their lists.
 */
#include "game/ui/windows/UIWindow.h"

#include "engine/content/Content.h"
#include "engine/input/Input.h"
#include "engine/ui/ScrollView.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIGameTopBar.h"
#include "game/ui/UISounds.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/windows/AroundWindows.h"

FIELDS(UIWindow, BASE(BaseBehaviour), _forceCloseOnBack, _useBackgroundTint, _hierarchyPriority, _showResouceBar,
       _overrideTitle, UNSTORED(titleText), UNSTORED(levelText), _addressables, _preLoadrefab, AddressablePath,
       viewAssetPath)
OPERATIONS(UIWindow, Open, Back, Close)

UIWindow::UIWindow() = default;
UIWindow::~UIWindow() = default;

// GoTo asks it whether a window has a way back worth keeping. Close empties it with the last
// window, unless Lead is about to open another.
static Session<Set<Ref<UIWindow>>> onTheWay;  // where somebody went since the first one opened

static void PutTintBehindFront() {
    if (HudManager::Instance) HudManager::Instance->SetTintOrder();
}

// ---- Opening and closing -------------------------------------------------------------------------------------------

void UIWindow::OnCreated() {
    BaseBehaviour::OnCreated();
    if (!Object()->Rect()) Object()->Add<UIRect>()->Stretch();
    if (!_addressables || !_preLoadrefab) return;
    // Waits here, so that a later opening finds the sample ready while the handle stays valid.
    viewSampleAAHandle = engine::AssetStore::Load<SceneObject>(AddressablePath);
    viewSampleAAHandle.Wait();
    viewSampleAA = viewSampleAAHandle.Result();
}

// A screen that nobody has drawn yet opens with plain widgets. Its path ends with the name of its view's class, or of
// the window when the view needs no class of its own.
static Ptr<SceneObject> PlainView(const std::string& path) {
    static auto& samples = *new Map<std::string, SceneObject*>;  // kept to the very end
    // Without a slash rfind gives npos, and npos + 1 is 0, so "RoomView" stays whole;
    // "ui/nowhere/NoSuchView" becomes "NoSuchView".
    const TypeInfo* type = FindType(path.substr(path.rfind('/') + 1));
    if (type && type->IsBelow(typeid(UIWindow))) type = FindType(typeid(UIView));
    if (!type || !type->IsBelow(typeid(UIView))) return nullptr;
    // The key is the class and not the path: windows with the same view class share one sample.
    if (!samples.Contains(type->name))
        samples.Add(type->name, Templates::Build(Json::Object("view", type->name, "at", "fill"), path));
    return samples[type->name];
}

Ptr<SceneObject> UIWindow::ViewTemplate() {
    if (!_addressables) {
        bool drawn = engine::Content::Has(viewAssetPath + ".json");
        return drawn ? Templates::Find(viewAssetPath) : PlainView(viewAssetPath);
    }
    // Close releases the handle, so a preloaded sample counts only while its handle is valid.
    // Otherwise it is loaded again.
    if (viewSampleAA && viewSampleAAHandle.IsValid()) return viewSampleAA;
    _isLoadingFromAA = true;
    viewSampleAAHandle = engine::AssetStore::Load<SceneObject>(AddressablePath);
    viewSampleAAHandle.Wait();
    _isLoadingFromAA = false;
    return viewSampleAAHandle.Result();
}

void UIWindow::Open() {
    if (_isOpen) return;
    _isOpen = true;
    IsSoftClosed = false;  // its new view can be seen
    Object()->SetLastSibling();
    fallbackWindow = nullptr;
    actionFallback = {};
    // Asked before SetOpen counts this window, or the first one would not be known as the first.
    bool isFirst = GameUI::TotalOpenWindows() == 0;
    GameUI::SetOpen(this, true);
    AroundWindows::Opened(*this, isFirst);

    Ptr<SceneObject> sample = ViewTemplate();
    view = sample ? sample->Copy(Object())->Get<UIView>() : nullptr;
    if (!view) {
        Log::Error("the window " + Object()->name +
                   " has no view: " + (_addressables ? AddressablePath : viewAssetPath));
        // The window is already counted as open and AroundWindows has been told, so a plain return
        // would leave both behind.
        Close();
        return;
    }
    view->OnLoaded(this);
    SetSortingOrder();
    PlayOpenSound();
    PutTintBehindFront();
    // A window that can't be filled is shown all the same: the player must be able to leave it.
    Ref<UIView> made = view;
    Guard("filling " + Object()->name, [&] { InitView(made); });
    if (!made || view != made) return;  // it closed, and maybe opened anew
    if (!Guard("opening " + Object()->name, [&] { made->OnOpen(); }) && made) made->Animate(true);
}

void UIWindow::Close() {
    IsClosing = false;
    if (!_isOpen) {
        ignoreNextCloseEvent = false;
        return;
    }
    // Closed from here on: its view may close everything, fail, or open this very window again.
    _isOpen = false;
    // A reference of its own, since opening again puts another view into the field.
    Ref<UIView> closed = view;
    // A view that fails here may not get to the transition after which it ends itself, so its
    // object is destroyed directly.
    if (closed && !Guard("closing " + Object()->name, [&] { closed->OnClose(); }) && closed)
        closed->Object()->Destroy();
    // OnClose opened the window again: its place, its count and its view now belong to that
    // opening.
    if (_isOpen) return;
    Object()->SetFirstSibling();
    // Taken after this window went to the back but before it leaves the count; handed on below
    // only if other windows are still open.
    Ref<UIWindow> behind = GameUI::GetCurrentActiveWindow();
    GameUI::SetOpen(this, false);
    if (GameUI::TotalOpenWindows() == 0) {
        AroundWindows::LastClosed();
        if (!ignoreNextCloseEvent) onTheWay.Clear();
        // Whoever hears it may open this very window again.
        if (!ignoreNextCloseEvent && !IgnoreCloseEvent()) EventsManager::TellSystem("Game/LastWindowClosed");
    }
    AroundWindows::Closed(GameUI::TotalOpenWindows() > 0 ? behind : nullptr);
    PlayCloseSound();
    ignoreNextCloseEvent = false;
    if (GameUI::TotalOpenWindows() > 0) PutTintBehindFront();
    // A listener opened the window again, so the handle and the view are in use.
    if (_isOpen) return;
    if (_addressables && viewSampleAAHandle.IsValid()) viewSampleAAHandle.Release();
    if (view == closed) view = nullptr;
}

// ---- From window to window -----------------------------------------------------------------------------------------

// How far the lists of the windows on the way were scrolled. Their views are made anew when the player comes back.
struct ListPlace {
    std::string list;
    Vector2 position;
    // A list lower than this isn't filled far enough to be scrolled to its old position.
    float height = 0;
};
static Session<Map<Ref<UIWindow>, List<ListPlace>>> listPlaces;

static void KeepPlaces(UIWindow& window) {
    List<ListPlace> places;
    for (auto* list : window.view ? window.view->Object()->GetAllBelow<ScrollView>() : List<ScrollView*>())
        if (list->IsActive() && list->IsVertical() && list->Content())  // the others turn by themselves
            places.Add({list->Object()->name, list->Content()->AnchoredPosition(), list->Content()->Height()});
    // Stored even when empty, so that places from an earlier visit aren't applied.
    listPlaces.Set(&window, places);
}
// The lists fill in the first moments, some with what the server answers.
static Routine FindPlaces(Ref<UIView> view, List<ListPlace> places) {
    // The position is set again in each frame for one second, or until a finger touches, because
    // filling may move the list. A list kept at a height of 2000 is left alone while it is only
    // 1200 high.
    double end = Time::UnscaledNow() + 1;
    while (view && Time::UnscaledNow() < end && engine::Input::TouchCount() == 0) {
        for (auto* list : view->Object()->GetAllBelow<ScrollView>())
            for (auto& place : places)
                if (list->Object()->name == place.list && list->Content() && list->Content()->Height() >= place.height)
                    list->Content()->SetAnchoredPosition(place.position);
        co_await NextFrame();
    }
}

static void Lead(UIWindow& from, Ptr<UIWindow> next, Ptr<UIWindow> back, const std::function<void()>& open,
                 std::function<void()> backAction) {
    // A screen of priority 0 closes for another screen, and a popup of 1 closes for a screen, but
    // a screen stays open behind a popup.
    if (from._hierarchyPriority >= next->_hierarchyPriority) {
        // Between the two windows none may be open. The flag keeps Close from telling about a last
        // window and from forgetting the way.
        from.ignoreNextCloseEvent = true;
        from.Close();
    }
    open ? open() : next->Open();
    // Opening forgets the old way back.
    onTheWay.Add(next);
    next->fallbackWindow = back;
    next->actionFallback = std::move(backAction);
}

void UIWindow::GoTo(Ptr<UIWindow> nextWindow, Ptr<UIWindow> fallbackWindow, std::function<void()> customAction,
                    std::function<void()> fallbackAction) {
    if (fallbackWindow == this) KeepPlaces(*this);
    // The next window may be behind this one already: its old way back is kept until the player has come back here.
    if (fallbackWindow == this && nextWindow != this && onTheWay.Contains(nextWindow))
        fallbackAction = [this, nextWindow, back = nextWindow->fallbackWindow, action = nextWindow->actionFallback,
                          open = std::move(fallbackAction)] {
            // On the way A, B, C, B the second visit replaces B's way to A by one to C. Going back
            // from B opens C and then gives B its way to A again.
            open ? open() : Open();
            nextWindow->fallbackWindow = back;
            nextWindow->actionFallback = action;
        };
    Lead(*this, nextWindow, fallbackWindow, customAction, std::move(fallbackAction));
}

void UIWindow::Back() { GoBack(); }

// Gives false when there was no way back and the window just closed, and true when it led to
// another window, even if that one could not open.
bool UIWindow::GoBack() {
    if (!fallbackWindow) {
        Close();
        return false;
    }
    if (_forceCloseOnBack && _isOpen) IsClosing = true;
    Ref<UIWindow> back = fallbackWindow;
    // A window that stayed open behind a popup still has its view, so it needs neither a refresh
    // nor its old scrolling.
    bool wasOpen = back->isOpen();
    auto open = [this, back, action = std::exchange(actionFallback, {})] {
        // Cleared before the action, which may put an older way back into this very window.
        fallbackWindow = nullptr;
        action ? action() : back->Open();
    };
    // The way back of the other window is read here, before Lead opens that window and so clears
    // it.
    Lead(*this, back, back->fallbackWindow, open, back->actionFallback);
    // Lead leaves this window open when the one behind has a higher priority.
    if (_forceCloseOnBack && _isOpen) Close();
    if (wasOpen || !back->isOpen()) return true;
    back->RefreshOnBack();
    back->StartRoutine(FindPlaces(back->view, listPlaces.Get(back, {})));
    return true;
}

// Open clears the way back, so this has to come after it.
Ptr<UIWindow> UIWindow::SetFallbackWindow(Ptr<UIWindow> window) {
    fallbackWindow = window;
    return this;
}

// ---- Which window lies over which ----------------------------------------------------------------------------------

static Ptr<Canvas> FrontCanvas(Ptr<const UIWindow> window) {
    return window && window->view && !window->view->GetCanvases().Empty() ? window->view->GetCanvases()[0].Get()
                                                                          : nullptr;
}

// This window is counted already: the first gets 2 * 1 + 4 = 6, the second 8. Over a window that
// was raised to 40 it gets 42. A popup keeps the order of its own canvas if that is higher.
void UIWindow::SetSortingOrder() {
    Ptr<Canvas> canvas = FrontCanvas(this);
    if (!canvas) return;
    int active = GameUI::GetCurrentActiveWindows();
    int order = 2 * active + 4;
    if (IsPopup()) order = std::max(order, canvas->SortingOrder());
    Ptr<Canvas> behind = active > 1 ? FrontCanvas(GameUI::GetBackActiveWindow()) : nullptr;
    if (behind && behind->SortingOrder() >= order) order = behind->SortingOrder() + 2;
    canvas->SetSortingOrder(order);
}

void UIWindow::OverrideSortingOrder(int order) {
    if (Ptr<Canvas> canvas = FrontCanvas(this)) canvas->SetSortingOrder(order);
}

// Only the canvases are switched; the window stays open and keeps its view. The hooks run before
// IsSoftClosed changes, so they still see the old state.
void UIWindow::SoftStateToggle(bool state) {
    if (view)
        for (auto& canvas : view->GetCanvases())
            if (canvas) canvas->SetEnabled(state);
    state ? OnSoftOpen() : OnSoftClose();
    IsSoftClosed = !state;
    GameUI::RefreshTint();
}

// ---- Small things --------------------------------------------------------------------------------------------------

bool UIWindow::ShowResourceBar() const { return _showResouceBar && UIGameTopBar::instance; }

bool UIWindow::IsKindOf(std::string_view className) const {
    for (auto type = FindType(typeid(*this)); type; type = type->base)
        if (type->name == className) return true;
    return false;
}

void UIWindow::PlayOpenSound() { UISounds::OpenWindow(); }
void UIWindow::PlayCloseSound() { UISounds::CloseWindow(); }

bool UIWindow::PurchasePrecheck(int price, std::function<void(bool)> retryCallback, ResourceType resource,
                                bool closeAfterSuccess) {
    return CashManager::Agrees({price, resource}, std::move(retryCallback));
}
void UIWindow::DisableRenderersStatic() { AroundWindows::DisableRenderers(); }

void UIWindow::Set() {
    // The suffix of five characters is added again when the file is looked up: "ui/Shop.json" has
    // to become "ui/Shop".
    if (viewAssetPath.ends_with(".json")) viewAssetPath.resize(viewAssetPath.size() - 5);
}

void UIWindow::WhenViewIsThere(std::function<void()> next) {
    // Without a load under way there is nothing to wait for, so the callback of a closed window
    // runs at once and gets no view.
    if (view || !_isLoadingFromAA) return next();
    // Window and callback are parameters, because a coroutine keeps its parameters but not the
    // captures of a lambda that is gone.
    auto wait = [](Ref<UIWindow> window, std::function<void()> next) -> Routine {
        while (!window->view) co_await NextFrame();
        next();
    };
    StartRoutine(wait(this, std::move(next)));
}
