#pragma once
#include "game/ui/windows/UIWindow.h"

struct HandledNetworkResponse;
namespace Velmo {
class Building;
class Environment;
}  // namespace Velmo

// Finishes the construction of the selected building for sapphires.
class UIWindowFinishUpgrade : public UIWindow {
public:
    Ref<Label> _textTitle, _textDescription, _textPrice;
    Ref<Velmo::Building> _selection;

    UIWindowFinishUpgrade() { viewAssetPath = "ui/basescreens/UIWindowFinishUpgrade"; }
    using UIWindow::Open;
    bool Open(Ptr<Velmo::Environment> environment);
    bool Open(Ptr<Velmo::Building> building);
    void OnButtonOk();
    void OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void OnFinished(HandledNetworkResponse& response);

    void Close() override;
};
