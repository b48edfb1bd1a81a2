/*
 * Keeps the tree of scene objects: builds, copies, moves, switches, searches and deletes them, and
 * works out where each stands in the world. A new or copied object is first linked below a parent
 * or into the active scene; then RefreshActive settles whether it is active and calls the
 * component hooks. Removal has two stages: Destroy marks the subtree and unlinks it, and the
 * destructor deletes the children and components, which the object owns through plain pointers.
 * World matrices are cached, and ForgetPlace drops them down the tree. A Placement, where one is
 * set, supplies the local position and hears of moves and tree changes.
 */
#include "engine/scene/SceneObject.h"

#include <algorithm>

#include "base/Guard.h"
#include "base/Log.h"
#include "engine/scene/Frames.h"
#include "engine/scene/Scenes.h"

namespace engine {
// Raised before use, so the first object gets 1. Copies draw their numbers from it too.
int SceneObject::lastNumber_ = 0;

// ---- Making, copying, ending --------------------------------------------------------------------------------------

Ptr<SceneObject> SceneObject::Make(std::string_view name, Ptr<SceneObject> parent) {
    auto* object = new SceneObject;
    object->number_ = ++lastNumber_;
    object->name = name;
    // Taken over once, at making: neither SetParent nor Copy fits the layer to a new parent.
    if (parent) object->layer_ = parent->layer_;
    object->Link(parent, parent ? nullptr : Scenes::Active());
    object->RefreshActive();
    return object;
}

SceneObject::~SceneObject() {
    if (parent_ || scene_) Unlink();
    // All components leave before anything is deleted, so a hook still finds its neighbours and
    // the children.
    for (auto* component : components_) component->Leave();
    while (!children_.empty()) {
        Ptr<SceneObject> child = children_.back();
        children_.pop_back();
        // Without a parent the child's destructor skips Unlink, which would search this list
        // again. The child is popped first, so the list never holds a deleted pointer.
        child->parent_ = nullptr;
        delete child;
    }
    while (!components_.empty()) {
        Ptr<Component> component = components_.back();
        components_.pop_back();
        delete component;
    }
}

// Builds the copy apart from any scene: children are hung in directly, not through Link, and
// nothing is active, so no Create or Take runs yet. Each original is entered in copies with its
// counterpart, for RemapReferences. Components that are ending or have no way to be made are left
// out.
Ptr<SceneObject> SceneObject::CopyTree(Map<const Referable*, Referable*>& copies) const {
    auto* copy = new SceneObject;
    copy->number_ = ++lastNumber_;
    copy->name = name;
    copy->tag = tag;
    copy->layer_ = layer_;
    copy->selfActive_ = selfActive_;
    copy->position_ = position_;
    copy->rotation_ = rotation_;
    copy->scale_ = scale_;
    copies.Add(this, copy);
    for (auto* component : components_) {
        const TypeInfo* type = FindType(typeid(*component));
        if (component->ending_) continue;
        if (!type || !type->make) {
            Log::Error("can't copy a " + TypeName(typeid(*component)) + ": its fields aren't listed");
            continue;
        }
        auto* part = static_cast<Component*>(type->make());
        copy->Attach(part, type->flags);
        part->enabled_ = component->enabled_;
        // Comes after Attach, so the copied fields win over what OnAttached has set.
        CopyRecord(*type, CastTo(*type->type, part), CastTo(*type->type, component));
        copies.Add(component, part);
    }
    for (auto* child : children_) {
        Ptr<SceneObject> childCopy = child->CopyTree(copies);
        childCopy->parent_ = copy;
        copy->children_.push_back(childCopy);
    }
    return copy;
}

Ptr<SceneObject> SceneObject::Copy(Ptr<SceneObject> parent) const {
    Map<const Referable*, Referable*> copies;
    Ptr<SceneObject> copy = CopyTree(copies);
    // Only now has the whole subtree its entries, so a reference to something copied late is found
    // as well. It must come before RefreshActive, whose hooks then see the final references.
    RemapReferences(copies);
    copy->Link(parent, parent ? nullptr : Scenes::Active());
    copy->RefreshActive();
    return copy;
}

// A reference from a row's button to the title in the same row turns to the copied title; one to
// an object outside the subtree has no entry and stays. Only components are visited, and CopyTree
// enters none without a TypeInfo, so type needs no test.
void SceneObject::RemapReferences(const Map<const Referable*, Referable*>& copies) {
    for (auto& [from, to] : copies)
        if (auto component = As<Component>(to)) {
            const TypeInfo* type = FindType(typeid(*component));
            VisitRecord(*type, CastTo(*type->type, component), [&](Ptr<Referable> target) {
                auto inside = copies.Find(target);
                return inside ? Ptr<Referable>(*inside) : target;
            });
        }
}

void SceneObject::MarkEnding() {
    ending_ = true;
    for (auto* component : components_) Frames::Leave(component);
    for (auto* child : children_) child->MarkEnding();
}

// With a delay nothing is marked yet, and the object goes on as before. Otherwise the whole
// subtree is marked, but only this object loses its parent; SetParent tells by that whether an
// ending object was destroyed itself or went along with one above it.
void SceneObject::Destroy(float afterSeconds) {
    if (ending_) return;
    if (afterSeconds > 0) return Frames::EndLater(this, afterSeconds);
    MarkEnding();
    Unlink();
    Frames::End(this);
}

void SceneObject::DestroyChildren() {
    // Goes backwards because Destroy erases the child from this very list; the lower indices stay
    // right.
    for (size_t i = children_.size(); i > 0; i--) children_[i - 1]->Destroy();  // who ends already stays until then
}

// ---- The tree -----------------------------------------------------------------------------------------------------

std::vector<SceneObject*>& SceneObject::Siblings() {
    if (parent_) return parent_->children_;
    if (!scene_) throw NoneError("the object " + name + " stands in no scene");
    return scene_->roots_;
}

// A parent and a scene exclude each other: scene_ is set for roots only. With neither, the object
// stands nowhere, and RefreshActive keeps it inactive.
void SceneObject::Link(Ptr<SceneObject> parent, Ptr<Scene> scene) {
    parent_ = parent;
    scene_ = scene;
    if (parent || scene) Siblings().push_back(this);
    ForgetPlace();
    TellTreeChanged();
}

void SceneObject::Unlink() {
    // Must come before parent_ is cleared, or the old parent's placement would not hear of it. The
    // object is still among its siblings at that moment.
    TellTreeChanged();
    if (parent_ || scene_) std::erase(Siblings(), this);
    parent_ = nullptr;
    scene_ = nullptr;
}

void SceneObject::TellTreeChanged() {
    if (placement_) placement_->TreeChanged();
    if (parent_ && parent_->placement_) parent_->placement_->TreeChanged();
}

void SceneObject::SetParent(Ptr<SceneObject> parent, bool keepPlace) {
    // No parent counts as unchanged only for an object that stands in a scene already; such a root
    // stays in its scene, even if another one is active.
    if (parent == parent_ && (parent || scene_)) return;
    if (ending_ && !parent_) return;  // it was destroyed itself
    if (parent && parent->IsBelow(this)) throw Error("an object can't stand below itself: " + name);
    Vector3 position;
    Quaternion rotation;
    Vector3 scale;
    // Read before Unlink, as all three are worked out through the old parent.
    if (keepPlace) {
        position = Position();
        rotation = Rotation();
        scale = WorldScale();
    }
    Unlink();
    Link(parent, parent ? nullptr : Scenes::Active());
    // An object that was ending only because of one above it is saved by moving it out. This
    // precedes RefreshActive, which passes over whatever is ending.
    if (ending_ && !(parent && parent->ending_)) Frames::Revive(this);
    if (keepPlace) {
        Vector3 above = parent ? parent->WorldScale() : Vector3::One;
        // A world scale of 2 below a parent of scale 4 gives 0.5. An axis on which the parent's
        // scale is 0 gets 0 instead of a division by zero.
        auto ratio = [](float whole, float part) { return part != 0 ? whole / part : 0; };
        scale_ = {ratio(scale.x, above.x), ratio(scale.y, above.y), ratio(scale.z, above.z)};
        SetRotation(rotation);
        SetPosition(position);
    }
    RefreshActive();
}

Ptr<SceneObject> SceneObject::Root() {
    auto* object = this;
    while (object->parent_) object = object->parent_;
    return object;
}

// Counts the children's own switches, so the number stays the same while this object is inactive.
int SceneObject::ActiveChildCount() const {
    return int(std::count_if(children_.begin(), children_.end(), [](auto* child) { return child->selfActive_; }));
}

Ptr<SceneObject> SceneObject::Child(int index) const {
    if (index < 0 || index >= ChildCount()) ThrowIndex(index, ChildCount());
    return children_[index];
}

int SceneObject::SiblingIndex() const {
    auto& siblings = const_cast<SceneObject*>(this)->Siblings();
    return int(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

// The index is the final place: in A B C D, moving A to 2 erases it first, giving B C D, then
// inserts it, giving B C A D. Clamping lets SetLastSibling pass INT32_MAX.
void SceneObject::SetSiblingIndex(int index) {
    auto& siblings = Siblings();
    index = std::clamp(index, 0, int(siblings.size()) - 1);
    int now = SiblingIndex();
    if (index == now) return;
    siblings.erase(siblings.begin() + now);
    siblings.insert(siblings.begin() + index, this);
    TellTreeChanged();
}

bool SceneObject::IsBelow(Ptr<const SceneObject> other) const {
    for (auto* object = this; object; object = object->parent_)
        if (object == other) return true;
    return false;
}

// For "Panel/Title" the child "Panel" is asked for "Title". The first child of a matching name
// decides; a later one of the same name isn't tried.
Ptr<SceneObject> SceneObject::FindChild(std::string_view path) const {
    size_t slash = path.find('/');
    std::string_view first = path.substr(0, slash);
    for (auto* child : children_)
        if (child->name == first) {
            if (slash == path.npos) return child;
            return child->FindChild(path.substr(slash + 1));
        }
    return nullptr;
}

Ptr<SceneObject> SceneObject::FindBelow(std::string_view wanted) const {
    for (auto* child : children_) {
        if (child->name == wanted) return child;
        if (Ptr<SceneObject> found = child->FindBelow(wanted)) return found;
    }
    return nullptr;
}

List<SceneObject*> SceneObject::AllRoots() {
    List<SceneObject*> roots;
    for (auto* scene : Scenes::All())
        for (auto* root : scene->Roots()) roots.Add(root);
    return roots;
}

namespace {
// Without a list the first match ends the walk. With one, matches are added and the result is
// always none, so the walk goes through everything. An inactive object hides its whole branch.
Ptr<SceneObject> FindActive(Ptr<SceneObject> object, const std::function<bool(Ptr<SceneObject>)>& test,
                            List<SceneObject*>* all) {
    if (!object->IsActive()) return nullptr;
    if (test(object)) {
        if (!all) return object;
        all->Add(object);
    }
    for (auto* child : object->RawChildren())
        if (Ptr<SceneObject> found = FindActive(child, test, all)) return found;
    return nullptr;
}

Ptr<SceneObject> FindActive(const std::function<bool(Ptr<SceneObject>)>& test, List<SceneObject*>* all = nullptr) {
    for (auto* root : SceneObject::AllRoots())
        if (Ptr<SceneObject> found = FindActive(root, test, all)) return found;
    return nullptr;
}
}  // namespace

Ptr<SceneObject> SceneObject::FindByName(std::string_view wanted) {
    return FindActive([wanted](Ptr<SceneObject> object) { return object->name == wanted; });
}

void SceneObject::SetLayer(int layer, bool below) {
    layer_ = layer;
    if (below)
        for (auto* child : children_) child->SetLayer(layer, true);
}

// ---- Being active -------------------------------------------------------------------------------------------------

void SceneObject::SetActive(bool active) {
    if (selfActive_ == active) return;
    selfActive_ = active;
    TellTreeChanged();
    RefreshActive();
}

// Sets the flags and lists the objects, parents first, without running a hook. A child that is
// switched off itself stays as it is, with all below it.
void SceneObject::MarkActive(bool active, std::vector<SceneObject*>& changed) {
    active_ = active;
    changed.push_back(this);
    for (auto* child : children_)
        if (child->selfActive_ && child->active_ != active) child->MarkActive(active, changed);
}

// All flags are settled before the first hook, so hooks see one consistent state. When switching
// on, Create runs through the whole subtree before the first Take. The loops go by index and ask
// for the size anew because a hook may add components. Attach has already called Create and Take
// for those, so both must bear being repeated.
void SceneObject::RefreshActive() {
    bool active = selfActive_ && (parent_ ? parent_->active_ : scene_ != nullptr);
    if (active == active_ || ending_) return;
    std::vector<SceneObject*> changed;
    MarkActive(active, changed);
    // Hooks may switch, add and end things; each object is asked anew. Nothing is deleted before the frame's end.
    if (active) {
        for (auto* object : changed)
            for (size_t i = 0; i < object->components_.size() && object->active_; i++) object->components_[i]->Create();
        for (auto* object : changed)
            for (size_t i = 0; i < object->components_.size() && object->active_; i++) object->components_[i]->Take();
        return;
    }
    for (auto* object : changed) {
        Routines::StopOf(object);
        for (size_t i = 0; i < object->components_.size() && !object->active_; i++) object->components_[i]->Leave();
    }
}

// ---- Components ---------------------------------------------------------------------------------------------------

void SceneObject::Attach(Ptr<Component> component, uint8_t hooks) {
    component->object_ = this;
    component->hooks_ = hooks;
    // The static set remembers the names, so each type is reported once. The component is attached
    // all the same.
    if (static ::Set<std::string> missed; !FindType(typeid(*component)) && missed.Add(TypeName(typeid(*component))))
        Log::Error(TypeName(typeid(*component)) + " has no FIELDS: content can't name it, and it can't be copied");
    component->OnAttached();  // what it needs beside it comes first
    components_.push_back(component);
    if (!active_) return;
    component->Create();
    component->Take();
}

Ptr<Component> SceneObject::Add(const TypeInfo& type) {
    auto component = type.make ? As<Component>(type.make()) : nullptr;
    if (!component) throw Error(std::string(type.name) + " is no component that can be made");
    Attach(component, type.flags);
    return component;
}

Ptr<Component> SceneObject::Add(std::string_view typeName) {
    const TypeInfo* type = FindType(typeName);
    if (!type) throw Error("there is no type " + std::string(typeName));
    return Add(*type);
}

// The pointer is cast to the asked type before it becomes void*; the templates cast it straight
// back to T, which holds only for that exact type.
void* SceneObject::Part(const std::type_info& type) const {
    for (auto* component : components_)
        if (void* part = CastTo(type, component)) return part;
    return nullptr;
}

void* SceneObject::PartBelow(const std::type_info& type, bool inactive) const {
    if (!inactive && !active_) return nullptr;
    if (void* own = Part(type)) return own;
    for (auto* child : children_)
        if (void* part = child->PartBelow(type, inactive)) return part;
    return nullptr;
}

void* SceneObject::PartAbove(const std::type_info& type) const {
    for (auto* object = this; object; object = object->parent_)
        if (void* part = object->Part(type)) return part;
    return nullptr;
}

void* SceneObject::AnyPart(const std::type_info& type, bool inactive) {
    for (auto* root : AllRoots())
        if (void* part = root->PartBelow(type, inactive)) return part;
    return nullptr;
}

void SceneObject::CollectBelow(const std::type_info& type, bool inactive,
                               const std::function<void(void*)>& found) const {
    if (!inactive && !active_) return;
    bool all = type == typeid(Component);
    for (auto* component : components_)
        if (void* part = all ? component : CastTo(type, component)) found(part);
    for (size_t i = 0; i < children_.size(); i++) children_[i]->CollectBelow(type, inactive, found);
}

bool SceneObject::Send(std::string_view operation, const CallConstant& constant) {
    bool known = false;
    // Walks a copy of the list, so an operation may add components. With |= the call is made even
    // when known is already true.
    for (auto* component : Components())
        Guard(operation, [&] { known |= CallOperation(component, operation, constant); });
    return known;
}

// ---- Place --------------------------------------------------------------------------------------------------------

void SceneObject::SetRect(Ptr<UIRect> rect, Ptr<Placement> placement) {
    rect_ = rect;
    placement_ = placement;
    ForgetPlace();
}

// World() works out the parent's matrix before its own, so a known matrix means that all above are
// known too. That is what allows the early return.
void SceneObject::ForgetPlace() {
    if (!worldKnown_) return;  // then nothing below is known either
    worldKnown_ = false;
    version_++;
    for (auto* child : children_) child->ForgetPlace();
}

const Matrix4& SceneObject::World() const {
    if (!worldKnown_) {
        Matrix4 local = Matrix4::Placement(LocalPosition(), rotation_, scale_);
        world_ = parent_ ? parent_->World() * local : local;
        worldKnown_ = true;
    }
    return world_;
}

uint32_t SceneObject::PlaceVersion() const {
    // Makes the matrix known, so that the next ForgetPlace raises the version. Without it, a move
    // while the matrix is unknown would leave the number unchanged.
    World();
    return version_;
}

Vector3 SceneObject::LocalPosition() const { return placement_ ? placement_->PlacedAt() : position_; }

void SceneObject::SetLocalPosition(const Vector3& position) {
    position_ = position;
    if (placement_) placement_->MovedTo(position);
    ForgetPlace();
}

void SceneObject::SetLocalRotation(const Quaternion& rotation) {
    rotation_ = rotation;
    if (placement_) placement_->Turned();
    ForgetPlace();
}

void SceneObject::SetLocalScale(const Vector3& scale) {
    scale_ = scale;
    if (placement_) placement_->Turned();
    ForgetPlace();
}

void SceneObject::SetPosition(const Vector3& position) {
    SetLocalPosition(parent_ ? parent_->ToLocal(position) : position);
}

Quaternion SceneObject::Rotation() const { return parent_ ? parent_->Rotation() * rotation_ : rotation_; }

void SceneObject::SetRotation(const Quaternion& rotation) {
    // The world rotation is parent * local, so the local one is the parent's inverse * world.
    SetLocalRotation(parent_ ? parent_->Rotation().Inverse() * rotation : rotation);
}

Vector3 SceneObject::WorldScale() const { return parent_ ? parent_->WorldScale() * scale_ : scale_; }

void SceneObject::LookAt(const Vector3& point, const Vector3& up) {
    Vector3 way = point - Position();
    // A point at nearly the same place gives no direction, and the rotation stays.
    if (way.Length() > 0.00001f) SetRotation(Quaternion::Look(way, up));
}

// Multiplying from the left turns about an axis of the world, from the right about the object's
// own axis.
void SceneObject::Turn(const Vector3& axis, float degrees, bool worldAxis) {
    Quaternion turn = Quaternion::AngleAxis(degrees, axis);
    if (worldAxis)
        SetRotation(turn * Rotation());
    else
        SetLocalRotation(rotation_ * turn);
}

// Turned by 180 degrees about the up axis around (1, 0, 0), an object at (3, 0, 0) has the offset
// (2, 0, 0), which becomes (-2, 0, 0), and lands at (-1, 0, 0).
void SceneObject::TurnAround(const Vector3& point, const Vector3& axis, float degrees) {
    Quaternion turn = Quaternion::AngleAxis(degrees, axis);
    SetPosition(point + turn * (Position() - point));
    SetRotation(turn * Rotation());
}

// ---- Layers -------------------------------------------------------------------------------------------------------

namespace {
// Layers::Interface goes by "UI" here, so Find("UI") gives 5 and Find("Interface") gives -1.
const std::pair<int, const char*> layerNames[] = {
    {Layers::Default, "Default"},
    {Layers::Water, "Water"},
    {Layers::Interface, "UI"},
    {Layers::Ground, "Ground"},
    {Layers::DistrictAreas, "DistrictAreas"},
    {Layers::ColliderInterest, "ColliderInterest"},
    {Layers::ModelPreview, "ModelPreview"},
    {Layers::LayoutPreview, "LayoutPreview"},
};
}

// Names must match exactly, case included. Test for -1 before calling Mask: a shift by a negative
// number is undefined.
int Layers::Find(std::string_view name) {
    for (auto& [layer, known] : layerNames)
        if (name == known) return layer;
    return -1;
}

}  // namespace engine
