#include "game/account/EasterEgg.h"

ENUM(EasterEggType, CitizenBriefcase)
FIELDS(EasterEgg, _type)
void EasterEgg::OnPointerClick(PointerEvent& event) { UNBUILT; }
