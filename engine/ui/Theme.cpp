#include "engine/ui/Theme.h"

#include "engine/content/Content.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"

namespace engine {
static Json document;

const Json& Theme::Document() {
    if (document.IsNone()) Reload();
    return document;
}

void Theme::Reload() {
    document = Json::Object();
    Guard("the theme", [] { document = Content::ReadJson("theme.json"); });
}

Color Theme::ColorOf(std::string_view name) {
    Color color = Color::Magenta;
    if (name.starts_with('#')) {
        Color::TryParse(name, color);
        return color;
    }
    // "gold 50%" is that colour half seen through.
    size_t blank = name.find(' ');
    Color::TryParse(Document()["colors"][name.substr(0, blank)].Text(), color);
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

// Colours by name become numbers, so that a look can be read like any content.
static Json Resolved(const Json& look) {
    Json result = Json::Object();
    for (auto& [key, value] : look.Members()) {
        if (key == "like" || key == "about") continue;
        bool named =
            value.IsText() && !value.RawText().empty() &&
            Theme::Document()["colors"].Has(std::string_view(value.RawText()).substr(0, value.RawText().find(' ')));
        if (named)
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
    widget->OnFieldsWritten();
}

void Theme::Dress(Ptr<SceneObject> object, std::string_view style) {
    if (!object) return;
    Put(object->Get<Label>(), Look("text", style));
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
}  // namespace engine
