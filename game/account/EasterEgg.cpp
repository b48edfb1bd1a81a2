#include "game/account/EasterEgg.h"

ENUM(EasterEggType, CitizenBriefcase)
FIELDS(EasterEgg, BASE(Component), _type)
void EasterEgg::OnPointerClick(PointerEvent& event) { UNBUILT; }
