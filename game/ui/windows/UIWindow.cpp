#include "game/ui/windows/UIWindow.h"

FIELDS(UIView, BASE(Component), _content, _canvasGroup, _canvas, _transitionUI)
OPERATIONS(UIView, Back)
FIELDS(TransitionUI, BASE(Component), _content, _canvasGroup)
FIELDS(UIWindow, BASE(BaseBehaviour), _forceCloseOnBack, _useBackgroundTint, _hierarchyPriority, _showResouceBar,
       _overrideTitle, titleText, levelText, _addressables, _preLoadrefab, AddressablePath, viewAssetPath)
OPERATIONS(UIWindow, Open, Back, Close)

void UIView::OnLoaded(UIWindow* window) { controller = window; }
void UIView::OnOpen() { UNBUILT; }
void UIView::OnClose() { UNBUILT; }
void UIView::Back() { UNBUILT; }
void UIView::Animate(bool active, std::function<void()> onComplete) { UNBUILT; }

void TransitionUI::InitDefault(SceneObject* content, CanvasGroup* canvasGroup) { UNBUILT; }
void TransitionUI::Show(std::function<void()> onComplete) { UNBUILT; }
void TransitionUI::Hide(std::function<void()> onComplete) { UNBUILT; }

bool UIWindow::ShowResourceBar() const { return UNBUILT; }
void UIWindow::Open() { UNBUILT; }
void UIWindow::Back() { GoBack(); }
bool UIWindow::GoBack() { return UNBUILT; }
void UIWindow::Close() { UNBUILT; }
void UIWindow::OverrideSortingOrder(int order) { UNBUILT; }
void UIWindow::GoTo(UIWindow* nextWindow, UIWindow* fallbackWindow, std::function<void()> customAction,
                    std::function<void()> fallbackAction) {
    UNBUILT;
}
UIWindow* UIWindow::SetFallbackWindow(UIWindow* window) {
    fallbackWindow = window;
    return this;
}
void UIWindow::SetSortingOrder() { UNBUILT; }
void UIWindow::SoftStateToggle(bool state) { UNBUILT; }
bool UIWindow::ThisIsFamilyWindow() const { return UNBUILT; }
void UIWindow::PlayOpenSound() { UNBUILT; }
void UIWindow::PlayCloseSound() { UNBUILT; }
bool UIWindow::PurchasePrecheck(int price, std::function<void(bool)> retryCallback, ResourceType resource,
                                bool closeAfterSuccess) {
    return UNBUILT;
}
bool UIWindow::PurchasePrecheck(int price, std::function<void()> retryCallback, ResourceType resource,
                                bool closeAfterSuccess) {
    return UNBUILT;
}
void UIWindow::DisableRenderersStatic() { UNBUILT; }
void UIWindow::Set() { UNBUILT; }
void UIWindow::WhenViewIsThere(std::function<void()> next) { UNBUILT; }
