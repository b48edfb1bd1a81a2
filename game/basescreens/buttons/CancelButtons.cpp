/*
 * Stops running work, ends a hero's recovery against payment and leads to the assignment of a hero
 * to an altar. Stopping and recovery both ask in UIWindowValidate first, and where a request is
 * sent, the world changes only after a successful answer. The cancel button's ShouldShow stores
 * the object that OnEvent works on, so it has to run before a press can do anything. The recovery
 * button likewise needs Initialize, because OnAction returns until openType is 1.
 */
#include "game/basescreens/buttons/CancelButtons.h"

#include "game/army/HeroesManager.h"
#include "game/army/ProcessesManager.h"
#include "game/army/heroes/UIWindowCapoAssign.h"
#include "game/basescreens/selection/EnvironmentSelectionOptions.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIWindowValidate.h"
#include "game/layout/BuilderManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/world/objects/Obstacle.h"

FIELDS(UIEnvButtonCancel, BASE(UIButtonEnvironment))
FIELDS(UIButtonPayForTimer, BASE(UIButtonEnvironment), timerText, priceText, currencyImage, backgroundImage,
       capoHealContainer, ShimmerEffect)
OPERATIONS(UIButtonPayForTimer, OnAction)
FIELDS(UIButtonEnvironmentAssignCapo, BASE(UIButtonEnvironment), isHeal, _icon, _assignSprite, _changeSprite,
       holderHealing, holderElse)

using Velmo::Environment;

// ---- Stopping work

static bool IsBeingBuilt(Environment& environment) {
    // The process is looked at only once it is known to be active. Builder work that is neither a
    // creation nor an upgrade doesn't count here.
    return environment.builderProcessActive() &&
           (environment.builderProcess()->IsCreate() || environment.builderProcess()->IsUpgrade());
}
bool UIEnvButtonCancel::ShouldShow(Ptr<Environment> environment) {
    if (!WorldSettingsData::Current().isHomeWorld || BuilderManager::IsWorldEditActive()) return false;
    // Kept for OnEvent, which has no parameter. It is stored even when the answer below is false,
    // but not when the line above returns.
    _environment = environment;
    return IsBeingBuilt(*environment) || environment->removeProcessActive();
}
// Runs when the server has answered. A refusal shows its message and leaves the work and the open
// windows as they are.
static void OnStopped(HandledNetworkResponse& answer, Ptr<Environment> environment) {
    if (!answer.IsSuccessfull) return SystemMessages::AddMessage(answer.errorMessage());
    // Obstacles have their own way to stop a removal. Other objects go through their building, and
    // a null environment skips both but still closes the windows.
    if (auto obstacle = As<Obstacle>(environment))
        obstacle->CancelRemove();
    else if (environment)
        environment->GetBuilding()->CancelUpgrade();
    GameUI::CloseAllWindows();
}
void UIEnvButtonCancel::OnEvent() {
    if (!_environment) return;
    bool isObstacle = _environment->IsObstacle();
    auto work = isObstacle ? _environment->removeProcess() : _environment->builderProcess();
    // The work may have ended since the button was shown. Then there is no process to find and the
    // press does nothing.
    auto process = work ? Managers::Processes()->GetProcessByID(work->processID()) : nullptr;
    if (!process) return;
    // These are the first parts of the word keys. Obstacles continue in lower case and buildings
    // with a capital: w_stop_remove_obstacle_title, but w_stopBuildingTitle and w_stopUpgradeInfo.
    std::string text = isObstacle                   ? "w_stop_remove_obstacle_"
                       : process->isBuildingBuild() ? "w_stopBuilding"
                                                    : "w_stopUpgrade";
    auto answered = [environment = _environment](HandledNetworkResponse& answer) { OnStopped(answer, environment); };
    // The id is copied when the question opens, so a later yes cancels the work that was asked
    // about, even if _environment has changed by then.
    auto decided = [answered, id = process->process_id](bool yes) {
        if (yes) Network::HandledRequest()->RequestEnvironmentCancel(id, Free(answered));
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("ok", "cancel", Words(text + (isObstacle ? "title" : "Title")),
                                                   Words(text + (isObstacle ? "info" : "Info")), Bound(this, decided),
                                                   ValidationType::ValidationYellowButton, 0, false,
                                                   ValidationFontStyle::RajdhaniBold, true);
}

// ---- Recovery for sapphires

static int PriceOfRecovery(const Shared<HeroServerDataItem>& hero) {
    // The price follows from the cooldown that is left at this moment, so it has to be computed
    // anew whenever it is needed.
    return TimeUtility::SecondsToGold(Managers::Heroes()->OnGetHeroCooldown(hero->id), GoldConversionType::capoHeal);
}
// Prepares the button for a hero and shows the price of this moment. The label isn't updated here
// afterwards; OnAction computes the price again for its question.
void UIButtonPayForTimer::Initialize(const Shared<HeroServerDataItem>& hero) {
    capoInstance = hero;
    // Without this value OnAction ignores the press, so a button that was never initialized can't
    // reach the empty capoInstance.
    openType = 1;
    GameUtility::SafeText(timerText, Words("finish_now"));
    GameUtility::SafeText(priceText, ToText(PriceOfRecovery(hero)));
    GameUtility::SafeActive(capoHealContainer, true);
    if (backgroundImage) backgroundImage->SetEnabled(false);
    GameUtility::SafeSprite(currencyImage, Database::Sprites()->resourceCredit);
    GameUtility::SafeActive(ShimmerEffect, true);
}
// Brings the world in line with a recovered hero. Only the altar whose id the hero carries
// finishes its healing, then the selection is dropped and the options are refreshed so that they
// no longer offer the recovery.
static void ShowRecovered(const Shared<HeroServerDataItem>& hero) {
    hero->SetRecovered();
    for (auto* altar : Player::PrimaryWorld()->GetBuildings<HeroPedestal>())
        if (altar->hashId() == hero->assignedAltar) altar->FinishHealing(true);
    Environment::Deselect(false);
    if (EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->Refresh();
}
static void Recover(UIButtonPayForTimer& button) {
    // If the player must first buy or confirm something, the whole press runs again. It then
    // computes a new price and asks its question once more.
    std::function<void()> again = Bound(&button, &UIButtonPayForTimer::OnAction);
    if (!CashManager::Agrees({.price = button._tempCost}, again)) return;
    auto hero = button.capoInstance;
    // A hero with local data recovers at once, without a request to the server.
    if (hero->isLocalData) return ShowRecovered(hero);
    // The hero is held by the callback itself, so the answer can be applied even if the button has
    // been given another hero meanwhile.
    auto answered = [hero](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        // The amount comes from the server's answer and not from _tempCost, as the cooldown and
        // with it the price go on changing while the question is open.
        CashManager::PayWithCash(answer.responseObject["rubies"].Int(), ResourceType::Gold);
        ShowRecovered(hero);
    };
    Managers::Heroes()->RecoverHero(hero->id, Free(answered));
}
void UIButtonPayForTimer::OnAction() {
    if (openType != 1) return;
    // Stored in the button because Recover needs the same amount that the question names.
    _tempCost = PriceOfRecovery(capoInstance);
    std::string question = Words("recover_capo_ask", _tempCost);
    auto decided = [this](bool yes) { yes ? Recover(*this) : void(); };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("yes", "no", Words("recover"), question, Bound(this, decided));
}

// ---- The hero of an altar

bool UIButtonEnvironmentAssignCapo::ShouldShow(Ptr<Environment> environment) {
    auto altar = As<HeroPedestal>(environment);
    return altar && altar->IsBuilt && altar->IsRepaired() && !altar->builderProcessActive() &&
           WorldSettingsData::Current().isHomeWorld && !BuilderManager::IsWorldEditActive();
}
void UIButtonEnvironmentAssignCapo::OnShow() {
    auto altar = As<HeroPedestal>(Environment::selected());
    // The change picture needs an altar with a hero on it. An empty altar, or a selection that is
    // no altar, gets the assign picture.
    GameUtility::SafeSprite(_icon, altar && altar->placedHero ? _changeSprite : _assignSprite);
    GameUtility::SafeActive(holderHealing, isHeal);
    GameUtility::SafeActive(holderElse, !isHeal);
}
void UIButtonEnvironmentAssignCapo::OnEvent() {
    // The selection can be gone by the time of the press, and its id is needed to tell the window
    // which altar is meant.
    if (Environment::IsSelected()) GameUI::GetWindow<UIWindowCapoAssign>()->Init(Environment::selected()->hashId());
}
