/*
 * Plays the gift screen with a finger, and checks in a saved picture that its plate stands out
 * from the background.
 */
#include "engine/ui/samples/DailyGiftView.h"

#include <gtest/gtest.h>

#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/ui/ScreenPicture.h"

using namespace engine;

TEST(DailyGift, IsClaimedOnceAndThenClosed) {
    Graphics::Resize(1920, 1080);
    auto canvas = SceneObject::MakeWith<Canvas>("Canvas")->Object();
    Ref<DailyGiftView> view = Templates::Make<DailyGiftView>("ui/samples/DailyGift", canvas);
    App::Step();
    Finger finger;
    finger.Tap(view->claimButton->Rect()->ScreenPosition());
    // The first tap made the button refuse input, so claimed stays at 100 and doesn't become 200.
    finger.Tap(view->claimButton->Rect()->ScreenPosition());
    EXPECT_EQ(view->claimed, 100);
    finger.Tap(view->laterButton->Rect()->ScreenPosition());
    EXPECT_FALSE(view);
    App::Reset();
}

TEST(DailyGift, CanBeSeen) {
    for (auto& file : ScreenPicture::Save("ui/samples/DailyGift", {"960x540"})) {
        Bitmap picture = Bitmap::Load(file);
        // Both points lie at half the height of 540; the plate is read at x = 265, left of the
        // middle.
        const uint8_t *land = picture.At(20, 270), *plate = picture.At(480 - 215, 270);
        EXPECT_GT(int(land[1]), int(plate[1]) + 60) << file;
    }
}
