#include "game/gear/ui/UIWindowAttachmentUpgradeInfo.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/ui/windows/UIWindow.h"

ENUM(UIWeaponUpgradeItem::OpenType, Info, Upgrade)
FIELDS(UIWeaponUpgradeItem, weaponIcon, weaponType, weaponRarity, statsWeapon, typeIcon)
FIELDS(UIWindowAttachmentUpgradeInfo, BASE(UIWindow), title, current, upgrade)
void UIWeaponUpgradeItem::Initialize(const Shared<CollectionItem>& item, const Shared<AttachmentServerData>& record,
                                     OpenType openType) {
    UNBUILT;
}
void UIWindowAttachmentUpgradeInfo::Initialize(const Shared<CollectionItem>& item,
                                               const Shared<AttachmentServerData>& record) {
    UNBUILT;
}
