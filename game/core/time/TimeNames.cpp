#include "game/core/time/TimeNames.h"

#include "game/ui/localization/LocalizationManager.h"

void TimeAbbreviations::Refresh() {
    seconds = LocalizationManager::GetLocalizedValueWithDefaultValue("seconds_abbr", seconds);
    minutes = LocalizationManager::GetLocalizedValueWithDefaultValue("minutes_abbr", minutes);
    hours = LocalizationManager::GetLocalizedValueWithDefaultValue("hours_abbr", hours);
    days = LocalizationManager::GetLocalizedValueWithDefaultValue("days_abbr", days);
    weeks = LocalizationManager::GetLocalizedValueWithDefaultValue("weeks_abbr", weeks);
}

void TimeFullName::Refresh() {
    second = LocalizationManager::GetLocalizedValueWithDefaultValue("second", second);
    seconds = LocalizationManager::GetLocalizedValueWithDefaultValue("seconds", seconds);
    minute = LocalizationManager::GetLocalizedValueWithDefaultValue("minute", minute);
    minutes = LocalizationManager::GetLocalizedValueWithDefaultValue("minutes", minutes);
    hour = LocalizationManager::GetLocalizedValueWithDefaultValue("hour", hour);
    hours = LocalizationManager::GetLocalizedValueWithDefaultValue("hours", hours);
    day = LocalizationManager::GetLocalizedValueWithDefaultValue("day", day);
    days = LocalizationManager::GetLocalizedValueWithDefaultValue("days", days);
    week = LocalizationManager::GetLocalizedValueWithDefaultValue("week", week);
    weeks = LocalizationManager::GetLocalizedValueWithDefaultValue("weeks", weeks);
}
