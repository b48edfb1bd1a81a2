/*
 * Sells time: one button finishes a construction, the other a hero's recovery, and both turn the
 * seconds left into a price. The first listens to the selected environment while it is shown and
 * redraws on its progress events; the second recomputes about once a second. A click asks in a
 * window or goes straight to a server request, with the price worked out afresh, and the building
 * or hero changes only after a successful answer.
 */
#include "game/basescreens/buttons/ProcessButtons.h"

#include "game/army/HeroesManager.h"
#include "game/basescreens/buttons/ButtonPrices.h"
#include "game/basescreens/processes/BuilderWork.h"
#include "game/basescreens/processes/UIWindowFinishUpgrade.h"
#include "game/basescreens/selection/EnvironmentSelectionOptions.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIWindowValidate.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

FIELDS(UIButtonFinishNow, BASE(UIButtonEnvironment), textRubies, textHeader)
OPERATIONS(UIButtonFinishNow, OnInstantComplete)
FIELDS(UIButtonRegenrationTime, BASE(UIButtonEnvironment), textPrice, iconResource)

using Velmo::Environment;

// ---- A construction

static int SecondsLeft(Ptr<Environment> environment) {
    // No environment or no running process counts as 0 seconds, so callers may pass null.
    auto process = environment ? environment->builderProcess() : nullptr;
    return process ? process->secondsLeft() : 0;
}
static int PriceOf(int seconds) { return TimeUtility::SecondsToGold(seconds, GoldConversionType::building); }

bool UIButtonFinishNow::HasFreeUpgradeCondition(Ptr<Environment> selection) {
    // The parameter hides the member of the same name, so the answer is about the environment
    // passed in.
    return BuilderWork::IsFinishedFree(SecondsLeft(selection));
}
void UIButtonFinishNow::SetRubies(int rubies) {
    // Price and header exclude each other: the header takes over when the price is 0 or the rest
    // of the work is free.
    bool isShown = rubies != 0 && !HasFreeUpgradeCondition(selection);
    GameUtility::SafeActiveParent(textRubies, isShown);
    GameUtility::SafeActive(textHeader, !isShown);
    if (isShown) GameUtility::SafeText(textRubies, GameUtility::NumberToString(rubies));
}
void UIButtonFinishNow::Subscribe(Ptr<Environment> environment) {
    // Show and OnEnabled both subscribe. Dropping the old listener first keeps it from being added
    // twice and lets go of an earlier selection.
    Unsubscribe();
    if (!environment) return;
    // Has to be set before SetRubies, which checks this member for the free condition.
    selection = environment;
    selection->onEvent.AddListener(this, &UIButtonFinishNow::OnEnvironmentEvent);
    if (environment->GetBuilding()) SetRubies(PriceOf(SecondsLeft(environment)));
}
void UIButtonFinishNow::Unsubscribe() {
    // Hide and OnDestroyed may both get here; the second call finds null and does nothing.
    if (selection) selection->onEvent.RemoveListener(this, &UIButtonFinishNow::OnEnvironmentEvent);
    selection = nullptr;
}
void UIButtonFinishNow::OnEnvironmentEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    if (eventType == "PROGRESS_SECONDS_CHANGED") SetRubies(PriceOf(eventData->Get<int>("seconds")));
}
void UIButtonFinishNow::Show(float delay) {
    UIButtonEnvironment::Show(delay);
    Subscribe(Environment::selected());
}
void UIButtonFinishNow::Hide() {
    Unsubscribe();
    UIButtonEnvironment::Hide();
}
void UIButtonFinishNow::OnEnabled() { Subscribe(Environment::selected()); }
void UIButtonFinishNow::OnDestroyed() { Unsubscribe(); }

bool UIButtonFinishNow::ShouldShow(Ptr<Environment> environment) {
    return !IsLayoutEdited() && environment->IsBuilt && environment->builderProcessActive() && !environment->isWall();
}
void UIButtonFinishNow::OnEvent() {
    constexpr int AsksFrom = 15;  // sapphires
    auto selected = Environment::selected();
    // A price of 14 is settled at once, while 15 opens the window first. Work that is free to
    // finish skips the window at any price.
    if (PriceOf(SecondsLeft(selected)) < AsksFrom || HasFreeUpgradeCondition(selected)) return OnInstantComplete();
    GameUI::GetWindow<UIWindowFinishUpgrade>()->Open(selected);
}
void UIButtonFinishNow::OnInstantComplete() {
    auto selected = Environment::selected();
    // Computed again, because time has passed since the label was drawn. CanPay is handed this
    // same method, so another run would also start from the seconds then left.
    int price = HasFreeUpgradeCondition(selected) ? 0 : PriceOf(SecondsLeft(selected));
    if (!CanPay(price, ResourceType::Gold, Bound(this, &UIButtonFinishNow::OnInstantComplete))) return;
    // With no selection the price above comes from 0 seconds, so this check is what stops a
    // request without a process.
    if (!selected || !selected->builderProcessActive()) return;
    // The answer comes later, when something else may be selected. The callback therefore holds
    // the building itself and needs nothing from the button.
    auto answered = [building = Ref<Velmo::Building>(selected->GetBuilding())](HandledNetworkResponse& answer) {
        OnFinished(answer, building);
    };
    Network::HandledRequest()->RequestEnvironmentUpgradeFinish(selected->builderProcess()->processID(), Free(answered));
}
// The server has taken the price already.
void UIButtonFinishNow::OnFinished(HandledNetworkResponse& answer, Ptr<Velmo::Building> building) {
    // A refusal only shows the message; the building stays under construction.
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    if (!building) return;
    building->UpgradeInstantly(true, true);
    if (EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->HideAllSlowly(true);
}

// ---- The recovery of the hero on an altar

static int PriceOfRecovery(const Shared<HeroServerDataItem>& hero) {
    // No hero costs 0, which the callers read as nothing to heal.
    return hero ? TimeUtility::SecondsToGold(hero->TimeTillRecover(), GoldConversionType::capoHeal) : 0;
}
static void ShowRecoveryPrice(UIButtonRegenrationTime& button, int price) {
    bool isPayable = CashManager::EnoughResources(price, ResourceType::Gold);
    ShowPrice({button.textPrice, nullptr, button.iconResource, nullptr}, price, ResourceType::Gold, isPayable);
    if (isPayable) GameUtility::SafeTextColor(button.textPrice, Color::White);
}
void UIButtonRegenrationTime::UpdatePrice() {
    int price = PriceOfRecovery(hero);
    // Covers both a hero who has recovered in the meantime and an altar without one.
    price == 0 ? Object()->SetActive(false) : ShowRecoveryPrice(*this, price);
}
bool UIButtonRegenrationTime::ShouldShow(Ptr<Environment> environment) {
    if (IsLayoutEdited() || !environment->IsBuilt || !environment->isCapoBase() ||
        WorldMoveHolder::IsMultipleSelection())
        return false;
    // The hero is remembered here for the timer, the click and the confirmation, so this test has
    // to run before them.
    hero = Managers::Heroes()->HeroOn(environment->hashId());
    int price = PriceOfRecovery(hero);
    ShowRecoveryPrice(*this, price);
    return price > 0;
}
void UIButtonRegenrationTime::OnFrame() {
    timer += Time::Delta();
    if (timer < 1) return;
    // Restarts from 0 and drops the surplus: with frames of 0.4 seconds the price is refreshed
    // every 1.2 seconds, on the third frame.
    timer = 0;
    UpdatePrice();
}
void UIButtonRegenrationTime::OnEvent() {
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "finish", "cancel", Words("question", Words("finish_now")),
        Words("hero_heals_desc", Database::Characters()->GetHeroData(hero->id)->Name()),
        Bound(this, &UIButtonRegenrationTime::OnConfirmed), ValidationType::ValidationBlueButton, PriceOfRecovery(hero),
        true, ValidationFontStyle::RajdhaniBold, true, {}, {}, ResourceType::Gold);
}
void UIButtonRegenrationTime::OnConfirmed(bool yes) {
    // The recovery went on while the window was open, so the price may be lower than the one
    // shown, or 0, and then nothing is sent.
    int price = PriceOfRecovery(hero);
    if (!yes || price == 0) return;
    // The hero is held apart from the button, so he is marked as recovered even if the button is
    // gone by then.
    auto healed = [button = Ref(this), hero = hero](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        if (answer.responseObject["rubies"].Int() <= 0) return;
        hero->SetRecovered();
        if (button) button->Object()->SetActive(false);
    };
    if (CashManager::EnoughResources(price, ResourceType::Gold))
        return Network::HandledRequest()->RequestHealHero(hero->id, hero->TimeTillRecover(), Free(healed));
    CashManager::AskToBuyMoreResource(ResourceType::Gold, price);
    SystemMessages::AddWarningMessage(
        Words("warning_resourcesNotEnough", CashManager::GetResourceName(ResourceType::Gold)));
}
