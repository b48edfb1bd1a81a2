/*
 * Lets the player choose a new name, free at first and for a price later. Check runs on each
 * change of the input and updates the error, the note and the button, while OnAccept repeats the
 * tests, settles the price and sends the request. TakeName applies a successful answer to the
 * local player and ShowName carries the name to the open screens. The name rules and TakeName are
 * static, so other windows that ask for a name can share them.
 */
#include "game/account/UIWindowUserName.h"

#include "game/account/Analytics.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/HomePanels.h"
#include "game/hud/HomeUI.h"
#include "game/hud/UIProfileOverview.h"
#include "game/hud/UIWindowOverview.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/rules/Names.h"
#include "game/social/UIQuickChat.h"
#include "game/social/UIWindowProfile.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowUserName, BASE(UIWindow))
FIELDS(UIUsernameView, BASE(UIView), nameInput, priceText, errorText, firstNameFreeNoteText, priceParent, ButtonObj,
       ExitBtn)
OPERATIONS(UIUsernameView, OnAccept)

static constexpr int price = 500;  // sapphires

// With FREE_CHANGE at 2, counts 0 and 1 are free, and the third change is the first to cost 500.
static bool Costs() { return Player::Current()->usernameChanges >= UIUsernameView::FREE_CHANGE; }
// Checks, field and request all use this cleaned form, so stray spaces neither count towards the
// length nor reach the server.
std::string UIUsernameView::NameIn(const TextInput& input) {
    return StringExtension::ReduceWhitespace(Trim(Rules::PlainName(input.Text())));
}
// Both limits are allowed lengths: 4 and 16 pass, 3 and 17 don't. An empty name has its own
// message.
std::string UIUsernameView::LengthMistake(const std::string& name) {
    if (name.empty()) return Words("error_username1");
    if (Length16(name) < Minimum) return Words("error_username3", Minimum);
    return Length16(name) > Maximum ? Words("error_username4", Maximum) : "";
}
static std::string Mistake(const std::string& name) {
    // The current name is refused before its length is looked at.
    return name == Player::Current()->name ? Words("error_username_coincident") : UIUsernameView::LengthMistake(name);
}

void UIWindowUserName::Open() {
    // The resource bar matters only when there is something to pay, and must be decided before the
    // base class opens the window.
    _showResouceBar = Costs();
    UIWindow::Open();
}
void UIWindowUserName::Close() {
    // Keeps a repeated Close from announcing the end of the name change twice.
    if (!isOpen()) return;
    UIWindow::Close();
    EventsManager::TellSystem("UsernameChangeDone");
}

void UIUsernameView::OnOpen() {
    UIView::OnOpen();
    nameInput->SetLimit(Maximum);
    // Cleared before the listener is added; the first Check is called explicitly once everything
    // is set up.
    nameInput->SetText("");
    nameInput->changed.Add(this, [this](const std::string&) { Check(); });
    priceText->SetText(price);
    priceParent->SetActive(Costs());
    // The first name isn't skipped, not even by a press beside the popup.
    GameUtility::SafeActive(ExitBtn, Tutorial::IsDone());
    if (auto outside = Object()->GetBelow<ClosePopupUtility>(true)) outside->SetEnabled(Tutorial::IsDone());
    Check();
    EventsManager::TellSystem("UsernameWindowOpened");
}
void UIUsernameView::Check() {
    std::string name = NameIn(*nameInput), mistake = Mistake(name);
    // Picks the wording of the note: after one change left is 1 and the first text is used, after
    // none it is 2 and the second one is.
    int left = FREE_CHANGE - Player::Current()->usernameChanges;
    std::string note = Costs() ? "" : Words(left == 1 ? "change_name_1" : "change_name_2", left);
    // An empty field shows no error yet, although outside the tutorial its mistake still keeps the
    // button dimmed.
    bool isWrong = !name.empty() && !mistake.empty();
    errorText->SetText(isWrong ? mistake : Costs() ? Words("w_name_change_require_fee") : "");
    firstNameFreeNoteText->SetText(isWrong ? "" : note);
    // During the tutorial the button stays ready even for a bad name; OnAccept then refuses it
    // with a warning.
    bool ready = mistake.empty() || !Tutorial::IsDone();
    ButtonObj->SetInteractionState(ready, ready ? 1 : 0.5f, mistake);
}

void UIUsernameView::OnAccept() {
    std::string name = NameIn(*nameInput), mistake = Mistake(name);
    nameInput->SetText(name);
    if (!mistake.empty()) return SystemMessages::AddWarningMessage(mistake, true);
    // A yes runs OnAccept from the top, so the name is read and checked again in case it changed
    // while the question was open.
    std::function<void(bool)> again = Bound(this, [this](bool yes) { yes ? OnAccept() : void(); });
    if (Costs() && !CashManager::Agrees({.price = price,
                                         .title = Words("title_confirm_change_profilename"),
                                         .text = Words("desc_confirm_to_change_profilename", price)},
                                        again))
        return;
    auto renamed = [view = Ref(this), name](HandledNetworkResponse& answer) {
        // Runs whether or not the view still exists, since the server has already renamed the
        // player. Only going back depends on the view being the current one.
        TakeName(answer, name);
        if (answer.IsSuccessfull && view && view->IsCurrent()) view->controller->Back();
    };
    Network::HandledRequest()->RequestChangeName(name, Free(renamed));
}
static void ShowName() {
    GameUI::GetWindow<UIWindowProfile>()->OnRefreshUserName();
    auto home = GameUI::Home();
    // Outside the home screen only the profile window is refreshed.
    if (!home) return;
    if (auto panel = home->Object()->GetBelow<UIGamePlayer>(true)) panel->SetUsername(Player::Current()->name);
    if (home->QuickChat()) home->QuickChat()->Refresh();
    if (auto overview = GameUI::GetWindow<UIWindowOverview>()->ViewInstance<UIViewOverview>())
        overview->profileOverview->SetName(Player::Current()->name);
}
void UIUsernameView::TakeName(HandledNetworkResponse& answer, const std::string& name) {
    // When the servers didn't respond, that message is shown as it is; any other failure is
    // reported as a taken name.
    bool isSilent = answer.errorCode == "NO_RESPONSE_FROM_SERVERS";
    if (!answer.IsSuccessfull)
        return SystemMessages::AddWarningMessage(isSilent ? answer.errorMessage() : Words("info_usernameTaken"), true);
    // Must come before the counter goes up. At count 1 the change is free, but after the increment
    // Costs would see 2 and charge 500 for it.
    if (Costs()) CashManager::PayWithCash(price, ResourceType::Gold);
    auto player = Player::Current();
    player->name = name;
    player->usernameChanges++;
    SystemMessages::AddMessage(Words("info_usernameChanged"), true);
    AnalyticsTracking::UsernameChanged();
    // Comes last because it reads the new name from the player.
    ShowName();
}
