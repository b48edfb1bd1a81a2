/*
 * Turns JSON node trees into SceneObject trees and keeps those made from content as samples to be
 * copied. SceneBuilder works in two passes: BuildNode makes the whole tree and notes each
 * component's fields, then FillParts reads them, so that a reference may name a node that stands
 * later in the document. References left empty are bound to nodes named like the field, and view
 * components get default widgets for the rest. Errors gather in a Report, which is logged for
 * ordinary builds and returned by Check. Short forms, asset sources, default makers and checks
 * come in through the Add functions and are shared by all builds.
 */
#include "engine/scene/Templates.h"

#include <map>
#include <unordered_map>

#include "base/Guard.h"
#include "base/Log.h"
#include "engine/content/Content.h"
#include "engine/scene/TemplateParts.h"

namespace engine {
FIELDS(SceneObject, name, tag)

namespace {
// A null entry is a template that is being built or has failed. std::less<> lets Find look up a
// string_view without making a string of it.
auto& samples = *new std::map<std::string, SceneObject*, std::less<>>;  // outlives whoever copies them at the end

// Others add these before main, so they are made when the first one comes.
struct Additions {
    std::vector<std::function<void(Json&)>> shortForms;
    std::vector<std::function<Ptr<Referable>(const std::string&, const std::type_info&)>> assetSources;
    std::vector<std::pair<const std::type_info*, Templates::DefaultMaker>> defaultMakers;
    std::vector<std::function<std::string(Ptr<const SceneObject>)>> checks;
};
Additions& Added() {
    static Additions added;
    return added;
}

// Leading underscores don't count on either side, so "_title" fits "title" and "__title". Case
// does count.
bool SameName(std::string_view field, std::string_view node) {
    while (!field.empty() && field[0] == '_') field.remove_prefix(1);
    while (!node.empty() && node[0] == '_') node.remove_prefix(1);
    return field == node;
}

// Whether one of the object's own components has a reference of that name.
bool Wants(Ptr<const SceneObject> object, std::string_view name) {
    for (auto* component : object->Components())
        for (auto* info = FindType(typeid(*component)); info; info = info->base)
            for (auto* field = info->fields; field && field->name; field++) {
                // Entries with `base` set are passed over; the loop over info->base comes to the
                // inherited fields by itself.
                if (field->base || !SameName(field->name, name)) continue;
                // A list of references counts like a single one, so the type to test is that of
                // its elements.
                const ValueType* type = field->type->kind == FieldKind::List ? field->type->element : field->type;
                if (type && type->kind == FieldKind::Reference) return true;
            }
    return false;
}

// The first node of that name, but for those that belong to somebody in between: a screen doesn't take the title of one
// of its rows.
Ptr<SceneObject> FindNamedLike(std::string_view field, Ptr<const SceneObject> below) {
    for (auto* child : below->RawChildren()) {
        if (SameName(field, child->name)) return child;
        // A match inside a child is dropped when the child has a reference of that name itself,
        // and the search goes on with the next sibling. The search goes deep first: a match far
        // below the first child wins over a direct second child.
        if (Ptr<SceneObject> found = FindNamedLike(field, child); found && !Wants(child, field)) return found;
    }
    return nullptr;
}

// The object itself, or its component of that type.
Ptr<Referable> PartOf(Ptr<SceneObject> object, const std::type_info& wanted) {
    // A plain Referable is content with the object, so components are searched just for more exact
    // types. A null object gives null, which lets callers pass on the result of a search untested.
    if (!object || wanted == typeid(SceneObject) || wanted == typeid(Referable)) return object;
    for (auto* component : object->Components())
        if (CastTo(wanted, component)) return component;
    return nullptr;
}
}  // namespace

// Fills the component's empty references with the nodes below it that are named like them.
static void BindByName(Ptr<Component> component, const Json& given);

// One builder serves one Build, since parts_, whole_ and read_ belong to a single tree. The report
// is held by reference and must outlive the builder.
class SceneBuilder {
public:
    SceneBuilder(std::string_view place, Templates::Report& report) : place_(place), report_(report) {}

    // Points into place_ of the builder at work, so it holds just during Build; Work puts the
    // outer one back, also when an exception leaves.
    static inline std::string_view inWork;

    Ptr<SceneObject> Build(const Json& node) {
        struct Work {  // a template may ask for others while it is built
            std::string_view before = inWork;
            ~Work() { inWork = before; }
        } work;
        inWork = place_;
        try {
            root_ = BuildNode(TemplateParts::Fill(node, {}), nullptr, nullptr);
            FillParts();
        } catch (...) {
            // The caller gets no pointer when this throws, so the half-built tree is freed here.
            // whole_ is still null if no object was made yet, which delete accepts.
            delete whole_;
            throw;
        }
        return whole_;
    }

    void FillParts() {
        // The three loops must stay apart and in this order. Given values go in first, names fill
        // what is empty after that, and defaults come last; a widget made earlier could otherwise
        // be found by name for another part.
        for (auto& part : parts_) Fill(part);
        for (auto& part : parts_) BindByName(part.component, part.fields);
        for (auto& part : parts_)
            if (part.isView && !part.fields["rest"].IsNull()) {  // "rest": null, the template is all there is
                std::vector<std::string> fields;
                Templates::FillDefaults(part.component, &fields, part.fields);
                for (auto& field : fields) report_.defaults.push_back(place_ + ": " + field);
            }
    }

    // Asks each check about the object and then about those below it. Check calls it after Build,
    // when references are already filled; ordinary builds leave it out.
    void Look(Ptr<const SceneObject> object) {
        for (auto& check : Added().checks)
            if (std::string wrong = check(object); !wrong.empty()) Complain(object, wrong);
        for (auto* child : object->RawChildren()) Look(child);
    }

private:
    struct Part {
        Ptr<Component> component;
        const TypeInfo* type;
        // Kept after reading, because the later passes must tell a field that was written as null
        // from one that was left out.
        Json fields;
        bool isView;
        Ptr<SceneObject> root;  // of the document that it stands in
    };

    // The path runs from the top of the whole tree: an unknown key "colour" on Title within Panel
    // within Shop gives "ui/Shop: Shop/Panel/Title: unknown key colour".
    void Complain(Ptr<const SceneObject> object, const std::string& what) {
        std::string path = object->name;
        for (auto above = object->Parent(); above; above = above->Parent()) path = above->name + "/" + path;
        report_.errors.push_back(place_ + ": " + path + ": " + what);
    }

    // What the node's template says, with the node's own words.
    Json Include(const Json& node, const std::string& path) {
        // Creates an empty entry on the first request; Present() tells below whether the file was
        // read already. References into an unordered_map stay valid when others are added.
        Json& part = read_[path];
        // Fifty templates may lie around one node; the next is taken as a sign of a loop. Without
        // this bound a template that includes itself would recurse without end.
        if (included_ == 50 || (!part.Present() && !Content::Has(path + ".json"))) {
            report_.errors.push_back(place_ + (included_ == 50 ? ": it holds itself: " : ": there is no template ") +
                                     path);
            // The node's own keys are dropped along with the template, since just this empty
            // object comes back.
            return Json::Object();
        }
        if (!part.Present()) part = Templates::ReadContent(path + ".json");
        return TemplateParts::Fill(part, node);
    }

    // Makes the object and all below it, but leaves component fields to FillParts. `root` is the
    // top object of the document that the node stands in; null makes this object the root.
    Ptr<SceneObject> BuildNode(Json node, Ptr<SceneObject> parent, Ptr<SceneObject> root) {
        int before = included_;
        // A template may itself rest on another, hence the loop. Clearing root makes this object
        // the top of its own document, so names used in the template are looked up there first and
        // not in the screen around it.
        for (std::string path; !(path = TemplateParts::PathOf(node)).empty(); root = nullptr, included_++)
            node = Include(node, path);
        // Short forms run in the order they were added, after the template is merged in, so they
        // see its keys as well. Their own keys must be gone afterwards, or ReadNode reports them
        // as unknown.
        for (auto& expand : Added().shortForms) expand(node);
        Ptr<SceneObject> object = new SceneObject;
        if (!root) root = object;
        object->number_ = ++lastNumber;
        object->parent_ = parent;
        if (parent) {
            parent->children_.push_back(object);
            // Inherited before ReadNode runs: under a parent on layer 5 a child without a "layer"
            // key gets 5, and one with the key replaces it.
            object->layer_ = parent->layer_;
        } else {
            whole_ = object;
        }
        // Read ahead of the other keys so that Complain can already name the object.
        if (node.Has("name")) object->name = node["name"].Text();
        ReadNode(object, node);
        for (auto& part : node["parts"].Items()) AddPart(object, part, root);
        for (auto& child : node["children"].Items()) BuildNode(child, object, root);
        // Back to the count before this node, so that fifty siblings with a template each aren't
        // mistaken for fifty nested ones.
        included_ = before;
        return object;
    }

    void ReadNode(Ptr<SceneObject> object, const Json& node) {
        for (auto& [key, value] : node.Members()) {
            // These are handled by BuildNode, apart from "about", which is accepted and has no
            // effect.
            if (key == "name" || key == "parts" || key == "children" || key == "template" || key == "about") continue;
            if (key == "tag") {
                object->tag = value.Text();
            } else if (key == "layer") {
                // A layer is given by name or as a number from 0 to 31. The fallback -1 leads to
                // the error below, and the object then keeps its inherited layer.
                int layer = value.IsText() ? Layers::Find(value.Text()) : value.Int(-1);
                if (layer < 0 || layer > 31)
                    Complain(object, "unknown layer " + value.Text());
                else
                    object->layer_ = layer;
            } else if (key == "active") {
                object->selfActive_ = value.Bool(true);
            } else if (key == "position") {
                ReadInto(object->position_, value);
            } else if (key == "rotation") {
                ReadInto(object->rotation_, value);
            } else if (key == "scale") {
                // A single number scales all axes alike: 2 gives (2, 2, 2).
                if (value.IsNumber())
                    object->scale_ = Vector3::One * value.Float();
                else
                    ReadInto(object->scale_, value);
            } else {
                Complain(object, "unknown key " + key);
            }
        }
    }

    void AddPart(Ptr<SceneObject> object, const Json& part, Ptr<SceneObject> root) {
        const TypeInfo* type = FindType(part["type"].Text());
        // The type must be known, able to be made and a component. Otherwise the part is left out
        // with an error and the node goes on without it.
        if (!type || !type->make || !type->IsBelow(typeid(Component))) {
            Complain(object, "unknown type " + part["type"].Text());
            return;
        }
        // "fields" holds names that would clash with "type" or "view": { "type": "X", "fields": {
        // "type": "big" } } gives X a field "type" of "big". If the type has a field called
        // "fields" of its own, the key is an ordinary value.
        Json fields = Json::Object(), apart = type->FindField("fields") ? Json() : part["fields"];
        for (auto& [key, value] : part.Members())
            if (key != "type" && key != "view" && !(key == "fields" && apart.IsObject())) fields.Set(key, value);
        // Set after the others, so that a key given in both places takes the value from "fields".
        for (auto& [key, value] : apart.Members()) fields.Set(key, value);
        parts_.push_back({object->Add(*type), type, fields, part["view"].Bool(), root});
    }

    void Fill(Part& part) {
        Ptr<SceneObject> object = part.component->Object();
        // FindInTree reads root_, and parts of different templates lie mixed in one list, so it is
        // set anew for each part.
        root_ = part.root;
        std::vector<std::string> wrong;
        Reading reading;
        reading.errors = &wrong;
        reading.resolve = [&](const Json& value, const std::type_info& wanted) {
            Ptr<Referable> found = Resolve(object, value, wanted);
            // Null and an empty text mean "none" on purpose and raise no error; any other value
            // that leads nowhere does.
            if (!found && !value.IsNull() && !(value.IsText() && value.RawText().empty()))
                Complain(object, "nothing of the wanted type is called " + value.Write());
            return found;
        };
        for (auto& [key, value] : part.fields.Members()) {
            // "rest" and "enabled" are words for the builder and not fields of the type, so they
            // are kept from the check for unknown fields.
            if (key == "rest") continue;
            if (key == "enabled")
                part.component->enabled_ = value.Bool(true);
            else if (!part.type->FindField(key))
                Complain(object, std::string(part.type->name) + " has no field " + key);
        }
        Guard(place_, [&] { ReadRecord(*part.type, CastTo(*part.type->type, part.component), part.fields, reading); });
        // Drops the first two characters of each line, so a line must have at least two.
        for (auto& line : wrong) Complain(object, line.substr(2));
    }

    Ptr<Referable> Resolve(Ptr<SceneObject> from, const Json& value, const std::type_info& wanted) {
        if (value.IsObject()) {
            // The nearest component that knows the operation; the object itself first.
            std::string operation = value["operation"].Text();
            // Climbs from the object to the top of the whole tree, beyond the template's own root,
            // so a button in a template can call an operation of the screen around it.
            for (auto object = from; object; object = object->Parent())
                for (auto* component : object->Components())
                    if (const TypeInfo* type = FindType(typeid(*component)))
                        if (FindOperation(*type, operation)) return component;
            return nullptr;
        }
        std::string name = value.Text();
        if (name.empty()) return nullptr;
        if (name == "self") return PartOf(from, wanted);
        // Looks below its own object alone; there is no fallback to the rest of the tree or to
        // assets.
        if (name.starts_with("./")) return PartOf(from->FindChild(name.substr(2)), wanted);
        if (Ptr<Referable> found = FindInTree(from, name, wanted)) return found;
        // The whole text is tried as a node name first. Then "tabs.UITabs" is split at its last
        // dot and a node "tabs" with a UITabs is sought, whatever type the field wants.
        size_t dot = name.rfind('.');
        if (dot != name.npos)
            if (const TypeInfo* type = FindType(name.substr(dot + 1)))
                if (Ptr<Referable> found = FindInTree(from, name.substr(0, dot), *type->type)) return found;
        // Assets come last, so a fitting node hides an asset of the same key.
        return Templates::FindAsset(name, wanted);
    }

    // Of several nodes of one name the nearest: below the object, else below what it stands in.
    Ptr<Referable> FindInTree(Ptr<SceneObject> from, std::string_view name, const std::type_info& wanted) {
        // Climbs from the object towards the root and tries what lies below each one. A node of
        // the right name without the wanted component doesn't end the climb.
        for (auto object = from; object && object != root_; object = object->Parent())
            if (Ptr<Referable> near = PartOf(object->FindBelow(name), wanted)) return near;
        // At the root a child or path is tried first, then any depth for a name without a slash,
        // then the root itself.
        Ptr<SceneObject> found = root_->FindChild(name);
        if (!found && name.find('/') == name.npos) found = root_->FindBelow(name);
        if (!found && root_->name == name) found = root_;
        return PartOf(found, wanted);
    }

    std::string place_;
    Templates::Report& report_;
    Ptr<SceneObject> root_ = nullptr;   // of the document whose part is filled
    Ptr<SceneObject> whole_ = nullptr;  // all that is built
    std::vector<Part> parts_;
    std::unordered_map<std::string, Json> read_;  // a large screen has the same few parts again and again
    int included_ = 0;                            // templates around the present node
    static int& lastNumber;
};
// Bound to SceneObject's own counter, so numbers given here go on from it rather than starting a
// second row.
int& SceneBuilder::lastNumber = SceneObject::lastNumber_;

std::string_view Templates::InWork() { return SceneBuilder::inWork; }

// Errors don't stop a build: they are logged and the tree is returned without what was wrong. The
// list of defaults is dropped here; Check is the way to get it.
static Ptr<SceneObject> BuildLogged(const Json& node, std::string_view place) {
    Templates::Report report;
    Ptr<SceneObject> built = SceneBuilder(place, report).Build(node);
    for (auto& error : report.errors) Log::Error(error);
    return built;
}

Ptr<SceneObject> Templates::Build(const Json& node, std::string_view place) { return BuildLogged(node, place); }

// The file of a template. "looks/turret_3" without a file of its own is looks/turret.json, whose "$model" is turret_3.
static std::string FileOf(std::string_view path) {
    std::string file = std::string(path) + ".json";
    size_t mark = path.find_last_not_of("0123456789");
    // In "looks/turret_3" the last character that is no digit is the '_' at 12, which leaves
    // "looks/turret". "looks/turret3" and "looks/turret_" keep their own file name, as does a path
    // whose own file exists.
    if (Content::Has(file) || mark == path.npos || path[mark] != '_' || mark + 1 == path.size()) return file;
    return std::string(path.substr(0, mark)) + ".json";
}

Ptr<SceneObject> Templates::Find(std::string_view path) {
    auto known = samples.find(path);
    // Failures are remembered as well: null comes back without another try until ForgetAll.
    if (known != samples.end()) return known->second;
    samples[std::string(path)] = nullptr;  // a template that holds itself ends here
    Ptr<SceneObject> built = nullptr;
    Guard("a template", [&] {
        std::string file = FileOf(path);
        Json node = ReadContent(file);
        // FileOf's plain answer is the path plus the five characters of ".json"; a shorter one
        // means that the number was cut off. For "looks/turret_3" that is 17 against 19, so
        // "model" becomes "turret_3". Without a slash, rfind gives npos and adding 1 makes it 0,
        // the whole path.
        if (file.size() < path.size() + 5)
            node = TemplateParts::Fill(node, Json::Object("model", std::string(path.substr(path.rfind('/') + 1))));
        built = BuildLogged(node, path);
    });
    return samples[std::string(path)] = built;
}

Ptr<SceneObject> Templates::Make(std::string_view path, Ptr<SceneObject> parent) {
    Ptr<SceneObject> sample = Find(path);
    // A missing template and one that failed to build both end here.
    if (!sample) throw Error("there is no template " + std::string(path));
    return sample->Copy(parent);
}

std::vector<SceneObject*> Templates::BuildScene(std::string_view name) {
    std::string path = "scenes/" + std::string(name) + ".json";
    std::vector<SceneObject*> roots;
    // One tree while it is built, so that references reach across the roots.
    Ptr<SceneObject> holder = BuildLogged(Json::Object("name", name, "children", ReadContent(path)["roots"]), path);
    roots = holder->children_;
    // The holder must let go of the roots before it is deleted, and they must forget it, or they
    // would point to a dead parent.
    holder->children_.clear();
    for (auto* root : roots) root->parent_ = nullptr;
    delete holder;
    return roots;
}

Templates::Report Templates::Check(std::string_view path) {
    Report report;
    try {
        // Takes the path with its ending, unlike Find, which adds ".json" itself.
        Json node = ReadContent(path);
        // A scene has "roots" in place of a single node; a holder turns them into one tree, as in
        // BuildScene.
        if (node.Has("roots")) node = Json::Object("name", path, "children", node["roots"]);
        SceneBuilder builder(path, report);
        std::unique_ptr<SceneObject> built(builder.Build(node));
        builder.Look(built.get());
    } catch (const std::exception& error) {
        // What was found before the exception stays in the report, with this as its last line.
        report.errors.push_back(error.what());
    }
    return report;
}

// Pointers that Find or FindAsset gave out to samples are dead after this. Templates that failed
// get another try.
void Templates::ForgetAll() {
    for (auto& [path, sample] : samples) delete sample;
    samples.clear();
}

void Templates::AddShortForm(std::function<void(Json&)> expand) { Added().shortForms.push_back(std::move(expand)); }

void Templates::AddCheck(std::function<std::string(Ptr<const SceneObject>)> check) {
    Added().checks.push_back(std::move(check));
}

void Templates::AddAssetSource(std::function<Ptr<Referable>(const std::string&, const std::type_info&)> find) {
    Added().assetSources.push_back(std::move(find));
}

void Templates::AddDefaultMaker(const std::type_info& base, DefaultMaker make) {
    auto& makers = Added().defaultMakers;
    makers.insert(makers.begin(), {&base, std::move(make)});  // later ones know more exact types
}

Ptr<Referable> Templates::FindAsset(const std::string& key, const std::type_info& wanted) {
    for (auto& find : Added().assetSources)
        if (Ptr<Referable> found = find(key, wanted)) return found;
    const TypeInfo* type = FindType(wanted);
    // Just objects and components can come from a template. The file is looked for before Find is
    // called, so that an unknown key isn't remembered as a failed template.
    bool scenery = wanted == typeid(SceneObject) || (type && type->IsBelow(typeid(Component)));
    // Hands out the sample itself and not a copy.
    return scenery && Content::Has(FileOf(key)) ? PartOf(Find(key), wanted) : nullptr;
}

// Calls `visit` for each reference field of the component that holds none, but for those that content made null.
static void ForEmptyReferences(Ptr<Component> component, const Json& given,
                               const std::function<void(const TypeInfo&, const FieldInfo&, void* value)>& visit) {
    const TypeInfo* type = FindType(typeid(*component));
    if (!type) return;
    void* record = CastTo(*type->type, component);
    for (auto info = type; info; info = info->base) {
        for (auto field = info->fields; field && field->name; field++) {
            // IsNull holds for a written null, not for a key that is missing; a missing one goes
            // on to be filled.
            if (field->base || !field->stored || given[field->key].IsNull()) continue;
            const ValueType& value = *field->type;
            void* place = static_cast<char*>(record) + field->offset;
            bool list = value.kind == FieldKind::List && value.element && value.element->kind == FieldKind::Reference;
            if (value.kind != FieldKind::Reference && !list) continue;
            bool empty = true;
            // Visit serves here just to learn whether there is a target, so each one is handed
            // back unchanged.
            value.Visit(place, [&](Ptr<Referable> target) {
                empty = false;
                return target;
            });
            if (empty) visit(*info, *field, place);
        }
        // Offsets count from the start of the type that declares the field, so the pointer must
        // move along with `info`.
        if (info->base) record = info->toBase(record);
    }
}

static void BindByName(Ptr<Component> component, const Json& given) {
    ForEmptyReferences(component, given, [&](const TypeInfo&, const FieldInfo& field, void* place) {
        const ValueType& value = *field.type;
        Ptr<SceneObject> node = FindNamedLike(field.name, component->Object());
        if (!node) return;
        Reading reading;
        if (value.kind == FieldKind::Reference) {
            // The node is already known, so the resolver ignores the text that Read passes to it.
            // Without the wanted component the field stays empty and FillDefaults may still serve
            // it.
            reading.resolve = [&](const Json&, const std::type_info& wanted) { return PartOf(node, wanted); };
            value.Read(place, Json(field.name), reading);
            return;
        }
        // A list takes the children of the node.
        Json names = Json::List();
        const std::type_info& wanted = value.element->Type();
        // Notes the places of the children that fit, and the resolver turns them back into
        // children: if the first and third of three have the wanted component, the list is read
        // from [0, 2].
        for (int i = 0; i < node->ChildCount(); i++)
            if (PartOf(node->Child(i), wanted)) names.Add(i);
        reading.resolve = [&](const Json& index, const std::type_info& type) {
            return PartOf(node->Child(index.Int()), type);
        };
        value.Read(place, names, reading);
    });
}

void Templates::FillDefaults(Ptr<Component> component, std::vector<std::string>* report, const Json& given) {
    ForEmptyReferences(component, given, [&](const TypeInfo& owner, const FieldInfo& field, void* place) {
        const ValueType& value = *field.type;
        // Lists get no defaults, only single references do.
        const TypeInfo* wanted = value.kind == FieldKind::Reference ? FindType(value.Type()) : nullptr;
        if (!wanted) return;
        // The latest maker comes first, and the first whose base fits decides: if it makes
        // nothing, the field stays empty and no other is asked.
        for (auto& [base, make] : Added().defaultMakers) {
            if (!wanted->IsBelow(*base)) continue;
            Ptr<Component> made = make(component->Object(), field.name, *wanted);
            if (!made) return;
            Reading reading;
            reading.resolve = [&](const Json&, const std::type_info& type) -> Referable* {
                if (type == typeid(SceneObject)) return made->Object();
                return made;
            };
            value.Read(place, Json(field.name), reading);
            bool itself = made->Object() == component->Object();  // its own group or canvas is no stand-in
            if (report && !itself) report->push_back(std::string(owner.name) + "." + field.name);
            return;
        }
    });
}

Json Templates::ReadContent(std::string_view path) { return Content::ReadJson(path); }
}  // namespace engine
