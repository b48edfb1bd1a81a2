/*
 * Waits, fades the materials below its object, then destroys the object, returns it to its pool or
 * removes only itself.
 */
#include "game/render/renderers/ObjectRemover.h"

#include "game/core/pools/PooledObject.h"
#include "game/core/pools/Pooling.h"

FIELDS(ObjectRemover, BASE(Component), _delay, _time, _destroy)

void ObjectRemover::OnEnabled() {
    // Two removers would both fade the same object, so a surplus one goes before it starts
    // anything.
    if (Object()->GetAll<ObjectRemover>().Count() > 1) return Destroy();
    for (auto* mesh : Object()->GetAllBelow<engine::MeshRenderer>())
        for (auto& material : mesh->OwnAll())
            if (material->Has("_Color")) _data.Add({material, material->GetColor()});
    StartRoutine(Remove());
}

Routine ObjectRemover::Remove() {
    co_await Seconds(_delay);
    auto id = Object()->Get<PrefabId>();
    // Pooled objects skip the fade and go back with their colours unchanged.
    bool isPooled = id && !id->prefabId.empty();
    while (!isPooled && _alpha > 0) {
        _alpha = std::max(_alpha - Time::Delta() / _time, 0.f);
        // Scales the recorded alpha, not the current one: 0.8 at half time becomes 0.4.
        for (auto& data : _data)
            if (data.material) data.material->SetColor("_Color", data.color.WithAlpha(data.color.a * _alpha));
        co_await NextFrame();
    }
    if (!_destroy)
        Destroy();
    else if (isPooled)
        Pooling::ReturnObject(Object());
    else
        Object()->Destroy();
}
