/*
 * Holds the state of the dock and its crate, the scene objects that show it and the calls that
 * drive it. Server data come in through Init, a change of world through OnWorldChanged and taps
 * through Interact. Until Init has supplied _lastData, OnWorldChanged keeps the dock hidden. Other
 * screens can read the state through the getters and follow the countdown through
 * OnDeliveryValueChanged.
 */
#pragma once
#include "game/worldentry/worlds/ColliderInterest.h"

class AudioData;
class WorldObjectScafolding;
struct ChestItem;
struct DailyDelivery2020;
struct WorldSettingsData;
namespace Velmo {
class Environment;
}

// The dock, where a ship brings a crate each day.
class DeliveryArea : public Component, public IWorldInteractable {
public:
    // The usual round is AWAY, DELIVERING, DOCKS, LEAVING and AWAY again. When the next crate is
    // less than 31 seconds off, the ship stays in DOCKS.
    enum class ShipAnimState { AWAY = 0, DELIVERING = 1, DOCKS = 2, LEAVING = 3 };
    struct BoatData {
        Ref<SceneObject> boat, package;
    };
    // The answer to a claim.
    struct DailyDealJSON {
        Shared<ChestItem> delivery;
        int nextTier = 0;
        int64_t nextTierAvailable = 0;  // Unix milliseconds
        int64_t serverTime = 0;
    };

    Ref<SceneObject> _content;
    Ref<SceneObject> _indicatorOnCooldown, _indicatorReady, _otherReadyIndicators;
    Vector3 readyClassical;
    Ref<Animator> _collectAnimation;
    Ref<Label> _timerCaption;
    Ref<SceneObject> _fixedDock, _fixedDockAntena, _brokenDock;
    Ref<WorldObjectScafolding> fakeBuildScafold;
    Ref<CanvasGroup> timeIndicatorCanvas;
    Ref<Image> collectImage;
    Ref<SceneObject> colelctAnim;
    Ref<SceneObject> itemFlyFromHere;
    List<BoatData> listBoatLevels;  // by dock level
    BoatData XMASBOAT;
    Ref<AudioData> audioShopArrive;

    ShipAnimState _currentShipAnim = ShipAnimState::AWAY;
    int _tierIndex = 0;
    // Measured on the unscaled game clock, so it cannot be compared with the server's timestamps.
    float _claimTimer = 0;         // when the next one is ready, in real seconds of the game
    int shipAnimTime_Arrive = 15;  // seconds
    // True from sending a claim until its answer, successful or not.
    bool _isProcessing = false;
    bool _isDockFixed = false;
    bool _giftAviable = false;
    // True once the ship has been called for the coming crate; Init and a new claim set it back.
    bool calledForShip = false;
    // Gets the seconds left on each tick of the countdown; the last value before a crate is ready
    // is 0 or less.
    std::function<void(float)> OnDeliveryValueChanged;
    int CurrentDockLvl = 0;
    Shared<DailyDelivery2020> _lastData;
    // Above 0 only while a ship is sailing off.
    float driveAwayTimer = 0;  // seconds

    ShipAnimState currentShipAnim() const { return _currentShipAnim; }
    void SetCurrentShipAnim(ShipAnimState state);
    bool IsDockFixed() const { return _isDockFixed; }
    bool GiftAviable() const { return _giftAviable; }
    void SetGiftAviable(bool aviable);
    void SetDeliveryTimeValue(float seconds);

    void Init(const Shared<DailyDelivery2020>& data, int64_t ServerTime);
    void Reinitialize();
    void OnWorldChanged(const WorldSettingsData& settings);
    void OnManageDockRepair(bool isFixed);
    void SelectDock();
    void OnStartShipInstant();
    void OpenInfoPopup();
    void OnDeliveryReady();
    void OnDeliveryCollected();
    void OnCheckBoatLevel();
    void OnManagePackage(bool isVisible);
    void OnCollected(const Shared<DailyDealJSON>& data);
    void SlowUpdate();
    void OnManageShipStatusAfterMapChange();
    void OnDisableParticleCollect();
    void HELPER_subscribe_selections();
    void OnSelected(Ptr<Velmo::Environment> environment);
    void OnDeselected(Ptr<Velmo::Environment> environment);
    void Claim() {}
    void OnDeliveryAway() {}
    void OnZoomChange(float value) {}

    void Interact(Vector2 screenPos, bool touchDown) override;
    void OnEnabled() override;
    void OnFirstFrame() override;

private:
    void MoveShip(ShipAnimState state, const char* trigger);
    void Unpack(const Shared<DailyDealJSON>& delivery);
};
