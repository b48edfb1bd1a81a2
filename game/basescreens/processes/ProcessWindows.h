/*
 * Declares the windows that act on a running process: finish it for a price, free a builder,
 * cancel it or boost it. Each window keeps what it acts on in its own fields, and those that talk
 * to the server take the answer in a method of their own.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class DataObject;
struct HandledNetworkResponse;

namespace Velmo {
class Building;
class Environment;
}

// Finishes the construction of the selected building for sapphires.
class UIWindowFinishUpgrade : public UIWindow {
public:
    Ref<Label> _textTitle, _textDescription, _textPrice;
    // The building that the window is about.
    Ref<Velmo::Building> _selection;

    UIWindowFinishUpgrade() { viewAssetPath = "ui/windows/UIView"; }
    using UIWindow::Open;
    // The using line above keeps the base's Open visible, which these overloads would hide
    // otherwise. A bare nullptr fits both pointer types equally and needs a cast.
    bool Open(Velmo::Environment* environment);
    bool Open(Velmo::Building* building);
    void OnButtonOk();
    void OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void OnFinished(HandledNetworkResponse& response);

    void Close() override;
};

// Offers to finish the construction that ends soonest, when a new one needs a builder.
class UIWindowFinishWorker : public UIWindow {
public:
    Ref<Label> _textPrice;
    // The construction that the offer is about.
    Ref<Velmo::Environment> _targetBuildingWorker;
    std::function<void(bool)> responseEvent;  // called once: whether a builder is free now

    UIWindowFinishWorker() { viewAssetPath = "ui/windows/UIView"; }
    // Replaces an earlier callback and returns the window, so that the call can be chained with
    // others such as Open.
    UIWindowFinishWorker* SetResponseEvent(std::function<void(bool)> callback) {
        responseEvent = std::move(callback);
        return this;
    }
    void OnButtonOk();
    void Report(bool value);
    void OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void OnTargetEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void OnFinished(HandledNetworkResponse& response);

    void Open() override;
    void Close() override;
    void OnCreated() override;
    void OnDestroyed() override;
};

// Stops a running process.
class UIWindowCancel : public UIWindow {
public:
    // The process to stop, by its id.
    std::string _processID;
    Ref<Velmo::Building> _building;

    UIWindowCancel() { viewAssetPath = "ui/basescreens/UICancelProcessView"; }
    using UIWindow::Open;
    // Overloads the base's Open rather than overriding it; the using line above keeps both
    // callable.
    void Open(const std::string& processID);
    void CancelProcess();
    void OnCancelled(HandledNetworkResponse& response);
};

class UICancelProcessView : public UIView {
public:
    Ref<Label> _textDescription;

    // The label must be in place already, as it is used without a check.
    void SetDescription(const std::string& desc) { _textDescription->SetText(desc); }
    void CancelProcess();
};

// Would boost a producer; it opens nothing.
class UIWindowBoost : public UIWindow {
public:
    Ref<Label> _textTitle, _textDescription, _textPrice;

    UIWindowBoost() { viewAssetPath = "ui/windows/UIView"; }
    void SetTitle(const std::string& text);
    void SetDescription(const std::string& text);
    void SetPrice(const std::string& text);
    void OnButtonOk();

    // Doesn't call the base, so a call through a UIWindow pointer has no effect either.
    void Open() override {}
};
