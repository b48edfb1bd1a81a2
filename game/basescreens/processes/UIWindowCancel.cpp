#include "game/basescreens/processes/UIWindowCancel.h"

FIELDS(UIWindowCancel, BASE(UIWindow))
FIELDS(UICancelProcessView, BASE(UIView), _textDescription)
OPERATIONS(UICancelProcessView, CancelProcess)

void UIWindowCancel::Open(const std::string& processID) { UNBUILT; }
void UIWindowCancel::CancelProcess() { UNBUILT; }
void UIWindowCancel::OnCancelled(HandledNetworkResponse& response) { UNBUILT; }

void UICancelProcessView::CancelProcess() { UNBUILT; }
