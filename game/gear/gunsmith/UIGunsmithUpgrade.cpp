#include "game/gear/gunsmith/UIGunsmithUpgrade.h"

#include "game/gear/gunsmith/Recalibration.h"
#include "game/gear/gunsmith/UIDismantleModeInfo.h"
#include "game/gear/gunsmith/UIWindowGunsmith.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIGearUpgrade, _requiredMaterialIcon, _requiredMaterial, _requiredCash, _upgradeChance, _upgradeButton,
       _blockedHolder, _blockedText)
OPERATIONS(UIGearUpgrade, SetUpgradeButton, Upgrade)
FIELDS(UIGunsmithUpgrade, attachmentList, upgrade, dismantle, _actionPanels, _gearUpgrade, gearCalibration, _arrow,
       _mainStat, _secondStat, _mainStatUpgrade, _secondStatUpgrade, substats, _gearName, _gearLevel, _stats,
       _hideOnUpgrade, _substatLabel, _recalibrationLabels, _recalibrationChances, _dismantleModeButton, _upgradeGlow,
       _upgradeText, _gearRender, _calibSwitch, _substatsRecalibrateScale)
OPERATIONS(UIGunsmithUpgrade, Init, SetGearData, ToggleMode, ToggleActionPanel, SetSubstatTitle, CloseDismatleMode)

Shared<::UpgradeRequirements> UIGearUpgrade::UpgradeRequirements() const { return UNBUILT; }
int UIGearUpgrade::OwnedUpgradeMaterials() const { return UNBUILT; }
Ptr<UIWindowGunsmith> UIGearUpgrade::GunsmithWindow() const { return UNBUILT; }
void UIGearUpgrade::Init(const Shared<AttachmentServerData>& data) { UNBUILT; }
void UIGearUpgrade::SetUpgradeButton() { UNBUILT; }
void UIGearUpgrade::Upgrade() { UNBUILT; }
Shared<::UpgradeRequirements> UIGunsmithUpgrade::UpgradeRequirements() const { return UNBUILT; }
int UIGunsmithUpgrade::OwnedUpgradeMaterials() const { return UNBUILT; }
Ptr<UIWindowGunsmith> UIGunsmithUpgrade::GunsmithWindow() const { return UNBUILT; }
void UIGunsmithUpgrade::Init() { UNBUILT; }
void UIGunsmithUpgrade::SetGearData() { UNBUILT; }
void UIGunsmithUpgrade::ToggleMode(int index) { UNBUILT; }
void UIGunsmithUpgrade::ToggleActionPanel(int index) { UNBUILT; }
void UIGunsmithUpgrade::SetSubstatTitle(int index) { UNBUILT; }
void UIGunsmithUpgrade::CloseDismatleMode() { UNBUILT; }
void UIGunsmithUpgrade::OnAttachmentSelect(Ptr<UICapoAttachment> button) { UNBUILT; }
void UIGunsmithUpgrade::ProcessUpgrade(HandledNetworkResponse& response) { UNBUILT; }
Routine UIGunsmithUpgrade::OnProcessUpgrade(std::string result) { return UNBUILT; }
