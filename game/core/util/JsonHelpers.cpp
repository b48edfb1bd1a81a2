/*
 * Collects the text of each item of a JSON value, in order.
 */
#include "game/core/util/JsonHelpers.h"

List<std::string> HeroesSquadExtensions::ToStringList(const Json& json) {
    List<std::string> texts;
    for (auto& item : json.Items()) texts.Add(item.Text());
    return texts;
}
