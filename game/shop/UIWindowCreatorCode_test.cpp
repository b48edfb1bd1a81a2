/*
 * Runs the creator code window in a test scene with prepared server answers. SetUp starts the
 * window with two callbacks that write to TestGround, so a test can read in Told what the window
 * reported. Each test first sets the answer or refusal, then types a code, presses the button and
 * checks the view or the report.
 */
#include "game/shop/UIWindowCreatorCode.h"

#include "game/core/time/TimeHelper.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

namespace {
class CreatorCodeTest : public testing::Test {
protected:
    void SetUp() override {
        scene.Window<UIWindowCreatorCode>()->Initialize(
            [](bool applied, bool expired, const std::string& code) {
                TestGround::Tell(Format("{0} {1} {2}", applied, expired, code));
            },
            TestGround::Teller("left"));
        scene.Wait();
        view = scene.Window<UIWindowCreatorCode>()->ViewInstance<UICreatorCodeView>();
        TestGround::Told();
    }
    void Enter(const std::string& code) {
        view->_inputCode->SetText(code);
        scene.Tap(view->_btnEnterCode);
        scene.Wait();
    }
    InterfaceScene scene;
    Ref<UICreatorCodeView> view;
};
}  // namespace

TEST_F(CreatorCodeTest, AnAcceptedCodeIsShownAndReported) {
    // The extra 5000 ms keep the time left above three full days while the test runs; with exactly
    // three it would soon fall below.
    scene.Answers("AddCreatorCode",
                  Json::Object("code", "MIRA", "expiredTime", TimeHelper::GameTimestamp() + 3 * 86400'000 + 5000));
    Enter("mira");
    EXPECT_EQ(scene.Asked("AddCreatorCode")["code"].Text(), "mira");
    EXPECT_FALSE(view->_objEnterCodeHolder->IsActive());
    EXPECT_EQ(view->_txtNoteAppliedCode->Text(), "The code counts for 3 days.");
    scene.Wait(0.6f);
    scene.Tap(scene.Find<UIGameButton>("finish"));
    // The report carries the code as the server wrote it, MIRA, and not mira as typed.
    EXPECT_TRUE(Contains(TestGround::Told(), "True False MIRA"));
}

TEST_F(CreatorCodeTest, ARefusedCodeCanBeMended) {
    scene.Refuses("AddCreatorCode", "NOT_FOUND");
    // Blanks alone are stopped in the window, so no request goes out.
    Enter("  ");
    EXPECT_TRUE(scene.Asked("AddCreatorCode").IsNone());
    EXPECT_EQ(view->_txtErr->Text(), "Enter a code first.");
    Enter("mirra");
    EXPECT_EQ(view->_txtErr->Text(), Words("NOT_FOUND"));
    EXPECT_FALSE(view->_btnEnterCode->IsInteractable());
    view->_inputCode->SetText("mir");
    EXPECT_FALSE(view->errObject->IsActive());
}

TEST_F(CreatorCodeTest, AnAnswerMayComeAfterTheWindow) {
    scene.Answers("AddCreatorCode", Json::Object("code", "MIRA"));
    // Enter isn't used here because it waits: the view has to be gone before the answer comes.
    view->_inputCode->SetText("mira");
    scene.Tap(view->_btnEnterCode);
    scene.Window<UIWindowCreatorCode>()->Close();
    view->Object()->Destroy();
    scene.Wait();
    EXPECT_TRUE(Contains(TestGround::Told(), "left"));
}
