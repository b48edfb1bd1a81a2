/*
 * Tells whether the headquarters level changed since the last look.
 */
#include "game/shop/HeadquartersWatch.h"

#include "game/data/player/Player.h"

bool HeadquartersWatch::HasGrown() {
    // A first look stores the level and returns false, as seen starts at 0.
    int before = std::exchange(seen, Player::HeadquarterLevel());
    return before > 0 && before != seen;
}
