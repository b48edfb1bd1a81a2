#include "game/social/UIWindowLeagues.h"

#include "game/social/UILeagues.h"

FIELDS(UIWindowLeagues, BASE(UIWindow), _leagues)
void UIWindowLeagues::Open() {
    UIWindow::Open();
    if (_leagues) _leagues->Init();
}
