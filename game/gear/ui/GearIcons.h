/*
 * Declares the small components that show gear and units in lists: slot icons, a hero or unit
 * icon, and the entries of a weapon store. Each one holds references to its pictures and labels,
 * and is filled by its own Init or Initialize call. UIIconCapo contains a UIIconWeapon, so a unit
 * and its weapon can be shown as one piece.
 */
#pragma once
#include "game/combat/sim/records/UnitRecords.h"

// Declarations are enough here, as the classes below hold these types only through handles. A
// source file that reaches into them needs the full headers.
class AttachmentData;
class CharacterData;
class Global_Item;
struct AttachmentServerData;
struct CollectionItem;
struct HeroReportData;
struct UnitReportData;
enum class CharacterGroup;

// The icon of a hero's gear slot.
class UIIconAttachment : public Component {
public:
    Ref<Global_Item> _icon;
    Ref<SceneObject> swapIcon;

    virtual void Init(const Shared<HeroInstanceInfo::AttachmentContainer>& container, CapoAttachmentType slot,
                      const std::string& serverId);
};
// The using line is needed because declaring an Init here would otherwise hide the inherited one
// from callers that hold a UIIconWeapon.
class UIIconWeapon : public UIIconAttachment {
public:
    using UIIconAttachment::Init;
    void Init(int weaponId, int weaponLevel, const std::string& serverId) {}
};
class UIIconArmor : public UIIconAttachment {};

// A hero or unit with its level and weapon.
class UIIconCapo : public Component {
public:
    Ref<Image> _icon, _iconSoldier, _iconArtillery, _classIcon;
    Ref<UIIconWeapon> _weapon;
    Ref<Label> _leveText, _amountText;
    Ref<SceneObject> _infoButton;
    int _amount = 0;
    Ref<CharacterData> Data;

    // The overloads differ only in their source: a character's data, or the hero or unit record of
    // a report.
    void Init(Ptr<CharacterData> data, bool allowInfo);
    void Init(const Shared<HeroReportData>& data, bool allowInfo);
    void Init(const Shared<UnitReportData>& data, bool allowInfo);
    void SetIcon(CharacterGroup group, Ptr<Sprite> icon);
    void ShowInfo();
    void ShowInfoPopup();
};

class ButtonStorageWeapon : public Component {
public:
    Shared<AttachmentServerData> attachmentData;
    Ref<AttachmentData> weaponData;
    Shared<CollectionItem> collectionData;
    Ref<Image> card, rarityCard;
    Ref<Label> textLevel, textName, textProgress;
    Ref<Image> progressBar;

    void Initialize(const Shared<AttachmentServerData>& record);
    void OnSetCardProgress(bool instant) {}
    void OnSelect() {}
};

class WeaponStorageGroupItem : public Component {
public:
    Ref<Label> buttonText;
    Ref<SceneObject> SelectionObj;
    int GroupType = 0;
    std::string GroupName;
    int GroupItemsAmount = 0;

    void Initialize(int type, const std::string& name, int amount);
    void RefreshAmount(int amount);
    // SelectionObj is used without a check, so it must be set before the first call.
    void ToggleSelection(bool state) { SelectionObj->SetActive(state); }
    void OnPress() {}
};

class WeaponStorageItem : public Component {
public:
    Ref<Label> nameText, levelText;
    std::string _id;

    void Initialize(const std::string& id, const std::string& name, int level);
    void Refresh(int level);
};
