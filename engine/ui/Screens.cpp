/*
 * Turns the short form of a template node, such as {"button": "buy", "icon": "coin"}, into the
 * full form with "parts" and "children". Expand is registered with Templates at the start and
 * handles one node: an Expansion takes the short keys out, collects parts, children, rectangle and
 * layout wishes, and writes them back. Children stay in short form and only get "inside" and
 * "wanted" noted for their own turn, so a parent must be expanded before them. The code relies on
 * a copied Json standing for the same data: what is set on a part after adding it still reaches
 * the node.
 */
#include "engine/ui/Screens.h"

#include "engine/scene/EventList.h"
#include "engine/scene/TemplateParts.h"
#include "engine/scene/Templates.h"
#include "engine/ui/Theme.h"
#include "engine/ui/UI.h"

namespace engine {
namespace {
Json Pair(float a, float b) {
    Json pair = Json::List();
    pair.Add(a);
    pair.Add(b);
    return pair;
}

Json ListOf(const Json& item) {
    Json list = Json::List();
    list.Add(item);
    return list;
}

const char* const containers[] = {"row", "column", "grid", "stack"};
const char* const widgets[] = {"text",   "button",   "image",    "icon",  "rawImage", "input",
                               "slider", "progress", "toggle",   "list",  "dropDown", "chart",
                               "touch",  "cells",    "carousel", "pager", "scroll"};
const char* const others[] = {"view", "panel", "says", "key", "line", "space", "canvas"};

// The first match wins, so the order of the arrays is a rule: "button" stands before "icon", and a
// button with an "icon" stays a button. Widgets go before containers, so {"button": …, "row": […]}
// is a button with its own content. A container counts only when its key holds a list.
const char* KindOf(const Json& node, bool withOthers) {
    for (auto* kind : widgets)
        if (node.Has(kind)) return kind;
    for (auto* kind : containers)
        if (node[kind].IsList()) return kind;
    if (withOthers)
        for (auto* kind : others)
            if (node.Has(kind)) return kind;
    return nullptr;
}

// ---- What a screen's fields want ----------------------------------------------------------------------------------

std::string_view Bare(std::string_view name) {
    while (name.starts_with('_')) name.remove_prefix(1);
    return name;
}

// The written name goes first, then what TemplateParts makes of the node, then the widget's own
// text: {"text": "title"} is called "title". Empty when there is none.
std::string NameOf(const Json& node) {
    if (node.Has("name")) return node["name"].Text();
    if (std::string part = TemplateParts::NameOf(node); !part.empty()) return part;
    for (auto* kind : widgets)
        if (node[kind].IsText()) return node[kind].RawText();
    return "";
}

// Goes from the class up through its bases, so a field of the derived class wins. The tables end
// with an entry that has no name. Leading underscores don't count on either side: a node "title"
// finds the field "_title".
const FieldInfo* FieldNamed(const TypeInfo& type, std::string_view name) {
    for (auto* info = &type; info; info = info->base)
        for (auto field = info->fields; field && field->name; field++)
            if (!field->base && Bare(field->name) == Bare(name)) return field;
    return nullptr;
}

bool IsA(const std::string& name, const std::string& other) {
    const TypeInfo *type = FindType(name), *base = FindType(other);
    return type && base && type->IsBelow(*base->type);
}

std::string ClassOf(const ValueType& reference) {
    const TypeInfo* type = FindType(reference.Type());
    return type ? type->name : "";
}

void NoteWanted(const TypeInfo& type, const Json& below);
// A node that has "wanted" already isn't looked up again, as its name counts as empty here. For a
// field that is a list of references, the rows in the node's container get the class, not the node
// itself. Either way the walk goes on below, since fields may be met at any depth.
void NoteWantedAt(const TypeInfo& type, Json node) {
    std::string name = node.Has("wanted") ? "" : NameOf(node);
    if (const FieldInfo* field = name.empty() ? nullptr : FieldNamed(type, name)) {
        const ValueType& value = *field->type;
        if (value.kind == FieldKind::Reference) node.Set("wanted", ClassOf(value));
        if (value.kind == FieldKind::List && value.element->kind == FieldKind::Reference)
            for (auto* kind : containers)
                for (Json row : node[kind].Items())
                    if (row.IsObject()) row.Set("wanted", ClassOf(*value.element));
    }
    NoteWanted(type, node);
}

// Notes at each node below which class the screen's field of that name wants there.
void NoteWanted(const TypeInfo& type, const Json& below) {
    for (auto& item : below.Items())
        if (item.IsObject()) NoteWantedAt(type, item);
    // The list in "parts" and the object in "fields" hold settings of components, not nodes, so
    // names in them mustn't be matched with the screen's fields. A single "sample" is passed over
    // too.
    for (auto& [key, value] : below.Members())
        if (value.IsList() && key != "parts")
            NoteWanted(type, value);
        else if (value.IsObject() && key != "fields" && key != "sample")
            NoteWantedAt(type, value);  // given to a part
}

// ---- One node -----------------------------------------------------------------------------------------------------

class Expansion {
public:
    explicit Expansion(Json& node) : node_(node) {}

    void Run() {
        // "inside" was left by the parent's AddChild: the container this node stands in. It is
        // empty for a root and for nodes under a plain "children".
        inside_ = Take("inside").Text();
        bool apart = Take("apart").Bool();  // the layout of its parent leaves it where it is put
        // As in a stack, it is placed by its own anchors, since InLayout is then false. "ignored"
        // below completes this.
        if (apart) inside_ = "stack";
        // PutOnPlate may empty the local copy to hand the class to the inner picture; wanted_
        // keeps the first value for MakeSlider.
        std::string wanted = wanted_ = Take("wanted").Text();
        const char* kind = KindOf(node_, true);
        if (!kind) return;
        kind_ = kind;
        if (node_["on"].IsText()) PutOnPlate(wanted);
        style_ = Take("style").Text();
        Default("offset", Take("position"));
        Json view = Take("view");
        view_ = view.Text();
        // Must come before Make, which takes the children out of their short keys; NoteWanted
        // finds them there by name.
        for (auto& name : {view_, wanted})
            if (const TypeInfo* type = FindType(name)) NoteWanted(*type, node_);
        Json givenParts = node_["parts"], givenChildren = node_["children"], fields = Take("fields");
        // Made lasting now, since Make takes the widget's key, and with it the text that may be
        // the name.
        if (std::string name = NameOf(node_); !name.empty()) node_.Set("name", name);

        // The order counts. Make and Plate fill in padding, spacing and sizes as defaults; Arrange
        // and Place then take them. MakeWanted looks at the parts made until then, and Events runs
        // before the view's part is added, so "press" doesn't go to the view's class.
        Make();
        Canvases();
        if (Json panel = Take("panel"); panel.Present()) Plate(panel.Text());
        Arrange();
        Place();
        if (!wanted.empty() && !IsA(view.Text(), wanted)) MakeWanted(wanted, givenParts);
        if (kind_ == "button" && !HasPressable()) MakeWanted(buttonClass, givenParts);
        Events();
        if (view.Present()) {
            Json part = Json::Object("type", view.Text(), "view", true);
            if (fields.IsObject()) part.Set("fields", fields);
            parts_.Add(part);
        } else if (fields.IsObject() && parts_.Count() > 0) {
            parts_[parts_.Count() - 1].Set("fields", fields);
        }

        if (apart) element_.Set("ignored", true);

        // The rectangle comes first: the other parts stand on it.
        Json parts = Json::List();
        rect_.Set("type", "UIRect");
        parts.Add(rect_);
        if (!element_.Empty()) {
            element_.Set("type", "LayoutElement");
            parts.Add(element_);
        }
        for (auto& part : parts_.Items()) parts.Add(part);
        for (auto& part : givenParts.Items()) parts.Add(part);
        node_.Set("parts", parts);
        for (auto& child : givenChildren.Items()) children_.Add(child);
        if (!children_.Empty()) node_.Set("children", children_);
        if (inside_.empty()) Default("layer", Layers::Interface);
    }

private:
    // Reads a key and removes it, so that the short form doesn't stay in the node. A second Take
    // finds nothing: whichever step asks first gets the value, as MakeList does with "spacing"
    // before Arrange. The value is copied before Remove, since the pointer goes into the node.
    Json Take(const char* key) {
        const Json* known = node_.Find(key);
        if (!known) return {};
        Json value = *known;
        node_.Remove(key);
        return value;
    }
    // The list and the caller hold the same part, so keys set on the result after this still end
    // up in the node.
    Json Part(const char* type) {
        Json part = Json::Object("type", type);
        parts_.Add(part);
        return part;
    }
    void AddChild(Json child, const char* inside) {
        child.Set("inside", inside);
        children_.Add(child);
    }
    // The first to set a key wins: what the template says, then whichever default comes first. An
    // absent theme value sets nothing, so a later default still has its chance.
    void Default(const char* key, const Json& value) {
        if (!node_.Has(key) && value.Present()) node_.Set(key, value);
    }

    // A widget without a width takes a share of the free room in its row. A "grow" of 0 on the
    // node keeps it from that, as with the button's caption.
    void GrowInRow() {
        if (inside_ == "row" && !node_.Has("width") && !node_.Has("size")) Default("grow", 1);
    }

    // ---- Widgets

    void Make() {
        Json value = Take(kind_.c_str());
        if (kind_ == "row" || kind_ == "column" || kind_ == "grid" || kind_ == "stack") {
            container_ = kind_;
            for (auto& child : value.Items()) AddChild(child, container_.c_str());
        } else if (kind_ == "text" || kind_ == "says" || kind_ == "key") {
            if (kind_ != "text") node_.Set(kind_, value);
            Text("text", style_.empty() ? "body" : style_);
            GrowInRow();
        } else if (kind_ == "button") {
            MakeButton();
        } else if (kind_ == "image" || kind_ == "icon") {
            MakePicture();
        } else if (kind_ == "rawImage") {
            Part("RawImage");
        } else if (kind_ == "touch") {
            Part("TouchPanel");
        } else if (kind_ == "chart") {
            Part("Chart");
            Default("height", 320);
        } else if (kind_ == "line") {
            Plate("line");
            // Thin across the direction of its parent: 3 wide in a row, 3 high elsewhere. A width
            // or height from the look was set by Plate and stays.
            Default(inside_ == "row" ? "width" : "height", 3);
        } else if (kind_ == "space") {
            if (value.IsNumber())
                node_.Set("size", Pair(value.Float(), value.Float()));
            else
                Default("grow", 1);
        } else if (kind_ == "slider" || kind_ == "progress") {
            MakeSlider();
        } else if (kind_ == "toggle") {
            MakeToggle();
        } else if (kind_ == "input") {
            MakeInput();
        } else if (kind_ == "dropDown") {
            MakeDropDown();
        } else if (kind_ == "scroll") {
            MakeScroll();
        } else if (kind_ == "list" || kind_ == "cells" || kind_ == "carousel") {
            MakeList();
        } else if (kind_ == "pager") {
            MakePager();
        } else if (value.Present()) {
            node_.Set(kind_, value);  // "panel" and "canvas" are read later
        }
        // A widget that hasn't laid out children itself may hold one container: {"image": "frame",
        // "row": […]} puts a row on the picture. A button with its own content gets it here too.
        // Only the first container found is used.
        if (container_.empty())
            for (auto* kind : containers)
                if (node_[kind].IsList()) {
                    container_ = kind;
                    Json list = Take(kind);
                    for (auto& child : list.Items()) AddChild(child, kind);
                    break;
                }
    }

    Json Text(const char* kind, const std::string& style) {
        Json part = Part("Label");
        Json look = Take("look");
        // The look comes first and the node's own keys are set over it. "look" is what MakeButton
        // hands to its caption in place of a style.
        part.Merge(look.Present() ? look : Theme::Look(kind, style));
        if (Json says = Take("says"); says.Present()) part.Set("text", says.Text());
        if (Json key = Take("key"); key.Present()) part.Set("key", key.Text());
        for (auto key : {"color", "overflow", "vertical", "shrinkTo", "weight", "lineSpacing"})
            if (Json value = Take(key); value.Present())
                part.Set(key, std::string_view(key) == "color" ? Json(Theme::ColorOf(value.Text()).Hex()) : value);
        if (Json align = Take("align"); align.Present()) part.Set("align", align);
        // "size" on a node is its rectangle, so the letters' size has a name of its own here and
        // becomes the label's "size".
        if (Json size = node_["fontSize"]; size.Present()) part.Set("size", size), node_.Remove("fontSize");
        return part;
    }

    void Plate(const std::string& look, float reach = 0) {
        if (!Theme::Has("panel", look)) Log::Error("the theme has no panel " + look);
        Json style = Theme::Look("panel", look);
        // These four concern the layout, not the Panel, so they move to the node as defaults for
        // Arrange and Place. A 0 in the theme counts as not given. The rest of the look goes into
        // the part.
        for (auto key : {"padding", "spacing", "width", "height"}) {
            if (Json value = style[key]; value.Present() && !(value.IsNumber() && value.Float() == 0))
                Default(key, value);
            style.Remove(key);
        }
        Json part = Part("Panel");
        part.Merge(style);
        if (reach > 0) part.Set("reach", reach);
    }

    void MakeButton() {
        std::string style = style_.empty() ? "default" : style_;
        if (!Theme::Has("button", style)) Log::Error("the theme has no button " + style);
        Json look = Theme::Look("button", style);
        if (!node_.Has("panel")) Part("Panel").Merge(look["panel"]);
        float height = look["height"].Float(80);
        if (!node_.Has("size")) Default("width", look["width"]);
        // After the default width: a button whose look has a width keeps it, and only one without
        // grows in a row.
        GrowInRow();
        if (!node_.Has("size")) {
            Default("height", height);
            // -1 stands for no wish. The button shouldn't become narrower than the look's minimum,
            // or than the look's height when it names none.
            Default("minimum", Pair(look["minimum"].Float(height), -1));
        }
        Default("padding", look["padding"]);
        Default("spacing", look["spacing"]);
        Default("align", "MiddleCenter");
        for (auto* kind : containers)
            if (node_[kind].IsList()) return;  // it brings its own content
        container_ = "row";
        Json picture = Take("icon"), caption = Take("caption"), says = Take("says");
        if (picture.Present()) {
            Json icon = Json::Object("icon", "icon", "picture", picture, "size", look["icon"].Float(44));
            if (Json color = look["iconColor"]; color.Present()) icon.Set("color", color);
            AddChild(icon, "row");
        }
        if (!caption.Present() && !says.Present()) says = look["caption"];  // a cross closes everywhere
        if (picture.Present() && !caption.Present() && !says.Present()) return;
        // Made even when there are no words and no picture. "caption" is the name MakeWanted looks
        // for when it renames this text after a Label field. The 0 for "grow" keeps Text from
        // making it spread over the row, so icon and words stay together in the middle.
        Json text = Json::Object("text", "caption", "look", look["text"], "overflow", "Free", "shrinkTo", 18);
        text.Set("grow", 0);
        if (caption.Present()) text.Set("key", caption.Text());
        if (says.Present()) text.Set("says", says);
        AddChild(text, "row");
    }

    // The picture goes onto a plate that takes its place.
    void PutOnPlate(std::string& wanted) {
        std::string look = Take("on").Text();
        // The inner picture keeps the panel's padding as a margin; the node's own padding is set
        // to 0 below, so that it isn't filled in again from the look.
        Json inner = Json::Object("at", "fill", "margin", Theme::Look("panel", look)["padding"]);
        for (const char* key : {kind_.c_str(), "picture", "color", "fillMethod", "radius", "keepAspect", "fields"})
            if (Json value = Take(key); value.Present()) inner.Set(key, value);
        if (wanted == "SceneObject" || wanted == "UIRect" || wanted == "CanvasGroup") {
            Default("name", inner[kind_]);  // a screen that shows, moves or fades it means the plate as well
            inner.Set(kind_, "");
        } else if (!wanted.empty()) {
            // The class belongs on the picture. exchange empties Run's copy, or Run would make the
            // same class on the plate as well.
            inner.Set("wanted", std::exchange(wanted, {}));
        }
        Json stack = Json::List();
        stack.Add(inner);
        node_.Set("stack", stack);
        node_.Set("panel", look);
        node_.Set("padding", 0);
        if (kind_ == "icon") Default("size", 72);
        kind_ = "stack";
    }

    void MakePicture() {
        Json part = Part("Image");
        if (Json picture = Take("picture"); picture.Present()) part.Set("sprite", picture);
        if (Json color = Take("color"); color.Present()) part.Set("color", Theme::ColorOf(color.Text()).Hex());
        // An icon doesn't catch touches, so a press on it reaches what lies under it. It keeps its
        // proportions, but the loop below can still set "keepAspect" otherwise. One that fills its
        // parent gets no size.
        if (kind_ == "icon") {
            part.Set("keepAspect", true);
            part.Set("touchTarget", false);
            part.Set("clearWhenEmpty", true);
            if (node_["at"].Text() != "fill") Default("size", 64);
        }
        for (auto key : {"fillMethod", "radius", "keepAspect"})
            if (Json value = Take(key); value.Present()) part.Set(key, value);
    }

    static bool IsOtherThanSlider(const std::string& name) {
        const TypeInfo* type = FindType(name);
        return type && !type->IsBelow(typeid(Slider));
    }
    void MakeSlider() {
        bool progress = kind_ == "progress";
        Json look = Theme::Document()[progress ? "progress" : "slider"];
        Default("height", look["height"]);
        GrowInRow();
        if (!progress) Part("TouchPanel").Set("reach", look["reach"].Float());
        // The names are those of the game's own bars, which fill it themselves.
        bool filledByItself = IsOtherThanSlider(wanted_) || IsOtherThanSlider(view_);
        bool joined = Take("joined").Bool();  // its ends touch the next one's
        Json bar = Json::Object("image", "progress", "color", Take("color").Text(look["fill"].Text("leaf")), "radius",
                                joined ? 0 : 14);
        bar.Set("stack", ListOf(Json::Object("panel", "gleam", "at", "fill")));
        // Without a Slider, the anchors show the value: PutInPlace turns a "share" of 0.4 into a
        // bar over the left 40 percent of its holder.
        if (filledByItself) bar.Set("share", Take("value").Float(1));
        Json holder = Json::Object("name", "progressHolder", "at", "fill", "margin",
                                   joined ? Edge(0, 0, 6, 6) : Edge(6, 6, 6, 6), "stack", ListOf(bar));
        Json track =
            Json::Object("name", "Track", "panel", joined ? "channel" : "inset", "at", "fill", "stack", ListOf(holder));
        if (!progress) track.Set("margin", Edge(0, 0, 16, 16));
        AddChild(track, "stack");
        if (Json label = Take("label"); label.Present()) {
            Json text = Json::Object("text", "valueLabel", "style", "bar", "at", "fill", "overflow", "Free");
            text.Merge(label);
            AddChild(text, "stack");
        }
        if (filledByItself) return;
        Json part = Part("Slider");
        part.Set("fill", "./Track/progressHolder/progress");
        if (progress) {
            part.Set("interactable", false);
        } else {
            float size = look["handle"].Float(52);
            Json knob = Json::Object("name", "Knob", "panel", "medal", "at", "center", "size", size);
            // The rail ends half a knob before each side: with a handle of 52 that is 26, so a
            // knob centred on the rail's end doesn't stand out.
            AddChild(Json::Object("name", "Rail", "at", "fill", "margin", Edge(size / 2, size / 2, 0, 0), "stack",
                                  ListOf(knob)),
                     "stack");
            part.Set("handle", "./Rail/Knob");
        }
        // On a node "minimum" is the least size for the layout, so the range has longer names
        // here, which become the Slider's "minimum" and "maximum".
        for (auto key : {"value", "minimumValue", "maximumValue", "wholeNumbers", "changed"})
            if (Json value = Take(key); value.Present())
                part.Set(std::string_view(key) == "minimumValue"   ? "minimum"
                         : std::string_view(key) == "maximumValue" ? "maximum"
                                                                   : key,
                         value);
    }

    void MakeToggle() {
        Json look = Theme::Document()["toggle"];
        float size = look["height"].Float(56);
        Json says = Take("says"), key = Take("key"), caption = Take("caption");
        Default("height", size);
        Part("TouchPanel").Set("reach", look["reach"].Float());
        Json part = Part("Toggle");
        // Both faces are found by path, so "Box", "Check" and "Uncheck" must keep the names used
        // below.
        part.Set("check", "./Box/Check");
        for (auto name : {"on", "changed"})
            if (Json value = Take(name); value.Present()) part.Set(name, value);
        container_ = "row";
        Default("spacing", 16);
        if (style_ == "switch") {
            part.Set("uncheck", "./Box/Uncheck");
            // With a size of 56 the knob is 44 and stands 6 from the side, which leaves 6 above
            // and below as well. The box is 1.8 times as wide as high, here 100.8.
            auto knob = [&](const char* side, float shift) {
                return ListOf(Json::Object("panel", "knob", "at", side, "size", size - 12, "offset", Pair(shift, 0)));
            };
            Json both = Json::List();
            both.Add(Json::Object("name", "Check", "panel", "switchOn", "at", "fill", "stack", knob("right", -6)));
            both.Add(Json::Object("name", "Uncheck", "panel", "inset", "at", "fill", "stack", knob("left", 6)));
            AddChild(Json::Object("name", "Box", "size", Pair(size * 1.8f, size), "stack", both), "row");
        } else {
            Json mark =
                Json::Object("icon", "Check", "picture", "check-mark", "color", "leaf", "at", "fill", "margin", 8);
            Json box = Json::Object("name", "Box", "panel", "inset", "size", size, "padding", 0, "stack", ListOf(mark));
            AddChild(box, "row");
        }
        if (!says.Present() && !key.Present() && !caption.Present()) return;
        Json text = Json::Object("text", "caption");
        if (says.Present()) text.Set("says", says);
        if (key.Present() || caption.Present()) text.Set("key", key.Present() ? key : caption);
        AddChild(text, "row");
    }

    void MakeInput() {
        Default("height", Theme::Document()["input"]["height"]);
        GrowInRow();
        Plate("inset", Theme::Number("input.reach"));
        // The texts stand by margins of their own, so the padding that Plate took from the look is
        // dropped, as is one written on the node.
        node_.Remove("padding");
        Json hint = Take("hint"),
             text = Json::Object("text", "Text", "style", "input", "at", "fill", "margin", Edge(24, 24, 4, 4));
        text.Set("overflow", "Free");
        Json placeholder = Json::Object("text", "Hint", "style", "hint", "at", "fill", "margin", Edge(24, 24, 4, 4));
        if (hint.Present()) placeholder.Set("key", hint);
        if (Json says = Take("says"); says.Present()) placeholder.Set("says", says);
        AddChild(text, "stack");
        AddChild(placeholder, "stack");
        // The text is free to become longer than the field; the mask cuts it off there.
        Part("Mask");
        Json part = Part("TextInput");
        part.Set("label", "./Text");
        part.Set("placeholder", "./Hint");
        for (auto key : {"limit", "readOnly", "multiline", "changed", "submitted", "ended"})
            if (Json value = Take(key); value.Present()) part.Set(key, value);
        if (Json value = Take("accepts"); value.Present()) part.Set("kind", value);
    }

    void MakeDropDown() {
        Default("height", Theme::Document()["input"]["height"]);
        GrowInRow();
        Plate("card", Theme::Number("input.reach"));
        node_.Remove("padding");
        // The right margin of 70 keeps the words off the arrow, which is 30 wide and stands 22
        // from the side, so it ends at 52.
        AddChild(Json::Object("text", "Caption", "at", "fill", "margin", Edge(24, 70, 4, 4)), "stack");
        Json arrow =
            Json::Object("icon", "Arrow", "picture", "plain-arrow", "size", 30, "at", "right", "color", "gold");
        arrow.Set("offset", Pair(-22, 0));
        AddChild(arrow, "stack");
        Json part = Part("DropDown");
        part.Set("caption", "./Caption");
        Json options = Json::List(), given = Take("options");
        for (auto& option : given.Items()) options.Add(option.IsText() ? Json::Object("text", option) : option);
        part.Set("options", options);
        for (auto key : {"index", "changed"})
            if (Json value = Take(key); value.Present()) part.Set(key, value);
    }

    // The node is the view; what it holds goes into a content that grows with it.
    Json Scroller(bool horizontal) {
        Part("TouchPanel");
        Json mask = Part("Mask");
        // Rounded like the panel, or content would show over its corners. Run takes "panel" only
        // after Make, so it can still be read here.
        if (Json look = Theme::Look("panel", node_["panel"].Text()); look.Has("radius"))
            mask.Set("radius", look["radius"]);
        Json scroll = Part("ScrollView");
        scroll.Set("content", "./Content");
        scroll.Set("horizontal", horizontal);
        scroll.Set("vertical", !horizontal);
        scroll.Set("passesOn", true);
        if (Json upTo = Take("upTo"); upTo.Present()) {
            scroll.Set("upTo", upTo);
            return Json::Object("name", "Content", "at", "fill top");
        }
        if (Json changed = Take("changed"); changed.Present()) scroll.Set("changed", changed);
        // Outside a stack, a view without a height takes the free room; the least height of 160
        // keeps a vertical one from shrinking to nothing between full neighbours.
        if (!node_.Has("height") && !node_.Has("size") && inside_ != "stack") {
            Default("grow", 1);
            if (!horizontal) Default("minimum", Pair(-1, 160));
        }
        Json content = Json::Object("name", "Content");
        content.Set("at", horizontal ? "fill left" : "fill top");
        return content;
    }

    void MakeScroll() {
        bool horizontal = Take("horizontal").Bool(node_["row"].IsList());
        Json content = Scroller(horizontal);
        // Moved to the content, and out of the node, or Make would afterwards lay out the view
        // itself with them.
        for (auto* kind : containers)
            if (node_[kind].IsList()) content.Set(kind, Take(kind));
        for (auto key : {"spacing", "padding", "align", "expand", "columns", "cell"})
            if (Json value = Take(key); value.Present()) content.Set(key, value);
        // The content is as long as what it holds along the way it scrolls; FitContent reads this.
        // A stack has no layout to give such a length.
        if (!content.Has("stack")) content.Set("fit", horizontal ? "width" : "height");
        AddChild(content, "stack");
    }

    void MakeList() {
        // One sample, or one for each kind of row.
        Json sample = Take("sample"), samples = sample.IsList() ? sample : ListOf(sample);
        bool horizontal = Take("horizontal").Bool();
        std::string name;
        for (Json each : samples.Items()) {
            if (!each.IsObject()) continue;
            std::string own = NameOf(each);
            if (own.empty()) each.Set("name", own = "Sample" + (name.empty() ? "" : std::to_string(samples.Count())));
            if (name.empty()) name = own;
            each.Set("active", false);
            const char* place = kind_ == "carousel" ? "center" : horizontal ? "fill left" : "fill top";
            if (!each.Has("at") && (horizontal || !each.Has("width"))) each.Set("at", place);
        }
        const char* type = kind_ == "list" ? "RecyclingList" : kind_ == "cells" ? "CellList" : "Carousel";
        if (kind_ == "carousel") {
            Part("TouchPanel");
            Part("Mask");
            if (sample.IsObject()) AddChild(sample, "stack");
        } else {
            Json content = Scroller(horizontal);
            // All samples lie in the content, but only the first becomes the "row" or "cell"
            // below; a list can ask for the others by name, as NewRow does.
            content.Set("stack", name.empty() ? Json::List() : samples);
            AddChild(content, "stack");
        }
        Json part = Part(type);
        part.Set("horizontal", horizontal);
        if (kind_ == "carousel") part.Remove("horizontal");
        if (Json cell = kind_ == "list" ? Take("cell") : Json(); cell.Present()) part.Set("cellWidth", cell);
        const char* field = kind_ == "list" ? "row" : "cell";
        if (!name.empty()) part.Set(field, (kind_ == "carousel" ? "./" : "./Content/") + name);
        if (sample.IsText()) part.Set(field, sample);
        for (auto key : {"spacing", "columns", "padding", "snaps", "cellSize", "cellPart", "loops"})
            if (Json value = Take(key); value.Present()) part.Set(key, value);
        if (kind_ != "list") part.Remove("padding");
    }

    void MakePager() {
        Part("TouchPanel");
        Part("Mask");
        Json part = Part("Pager"), pages = Take("pages");
        part.Set("content", "./Pages");
        AddChild(Json::Object("name", "Pages", "at", "fill", "stack", pages.IsList() ? pages : Json::List()), "stack");
        for (auto key : {"vertical", "seconds", "changed", "spacing"})
            if (Json value = Take(key); value.Present()) part.Set(key, value);
        Default("grow", 1);
    }

    static Json Edge(float left, float right, float top, float bottom) {
        return Json::Object("left", left, "right", right, "top", top, "bottom", bottom);
    }

    // ---- Around the widget

    void Canvases() {
        if (Json canvas = Take("canvas"); canvas.Present()) {
            Json part = Part("Canvas");
            if (canvas.IsText()) part.Set("space", canvas);
            if (canvas.IsNumber()) {
                part.Set("order", canvas);
                part.Set("sortsItself", true);
            }
            if (canvas.IsObject()) part.Merge(canvas);
            if (Json reference = Take("reference"); reference.Present()) {
                Json scaler = Part("CanvasScaler");
                scaler.Set("reference", reference);
                if (Json match = Take("match"); match.Present()) scaler.Set("match", match);
            }
        }
        Json alpha = Take("alpha"), group = Take("group");
        if (alpha.Present() || group.Present()) {
            Json part = Part("CanvasGroup");
            if (group.IsObject()) part.Merge(group);
            if (alpha.Present()) part.Set("alpha", alpha);
        }
        if (Json mask = Take("mask"); mask.Present()) {
            Json part = Part("Mask");
            if (mask.IsNumber()) part.Set("radius", mask);
        }
    }

    void Arrange() {
        Json padding = Take("padding"), spacing = Take("spacing"), align = Take("align"), expand = Take("expand");
        Json columns = Take("columns"), rows = Take("rows"), cell = Take("cell");
        if (container_ == "row" || container_ == "column") {
            bool row = container_ == "row";
            Json part = Part(!row ? "ColumnLayout" : Take("turns").Bool() ? "TurningRow" : "RowLayout");
            part.Set("spacing", spacing.Present() ? spacing : Json(Theme::Number("spacing.normal", 16)));
            if (padding.Present()) part.Set("padding", padding);
            // Without a word about it, a column stretches its children to its width and a row
            // leaves their heights alone. An "align" on a column ends the stretching, unless
            // "expand" asks for it.
            part.Set("alignment", align.Present() ? align : Json(row ? "MiddleLeft" : "UpperCenter"));
            // "expand": the children are as high as the row, or as wide as the column.
            part.Set(row ? "expandHeight" : "expandWidth", expand.Bool(!row && align.IsNone()));
        } else if (container_ == "grid") {
            Json part = Part(expand.Bool() ? "FillingGrid" : "GridLayout");
            if (spacing.IsNumber()) spacing = Pair(spacing.Float(), spacing.Float());
            part.Set("spacing", spacing.Present() ? spacing : Pair(16, 16));
            if (padding.Present()) part.Set("padding", padding);
            if (align.Present()) part.Set("alignment", align);
            if (columns.Present()) part.Set("columns", columns);
            if (rows.Present()) part.Set("rows", rows);
            if (cell.IsNumber()) cell = Pair(cell.Float(), cell.Float());
            if (cell.Present()) part.Set("cellSize", cell);
        }
    }

    void Place() {
        Json size = Take("size"), width = Take("width"), height = Take("height");
        // -1 is "not given" all through Place. A "size" is read first, then "width" and "height"
        // go over it: size 80 with width 200 is 200 by 80.
        Vector2 wish{-1, -1};
        if (size.IsNumber()) wish = {size.Float(), size.Float()};
        if (size.IsList()) wish = {size[0].Float(), size[1].Float()};
        if (width.Present()) wish.x = width.Float();
        if (height.Present()) wish.y = height.Float();
        TellLayout(wish, size.Present(), width.Present());
        PutInPlace(wish);
        if (Take("safe").Bool()) Part("SafeArea");
        if (Json aspect = Take("aspect"); aspect.Present()) {  // width : height
            Json part = Part("AspectFitter");
            part.Set("mode", "WidthControlsHeight");
            part.Set("ratio", aspect);
        }
    }

    bool InLayout() const { return inside_ == "row" || inside_ == "column"; }

    // What it would like of the row or column that it stands in.
    void TellLayout(Vector2 wish, bool sized, bool wide) {
        Json minimum = Take("minimum"), grow = Take("grow");
        if (InLayout() && (wish.x >= 0 || wish.y >= 0)) element_.Set("preferred", ToJson(wish));
        Vector2 least{-1, -1};
        if (minimum.IsNumber()) least = {minimum.Float(), -1};
        if (minimum.IsList()) least = {minimum[0].Float(), minimum[1].Float()};
        // What was given a size keeps it when there is little room.
        if (sized) least = Max(least, wish);
        // Along the parent's direction a given size is also the least one: 80 high in a column
        // isn't pressed below 80. Across it, the size stays a mere preference unless it came as
        // "size".
        if (wish.y >= 0 && inside_ == "column") least.y = std::max(least.y, wish.y);
        if (wide && inside_ == "row") least.x = std::max(least.x, wish.x);
        if (least.x >= 0 || least.y >= 0) element_.Set("minimum", ToJson(least));
        Vector2 growth{-1, -1};
        if (grow.IsNumber()) (inside_ == "row" ? growth.x : growth.y) = grow.Float();
        if (grow.IsList()) growth = {grow[0].Float(), grow[1].Float()};
        if (wish.x >= 0 && growth.x < 0) growth.x = 0;  // it keeps its width
        if (wish.y >= 0 && growth.y < 0 && inside_ == "column") growth.y = 0;
        if (InLayout() && (growth.x >= 0 || growth.y >= 0)) element_.Set("flexible", ToJson(growth));
    }

    // Where it stands in its parent when no layout moves it.
    void PutInPlace(Vector2 wish) {
        Json at = Take("at"), offset = Take("offset"), margin = Take("margin"), pivot = Take("pivot"),
             share = Take("share");
        // Words may be combined, as each is searched for by itself. In a row, column or grid, or
        // with a width, the default is "center"; otherwise it fills its parent.
        std::string place = ToLower(at.Text(InLayout() || inside_ == "grid" || wish.x >= 0 ? "center" : "fill"));
        Vector2 min{0.5f, 0.5f}, max{0.5f, 0.5f};
        auto side = [&](const char* name) { return Contains(place, name); };
        if (side("left")) min.x = max.x = 0;
        if (side("right")) min.x = max.x = 1;
        if (side("top")) min.y = max.y = 1;
        if (side("bottom")) min.y = max.y = 0;
        if (at.IsList()) ReadInto(min, at), max = min;
        Vector2 stand = min;
        // "fill" with a side fills only the other direction: "fill top" spans the width and hangs
        // at the top edge, "fill left" spans the height.
        bool fillX = side("fill") && !side("left") && !side("right"),
             fillY = side("fill") && !side("top") && !side("bottom");
        if (fillX) min.x = 0, max.x = 1, stand.x = 0.5f;
        if (fillY) min.y = 0, max.y = 1, stand.y = 0.5f;
        if (share.Present() && fillX) max.x = Clamp01(share.Float()), stand.x = 0;
        if (pivot.Present()) ReadInto(stand, pivot);
        FitContent(wish, fillX, fillY);

        Edges edges;
        ReadInto(edges, margin);
        Vector2 extent{wish.x >= 0 ? wish.x : 200, wish.y >= 0 ? wish.y : 60}, position, shift;
        if (side("fill") && wish.x < 0) extent.x = 0;
        if (side("fill") && wish.y < 0) extent.y = 0;
        // Between two anchors the size is the difference from their span. The drop-down's caption,
        // with 24 left and 70 right, gets -94.
        if (fillX) extent.x = -edges.left - edges.right;
        if (fillY) extent.y = -edges.top - edges.bottom;
        // The pivot's way from its place between the anchors: the same caption gives 24 * 0.5 - 70
        // * 0.5 = -23, the middle between its margins. At one side the margin leads inwards, so it
        // is negative from the right.
        position.x = fillX            ? edges.left * (1 - stand.x) - edges.right * stand.x
                     : stand.x < 0.5f ? edges.left
                     : stand.x > 0.5f ? -edges.right
                                      : 0;
        position.y = fillY            ? edges.bottom * (1 - stand.y) - edges.top * stand.y
                     : stand.y < 0.5f ? edges.bottom
                     : stand.y > 0.5f ? -edges.top
                                      : 0;
        ReadInto(shift, offset);
        rect_.Set("anchorMin", ToJson(min));
        rect_.Set("anchorMax", ToJson(max));
        rect_.Set("pivot", ToJson(stand));
        rect_.Set("size", ToJson(extent));
        rect_.Set("position", ToJson(position + shift));
        if (Json depth = Take("depth"); depth.Present()) rect_.Set("depth", depth);
    }

    // What is put somewhere without a size is as large as its content.
    void FitContent(Vector2 wish, bool fillX, bool fillY) {
        Json fit = Take("fit");
        // Containers and labels that no layout sizes fit their content unasked, but only along
        // directions neither given nor filled: a row at "top left" fits both, a column at "fill
        // top" only its height. A written "fit" decides alone.
        bool grows = (container_ == "row" || container_ == "column" || container_ == "grid" || HasPart("Label")) &&
                     !InLayout() && inside_ != "grid";
        std::string axes = fit.Text();
        if (grows && fit.IsNone())
            axes = std::string(wish.x < 0 && !fillX ? "width " : "") + (wish.y < 0 && !fillY ? "height" : "");
        if (!Contains(axes, "width") && !Contains(axes, "height")) return;
        Json part = Part("ContentFitter");
        if (Contains(axes, "width")) part.Set("width", "Preferred");
        if (Contains(axes, "height")) part.Set("height", "Preferred");
    }

    // ---- The screen's own classes

    // One that stands among the node's own parts is the one that is wanted.
    void MakeWanted(const std::string& name, Json given) {
        const TypeInfo* wanted = FindType(name);
        // Nothing to add for a class that is unknown or can't be made, for what isn't a component,
        // or for UIRect, which Run adds itself.
        if (!wanted || !wanted->make || !wanted->IsBelow(typeid(Component)) || *wanted->type == typeid(UIRect)) return;
        for (Json part : parts_.Items()) {
            const TypeInfo* known = FindType(part["type"].Text());
            if (!known) continue;
            if (known->IsBelow(*wanted->type)) return;
            if (wanted->IsBelow(*known->type)) {  // a better one of the same kind
                // Only the type changes: the paths and values set so far stay, so a class below
                // TextInput still has its "label" and "placeholder".
                part.Set("type", wanted->name);
                return;
            }
        }
        // What stands on a widget finds its group there, and its first text is the widget's caption.
        Json part = Json::Object("type", wanted->name);
        bool isGiven = false;
        // A given part is filled in where it stands; Run adds givenParts itself, so it must not go
        // into parts_ too.
        for (Json own : given.Items())
            if (!isGiven && IsA(own["type"].Text(), name)) part = own, isGiven = true;
        if (!isGiven && *wanted->type == typeid(Image)) part.Set("clearWhenEmpty", true);  // a plain container
        bool captioned = false;
        List<const TypeInfo*> classes;
        // Bases first, so that the first Label field, which names the caption, is the one declared
        // highest up.
        for (auto info = wanted; info; info = info->base) classes.Insert(0, info);
        for (auto* info : classes)
            for (auto field = info->fields; field && field->name; field++) {
                if (field->base || field->type->kind != FieldKind::Reference) continue;
                if (field->type->Type() == typeid(CanvasGroup)) {
                    // A reference that the template gives stays; otherwise "self" is set, and the
                    // node gets a CanvasGroup if none was made.
                    if (!part.Has(field->key)) part.Set(field->key, "self");
                    if (!HasPart("CanvasGroup")) Part("CanvasGroup");
                } else if (field->type->Type() == typeid(Label) && !captioned && kind_ == "button") {
                    captioned = true;
                    // With a first Label field "_price", the text made by MakeButton is renamed to
                    // "price", so node and field agree.
                    for (Json child : children_.Items())
                        if (child["text"].Text() == "caption") child.Set("text", Bare(field->name));
                }
            }
        if (!isGiven) parts_.Add(part);
    }

    // Some class must answer the finger: the screen's own, or else the usual one.
    bool HasPressable() {
        for (auto& part : parts_.Items())
            if (const TypeInfo* type = FindType(part["type"].Text()); type && CanBePressed(*type)) return true;
        return false;
    }

    // Compares the written name, not the class: a part that MakeWanted turned into a derived class
    // no longer answers to the old one.
    bool HasPart(std::string_view type) {
        for (auto& part : parts_.Items())
            if (part["type"].Text() == type) return true;
        return false;
    }

    // "press" and the like go to the part that knows them; a class of the game may call its first event list as it
    // likes.
    void Events() {
        for (auto key : {"press", "lockedPress", "down", "up"}) {
            Json value = Take(key);
            if (!value.Present()) continue;
            Json first;
            std::string name;
            for (Json part : parts_.Items()) {
                const TypeInfo* type = FindType(part["type"].Text());
                if (!type) continue;
                // No break: of several parts that know the key, the last gets it, also over a part
                // chosen below for its first event list.
                if (type->FindField(key)) first = part, name = key;
                // The fallback goes from the class itself up to its bases and takes the first
                // EventList, but not for classes below UIPart. So "press" can end in a game
                // class's list "_bought" when nothing has a field "press".
                for (auto info = type; info && !type->IsBelow(typeid(UIPart)) && name.empty(); info = info->base)
                    for (auto field = info->fields; field && field->name && name.empty(); field++)
                        if (!field->base && field->type->Type() == typeid(EventList)) first = part, name = field->key;
            }
            if (name.empty()) {
                first = Part("PressArea");
                name = key;
                // The area hears of a press only when something on the object catches touches;
                // without a panel, picture or touch panel, one is added.
                if (!HasPart("Panel") && !HasPart("Image") && !HasPart("TouchPanel")) Part("TouchPanel");
            }
            first.Set(name, value);
        }
    }

    Json& node_;
    // inside_ is the container of the parent, container_ that of the node itself: the first
    // decides how the node is placed, the second how its children are.
    std::string kind_, inside_, style_, container_, wanted_, view_;
    Json parts_ = Json::List(), children_ = Json::List(), rect_ = Json::Object(), element_ = Json::Object();
};

void Expand(Json& node) { Expansion(node).Run(); }

AT_START { Templates::AddShortForm(Expand); };
}  // namespace
}  // namespace engine
