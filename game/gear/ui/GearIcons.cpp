#include "game/gear/ui/GearIcons.h"

#include "game/core/hub/Game.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/ui/Global_Item.h"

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

// The level is that of the player's piece; without one that of the hero's record.
void UIIconAttachment::Init(const Shared<HeroInstanceInfo::AttachmentContainer>& container, CapoAttachmentType slot,
                            const std::string& serverId) {
    _icon->OnClear();
    auto gear = container ? Database::Gear()->GetGearDataById(container->id, slot) : nullptr;
    _icon->SetRarity(gear ? gear->Rarity() : CollectionItemRarity::common);
    if (!gear) return _icon->OnSetIcon(Database::Sprites()->GetPlaceholderIconByType(slot));
    _icon->OnSetIcon(gear->Icon());
    auto piece = Velmo::Game::Instance->AttachmentManager->GetAttachmentServerDataByID(serverId);
    _icon->OnSetLevel(serverId.empty() ? container->level : piece ? piece->level : 0);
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
