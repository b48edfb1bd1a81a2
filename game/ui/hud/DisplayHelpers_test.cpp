/*
 * Plays through a sample screen on a test home and checks how its widgets respond: the picture
 * square, item tiles, reward bars, lights, the progress cover and the indicator at the screen's
 * edge. The fixture puts the sample under PopupParent before each test and waits, so that the
 * widgets can be found by name. Tests act through the finger, taps or direct calls, and let time
 * pass with home.Wait where a result needs it.
 */
#include "game/ui/hud/DisplayHelpers.h"

#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/events/kinds/UIPopupGatherEvent.h"
#include "game/events/live/EventDataModels.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/GenericInventory.h"
#include "game/hud/HomeUI.h"
#include "game/ui/effects/ScreenEdge.h"
#include "game/ui/effects/WidgetEffects.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/FillBars.h"
#include "game/ui/widgets/ProgressBarWithReward.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIUtils.h"
#include "game/world/TestHome.h"

namespace {
// The kit's sample of what stands around widgets.
class DisplayTest : public testing::Test {
protected:
    void SetUp() override {
        engine::Templates::Make("ui/samples/Effects", home.root->FindBelow("PopupParent"));
        home.Wait();
    }
    TestHome home;
    engine::Finger finger;
};
}  // namespace

TEST_F(DisplayTest, ASquareOverAPictureMovesAndGrowsWithinIt) {
    auto grid = home.Find<AvatarGridCenter>("grid")->Object()->Rect();
    auto picture = grid->ParentRect();
    // Drags from the middle of the named widget by the given way, then waits before the layout is
    // read.
    auto drag = [&](const char* handle, Vector2 way) {
        auto rect = home.Find<UIRect>(handle);
        Vector2 from = rect->LocalToScreen(rect->Area().Center());
        finger.Drag(from, from + way);
        home.Wait();
    };
    // The right edge before the pull. The left handle must make the square larger without moving
    // it.
    float right = grid->AnchoredPosition().x + grid->Width() / 2;
    drag("handleLeft", {-90, 0});
    EXPECT_GT(grid->Width(), 260);
    EXPECT_EQ(grid->Width(), grid->Height());
    EXPECT_NEAR(grid->AnchoredPosition().x + grid->Width() / 2, right, 0.5f) << "the edge across stays";
    // The pull is far longer than the square is high, so the side has to stop at 0 and not turn
    // negative.
    drag("handleTop", {0, -900});
    EXPECT_EQ(grid->Width(), 0);
    // Even from a side of 0 the square can be pulled open again, down to the lower border of the
    // picture and no further.
    drag("handleBottom", {0, -900});
    EXPECT_NEAR(grid->AnchoredPosition().y - grid->Height() / 2, -picture->Height() / 2, 0.5f);
    drag("handleTop", {0, 150});
    Vector2 before = grid->AnchoredPosition();
    drag("grid", {70, 50});
    EXPECT_GT(grid->AnchoredPosition().x, before.x);
    // A step that would leave the picture isn't carried out, so the square must still lie within
    // the right border.
    drag("grid", {2000, 0});
    EXPECT_LE(grid->AnchoredPosition().x + grid->Width() / 2, picture->Width() / 2);
}

TEST_F(DisplayTest, ATileSaysWhatItsItemIs) {
    auto tile = home.Find<InventoryItemVisual>("goods");
    auto filler = tile->Object()->Add<InventoryItemDisplayComponent>();
    filler->inventoryVisual = tile;
    // Joins the texts of the labels below the tile, each followed by a space. "15m x3 " is thus a
    // time above the picture and an amount below it.
    auto shown = [&](const char* id, int amount, int level = 0) {
        filler->Initialize(Managers::Collection()->GetItemDataById(id), amount, "", false, level);
        std::string text;
        for (auto* label : tile->Object()->GetAllBelow<Label>()) text += label->Text() + " ";
        return text;
    };
    EXPECT_EQ(shown("1022", 3), "15m x3 ");
    EXPECT_EQ(shown("92", 2), "x2 ");
    // This item shows its level of 4 and leaves out the amount of 1.
    EXPECT_EQ(shown("50101", 1, 4), "4 ");
    EXPECT_EQ(shown("21003", 1), "");
}

TEST_F(DisplayTest, ALevelIsCollectedOnceAndLetsTheNextMarkGlow) {
    auto first = home.Find<ProgressBarWithReward>("first"), second = home.Find<ProgressBarWithReward>("second");
    first->nextBar = second;
    // Each level requires 500, so a value of 500 has reached it and 120 hasn't.
    auto level = [](int number, int value) {
        auto reward = New<HolidayEventReward>();
        reward->level = number, reward->requirement = 500, reward->value = value;
        return reward;
    };
    auto set = [&](Ptr<ProgressBarWithReward> bar, int number, int value, bool last) {
        bar->OnInit(level(number, value), number == 1, last, nullptr, value < 500, false, false,
                    ProgressStyleType::Blue, "120/500");
    };
    set(second, 2, 120, true);
    set(first, 1, 500, false);
    EXPECT_TRUE(first->collectButton->IsActive());
    EXPECT_FALSE(first->left_node->IsActive());
    EXPECT_TRUE(second->left_node->glowBackground->IsActive());
    EXPECT_EQ(second->textProgress->Text(), "120/500");
    EXPECT_FALSE(second->collectButton->IsActive());
    // The answer has to be set before the tap that sends the claim. After the refusal the button
    // must remain, and only the claim that is answered may show the level as collected and put out
    // the glow on the next bar.
    home.Refuses("/ClaimReward", "NOT_FOUND");
    home.Tap(first->collectButton->Get<UIGameButton>());
    home.Wait();
    EXPECT_TRUE(first->collectButton->IsActive()) << "it can be tried again";
    home.Answers("/ClaimReward", Json::Object());
    home.Tap(first->collectButton->Get<UIGameButton>());
    home.Wait();
    // The request must name the level of the bar that was tapped.
    EXPECT_EQ(home.Asked("/ClaimReward")["level"].Int(), 1);
    EXPECT_TRUE(first->holderCollected->IsActive());
    EXPECT_FALSE(second->left_node->glowBackground->IsActive());
}

TEST_F(DisplayTest, LightsLieOverTheWidgetThatTheyStandIn) {
    auto gleam = home.Find<UIGlowUtil>("gleam");
    EXPECT_EQ(gleam->_borderShine->Size(), Vector2(184, 138));
    auto frame = home.Find<UIElementGoldOutline>("frame");
    frame->OnManageFrame(false);
    home.Wait();
    EXPECT_EQ(frame->OutlineTop->LocalScale().x, 0);
    home.Wait(2);
    // A set holds equal numbers once, so four entries mean that no two sparkles share an x.
    std::set<float> places;
    for (auto name : {"sparkle1", "sparkle2", "sparkle3", "sparkle4"})
        places.insert(home.Find<Image>(name)->Rect()->AnchoredPosition().x);
    EXPECT_EQ(places.size(), 4u);
}

TEST_F(DisplayTest, WhatTakesItsTimeIsFollowedByWhatCameOfIt) {
    auto cover = home.Find<UIUtilsProgressOverlay>("working");
    // With a duration of one second, nothing may be told after 0.9 seconds, and the callback must
    // have run by 1.9. The text "500$" is expected to appear as "500".
    cover->StartProgress(
        nullptr, 1, [&] { home.Tell("opened"); }, "Opening", "500$");
    EXPECT_EQ(cover->Info->Text(), "500");
    home.Wait(0.9f);
    EXPECT_EQ(home.Told(), "");
    home.Wait(1);
    EXPECT_EQ(home.Told(), "opened");
    // Both infos are asked for at once, two seconds each, and must follow one another: b takes
    // over after two seconds, and the cover is gone after four.
    for (auto name : {"a", "b"}) cover->ShowInfo(nullptr, name, 2);
    EXPECT_EQ(cover->Title->Text(), "a");
    home.Wait(2);
    EXPECT_EQ(cover->Title->Text(), "b");
    home.Wait(2);
    EXPECT_FALSE(cover->Object()->IsActive());
    // A cover that has hidden itself must come back at full alpha, even for an info with a time of
    // 0.
    cover->ShowInfo(nullptr, "c", 0);
    home.Wait(0.1f);
    EXPECT_EQ(cover->Get<CanvasGroup>()->Alpha(), 1);
}

TEST_F(DisplayTest, TheEdgeGlowsTowardWhatIsOutOfView) {
    auto glow = HudManager::Instance->Home->newsEdgeIndicator;
    auto camera = home.hub->MainCamera();
    // Moves the target and not the camera. An empty place puts it 50 straight ahead, in the middle
    // of the view.
    auto lookFrom = [&](const Vector3& place) {
        glow->targetWorldPosition = camera->Object()->Position() + camera->Object()->Forward() * 50 + place;
        home.Wait(0.1f);
    };
    lookFrom({});
    // Alpha is 0 here because the indicator hasn't been switched on, and in the next check because
    // the target is in view.
    EXPECT_EQ(glow->holderCanvas->Alpha(), 0);
    glow->OnManageIndicator(true);
    lookFrom({});
    EXPECT_EQ(glow->holderCanvas->Alpha(), 0);
    // Going 300 to the right against 50 ahead puts the target well outside the view, so x has to
    // stand at its limit of 1.
    lookFrom(camera->Object()->Right() * 300);
    EXPECT_EQ(glow->holderCanvas->Alpha(), 1);
    EXPECT_EQ(glow->onScreenPos.x, 1);
    float middle = glow->transGlow->Rect()->ScreenPosition().x;
    EXPECT_NEAR(middle, 1920, 40) << "the light stands where the edge is";
    glow->OnManageIndicator(false);
    home.Wait(0.1f);
    EXPECT_EQ(glow->holderCanvas->Alpha(), 0);
}
