#include "game/events/kinds/RewardTrack.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/badges/NotificationTarget.h"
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

int RewardTrack::CurrentLevel(const Meta& meta) { return UNBUILT; }
int RewardTrack::LevelToFocus(const Meta& meta) { return UNBUILT; }
int RewardTrack::LevelInProgress(const Meta& meta) { return UNBUILT; }
float RewardTrack::Progress(const Meta& meta, int currentLevel) { return UNBUILT; }
void RewardTrack::Collect(const Meta& meta, const HolidayEventReward& level,
                          std::function<void(int, Ptr<SceneObject>)> claim, Ptr<SceneObject> animationTarget) {
    UNBUILT;
}
void RewardTrack::Grant(const Json& answer, Ptr<SceneObject> animationTarget) { UNBUILT; }
void RewardTrack::WriteBack(const std::string& eventKey, const Meta& meta) { UNBUILT; }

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
