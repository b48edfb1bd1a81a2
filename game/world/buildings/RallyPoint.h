#pragma once
#include "game/world/objects/Building.h"

class Character;
enum class CollectionItem_BoosterType;

// An army camp. A trained unit walks here from where it was made; its place counts from the moment it sets out.
class RallyPoint : public Velmo::Building {
public:
    int takenSpots = 0;
    bool _isBoosting = false;
    List<Ref<Character>> _placingCharacters;  // on their way, in the order they left
    Ref<SceneObject> BoosterInstance;

    int FreeSpots() const;  // below zero when it holds too many
    void SetTakenSpots(Ptr<Character> unit);
    void RemoveUnit(int occupiedSpots) { takenSpots = std::max(0, takenSpots - occupiedSpots); }
    void WalkAndPlaceUnit(Ptr<Character> unit, bool instantPlace = false);
    void PlaceUnit(Ptr<Character> unit, bool positionStays, bool isSetTakenSpots);
    void OnWalkFinished(Ptr<Character> unit);
    List<Character*> GetAllUnits(bool includeInactive);
    void OnRefreshUnitRenderes();
    void OnManageVisibleTroops(bool _visible);
    void Clear();
    void OnFinished() { InitAmountIndicator(); }
    void OnChangedBoosterState(CollectionItem_BoosterType type, float value);
    void ToggleBooster();

    void OnFirstFrame() override;
    void OnDestroyed() override;
    void OnMoved() override;
    void SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId, TeamType team) override;
    void RecheckForBooster() override;
    void OnLevelChanged() override;
    void MoveRenderer(const Vector3& pos) override;
    void VisualStateSetNormal() override;
    void VisualStateSetConstruct() override;
    void VisualStateSetDestruct() override;
};
