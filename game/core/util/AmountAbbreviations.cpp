/*
 * Shortens large amounts to one decimal and the localized name of their step, trying the largest
 * step first.
 */
#include "game/core/util/AmountAbbreviations.h"

#include "base/Amounts.h"
#include "game/ui/localization/LocalizationManager.h"

void AmountAbbreviations::Refresh() {
    thousand = LocalizationManager::GetLocalizedValueWithDefaultValue("thousand_abbr", thousand);
    million = LocalizationManager::GetLocalizedValueWithDefaultValue("million_abbr", million);
    billion = LocalizationManager::GetLocalizedValueWithDefaultValue("billion_abbr", billion);
    trillion = LocalizationManager::GetLocalizedValueWithDefaultValue("trillion_abbr", trillion);
}

std::string AmountAbbreviations::Short(int64_t amount, bool exact) {
    const std::string names[] = {thousand, million, billion, trillion};
    for (int i = 3; i >= 0 && amount >= 10000; i--) {
        // One tenth of a step is what the decimal stands for: at a step of 1000, 12,390 / 100 is
        // 123, shown as 12.3. The whole-number division does the cutting; formatting the full
        // quotient could round up.
        auto step = int64_t(Amounts.steps[i]), tenth = step / 10;
        if (amount < step) continue;
        // When it must be exact, 12,390 gives an empty text because 90 would be lost, while 12,300
        // passes.
        return exact && amount % tenth != 0 ? "" : Format("{0:0.#}{1}", double(amount / tenth) / 10, names[i]);
    }
    return "";
}
