/*
 * Shows or hides a countdown according to the tournament's phase. SetTimer draws everything afresh
 * from the controller, so the language, data and phase events all lead to it, while the end event
 * only hides the content. OnDisabled takes off exactly what OnEnabled put on.
 */
#include "game/events/tournament/CountdownBanner.h"

#include "game/core/hub/Game.h"
#include "game/events/tournament/TournamentController.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"

namespace SoloTournament {
FIELDS(CountdownBanner, timerLabel, timer, content)

using Controller = TournamentController;

void CountdownBanner::Initialize() { content->SetActive(false); }
void CountdownBanner::SetTimer() {
    // The data is tested too, because IsLookingForOpponents is also false when there is no
    // tournament. PhaseEnd below needs that data.
    bool isRunning = Controller::Data() && !Controller::IsLookingForOpponents();
    content->SetActive(isRunning);
    if (!isRunning) return;
    // The text is looked up here, so a language change has to run this again.
    timerLabel->SetText(Named(Words(Controller::PhaseLabel())));
    timer->Initialize(Controller::PhaseEnd());
}
void CountdownBanner::OnEnabled() {
    Initialize();
    LocalizationManager::OnLanguageChanged.Add(this, &CountdownBanner::SetTimer);
    Controller::DataUpdateEvent.Add(this, &CountdownBanner::SetTimer);
    Controller::BattlePhaseEnded.Add(this, &CountdownBanner::SetTimer);
    Controller::TournamentEndedEvent.Add(this, &CountdownBanner::Initialize);
    if (Velmo::Game::Instance) SetTimer();  // the first time it comes before the game
}
void CountdownBanner::OnDisabled() {
    LocalizationManager::OnLanguageChanged.Remove(this, &CountdownBanner::SetTimer);
    Controller::DataUpdateEvent.Remove(this, &CountdownBanner::SetTimer);
    Controller::BattlePhaseEnded.Remove(this, &CountdownBanner::SetTimer);
    Controller::TournamentEndedEvent.Remove(this, &CountdownBanner::Initialize);
}
}  // namespace SoloTournament
