#include "game/ui/windows/UIWindowHolder.h"

#include "engine/content/Content.h"
#include "engine/draw/Graphics.h"
#include "game/ui/windows/UITabbedWindow.h"

FIELDS(UIWindowHolder)

static int Depth(const TypeInfo* type) { return type->base ? 1 + Depth(type->base) : 0; }

void UIWindowHolder::OnCreated() {
    List<const TypeInfo*> classes;
    for (auto* type : ConcreteTypesBelow(typeid(UIWindow)))
        if (*type->type != typeid(UIWindow) && *type->type != typeid(UITabbedWindow)) classes.Add(type);
    // Whoever asks for a class gets the first that fits, so bases come before what derives from them.
    classes.SortBy([](auto* type) { return std::pair(Depth(type), std::string(type->name)); });
    Set<const TypeInfo*> there;
    for (auto* window : Object()->GetAllBelow<UIWindow>(true))
        if (window->Object()->Parent() == Object()) there.Add(FindType(typeid(*window)));
    for (auto* type : classes)
        if (!there.Contains(type)) SceneObject::Make(type->name, Object())->Add(*type);
}

// The views are read while the game loads, so that none keeps the player waiting when it opens.
void UIWindowHolder::OnFrame() {
    constexpr double seconds = 0.008;
    if (engine::Graphics::Mode() != engine::GraphicsMode::Window) return;
    for (double start = Time::RealNow(); _prepared < Object()->ChildCount() && Time::RealNow() - start < seconds;) {
        auto window = Object()->Child(_prepared++)->Get<UIWindow>();
        if (window && engine::Content::Has(window->viewAssetPath + ".json")) Templates::Find(window->viewAssetPath);
    }
}
