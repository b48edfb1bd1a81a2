/*
 * Declares the star that is shown when one is won, and the parts of the replay screen: playback
 * control, clock, resources and user panels. The last two only hold references to their widgets.
 */
#pragma once
#include "game/Game.h"

// A star that flies to its place among the battle's stars.
class BattleStarReward : public Component {
public:
    Ref<UIRect> rectOfStar;
    Ref<Label> textRandom;
    Ref<CanvasGroup> cgStar, cgBlink, cgText;
    // Kept so that a second call can stop the first run.
    Routine _animation;

    void OnShowStarProgress(const Vector3& targetVec, int starIndex, bool isHQ);
    Routine Animate(Vector3 targetVec);
    void OnDestroyStar();
};

namespace BattleReplay {
// Speed, pause and restart of a replay.
class BattleReplayTimeScale : public Component {
public:
    Ref<Toggle> play;
    Ref<Label> timeScale;
    // Grows with each press and is wrapped only in TimeScale(): index 5 gives 5 % 5 = 0, so 1x
    // again.
    int timeScaleIndex = 0;
    // In the order of the presses; it must not be empty, as TimeScale() divides by its count.
    List<float> timeScales{1, 2, 4, 8, 0.5f};

    float TimeScale() const { return timeScales[timeScaleIndex % timeScales.Count()]; }
    void Refresh();
    void OnSpeed();
    void OnReplay();
    void OnDisabled() override;
    void OnFrame() override;
};

class BattleReplayTime : public Component {
public:
    Ref<Label> text;

    void OnFrame() override;
};

class BattleReplayResource : public Component {
public:
    Ref<Label> gold, oil;
};

class BattleReplayUser : public Component {
public:
    Ref<Image> avatar, avatarFrame;
    Ref<SceneObject> clanLayout;
    Ref<Label> clan;
    Ref<Image> clanAvatar;
    Ref<Label> hqLevel, nickname;
};
}  // namespace BattleReplay
