/*
 * Shows a land decoration with its level, description and picture, and starts its upgrade for
 * rubies. Both ways of opening end in the DecorationItem form, which stores the item, its
 * definition, level and cost; Refresh then draws from those stored values. Upgrade asks for
 * confirmation and hands the item to LandPlotManager. While the view is enabled it listens for
 * updated decorations and opens its current item again, which reads level and cost anew.
 */
#include "game/basescreens/layouts/UILandDecorationInfoWindow.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/LevelUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIInventoryDecorations.h"
#include "game/hud/UIWindowValidate.h"
#include "game/layout/LandPlotManager.h"
#include "game/market/MarketPlaceItemData.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/ui/widgets/UIGameButton.h"

// Lists the widgets; decorationItem, decorationData, level and rubyCost are left out because Open
// fills them.
FIELDS(UILandDecorationInfoWindow, BASE(UIWindow))
FIELDS(UILandDecorationInfoView, BASE(UIView), titleText, _textDescription, maxLevelBanner, maxLevelGradient,
       maxLevelLight, maxLevelText, upgradeButton, requirementsContainer, _buildingRender, imageLoader,
       imageLoaderTitle, preRenderVisual, inGameVisual)
OPERATIONS(UILandDecorationInfoView, Upgrade, ActiveInGameRender, ActivePreRender)

void UILandDecorationInfoWindow::Open(const Shared<DecorationItem>& item) {
    // The window opens before its view is asked for, and a missing view leaves it open without
    // content.
    UIWindow::Open();
    if (auto view = ViewInstance<UILandDecorationInfoView>()) view->Open(item);
}
void UILandDecorationInfoWindow::Open(const Shared<MarketPlaceItemData>& marketItem) {
    UIWindow::Open();
    // Picks the view's overload for market items, which converts the item first.
    if (auto view = ViewInstance<UILandDecorationInfoView>()) view->Open(marketItem);
}

void UILandDecorationInfoView::Open(const Shared<MarketPlaceItemData>& marketItem) {
    // A market item is turned into a temporary DecorationItem so that one path serves both.
    // maxLevel isn't copied and keeps its default, and that value decides whether upgrade parts
    // are shown.
    auto item = New<DecorationItem>();
    item->id = marketItem->id;
    item->decorationType = marketItem->type;
    item->level = marketItem->level;
    // Becomes lower-case text because the item keeps its rarity as text, and the cost lookup
    // receives it in that form.
    item->rarity = ToLower(ToText(marketItem->rarity));
    Open(item);
}
void UILandDecorationInfoView::Open(const Shared<DecorationItem>& item) {
    decorationItem = item;
    decorationData = Database::Decorations()->GetDecoration(item->decorationType);
    level = item->level;
    // A maxLevel of 0 means the decoration has no levels, so no cost is looked up. Otherwise the
    // cost is that of the next level: at level 2 it is the price of level 3.
    rubyCost = item->maxLevel > 0 ? Database::Decorations()->GetUpgradeCostInRuby(level + 1, item->rarity) : 0;
    Refresh();
}
static bool IsPayable(const UILandDecorationInfoView& view) {
    // An exact amount is enough: 10 rubies pay a cost of 10.
    return CashManager::ResorceAmount(ResourceType::MarketRuby) >= view.rubyCost;
}
static void ShowUpgrade(UILandDecorationInfoView& view) {
    int highest = view.decorationItem->maxLevel;
    // With maxLevel 5, level 5 is the highest and level 3 can be upgraded. With maxLevel 0 both
    // flags are false, so neither the upgrade nor the banner appears.
    bool isHighest = highest >= 1 && view.level >= highest, canUpgrade = highest > 0 && !isHighest;
    // Cleared before adding, because Refresh runs again after each update and old entries would
    // otherwise remain beside the new one.
    if (view.requirementsContainer) view.requirementsContainer->ClearAll();
    if (view.requirementsContainer && canUpgrade)
        view.requirementsContainer->ShowRequirement("ruby", view.rubyCost, IsPayable(view));
    GameUtility::SafeActive(view.requirementsContainer, canUpgrade);
    GameUtility::SafeActive(view.upgradeButton, canUpgrade);
    // Grey is just the look; a press still reaches Upgrade, which checks the rubies itself and
    // explains the refusal.
    if (view.upgradeButton) view.upgradeButton->SetGrayScale(!IsPayable(view));
    for (auto& part : {view.maxLevelBanner, view.maxLevelGradient, view.maxLevelLight})
        GameUtility::SafeActive(part, isHighest);
    GameUtility::SafeActive(view.maxLevelText, isHighest);
    GameUtility::SafeText(view.maxLevelText, ToText(highest));
}
void UILandDecorationInfoView::Refresh() {
    // An unknown decoration type has no definition, and the widgets then keep what they showed
    // before.
    if (!decorationData) return;
    std::string name = decorationData->ReadableName();
    // The level joins the title just for decorations that have levels.
    if (decorationItem->maxLevel > 0) name = LevelUtility::Titled(name, level);
    GameUtility::SafeText(titleText, name);
    // Descriptions per level exist on BaseDecorationData alone; other kinds fall back to their
    // general description.
    auto ofBase = dynamic_cast<BaseDecorationData*>(decorationData.Get());
    GameUtility::SafeText(_textDescription,
                          ofBase ? ofBase->GetLevelDescription(level) : decorationData->Description());
    if (_buildingRender) _buildingRender->SetRenderType({}, ToText(decorationData->Id()), level);
    // Both loaders get the same path for this id and level; the types set in OnCreated tell them
    // apart.
    for (auto& loader : {imageLoader, imageLoaderTitle})
        if (loader) loader->Load(DecorationDatabase::GetImagePath(decorationData->Id(), level));
    ShowUpgrade(*this);
}
void UILandDecorationInfoView::Upgrade() {
    // Checked again at the press, since the ruby amount can have changed after the last Refresh.
    if (!IsPayable(*this)) return SystemMessages::AddMessage(Words("not_enough_resources"));
    // The callback keeps the item that was on show when the question was asked, so the answer
    // still applies to it if the view has opened another one since. LandPlotManager is looked up
    // when the player answers, not before.
    auto decided = [item = decorationItem](bool yes) {
        if (yes && LandPlotManager::Instance) LandPlotManager::Instance->UpgradeLandDecoration(item);
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("yes", "no", Words("upgrade_decoration_prompt_title"),
                                                   Words("upgrade_decoration_prompt_description", level + 1),
                                                   Bound(this, decided), ValidationType::ValidationYellowAndCloseButton,
                                                   rubyCost, true, ValidationFontStyle::RajdhaniMedium, true, {}, {},
                                                   ResourceType::MarketRuby);
}
static void ShowModel(UILandDecorationInfoView& view, bool isLive) {
    // The flag becomes an opacity of 1 or 0, so one picture is visible while the other is hidden.
    // The render camera follows the same flag.
    if (view.inGameVisual) view.inGameVisual->SetAlpha(isLive);
    if (view.preRenderVisual) view.preRenderVisual->SetAlpha(!isLive);
    if (view._buildingRender) view._buildingRender->ToggleCameraRenderer(isLive);
}
void UILandDecorationInfoView::ActiveInGameRender() { ShowModel(*this, true); }
void UILandDecorationInfoView::ActivePreRender() { ShowModel(*this, false); }
void UILandDecorationInfoView::OnCreated() {
    UIView::OnCreated();
    if (imageLoader) imageLoader->SetType("decorations");
    if (imageLoaderTitle) imageLoaderTitle->SetType("market/mintIcon/decoration");
}
void UILandDecorationInfoView::OnEnabled() {
    UIView::OnEnabled();
    // Listens just while enabled. OnDisabled has to remove the same method, or a hidden view would
    // go on reacting to updates.
    if (auto land = LandPlotManager::Instance)
        land->OnDecorationItemUpdated.Add(this, &UILandDecorationInfoView::Reopen);
}
void UILandDecorationInfoView::OnDisabled() {
    UIView::OnDisabled();
    // The manager may be gone by now, for instance while the scene closes, so it is tested again.
    if (auto land = LandPlotManager::Instance)
        land->OnDecorationItemUpdated.Remove(this, &UILandDecorationInfoView::Reopen);
}
void UILandDecorationInfoView::Reopen() {
    // Uses the full Open rather than Refresh, since level and rubyCost are copies that would
    // otherwise stay at the old level.
    if (decorationItem) Open(decorationItem);
}
