#pragma once
#include "game/hud/HoveringPopup.h"

class EngineerInfoItem;

// What each of the player's builders is doing.
class HoveringEngineersInfo : public HoveringPopup {
public:
    Ref<CanvasGroup> fadeGroup;
    List<Ref<SceneObject>> contents;
    float offset = 0;
    Ref<Label> busyAmount, idleAmount;
    List<Ref<Label>> busyAmounts, idleAmounts;
    Ref<EngineerInfoItem> ItemTemplate;
    Ref<SceneObject> parent, triangle;
    List<Ref<EngineerInfoItem>> items;

    void OnBuildingChanged();
    void Open(const Vector3& position, PivotPosition pivotPosition = PivotPosition::center, bool forceToPivot = false,
              bool showArrows = true) override;
    void Close() override;
    void OnEnabled() override;
};
