/*
 * Turns the theme's names into colours, numbers and sets of fields, and writes them into widgets.
 * The document is read at the first question and kept until Reload, and so is the room found for a
 * template's path. A look passes through Resolved, which has ColorOf replace colour names, and Put
 * writes it into a widget. Plate colours and the "@" pictures depend on the template being built,
 * so one name can give different results.
 */
#include "engine/ui/Theme.h"

#include <cmath>
#include <map>

#include "engine/content/Content.h"
#include "engine/scene/Templates.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"

namespace engine {
static Json document;
static std::map<std::string, Json, std::less<>> rooms;  // by the paths of templates

const Json& Theme::Document() {
    if (document.IsNone()) Reload();
    return document;
}

void Theme::Reload() {
    // An object is in place before the reading, so a reading that throws leaves an empty theme and
    // not the old one.
    document = Json::Object();
    rooms.clear();
    Guard("the theme", [] { document = Content::ReadJson("theme.json"); });
}

Json Theme::Room() {
    std::string_view path = Templates::InWork();
    auto known = rooms.find(path);
    if (known != rooms.end()) return known->second;
    Json found;
    size_t length = 0;  // the most exact one counts
    // Of the prefixes that fit, the longest wins: for "ui/shop/card", "ui/shop/" (8) beats "ui/"
    // (3) in whatever order they come. With equal lengths the later one wins.
    for (auto& [name, room] : Document()["rooms"].Members())
        for (auto& place : room["of"].Items())
            if (path.starts_with(place.RawText()) && place.RawText().size() >= length)
                found = room, length = place.RawText().size();
    // A path without a room is kept as well, so it is searched for only once until Reload.
    return rooms[std::string(path)] = found;
}

// The plate in the room's colour, and as light as before, so that words on it are read as well.
static Color Dyed(const Color& plate, const Color& dye) {
    auto light = [](float r, float g, float b) { return 0.2126f * r + 0.7152f * g + 0.0722f * b; };
    float r = std::pow(dye.r, 2.2f), g = std::pow(dye.g, 2.2f), b = std::pow(dye.b, 2.2f);
    // Lightness is compared in linear light, hence the powers of 2.2. A plate of grey 0.5 has
    // about 0.218 and a pure red dye 0.213, so part is about 1.02; red then passes 1 and is cut
    // there.
    float part = light(std::pow(plate.r, 2.2f), std::pow(plate.g, 2.2f), std::pow(plate.b, 2.2f)) / light(r, g, b);
    auto shown = [&](float channel) { return std::pow(std::min(channel * part, 1.f), 1 / 2.2f); };
    return {shown(r), shown(g), shown(b), plate.a};
}

Color Theme::ColorOf(std::string_view name) {
    Color color = Color::Magenta;
    if (name.starts_with('#')) {
        Color::TryParse(name, color);
        return color;
    }
    // "gold 50%" is that colour half seen through.
    size_t blank = name.find(' ');
    std::string_view bare = name.substr(0, blank);
    // Plates come before colours of the same name, and only they take the room's dye.
    if (Json plate = Document()["plates"][bare]; plate.Present()) {
        Color::TryParse(plate.Text(), color);
        if (Json dye = Room()["color"]; dye.Present()) color = Dyed(color, ColorOf(dye.Text()));
    } else {
        Color::TryParse(Document()["colors"][bare].Text(), color);
    }
    if (blank != name.npos)
        if (auto part = ParseFloat(TrimEnd(name.substr(blank + 1), "%"))) color.a *= *part / 100;
    return color;
}

float Theme::Number(std::string_view path, float fallback) {
    Json value = Document();
    for (auto& part : Split(path, '.')) value = value[part];
    return value.Float(fallback);
}

bool Theme::Has(std::string_view kind, std::string_view style) { return Document()[kind].Has(style); }

static bool IsColor(const Json& value) {
    if (!value.IsText() || value.RawText().empty()) return false;
    std::string_view name = std::string_view(value.RawText()).substr(0, value.RawText().find(' '));
    return Theme::Document()["colors"].Has(name) || Theme::Document()["plates"].Has(name);
}

// Colours by name become numbers, so that a look can be read like any content.
static Json Resolved(const Json& look) {
    Json result = Json::Object();
    for (auto& [key, value] : look.Members()) {
        if (key == "like" || key == "about") continue;
        if (IsColor(value))
            result.Set(key, Theme::ColorOf(value.RawText()).Hex());
        else
            result.Set(key, value.IsObject() ? Resolved(value) : value);
    }
    return result;
}

Json Theme::Look(std::string_view kind, std::string_view style) {
    Json looks = Document()[kind], look = looks[style];
    if (look.IsNone()) return {};
    Json result = Resolved(look);
    // A look may build on another one.
    for (int depth = 0; look.Has("like") && depth < 8; depth++) {
        // The nearer look wins: what is gathered so far is merged over each base. The limit of 8
        // ends a chain that leads back to itself.
        look = looks[look["like"].Text()];
        Json base = Resolved(look);
        base.Merge(result);
        result = base;
    }
    return result;
}

template <class T>
static void Put(Ptr<T> widget, const Json& look) {
    if (!widget || look.IsNone()) return;
    ReadInto(*widget, look);
    // Has to follow the reading, as it tells the widget that its fields are new; a UIPart asks for
    // drawing and layout there.
    widget->OnFieldsWritten();
}

void Theme::Dress(Ptr<SceneObject> object, std::string_view style) {
    if (!object) return;
    Put(object->Get<Label>(), Look("text", style));
    // A button look needs both the style and something that takes clicks; otherwise the object is
    // dressed as a plain plate.
    if (Has("button", style) && object->Get<PointerClick>()) {
        Json look = Look("button", style);
        Put(object->Get<Panel>(), look["panel"]);
        Put(object->GetBelow<Label>(true), look["text"]);
        Ptr<SceneObject> icon = object->FindChild("icon");
        if (icon && look.Has("iconColor")) icon->Get<Image>()->SetColor(ColorOf(look["iconColor"].Text()));
        return;
    }
    Put(object->Get<Panel>(), Look("panel", style));
}

// Some screens have a picture of their own in the head, the others that of their room.
static std::string Head() {
    // The first prefix that fits wins here, while Room takes the longest.
    for (auto& [path, picture] : Theme::Document()["heads"].Members())
        if (Templates::InWork().starts_with(path)) return picture.Text();
    return Theme::Room()["head"].Text();
}

AT_START {
    Templates::AddAssetSource([](const std::string& key, const std::type_info& wanted) -> Ptr<Referable> {
        if (key == "@head") return Templates::FindAsset(Head(), wanted);
        return key == "@pattern" ? Templates::FindAsset(Theme::Room()["pattern"].Text(), wanted) : nullptr;
    });
};
}  // namespace engine
