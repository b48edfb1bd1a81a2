#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "base/List.h"
#include "base/Map.h"
#include "base/Ref.h"
#include "base/Vector.h"
#include "engine/scene/Component.h"

namespace engine {
class Scene;
class UIRect;

// What an interface rectangle tells its object: the place follows from anchors and from the parent's size.
class Placement {
public:
    virtual Vector3 PlacedAt() = 0;
    virtual void MovedTo(const Vector3& position) = 0;
    virtual void Turned() = 0;       // its rotation or scale changed
    virtual void TreeChanged() = 0;  // children came, went, changed their order or were switched

protected:
    ~Placement() = default;
};

// A thing in a scene: a place in the tree, a position, and components.
//
// Destroy() takes it out of its parent's children, of layout, drawing and touch at once; it stays valid and callable
// until the end of the frame. Then its hooks run and every Ref to it reads as none.
class SceneObject final : public Referable {
public:
    // Active, last below the parent, or at the top of the active scene.
    static Ptr<SceneObject> Make(std::string_view name = "", Ptr<SceneObject> parent = nullptr);
    // One object with a component of that type.
    template <class T>
    static Ptr<T> MakeWith(std::string_view name = "", Ptr<SceneObject> parent = nullptr) {
        return Make(name, parent)->Add<T>();
    }
    // A copy of the whole subtree with its fields; references inside it lead to the copies. Last below the parent;
    // its creation and enable hooks run before the call returns.
    Ptr<SceneObject> Copy(Ptr<SceneObject> parent = nullptr) const;
    void Destroy(float afterSeconds = 0);
    bool IsAlive() const { return !ending_; }
    ~SceneObject() override;

    std::string name;
    std::string tag;
    int Layer() const { return layer_; }
    void SetLayer(int layer, bool below = false);
    int Number() const { return number_; }  // never given twice

    // ---- The tree
    Ptr<SceneObject> Parent() const { return parent_; }
    void SetParent(Ptr<SceneObject> parent, bool keepPlace = true);  // keepPlace: the world position, turn and scale
    int ChildCount() const { return int(children_.size()); }
    int ActiveChildCount() const;
    Ptr<SceneObject> Child(int index) const;  // fails beyond the end
    Ptr<SceneObject> FirstChild() const { return children_.empty() ? nullptr : children_.front(); }
    Ptr<SceneObject> LastChild() const { return children_.empty() ? nullptr : children_.back(); }
    List<SceneObject*> Children() const { return List<SceneObject*>(children_.begin(), children_.end()); }
    const std::vector<SceneObject*>& RawChildren() const { return children_; }  // must not change while it is walked
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    void SetFirstSibling() { SetSiblingIndex(0); }
    void SetLastSibling() { SetSiblingIndex(INT32_MAX); }
    bool IsBelow(Ptr<const SceneObject> other) const;  // itself counts
    Ptr<SceneObject> Root();
    Ptr<SceneObject> FindChild(std::string_view path) const;  // "Panel/Title", by exact names, inactive ones too
    Ptr<SceneObject> FindBelow(std::string_view name) const;  // depth first, inactive ones too
    void DestroyChildren();

    // ---- Being active
    bool IsSelfActive() const { return selfActive_; }
    bool IsActive() const { return active_; }  // with all that it stands below
    void SetActive(bool active);               // runs its hooks before it returns; an equal one does nothing

    // ---- Components
    template <class T>
    Ptr<T> Add() {
        auto* component = new T;
        Attach(component, FrameHooksOf<T>());
        return component;
    }
    Ptr<Component> Add(const TypeInfo& type);
    Ptr<Component> Add(std::string_view typeName);  // fails for an unknown name
    template <class T>
    Ptr<T> Get() const {  // by run-time type: subclasses and interfaces count
        return static_cast<T*>(Part(typeid(T)));
    }
    template <class T>
    Ptr<T> Need() {  // adds it where it is missing
        Ptr<T> found = Get<T>();
        return found ? found : Add<T>();
    }
    template <class T>
    List<T*> GetAll() const {
        List<T*> found;
        for (auto* component : components_)
            if (void* part = CastTo(typeid(T), component)) found.Add(static_cast<T*>(part));
        return found;
    }
    // Itself first, then below, depth first, each child before its own children.
    template <class T>
    Ptr<T> GetBelow(bool inactive = false) const {
        return static_cast<T*>(PartBelow(typeid(T), inactive));
    }
    template <class T>
    List<T*> GetAllBelow(bool inactive = false) const {
        List<T*> found;
        CollectBelow(typeid(T), inactive, [&](void* part) { found.Add(static_cast<T*>(part)); });
        return found;
    }
    // Itself first, then upwards.
    template <class T>
    Ptr<T> GetAbove() const {
        return static_cast<T*>(PartAbove(typeid(T)));
    }
    List<Component*> Components() const { return List<Component*>(components_.begin(), components_.end()); }
    // Calls the operation of that name on every component that has it.
    bool Send(std::string_view operation, const CallConstant& constant = {});

    // ---- Position, turn, scale. Left-handed: x right, y up, z forward.
    Vector3 LocalPosition() const;
    void SetLocalPosition(const Vector3& position);
    Quaternion LocalRotation() const { return rotation_; }
    void SetLocalRotation(const Quaternion& rotation);
    Vector3 LocalEuler() const { return rotation_.EulerDegrees(); }
    void SetLocalEuler(const Vector3& degrees) { SetLocalRotation(Quaternion::Euler(degrees)); }
    Vector3 LocalScale() const { return scale_; }
    void SetLocalScale(const Vector3& scale);
    void SetLocalScale(float scale) { SetLocalScale(Vector3{scale, scale, scale}); }

    Vector3 Position() const { return World().Position(); }
    void SetPosition(const Vector3& position);
    Quaternion Rotation() const;
    void SetRotation(const Quaternion& rotation);
    Vector3 Euler() const { return Rotation().EulerDegrees(); }
    void SetEuler(const Vector3& degrees) { SetRotation(Quaternion::Euler(degrees)); }
    Vector3 WorldScale() const;

    const Matrix4& World() const;  // from its own space to the world
    Vector3 ToWorld(const Vector3& point) const { return World().Point(point); }
    Vector3 ToLocal(const Vector3& point) const { return World().Inverse().Point(point); }
    Vector3 Forward() const { return Rotation() * Vector3::Forward; }
    Vector3 Right() const { return Rotation() * Vector3::Right; }
    Vector3 Up() const { return Rotation() * Vector3::Up; }
    void LookAt(const Vector3& point, const Vector3& up = Vector3::Up);
    void Turn(const Vector3& axis, float degrees, bool worldAxis = false);
    void TurnAround(const Vector3& point, const Vector3& axis, float degrees);
    uint32_t PlaceVersion() const;  // changes whenever its place in the world does

    // The interface rectangle of this object, when it has one.
    Ptr<UIRect> Rect() const { return rect_; }
    void SetRect(Ptr<UIRect> rect, Ptr<Placement> placement);  // for the rectangle itself
    void ForgetPlace();                                        // the place changed without a call of the above

    // ---- Everywhere
    template <class T>
    static Ptr<T> FindAny(bool inactive = false) {  // in all loaded scenes
        return static_cast<T*>(AnyPart(typeid(T), inactive));
    }
    template <class T>
    static List<T*> FindAll(bool inactive = false) {
        List<T*> found;
        for (auto* root : AllRoots())
            root->CollectBelow(typeid(T), inactive, [&](void* part) { found.Add(static_cast<T*>(part)); });
        return found;
    }
    static Ptr<SceneObject> FindByName(std::string_view name);  // active ones only
    static List<SceneObject*> AllRoots();

    // A copy of a component's object, as that component: `CopyOf(rowSample, list)`.
    template <class Sample>
    static auto CopyOf(const Sample& sample, Ptr<SceneObject> parent);

private:
    friend class Component;
    friend class Scene;
    friend class Scenes;
    friend class Frames;
    friend class SceneBuilder;
    friend class Templates;

    SceneObject() = default;
    // The components of a type, each as a pointer to that type.
    void* Part(const std::type_info& type) const;
    void* PartBelow(const std::type_info& type, bool inactive) const;
    void* PartAbove(const std::type_info& type) const;
    static void* AnyPart(const std::type_info& type, bool inactive);
    void CollectBelow(const std::type_info& type, bool inactive, const std::function<void(void*)>& found) const;
    void Attach(Ptr<Component> component, uint8_t hooks);
    void RefreshActive();
    void MarkActive(bool active, std::vector<SceneObject*>& changed);
    void Link(Ptr<SceneObject> parent, Ptr<Scene> scene);
    void Unlink();
    void MarkEnding();
    void TellTreeChanged();
    Ptr<SceneObject> CopyTree(Map<const Referable*, Referable*>& copies) const;
    static void RemapReferences(const Map<const Referable*, Referable*>& copies);
    static int lastNumber_;
    std::vector<SceneObject*>& Siblings();

    Ptr<SceneObject> parent_ = nullptr;
    Ptr<Scene> scene_ = nullptr;  // of a root
    std::vector<SceneObject*> children_;
    std::vector<Component*> components_;
    Ptr<UIRect> rect_ = nullptr;
    Ptr<Placement> placement_ = nullptr;
    int number_ = 0;
    int layer_ = 0;
    bool selfActive_ = true;
    bool active_ = false;
    bool ending_ = false;

    Vector3 position_;
    Quaternion rotation_;
    Vector3 scale_ = Vector3::One;
    mutable Matrix4 world_;
    mutable bool worldKnown_ = false;
    uint32_t version_ = 0;
};

template <class Sample>
auto SceneObject::CopyOf(const Sample& sample, Ptr<SceneObject> parent) {
    if (!sample) throw NoneError("there is nothing to copy");
    using Part = std::remove_reference_t<decltype(*sample)>;
    return sample->Object()->Copy(parent)->template Get<Part>();
}

template <class T>
Ptr<T> Component::Get() const {
    return object_ ? object_->Get<T>() : nullptr;
}

// The fixed names of layers.
struct Layers {
    static constexpr int Default = 0, Interface = 5, Water = 4, Ground = 8, DistrictAreas = 9, ColliderInterest = 10,
                         ModelPreview = 14, LayoutPreview = 17;
    static int Find(std::string_view name);  // -1 for an unknown one
    static constexpr uint32_t Mask(int layer) { return 1u << layer; }
    static constexpr uint32_t All = 0xFFFFFFFF;
};
}  // namespace engine
