/*
 * Checks that the store box and the web page open on demand, show the right text and vanish once
 * answered or hidden.
 */
#include "engine/ui/ServicePanels.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "engine/input/Input.h"
#include "engine/platform/Store.h"
#include "engine/platform/WebView.h"
#include "engine/ui/UI.h"

using namespace engine;

TEST(ServicePanels, AnswerForTheStoreAndShowPages) {
    TestGround ground;
    Store::Forget();
    Store::SetPrice("gold", "A pile of gold", "19.99");
    Store::Register("gold", ProductKind::Consumable);
    Store::Start();
    App::Step();
    int bought = 0;
    // The count is nonzero after the increment, so complete becomes true.
    int listener = Store::purchased.Add([&](StorePurchase& purchase) { purchase.complete = ++bought; });
    Store::Purchase("gold");
    // Called directly, because the frame step does so only where graphics draw.
    ServicePanels::Update();
    App::Step();
    auto box = SceneObject::FindAny<StoreBox>();
    ASSERT_TRUE(box);
    EXPECT_EQ(box->priceText->Text(), "$19.99");
    Finger().Tap(box->Object()->FindBelow("payButton")->Rect()->ScreenPosition());
    App::Step();
    EXPECT_EQ(bought, 1);
    // The tap answered the store, and the box then removed itself in its own OnFrame.
    EXPECT_FALSE(SceneObject::FindAny<StoreBox>());

    auto view = New<WebView>();
    view->Load("https://example.org/rules");
    view->width = 640, view->height = 360;
    view->Show();
    ServicePanels::Update();
    App::Step();
    auto page = SceneObject::FindAny<WebPage>();
    ASSERT_TRUE(page);
    EXPECT_EQ(page->addressText->Text(), "https://example.org/rules");
    view->Hide();
    App::Step();
    EXPECT_FALSE(SceneObject::FindAny<WebPage>());

    // The listener holds a reference to the local bought, so it must go before the test returns.
    Store::purchased.Remove(listener);
    Store::Forget();
}
