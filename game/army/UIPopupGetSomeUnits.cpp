#include "game/army/UIPopupGetSomeUnits.h"

FIELDS(UIPopupGetSomeUnits, BASE(UIWindow))
FIELDS(UIGetMoreUnitsView, BASE(UIView), _descriptionText, _buttonText)
OPERATIONS(UIGetMoreUnitsView, OnButtonAccept)

Ptr<UIPopupGetSomeUnits> UIPopupGetSomeUnits::Open(const std::string& buttonText, const std::string& descriptionText,
                                                   std::function<void(bool, bool)> responseCallback) {
    return UNBUILT;
}
void UIPopupGetSomeUnits::Accept() { UNBUILT; }

void UIGetMoreUnitsView::Init(const std::string& buttonText, const std::string& descriptionText) { UNBUILT; }
void UIGetMoreUnitsView::OnButtonAccept() { UNBUILT; }
