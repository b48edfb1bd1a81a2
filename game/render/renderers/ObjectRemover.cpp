#include "game/render/renderers/ObjectRemover.h"

FIELDS(ObjectRemover, BASE(Component), _delay, _time, _destroy)
FIELDS(ObjectRemover::Data, meshRenderer, materials, length)

void ObjectRemover::OnEnabled() { UNBUILT; }
