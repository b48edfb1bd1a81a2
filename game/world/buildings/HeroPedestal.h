/*
 * Declares an altar as a defence building that borrows a hero from the pool and follows its
 * recovery and boosters. Callers use PlaceHero to bring a hero, RemoveOld to send it away, and
 * FinishHealing or InstantHealCapo to end its rest. The overrides keep hero, lock and booster
 * effect in step with the building's own events.
 */
#pragma once
#include "game/data/definitions/BuildingData.h"
#include "game/world/defence/DefenseBuilding.h"

class CharacterData;
enum class CollectionItem_BoosterType;
struct HeroInstanceInfo;

// An altar on which one of the player's heroes stands. In an attacked base the hero there comes to life when the altar
// falls.
class HeroPedestal : public DefenseBuilding {
public:
    // Null while the altar is empty. It is on loan from the pool and goes back there when another
    // hero comes or RemoveOld runs.
    Ref<Hero> placedHero;
    Shared<HeroInstanceInfo> defenderHero;
    Ref<SceneObject> boosterInstance;
    Ref<SceneObject> lockIcon;
    bool _isRepaired = true;
    Ref<SceneObject> _charRenderer;  // shown until the first hero comes
    // Set from imported data or by the hero booster; ToggleBooster turns it into what is seen.
    bool _isBoosting = false;

    Ptr<SceneObject> BoosterInstance() const { return boosterInstance; }
    bool IsRepaired() const { return _isRepaired; }
    void ToggleBrokenState(bool isRepaired) { _isRepaired = isRepaired; }
    void PlaceHero(int id, bool walkFromCapoClub, bool tutorialCase = false);
    void OnWalkFinishedForHero();
    void RemoveOld();
    void ShowRecovery();
    void FinishHealing(bool withEffects);
    static void InstantHealCapo(Ptr<CharacterData> data);
    void ActivateHero();
    void OnChangedBoosterState(CollectionItem_BoosterType type, float value);
    void ToggleBooster();
    void OnTutorialAction() {}

private:
    void StandHero();
    void EndRest(bool speaks);

public:
    bool IsUnitSpawner() const override { return true; }
    void OnFirstFrame() override;
    void OnDestroyed() override;
    void OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
    void OnDie(ObjectDeathReason reason) override;
    void SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId, TeamType team) override;
    void RecheckForBooster() override;
    void OnLevelChanged() override;
    void MoveRenderer(const Vector3& pos) override;
    void VisualStateSetNormal() override;
    void VisualStateSetConstruct() override;
};
class HeroPedestalData : public BuildingData {};
