#include "game/hud/UIWindowNews.h"

FIELDS(UIWindowNews, BASE(UIWindow), isFeedBack)
OPERATIONS(UIWindowNews, OpenWithType)
FIELDS(UINewsView, BASE(UIView), scalerSource, sizeSource, tabs, title)
OPERATIONS(UINewsView, OnToggleSection, OnBack, OnForward, SetViewSize)

void UIWindowNews::OpenWithType(bool feedBack) {
    isFeedBack = feedBack;
    Open();
}
void UINewsView::OnToggleSection(int section) { UNBUILT; }
void UINewsView::OnBack() { UNBUILT; }
void UINewsView::OnForward() { UNBUILT; }
std::string UINewsView::TargetUrl() const { return UNBUILT; }
void UINewsView::SetViewSize() { UNBUILT; }
void UINewsView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UINewsView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
