#include "game/gear/ui/GearIcons.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/gear/ui/Global_Item.h"
#include "game/ui/windows/UIWindow.h"

ENUM(UIWeaponUpgradeItem::OpenType, Info, Upgrade)
FIELDS(UIIconAttachment, BASE(Component), _icon, swapIcon)
FIELDS(UIIconWeapon, BASE(UIIconAttachment))
FIELDS(UIIconArmor, BASE(UIIconAttachment))
FIELDS(UIIconCapo, BASE(Component), _icon, _iconSoldier, _iconArtillery, _classIcon, _weapon, _leveText, _amountText,
       _infoButton)
OPERATIONS(UIIconCapo, ShowInfo, ShowInfoPopup)
FIELDS(ButtonStorageWeapon, BASE(Component), card, rarityCard, textLevel, textName, textProgress, progressBar)
FIELDS(WeaponStorageGroupItem, BASE(Component), buttonText, SelectionObj, GroupType, GroupName, GroupItemsAmount)
OPERATIONS(WeaponStorageGroupItem, RefreshAmount)
FIELDS(WeaponStorageItem, BASE(Component), nameText, levelText)
OPERATIONS(WeaponStorageItem, Refresh)
FIELDS(UIWeaponUpgradeItem, BASE(Component), weaponIcon, weaponType, weaponRarity, statsWeapon, typeIcon)
FIELDS(UIWindowAttachmentOverview, BASE(UIWindow))
FIELDS(UIWindowAttachmentUpgradeInfo, BASE(UIWindow), title, current, upgrade)

void UIIconAttachment::Init(const Shared<HeroInstanceInfo::AttachmentContainer>& container, CapoAttachmentType slot,
                            const std::string& serverId) {
    UNBUILT;
}
void UIIconCapo::Init(CharacterData* data, bool allowInfo) { UNBUILT; }
void UIIconCapo::Init(const Shared<HeroReportData>& data, bool allowInfo) { UNBUILT; }
void UIIconCapo::Init(const Shared<UnitReportData>& data, bool allowInfo) { UNBUILT; }
void UIIconCapo::SetIcon(CharacterGroup group, Sprite* icon) { UNBUILT; }
void UIIconCapo::ShowInfo() { UNBUILT; }
void UIIconCapo::ShowInfoPopup() { UNBUILT; }
void ButtonStorageWeapon::Initialize(const Shared<AttachmentServerData>& record) { UNBUILT; }
void WeaponStorageGroupItem::Initialize(int type, const std::string& name, int amount) { UNBUILT; }
void WeaponStorageGroupItem::RefreshAmount(int amount) { UNBUILT; }
void WeaponStorageItem::Initialize(const std::string& id, const std::string& name, int level) { UNBUILT; }
void WeaponStorageItem::Refresh(int level) { UNBUILT; }
void UIWeaponUpgradeItem::Initialize(const Shared<CollectionItem>& item, const Shared<AttachmentServerData>& record,
                                     OpenType openType) {
    UNBUILT;
}
void UIWindowAttachmentOverview::Initialize(const Shared<AttachmentServerData>& record) { UNBUILT; }
void UIWindowAttachmentOverview::Initialize(const Shared<ChestItem>& chestItem, const Shared<CollectionItem>& item) {
    UNBUILT;
}
void UIWindowAttachmentOverview::Initialize(const Shared<CollectionItem>& item, int level) { UNBUILT; }
void UIWindowAttachmentUpgradeInfo::Initialize(const Shared<CollectionItem>& item,
                                               const Shared<AttachmentServerData>& record) {
    UNBUILT;
}
