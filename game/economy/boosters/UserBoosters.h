/*
 * Declares the timed boosters, the clock that drives them and the components that show them. They
 * are tied together by static events: the clock raises BoosterTimeUpdate, UserBoosters answers
 * with BoosterEnded and BoostUpdate, and the list of icons listens for starts and ends. Components
 * can therefore subscribe without holding the UserBoosters object.
 */
#pragma once
#include "game/Game.h"

class CsBuildingVisuals;
class SimpleUITimer;
struct CollectionItem;
struct ServerCollectionItem;
enum class CollectionItem_BoosterType;

namespace Velmo {
class Building;
}

struct UserBoosters_UserBoosterData {
    std::string id;
    // In milliseconds of game time, while timeLeft is in seconds.
    int64_t expire = 0;
    float timeLeft = 0;
    bool isActive = false;
    // Mutable, because the const getters below fill these on first use.
    mutable Shared<CollectionItem> _data;
    mutable Shared<ServerCollectionItem> _serverData;

    // Both are none for an item that this version doesn't know.
    Shared<CollectionItem> Data() const;
    Shared<ServerCollectionItem> ServerData() const;
};

// The player's timed boosters, with the multiplier of each group.
class UserBoosters : public Referable {
public:
    using UserBoosterData = UserBoosters_UserBoosterData;

    List<Shared<UserBoosters_UserBoosterData>> data;
    inline static Lasting<Event<std::string, int64_t>> BoosterStarted;
    inline static Lasting<Event<std::string>> BoosterEnded;
    inline static Lasting<Event<float>> BoosterTimeUpdate;
    // Carries the group and the multiplier that holds for it now, which is 1 when none of its
    // boosters is active.
    inline static Lasting<Event<CollectionItem_BoosterType, float>> BoostUpdate;

    void OnReceivedBoosters(const List<Shared<UserBoosters_UserBoosterData>>& homeDataBoosters);
    void UpdateBooster(const std::string& id, int64_t expire);
    void OnUpdateTime(float delta);
    void OnBoosterExpired(const Shared<UserBoosters_UserBoosterData>& boster);
    bool IsBoosterActive(CollectionItem_BoosterType _bType) const;
    float GetBoostData(CollectionItem_BoosterType type) const;
    int64_t ActiveUntil(CollectionItem_BoosterType type) const;  // 0: none is

private:
    void TellBoost(CollectionItem_BoosterType group);
};

// The clock of the boosters.
class BoosterTimeManager : public BaseBehaviour {
public:
    // While false, BoosterTimeUpdate stays silent and no booster is counted down.
    bool _hasBoosters = false;

    void ToggleState(bool isEnabled) { _hasBoosters = isEnabled; }

    void OnFrame() override;
};

class UIBoosterItem : public Component {
public:
    Ref<SimpleUITimer> timer;
    Ref<Image> boosterImage;
    std::string _id;
    int64_t _expire = 0;
    Shared<CollectionItem> _collectionItem;

    const std::string& Id() const { return _id; }
    int64_t Expire() const { return _expire; }
    void Initialize(const std::string& id, int64_t expire);
    void OnButtonClick();
};

class UIBoosterList : public Component {
public:
    Ref<UIBoosterItem> template_;
    Ref<SceneObject> parent;
    // Holds one icon per booster id, as a second start with the same id reuses the first icon.
    List<Ref<UIBoosterItem>> Items;

    void OnBoosterStarted(const std::string& id, int64_t expire);
    void OnBoosterEnded(const std::string& id);

    void OnCreated() override;
};

// The sign of a booster grows with its building.
class BoosterScaler : public Component {
public:
    Ref<Velmo::Building> _building;
    // Stays empty when a Building was found, since that is asked first.
    Ref<CsBuildingVisuals> _buildingVisuals;

    void Refresh();

    // The size is worked out on enabling; if the level changes while the sign is shown, Refresh
    // has to be called.
    void OnEnabled() override { Refresh(); }
};

class UIBoostBadge : public Component {
public:
    // Looked up on the first enabling and kept for the later ones.
    Ref<CanvasGroup> _cg;

    void OnEnabled() override;
    void OnDisabled() override;
};
