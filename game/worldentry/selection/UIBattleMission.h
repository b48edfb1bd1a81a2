/*
 * Declares the strip of campaign missions and the panel that shows the details of the chosen one.
 * A node keeps its mission's data and state and reports a click through a callback, whose
 * parameters match those of the panel's click handler: the node itself and a flag for a default
 * selection. The panel holds the nodes, the data of the missions and the current node together,
 * while the mission to be replayed is shared by all instances. A separate small component holds
 * the settings for fading a group.
 */
#pragma once
#include "game/Game.h"

// Forward declarations are enough here because the header keeps nothing but Shared handles to
// these types. A source that reads their members has to include the definitions.
struct DistrictAttackData;
struct MissionDatabase_Mission;

enum class UIBattleLevelOfMission_EMissionState { Available = 0, Locked = 1, Complete = 2 };

// One mission on the strip.
class UIBattleLevelOfMission : public Component {
public:
    using EMissionState = UIBattleLevelOfMission_EMissionState;

    Ref<Image> node;
    Ref<SceneObject> chainLine, dashLine;
    List<Ref<SceneObject>> stars;
    Ref<Label> txtLevel;
    Ref<Image> imageBGLevel;
    Ref<UIRect> rectAnchorATKButton;
    EMissionState currState = EMissionState::Available;
    // May be empty, so it has to be tested before it is read.
    Shared<DistrictAttackData> data;  // none: coming soon
    Shared<MissionDatabase_Mission> missionDatabase;
    std::function<void(Ptr<UIBattleLevelOfMission>, bool)> onMissionClicked;

    void Initialize(const Shared<DistrictAttackData>& data, const Shared<MissionDatabase_Mission>& missionDatabase);
    void SetStar(int starActive);
    void SetState(EMissionState missionState);
    void SetDashLine(bool isActive);
    void SetTexLevel(const std::string& str);
    void OnBtnMissionClicked();

    void OnEnabled() override;
};

// The campaign's attacks as one chain, with the details of the chosen one.
class UIBattleMission : public Component {
public:
    Ref<SceneObject> contentPanel;
    Ref<ScrollView> scrollRect;
    List<Ref<UIBattleLevelOfMission>> nodeLevelOfMissions;
    Ref<SceneObject> objBtnAttack;
    Ref<SceneObject> objNodeSelection;
    Ref<UIRect> rectAvailableLootGroups;
    Ref<Label> txtGoldLoot, txtOilLoot, txtSapphireLoot, txtPowerLoot;
    Ref<Label> txtTotalStars;
    Ref<UIRect> rectNotif;
    Ref<Label> txtNotif;
    Ref<UIRect> rectDescriptionGroups;
    Ref<Label> txtDescription;
    Ref<SceneObject> objDescription;
    Ref<UIRect> contentDescriptionPanel;
    Ref<ScrollView> scrollRectDescription;
    Ref<SceneObject> objCancel;
    Ref<UIRect> rectTitleGroups;
    Ref<SceneObject> objType;
    Ref<Label> txtType;
    Ref<SceneObject> objTitle;
    Ref<Label> txtTitle;
    List<Shared<DistrictAttackData>> missionDatas;
    Ref<UIBattleLevelOfMission> currNodeMission;
    // Static, so it doesn't end with one panel: the choice lasts until it is replaced or
    // ClearReplayMission empties it, which the battle selection does when the player goes home
    // from another world.
    inline static Session<Shared<DistrictAttackData>> replayMission;  // a won mission that is played again
    bool isShowingNotif = false;
    Vector2 originalPosDescGroups, originalPosTitleGroups, originalPosAvailableLootGroups;

    void FillMissionData();
    void InitializedMission() { FillMissionData(); }
    void OnMissionClicked(Ptr<UIBattleLevelOfMission> mission, bool isDefaultSelected);
    void OnBtnStartMissionClicked();
    void OnBtnCancelMissionClicked();
    void OnScrollRectBeginDragTrigger();
    void OnScrollRectEndDragTrigger();
    void TellWhatLacks();
    void SetNotification(bool show, const std::string& text);
    void AutoScrollMissionName(float duration, bool again);
    static void ClearReplayMission() { replayMission = {}; }

    void OnFirstFrame() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void StartMission();
};

// Fades while something scrolls past.
class UIBattleMissionFadeTrigger : public Component {
public:
    Ref<CanvasGroup> fadeGroup;
    // With these defaults the two ends of the fade are 1 and 0.25, so the group stays faintly
    // visible instead of vanishing.
    float fadeInValue = 1, fadeOutValue = 0.25f;
    float fadeDuration = 0.15f;  // seconds
    std::string tagCompareStr;   // of the colliders that it heeds

    void OnCreated() override;
};
