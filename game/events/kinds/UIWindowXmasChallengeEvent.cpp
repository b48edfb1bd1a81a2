/*
 * Runs the Christmas challenge on screen: claimed daily tasks give clues, clues uncover three
 * pictures in order, and a full picture is claimed for presents. The window finds the event, keeps
 * it and opens the view, which draws its rows and pictures from the event's meta. Claims go to the
 * server, and a successful answer gives the reward and changes the view's _metadata, which Store
 * merges into the event before Refresh draws it. ShowProgress goes the other way, from the event
 * back to the view.
 */
#include "game/events/kinds/UIWindowXmasChallengeEvent.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/UIFloatingResources.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowXmasChallengeEvent_XmasChallengeMetaImages, key, claimed, claimable)
FIELDS(UIWindowXmasChallengeEvent_XmasChallengeMetaTask, key, name, description, requirement, itemId, amount, value,
       claimed)
FIELDS(UIWindowXmasChallengeEvent_XmasChallengeMetaTasks, day, unlocksAt, tasks)
FIELDS(UIWindowXmasChallengeEvent_XmasChallangeMeta, days, images, tasks)
FIELDS(UIWindowXmasChallengeEvent, BASE(UIWindow))
FIELDS(XmasChallangeClue_ChristmasResponseData, rewards, flagId)
FIELDS(UIWindowXmasChallengeView, BASE(UIView), _title, _rollsTotal, Images, _endTime, Overlay, _itemTemplate, backfade)
OPERATIONS(UIWindowXmasChallengeView, OnOverlayClicked, ShowInfo)
FIELDS(XmasChallangeClue, Parts, QuestionMark, claim, comicImage, LookAtMe, notifTarget)
OPERATIONS(XmasChallangeClue, OnClick, OnClaim)
FIELDS(XmasChallengeListItem, ActiveParent, LockedParent, progressBar, rewardAmount, rewardTime, title, description,
       rewardIcon, ClaimBtn, simpleUiTimer, notifTarget, animationStart)
OPERATIONS(XmasChallengeListItem, Claim, OnLockedTimerEnd)

using Window = UIWindowXmasChallengeEvent;
using View = UIWindowXmasChallengeView;

static Ptr<View> CurrentView() { return GameUI::GetWindow<Window>()->ViewInstance<View>(); }

void Window::Init(const Shared<EventDataModels_Event>& event) {
    _data = event;
    _metadata = event->GetMeta<XmasChallangeMeta>();
    // The event has to be kept by now, because the view takes it from Data() in its OnOpen. The
    // call names UIWindow on purpose: a plain Open() would reach the override below, which calls
    // Init again.
    UIWindow::Open();
}
void Window::Open() {
    auto event = GameEvents::FindEvent(AllianceChallengeEventData::xmas_challenge_event);
    // With no event running, or with a meta that is not a JSON object, nothing opens.
    if (event && event->meta.IsObject()) Init(event);
}

void Window::RefreshForChanges() {
    if (!_data->meta.IsObject()) {  // what was left to claim has come by itself
        SystemMessages::AddWarningMessage(Words("big_event_has_ended"));
        return Close();
    }
    if (auto view = ViewInstance<View>()) view->ShowProgress();
}

// ---- The hunt ------------------------------------------------------------------------------------------------------

int View::GetCluesForIndex(int index, int totalClues) {
    // Pictures fill in order, and each one before takes 5 clues off the total. Of 12 clues, index
    // 0 gets 12 cut to 5, index 1 gets 7 cut to 5 and index 2 gets 12 - 10 = 2. Of 3 clues, index
    // 1 would get -2, which is raised to 0.
    return index < 0 || index > 2 ? 0 : Clamp(totalClues - 5 * index, 0, GetRequiredCluesForImage(index));
}

void View::OnOpen() {
    UIView::OnOpen();
    Init(controller->As<Window>()->Data(), true);
}
void View::Init(const Shared<EventDataModels_Event>& event, bool isOpening) {
    _data = event;
    _metadata = event->GetMeta<Window::XmasChallangeMeta>();
    backfade->Object()->SetActive(false);
    auto definition = event->LocalData();
    _title->SetText(definition ? definition->Name() : "");
    Refresh(isOpening);
}

void View::Refresh(bool isOpening) {
    _endTime->Initialize(_data->endsAt);
    // Set after Initialize, so that the word is not replaced by what the start of the timer may
    // write.
    if (!_data->active) _endTime->Get<Label>()->SetText(Words("badge_ended"));
    // Days without a task go first, since the count and the rows below read tasks[0] without a
    // check.
    auto withTasks = _metadata->tasks.Where([](auto& list) { return !list->tasks.Empty(); });
    GameUtility::ShowCachedViews(_itemTemplate, withTasks, Items, [](auto row, auto& list) { row->Initialize(list); });
    _actualCluesFound = withTasks.CountOf([](auto& list) { return list->tasks[0]->claimed; });
    bool isNext = true;  // the earlier ones are claimed
    // The shorter list ends the loop, so a meta with more images than the view has places, or
    // fewer, is never read out of range.
    for (int i = 0; i < std::min(Images.Count(), _metadata->images.Count()); i++) {
        auto& image = *_metadata->images[i];
        int clues = GetCluesForIndex(i, _actualCluesFound);
        // A full picture also waits for those before it. With 10 clues and nothing claimed,
        // picture 0 is claimable, while picture 1 has its 5 clues but must wait until picture 0 is
        // claimed.
        bool isClaimable = isNext && clues >= GetRequiredCluesForImage(i);
        Images[i]->Initialize({i, isClaimable, image.claimed, image.key, clues}, true);
        isNext &= image.claimed;
    }
    _rollsTotal->SetText(Format("{0}/{1}", _actualCluesFound, withTasks.Count()));
}

void View::ShowProgress() {
    // If no meta can be read, the last one stays and is drawn again.
    if (auto now = _data->GetMeta<Window::XmasChallangeMeta>()) _metadata = now;
    Refresh(false);
}

void View::Store() {
    // ShowProgress reads the meta from the event again, so a change left only in _metadata could
    // be lost there. The notifications are checked after the merge in order to see the new flags.
    _data->meta.Merge(ToJson(*_metadata));
    NotificationRegistry::Instance->CheckXmasChallangeNotifications(_data->meta);
}
void View::AddClue(int day) {
    // Running totals of GetRequiredCluesForImage: 5, 5 + 5 = 10, 10 + 4 = 14. These numbers, that
    // method and the 5 * index in GetCluesForIndex have to change together.
    constexpr int cluesNeeded[] = {5, 10, 14};
    int clues = 0;
    for (auto& list : _metadata->tasks) {
        if (list->tasks.Empty()) continue;
        // Marked before the sum, so the new clue counts in this same pass: with 4 days claimed
        // before, clues reaches 5 and the first image becomes claimable. A day that was already
        // claimed is not counted twice.
        if (list->day == day) list->tasks[0]->claimed = true;
        clues += list->tasks[0]->claimed;
    }
    // The |= keeps a flag that is already true even if the count here is lower. Refresh does not
    // read this flag, it works from the clues; the flag is for the stored meta.
    for (int i = 0; i < std::min<int>(_metadata->images.Count(), std::size(cluesNeeded)); i++)
        _metadata->images[i]->claimable |= clues >= cluesNeeded[i];
    Store();
    Refresh(false);
}
void View::SetClaimedImage(const std::string& key, int) {
    for (auto& image : _metadata->images)
        if (image->key == key) image->claimed = true;
    Store();
    Refresh(true);
}

void View::ShowLargeImage(const XmasChallangeClue::XmasChallengeClueData& clueData) {
    backfade->Object()->SetActive(true);
    // Cleared first, so the fade does not start from the alpha that an earlier showing left.
    backfade->SetAlpha(0);
    Tweens::Fade(backfade, true, 0.33f);
    Overlay->Initialize({clueData.id, false, true, "", clueData.earnedClues}, false);
}
void View::OnOverlayClicked() {
    // A click while the fade still runs is ignored.
    if (!Tweens::IsTweening(backfade)) backfade->Object()->SetActive(false);
}
void View::ShowInfo() {
    auto definition = _data->LocalData();
    HoveringPopups::BasicInfo()->Init(definition->Name(), definition->Description())->Open(HoveringPopups::Touch());
}

// ---- A picture -----------------------------------------------------------------------------------------------------

void XmasChallangeClue::Initialize(const XmasChallengeClueData& clueData, bool useThumb) {
    _clueData = clueData;
    int needed = View::GetRequiredCluesForImage(clueData.id);
    for (int i = 0; i < Parts.Count(); i++) {
        // Parts beyond the need are switched off: the third picture needs 4, so index 4 is hidden.
        // Of the others, the earned ones turn transparent and bare the picture, so 2 clues clear
        // indices 0 and 1.
        Parts[i]->Object()->SetActive(i < needed);
        Parts[i]->SetAlpha(i < clueData.earnedClues ? 0 : 1);
    }
    GameUtility::SafeActive(QuestionMark, clueData.earnedClues < 1);
    auto sprites = Database::Sprites();
    auto& pictures = useThumb ? sprites->ChristmasCluesThumbnails : sprites->ChristmasClues;
    // A picture with no sprite of its own takes the last in the list, and an empty list leaves the
    // image as it is.
    if (!pictures.Empty()) comicImage->SetSprite(pictures[std::min(clueData.id, pictures.Count() - 1)]);
    // The large picture ends here. Further on, its badge, if it has one, would register under the
    // same id as the small picture's.
    if (!useThumb) return;
    bool waits = clueData.claimable && !clueData.claimed;
    GameUtility::SafeActive(LookAtMe, clueData.earnedClues > 0);
    GameUtility::SafeActive(claim, waits);
    if (!notifTarget) return;
    notifTarget->RegisterWithId(Format("XmasChallenge/Images/{0}", clueData.id));
    notifTarget->Object()->SetActive(waits);
}
void XmasChallangeClue::OnClick() {
    if (_clueData.earnedClues > 0) CurrentView()->ShowLargeImage(_clueData);
}

// The last presents wait on the base, if there is a story about them.
static void GivePresents(int picture, const Shared<XmasChallangeClue::ChristmasResponseData>& presents) {
    auto lessons = Tutorial::Instance();
    // Index 2 is the third picture. Without a tutorial, without the lesson, or if the lesson can't
    // run now, the presents are paid out at once instead.
    auto lesson = picture == 2 && lessons ? lessons->GetAcademyItemById("COLLECT_XMAS_CHALLENGE_GIFTS") : nullptr;
    if (!lesson || !lesson->CouldRunAcademy()) return TutorialRegistry::Instance->ClaimRewards(presents, false);
    // Saved before the lesson starts, so that the presents are already stored when it runs.
    TutorialRegistry::Instance->SaveXmasRewards(presents);
    lesson->RunAcademy();
}
void XmasChallangeClue::OnClaim() {
    // Takes a copy of the clue data, because Initialize may overwrite _clueData before the answer
    // comes.
    auto take = [picture = _clueData](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        GivePresents(picture.id, New<ChristmasResponseData>(answer.GetData<ChristmasResponseData>()));
        if (auto view = CurrentView()) view->SetClaimedImage(picture.key, picture.id);
    };
    Network::Ask("XmasChallengeEvent/ClaimDelivery", Json::Object("key", _clueData.key), Free(take), false);
}

// ---- The task of a day ---------------------------------------------------------------------------------------------

void XmasChallengeListItem::Initialize(const Shared<Window::XmasChallengeMetaTasks>& taskGroup) {
    _taskGroup = taskGroup;
    // Needs a group with at least one task; the view's Refresh passes no other.
    _task = taskGroup->tasks[0];
    if (notifTarget) notifTarget->RegisterWithId("XmasChallenge/Tasks/" + _task->key);
    Refresh();
}
void XmasChallengeListItem::Refresh() {
    // The lock depends on unlocksAt alone and not on a clock, so it lasts until OnLockedTimerEnd
    // or a newer meta sets 0. isFull compares the raw values, before any change of unit.
    bool isLocked = _taskGroup->unlocksAt > 0, isFull = _task->value >= _task->requirement;
    ActiveParent->SetActive(!isLocked);
    LockedParent->SetActive(isLocked);
    ClaimBtn->Object()->SetActive(!isLocked && isFull && !_task->claimed);
    // Bar and claim button take turns: an open, full and unclaimed task shows the button, any
    // other state the bar.
    progressBar->Object()->SetActive(isLocked || !isFull || _task->claimed);
    if (isLocked) return simpleUiTimer->Initialize(_taskGroup->unlocksAt);
    int unit = _task->key == "used_speed_ups" && _task->requirement > 60 ? 60 : 1;  // seconds are told as minutes
    int goal = _task->requirement / unit;
    // For "used_speed_ups" with 3600 required, unit is 60 and goal 60, so a value of 1830 shows as
    // 30. A claimed task shows the whole goal whatever its value says.
    int shown = _task->claimed ? goal : Clamp(_task->value / unit, 0, goal);
    progressBar->Set(shown, goal, Format("<color=#FFD60B>{0:N0}</color>/{1}", shown, GameUtility::ShortNumber(goal)));
    auto prize = Managers::Collection()->GetItemDataById(ToText(_task->itemId));
    bool isSpeedUp = prize && prize->seconds > 0;
    rewardTime->SetText(isSpeedUp ? TimeUtility::SecondsToReadableTime(prize->seconds) : "");
    rewardAmount->SetText(_task->amount);
    rewardIcon->SetSprite(RewardItemUtility::GetItemVisual(ToText(_task->itemId)));
    title->SetKey(_task->name);
    description->SetKey(_task->description);
}
void XmasChallengeListItem::OnLockedTimerEnd() {
    // The group is shared with the view's meta, so the day is still open when a row is set up from
    // that meta again.
    _taskGroup->unlocksAt = 0;
    Refresh();
}

void XmasChallengeListItem::Claim() {
    if (_task->claimed) return;
    // Captures the day and the start of the animation instead of the row, which may show another
    // day or be gone when the answer comes. The view is looked up anew for the same reason, and
    // the reward is given even if it has closed.
    auto take = [day = _taskGroup->day, from = animationStart](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        auto reward = FromJson<ChestItem>(answer.responseObject["rewards"]);
        if (auto view = CurrentView()) view->AddClue(day);
        if (auto icons = GameUI::FloatingResources(); icons && from)
            icons->RunFloatingResourceBunch(ResourceType::ChristmasClue, 1, from, JobTargetCamera::ui);
        if (reward.itemType == "building")
            Player::Current()->AddSpecialBuilding(reward.item, reward.building ? reward.building->uniqId : "");
        else
            RewardItemUtility::AddToInventory(reward.item, reward.amount, "", true);
    };
    Network::Ask("XmasChallengeEvent/ClaimReward", Json::Object("key", _task->key), Free(take), false);
}
