/*
 * Runs two daily rewards: the cards of the login calendar and the chests earned with daily points.
 * Both follow the same path: Init or OnInit draws the state, a tap sends the claim, and the answer
 * updates that state, hands out the reward and draws the item again. The answers may arrive after
 * the window has closed, so the callbacks hold the item by Ref and test it before use, while the
 * reward is given either way. A points chest can also contain a case, which takes the player
 * through two further windows and back.
 */
#include "game/economy/rewards/DailyRewards.h"

#include "engine/input/Input.h"
#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/economy/vip/VipInfo.h"
#include "game/events/daily/UIWindowLoginRewards.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/live/ProgressRewards.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringVip.h"
#include "game/hud/PendingPopups.h"
#include "game/hud/UIFloatingResources.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/render/ui/AttachmentRenderer.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/UIWindowSuperBingo.h"
#include "game/shop/UIWindowWheelOfFortune.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(UILoginRewardItem, _content, _checkmark, _claimButton, _shine, _selectionAssets, _item, _gearRender, _day, _name,
       _base, _defaultBase, _specialBase)
OPERATIONS(UILoginRewardItem, Init, SetColors, Claim)
FIELDS(UILoginRewardItem::DailyDropAttachmentDroppp, item)
FIELDS(UIDailyLoginRewardCard)
OPERATIONS(UIDailyLoginRewardCard, Open, Info)
FIELDS(DailyPrizeItem, textPoints, picture, ready, opened)
OPERATIONS(DailyPrizeItem, OnClickItem, TryClaimItem)

// ---- The login calendar --------------------------------------------------------------------------------------------

static DailyLoginReward& State() { return *Player::Current()->dailyReward; }
static Shared<CollectionItem> FindItem(const std::string& id) { return Managers::Collection()->GetItemDataById(id); }

// The three great weapons are long: they lean, so that they fill the card.
static void ShowGear(UIGearRender& stage, const CollectionItem& gear) {
    static const Set<std::string> leaning{"50101", "50102", "50103"};
    stage.SetId(gear.itemId, gear.attachmentType);
    constexpr float scale = 0.58f;
    // Other gear gets no custom placement here.
    if (stage.Renderer() && leaning.Contains(gear.itemId))
        stage.Renderer()->SetCustomPlacement(Vector3{scale, scale, scale}, {}, Vector3{0, 45, 180});
}

void UILoginRewardItem::SetColors(bool special) { _base->SetColor(special ? _specialBase : _defaultBase); }
// Works from the shared calendar state each time, so it can be called again on the same card, as
// Receive does after a claim.
void UILoginRewardItem::Init(int day) {
    _cachedDay = day;
    _data = Database::PlayerDatabase()->GetDailyRewardForDay(day);
    const int today = State().ClaimableDay();
    // When Week() gives 1, days 7, 14 and 21 are special, since (7 - 1 + 1) % 7 is 0. Day 29 is
    // marked as the last one.
    const bool isLast = day % 29 == 0, isSpecial = (day - State().Week() + 1) % 7 == 0, isToday = day == today;
    // Days before today count as claimed, whether or not they were. If today is 5, day 4 has its
    // checkmark, day 5 gets one once `canClaim` is false, and day 6 has none.
    const bool isClaimed = day < today || (isToday && !State().canClaim);
    SetColors(isSpecial || isLast);
    _day->SetText(Words("reward_day", day));
    if (auto item = _data ? FindItem(_data->itemId) : nullptr) {
        // Only attachments have a level here; other items pass 0.
        _item->Initialize(item, _data->amount, item->IsAttachment() ? _data->level : 0);
        GameUtility::SafeText(_name, item->GetName());
        // The flat icon and the turned gear exclude each other. A card without a gear stage shows
        // the icon for attachments too.
        bool isTurned = _gearRender && item->IsAttachment();
        _item->Object()->SetActive(!isTurned);
        GameUtility::SafeActive(_gearRender, isTurned);
        if (isTurned) ShowGear(*_gearRender, *item);
    }
    // Today's card stays at full strength even after the claim; it fades only on the next day.
    _content->SetAlpha(day < today ? 0.25f : 1);
    _checkmark->SetActive(isClaimed);
    _claimButton->SetActive(isToday && !isClaimed);
    for (auto& mark : _selectionAssets) mark->SetActive(isToday);
    GameUtility::SafeActive(_shine, day >= today && (isSpecial || isLast));
}
// It counts whether or not the calendar is still open when the answer comes.
static void Receive(const PlayerDatabase_DailyRewardItem& reward, HandledNetworkResponse& answer,
                    Ptr<UILoginRewardItem> card) {
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    if (auto sound = Database::Audio()->UiLoginRewardClaim) sound->Play(-1);
    // Must come before the card's Init below, which reads it to swap the button for the checkmark.
    State().canClaim = false;
    auto won = answer.GetData<UILoginRewardItem::DailyDropAttachmentDroppp>().item;
    auto item = FindItem(reward.itemId);
    // An attachment is added as the very piece the server rolled, with its own level, rarity and
    // sub-stats. Without such a piece in the answer, the calendar's item and amount are added
    // instead.
    if (item && item->IsAttachment() && won)
        RewardItemUtility::AddAttachment(won->id, won->level, won->rarity(), ParseInt(won->item).value_or(0),
                                         won->type(), true, won->subStats, won->element);
    else
        RewardItemUtility::AddToInventory(reward.itemId, reward.amount, "", true, true,
                                          card ? card->_item->Object() : nullptr, JobTargetCamera::ui);
    // `card` is null when the calendar has gone in the meantime; the reward has been added by
    // then.
    if (card) card->Init(card->_cachedDay);
    NotificationRegistry::Instance->RemoveDailyLoginRewardNotif();
}
void UILoginRewardItem::Claim() {
    // The reward and the day are copied into the callback because the card, and `this` with it,
    // may be gone when the answer comes.
    auto claimed = [card = Ref<UILoginRewardItem>(this), reward = _data,
                    day = _cachedDay](HandledNetworkResponse& answer) {
        Receive(*reward, answer, card);
        // Receive has already shown the warning, so a failed claim only has to stop here.
        if (!answer.IsSuccessfull) return;
        if (day == 1 || day == 7 || day == 29) SystemController::Instance->AskForRating();
        if (day == 29) SystemMessages::AddYellowMessage(Words("error_generic4"));
    };
    Network::Ask("ClaimDailyReward", {}, Free(claimed), false);
}

void UIDailyLoginRewardCard::Open() { GameUI::OpenWindow<UIWindowLoginRewards>(); }
void UIDailyLoginRewardCard::Info() {
    Vector2 finger = Input::PointerPosition();
    HoveringPopups::BasicInfo()->Init(Words("daily_login"), Words("daily_login_info"))->Open({finger.x, finger.y, 0});
}

// ---- The chests of daily points ------------------------------------------------------------------------------------

void DailyPrizeItem::OnInit(const Shared<ProgressRewardItem>& data, bool canCollect, bool collected, int index) {
    this->data = data;
    itemIndex = index;
    IsCollected = collected;
    // Collected wins over collectable: OnInit(data, true, true, index) gives an opened chest that
    // can't be claimed again.
    CanCollect = canCollect && !collected;
    textPoints->SetText(data->points);
    ready->SetActive(CanCollect);
    opened->SetActive(IsCollected);
    // OnInit also runs after a claim, when the picture may be in mid-pulse. Without the cancel and
    // the reset, an opened chest would go on pulsing or stay enlarged.
    Tweens::Cancel(picture);
    picture->SetLocalScale(1);
    if (CanCollect) Tweens::Scale(picture, 1.12f, 0.5f).Easing(engine::Ease::SineInOut).ThereAndBack(-1);
}
void DailyPrizeItem::OnClickItem() {
    // A chest that can't be claimed, whether too early or already opened, shows its contents
    // instead.
    if (CanCollect) return TryClaimItem();
    HoveringPopups::VipChestInfo()->Init(data, -1)->Open(HoveringPopups::Touch(), PivotPosition::top);
}
void DailyPrizeItem::TryClaimItem() {
    auto claimed = [node = Ref<DailyPrizeItem>(this), data = data](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        if (auto sound = Database::Audio()->dailyJobChest) sound->Play(-1);
        // Set before Refresh, so that the reward bar is redrawn with this chest as claimed.
        data->claimed = true;
        Managers::Jobs()->dailyJobsReward->Refresh();
        if (node) node->OnInit(data, true, true, node->itemIndex);
        // Stands outside the check of `node`, so the rewards arrive even when the chest is no
        // longer on screen. The callback doesn't capture `this`, so this Receive has to be static.
        Receive(answer.responseObject, node ? node->Object() : nullptr);
    };
    Network::HandledRequest()->ClaimDailyJobMilestoneReward(Free(claimed), itemIndex);
}
// Which case it is, then what is in it, and then back to where it was won.
static void ShowCase(const Json& opened) {
    std::string id = opened["chestId"].Text();
    auto contents = FromJson<List<Shared<ChestItem>>>(opened["chestContent"]);
    // Has to be read before all windows are closed, or there would be nothing to return to.
    Ref<UIWindow> back = GameUI::GetCurrentOpenWindow();
    PendingPopups::ClosedForBingo = true;
    GameUI::CloseAllWindows();
    // Runs after the last window, by which time the first one may be gone; then nothing is
    // reopened.
    auto returns = [back] {
        if (!back) return;
        back->Open();
        back->RefreshOnBack();
    };
    // The bingo window gets the wheel as its next step, and the wheel gets `returns`, so the three
    // run strictly one after the other.
    GameUI::GetWindow<UIWindowSuperBingo>()->Open(
        id, [=] { GameUI::GetWindow<UIWindowWheelOfFortune>()->Open(id, contents, {}, returns, "VIP"); });
}
// The bar of VIP points in the window that is open.
static Ptr<TutorialTarget> VipPointsBar() {
    // Inactive targets with the same id are passed over; without an active one the result is null.
    for (auto* target : SceneObject::FindAll<TutorialTarget>())
        if (target->Id == "VipPoints" && target->IsActive()) return target;
    return nullptr;
}
void DailyPrizeItem::Receive(const Json& answer, Ptr<SceneObject> from) {
    Json items = answer["items"];
    for (auto& given : items.Items()) {
        std::string id = given["item"].Text();
        int amount = given["amount"].Int();
        // Everything but VIP items goes straight to the inventory; VIP items become points below.
        if (given["itemType"].Text() != "vip_items") {
            RewardItemUtility::AddToInventory(id, amount, "", true, true, from, JobTargetCamera::ui);
            continue;
        }
        auto item = FindItem(id);
        // The points are worked out from the catalogue entry, so a VIP item without one is
        // skipped, message included.
        if (!item) continue;
        SystemMessages::AddRewardMessage("vipPoints", id, amount, id);
        // The flight is only for show and needs a starting object; the points are added below with
        // or without it.
        if (auto fly = GameUI::FloatingResources(); fly && from)
            fly->RunFloatingInventoryItem(item, amount, 0, from, JobTargetCamera::ui, nullptr, false, VipPointsBar());
        // The entry's amount is the worth of one item: two items worth 50 each add 100 points.
        Player::Vip()->AddVipPoints(item->amount * amount);
    }
    // The case comes last because showing it closes all windows, including the one from which the
    // items above fly off.
    if (answer["opened"].IsNone()) return;
    GameplayAnalytics::LogAfterTutorialEvent("TUTDONE_VIP_BOX_COLLECTED");
    ShowCase(answer["opened"]);
}
