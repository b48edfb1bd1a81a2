#include "game/basescreens/processes/HoveringEngineersInfo.h"

#include "game/basescreens/processes/UIWindowEngineerManagement.h"

FIELDS(HoveringEngineersInfo, BASE(HoveringPopup), fadeGroup, contents, offset, busyAmount, idleAmount, busyAmounts,
       idleAmounts, ItemTemplate, parent, triangle)
OPERATIONS(HoveringEngineersInfo, OnBuildingChanged)

void HoveringEngineersInfo::OnBuildingChanged() { UNBUILT; }
void HoveringEngineersInfo::Open(const Vector3& position, PivotPosition pivotPosition, bool forceToPivot,
                                 bool showArrows) {
    HoveringPopup::Open(position, pivotPosition, forceToPivot, showArrows);
    UNBUILT;
}
void HoveringEngineersInfo::Close() {
    HoveringPopup::Close();
    UNBUILT;
}
void HoveringEngineersInfo::OnEnabled() {
    HoveringPopup::OnEnabled();
    UNBUILT;
}
