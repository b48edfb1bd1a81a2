#include "game/core/time/TimeNames.h"

#include "game/core/util/TextHelpers.h"

void TimeAbbreviations::Refresh() {
    seconds = StringExtensions::Translate("seconds_abbr");
    minutes = StringExtensions::Translate("minutes_abbr");
    hours = StringExtensions::Translate("hours_abbr");
    days = StringExtensions::Translate("days_abbr");
    weeks = StringExtensions::Translate("weeks_abbr");
}

void TimeFullName::Refresh() {
    second = StringExtensions::Translate("second");
    seconds = StringExtensions::Translate("seconds");
    minute = StringExtensions::Translate("minute");
    minutes = StringExtensions::Translate("minutes");
    hour = StringExtensions::Translate("hour");
    hours = StringExtensions::Translate("hours");
    day = StringExtensions::Translate("day");
    days = StringExtensions::Translate("days");
    week = StringExtensions::Translate("week");
    weeks = StringExtensions::Translate("weeks");
}
