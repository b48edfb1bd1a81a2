/*
 * Fills a picture with the look of a building or decoration. OnSetLevel throws away the old
 * content and copies the prefab of the level, and for a building also sets its data, skin and
 * stock. OnSetSize and SetAnimatorState then work on that copy, so they have to come after it and
 * do nothing without it.
 */
#include "game/render/renderers/RenderWithLevel.h"

#include "game/boot/GameLogic.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/market/SkinLogic.h"
#include "game/render/renderers/HiddenLaserRenderer.h"
#include "game/render/renderers/InfernalTowerRenderer.h"
#include "game/render/renderers/StorageRenderer.h"
#include "game/world/objects/BuildingGenerator.h"

FIELDS(RenderWithLevel, BASE(Component))

void RenderWithLevel::SetAssignedData(Ptr<BuildingData> data) { assignedData = data; }

Ptr<SceneObject> RenderWithLevel::Put(Ptr<SceneObject> look) {
    // A missing prefab becomes an empty object, so callers can use the result without a null
    // check.
    currentObject = look ? look->Copy(Object()) : SceneObject::Make("Nothing", Object());
    currentObject->SetLocalPosition({});
    return currentObject;
}
void RenderWithLevel::OnSetLevel(int level) {
    Object()->DestroyChildren();
    // The return for a negative index would otherwise leave this pointing at the destroyed look.
    currentObject = nullptr;
    if (!assignedData) {
        // Without building data the picture shows the decoration, at three quarters of its size,
        // or an empty object if there is none.
        Put(DecorationData ? DecorationData->GetLevelPrefab(level) : nullptr)->SetLocalScale(0.75f);
        return;
    }
    int index = assignedData->GetLevelIndex(level);
    if (index < 0) return;
    auto renderer = Put(assignedData->GetLevelPrefab(index))->Get<BuildingRenderer>();
    if (!renderer) return;
    renderer->InitializeBuildingData(assignedData);
    if (renderer->baseVisual) renderer->baseVisual->Object()->SetActive(false);
    auto skin = GameLogic::Instance()->SkinLogic->GetMyEquippedItemByType(assignedData->id());
    // Without an equipped skin the scheme is 0.
    renderer->SetColorScheme(skin ? skin->color : 0);
    // A storage is pictured full, whatever the player owns.
    if (auto storage = As<StorageRenderer>(renderer)) storage->SetResourcePercentage(1);
}
void RenderWithLevel::OnSetSize(int size) {
    auto renderer = currentObject ? currentObject->Get<EnvironmentRenderer>() : nullptr;
    if (!renderer || !assignedData) return;
    renderer->RefreshBaseMesh(assignedData->size());
    renderer->DisableForRenderer();
}
void RenderWithLevel::SetAnimatorState() {
    if (!assignedData || !currentObject) return;
    if (auto tower = currentObject->Get<InfernalTowerRenderer>()) tower->ShopState();
    if (auto laser = currentObject->Get<HiddenLaserRenderer>()) laser->Idle();
}
