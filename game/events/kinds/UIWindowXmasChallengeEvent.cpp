#include "game/events/kinds/UIWindowXmasChallengeEvent.h"

#include "game/economy/rewards/ChestItem.h"
#include "game/events/live/EventData.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowXmasChallengeEvent_XmasChallengeMetaImages, key, claimed, claimable)
FIELDS(UIWindowXmasChallengeEvent_XmasChallengeMetaTask, key, name, description, requirement, itemId, amount, value,
       claimed)
FIELDS(UIWindowXmasChallengeEvent_XmasChallengeMetaTasks, day, unlocksAt, tasks)
FIELDS(UIWindowXmasChallengeEvent_XmasChallangeMeta, days, images, tasks)
FIELDS(UIWindowXmasChallengeEvent, BASE(UIWindow), _localData)
FIELDS(XmasChallangeClue_XmasChallengeClueData, id, claimable, claimed, key, earnedClues)
FIELDS(XmasChallangeClue_ChristmasResponseData, rewards, flagId)
FIELDS(UIWindowXmasChallengeView, BASE(UIView), _title, _rollsTotal, Images, _endTime, Overlay, _localData,
       _itemTemplate, listParent, backfade)
OPERATIONS(UIWindowXmasChallengeView, AddClue, OnOverlayClicked, ShowInfo)
FIELDS(XmasChallangeClue, construction, claim, comicImage, LookAtMe, notifTarget, Glow)
OPERATIONS(XmasChallangeClue, OnClick, OnClaim)
FIELDS(XmasChallangeClueConstructionReferences, Parent, Parts)
FIELDS(XmasChallangeClueConstruction, AllTypes, QuestionMark, Overlay, backLinesFancy)
OPERATIONS(XmasChallangeClueConstruction, SetType, Initialize, Test0, Test1, Test2, Test3, Test4, Test5)
FIELDS(XmasChallengeListItem, ActiveParent, LockedParent, balls, clues, progressBar, rewardAmount, title, description,
       ClaimBtn, simpleUiTimer, notifTarget, animationStart)
OPERATIONS(XmasChallengeListItem, Refresh, Claim, OnLockedTimerEnd)

void UIWindowXmasChallengeEvent::SetLocalData(Ptr<AllianceChallengeEventData> data) { _localData = data; }
void UIWindowXmasChallengeEvent::Init(const Shared<EventDataModels_Event>& event) { UNBUILT; }

void UIWindowXmasChallengeView::Init(const Shared<EventDataModels_Event>& event, bool isOpening) { UNBUILT; }
void UIWindowXmasChallengeView::AddClue(int day) { UNBUILT; }
void UIWindowXmasChallengeView::SetClaimedImage(const std::string& key, int index) { UNBUILT; }
void UIWindowXmasChallengeView::ShowLargeImage(const Shared<XmasChallangeClue_XmasChallengeClueData>& clueData) {
    UNBUILT;
}
void UIWindowXmasChallengeView::OnOverlayClicked() { UNBUILT; }
void UIWindowXmasChallengeView::ShowInfo() { UNBUILT; }
void UIWindowXmasChallengeView::Refresh(const Json& json) { UNBUILT; }
void UIWindowXmasChallengeView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

void XmasChallangeClue::Initialize(const Shared<XmasChallangeClue_XmasChallengeClueData>& clueData, bool useThumb,
                                   bool isOpen, int index) {
    UNBUILT;
}
void XmasChallangeClue::OnClick() { UNBUILT; }
void XmasChallangeClue::OnClaim() { UNBUILT; }
float XmasChallangeClue::GlowItem() { return UNBUILT; }

void XmasChallangeClueConstruction::SetType(int id) { UNBUILT; }
void XmasChallangeClueConstruction::Initialize(int revealedParts) { UNBUILT; }

void XmasChallengeListItem::Initialize(const Shared<UIWindowXmasChallengeEvent_XmasChallengeMetaTasks>& taskGroup,
                                       const Shared<UIWindowXmasChallengeEvent_XmasChallengeMetaTask>& task) {
    UNBUILT;
}
void XmasChallengeListItem::Refresh() { UNBUILT; }
void XmasChallengeListItem::Claim() { UNBUILT; }
void XmasChallengeListItem::OnLockedTimerEnd() { UNBUILT; }

int UIWindowXmasChallengeView::GetCluesForIndex(int index, int totalClues) {
    static const List<int> sizes{5, 5, 4};
    return index < 0 || index > 2 ? 0 : std::clamp(totalClues - 5 * index, 0, sizes[index]);
}
