/*
 * Writes today's date as day, month and year without leading zeros.
 */
#include "game/core/time/DateTimeExtension.h"

std::string AddressablesTimestamp::FormatedDate() {
    DateTime today = Clock::Now();
    return Format("{0}_{1}_{2}", today.Day(), today.Month(), today.Year());
}
