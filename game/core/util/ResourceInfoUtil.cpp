/*
 * Opens the hovering popup with a resource's title and description, whose word keys are built from
 * the resource's name.
 */
#include "game/core/util/ResourceInfoUtil.h"

#include "game/core/util/TextHelpers.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringPopup.h"
#include "game/ui/localization/Words.h"

FIELDS(ResourceInfoUtil, _resourceType, _undefinedResource, _pivotPosition, _forceToPivot, _hideTitle, _hideInfo)
OPERATIONS(ResourceInfoUtil, ShowInfo)

void ResourceInfoUtil::ShowInfo() {
    std::string name = Undefined() ? _undefinedResource : ToText(_resourceType);
    // An empty name would ask for keys such as "resource__name", so no popup opens.
    if (name.empty()) return;
    std::string title = _hideTitle ? "" : Words("resource_" + name + "_name");
    std::string info = _hideInfo ? "" : Words("resource_" + name + "_info");
    HoveringPopups::BasicInfo()->Init(title, info)->Open(HoveringPopups::MiddleOf(this), _pivotPosition, _forceToPivot);
}
