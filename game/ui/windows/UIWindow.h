#pragma once
#include "game/ui/windows/UIView.h"

enum class ResourceType;

// A screen's controller. It stays loaded below the hub's popup parent and owns at most one view, which it makes when it
// opens. The last window among its siblings stands in front.
class UIWindow : public BaseBehaviour {
public:
    Ref<UIView> view;
    Ref<UIWindow> fallbackWindow;  // where going back leads
    bool ignoreNextCloseEvent = false;
    std::function<void()> actionFallback;
    bool _forceCloseOnBack = false;
    bool _useBackgroundTint = true;
    int _hierarchyPriority = 0;  // above 0: a popup
    bool _showResouceBar = true;
    bool _overrideTitle = false;
    Ref<Label> titleText, levelText;
    bool _addressables = false;
    bool _preLoadrefab = false;
    std::string AddressablePath = "UI/";
    std::string viewAssetPath;
    bool _isOpen = false;
    bool _isLoadingFromAA = false;
    bool IsSoftClosed = false;
    bool IsClosing = false;
    Ref<SceneObject> viewSampleAA;
    engine::AssetHandle<SceneObject> viewSampleAAHandle;

    UIWindow();
    ~UIWindow() override;
    bool isOpen() const { return _isOpen; }
    void SetIsOpen(bool open) { _isOpen = open; }
    bool isClosed() const { return !_isOpen; }
    bool ForceClouseOnBack() const { return _forceCloseOnBack; }
    bool UseBackgroundTint() const { return _useBackgroundTint; }
    bool IsPopup() const { return _hierarchyPriority > 0; }
    bool ShowResourceBar() const;

    virtual bool IgnoreCloseEvent() const { return false; }
    virtual bool CloseOnGemBuy() const { return false; }
    virtual void InitView(Ptr<UIView> view) {}
    virtual void Open();
    virtual void Back();
    virtual bool GoBack();
    virtual void Close();
    virtual void OverrideSortingOrder(int order);
    virtual void OnSoftOpen() {}
    virtual void OnSoftClose() {}
    virtual void RefreshForChanges() {}
    virtual void RefreshOnBack() {}

    void GoTo(Ptr<UIWindow> nextWindow, Ptr<UIWindow> fallbackWindow = nullptr, std::function<void()> customAction = {},
              std::function<void()> fallbackAction = {});
    Ptr<UIWindow> SetFallbackWindow(Ptr<UIWindow> window);
    void SetSortingOrder();
    void SoftStateToggle(bool state);
    bool IsKindOf(std::string_view className) const;           // or derived from it; the class need not be known here
    virtual bool ThisIsFamilyWindow() const { return false; }  // the bar of resources shows the family's goods, too
    void PlayOpenSound();
    void PlayCloseSound();
    bool PurchasePrecheck(int price, std::function<void(bool)> retryCallback, ResourceType resource,
                          bool closeAfterSuccess = false);
    template <std::invocable Callback>
    bool PurchasePrecheck(int price, Callback onYes, ResourceType resource, bool closeAfterSuccess = false) {
        auto callback = [onYes = std::move(onYes)](bool yes) { yes ? onYes() : void(); };
        return PurchasePrecheck(price, std::function<void(bool)>(callback), resource, closeAfterSuccess);
    }
    static void DisableRenderersStatic();
    void RefreshContainers() {}
    void SetTheme(int theme) {}
    void Set();

    // The window or its view as the exact type. Another type fails; a closed window gives a none.
    //     if (auto view = ViewInstance<UIShopView>()) view->Refresh();
    template <class T>
    Ptr<T> As() {
        if (auto window = ::As<T>(this)) return window;
        throw Error("the window isn't a " + TypeName(typeid(T)));
    }
    template <class T, class Other>
    static auto As(const Other& object) {  // as everywhere
        return ::As<T>(object);
    }
    template <class T>
    Ref<T> ViewInstance() {
        return view ? view->As<T>() : nullptr;
    }
    template <class T>
    void GetViewInstanceAsync(std::function<void(T*)> callback) {
        WhenViewIsThere([this, callback = std::move(callback)] { callback(ViewInstance<T>()); });
    }

    void OnCreated() override;

private:
    void WhenViewIsThere(std::function<void()> next);
    Ptr<SceneObject> ViewTemplate();
};
