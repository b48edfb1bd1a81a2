/*
 * Lets members raise the family's privileges with gold or cash, and start or speed up their
 * upgrades. Refresh lists the privileges still below their top level, picks one and gives its row
 * to ShowPerkDetails, which shows the donation, upgrade-ready or upgrade-running part. The button
 * handlers work on that selected row and send requests; local records change only once a
 * successful reply arrives. The window keeps the last choice and the gold roll, while the view
 * keeps the rows. OnFrame runs the countdowns and asks the server about upgrades whose time is up.
 */
#include "game/alliance/UIWindowFamilyDonations.h"

#include "game/account/Analytics.h"
#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowPerkDonationCooldown.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Families.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/Sliders.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(PerkDonationListItem_PerkFavorite, perkId)
FIELDS(PerkDonationListItem, icon, title, subtitle, buttonMarkAsFavorite, progressBarDontaions, progressBarUpgrade,
       effectShimmer, favoriteIndicator, upgradeInProgressIndicator, upgradeAvailableIndicator, selection)
OPERATIONS(PerkDonationListItem, OnButtonSelect, OnButtonSetFavorite)
FIELDS(OnDonateServerResponse, perkPointsToAdd, perkPointsAfterAdd, count, maxDonations, timeout_start_date,
       timeout_end_date)
FIELDS(UIWindowFamilyDonations_PerkUpgrade, upgradeStartDate, upgradeEndDate)
FIELDS(UIWindowFamilyDonations, BASE(UIWindow))
FIELDS(UIFamilyDonationsView, BASE(UIView), perkTemplate, perkParent, icon, perkName, perkDescription, perkEffect,
       progressBarPerk, familyCash, containerDonate, contianerUpgradeAvailable, containerUpgradeInProgress,
       buttonDonateGold, buttonDonateCash, goldPrice, cashPrice, goldPoints, cashPoints, goldTokens, cashTokens,
       goldForFamily, cashForFamily, donationLimitBar, cooldownText, upgradeTime, upgradePoints, buttonUpgrade,
       progressTime, speedUp1h, speedUp6h, speedUp24h)
OPERATIONS(UIFamilyDonationsView, OnButtonDonateGold, OnButtonDonateCash, OnButtonUpgrade, OnButtonSpeedUp)

static FamilyPerkData& DefinitionOf(const FamilyPerk& perk) { return *Database::Family()->GetPerkDataById(perk.id); }
static std::string TimeTo(int64_t date) { return TimeUtility::SecondsToReadableTime(TimeUtility::SecondsUntil(date)); }

// ---- A privilege ---------------------------------------------------------------------------------------------------

void PerkDonationListItem::Initialize(const Shared<FamilyPerk>& data) {
    assignedData = data;
    auto& definition = DefinitionOf(*data);
    title->SetText(data->level > 0 ? Words("perk_with_level", Words(definition.data.name), data->level)
                                   : Words(definition.data.name));
    subtitle->SetKey(definition.data.description);
    icon->SetSprite(definition.icon);
    // Counts on there being a next level. The view's Refresh keeps privileges at their top level
    // out of the list.
    progressBarDontaions->Set(data->perk_points, definition.GetNextLevelData()->perkPoints);
    // A row is in one of three states, and a running upgrade wins over a full bar. Idle shows the
    // donation bar and the favourite mark or button, full adds the shimmer and the upgrade sign,
    // and growing swaps the donation bar for the upgrade bar.
    bool full = data->upgradeRequired(), grows = data->upgradeInProgress(), idle = !full && !grows;
    GameUtility::SafeActive(buttonMarkAsFavorite, idle && !data->favorite && AllianceRoles::canMarkAsFavorite());
    GameUtility::SafeActive(favoriteIndicator, idle && data->favorite);
    GameUtility::SafeActive(upgradeAvailableIndicator, full && !grows);
    GameUtility::SafeActive(effectShimmer, full && !grows);
    GameUtility::SafeActive(upgradeInProgressIndicator, grows);
    GameUtility::SafeActive(progressBarUpgrade, grows);
    GameUtility::SafeActive(progressBarDontaions, !grows);
}
void PerkDonationListItem::OnFrame() {
    // A row may get frames before Initialize has given it a privilege, and without a running
    // upgrade there is no end date to count towards.
    if (!assignedData || !assignedData->upgradeInProgress()) return;
    int needed = DefinitionOf(*assignedData).GetNextLevelData()->upgradeTimeInSeconds;
    int64_t left = TimeUtility::SecondsUntil(assignedData->upgradeEndDate);
    // The bar fills with the time already spent, while its text tells the time left: with 3600
    // seconds needed and 900 left it stands at 2700 of 3600.
    progressBarUpgrade->Set(double(needed - left), needed, TimeUtility::SecondsToReadableTime(left));
}
void PerkDonationListItem::ToggleSelection(bool state) { GameUtility::SafeActive(selection, state); }
// The row finds the view by climbing the scene tree, so it has to sit somewhere below it.
void PerkDonationListItem::OnButtonSelect() { Object()->GetAbove<UIFamilyDonationsView>()->ShowPerkDetails(this); }
void PerkDonationListItem::OnButtonSetFavorite() {
    // The favourite changes only after the server agrees, and the id is taken from its reply. The
    // callback keeps no pointer to this row, and the window's Refresh does nothing if the list has
    // been closed meanwhile.
    Network::HandledRequest()->RequestFavoritePerk(
        assignedData->id, Free([](HandledNetworkResponse& answer) {
            if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
            Player::Family()->SetFavoritePerkById(answer.GetData<PerkDonationListItem_PerkFavorite>().perkId);
            GameUI::GetWindow<UIWindowFamilyDonations>()->Refresh();
        }));
}

// ---- All of them ---------------------------------------------------------------------------------------------------

void UIWindowFamilyDonations::OpenWithFirstItem() {
    // With no remembered id, the view's Refresh starts from the favourite instead of the privilege
    // shown last.
    previousSelection.clear();
    Open();
}
void UIWindowFamilyDonations::Refresh() {
    // A change can arrive while the window is closed or has no view yet; there is nothing to
    // redraw then.
    if (auto shown = ViewInstance<UIFamilyDonationsView>(); shown && isOpen()) shown->Refresh();
}

UIWindowFamilyDonations& UIFamilyDonationsView::Window() const { return *controller->As<UIWindowFamilyDonations>(); }

void UIFamilyDonationsView::OnOpen() {
    UIView::OnOpen();
    perkTemplate->Object()->SetActive(false);
    goldPrice->SetText(Rules::GiftOfGold.price);
    cashPrice->SetText(GameUtility::NumberToString(Rules::GiftOfCash.price));
    goldPoints->SetText(Words("privilege_points", Rules::GiftOfGold.points));
    cashPoints->SetText(Words("privilege_points", Rules::GiftOfCash.points));
    // The giver and the family get the same number of tokens, so one value fills both labels.
    for (auto& label : {cashTokens, cashForFamily}) label->SetText(Format("+{0}", Rules::GiftOfCash.tokens));
    for (auto& label : {goldTokens, goldForFamily}) label->SetText(Format("+{0}", Rules::GiftOfGold.tokens));
    for (auto& [label, hours] : {std::pair{speedUp1h, 1}, {speedUp6h, 6}, {speedUp24h, 24}})
        label->SetText(Rules::PrivilegeBoostPrice(hours));
    Refresh();
}

void UIFamilyDonationsView::Refresh() {
    // Takes the privileges this family has a record of and whose definition is not at its top
    // level, in the order of the database.
    List<Shared<FamilyPerk>> growing;
    for (auto& definition : Database::Family()->familyPerks)
        if (auto perk = Player::Family()->GetFamilyPerkById(definition->id); perk && !definition->maxLevelReached())
            growing.Add(perk);
    // With nothing left to raise there is no row to select, so the window closes itself here.
    // Whoever opened it must expect to find it closed again.
    if (growing.Empty()) {
        SystemMessages::AddWarningMessage(Words("all_privileges"));
        return controller->Back();
    }
    GameUtility::ShowCachedViews(perkTemplate, perkParent, growing, perkListItems,
                                 [](Ptr<PerkDonationListItem> row, auto& perk) { row->Initialize(perk); });
    familyCash->SetText(GameUtility::NumberToString(Player::Family()->goldCoins));

    // Picks the remembered privilege, or the favourite if none is remembered. If neither is found
    // the index is -1 and max turns it into 0, the first row. This happens when the remembered
    // privilege has reached its top level and left the list. The index is one into growing, so the
    // rows must stand in the same order.
    std::string& last = Window().previousSelection;
    auto chosen = growing.FindIndex([&](auto& perk) { return last.empty() ? perk->favorite : perk->id == last; });
    ShowPerkDetails(perkListItems[std::max(chosen, 0)]);
}

// The end of the scale for the effect bar, read from the top level. Which field holds the effect
// depends on the type: capacity, request limit or, for the rest, a percentage.
static float GreatestValue(const FamilyPerkData& privilege) {
    auto last = privilege.GetMaxLevelData();
    return privilege.type == PerkType::familyCapacity ? float(last->capacity)
           : privilege.type == PerkType::helpRequest  ? float(last->limit)
                                                      : last->timeToReduceInPercents;
}
void UIFamilyDonationsView::ShowPerkDetails(Ptr<PerkDonationListItem> row) {
    // Everything below the list follows this row: the donation, upgrade and speed-up handlers read
    // their privilege from currentSelection.
    currentSelection = row;
    for (auto& each : perkListItems) each->ToggleSelection(each == row);
    auto& perk = *row->assignedData;
    // Remembered on the window, so that a Refresh after a reply comes back to this privilege
    // instead of jumping to the favourite.
    Window().previousSelection = perk.id;
    auto& definition = DefinitionOf(perk);
    auto effect = definition.GetUpgradeData();
    icon->SetSprite(definition.icon);
    perkName->SetKey(definition.data.name);
    perkDescription->SetKey(definition.data.description);
    // These two types shorten a time, so their effect is written as a reduction in percent. Going
    // from 5 to 10 reads −5% → −10% for them and +5 → +10 for the others.
    bool isTime = definition.type == PerkType::upgradeTime || definition.type == PerkType::capoHeal;
    perkEffect->SetText(Format(isTime ? "−{0}% → <color=#9BDB52>−{1}%</color>" : "+{0} → <color=#9BDB52>+{1}</color>",
                               effect.current, effect.upgrade));
    progressBarPerk->Initialize(effect.current, GreatestValue(definition), effect.upgrade, UiSorvikSliderType::upgrade,
                                isTime ? "%" : "");
    // The end date is tested before the points. An upgrade whose time is up keeps its date until
    // new data comes, and must not be offered for upgrading again in between.
    perk.upgradeEndDate > 0  ? SetActiveContainer(containerUpgradeInProgress)
    : perk.upgradeRequired() ? ShowUpgrade()
                             : ShowDonations();
}
void UIFamilyDonationsView::SetActiveContainer(Ptr<SceneObject> container) {
    // Setting all three on each call keeps at most one visible, whichever was shown before.
    for (auto& each : {containerDonate, contianerUpgradeAvailable, containerUpgradeInProgress})
        each->SetActive(each == container);
}
void UIFamilyDonationsView::ShowUpgrade() {
    SetActiveContainer(contianerUpgradeAvailable);
    // This part is shown once the points are full, so the same number stands on both sides: 500
    // needed reads 500/500.
    auto next = DefinitionOf(*currentSelection->assignedData).GetNextLevelData();
    upgradeTime->SetText(Words("upgrade_time", TimeUtility::SecondsToReadableTime(next->upgradeTimeInSeconds)));
    upgradePoints->SetText(Format("<color=#A9FC33>{0}</color>/{0}", next->perkPoints));
    // One running upgrade in the family blocks the start of another. Missing rights are named
    // first, so a member who may not upgrade is told that even while another upgrade runs. An
    // empty text means there is no objection.
    bool busy = perkListItems.Any([](auto& row) { return row->assignedData->upgradeInProgress(); });
    Alliance::Allow(buttonUpgrade, !AllianceRoles::canUpgradePrivilege() ? Words("error_rights1")
                                   : busy                                ? Words("error_privileges1")
                                                                         : "");
}
void UIFamilyDonationsView::ShowDonations() {
    SetActiveContainer(containerDonate);
    // The record may be null before a first gift, which counts as 0 given.
    bool rests = Player::Current()->donationCooldownActive();
    auto given = Player::Current()->squadDonations;
    // An end date that is set while no rest is active means the rest is over. Clearing through the
    // pointer resets the player's own record, and since the date goes with it, later calls leave
    // the new count alone.
    if (given && given->timeout_end_date > 0 && !rests) *given = {};  // it counts from the beginning after a rest
    GameUtility::SafeActive(donationLimitBar, !rests);
    GameUtility::SafeActive(cooldownText, rests);
    donationLimitBar->Set(given ? given->count : 0, Rules::MostPrivilegeGifts);
    // During a rest the gold button stays allowed even without a won roll, because pressing it
    // then leads to the cooldown window in Donate.
    Alliance::Allow(buttonDonateGold, rests || Window()._currentRoll ? "" : Words("error_privileges2"));
}

void UIFamilyDonationsView::OnFrame() {
    // Frames can come before Refresh has picked a row.
    if (!currentSelection) return;
    auto& perk = *currentSelection->assignedData;
    // In the frame where the rest ends, ShowDonations clears the old count, hides this text and
    // brings back the limit bar, so the countdown never runs on past its end.
    if (cooldownText->Object()->IsActive()) {
        if (!Player::Current()->donationCooldownActive()) return ShowDonations();
        cooldownText->SetText(Words("give_again_in", TimeTo(Player::Current()->squadDonations->timeout_end_date)));
    }
    if (perk.upgradeEndDate > 0) {
        // Hides the running part as soon as the time is up, although the end date still stands
        // until the server's news arrives.
        containerUpgradeInProgress->SetActive(perk.upgradeInProgress());
        progressTime->SetText(TimeTo(perk.upgradeEndDate));
    }
    AskForEndedUpgrades();
}
// The server tells what has come of them when somebody looks at the family.
void UIFamilyDonationsView::AskForEndedUpgrades() {
    // Unscaled time keeps the pause between two questions in real seconds, even if the game's
    // clock is slowed or stopped.
    _askAgainIn -= Time::UnscaledDelta();
    bool hasEnded = perkListItems.Any([](auto& row) {
        auto& perk = *row->assignedData;
        // An end date without a running upgrade marks one that has finished but is not yet booked.
        // Hidden rows are passed over, since they may still hold a privilege that is no longer
        // listed.
        return row->Object()->IsActive() && perk.upgradeEndDate > 0 && !perk.upgradeInProgress();
    });
    // The countdown starts at 0, so the first question goes out at once. After that it is repeated
    // every 2 seconds at most, until new data clears the ended upgrade.
    if (!hasEnded || _askAgainIn > 0) return;
    _askAgainIn = 2;
    Network::Connector()->Send("SquadUpdated");
}

// ---- Giving --------------------------------------------------------------------------------------------------------

// Sapphires are wanted now and then only.
void UIFamilyDonationsView::RollGoldenDonationButton() {
    // A won roll is kept and only a lost one is drawn again, so cash gifts in between cannot take
    // away the chance to give gold.
    if (!Window()._currentRoll) Window()._currentRoll = ::Random::Shared().Range(0, 7) == 0;
}

void UIFamilyDonationsView::OnButtonDonateGold() {
    // The last argument starts this same button action over once the player has confirmed the
    // price.
    Donate(ResourceType::Gold, Rules::GiftOfGold, "GoldDonatePerk", [this] { OnButtonDonateGold(); });
}
void UIFamilyDonationsView::OnButtonDonateCash() {
    Donate(ResourceType::Cash, Rules::GiftOfCash, "MoneyDonatePerk", [this] { OnButtonDonateCash(); });
}
// It is given, whether or not the list is still open.
static void OnDonated(HandledNetworkResponse& answer, FamilyPerk& perk, ResourceType resource,
                      const Rules::PrivilegeGift& gift) {
    // A refused gift leaves money, tokens, counters and points as they were; the price is taken
    // only after the server has accepted.
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    CashManager::PayWithCash(gift.price, resource);
    SystemMessages::AddRewardMessage("familyTokens", "", gift.tokens, "");
    Player::Inventory()->AddItem("4", gift.tokens, CollectionItemType::keys);
    if (auto analytics = GameplayAnalytics::Instance)
        resource == ResourceType::Gold ? analytics->OnGoldDonation(gift.price) : analytics->OnCashDonation(gift.price);

    // The reply carries both totals and a difference. The donation count and the privilege's
    // points are replaced by the server's totals, but the member's own sum grows by the
    // difference: with 10 added and 110 after it, the points become 110 and a sum of 200 becomes
    // 210.
    auto news = answer.GetData<OnDonateServerResponse>();
    Player::Current()->squadDonations =
        New<FamilyPerkDonations>(news.count, news.timeout_start_date, news.timeout_end_date);
    perk.perk_points = news.perkPointsAfterAdd;
    if (auto me = Player::Family()->GetCurrentPlayerMemberInfo()) me->totalDonations += news.perkPointsToAdd;
}
void UIFamilyDonationsView::Donate(ResourceType resource, const Rules::PrivilegeGift& gift, const std::string& request,
                                   std::function<void()> again) {
    // The checks run from the cheapest to the one that may ask the player: rest, tutorial, then
    // price.
    if (Player::Current()->donationCooldownActive())
        return controller->GoTo(GameUI::GetWindow<UIWindowPerkDonationCooldown>(), controller);
    if (resource == ResourceType::Gold && !Tutorial::LetsSpendSapphires()) return;
    // If Agrees returns false, nothing is sent now. A later yes runs the whole button action
    // again, so the rest and the tutorial are checked once more with the state of that moment.
    std::function<void(bool)> confirmed = Bound(this, [again](bool yes) { yes ? again() : void(); });
    if (!CashManager::Agrees({.price = gift.price, .resource = resource}, confirmed)) return;
    // The reply may come after the player has chosen another row or closed the list. The privilege
    // is therefore held from the moment of the press, the gift is copied, and the view is tested
    // before use.
    auto given = [view = Ref(this), perk = currentSelection->assignedData, resource,
                  gift](HandledNetworkResponse& answer) {
        // Booked before the view is tested, because the gift counts even if nobody is looking any
        // more.
        OnDonated(answer, *perk, resource, gift);
        if (!answer.IsSuccessfull || !view) return;
        // A gold gift uses up the roll, and a new one is drawn straight away. Both must come
        // before Refresh, which reads the roll to allow or block the gold button.
        if (resource == ResourceType::Gold) view->Window()._currentRoll = false;
        view->RollGoldenDonationButton();
        view->Refresh();
    };
    Network::Ask(request, Json::Object("perkId", currentSelection->assignedData->id), Free(given));
}

// ---- Upgrades ------------------------------------------------------------------------------------------------------

void UIFamilyDonationsView::OnButtonUpgrade() {
    // Copied now, so the dates in the reply go to this privilege even if another has been selected
    // by then.
    std::string id = currentSelection->assignedData->id;
    auto started = [id](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        auto dates = answer.GetData<UIWindowFamilyDonations_PerkUpgrade>();
        Player::Family()->UpdatePerkUpgradeById(id, dates.upgradeStartDate, dates.upgradeEndDate);
        GameUI::GetWindow<UIWindowFamilyDonations>()->Refresh();
    };
    Network::HandledRequest()->RequestPerkUpgrade(id, Free(started));
}
// What it changed comes as a push.
void UIFamilyDonationsView::OnButtonSpeedUp(const std::string& boostTime) {
    // The reply matters only when it is a refusal; after a success there is nothing to book here.
    auto told = [](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) SystemMessages::AddWarningMessage(answer.errorMessage());
    };
    Network::HandledRequest()->RequestBoostSquadPerkUpgrade(currentSelection->assignedData->id, boostTime, Free(told));
}
