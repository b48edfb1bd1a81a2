/*
 * Checks the playback control in a test home: the order of speeds, the pause, the reset on
 * disabling, and a star's whole animation while time stands still.
 */
#include "game/combat/presentation/BattleReplayControls.h"

#include "engine/sound/AudioSource.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/world/TestHome.h"

using BattleReplay::BattleReplayTimeScale, engine::AudioListener;

TEST(BattleReplayControls, ChangeTheSpeedAndPause) {
    TestHome home;
    Ref<BattleReplayTimeScale> control =
        Templates::Make<BattleReplayTimeScale>("ui/parts/Playback", home.hub->PopupParent->Object());
    control->Refresh();
    std::string seen;
    // Five presses go once round the list and end at 1x.
    for (int i = 0; i < 5; i++) {
        control->OnSpeed();
        seen += control->timeScale->Text() + " ";
    }
    EXPECT_EQ(seen, "2x 4x 8x 0.5x 1x ");
    control->OnSpeed();
    // The new scale is applied in OnFrame, so a frame has to pass first.
    home.Wait(0.1f);
    EXPECT_EQ(Time::Scale(), 2);
    control->play->SetOn(false);
    home.Wait(0.1f);
    EXPECT_EQ(Time::Scale(), 0);
    EXPECT_EQ(AudioListener::Volume(), 0);

    // A star that is won shows itself all the same.
    Ref<BattleStarReward> star =
        SceneObject::CopyOf(Database::PrefabsS()->BattleRewardStar, home.hub->PopupParent->Object());
    star->OnShowStarProgress({}, 0, false);
    // The animation takes 0.6 + 0.5 = 1.1 s of real time, even at time scale 0.
    home.Wait(1.2f);
    EXPECT_FALSE(star);

    control->Object()->SetActive(false);
    EXPECT_EQ(Time::Scale(), 1);
    EXPECT_EQ(AudioListener::Volume(), 1);
}
