#pragma once
#include "game/ui/windows/UIWindow.h"

namespace Velmo {
class Building;
}  // namespace Velmo

class UIWindowRequestHelp : public UIWindow {
public:
    Ref<Label> textBuildingDesc, textBuildingTime;
    Ref<TextInput> inputField;

    Ref<Velmo::Building> selectedBuilding;
    std::string buildingHash;

    using UIWindow::Open;
    UIWindowRequestHelp() { viewAssetPath = "ui/alliance/UIWindowRequestHelp"; }
    void Open(const std::string& hashID, Ptr<Velmo::Building> building);
    bool ValidateMessage();
    void OnSendRequest();
};
