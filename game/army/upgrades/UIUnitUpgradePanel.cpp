/*
 * Shows the next level of a unit and lets the player start, hasten or cancel its research. Show
 * sorts the unit into one of three states, running, at its last level or on offer, and switches
 * the widgets to match. OnFrame then redraws only what has changed: the seconds of a running
 * research or the means of the player. The buttons go through UnitResearch for obstacles and
 * payment, and its callbacks lead back to Refresh, which draws anew and tells the listener in
 * onChange.
 */
#include "game/army/upgrades/UIUnitUpgradePanel.h"

#include "game/army/CharacterManager.h"
#include "game/army/upgrades/UIWindowCombatUpgrade.h"
#include "game/army/upgrades/UIWindowUnitResearch.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/economy/resources/CashManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/rules/Buildings.h"
#include "game/shop/UIWindowConfirmPurchase.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIUnitUpgradePanel, requirementContainer, buildingRequirements, reason, maxLevelText, progress, upgradeButton,
       instantButton, finishButton, speedUpButton, cancelButton, upgradeTime, instantPrice, finishPrice)
OPERATIONS(UIUnitUpgradePanel, Upgrade, InstantUpgrade, FinishNow, SpeedUp, CancelUpgrade)

// The window in which it stands.
static Ptr<UIWindow> WindowOf(const UIUnitUpgradePanel& panel) {
    // The panel can stand in different windows, so it looks upward for the view at the time of the
    // call. Without a view above it the result is null.
    auto view = panel.Object()->GetAbove<UIView>();
    return view ? view->controller : nullptr;
}

// ---- What is shown

static int SecondsLeft(const UnitUpgradeData& running) { return ToInt(std::ceil(running.time)); }  // as its card says
static void ShowProgress(UIUnitUpgradePanel& panel, const UnitUpgradeData& running) {
    panel.shownSeconds = SecondsLeft(running);
    // The bar shows the time gone by: with a maximum of 600 and 150 seconds left it stands at 450
    // of 600. The lower bound of 1 keeps the range from being zero.
    panel.progress->Set(running.lastMaximum - panel.shownSeconds, std::max(running.lastMaximum, 1.0),
                        TimeUtility::SecondsToReadableTime(panel.shownSeconds, 2));
    // Asked anew with every second drawn, so the price and the gray of its button keep up with the
    // countdown.
    int price = UnitResearch::FinishPrice();
    GameUtility::SafeText(panel.finishPrice, ToText(price));
    panel.finishButton->SetGrayScale(!CashManager::EnoughResources(price, ResourceType::Gold));
}
static void ShowPrice(UIUnitUpgradePanel& panel) {
    auto& unit = *panel.unit;
    // Noted together with the price, so that OnFrame draws again only after the player's means
    // have changed.
    panel.shownMeans = UnitResearch::Means();
    int price = UnitResearch::PriceOf(unit);
    bool isPayable = UnitResearch::ObstacleOf(unit) == ResearchObstacle::None;
    UnitResearch::ShowCosts(*panel.requirementContainer, unit, true);
    GameUtility::SafeText(panel.reason, UnitResearch::ReasonFor(unit));
    GameUtility::SafeText(panel.upgradeTime,
                          Words("time_to_upgrade", TimeUtility::SecondsToReadableTime(unit.GetUpgradeTime(), 2)));
    GameUtility::SafeText(panel.instantPrice, ToText(price));
    panel.upgradeButton->SetGrayScale(!isPayable);
    // The instant start needs all that the normal one does and the gold on top. A unit without
    // obstacles but with too little gold therefore grays this button alone.
    panel.instantButton->SetGrayScale(!isPayable || !CashManager::EnoughResources(price, ResourceType::Gold));
}
// The unit must not be null. An idle unit below its last level is on offer, and then it is either
// taught, lacks its teacher, or has to wait because another upgrade is active.
void UIUnitUpgradePanel::Show(Ptr<CharacterData> data) {
    unit = data;
    auto running = UnitResearch::RunningFor(*data);
    bool isAtEnd = !running && data->HasMaximumLevel();
    bool isOffered = !running && !isAtEnd;
    bool isTaught = isOffered && UnitResearch::IsTaught(*data);
    // While any upgrade is active the way to the teacher is not shown; the reason takes its place.
    bool isTeacherMissing = isOffered && !isTaught && !CharacterManager::AnyUpgradeActive();
    for (auto part : List<Ptr<Component>>{progress, finishButton, speedUpButton, cancelButton})
        GameUtility::SafeActive(part, running != nullptr);
    // Price, time and both start buttons need a teacher, so a unit that is not taught shows none
    // of them.
    for (auto part : List<Ptr<Component>>{requirementContainer, upgradeTime, upgradeButton, instantButton})
        GameUtility::SafeActive(part, isTaught);
    GameUtility::SafeActive(reason, isOffered && !isTeacherMissing);
    GameUtility::SafeActive(buildingRequirements, isTeacherMissing);
    GameUtility::SafeActive(maxLevelText, isAtEnd);
    if (running) ShowProgress(*this, *running);
    // Runs for untaught units too, because it also fills the reason, which may be visible while
    // the price is hidden.
    if (isOffered) ShowPrice(*this);
    if (isTeacherMissing) buildingRequirements->Initialize(data);
}
// The panel is drawn before the listener hears of it, as the listener may leave the window. It may
// call Show again, but calling this method from it would never end.
void UIUnitUpgradePanel::Refresh() {
    Show(unit);
    if (onChange) onChange();
}
void UIUnitUpgradePanel::OnFrame() {
    auto running = unit ? UnitResearch::RunningFor(*unit) : nullptr;
    if (running && SecondsLeft(*running) != shownSeconds) ShowProgress(*this, *running);
    // A visible bar without a research marks the moment of its end. Refresh hides the bar, so this
    // happens once, and the return leaves the rest to the next frame.
    if (!running && progress && progress->Object()->IsSelfActive() && unit) return Refresh();  // it has ended
    // The start button is active only for a taught unit on offer, so it serves here as the memory
    // of what Show decided.
    bool isOffered = unit && upgradeButton && upgradeButton->Object()->IsSelfActive();
    if (isOffered && UnitResearch::Means() != shownMeans) ShowPrice(*this);
}

// ---- Starting it

static bool CanAsk(UIUnitUpgradePanel& panel, std::function<void()> retry) {
    // Obstacles go first: if one was reported, the payment is not even checked. The retry is
    // handed on so that the whole attempt can be repeated after the player has got what was
    // lacking.
    return !UnitResearch::WarnOfObstacle(*panel.unit) &&
           UnitResearch::CanPay(*panel.unit, WindowOf(panel), std::move(retry));
}
void UIUnitUpgradePanel::Upgrade() {
    // The retry is this very method, so a second attempt passes the same checks again and does not
    // rely on the first.
    if (!CanAsk(*this, Bound(this, &UIUnitUpgradePanel::Upgrade))) return;
    // False starts the research with its normal time, whereas InstantUpgrade passes true.
    UnitResearch::Start(unit, false, Bound(this, &UIUnitUpgradePanel::Refresh));
}
// Sapphires save only the time: the level itself costs what it always does.
static std::string CostsAtOnce(const CharacterData& unit, int sapphires) {
    auto amount = [](int count, ResourceType of) {
        return GameUtility::NumberToString(count) + " " + SpriteDatabase::TxtSprite(int(of));
    };
    auto cost = [&](ResourceType of) { return amount(unit.RequiredResourceForUpgrade(of), of); };
    // The first text joins sapphires and cash, the second holds the flowers. For 50 sapphires,
    // 1000 cash and 200 flowers that is 50 and 1000 in one, 200 in the other.
    return Words("desc_confirm_upgrade_at_once",
                 amount(sapphires, ResourceType::Gold) + ", " + cost(ResourceType::Cash), cost(ResourceType::Flowers));
}
void UIUnitUpgradePanel::InstantUpgrade() {
    std::function<void()> retry = Bound(this, &UIUnitUpgradePanel::InstantUpgrade);
    if (!CanAsk(*this, retry)) return;
    // Read once, so that the question and its detailed text name the same price.
    int sapphires = UnitResearch::PriceOf(*unit);
    if (UnitResearch::AgreesToFinish(sapphires, WindowOf(*this), retry, CostsAtOnce(*unit, sapphires)))
        UnitResearch::Start(unit, true, Bound(this, &UIUnitUpgradePanel::Refresh));
}

// ---- While it runs

void UIUnitUpgradePanel::FinishNow() {
    std::function<void()> retry = Bound(this, &UIUnitUpgradePanel::FinishNow);
    // The listener is looked up when the research has been finished, not at the click, and may be
    // unset.
    auto finished = [this] { onFinished ? onFinished() : void(); };
    if (UnitResearch::AgreesToFinish(UnitResearch::FinishPrice(), WindowOf(*this), retry))
        UnitResearch::FinishNow(Bound(this, finished));
}
void UIUnitUpgradePanel::SpeedUp() { UnitResearch::OpenSpeedUps(WindowOf(*this)); }

// Works from the process id alone and needs no panel. On failure the message is all that happens:
// the research is not marked as cancelled and the windows stay.
static void OnCancelled(const std::string& process, HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return SystemMessages::AddMessage(answer.errorMessage());
    UnitResearch::Cancelled(process);
    Ptr<UIWindow> overview = GameUI::GetWindow<UIWindowCombatUpgrade>();
    // The combat window is kept if it is open, otherwise the research window takes its place; all
    // others close.
    if (!overview->isOpen()) overview = GameUI::GetWindow<UIWindowUnitResearch>();
    GameUI::CloseAllExceptThis(overview);
}
void UIUnitUpgradePanel::CancelUpgrade() {
    auto running = UnitResearch::RunningFor(*unit);
    // The research may have ended since the button was drawn, and then there is nothing to cancel.
    if (!running) return;
    auto half = [&](ResourceType resource) {
        return GameUtility::NumberToString(int(Rules::Refund(unit->RequiredResourceForUpgrade(resource))));
    };
    bool hasGold = unit->RequiredResourceForUpgrade(ResourceType::Cash) > 0;
    bool hasOil = unit->RequiredResourceForUpgrade(ResourceType::Flowers) > 0;
    // The question has room for one resource with its icon. Cash takes it if the level costs any,
    // otherwise flowers do; if it costs both, the flowers are added to the text with an icon of
    // their own.
    ResourceText back{hasGold ? ResourceType::Cash : ResourceType::Flowers,
                      half(hasGold ? ResourceType::Cash : ResourceType::Flowers)};
    if (hasGold && hasOil)
        back.text += "  " + SpriteDatabase::TxtSprite(int(ResourceType::Flowers)) + " " + half(ResourceType::Flowers);
    // The id is copied into both steps, so neither needs the panel or the record of the research
    // when the server answers.
    auto decided = [process = running->processID](bool yes) {
        auto answered = [process](HandledNetworkResponse& answer) { OnCancelled(process, answer); };
        if (yes) Network::HandledRequest()->RequestEnvironmentCancel(process, Free(answered));
    };
    auto question = GameUI::GetWindow<UIWindowConfirmPurchase>()->TryOpenNoneIAP(
        Words("w_stopResearchTitle"), Words("w_stopResearchInfo"), back, {}, Bound(this, decided));
    if (auto view = question->ViewInstance<UIConfirmPurchaseView>())
        GameUtility::SafeActive(view->_noCostResource, false);  // nothing is bought
}
