/*
 * Turns a part's template and the node that uses it into one finished node. Filling walks the
 * part, puts values in place of "$" texts and drops what has none, noting which keys it asked for.
 * The user's remaining keys then go over the result, so a value the part has taken in isn't set a
 * second time.
 */
#include "engine/scene/TemplateParts.h"

#include "base/Map.h"

namespace engine {
namespace {

// The result points into `node` and is valid only as long as that is.
Ptr<const Json::Member> KeyOf(const Json& node) {
    for (auto& member : node.Members())
        if (!member.key.empty() && member.key[0] >= 'A' && member.key[0] <= 'Z') return &member;
    return nullptr;
}

class Filling {
public:
    Filling(const Json& user, const Json& takes) : user_(user), takes_(takes) {}

    // None where something is left out.
    Json Fill(const Json& from) {
        if (from.IsList()) {
            Json list = Json::List();
            // Items left out close up, so a list may come back shorter, or empty.
            for (auto& item : from.Items())
                if (Json filled = Fill(item); filled.Present()) list.Add(filled);
            return list;
        }
        if (!from.IsObject()) return IsValue(from) ? Given(from) : from;
        Json with, node = Json::Object();
        bool takesMore = IsValue(from["with"]);  // else it is what something pressed hands on
        if (takesMore && IsMissing(with = Given(from["with"]))) return {};
        if (from.Has("if") && IsMissing(Given(from["if"]))) return {};
        for (auto& [key, value] : from.Members())
            if ((key != "with" || !takesMore) && key != "if" && key != "takes")
                if (Json filled = Fill(value); filled.Present()) node.Set(key, filled);
        if (with.IsText()) node.Set("name", with);
        for (auto& [key, value] : with.Members()) node.Set(key, value);
        return node;
    }

    bool Uses(const std::string& key) const { return takes_.Has(key) || used_.Contains(key); }

private:
    // Absent, null and false count as missing. 0 and an empty text count as given.
    static bool IsMissing(const Json& value) {
        return value.IsNone() || value.IsNull() || (value.IsBool() && !value.Bool());
    }
    static bool IsValue(const Json& json) { return json.IsText() && json.RawText().starts_with('$'); }

    // "$picture" asks for "picture", first from the user and then from "takes". Even a key without
    // a value is noted as used.
    Json Given(const Json& value) {
        std::string key = value.RawText().substr(1);
        used_.Add(key);
        return (user_.Has(key) ? user_[key] : takes_[key]).Copy();
    }

    // References, so both must outlive this object.
    const Json &user_, takes_;
    Set<std::string> used_;
};

}  // namespace

std::string TemplateParts::PathOf(const Json& node) {
    if (node["template"].IsText()) return node["template"].RawText();
    Ptr<const Json::Member> part = KeyOf(node);
    return part ? "ui/parts/" + part->key : "";
}

std::string TemplateParts::NameOf(const Json& node) {
    Ptr<const Json::Member> part = KeyOf(node);
    return part ? part->value.Text() : "";
}

Json TemplateParts::Fill(const Json& part, const Json& user) {
    Filling filling(user, part["takes"]);
    Json node = filling.Fill(part);
    // With a "template" path, a capital key is an ordinary one and is carried over like the rest.
    Ptr<const Json::Member> own = user["template"].IsText() ? nullptr : KeyOf(user);
    // Set before the loop, so an explicit "name" of the user still wins. An empty text keeps the
    // part's own name.
    if (own && own->value.IsText() && !own->value.RawText().empty()) node.Set("name", own->value);
    for (auto& [key, value] : user.Members()) {
        if (key == "template" || (own && key == own->key) || filling.Uses(key)) continue;
        // Merged, because setting the key would throw away the part's own fields.
        if (key == "fields" && node["fields"].IsObject())
            node["fields"].Merge(value);
        else
            node.Set(key, value);
    }
    return node;
}

}  // namespace engine
