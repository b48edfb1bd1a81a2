/*
 * Shows one unit or hero in an info window: texts, picture, stats and model. Open stores the
 * character and an optional building on the window, and the view reads them back through its
 * controller, so they have to be set before it opens. Asking for another character while the
 * window is open only refreshes the view in place. The widgets are optional, and a layout without
 * some of them still gets the rest filled.
 */
#include "game/army/UIWindowCharacterInfo.h"

#include "game/army/UIUnit.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/characters/scene/Hero.h"
#include "game/core/hub/Game.h"
#include "game/core/util/LevelUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/ui/localization/Words.h"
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
    // With no view yet, or with the window closed, the base Open runs instead and the view fills
    // itself in OnOpen.
    if (auto shown = ViewInstance<UIUnitInfoView>(); shown && isOpen()) return shown->Refresh();
    Open();
}

// ---- The view

void UIUnitInfoView::OnOpen() {
    UIView::OnOpen();
    Refresh();
}
void UIUnitInfoView::Refresh() {
    auto window = ::As<UIWindowCharacterInfo>(controller);
    auto data = window->Data;
    // Without a character the view keeps what it showed before.
    if (!data) return;
    SetTitleText(LevelUtility::Titled(data->Name(), data->ServerItemLevel()));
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
    if (model) model->Show(*data);
    ShowUnlockLine(*data);
}
void UIUnitInfoView::SetTitleText(const std::string& text) {
    if (titleText) titleText->SetText(text);
}
void UIUnitInfoView::SetDescriptionText(const std::string& text) {
    if (_textDescription) _textDescription->SetText(text);
}

static bool StandsOnAltar(CharacterData& hero) {
    // Compares addresses, so the altar must hold this very CharacterData object; altars without a
    // hero are passed over.
    return Velmo::Game::Instance->ActiveWorld()->GetAllHeroesAltars().Any(
        [&](auto* altar) { return altar->placedHero && altar->placedHero->charData == &hero; });
}
void UIUnitInfoView::ShowUnlockLine(CharacterData& data) {
    // A locked unit gets its unlock level, even if it is a hero; an unlocked hero without an altar
    // gets the pedestal hint. Otherwise the line stays empty and its holder is hidden.
    std::string line;
    if (!data.IsAvailableForUser())
        line = Words("unit_unlock_header", data.FactoryData()->Name(), data.UnlocksAtLevel());
    else if (data.IsHero() && !StandsOnAltar(data))
        line = Words("purchase_the_{0}_pedestal_from_the_armory", data.Name());
    if (textUnlockText) textUnlockText->SetText(line);
    if (holderUnlockAt) holderUnlockAt->SetActive(!line.empty());
}

// ---- Two ways of showing it

static void ShowOnly(const Ref<CanvasGroup>& shown, const Ref<CanvasGroup>& hidden) {
    // If the wanted group is missing nothing changes, so the other one isn't blanked with nothing
    // in its place.
    if (!shown) return;
    shown->SetAlpha(1);
    if (hidden) hidden->SetAlpha(0);
}
void UIUnitInfoView::ActiveInGameRender() { ShowOnly(inGameVisual, preRenderVisual); }
void UIUnitInfoView::ActivePreRender() { ShowOnly(preRenderVisual, inGameVisual); }
