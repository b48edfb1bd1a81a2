/*
 * Declares the component behind the campaign map and the state its parts share. A selection ends
 * in lastSelectedNode, from which the attack and the mission panel take their mission. Selections,
 * reveals and drags steer mainFocus, and the camera follows at a fixed offset. moviePlaying and
 * canMoveCamera decide whether gestures count at all. What glides on after a drag or a pinch is
 * kept as a last velocity and a power that falls each frame.
 */
#pragma once
#include "game/Game.h"

class DistrictCloudCtrl;
class DistrictsEnvironment;
class MissionNode;
class MissionNodesHelper;
class WorldMapSelector;
namespace engine {
class BoxCollider;
}

// The map of the campaign: which districts are seen, the chosen mission, and the map's own camera.
class DistrictsWorld : public Component {
public:
    inline static Ref<DistrictsWorld> Instance;
    static constexpr const char* tutorialId = "BEFORE_EPIC_COMBAT";

    Ref<SceneObject> mainFocus;  // the camera follows it
    Ref<Camera> mainCam;
    Ref<engine::BoxCollider> backgroundCollider;  // the focus stays in it
    Ref<SceneObject> BoundsScaler;
    Ref<WorldMapSelector> selectorObj;
    Ref<MissionNodesHelper> nodesHelper;
    Ref<Animator> _districtAnimator;
    List<Ref<SceneObject>> _districtHiddenOverlays;  // by area, as the next
    List<Ref<SceneObject>> _districtClouds;
    Ref<DistrictCloudCtrl> cloudCtrl;
    List<Ref<SceneObject>> DistrictCenterPoints;  // by district
    Ref<DistrictsEnvironment> _environment;

    Ref<MissionNode> lastSelectedNode;
    bool moviePlaying = false;  // a scripted movement runs
    // Set from the start of a reveal until GoToRevealedMission ends; meanwhile
    // GoToLastNodePosition does nothing.
    bool firstSpecialIntro = false;
    // OnFirstFrame sets it to false while the tutorial isn't done.
    bool canMoveCamera = true;
    bool showMissionInfo = false;
    int mapLevel = 0;  // the last district that is unlocked or revealed
    std::string _testdid = "District 0";
    bool testMission = false;

    // ---- The camera
    Vector3 MaxMapScrollShrink;
    float minFollowOffsetHorizontal = 0, maxFollowOffsetHorizontal = 0;  // its sizes at zoom 0 and 1
    float androidZoomConstant = 1;
    int portraitW = 600, portraitH = 1500, landscapeW = 2000, landscapeH = 1500;
    // Its sign helps decide whether the focus moves with or against the finger; at 0 a drag moves
    // nothing.
    float GlobalModifierForDrag = 0;
    float globalZoomRatio = 1, maxZoomOut = 1;
    float zoomLevel = 0.5f;  // 0 to 1
    // Raised by SetZoom and used up by RefreshZoomLevel.
    bool needUpdateZoom = false;
    bool isZooming = false;
    bool IsDraggong = false;
    Vector3 _currentInput;
    // The last frame's step of a drag, in world units; emptied once its glide has run out.
    std::optional<Vector2> lastKnownVelocity;
    float currentVelocityPower = 0;
    // A size without direction, which lastZoomPositive holds: true when the fingers came closer or
    // kept their distance.
    std::optional<float> lastZoomVelocity;
    bool lastZoomPositive = true;
    float currentZoomVelocityPower = 1;

    bool MoviePlaying() const { return moviePlaying; }
    static bool IsTutorialArrival();
    void InitializeMapVisibility();
    void ToggleDistrictLevel(int toLevel, int cloudsLevel, bool refreshParticles);
    void GetUserLastNodeProgress(std::string& lastD, int& missionId) const;
    void CheckForHacks(const std::string& d, int m, int& newM) const;
    void SelectActiveNode(bool ignoreCameraSet, bool forcedShow);
    void OnClickedNode(Ptr<MissionNode> node);
    // ignoreCameraSet leaves the focus where it is; forcedShow displays the choice even while the
    // tutorial arrives. For a node in a locked district nothing happens.
    void TrySetTargetPositionAndSelectNode(Ptr<MissionNode> node, const Vector3& position, bool ignoreCameraSet,
                                           bool forcedShow);
    void ShouldShowMissionInfo();
    void ShouldHideMissionInfo() { showMissionInfo = false; }
    void OnAttackSelectedMission();
    void GoToLastNodePosition();
    std::string GetLastUnlockedDistrict() const;

    // ---- Revealing a district
    bool CheckForAnimations();
    // Returns at once and goes on by timers; firstMissionDone puts the revealed area one further
    // than the district's index.
    void DoDistrictAnimation(const std::string& districtId, bool firstMissionDone);
    void PrepareMissionsAndLinks(const std::string& district);
    void DoMapEffect(const std::string& districtId);
    void DistrictRevealPart(const std::string& districtId);
    Routine FadeInMissionsAndLinks(std::string district, bool instant);

    // ---- For the tutorial, for clips, for developers
    void SelectActiveNodeTutorial() { SelectActiveNode(false, true); }
    void CustomInitializeNodeAndSelect();
    void CloudsRebind();
    void CloudsTrigger();
    void CloudsEnableTrue() {}
    void CloudsEnableFalse() {}
    void ChangeValueToMaterial() {}
    void TestDistrict() { DoDistrictAnimation(_testdid, testMission); }
    void GetAspect();
    void DebugPosition();

    // ---- Moving the camera
    float ZoomConstant() const { return androidZoomConstant; }
    void RefreshZoomLevel();
    void CheckBounds();
    void GoToMinZoom();
    void GoTo075Zoom();
    void GoToMaxZoom();
    void GoToZoomSlowly(float target, float time);
    float HorizontalDragMultiplier() const;
    float VerticalDragMultiplier() const;
    Vector3 ActualInputPosition() const;
    bool isLandScape() const;
    void OnOrientationChanged();

    void OnCreated() override;
    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnDisabled() override;

private:
    Ptr<MissionNode> CurrentNode(bool onlyAttacks) const;
    void MoveFocus(const Vector3& place);
    void Unveil(int area, const std::string& districtId);
    static void ShowOverlay();
    Routine GoToRevealedMission();
    void SetZoom(float level);
    void Pinch();
    void Drag();
    void TellArea();
    void Slide();
    void SlideFocus(Vector2 way);

    // Measured once in OnCreated and added to the focus in each frame.
    Vector3 cameraOffset_;  // from the focus
};
