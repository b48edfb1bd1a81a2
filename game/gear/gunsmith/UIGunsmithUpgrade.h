/*
 * Declares the panel that works on one gear piece and the component that raises that piece by a
 * level. The panel takes its piece from attachmentList and keeps it in Data, so a new choice in
 * the list has to be followed by SetGearData. The component has a Data of its own, set apart from
 * the panel's.
 */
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
struct AttachmentServerData;

// Raises a gear piece by one level.
class UIGearUpgrade : public Component {
public:
    Ref<Image> _requiredMaterialIcon;
    Ref<Label> _requiredMaterial, _requiredCash, _upgradeChance;
    Ref<UIButton> _upgradeButton;
    Ref<SceneObject> _costs;
    Ref<Label> _blockedText;  // in place of the button
    // May be null; the view checks it before calling Init again with the same piece after the
    // materials have changed.
    Shared<AttachmentServerData> Data;

    void Init(const Shared<AttachmentServerData>& data);
    void Upgrade();
    void OnFirstFrame() override;

private:
    void ShowOil();
};

// The gunsmith's work on one piece: upgrade, recalibration and the way into dismantling.
class UIGunsmithUpgrade : public Component {
public:
    Ref<UIGunsmithAttachmentList> attachmentList;
    Ref<SceneObject> upgrade;
    Ref<UIDismantleModeInfo> dismantle;
    Ref<UIGearUpgrade> _gearUpgrade;
    Ref<UIGearCalibration> gearCalibration;
    Ref<UIGearMainStat> _mainStat, _secondStat, _mainStatUpgrade, _secondStatUpgrade;
    Ref<UIGearSubstats> substats;
    Ref<Label> _gearName, _gearLevel;
    Ref<UIButton> _dismantleModeButton, recalibration;
    Ref<CanvasGroup> _upgradeGlow, _upgradeText;
    Ref<UIGearRender> _gearRender;
    // Null means there is no piece to work on, and the view then ignores a request to open a given
    // item.
    Shared<AttachmentServerData> Data;

    bool IsDismantleMode() const;
    bool IsRecalibrateMode() const;
    void Init();
    void SetGearData();
    void ToggleMode(int index);         // 0: one piece, 1: dismantling
    void ToggleActionPanel(int index);  // 0: upgrade, 1: recalibration
    void CloseDismatleMode();
    void OnAttachmentSelect(Ptr<UICapoAttachment> button);
    void OnProcessUpgrade(bool succeeded);
};
