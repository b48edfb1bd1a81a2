/*
 * Declares the follower and artillery managers over a shared base, which holds their records and
 * drives the countdown each frame. Both add their own server update, lookup, request and end of
 * research, while Take in the base swaps the records and notices research that the server has
 * already ended. The lookups give null for an id without a record.
 */
#pragma once
#include "game/army/CharacterManager.h"

class CharacterData;
class Laboratory;
struct HandledNetworkResponse;
struct HeroActionLocalResponse;
struct UnitsHomeDataSingleUnitLevelContainer;

namespace Velmo {
class Building;
}

// What the player has of one follower or artillery kind.
struct UnitServerData {
    int id = 0;
    // Stays at 1 for a kind whose level the server does not list.
    int level = 1;
    bool isAvailable = false;
    // Null until dataRef() has found a definition, which it then keeps for this record's lifetime.
    Ref<CharacterData> _dataRef;

    int Id() const { return id; }
    bool IsAvailable() const;  // during the tutorial only the warrior
    Ptr<CharacterData> dataRef();
};

// The answers to hiring.
struct FollowerAssignResponseStructure {
    int follower = 0;
    std::string uniqueId;
    std::string altar;
    int totalHiringTime = 0;
    int64_t hiringEndDate = 0;
    int price = 0;
};
struct ArtilleryAssignResponseStructure {
    int artillery = 0;
    std::string uniqueId;
    std::string altar;
    int totalHiringTime = 0;
    int64_t hiringEndDate = 0;
    int price = 0;
};
struct UnitHiringClass {
    int64_t hireStartDate = 0;
    int64_t hireEndDate = 0;
    int unitsHired = 0;
    int unitsToHire = 0;
};

// A manager with one record for each kind. Every army update from the server makes them anew.
class MultiCharacterManager : public CharacterManager {
public:
    List<Shared<UnitServerData>> ServerData;

    // Needs the complete list, since a kind missing from it loses its record.
    void Take(const List<Shared<UnitServerData>>& records);
    void OnFrame() override;
};

class FollowerManager : public MultiCharacterManager {
public:
    void OnHomeDataReceived(const List<UnitsHomeDataSingleUnitLevelContainer>& levels);
    Shared<UnitServerData> GetFollowerItem(int followerId) const;
    HeroActionLocalResponse RequestUpgradeFollower(Ptr<CharacterData> item, LaterCall<HandledNetworkResponse&> callback,
                                                   bool instantUpgrade);
    void OnClubUpgraded(Ptr<Laboratory> club);
    // Announces the unit after a short delay when it becomes available, and changes nothing for an
    // unknown id.
    void SetFlowerAvailable(int id, bool isAvailable);

    void FinishUpgradeLogic() override;
};

class ArtilleryManager : public MultiCharacterManager {
public:
    void OnHomeDataReceived(const List<UnitsHomeDataSingleUnitLevelContainer>& levels);
    Shared<UnitServerData> GetArtilleryItem(int artilleryId) const;
    HeroActionLocalResponse RequestUpgradeArtillery(Ptr<CharacterData> item,
                                                    LaterCall<HandledNetworkResponse&> callback, bool instantUpgrade);
    void OnClubUpgraded(Ptr<Velmo::Building> club);

    void FinishUpgradeLogic() override;
};
