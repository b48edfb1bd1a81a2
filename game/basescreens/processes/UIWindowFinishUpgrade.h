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

    UIWindowFinishUpgrade() { viewAssetPath = "ui/basescreens/UIFinishOfferView"; }
    using UIWindow::Open;
    bool Open(Ptr<Velmo::Environment> environment);
    bool Open(Ptr<Velmo::Building> building);
    void OnButtonOk();
    void OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    static void OnFinished(HandledNetworkResponse& response, Ptr<Velmo::Building> building);

    void InitView(Ptr<UIView> view) override;
    void Close() override;
};

// What both windows that finish something for sapphires show; the press goes to the window.
class UIFinishOfferView : public UIView {
public:
    Ref<Label> textTitle, textDescription, textPrice;

    void OnButtonOk();
};
