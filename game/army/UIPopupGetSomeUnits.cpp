/*
 * Opens a window with two texts and reports back once when the player accepts.
 */
#include "game/army/UIPopupGetSomeUnits.h"

FIELDS(UIPopupGetSomeUnits, BASE(UIWindow))
FIELDS(UIGetMoreUnitsView, BASE(UIView), _descriptionText, _buttonText)
OPERATIONS(UIGetMoreUnitsView, OnButtonAccept)

Ptr<UIPopupGetSomeUnits> UIPopupGetSomeUnits::Open(const std::string& buttonText, const std::string& descriptionText,
                                                   std::function<void(bool, bool)> responseCallback) {
    Open();
    callback = std::move(responseCallback);
    // The view is looked up only after Open, and the texts are skipped if there is none.
    if (auto shown = ViewInstance<UIGetMoreUnitsView>()) shown->Init(buttonText, descriptionText);
    return this;
}
void UIPopupGetSomeUnits::Accept() {
    // The callback is taken out before the window closes and runs last. So it can't be called
    // twice, and it may open this window again with a new one.
    auto accepted = std::exchange(callback, {});
    Back();
    if (accepted) accepted(true, true);  // it may lead elsewhere
}

void UIGetMoreUnitsView::Init(const std::string& buttonText, const std::string& descriptionText) {
    _buttonText->SetKey(buttonText);
    _descriptionText->SetKey(descriptionText);
}
void UIGetMoreUnitsView::OnButtonAccept() { As<UIPopupGetSomeUnits>(controller)->Accept(); }
