/*
 * Opens panels for a pending store question and for visible web views, each on a canvas of its
 * own. Update runs in the Completions step and only creates; the panels check their source in
 * OnFrame and destroy themselves when it is gone. Their buttons pass the choice on to Store or
 * WebView, and the panel closes once that state has changed.
 */
#include "engine/ui/ServicePanels.h"

#include "engine/draw/Graphics.h"
#include "engine/platform/Store.h"
#include "engine/platform/WebView.h"
#include "engine/ui/UI.h"

namespace engine {
FIELDS(StoreBox, BASE(Component), titleText, priceText)
OPERATIONS(StoreBox, OnPay, OnCancel, OnFail, OnDefer, OnLose)
FIELDS(WebPage, BASE(Component), addressText, backButton, forwardButton)
OPERATIONS(WebPage, OnBack, OnForward, OnClose)

namespace {
constexpr int inFront = 30000;

// The comma expression adds the step while static objects are initialised; the bool exists just to
// carry that call.
const bool joined = (App::AddStep(FrameStep::Completions,
                                  [] {
                                      if (Graphics::Draws()) ServicePanels::Update();
                                  }),
                     true);

template <class T>
Ptr<T> Open(const char* path) {
    auto canvas = SceneObject::Make(path);
    canvas->Add<CanvasScaler>();
    canvas->Add<Canvas>()->SetSortingOrder(inFront);
    return Templates::Make<T>(path, canvas);
}
}  // namespace

void ServicePanels::Update() {
    // The reference empties when the box is destroyed, which lets the next question open a new
    // one.
    static Ref<StoreBox> box;
    if (Store::Asked() && !box) box = Open<StoreBox>("ui/services/StoreBox");
    static List<Ref<WebPage>> pages;
    // Pages that closed themselves are dropped first, so a view shown again gets a new page.
    pages.RemoveAll([](const Ref<WebPage>& page) { return !page; });
    for (auto* view : WebView::All()) {
        if (!view->IsVisible() || pages.Any([&](const Ref<WebPage>& page) { return page->view.Get() == view; }))
            continue;
        pages.Add(Open<WebPage>("ui/services/WebPage"));
        // Must be set before the page's first OnFrame, which destroys a page without a view.
        pages.Last()->view = view;
    }
}

void StoreBox::OnCreated() {
    auto product = Store::Asked();
    if (!product) return;
    titleText->SetText(product->title);
    priceText->SetText(product->priceText);
}
void StoreBox::OnFrame() {
    // The root is the canvas made in Open, so nothing of the panel stays behind.
    if (!Store::Asked()) Object()->Root()->Destroy();
}
void StoreBox::OnPay() { Store::Answer(StoreAnswer::Pay); }
void StoreBox::OnCancel() { Store::Answer(StoreAnswer::Cancel); }
void StoreBox::OnFail() { Store::Answer(StoreAnswer::Fail); }
void StoreBox::OnDefer() { Store::Answer(StoreAnswer::Defer); }
void StoreBox::OnLose() { Store::Answer(StoreAnswer::Lose); }

void WebPage::OnFrame() {
    if (!view || !view->IsVisible()) return Object()->Root()->Destroy();
    addressText->SetText(view->Address());
    backButton->SetInteractable(view->CanGoBack());
    forwardButton->SetInteractable(view->CanGoForward());
    Ptr<UIRect> rect = Object()->Rect();
    if (view->width <= 0 || view->height <= 0) return rect->Stretch();
    // The view's place is divided by the canvas scale: a width of 640 at scale 2 becomes 320
    // canvas units.
    float scale = rect->GetRootCanvas()->Scale();
    // With anchors and pivot in the lower left corner, x and y can be used as they are.
    rect->SetAnchors({0, 0}, {0, 0});
    rect->SetPivot({0, 0});
    rect->SetAnchoredPosition(Vector2{view->x, view->y} / scale);
    rect->SetSizeDelta(Vector2{view->width, view->height} / scale);
}
void WebPage::OnBack() { view->GoBack(); }
void WebPage::OnForward() { view->GoForward(); }
void WebPage::OnClose() { view->AskToClose(); }
}  // namespace engine
