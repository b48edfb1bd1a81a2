/*
 * Declares a dock row whose status can be refreshed apart from its prizes.
 */
#pragma once
#include "game/Game.h"

class UIItemInfo;

struct DockRewardItem {
    Ref<UIItemInfo> item;
    Ref<SceneObject> holder;
    Ref<Label> textAmount;
};

// One district's boat in the list of docks.
class DockItem : public Component {
public:
    Ref<Label> text_Status, text_Name;
    Ref<Image> icon_Ship;
    List<DockRewardItem> listOfRewards;
    // Counts from 0, one less than the district number in its delivery tier.
    int assignedIndex = 0;

    void OnInit(int index, int activeIndex);
    void OnRefresh(int activeIndex);
    void OnParseRewards();
};
