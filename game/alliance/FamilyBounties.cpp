/*
 * Draws a bounty pack in one of three forms, locked, ready to start or running, and carries the
 * player's taps to the server. Initialize ties a row to a shared record, finds the pack's
 * definition and picks the form. Starting and cancelling send a request whose answer is written
 * into that same record, after which the window is asked to refresh. The row marked as the active
 * template shows the running bounty, and the other rows look at it through the window's static
 * activeItem to know whether a start is possible.
 */
#include "game/alliance/FamilyBounties.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/UIWindowFamilyBounties.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/events/jobs/JobManager.h"
#include "game/hud/HoveringRewards.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ListItemBountyPack_GetRandomBountyResponse, cooldown, bounty)
FIELDS(ListItemBountyPack, isActiveTemplate, easyIcon, mediumIcon, HardIcon, infoButton, backgroundGraphics,
       backgroundGraphicsColor, ActiveParent, ActiveBountieTitle, ActiveBountieDescription, ActiveBountieTimer,
       BountyPoints, BountyPointsOther, ThirdItemAmount, contractImage, activeProgress, CancelButton, NotActiveParent,
       Cooldown, Tasks, NotActiveBountieTitle, NotActiveActivateButton, ExpirationParent, PopupPivot, amountValues,
       bountyListParent, LockedParent, lockedTitle, lockedDescription)
OPERATIONS(ListItemBountyPack, OnInfoPressed, OnStartPressed, OnDisableActivePanel, OnStartEasy, OnStartMedium,
           OnStartHard, OnCancelPressed, OnCooldownEnded, OnBountieExpired)
FIELDS(BountiesInfoPanelReward, difficulty, amount1, amount2, amount3, timer)

static UIWindowFamilyBounties& Window() { return *GameUI::GetWindow<UIWindowFamilyBounties>(); }
// A bounty with an empty id counts as none, so both tests are needed. The record itself must
// exist.
static bool Runs(const FamilyBountyData& data) { return data.activeBounty && !data.activeBounty->id.empty(); }

void ListItemBountyPack::Initialize(const Shared<FamilyBountyData>& data, bool isFirstInit) {
    _data = data;
    // Has to run before the visibility test below: it may drop an expired bounty, and the row must
    // then hide.
    if (isActiveTemplate) ValidateData();
    auto packs = Database::Family()->familyBounties;
    // Without packs or data the search is skipped and _packData becomes null, which each of the
    // Show methods allows for.
    auto pack = packs && data ? packs->packs.Find([&](auto& each) { return each->id == data->id; }) : nullptr;
    _packData = pack ? *pack : nullptr;
    if (data) {
        auto look = Database::Sprites()->GetBountyAssets(data->id);
        backgroundGraphics->SetSprite(look->graphic);
        backgroundGraphicsColor->SetColor(look->color);
    }
    Object()->SetActive(!isActiveTemplate || (data && Runs(*data)));
    // The active template ends here and so never takes the locked or ready form. Hidden, it draws
    // nothing.
    if (isActiveTemplate) return Object()->IsActive() ? ShowActive() : void();
    // Missing data is shown as locked, which lets ShowPack read _data without a test.
    !data || data->locked ? ShowLocked() : ShowPack(isFirstInit);
}
void ListItemBountyPack::Refresh(bool isFirstInit) {
    Initialize(_data, isFirstInit);
    if (!isFirstInit) JobManager::BountyProgressEvent.Raise();  // the home screen shows it, too
}
void ListItemBountyPack::ValidateData() {
    // A bounty with less than two seconds left counts as over: at 1 second it is dropped, at 2 it
    // stays.
    if (_data && Runs(*_data) && TimeUtility::SecondsUntil(_data->activeBounty->expire) < 2)
        _data->activeBounty = nullptr;
}

static void ShowOnly(const ListItemBountyPack& row, Ptr<SceneObject> shown) {
    // Pass one of the row's three parents. The cancel button goes with the running form and the
    // info button with the ready form, so neither shows on a locked row.
    for (auto& each : {row.ActiveParent, row.NotActiveParent, row.LockedParent}) each->SetActive(each == shown);
    GameUtility::SafeActive(row.CancelButton, shown == row.ActiveParent);
    GameUtility::SafeActive(row.infoButton, shown == row.NotActiveParent);
}

void ListItemBountyPack::ShowLocked() {
    ShowOnly(*this, LockedParent);
    // An unknown pack gets the coming-soon title, and its condition is built with an empty benefit
    // name.
    std::string title = Words(_packData ? _packData->title : "bounty_pack_coming_soon");
    auto database = Database::Benefits();
    auto benefit = _packData ? database->GetBenefit(database->GetBenefitIdByBountyPackId(_packData->id)) : nullptr;
    lockedTitle->SetText(title);
    lockedDescription->SetText(
        Words("bounty_pack_unlock_condition", benefit ? Words("benefit_required", benefit->Name()) : "", title));
}

void ListItemBountyPack::ShowPack(bool isFirstInit) {
    ShowOnly(*this, NotActiveParent);
    // Both arrays run easy, medium, hard. Tasks and amountValues must have the same order and at
    // least three entries each.
    const int left[] = {_data->easyCurrent, _data->mediumCurrent, _data->hardCurrent};
    const int most[] = {_data->easyMax, _data->mediumMax, _data->hardMax};
    for (int i = 0; i < 3; i++) {
        Tasks[i]->SetText(Format("<color=#00FFFD>{0}</color>/{1}", left[i], most[i]));
        amountValues[i]->SetText(Format("{0}/{1}", left[i], most[i]));
    }
    NotActiveBountieTitle->SetText(_packData && !_packData->title.empty() ? Words(_packData->title)
                                                                          : "#pack_not_defined");
    // Snaps the choice of difficulties shut on the first draw only, so a later refresh does not
    // close a panel the player has open.
    if (isFirstInit) toggleActivationPanel(false, true);
    bool rests = TimeUtility::SecondsUntil(_data->cooldown) > 0;
    auto& active = UIWindowFamilyBounties::activeItem;
    bool isBusy = active && active->_data && Runs(*active->_data);
    // A running bounty is named before a cooldown when both apply. The empty text means there is
    // no objection.
    Alliance::Allow(NotActiveActivateButton, isBusy  ? Words("bounty_already_active")
                                             : rests ? Words("cooldown_active")
                                                     : "");
    GameUtility::SafeActive(ExpirationParent, rests);
    if (rests) Cooldown->Initialize(_data->cooldown);
}

void ListItemBountyPack::ShowActive() {
    // Without a definition the row keeps the look it had.
    if (!_packData) return;
    ShowOnly(*this, ActiveParent);
    auto& bounty = *_data->activeBounty;
    // The task is found by the bounty's id, the reward by its rarity. Either may be missing: the
    // texts then show placeholders and the points show 0.
    auto task = _packData->data->list.Find([&](auto& each) { return each->id == bounty.id; });
    auto reward = _packData->data->settings.Find([&](auto& each) { return each->rarity == bounty.rarity; });
    contractImage->SetSprite(bounty.rarity == "hard" ? HardIcon : bounty.rarity == "medium" ? mediumIcon : easyIcon);
    ActiveBountieTitle->SetText(task ? Words((*task)->title) : "#bounty_not_defined");
    ActiveBountieDescription->SetText(task ? Words((*task)->description, GameUtility::NumberToString(bounty.goal))
                                           : "#description_not_defined");
    BountyPoints->SetText(reward ? (*reward)->creditReward : 0);
    BountyPointsOther->SetText(reward ? (*reward)->goldCoinReward : 0);
    ThirdItemAmount->SetText("1");
    activeProgress->Set(bounty.current, bounty.goal);
    ActiveBountieTimer->Initialize(bounty.expire);
}

// ---- Choosing how hard it is ---------------------------------------------------------------------------------------

void ListItemBountyPack::OnStartPressed() {
    // Comes before the opening, so that closing panels across the window cannot shut the one about
    // to open.
    Window().OnDisableAllProcessPanels();
    toggleActivationPanel(true, false);
}
void ListItemBountyPack::OnDisableActivePanel() {
    // Tested so that a panel already closed does not start another fade.
    if (lastState) toggleActivationPanel(false, false);
}
void ListItemBountyPack::toggleActivationPanel(bool active, bool instant) {
    // Set when the fade begins, not when it ends. The two groups fade in opposite directions, so
    // one replaces the other.
    lastState = active;
    float seconds = instant ? 0 : 0.25f;
    Tweens::Fade(PopupPivot, active, seconds);
    Tweens::Fade(bountyListParent, !active, seconds);
}

void ListItemBountyPack::OnStartEasy() { Start("easy", _data->easyCurrent); }
void ListItemBountyPack::OnStartMedium() { Start("medium", _data->mediumCurrent); }
void ListItemBountyPack::OnStartHard() { Start("hard", _data->hardCurrent); }
void ListItemBountyPack::Start(const std::string& difficulty, int left) {
    int64_t untilMore = TimeUtility::SecondsUntil(Window().data->resetTime);
    // The used-up count is checked before the cooldown, so with both in the way the player reads
    // the time until the reset.
    if (left < 1)
        return SystemMessages::AddWarningMessage(
            Words("bounty_big_cooldown", TimeUtility::SecondsToReadableTimeCompact(int(untilMore))));
    if (TimeUtility::SecondsUntil(_data->cooldown) > 0)
        return SystemMessages::AddWarningMessage(Words("cooldown_active"));
    // The record is held by the callback and is updated even if the row has gone by the time the
    // answer comes; the row is tested before use.
    auto started = [row = Ref(this), data = _data](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        auto given = answer.GetData<GetRandomBountyResponse>();
        data->cooldown = given.cooldown;
        // The count lowered next is that of the rarity the server gave, not of the difficulty
        // asked for. If a hard bounty arrives while hardCurrent is 3, it becomes 2. A rarity other
        // than hard or medium counts as easy.
        data->activeBounty = given.bounty;
        (given.bounty->rarity == "hard"     ? data->hardCurrent
         : given.bounty->rarity == "medium" ? data->mediumCurrent
                                            : data->easyCurrent)--;
        if (row) row->OnDisableActivePanel();
        Window().Refresh(false);
    };
    Network::Ask("GetRandomBounty", Json::Object("packId", _data->id, "difficulty", difficulty), Free(started));
}

// ---- While one runs ------------------------------------------------------------------------------------------------

void ListItemBountyPack::OnCancelPressed() {
    auto cancelled = [data = _data](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        auto now = answer.GetData<FamilyBountyData>();
        // The answer replaces the whole record, so the id and cooldown are first carried over from
        // the old one. The copy goes into the existing object, so whoever shares it sees the new
        // counts.
        now.id = data->id;
        now.cooldown = data->cooldown;
        now.activeBounty = nullptr;
        *data = now;
        Window().Refresh(false);
    };
    // Copied before the question opens, because the bounty may expire while the player decides and
    // activeBounty would then be null.
    std::string id = _data->activeBounty->id;
    auto answered = [id, cancelled](bool yes) {
        if (yes) Network::Ask("CancelBounty", Json::Object("bountyId", id), Free(cancelled));
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("yes", "no", Words("cancel_bounty"), Words("cancel_bounty_info"),
                                                   answered);
}
void ListItemBountyPack::OnCooldownEnded() { Window().Refresh(false); }
void ListItemBountyPack::OnBountieExpired() {
    // The bounty is dropped locally without waiting for the server, so the refresh finds nothing
    // running.
    if (_data) _data->activeBounty = nullptr;
    Window().Refresh(false);
}
void ListItemBountyPack::ResetBountyCooldown() {
    // Nothing in _data changes here and the callback is empty, so this call alone does not alter
    // what the row shows.
    Network::Ask("ResetBountyCooldown", Json::Object("packId", _data->id), {}, false);
}

// ---- What there is to win ------------------------------------------------------------------------------------------

void ListItemBountyPack::OnInfoPressed() {
    if (!_packData) return;
    // Closes the choice of difficulties before the popup opens. The popup lists the most per
    // difficulty, not what is left.
    OnDisableActivePanel();
    HoveringPopups::BountyLoot()
        ->Init(Words("bounty_info_header", _data->easyMax, _data->mediumMax, _data->hardMax), _packData->data->settings)
        ->Open(HoveringPopups::Touch(), PivotPosition::top);
}
void BountiesInfoPanelReward::Initialize(int credits, int coins, int third, int seconds, const std::string& rarity) {
    // The rarity becomes part of the text key: "hard" looks up "bounty_hard".
    GameUtility::SafeText(difficulty, Words("bounty_" + rarity));
    amount1->SetText(Format("x{0}", credits));
    amount2->SetText(Format("x{0}", coins));
    amount3->SetText(Format("x{0}", third));
    timer->SetText(TimeUtility::SecondsToReadableTime(seconds));
}
