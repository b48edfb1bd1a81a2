#include "game/army/upgrades/UIWindowCharacterUpgrade.h"

#include "game/army/CharacterManager.h"
#include "game/army/UIUnit.h"
#include "game/army/upgrades/UIWindowUnitResearch.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/economy/resources/CashManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/rules/Buildings.h"
#include "game/shop/UIWindowConfirmPurchase.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/objects/Building.h"

FIELDS(UIWindowCharacterUpgrade, BASE(UIWindow))
FIELDS(UIUnitUpgradeView, BASE(UIView), titleText, _textLevel, description, unit, model, _stats, requirementContainer,
       buildingRequirements, levelHolder, _upgradeTime, _maxLevelText, progress, _upgradeButton, _instantTurboButton,
       _instantButton, _speedUpButton, _cancelButton, _instantTurboUpgridePrice, _instantUpgridePrice)
OPERATIONS(UIUnitUpgradeView, Upgrade, InstantUpgrade, FinishNow, SpeedUp, CancelUpgrade)

static std::string Translated(const char* key) { return LocalizationManager::GetLocalizedValue(key); }

void UIWindowCharacterUpgrade::Open(Ptr<CharacterData> data, Ptr<Velmo::Building> building) {
    UnitData = data;
    Building = building;
    isOpen() ? OnRefreshExternal() : Open();
}
void UIWindowCharacterUpgrade::OnRefreshExternal() {
    if (auto view = ViewInstance<UIUnitUpgradeView>()) view->Refresh();
}

// ---- The view

static Ptr<UIWindowCharacterUpgrade> WindowOf(const UIUnitUpgradeView& view) {
    return As<UIWindowCharacterUpgrade>(view.controller);
}
static Ptr<CharacterData> UnitOf(const UIUnitUpgradeView& view) { return WindowOf(view)->UnitData; }
static Shared<UnitUpgradeData> RunningFor(const CharacterData& unit) {
    auto running = CharacterManager::GetActiveUpgrade();
    return running && running->unitID == unit.id() ? running : nullptr;
}

static void ShowUnit(UIUnitUpgradeView& view, Ptr<CharacterData> unit, bool isAtEnd) {
    std::string level = Translated("level");
    GameUtility::SafeText(view.titleText,
                          Format("{0} <color=#00AFE1>({1} {2})", unit->Name(), level, unit->ServerItemLevel()));
    GameUtility::SafeText(view._textLevel, Format("{0} {1}", level, unit->ServerItemLevel() + 1));
    GameUtility::SafeText(view._upgradeTime, TimeUtility::SecondsToReadableTime(unit->GetUpgradeTime(), 3));
    GameUtility::SafeText(view.description, unit->description());
    if (view.unit) view.unit->Init(unit, true);
    if (view.model) view.model->Show(*unit);
    if (!view._stats) return;
    auto building = WindowOf(view)->Building;
    view._stats->SetOpenType(isAtEnd ? OpenType::Info : OpenType::Upgrade);
    view._stats->Open(unit, {}, true, unit->Level(), nullptr, building ? building->buildingData : nullptr);
}
static void ShowProgress(UIUnitUpgradeView& view, const UnitUpgradeData& running) {
    view.shownSeconds = ToInt(running.time);
    view.progress->Set(running.lastMaximum - view.shownSeconds, std::max(running.lastMaximum, 1.0),
                       TimeUtility::SecondsToReadableTime(view.shownSeconds, 2));
    int price = UnitResearch::FinishPrice();
    GameUtility::SafeText(view._instantUpgridePrice, ToText(price));
    view._instantButton->SetGrayScale(!CashManager::EnoughResources(price, ResourceType::Gold));
}
static void ShowPrice(UIUnitUpgradeView& view, const CharacterData& unit) {
    UnitResearch::ShowCosts(*view.requirementContainer, unit);
    int price = UnitResearch::PriceOf(unit);
    GameUtility::SafeText(view._instantTurboUpgridePrice, ToText(price));
    bool isPayable = UnitResearch::ObstacleOf(unit) == ResearchObstacle::None;
    view._upgradeButton->SetGrayScale(!isPayable);
    view._instantTurboButton->SetGrayScale(!isPayable || !CashManager::EnoughResources(price, ResourceType::Gold));
}
static void TellOfMissingBuilding() {
    EventsManager::TellSystem("UPGRADE_NOT_AVAILABLE");
    EventsManager::TellSystem("UnitUpgradeRequirementNotMet");
}

void UIUnitUpgradeView::Refresh() {
    auto data = UnitOf(*this);
    if (!data) return;
    auto running = RunningFor(*data);
    bool isAtEnd = !running && data->HasMaximumLevel();
    bool isTaught = UnitResearch::IsTaught(*data);
    bool isOffered = !running && !isAtEnd && isTaught;
    ShowUnit(*this, data, isAtEnd);
    for (auto part : List<Ptr<Component>>{progress, _instantButton, _speedUpButton, _cancelButton})
        GameUtility::SafeActive(part, running != nullptr);
    for (auto part : List<Ptr<Component>>{requirementContainer, _upgradeButton, _instantTurboButton})
        GameUtility::SafeActive(part, isOffered);
    GameUtility::SafeActive(levelHolder, !isAtEnd);
    GameUtility::SafeActive(_maxLevelText, isAtEnd);
    GameUtility::SafeActive(buildingRequirements, !running && !isAtEnd && !isTaught);
    if (running) return ShowProgress(*this, *running);
    if (isAtEnd) return;
    ShowPrice(*this, *data);
    if (buildingRequirements) buildingRequirements->Initialize(data);
    if (!isTaught) TellOfMissingBuilding();
}
void UIUnitUpgradeView::OnOpen() {
    UIView::OnOpen();
    Refresh();
}
void UIUnitUpgradeView::OnFrame() {
    UIView::OnFrame();
    auto data = UnitOf(*this);
    auto running = data ? RunningFor(*data) : nullptr;
    if (running && ToInt(running->time) != shownSeconds) ShowProgress(*this, *running);
}

// ---- Upgrading

static bool CanAsk(UIUnitUpgradeView& view, std::function<void()> retry) {
    auto unit = UnitOf(view);
    return !UnitResearch::WarnOfObstacle(*unit) && UnitResearch::CanPay(*unit, view.controller, std::move(retry));
}
void UIUnitUpgradeView::Upgrade() {
    if (!CanAsk(*this, Bound(this, &UIUnitUpgradeView::Upgrade))) return;
    auto started = [this, unit = WindowOf(*this)->UnitData](HandledNetworkResponse& answer) {
        if (!UnitResearch::Started(unit, answer)) return;
        SystemMessages::AddMessage(Translated("warning_researchStarted"));
        controller->GoTo(GameUI::GetWindow<UIWindowUnitResearch>());
    };
    UnitResearch::Start(UnitOf(*this), false, Bound(this, started));
}
void UIUnitUpgradeView::InstantUpgrade() {
    std::function<void()> retry = Bound(this, &UIUnitUpgradeView::InstantUpgrade);
    if (!CanAsk(*this, retry)) return;
    if (!UnitResearch::AgreesToFinish(UnitResearch::PriceOf(*UnitOf(*this)), controller, retry)) return;
    auto done = [unit = WindowOf(*this)->UnitData](HandledNetworkResponse& answer) {
        UnitResearch::Started(unit, answer);
    };
    UnitResearch::Start(UnitOf(*this), true, Bound(this, done));
}

// ---- While it runs

void UIUnitUpgradeView::FinishNow() {
    std::function<void()> retry = Bound(this, &UIUnitUpgradeView::FinishNow);
    if (!UnitResearch::AgreesToFinish(UnitResearch::FinishPrice(), controller, retry)) return;
    UnitResearch::FinishNow(Bound(this, [](HandledNetworkResponse& answer) { UnitResearch::Finished(answer); }));
}
void UIUnitUpgradeView::SpeedUp() { UnitResearch::OpenSpeedUps(controller); }

static void OnCancelled(const std::string& process, HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return SystemMessages::AddMessage(answer.errorMessage());
    UnitResearch::Cancelled(process);
    SystemMessages::AddMessage(Translated("notice_refund_cost"));
    SystemMessages::AddWarningMessage(Translated("warning_researchStopped"));
    GameUI::CloseAllExceptThis(GameUI::GetWindow<UIWindowUnitResearch>());
}
void UIUnitUpgradeView::CancelUpgrade() {
    auto running = RunningFor(*UnitOf(*this));
    if (!running) return;
    int gold = UnitOf(*this)->RequiredResourceForUpgrade(ResourceType::Cash);
    int oil = UnitOf(*this)->RequiredResourceForUpgrade(ResourceType::Flowers);
    ResourceAmount back = gold > 0 ? ResourceAmount{ResourceType::Cash, int(Rules::Refund(gold))}
                                   : ResourceAmount{ResourceType::Flowers, int(Rules::Refund(oil))};
    auto decided = [this, process = running->processID](bool yes) {
        auto answered = [process](HandledNetworkResponse& answer) { OnCancelled(process, answer); };
        if (yes) Network::HandledRequest()->RequestEnvironmentCancel(process, Bound(this, answered));
    };
    GameUI::GetWindow<UIWindowConfirmPurchase>()->TryOpenNoneIAP(
        Translated("w_stopResearchTitle"), Translated("w_stopResearchInfo"), back, {}, Bound(this, decided));
}
