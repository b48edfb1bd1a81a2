#pragma once
#include "game/combat/presentation/BasePercentage.h"

// A bar that shrinks its rectangle to show a share, with a second one for the value after an upgrade.
class UIRectTransformFill : public BasePercentage {
public:
    enum class FillSide { LeftToRight = 0, RightToLeft = 1, TopToBottom = 2, BottomToTop = 3 };

    FillSide _fillSide = FillSide::LeftToRight;
    Ref<UIRect> _rectTransform, _parent;
    Ref<UIRect> baseFillBar, updateFillBar;
    float upgradePercentage = 0;

    void SetFillSide(FillSide side);
    void OnRestart();
    void OnPercentageChanged(float percentage) override;

private:
    Vector2 SizeFor(float percentage) const;
};
