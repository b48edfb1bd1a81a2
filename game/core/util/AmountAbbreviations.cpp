#include "game/core/util/AmountAbbreviations.h"

#include "base/Amounts.h"
#include "game/ui/localization/LocalizationManager.h"

void AmountAbbreviations::Refresh() {
    thousand = LocalizationManager::GetLocalizedValueWithDefaultValue("thousand_abbr", thousand);
    million = LocalizationManager::GetLocalizedValueWithDefaultValue("million_abbr", million);
    billion = LocalizationManager::GetLocalizedValueWithDefaultValue("billion_abbr", billion);
    trillion = LocalizationManager::GetLocalizedValueWithDefaultValue("trillion_abbr", trillion);
}

std::string AmountAbbreviations::InOwnSteps(double amount, bool exact) {
    if (Amounts.steps[1] == AmountStyle().steps[1]) return "";
    const std::string names[] = {thousand, million, billion, trillion};
    for (int i = 3; i >= 0; i--) {
        double step = Amounts.steps[i];
        if (amount < step || (exact && std::fmod(amount * 100, step) != 0)) continue;
        return Format("{0:0.##}{1}", exact ? amount / step : std::floor(amount / step * 10) / 10, names[i]);
    }
    return Format("{0:#,0}", amount);
}
