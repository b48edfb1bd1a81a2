// The sample screen of docs/first-screen.md.
#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/ui/ScreenPicture.h"
#include "engine/ui/UI.h"

using namespace engine;

namespace {
class GiftDay : public Component {
public:
    Ref<Label> dayText, amountText;
    void Show(int day, int amount) {
        dayText->SetText(Format("Day {0}", day));
        amountText->SetText(amount);
    }
};

class DailyGiftView : public Component {
public:
    Ref<Label> titleText, infoText;
    Ref<GiftDay> dayTemplate;
    Ref<Button> claimButton, laterButton;
    int claimed = 0;

    void OnCreated() override {
        for (int day = 1; day <= 5; day++)
            SceneObject::CopyOf(dayTemplate.Get(), dayTemplate->Object()->Parent())->Show(day, day * 100);
        // One pass shows the five copies and hides the template they were made from, which stays
        // among the children.
        for (auto* day : dayTemplate->Object()->Parent()->Children()) day->SetActive(day != dayTemplate->Object());
    }
    void OnClaim() {
        claimed += 100;
        claimButton->SetInteractable(false);
        infoText->SetText("See you tomorrow!");
    }
    void OnLater() { Object()->Destroy(); }
};
}  // namespace
FIELDS(GiftDay, BASE(Component), dayText, amountText)
FIELDS(DailyGiftView, BASE(Component), titleText, infoText, dayTemplate, claimButton, laterButton)
OPERATIONS(DailyGiftView, OnClaim, OnLater)

TEST(DailyGift, IsClaimedOnceAndThenClosed) {
    Graphics::Resize(1920, 1080);
    auto* canvas = SceneObject::MakeWith<Canvas>("Canvas")->Object();
    Ref<DailyGiftView> view = Templates::Make<DailyGiftView>("ui/samples/DailyGift", canvas);
    App::Step();
    Finger finger;
    finger.Tap(view->claimButton->Rect()->ScreenPosition());
    // The second tap meets a button that OnClaim has made not interactable, so the sum must stay
    // at 100 instead of reaching 200.
    finger.Tap(view->claimButton->Rect()->ScreenPosition());
    EXPECT_EQ(view->claimed, 100);
    finger.Tap(view->laterButton->Rect()->ScreenPosition());
    // OnLater destroys the view's object, and the reference must then test as empty.
    EXPECT_FALSE(view);
    App::Reset();
}

TEST(DailyGift, CanBeSeen) {
    for (auto& file : SaveScreenPictures("ui/samples/DailyGift", {"960x540"})) {
        Bitmap picture = Bitmap::Load(file);
        // Both pixels are at half the height of 540. One is near the left side, the other 215 left
        // of the middle (x = 265), where the plate is expected. The second channel of the land
        // must be more than 60 brighter, so a picture of one even color fails.
        const uint8_t *land = picture.At(20, 270), *plate = picture.At(480 - 215, 270);
        EXPECT_GT(int(land[1]), int(plate[1]) + 60) << file;
    }
}
