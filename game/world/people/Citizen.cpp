/*
 * Moves the small figures of the home world. OnFrame picks one of three behaviours by currentWork:
 * villagers follow a path, rest and look for the next one, idle builders stroll before their hut,
 * and busy builders change sides around a building. Citizens takes figures from the pools, gives
 * them a free place and a colour, and hands them back when the world settings turn them off. The
 * balloon's villagers are separate: they go between fixed points on the fixed tick and wave in
 * between.
 */
#include "game/world/people/Citizen.h"

#include "engine/draw/Renderers.h"
#include "game/boot/GameLogic.h"
#include "game/characters/home/PathfindingJPS.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/pools/Pooling.h"
#include "game/core/util/Geometry.h"
#include "game/data/definitions/AvatarDatabase.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/layout/BuilderManager.h"
#include "game/market/SkinLogic.h"
#include "game/render/quality/ColorScheme.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/render/renderers/VatAnimator.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

using CitizenWork = Citizen::CurrentTypeOfWork;
ENUM(CitizenWork, DoWorldWalking, CampWalking, BuildSomething)
FIELDS(Citizen, BASE(CullingAnimatorEntity), _vatAnimator, _movementSpeed, _idleTime, _maxTimeAllowedOnPath)
FIELDS(Robot::Boxes, boxes)
FIELDS(Robot, BASE(Citizen), _allBoxes, _activeBoxes)
FIELDS(Trader, BASE(Citizen))
FIELDS(Engineer, BASE(Citizen), LightScanner, Glow)
FIELDS(Citizens, citizensFillAmount, _colorSchemeDatabase)
FIELDS(CitizenColor, EnableColorScheme, RedColor, RedBrightness, GreenColor, GreenBrightness, BlueColor, BlueBrightness)
FIELDS(BalloonBehaviour, villagers)
FIELDS(VillagerBalloonBehaviour, points, idleAnims, walkAnim, idleAnim, speed)

List<Ref<Animator>> Citizen::GetCullableAnimators() {
    // The search runs once and its result is kept, so an animator added below the figure later is
    // not picked up.
    if (_animators.Empty())
        for (auto* animator : Object()->GetAllBelow<Animator>(true)) _animators.Add(animator);
    return _animators;
}
void Engineer::StartUpgradeProcess(bool state) {
    for (auto& light : {LightScanner, Glow})
        if (light) light->SetActive(state);
}
void BalloonBehaviour::OnFirstFrame() {
    // An empty slot can be drawn too, and then no villager is shown.
    int shown = Random::Shared().Range(0, villagers.Count());
    for (int i = 0; i < villagers.Count(); i++)
        if (villagers[i]) villagers[i]->SetActive(i == shown);
}

// ---- How figures move

void Citizen::Animate(const char* clip, std::optional<int> state) {
    for (auto& animator : GetCullableAnimators()) {
        // The state is set before the trigger, so that a transition started by the trigger already
        // sees the new value.
        if (state) animator->SetInt("State", *state);
        animator->SetTrigger(clip);
    }
    for (auto& animator : _vatAnimator)
        if (animator) animator->PlayAnimation(clip);
}
static void Face(SceneObject& figure, const Vector3& target) {
    Vector3 way = target - figure.Position();
    // Only the heading counts: without the height difference the figure stays upright. On a way of
    // almost no length there is no direction to look in, and the old rotation stays.
    way.y = 0;
    if (way.Length() > 0.001f) figure.SetRotation(Quaternion::Look(way, Vector3::Up));
}
bool Citizen::StepTo(Vector3 target, float speed) {
    // The target takes the figure's own height, otherwise a target above or below it would never
    // count as reached. MoveToward doesn't overshoot, so the last step lands on the target and the
    // result is true in that frame.
    target.y = Object()->Position().y;
    Face(*Object(), target);
    Object()->SetPosition(MoveToward(Object()->Position(), target, speed * Time::Delta()));
    return Distance(Object()->Position(), target) < 0.00001f;
}
void Citizen::OnFrame() {
    CullingAnimatorEntity::OnFrame();
    if (currentWork == CurrentTypeOfWork::CampWalking) Stroll();
    if (currentWork == CurrentTypeOfWork::BuildSomething) Work();
    if (currentWork == CurrentTypeOfWork::DoWorldWalking && _walking) WalkPath();
}

// ---- Builders

static Vector3 PlaceOf(const Velmo::Building& building) {
    Vector3 place = (building.renderer() ? building.renderer()->Object() : building.Object())->Position();
    return {place.x, 0, place.z};
}
// A place before the hut, where an idle builder is seen.
static Vector3 SomewhereAt(const Velmo::Building& hut) {
    // Half the footprint plus one: for a hut of size 3 the middle of the spot lies 2.5 towards
    // smaller z from the hut's centre.
    return VectorUtility::RandomSquarePosition(PlaceOf(hut) - Vector3{0, 0, hut.buildingData->size() / 2.0f + 1}, 1);
}
void Citizen::DoCampWalking(Ptr<Velmo::Building> origin, Ptr<Velmo::Building> targetJob,
                            const std::string& currentProcess, bool resetPosition) {
    _origin = origin;
    _targetJob = targetJob;
    _currentProcess = currentProcess;
    _walkingToBase = campWalking = false;
    currentWork = targetJob ? CurrentTypeOfWork::BuildSomething : CurrentTypeOfWork::CampWalking;
    // Only an idle builder is put at the hut at once, and that needs an origin. Otherwise the
    // figure walks from where it stands, after the short wait set below.
    if (!targetJob && resetPosition) {
        Object()->SetPosition(SomewhereAt(*origin));
        return;
    }
    campWaitForMove = 0.1f;
    if (targetJob)
        effectForLeftSide = Random::Shared().Range(0, 2) == 0;
    else
        _walkingToBase = currentProcess.empty();
}
void Citizen::SetOff(const Vector3& target) {
    // Stroll counts this wait down while walking, so a new target may come before the old one is
    // reached. Work counts it only after arrival, so there it is 4 to 7 seconds of building.
    campWaitForMove = Random::Shared().Range(4.0f, 7.0f);
    campWalkTarget = target;
    campWalking = true;
    Animate("Walk", 1);
}
void Citizen::Stroll() {
    if (!_origin) return;
    if (campWalking && StepTo(campWalkTarget, _movementSpeed * (lastWalkBlend + 1))) {
        campWalking = _walkingToBase = false;
        Animate("Idle", 0);
    }
    campWaitForMove -= Time::Delta();
    if (campWaitForMove <= 0) SetOff(SomewhereAt(*_origin));
}
void Citizen::Work() {
    if (!_targetJob) return;
    if (campWalking) {
        // Arrival happens in one frame: the building pose, the turn towards the building and the
        // upgrade effect start together and last until the wait runs out.
        if (!StepTo(campWalkTarget, _movementSpeed)) return;
        campWalking = false;
        Animate("Build", 2);
        Face(*Object(), PlaceOf(*_targetJob));
        StartUpgradeProcess(true);
        return;
    }
    campWaitForMove -= Time::Delta();
    if (campWaitForMove > 0) return;
    StartUpgradeProcess(false);
    SetOff(NextWorkPlace());
}
// On one side of the building, then on the other.
Vector3 Citizen::NextWorkPlace() {
    // The side flips before it is used, so the random value from DoCampWalking only decides which
    // side comes first.
    effectForLeftSide = !effectForLeftSide;
    if (BuilderManager::IsWorldEditActive()) return VectorUtility::RandomSquarePosition({}, 10);
    auto side = effectForLeftSide ? _targetJob->UpSideChunks() : _targetJob->RightSideChunks();
    // The chosen side must have at least one cell, since the index is drawn from its count.
    Vector3 cell = side[Random::Shared().Range(0, side.Count())]->worldPosition();
    // Steps off the footprint: beside an upper cell at x 10 the builder stands around x 8.5.
    cell += effectForLeftSide ? Vector3{-1.5f, 0, 0} : Vector3{0, 0, -1.5f};
    return VectorUtility::RandomSquarePosition({cell.x, 0, cell.z}, 0.25f);
}

// ---- Villagers

void Citizen::Spawn(const Vector3& initialPosition, std::optional<Vector3> targetPosition) {
    currentWork = CurrentTypeOfWork::DoWorldWalking;
    _walkingToBase = false;
    // The position comes first because FindPath starts from where the figure stands.
    Object()->SetPosition(initialPosition);
    FindPath(targetPosition);
    SearchForTargetOnComplete = true;
}
void Robot::Spawn(const Vector3& initialPosition, std::optional<Vector3> targetPosition) {
    Citizen::Spawn(initialPosition, targetPosition);
    // A figure from the pool may still show boxes from its last use, so all are hidden before one
    // set is drawn.
    for (auto& box : _allBoxes) box->SetActive(false);
    if (_activeBoxes.Empty()) return;
    for (auto& box : _activeBoxes[Random::Shared().Range(0, _activeBoxes.Count())].boxes) box->SetActive(true);
}
void Citizen::FindPath(std::optional<Vector3> targetPosition) {
    // Nothing is scheduled here, so a figure turned away stands until FindPath is called again.
    if (BuilderManager::IsWorldEditActive() || !PathfindingJPS::instance) return;
    auto home = Player::PrimaryWorld();
    auto cellAt = [&](const Vector3& place) { return home->GetChunk(home->Object()->ToLocal(place), true); };
    auto goal = targetPosition ? cellAt(*targetPosition) : home->GetUnoccupiedChunk();
    _path = PathfindingJPS::instance->FindHomePath(cellAt(Object()->Position()), goal);
    if (_path.Count() < 2) return EndWalk();  // no way there: some rest, then somewhere else
    // The walk heads for the second point at once, which is why a path needs at least two.
    _waypointIndex = 1;
    _target = _path[1];
    lastWalkBlend = 0;
    for (auto& animator : GetCullableAnimators()) animator->SetFloat("Walk blend", 0);
    Animate("Walk");
    _timeOnPath = 0;
    _walking = true;
}
void Citizen::WalkPath() {
    _timeOnPath += Time::Delta();
    // Running out of time ends the walk wherever the figure is, and it rests there.
    if (MayTireOnItsWay() && _timeOnPath >= _maxTimeAllowedOnPath) return EndWalk();
    if (!StepTo(_target, _movementSpeed * (lastWalkBlend + 1))) return;
    if (++_waypointIndex >= _path.Count()) return EndWalk();
    _target = _path[_waypointIndex];
}
void Citizen::EndWalk() {
    _walking = false;
    _waypointIndex = 0;
    // An earlier rest must not wake up later and start a second search beside the new one.
    _behaviourRoutine.Stop();
    _behaviourRoutine = StartRoutine(Rest());
}
Routine Citizen::Rest() {
    // The upper bound is at least one above the lower, so the range is never empty. Kind 3, for
    // example, gives an idle blend of 1 and a rest of 5 seconds.
    int kind = Random::Shared().Range(_idleTime.x, std::max(_idleTime.x + 1, _idleTime.y));
    for (auto& animator : GetCullableAnimators()) animator->SetFloat("Idle blend", kind / 3.0f);
    Animate("Idle");
    co_await Seconds(kind + 2.0f);
    if (SearchForTargetOnComplete) FindPath();
}
void Citizen::SetCitizenColor(Ptr<ColorScheme> colors) {
    citizenColor = colors;
    // Without a scheme the renderers keep the colours they have.
    if (!colors) return;
    auto renderers = Object()->GetAllBelow<engine::Renderer>(true);
    if (renderers.Empty()) Log::Error("No material found inside citizen : " + Object()->name);
    for (auto* renderer : renderers) colors->SetColorScheme(renderer);
}
void Citizen::Remove() {
    // A rest still waiting would otherwise send a figure walking that is already back in the pool.
    _behaviourRoutine.Stop();
    _walking = false;
    if (App::IsRunning()) Pooling::ReturnObject(Object());
}

// ---- All villagers

static constexpr int VillagerSkin = 9696;

static Ptr<Citizen> TakeFigure(const char* kind) {
    auto figure = Pooling::GetObject(kind);
    if (figure) figure->SetActive(true);
    return figure ? figure->Get<Citizen>() : nullptr;
}
void Citizens::SpawnCitizens() {
    auto home = Player::PrimaryWorld();
    if (!_allowSpawn || home->Buildings().Empty()) return;
    // Stays shut until RemoveCitizens opens it, so repeated settings changes don't add a second
    // crowd. With no buildings yet it stays open for a later call.
    _allowSpawn = false;
    _listOfPositions = home->OnGetFreeChunkVectorList();
    AddCitizen(TakeFigure("CITIZEN_MAN"));
    AddCitizen(TakeFigure("CITIZEN_WOMAN"));
    int builders = Player::Current()->WorkersAvailable();
    for (int i = 0; i < builders; i++) AddCitizen(TakeFigure("CITIZEN_ENGINEER"));
    // Builders count towards the fill amount but the first pair doesn't: an amount of 10 with 3
    // builders gives 2 + 3 + 7 = 12 figures, if there are places enough.
    for (int i = builders; i < citizensFillAmount; i++)
        AddCitizen(TakeFigure(Random::Shared().Range(0, 2) == 0 ? "CITIZEN_WOMAN" : "CITIZEN_MAN"));
}
void Citizens::AddCitizen(Ptr<Citizen> citizen, std::optional<Vector3> target) {
    if (!citizen) return;
    if (_listOfPositions.Empty()) return citizen->Remove();
    // RemoveCitizens and OnSkinChanged look for figures below this object, so each has to hang
    // here.
    citizen->Object()->SetParent(Object());
    int place = Random::Shared().Range(0, _listOfPositions.Count());
    citizen->Spawn(_listOfPositions[place], target);
    // A place is given away once; when none is left, the next figure goes back to its pool.
    _listOfPositions.RemoveAt(place);
    citizen->SetCitizenColor(_colorSchemeDatabase->GetColorSchemeById(_currentColorSchemeId));
}
void Citizens::RemoveCitizens() {
    _allowSpawn = true;
    auto figures = Object()->GetAllBelow<Citizen>(true);
    // Traders are destroyed, the others return to their pool.
    for (int i = figures.Count() - 1; i >= 0; i--)
        if (As<Trader>(figures[i]))
            figures[i]->Object()->Destroy();
        else
            figures[i]->Remove();
}
void Citizens::OnSkinChanged(const Shared<EquippedItemData>& equippedItemData, bool isEquipped) {
    // The id is kept for figures that are added later; 0 stands for no skin worn.
    _currentColorSchemeId = isEquipped && equippedItemData ? equippedItemData->color : 0;
    auto colors = _colorSchemeDatabase->GetColorSchemeById(_currentColorSchemeId);
    for (auto* citizen : Object()->GetAllBelow<Citizen>(true)) citizen->SetCitizenColor(colors);
}
void Citizens::WorldSettingsChanged() { WorldSettingsData::Current().hasCitizens ? SpawnCitizens() : RemoveCitizens(); }
void Citizens::OnCreated() {
    if (!_colorSchemeDatabase) _colorSchemeDatabase = Database::CitizenColorSchemeDatabase();
}
void Citizens::OnEnabled() {
    WorldSettingsData::OnChanged.AddOnce(this, &Citizens::WorldSettingsChanged);
    auto skins = GameLogic::Instance()->SkinLogic;
    if (!skins) return;
    skins->RegisterSkinEquippedChanged(VillagerSkin, this, &Citizens::OnSkinChanged);
    auto worn = skins->GetMyEquippedItemByType(VillagerSkin);
    SetColorSchema(worn ? worn->color : 0);
}
void Citizens::OnDisabled() {
    WorldSettingsData::OnChanged.Remove(this, &Citizens::WorldSettingsChanged);
    if (auto skins = GameLogic::Instance()->SkinLogic)
        skins->UnregisterSkinEquippedChanged(VillagerSkin, this, &Citizens::OnSkinChanged);
}

// ---- Villagers of a balloon

void VillagerBalloonBehaviour::Play(const std::string& animation) {
    // Remembered even without an animator, so the fixed tick doesn't set the walk trigger again
    // and again.
    currentAnimPlaying = animation;
    if (_animator) _animator->SetTrigger(animation);
}
void VillagerBalloonBehaviour::OnEnabled() {
    if (!_animator) _animator = Object()->GetBelow<Animator>(true);
    ChooseDestination();
}
void VillagerBalloonBehaviour::ChooseDestination() {
    // The current point and empty slots are left out: at point 1 of 0 to 2 the draw is between 0
    // and 2. With no other point the figure stays where it is.
    List<int> others;
    for (int i = 0; i < points.Count(); i++)
        if (i != currentIndexPos && points[i]) others.Add(i);
    if (others.Empty()) return;
    currentIndexPos = others[Random::Shared().Range(0, others.Count())];
    destination = points[currentIndexPos];
    Face(*Object(), destination->Position());
}
void VillagerBalloonBehaviour::OnFixedTick() {
    if (!destination) return;
    // Local positions keep the walk right while the balloon itself moves, provided the points and
    // the figure share a parent.
    Vector3 target = destination->LocalPosition();
    Object()->SetLocalPosition(MoveToward(Object()->LocalPosition(), target, speed * Time::Delta()));
    if (currentAnimPlaying != walkAnim) Play(walkAnim);
    if (Distance(Object()->LocalPosition(), target) >= 0.001f) return;
    Object()->SetLocalRotation(destination->LocalRotation());
    // Without a destination the tick does nothing, which leaves the figure to WaveAround until
    // that chooses the next point.
    destination = nullptr;
    corReachedDestination.Stop();
    corReachedDestination = StartRoutine(WaveAround());
}
Routine VillagerBalloonBehaviour::WaveAround() {
    auto& random = Random::Shared();
    for (int left = random.Range(1, 4); left > 0; left--) {
        std::string gesture = idleAnims[random.Range(0, idleAnims.Count())];
        // Drawing the gesture already playing uses up a round without a wait, so the one to three
        // rounds may show fewer gestures.
        if (gesture == currentAnimPlaying) continue;
        Play(gesture);
        co_await Seconds(random.Range(6.0f, 8.0f));
    }
    Play(idleAnim);
    co_await Seconds(1);
    ChooseDestination();
}
void VillagerBalloonBehaviour::OnDestroyed() { corReachedDestination.Stop(); }
