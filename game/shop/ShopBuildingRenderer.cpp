/*
 * Hands out small filming stages, each a copy of one prefab with its own camera and render
 * texture, and takes them back. OnCreated fills a pool of free x positions; GetEmptyRenderer takes
 * one for a new stage, and GetRendererByType then dresses that stage with a building or
 * decoration. RemoveRenderer frees the texture and puts the position back, so a stage that isn't
 * returned through it keeps its place occupied.
 */
#include "game/shop/ShopBuildingRenderer.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/render/renderers/RenderWithLevel.h"

FIELDS(ShopBuildingRenderer, _prefab)

Ref<ShopBuildingRenderer> ShopBuildingRenderer::instance;

void ShopBuildingRenderer::OnCreated() {
    // A second component destroys itself before it fills any positions, and `instance` stays with
    // the first.
    if (instance) return Destroy();
    instance = this;
    // Gives 100 places: 60, 40, 20 and so on down to -1920; -1940 is the bound and is left out.
    for (int x = 60; x > 60 - 20 * 100; x -= 20) possiblePositions.Add(x);
}
Ptr<UIBuildingRendererUtil> ShopBuildingRenderer::GetEmptyRenderer(bool showOnLoad) {
    if (possiblePositions.Empty()) return nullptr;
    // Returned places are added at the end, so sorting brings the highest free x to the front:
    // with 60 and 40 taken and 60 given back, the next stage stands at 60 again.
    possiblePositions.SortByDescending([](int x) { return x; });
    int x = possiblePositions.First();
    possiblePositions.RemoveAt(0);
    auto renderer = _prefab->Object()->Copy(Object())->Get<UIBuildingRendererUtil>();
    // Stages stand on a diagonal, neighbours 20 apart on both x and z. RemoveRenderer reads x back
    // from this position, so a stage must not be moved while it is in use.
    renderer->Object()->SetLocalPosition({float(x), 0, float(-x)});
    renderer->Object()->SetActive(true);
    auto size = renderer->renderTextureSize;
    renderer->renderTexture = engine::RenderTexture::Make(size.x, size.y);
    renderer->RenderCamera->target = renderer->renderTexture;
    // With showOnLoad false the stage is active, but its camera stays off until someone switches
    // its object on.
    renderer->RenderCamera->Object()->SetActive(showOnLoad);
    _renderers.Add(renderer);
    _anyRendererVisible = true;
    return renderer;
}
Ptr<UIBuildingRendererUtil> ShopBuildingRenderer::GetRendererByType(BuildingType type, const std::string& buildingID,
                                                                    int level, bool showOnLoad) {
    auto renderer = GetEmptyRenderer(showOnLoad);
    if (!renderer) return nullptr;
    // An id that isn't a number becomes 0, which also skips the decoration lookup below.
    int id = ParseInt(buildingID).value_or(0);
    auto building = buildingID.empty() ? Database::Buildings()->GetBuildingDataByType(type)
                                       : Database::Buildings()->GetBuildingDataById(id);
    auto decoration = building || id < 1 ? nullptr : Database::Decorations()->GetDecoration(id);
    // A decoration that is itself BuildingData is treated as a building from here on; another kind
    // goes into DecorationData and gets size 0.
    if (!building) building = As<BuildingData>(decoration);
    renderer->renderLevel->SetAssignedData(building);
    if (!building) renderer->renderLevel->DecorationData = decoration;
    renderer->OnSetLevel(level);
    renderer->OnSetSize(building ? building->size() : 0);
    renderer->SetAnimatorState();
    renderer->Fit();
    return renderer;
}
void ShopBuildingRenderer::RemoveRenderer(Ptr<UIBuildingRendererUtil> renderer) {
    // A stage that is no longer in the list stops here. Otherwise a second removal would add its x
    // twice, and two later stages would share one place.
    if (!renderer || !_renderers.Remove(renderer)) return;
    possiblePositions.Add(ToInt(renderer->Object()->LocalPosition().x));
    // The camera lets go of the texture before it is destroyed, so it never points at a dead
    // target.
    renderer->RenderCamera->target = nullptr;
    engine::Asset::Destroy(renderer->renderTexture);
    renderer->Object()->Destroy();
}
void ShopBuildingRenderer::DisableAll() {
    // Loops over a copy, because RemoveRenderer takes entries out of _renderers.
    for (auto& renderer : List(_renderers)) RemoveRenderer(renderer);
    _anyRendererVisible = false;
}
