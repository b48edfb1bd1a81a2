/*
 * Fills a grid with one cell for each trainable unit and turns taps and holds into paid training.
 * Taps and holds both go through Train, which checks, pays, adds the unit to the local army and
 * counts it in server_Amount. SetIsHolding(false) then sends that count in one request, also for a
 * single tap. The recruitment manager's ignoreSync is shared by the cells, so while one is held
 * the others refuse input. The grid refreshes its cells when the manager reports changed units.
 */
#include "game/army/training/UIElementRecruitItem.h"

#include "game/army/FollowerManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/UIUnit.h"
#include "game/army/UIWindowCharacterInfo.h"
#include "game/army/training/UIWindowTrainUnits.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/economy/resources/CashManager.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Army.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/UISounds.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIElementRecruitItem, unitName, FlowersPriceText, textLock, buttonUse, _unitIcon, holderResearching, holderPrice,
       holderLock)
OPERATIONS(UIElementRecruitItem, OnInfo)
FIELDS(UIRecruitListItems, ItemEmptyTemplate, ItemTemplate, listParent)

static int PriceOf(const CharacterData& unit) { return unit.CurrentLevelData()->unitFlowerPrice; }
// A unit without a server record counts as locked.
static bool IsAvailable(const CharacterData& unit) {
    auto record = unit.ServerItemUnit();
    return record && record->IsAvailable();
}
// An empty text means that nothing forbids training; callers test for that and don't read the
// words.
static std::string WhyNotTrain(const CharacterData& unit) {
    auto army = Managers::Recruitment();
    return Rules::WhyNotTrain(IsAvailable(unit), army->CurrentHousing(), unit.unitCapacity, army->TotalHousing());
}
static Ptr<UIWindowTrainUnits> Window() { return GameUI::GetWindow<UIWindowTrainUnits>(); }

// ---- What it shows

void UIElementRecruitItem::Initialize(Ptr<CharacterData> charData) {
    assignedData = charData;
    buttonUse->isSupportPressAndHold = true;
    buttonUse->elementId = Format("UiWindowTrainUnits/Unit/{0}", charData->id());
    // Cells are copies of one template, so the id has to carry the unit to tell them apart.
    if (auto target = Object()->GetBelow<TutorialTarget>())
        target->RegisterWithId(Format("RecruitmentUnit/{0}", charData->id()));
    RefreshData();
}
void UIElementRecruitItem::RefreshData() {
    if (!assignedData) return;
    unitName->SetText(assignedData->Name());
    CashManager::SetPrice(FlowersPriceText, PriceOf(*assignedData), ResourceType::Flowers);
    ShowAvailability();
}
static bool IsResearched(int unit) {
    // A braced list needs one element type, hence both managers are turned into their common base.
    for (auto manager : {Ptr<CharacterManager>(Managers::Followers()), Ptr<CharacterManager>(Managers::Artillery())})
        if (manager->IsUpgradeActive()) return manager->currentUpgradeData->unitID == unit;
    return false;
}
void UIElementRecruitItem::ShowAvailability() {
    // Availability decides between lock and price, while canTrain decides the grey look. An
    // unlocked unit can therefore be grey and still show its price.
    bool available = IsAvailable(*assignedData), researched = available && IsResearched(assignedData->id());
    bool canTrain = WhyNotTrain(*assignedData).empty();
    _unitIcon->Init(assignedData, available);
    _unitIcon->SetBackgroundDarken(!canTrain);
    auto materials = Database::Materials();
    materials->SetMaterial(_unitIcon->Object(), canTrain ? nullptr : materials->UIGrayscale.Get());
    holderLock->SetActive(!available);
    // Each kind of unit has a factory of its own, so a level alone says nothing.
    if (!available)
        textLock->SetText(
            Words("help_for_building", UnitResearch::TeacherName(*assignedData), assignedData->UnlocksAtLevel()));
    holderPrice->SetActive(available);
    holderResearching->SetActive(researched);
}
void UIElementRecruitItem::OnInfo() {
    auto info = GameUI::GetWindow<UIWindowCharacterInfo>();
    // The callback holds its own copy of the unit, so it doesn't depend on this cell, which is
    // destroyed when the grid is disabled.
    auto unit = assignedData;
    Window()->GoTo(info, Window(), [info, unit] { info->Open(unit); });
}

// ---- Training

bool UIElementRecruitItem::CanPurchaseAnotherUnit(bool& resourceIsMissing) const {
    // resourceIsMissing is written only once the other checks have passed, so the caller must
    // start it as false. With 38 of 40 places taken, a unit of 3 doesn't fit (41 > 40); that alone
    // refuses it only during the tutorial.
    auto army = Managers::Recruitment();
    bool fits = army->CurrentHousing() + assignedData->unitCapacity <= army->TotalHousing();
    if (!WhyNotTrain(*assignedData).empty() || (!fits && !Tutorial::IsDone())) return false;  // at first nobody waits
    resourceIsMissing = !CashManager::EnoughResources(PriceOf(*assignedData), ResourceType::Flowers);
    return !resourceIsMissing;
}
bool UIElementRecruitItem::Train() {
    bool resourceIsMissing = false;
    if (!CanPurchaseAnotherUnit(resourceIsMissing)) {
        // Ends the hold before the offer opens, so units already trained are sent and ignoreSync
        // is lowered. On a first press nothing is held yet and this does nothing.
        StopHold();
        if (resourceIsMissing) OfferResources();
        return false;
    }
    CashManager::PayWithCash(PriceOf(*assignedData), ResourceType::Flowers, false);
    // Training time is in seconds and goes out in milliseconds: 20 becomes 20000.
    Managers::Recruitment()->OnTrainUnit(GetId(), 1, ToLong(assignedData->GetTrainingTime() * 1000));
    server_Amount++;
    return true;
}
void UIElementRecruitItem::OfferResources() {
    // The callback is empty: agreeing trains nothing by itself, and the player has to press again.
    CashManager::Agrees({.price = PriceOf(*assignedData), .resource = ResourceType::Flowers}, [] {});
}
// The end of a hold tells the server what was trained.
void UIElementRecruitItem::SetIsHolding(bool value) {
    isHolding = value;
    Managers::Recruitment()->ignoreSync = value;
    if (value || server_Amount < 1) return;
    // The exchange empties the count as it is sent, so ending twice can't report units twice. A
    // first unit and six more from the hold go out as one request for 7.
    Network::Connector()->RequestRecruitUnits(GetId(), std::exchange(server_Amount, 0), TimeHelper::GameTimestamp());
    Window()->Refresh();
}
void UIElementRecruitItem::Click() {
    if (!Managers::Recruitment()->ignoreSync && Train()) SetIsHolding(false);
}
void UIElementRecruitItem::StartHold() {
    // The first unit is trained before the hold begins. If that fails, no flag has been raised and
    // nothing needs undoing.
    if (Managers::Recruitment()->ignoreSync || !Train()) return;
    SetIsHolding(true);
    rhythm.Start();
}
void UIElementRecruitItem::StopHold() {
    // Without this check, disabling an idle cell would lower ignoreSync during another cell's
    // hold.
    if (isHolding) SetIsHolding(false);
}
void UIElementRecruitItem::OnFrame() {
    // The order matters: the wait runs down only while held, and Train is tried only when due. A
    // failing Train ends the hold itself. The wait after the tenth unit is 0.095 seconds, and
    // after about 48 units it is gone, which gives one unit a frame.
    if (!isHolding || !rhythm.IsDue(Time::UnscaledDelta()) || !Train()) return;
    rhythm.Acted();
    UISounds::Click();
}
int UIElementRecruitItem::GetId() const { return assignedData ? assignedData->id() : 0; }

// ---- The grid

static List<Ref<CharacterData>> Trainable() {
    // Sorts a copy, so the database keeps its own order. Machines follow all followers whatever
    // their level, because each list is sorted before they are joined.
    auto units = List(Database::Characters()->FollowerListData);
    auto machines = Database::Characters()->GetMachineryList(true);
    auto level = [](auto& unit) { return unit->UnlocksAtLevel(); };
    units.SortBy(level);
    machines.SortBy(level);
    units.AddRange(machines);
    return units.Where([](auto& unit) { return unit->includeInLists; });
}
void UIRecruitListItems::OnEnabled() {
    for (auto& unit : Trainable()) {
        auto item = ItemTemplate->Object()->Copy(listParent)->Get<UIElementRecruitItem>();
        item->Object()->SetActive(true);
        item->Initialize(unit);
        allUnitsPossibleToRecruit.Add(item);
    }
    // With 11 units this adds 5 empty cells; with 16 or more it adds none.
    for (int i = allUnitsPossibleToRecruit.Count(); i < Cells; i++)
        ItemEmptyTemplate->Copy(listParent)->SetActive(true);
    Managers::Recruitment()->OnUnitsChanged.Add(this, &UIRecruitListItems::Refresh);
}
void UIRecruitListItems::OnDisabled() {
    // The manager may already be gone when the grid is disabled.
    if (auto army = Managers::Recruitment()) army->OnUnitsChanged.Remove(this, &UIRecruitListItems::Refresh);
    allUnitsPossibleToRecruit.Clear();
    // The templates are spared because the next OnEnabled copies them again.
    for (auto* child : listParent->Children())
        if (child != ItemTemplate->Object() && child != ItemEmptyTemplate) child->Destroy();
}
void UIRecruitListItems::Refresh() {
    for (auto& item : allUnitsPossibleToRecruit)
        if (item) item->RefreshData();
}
