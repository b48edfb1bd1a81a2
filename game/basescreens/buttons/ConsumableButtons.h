/*
 * Declares two buttons that offer consumables and give their common parts and state the same
 * names, which lets one set of function templates drive both.
 */
#pragma once
#include "game/basescreens/buttons/UIButtonEnvironment.h"
#include "game/market/MarketPlaceDatabase.h"

class CountdownText;
class UIGameButton;
struct MarketPlaceItemData;
struct UserConsumableData;

namespace Velmo {
class Building;
}

// Shortens a construction with one of the player's market consumables.
class UIButtonBoostBuilding : public UIButtonEnvironment {
public:
    // One runs to the end of the effect, the other to the end of the cooldown; they aren't shown
    // together.
    Ref<CountdownText> boostLeft, countdownLeft;
    Ref<SceneObject> buttonObj;
    Ref<Label> txtQuantity;
    Ref<UIGameButton> btnUseBoost;
    List<Shared<MarketPlaceItemData>> listConsumable;
    // Null while nothing of the type is running, and only then does a press open the window.
    Shared<UserConsumableData> currentUserConsumableData;
    Ref<Velmo::Building> currentBuilding;

    void Init(Ptr<Velmo::Building> building);
    void OnClickBtnUseBoost();
    void OnCreated() override;
    void OnEnabled() override;
};

// Boosts a storage, a producer or the army camp.
class UIButtonUseConsumable : public UIButtonEnvironment {
public:
    Ref<CountdownText> boostLeft, countdownLeft;
    Ref<SceneObject> buttonObj;
    Ref<Label> txtQuantity;
    // May be left unassigned; OnCreated then looks for one below the button's own object.
    Ref<UIGameButton> btnUseBoost;
    List<Shared<MarketPlaceItemData>> listConsumable;
    Shared<UserConsumableData> currentUserConsumableData;
    Ref<Velmo::Building> currentBuilding;
    Ref<Image> iconConsumable;
    Ref<Label> txtTitle;
    // Chosen in Init from the building's type, and used for the icon, the owned items and the
    // running consumable.
    MarketPlaceDatabase::ConsumableType currentType{};

    void Init(Ptr<Velmo::Building> building);
    void OnClickBtnUseBoost();
    void OnCreated() override;
    void OnEnabled() override;
};
