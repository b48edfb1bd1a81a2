#include "game/render/renderers/RenderWithLevel.h"

FIELDS(RenderWithLevel, BASE(Component))

void RenderWithLevel::SetAssignedData(Ptr<BuildingData> data) { UNBUILT; }
void RenderWithLevel::OnSetLevel(int level) { UNBUILT; }
void RenderWithLevel::OnSetSize(int size) { UNBUILT; }
void RenderWithLevel::SetAnimatorState() { UNBUILT; }
