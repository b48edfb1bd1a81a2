#include "engine/scene/Templates.h"
#include "engine/ui/Screens.h"
#include "engine/ui/UI.h"

namespace engine {
// Tells by casting a throwaway instance, so asking runs the type's constructor and destructor. A
// type that can't be made counts as not pressable.
bool CanBePressed(const TypeInfo& type) {
    if (!type.make || !type.IsBelow(typeid(Component))) return false;
    std::unique_ptr<Component> one(static_cast<Component*>(type.make()));
    return As<PointerClick>(one.get()) || As<PointerDown>(one.get());
}

namespace {
// "_buttonCancel" is "Cancel", "txtUserName" "User name".
std::string WordsOf(std::string_view field) {
    List<std::string> words;
    bool small = false;
    for (char letter : field) {
        bool large = letter >= 'A' && letter <= 'Z';
        // A word begins at an underscore or at a capital after a small letter or digit. Capitals
        // in a row stay together: "URLText" is the single word "urltext".
        if (letter == '_' || (large && small) || words.Empty()) words.Add("");
        if (letter != '_') words.Last() += char(large ? letter + 32 : letter);
        small = !large && letter != '_';
    }
    // Doubled or trailing underscores leave empty words behind.
    words.RemoveAll([](const std::string& word) { return word.empty(); });
    List<std::string> telling = words.Where([](const std::string& word) {
        for (auto filler : {"text", "txt", "label", "button", "btn", "image", "img", "icon", "ui"})
            if (word == filler) return false;
        return true;
    });
    // A name made of filler words alone keeps them: "buttonText" becomes "Button text", not an
    // empty caption.
    std::string text = Join(" ", telling.Empty() ? words : telling);
    return ToUpper(Cut16(text, 0, 1)) + Cut16(text, 1);
}

// Matches anywhere in the name and not by whole words, so "restart" also counts as "start".
bool Names(const std::string& field, std::initializer_list<const char*> words) {
    for (auto* word : words)
        if (ContainsIgnoringCase(field, word)) return true;
    return false;
}

// The first match wins, so the order of the tests matters: "buyUpgradeButton" is "primary" because
// "buy" is tried before "upgrade".
const char* ButtonStyleFor(const std::string& field) {
    if (Names(field, {"accept", "confirm", "yes", "buy", "claim", "collect", "green", "positive", "start", "train"}))
        return "primary";
    if (Names(field, {"yellow", "upgrade", "speed"})) return "gold";
    if (Names(field, {"delete", "remove", "leave", "red"})) return "danger";
    if (Names(field, {"blue", "info"})) return "blue";
    return "default";
}

// A tile or row of the game shows something. Managers and windows do too, but there is one of each, and not in here.
bool IsTile(const TypeInfo& type) {
    if (!type.make || !type.IsBelow(typeid(Component))) return false;
    std::string_view name = type.name;
    for (auto end : {"Manager", "Controller", "Window", "Scene", "Holder", "Pool", "Camera"})
        if (name.ends_with(end)) return false;
    // Fields of the base types count as well. One reference to a part or rectangle of the
    // interface is enough; entries that stand for a base are skipped, as the outer loop gets to
    // it.
    for (auto* info = &type; info; info = info->base)
        for (auto field = info->fields; field && field->name; field++) {
            if (field->base || field->type->kind != FieldKind::Reference) continue;
            const TypeInfo* shown = FindType(field->type->Type());
            if (shown && (shown->IsBelow(typeid(UIPart)) || shown->IsBelow(typeid(UIRect)))) return true;
        }
    return false;
}

// `place` is the name of a child in the panel that DefaultsOf builds for a screen, or "Corner",
// which is no child and means the panel itself.
struct Plan {
    const char* place;  // of the parts of a screen's defaults
    Json node;
};

// Special types must be tested before their bases: a DropDown is a PressArea and would otherwise
// become a plain button. Whatever matches nothing, such as a tile, gets an empty column under the
// field's name.
Plan PlanFor(const std::string& field, const TypeInfo& wanted) {
    auto is = [&](const std::type_info& type) { return wanted.IsBelow(type); };
    std::string words = WordsOf(field);
    if (is(typeid(Label))) {
        if (Names(field, {"header", "title"}))
            return {"Titles", Json::Object("text", field, "says", words, "style", "title")};
        return {"Rest", Json::Object("text", field, "says", words, "align", "Center")};
    }
    if (is(typeid(Toggle))) return {"Rest", Json::Object("toggle", field, "says", words)};
    if (is(typeid(DropDown))) return {"Rest", Json::Object("dropDown", field)};
    // Components of the game that take clicks or touches get a button too, though they are no
    // UIPart.
    if (is(typeid(PressArea)) || (!is(typeid(UIPart)) && CanBePressed(wanted))) {
        if (Names(field, {"close"}))
            return {"Corner",
                    Json::Object("button", field, "style", "close", "apart", true, "at", "top right", "margin", 18)};
        return {"Buttons", Json::Object("button", field, "says", words, "style", ButtonStyleFor(field))};
    }
    if (is(typeid(TextInput))) return {"Rest", Json::Object("input", field, "says", words)};
    if (is(typeid(Slider))) return {"Rest", Json::Object("slider", field, "value", 0.5)};
    if (is(typeid(RawImage))) return {"Pictures", Json::Object("rawImage", field)};
    if (is(typeid(Image))) return {"Pictures", Json::Object("icon", field, "picture", "uncertainty")};
    if (is(typeid(RecyclingList)))
        return {"Rest", Json::Object("list", field, "height", 300, "sample", Json::Object("says", words))};
    if (is(typeid(CellList)))
        return {"Rest", Json::Object("cells", field, "height", 300, "sample", Json::Object("says", words))};
    if (is(typeid(Carousel)))
        return {"Rest", Json::Object("carousel", field, "height", 200, "sample", Json::Object("says", words))};
    if (is(typeid(Pager))) return {"Rest", Json::Object("pager", field, "height", 300)};
    if (is(typeid(Chart))) return {"Rest", Json::Object("chart", field, "height", 300)};
    if (is(typeid(ScrollView))) return {"Rest", Json::Object("scroll", field, "height", 300, "column", Json::List())};
    return {"Rest", Json::Object("name", field, "spacing", 8, "column", Json::List())};
}

Ptr<SceneObject> Build(Json node, Ptr<SceneObject> parent) {
    Ptr<SceneObject> made = Templates::Build(node, "a default widget");
    made->SetParent(parent, false);
    return made;
}

// Last among the children, so that those found by their position stay where they are.
Ptr<SceneObject> DefaultsOf(Ptr<SceneObject> screen, bool inTile) {
    // Found again by its name, so all default widgets of one parent share a panel.
    if (Ptr<SceneObject> known = screen->FindChild("Defaults")) return known;
    if (!screen->Rect()) screen->Add<UIRect>()->Stretch();
    // A tile gets a single column without the named parts, which is why MakeDefaultWidget looks
    // for no part when it is in a tile.
    if (inTile)
        return Build(
            Json::Parse(R"({ "name": "Defaults", "panel": "card", "inside": "column", "spacing": 8, "column": [] })"),
            screen);
    bool alone = screen->ChildCount() == 0;
    // Titles, pictures, rest and buttons start inactive and are switched on by the first widget
    // put into them. The buttons are outside the scrolled part, so they stay in view however long
    // the rest becomes.
    Json node = Json::Parse(R"({ "name": "Defaults", "panel": "popup", "spacing": 16, "column": [
        { "name": "Titles", "active": false, "spacing": 6, "column": [] },
        { "name": "Scroll", "scroll": "", "upTo": 560, "spacing": 12, "column": [
            { "name": "Pictures", "active": false, "grid": [], "cell": 84, "align": "UpperCenter" },
            { "name": "Rest", "active": false, "spacing": 12, "column": [] } ] },
        { "name": "Buttons", "active": false, "grid": [], "cell": [330, 104], "align": "UpperCenter" } ] })");
    if (!alone) {  // below the rest
        node.Set("panel", "inset");
        node.Set("at", "fill bottom");
    }
    node.Set("inside", screen->Get<LayoutGroup>() ? "column" : "stack");
    return Build(node, screen);
}
}  // namespace

Ptr<Component> MakeDefaultWidget(Ptr<SceneObject> parent, const std::string& field, const TypeInfo& wanted) {
    // The count is 0 for a screen's field and 1 for a field of a tile being filled; at 2 the
    // answer is null. Without this limit a tile that refers to its own type would be built without
    // end.
    static int depth = 0;  // a tile may hold others of its kind
    bool engines =
        wanted.IsBelow(typeid(UIPart)) || wanted.IsBelow(typeid(UIRect)) || wanted.IsBelow(typeid(SceneObject));
    bool pressable = !engines && CanBePressed(wanted);
    if (depth > 1 || !(engines || pressable || IsTile(wanted))) return nullptr;
    // Counts back down on every way out, including the early returns below.
    struct Level {
        Level() { depth++; }
        ~Level() { depth--; }
    } level;
    // What fades, sorts or moves a screen as a whole is the screen itself.
    if (wanted.IsBelow(typeid(CanvasGroup))) return parent->Need<CanvasGroup>();
    if (wanted.IsBelow(typeid(Canvas))) return parent->Need<Canvas>();
    // Both "content" and "_Content" mean the parent's own rectangle, so nothing new is built for
    // them.
    if (wanted.IsBelow(typeid(SceneObject)) && EqualIgnoringCase(TrimStart(field, "_"), "content"))
        return parent->Need<UIRect>();

    // The counter already includes this call, so more than 1 means that another call is still
    // running around it.
    bool inTile = depth > 1;
    Ptr<SceneObject> place = DefaultsOf(parent, inTile);
    Plan plan = PlanFor(field, wanted);
    if (!inTile && std::string_view(plan.place) != "Corner") {
        Ptr<SceneObject> part = place->FindBelow(plan.place);
        // More buttons than fit below stand with the rest.
        if (part->name == "Buttons" && part->ChildCount() >= 6) part = place->FindBelow("Rest");
        // For a button that found six others in its part, this is "Rest" and no longer "Buttons".
        part->SetActive(true);
        place = part;
    }
    plan.node.Set("wanted", wanted.name);
    plan.node.Set("inside", place->Get<GridLayout>() ? "grid" : "column");
    Ptr<SceneObject> made = Build(plan.node, place);
    // The caller needs the component of the wanted type, not just the object. If none on the new
    // object fits, its rectangle is returned instead.
    for (auto* component : made->Components())
        if (CastTo(*wanted.type, component)) {
            // Only tiles have fields to fill here. This is where the nesting comes from, so it
            // must happen while `level` is alive.
            if (!engines && !pressable) Templates::FillDefaults(component);
            return component;
        }
    return made->Rect();
}

namespace {
AT_START {
    for (auto* type : {&typeid(Component), &typeid(SceneObject)}) Templates::AddDefaultMaker(*type, MakeDefaultWidget);
};
}  // namespace
}  // namespace engine
