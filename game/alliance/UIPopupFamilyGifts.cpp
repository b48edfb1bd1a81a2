/*
 * Shows the gifts a family has received, lets the player claim them, and keeps the level bars and
 * countdowns up to date. Opening or refreshing the window asks the gift manager for data; its
 * answer fills the view's totals through OnInitGiftData and then the rows through OnShowGifts. A
 * claim goes from a row to the network, and OnClaimed spreads the answer to inventory, gift
 * manager, row and totals. The manager's list is shared by rows and view, so a state changed there
 * outlives the row showing it. The last part fills reward slots with plain values.
 */
#include "game/alliance/UIPopupFamilyGifts.h"

#include "game/alliance/FamilyInfo.h"
#include "game/alliance/GiftManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/Global_Item.h"
#include "game/hud/HoveringInfos.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/WindowBuyAlliancePack.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(FamilyGiftBar_GiftClaimData, items, giftPoints, specialGiftPoints, specialGiftItemId)
FIELDS(FamilyGiftBar, Name, Desc, giftPoints, giftSpecialPoints, giftExpired, giftTimeExpHolder, giftTimeExpValue,
       actionButton, actionText, itemVisual)
OPERATIONS(FamilyGiftBar, OnClaimGift)
FIELDS(UIPopupFamilyGifts, BASE(UIWindow))
FIELDS(UIFamilyGiftsView_GiftRemoveResponse, removed)
FIELDS(UIFamilyGiftsView, BASE(UIView), holderNothing, holderGifts, specialGiftName, specialGiftIcon,
       specialGiftProgress, specialGiftReset, giftTemplate, giftParent, levelProgress, levelText)
OPERATIONS(UIFamilyGiftsView, OnClearCrap, OnSendGifts, OnShowHint_Points, OnShowHint_SpecPoints)
FIELDS(ItemFamilyReward, iconFlag, iconAvatar, FlagAvatar_Flag, FlagAvatar_Avatar, FlagAvatar_Nothing, textGold,
       FamilyGold_Value, FamilyGold_Nothing, textCash, FamilyCash_Value, FamilyCash_Nothing, textBriefcase,
       Briefcase_Desc, Briefcase_Nothing)
OPERATIONS(ItemFamilyReward, OnSetGold, OnSetCash, OnSetBriefcase, OnSetEmptyState)
FIELDS(EventRewardSlot, icon, textAmount, textDesc)

Session<bool> UIPopupFamilyGifts::ignoreGiftShow;

static GiftManager& Gifts() { return *Managers::Gifts(); }
static Ptr<UIPopupFamilyGifts> Window() { return GameUI::GetWindow<UIPopupFamilyGifts>(); }
// May be null for an unknown id, so callers test the result before using it.
static Shared<CollectionItem> Item(const std::string& id) { return Managers::Collection()->GetItemDataById(id); }

// ---- A gift --------------------------------------------------------------------------------------------------------

enum GiftState { ToClaim = 0, Collected = 1, Expired = 2 };

// Counted from when it was shown first, however often it's shown again.
static int64_t MillisecondsLeft(GiftItemData& gift) {
    // At least 1, because 0 in timePassedInGame means "not shown yet". A stamp of 0 would be
    // replaced at the next call and the countdown would start over.
    int second = std::max(1, int(Time::UnscaledNow()));
    if (gift.timePassedInGame == 0) gift.timePassedInGame = second;
    // With expiresIn at 90000, a first showing at second 40 and now second 70, 60000 milliseconds
    // are left. 1000LL makes the product 64 bits wide.
    return gift.expiresIn - 1000LL * (second - gift.timePassedInGame);
}

// Runs again whenever the list is shown, and a cached row may have held another gift before, so
// everything visible has to be set anew here.
void FamilyGiftBar::OnInit(const Shared<GiftItemData>& gift) {
    currentData = gift;
    // A gift without a sender, or from someone who can't be found among the members, is shown as
    // coming from an unknown player.
    auto sender = gift->sentFrom.empty() ? nullptr : Player::Family()->GetMemberById(gift->sentFrom);
    Desc->SetText(Words("send_gift_family", sender ? sender->name : Words("unknown_player")));
    giftPoints->SetText(gift->giftPoints);
    giftSpecialPoints->SetText(gift->specialGiftPoints);
    int64_t left = MillisecondsLeft(*gift);
    timeTillExp = float(left / 1000);
    // Under 1000 milliseconds the division above gives 0 seconds, so the gift counts as expired at
    // once. The state is written to the gift itself, not just to the row, which lets OnClearCrap
    // find it.
    if (gift->state == ToClaim && left < 1000) gift->state = Expired;
    itemVisual->OnClear();
    // The crate comes first as a default. For a collected gift the reward then replaces both
    // picture and name, and if its item is unknown the crate simply remains.
    OnSetGiftIcon(gift->type);
    if (gift->state == Collected && !gift->rewards.Empty())
        OnSetRewardIcon(gift->rewards[0]->item, gift->rewards[0]->amount);
    OnManageGiftState(gift->state, false);
}
void FamilyGiftBar::OnSetGiftIcon(const std::string& type) {
    auto pictures = Database::Sprites();
    // An unknown type still gets a picture, the bronze crate, but not a bronze name: "gold"
    // becomes the key "gold_gift", while "wood" would give "unknown_gift".
    bool isKnown = type == "bronze" || type == "silver" || type == "gold";
    itemVisual->OnSetIcon(type == "gold"     ? pictures->crateGold
                          : type == "silver" ? pictures->crateSilver
                                             : pictures->crateBronze);
    Name->SetKey(isKnown ? type + "_gift" : "unknown_gift");
}
void FamilyGiftBar::OnSetRewardIcon(const std::string& rewardID, int amount) {
    auto item = Item(rewardID);
    if (!item) return;
    Name->SetText(item->GetNameWithValue());
    itemVisual->OnParseCollectionItem(item, amount);
}
// The save flag tells whether the gift manager still has to hear of the state. Only the countdown
// in OnFrame passes true; OnInit takes the state from the gift, and OnClaimed has already reported
// it.
void FamilyGiftBar::OnManageGiftState(int state, bool save) {
    CurrentState = state;
    GameUtility::SafeActive(giftTimeExpHolder, state == ToClaim);
    GameUtility::SafeActive(actionButton, state == ToClaim);
    GameUtility::SafeActive(giftExpired, state == Expired);
    GameUtility::SafeActive(actionText, state != ToClaim);
    actionText->SetKey(state == Collected ? "collected" : "expired");
    if (save) Gifts().OnUpdateGift(currentData->_id, state);
}
void FamilyGiftBar::OnFrame() {
    if (CurrentState != ToClaim) return;
    // Happens once per countdown: the call sets CurrentState to Expired, so the next frame returns
    // at the check above.
    if (timeTillExp <= 0) return OnManageGiftState(Expired, true);
    timeTillExp -= Time::UnscaledDelta();
    // Rounded up, so the label reaches 0 only when the time is really over. The text is rebuilt
    // only when the whole second changes: 59.9 and 59.1 both give 60, and the second of them stops
    // here.
    int second = int(std::ceil(timeTillExp));
    if (std::exchange(lastSavedSecond, second) == second) return;
    giftTimeExpValue->SetText(TimeUtility::SecondsToReadableTime(second));
}

// What was in it is the player's, whether or not its row is still there.
static void OnClaimed(const std::string& id, Ptr<FamilyGiftBar> row, HandledNetworkResponse& response) {
    // On failure nothing has been changed yet, so the gift stays claimable and the player can try
    // again.
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    auto claimed = response.GetData<FamilyGiftBar::GiftClaimData>();
    for (auto& each : claimed.items) RewardItemUtility::AddToInventory(each->item, each->amount);
    Gifts().OnUpdateGift(id, Collected);
    // Walking backwards keeps the order of the answer: for A, B, C the calls are C, B, A, which
    // leaves A in front. OnInit shows the first reward, so a later redraw matches what the row
    // shows below.
    for (int i = claimed.items.Count() - 1; i >= 0; i--)  // each goes to the front
        Gifts().OnUpdateGiftReward(id, claimed.items[i]->item, claimed.items[i]->amount);
    // Rows are reused, so by now this one may show a different gift. Comparing ids keeps the
    // reward from appearing on the wrong row.
    if (row && row->currentData->_id == id) {
        row->OnManageGiftState(Collected, false);
        if (!claimed.items.Empty()) row->OnSetRewardIcon(claimed.items[0]->item, claimed.items[0]->amount);
    }
    Window()->OnRecievedReward(claimed.giftPoints, claimed.specialGiftPoints, claimed.specialGiftItemId);
}
void FamilyGiftBar::OnClaimGift() {
    // The id is copied when the request is made, since currentData may point to another gift by
    // the time the answer comes.
    auto claimed = [row = Ref(this), id = currentData->_id](HandledNetworkResponse& answer) {
        OnClaimed(id, row, answer);
    };
    Network::HandledRequest()->RequestClaimGift(currentData->_id, Free(claimed));
}

// ---- All of them ---------------------------------------------------------------------------------------------------

static Ptr<UIFamilyGiftsView> View(UIPopupFamilyGifts& window) {
    // Null while the window is closed. Answers and notices can arrive at such a time, so each
    // forwarding method below tests the result and then does nothing.
    return window.isOpen() ? window.ViewInstance<UIFamilyGiftsView>() : nullptr;
}

void UIPopupFamilyGifts::Open() {
    UIWindow::Open();
    RefreshForChanges();
}
void UIPopupFamilyGifts::RefreshForChanges() {
    Player::Family()->ResetGiftNotifications();
    // The answer may come later, so the window is looked up again at that moment instead of being
    // captured.
    Gifts().OnGetGifts([] { Window()->OnInitGiftData(); });
}
void UIPopupFamilyGifts::OnInitGiftData() {
    if (auto view = View(*this)) view->OnInitGiftData();
    // The flag works for one answer only. It is cleared below even if the view is closed, so a
    // later refresh shows the list again.
    if (!ignoreGiftShow) OnShowGifts();
    ignoreGiftShow = false;
}
void UIPopupFamilyGifts::OnShowGifts() {
    if (auto view = View(*this)) view->OnShowGifts();
}
void UIPopupFamilyGifts::OnNewGiftReceived(const Shared<GiftItemData>& data) {
    auto view = View(*this);
    // Leaving here also skips the reset below, so the notification remains for a player who
    // doesn't have the window open.
    if (!view) return;
    view->OnNewGiftReceived(data);
    Player::Family()->ResetGiftNotifications();  // the player sees it already
}
void UIPopupFamilyGifts::OnRecievedMemberPoints(int points, int level, int specialPoints, int specialLevel) {
    if (auto view = View(*this)) view->OnRecievedMemberPoints(points, level, specialPoints, specialLevel);
}
void UIPopupFamilyGifts::OnRecievedReward(int points, int specialPoints, const std::string& newGiftID) {
    if (auto view = View(*this)) view->OnRecievedReward(points, specialPoints, newGiftID);
}

// Needs the manager's data to be loaded, which holds when called from the answer to OnGetGifts.
// The numbers are copied so that later gains can be added to the bars without a new request.
void UIFamilyGiftsView::OnInitGiftData() {
    auto& gift = *Gifts().data()->gift;
    auto& special = *Gifts().data()->specialGift;
    currentLvl = gift.level;
    currentPoints = gift.points;
    nextPoints = gift.pointsRequired;
    currentSpecialLvl = special.level;
    currentSpecialPoints = special.points;
    nextSpecialPoints = special.pointsRequired;
    resetsAfter = float(special.resetsAfter / 1000);
    SetSpecialGiftIcon(special.itemId);
    OnRefreshProgressBars();
}
void UIFamilyGiftsView::SetSpecialGiftIcon(const std::string& itemID) {
    auto item = Item(itemID);
    // For an unknown item the previous icon and name stay in place.
    if (!item) return;
    specialGiftIcon->SetSprite(RewardItemUtility::GetItemVisual(itemID));
    // A chest is named by its translated title, other items by their own name. A name containing
    // "EmptyKey" is replaced with the general word for a briefcase.
    auto chest = Database::Chests()->GetChestByID(itemID);
    std::string name = chest ? Words(chest->title) : item->GetName();
    specialGiftName->SetText(Contains(name, "EmptyKey") ? Words("item_briefcase") : name);
}
void UIFamilyGiftsView::OnRefreshProgressBars() {
    levelText->SetText(Words("gift_level", currentLvl));
    levelProgress->Set(currentPoints, nextPoints);
    specialGiftProgress->Set(currentSpecialPoints, nextSpecialPoints);
}

// Also serves as the redraw after gifts are added or removed. Cached rows are filled again from
// the manager's list, and exactly one of the two holders is visible, depending on whether the list
// is empty.
void UIFamilyGiftsView::OnShowGifts() {
    auto& gifts = Gifts().data()->items;
    giftTemplate->Object()->SetActive(false);
    GameUtility::ShowCachedViews(giftTemplate, giftParent, gifts, listOfActualGifts,
                                 [](Ptr<FamilyGiftBar> row, auto& gift) { row->OnInit(gift); });
    GameUtility::SafeActive(holderNothing, gifts.Empty());
    GameUtility::SafeActive(holderGifts, !gifts.Empty());
}
void UIFamilyGiftsView::OnNewGiftReceived(const Shared<GiftItemData>& data) {
    if (!Gifts().data()) return;  // they are on their way
    // The same gift can be reported twice, or already be in the fetched list; the id check keeps
    // it from getting two rows.
    if (!Gifts().Find(data->_id)) Gifts().data()->items.Add(data);
    OnShowGifts();
}

void UIFamilyGiftsView::OnClearCrap() {
    // Only gifts that are collected or expired can be cleared. If all are still to be claimed, or
    // there are none, the player is told so and no request is sent.
    if (!Gifts().data() || !Gifts().data()->items.Any([](auto& gift) { return gift->state != ToClaim; }))
        return SystemMessages::AddMessage(Words("all_gifts_cleared"));
    Network::HandledRequest()->RequestUserRemoveGifts(Bound(this, &UIFamilyGiftsView::OnCleared));
}
void UIFamilyGiftsView::OnCleared(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
    // The list is cut down by what the answer names as removed, not by the local states, so it
    // follows the server.
    Gifts().OnRemoveGifts(answer.GetData<GiftRemoveResponse>().removed);
    OnShowGifts();
}
void UIFamilyGiftsView::OnSendGifts() {
    auto pack = GameUI::GetWindow<WindowBuyAlliancePack>();
    controller->GoTo(pack, controller, [pack] { pack->OpenWithSapphires(); });
}

// ---- Points --------------------------------------------------------------------------------------------------------

// The list stays as it is.
static void FetchPoints() {
    // Set before asking, so that it is in place whenever the answer runs OnInitGiftData.
    UIPopupFamilyGifts::ignoreGiftShow = true;
    Gifts().OnGetGifts([] { Window()->OnInitGiftData(); });
}
// The points are gains and are added to the totals. At 90 of 100, a gain of 5 just redraws the bar
// at 95, but a gain of 15 reaches the goal, and the new level and its goal have to be fetched.
void UIFamilyGiftsView::OnRecievedReward(int points, int specialPoints, const std::string&) {
    currentPoints += points;
    currentSpecialPoints += specialPoints;
    bool isFull = currentSpecialPoints >= nextSpecialPoints;
    if (isFull) SystemMessages::AddMessage(Words("level_up_special_points"));
    isFull || currentPoints >= nextPoints ? FetchPoints() : OnRefreshProgressBars();
}
// Here the points are new totals, so they replace the old ones. If either level differs from the
// one shown, the goals held here belong to the old level and everything is fetched again.
void UIFamilyGiftsView::OnRecievedMemberPoints(int points, int level, int specialPoints, int specialLevel) {
    currentPoints = points;
    currentSpecialPoints = specialPoints;
    level == currentLvl&& specialLevel == currentSpecialLvl ? OnRefreshProgressBars() : FetchPoints();
}

void UIFamilyGiftsView::OnFrame() {
    constexpr float untilMoreIsKnown = 86000;
    // Keeps the countdown running once it is used up, until OnInitGiftData brings a new time. A
    // reset less than 1000 milliseconds away also ends up here, since its division gives 0.
    if (resetsAfter <= 0) resetsAfter = untilMoreIsKnown;
    resetsAfter -= Time::UnscaledDelta();
    int second = int(std::ceil(resetsAfter));
    if (std::exchange(lastSavedSecond, second) == second) return;
    specialGiftReset->SetText(TimeUtility::SecondsToReadableTime(second));
}

static void Explain(const std::string& key) {
    HoveringPopups::BasicInfo()->Init("", Words(key), 20)->Open(HoveringPopups::Touch(), PivotPosition::center);
}
void UIFamilyGiftsView::OnShowHint_Points() { Explain("gift_info_simple"); }
void UIFamilyGiftsView::OnShowHint_SpecPoints() { Explain("gift_info_special"); }

// ---- Rewards for families ------------------------------------------------------------------------------------------

static void Show(Ptr<SceneObject> value, Ptr<SceneObject> nothing, bool hasValue) {
    // The two objects are opposites: one is always switched off when the other is switched on.
    GameUtility::SafeActive(value, hasValue);
    GameUtility::SafeActive(nothing, !hasValue);
}
void ItemFamilyReward::OnSetFlagAvatar(bool flagActive, bool avatarActive) {
    GameUtility::SafeActive(FlagAvatar_Flag, flagActive);
    GameUtility::SafeActive(FlagAvatar_Avatar, avatarActive);
    // Flag and avatar can be shown together, so the placeholder appears only when both are absent.
    GameUtility::SafeActive(FlagAvatar_Nothing, !flagActive && !avatarActive);
}
void ItemFamilyReward::OnSetGold(int amount) {
    textGold->SetText(GameUtility::PowerToString(amount));
    // Zero and negative amounts count as no reward and show the placeholder.
    Show(FamilyGold_Value, FamilyGold_Nothing, amount > 0);
}
void ItemFamilyReward::OnSetCash(int amount) {
    textCash->SetText(GameUtility::PowerToString(amount));
    Show(FamilyCash_Value, FamilyCash_Nothing, amount > 0);
}
void ItemFamilyReward::OnSetBriefcase(const std::string& value) {
    textBriefcase->SetText(value);
    Show(Briefcase_Desc, Briefcase_Nothing, !value.empty());
}
// Hides values but leaves their texts alone. The setters switch their own part on again, so this
// has to come before them when a slot is filled.
void ItemFamilyReward::OnSetEmptyState() {
    OnSetFlagAvatar(false, false);
    Show(FamilyGold_Value, FamilyGold_Nothing, false);
    Show(FamilyCash_Value, FamilyCash_Nothing, false);
    Show(Briefcase_Desc, Briefcase_Nothing, false);
}

// Takes finished texts and does no formatting or translation, so the caller must shorten large
// amounts and look up words beforehand.
void EventRewardSlot::OnSetData(const std::string& _amount, const std::string& _desc, Ptr<Sprite> _icon) {
    icon->SetSprite(_icon);
    textAmount->SetText(_amount);
    textDesc->SetText(_desc);
}
