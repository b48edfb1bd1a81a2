#include "game/ui/widgets/UIRectTransformFill.h"

ENUM(UIRectTransformFill::FillSide, LeftToRight, RightToLeft, TopToBottom, BottomToTop)
FIELDS(UIRectTransformFill, BASE(BasePercentage), _fillSide, baseFillBar, updateFillBar, upgradePercentage)
OPERATIONS(UIRectTransformFill, OnRestart)

void UIRectTransformFill::SetFillSide(FillSide side) { UNBUILT; }
void UIRectTransformFill::OnRestart() { UNBUILT; }
void UIRectTransformFill::OnPercentageChanged(float percentage) { UNBUILT; }
