#include "game/gear/ui/GearButtonKinds.h"

#include "game/army/heroes/UICapoAttachment.h"
#include "game/basescreens/buttons/UIButtonEnvironment.h"
#include "game/basescreens/processes/UIWindowUseSpeedup.h"

FIELDS(UIAttachmentArmor, BASE(UICapoAttachment))
FIELDS(UIAttachmentWeapon, BASE(UICapoAttachment))
FIELDS(UIButtonUseBooster, BASE(UIButtonEnvironment), openType, holderFreeBoost)

void UIButtonUseBooster::OnEvent() { UNBUILT; }
