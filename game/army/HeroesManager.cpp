/*
 * Keeps the heroes' records, their places on altars and their recovery timers, and sends the
 * player's requests about them. Server data is written into the records by TakeHero or TakeTimer,
 * OnFrame runs the timers down between updates, and PlaceHeroesOnAltars brings the figures in line
 * with the records. Requests are checked here first and then sent, with the outcome left to the
 * caller's callback. An altar is named in a record by its hash and looked up in the player's own
 * world, so the buildings must be there before the heroes are taken.
 */
#include "game/army/HeroesManager.h"

#include "engine/files/Settings.h"
#include "game/account/Analytics.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/pools/GameElemetPool.h"
#include "game/core/pools/Pooling.h"
#include "game/core/runtime/Features.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/render/ui/RenderComponents.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/Factories.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ReadyBanner.h"

FIELDS(HeroServerDataItem, id, abilityIndex, Level, isLocalData, AssignedWeaponId, time_till_recover, lastMaxTimer,
       recoverAt, assignedAltar, _IsAvailable, assignedLegArmor, assignedTorsoArmor)
FIELDS(HeroActionServerResponse, success, hero, message, altar, rubies)
FIELDS(HeroActionLocalResponse, ErrorAction, ErrorMessage, IsSuccessfull)
FIELDS(HeroesManager, BASE(CharacterManager))

static Ptr<World> Home() { return Player::PrimaryWorld(); }
static Shared<HeroServerDataItem> RecordOf(int heroId) {
    // Null both for an unknown hero and for one without a record, so callers test once.
    auto hero = Managers::Heroes()->GetLocalHeroData(heroId);
    return hero ? hero->ServerItem() : nullptr;
}

// ---- One hero

Ptr<HeroPedestal> HeroServerDataItem::AltarBuilding() {
    // Looked up on first use and then kept. A hash that leads to no building yet is tried again at
    // the next call.
    if (!altarBuilding && !assignedAltar.empty()) altarBuilding = HeroesManager::GetAltar(assignedAltar);
    return altarBuilding;
}
bool HeroServerDataItem::IsAvailableForCombat() {
    auto altar = AltarBuilding();
    return altar && _IsAvailable && !IsRecovering() && !altar->isCreate();
}
bool HeroServerDataItem::UnitsReadyToCombat() { return AviablityStatus() == 2; }
// Gives 0 without an altar or while builders work on it, 1 when the hero is unavailable or
// recovering, and 2 when ready. A hash whose building is not found can still give 2, whereas
// IsAvailableForCombat demands the building.
int HeroServerDataItem::AviablityStatus() {
    auto altar = AltarBuilding();
    if (assignedAltar.empty() || (altar && altar->builderProcessActive())) return 0;
    return _IsAvailable && !IsRecovering() ? 2 : 1;
}
void HeroServerDataItem::SetTimer(int current, int64_t at, int max) {
    recoverAt = at;
    // Counted from the end moment against the clock: an end 90 seconds ahead gives 90, one that
    // has passed gives 0.
    time_till_recover = std::max(0.0f, TimeUtility::PreciseSecondsUntil(at));
    lastMaxTimer = float(max);
}
std::string HeroServerDataItem::GetAssignedAttachment(CapoAttachmentType type) const {
    switch (type) {
        case CapoAttachmentType::WEAPON:
            return AssignedWeaponId;
        case CapoAttachmentType::TORSO:
            return assignedTorsoArmor;
        case CapoAttachmentType::LEGS:
            return assignedLegArmor;
        default:
            return {};
    }
}

// ---- All heroes

List<Ref<CharacterData>> HeroesManager::LocalHeroData() const { return Database::Characters()->GetHeroList(); }
Ptr<CharacterData> HeroesManager::GetLocalHeroData(int heroId) const {
    for (auto& hero : LocalHeroData())
        if (hero && hero->id() == heroId) return hero;
    return nullptr;
}
int HeroesManager::OnGetHeroCooldown(int heroID) const {
    auto record = RecordOf(heroID);
    // A record marked as local reports no cooldown.
    return record && !record->isLocalData ? record->TimeTillRecover() : 0;
}
bool HeroesManager::isHeroOnCooldown(int heroID) const {
    auto record = RecordOf(heroID);
    return record && record->IsRecovering();
}
List<Ref<CharacterData>> HeroesManager::GetAvailableHeroesForBattle() const {
    return LocalHeroData().Where([](auto& hero) {
        auto record = hero->ServerItem();
        return record && record->IsAvailableForCombat();
    });
}
bool HeroesManager::AbilityPointsAreAvailable() const {
    return !Home()->GetAllHeroesAltars().Empty() && !Home()->GetLaboratory().Empty();
}
Shared<HeroServerDataItem> HeroesManager::HeroOn(const std::string& altar) const {
    auto found = ServerData.Find([&](auto& hero) { return hero->assignedAltar == altar; });
    return found ? *found : nullptr;
}
Ptr<HeroPedestal> HeroesManager::AltarFor(int heroId) const {
    auto record = RecordOf(heroId);
    // The hero's own altar comes first, then the first one that is built and unoccupied. With all
    // of them taken the first altar is returned anyway, and unlockCharacter then leaves the hero
    // unassigned. Null means there are no altars at all.
    if (auto own = record ? record->AltarBuilding() : nullptr) return own;
    auto altars = Home()->GetAllHeroesAltars();
    auto free = altars.Find([this](auto* altar) { return !altar->isCreate() && !HeroOn(altar->hashId()); });
    return free ? *free : altars.Empty() ? nullptr : altars.First();
}
Ptr<HeroPedestal> HeroesManager::GetAltar(const std::string& altar) {
    return As<HeroPedestal>(Home()->GetEnvironment(altar));  // also one that waits while the layout is edited
}

void HeroesManager::OnFrame() {
    CharacterManager::OnFrame();
    OnUpdateUnitUpgrade();
    auto features = Velmo::Game::Instance->Features;
    if (!features) return;
    double now = Time::PreciseUnscaledNow();
    // Subtracted as doubles and narrowed afterwards, since a float could lose the short frame time
    // in a large clock value. A boost of 1.5 makes 2 seconds count as 3.
    float passed = float(now - countedAt) * features->UserBoosters->GetBoostData(CollectionItem_BoosterType::Hero);
    // Not reached while the features are missing, so that gap is counted in full once they are
    // there.
    countedAt = now;
    for (auto& hero : ServerData)
        if (hero->time_till_recover > 0) hero->time_till_recover -= passed;
}

// ---- On the altars

// On a base that was visited it stood for another player's.
static void BecomeOwn(Hero& figure) {
    // Clearing this also marks the figure as converted, so the next placing does not do it again.
    figure.instanceData = nullptr;
    figure.SetTeamType(TeamType::Friendly);
    figure.OnFirstTimeAppear();
}
void HeroesManager::PlaceHeroesOnAltars(bool refreshGear) {
    for (auto& hero : LocalHeroData()) {
        // Heroes without a pooled figure have nothing to return or convert.
        if (!Pooling::HasInstanceOfHero(hero->id())) continue;
        auto record = hero->ServerItem();
        auto figure = Pooling::GetHero(hero->id());
        Pooling::Universal()->ReturnSingleton(figure);
        if (figure->instanceData) BecomeOwn(*figure);
        // An unavailable or unassigned hero stays in the pool.
        if (!record->IsAvailable() || record->assignedAltar.empty()) continue;
        figure->SetInCombatMode(false);
        figure->Object()->SetParent(Home()->Object());
        if (refreshGear && figure->LevelRenderer) figure->LevelRenderer->Initialize(hero, LodQualityEnum::Low);
    }
    // A second pass, because the first one sends figures back to the pool and would take away
    // heroes already placed.
    for (auto& record : ServerData)
        if (auto altar = record->assignedAltar.empty() ? nullptr : GetAltar(record->assignedAltar))
            altar->PlaceHero(record->id, false, false);
}
void HeroesManager::RefreshPlacedCapos() {
    for (auto* altar : Home()->GetAllHeroesAltars())
        if (altar->placedHero) altar->placedHero->RefreshLevelRenderer();
}

// ---- What the server says

// A new player's first hero steps on the only altar by itself.
static void PlaceFirstHero(const ServerHeroeData& hero) {
    auto altars = Home()->GetAllHeroesAltars();
    // Nothing is asked when there is a choice of altars, when the altar is occupied, or when the
    // server has already placed the hero.
    if (altars.Count() != 1 || altars[0]->placedHero || !hero.assignedAltar.empty() || !RecordOf(hero.id)) return;
    HeroPedestal* altar = altars[0];
    auto place = [altar, id = hero.id](HandledNetworkResponse& answer) {
        // The hero steps up after the server agrees; a failed answer leaves the altar empty.
        if (!answer.IsSuccessfull) return;
        altar->PlaceHero(id, false, false);
        // Stores the player's id and not a bare flag, so the entry tells for whom it was set.
        engine::Settings::SetText("DID_HIRE_HERO_NEW", Player::Current()->id);
    };
    Network::HandledRequest()->RequestAssignHero(hero.id, altar->hashId(), Bound(altar, place));
}
static void TakeTimer(HeroServerDataItem& record, const ServerHeroeData& hero) {
    auto data = Managers::Heroes()->GetLocalHeroData(hero.id);
    record.SetTimer(hero.recover_seconds, hero.healEndsAt, data->CurrentLevelData()->recoveringTime);
}
static void TakeHero(const ServerHeroeData& hero) {
    auto record = RecordOf(hero.id);
    if (!record) return;
    // A hash without an altar in this world is dropped, which leaves the hero unassigned.
    record->SetAssignedAltar(HeroesManager::GetAltar(hero.assignedAltar) ? hero.assignedAltar : "");
    record->abilityIndex = hero.abilityIndex;
    // Being in the server's list is what makes a hero available.
    record->SetIsAvailable(true);
    record->Level = hero.level;
    record->AssignedWeaponId = hero.assignedWeapon;
    record->assignedLegArmor = hero.assignedLegArmor;
    record->assignedTorsoArmor = hero.assignedTorsoArmor;
    // Comes after the level, since the full recovery time is read from the hero's current level
    // data.
    TakeTimer(*record, hero);
}
void HeroesManager::OnHomeDataReceived(const BuildingDataJson& obj) {
    if (obj.heroes.Count() == 1) PlaceFirstHero(obj.heroes[0]);
    for (auto& hero : obj.heroes) TakeHero(hero);
    // Restarts the count, so time from before this update is not taken off the fresh timers.
    countedAt = Time::PreciseUnscaledNow();
}
void HeroesManager::TakeRecovery(const BuildingDataJson& obj) {
    // Touches the timers alone; levels, gear and altars stay as they are, unlike in
    // OnHomeDataReceived.
    for (auto& hero : obj.heroes)
        if (auto record = RecordOf(hero.id)) TakeTimer(*record, hero);
    if (!Velmo::Game::Instance->isHomeWorld) return;  // they are placed anew on the way home
    for (auto* altar : Home()->GetAllHeroesAltars()) altar->ShowRecovery();
}
void HeroesManager::OnAddTutorialUnknownHero() {
    auto hero = GetLocalHeroData(TutorialEvents::tutorialHero1);
    auto record = hero->ServerItem();
    if (record->IsAvailable()) return Log::Error("the tutorial's hero is there already");
    auto altars = Home()->GetAllHeroesAltars();
    *record = HeroServerDataItem(hero->id(), 1, 0, true, "", "", "", -1);
    // Makes OnGetHeroCooldown answer 0 for this hero.
    record->isLocalData = true;
    record->SetAssignedAltar(altars.Empty() ? "" : altars[0]->hashId());
    record->SetTimer(0, 0, hero->CurrentLevelData()->recoveringTime);
    // Needs the altar assigned above, as the placing goes by the records.
    PlaceHeroesOnAltars(false);
}

// ---- Requests

static HeroActionLocalResponse Refused(const std::string& reason) {
    HeroActionLocalResponse refused;
    refused.ErrorMessage = reason;
    return refused;
}
static HeroActionLocalResponse Asked(const char* what) {
    GameplayAnalytics::LogCustomAction("Capo", what);
    HeroActionLocalResponse asked;
    // Tells that the request was sent, not that the server accepted it.
    asked.IsSuccessfull = true;
    return asked;
}
HeroActionLocalResponse HeroesManager::RequestUpgradeHero(int type, ResponseCallback action, bool instantUpgrae) {
    auto hero = GetLocalHeroData(type);
    if (!hero) return Refused(Words("SERVER_ERROR"));
    // The caller gets the reason at once, and the callback is not passed on.
    if (!UnitResearch::IsPossible(*hero)) return Refused(UnitResearch::ReasonFor(*hero));
    Network::HandledRequest()->RequestUpgradeHero(type, action, instantUpgrae);
    return Asked("UpgradeStarted");
}
static void Warn(const char* key) { SystemMessages::AddWarningMessage(Words(key)); }
void HeroesManager::RecoverHero(int type, ResponseCallback action) {
    auto record = RecordOf(type);
    if (!record || !record->IsAvailable()) return Warn("warning_capoUnavailable");
    if (record->HasRecovered()) return Warn("warning_capoRecovered");
    int seconds = record->TimeTillRecover();
    // The price follows the time still left, so it falls as the hero recovers.
    int price = TimeUtility::SecondsToGold(seconds, GoldConversionType::capoHeal);
    // Runs the whole method anew, so the checks are repeated and the price is worked out from the
    // time left at that moment.
    std::function<void()> again = Bound(this, [=, this] { RecoverHero(type, action); });
    if (!CashManager::Agrees({.price = price}, again)) return;
    Network::HandledRequest()->RequestHealHero(type, seconds, action);
    Asked("Healed");
}
HeroActionLocalResponse HeroesManager::AssignHero(int type, const std::string& altarHash, ResponseCallback action) {
    if (auto altar = GetAltar(altarHash)) altar->FinishHealing(false);
    auto record = RecordOf(type);
    if (!record || !record->IsAvailable()) return Refused(Words("error_upgrade1"));
    // A hero must have recovered before it can be assigned. The record is not changed here.
    if (!record->HasRecovered()) return Refused(Words("error_upgrade1"));
    Network::HandledRequest()->RequestAssignHero(type, altarHash, action);
    return Asked("Assigned");
}
void HeroesManager::AssignAbility(int characterId, int abilityIndex, ResponseCallback action) {
    Network::HandledRequest()->RequestAssignAbility(characterId, abilityIndex, action);
}
void HeroesManager::OnHeroRecoverAccepted(const Shared<HeroServerDataItem>& heroData, int cost) {
    // The gold is taken here, after acceptance, and not when RecoverHero sends the request.
    CashManager::PayWithCash(cost, ResourceType::Gold);
    // Done before the altar is looked up, so a hero without one recovers as well.
    heroData->SetRecovered();
    auto altar = GetAltar(heroData->assignedAltar);
    if (!altar) return;
    altar->FinishHealing(true);
    auto figure = altar->placedHero ? altar->placedHero->visualLogic() : nullptr;
    if (figure) figure->PlaySpecialAnimation(1);
}

// ---- What new levels of buildings bring

void HeroesManager::OnCoreUpgraded(Ptr<Velmo::Building> core) {
    for (int hero : core->levelData()->unlockCapo) OnCapoUnlocked(hero, core);
    auto altars = Home()->GetAllHeroesAltars();
    auto broken = altars.Find([](auto* altar) { return !altar->IsRepaired(); });
    // Looks at the first unrepaired altar alone and asks for an exact match: if that altar becomes
    // available at core level 5, reaching 5 repairs it, while 4 or 6 does not.
    if (!broken || core->level() != (*broken)->buildingData->FirstCoreLevelWhenAvailable()) return;
    (*broken)->ToggleBrokenState(true);
    if ((*broken)->importData) (*broken)->importData->isRepaired = true;
}
void HeroesManager::OnClubUpgraded(Ptr<Laboratory> club) {
    for (int hero : club->levelData()->unlockCapo) OnCapoUnlocked(hero, club);
}
void HeroesManager::OnCapoUnlocked(int capoToUnlock, Ptr<Velmo::Building> b) {
    unlockCharacter(capoToUnlock, AltarFor(capoToUnlock));
    b->OnRefeshAmountIndicator();
}
void HeroesManager::unlockCharacter(int capoToUnlock, Ptr<HeroPedestal> capoBase) {
    auto hero = GetLocalHeroData(capoToUnlock);
    // Without any altar the hero stays locked, and no message is shown.
    if (!hero || !capoBase) return;
    auto record = hero->ServerItem();
    record->SetIsAvailable(true);
    record->Level = hero->startLevel;
    // A hero that already stands assigned to this altar is found by HeroOn too, so its place is
    // left as it is.
    if (!HeroOn(capoBase->hashId())) record->SetAssignedAltar(capoBase->hashId());  // else the server is asked
    Tweens::After(1, this, [] { SystemMessages::AddMessage(Words("new_hero_unlocked")); });
}
void HeroesManager::FinishUpgradeLogic() {
    // The base call resets unitID to -1, so the id is kept for the banner.
    int unit = currentUpgradeData->unitID;
    CharacterManager::FinishUpgradeLogic();
    ReadyBanner::TellResearched(unit, GetBuilding(), Words("warning_capoCompleted"));
}
