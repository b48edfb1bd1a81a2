/*
 * Shows a building as a picture filmed by a camera on a small stage that is borrowed from
 * ShopBuildingRenderer. A change of type, id or level gives the old stage back and starts a
 * routine that takes a new one at the end of the frame. _isCreated tells whether that has been
 * done: it keeps SetTexture from borrowing twice and ClearTexture from returning twice. Disabling
 * clears the picture, and enabling fetches it again. The utility at the end belongs to the stage
 * itself and fits the model into the camera's view.
 */
#include "game/basescreens/buildings/UIBuildingRender.h"

#include "game/boot/GameLogic.h"
#include "game/core/hub/Game.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/HoveringInfos.h"
#include "game/layout/BuilderManager.h"
#include "game/market/SkinLogic.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/render/renderers/FlagRender.h"
#include "game/render/renderers/RenderWithLevel.h"
#include "game/shop/ShopBuildingRenderer.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(UIBuildingRender, _type, _level, colorToShowRenderer, _buildingID, showOnLoad)
OPERATIONS(UIBuildingRender, ShowInfo)
FIELDS(UIBuildingRendererUtil, holder, renderLevel, renderTextureSize, RenderCamera)

Ptr<RawImage> UIBuildingRender::Picture() {
    if (!_image) _image = Object()->Get<RawImage>();
    return _image;
}

// ---- What it shows

void UIBuildingRender::SetRenderType(BuildingType type, const std::string& id, int level) {
    // The same request again keeps the picture, which spares lists that refresh often a new stage
    // and a flicker.
    if (_isCreated && id == _buildingID && type == _type && level == _level) return;
    ClearTexture();
    _buildingID = id;
    _type = type;
    _level = level;
    Refresh();
}
void UIBuildingRender::SetOthers(bool others) {
    // The old picture goes, but no new one is asked for here. It comes with the next
    // SetRenderType, OnForceRecreate or enabling.
    if (isOthers != others) ClearTexture();
    isOthers = others;
}
void UIBuildingRender::OnForceRecreate() {
    ClearTexture();
    Refresh();
}
void UIBuildingRender::OnEnabled() {
    // The image stays transparent until SetTexture gives it a picture and a colour.
    if (!_isCreated) Picture()->SetColor(Color::Clear);
    Refresh();
}
void UIBuildingRender::Refresh() {
    // An inactive object starts no routine; OnEnabled catches up on it.
    if (IsActive()) StartRoutine(SetTextureLater());
}
// The layout editor needs the time for itself: there a picture is taken once.
Routine UIBuildingRender::SetTextureLater() {
    // By the end of the frame all changes made during it are in, so the last one counts. If
    // several routines were started, the first takes the stage and the others find _isCreated set.
    co_await EndOfFrame();
    SetTexture();
    if (!BuilderManager::IsWorldEditActive()) co_return;
    // The camera stays on for one more frame, so that it has filmed the model before it is
    // switched off.
    co_await EndOfFrame();
    ToggleCameraRenderer(false);
}
// The pattern on the flags of the base that the player visits.
static std::string FlagInSight() {
    auto world = Velmo::Game::Instance->SecondaryWorld();
    for (auto* building : world ? world->GetBuildingsOfType(BuildingType::Flag) : List<Velmo::Building*>())
        if (auto look = As<FlagRender>(building->renderer())) return look->chosen;
    return "";
}
void UIBuildingRender::SetTexture() {
    // Without an id or a pool nothing is marked as created, so a later refresh tries again.
    if (_isCreated || _buildingID.empty() || !ShopBuildingRenderer::instance) return;
    // The mark is set before the stage is known. When the pool gives none, the picture counts as
    // done until it is cleared.
    _isCreated = true;
    _buildingRenderer = ShopBuildingRenderer::instance->GetRendererByType(_type, _buildingID, _level, showOnLoad);
    if (!_buildingRenderer) return;
    // Only models shown for another player are recoloured here; without an equipped skin they get
    // scheme 0.
    if (auto look = isOthers ? _buildingRenderer->Object()->GetBelow<BuildingRenderer>() : nullptr) {
        auto skin = GameLogic::Instance()->SkinLogic->GetOtherEquippedItemByType(GameUtility::ToInt(_buildingID));
        look->SetColorScheme(skin ? skin->color : 0);
    }
    if (auto flag = _buildingRenderer->Object()->GetBelow<FlagRender>())
        flag->OnChangeFlag(isOthers ? FlagInSight() : Player::Inventory()->CurrentFlagID());
    Picture()->SetColor(colorToShowRenderer);
    Picture()->SetTexture(_buildingRenderer->renderTexture);
}
void UIBuildingRender::ClearTexture() {
    // The mark is read and reset in one step, so clearing an already cleared picture does nothing
    // and a stage goes back to the pool once.
    if (!std::exchange(_isCreated, false)) return;
    Picture()->SetColor(Color::Clear);
    Picture()->SetTexture(nullptr);
    if (ShopBuildingRenderer::instance) ShopBuildingRenderer::instance->RemoveRenderer(_buildingRenderer);
}
void UIBuildingRender::ToggleCameraRenderer(bool active) {
    if (_buildingRenderer) _buildingRenderer->RenderCamera->Object()->SetActive(active);
}
void UIBuildingRender::ShowInfo() {
    auto building = Database::Buildings()->GetBuildingDataById(GameUtility::ToInt(_buildingID));
    if (!building) return;
    Vector2 finger = Input::PointerPosition();
    HoveringPopups::BasicInfo()
        ->Init(building->Name(), building->Description())
        ->Open({finger.x, finger.y}, PivotPosition::bottom);
}

// ---- The stage

void UIBuildingRendererUtil::OnSetLevel(int level) { renderLevel->OnSetLevel(level); }
void UIBuildingRendererUtil::OnSetSize(int size) { renderLevel->OnSetSize(size); }
void UIBuildingRendererUtil::SetAnimatorState() { renderLevel->SetAnimatorState(); }
void UIBuildingRendererUtil::Fit(float side) {
    // Starts without a box rather than with an empty one, which would count the origin as part of
    // the model.
    std::optional<Bounds> all;
    for (auto* renderer : holder->GetAllBelow<engine::Renderer>()) {
        if (all)
            all->Include(renderer->WorldBounds());
        else
            all = renderer->WorldBounds();
    }
    if (!all) return;
    // A model with a diagonal of 10 gets the scale 0.5 for a side of 5. The lower bound of 0.1
    // keeps a model without size from dividing by zero. The centre is scaled, too, because the
    // holder is then moved back by it to bring the model to the middle of its parent. The bounds
    // are taken as the holder stands now, so it should start unscaled and unmoved.
    float scale = side / std::max(0.1f, all->Size().Length());
    Vector3 middle = holder->Parent()->ToLocal(all->center) * scale;
    holder->SetLocalScale(scale);
    holder->SetLocalPosition(-middle);
}
