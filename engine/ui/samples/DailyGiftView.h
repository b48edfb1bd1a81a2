/*
 * Declares a screen that counts what was claimed and destroys its own object on "later", and the
 * row it copies for each day.
 */
#pragma once
#include "engine/Engine.h"
#include "engine/ui/UI.h"

namespace engine {
// Named early because the screen refers to it before its definition.
class GiftDay;

// The sample screen of docs/first-screen.md.
class DailyGiftView : public Component {
public:
    Ref<Label> titleText, infoText;
    Ref<GiftDay> dayTemplate;
    Ref<Button> claimButton, laterButton;
    int claimed = 0;

    void OnCreated() override;
    void OnClaim();
    void OnLater() { Object()->Destroy(); }
};

class GiftDay : public Component {
public:
    Ref<Label> dayText, amountText;
    void Show(int day, int amount);
};
}  // namespace engine
