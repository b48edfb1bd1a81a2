/*
 * Shows one level of an event as locked, collectable or collected, and claims its reward over the
 * network. OnInit stores the reward, fills the marks and texts and picks the look. The glow of the
 * end mark goes to nextBar where there is one, so a change here also changes the neighbour. A
 * press shows the collected look before the answer comes; success then hands out the items, and a
 * refusal brings the collectable look back.
 */
#include "game/ui/widgets/ProgressBarWithReward.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/events/kinds/UIPopupGatherEvent.h"
#include "game/events/live/EventDataModels.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/widgets/FillBars.h"

FIELDS(ProgressBarWithReward, progressBar, holderItem, notif, iconResource, holderCollected, collectBackground,
       collectButton, colorCollect, collectArrow, textProgress, left_node, right_node)
OPERATIONS(ProgressBarWithReward, OnCollectReward)

void ProgressBarWithReward::OnInit(const Shared<HolidayEventReward>& reward, bool firstItem, bool lastItem,
                                   Ptr<Sprite> icon, bool activePart, bool prevActive, bool collected,
                                   ProgressStyleType pStyle, const std::string& progressVal) {
    _data = reward;
    isCollected = collected;
    for (auto& node : {left_node, right_node}) {
        // This also puts out a glow that the bar before has set on left_node; calling OnRefrehPrev
        // on that bar lights it again.
        node->OnManageGlow(false);
        node->OnSetDefault(pStyle);
    }
    left_node->Object()->SetActive(!firstItem);
    // A bar draws the mark on its left unless it is the first, and the last bar draws the right
    // one too. Level 5 has 4 on its left and 5 on its right.
    right_node->Object()->SetActive(!firstItem && lastItem);
    left_node->OnSetText(ToText(reward->level - 1));
    right_node->OnSetText(ToText(reward->level));

    std::string progress = activePart && !reward->IsCompleted() ? progressVal : "";
    textProgress->SetText(progress);
    if (icon) iconResource->SetSprite(icon);
    // The icon goes with the text, so it shows only on the active level that isn't completed yet.
    iconResource->Object()->SetActive(!progress.empty());
    ShowItem();
    if (reward->IsCompleted())
        OnRefrehPrev();
    else
        OnNothing();
}
void ProgressBarWithReward::ShowItem() {
    if (_data->items.Empty()) return;
    // Only the first item is pictured, while a claim gives all of them.
    auto& first = *_data->items[0];
    if (auto item = Managers::Collection()->GetItemDataById(first.itemId)) holderItem->Initialize(item, first.amount);
}
void ProgressBarWithReward::OnRefrehPrev() {
    // Before OnInit, or while the level isn't completed, the look stays as it is.
    if (!_data || !_data->IsCompleted()) return;
    isCollected ? OnCollected() : OnCanCollect();
}
void ProgressBarWithReward::OnPrevManageCollect(bool visible) { left_node->OnManageGlow(visible); }

// ---- Its three looks -----------------------------------------------------------------------------------------------

void ProgressBarWithReward::Show(bool canCollect, bool collected) {
    collectButton->SetActive(canCollect);
    collectBackground->SetActive(canCollect);
    holderCollected->SetActive(collected);
    holderItem->Object()->Need<CanvasGroup>()->SetAlpha(collected ? 0.5f : 1);
    if (notif) notif->Object()->SetActive(canCollect);
    collectArrow->SetColor(canCollect ? colorCollect : Color::White);
}
// Of the mark behind this level: the next level has it, or this one when it is the last.
void ProgressBarWithReward::GlowAtEnd(bool glows) {
    if (nextBar) {
        // The mark belongs to the next bar now, so this bar's own copy mustn't glow as well.
        if (glows) right_node->OnManageGlow(false);
        nextBar->OnPrevManageCollect(glows);
    } else {
        right_node->OnManageGlow(glows);
    }
}
void ProgressBarWithReward::OnCanCollect() {
    Show(true, false);
    GlowAtEnd(true);
}
void ProgressBarWithReward::OnCollected() {
    Show(false, true);
    GlowAtEnd(false);
}
void ProgressBarWithReward::OnNothing() { Show(false, false); }

// ---- Collecting ----------------------------------------------------------------------------------------------------

// The player gets it, whether the screen is still open or not.
static void Receive(const HolidayEventReward& reward, Ptr<SceneObject> from) {
    for (auto& item : reward.items)
        RewardItemUtility::AddToInventory(item->itemId, item->amount, "", true, from != nullptr, from,
                                          JobTargetCamera::ui, false);
}
void ProgressBarWithReward::OnCollectReward() {
    // The flag is set before the request goes out, so a second press during the wait ends here.
    if (std::exchange(isCollected, true)) return;
    std::string eventId = GameUI::GetWindow<UIPopupGatherEvent>()->OnCollectReward(_data->level);
    // The shared reward stays alive until the answer, even if the bar is destroyed; the bar and
    // the item's object are held as references that are tested before use.
    auto take = [step = Ref(this), eventId, reward = _data,
                 from = Ref<SceneObject>(holderItem->Object())](HandledNetworkResponse& answer) {
        if (answer.IsSuccessfull) {
            NotificationRegistry::Instance->RemoveFromSequence(eventId, 1, 2, ToText(reward->level));
            GameUI::GetWindow<UIPopupGatherEvent>()->OnClaimed(eventId, reward->level);
            // OnInit may have given the bar another level during the wait; its look is then left
            // alone, but the items still arrive.
            if (step && step->_data == reward) {  // it may have looked refused until now
                step->isCollected = true;
                step->OnCollected();
            }
            return Receive(*reward, from);
        }
        SystemMessages::AddWarningMessage(answer.errorMessage());
        GameUI::GetWindow<UIPopupGatherEvent>()->OnClaimRefused(reward->level);
        if (!step) return;
        step->isCollected = false;
        step->OnCanCollect();
    };
    Network::HandledRequest()->ClaimGatherReward(eventId, _data->level, Free(take));
    OnCollected();
}
