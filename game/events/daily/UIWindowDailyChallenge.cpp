#include "game/events/daily/UIWindowDailyChallenge.h"

#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowDailyChallenge, BASE(UIWindow))
FIELDS(UIDailyChallengeView, BASE(UIView), _tabs, _title, _titleDesc, _jobCoolDown, _dailyJobsScroll, _unclaimedScroll,
       _dailyJobsContent, _dailyGiftsContent, _unclaimedContent, _goNotificationJobs, _goNotificationGifts,
       _goNotificationUnclaimed, _goDescDailyChallenge, _goUnclaimedEmpty, _goUnclaimedContent)
OPERATIONS(UIDailyChallengeView, ShowDailyJobs, ShowDailyGifts, ShowUnclaimed, ReloadData, ClaimAllUnclaimedReward,
           CheatGift, CheatJobs, SetTab, SetTitile, SetUnclaimedData)
FIELDS(DailyChallengeScrollViewHandler, _list)
FIELDS(UIItemDailyChallenge, _noNumber, _title, _desc, _sliderValue, _goButtonClaim, _goImgClaimed, _goImgCompleted,
       _goSliderGroup, _goTime, _slider, _time, _itemReward, _parrentReward)
OPERATIONS(UIItemDailyChallenge, OnClaim)
FIELDS(ItemDailyChallengeReward, _icon, _amount, _imgCoin, _imgOil, _imgSaphire, _imgRuby)
FIELDS(UIDailyGiftView, _days, _light, _countDown, _textNextEvent, _buttonClaim)
OPERATIONS(UIDailyGiftView, ClaimReward)
FIELDS(ItemDailyGiftUI, _title, _amount, _imgClaimed, _outline, _bgrTitle, _shadow, _icon)
FIELDS(UnclaimedScrollViewHandler, _list)
FIELDS(UIItemUnclaimed, _title, _desc, _time, _goButtonClaim, _itemReward, _parrentReward)
OPERATIONS(UIItemUnclaimed, ClaimReward)

void UIDailyChallengeView::ShowDailyJobs() { UNBUILT; }
void UIDailyChallengeView::ShowDailyGifts() { UNBUILT; }
void UIDailyChallengeView::ShowUnclaimed() { UNBUILT; }
void UIDailyChallengeView::ReloadData() { UNBUILT; }
void UIDailyChallengeView::ClaimAllUnclaimedReward() { UNBUILT; }
void UIDailyChallengeView::CheatGift() { UNBUILT; }
void UIDailyChallengeView::CheatJobs() { UNBUILT; }
void UIDailyChallengeView::SetTab(int tabId) { UNBUILT; }
void UIDailyChallengeView::SetTitile(int tabId) { UNBUILT; }
void UIDailyChallengeView::SetJobData(const List<Shared<ItemDailyChallenge>>& dailyJobs) { UNBUILT; }
void UIDailyChallengeView::SetGiftData(const List<Shared<ItemDailyChallenge>>& dailyGifts) { UNBUILT; }
void UIDailyChallengeView::SetUnclaimedData() { UNBUILT; }
void UIDailyChallengeView::OnCreated() {
    UIView::OnCreated();
    UNBUILT;
}
void UIDailyChallengeView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIDailyChallengeView::OnDestroyed() { UNBUILT; }

void DailyChallengeScrollViewHandler::InitScrollView(const List<Shared<ItemDailyChallenge>>& data,
                                                     int64_t timeToRefresh, bool refresh) {
    UNBUILT;
}

void UIItemDailyChallenge::Init(const Shared<ItemDailyChallenge>& itemData, int64_t timeToRefresh) { UNBUILT; }
void UIItemDailyChallenge::OnClaim() { UNBUILT; }
void UIItemDailyChallenge::OnDisabled() { UNBUILT; }

void ItemDailyChallengeReward::Init(int itemId, int amount) { UNBUILT; }

void UIDailyGiftView::Init(const List<Shared<ItemDailyChallenge>>& datas, int64_t timeToRefresh) { UNBUILT; }
void UIDailyGiftView::ClaimReward() { UNBUILT; }
void UIDailyGiftView::OnFrame() { UNBUILT; }

void ItemDailyGiftUI::Init(const Shared<ItemDailyChallenge>& data) { UNBUILT; }
void ItemDailyGiftUI::OnCreated() { UNBUILT; }
void ItemDailyGiftUI::OnEnabled() { UNBUILT; }
void ItemDailyGiftUI::OnDisabled() { UNBUILT; }

void UnclaimedScrollViewHandler::InitScrollView(const List<Shared<ItemDailyChallenge>>& data, bool refresh) { UNBUILT; }

void UIItemUnclaimed::Init(const Shared<ItemDailyChallenge>& data) { UNBUILT; }
void UIItemUnclaimed::ClaimReward() { UNBUILT; }
void UIItemUnclaimed::OnDisabled() { UNBUILT; }
