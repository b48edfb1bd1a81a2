#pragma once
#include "game/Game.h"

// One shared instance of a plain class, made when it is first asked for. It outlives a restart.
//
//     class GameLogic : public Singleton<GameLogic> { … };
//     GameLogic::Instance()->authenLogic …
template <class T>
class Singleton {
public:
    static Ptr<T> Instance() {
        if (!instance) instance = New<T>();
        return instance;
    }

protected:
    inline static Lasting<Shared<T>> instance;
};

// The same for a component: found in the scene or made on an object of its own, and kept across scene loads.
template <class T>
class SingletonBehaviour : public Component {
public:
    static Ptr<T> Instance() {
        if (!instance) instance = SceneObject::FindAny<T>();
        if (!instance) {
            auto object = SceneObject::Make(TypeName(typeid(T)) + " (Singleton)");
            instance = object->template Add<T>();
            Scenes::Keep(object);
        }
        return instance;
    }

    void OnCreated() override {
        if (instance && instance != this) {
            Object()->Destroy();
            return;
        }
        instance = static_cast<T*>(this);
        Scenes::Keep(Object());
    }

protected:
    inline static Ref<T> instance;
};
