/*
 * Shows a unit as a card, as a turning figure, as an entry of a collection and as a stack of
 * troops. UIUnit::Show fills the card, and the Init functions add the badge, the grey look or the
 * dark background. The collection entry and the stack each hold such a card and pass their unit on
 * to it. UIUnitModel borrows a stage from ShopBuildingRenderer and has to give it back. Card parts
 * that a layout doesn't have are mostly skipped, so one class serves different cards.
 */
#include "game/army/UIUnit.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/boot/GameLogic.h"
#include "game/characters/models/CapoLevelRenderer.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/hud/ProfileRecords.h"
#include "game/market/SkinLogic.h"
#include "game/render/ui/RenderComponents.h"
#include "game/shop/ShopBuildingRenderer.h"

FIELDS(UIUnit, _levelHolder, _level, portrait, _background, _abilityHolder, _abilityPointsCost, _maxLevelBadge,
       _maxLevelPlate, _bgGrayScaleColor, _isRecruitItem)
FIELDS(UIUnitModel)
FIELDS(UIUnitColelction, _unit, _lockedContainer, _lockedText)
FIELDS(UIUnitInfoButton, _unitIcon, _txtAmount, _txtLevel, _textHousingSpace)
OPERATIONS(UIUnitInfoButton, OnClick)

// ---- The card

void UIUnit::Show(Ptr<CharacterData> data, int level, bool showLevel) {
    // Needs a unit; a caller that may have none has to check before.
    _data = data;
    if (portrait) portrait->SetSprite(data->_iconHeadToCeiling);
    if (_background) _background->SetColor(data->unitColor);
    if (_level) _level->SetText(ToText(level));
    if (_levelHolder) _levelHolder->SetActive(showLevel);
}
void UIUnit::ShowBadge(bool shown) {
    // Without a badge the colour of the level stays as it is too.
    if (!_maxLevelBadge) return;
    _maxLevelBadge->SetActive(shown);
    GameUtility::SafeActive(_maxLevelPlate, shown);
    if (_level) _level->SetColor(shown ? Color::Black : Color::White);
}

Ptr<UIUnit> UIUnit::Init(Ptr<CharacterData> data, bool showLevel, int forceLevel) {
    _data = data;
    // The card then keeps its earlier look, but SetBackgroundDarken does nothing until there is a
    // unit again.
    if (!data) return this;
    Show(data, forceLevel < 0 ? data->Level() : forceLevel, showLevel);
    // A negative forceLevel stands for the unit's own level. With the level hidden the badge is
    // hidden too, even at the last level.
    isAtLastLevel_ = showLevel && (forceLevel < 0 ? data->HasMaximumLevel() : data->IsMaxLevelReached(forceLevel));
    ShowBadge(isAtLastLevel_);
    // Has to follow Show, which sets the background to the unit's own colour.
    if (_isRecruitItem) SetBackgroundDarken(true);
    return this;
}
void UIUnit::InitUser(Ptr<CharacterData> data, bool isAvailable, int levelID) {
    // A level of 0 hides the level, which the collection uses for units that aren't available.
    Show(data, levelID, levelID > 0);
    isAtLastLevel_ = data->IsMaxLevelReached(levelID);
    ShowBadge(isAtLastLevel_);
    // Set in both cases, since a card that is used again may still be grey.
    Database::Materials()->SetMaterial(Object(), isAvailable ? nullptr : Database::Materials()->UIGrayscale.Get());
}
void UIUnit::InitHero(Ptr<CharacterData> data, const Shared<HeroInstanceInfo>& info) {
    InitUser(data, true, info->level);
}
void UIUnit::InitCryptoUnit(Ptr<CharacterData> data, int level, bool showLevel) {
    if (data) Show(data, level, showLevel);
}

void UIUnit::SetBackgroundDarken(bool isActive) {
    // Only recruit items ever turn dark; other cards get their unit's colour either way.
    if (_data && _background) _background->SetColor(isActive && _isRecruitItem ? _bgGrayScaleColor : _data->unitColor);
}
void UIUnit::HandleUnitAvailabilityVisual() {
    auto materials = Database::Materials();
    bool available = _data && _data->IsAvailableForUser();
    materials->SetMaterial(Object(), available ? nullptr : materials->UIGrayscale.Get());
}
void UIUnit::SetActiveMaxLevelBadge(bool active) {
    // Can hide the badge and bring it back, but never gives one to a unit below its last level.
    if (isAtLastLevel_) ShowBadge(active);
}
void UIUnit::OnSetAbilityCost(int value, Ptr<CharacterData> data, bool enoughTokkens) {
    // A cost of 0 hides the whole holder.
    if (_abilityHolder) _abilityHolder->SetActive(value > 0);
    if (!_abilityPointsCost) return;
    _abilityPointsCost->SetText(ToText(value));
    _abilityPointsCost->SetColor(enoughTokkens ? Color::White : Database::Colors()->SorvikUnitHealing);
}

// ---- On a stage

void UIUnitModel::Show(const CharacterData& data) {
    auto skin = GameLogic::Instance()->SkinLogic->GetMyEquippedItemByType(data.id());
    // 0 stands for no skin, and the figure then keeps its usual colours.
    Show(data, skin ? skin->color : 0);
}
void UIUnitModel::Show(const CharacterData& data, int colorScheme) {
    auto stages = ShopBuildingRenderer::instance;
    auto picture = Get<RawImage>();
    if (!picture || !stages) return;
    // The old stage goes back before a new one is taken, so a picture never holds two.
    stages->RemoveRenderer(stage_);
    stage_ = stages->GetEmptyRenderer(true);
    // With no stage to be had, the picture keeps its old texture and OnFrame has nothing to turn.
    if (!stage_) return;
    auto figure = data.GetCurrentLevelPrefab()->Copy(stage_->holder);
    figure->SetLocalPosition({});
    figure->SetLocalRotation(Quaternion::Euler(0, 180, 0));  // it looks at the player first
    auto renderer = figure->Get<CharacterLevelRenderer>();
    // The schemes have to be there before one of them is chosen below.
    if (renderer) renderer->_characterColorSchemes = data.characterColorSchemes;
    if (auto hero = As<CapoLevelRenderer>(renderer))
        hero->Initialize(Database::Characters()->GetCharacterData(data.id()), LodQualityEnum::Low);
    if (renderer && colorScheme) {
        renderer->SetColorScheme(colorScheme);
        // Once more: a figure that was never drawn yet doesn't keep its colours.
        Tweens::After(0.1f, renderer, [renderer] { renderer->RefreshColorScheme(); });
    }
    stage_->Fit(8);  // figures have wide bounds
    picture->SetTexture(stage_->renderTexture);
}
void UIUnitModel::OnFrame() {
    constexpr float Degrees = 24;  // in a second
    // A full turn takes 360 / 24 = 15 seconds. Unscaled time keeps it turning when the game's time
    // is slowed or stopped.
    if (stage_) stage_->holder->TurnAround(stage_->Object()->Position(), Vector3::Up, Degrees * Time::UnscaledDelta());
}
void UIUnitModel::OnDestroyed() {
    // The stage belongs to the shared renderer, which may already be gone when a scene closes.
    if (ShopBuildingRenderer::instance) ShopBuildingRenderer::instance->RemoveRenderer(stage_);
}

// ---- In a collection

void UIUnitColelction::Init(Ptr<CharacterData> data) {
    Data = data;
    // The level is shown only for a unit that the player can use.
    _unit->Init(data, data->IsAvailableForUser());
}
void UIUnitColelction::Init(Ptr<CharacterData> data, bool isAvailable, const Shared<UserProfileData_Hero>& userData,
                            bool isHomeUser) {
    Data = data;
    int level = userData ? userData->level : data->Level();
    // Another user's hero shows that user's level; without such data it is the unit's own. Passing
    // 0 hides the level of a unit that isn't available.
    _unit->InitUser(data, isAvailable, isAvailable ? level : 0);
}

// ---- As a stack of troops

void UIUnitInfoButton::Init(const CharacterInfo& data) {
    Data = data;
    _charData = Database::Characters()->GetCharacterData(data.id);
    // A unit without a definition takes no space, so TotalCapacity stays 0 for it.
    capacityPerUnit = _charData ? _charData->unitCapacity : 0;
    _unitIcon->Init(_charData, true);
    Refresh();
}
void UIUnitInfoButton::Refresh() {
    if (_txtAmount) _txtAmount->SetText(Format("x{0}", Data.amount));
    if (_txtLevel) _txtLevel->SetText(ToText(Data.level));
    if (_textHousingSpace) _textHousingSpace->SetText(ToText(capacityPerUnit));
}
void UIUnitInfoButton::AddUnits(int amount) {
    Data.amount += amount;
    // A negative amount takes units away: 3 and -3 leave 0, and the button removes itself instead
    // of showing "x0".
    Data.amount < 1 ? Object()->Destroy() : Refresh();
}
// Four units of 5 spaces each take 20.
int UIUnitInfoButton::TotalCapacity() const { return capacityPerUnit * Data.amount; }
