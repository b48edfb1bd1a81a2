#include "game/worldentry/districts/DeliveryArea.h"

#include "game/account/Audio.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/render/renderers/WorldObjectScafolding.h"

FIELDS(DeliveryArea, _content, _indicatorOnCooldown, _indicatorReady, _otherReadyIndicators, readyClassical,
       _collectAnimation, _timerCaption, _fixedDock, _fixedDockAntena, _brokenDock, fakeBuildScafold,
       timeIndicatorCanvas, collectImage, colelctAnim, itemFlyFromHere, listBoatLevels, XMASBOAT, audioShopArrive,
       shipAnimTime_Arrive)
OPERATIONS(DeliveryArea, OpenInfoPopup, OnDisableParticleCollect)
ENUM(DeliveryArea::ShipAnimState, AWAY, DELIVERING, DOCKS, LEAVING)
FIELDS(DeliveryArea::BoatData, boat, package)
FIELDS(DeliveryArea::DailyDealJSON, delivery, nextTier, nextTierAvailable, serverTime)

void DeliveryArea::SetCurrentShipAnim(ShipAnimState state) { UNBUILT; }
void DeliveryArea::SetGiftAviable(bool aviable) { UNBUILT; }
void DeliveryArea::SetDeliveryTimeValue(float seconds) { UNBUILT; }
void DeliveryArea::Init(const Shared<DailyDelivery2020>& data, int64_t ServerTime) { UNBUILT; }
void DeliveryArea::Reinitialize() { UNBUILT; }
void DeliveryArea::OnWorldChanged(const WorldSettingsData& settings) { UNBUILT; }
void DeliveryArea::OnManageDockRepair(bool isFixed) { UNBUILT; }
void DeliveryArea::OnStartShipInstant() { UNBUILT; }
void DeliveryArea::OpenInfoPopup() { UNBUILT; }
void DeliveryArea::OnDeliveryReady() { UNBUILT; }
void DeliveryArea::OnDeliveryCollected() { UNBUILT; }
void DeliveryArea::OnCheckBoatLevel() { UNBUILT; }
void DeliveryArea::OnManagePackage(bool isVisible) { UNBUILT; }
void DeliveryArea::OnCollected(const Shared<DailyDealJSON>& data) { UNBUILT; }
void DeliveryArea::SlowUpdate() { UNBUILT; }
void DeliveryArea::OnManageShipStatusAfterMapChange() { UNBUILT; }
void DeliveryArea::OnDisableParticleCollect() { UNBUILT; }
void DeliveryArea::HELPER_subscribe_selections() { UNBUILT; }
void DeliveryArea::OnSelected(Ptr<Velmo::Environment> environment) { UNBUILT; }
void DeliveryArea::OnDeselected(Ptr<Velmo::Environment> environment) { UNBUILT; }
void DeliveryArea::Interact(Vector2 screenPos, bool touchDown) { UNBUILT; }
void DeliveryArea::OnFirstFrame() { UNBUILT; }
