/*
 * Checks that a mission's text is told in three pages, one per tap, and that the two callbacks
 * then run once each, first done and then closed.
 */
#include <gtest/gtest.h>

#include "game/tutorial/dialogue/UIWindowDialogueMsg.h"
#include "game/ui/InterfaceScene.h"

TEST(DialogueMsg, TellsWholeWordsPageByPageAndEndsOnce) {
    InterfaceScene scene;
    auto window = scene.Window<UIWindowDialogueMsg>();
    List<std::string> told;
    window->Initialize(
        "They have  a crane. " + std::string(140, 'x') + " We want it.", 1, [&] { told.Add("done"); },
        [&] { told.Add("closed"); });
    auto view = window->ViewInstance<UIDialogueView>();
    // Three taps suffice; the bound of six ends the loop if the window stays open.
    for (int taps = 0; taps < 6 && window->isOpen(); taps++) {
        told.Add(view->txtDescriptions->Text().substr(0, 7));
        scene.Wait(0.6f);
        scene.Tap(view);
    }
    EXPECT_EQ(Join(", ", told), "They ha, xxxxxxx, We want, done, closed");
    EXPECT_FALSE(window->isOpen());
}
