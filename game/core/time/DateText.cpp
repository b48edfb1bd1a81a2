/*
 * Builds dates from localized texts that receive day, month and year as separate values, so each
 * language can set its own order.
 */
#include "game/core/time/DateText.h"

#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"

std::string DateText(const DateTime& date, bool withTime) {
    std::string day = Words("date", date.Day(), Words("month_" + ToText(date.Month())), date.Year());
    return withTime ? Beside(day, date.Format("HH:mm")) : day;
}
std::string ShortDateText(const DateTime& date) { return Words("date_short", date.Day(), date.Month()); }
