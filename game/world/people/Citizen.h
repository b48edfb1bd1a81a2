/*
 * Declares the figures that live in the home world and the components that place them there. A
 * Citizen roams, strolls about a camp or works beside a building, as currentWork tells, and the
 * process id it carries ties it to a job. Spawn puts it on its way through the world, while
 * DoCampWalking binds it to an origin and, if there is one, to a building it works on. Robot,
 * Trader and Engineer vary it through its virtual methods. Citizens holds what the villagers draw
 * on together: the free cells and the current colour scheme. The balloon components stand apart
 * from all this and derive from Component directly.
 */
#pragma once
#include "game/characters/models/CharacterLevelRenderer.h"

class CitizenColorSchemeDatabase;
class ColorScheme;
class VatAnimator;
struct EquippedItemData;
namespace Velmo {
class Building;
}

// A figure that walks about the home world: a villager, or a builder of the hut.
class Citizen : public CullingAnimatorEntity {
public:
    enum class CurrentTypeOfWork { DoWorldWalking = 0, CampWalking = 1, BuildSomething = 2 };

    List<Ref<Animator>> _animators;
    List<Ref<VatAnimator>> _vatAnimator;
    float _movementSpeed = 0.75f;
    Vector2Int _idleTime;  // seconds, without the last
    float _maxTimeAllowedOnPath = 0;
    Routine _behaviourRoutine;
    Vector3 _target;
    bool _walking = false;
    int _waypointIndex = 0;
    List<Vector3> _path;
    float _timeOnPath = 0;
    bool SearchForTargetOnComplete = false;
    int lastWalkBlend = 0;
    CurrentTypeOfWork currentWork = CurrentTypeOfWork::DoWorldWalking;
    // EngineerHut passes itself as the origin, and as the target job the building of the process,
    // or null to call the builder back.
    Ref<Velmo::Building> _origin;
    Ref<Velmo::Building> _targetJob;
    bool campWalking = false;
    Vector3 campWalkTarget;
    // EngineerHut::MoveRenderer sets this to a random 4 to 7 and clears campWalking when it shifts
    // an idle builder along with the hut.
    float campWaitForMove = 2;
    bool effectForLeftSide = false;
    // While this is set, EngineerHut::MoveRenderer leaves the figure where it is. It is true right
    // after the process of a builder has been removed.
    bool _walkingToBase = false;
    std::string _currentProcess;
    Ref<ColorScheme> citizenColor;

    // Without a target the figure has to find its own. A target equal to the start gives no way to
    // walk, and the figure then looks for another one.
    virtual void Spawn(const Vector3& initialPosition, std::optional<Vector3> targetPosition = {});
    // Does nothing here, so it can be called on any Citizen; Engineer overrides it.
    virtual void StartUpgradeProcess(bool state) {}

    bool WalkingToBase() const { return _walkingToBase; }
    const std::string& CurrentProcess() const { return _currentProcess; }
    // A figure without a process id is idle. EngineerHut::WorkerOf relies on this when it looks
    // for a builder to send.
    bool IsFreeAgent() const { return _currentProcess.empty(); }
    void DoCampWalking(Ptr<Velmo::Building> origin, Ptr<Velmo::Building> targetJob, const std::string& currentProcess,
                       bool resetPosition);
    void SetCitizenColor(Ptr<ColorScheme> citizenColor);
    void Remove();  // back to the pool

    List<Ref<Animator>> GetCullableAnimators() override;
    void OnFrame() override;

protected:
    // Asked by the base class; Trader answers false.
    virtual bool MayTireOnItsWay() const { return true; }
    void FindPath(std::optional<Vector3> targetPosition = {});

private:
    void Animate(const char* clip, std::optional<int> state = {});
    bool StepTo(Vector3 target, float speed);  // whether it is there
    void SetOff(const Vector3& target);
    Vector3 NextWorkPlace();
    void Stroll();
    void Work();
    void WalkPath();
    void EndWalk();
    Routine Rest();
};

class Robot : public Citizen {
public:
    struct Boxes {
        List<Ref<SceneObject>> boxes;
    };
    List<Ref<SceneObject>> _allBoxes;
    List<Boxes> _activeBoxes;

    void Spawn(const Vector3& initialPosition, std::optional<Vector3> targetPosition = {}) override;
};
class Trader : public Citizen {
protected:
    bool MayTireOnItsWay() const override { return false; }
};
class Engineer : public Citizen {
public:
    Ref<SceneObject> LightScanner;
    Ref<SceneObject> Glow;

    void StartUpgradeProcess(bool state) override;
};

// Fills the home world with villagers.
class Citizens : public Component {
public:
    // These come on top of a man and a woman, so the default of 5 makes 7 villagers.
    int citizensFillAmount = 5;
    List<Vector3> _listOfPositions;  // free cells that nobody took yet
    bool _allowSpawn = true;
    Ref<CitizenColorSchemeDatabase> _colorSchemeDatabase;
    int _currentColorSchemeId = 0;

    void SpawnCitizens();
    void AddCitizen(Ptr<Citizen> citizen, std::optional<Vector3> target = {});
    void RemoveCitizens();
    void OnSkinChanged(const Shared<EquippedItemData>& equippedItemData, bool isEquipped);
    // Only stores the id; nobody who already walks about is recoloured by this call.
    void SetColorSchema(int colorSchemaId) { _currentColorSchemeId = colorSchemaId; }
    void WorldSettingsChanged();

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
};

class CitizenColor : public DataAsset {
public:
    bool EnableColorScheme = true;
    // Each of the three colours has its own brightness. The defaults are pure red, green and blue
    // at a brightness of 1.
    Color RedColor{1, 0, 0, 1};
    float RedBrightness = 1;
    Color GreenColor{0, 1, 0, 1};
    float GreenBrightness = 1;
    Color BlueColor{0, 0, 1, 1};
    float BlueBrightness = 1;
};

// Shows one of the villagers of a balloon.
class BalloonBehaviour : public Component {
public:
    List<Ref<SceneObject>> villagers;
    void OnFirstFrame() override;
};

// Walks between the spots of a balloon and waves.
class VillagerBalloonBehaviour : public Component {
public:
    List<Ref<SceneObject>> points;
    Ref<Animator> _animator;
    Ref<SceneObject> destination;
    List<std::string> idleAnims{"Idle_Balloon_01", "Look_Around_Balloon_01", "Hello_Balloon_01"};
    std::string walkAnim = "Walk_01";
    std::string idleAnim = "Idle_01";
    float speed = 0.5f;
    Routine corReachedDestination;
    std::string currentAnimPlaying;
    // -1 lies outside the points, so before the first choice no spot counts as the current one.
    int currentIndexPos = -1;

    void OnEnabled() override;
    void OnFixedTick() override;
    void OnDestroyed() override;

private:
    void ChooseDestination();
    void Play(const std::string& animation);
    Routine WaveAround();
};
