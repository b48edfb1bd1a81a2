#pragma once
#include <cstdint>
#include <string_view>
#include <type_traits>

#include "base/Fields.h"
#include "base/Ref.h"
#include "engine/scene/Routine.h"

namespace engine {
class SceneObject;

// A part of a scene object. It lives and ends with its object, or by Destroy().
//
// Its hooks, in the order of a life; a class overrides what it needs and calls its base's first:
//   OnCreated     once, when the object first becomes active, inside the call that activates it; all fields are set
//   OnEnabled     each time the component starts to take part, inside the call that made it so
//   OnFirstFrame  once, before its first OnFrame
//   OnFrame, OnLateFrame, OnFixedTick
//   OnDisabled    the counterpart of OnEnabled
//   OnDestroyed   once, if it was created; every Ref to it still works inside
class Component : public Referable {
public:
    ~Component() override;

    Ptr<SceneObject> Object() const { return object_; }
    // Fails when the component's object has none of that type.
    template <class T>
    Ptr<T> Get() const;

    bool Enabled() const { return enabled_; }
    void SetEnabled(bool enabled);
    bool IsActive() const;  // enabled, on an object that is active in the scene
    // Whether nothing ended it yet: false from Destroy() on, while it is still callable.
    bool IsAlive() const;
    void Destroy(float afterSeconds = 0);

    // Runs until it ends, is stopped, or this component's object is switched off or destroyed.
    Routine StartRoutine(Routine routine);
    void StopRoutines();
    // Calls an operation after a delay and then every so many seconds of scaled time; 0 as interval: once.
    Routine Repeat(std::function<void()> operation, float delay, float interval);

    virtual void OnCreated() {}
    virtual void OnEnabled() {}
    virtual void OnFirstFrame() {}
    virtual void OnFrame() {}
    virtual void OnLateFrame() {}
    virtual void OnFixedTick() {}
    virtual void OnDisabled() {}
    virtual void OnDestroyed() {}
    // After a clip or a theme wrote its fields behind its back: drop what was reckoned from them. Not called for a
    // colour that changes.
    virtual void OnFieldsWritten() {}

protected:
    Component() = default;
    // When it was put on its object, before its fields are set.
    virtual void OnAttached() {}

private:
    friend class SceneObject;
    friend class Frames;
    friend class SceneBuilder;

    void Create();  // OnCreated, once
    void Take();    // OnEnabled, when everything holds for it
    void Leave();   // OnDisabled, when it took part

    Ptr<SceneObject> object_ = nullptr;
    uint8_t hooks_ = 0;  // which frame hooks its class has, see FrameHooks
    bool created_ = false;
    bool ending_ = false;
    bool enabled_ = true;
    bool taking_ = false;               // between OnEnabled and OnDisabled
    bool started_ = false;              // OnFirstFrame has run
    int places_[4] = {-1, -1, -1, -1};  // in the frame loop's lists
};

// Which of the frame hooks a class has: the loop calls no others.
enum FrameHooks : uint8_t { HasFrame = 1, HasLateFrame = 2, HasFixedTick = 4 };
template <class T>
constexpr uint8_t FrameHooksOf() {
    using None = void (Component::*)();
    return uint8_t((std::is_same_v<decltype(&T::OnFrame), None> ? 0 : HasFrame) |
                   (std::is_same_v<decltype(&T::OnLateFrame), None> ? 0 : HasLateFrame) |
                   (std::is_same_v<decltype(&T::OnFixedTick), None> ? 0 : HasFixedTick));
}
}  // namespace engine

template <class T>
requires std::is_base_of_v<engine::Component, T>
struct TypeTraits<T> {
    using Root = engine::Component;  // the base of a component whose FIELDS name none
    static constexpr uint8_t flags = engine::FrameHooksOf<T>();
};
