#include "game/army/UIWindowCharacterInfo.h"

#include "game/army/UIUnit.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/boot/GameLogic.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/scene/Hero.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/market/SkinLogic.h"
#include "game/shop/ShopBuildingRenderer.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/grid/World.h"

FIELDS(UIWindowCharacterInfo, BASE(UIWindow))
FIELDS(UIUnitInfoView, BASE(UIView), titleText, _textDescription, _stats, _statsStatic, holderUnlockAt, textUnlockText,
       model, unit, picture, preRenderVisual, inGameVisual)
OPERATIONS(UIUnitInfoView, ActiveInGameRender, ActivePreRender)

void UIWindowCharacterInfo::Open(Ptr<CharacterData> character, Ptr<::BuildingData> buildingData) {
    Data = character;
    BuildingData = buildingData;
    IsHero = character && character->IsHero();
    Open();
}

// ---- The view

static std::string Text(const char* key) { return LocalizationManager::GetLocalizedValue(key); }

void UIUnitInfoView::OnOpen() {
    UIView::OnOpen();
    Refresh();
}
void UIUnitInfoView::Refresh() {
    auto window = ::As<UIWindowCharacterInfo>(controller);
    auto data = window->Data;
    if (!data) return;
    SetTitleText(Format("{0} <color=#00AFE1>({1} {2})</color>", data->Name(), Text("level"), data->ServerItemLevel()));
    SetDescriptionText(data->description());
    if (picture) picture->SetSprite(data->_iconHeadToCeiling);
    if (unit) unit->Init(data, true);
    if (_stats) {
        _stats->SetOpenType(OpenType::Info);
        _stats->Open(data, {}, true, data->Level(), nullptr, window->BuildingData);
    }
    if (_statsStatic) {
        _statsStatic->SetOpenType(OpenType::Info);
        _statsStatic->Open(data);
    }
    ShowModel(*data);
    ShowUnlockLine(*data);
}
void UIUnitInfoView::SetTitleText(const std::string& text) {
    if (titleText) titleText->SetText(text);
}
void UIUnitInfoView::SetDescriptionText(const std::string& text) {
    if (_textDescription) _textDescription->SetText(text);
}

static bool StandsOnAltar(CharacterData& hero) {
    return Velmo::Game::Instance->ActiveWorld()->GetAllHeroesAltars().Any(
        [&](auto* altar) { return altar->placedHero && altar->placedHero->charData == &hero; });
}
void UIUnitInfoView::ShowUnlockLine(CharacterData& data) {
    std::string line;
    if (data.IsHero() && !StandsOnAltar(data))
        line = LocalizationManager::GetLocalizedValue("purchase_the_{0}_pedestal_from_the_armory", data.Name());
    else if (!data.IsAvailableForUser())
        line = LocalizationManager::GetLocalizedValue("unit_unlock_header", data.FactoryData()->Name(),
                                                      data.UnlocksAtLevel());
    if (textUnlockText) textUnlockText->SetText(line);
    if (holderUnlockAt) holderUnlockAt->SetActive(!line.empty());
}

// ---- The unit itself

void UIUnitInfoView::ShowModel(CharacterData& data) {
    auto stages = ShopBuildingRenderer::instance;
    if (!model || !stages) return;
    stages->RemoveRenderer(stage_);
    stage_ = stages->GetEmptyRenderer(true);
    if (!stage_) return;
    auto figure = data.GetCurrentLevelPrefab()->Copy(stage_->holder);
    figure->SetLocalPosition({});
    auto skin = GameLogic::Instance()->SkinLogic->GetMyEquippedItemByType(data.id());
    if (auto renderer = figure->Get<CharacterLevelRenderer>(); renderer && skin) renderer->SetColorScheme(skin->color);
    stage_->Fit(8);  // figures have wide bounds
    model->SetTexture(stage_->renderTexture);
}
void UIUnitInfoView::OnFrame() {
    constexpr float Degrees = 24;  // in a second
    if (stage_) stage_->holder->TurnAround(stage_->Object()->Position(), Vector3::Up, Degrees * Time::UnscaledDelta());
}
void UIUnitInfoView::OnDestroyed() {
    if (ShopBuildingRenderer::instance) ShopBuildingRenderer::instance->RemoveRenderer(stage_);
}
static void ShowOnly(const Ref<CanvasGroup>& shown, const Ref<CanvasGroup>& hidden) {
    if (!shown) return;
    shown->SetAlpha(1);
    if (hidden) hidden->SetAlpha(0);
}
void UIUnitInfoView::ActiveInGameRender() { ShowOnly(inGameVisual, preRenderVisual); }
void UIUnitInfoView::ActivePreRender() { ShowOnly(preRenderVisual, inGameVisual); }
