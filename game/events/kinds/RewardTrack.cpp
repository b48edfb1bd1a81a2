#include "game/events/kinds/RewardTrack.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/live/GameEvents.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/shop/RewardItemUtility.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowBigEvent_Building, uniqId)
FIELDS(UIWindowBigEvent_Item, item, itemType, amount, building)
FIELDS(UIWindowBigEvent_ResponseData, items)
FIELDS(UIBigEventRewardList, RewardParent, progressBar, _itemTemplate)
OPERATIONS(UIBigEventRewardList, Initialize)
FIELDS(UIBigEventRewardItem, notification, GreenTick, _greenTickPremium, _arrowFree, _arrowPremium, btnCollect,
       NotAvailable, baseRewardIcon, premiumRewardIcon, rewardCanvas, premiumRewardCanvas, textPoints, _notifHolder,
       vendorCrapNormal, vendorCrapPremium, _dotGray, _dotYellow, _progressValue, _regularBuilding, _premiumBuiling)
OPERATIONS(UIBigEventRewardItem, OnCollect)

int RewardTrack::CurrentLevel(const Meta& meta) {
    for (int i = meta.rewards.Count() - 1; i >= 0; i--)
        if (auto& level = *meta.rewards[i]; level.value >= 1 && level.value <= level.requirement) return level.level;
    return 1;
}
// The position of the first level that isn't done; the last one when all are.
template <class Test>
static int FirstNot(const List<Shared<HolidayEventReward>>& levels, Test isDone) {
    for (int i = 0; i < levels.Count(); i++)
        if (!isDone(*levels[i])) return i + 1;
    return levels.Count();
}
int RewardTrack::LevelToFocus(const Meta& meta) {
    return FirstNot(meta.rewards, [](auto& level) { return level.IsCompleted() && level.claimed; });
}
int RewardTrack::LevelInProgress(const Meta& meta) {
    return FirstNot(meta.rewards, [](auto& level) { return level.IsCompleted(); });
}
float RewardTrack::Progress(const Meta& meta, int currentLevel) {
    auto level = meta.GetLevelData(currentLevel);
    if (!level) return 0;
    float part = level->requirement > 0 ? float(level->value) / float(level->requirement) : 0;
    return (part + float(currentLevel - 1)) / float(meta.rewards.Count());
}

void RewardTrack::Collect(const Meta& meta, const HolidayEventReward& level,
                          std::function<void(int, Ptr<SceneObject>)> claim, Ptr<SceneObject> animationTarget) {
    auto warn = [](const char* key) { SystemMessages::AddWarningMessage(LocalizationManager::GetLocalizedValue(key)); };
    if (level.claimed) return warn("REWARD_ALREDY_CLAIMED");
    if (meta.totalValue < level.requirement) return warn("LEVEL_NOT_REACHED");
    claim(level.level, animationTarget);
}
void RewardTrack::Grant(const Json& answer, Ptr<SceneObject> animationTarget) {
    auto granted = FromJson<UIWindowBigEvent_ResponseData>(answer);
    for (auto& item : granted.items) {
        if (item->itemType == "building")
            Player::Current()->AddSpecialBuilding(item->item, item->building ? item->building->uniqId : "");
        else
            RewardItemUtility::AddToInventory(item->item, item->amount, "", true, true, animationTarget,
                                              JobTargetCamera::ui);
    }
}
void RewardTrack::WriteBack(const std::string& eventKey, const Meta& meta) {
    GameEvents::UpdateEvent(eventKey, ToJson(meta));
}

void UIBigEventRewardList::Initialize(int amount) { UNBUILT; }
void UIBigEventRewardList::SetProgress(float current, float maximum, const std::string& text) { UNBUILT; }
void UIBigEventRewardList::FocusOn(int focusTo, int maxElements, bool doAnimation) { UNBUILT; }
void UIBigEventRewardList::AlignBarText(int focusTo, int maxElements) { UNBUILT; }

void UIBigEventRewardItem::Initialize(const Shared<HolidayEventReward>& rewardData, bool isCurrent,
                                      const Shared<EventDataModels::HolidayEventMeta>& eventMeta,
                                      std::function<void(int, Ptr<SceneObject>)> callback, const std::string& eventId) {
    UNBUILT;
}
void UIBigEventRewardItem::OnCollect() { UNBUILT; }
void UIBigEventRewardItem::RefreshVendorCrapNormal(bool canCollect, bool isCollected) { UNBUILT; }
void UIBigEventRewardItem::RefreshVendorCrapPremium(bool canCollect, bool isCollected) { UNBUILT; }
