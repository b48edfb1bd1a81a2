/*
 * Shows one running construction or unit upgrade with its countdown, and lets the player shorten
 * or end it by payment, by items or for free. Opening copies the kind and the building from the
 * window, finds the process and builds the item rows; after that OnFrame watches the seconds left
 * and the number of owned items and redraws when they change. Pressing a row sets
 * CurrentSelection, which UseSpeedup reads, so the selection has to come first. Requests carry the
 * process id with them, and their answers act on that process even if the window has moved on. An
 * empty process id means that nothing is running.
 */
#include "game/basescreens/processes/UIWindowUseSpeedup.h"

#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/alliance/UIWindowJoinFamily.h"
#include "game/alliance/UIWindowRequestHelp.h"
#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/army/ProcessesManager.h"
#include "game/army/UIUnit.h"
#include "game/army/upgrades/UIWindowUnitResearch.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/basescreens/buttons/ButtonPrices.h"
#include "game/basescreens/processes/BuilderWork.h"
#include "game/basescreens/processes/UIWindowCancel.h"
#include "game/boot/LoginScreens.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/Global_Item.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/shop/UIWindowShop.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

// These lists repeat the enumerators and members under their header spelling, so renaming one
// there means changing it here too.
ENUM(SpeedUpTypeEnum, Building, Capo, Machinery, Soldier, Default)
FIELDS(UIWindowUseSpeedup, BASE(UIWindow))
FIELDS(UIUseSpeedupView, BASE(UIView), _titleSpeedup, _title, progress, progressText, _capoIconHolder, _capoIcon,
       _buildingIcon, _instantSpeedUpPrice, _buttonRequestHelp, _buttonInstantFinish, _buttonCancel, _speedUpParent,
       _notInFamilyContainer, _familyHelpAvailableConainer, _familyHelpUsedConainer, _unitInfo, _buildingRender,
       _speedUpTemplate, _buildingUnlockTemplate, _speedUpFreeTemplate, _speedupSound, _speedupSparksSound,
       freeFinishActiveTime)
OPERATIONS(UIUseSpeedupView, OnButtonInstantSpeedup, OnCancelUpgrade, OnButtonJoinFamily, OnButtonAskFamily,
           OnButtonGetMore)
FIELDS(UIListItemUseSpeedUp, _title, _desctiption, itemVisual, _use, _buyUse, _useMax, _buyUsePrice, _ownAmount,
       _maxAmountLabel)
OPERATIONS(UIListItemUseSpeedUp, OnButton, OnButtonUse, UseMax)

using Kind = SpeedUpTypeEnum;

static void LogAction(const std::string& category, const std::string& action) {
    GameplayAnalytics::LogCustomAction(category, action);
}

// Has an effect at the next opening only, because the view takes its own copy of the building in
// OnOpen.
void UIWindowUseSpeedup::SetBuilding(Ptr<Velmo::Building> building) { _object = building; }

// ---- What is shortened

static bool IsBuilding(const UIUseSpeedupView& view) { return view._openType == Kind::Building; }
// Null when there is no building or nothing counts down for it, so callers have to test the result
// before they read from it.
static Ptr<ConstructionProcess> Construction(const UIUseSpeedupView& view) {
    return view._object ? BuilderWork::Countdown(view._object) : nullptr;
}
// Each unit kind has its own manager, which holds the upgrade that is running. Building and
// Default give null, and ShowUnit then treats it as no upgrade.
static Ptr<CharacterManager> UnitManager(Kind kind) {
    switch (kind) {
        case Kind::Capo:
            return Managers::Heroes();
        case Kind::Machinery:
            return Managers::Artillery();
        case Kind::Soldier:
            return Managers::Followers();
        default:
            return nullptr;
    }
}
// Asks again on each call instead of storing the id, so the answer becomes empty as soon as the
// process is gone. The senders of requests stop on an empty id.
std::string UIUseSpeedupView::GetCurrentProcessId() const {
    if (!IsBuilding(*this)) return _currentUpgradeData ? _currentUpgradeData->processID : "";
    auto process = Construction(*this);
    return process ? process->processID() : "";
}
// The two kinds fail in opposite ways. A construction without a countdown gives 0, which OnOpen
// and OnFrame take as ended. A unit without its upgrade or character data gives INT32_MAX, so
// missing data doesn't look like a finished upgrade.
int UIUseSpeedupView::CurrentProcessTimeLeft() const {
    if (!IsBuilding(*this)) return _cData && _currentUpgradeData ? ToInt(_currentUpgradeData->time) : INT32_MAX;
    auto process = Construction(*this);
    return process ? process->secondsLeft() : 0;
}
// Constructions and unit upgrades turn seconds into a price by different formulas, both fed with
// the time left at this moment, so the price changes as the countdown runs.
static int FinishPrice(const UIUseSpeedupView& view) {
    int left = view.CurrentProcessTimeLeft();
    return IsBuilding(view) ? BuilderWork::PriceToFinish(left)
                            : TimeUtility::SecondsToGold(left, GoldConversionType::research);
}

// ---- The view

static void ShowBuilding(UIUseSpeedupView& view) {
    // Without a countdown there is no telling an upgrade from a first construction, so the title
    // and picture are left as they are.
    auto process = Construction(view);
    if (!view._object || !process) return;
    auto data = view._object->buildingData;
    std::string color = Database::Colors()->statsMain.Hex();
    GameUtility::SafeText(view._title, process->IsUpgrade() ? Words("upgrading_building_to_level", data->Name(), color,
                                                                    view._object->nextLevel())
                                                            : Words("use_speed_up_constructing", data->Name()));
    // The picture is that of the level the building has now, while the title names the level it is
    // being raised to.
    if (view._buildingRender)
        view._buildingRender->SetRenderType({}, ToText(data->id()), view._object->levelData()->visualLevel);
}
// Fills both fields that CurrentProcessTimeLeft needs for a unit. Leaving early at either test
// keeps one of them null, and the time left then reads INT32_MAX.
static void ShowUnit(UIUseSpeedupView& view) {
    auto manager = UnitManager(view._openType);
    view._currentUpgradeData = manager ? manager->currentUpgradeData : nullptr;
    if (!view._currentUpgradeData) return;
    view._cData = Database::Characters()->GetCharacterData(view._currentUpgradeData->unitID);
    if (!view._cData) return;
    GameUtility::SafeText(view._title, view._cData->Name());
    if (view._unitInfo) view._unitInfo->Init(view._cData, false);
}
// The parameters must be fetched before anything else, as IsBuilding, the process lookup and the
// choice of item rows all depend on the kind. ShowBuilding or ShowUnit must come before the
// progress and the rows, since for units they find the upgrade whose time is read there.
void UIUseSpeedupView::OnOpen() {
    UIView::OnOpen();
    controller->As<UIWindowUseSpeedup>()->GetParameters(_openType, _object);
    GameUtility::SafeText(_titleSpeedup, Words("w_speedupTitle"));
    GameUtility::SafeActive(_buildingIcon, IsBuilding(*this));
    GameUtility::SafeActive(_unitInfo, !IsBuilding(*this));
    IsBuilding(*this) ? ShowBuilding(*this) : ShowUnit(*this);
    GameUtility::SafeActive(_buttonCancel, true);
    GameUtility::SafeActive(_notInFamilyContainer, !Player::hasFamily());
    if (CurrentProcessTimeLeft() > 0) RefreshProgress();  // else the first frame leaves: here the way back isn't known
    InitializeSpeedUpOptions();
    EventsManager::TellSystem("Window/UIUseSpeedupView/Opened");
}
// Letting go of the upgrade and the building makes GetCurrentProcessId return an empty id for
// either kind. Answers that arrive later therefore work with the id and building they captured
// when they were sent.
void UIUseSpeedupView::OnClose() {
    UIView::OnClose();
    _currentUpgradeData = nullptr;
    _object = nullptr;
    EventsManager::TellGame("UIWindowUseSpeedup/Closed");
}
// One row for each item that isn't much longer than what is left: those of its group and the next longer one.
static void AddItems(UIUseSpeedupView& view, const List<Shared<CollectionItem>>& items, bool isBought) {
    // The list must come sorted by seconds within each group, since an item is judged by the one
    // before it. With 400 seconds left and items of 60, 300, 900 and 3600 seconds in one group,
    // the first three get a row: 900 stays because 300 doesn't cover the rest, and 3600 is skipped
    // because 900 already does.
    int left = view.CurrentProcessTimeLeft();
    for (int i = 0; i < items.Count(); i++) {
        if (i > 0 && items[i]->boostGroup == items[i - 1]->boostGroup && left < items[i - 1]->seconds) continue;
        // This test follows the length test, so the neighbour that is compared may itself be an
        // item without a row.
        if (!isBought && !items[i]->hasAny()) continue;
        auto row = SceneObject::CopyOf(view._speedUpTemplate, view._speedUpParent);
        row->Object()->SetActive(true);
        row->Initialize(items[i], isBought, int(view._openType));
    }
}
// Adds up the pieces of all items fitting this kind. OnFrame needs just this sum to notice that
// the player got more.
static int OwnedItems(const UIUseSpeedupView& view) {
    int owned = 0;
    for (auto& item : Managers::Collection()->GetBoostersByType(view._openType, CollectionItem_BoosterType::None))
        owned += Player::Inventory()->GetItemCount(item->itemId);
    return owned;
}
void UIUseSpeedupView::InitializeSpeedUpOptions() {
    using Booster = CollectionItem_BoosterType;
    // Without a template or a parent no rows can be made, and shownItems_ stays as it was.
    if (!_speedUpTemplate || !_speedUpParent) return;
    // The old rows go first, so calling this again replaces the list instead of lengthening it.
    _speedUpParent->DestroyChildren();
    // Remembering the sum here keeps the next OnFrame from building the same rows a second time.
    shownItems_ = OwnedItems(*this);
    freeFinishButton = nullptr;
    auto catalogue = Managers::Collection();
    auto owned = catalogue->GetBoostersByType(_openType, Booster::None);
    // False sorts before true, so items the player has come first, then each group together, then
    // the shorter before the longer. AddItems relies on the last two.
    owned.SortBy([](auto& item) { return std::tuple(!item->hasAny(), item->boostGroup, item->seconds); });
    auto bought = catalogue->GetBoostersByType(_openType, Booster::General);
    bought.SortBy([](auto& item) { return item->seconds; });
    // Owned items are added before those for sale, which puts them higher in the order of
    // children.
    AddItems(*this, owned, false);
    AddItems(*this, bought, true);
}
// Does nothing while the window is closed, so it can be called at any time.
void UIUseSpeedupView::Refresh() {
    if (controller && controller->isOpen()) RefreshProgress();
}
// Tests nothing for null: RefreshProgress calls it only after it has found the process running.
static float TotalTime(const UIUseSpeedupView& view) {
    if (!IsBuilding(view)) return float(view._currentUpgradeData->lastMaximum);
    return float(Construction(view)->_timeMax);
}
void UIUseSpeedupView::RefreshProgress() {
    // After OnClose both fields are null, and this return keeps a late call from leading the
    // player to another window.
    if (IsBuilding(*this) ? !_object : !_currentUpgradeData) return;
    // For a construction, percentage() is above 0 as long as something is left, and Shorten uses
    // the same test for the end.
    bool isRunning = IsBuilding(*this) ? Construction(*this) && Construction(*this)->percentage() > 0
                                       : _currentUpgradeData && _currentUpgradeData->IsUpgradeActive();
    // The process has ended, so there is nothing left to show. A construction leads back to where
    // the player came from, a unit to the research window. Close comes before the research window
    // is opened.
    if (!isRunning) {
        if (IsBuilding(*this)) return void(controller->GoBack());
        controller->Close();
        GameUI::OpenWindow<UIWindowUnitResearch>();
        return;
    }
    GameUtility::SafeActive(_familyHelpAvailableConainer, IsBuilding(*this) && _object->IsHelpRequestPossible());
    int left = CurrentProcessTimeLeft();
    // The bar fills as time passes: with 900 of 3600 seconds left it stands at 1 - 0.25 = 0.75.
    // The lower limit of 1 avoids a division by zero when the total is 0.
    if (progress) progress->SetBars(0, 1 - left / std::max(TotalTime(*this), 1.0f), 0, false);
    GameUtility::SafeText(progressText, BuilderWork::TimeText(left, 5));
    ShowPriceOrFree(_instantSpeedUpPrice, FinishPrice(*this));
}
void UIUseSpeedupView::OnFrame() {
    UIView::OnFrame();
    int left = CurrentProcessTimeLeft();
    // While another window is in front the test stops at IsCurrent, so shownSeconds_ keeps its old
    // value and the first frame after the return usually redraws. Otherwise this goes on once for
    // each new second, and at 0 in each frame, until RefreshProgress has left the window.
    if (!IsCurrent() || (std::exchange(shownSeconds_, left) == left && left > 0)) return;
    int owned = OwnedItems(*this);
    // Only a rise rebuilds the rows. When items are used up, each row corrects its own amount and
    // removes itself.
    if (std::exchange(shownItems_, owned) < owned) InitializeSpeedUpOptions();  // more came, from the shop maybe
    RefreshProgress();
}

// ---- All at once, for sapphires

// It is paid: what follows doesn't wait for the window, which may show something else by now.
static void OnFinished(const Ref<UIUseSpeedupView>& view, const std::string& process, Ptr<Velmo::Building> building,
                       HandledNetworkResponse& answer) {
    // A refused request changes nothing here: the process runs on and the player sees the server's
    // message.
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    // This has to be settled before the process is finished below, because afterwards the view may
    // no longer report the same id and the window would stay open.
    bool isShown = view && view->controller->isOpen() && view->GetCurrentProcessId() == process;
    // A manager is found only if the id belongs to a unit's running upgrade.
    if (auto manager = Managers::GetManagerByActiveUpgradeProcessId(process))
        manager->OnInstantFinishUpgrade(manager->currentUpgradeData->unitID);
    BuilderWork::FinishPaid(building, answer);
    if (isShown) view->controller->GoBack();
}
void UIUseSpeedupView::OnButtonInstantSpeedup() {
    // The answers still awaited will shorten the process, so a price worked out now could be too
    // high.
    if (PendingSpeedupRequests > 0) return SystemMessages::AddMessage(Words("info_speedupPending"));
    // The method hands itself over as the callback, so a later call starts from the top, with the
    // pending test and a new price for the time left by then.
    std::function<void()> again = Bound(this, &UIUseSpeedupView::OnButtonInstantSpeedup);
    if (!CashManager::Agrees({.price = FinishPrice(*this)}, again)) return;
    // Read only after the player has agreed, as the process may have ended in the meantime.
    std::string process = GetCurrentProcessId();
    if (process.empty()) return;
    if (!IsBuilding(*this)) LogAction("UnitUpgrade", "Instant");
    // The building is captured along with the id because OnClose clears _object, perhaps before
    // the answer comes.
    Network::HandledRequest()->RequestEnvironmentUpgradeFinish(
        process, Free([view = Ref<UIUseSpeedupView>(this), process, building = _object](
                          HandledNetworkResponse& answer) { OnFinished(view, process, building, answer); }));
}

// ---- By items

// Whatever the window shows by now.
static void Shorten(const std::string& id, int seconds) {
    if (auto sound = Database::Audio()->speedUpUse.Get()) sound->Play(-1);
    // Unit upgrades are kept by their managers and end here. What follows is for constructions and
    // the removal of obstacles, which the registry keeps.
    if (auto manager = Managers::GetManagerByActiveUpgradeProcessId(id)) return manager->SpeedupProcess(seconds);
    auto registry = Managers::Processes();
    auto process = registry->GetProcessByID(id);
    // The target is looked up before the time is taken off, so the steps below don't depend on the
    // registry still knowing the process.
    auto target = process ? Player::PrimaryWorld()->GetEnvironment(process->target) : nullptr;
    registry->SpeedUpProcessById(id, seconds);
    if (!target) return;
    // An obstacle counts down its removal, anything else its builder's work.
    auto countdown = target->IsObstacle() ? target->removeProcess() : target->builderProcess();
    // Time is left, so the process stays registered and simply ends sooner.
    if (!countdown || countdown->percentage() > 0) return;
    // The countdown has reached its end: it is marked for an instant claim, and the registry drops
    // the process.
    countdown->ToggleInstantClaim(true);
    registry->RemoveProcessByID(id);
}
// Takes whole items' worth of time off the process on show: 2 items of 300 seconds make 600. It
// sends no request of its own, unlike UseSpeedup.
void UIUseSpeedupView::ConsumeSpeedup(int amountUsed) {
    if (CurrentSelection) Shorten(GetCurrentProcessId(), amountUsed * CurrentSelection->Data()->seconds);
    RefreshProgress();
}
static void OnItemsUsed(const Ref<UIUseSpeedupView>& view, const CollectionItem& item, const std::string& process,
                        HandledNetworkResponse& answer) {
    // Counted down before the result is looked at, since a failed request is answered too and
    // would otherwise block the instant finish for good.
    if (view) view->PendingSpeedupRequests--;
    if (auto spinner = GameUI::ServerWait()) spinner->Hide();
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    // The number comes from the answer, not from the request. If it says 3 for an item of 300
    // seconds, the inventory loses 3 and the process 900 seconds.
    int used = answer.responseObject["amount"].Int(1);
    Player::Inventory()->UpdateItemAmountByID(item.itemId, -used);
    Shorten(process, used * item.seconds);
    LogAction("Speedup", " Used");
    // The inventory and the process are up to date by now; only drawing needs an open window.
    if (!view || !view->controller->isOpen()) return;
    for (auto* row : view->_speedUpParent->GetAllBelow<UIListItemUseSpeedUp>()) row->RefreshAmount();
    view->RefreshProgress();
}
// Nothing is changed before the answer arrives; OnItemsUsed does that. An amount of 0 is a normal
// case: GetMaxUseAmount gives it when a single item is longer than the time left.
void UIUseSpeedupView::UseSpeedup(int amount) {
    std::string process = GetCurrentProcessId();
    if (process.empty() || amount < 1 || !CurrentSelection) return;
    PendingSpeedupRequests++;
    // The item is captured itself, not through CurrentSelection, because the player may press
    // another row before the answer comes.
    auto used = [view = Ref<UIUseSpeedupView>(this), item = CurrentSelection->Data(),
                 process](HandledNetworkResponse& answer) { OnItemsUsed(view, *item, process, answer); };
    Network::HandledRequest()->RequestUseInventoryItem(CurrentSelection->Data()->itemId, process, amount, Free(used));
}
void UIUseSpeedupView::RemoveUsedSpeedUp() {
    if (CurrentSelection) CurrentSelection->RefreshAmount();
}
static void OnFreelyFinished(const Ref<UIUseSpeedupView>& view, const std::string& process, bool isUnit,
                             HandledNetworkResponse& answer) {
    if (view) view->PendingSpeedupRequests--;
    if (auto spinner = GameUI::ServerWait()) spinner->Hide();
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    // The process is shortened by the player's VIP allowance in seconds, not set to zero.
    Shorten(process, ToInt(Player::Vip()->GetMyModifierValue(VipPerkEnum::FreeSpeedUp)));
    LogAction("SpeedupFree", " Used");
    // The player may have gone elsewhere while waiting, and then no window is closed or opened.
    if (!view || !view->IsCurrent()) return;
    view->controller->Close();
    if (isUnit) GameUI::OpenWindow<UIWindowUnitResearch>();
}
// Sends the same request as the paid finish but asks for no consent. Whether it concerns a unit is
// captured now, as the window may be opened for another kind before the answer.
void UIUseSpeedupView::UseFreeFinish() {
    std::string process = GetCurrentProcessId();
    if (process.empty()) return;
    PendingSpeedupRequests++;
    auto finished = [view = Ref<UIUseSpeedupView>(this), process, isUnit = !IsBuilding(*this)](
                        HandledNetworkResponse& answer) { OnFreelyFinished(view, process, isUnit, answer); };
    Network::HandledRequest()->RequestEnvironmentUpgradeFinish(process, Free(finished));
}

// ---- The other buttons

void UIUseSpeedupView::OnCancelUpgrade() { GameUI::GetWindow<UIWindowCancel>()->Open(GetCurrentProcessId()); }
void UIUseSpeedupView::OnButtonAskFamily() { GameUI::GetWindow<UIWindowRequestHelp>()->Open(_object); }
void UIUseSpeedupView::OnButtonJoinFamily() { controller->GoTo(GameUI::GetWindow<UIWindowJoinFamily>(), controller); }
// The shop is opened by a callback given to GoTo, so that it starts on the page with the cases.
void UIUseSpeedupView::OnButtonGetMore() {
    auto shop = GameUI::GetWindow<UIWindowShop>();
    controller->GoTo(shop, controller, [shop] { shop->Open(ShopPages::Briefcases); });  // they lie in cases
}

// ---- A row

Ptr<UIWindowUseSpeedup> UIListItemUseSpeedUp::SpeedupWindow() { return GameUI::GetWindow<UIWindowUseSpeedup>(); }
// Rows find their view through the window, not through their parent object, so time and process id
// come from whatever the window shows at the moment of the call.
static Ref<UIUseSpeedupView> Host(UIListItemUseSpeedUp& row) {
    return row.SpeedupWindow()->ViewInstance<UIUseSpeedupView>();
}
int UIListItemUseSpeedUp::TimeLeft() { return Host(*this)->CurrentProcessTimeLeft(); }
std::string UIListItemUseSpeedUp::ProcessId() { return Host(*this)->GetCurrentProcessId(); }

// Groups without a text of their own get the one for buildings.
static std::string DescriptionKey(CollectionItem_BoosterType group) {
    switch (group) {
        case CollectionItem_BoosterType::Research:
            return "reduce_time_unit";
        case CollectionItem_BoosterType::General:
            return "reduce_time_general";
        default:
            return "reduce_time_building";
    }
}
// Fills a row copied from the template. The duration is written twice, in a full form with colour
// for the title and in a brief one for the description.
void UIListItemUseSpeedUp::Initialize(const Shared<CollectionItem>& data, bool buyUseOnly, int type) {
    _data = data;
    std::string full = TimeUtility::SecondsToReadableTime(data->seconds, 2, true, true, true);
    std::string brief = TimeUtility::SecondsToReadableTime(data->seconds, 2, false, true, true);
    full = Format("<color={0}>{1}</color>", Database::Colors()->statsMain.Hex(), full);
    GameUtility::SafeText(_title, Words("speedup_of_time", full, Words("item_speedUp")));
    GameUtility::SafeText(_desctiption, Words(DescriptionKey(data->boostGroup), brief));
    if (itemVisual) itemVisual->OnParseCollectionItem(data, 0);
    // During the tutorial the button shows a word instead of the price, and OnButtonUse then buys
    // without asking.
    GameUtility::SafeText(_buyUsePrice, Tutorial::IsDone() ? ToText(data->price) : Words("finish"));
    // Must come before RefreshAmount: _buyUseOnly is false at first, and a row for sale would be
    // removed at once if the player has none of the item.
    SetBuyUseOnly(buyUseOnly);
    RefreshAmount();
    if (!_buyUse) return;
    // The id is built from the item, so item 12 becomes "Speedup/12", and the tutorial can point
    // at this button although rows are made anew.
    _buyUse->elementId = "Speedup/" + data->itemId;
    if (auto target = _buyUse->Get<TutorialTarget>()) target->RegisterWithId(_buyUse->elementId);
}
void UIListItemUseSpeedUp::SetBuyUseOnly(bool value) {
    _buyUseOnly = value;
    GameUtility::SafeActive(_use, !value);
    GameUtility::SafeActive(_buyUse, value);
    if (!value) GameUtility::SafeActive(_useMax, false);
}
// For an owned item this also ends the row: when the last piece is gone, it removes itself. Rows
// for sale return earlier and stay whatever the player owns.
void UIListItemUseSpeedUp::RefreshAmount() {
    GameUtility::SafeActive(_ownAmount, !_buyUseOnly);
    if (itemVisual) GameUtility::SafeText(itemVisual->textBottomValue, "");
    if (_buyUseOnly) return;
    int owned = Player::Inventory()->GetItemCount(_data->itemId);
    GameUtility::SafeText(_ownAmount, Words("own", owned));
    if (owned < 1) RemoveRow(Object());
}
void UIListItemUseSpeedUp::OnButton() { Host(*this)->CurrentSelection = this; }
static void OnBoughtAndUsed(const Ref<UIUseSpeedupView>& view, const CollectionItem& item, const std::string& process,
                            HandledNetworkResponse& answer) {
    UILoadingIndicator::Hide();
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    // The price and the time are booked only once the server has agreed. The inventory isn't
    // touched, as the item is used the moment it is bought.
    CashManager::PayWithCash(item.price, ResourceType::Gold);
    Shorten(process, item.seconds);
    if (view && view->controller->isOpen()) view->RefreshProgress();
}
// The view, item and process id are captured now, because the row may have been destroyed by a
// rebuild when the answer comes.
static void BuyAndUse(UIListItemUseSpeedUp& row) {
    auto answered = [view = Host(row), item = row._data, process = row.ProcessId()](HandledNetworkResponse& answer) {
        OnBoughtAndUsed(view, *item, process, answer);
    };
    Network::HandledRequest()->RequestBuyAndUseItem(ParseInt(row._data->itemId).value_or(0), row.ProcessId(),
                                                    Free(answered));
}
// Selects the row first, since UseSpeedup takes the item from CurrentSelection. Then there are
// three ways: the tutorial buys without a question, an owned item is used once, and an item for
// sale needs the player's consent.
void UIListItemUseSpeedUp::OnButtonUse() {
    OnButton();
    if (!Tutorial::IsDone()) return BuyAndUse(*this);
    if (!_buyUseOnly) return Host(*this)->UseSpeedup(1);
    std::string duration = TimeUtility::SecondsToReadableTime(_data->seconds, 2, true, false, true);
    std::string question = Words("desc_confirm_spend_gems", GameUtility::NumberToString(_data->price));
    // The duration is mentioned only if at least a second would remain. With 1000 seconds left an
    // item of 300 leaves 700 and is mentioned; with 300 left it ends the process and isn't.
    if (TimeLeft() - _data->seconds >= 1) question = Beside(question, Words("desc_confirm_spend_gems_time", duration));
    std::function<void()> again = Bound(this, &UIListItemUseSpeedUp::OnButtonUse);
    if (!CashManager::Agrees({.price = _data->price, .text = question}, again)) return;
    UILoadingIndicator::Show();
    BuyAndUse(*this);
}
// Rounds down, so no item is wasted: with 1000 seconds left, items of 300 seconds and 5 owned,
// 1000 / 300 gives 3 and 100 seconds remain. The lower limit of 1 prevents a division by zero.
int UIListItemUseSpeedUp::GetMaxUseAmount() {
    return std::min(Player::Inventory()->GetItemCount(_data->itemId), TimeLeft() / std::max(_data->seconds, 1));
}
void UIListItemUseSpeedUp::UseMax() {
    OnButton();
    if (_data->category() == CollectionItemType::boosters) Host(*this)->UseSpeedup(GetMaxUseAmount());
}
