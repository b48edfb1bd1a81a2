/*
 * Shows what the next level of a building costs, needs and unlocks, and starts the upgrade, either
 * with builders or at once for sapphires. The window remembers the building and listens to its
 * events; the view draws it in Init and redraws the needs whenever the player's means change. Both
 * buttons pass through Prepare, canUpgrade and AgreesToPay before the building is asked to
 * upgrade. The flags for an instant upgrade are set before that request and read when the events
 * come back, to decide whether the window closes or goes on with the next level.
 */
#include "game/basescreens/buildings/UIWindowBuilding.h"

#include "game/account/Analytics.h"
#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/army/PowerLevelManager.h"
#include "game/army/ProcessesManager.h"
#include "game/army/UnitStatsInfo.h"
#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/basescreens/buildings/ReinforcementList.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/basescreens/buildings/UIWindowPrepareUpgrade.h"
#include "game/basescreens/processes/UIWindowActiveProcesses.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/LevelUtility.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringRewards.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/effects/WidgetEffects.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/grid/World.h"
#include "game/world/objects/HomeFacts.h"

FIELDS(UIWindowBuilding, BASE(UIWindow))
FIELDS(UIBuildingUpgradeView, BASE(UIView), titleText, vipBonus, familyBonus, CapoBasePerks, SoldierBasePerks,
       switchButtonIcon, holderSwitchButton, UpgradeTimeText, instantUpgradeCostText, ErrorText, _stats, _statsStatic,
       requirementContainer, resourcesRequirementContainer, currencyRequirement, buildingRequirements, visualsParent,
       reinforcements, unlockableBuildingContainer, UpgradeButton, textUpgradeButton, SuperInstantFinishButton,
       textBetweenBottomButtons, upgradeButtonsGroup, _buildingRender, unlockableBuildingItemParent, _textLevel,
       buildingScrollviewHandler, uiGrayScaleHandler, imageLoader, imageLoaderTitle, preRenderVisual, inGameVisual)
OPERATIONS(UIBuildingUpgradeView, OnSwitchCurrency, ShowToolTipResourcesRequirement, OnButtonPrepareUpgradeClick,
           OnButtonPrepareInstantFinishClick, ActiveInGameRender, ActivePreRender)
FIELDS(UIUpgradeInfo, _textUpgradeTime, _textWarning, _textTitle)
ENUM(BuildingUnlockType, unlockNew, unlockCount, unlockUpgrade)
FIELDS(UIBuildingUnlockItem, imageRender, indicatorNew, indicatorCount, indicatorUpgrade, availableCount,
       maxUpgradeLevel)
ENUM(UIBuildingScrollviewHandler::E_Building_Type, UnlockLevel, UnlockUnit, UnlockAble)
FIELDS(UIBuildingScrollviewHandler, _list, arrowLeft, arrowRight, unlockableBuildingContainer, _textUnlockCount)

template <class Part>
static void SafeActive(const Part& part, bool on) {
    GameUtility::SafeActive(part, on);
}
static void SafeText(Ptr<Label> label, const std::string& text) { GameUtility::SafeText(label, text); }

static Ptr<Velmo::Building> Headquarters() {
    return Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoHeadquarters);
}
static std::string HeadquartersName() { return Database::Buildings()->mainBaseData()->Name(); }
// This isn't a silent question: it also shows the warning, so callers just have to stop.
static bool IsHeadquartersMissing() {
    if (Headquarters()) return false;
    SystemMessages::AddWarningMessage(Words("warning_buildingReq", HeadquartersName()));
    return true;
}

// ---- The window

void UIWindowBuilding::Open(Ptr<BuildingData> buildingData, int level, Ptr<Velmo::Building> building,
                            bool isSwitchResource) {
    // Both refusals come before the window opens. They end in Close, so a window that was already
    // open for another building doesn't stay behind the warning.
    if (IsHeadquartersMissing()) return Close();
    // Walls skip this check and open regardless of the reason.
    if (!building->isWall() && !HomeFacts::WhyNoNextLevel(*building).empty()) {
        SystemMessages::AddWarningMessage(Words("warning_notAvailable"));
        return Close();
    }
    UIWindow::Open();
    // The base class may leave the window closed; listening and drawing make sense just for an
    // open one.
    if (!isOpen()) return;
    instantUpgrade = instantUpgradeCallback = false;
    // The listener leaves the former building before the pointer is replaced. Otherwise that
    // building would go on sending its events here, and opening the same one twice would leave a
    // listener too many.
    if (this->building) this->building->onEvent.RemoveListener(this, &UIWindowBuilding::OnEvent);
    this->building = building;
    building->onEvent.AddListener(this, &UIWindowBuilding::OnEvent);
    if (auto view = ViewInstance<UIBuildingUpgradeView>()) view->Init(isSwitchResource);
}
void UIWindowBuilding::Open() {
    // Opening without arguments shows the last building at its present level, and a plain window
    // when there was none.
    building ? Open(building->buildingData, building->level(), building, false) : UIWindow::Open();
}
void UIWindowBuilding::Close() {
    // The building itself is kept, which lets Open without arguments return to it.
    if (building) building->onEvent.RemoveListener(this, &UIWindowBuilding::OnEvent);
    UIWindow::Close();
}
void UIWindowBuilding::OnDestroyed() {
    // A window can be destroyed without being closed, and the building must not call a listener
    // that is gone.
    if (building) building->onEvent.RemoveListener(this, &UIWindowBuilding::OnEvent);
    UIWindow::OnDestroyed();
}
void UIWindowBuilding::UpdateAfterFinished() {
    auto view = ViewInstance<UIBuildingUpgradeView>();
    if (!view) return;
    view->UpdateAfterFinished();
    view->DoUpgradeEffect();
}
void UIWindowBuilding::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    if (!isOpen()) return;
    // An ordinary upgrade runs on in the base, so the window has done its part once it starts.
    // Instant upgrades and walls keep it open, because they finish right away and the next level
    // can follow.
    if (eventType == "BUILDING_UPGRADE_STARTED" && !IsInstant() && building && !building->isWall()) Close();
    if (eventType != "BUILDING_UPGRADE_FINISHED") return;
    // Read before the flags are reset, as the choice below still depends on it.
    bool isInstant = IsInstant();
    instantUpgrade = instantUpgradeCallback = false;
    // An instant upgrade from level 3 to 4 keeps the window open and offers level 5, unless 4 is
    // the highest. An ordinary one of anything but a wall closes it.
    if (!building || building->maxLevelReached() || (!isInstant && !building->isWall())) return Close();
    UpdateAfterFinished();
}

// ---- What the next level costs

static int LevelCap() { return Player::Unlocks()->core_max_level_cap; }
static int InstantPrice(const Velmo::Building& building) {
    return TimeUtility::SecondsToGold(building.nextLevelData()->ConstructionTime(), GoldConversionType::building);
}
static ResourceType WallResource() {
    // Walls follow the currency switch; for other buildings the definition names the resource.
    return UIWindowBuilding::UpgradeWithCash ? ResourceType::Cash : ResourceType::Flowers;
}
static ResourceType PaidWith(const Velmo::Building& building) {
    return building.isWall() ? WallResource() : building.buildingData->constructionResource();
}
static std::string CostRow(ResourceType resource) {
    // These names are the keys of the rows in the containers. Whatever is neither flowers nor ruby
    // is shown as cash.
    return resource == ResourceType::Flowers ? "serum" : resource == ResourceType::MarketRuby ? "ruby" : "cash";
}
static bool LacksPower(const Velmo::Building& building) {
    // Power holds back the headquarters alone.
    return building.isHQ() && Player::Power()->TotalPower < building.nextLevelData()->powerRequired;
}
static bool IsAtLevelCap(const Velmo::Building& building) { return building.isHQ() && building.level() >= LevelCap(); }

static void ShowCost(UIBuildingUpgradeView& view, const std::string& row, int amount, int64_t has) {
    for (auto& list : {view.requirementContainer, view.resourcesRequirementContainer}) {
        if (!list) continue;
        list->ClearAll();
        // A free level hides the containers altogether.
        list->Object()->SetActive(amount > 0);
        list->ShowRequirement(row, amount, has >= amount);
    }
    if (!view.requirementContainer) return;
    // The usual title is restored first, so that an earlier shortage doesn't stay on screen. With
    // a cost of 1000 and 400 in hand the title then names the missing 600.
    view.requirementContainer->SetOriginalTitle();
    if (has < amount && view.requirementContainer->titleTextRequirements)
        view.requirementContainer->titleTextRequirements->SetText(
            Words("requirements_missing", GameUtility::NumberToString(amount - has)));
}
static void ShowPrice(UIBuildingUpgradeView& view) {
    const ResourceType resource = PaidWith(*view.Building());
    ShowCost(view, CostRow(resource), view.Building()->nextLevelData()->constructionCost,
             CashManager::ResorceAmount(resource));
}
static void ShowCost(UIBuildingUpgradeView& view) {
    auto& building = *view.Building();
    auto next = building.nextLevelData();
    // When the headquarters lacks power, that one row replaces the price, since gold wouldn't help
    // yet.
    if (!LacksPower(building)) return ShowPrice(view);
    ShowCost(view, "power", next->powerRequired, Player::Power()->TotalPower);
    // Has to follow ShowCost, which sets the title itself and would overwrite this one.
    if (view.requirementContainer) view.requirementContainer->SetCustomTitle("power_requirement");
}

// ---- The view

static void ShowTitle(UIBuildingUpgradeView& view) {
    auto& building = *view.Building();
    // Names may hold a line break for narrow cards, and the title has room for one line.
    std::string name = Replace(building.buildingData->Name(), "\n", " ");
    SafeText(view.titleText, LevelUtility::Titled(name, building.level()));
    SafeText(view._textLevel, Words("level_model", building.nextLevel()));
    SafeActive(view.ErrorText, false);
}
static void ShowPictures(UIBuildingUpgradeView& view) {
    auto& building = *view.Building();
    auto data = building.buildingData;
    // The model and the title show the building as it is, the large picture one look further: at
    // look 3 the picture of look 4 is loaded.
    int look = building.levelData()->visualLevel;
    if (view._buildingRender) view._buildingRender->SetRenderType({}, ToText(data->id()), look);
    if (view.imageLoader) view.imageLoader->Load(data->ImagePath(look + 1));
    if (view.imageLoaderTitle) view.imageLoaderTitle->Load(data->ImagePath(look, true));
}
static void ShowStats(UIBuildingUpgradeView& view) {
    auto building = view.Building();
    auto hideout = As<FamilyHideout>(building);
    if (view._stats) view._stats->SetOpenType(OpenType::Upgrade);
    for (auto& stats : {view._stats, view._statsStatic})
        if (stats) stats->Open(building->buildingData, {}, true, building->level(), building);
    // Asked after Open has filled the list, as its visible rows decide. A hideout shows its
    // reinforcements instead.
    if (view._statsStatic) SafeActive(view._statsStatic, !hideout && view._statsStatic->AnyStatIsVisible());
    SafeActive(view.reinforcements, hideout != nullptr);
    if (view.reinforcements && hideout) view.reinforcements->Initialize(hideout);
}
static void ShowButtons(UIBuildingUpgradeView& view) {
    auto building = view.Building();
    bool isBlocked = UIBuildingRequirements::HasRequirementsNotMet(building);
    SafeActive(view.upgradeButtonsGroup, true);
    if (view.UpgradeButton) view.UpgradeButton->SetInteractionState(!isBlocked, 0.6f, Words("build_first"));
    SafeActive(view.buildingRequirements, isBlocked);
    bool hasBonus = !isBlocked && !building->isWall();
    SafeActive(view.vipBonus, hasBonus);
    SafeActive(view.familyBonus, hasBonus);
    // A blocked upgrade gets the price 0, which hides the instant button and the text between the
    // buttons. The same happens when the building time is worth less than one sapphire.
    int price = isBlocked ? 0 : InstantPrice(*building);
    SafeActive(view.SuperInstantFinishButton, price >= 1);
    SafeActive(view.textBetweenBottomButtons, price >= 1);
    SafeText(view.instantUpgradeCostText, Tutorial::IsDone() ? GameUtility::NumberToString(price) : Words("finish"));
    // Comes last and sets the grey look by what the player can pay, apart from whether the button
    // can be pressed.
    view.UpdateStateUpgradeButton();
}
static void ShowLevelCap(UIBuildingUpgradeView& view) {
    // Undoes part of what ShowButtons and ShowCost switched on, so it has to run after them.
    SafeActive(view.upgradeButtonsGroup, false);
    SafeActive(view.unlockableBuildingContainer, false);
    SafeActive(view.requirementContainer, false);
    SafeActive(view.buildingRequirements, false);
    SafeActive(view.ErrorText, true);
    SafeText(view.ErrorText, Words("max_level_reached"));
}
void UIBuildingUpgradeView::Init(bool isSwitchResource) {
    auto building = Building();
    auto next = building->nextLevelData();
    // Empties the list of unlocks first, because ShowUnlockables leaves it alone for most types of
    // building and the units of the former one would stay.
    ResetListItemsUnlocksUnit();
    ShowTitle(*this);
    // Must come before ShowNeeds, as the price of a wall is shown in the currency chosen here.
    // Opening with isSwitchResource set means flowers.
    OnManageCurrencySwitch(!isSwitchResource);
    SafeActive(holderSwitchButton, building->isWall() && next->switchResource);
    ShowStats(*this);
    ShowUnlockables(building);
    SafeText(UpgradeTimeText, TimeUtility::SecondsToReadableTime(next->ConstructionTime(), 2));
    ShowNeeds();
    ShowPictures(*this);
    EventsManager::TellSystem("BuildingUpgradeWindowOpened");
}
// Gold arrives and builders finish something else while the player looks.
static List<int64_t> MeansFor(const Velmo::Building& building) {
    // The list is used just for comparing: any difference from the last one means that the needs
    // are drawn anew. The number of processes is part of it because a finished building may fulfil
    // a requirement.
    auto resource = PaidWith(building);
    return {CashManager::EnoughResources(building.nextLevelData()->constructionCost, resource),
            CashManager::ResorceAmount(resource), CashManager::ResorceAmount(ResourceType::Gold),
            Player::Power()->TotalPower, Managers::Processes()->allProcesses.Count()};
}
void UIBuildingUpgradeView::ShowNeeds() {
    auto building = Building();
    // Noted before drawing, so the next frame compares with the state that is on screen and
    // doesn't redraw without a reason.
    means_ = MeansFor(*building);
    ShowCost(*this);
    if (buildingRequirements) buildingRequirements->Initialize(building);
    ShowButtons(*this);
    // The cap has the last word over the buttons and rows that were just shown.
    if (IsAtLevelCap(*building)) ShowLevelCap(*this);
    // This check knows no exception for testers, unlike the one in ShowButtons. A tester can press
    // the button, yet the resource row stays hidden while buildings are missing.
    if (buildingRequirements && buildingRequirements->HasBuildingRequirement(building))
        SafeActive(resourcesRequirementContainer, false);
}
void UIBuildingUpgradeView::OnFrame() {
    UIView::OnFrame();
    auto building = Building();
    // A running or completed upgrade has no offer left to refresh. Empty means stand for a view
    // that Init hasn't filled yet.
    bool isOffered = IsCurrent() && building && !building->maxLevelReached() && !building->builderProcessActive();
    if (isOffered && !means_.Empty() && MeansFor(*building) != means_) ShowNeeds();
}
void UIBuildingUpgradeView::UpdateStateUpgradeButton() {
    auto building = Building();
    int cost = building->nextLevelData()->constructionCost;
    bool isPayable = CashManager::EnoughResources(cost, PaidWith(*building));
    if (UpgradeButton) UpgradeButton->SetGrayScale(!isPayable);
    if (uiGrayScaleHandler) uiGrayScaleHandler->SetGraySacle(!isPayable);
    // Finishing at once takes both the level's own cost and the sapphires. With a cost of 500, a
    // price of 40, and 800 gold but 30 sapphires in hand, the ordinary button keeps its colour and
    // the instant one is grey.
    bool isFinishPayable = isPayable && CashManager::EnoughResources(InstantPrice(*building), ResourceType::Gold);
    if (SuperInstantFinishButton) SuperInstantFinishButton->SetGrayScale(!isFinishPayable);
}
void UIBuildingUpgradeView::OnManageCurrencySwitch(bool useCash) {
    // The choice is kept on the window, where WallResource reads it for the price, the button and
    // the upgrade itself. It has to be set before the icon is chosen.
    UIWindowBuilding::UpgradeWithCash = useCash;
    GameUtility::SafeSprite(switchButtonIcon, Database::Sprites()->GetResourceSprite(WallResource()));
}
void UIBuildingUpgradeView::OnSwitchCurrency() {
    OnManageCurrencySwitch(!UIWindowBuilding::UpgradeWithCash);
    // The price is shown directly, without the check for power: the switch is offered for walls,
    // which need none. The required buildings don't depend on the currency and stay as they are.
    ShowPrice(*this);
    UpdateStateUpgradeButton();
}
void UIBuildingUpgradeView::ShowToolTipResourcesRequirement() {
    // A resource other than cash is explained as flowers.
    std::string resource = Building()->buildingData->constructionResource() == ResourceType::Cash ? "Cash" : "Flowers";
    HoveringPopups::RequirementResources()
        ->Init(Words("resource_" + resource + "_name"), Words("resource_" + resource + "_info"))
        ->Open(HoveringPopups::MiddleOf(currencyRequirement), PivotPosition::bottomCenter);
}

// ---- Starting it

bool UIBuildingUpgradeView::canUpgrade() {
    // Asking has effects: a refusal has already told the player why, closed the window or led on
    // to the builders. Callers just return when they get false.
    if (IsHeadquartersMissing()) {
        controller->Close();
        return false;
    }
    std::string why = HomeFacts::WhyNotUpgrade(*Building());
    if (why.empty()) return true;
    if (why != Rules::NoBuilder) {
        SystemMessages::AddWarningMessage(HomeFacts::Explain(why, *Building()));
        return false;
    }
    auto builders = GameUI::GetWindow<UIWindowActiveProcesses>();
    // When all builders are busy, the player is sent to their window. If one comes free there, the
    // upgrade is tried again from the start with all its checks; otherwise nothing happens.
    builders->SetResponseEvent(Bound(this, [this](bool isFree) { isFree ? OnButtonUpgrade() : void(); }));
    controller->GoTo(builders, controller);
    return false;
}
// The headquarters goes up last: before it the player sees what else could.
template <class Upgrade>
static void Prepare(UIBuildingUpgradeView& view, Upgrade upgrade) {
    if (!view.Building()->isHQ()) return (view.*upgrade)();
    // Checked before the reminder opens, so the player isn't asked about other buildings for an
    // upgrade that can't start. The upgrade methods check once more, because things can change
    // while the reminder is open.
    if (!view.canUpgrade()) return;
    auto reminder = GameUI::GetWindow<UIWindowPrepareUpgrade>();
    auto others = reminder->GetBeforeUpgradeItemDatas();
    if (others.Empty()) return (view.*upgrade)();
    reminder->SetBeforeUpgradeItems(others);
    reminder->Open();
    // With others to remind of, nothing has started when this returns. The chosen upgrade runs
    // when the player goes on from the reminder.
    reminder->SetCallBackUpgrade(Bound(&view, [&view, upgrade] { (view.*upgrade)(); }));
}
void UIBuildingUpgradeView::OnButtonPrepareUpgradeClick() { Prepare(*this, &UIBuildingUpgradeView::OnButtonUpgrade); }
void UIBuildingUpgradeView::OnButtonPrepareInstantFinishClick() {
    Prepare(*this, &UIBuildingUpgradeView::OnSuperInstantFinish);
}
// Whether the player can and wants to pay that; `retry` runs once they agreed. The question may have a text of its own.
static bool AgreesToPay(int price, ResourceType resource, std::function<void()> retry, const std::string& text = "") {
    // A shortage leads to an offer to buy the resource. `retry` isn't handed on to it, so the
    // player has to press the button again afterwards.
    if (!CashManager::EnoughResources(price, resource)) {
        CashManager::AskToBuyMoreResource(resource, price);
        return false;
    }
    return CashManager::Agrees({.price = price, .resource = resource, .text = text}, std::move(retry));
}
void UIBuildingUpgradeView::OnButtonUpgrade() {
    auto building = Building();
    // While the server hasn't answered the last request, a further press is ignored, which keeps
    // one level from being asked for twice.
    if (building->isWaitingServerAnswer || !canUpgrade()) return;
    int cost = building->nextLevelData()->constructionCost;
    // The method is its own retry. After the player agreed it runs from the top, so the level, the
    // builders and the price are looked at anew.
    if (!AgreesToPay(cost, PaidWith(*building), Bound(this, &UIBuildingUpgradeView::OnButtonUpgrade))) return;
    // Cleared before the request, so that OnEvent takes the coming events for those of an ordinary
    // upgrade.
    UIWindowBuilding::instantUpgrade = UIWindowBuilding::instantUpgradeCallback = false;
    // Level and type are read before the request, so the analytics name the level that was asked
    // for, whatever Upgrade changes in the building.
    int level = building->nextLevel();
    std::string type = ToText(building->buildingData->buildingType);
    building->Upgrade(false, building->isWall() ? WallResource() : ResourceType::None);
    if (building->isWall()) RestAfterTaps(UpgradeButton->Object());  // one tap too many doesn't buy the next level, too
    if (auto analytics = AnalyticsManager::Instance())
        analytics->LogEvent("Upgrade_building", Json::Object("type", type, "level", level));
}
// Sapphires save only the time: the level itself costs what it always does.
static std::string AtOnceQuestion(int sapphires, int cost, ResourceType resource) {
    auto amount = [](int count, ResourceType of) {
        return GameUtility::NumberToString(count) + " " + SpriteDatabase::TxtSprite(int(of));
    };
    // A level without a cost of its own gives an empty text, and the question then has none of its
    // own.
    return cost ? Words("desc_confirm_upgrade_at_once", amount(sapphires, ResourceType::Gold), amount(cost, resource))
                : "";
}
void UIBuildingUpgradeView::OnSuperInstantFinish() {
    auto building = Building();
    if (building->isWaitingServerAnswer || !canUpgrade()) return;
    auto again = Bound(this, &UIBuildingUpgradeView::OnSuperInstantFinish);
    int cost = building->nextLevelData()->constructionCost, sapphires = InstantPrice(*building);
    auto resource = building->buildingData->constructionResource();
    // The level's cost is checked first, then the sapphires, and a no ends it there. With 600 of
    // 1000 gold the player is offered gold and doesn't see the question about sapphires. That
    // question names both amounts, so it stands for the whole price.
    auto agrees = [&] {
        return AgreesToPay(cost, resource, [] {}) &&
               AgreesToPay(sapphires, ResourceType::Gold, again, AtOnceQuestion(sapphires, cost, resource));
    };
    // During the tutorial neither the check nor the question takes place, and the upgrade is asked
    // for directly.
    if (Tutorial::IsDone() && !agrees()) return;
    // The flags have to stand before the request, because OnEvent reads them when the start is
    // reported and would otherwise close the window. If the building refuses, no event will reset
    // them, so that is done here.
    UIWindowBuilding::instantUpgrade = UIWindowBuilding::instantUpgradeCallback = true;
    if (!building->Upgrade(true)) UIWindowBuilding::instantUpgrade = UIWindowBuilding::instantUpgradeCallback = false;
}
void UIBuildingUpgradeView::DoUpgradeEffect() {
    if (!visualsParent) return;
    Tweens::PunchScale(visualsParent->Object(), {0.16f, 0.16f, 0}, 0.7f, 5);
    if (auto flash = visualsParent->Object()->GetBelow<UIFlareFx>(true)) flash->Run(Color::Parse("#FFE27A"), 0);
}

static void ShowModel(UIBuildingUpgradeView& view, bool isLive) {
    // The flag serves as the alpha, 1 for the shown picture and 0 for the other. The camera of the
    // live model stops while the prepared picture is in front, as nobody sees what it films.
    if (view.inGameVisual) view.inGameVisual->SetAlpha(isLive);
    if (view.preRenderVisual) view.preRenderVisual->SetAlpha(!isLive);
    if (view._buildingRender) view._buildingRender->ToggleCameraRenderer(isLive);
}
void UIBuildingUpgradeView::ActiveInGameRender() { ShowModel(*this, true); }
void UIBuildingUpgradeView::ActivePreRender() { ShowModel(*this, false); }

// ---- What the next level unlocks

using Kind = UIBuildingScrollviewHandler::E_Building_Type;

void UIBuildingUpgradeView::ResetListItemsUnlocksUnit() {
    if (buildingScrollviewHandler) buildingScrollviewHandler->ShowScrollView(Kind::UnlockUnit, {}, {});
}
void UIBuildingUpgradeView::AddUnlockLevels(const List<Ref<CharacterData>>& units) {
    if (buildingScrollviewHandler) buildingScrollviewHandler->ShowScrollView(Kind::UnlockLevel, units, {});
}
void UIBuildingUpgradeView::ShowUnits(const List<int>& ids) {
    List<Ref<CharacterData>> units;
    // An id of 0 stands for no unit and is skipped, as is one without a definition.
    for (int id : ids)
        if (auto unit = id ? Database::Characters()->GetCharacterData(id) : nullptr) units.Add(unit);
    if (buildingScrollviewHandler) buildingScrollviewHandler->ShowScrollView(Kind::UnlockUnit, units, {});
}
void UIBuildingUpgradeView::ShowUnlockables(Ptr<Velmo::Building> building) {
    if (building->maxLevelReached()) return;
    // The scroll list holds one kind of entry at a time, and each call to fill it replaces the one
    // before. For the headquarters the buildings come last, for the laboratory the levels, so
    // these are what remains.
    switch (building->buildingData->buildingType) {
        case BuildingType::VelmoHeadquarters:
            InitializeCapoUnlock(building, false);
            return ToggleUnlockableBuildings(true);
        case BuildingType::VelmoLaboratory:
            return InitializeCapoUnlock(building, true);
        case BuildingType::VelmoVehicleFactory:
        case BuildingType::VelmoAircraftFactory:
            return InitializeArtilleryUnlock();
        case BuildingType::VelmoInfantryFactory:
            return InitializeFollowerUnlock();
        default:
            return;
    }
}
void UIBuildingUpgradeView::InitializeCapoUnlock(Ptr<Velmo::Building> building, bool includeHeroLevels) {
    ShowUnits(building->nextLevelData()->unlockCapo);
    if (!includeHeroLevels) return;
    // This is a copy, so adding the machinery and the heroes doesn't change the list in the
    // database.
    auto units = Database::Characters()->GetFollowerList();
    for (auto& unit : Database::Characters()->GetMachineryList()) units.Add(unit);
    for (auto& unit : Database::Characters()->GetHeroList()) units.Add(unit);
    AddUnlockLevels(units);
}
void UIBuildingUpgradeView::InitializeFollowerUnlock() { ShowUnits(Building()->nextLevelData()->unlockFollower); }
void UIBuildingUpgradeView::InitializeArtilleryUnlock() {
    // Units that are kept out of the lists elsewhere aren't announced here either.
    ShowUnits(Building()->nextLevelData()->unlockArtillery.Where([](int id) {
        auto unit = Database::Characters()->GetCharacterData(id);
        return unit && unit->includeInLists;
    }));
}
void UIBuildingUpgradeView::ToggleUnlockableBuildings(bool show) {
    SafeActive(unlockableBuildingContainer, show);
    if (show) ToggleUnlockable();
}
bool UIBuildingUpgradeView::UnlockableBuilding(BuildingType type) {
    // Types that are never announced as unlocked, whatever their definitions say.
    static const Set<BuildingType> never = {BuildingType::None,
                                            BuildingType::VelmoHeadquarters,
                                            BuildingType::InventoryHouse,
                                            BuildingType::Flag,
                                            BuildingType::DumbHouse,
                                            BuildingType::Generator,
                                            BuildingType::RedBlock,
                                            BuildingType::FamilyHideout,
                                            BuildingType::VelmoEngineerHut,
                                            BuildingType::Obstacle,
                                            BuildingType::Decor,
                                            BuildingType::TheDock};
    return !never.Contains(type);
}
// None when that headquarters level brings nothing of the kind.
static std::optional<BuildingUnlockEntry> UnlockedBy(Ptr<BuildingData> data, int headquarters) {
    // Take a building that first comes with headquarters level 3. For 3 it is new, and of 2
    // allowed with none built the count is 2. For 4 it isn't new, and just the additional ones
    // count; if there are none, there is no entry. For 2 there is none either, as it comes later.
    int first = data->GetMainBaseRequiredLevel(1), level = data->FirstLevelByHQ(headquarters);
    if (first == headquarters) {
        int built = Player::PrimaryWorld()->GetBuildingCount(data->buildingType);
        return BuildingUnlockEntry{data, data->GetAvailableCount(headquarters) - built, true, level};
    }
    int more = data->GetUnlockCount(headquarters);
    if (first > headquarters || more < 1) return {};
    return BuildingUnlockEntry{data, more, false, level};
}
void UIBuildingUpgradeView::ToggleUnlockable() {
    if (!buildingScrollviewHandler) return;
    List<BuildingUnlockEntry> entries;
    Set<BuildingType> seen;
    for (auto& data : Database::Buildings()->AllBuildings) {
        // Several definitions can share a type. The first one speaks for it and the others are
        // passed over, even when the first brings nothing at this level.
        if (!UnlockableBuilding(data->buildingType) || seen.Contains(data->buildingType)) continue;
        seen.Add(data->buildingType);
        if (auto entry = UnlockedBy(data, Building()->nextLevel())) entries.Add(*entry);
    }
    // False sorts before true, so the new buildings come first.
    entries.SortBy([](auto& entry) { return !entry.isNew; });
    buildingScrollviewHandler->ShowScrollView(Kind::UnlockAble, {}, entries);
}

void UIBuildingScrollviewHandler::OnCreated() { dataFake = engine::Asset::Create<CharacterData>(); }
void UIBuildingScrollviewHandler::ShowScrollView(E_Building_Type type, const List<Ref<CharacterData>>& units,
                                                 const List<BuildingUnlockEntry>& entries) {
    // Everything is kept in fields because the list asks for its rows later, through MakeItem,
    // when the arguments are gone.
    this->type = type;
    lstTuple = entries;
    lstUnlockLevel = type == E_Building_Type::UnlockLevel ? units : List<Ref<CharacterData>>();
    // Unit levels share one row however many units there are: 12 units give a count of 1, and the
    // units themselves wait in lstUnlockLevel for the press on that row.
    lstData = type == E_Building_Type::UnlockLevel ? List<Ref<CharacterData>>{dataFake} : units;
    countScrollview = type == E_Building_Type::UnlockAble ? entries.Count() : lstData.Count();
    SafeActive(unlockableBuildingContainer, countScrollview > 0);
    std::string count = countScrollview == 1 ? Words("item") : Words("items", countScrollview);
    SafeText(_textUnlockCount, Beside(Words("unlocks"), "<color=#B9C6E4>" + count + "</color>", " - "));
    if (!_list) return;
    // The list is set up again for each building, and a listener added each time would be called
    // several times for one move.
    _list->nearestChanged.AddOnce(this, &UIBuildingScrollviewHandler::OnNearestChanged);
    _list->Reset();
    _list->SetUp(countScrollview, [this](RecyclingList&, int index) { return MakeItem(index); });
    // Sets the arrows for the start, before the player has scrolled.
    OnNearestChanged(0);
}
void UIBuildingScrollviewHandler::OnNearestChanged(int index) {
    if (index < 0 || index >= countScrollview) return;
    int first = _list->FirstShown();  // the index is that of the middle one
    SafeActive(arrowLeft, first > 0);
    // With 8 items and 4 shown, the right arrow stays while the first is 3, as 7 is less than 8,
    // and goes when the first is 4.
    SafeActive(arrowRight, first + _list->ShownCount() < countScrollview);
}
Ptr<SceneObject> UIBuildingScrollviewHandler::MakeItem(int index) {
    // An index out of range gets no row, which also protects the lists below.
    if (index < 0 || index >= countScrollview) return nullptr;
    if (type == E_Building_Type::UnlockUnit) {
        auto card = _list->NewRow<UIUpgradeUnlockCharacter>("unit");
        card->Initialize(lstData[index]);
        return card->Object();
    }
    if (type == E_Building_Type::UnlockAble) {
        auto& entry = lstTuple[index];
        auto card = _list->NewRow<UiGameUnlocksBuildingTempalte>("building");
        card->Initialize(entry.building->id(), entry.building->Name(), entry.building->buildingType, entry.count,
                         entry.isNew, entry.level);
        // Level 0 would have no look, so the model starts at 1.
        if (auto model = card->Object()->GetBelow<UIBuildingRender>(true))
            model->SetRenderType({}, ToText(entry.building->id()), std::max(entry.level, 1));
        return card->Object();
    }
    auto row = _list->NewRow("levels");
    auto button = row->GetBelow<UIGameButton>(true);
    // Rows are used again, so the button may already have this listener.
    button->OnClicked.AddOnce(this, &UIBuildingScrollviewHandler::OnLevelsPressed);
    return row;
}
void UIBuildingScrollviewHandler::OnLevelsPressed(Ptr<UIGameButton> button) {
    ShowUnlockLevelHint(lstUnlockLevel, button->Object());
}
void UIBuildingScrollviewHandler::ShowUnlockLevelHint(const List<Ref<CharacterData>>& units, Ptr<SceneObject> icon) {
    List<CharacterData*> shown;
    // These pointers own nothing; the units stay held by lstUnlockLevel, which was passed in.
    for (auto& unit : units) shown.Add(unit.Get());
    HoveringPopups::UpgradeLevels()
        ->Init(shown, UIWindowBuilding::building)
        ->Open(HoveringPopups::MiddleOf(icon), PivotPosition::mouseBottomCenter);
}

// ---- Small widgets

void UIBuildingUnlockItem::SetIndicator(BuildingUnlockType type) {
    // Exactly one mark is on for a known type, since all three are set each time.
    indicatorNew->SetActive(type == BuildingUnlockType::unlockNew);
    indicatorCount->SetActive(type == BuildingUnlockType::unlockCount);
    indicatorUpgrade->SetActive(type == BuildingUnlockType::unlockUpgrade);
}
void UIUpgradeInfo::OnCreated() {
    // The warning keeps this colour, so SetWarning has to change just the text.
    if (_textWarning) _textWarning->SetColor(Database::Colors()->insufficientFunds());
}
void UIUpgradeInfo::SetUpgradeTime(int seconds) {
    SafeText(_textUpgradeTime, TimeUtility::SecondsToReadableTime(seconds, 2));
    // Time and warning exclude each other: setting one hides the other, and the title goes with
    // the time.
    SetState(true);
}
void UIUpgradeInfo::SetWarning(const std::string& text) {
    SafeText(_textWarning, text);
    SetState(false);
}
std::string UIUpgradeInfo::GetWarning() const { return _textWarning ? _textWarning->Text() : "Missing Warning"; }
void UIUpgradeInfo::SetState(bool showTime) {
    SafeActive(_textUpgradeTime, showTime);
    SafeActive(_textTitle, showTime);
    SafeActive(_textWarning, !showTime);
}
