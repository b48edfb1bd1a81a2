/*
 * Lets the player name a saved layout and pick its headquarters level. The window opens itself,
 * then hands the view the limits and a callback that closes the window before passing the result
 * on. Each change of the text is judged by Fault, and each press of minus or plus goes through
 * Step. Nothing is reported until the view is left through Back, which sends name and level
 * together if the name will do.
 */
#include "game/basescreens/layouts/UIWindowLayoutEnterInfo.h"

#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/hud/HoveringInfos.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowLayoutEnterInfo, BASE(UIWindow))
FIELDS(UILayoutEnterInfoView, BASE(UIView), _iconQuestion, _inputCode, errObject, _txtErr, _btnEnterCode, _btnMinus,
       _btnPlus, _hqLevel, _secondTitle)
OPERATIONS(UILayoutEnterInfoView, OnBtnEnterClicked, OnBtnFinishEnterCodeClicked, Minus, Plus, OnInfoClick)

static constexpr int LongestName = 20;

void UIWindowLayoutEnterInfo::Initialize(bool isActiveLayout, const List<Shared<WorldBuilderData>>& builderDatas,
                                         int minLevel, int hqLevel, int maxHqLevel,
                                         std::function<void(std::string, int)> doneCallback) {
    this->doneCallback = std::move(doneCallback);
    Open();
    // Runs when the view is left with a valid name. The window is closed first, so the caller's
    // callback can open another one without this one on top.
    auto done = [this](std::string name, int level) {
        Close();
        if (this->doneCallback) this->doneCallback(name, level);
    };
    // The view is asked for only after Open, and without one the limits and the callback go
    // nowhere.
    if (auto view = ViewInstance<UILayoutEnterInfoView>())
        view->Initialize(isActiveLayout, builderDatas, minLevel, hqLevel, maxHqLevel, Bound(this, done));
}

static void Allow(Ptr<UIGameButton> step, bool allowed) {
    if (step) step->SetInteractionState(allowed, allowed ? 1 : 0.5f);
}
static void ShowLevel(UILayoutEnterInfoView& view) {
    GameUtility::SafeText(view._hqLevel, Words("hq_levels", view.currentHqLevel));
    // Each button is barred at its own end of the range. With limits 3 and 8, level 3 bars minus
    // and level 8 bars plus; with equal limits both are barred.
    Allow(view._btnMinus, view.minHqLevel < view.currentHqLevel);
    Allow(view._btnPlus, view.currentHqLevel < view.maxHqLevel);
}
static void ShowError(UILayoutEnterInfoView& view, const std::string& error) {
    GameUtility::SafeText(view._txtErr, error);
    GameUtility::SafeActive(view.errObject, !error.empty());
    // The confirm button follows the error: it can be pressed only while there is none.
    if (view._btnEnterCode) view._btnEnterCode->SetInteractionState(error.empty(), error.empty() ? 1 : 0.5f);
}
void UILayoutEnterInfoView::Initialize(bool isActiveLayout, const List<Shared<WorldBuilderData>>& builderDatas,
                                       int minLevel, int hqLevel, int maxHqLevel,
                                       std::function<void(std::string, int)> doneCallback) {
    this->isActiveLayout = isActiveLayout;
    this->builderDatas = builderDatas;
    minHqLevel = minLevel;
    currentHqLevel = hqLevel;
    this->maxHqLevel = maxHqLevel;
    _doneCallback = std::move(doneCallback);
    _inputCode->SetText("");
    // Added after the field is cleared, so the clearing itself isn't judged as an empty name.
    _inputCode->changed.Add(this, &UILayoutEnterInfoView::OnBtnEnterClicked);
    ShowError(*this, "");
    // Must come after ShowError, which enables the button when there is no error. The name is
    // still empty here, so the button is barred without showing a message yet.
    if (_btnEnterCode) _btnEnterCode->SetInteractionState(false, 0.5f);
    GameUtility::SafeText(_secondTitle, Words("layout_name_input_desc", LongestName));
    ShowLevel(*this);
}
// What is wrong with a name; empty when it will do.
static std::string Fault(const std::string& name) {
    // Spaces alone count as no name.
    if (Trim(name).empty()) return Words("layout_input_name_error");
    // The limit applies to the text as typed, with outer spaces included: 20 passes, 21 doesn't.
    return Length16(name) > LongestName ? Words("layout_max_char_amount", LongestName) : "";
}
void UILayoutEnterInfoView::OnBtnEnterClicked() { ShowError(*this, Fault(_inputCode->Text())); }
static void Step(UILayoutEnterInfoView& view, int by) {
    // The level of the active layout is fixed, so a press only explains this and leaves the level
    // as it was.
    if (view.isActiveLayout) return SystemMessages::AddWarningMessage(Words("layout_active_can_not_change_hq_level"));
    // Keeps the level within the limits even if a press arrives at the end of the range: 8 + 1
    // with a maximum of 8 stays 8.
    view.currentHqLevel = Clamp(view.currentHqLevel + by, view.minHqLevel, view.maxHqLevel);
    ShowLevel(view);
}
void UILayoutEnterInfoView::Minus() { Step(*this, -1); }
void UILayoutEnterInfoView::Plus() { Step(*this, 1); }
void UILayoutEnterInfoView::OnInfoClick() {
    auto popup = HoveringPopups::BasicInfoAlt();
    if (!popup || !_iconQuestion) return;
    Vector2 at = _iconQuestion->ScreenPosition();
    popup->Init("", Words("layout_setup_hq_require_desc"))->Open({at.x, at.y, 0}, PivotPosition::topLeft, true, false);
}
void UILayoutEnterInfoView::Back() {
    // Callback, name and level are copied before the base leaves the view, so the report below
    // doesn't depend on the view's state after that.
    auto done = _doneCallback;
    std::string name = _inputCode->Text();
    int level = currentHqLevel;
    UIView::Back();
    if (done && Fault(name).empty()) done(name, level);  // leaving without a name changes nothing
}
