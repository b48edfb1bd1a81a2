/*
 * Fills the icons for worn gear, heroes and units, and the entries of a weapon store, from
 * definitions and records. UIIconCapo has three ways in, for live character data, a hero's report
 * and a unit's report; they share SetIcon and Show and differ in which parts end up visible. For
 * live data the hero's weapon icon is filled as well, through UIIconAttachment. The store entries
 * set their fixed parts once and have a separate refresh for the number that changes.
 */
#include "game/gear/ui/GearIcons.h"

#include "game/army/UIWindowCharacterInfo.h"
#include "game/army/heroes/HeroGear.h"
#include "game/army/heroes/UIWindowCollection.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/Global_Item.h"
#include "game/social/BattleReportRecords.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"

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
    // An empty slot and an id without gear data both end as null here, and get the common rarity,
    // a faint placeholder for the slot and no level.
    auto gear = container ? Database::Gear()->GetGearDataById(container->id, slot) : nullptr;
    _icon->SetRarity(gear ? gear->Rarity() : CollectionItemRarity::common);
    _icon->icon->SetAlpha(gear ? 1 : 0.3f);  // what could be there is only hinted at
    if (!gear) return _icon->OnSetIcon(Database::Sprites()->GetPlaceholderIconByType(slot));
    _icon->OnSetIcon(gear->Icon());
    auto piece = Managers::Attachments()->GetAttachmentServerDataByID(serverId);
    // With the container at level 5 and the player's piece at 8, an empty serverId shows 5 and the
    // piece's id shows 8; an id for which no piece is found shows 0.
    _icon->OnSetLevel(serverId.empty() ? container->level : piece ? piece->level : 0);
}

// ---- A hero or unit

static void Show(UIIconCapo& icon, int level, bool allowInfo, bool hasWeapon) {
    GameUtility::SafeText(icon._leveText, ToText(level));
    GameUtility::SafeActive(icon._infoButton, allowInfo);
    // Hidden by default; the Init for units shows it again afterwards.
    GameUtility::SafeActive(icon._amountText, false);
    GameUtility::SafeActive(icon._weapon, hasWeapon);
}
// Accepts null, since the look-up for a hero's report may find no character.
static bool HasWeapon(Ptr<CharacterData> hero) { return hero && HeroGear::Worn(hero, CapoAttachmentType::WEAPON); }

void UIIconCapo::Init(Ptr<CharacterData> data, bool allowInfo) {
    Data = data;
    SetIcon(data->GroupType(), data->_iconHeadToCeiling);
    Show(*this, data->Level(), allowInfo, HasWeapon(data));
    auto weapon = HeroGear::Worn(data, CapoAttachmentType::WEAPON);
    // The qualified name calls the base version even if the weapon's class has an Init of its own.
    // The empty id makes it take the level from the container.
    if (_weapon && weapon) _weapon->UIIconAttachment::Init(weapon->ToContainer(), CapoAttachmentType::WEAPON, "");
}
void UIIconCapo::Init(const Shared<HeroReportData>& data, bool allowInfo) {
    Data = Database::Characters()->GetHeroData(data->id);
    // For a hero that isn't found the sprites stay as they were, while the level from the report
    // is still shown.
    if (Data) SetIcon(Data->GroupType(), Data->_iconHeadToCeiling);
    Show(*this, data->level, allowInfo, HasWeapon(Data));
}
void UIIconCapo::Init(const Shared<UnitReportData>& data, bool allowInfo) {
    Data = Database::Characters()->GetCharacterData(data->id);
    if (Data) SetIcon(Data->GroupType(), Data->_iconHeadToCeiling);
    Show(*this, data->level, allowInfo, false);
    _amount = data->amount;
    // Must come after Show, which hides the amount. For 12 units the text is x12.
    GameUtility::SafeActive(_amountText, true);
    GameUtility::SafeText(_amountText, Format("x{0}", data->amount));
    GameUtility::SafeActive(_classIcon, false);
}
// Each group may have a frame of its own.
void UIIconCapo::SetIcon(CharacterGroup group, Ptr<Sprite> icon) {
    for (auto& image : {_icon, _iconSoldier, _iconArtillery}) GameUtility::SafeSprite(image, icon);
    bool isSoldier = group == CharacterGroup::Infantry, isHero = group == CharacterGroup::Hero;
    // Heroes use _icon, infantry _iconSoldier and the other groups _iconArtillery. Where neither
    // of those two extra images is set, _icon serves every group.
    GameUtility::SafeActive(_icon, isHero || (!_iconSoldier && !_iconArtillery));
    GameUtility::SafeActive(_iconSoldier, isSoldier);
    GameUtility::SafeActive(_iconArtillery, !isSoldier && !isHero);
}
void UIIconCapo::ShowInfo() { UIWindowCollection::ShowCapoInfo(Data); }
void UIIconCapo::ShowInfoPopup() { GameUI::GetWindow<UIWindowCharacterInfo>()->Open(Data); }

// ---- A store of weapons

void ButtonStorageWeapon::Initialize(const Shared<AttachmentServerData>& record) {
    attachmentData = record;
    weaponData = record->attachmentData();
    // The catalogue takes ids as text, hence ToText. An item that isn't found gives a null sprite,
    // and a weapon that isn't found an empty name.
    collectionData = Managers::Collection()->GetItemDataById(ToText(record->attachmentId));
    GameUtility::SafeSprite(card, collectionData ? collectionData->visual.Get() : nullptr);
    GameUtility::SafeText(textName, weaponData ? weaponData->Name() : "");
    GameUtility::SafeText(textLevel, Words("level_model", record->level));
    GameUtility::SafeImgColor(progressBar, Database::Colors()->GetRarityColor(record->Rarity()));
}
void WeaponStorageGroupItem::Initialize(int type, const std::string& name, int amount) {
    GroupType = type;
    GroupName = name;
    // GroupName is set first, as the label is built from it. When only the amount changes later,
    // RefreshAmount is enough.
    RefreshAmount(amount);
}
void WeaponStorageGroupItem::RefreshAmount(int amount) {
    GroupItemsAmount = amount;
    buttonText->SetText(Beside(GroupName, Format("({0})", amount)));
}
void WeaponStorageItem::Initialize(const std::string& id, const std::string& name, int level) {
    _id = id;
    nameText->SetText(name);
    // A later change of level needs only Refresh; the id and the name stay.
    Refresh(level);
}
void WeaponStorageItem::Refresh(int level) { levelText->SetText(Words("level_model", level)); }
