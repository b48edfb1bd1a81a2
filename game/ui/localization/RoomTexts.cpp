/*
 * Gathers the texts of all room files into one dictionary for a language, and checks them. Check
 * compares the rooms with each other, with the English file and English with Arabic, while
 * CheckKeys is registered at start so that templates can't name a key that neither source has.
 */
#include "game/ui/localization/RoomTexts.h"

#include "engine/content/Content.h"
#include "game/ui/localization/LocalizedText.h"
#include "game/ui/localization/Words.h"

using engine::Content;

// A language that a text lacks gives the English one, but an entry that is there and empty is
// taken as it is. When two files share a key, the later file wins.
Map<std::string, std::string> RoomTexts::In(const std::string& language) {
    Map<std::string, std::string> texts;
    for (auto& file : Content::Files("texts", ".json"))
        Guard(file, [&] {
            Json room = Content::ReadJson(file);
            for (auto& [key, languages] : room.Members())
                texts.Set(key, languages[languages.Has(language) ? language : "EN"].Text());
        });
    return texts;
}

List<std::string> RoomTexts::Check() {
    List<std::string> wrong;
    Map<std::string, std::string> places;
    Json english = Content::ReadJson("config/localization/EN.json");
    for (auto& item : english["items"].Items()) places.Set(item["key"].Text(), "the language files");
    for (auto& file : Content::Files("texts", ".json")) {
        Json room = Content::ReadJson(file);
        for (auto& [key, languages] : room.Members()) {
            auto complain = [&, &key = key](const std::string& what) {
                wrong.Add(Format("{0}: {1} {2}", file, key, what));
            };
            // Looked up before the key's own file is noted, or each key would be reported as its
            // own double.
            if (auto place = places.Find(key)) complain("stands in " + *place + " as well");
            places.Set(key, file);
            for (auto* language : {"EN", "AR"})
                if (languages[language].Text().empty()) complain(Format("has no text in {0}", language));
            // The open brace also matches forms such as "{0|"; the message adds the closing one,
            // so "{0" is printed as "{0}".
            for (auto* value : {"{0", "{1", "{2"})
                if (Contains(languages["EN"].Text(), value) != Contains(languages["AR"].Text(), value))
                    complain(Format("has {0}}} in one language only", value));
        }
    }
    return wrong;
}

// Templates may only name texts that are there.
static std::string CheckKeys(Ptr<const engine::SceneObject> object) {
    // Built at the first check and kept, so the files aren't read again for each object.
    static const Set<std::string> known = [] {
        Set<std::string> keys;
        for (auto& [key, text] : RoomTexts::In("EN")) keys.Add(key);
        Json english = Content::ReadJson("config/localization/EN.json");
        for (auto& item : english["items"].Items()) keys.Add(item["key"].Text());
        return keys;
    }();
    auto label = object->Get<Label>();
    auto text = object->Get<LocalizedText>();
    for (auto& key : {label ? label->key_ : "", text ? text->Key() : ""})
        if (!key.empty() && !known.Contains(key)) return "there is no text " + key;
    return "";
}

AT_START { Templates::AddCheck(CheckKeys); };
