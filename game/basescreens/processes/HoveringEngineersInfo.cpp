#include "game/basescreens/processes/HoveringEngineersInfo.h"

#include "game/basescreens/processes/UIWindowEngineerManagement.h"

FIELDS(HoveringEngineersInfo, BASE(HoveringPopup), fadeGroup, contents, offset, busyAmount, idleAmount, busyAmounts,
       idleAmounts, ItemTemplate, parent, triangle, items)
OPERATIONS(HoveringEngineersInfo, OnBuildingChanged)

void HoveringEngineersInfo::OnBuildingChanged() {
    UNBUILT;
}
void HoveringEngineersInfo::Open(const Vector3& position, PivotPosition pivotPosition, bool forceToPivot,
                                 bool showArrows) {
    UNBUILT;
}
void HoveringEngineersInfo::Close() {
    UNBUILT;
}
void HoveringEngineersInfo::OnEnabled() {
    UNBUILT;
}
