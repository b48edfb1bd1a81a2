#pragma once
#include "game/combat/sim/records/UnitRecords.h"
#include "game/data/definitions/BuildingKinds.h"
#include "game/world/defence/DefenseBuilding.h"

// Holds the units that the family donated; each stands on its roof. It is broken until the player repairs it.
class FamilyHideout : public DefenseBuilding {
public:
    List<CharacterInfo> troops;
    bool _isRepaired = true;
    List<Ref<Character>> listOfUnits;

    bool IsRepaired() const { return _isRepaired; }
    int CurrentCapacity() const;
    bool CanRequest() const;
    bool CantRequestBecauseOfCapacity() const;
    void ReceiveTroopsFromServer(const Json& json);
    void AddTroops(const CharacterInfo& donation);
    void OnInitRoofcampers();
    void PlaceOnRoof(int id, int lvl);
    void PlaceUnit(Ptr<Character> unit, int lvl);
    void UseTroop(const CharacterInfo& info);
    void LeaveRoof(int id);
    void OnClearDonatedTroops();
    void TakeTroops(const List<CharacterInfo>& units);  // all that the server has there
    void ToggleBrokenState(bool isRepaired);
    void OnManageLight(bool forceHide);
    void DebugAddTroops(int type, int level, int amount);

    std::string Caption() const override;
    void InitFromJson(const BuildingDataJson& json) override;
    void RefreshLevelRenderer() override;
    void MoveRenderer(const Vector3& pos) override;
    bool IsUnitSpawner() const override { return true; }
};
class FamilyHideoutData : public DefenseBuildingData {};
