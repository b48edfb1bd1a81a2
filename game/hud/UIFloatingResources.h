/*
 * Declares the effect in which icons or item cards fly from a spot on the screen to the counter
 * that shows them. UIFloatingResources holds the prefabs and takes the requests, either as plain
 * arguments or as one filled-in bunch. UIFloatingResourceItem is a single flying piece that moves
 * itself from frame to frame in two legs, first to _firstTarget and then to _finalPositionTarget.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/tutorial/TutorialRegistry.h"

class Global_Item;
class UIFloatingResourceItem;
struct CollectionItem;

// One bunch of icons.
struct UIFloatingResources_FloatingAnimationConstructor {
    ResourceType _type = ResourceType::Cash;
    int _amount = 0;
    // The sound is off by default here, while the overload with plain arguments has startSound on.
    // A caller who changes over to a bunch has to set it to keep the sound.
    bool _isSpread = false, _startSound = false;
    std::function<void()> finishCallback;  // runs once, when an icon lands
    bool _useCustomSprite = false;
    Ref<Sprite> _customSprite;
    bool _scaleToTargetSize = false, hasAggresiveFinish = false;
    Ref<SceneObject> _startPoint;
    JobTargetCamera _startCamera = JobTargetCamera::ui;
    // The flag and the object are separate fields: setting _endPoint alone leaves this false. The
    // custom sprite and its flag are split in the same way.
    bool _customEndPoint = false;
    Ref<SceneObject> _endPoint;
    JobTargetCamera _endCamera = JobTargetCamera::ui;
};

// Lets what the player gets fly from where he got it to where it is counted.
class UIFloatingResources : public Component {
public:
    using FloatingAnimationConstructor = UIFloatingResources_FloatingAnimationConstructor;

    Ref<UIFloatingResourceItem> PrefabResource, PrefabResourceEmpty;
    Ref<Global_Item> PrefabFloatingInventoryItem;
    Ref<SceneObject> mainParent;
    Ref<UIRect> ParentRect;

    void RunFloatingResourceBunch(ResourceType type, int amount, Ptr<SceneObject> startingPoint,
                                  JobTargetCamera startingPointCamera, Ptr<SceneObject> finalTargetObj = nullptr,
                                  bool isSpread = false, bool startSound = true);
    void RunFloatingResourceBunch(const UIFloatingResources_FloatingAnimationConstructor& bunch);
    void RunFloatingInventoryItem(const Shared<CollectionItem>& item, int amount, int level,
                                  Ptr<SceneObject> startingPoint, JobTargetCamera startingPointCamera,
                                  Ptr<SceneObject> finalTargetObj = nullptr, bool isSpread = false,
                                  Ptr<TutorialTarget> forcedTT = nullptr);
    // Takes a ready position where the other overload takes an object together with the camera
    // that sees it.
    void RunFloatingInventoryItem(const Shared<CollectionItem>& item, int amount, int level,
                                  const Vector3& formattedPosition, Ptr<SceneObject> finalTargetObj = nullptr,
                                  bool isSpread = false, Ptr<TutorialTarget> forcedTT = nullptr);
    int GetResourcesAmount(int resourceAmount, ResourceType type);
    Vector3 GetPositionByObjectAndCamera(Ptr<SceneObject> tr, JobTargetCamera cam);
    float GetHeadQuartersMultiplier();
    void OnFirstFrame() override;

private:
    void RunSingleFloatingResource(const FloatingAnimationConstructor& bunch, Vector2 start, bool toRight,
                                   bool isFirst);
};

// One icon or card: it springs out of where it came from, flies to its counter and makes that pulse.
class UIFloatingResourceItem : public Component {
public:
    Ref<Image> picture;
    Vector2 _finalPositionTarget;
    Ref<SceneObject> _finalObject;
    ResourceType _type = ResourceType::Cash;
    bool isResource = true;  // or an item's card
    bool moreAggresiveFinishScale = false, _endSound = false;
    // Empty until someone sets it. Calling an empty std::function throws, so it has to be tested
    // before the call.
    std::function<void()> lastEvent;
    float firstTimer = 0;
    float turn = 0;  // of gems, stars and the like: 1 is once around
    Vector2 _firstTarget;

    void RunFirstAnim(bool toRight, bool isSpread);
    float GetEstimeTime() const;  // seconds
    void OnFrame() override;

private:
    float SecondLeg() const;
    void OnFirstComplete();
    void OnFinished();
};
