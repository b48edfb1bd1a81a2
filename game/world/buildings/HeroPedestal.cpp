/*
 * Puts a hero from the pool on an altar, in some cases after a walk from the laboratory, and keeps
 * its rest and booster effects up to date. PlaceHero notes the altar in the hero's server record
 * and either starts a walk or stands the hero up; a finished walk calls PlaceHero once more to do
 * the standing. RemoveOld undoes the placing and gives the hero back. Healing ends in EndRest,
 * whichever way it is reported, and booster changes end in ToggleBooster, which shows what
 * _isBoosting says.
 */
#include "game/world/buildings/HeroPedestal.h"

#include "game/account/Audio.h"
#include "game/army/HeroesManager.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/CharacterEffects.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/effects/HeroEffect.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/pools/GameElemetPool.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/player/Player.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/gear/items/CollectionItem.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/world/buildings/BoosterEffect.h"
#include "game/world/buildings/KindRenderers.h"
#include "game/world/grid/World.h"

FIELDS(HeroPedestal, BASE(DefenseBuilding), lockIcon, _charRenderer)
FIELDS(HeroPedestalData, BASE(BuildingData))

using Booster = CollectionItem_BoosterType;

// ---- The hero comes

static void HideHealth(Hero& hero) {
    if (hero.healthbar()) hero.healthbar()->Object()->SetActive(false);
}
static void HideWhoWaits(HeroPedestal& altar) {
    if (altar._charRenderer) altar._charRenderer->Destroy();
    if (altar.lockIcon) altar.lockIcon->SetActive(false);
}
// The lock stands where builders show how long they need.
static void ShowLock(HeroPedestal& altar, bool isShown) {
    // The lock belongs to the waiting figure and is switched only while that figure is there.
    if (altar._charRenderer && altar.lockIcon) altar.lockIcon->SetActive(isShown);
}
void HeroPedestal::VisualStateSetNormal() {
    DefenseBuilding::VisualStateSetNormal();
    ShowLock(*this, true);
}
void HeroPedestal::VisualStateSetConstruct() {
    DefenseBuilding::VisualStateSetConstruct();
    ShowLock(*this, false);
}
void HeroPedestal::PlaceHero(int id, bool walkFromCapoClub, bool tutorialCase) {
    bool isFirst = _charRenderer != nullptr;
    if (isFirst) HideWhoWaits(*this);
    if (placedHero) Pooling::Universal()->ReturnSingleton(placedHero);
    placedHero = Pooling::GetHero(id);
    if (!placedHero) return;
    // Written before the check for builders, so the hero belongs to this altar even while they
    // work and it isn't set up yet.
    if (auto record = placedHero->charData->ServerItem()) record->SetAssignedAltar(_hashId);
    if (builderProcessActive()) return;
    placedHero->ResetHitpoints(false);
    HideHealth(*placedHero);
    placedHero->Object()->SetActive(true);
    auto laboratory = Player::PrimaryWorld()->GetBuildingByType(BuildingType::VelmoLaboratory);
    // A walk needs a laboratory to start from. Outside the tutorial it also needs an altar whose
    // waiting figure is gone: PlaceHero(id, true) with the figure still there stands the hero up
    // at once, while tutorialCase makes it walk even then.
    if (laboratory && (tutorialCase || (walkFromCapoClub && !isFirst))) {
        placedHero->Object()->SetParent(nullptr);
        placedHero->Object()->SetPosition(laboratory->Object()->Position() + Vector3{0, 0, -1.2f});
        placedHero->FindPrimaryWorldPathAndGo(Object()->Position(), Bound(this, &HeroPedestal::OnWalkFinishedForHero));
    } else {
        StandHero();
    }
    auto effects = placedHero->characterEffects();
    if (effects && effects->effectActiveCircle) effects->effectActiveCircle->RunHome();
    placedHero->isDead = placedHero->isTargettable = false;
    ShowRecovery();
    if (auto look = As<HeroPedestalRenderer>(_renderer)) look->SetPedastal(id);
}
void HeroPedestal::StandHero() {
    auto hero = placedHero->Object();
    hero->SetParent(Object());
    hero->SetLocalPosition(placedHero->charData->altarPositionOffset);
    auto looks = placedHero->visualLogic();
    // Clears a turn left on the model below the hero, so that the -135 degrees set next decide
    // alone which way it looks.
    if (looks && looks->ModelRotator) looks->ModelRotator->SetLocalEuler({});
    hero->SetEuler({0, -135, 0});
    if (looks) looks->PlayHomeIdle();
}
void HeroPedestal::OnWalkFinishedForHero() {
    if (!placedHero) return;
    // With no walk asked for, this second call takes the branch with StandHero instead of starting
    // another walk.
    PlaceHero(placedHero->charData->id(), false);
    if (!Tutorial::IsDone()) EventsManager::TellSystem("HeroWalkToBaseDone");
}
void HeroPedestal::RemoveOld() {
    if (!placedHero) return;
    if (auto record = placedHero->charData->ServerItem()) record->SetAssignedAltar("");
    // Tween and walk end before the hero goes back, since the pool may hand out the same object
    // again and it would still be on the move.
    Tweens::Cancel(placedHero->Object());
    placedHero->PrimaryWorldWalk = false;
    Pooling::Universal()->ReturnSingleton(placedHero);
    placedHero = nullptr;
    // Comes after placedHero is cleared, so the indicator is set up for an altar without a hero.
    InitAmountIndicator();
}
void HeroPedestal::MoveRenderer(const Vector3& pos) {
    // Taken before the base class moves the renderer, or the distance would be lost. The hero
    // hangs on the altar's object and not on the renderer, so it gets the same shift: a renderer
    // going from x 1 to x 3 moves it by 2, and it keeps its own offset. For the lock the parent is
    // moved.
    Vector3 shift = pos - _renderer->Object()->LocalPosition();
    DefenseBuilding::MoveRenderer(pos);
    for (auto companion : {placedHero ? placedHero->Object() : nullptr, lockIcon ? lockIcon->Parent() : nullptr})
        if (companion) companion->SetLocalPosition(companion->LocalPosition() + shift);
}

// ---- It recovers, or fights

// A hero who recovers can't be upgraded meanwhile.
static void ShowWhatCanBeDone(HeroPedestal& altar) {
    altar.InitAmountIndicator();
    if (altar.renderer()) altar.renderer()->OnCheckUpgradeArrow();
}
void HeroPedestal::ShowRecovery() {
    ShowWhatCanBeDone(*this);
    auto effects = placedHero ? placedHero->characterEffects() : nullptr;
    if (!effects || !effects->effectRest) return;
    auto record = placedHero->charData->ServerItem();
    // A hero without a server record counts as recovered, so its rest effect stops.
    !record || record->HasRecovered() ? effects->effectRest->Stop() : effects->effectRest->RunHome();
}

void HeroPedestal::EndRest(bool speaks) {
    ShowWhatCanBeDone(*this);
    if (!placedHero) return;
    HideHealth(*placedHero);
    auto phrase = placedHero->charData->audioPhraseUpgradeFinish;
    // The phrase is left out when there is no conversation or it allows no voice now; the steps
    // around it don't depend on it.
    if (speaks && phrase && GameUI::Conversation() && GameUI::Conversation()->CanDoGameVoice()) phrase->Play(Object());
    auto effects = placedHero->characterEffects();
    if (effects && effects->effectRest) effects->effectRest->Stop();
}
void HeroPedestal::FinishHealing(bool withEffects) { EndRest(withEffects); }
// The record is marked first, so that the altar finds the hero recovered when it redraws in
// EndRest. A hero without an altar needs only the record.
void HeroPedestal::InstantHealCapo(Ptr<CharacterData> data) {
    auto record = data->ServerItem();
    record->SetRecovered();
    if (record->assignedAltar.empty()) return;
    for (auto* altar : Player::PrimaryWorld()->GetAllHeroesAltars())
        if (altar->hashId() == record->assignedAltar) altar->FinishHealing(true);
}
void HeroPedestal::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    DefenseBuilding::OnEvent(eventType, eventData);
    if (eventType == "HERO_HEALED") EndRest(true);
}
void HeroPedestal::ActivateHero() {
    if (placedHero) placedHero->isPaused = false;
}
void HeroPedestal::OnDie(ObjectDeathReason reason) {
    DefenseBuilding::OnDie(reason);
    ActivateHero();
}

// ---- Boosters

void HeroPedestal::OnFirstFrame() {
    DefenseBuilding::OnFirstFrame();
    if (world() && !world()->settings().isHomeWorld) HideWhoWaits(*this);  // others don't tell whom they lack
    // Taken back in OnDestroyed; otherwise a booster change would call an altar that is gone.
    UserBoosters::BoostUpdate.Add(this, &HeroPedestal::OnChangedBoosterState);
}
void HeroPedestal::OnDestroyed() {
    DefenseBuilding::OnDestroyed();
    UserBoosters::BoostUpdate.Remove(this, &HeroPedestal::OnChangedBoosterState);
}
void HeroPedestal::SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId,
                                 TeamType team) {
    DefenseBuilding::SetImportData(data, uniqueId, team);
    if (!data->isBoosted) return;
    _isBoosting = true;
    ToggleBooster();
}
void HeroPedestal::RecheckForBooster() {
    // Sends the present multiplier down the same path as a reported change, so both follow one
    // rule.
    OnChangedBoosterState(Booster::Hero, BoosterEffect::MultiplierOf(Booster::Hero));
}
void HeroPedestal::OnChangedBoosterState(Booster type, float value) {
    if (!BoosterEffect::CountsFor(*this)) return;
    // A multiplier of 1 is no boost, 1.2 would be one. A change of another booster leaves the flag
    // alone and just has the effect shown anew.
    if (type == Booster::Hero) _isBoosting = value > 1;
    ToggleBooster();
}
void HeroPedestal::ToggleBooster() { BoosterEffect::Show(*this, boosterInstance, _isBoosting); }
void HeroPedestal::OnLevelChanged() {
    DefenseBuilding::OnLevelChanged();
    BoosterEffect::FitToLevel(*this, boosterInstance);
}
