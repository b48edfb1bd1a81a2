#pragma once
#include "base/Dates.h"

// A day as the player's language writes it: "January 5, 2027", and with the time of the day: "January 5, 2027 14:30".
std::string DateText(const DateTime& date, bool withTime = false);
std::string ShortDateText(const DateTime& date);  // "1/5"
