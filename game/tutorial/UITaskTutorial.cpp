#include "game/tutorial/UITaskTutorial.h"

FIELDS(UITaskTutorial, BASE(UIWindow), _buttonDonate)
OPERATIONS(UITaskTutorial, OpenWithText, OnButtonClaim)
