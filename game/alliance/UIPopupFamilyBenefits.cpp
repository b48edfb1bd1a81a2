/*
 * Runs the family benefits popup: an overview of the branches, a choice of the next benefit, a
 * page to donate to it, a group of related benefits and a summary. UIFamilyProjectsView opens the
 * pages and stores in back where the back button leads. The pages share the state in
 * Managers::Benefits(); server answers change that state first and then refresh a page or return
 * to the main one. Answers can arrive after a page has gone, so their handlers hold it as a Ref
 * and test it before use.
 */
#include "game/alliance/UIPopupFamilyBenefits.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIPopupReroll.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/rules/Families.h"
#include "game/shop/RewardItemUtility.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UISelectableList.h"
#include "game/ui/windows/PopupFrame.h"

FIELDS(UIFamilyBenefitItem, _icon, _txtTitle, _txtEffect, _txtDescription, _txtTierRequired, _txtState, _txtShortValue,
       _txtBonusTitle, _txtBonusValues, _progressBar, _selection)
OPERATIONS(UIFamilyBenefitItem, OnClickMain)
FIELDS(UIFamilyBenefitRow, _item)
FIELDS(UIFamilyBenefitsMain, BASE(UIContainerBase), _rows, _rankProgress, _txtCurrentLevel, _txtNextLevel)
FIELDS(UIFamilyBenefitsSelect, BASE(UIContainerBase), _templateBenefitItem, _containerLoading, _nothing)
OPERATIONS(UIFamilyBenefitsSelect, OnButtonConfirm, OnButtonCancel, OnButtonOthers)
FIELDS(UIFamilyBenefitsInfo, BASE(UIContainerBase), _btnDonate, _currentItem, _containerNextCharge,
       _txtNextDonationCharge, _txtDonationCharges, _txtDonationCost, _txtContributionReward, _txtFamilyChipReward)
OPERATIONS(UIFamilyBenefitsInfo, OnButtonDonate, OnButtonRevoke, OnButtonInfo)
FIELDS(UIFamilyBenefitsGroupInfo, BASE(UIContainerBase), _templateItem)
FIELDS(UIFamilyBenefitItemSummary, _imgIcon, _txtName, _txtEffect, _txtState)
FIELDS(UIFamilyBenefitsSummary, BASE(UIContainerBase), _templateItem)
FIELDS(UIPopupFamilyBenefits, BASE(UIWindow))
FIELDS(UIFamilyProjectsView, BASE(UIView), containers, _txtHeader)
OPERATIONS(UIFamilyProjectsView, OpenMain, OpenSummary)

static FamilyBenefits& Benefits() { return *Managers::Benefits(); }
// Looked up on every call, so click handlers and answers need not keep a pointer to the view.
static UIFamilyProjectsView& View() {
    return *GameUI::GetWindow<UIPopupFamilyBenefits>()->ViewInstance<UIFamilyProjectsView>();
}
// Gives at most two decimals and no percent sign: 0.125 as a percentage becomes "12.5", a plain
// 1.5 stays "1.5".
static std::string Shown(float value, bool isPercentage) {
    return Format("{0:0.##}", isPercentage ? value * 100 : value);
}

// ---- One benefit ---------------------------------------------------------------------------------------------------

int64_t UIFamilyBenefitItem::UnlockSecondsLeft() const { return TimeUtility::SecondsUntil(_unlockTime) + 1; }

// Switches an item between its two looks: a chosen benefit with texts and progress, or an empty
// slot with a state line and the default icon. Not every prefab has all these parts, hence the
// Safe calls.
static void ShowContent(const UIFamilyBenefitItem& item, bool isChosen) {
    for (auto& label : {item._txtTitle, item._txtEffect, item._txtDescription, item._txtShortValue})
        GameUtility::SafeActive(label, isChosen);
    GameUtility::SafeActive(item._progressBar, isChosen);
    GameUtility::SafeActive(item._txtState, !isChosen);
    if (!isChosen) GameUtility::SafeSprite(item._icon, Database::Benefits()->defaultGraphic);
}
void UIFamilyBenefitItem::InitLocked(const std::string& category, int64_t unlockTime) {
    _category = category;
    _unlockTime = unlockTime;
    _isLocked = true;
    data = nullptr;
    ShowContent(*this, false);
    ClickAction = [](auto) { SystemMessages::AddWarningMessage(Words("locked")); };
    // Fills in the countdown at once; if the unlock time has already passed, this turns the item
    // straight into a selectable one.
    OnFrame();
}
void UIFamilyBenefitItem::OnFrame() {
    if (!_isLocked) return;
    int64_t seconds = UnlockSecondsLeft();
    // UnlockSecondsLeft adds one, so 1 here means that no time is left. With 90 seconds to go the
    // text is made from 91, and at 0 the slot opens.
    if (seconds <= 1) return InitSelect();
    _txtState->SetText(Named(Words("tip_unlocks_in"), TimeUtility::SecondsToReadableTime(seconds), "\n"));
}
void UIFamilyBenefitItem::InitSelect() {
    _isLocked = false;
    ShowContent(*this, false);
    _txtState->SetKey("action_select_benefit");
    // The category is read from the clicked item, which InitLocked has given it before.
    ClickAction = [](Ptr<UIFamilyBenefitItem> item) { View().OpenSelect(item->Category()); };
}
void UIFamilyBenefitItem::Init(const Shared<BenefitUserItemData>& benefit) {
    auto definition = Database::Benefits()->GetBenefit(benefit->id);
    // A benefit that the database doesn't know hides its item, and the rest of the item stays as
    // it was.
    Object()->SetActive(bool(definition));
    if (!definition) return;
    _isLocked = false;
    // Has to be set before InitData, which draws the progress bar from it.
    _contribution = benefit->contribution;
    InitData(definition);
    ClickAction = [benefit](auto) { View().OpenInfo(benefit); };
}

// What the family's next level of it adds.
static float NextValue(const BenefitItemData& benefit) {
    // The number of bought levels serves as the index of the next: none bought reads GetLevel(0),
    // two bought read GetLevel(2). A benefit without levels uses its own value, and text that
    // isn't a number counts as 0.
    auto bought = Benefits().GetBenefitUserData(benefit.id);
    return ParseFloat(benefit.levels.Empty() ? benefit.value : benefit.GetLevel(bought ? bought->level : 0)->value)
        .value_or(0);
}
static std::string EffectOf(const BenefitItemData& benefit) {
    auto action = Database::Benefits()->GetAction(benefit.actionKey);
    // Without an action, or an effect text for it, the plain description has to do.
    if (!action || action->effect.empty()) return benefit.Description();
    return Words(action->effect, Shown(NextValue(benefit), benefit.isPercentage),
                 Shown(benefit.secondaryValue, benefit.secondaryIsPercentage));
}
static std::string ShortValueOf(const BenefitItemData& benefit) {
    float value = NextValue(benefit);
    // Unlocking has no amount to show, nor has a value of 0 or less. Otherwise 0.25 as a
    // percentage gives "+25%" and a plain 25 gives "+25".
    if (value <= 0 || benefit.actionKey == "UNLOCK") return "";
    return "+" + Shown(value, benefit.isPercentage) + (benefit.isPercentage ? "%" : "");
}
// Fills the item from its definition and leaves ClickAction alone, so the group page can use it
// directly. The progress bar shows _contribution, which callers set first.
void UIFamilyBenefitItem::InitData(const Shared<BenefitItemData>& definition) {
    data = definition;
    ShowContent(*this, true);
    GameUtility::SafeSprite(_icon, Database::Benefits()->GetBenefitIcon(data->id));
    GameUtility::SafeText(_txtTitle, data->Name());
    GameUtility::SafeText(_txtEffect, EffectOf(*data));
    if (_txtDescription) _txtDescription->SetText(data->actionKey == "UNLOCK" ? "" : data->Description());
    GameUtility::SafeText(_txtShortValue, ShortValueOf(*data));
    GameUtility::SafeText(_txtBonusTitle, data->effect2Name.empty() ? "" : Words(data->effect2Name));
    // Square brackets in the data mark what is to be coloured: "[5] units" shows the 5 in green.
    GameUtility::SafeText(_txtBonusValues,
                          Replace(Replace(data->effect2Value, "[", "<color=#9BDB52>"), "]", "</color>"));
    int points, required, tier, next;
    Benefits().GetBenefitTierInfo(points, required, tier, next);
    // The requirement appears while the family's tier is below the benefit's: at tier 2, a benefit
    // of tier 3 shows it and one of tier 2 doesn't.
    GameUtility::SafeText(_txtTierRequired, tier < data->tier ? Words("benefit_level_required", data->tier) : "");
    if (_progressBar) _progressBar->Set(_contribution, data->contributionGoal);
}

// ---- All branches --------------------------------------------------------------------------------------------------

void UIFamilyBenefitRow::Init(BenefitType category) {
    std::string name = ToText(category);
    auto branch = Benefits().GetBranch(name);
    // InitLocked also serves a branch that is free to choose: its unlock time has passed, so the
    // item becomes selectable at once.
    branch->running ? _item->Init(branch->running) : _item->InitLocked(name, branch->unlockTime);
}
void UIFamilyBenefitsMain::Refresh() {
    // Sets which branch each row shows. There must be no more rows than the three entries here, or
    // the index would run past the array.
    static constexpr BenefitType order[] = {BenefitType::leadership, BenefitType::social, BenefitType::economy};
    for (int i = 0; i < _rows.Count(); i++) _rows[i]->Init(order[i]);
    int points, required, tier, next;
    Benefits().GetBenefitTierInfo(points, required, tier, next);
    _rankProgress->Set(points, required);
    _txtCurrentLevel->SetText(tier);
    _txtNextLevel->SetText(next);
}

// ---- What comes next -----------------------------------------------------------------------------------------------

void UIFamilyBenefitsSelect::Init(const std::string& category) {
    _category = category;
    GameUtility::ClearCacheViews(_items);
    // Options drawn earlier are shown again; the server is asked to draw when there are none.
    Benefits().GetBenefitSelection(category).Empty() ? Ask(false) : ShowOptions();
}
// Others draw and choose, too.
void UIFamilyBenefitsSelect::Refresh() {
    // Once a benefit runs in this branch there's nothing left to choose, so the page gives way to
    // the main one.
    if (Benefits().GetBranch(_category)->running) return View().OpenMain();
    List<std::string> shown;
    for (auto& item : _items)
        if (item->Object()->IsActive()) shown.Add(item->data->id);
    // ShowOptions clears the player's mark, so it runs only if the options differ from those on
    // screen. The order counts too: the same ids in another order are drawn again.
    if (shown != Benefits().GetBenefitSelection(_category)) ShowOptions();
}
void UIFamilyBenefitsSelect::Ask(bool others) {
    GameUtility::SafeActive(_containerLoading, true);
    GameUtility::SafeActive(_nothing, false);
    // The category is copied, so the drawn options reach the right branch even if the page has
    // gone or shows another one by then.
    auto drawn = [panel = Ref(this), category = _category](HandledNetworkResponse& answer) {
        if (answer.IsSuccessfull)
            Benefits().GetBranch(category)->pool = FromJson<List<std::string>>(answer.responseObject["benefits"]);
        else
            answer.ShowErrorMessage();
        if (panel) answer.IsSuccessfull ? panel->ShowOptions() : View().OpenMain();
    };
    if (!others) return HandledNetworkAsyncRequests::RequestGetRandomBenefits(_category, Free(drawn));
    // Sends the present options along under "than", next to the flag that others are wanted.
    Json fields =
        Json::Object("category", _category, "others", true, "than", ToJson(Benefits().GetBenefitSelection(_category)));
    Network::Ask("GetRandomBenefits", fields, Free(drawn));
}
void UIFamilyBenefitsSelect::OnButtonOthers() {
    // Nothing is asked of the server unless the player agrees in the popup.
    std::function<void(bool)> answered = Bound(this, [this](bool yes) { yes ? Ask(true) : void(); });
    GameUI::GetWindow<UIPopupReroll>()->Open(Rules::OtherProjectsPrice, answered);
}
void UIFamilyBenefitsSelect::ShowOptions() {
    GameUtility::SafeActive(_containerLoading, false);
    GameUtility::SafeActive(_nothing, Benefits().GetBenefitSelection(_category).Empty());
    // Marks the clicked item and unmarks the rest, so at most one is chosen. It is copied into
    // each item's ClickAction and so outlives this call.
    auto choose = [this](Ptr<UIFamilyBenefitItem> chosen) {
        for (auto& item : _items) item->_selection->SetActive(item == chosen);
    };
    GameUtility::ShowCachedViews(_templateBenefitItem, Benefits().GetBenefitSelection(_category), _items,
                                 [&](Ptr<UIFamilyBenefitItem> item, const std::string& id) {
                                     item->Init(New<BenefitUserItemData>(id));
                                     // Must come after Init, which sets a click action that opens
                                     // the donation page.
                                     item->ClickAction = choose;
                                     // Rows are reused, so a mark left from earlier options has to
                                     // go.
                                     item->_selection->SetActive(false);
                                 });
}
void UIFamilyBenefitsSelect::OnButtonConfirm() {
    if (!AllianceRoles::canEditBenefits()) return SystemMessages::AddWarningMessage(Words("error_rights1"));
    // The cache can hold hidden rows from a longer list, so a marked row counts only if it's
    // active too.
    auto chosen = _items.Find([](auto& item) { return item->Object()->IsActive() && item->_selection->Active(); });
    if (!chosen) return SystemMessages::AddWarningMessage(Words("warning_select_benefit"));
    std::string id = (*chosen)->data->id;
    auto begun = [panel = Ref(this), id](HandledNetworkResponse& answer) {
        // The benefit is added locally before the main page opens, so that its row already shows
        // it as running.
        answer.IsSuccessfull ? Benefits().AddBenefit(New<BenefitUserItemData>(id)) : answer.ShowErrorMessage();
        if (panel) View().OpenMain();
    };
    HandledNetworkAsyncRequests::RequestChooseBenefit(id, Free(begun));
}
void UIFamilyBenefitsSelect::OnButtonCancel() { View().OpenMain(); }

// ---- Giving for it -------------------------------------------------------------------------------------------------

void UIFamilyBenefitsInfo::Init(const Shared<BenefitUserItemData>& benefit) {
    _currentData = benefit;
    // The donation's size, rewards and limit are read once here; Refresh doesn't read them again.
    _contributionLevel = Benefits().GetCurrentContributionLevel();
    _rewardChips = Benefits().GetDonateRewardsChips();
    _maxDonationCharges = Benefits().GetMaxContributions();
    _txtDonationCost->SetText(GameUtility::NumberToString(_contributionLevel->contributionSize));
    _txtContributionReward->SetText(Format("+{0}", _contributionLevel->contributionValue));
    _txtFamilyChipReward->SetText(Format("+{0}", _rewardChips));
    Refresh();
}
void UIFamilyBenefitsInfo::Refresh() {
    // The family may have come anew from the server.
    bool isRunning = false;
    // Looks for the benefit by id and takes over the object from the branch, since the one held so
    // far may no longer belong to the current state.
    for (auto& branch : *Benefits().branches) {
        if (!branch->running || branch->running->id != _currentData->id) continue;
        _currentData = branch->running;
        isRunning = true;
    }
    // The item is filled before IsCompleted is asked of it. A completed benefit may stay on the
    // page although no branch runs it any more.
    _currentItem->Init(_currentData);
    if (!isRunning && !_currentItem->IsCompleted()) return View().OpenMain();  // somebody has given it up
    View()._txtHeader->SetText(_currentItem->data->Name());
    // Has to come before the objection is chosen, which depends on the charges counted here.
    RefreshRecharges();
    bool canPay = CashManager::EnoughResources(_contributionLevel->contributionSize, ResourceType::Cash);
    // The first reason that applies is the one given: a full benefit comes before missing charges,
    // and those before missing cash.
    std::string objection = _currentItem->IsCompleted() ? "warning_donation_full"
                            : _donationCharges < 1      ? "warning_no_donation_chances"
                            : !canPay                   ? "warning_notEnoughRes"
                                                        : "";
    Alliance::Allow(_btnDonate, objection.empty() ? "" : Words(objection));
}
// Each stored time stands for one used charge until it passes. With a limit of 5 and two times
// still ahead, 3 charges are left and the text reads 3/5. Sorting puts the earliest first, where
// OnFrame looks for the next charge.
void UIFamilyBenefitsInfo::RefreshRecharges() {
    auto& times = Player::Current()->familyContributionTimeout;
    times.RemoveAll([](int64_t time) { return TimeUtility::SecondsUntil(time) < 1; });
    times.Sort(std::less<>());
    _donationCharges = _maxDonationCharges - times.Count();
    _txtDonationCharges->SetText(
        Words("info_chances", Format("<color=#9BDB52>{0}</color>/{1}", _donationCharges, _maxDonationCharges)));
}
void UIFamilyBenefitsInfo::OnFrame() {
    // Frames can come before Init has given the page a benefit.
    if (!_currentData) return;
    bool waits = _donationCharges < _maxDonationCharges;
    GameUtility::SafeActive(_containerNextCharge, waits);
    if (!waits) return;
    // Fewer charges than the limit means that RefreshRecharges has left at least one time in the
    // list, so there is a first.
    int64_t seconds = TimeUtility::SecondsUntil(Player::Current()->familyContributionTimeout.First());
    // When the time is up, Refresh removes it and so gives the charge back; this also updates the
    // button.
    seconds < 1 ? Refresh() : _txtNextDonationCharge->SetText(TimeUtility::SecondsToReadableTime(seconds));
}
// What has become of the benefit comes as a push, to everybody.
void UIFamilyBenefitsInfo::OnButtonDonate() {
    // Benefit, level and chips are copied as they were at the click, because the page may show
    // something else when the answer arrives.
    auto donated = [view = Ref(this), benefit = _currentData, level = _contributionLevel,
                    chips = _rewardChips](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        Json given = answer.responseObject;
        // The new time is added at the end; Refresh sorts the list again, if the page is still
        // there.
        if (given.Has("timeout")) Player::Current()->familyContributionTimeout.Add(given["timeout"].Long());
        // Cash is taken and chips are given once the server has agreed, so a refusal needs nothing
        // undone.
        CashManager::PayWithCash(level->contributionSize, ResourceType::Cash);
        RewardItemUtility::AddToInventory("4", chips);
        benefit->contribution += level->contributionValue;
        // Passes the new total by id as well, since a refresh may have put another object in the
        // branch meanwhile. For example, 40 plus a contribution of 10 sets 50, not 10 more.
        Benefits().SetContribution(benefit->id, benefit->contribution);
        if (given.Has("cooldown")) Benefits().UpdateCooldownFromBenefitId(benefit->id, given["cooldown"].Long());
        if (view) view->Refresh();
    };
    HandledNetworkAsyncRequests::RequestContributeBenefit(_currentData->id, Free(donated));
}
void UIFamilyBenefitsInfo::OnButtonRevoke() {
    if (!AllianceRoles::canEditBenefits()) return SystemMessages::AddWarningMessage(Words("error_rights1"));
    if (_currentItem->IsCompleted()) return SystemMessages::AddWarningMessage(Words("warning_cant_revoke_benefit"));
    auto revoked = [view = Ref(this), id = _currentData->id](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        // Cooldown and removal both come before OpenMain, so that the main page draws the branch
        // without the benefit and with its new unlock time.
        Benefits().UpdateCooldown(answer.responseObject["category"].Text(), answer.responseObject["cooldown"].Long());
        Benefits().RemoveBenefit(id);
        if (view) View().OpenMain();
    };
    // The id is copied, so the answer to the question concerns the benefit it was asked about even
    // if the page has changed.
    auto answered = [id = _currentData->id, revoked](bool yes) {
        if (yes) HandledNetworkAsyncRequests::RequestRevokeBenefit(id, Free(revoked));
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("yes", "no", Words("revoke"), Words("revoke_info"), answered);
}
void UIFamilyBenefitsInfo::OnButtonInfo() { View().OpenGroup(_currentData); }

// ---- All that do the same ------------------------------------------------------------------------------------------

void UIFamilyBenefitsGroupInfo::Init(const Shared<BenefitItemData>& data) {
    // Benefits with the key UNLOCK share no common effect, so such a benefit is shown alone;
    // others appear with all that have the same action.
    auto same = data->actionKey == "UNLOCK" ? List<Shared<BenefitItemData>>{data}
                                            : Database::Benefits()->GetBenefitsByActionType(data->actionKey);
    GameUtility::ShowCachedViews(_templateItem, same, _items, [](Ptr<UIFamilyBenefitItem> item, auto& each) {
        auto running = Benefits().GetBranch(each->category)->running;
        // A benefit that isn't running shows no progress, and resetting to 0 clears what a reused
        // row held. It has to precede InitData, which draws the bar.
        item->_contribution = running && running->id == each->id ? running->contribution : 0;
        item->InitData(each);
    });
}

// ---- What all are worth --------------------------------------------------------------------------------------------

void UIFamilyBenefitItemSummary::ShowState(bool active, int tier) {
    int points, required, current, next;
    Benefits().GetBenefitTierInfo(points, required, current, next);
    Object()->Get<CanvasGroup>()->SetAlpha(active ? 1 : 0.5f);
    // There are three cases: active, tier not reached, and nothing at all when the tier is reached
    // but the benefit isn't active.
    _txtState->SetText(active           ? "<color=#9BDB52>" + Words("active") + "</color>"
                       : current < tier ? Words("benefit_level_required", tier)
                                        : "");
}
void UIFamilyBenefitItemSummary::Init(const BenefitActionData& action) {
    float worth = 0;  // all levels that were bought count together
    bool isPercentage = false, isActive = false;
    auto benefits = Database::Benefits()->GetBenefitsByActionType(action.id);
    for (auto& benefit : benefits) {
        worth += Benefits().GetBeneftiValueNewPercent(benefit->id);
        // The last benefit's flag decides how the sum is shown, so all benefits of one action have
        // to agree on it.
        isPercentage = benefit->GetLevel(0)->isPercentage;
        isActive = isActive || Benefits().BenefitIsUnlocked(benefit->id);
    }
    // The first benefit lends its icon to the whole action, so there must be at least one.
    GameUtility::SafeSprite(_imgIcon, Database::Benefits()->GetBenefitIcon(benefits.First()->id));
    _txtName->SetKey(action.name);
    _txtEffect->SetText(Words(action.effect, Shown(worth, isPercentage)));
    ShowState(isActive, Benefits().GetMinimumTier(action.id));
}
void UIFamilyBenefitItemSummary::InitUnlock(const BenefitItemData& benefit) {
    GameUtility::SafeSprite(_imgIcon, Database::Benefits()->GetBenefitIcon(benefit.id));
    _txtName->SetText(benefit.Name());
    _txtEffect->SetText(benefit.Description());
    ShowState(Benefits().BenefitIsUnlocked(benefit.id), benefit.tier);
}

// One row of the summary before it's drawn; exactly one of the two pointers is set, and that
// decides how the row is filled.
struct SummaryEntry {
    int tier = 0;
    Shared<BenefitActionData> action;  // or one benefit
    Shared<BenefitItemData> benefit;
};
// Fills the page itself on opening, which is why OpenSummary calls neither Init nor Refresh.
void UIFamilyBenefitsSummary::Open() {
    UIContainerBase::Open();
    List<SummaryEntry> entries;
    // Actions with a minimum tier of INT_MAX are left out, and UNLOCK is handled below, one row
    // for each benefit.
    for (auto& action : Database::Benefits()->GetActions())
        if (int tier = Benefits().GetMinimumTier(action->id); action->id != "UNLOCK" && tier < INT_MAX)
            entries.Add({tier, action, nullptr});
    for (auto& benefit : Database::Benefits()->GetBenefitsByActionType("UNLOCK"))
        entries.Add({benefit->tier, nullptr, benefit});
    // Sorted after both loops, so that actions and unlocks are mixed by tier.
    entries.SortBy([](auto& entry) { return entry.tier; });
    GameUtility::ShowCachedViews(_templateItem, entries, _items, [](Ptr<UIFamilyBenefitItemSummary> row, auto& entry) {
        entry.action ? row->Init(*entry.action) : row->InitUnlock(*entry.benefit);
    });
}

// ---- From page to page ---------------------------------------------------------------------------------------------

bool UIPopupFamilyBenefits::GoBack() {
    // The step is taken out before it runs, because it may set a new one. From the group page,
    // back opens the donation page, which sets back to the main page; the next back opens that and
    // leaves none, so the one after it goes to UIWindow::GoBack.
    auto back = isOpen() ? std::exchange(View().back, {}) : nullptr;
    if (!back) return UIWindow::GoBack();
    back();
    return true;
}
void UIPopupFamilyBenefits::RefreshForChanges() {
    // A closed popup needs no refresh, as OnOpen starts from the main page again.
    if (isOpen()) View().containers->Refresh();
}

void UIFamilyProjectsView::OnOpen() {
    UIView::OnOpen();
    OpenMain();
}
void UIFamilyProjectsView::OpenMain() {
    // The main page is the root: with no step stored, going back is left to the window.
    back = {};
    _txtHeader->SetKey("title_familyBenefits");
    containers->Open<UIFamilyBenefitsMain>()->Refresh();
}
void UIFamilyProjectsView::OpenSelect(const std::string& category) {
    // Checked before anything changes, so a player without the right stays on the present page.
    if (!AllianceRoles::canOpenSelectView()) return SystemMessages::AddWarningMessage(Words("error_rights1"));
    back = [this] { OpenMain(); };
    _txtHeader->SetKey("action_select_benefit");
    containers->Open<UIFamilyBenefitsSelect>()->Init(category);
}
void UIFamilyProjectsView::OpenInfo(const Shared<BenefitUserItemData>& benefit) {
    // Must be set before Init, which can itself return to the main page and clear it; set
    // afterwards, it would leave a stale step there. The header isn't set here, as the page's
    // Refresh puts the benefit's name in it.
    back = [this] { OpenMain(); };
    containers->Open<UIFamilyBenefitsInfo>()->Init(benefit);
}
void UIFamilyProjectsView::OpenGroup(const Shared<BenefitUserItemData>& benefit) {
    // Keeps the benefit, so that going back leads to its donation page and not to the main one.
    back = [this, benefit] { OpenInfo(benefit); };
    containers->Open<UIFamilyBenefitsGroupInfo>()->Init(Database::Benefits()->GetBenefit(benefit->id));
}
void UIFamilyProjectsView::OpenSummary() {
    back = [this] { OpenMain(); };
    _txtHeader->SetKey("benefit_summary");
    containers->Open<UIFamilyBenefitsSummary>();
}
