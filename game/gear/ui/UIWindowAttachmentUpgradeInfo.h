/*
 * Declares a window that sets a gear piece's level against the next, through a view with two
 * columns of the same type.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGearMainStat;
struct AttachmentServerData;
struct CollectionItem;

class UIWeaponUpgradeItem : public Component {
public:
    enum class OpenType { Info = 0, Upgrade = 1 };

    Ref<Image> weaponIcon;
    Ref<Label> weaponType, weaponRarity;
    Ref<UIGearMainStat> mainStat, secondStat;

    void Initialize(const Shared<CollectionItem>& item, const Shared<AttachmentServerData>& record, OpenType openType);
};

class UIAttachmentUpgradeInfoView : public UIView {
public:
    Ref<Label> title;
    // Filled from the same item and record; the open type alone makes them differ.
    Ref<UIWeaponUpgradeItem> current, upgrade;
};

// A gear piece's present level beside its next one.
class UIWindowAttachmentUpgradeInfo : public UIWindow {
public:
    UIWindowAttachmentUpgradeInfo() {
        viewAssetPath = "ui/gear/UIAttachmentUpgradeInfoView";
        _hierarchyPriority = 1;
    }
    void Initialize(const Shared<CollectionItem>& item, const Shared<AttachmentServerData>& record);
};
