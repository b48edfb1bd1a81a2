/*
 * Replaces the unit names by those of the current language, walking through pointers to the names,
 * their keys and the English texts in step.
 */
#include "game/core/time/TimeNames.h"

#include "game/ui/localization/LocalizationManager.h"

// In the order of the members. What a language lacks is shown as the program has it.
template <size_t count>
static void Translate(const std::array<std::string*, count>& names, const std::array<const char*, count>& keys,
                      const std::array<std::string, count>& english) {
    for (size_t i = 0; i < count; i++)
        *names[i] = LocalizationManager::GetLocalizedValueWithDefaultValue(keys[i], english[i]);
}

void TimeAbbreviations::Refresh() {
    // Static, so it is filled once, at the first call, while the names still hold their initial
    // English. Later calls fall back to these texts and not to those of the language before.
    static const std::array english{seconds, minutes, hours, days, weeks};
    Translate<5>({&seconds, &minutes, &hours, &days, &weeks},
                 {"seconds_abbr", "minutes_abbr", "hours_abbr", "days_abbr", "weeks_abbr"}, english);
}

void TimeFullName::Refresh() {
    static const std::array english{second, seconds, minute, minutes, hour, hours, day, days, week, weeks};
    Translate<10>({&second, &seconds, &minute, &minutes, &hour, &hours, &day, &days, &week, &weeks},
                  {"second", "seconds", "minute", "minutes", "hour", "hours", "day", "days", "week", "weeks"}, english);
}
