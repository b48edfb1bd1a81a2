#include "game/basescreens/selection/WorldBuildingInfo.h"

#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/hud/UIImageLoader.h"

ENUM(WorldBuildingInfo_ProgressType, Craft, Upgrade, Recruit, Research, Heal, Remove, None)
FIELDS(BallonStatusWordBuildingInfor, textTimer, progressbar, imageLoader, imgIconBg, imgIconAnim, objContent,
       sprDisable, sprEnable, strTypeImgLoader)
FIELDS(WorldBuildingInfo, BASE(BaseBehaviour), AlphaFader, askHelpTarget, tutorialTarget, ScalePoint,
       BuildingCompleteHolder, CraftingCollectHolder, HelpRequestHolder, SendHelpHolder, FlagHolder, FlagVisual,
       SinlgeTextPointDownHolder, SinlgeTextPointDownText, SinlgeTextPointDownWithImageHolder,
       SinlgeTextPointDownWithImageText, ProgressBarHolder, progressBarTitle, buildingIconParent, craftingIconParent,
       craftingIconResource, craftingIconResourceReward, levelParent, levelText, _hpProgressBarHolder,
       _hpProgressBarImageFill, _hpProgressBarSlider, _hpProgressBarLevelText, ballonStatus, predefinedOffset)
OPERATIONS(WorldBuildingInfo, OnZoomChange, OnInteractButton, OnInteractButtonHelpRequest)

void BallonStatusWordBuildingInfor::SetIcon(Ptr<CharacterData> data) { UNBUILT; }
void BallonStatusWordBuildingInfor::SetIcon(Ptr<Velmo::Environment> environment) { UNBUILT; }
void BallonStatusWordBuildingInfor::SetStatusIcon(int type) { UNBUILT; }
void BallonStatusWordBuildingInfor::SetAmount(float value) { UNBUILT; }

void WorldBuildingInfo::Initialize(Ptr<Velmo::Environment> env) { UNBUILT; }
void WorldBuildingInfo::OnRefesh() { UNBUILT; }
void WorldBuildingInfo::OnHideRequestHelp() { UNBUILT; }
void WorldBuildingInfo::HideSendHelp() { UNBUILT; }
void WorldBuildingInfo::OnRefreshFamilyFlag() { UNBUILT; }
void WorldBuildingInfo::OnZoomChange(float value) { UNBUILT; }
void WorldBuildingInfo::OnInteractButton() { UNBUILT; }
void WorldBuildingInfo::OnInteractButtonHelpRequest() { UNBUILT; }
void WorldBuildingInfo::SetShouldBeVisibleState(bool visible) { UNBUILT; }
bool WorldBuildingInfo::IsHelpRequestVisible() const { return UNBUILT; }
bool WorldBuildingInfo::canUpgradeAnyUnit(Ptr<Velmo::Building> targetBuilding) { return UNBUILT; }
Ptr<Sprite> WorldBuildingInfo::GetProgressSprite(ProgressType type) { return UNBUILT; }
void WorldBuildingInfo::SetupEmpty() { UNBUILT; }
void WorldBuildingInfo::SetupCrafting(const Shared<EnvironmentProcessJson>& process) { UNBUILT; }
void WorldBuildingInfo::SetupUnitUpgrade() { UNBUILT; }
void WorldBuildingInfo::SetupUnitHealing(float totalTime, const std::string& title) { UNBUILT; }
void WorldBuildingInfo::SetupCapoHealth() { UNBUILT; }
void WorldBuildingInfo::SetupRemoveObstacle() { UNBUILT; }
void WorldBuildingInfo::SetupReadyToClaim() { UNBUILT; }
void WorldBuildingInfo::SetupBuildingUpgrade(bool isUpgrade) { UNBUILT; }
void WorldBuildingInfo::SetupRequestHelp() { UNBUILT; }
void WorldBuildingInfo::SetupSendHelp() { UNBUILT; }
void WorldBuildingInfo::SetupFamilyFlag() { UNBUILT; }
void WorldBuildingInfo::SetupSomeText(const std::string& text) { UNBUILT; }
void WorldBuildingInfo::UpdateCrafting() { UNBUILT; }
void WorldBuildingInfo::UpdateUpgrade() { UNBUILT; }
void WorldBuildingInfo::UpdateRemove() { UNBUILT; }
void WorldBuildingInfo::UpdateResearch() { UNBUILT; }
void WorldBuildingInfo::UpdateRecruit() { UNBUILT; }
void WorldBuildingInfo::SetTimerText(double seconds) { UNBUILT; }
void WorldBuildingInfo::SetFillPercentage(float amount) { UNBUILT; }
void WorldBuildingInfo::OnFrame() {
    BaseBehaviour::OnFrame();
    UNBUILT;
}
