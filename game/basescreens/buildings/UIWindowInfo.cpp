/*
 * Shows one building, either from its definition at a given level or as a placed building whose
 * events keep the screen current. The window holds the event subscription and passes data and
 * level to the view, whose Refresh redraws title, description, pictures, stats and bonuses. Events
 * lead back into the view: a finished upgrade reopens it, donated troops redraw it, and a changed
 * resource amount touches only the stats. The countdown of an active consumable calls Refresh as
 * well when it ends.
 */
#include "game/basescreens/buildings/UIWindowInfo.h"

#include "game/basescreens/buildings/ReinforcementList.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/LevelUtility.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/market/MarketPlaceDatabase.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/world/buildings/BoosterEffect.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/grid/World.h"

FIELDS(UIWindowInfo, BASE(UIWindow))
FIELDS(UIBuildingInfoView, BASE(UIView), titleText, _textDescription, _stats, _statsStatic, reinforcements,
       maxLevelBanner, maxLevelGradient, maxLevelLight, maxLevelText, ErrorText, _buildingRender, imageLoader,
       imageLoaderTitle, preRenderVisual, inGameVisual, bonusInfoGroup, consumableBonusInfo, decorationBonusInfo,
       durationBoost)
OPERATIONS(UIBuildingInfoView, ActiveInGameRender, ActivePreRender)

// ---- The window

void UIWindowInfo::Open(Ptr<BuildingData> buildingData, int level, Ptr<Velmo::Building> building) {
    UIWindow::Open();
    if (!isOpen()) return;
    // The old subscription has to go before Building is overwritten, because afterwards nothing
    // here could reach the previous building to remove it. It also keeps a reopening for the same
    // building from adding a second listener.
    if (Building) Building->onEvent.RemoveListener(this, &UIWindowInfo::OnBuildingEvent);
    Building = building;
    if (building) building->onEvent.AddListener(this, &UIWindowInfo::OnBuildingEvent);
    // Comes after Building is set, since the view's Refresh reads the placed building back from
    // this window.
    if (auto view = ViewInstance<UIBuildingInfoView>()) view->Open(buildingData, level);
}
void UIWindowInfo::Close() {
    if (Building) Building->onEvent.RemoveListener(this, &UIWindowInfo::OnBuildingEvent);
    Building = nullptr;
    UIWindow::Close();
}
void UIWindowInfo::SetTitleText(const std::string& text) { GameUtility::SafeText(titleText, text); }
void UIWindowInfo::OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    auto view = ViewInstance<UIBuildingInfoView>();
    if (!view) return;
    // Refresh alone would not do here: title and description use the view's stored _level, which
    // only Open replaces. Going from level 4 to 5, Open stores 5 and also checks the level cap
    // again.
    if (eventType == "BUILDING_UPGRADE_FINISHED") view->Open(view->_buildingData, Building->level());
    if (eventType == "TROOPS_DONATED") view->Refresh();
    if (eventType == "RESOURCE_BUILDING_AMOUNT_CHANGED") view->RefreshStats(eventType, eventData);
}

static std::string WithStats(Ptr<BuildingData> data, const std::string& description, int level) {
    auto stats = CombatTableManager::GetBuildingStats(data->id(), level);
    // Without combat stats the description comes back unchanged, with any placeholder still in it.
    if (!stats) return description;
    // The multiplier is written as a whole percentage. 1.25 becomes "125", and a half goes to the
    // even neighbour, so 0.125 gives 12.5 and then "12".
    return Replace(description, "[damage_multiplier]", ToText(RoundHalfEven(stats->damageMultiplier * 100)));
}
std::string UIWindowInfo::ReplaceTags(Ptr<BuildingData> buildingData, const std::string& description) {
    // A bare definition has no level of its own, so the stats of level 1 stand in.
    return WithStats(buildingData, description, 1);
}
std::string UIWindowInfo::ReplaceTags(Ptr<Velmo::Building> building, const std::string& description) {
    return WithStats(building->buildingData, description, building->level());
}
std::string UIBuildingInfoView::ReplaceTags(Ptr<BuildingData> buildingData, const std::string& description, int level) {
    auto decoration = As<BaseDecorationData>(buildingData);
    // Decorations supply a finished text for each level and skip the combat stats; other buildings
    // get the placeholder filled in.
    return decoration ? decoration->GetLevelDescription(level) : WithStats(buildingData, description, level);
}

// ---- The view

static void ShowLevelCap(UIBuildingInfoView& view) {
    int cap = Player::Unlocks()->core_max_level_cap;
    // Only the headquarters can show the cap. With a cap of 10, level 9 hides the banner parts and
    // level 10 or above shows them; for other buildings they are switched off, which clears what
    // an earlier headquarters left behind.
    bool isReached = view._buildingData->buildingType == BuildingType::VelmoHeadquarters && view._level >= cap;
    GameUtility::SafeActive(view.maxLevelBanner, isReached);
    GameUtility::SafeActive(view.maxLevelGradient, isReached);
    GameUtility::SafeActive(view.maxLevelLight, isReached);
    GameUtility::SafeActive(view.maxLevelText, isReached);
    GameUtility::SafeText(view.maxLevelText, ToText(cap));
    GameUtility::SafeActive(view.ErrorText, isReached);
    GameUtility::SafeText(view.ErrorText, Words("max_level_reached"));
}
void UIBuildingInfoView::Open(Ptr<BuildingData> buildingData, int level) {
    _buildingData = buildingData;
    _level = level;
    // Refresh and ShowLevelCap read both fields, so these are stored first. The cap is drawn only
    // from here, not from Refresh.
    Refresh();
    GameUtility::SafeActive(reinforcements, false);
    ShowLevelCap(*this);
}
static void ShowStats(UIBuildingInfoView& view, int level, Ptr<Velmo::Building> building) {
    if (view._stats) view._stats->SetOpenType(OpenType::Info);
    for (auto& stats : {view._stats, view._statsStatic})
        if (stats) stats->Open(view._buildingData, {}, true, level, building);
    // Visibility is asked for only after the loop has opened the panel with the current building,
    // as the answer depends on its stats. A family hideout keeps this panel hidden in either case.
    if (view._statsStatic)
        GameUtility::SafeActive(view._statsStatic,
                                !As<FamilyHideout>(building) && view._statsStatic->AnyStatIsVisible());
}
void UIBuildingInfoView::Refresh() {
    auto window = ::As<UIWindowInfo>(controller);
    auto building = window ? window->Building.Get() : nullptr;
    // A placed building's own level decides stats and pictures; the level given to Open serves
    // when there is none.
    int level = building ? building->level() : _level;
    auto levelData = _buildingData->GetLevelData(level);
    // A level without data falls back to the first look, so a picture can still be chosen.
    int look = levelData ? levelData->visualLevel : 1;
    // Names may contain line breaks, which would split the title.
    std::string name = Replace(_buildingData->Name(), "\n", " ");
    SetTitleText(LevelUtility::Titled(name, _level));
    SetDescriptionText(ReplaceTags(_buildingData, _buildingData->Description(), _level));
    if (_buildingRender) {
        _buildingRender->SetOthers(building && !BoosterEffect::CountsFor(*building));
        _buildingRender->SetRenderType({}, ToText(_buildingData->id()), look);
    }
    if (imageLoader) imageLoader->Load(_buildingData->ImagePath(look));
    if (imageLoaderTitle) imageLoaderTitle->Load(_buildingData->ImagePath(look, true));
    ShowStats(*this, level, building);
    RefreshBonusInfo(building && BoosterEffect::CountsFor(*building) ? building : nullptr);  // no neighbour has it
}
void UIBuildingInfoView::RefreshStats(const std::string& eventType, const Shared<DataObject>& eventData) {
    for (auto& stats : {_stats, _statsStatic})
        if (stats) stats->OnBuildingEvent(eventType, eventData);
}
void UIBuildingInfoView::SetTitleText(const std::string& text) { GameUtility::SafeText(titleText, text); }
void UIBuildingInfoView::SetDescriptionText(const std::string& text) { GameUtility::SafeText(_textDescription, text); }

// ---- What acts on the building now

static Shared<UserConsumableData> ActiveConsumable(const Velmo::Building& building) {
    using Consumable = MarketPlaceDatabase::ConsumableType;
    auto manager = Managers::Consumables();
    auto type = building.buildingData->buildingType;
    // Only oil rigs and gold collectors have a matching consumable type. For other buildings the
    // result is null, which the caller treats as nothing active.
    if (!manager || (type != BuildingType::VelmoOilRig && type != BuildingType::VelmoGoldCollector)) return nullptr;
    auto used = manager->GetConsumableByType(type == BuildingType::VelmoOilRig ? Consumable::OilRig
                                                                               : Consumable::GoldCollector);
    // A consumable that exists but isn't boosting counts as none.
    return used && used->IsBoosting() ? used : nullptr;
}
static bool ShowConsumable(UIBuildingInfoView& view, const Velmo::Building& building) {
    auto used = ActiveConsumable(building);
    GameUtility::SafeActive(view.consumableBonusInfo, used != nullptr);
    GameUtility::SafeActive(view.durationBoost, used != nullptr);
    if (!used) return false;
    auto config = Database::MarketPlaceDatabase()->GetConsumableConfig(used->configId);
    if (view.durationBoost) {
        // When the time is up the whole view is drawn again, and ActiveConsumable then decides
        // anew whether the bonus still shows.
        view.durationBoost->OnEndCooldown = Bound(&view, &UIBuildingInfoView::Refresh);
        view.durationBoost->SetCooldown(DateTime::FromUnixMilliseconds(used->durationEndAt));
    }
    // The name is looked up by type times 1000, so type 2 uses the key "consumable_type_2000". If
    // the configuration is not found, the description stays empty but name and level still appear.
    if (view.consumableBonusInfo)
        view.consumableBonusInfo->SetData(
            Beside(Words("consumable_type_" + ToText(used->type * 1000)), Words("level_model", used->level), " - "),
            config ? config->LocalizeDescription() : "", ToText(used->configId), "market/mintIcon/consumables");
    return true;
}
static bool ShowStatue(UIBuildingInfoView& view, const Velmo::Building& building) {
    bool makesGold = building.buildingData->buildingType == BuildingType::VelmoGoldCollector;
    // The statue is searched for only when the building is a gold collector; for others it stays
    // null and the panel is hidden.
    auto statue = makesGold ? Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoGoldProductionStatue) : nullptr;
    GameUtility::SafeActive(view.decorationBonusInfo, statue != nullptr);
    // The answer tells whether a statue exists, even if there is no panel to fill, because the
    // caller uses it to show the group.
    if (!statue || !view.decorationBonusInfo) return statue != nullptr;
    auto data = statue->buildingData;
    // Rounded down so that the text doesn't promise more than the bonus gives: 0.125 becomes 12.5
    // and is shown as 12.
    int percent = ToInt(std::floor(statue->levelData()->goldProductionBonus * 100));
    view.decorationBonusInfo->SetData(Beside(Capitals(data->Name()), Words("level_model", statue->level()), " - "),
                                      Format(data->Description(), percent),
                                      DecorationDatabase::GetImagePath(data->id(), statue->level()),
                                      "market/mintIcon/decoration");
    return true;
}
void UIBuildingInfoView::RefreshBonusInfo(Ptr<Velmo::Building> building) {
    // Both results are stored before they are combined. Putting the calls straight into the ||
    // would skip ShowStatue whenever a consumable is active, and its panel would keep an outdated
    // state. With a null building neither helper runs and only the group is hidden.
    bool hasConsumable = building && ShowConsumable(*this, *building);
    bool hasStatue = building && ShowStatue(*this, *building);
    GameUtility::SafeActive(bonusInfoGroup, hasConsumable || hasStatue);
}

// The two visuals are exclusive: the flag becomes alpha 1 for one and 0 for the other. The render
// camera is switched along with them, so it is on only for the live model.
static void ShowModel(UIBuildingInfoView& view, bool isLive) {
    if (view.inGameVisual) view.inGameVisual->SetAlpha(isLive);
    if (view.preRenderVisual) view.preRenderVisual->SetAlpha(!isLive);
    if (view._buildingRender) view._buildingRender->ToggleCameraRenderer(isLive);
}
void UIBuildingInfoView::ActiveInGameRender() { ShowModel(*this, true); }
void UIBuildingInfoView::ActivePreRender() { ShowModel(*this, false); }
