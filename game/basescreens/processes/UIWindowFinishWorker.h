#pragma once
#include "game/ui/windows/UIWindow.h"

struct HandledNetworkResponse;
namespace Velmo {
class Environment;
}  // namespace Velmo

// Offers to finish the construction that ends soonest, when a new one needs a builder.
class UIWindowFinishWorker : public UIWindow {
public:
    Ref<Label> _textPrice;
    Ref<Velmo::Environment> _targetBuildingWorker;
    std::function<void(bool)> responseEvent;  // called once: whether a builder is free now

    Ptr<UIWindowFinishWorker> SetResponseEvent(std::function<void(bool)> callback) {
        responseEvent = std::move(callback);
        return this;
    }
    void OnButtonOk();
    void Report(bool value);
    void OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void OnTargetEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void OnFinished(HandledNetworkResponse& response, Ptr<Velmo::Environment> target);

    void InitView(Ptr<UIView> view) override;
    void Open() override;
    void Close() override;
    void OnCreated() override;
    void OnDestroyed() override;
};
