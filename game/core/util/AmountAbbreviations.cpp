#include "game/core/util/AmountAbbreviations.h"

#include "game/core/util/TextHelpers.h"

void AmountAbbreviations::Refresh() {
    thousand = StringExtensions::Translate("thousand_abbr");
    million = StringExtensions::Translate("million_abbr");
    billion = StringExtensions::Translate("billion_abbr");
    trillion = StringExtensions::Translate("trillion_abbr");
}
