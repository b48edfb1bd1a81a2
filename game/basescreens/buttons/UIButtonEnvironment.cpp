/*
 * Implements the life cycle that the bar's buttons share, and the generic, collect and info
 * buttons on top of it. Show activates the object, subscribes it to the home world's events and
 * then calls OnShow; Hide ends the subscription. A resource change in that world reaches
 * OnWorldEvent, which passes the resource type on to OnResourcesChanged for subclasses to refresh
 * themselves. The collect button also listens to its producer, and lets go of it when it is hidden
 * or destroyed.
 */
#include "game/basescreens/buttons/UIButtonEnvironment.h"

#include "game/army/UIWindowCharacterInfo.h"
#include "game/basescreens/buildings/UIWindowInfo.h"
#include "game/basescreens/buttons/ButtonPrices.h"
#include "game/basescreens/selection/ResourceCollector.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/player/Player.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/world/buildings/LandPlot.h"
#include "game/world/buildings/Producer.h"
#include "game/world/grid/World.h"
#include "game/worldentry/districts/DeliveryArea.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

FIELDS(UIButtonEnvironment, Content)
OPERATIONS(UIButtonEnvironment, OnEvent)
FIELDS(UIButtonEnvironmentGeneric, BASE(UIButtonEnvironment), icon)
FIELDS(UIButtonArtilleryResearch, BASE(UIButtonEnvironment))
FIELDS(UIButtonBoost, BASE(UIButtonEnvironment), textHeader, textTimer, textPrice, textTime)
FIELDS(UIButtonBuilderManager, BASE(UIButtonEnvironment))
FIELDS(UIButtonCancelEnvironment, BASE(UIButtonEnvironment), iconBase)
FIELDS(UIButtonChangeLayout, BASE(UIButtonEnvironment))
FIELDS(UIButtonCollectProducer, BASE(UIButtonEnvironment), icon, label)
FIELDS(UIButtonEnvironmentFamily, BASE(UIButtonEnvironment))
FIELDS(UIButtonEnvironmentInfo, BASE(UIButtonEnvironment), label, iconHome)
FIELDS(UIButtonEnvironmentRearmAllTraps, BASE(UIButtonEnvironment), imagesToGray, stateIcon, textFixAll, textAllReady,
       textPrice)
FIELDS(UIButtonEnvironmentRearmTrap, BASE(UIButtonEnvironment), iconResource)
FIELDS(UIButtonOpenVip, BASE(UIButtonEnvironment), assets)
FIELDS(UIButtonRotate, BASE(UIButtonEnvironment))
FIELDS(UIButtonSelectRow, BASE(UIButtonEnvironment))
FIELDS(UIButtonSwitch, BASE(UIButtonEnvironment), icon, spriteLayDown, spriteStandUp, spriteLayDownInfernalTower,
       spriteStandUpInfernalTower)
FIELDS(UIButtonUpgradeRow, BASE(UIButtonEnvironment), textPrice)
FIELDS(UIButtonUpgradeWeapons, BASE(UIButtonEnvironment))

using Velmo::Environment;

// Looks the building's id up in pedestalMapping. A missing mapping or entry gives null, which
// callers take to mean an ordinary building.
Ptr<CharacterData> UnitOf(Ptr<Velmo::Building> building) {
    auto units = Database::Buildings()->pedestalMapping;
    auto unit = units ? units->Dictionary.Find(building->id()) : nullptr;
    return unit ? Database::Characters()->GetCharacterData(*unit) : nullptr;
}

// The delay plays no part here. Without a primary world the button still shows, but receives no
// world events.
void UIButtonEnvironment::Show(float delay) {
    isEnabled = true;
    Object()->SetActive(true);
    if (auto home = Player::PrimaryWorld()) home->onEvent.AddListener(this, &UIButtonEnvironment::OnWorldEvent);
    OnShow();
}
// Overrides need to call this one, or the listener added by Show stays subscribed.
void UIButtonEnvironment::Hide() {
    isEnabled = false;
    Object()->SetActive(false);
    if (auto home = Player::PrimaryWorld()) home->onEvent.RemoveListener(this, &UIButtonEnvironment::OnWorldEvent);
}
void UIButtonEnvironment::OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    // Other events are ignored, and so is this one when it carries no resource building.
    if (eventType != "RESOURCE_BUILDING_AMOUNT_CHANGED") return;
    if (auto building = eventData->Get<ResourceBuilding*>("resourceBuilding"))
        OnResourcesChanged(int(building->resourceType()));
}

List<Shared<EnvButtonBase>> UIButtonEnvironmentGeneric::allData;
// Copies the prefab under the parent once for each kind that accepts the object, in the order of
// allData. With no kinds registered, the list comes back empty.
List<Ref<UIButtonEnvironmentGeneric>> UIButtonEnvironmentGeneric::GetButtonsToShow(Ptr<Velmo::Environment> env,
                                                                                   Ptr<SceneObject> parent) {
    List<Ref<UIButtonEnvironmentGeneric>> shown;
    for (auto& kind : allData) {
        if (!kind->CanShow(env)) continue;
        auto button = SceneObject::CopyOf(Database::PrefabsS()->genericEnvButton, parent);
        // The button only points at its kind; allData holds the shared ownership, so an entry has
        // to outlive the buttons made from it.
        button->data = kind.Get();
        if (button->icon) button->icon->SetSprite(kind->Icon());
        // Runs after the icon is set, so a kind can still replace it.
        kind->Init(env, button);
        shown.Add(button);
    }
    return shown;
}
// Acts on whatever is selected at the press, not on the object for which the button was made.
void UIButtonEnvironmentGeneric::OnEvent() { data->Execute(Environment::selected()); }

void UIButtonCollectProducer::SetProducer(Ptr<Velmo::Producer> producer) {
    // Leaves the old producer before joining the new one, so setting the same producer twice does
    // not leave two subscriptions. Null only detaches.
    if (this->producer) this->producer->onEvent.RemoveListener(this, &UIButtonCollectProducer::OnProducerEvent);
    this->producer = producer;
    if (!producer) return;
    producer->onEvent.AddListener(this, &UIButtonCollectProducer::OnProducerEvent);
    auto token =
        Database::CollectionDatabase()->GetTokenByID(producer->resourceType() == ResourceType::Cash ? "90" : "91");
    if (icon && token) icon->SetSprite(token->icon);
    RefreshIcon();
    RefreshLabel();
}
// Needs a producer: SetProducer calls it after its null check, and OnProducerEvent runs for the
// producer subscribed to.
void UIButtonCollectProducer::RefreshIcon() {
    if (icon) icon->SetMaterial(producer->isEmpty() ? Database::Materials()->UICannotCollectProducer.Get() : nullptr);
}
void UIButtonCollectProducer::RefreshLabel() {
    // World events can arrive while no producer is set, hence the test.
    if (!label || !producer) return;
    // Colour and text ask different questions. With room for 50 and a capacity of 200, the label
    // takes the insufficient-funds colour but still says "collect"; only when not even 1 more fits
    // does it say "full".
    bool fits = Storages::CanAdd(producer->resourceType(), producer->capacity());
    label->SetColor(fits ? Color::White : Database::Colors()->insufficientFunds());
    label->SetKey(Storages::CanAdd(producer->resourceType(), 1) ? "collect" : "full");
}
void UIButtonCollectProducer::OnProducerEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    if (eventType == "RESOURCE_BUILDING_AMOUNT_CHANGED" || eventType == "PRODUCER_COLLECTED") RefreshIcon();
}
void UIButtonCollectProducer::OnEvent() {
    // A negative lastPress means that there was no press yet. After a press at 10.0, one at 10.6
    // is dropped and one at 11.0 goes through.
    if (lastPress >= 0 && Time::Now() - lastPress < 1) return;
    lastPress = Time::Now();
    if (producer && producer->resourceCollector()) producer->resourceCollector()->MultiCollect();
}
void UIButtonCollectProducer::OnResourcesChanged(int resourceType) { RefreshLabel(); }
void UIButtonCollectProducer::Hide() {
    UIButtonEnvironment::Hide();
    SetProducer(nullptr);
}
// Covers a button destroyed without being hidden, whose producer would otherwise keep a listener
// to a dead object. After a Hide there is nothing left to detach.
void UIButtonCollectProducer::OnDestroyed() {
    UIButtonEnvironment::OnDestroyed();
    SetProducer(nullptr);
}

void UIButtonEnvironmentInfo::OnShow() {
    if (label) label->SetKey("info");
    if (iconHome) iconHome->SetActive(true);
}
void UIButtonEnvironmentInfo::OnEvent() {
    if (!Environment::IsSelected()) return;
    // The dock is handled before the building lookup, since its details are shown by the world and
    // not by an info window.
    if (Environment::selected()->isDock()) return WorldManager::PrimaryWorld()->OnShowDeliveryInfo();
    auto building = Environment::selected()->GetBuilding();
    if (!building) return;
    // A building that stands for a unit opens the unit's window in place of its own.
    if (auto unit = UnitOf(building))
        return GameUI::GetWindow<UIWindowCharacterInfo>()->Open(unit, building->buildingData);
    GameUI::GetWindow<UIWindowInfo>()->Open(building->buildingData, building->level(), building);
}
bool UIButtonEnvironmentInfo::ShouldShow(Ptr<Velmo::Environment> environment) {
    // The dock is decided here alone: it needs a home world whose dock is already fixed, and none
    // of the tests below apply.
    if (environment->isDock()) {
        auto home = WorldManager::PrimaryWorld();
        return home && home->dockArea && home->dockArea->IsDockFixed();
    }
    if (IsLayoutEdited() || WorldMoveHolder::IsMultipleSelection() || !environment->IsBuilt ||
        !environment->isBuilding())
        return false;
    // Decor is turned away only while its decorationId is empty. Land plots are left to
    // UIButtonLandInfo.
    return !environment->isFlag() && !environment->IsObstacle() && !environment->EnvironmentIsBroken() &&
           !(environment->isDecor() && environment->decorationId.empty()) && !As<LandPlot>(environment);
}
