#pragma once
#include "game/Game.h"

class UIButton;
class UICapoAttachment;
class UIDismantleModeInfo;
class UIGearCalibration;
class UIGearMainStat;
class UIGearRender;
class UIGearSubstats;
class UIGunsmithAttachmentList;
class UIWindowGunsmith;
struct AttachmentServerData;
struct HandledNetworkResponse;

struct UpgradeRequirements;

// Raises a gear piece by one level.
class UIGearUpgrade : public Component {
public:
    Ref<Image> _requiredMaterialIcon;
    Ref<Label> _requiredMaterial, _requiredCash, _upgradeChance;
    Ref<UIButton> _upgradeButton;
    Ref<SceneObject> _blockedHolder;
    Ref<Label> _blockedText;
    Shared<AttachmentServerData> Data;

    Shared<::UpgradeRequirements> UpgradeRequirements() const;
    int OwnedUpgradeMaterials() const;
    Ptr<UIWindowGunsmith> GunsmithWindow() const;
    void Init(const Shared<AttachmentServerData>& data);
    void SetUpgradeButton();
    void Upgrade();
};

// The gunsmith's work on one piece: upgrade, recalibration and the way into dismantling.
class UIGunsmithUpgrade : public Component {
public:
    Ref<UIGunsmithAttachmentList> attachmentList;
    Ref<SceneObject> upgrade;
    Ref<UIDismantleModeInfo> dismantle;
    List<Ref<SceneObject>> _actionPanels;  // upgrade, recalibration
    Ref<UIGearUpgrade> _gearUpgrade;
    Ref<UIGearCalibration> gearCalibration;
    Ref<SceneObject> _arrow;
    Ref<UIGearMainStat> _mainStat, _secondStat, _mainStatUpgrade, _secondStatUpgrade;
    Ref<UIGearSubstats> substats;
    Ref<Label> _gearName, _gearLevel;
    Ref<SceneObject> _stats;
    List<Ref<CanvasGroup>> _hideOnUpgrade;
    Ref<Label> _substatLabel;
    List<Ref<Label>> _recalibrationLabels;
    Ref<Label> _recalibrationChances;
    Ref<UIButton> _dismantleModeButton;
    Ref<CanvasGroup> _upgradeGlow, _upgradeText;
    Ref<UIGearRender> _gearRender;
    Ref<SceneObject> _calibSwitch;
    float _substatsRecalibrateScale = 0;
    Shared<AttachmentServerData> Data;
    bool _dismantleMode = false, _recalibrateMode = false;
    bool AllowCoinAddTooltip = false;

    bool IsDismantleMode() const { return _dismantleMode; }
    bool IsRecalibrateMode() const { return _recalibrateMode; }
    Shared<::UpgradeRequirements> UpgradeRequirements() const;
    int OwnedUpgradeMaterials() const;
    Ptr<UIWindowGunsmith> GunsmithWindow() const;
    void Init();
    void SetGearData();
    void ToggleMode(int index);
    void ToggleActionPanel(int index);
    void SetSubstatTitle(int index);
    void CloseDismatleMode();
    void OnAttachmentSelect(Ptr<UICapoAttachment> button);
    void ProcessUpgrade(HandledNetworkResponse& response);
    Routine OnProcessUpgrade(std::string result);
};
