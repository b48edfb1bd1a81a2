/*
 * Runs the daily crate: counts down to it, moves the ship and claims the prize from the server.
 * Init turns the server's time into _claimTimer, and SlowUpdate compares it with the clock every
 * half second, calls the ship shortly before the end and makes the crate claimable at zero. A tap
 * sends the claim; a good answer goes through Unpack to OnCollected, which sets the next time and
 * sends the ship off or keeps it. _giftAviable tells whether a crate can be claimed and
 * _currentShipAnim where the ship is, and the two are set separately.
 */
#include "game/worldentry/districts/DeliveryArea.h"

#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/hud/HomeUI.h"
#include "game/layout/BuilderManager.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/render/renderers/WorldObjectScafolding.h"
#include "game/shop/RewardItemUtility.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/effects/ScreenEdge.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Environment.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

FIELDS(DeliveryArea, _content, _indicatorOnCooldown, _indicatorReady, _otherReadyIndicators, readyClassical,
       _collectAnimation, _timerCaption, _fixedDock, _fixedDockAntena, _brokenDock, fakeBuildScafold,
       timeIndicatorCanvas, collectImage, colelctAnim, itemFlyFromHere, listBoatLevels, XMASBOAT, audioShopArrive,
       shipAnimTime_Arrive)
OPERATIONS(DeliveryArea, SelectDock, OpenInfoPopup, OnDisableParticleCollect)
ENUM(DeliveryArea::ShipAnimState, AWAY, DELIVERING, DOCKS, LEAVING)
FIELDS(DeliveryArea::BoatData, boat, package)
FIELDS(DeliveryArea::DailyDealJSON, delivery, nextTier, nextTierAvailable, serverTime)

static constexpr float LeavingTime = 15;  // seconds that a ship needs to be gone
static constexpr float Tick = 0.5f;       // seconds
// Leaving and arriving take 15 seconds each by default and must both fit in. With 31 seconds left
// the ship is AWAY when 16 remain, just before it is called at 15.
static constexpr int ShortestTrip = 31;   // seconds; for less it stays

static float Now() { return float(Time::UnscaledNow()); }
static void Play(Ref<AudioData> AudioDatabase::*sound) {
    if (auto audio = (Database::Audio()->*sound).Get()) audio->Play(-1);
}
static void Show(Ptr<SceneObject> object, bool shown) { GameUtility::SafeActive(object, shown); }

// ---- The dock ------------------------------------------------------------------------------------------------------

// It is there at home only, once the player knows the base and the server has told how it stands.
void DeliveryArea::OnWorldChanged(const WorldSettingsData& settings) {
    const bool isSeen = _lastData && settings.isHomeWorld && Tutorial::IsDone();
    Object()->SetActive(isSeen);
    if (!isSeen) return;
    OnCheckBoatLevel();
    if (_isDockFixed) OnManageShipStatusAfterMapChange();
}
void DeliveryArea::Init(const Shared<DailyDelivery2020>& data, int64_t ServerTime) {
    _lastData = data;
    _tierIndex = data->tier;
    // A time that has already passed counts as 0, so the crate is ready at once.
    const int64_t left = std::max<int64_t>(TimeUtility::SecondsUntil(data->nextTierAvailable), 0);
    _claimTimer = Now() + float(left);
    calledForShip = false;
    // The order matters: SetGiftAviable reads the repair state set here, and OnWorldChanged comes
    // last because it places the ship by _claimTimer.
    OnManageDockRepair(data->repaired);
    SetGiftAviable(data->repaired && left == 0);
    OnWorldChanged(WorldSettingsData::Current());
}
void DeliveryArea::Reinitialize() {
    // The time left is worked out anew from the stored end, so it stays right however long ago the
    // data came.
    if (_lastData) Init(_lastData, TimeHelper::GameTimestamp());
}
void DeliveryArea::OnEnabled() {
    Repeat([this] { SlowUpdate(); }, Tick, Tick);
}
void DeliveryArea::OnFirstFrame() {
    HELPER_subscribe_selections();
    OnWorldChanged(WorldSettingsData::Current());
}

void DeliveryArea::OnManageDockRepair(bool isFixed) {
    _isDockFixed = isFixed;
    // Written back to the data, so that a later Reinitialize does not turn the dock into a ruin
    // again.
    if (_lastData) _lastData->repaired = isFixed;
    Show(_collectAnimation->Object(), isFixed);  // no ship comes to a ruin
    Show(_fixedDock, isFixed);
    Show(_fixedDockAntena, isFixed);
    Show(_brokenDock, !isFixed);
}
void DeliveryArea::SelectDock() {
    if (!BuilderManager::IsWorldEditActive()) WorldManager::PrimaryWorld()->OnShowDeliveryScreen();
}
void DeliveryArea::OnCheckBoatLevel() {
    for (int i = 0; i < listBoatLevels.Count(); i++) {
        Show(listBoatLevels[i].boat, false);
        // The last completed district wins: with 0 and 1 completed the level is 1. With none
        // completed the level keeps its value, which starts at 0.
        if (Player::DistrictData()->isDistrictCompleted("District " + ToText(i))) CurrentDockLvl = i;
    }
    Show(XMASBOAT.boat, false);
    Show(listBoatLevels[CurrentDockLvl].boat, true);
    // The level is an index into both the boats and the crate sprites, so both lists need an entry
    // for it.
    collectImage->SetSprite(Database::Sprites()->listOfCrates[CurrentDockLvl]);
}
void DeliveryArea::OnManagePackage(bool isVisible) {
    for (auto& level : listBoatLevels) Show(level.package, isVisible);
    Show(XMASBOAT.package, isVisible);
}
void DeliveryArea::SetGiftAviable(bool aviable) {
    _giftAviable = aviable;
    const bool isReady = _isDockFixed && aviable;
    // A broken dock shows neither of these two indicators.
    Show(_indicatorOnCooldown, _isDockFixed && !aviable);
    Show(_indicatorReady, isReady);
    if (auto home = HudManager::Instance->Home; home && home->dockEdgeIndicator)
        home->dockEdgeIndicator->OnManageIndicator(isReady);
    if (auto place = _indicatorReady ? _indicatorReady->Rect() : nullptr)
        place->SetAnchoredPosition({readyClassical.x, readyClassical.y});
    Show(_otherReadyIndicators, aviable);
}

// ---- The ship ------------------------------------------------------------------------------------------------------

void DeliveryArea::SetCurrentShipAnim(ShipAnimState state) {
    _currentShipAnim = state;
    // Every state but LEAVING brings the crate into view. Whoever wants it hidden has to call
    // OnManagePackage(false) after this, not before.
    if (state != ShipAnimState::LEAVING) OnManagePackage(true);
}
void DeliveryArea::MoveShip(ShipAnimState state, const char* trigger) {
    SetCurrentShipAnim(state);
    // Rebinding puts the animator back to its start, so the trigger has to come after it.
    _collectAnimation->Rebind();
    _collectAnimation->SetTrigger(trigger);
}
void DeliveryArea::OnDeliveryReady() {
    // A ship that stayed at the dock for a short wait is not AWAY, so it does not sail in a second
    // time.
    if (_currentShipAnim == ShipAnimState::AWAY) MoveShip(ShipAnimState::DELIVERING, "Arrive");
}
void DeliveryArea::OnDeliveryCollected() {
    // SlowUpdate counts this down and then sets AWAY. The state LEAVING is set by the caller.
    driveAwayTimer = LeavingTime;
    _collectAnimation->SetTrigger("Leave");
    Play(&AudioDatabase::deliveryCollect);
}
void DeliveryArea::OnStartShipInstant() {
    Show(_content, true);
    fakeBuildScafold->Object()->SetActive(true);
    fakeBuildScafold->StopConstruction();
    _tierIndex = 0;
    _claimTimer = Now() + float(shipAnimTime_Arrive);
    // Makes the crate claimable at once and stops SlowUpdate, so nobody has to wait for the
    // seconds set above.
    SetGiftAviable(true);
    MoveShip(ShipAnimState::DOCKS, "IsReady");
    EventsManager::TellSystem("DeliveryIncoming");
    EventsManager::TellSystem("ShowNextDockStep");
    Velmo::Environment::Deselect(false);
}
void DeliveryArea::OnManageShipStatusAfterMapChange() {
    // Places the ship without playing its voyage. With 20 seconds left it is AWAY, with 10 it lies
    // at the dock without its crate, and at 0 the crate is there too.
    const bool isNear = _claimTimer - Now() < LeavingTime;
    SetCurrentShipAnim(isNear ? ShipAnimState::DOCKS : ShipAnimState::AWAY);
    _collectAnimation->Rebind();
    if (_collectAnimation->Object()->IsActive()) _collectAnimation->SetTrigger(isNear ? "IsReady" : "None");
    // Has to follow SetCurrentShipAnim, which has just shown the crate.
    if (isNear) OnManagePackage(_claimTimer <= Now());
}

void DeliveryArea::SetDeliveryTimeValue(float seconds) {
    const int whole = int(seconds);
    _timerCaption->SetText(
        Named(Words("arrives_in"),
              Format("<color=#fff761>{0}</color>", TimeUtility::SecondsToReadableTime(whole, 3, false, false, true))));
    // The fraction is cut off, so 15.9 and 15.4 both give 15 and two ticks can match.
    // calledForShip lets only the first of them call the ship.
    if (whole == shipAnimTime_Arrive && !calledForShip) {
        calledForShip = true;
        if (Velmo::Game::Instance->isHomeWorld) OnDeliveryReady();
    }
    if (seconds <= 0) {
        SetGiftAviable(true);
        SetCurrentShipAnim(ShipAnimState::DOCKS);
        // If the ship was never called, for example because the count began below 15 seconds, it
        // is put at the dock directly. Otherwise it has already sailed in and only the sound is
        // missing.
        if (!calledForShip)
            _collectAnimation->SetTrigger("IsReady");
        else if (audioShopArrive)
            audioShopArrive->Play(-1);
    }
    if (OnDeliveryValueChanged) OnDeliveryValueChanged(seconds);
}
void DeliveryArea::SlowUpdate() {
    // Once a crate is ready the ticks end here until it is claimed, so an arrival is handled once.
    if (!_isDockFixed || _giftAviable) return;
    SetDeliveryTimeValue(_claimTimer - Now());
    if (driveAwayTimer <= 0) return;
    // At half a second a tick, 15 seconds take 30 ticks.
    driveAwayTimer -= Tick;
    if (driveAwayTimer <= 0) SetCurrentShipAnim(ShipAnimState::AWAY);
}

// ---- The crate -----------------------------------------------------------------------------------------------------

void DeliveryArea::Interact(Vector2 screenPos, bool touchDown) { OpenInfoPopup(); }
void DeliveryArea::OpenInfoPopup() {
    // A claim still under way blocks a second one, so quick taps send a single request.
    if (_isProcessing || !_giftAviable || !WorldSettingsData::Current().isHomeWorld) return;
    _isProcessing = true;
    // Lets the next countdown call the ship again.
    calledForShip = false;
    Network::Handler()->StartRequest("Delivery/Pickup", New<DataPacket>(),
                                     Bound(this, [this](HandledNetworkResponse& answer) {
                                         // Cleared before the answer is looked at. After a refusal
                                         // _giftAviable is still true, so the player can try
                                         // again.
                                         _isProcessing = false;
                                         if (!answer.IsSuccessfull)
                                             return SystemMessages::AddWarningMessage(answer.errorMessage());
                                         Unpack(New<DailyDealJSON>(answer.GetData<DailyDealJSON>()));
                                     }));
    // Told along with the request, whatever the answer turns out to be.
    EventsManager::TellSystem("ClaimDailyDeliveryReward");
}

void DeliveryArea::Unpack(const Shared<DailyDealJSON>& delivery) {
    Play(&AudioDatabase::beachDeliveryCollect);
    // Switching it off and on again restarts the effect if the last one is still showing.
    Show(colelctAnim, false);
    Show(colelctAnim, true);
    const ChestItem& prize = *delivery->delivery;
    RewardItemUtility::AddToInventory(prize.item, prize.amount, GameUtility::GetRewardTypeByID(prize.item), true, true,
                                      itemFlyFromHere, JobTargetCamera::world);
    OnCollected(delivery);
    GameplayAnalytics::LogAfterTutorialEvent("TUTDONE_BOX_COLLECTED");
}
void DeliveryArea::OnCollected(const Shared<DailyDealJSON>& data) {
    // Replaces the stored data, so that Reinitialize goes on from the new end and tier.
    _lastData = New<DailyDelivery2020>();
    _lastData->repaired = _isDockFixed;
    _lastData->tier = _tierIndex = data->nextTier;
    _lastData->nextTierAvailable = data->nextTierAvailable;
    // Not raised to 0 here: a time already passed gives a negative number, which keeps the ship at
    // the dock and makes the next crate ready on the next tick.
    const int64_t left = TimeUtility::SecondsUntil(data->nextTierAvailable);
    if (left < ShortestTrip) {
        SetCurrentShipAnim(ShipAnimState::DOCKS);
    } else {
        OnDeliveryCollected();
        SetCurrentShipAnim(ShipAnimState::LEAVING);
    }
    // Comes after the state is set, since DOCKS would show the crate that was just taken.
    OnManagePackage(false);
    _claimTimer = Now() + float(left);
    SetGiftAviable(false);
}
void DeliveryArea::OnDisableParticleCollect() { Show(colelctAnim, false); }

// ---- Its time steps aside while the dock is selected ---------------------------------------------------------------

void DeliveryArea::HELPER_subscribe_selections() {
    Velmo::Environment::onSelected.AddListener(this, &DeliveryArea::OnSelected);
    Velmo::Environment::onDeselecting.AddListener(this, &DeliveryArea::OnDeselected);
}
void DeliveryArea::OnSelected(Ptr<Velmo::Environment> environment) {
    // Only the alpha changes, so the caption goes on being updated and is right when it shows
    // again.
    if (environment && environment->isDock()) timeIndicatorCanvas->SetAlpha(0);
}
void DeliveryArea::OnDeselected(Ptr<Velmo::Environment> environment) { timeIndicatorCanvas->SetAlpha(1); }
