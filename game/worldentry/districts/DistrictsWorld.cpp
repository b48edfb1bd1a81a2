/*
 * Runs the campaign map: it works out how far the player has come, clouds the areas beyond, picks
 * the next mission, starts it on request, and plays the reveal of an opened district. OnFirstFrame
 * sets this up and chooses between a reveal and a plain selection. A reveal is a chain of timers,
 * tweens and routines that ends in GoToRevealedMission, which hands control back to the player.
 * Selection, reveal and gestures move mainFocus, and OnFrame places the camera by it. While
 * moviePlaying is set, gestures and attacks are ignored.
 */
#include "game/worldentry/districts/DistrictsWorld.h"

#include "engine/input/Input.h"
#include "engine/physics/Physics.h"
#include "game/account/Audio.h"
#include "game/boot/SystemController.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/data/player/Player.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/hud/UIGameBase.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/LayoutHelpers.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/world/objects/Environment.h"
#include "game/worldentry/districts/DistrictCanvas.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/districts/MissionHelper.h"
#include "game/worldentry/districts/MissionNode.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/worlds/WorldScenery.h"

FIELDS(DistrictsWorld, mainFocus, mainCam, backgroundCollider, BoundsScaler, selectorObj, nodesHelper,
       _districtAnimator, _districtHiddenOverlays, _districtClouds, cloudCtrl, DistrictCenterPoints, _environment,
       _testdid, testMission, MaxMapScrollShrink, minFollowOffsetHorizontal, maxFollowOffsetHorizontal,
       androidZoomConstant, portraitW, portraitH, landscapeW, landscapeH, GlobalModifierForDrag, globalZoomRatio,
       maxZoomOut)
OPERATIONS(DistrictsWorld, OnAttackSelectedMission, CloudsRebind, CloudsTrigger, GoToMinZoom, GoTo075Zoom, GoToMaxZoom)

using engine::Ease;

static constexpr const char* FirstDistrict = "District 0";
static constexpr const char* FirstMission = "55";
static constexpr const char* SettingsFile = "SimpleUserSettings";

static Ptr<DistrictCanvas> Overlay() { return Velmo::Game::Instance->districtCanvas; }
// Given as a number because it shifts district indices to map areas: once the opening mission is
// won, district index 2 belongs to area 3, before that to area 2.
static int FirstMissionWon() { return MissionHelper::IsOpeningMissionWon(0) ? 1 : 0; }
// Empty when there is no conversation, logic or current step, so a comparison with a step's id
// simply fails.
static std::string TutorialStep() {
    auto story = GameUI::Conversation();
    auto step = story && story->logic ? story->logic->currentTutorial() : nullptr;
    return step ? step->Id : "";
}
bool DistrictsWorld::IsTutorialArrival() { return TutorialStep() == tutorialId; }

static void Play(Ref<AudioData> AudioDatabase::*sound) {
    if (auto audio = (Database::Audio()->*sound).Get()) audio->Play(-1);
}

// ---- What is seen of the map ---------------------------------------------------------------------------------------

void DistrictsWorld::InitializeMapVisibility() {
    // Starting at -1 turns the count into an index: two open districts give 1, none gives -1. This
    // fits only while districts open in list order.
    mapLevel = -1;
    for (auto& district : Player::DistrictData()->allDistrictData) mapLevel += district->state != DistrictState::Locked;
}
// Shows the overlay of one area and the clouds from another onwards. With toLevel 0, cloudsLevel 1
// and the opening mission won, overlay 1 is active and the clouds start at 2. The clamp reaches
// one past the last index, so that no overlay is active once the last area is passed.
void DistrictsWorld::ToggleDistrictLevel(int toLevel, int cloudsLevel, bool refreshParticles) {
    const int areas = _districtHiddenOverlays.Count();
    const int area = std::clamp(toLevel + FirstMissionWon(), 0, areas);
    const int firstCloud = std::clamp(cloudsLevel + FirstMissionWon(), 0, areas);
    for (int i = 0; i < areas; i++) _districtHiddenOverlays[i]->SetActive(i == area);
    for (int i = 0; i < _districtClouds.Count(); i++) {
        _districtClouds[i]->SetActive(i >= firstCloud);
        if (i >= firstCloud && refreshParticles) _districtClouds[i]->GetBelow<ParticleSystem>()->Play();
    }
    for (auto& cloud : cloudCtrl->AllClouds) cloud->ShowInstant();
    Overlay()->OnMapDrag(area);
}

// ---- The mission that is next --------------------------------------------------------------------------------------

// Where the last open mission lies on a side road, an earlier one is next as long as it isn't won.
struct SideRoad {
    const char* district;
    int first, last;          // the open mission
    int mainFirst, mainLast;  // those that go before it
};
static constexpr SideRoad sideRoads[] = {{"District 1", 3, 3, 1, 2},
                                         {"District 2", 4, 5, 2, 3},
                                         {"District 3", 4, 4, 2, 3},
                                         {"District 4", 4, 6, 1, 3},
                                         {"District 5", 11, 11, 10, 10}};

// Writes newM in every case: m itself, or the first mission before it that isn't won. In District
// 2, m 5 becomes 3 if mission 2 is won and 3 is not; with both won it stays 5.
void DistrictsWorld::CheckForHacks(const std::string& d, int m, int& newM) const {
    newM = m;
    auto missions = Player::DistrictData()->OnGetDistrictAttackData(d);
    for (auto& road : sideRoads) {
        if (road.district != d || m < road.first || m > road.last) continue;
        for (int i = road.mainFirst; i <= road.mainLast && i < missions.Count(); i++)
            if (missions[i]->stars == 0) {
                newM = i;
                return;
            }
    }
}
// Searches from the back for an open attack node in an open district, so the order of
// nodesHelper->nodes decides which is furthest. When none qualifies the last node stands in, so
// the list must not be empty.
void DistrictsWorld::GetUserLastNodeProgress(std::string& lastD, int& missionId) const {
    auto current = nodesHelper->nodes.Last();
    for (int i = nodesHelper->nodes.Count() - 1; i >= 0; i--) {
        auto& node = nodesHelper->nodes[i];
        if (!node->attackData || node->isDefense || !node->IsUnlocked()) continue;
        if (!Player::DistrictData()->IsDistrictUnlocked(node->districtId)) continue;
        current = node;
        break;
    }
    lastD = current->districtId;
    CheckForHacks(lastD, current->missionIndex, missionId);
}
// Matches by district and mission index, which a defence node can meet as well; onlyAttacks passes
// over those. Null when nothing matches, which callers have to check.
Ptr<MissionNode> DistrictsWorld::CurrentNode(bool onlyAttacks) const {
    std::string district;
    int mission = 0;
    GetUserLastNodeProgress(district, mission);
    for (auto& node : nodesHelper->nodes)
        if (node->districtId == district && node->missionIndex == mission && !(onlyAttacks && node->ShouldBeDefense))
            return node;
    return nullptr;
}
std::string DistrictsWorld::GetLastUnlockedDistrict() const {
    std::string last;
    for (auto& district : Player::DistrictData()->allDistrictData)
        if (district->state != DistrictState::Locked) last = district->id;
    return last;
}

// ---- Choosing one --------------------------------------------------------------------------------------------------

void DistrictsWorld::SelectActiveNode(bool ignoreCameraSet, bool forcedShow) {
    if (auto node = CurrentNode(true))
        TrySetTargetPositionAndSelectNode(node, node->Object()->Position(), ignoreCameraSet, forcedShow);
}
void DistrictsWorld::OnClickedNode(Ptr<MissionNode> node) {
    if (!node) return;
    TrySetTargetPositionAndSelectNode(node, node->Object()->Position(), true, false);
    // The button may reach beyond the screen's edge or, on an upright phone, lie under the mission's panel.
    auto button = selectorObj->btn->Object()->Rect();
    auto isSeen = [&](Vector2 corner) {
        Vector2 at = mainCam->ScreenToViewport(button->LocalToScreen(corner));
        // The smallest distance to the four edges must exceed 2 percent of the screen: a corner at
        // x 0.99 is only 0.01 away and counts as unseen, and one beyond the edge gives a negative
        // distance.
        return std::min({at.x, at.y, 1 - at.x, 1 - at.y}) > 0.02f;
    };
    if (!isSeen(button->Area().Min()) || !isSeen(button->Area().Max()) ||
        Overlay()->DataPanel->Object()->Rect()->ContainsScreenPoint(button->ScreenPosition()))
        MoveFocus(node->Object()->Position());
}
void DistrictsWorld::TrySetTargetPositionAndSelectNode(Ptr<MissionNode> node, const Vector3& position,
                                                       bool ignoreCameraSet, bool forcedShow) {
    if (!Player::DistrictData()->IsDistrictUnlocked(node->districtId)) return;
    // While the tutorial arrives, the node is stored without showing the selector or the panel;
    // CustomInitializeNodeAndSelect later passes forcedShow to display it.
    const bool onlyRemember = IsTutorialArrival() && !forcedShow;
    selectorObj->SetPosition(node->finalTemplate ? position - Vector3{0, 0, 0.5f} : position);
    if (!onlyRemember) {
        selectorObj->FadeIn();
        selectorObj->KeepOff(nodesHelper->nodes);
        selectorObj->ToggleButtonAvailability(!node->IsUnlocked(), node);
    }
    if (!ignoreCameraSet) MoveFocus(position);
    // The old node must be released before lastSelectedNode is overwritten, or its mark would stay
    // on the map. Choosing the same node again turns the mark off and on.
    if (!onlyRemember && lastSelectedNode) nodesHelper->ToggleSelection(lastSelectedNode, false);
    lastSelectedNode = node;
    if (onlyRemember) return;
    nodesHelper->ToggleSelection(node, true);
    selectorObj->Object()->SetLastSibling();
    if (showMissionInfo) Overlay()->SelectMission(node);
}
void DistrictsWorld::ShouldShowMissionInfo() {
    showMissionInfo = true;
    if (lastSelectedNode) Overlay()->SelectMission(lastSelectedNode);
}
// Keeps still during a reveal, which has already put the focus on the district it shows.
void DistrictsWorld::GoToLastNodePosition() {
    auto node = CurrentNode(false);
    if (node && !firstSpecialIntro) MoveFocus(node->Object()->Position());
}
void DistrictsWorld::MoveFocus(const Vector3& place) {
    mainFocus->SetPosition({place.x, 0, place.z});
    CheckBounds();
}

void DistrictsWorld::OnAttackSelectedMission() {
    if (moviePlaying || !Overlay()->IsClickable() || !lastSelectedNode) return;
    auto& node = *lastSelectedNode;
    if (!node.IsUnlocked()) return SystemMessages::AddWarningMessage(Words("mission_locked"));
    // Defences must leave here, because the code below reads attackData, which a node may lack.
    if (node.ShouldBeDefense) {
        if (!Managers::WorldLoader()->OnDoDistrictDefend(node.districtId, node.missionIndex, node.totalIndex))
            SystemMessages::AddWarningMessage(Words("cant_defend_now"));
        return;
    }
    const std::string& mission = node.attackData->id;
    if (node.districtId == FirstDistrict && mission == FirstMission && node.attackData->stars > 0) {
        Velmo::Game::Instance->UISingleton->CloseDistricts(true);
        return GameUI::CloseAllWindows(false);
    }
    // An attack starts directly if any of the three holds. Only a player who has not finished the
    // tutorial, is not in version A and has not won the opening mission goes to the tutorial.
    if (Tutorial::IsDone() || BucketTesting::IsVersionA("TUTORIAL_COMBAT") || FirstMissionWon())
        Managers::WorldLoader()->OnDoDistrictAttack(node.districtId, node.missionIndex, mission);
    else
        Managers::WorldLoader()->RequestNewTutorial(true);
}

// ---- Revealing a district ------------------------------------------------------------------------------------------

bool DistrictsWorld::CheckForAnimations() {
    // Returns true when a reveal was started. Until both opening missions are won it plays on each
    // call, whatever was seen before; afterwards only while seenUnlockedDistrict is false.
    auto settings = FileSaveManager::LoadSettings<SimpleUserSettingsClass>(SettingsFile);
    const bool isOpeningWon = FirstMissionWon();
    if (isOpeningWon && MissionHelper::IsOpeningMissionWon(1) && settings.seenUnlockedDistrict) return false;
    std::string district = GetLastUnlockedDistrict();
    if (district.empty() && isOpeningWon) district = settings.unlockedDistrict;
    DoDistrictAnimation(district.empty() ? FirstDistrict : district, isOpeningWon);
    settings.seenUnlockedDistrict = true;
    settings.Save();
    return true;
}

// Sets off the reveal and returns while it still runs. Timers count from here: the canvas fades at
// 0.1 seconds, DistrictAnimationsStarted is told at 1, Unveil runs at 1.5, and the nodes and the
// move to the mission follow at 2.5. Changing one delay changes how it overlaps with the others.
void DistrictsWorld::DoDistrictAnimation(const std::string& districtId, bool firstMissionDone) {
    moviePlaying = true;
    if (IsTutorialArrival()) {
        SetZoom(0.35f);
        GoToZoomSlowly(0.5f, 1);
    } else {
        SetZoom(0);
    }
    selectorObj->FadeOut();
    Overlay()->CloseMissionSelect();
    Tweens::After(0.1f, this, [] { Overlay()->FadeOutCanvas(); });

    mapLevel = DistrictLogic::GetDistrictIndexById(districtId);
    _districtAnimator->SetEnabled(false);
    // One level lower than in OnFirstFrame, so the new district is still covered when its
    // animation begins. For index 1 with the opening mission won, overlay 1 is active and the
    // clouds start at 2, the area that Unveil then clears.
    ToggleDistrictLevel(mapLevel - 1, mapLevel, false);
    const int area = mapLevel + (firstMissionDone ? 1 : 0);
    // The name is copied into the timer, because the string behind the reference may be gone when
    // it fires.
    Tweens::After(1.5f, this, [this, area, districtId] { Unveil(area, districtId); });
    Tweens::After(1, this, [] { EventsManager::TellSystem("DistrictAnimationsStarted"); });
    PrepareMissionsAndLinks(districtId);
    firstSpecialIntro = true;
    DoMapEffect(districtId);
}
void DistrictsWorld::Unveil(int area, const std::string& districtId) {
    _districtAnimator->SetEnabled(true);
    _districtAnimator->Rebind();
    _districtAnimator->SetInt("District", area);
    _districtAnimator->SetTrigger("Unlock");
    if (area < cloudCtrl->AllClouds.Count()) cloudCtrl->AllClouds[area]->FadeOut();
    Play(&AudioDatabase::DistricReveal);
    if (districtId == FirstDistrict && TutorialStep() == "GO_TO_COMBAT_2") _environment->ExplodeVulcano();
    EventsManager::TellSystem("StartedRevealAnimDistrict");
}

void DistrictsWorld::PrepareMissionsAndLinks(const std::string& district) {
    for (auto& link : nodesHelper->MissionNodeLinks)
        if (link->IsValidForDistrictAnimation(district)) link->Object()->SetActive(false);
    for (auto& node : nodesHelper->nodes) {
        if (!node->IsValidForDistrictAnimation(district)) continue;
        node->ChangeAlpha(0);
        node->ToggleStars(false, true, false);
    }
}
void DistrictsWorld::DoMapEffect(const std::string& districtId) {
    moviePlaying = true;
    MoveFocus(IsTutorialArrival() ? nodesHelper->nodes[0]->Object()->Position()
                                  : DistrictCenterPoints[DistrictLogic::GetDistrictIndexById(districtId)]->Position());
    DistrictRevealPart(districtId);
}
// While the tutorial arrives, the overlay returns at once and no nodes are faded in; otherwise the
// overlay waits for GoToRevealedMission. The second timer runs on both paths.
void DistrictsWorld::DistrictRevealPart(const std::string& districtId) {
    if (IsTutorialArrival()) {
        ShowOverlay();
    } else {
        Tweens::After(2.5f, this, [this, districtId] { StartRoutine(FadeInMissionsAndLinks(districtId, false)); });
    }
    Tweens::After(2.5f, this, [this] {
        mapLevel++;
        EventsManager::TellSystem("DistrictAnimationDone");
        StartRoutine(GoToRevealedMission());
    });
}
void DistrictsWorld::ShowOverlay() {
    Overlay()->OnManageDistrictCanvas(true, false);
    Overlay()->FadeInCanvas();
}
Routine DistrictsWorld::GoToRevealedMission() {
    co_await NextFrame();
    if (!IsTutorialArrival()) ShowOverlay();
    // The selection leaves the camera alone, because the tween below carries the focus there in
    // the same half second as the zoom.
    SelectActiveNode(true, false);
    GoToZoomSlowly(0.5f, 0.5f);
    // The tween moves the focus without regard to the map's edges, so the bounds are checked
    // before the area is read. moviePlaying is cleared before DistrictWorldAnimsDone is told, so
    // listeners find the map free.
    auto end = [this] {
        CheckBounds();
        TellArea();
        moviePlaying = firstSpecialIntro = false;
        EventsManager::TellGame("DistrictWorldAnimsDone");
    };
    if (!lastSelectedNode) {
        end();
        co_return;
    }
    Vector3 place = lastSelectedNode->Object()->Position();
    Tweens::Move(mainFocus, {place.x, 0, place.z}, 0.5f).Easing(Ease::SineInOut).OnComplete(end);
}

static void ShowNode(Ptr<MissionNode> node, bool shown) {
    node->ChangeAlpha(shown ? -1 : 0);
    node->ToggleStars(shown, true, shown);
}
// Takes the name by value: the routine lives on across its waits, when a reference might point to
// nothing. Each link takes 0.1 seconds, so ten links fill one second.
Routine DistrictsWorld::FadeInMissionsAndLinks(std::string district, bool instant) {
    List<Ref<MissionNodeLink>> links;
    for (auto& link : nodesHelper->MissionNodeLinks)
        if (link->IsValidForDistrictAnimation(district)) links.Add(link);
    // Defences get 1000 added and so come after the attacks: attack 7 sorts as 7, defence 2 as
    // 1002.
    links.SortBy([](auto& link) { return link->endNode->missionIndex + (link->endNode->ShouldBeDefense ? 1000 : 0); });

    bool isFirst = true;
    auto reveal = [this, district](Ptr<MissionNode> node, Ptr<MissionNode> start) {
        if (!node || node->districtId != district) return false;
        ShowNode(node, true);
        // GoToRevealedMission can choose this node while it is still hidden, so the mark is set
        // again as it appears.
        if (node == lastSelectedNode) nodesHelper->ToggleSelection(node, true);
        if (IsTutorialArrival() && start) ShowNode(start, false);
        return true;
    };
    for (auto& link : links) {
        if (isFirst && reveal(link->startNode, link->startNode)) isFirst = false;
        co_await Seconds(0.05f);
        link->Object()->SetActive(true);
        co_await Seconds(0.05f);
        reveal(link->endNode, link->startNode);
    }
}

// ---- For the tutorial, for clips, for developers -------------------------------------------------------------------

void DistrictsWorld::CustomInitializeNodeAndSelect() {
    nodesHelper->nodes[0]->ToggleStars(true, true, true);
    ShowOverlay();
    SelectActiveNode(false, true);
}
void DistrictsWorld::CloudsRebind() { _districtAnimator->Rebind(); }
void DistrictsWorld::CloudsTrigger() {
    _districtAnimator->SetInt("District", 0);
    _districtAnimator->SetTrigger("Unlock");
}
void DistrictsWorld::GetAspect() { Log::Debug(Format("aspect {0}", mainCam->Aspect())); }
void DistrictsWorld::DebugPosition() {
    Vector3 place = mainFocus->Position();
    Log::Debug(Format("focus {0} {1}", place.x, place.z));
}

// ---- The camera ----------------------------------------------------------------------------------------------------

static constexpr float UprightDistance = 1.4f;  // a screen held upright would be too narrow for the map

// Raises needUpdateZoom, without which RefreshZoomLevel returns at once; setting zoomLevel alone
// would not reach the camera.
void DistrictsWorld::SetZoom(float level) {
    zoomLevel = std::clamp(level, 0.f, 1.f);
    needUpdateZoom = true;
    RefreshZoomLevel();
}
void DistrictsWorld::RefreshZoomLevel() {
    if (!std::exchange(needUpdateZoom, false)) return;
    const float zoom = std::clamp(zoomLevel, 0.f, 1.f);
    // wide grows from 0 at aspect 1.29 to 1 at 2.2 and takes up to half off the horizontal scale:
    // at 1.745 it is 0.5, and x shrinks to 75 percent.
    const float aspect = mainCam->Aspect(), wide = std::clamp((aspect - 1.29f) / 0.91f, 0.f, 1.f);
    mainCam->size = Lerp(minFollowOffsetHorizontal, maxFollowOffsetHorizontal, zoom);
    if (aspect < 1) mainCam->size *= UprightDistance;
    Vector3 scale = Lerp(MaxMapScrollShrink, Vector3::One, zoom);
    scale.x *= 1 - 0.5f * wide;
    BoundsScaler->SetLocalScale(scale);
}
void DistrictsWorld::CheckBounds() {
    auto box = backgroundCollider->WorldBounds();
    Vector3 place = mainFocus->Position();
    place.x = std::clamp(place.x, box.Min().x, box.Max().x);
    place.z = std::clamp(place.z, box.Min().z, box.Max().z);
    mainFocus->SetPosition(place);
}
void DistrictsWorld::GoToMinZoom() { SetZoom(0); }
void DistrictsWorld::GoTo075Zoom() { SetZoom(0.75f); }
void DistrictsWorld::GoToMaxZoom() { SetZoom(1); }
// Sets moviePlaying so that gestures don't fight the tween over the zoom, and clears it at the
// end.
void DistrictsWorld::GoToZoomSlowly(float target, float time) {
    moviePlaying = true;
    Tweens::Value(zoomLevel, target, time, [this](float level) { SetZoom(level); })
        .Owner(this)
        .Easing(Ease::SineOut)
        .OnComplete([this] { moviePlaying = false; });
}

static bool IsWide(Ptr<Camera> camera) { return camera->PixelSize().x > camera->PixelSize().y; }
float DistrictsWorld::HorizontalDragMultiplier() const { return float(IsWide(mainCam) ? landscapeW : portraitW); }
float DistrictsWorld::VerticalDragMultiplier() const { return float(IsWide(mainCam) ? landscapeH : portraitH); }
// Fractions of the screen instead of pixels, so the same swipe moves the map equally far at any
// resolution.
Vector3 DistrictsWorld::ActualInputPosition() const {
    Vector2 place = mainCam->ScreenToViewport(Input::PointerPosition());
    return {place.x, place.y, 0};
}
bool DistrictsWorld::isLandScape() const {
    auto held = UIOrientationListener::CurrentOrientation();
    return held == engine::ScreenOrientation::LandscapeLeft || held == engine::ScreenOrientation::LandscapeRight;
}
// The level is the same but the aspect may not be; going through SetZoom forces the size to be
// worked out again.
void DistrictsWorld::OnOrientationChanged() { SetZoom(zoomLevel); }

// Closer fingers see more of the map.
void DistrictsWorld::Pinch() {
    auto& a = Input::Touches()[0];
    auto& b = Input::Touches()[1];
    // Fingers that go from 300 to 280 apart give 20, which lowers zoomLevel if androidZoomConstant
    // is positive; spreading them gives a negative number and raises it.
    const float closer = Distance(a.position - a.delta, b.position - b.delta) - Distance(a.position, b.position);
    isZooming = true;
    if (closer != 0) UIGameButton::InvokedButton = nullptr;  // a thumb that rests presses nothing
    lastZoomPositive = closer >= 0;
    lastZoomVelocity = std::abs(closer);
    SetZoom(zoomLevel - Time::Delta() * closer * androidZoomConstant);
}
void DistrictsWorld::Drag() {
    const Vector3 now = ActualInputPosition();
    const float factor = GlobalModifierForDrag * globalZoomRatio * Lerp(maxZoomOut, 1, std::clamp(zoomLevel, 0.f, 1.f));
    // Holds the movement since the last frame only, as _currentInput is renewed each time. With
    // landscapeW at 2000, a hundredth of the screen's width gives 20 before the factor. A finger
    // that rests before it is lifted leaves zero here, and so no glide.
    lastKnownVelocity = Vector2{HorizontalDragMultiplier() * (now.x - _currentInput.x),
                                VerticalDragMultiplier() * (now.y - _currentInput.y)} *
                        factor;
    _currentInput = now;
    SlideFocus(*lastKnownVelocity);
    TellArea();
}
// The display names the district in the middle of the screen.
void DistrictsWorld::TellArea() {
    // The areas are named by number: hitting an object called "3" reports 3. No hit, a name that
    // is no number, or a negative one leaves the display as it is.
    auto seen = engine::Physics::Raycast(mainCam->RayAtViewport({0.5f, 0.5f}), INFINITY,
                                         engine::Layers::Mask(engine::Layers::DistrictAreas));
    auto area = seen ? ParseInt(seen.object->name) : std::nullopt;
    if (area && *area >= 0) Overlay()->OnMapDrag(*area);
}
void DistrictsWorld::SlideFocus(Vector2 way) {
    mainFocus->SetPosition(mainFocus->Position() + Vector3{way.x, 0, way.y});
    CheckBounds();
}

// What goes on after the fingers were lifted.
void DistrictsWorld::Slide() {
    constexpr float Least = 0.01f;
    if (lastZoomVelocity && currentZoomVelocityPower > 0) {
        SetZoom(zoomLevel + (lastZoomPositive ? -1 : 1) * *lastZoomVelocity * currentZoomVelocityPower * Time::Delta() *
                                androidZoomConstant);
        // Halved each frame from 1, the power falls below 0.01 after seven frames (1/128), which
        // ends the zoom.
        currentZoomVelocityPower /= 2;
        if (currentZoomVelocityPower < Least) currentZoomVelocityPower = 0, lastZoomVelocity.reset();
    }
    if (!IsDraggong && lastKnownVelocity && currentVelocityPower > 0) {
        SlideFocus(*lastKnownVelocity * currentVelocityPower);
        // At 0.9 a frame the power falls below 0.01 after 44 frames. The map glides about ten
        // times the last step in total, unless an edge or a new drag stops it.
        currentVelocityPower *= 0.9f;
        if (currentVelocityPower < Least) currentVelocityPower = 0, lastKnownVelocity.reset();
    }
}

// A finger on the display above the map isn't on the map.
static bool IsOverPanels() {
    // Only the topmost hit counts, and a canvas in world space belongs to the map, so it doesn't
    // block a drag.
    auto hits = engine::Pointers::HitsAt(Input::PointerPosition());
    auto canvas = hits.Empty() ? nullptr : hits[0].object->Rect()->GetRootCanvas();
    return canvas && canvas->Space() != engine::CanvasSpace::World;
}

void DistrictsWorld::OnFrame() {
    // Comes before the checks, so the camera follows the focus during scripted movements too.
    mainCam->Object()->SetPosition(mainFocus->Position() + cameraOffset_);
    if (moviePlaying || !canMoveCamera) return;
    if (Input::TouchCount() >= 2) return Pinch();
    if (float steps = Input::Wheel().y; steps != 0) SetZoom(zoomLevel + steps * 0.05f);
    // On the first frame after a pinch the drag starts afresh from the finger that is left;
    // otherwise the map would jump by the distance from an old position.
    if (std::exchange(isZooming, false)) {
        currentZoomVelocityPower = 1;
        IsDraggong = Input::TouchCount() == 1;
        _currentInput = ActualInputPosition();
        return;
    }
    if (Input::PointerDown() && !IsOverPanels()) {
        IsDraggong = true;
        _currentInput = ActualInputPosition();
    }
    if (Input::PointerHeld() && IsDraggong) Drag();
    if (Input::PointerUp()) {
        IsDraggong = false;
        currentVelocityPower = 1;
    }
    Slide();
}

// ---- Its life ------------------------------------------------------------------------------------------------------

void DistrictsWorld::OnCreated() {
    Instance = this;
    // Measured from how both are placed when the component is created; OnFrame keeps this distance
    // from then on.
    cameraOffset_ = mainCam->Object()->Position() - mainFocus->Position();
}
void DistrictsWorld::OnEnabled() { App::OnScreenChanged.Add(this, &DistrictsWorld::OnOrientationChanged); }
void DistrictsWorld::OnDisabled() { App::OnScreenChanged.Remove(this, &DistrictsWorld::OnOrientationChanged); }
// The order matters: open districts are counted before areas are shown, nodes get their progress
// before one is chosen, and showMissionInfo is set before SelectActiveNode so that the panel
// opens.
void DistrictsWorld::OnFirstFrame() {
    InitializeMapVisibility();
    SetZoom(0.5f);
    ToggleDistrictLevel(mapLevel, mapLevel + 1, true);
    nodesHelper->SetupProgress();
    canMoveCamera = Tutorial::IsDone();
    MusicManager::PlayNewBackground(MusicType::District);
    Velmo::Environment::Deselect(false);
    showMissionInfo = true;
    Overlay()->SetupStuff();
    // With a reveal, DistrictWorldAnimsDone is told later by GoToRevealedMission, after
    // DistrictWorldLoaded; without one it is told here, before it.
    if (CheckForAnimations()) {
        GoToLastNodePosition();
    } else {
        Overlay()->OnManageDistrictCanvas(true, false);
        SelectActiveNode(false, false);
        EventsManager::TellGame("DistrictWorldAnimsDone");
    }
    EventsManager::TellGame("DistrictWorldLoaded");
}
