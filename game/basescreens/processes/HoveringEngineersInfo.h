#pragma once
#include "game/hud/HoveringPopup.h"

class EngineerInfoItem;

// The builders in a popup at their counter: who works on what, and who is free.
class HoveringEngineersInfo : public HoveringPopup {
public:
    Ref<CanvasGroup> fadeGroup;
    List<Ref<SceneObject>> contents;  // pages; the first shows
    float offset = 0;                 // to the right
    Ref<Label> busyAmount, idleAmount;
    List<Ref<Label>> busyAmounts, idleAmounts;  // with their words
    Ref<EngineerInfoItem> ItemTemplate;
    Ref<SceneObject> parent, triangle;
    List<Ref<EngineerInfoItem>> items;

    void OnBuildingChanged();
    void Open(const Vector3& position, PivotPosition pivotPosition = PivotPosition::center, bool forceToPivot = false,
              bool showArrows = true) override;
    void Close() override;
    void OnEnabled() override;
    void OnFrame() override;

private:
    int processes_ = 0;  // that ran when it was filled
};
