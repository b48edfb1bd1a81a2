/*
 * Declares a small window for a placed building, and the view that shows it. Unlike UIWindowInfo
 * it has no form for a bare definition, because its Open takes only a building. Tag replacement is
 * forwarded to UIWindowInfo, so both windows produce the same text.
 */
#pragma once
#include "game/basescreens/buildings/UIWindowInfo.h"
#include "game/ui/windows/UIWindow.h"

class BuildingData;
class UIBuildingRender;
namespace Velmo {
class Building;
}  // namespace Velmo

// Only name, description and picture.
class UIWindowInfoMini : public UIWindow {
public:
    // Set by Open and null after Close; the view reads it through Building().
    Ref<Velmo::Building> _building;

    UIWindowInfoMini() { viewAssetPath = "ui/basescreens/UIBuildingInfoMiniView"; }
    Ptr<Velmo::Building> Building() const { return _building; }
    using UIWindow::Open;
    void Open(Ptr<Velmo::Building> building);
    void SetTitleText(const std::string& text);
    // With only a definition, the stats of level 1 are used.
    static std::string ReplaceTags(Ptr<BuildingData> buildingData, const std::string& description) {
        return UIWindowInfo::ReplaceTags(buildingData, description);
    }
    static std::string ReplaceTags(Ptr<Velmo::Building> building, const std::string& description) {
        return UIWindowInfo::ReplaceTags(building, description);
    }
    void OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData);

    void Close() override;
};

class UIBuildingInfoMiniView : public UIView {
public:
    Ref<Label> titleText, DescriptionText;
    Ref<UIBuildingRender> _buildingRender;

    void Open(Ptr<Velmo::Building> building);
    void Refresh();
};
