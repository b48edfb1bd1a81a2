/*
 * Runs one confirmation window through four questions in a row: a text for gold, an amount for a
 * store price, a free one, and one that leads to the armory. After each opening it compares the
 * visible rows with the expected form, then taps a button. The answers collect in one string,
 * which proves their order and that none comes twice.
 */
#include "game/shop/UIWindowConfirmPurchase.h"

#include <gtest/gtest.h>

#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"

// One window asks for all: what an earlier question left mustn't be seen in the next one, and each is answered once.
TEST(ConfirmPurchase, AsksEachQuestionInItsOwnForm) {
    InterfaceScene scene;
    std::string answers;
    auto note = [&](const char* question) {
        return [&answers, question](bool yes) { answers += std::string(question) + (yes ? " yes, " : " no, "); };
    };
    auto window = scene.Window<UIWindowConfirmPurchase>();
    // Joins only the active rows, so a row left over from an earlier question would show up in the
    // result.
    auto shown = [&] {
        scene.Wait();
        auto view = window->ViewInstance<UIConfirmPurchaseView>();
        std::string rows;
        if (view->_receiveResource->Object()->IsActive()) rows += view->_receiveResource->_txtValue->Text();
        if (view->_costResource->Object()->IsActive()) rows += " for " + view->_costResource->_txtValue->Text();
        if (view->_noCostResource->IsActive()) rows += " for free";
        if (view->_goToArmory->IsActive()) rows += " in the armory";
        return rows;
    };
    auto answer = [&](const char* button) { scene.Tap(scene.Find<UIGameButton>(button)); };

    window->TryOpenNoneIAP("buy", "", ResourceText{ResourceType::Shields, "8 HOURS"}, {ResourceType::Gold, 1500},
                           note("shield"));
    EXPECT_EQ(shown(), "8 HOURS for 1,500");
    answer("accept");
    window->TryOpen("buy", "", {ResourceType::Gold, 500}, {ResourceType::Gold, "sapphires_1", "€4.99"},
                    note("sapphires"));
    EXPECT_EQ(shown(), "500 for €4.99");
    answer("decline");
    // The empty cost makes it free. The callback asks the next question while this one is still
    // being answered, so the window has to reopen and stay.
    window->TryOpenNoneIAP("stop", "", ResourceAmount{ResourceType::Flowers, 12}, {}, [&](bool) {
        window->TryOpenGoToArmory("more", "", {ResourceType::Cash, 0}, note("armory"));
    });
    EXPECT_EQ(shown(), "12 for free");
    answer("accept");  // leads to the next question
    // Zero cash hides the received row, so the string begins with the space of the armory part.
    EXPECT_EQ(shown(), " in the armory");
    answer("decline");
    scene.Wait();
    EXPECT_FALSE(window->isOpen());
    // The third question makes no note of its own, so three answers stand for four questions.
    EXPECT_EQ(answers, "shield yes, sapphires no, armory no, ");
}
