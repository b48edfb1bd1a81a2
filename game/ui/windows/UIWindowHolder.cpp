#include "game/ui/windows/UIWindowHolder.h"

#include "game/ui/windows/UITabbedWindow.h"

FIELDS(UIWindowHolder)

static int Depth(const TypeInfo* type) { return type->base ? 1 + Depth(type->base) : 0; }

void UIWindowHolder::OnCreated() {
    List<const TypeInfo*> classes;
    for (auto* type : ConcreteTypesBelow(typeid(UIWindow)))
        if (*type->type != typeid(UIWindow) && *type->type != typeid(UITabbedWindow)) classes.Add(type);
    // Whoever asks for a class gets the first that fits, so bases come before what derives from them.
    classes.SortBy([](auto* type) { return std::pair(Depth(type), std::string(type->name)); });
    for (auto* type : classes) {
        bool there = Object()->Children().CountOf([&](Ptr<SceneObject> window) {
            return window->Get<UIWindow>() && typeid(*window->Get<UIWindow>()) == *type->type;
        }) > 0;
        if (!there) SceneObject::Make(type->name, Object())->Add(*type);
    }
}
