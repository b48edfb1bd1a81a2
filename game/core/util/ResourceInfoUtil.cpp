#include "game/core/util/ResourceInfoUtil.h"

FIELDS(ResourceInfoUtil, _resourceType, _undefinedResource, _pivotPosition, _forceToPivot, _hideTitle, _hideInfo)
OPERATIONS(ResourceInfoUtil, ShowInfo)

void ResourceInfoUtil::ShowInfo() { UNBUILT; }
