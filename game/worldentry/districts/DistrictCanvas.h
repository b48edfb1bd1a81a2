/*
 * Declares the component that keeps the widgets over the district map together with the state of
 * the chosen mission. The scene objects are held as references and the choice as plain numbers,
 * which the small getters hand out unchanged. Missions are chosen by their map node, while
 * districts are named by index in some methods and by id in OnGetDistrictIcon.
 */
#pragma once
#include "game/Game.h"

class Global_Item;
class MissionNode;
class UIButton;
class UIGameBase;

// Each entry carries its own id, whereas BoatProgressBackgroundColors relies on position alone.
struct DistrictIconData {
    Ref<Sprite> icon;
    std::string name;  // a district's id
};

// What lies over the district map: the district's banner, the stars, and the panel of the chosen mission.
class DistrictCanvas : public Component {
public:
    Ref<CanvasGroup> mainFadeGroup;
    Ref<UIGameBase> DataPanel;
    Ref<UIButton> BackButton;
    Ref<Label> missionSelectDebugText;
    Ref<SceneObject> DefenseState;
    Ref<SceneObject> defenseMission;
    Ref<Label> minWaves, maxWaves;
    Ref<SceneObject> loot_available;
    Ref<Label> levelNumber, missionName;
    Ref<Label> levelNeeded;  // of the headquarters, as long as it is missing
    Ref<Label> cashAmountText, serumAmountText, repAmountText;
    Ref<Image> districtImage, districtImageShield;
    Ref<SceneObject> SpecialBannerPivot;
    Ref<Image> specialBannerImage;
    Ref<Label> specialBannerText;
    Ref<SceneObject> NoneText;
    Ref<SceneObject> BoatProgressParent;
    Ref<Image> BoatProgressBackground;
    Ref<Label> BoatProgressDistrictName;
    Ref<Image> boatSprite;
    Ref<Label> BoatProgressNumbers;
    List<Color> BoatProgressBackgroundColors;  // by district
    Ref<Label> textStarAmount;
    List<Ref<Global_Item>> rewardList;
    List<DistrictIconData> districtIcons;
    bool isClickable = true;
    // A number here, but text in DistrictAttackData::id, so comparing the two needs a conversion.
    int _currentMissionID = 0;
    int _currentMissionPower = 0;
    int currentMissionStarsBeforeBattle = 0;
    int lastIndex = -2;
    int districtOffset = 1;

    bool IsClickable() const { return isClickable; }
    int CurrentMissionID() const { return _currentMissionID; }
    int CurrentMissionPower() const { return _currentMissionPower; }
    // Hands out the stored count and does not ask the campaign's data, so it is only as fresh as
    // the last write to the field.
    int currentMissionStars() const { return currentMissionStarsBeforeBattle; }
    void OnManageDistrictCanvas(bool visible, bool showSpecialInfo);
    void SetupStuff();
    void FadeOutCanvas();
    void FadeInCanvas();
    bool CanQuit() const;
    void OnButtonExitDistricts();
    static std::string StarsOfCampaign();  // won and possible, as a text with colours
    void OnRefreshStarAmount();
    void OnMapDrag(int districtIndex);
    void SelectMission(Ptr<MissionNode> node);
    void InitializeMissionData(Ptr<MissionNode> node);
    void CloseMissionSelect();
    void TogglePanel(Ptr<UIGameBase> item, bool on);
    // Takes a number, not an id; DistrictLogic::GetDistrictIndexById turns "District 3" into 3.
    void SetBoatProgress(int districtIndex);
    Ptr<Sprite> OnGetDistrictIcon(const std::string& districtID) const;
};
