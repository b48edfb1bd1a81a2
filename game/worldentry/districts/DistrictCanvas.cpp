#include "game/worldentry/districts/DistrictCanvas.h"

#include "game/gear/ui/Global_Item.h"
#include "game/ui/hud/UIGameBase.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/districts/MissionHelper.h"

FIELDS(DistrictIconData, icon, name)
FIELDS(DistrictCanvas, mainFadeGroup, DataPanel, BackButton, missionSelectDebugText, DefenseState, defenseMission,
       minWaves, maxWaves, loot_available, levelNumber, cashAmountText, serumAmountText, repAmountText, districtImage,
       districtImageShield, SpecialBannerPivot, specialBannerImage, specialBannerText, NoneText, BoatProgressParent,
       BoatProgressBackground, BoatProgressDistrictName, boatSprite, BoatProgressNumbers, BoatProgressBackgroundColors,
       textStarAmount, rewardList, districtIcons, districtOffset)
OPERATIONS(DistrictCanvas, OnButtonExitDistricts, CloseMissionSelect)

void DistrictCanvas::OnManageDistrictCanvas(bool visible, bool showSpecialInfo) { UNBUILT; }
void DistrictCanvas::SetupStuff() { UNBUILT; }
void DistrictCanvas::FadeOutCanvas() { UNBUILT; }
void DistrictCanvas::FadeInCanvas() { UNBUILT; }
bool DistrictCanvas::CanQuit() const { return UNBUILT; }
void DistrictCanvas::OnButtonExitDistricts() { UNBUILT; }
std::string DistrictCanvas::StarsOfCampaign() {
    auto missions = MissionHelper::GetAllMissionDatas();
    return Format("<color=#{0}>{1}</color>/{2}", "FFEB04", MissionHelper::TotalMissionStarsCompleted(missions),
                  MissionHelper::TotalMissionStars(missions));
}
void DistrictCanvas::OnRefreshStarAmount() { textStarAmount->SetText(StarsOfCampaign()); }
void DistrictCanvas::OnMapDrag(int districtIndex) { UNBUILT; }
void DistrictCanvas::SelectMission(Ptr<MissionNode> node) { UNBUILT; }
void DistrictCanvas::InitializeMissionData(Ptr<MissionNode> node) { UNBUILT; }
void DistrictCanvas::CloseMissionSelect() { UNBUILT; }
void DistrictCanvas::TogglePanel(Ptr<UIGameBase> item, bool on) { UNBUILT; }
void DistrictCanvas::SetBoatProgress(int districtIndex) { UNBUILT; }
Ptr<Sprite> DistrictCanvas::OnGetDistrictIcon(const std::string& districtID) const { return UNBUILT; }
