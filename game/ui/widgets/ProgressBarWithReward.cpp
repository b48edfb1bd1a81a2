#include "game/ui/widgets/ProgressBarWithReward.h"

#include "game/gear/ui/ItemButtons.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/widgets/FillBars.h"

FIELDS(ProgressBarWithReward, progressBar, holderItem, notif, iconResource, holderCollected, collectBackground,
       collectButton, colorCollect, collectArrow, textProgress, left_node, right_node)
OPERATIONS(ProgressBarWithReward, OnCollectReward)

void ProgressBarWithReward::OnInit(const Shared<HolidayEventReward>& reward, bool firstItem, bool lastItem,
                                   Ptr<Sprite> icon, bool activePart, bool prevActive, bool collected,
                                   ProgressStyleType pStyle, const std::string& progressVal) {
    UNBUILT;
}
void ProgressBarWithReward::OnRefrehPrev() { UNBUILT; }
void ProgressBarWithReward::OnPrevManageCollect(bool visible) { left_node->OnManageGlow(visible); }
void ProgressBarWithReward::OnCollectReward() { UNBUILT; }
void ProgressBarWithReward::OnCanCollect() { UNBUILT; }
void ProgressBarWithReward::OnCollected() { UNBUILT; }
void ProgressBarWithReward::OnNothing() { UNBUILT; }
