/*
 * Declares the card that leads into a tournament and the window and view for the search. The card
 * passes the entry cost and a callback to the window, and the view reads the cost from there when
 * it opens.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
namespace SoloTournament {
// Declared without its values, which is enough for a member since a scoped enum has int beneath
// it. The empty braces below then give 0, which is None.
enum class State;
}  // namespace SoloTournament

namespace SoloTournament {
// The tournament among the event cards.
class UICard : public Component {
public:
    Ref<Label> title, timerLabel, timer, label;
    Ref<UIGameButton> button;
    Ref<SceneObject> crown;  // of those that cost something
    Ref<CanvasGroup> mainContent;
    Ref<SceneObject> lockedContent;
    Ref<Label> lockedReason;
    bool useEntryCost = false;
    State _tournamentState{};
    // Seconds until the time is written again. Starting at 0 writes it in the first fitting frame.
    float _counter = 0;

    void Init();
    void Open();
    void ShowInfo();
    void FetchTournamentState(std::function<void()> callback);
    void ValidateAvailability();

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};

// Looks for opponents.
class UIRegisterWindow : public UIWindow {
public:
    bool hasEntryCost = false;
    // Runs once, after the window has closed, and is emptied by that.
    std::function<void()> _callback;

    UIRegisterWindow() { viewAssetPath = "ui/events/UIRegisterView"; }
    using UIWindow::Open;
    void Open(std::function<void()> callback, bool hasEntryCost);
    void Close() override;
};

class UIRegisterView : public UIView {
public:
    Ref<Label> titleText, description, lookingTime, opponentsJoined, entryCost;
    Ref<SceneObject> registerContent, cancelContent;
    Ref<UIGameButton> registerButton, registerPaidButton, prizes;
    bool _isLookingForOpponents = false;
    // Counts up to 1, unlike the card's counter, which runs down.
    float _timer = 0;

    void SetActiveContent();
    void Register() { RequestConsume(false, ""); }
    void RegisterPaid() { RequestConsume(true, ""); }
    void ShowPrizes();
    void RequestConsume(bool hasEntryCost, const std::string& requestId);
    void Cancel();

    void OnOpen() override;
    void OnClose() override;
    void OnFrame() override;
};
}  // namespace SoloTournament
