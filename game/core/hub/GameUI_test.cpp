/*
 * Checks how windows are found, made, ordered and closed, on a hub with three windows that have no
 * view. AllWindows holds question, sale and shop in this order, and the expected results rest on
 * it. Opening and closing also move a window among its siblings, which is what the questions about
 * the front window read.
 */
#include "game/core/hub/GameUI.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "game/core/hub/Game.h"
#include "game/ui/windows/UIWindow.h"

namespace {
// Opens and closes as every window does, without a view.
class TestWindow : public UIWindow {
public:
    void Open() override {
        SetIsOpen(true);
        Object()->SetLastSibling();
    }
    void Close() override {
        SetIsOpen(false);
        Object()->SetFirstSibling();
    }
};
class ShopWindow : public TestWindow {};
// A subclass, so that a search for ShopWindow can meet something other than the exact type.
class SaleWindow : public ShopWindow {};
class QuestionPopup : public TestWindow {};

class GameUITest : public ::testing::Test {
protected:
    void SetUp() override {
        hub = SceneObject::Make("hub");
        hub->SetActive(false);
        auto game = hub->Add<Velmo::Game>();
        parent = SceneObject::Make("popups", hub);
        game->PopupParent = parent->Need<UIRect>();
        Velmo::Game::Instance = game;
        question = SceneObject::MakeWith<QuestionPopup>("question", parent);
        question->_hierarchyPriority = 1;
        sale = SceneObject::MakeWith<SaleWindow>("sale", parent);
        shop = SceneObject::MakeWith<ShopWindow>("shop", parent);
        // Asleep when the windows are assigned; the count of three shows that it is taken in all
        // the same.
        shop->Object()->SetActive(false);
        game->AssignWindows();
    }
    TestGround ground;
    SceneObject *hub, *parent;
    Ptr<QuestionPopup> question;
    Ptr<SaleWindow> sale;
    Ptr<ShopWindow> shop;
};
}  // namespace

TEST_F(GameUITest, WindowsAreFoundByTypeInTheOrderOfTheHierarchy) {
    EXPECT_EQ(GameUI::AllWindows.Count(), 3);
    // The sale is a ShopWindow too and stands before the shop, so it is found first.
    EXPECT_EQ(GameUI::GetWindow<ShopWindow>(), sale);
    EXPECT_EQ(GameUI::OpenWindow<QuestionPopup>(), question);
    EXPECT_TRUE(question->isOpen());
    EXPECT_FALSE(GameUI::IsAnyWindowOpened());
    EXPECT_TRUE(GameUI::IsAnyWindowOpen());
    shop->Open();
    sale->Open();
    EXPECT_EQ(GameUI::LastWindowOpened(), sale);
    EXPECT_EQ(GameUI::GetCurrentOpenWindow(), question);
    sale->IsClosing = true;
    // Three are open and one of them is closing, which leaves 2.
    EXPECT_EQ(GameUI::GetCurrentActiveWindows(), 2);
}

TEST_F(GameUITest, AMissingWindowIsMade) {
    class NewsWindow : public TestWindow {};
    shop->Open();
    auto news = GameUI::GetWindow<NewsWindow>();
    ASSERT_TRUE(news);
    // The made window was added to AllWindows, so asking again must not make a second.
    EXPECT_EQ(GameUI::GetWindow<NewsWindow>(), news);
    // A made window becomes the first child, so the shop stays last and in front.
    EXPECT_EQ(GameUI::GetCurrentActiveWindow(), shop);
    GameUI::AllWindows.Clear();  // as before the hub's first frame: one from content may still come
    class LateWindow : public TestWindow {};
    EXPECT_FALSE(GameUI::GetWindow<LateWindow>());
}

TEST_F(GameUITest, TheLastChildIsInFront) {
    EXPECT_EQ(GameUI::GetCurrentActiveWindow(), nullptr);
    shop->Open();
    question->Open();
    EXPECT_EQ(GameUI::GetCurrentActiveWindow(), question);
    EXPECT_EQ(GameUI::GetBackActiveWindow(), shop);
    question->Close();
    EXPECT_EQ(GameUI::GetCurrentActiveWindow(), shop);
    // The closed question went to the first place, so the sale now stands behind the shop, and it
    // is closed.
    EXPECT_EQ(GameUI::GetBackActiveWindow(), nullptr);
}

TEST_F(GameUITest, ManyWindowsCloseAtOnce) {
    for (Ptr<UIWindow> window : {(Ptr<UIWindow>)question, (Ptr<UIWindow>)sale, (Ptr<UIWindow>)shop}) window->Open();
    GameUI::CloseAllExceptThis(sale);
    EXPECT_TRUE(sale->isOpen() && !shop->isOpen() && !question->isOpen());
    question->Open();
    GameUI::CloseAllPopups();
    EXPECT_TRUE(sale->isOpen() && !question->isOpen());
    GameUI::CloseAllWindows();
    EXPECT_FALSE(GameUI::IsAnyWindowOpen());
}
