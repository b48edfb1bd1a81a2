/*
 * Shows the army window and keeps its texts, buttons and lists in step with the army model. The
 * window listens for unit changes while it is enabled and passes them to the view if one is open.
 * The view is redrawn in two ways: `Refresh` does the room, the times and the boost, while
 * `OnFrame` repeats only `OnRefreshRecruit` at short intervals for what changes with time alone.
 * Heroes, family and boost cost more to rebuild, so each keeps a note of what was last shown and
 * is compared with it first.
 */
#include "game/army/training/UIWindowTrainUnits.h"

#include "game/alliance/UIWindowJoinFamily.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/SubStatsManager.h"
#include "game/army/UIUnit.h"
#include "game/army/training/UIUnitBattle.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/basescreens/buttons/ButtonPrices.h"
#include "game/boot/GameLogic.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/hud/UIWindowValidate.h"
#include "game/market/MarketPlaceDatabase.h"
#include "game/market/UIWindownUseConsumable.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/grid/World.h"

FIELDS(UIWindowTrainUnits, BASE(UIWindow))
FIELDS(UIUnitRecruitView, BASE(UIView), holderTabs, TotalHousingText, TotalRecruitTimeLeft, totalBoostTimeLeft,
       RecruitmentListScrollRect, trainees, finishNowBtn, removeAllButton, btnBoost, finishNowText,
       holderHintWhileNoBoost, _boostBadge, boostCooldown, textUnitsReady, readyHeroes, noticeUnitsReady,
       noticeAirsReady, noticeHeroesReady, readyUnitsList, eraseAllButton, editButton, listOfHeroSlots, _bonusDamage,
       _bonusHitpoints, _gearBonus, _buildingRender, holderFamily, holderNoFamily, buttonFamilyJoin)
OPERATIONS(UIUnitRecruitView, OnShowArmy_Ready, OnShowArmy_Training, OnJoinFamily, OnRecoverAllRecruitmentItems,
           StopRecruiting, OnClickBtnUseBoost)

using Consumable = MarketPlaceDatabase::ConsumableType;

static Ptr<RecruitmentManager> Army() { return Managers::Recruitment(); }
// The second number is set smaller and in another colour: 30 of 80 reads "30/80" with the "/80"
// part small.
static std::string Of(int amount, int most) {
    return Format("{0}/<size=80%><color=#9DB2DE>{1}</color></size>", amount, most);
}

// ---- The window

void UIWindowTrainUnits::OnEnabled() {
    // The army is listened to only between here and `OnDisabled`, which must remove this same
    // method.
    UIWindow::OnEnabled();
    if (auto army = Army()) army->OnUnitsChanged.AddOnce(this, &UIWindowTrainUnits::OnUnitsChanged);
}
void UIWindowTrainUnits::OnDisabled() {
    UIWindow::OnDisabled();
    if (auto army = Army()) army->OnUnitsChanged.Remove(this, &UIWindowTrainUnits::OnUnitsChanged);
}
void UIWindowTrainUnits::Refresh() {
    // A closed window has nothing to redraw, and changes made meanwhile aren't lost: `OnOpen` ends
    // up in a full refresh of its own.
    auto shown = isOpen() ? ViewInstance<UIUnitRecruitView>() : nullptr;
    if (shown) shown->Refresh();
}
// The tutorial and the jobs wait for a half or a full army.
void UIWindowTrainUnits::OnUnitsChanged() {
    Refresh();
    // Without camps, 0 of 0 would count as full, hence `room > 0` in both cases. Doubling `taken`
    // avoids the rounding of `room / 2`: with a room of 25, 12 units of housing give 24 and are
    // too few, 13 give 26 and are enough.
    int taken = Army()->CurrentHousing(), room = Army()->TotalHousing();
    if (room > 0 && taken == room)
        EventsManager::TellGame("RecuritmentFull");
    else if (room > 0 && taken * 2 >= room)
        EventsManager::TellGame("RecuritmentHalf");
    // The tutorial counts ready units, not housing, so what is still in the queue doesn't help
    // here.
    if (!Tutorial::IsDone() && RecruitmentManager::ReadyUnitCount() >= Tutorial::REQUIRED_UNIT_COUNT)
        EventsManager::TellGame("RecruitmentManger/RecruitmentCompleted");
}

// ---- Opening and closing

void UIUnitRecruitView::OnOpen() {
    UIView::OnOpen();
    holderTabs->OnTabChange = Bound(this, &UIUnitRecruitView::Refresh);
    OnShowArmy_Training();
    // The recruitment list can't be scrolled until the tutorial is done.
    if (RecruitmentListScrollRect) RecruitmentListScrollRect->SetEnabled(Tutorial::IsDone());
    EventsManager::TellSystem("RecruitWindowOpened");
}
void UIUnitRecruitView::OnClose() {
    Guard("the army camps after training", [] {
        Army()->RefreshArmyCamps();
        Army()->OnCheckCampAmounts(false);
    });
    UIView::OnClose();
}
void UIUnitRecruitView::OnShowArmy_Ready() {
    holderTabs->SetActiveTabByIndex(0);
    Refresh();
}
void UIUnitRecruitView::OnShowArmy_Training() {
    holderTabs->SetActiveTabByIndex(1);
    Refresh();
}
void UIUnitRecruitView::OnFrame() {
    // Unscaled time keeps the view going when game time is slowed or stopped. `OnRefreshRecruit`
    // winds the countdown up again, so a full refresh in between also puts off the next pass.
    refreshIn_ -= Time::UnscaledDelta();
    if (refreshIn_ <= 0) OnRefreshRecruit();
}

// ---- Room and times

void UIUnitRecruitView::RefreshHousing() {
    auto army = Army();
    // `taken` may exceed the camps, and the total is shown against twice their room. With a room
    // of 40, 30 taken reads "30/80", and 50 taken reads "50/80" with the 50 highlighted. The ready
    // units below are measured against the 40 alone.
    int room = army->TotalHousing(), taken = army->CurrentHousing();
    int air = army->GetCurrentArmySize(MovementType::Air), ready = air + army->GetCurrentArmySize(MovementType::Ground);
    TotalHousingText->SetText(taken > room ? Format("<color=#47FDEA>{0}</color>/{1}", taken, 2 * room)
                                           : Of(taken, 2 * room));
    textUnitsReady->SetText(Of(ready, room));
    // At most one of these two notices shows: either there are no units, or there are some but
    // none that fly.
    noticeUnitsReady->SetActive(ready < 1);
    noticeAirsReady->SetActive(ready > 0 && air < 1);
    eraseAllButton->SetInteractionState(ready > 0, 0.5f);
    editButton->SetInteractionState(ready > 0, 0.5f);
    OnRefreshRecruit();
    // `OnRefreshRecruit` renews the boost only when its end time changes. The stock of consumables
    // can change without that, so a full refresh asks again.
    RefreshBoost();
}

// What finishing now costs: seconds until the camps are full.
static int SecondsToFinish() { return ToInt(std::ceil(Army()->CalculatedTotalSecondsLeftWithBoosters())); }
// The seconds come rounded up, so a second that has begun is paid as a whole one.
static int PriceToFinish() { return TimeUtility::SecondsToGold(SecondsToFinish(), GoldConversionType::unitRecruit); }
static Shared<UserConsumableData> Boost() {
    return Managers::Consumables()->GetConsumableByType(Consumable::RecruitUnits);
}
// The moment at which the boost's state ends: a running boost goes before a cooldown, and 0 means
// neither. A change of this number is how the view notices a start or an end, without any event.
static int64_t BoostChangesAt() {
    auto boost = Boost();
    return !boost ? 0 : boost->IsBoosting() ? boost->durationEndAt : boost->IsCooldown() ? boost->cooldownEndAt : 0;
}
static std::string TimeText(int64_t seconds, const char* key) {
    return Beside(TimeUtility::SecondsToReadableTime(seconds), Words(key));
}
void UIUnitRecruitView::OnRefreshRecruit() {
    refreshIn_ = 0.2f;
    FollowCompany();
    auto& army = Army()->currentArmyData;
    // The seconds are whole, so more than 5 here is the same limit as the `seconds < 6` that turns
    // back a press of this button.
    finishNowBtn->Object()->SetActive(SecondsToFinish() > 5);
    ShowPriceOrFree(finishNowText, Tutorial::IsDone() ? PriceToFinish() : 0);
    removeAllButton->Object()->SetActive(!army.queue.slots.Empty() || !army.waiting.Empty());
    int seconds = ToInt(std::ceil(Army()->TrainingTotalSecondsLeft()));
    // Goes by the training time and not by the boost: the hint shows when nothing, or at most one
    // last second, is left to train.
    holderHintWhileNoBoost->SetActive(seconds < 2);
    auto boost = Boost();
    bool boosting = boost && boost->IsBoosting();
    // The two times take turns: while a boost runs, its own time is shown in place of the training
    // time.
    TotalRecruitTimeLeft->Object()->SetActive(seconds > 0 && !boosting);
    if (seconds > 0) TotalRecruitTimeLeft->SetText(TimeText(seconds, "time_left"));
    totalBoostTimeLeft->Object()->SetActive(boosting);
    if (boosting) totalBoostTimeLeft->SetText(TimeText(boost->BoostLeft(), "boost_left"));
    // This has to come before the timer is looked at. `RefreshBoost` shows the timer only during a
    // cooldown, so once it has caught up, an active timer means that `boost` is set.
    if (BoostChangesAt() != boostChangesAt_) RefreshBoost();
    // The message holds the remaining time, so it is written anew on each pass.
    if (boostCooldown->IsActive())
        btnBoost->SetInteractionState(false, 0.5f,
                                      Replace(Words("toast_noti_cons_be_cooldown"), "{time}",
                                              TimeUtility::ReadableElapsedTimeUntilTimestamp(boost->cooldownEndAt, 5)));
    auto config = Player::Current()->extraConfig;
    _boostBadge->SetActive(config && config->showRecruitBadge);
    if (!Tutorial::IsDone() && seconds < 2 && Army()->CurrentHousing() >= Army()->TotalHousing())
        EventsManager::TellSystem("RecruitmentManger/ArmyIsFull");
}

// ---- Speeding up

static bool SpeedsUpTraining(const MarketPlaceItemData& item) {
    // A market item knows only the id of its configuration, so the kind is looked up there. Both
    // must match in the same entry.
    return Database::MarketPlaceDatabase()->ConsumableConfigs.Any([&](auto& config) {
        return config->Id == item.IdItemConfig() && config->ItemType == Consumable::RecruitUnits;
    });
}
// There are three states. A running boost hides the button and the timer, a cooldown shows both,
// and otherwise the button depends on what the player owns. In the first two the method returns
// early and `listConsumable` keeps its last content.
void UIUnitRecruitView::RefreshBoost() {
    auto boost = Boost();
    bool isCooldown = boost && !boost->IsBoosting() && boost->IsCooldown();
    // Noted before the early returns, or `OnRefreshRecruit` would see a difference on every pass
    // and start the timer again each time.
    boostChangesAt_ = BoostChangesAt();
    btnBoost->Object()->SetActive(!boost || !boost->IsBoosting());
    boostCooldown->Object()->SetActive(isCooldown);
    if (boost && boost->IsBoosting()) return;
    if (isCooldown) return boostCooldown->Initialize(boost->cooldownEndAt);
    auto market = GameLogic::Instance()->UserMarketPlaceManager;
    listConsumable = market->GetAvailableMarketItemByCategory(MarketItemCategory::CONSUMABLE).Where([](auto& item) {
        return SpeedsUpTraining(*item);
    });
    // The list may hold items of which none are left, so a list that isn't empty doesn't suffice.
    bool any = listConsumable.Any([](auto& item) { return item->availableQuantity > 0; });
    btnBoost->SetInteractionState(any, 0.5f, Words("no_consumable_to_use"));
}
void UIUnitRecruitView::OnClickBtnUseBoost() {
    GameUI::GetWindow<UIWindownUseConsumable>()->TryOpen(listConsumable, int(Consumable::RecruitUnits), "",
                                                         Bound(this, &UIUnitRecruitView::Refresh));
}
void UIUnitRecruitView::OnRecoverAllRecruitmentItems() {
    // `CashManager` is handed this same method to call again, so each run reads the seconds and
    // the price anew. If training has come within 5 seconds of its end by then, nothing is bought.
    int seconds = SecondsToFinish();
    if (seconds < 6) return;
    std::function<void()> again = Bound(this, &UIUnitRecruitView::OnRecoverAllRecruitmentItems);
    if (!CashManager::Agrees({.price = PriceToFinish(),
                              .title = Words("title_finish_unit_training"),
                              .text = Words("desc_confirm_finish_unit_training"),
                              .yes = "finish",
                              .kind = ValidationType::ValidationBlueButton},
                             again))
        return;
    Army()->OnInstantFinishTraining(seconds);
    Refresh();
}
// Only a yes empties the queue; the labels then follow by the regular passes.
void UIUnitRecruitView::StopRecruiting() {
    auto stop = [this](bool yes) {
        if (yes) trainees->RemoveAll();
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "ok", "cancel", Words("title_clear_queue"), Words("desc_clear_queue"), Bound(this, stop),
        ValidationType::ValidationRedButton, 0, false, ValidationFontStyle::RajdhaniMedium);
}

// ---- Who comes along

// Heroes recover while the player looks, and somebody may take the player into a family.
void UIUnitRecruitView::FollowCompany() {
    // A flat list of numbers stands for all that is compared. In a family, with 3 altars and hero
    // 7 at level 4, it is {1, 3, 7, 4}. A hero who leaves, returns or gains a level changes it.
    List<int> company = {Player::hasFamily(), Player::PrimaryWorld()->GetAllHeroesAltars().Count()};
    for (auto& hero : Managers::Heroes()->GetAvailableHeroesForBattle()) {
        company.Add(hero->id());
        company.Add(hero->Level());
    }
    // `std::exchange` stores the new list and returns the old one for the comparison. `company_`
    // starts empty and a new list has at least two entries, so the first call always builds the
    // page.
    if (std::exchange(company_, company) == company) return;
    InitHeroes();
    InitFamily();
}
void UIUnitRecruitView::InitHeroes() {
    auto heroes = Managers::Heroes()->GetAvailableHeroesForBattle();
    // The bonuses are summed in a map that `SubStatsManager` holds, not the view, so it is
    // prepared first, then each hero is added, and only then is it read below.
    SubStatsManager::InitCombatSubStats();
    for (auto& hero : heroes) SubStatsManager::AddSubStatsFromHero(hero);
    // Heroes beyond the last slot aren't drawn, but their bonuses still count.
    for (int i = 0; i < listOfHeroSlots.Count(); i++) {
        listOfHeroSlots[i]->Object()->SetActive(i < heroes.Count());
        if (i < heroes.Count()) listOfHeroSlots[i]->Init(heroes[i], true);
    }
    // The scroll view is found through the first slot, so the scene must have at least one.
    listOfHeroSlots[0]->Object()->GetAbove<ScrollView>()->Object()->SetActive(!heroes.Empty());
    noticeHeroesReady->SetActive(heroes.Empty());
    // Only heroes with an altar count as recovering; this picks the reason given for an empty
    // army.
    bool recovering = Managers::Heroes()->ServerData.Any(
        [](auto& hero) { return !hero->assignedAltar.empty() && hero->IsRecovering(); });
    if (heroes.Empty())
        noticeHeroesReady->GetBelow<Label>(true)->SetKey(recovering ? "unit_recovering" : "army_no_heroes");
    readyHeroes->SetText(Of(heroes.Count(), Player::PrimaryWorld()->GetAllHeroesAltars().Count()));

    List<std::pair<std::string, float>> bonuses;
    // Copied to a list because the map can't be ordered by value. The largest bonus comes first.
    for (auto& [key, value] : SubStatsManager::_subStats) bonuses.Add({key, value});
    bonuses.SortByDescending([](auto& bonus) { return bonus.second; });
    // The lines of the last build go first, since this runs again whenever the heroes change.
    for (auto& holder : {_bonusDamage, _bonusHitpoints}) holder->DestroyChildren();
    for (auto& [key, value] : bonuses) {
        // A key that contains "dps" goes to the damage column, and every other key to the
        // hitpoints.
        auto line = _gearBonus->Object()->Copy(Contains(key, "dps") ? _bonusDamage : _bonusHitpoints);
        line->SetActive(true);
        line->Get<UIGearBonus>()->Init(key, value);
    }
    for (auto& holder : {_bonusDamage, _bonusHitpoints}) holder->SetActive(holder->ChildCount() > 0);
}
void UIUnitRecruitView::InitFamily() {
    holderFamily->SetActive(Player::hasFamily());
    holderNoFamily->SetActive(!Player::hasFamily());
    auto hideout = Player::PrimaryWorld()->GetBuilding<FamilyHideout>();
    // A missing hideout and a broken one are treated alike: joining is blocked and the label names
    // the broken hideout.
    bool isStanding = hideout && hideout->IsRepaired();
    buttonFamilyJoin->SetInteractionState(isStanding, 0.5f, Words("alliance_hideout_broken"));
    holderFamily->GetBelow<Label>(true)->SetKey(isStanding ? "army_family_helps" : "alliance_hideout_broken");
    _buildingRender->Object()->SetActive(hideout != nullptr);  // none before it is repaired
    if (hideout)
        _buildingRender->SetRenderType(BuildingType::None, ToText(hideout->id()), hideout->levelData()->visualLevel);
}
void UIUnitRecruitView::OnJoinFamily() { controller->GoTo(GameUI::GetWindow<UIWindowJoinFamily>(), controller); }
