#include "game/layout/BuildUI.h"

FIELDS(BuildUI, BASE(WorldBaseUI))
FIELDS(BuilderManager, BASE(Component))

void BuildUI::Initialize() { UNBUILT; }
