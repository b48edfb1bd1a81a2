#include "game/core/util/AmountAbbreviations.h"

#include "game/ui/localization/LocalizationManager.h"

void AmountAbbreviations::Refresh() {
    thousand = LocalizationManager::GetLocalizedValueWithDefaultValue("thousand_abbr", thousand);
    million = LocalizationManager::GetLocalizedValueWithDefaultValue("million_abbr", million);
    billion = LocalizationManager::GetLocalizedValueWithDefaultValue("billion_abbr", billion);
    trillion = LocalizationManager::GetLocalizedValueWithDefaultValue("trillion_abbr", trillion);
}
