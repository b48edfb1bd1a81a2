/*
 * Shows a placed building's name, description and picture, and redraws them when an upgrade
 * finishes. The window stores the building and listens to its events; the view keeps no copy and
 * asks the window each time it refreshes. Closing ends the subscription and drops the building.
 */
#include "game/basescreens/buildings/UIWindowInfoMini.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/world/objects/Building.h"

FIELDS(UIWindowInfoMini, BASE(UIWindow))
FIELDS(UIBuildingInfoMiniView, BASE(UIView), titleText, DescriptionText, _buildingRender)

void UIWindowInfoMini::Open(Ptr<Velmo::Building> building) {
    UIWindow::Open();
    if (!isOpen()) return;
    // Removed while _building still names the old building, so that only one is listened to at a
    // time.
    if (_building) _building->onEvent.RemoveListener(this, &UIWindowInfoMini::OnBuildingEvent);
    _building = building;
    // The building is used without a check, so callers must pass one.
    building->onEvent.AddListener(this, &UIWindowInfoMini::OnBuildingEvent);
    if (auto view = ViewInstance<UIBuildingInfoMiniView>()) view->Open(building);
}
void UIWindowInfoMini::SetTitleText(const std::string& text) { GameUtility::SafeText(titleText, text); }
void UIWindowInfoMini::OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    auto view = ViewInstance<UIBuildingInfoMiniView>();
    if (view && eventType == "BUILDING_UPGRADE_FINISHED") view->Refresh();
}
void UIWindowInfoMini::Close() {
    if (_building) _building->onEvent.RemoveListener(this, &UIWindowInfoMini::OnBuildingEvent);
    _building = nullptr;
    UIWindow::Close();
}

// Relies on the window having stored the building before this call, since Refresh fetches it from
// there.
void UIBuildingInfoMiniView::Open(Ptr<Velmo::Building> building) { Refresh(); }
void UIBuildingInfoMiniView::Refresh() {
    auto building = controller->As<UIWindowInfoMini>()->Building();
    if (!building) return;
    auto data = building->buildingData;
    // The look belongs to the level, so a finished upgrade can change the picture while the name
    // stays.
    if (_buildingRender) _buildingRender->SetRenderType({}, ToText(data->id()), building->levelData()->visualLevel);
    GameUtility::SafeText(titleText, data->Name());
    GameUtility::SafeText(DescriptionText, data->Description());
}
