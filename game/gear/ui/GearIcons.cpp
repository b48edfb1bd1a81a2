#include "game/gear/ui/GearIcons.h"

FIELDS(UIIconAttachment, _icon, swapIcon)
FIELDS(UIIconWeapon, BASE(UIIconAttachment))
FIELDS(UIIconArmor, BASE(UIIconAttachment))
FIELDS(UIIconCapo, _icon, _iconSoldier, _iconArtillery, _classIcon, _weapon, _leveText, _amountText, _infoButton)
OPERATIONS(UIIconCapo, ShowInfo, ShowInfoPopup)
FIELDS(ButtonStorageWeapon, card, rarityCard, textLevel, textName, textProgress, progressBar)
FIELDS(WeaponStorageGroupItem, buttonText, SelectionObj, GroupType, GroupName, GroupItemsAmount)
OPERATIONS(WeaponStorageGroupItem, RefreshAmount)
FIELDS(WeaponStorageItem, nameText, levelText)
OPERATIONS(WeaponStorageItem, Refresh)

void UIIconAttachment::Init(const Shared<HeroInstanceInfo::AttachmentContainer>& container, CapoAttachmentType slot,
                            const std::string& serverId) {
    UNBUILT;
}
void UIIconCapo::Init(Ptr<CharacterData> data, bool allowInfo) { UNBUILT; }
void UIIconCapo::Init(const Shared<HeroReportData>& data, bool allowInfo) { UNBUILT; }
void UIIconCapo::Init(const Shared<UnitReportData>& data, bool allowInfo) { UNBUILT; }
void UIIconCapo::SetIcon(CharacterGroup group, Ptr<Sprite> icon) { UNBUILT; }
void UIIconCapo::ShowInfo() { UNBUILT; }
void UIIconCapo::ShowInfoPopup() { UNBUILT; }
void ButtonStorageWeapon::Initialize(const Shared<AttachmentServerData>& record) { UNBUILT; }
void WeaponStorageGroupItem::Initialize(int type, const std::string& name, int amount) { UNBUILT; }
void WeaponStorageGroupItem::RefreshAmount(int amount) { UNBUILT; }
void WeaponStorageItem::Initialize(const std::string& id, const std::string& name, int level) { UNBUILT; }
void WeaponStorageItem::Refresh(int level) { UNBUILT; }
